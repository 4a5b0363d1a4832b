/*
 * Builds the popup that introduces the ranked season. The upper box draws the seven tiers from
 * `TIERS` and `positions`, and the lower part holds either the unlock conditions or the button
 * that leads to the mode. "nd_lock" takes up 40 to 230 from the bottom and "btn_go" 70 to 194, so
 * the two are meant to be shown in turn.
 */
import { Box, Button, Column, Img, Label, Rays, Row, Window } from '#prefab/blocks';

/**
 * The order is the tier number: index 0 is tier 1, with icon `rankLvIcon_1`. A new name also needs
 * an entry in `positions`.
 */
const TIERS = ['青铜', '白银', '黄金', '铂金', '钻石', '星钻', '大师'];
const SIDE: [number, number] = [200, 84];

/** Positions of the tier icons: rising from the left, with the highest on top. */
const positions = [
  [-234, -128],
  [-78, -128],
  [78, -128],
  [234, -128],
  [-168, 40],
  [168, 40],
  [0, 96],
] as const;

/**
 * Takes the tier number counted from 1, so both arrays are read at `tier - 1`.
 */
const Tier = ({ tier }: { tier: number }) => {
  // The cast drops a possible `undefined` from the type. It holds for tiers 1 to 7; for tier 8 the
  // destructuring would throw.
  const [x, y] = positions[tier - 1] as (typeof positions)[number];
  // Tiers 1 to 4 get 116, tiers 5 and 6 get 140, and tier 7 gets 190. The node is 34 taller than
  // its icon, which leaves room for the name below: 150 in all for tier 1.
  const side = tier === 7 ? 190 : tier > 4 ? 140 : 116;
  return (
    <node size={[150, side + 34]} x={x} y={y}>
      <Img frame={`rankLvIcon_${tier}`} size={[side, side]} top={0} />
      <Label text={TIERS[tier - 1]} size={tier === 7 ? 30 : 25} tone={tier === 7 ? 'gold' : 'white'} bottom={0} />
    </node>
  );
};

/**
 * The sentence is split into three labels so that the number can have its own size and colour.
 */
const Condition = ({
  name,
  before,
  number,
  after,
  met,
}: {
  name: string;
  before: string;
  number: string;
  after: string;
  /**
   * Turns the number green. Neither use below sets it, so both numbers start out orange.
   */
  met?: boolean;
}) => (
  <Row name={name} gap={6} size={[420, 44]} live>
    <Label text={before} size={27} tone="brown" />
    <Label text={number} size={33} tone={met ? 'green' : 'orange'} />
    <Label text={after} size={27} tone="brown" />
  </Row>
);

/** The preview of the ranked season: its tiers, and when it can be played. */
export default (
  <Window
    name="PrefabUI_RankCompeForetellPanel"
    layer="PopLayer"
    show="QueueShow"
    title="巅峰段位赛"
    size={[690, 900]}
    y={50}
    close={false}
    around={<Label text="点击空白处关闭" size={26} y={-446} />}
  >
    <Box frame="ui/dark/purple" size={[630, 470]} top={76} clip>
      <Rays size={[700, 700]} y={90} />
      {TIERS.map((_, i) => (
        <Tier tier={i + 1} />
      ))}
    </Box>
    <Row gap={20} top={566} size={[630, 84]}>
      <Button name="btn_wfsm" kind="blue" text="玩法说明" size={SIDE} />
      <Button name="btn_award" kind="teal" text="奖励预览" size={SIDE} />
    </Row>
    <Box name="nd_lock" frame="ui/inset" size={[600, 190]} bottom={40}>
      <Label text="开启条件" size={29} tone="orange" top={18} />
      <Column size={[420, 120]} bottom={10} live>
        <Condition name="nd_unlockTime" before="开服第" number="3" after="天" />
        <Condition name="nd_unclockLv" before="等级达到" number="17" after="级" />
        <Row name="nd_timeLeft" gap={8} size={[420, 60]} live>
          <Img frame="ui/sign/clock" size={[42, 42]} />
          <Label name="lb_timeLeft" text="00:00:00" size={42} tone="orange" />
          <Label text="后开启" size={29} tone="brown" />
        </Row>
      </Column>
    </Box>
    <Button name="btn_go" kind="gold" text="立即前往" font={44} size={[340, 124]} bottom={70} />
  </Window>
);
