import { Box, Button, Column, Img, Label } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';

/** Picture, name and what it brings, in the order of the panel's ways. */
const WAYS = [
  ['heroIcon_1', '升级伙伴', '提升属性、伙伴技能'],
  ['systemIcon_16', '酒馆招募', '获得伙伴'],
  ['systemIcon_11', '训练营升级', '提升属性'],
  ['systemIcon_14', '守护灵', '提升属性、守护灵技能'],
] as const;

/** After a lost battle: what makes the next one easier. */
export default (
  <Sheet name="PrefabUI_BeStronger" show="QueueShow" title="我要变强" size={[660, 720]}>
    <Label name="beStrongerTip" text="系统推荐提升战斗力方式" size={26} tone="soft" top={70} />
    <Column name="nd_ways" gap={14} size={[600, 550]} top={122} justify="start">
      {WAYS.map(([icon, name, desc]) => (
        <Box frame="ui/inset" size={[600, 124]}>
          <Img name="icon_beStronger" frame={icon} size={[88, 88]} left={20} />
          <Label name="lb_itemName" text={name} size={31} tone="brown" align="left" left={128} width={260} top={24} />
          <Label name="lb_itemDesc" text={desc} size={23} tone="soft" align="left" left={128} width={270} bottom={24} />
          <Button name="btn_go" kind="gold" text="前往" font={32} size={[164, 82]} right={20} />
          <Button name="btn_lock" kind="grey" text="未解锁" font={30} size={[164, 82]} right={20} hidden />
        </Box>
      ))}
    </Column>
  </Sheet>
);
