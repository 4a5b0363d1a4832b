/*
 * Lists what a fashion's skill does at each star, one row per level, in a titled sheet. The row is
 * one constant that serves both as the list's content and as a root of its own, so both stay
 * alike.
 */
import { Img, Label, List, Rich } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import { SkillIcon } from './_Fashion.tsx';

/**
 * The sheet is 670 wide and the list is inset by 30 on each side, which leaves exactly 610 for a
 * row.
 */
const ROW: [number, number] = [610, 146];

/**
 * Holds both looks of a level: a dark and a light background of equal size, plus a mask and lock
 * for the icon. The mask repeats the icon's side and left edge, and the lock is centred on it at
 * 20 + (100 - 44) / 2 = 48.
 */
const Level = (
  <node name="PrefabUI_FashionSkillDetailItem" size={ROW} components={{ PrefabUI_FashionSkillDetailItem: {} }}>
    <Img name="img_dark" frame="ui/inset" sliced size={ROW} />
    <Img name="img_light" frame="ui/sheet" sliced size={ROW} />
    <SkillIcon name="FashionSkillIcon" side={100} left={20} />
    <Img name="icon_Mask" frame="bulletQuality_3" size={[100, 100]} left={20} color={0x2a2244} opacity={150} />
    <Img name="img_lock" frame="ui/lock" size={[44, 44]} left={48} />
    <Label name="lb_name" size={28} tone="brown" align="left" left={140} width={440} top={12} />
    <Rich name="rt_desc" size={23} left={140} width={450} y={-20} />
  </node>
);

/** The effect of a fashion's skill at each star. */
export default (
  <>
    <Sheet name="PrefabUI_FashionSkillDetailPanel" title="连携技能" size={[670, 880]}>
      <List name="skillList" gap={10} top={70} bottom={30} left={30} right={30}>
        {Level}
      </List>
    </Sheet>
    {Level}
  </>
);
