/*
 * Lays out the fashion screen in two parts: the figure with its name, stars and arrows above, and
 * a card with attributes, powers, actions and the fashion list below. The card's height also sets
 * where the upper part ends and how the background is drawn, so the three move together. Pieces
 * shared with other fashion screens come from the common module, and the fashion cell is imported
 * whole as the list's content.
 */
import { Box, Button, IconButton, Img, ItemIcon, Label, List, Row } from '#prefab/blocks';
import { Attributes, Figure, Powers, Sky, Stars } from './_Fashion.tsx';
import FashionItem from './PrefabUI_FashionItem.tsx';

/**
 * Pins a node to the four edges of its parent. Where one edge differs, the override must come
 * after the spread, as in nd_show, or the spread would set it back to 0.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

const FOOT = 6;
/**
 * The upper area starts at FOOT + CARD = 770 from the bottom, which leaves 1625 - 770 = 855 for
 * the figure at the design height.
 */
const CARD = 764;
/**
 * The action row is 690 wide. The cost and two buttons take 200 + 2 * 208 + 2 * 14 = 644, but a
 * third button would need 866, so the row relies on unused buttons being hidden.
 */
const BUTTON: [number, number] = [208, 92];

/**
 * The figure, its effect and the controls around it. The name label is shifted by 18 to make room
 * for the element icon at the left of the flag.
 */
const Show = (
  <node name="nd_show" {...WHOLE} bottom={FOOT + CARD}>
    <Figure scale={1.2} />
    <node name="spine_lvup" y={-90} scale={2.4} components={{ Skeleton: { data: 'rig:fx_lvup' } }} hidden />
    <Row gap={10} size={[520, 60]} top={44}>
      <Box name="img_flagBg" frame="fashion_flagBg_Fire" size={[330, 62]}>
        <Img name="icon_flag" frame="attr_icon_Fire" size={[46, 46]} left={16} />
        <Label name="lb_fashionName" size={34} width={230} x={18} />
      </Box>
    </Row>
    <Stars name="fashionStarList" side={44} top={118} />
    <IconButton name="btn_left" sign="left" left={24} y={-40} size={[88, 96]} />
    <IconButton name="btn_right" sign="right" right={24} y={-40} size={[88, 96]} />
    <IconButton name="btn_attrAll" sign="lines" left={24} top={36} />
    <IconButton name="btn_rule" sign="question" right={24} top={36} />
  </node>
);

/**
 * Matches the default 92 side of SkillIcon, so that the tint covers a whole icon. The positions in
 * OverPowers repeat the geometry of Powers at width 326: the first icon starts at 14, the second
 * at 326 + 12 + 14 = 352, and each 40 wide lock is inset by (92 - 40) / 2 = 26, giving 40 and 378.
 * A change to the width, gap or icon position in Powers must be repeated there.
 */
const MASK = { frame: 'bulletQuality_3', size: [92, 92] as [number, number], color: 0x1a1230, opacity: 150 };

/** Covers the skill and the bullet of a locked fashion, and marks the skill's element. */
const OverPowers = (
  <node size={[664, 124]} top={156}>
    <node name="nd_skillLock" size={[664, 124]}>
      <Img name="img_skillMask" {...MASK} left={14} />
      <Img frame="ui/lock" size={[40, 40]} left={40} />
      <Label name="lb_skillLock" text="解锁后获得技能" size={25} tone="soft" align="left" left={118} width={196} />
      <Img name="img_bulletMask" {...MASK} left={352} />
      <Img frame="ui/lock" size={[40, 40]} left={378} />
      <Label text="专属子弹" size={25} tone="soft" align="left" left={456} width={196} />
    </node>
    <Box name="img_skillFlagBg" frame="fashion_flagSmallBg_Fire" size={[40, 40]} left={2} top={2}>
      <Img name="icon_skillFlag" frame="attr_icon_Fire" size={[30, 30]} />
    </Box>
  </node>
);

/** The item that the next star costs, with the count held and the count needed. */
const Cost = (
  <Box name="nd_item" frame="ui/pill" size={[200, 70]}>
    <ItemIcon size={[60, 60]} left={10} outline tip />
    <Row name="nd_cost" gap={2} size={[110, 50]} right={12} live>
      <Label name="lb_num_white" size={29} />
      <Label name="lb_num_red" size={29} tone="pink" />
      <Label name="lb_need" text="/1" size={29} />
    </Row>
  </Box>
);

/** The fashion tab of the statue's screen. */
export default (
  <node
    name="PrefabUI_FashionPanel"
    size={[750, 1625]}
    components={{ Widget: WHOLE, BlockInput: {}, PrefabUI_FashionPanel: { ignoreAnima: true } }}
  >
    <Sky card={CARD} />
    {Show}
    <Box name="nd_card" frame="ui/window" left={10} right={10} bottom={FOOT} height={CARD}>
      <Attributes top={30} width={326} />
      <Powers top={156} width={326} />
      {OverPowers}
      <Row name="nd_actions" gap={14} size={[690, 100]} top={296} live>
        {Cost}
        <Button name="btn_levelUp" kind="gold" text="升星" size={BUTTON} badge="nd_redLvUp" />
        <Button name="btn_unlock" kind="gold" text="解锁" size={BUTTON} badge="nd_redUnlock" />
        <Button name="btn_unlock_grey" kind="grey" text="解锁" size={BUTTON} />
        <Button name="btn_wear" kind="teal" text="穿戴" size={BUTTON} badge="nd_redWear" />
        <Button name="btn_takeOff" text="卸下" size={BUTTON} />
      </Row>
      <Row gap={6} justify="start" size={[400, 36]} left={34} top={430} live>
        <Label text="已解锁时装:" size={25} tone="soft" />
        <Label name="lb_unlockFashion" text="0/4" size={27} tone="brown" />
      </Row>
      <Button name="btn_skillEquip" text="技能装配" size={[230, 80]} right={28} top={408} badge="nd_redEquipSkill" />
      <List
        name="fashionList"
        frame="ui/inset"
        horizontal
        gap={6}
        padding={[0, 20, 0, 20]}
        top={500}
        bottom={26}
        left={14}
        right={14}
      >
        {FashionItem}
      </List>
    </Box>
  </node>
);
