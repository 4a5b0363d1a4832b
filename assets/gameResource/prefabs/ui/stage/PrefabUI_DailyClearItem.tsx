/*
 * Builds one difficulty row: two rewards on the left, the star goals in the middle, and on the
 * right either the action buttons or the lock notice. Code fills in the texts and switches between
 * the states by node name.
 */
import { Box, Card, Column, Img, ItemIcon, Label } from '#prefab/blocks';
import { CostButton } from './_CostButton.tsx';

/**
 * The item both buttons show as their cost.
 */
const STAMINA = 6;
/**
 * The width equals the 750 of the page's top bar less the list's margins of 20 on each side.
 */
const SIZE: [number, number] = [710, 240];
/**
 * Two buttons and the gap of 12 take 196 of the column's 210 height.
 */
const BUTTON: [number, number] = [200, 92];

/** A star, and the number of volleys within which it is earned. */
const Star = ({ stars }: { stars: number }) => (
  <node name={`nd_star${stars}`} size={[200, 46]}>
    <Img name={`star${stars}N`} frame="star" size={[42, 42]} left={0} color={0x8a8578} opacity={130} />
    <Img name={`star${stars}`} frame="star" size={[42, 42]} left={0} />
    <Label name={`lb_star${stars}`} size={22} tone="brown" align="left" left={50} width={150} />
  </node>
);

/**
 * Covers the same right-hand area as the buttons, and starts hidden. Showing it calls for hiding
 * btns, or the two would overlap.
 */
const Locked = (
  <Box name="locked" size={[230, 200]} right={14} hidden>
    <Img name="lock" frame="ui/lock" size={[72, 72]} y={40} />
    <Column name="nd_lockLb" gap={6} size={[220, 70]} y={-42} live>
      <Label name="lb_unlockStage" size={22} tone="red" width={216} />
      <Label name="lb_maxStar" text="满星通关上一难度后解锁" size={19} tone="soft" width={216} />
    </Column>
  </Box>
);

/** A difficulty of the daily clear. */
export default (
  <node name="PrefabUI_DailyClearItem" size={SIZE} components={{ PrefabUI_DailyClearItem: {} }}>
    <Card quality="gold" size={SIZE} />
    <Box frame="ui/ribbon/purple" size={[230, 66]} left={2} top={16}>
      <Label name="lb_nandu" size={31} y={4} />
    </Box>
    <ItemIcon name="ItemIcon1" framed counted tip size={[104, 104]} left={26} bottom={34} />
    <ItemIcon name="ItemIcon2" framed counted tip size={[104, 104]} left={142} bottom={34} />
    <Column gap={10} left={268} size={[200, 170]}>
      {[3, 2, 1].map((stars) => (
        <Star stars={stars} />
      ))}
    </Column>
    <Column name="btns" gap={12} size={[210, 210]} right={18} live>
      <CostButton name="btn_start" kind="gold" text="开始游戏" item={STAMINA} cost="lb_cost1" size={BUTTON} />
      <CostButton name="btn_shaodang" kind="teal" text="开始扫荡" item={STAMINA} cost="lb_cost2" size={BUTTON} />
    </Column>
    {Locked}
  </node>
);
