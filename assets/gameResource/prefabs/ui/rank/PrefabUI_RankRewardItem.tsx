/*
 * Shows the milestone text above either the first player to reach it or an empty place, with the
 * reward and its claim state on the right. The alternatives are separate nodes in the same spot:
 * nd_first and btn_recive start visible, while nd_nobody, btn_unreached and nd_claimed start
 * hidden.
 */
import { Button, Card, Img, ItemIcon, Label, PlayerFace, Rich, Tag } from '#prefab/blocks';

/**
 * The card is 8 units lower than the row.
 */
const ROW: [width: number, height: number] = [636, 176];
/**
 * Shared by both buttons so that they coincide; nd_claimed repeats the offsets of 18 by hand.
 */
const BUTTON = { size: [150, 84] as [number, number], font: 29, right: 18, bottom: 18 };
/**
 * Also places the empty avatar. Its 44-unit question mark is centred by hand: (76 - 44) / 2 = 16,
 * hence left 42 and bottom 40.
 */
const FACE = { size: [76, 76] as [number, number], left: 26, bottom: 24 };

/** A milestone of a leaderboard: the first player to reach it, and the reward for everybody. */
export default (
  <node name="PrefabUI_RankRewardItem" size={ROW} components={{ PrefabUI_RankRewardItem: {} }}>
    <Card quality="gold" size={[ROW[0], ROW[1] - 8]} top={0}>
      <Img frame="ui/bubble" sliced size={[ROW[0] - 24, 48]} top={10} />
      <Rich name="lb_desc" size={27} tone="white" align="left" left={30} top={15} width={584} />
      <node name="nd_first" size={ROW}>
        <PlayerFace {...FACE} />
        <Tag name="nd_me" text="我" font={20} size={[48, 40]} left={76} bottom={76} />
        <Label name="lb_name" size={25} tone="brown" align="left" left={118} bottom={62} width={210} />
        <Label name="lb_time" size={21} tone="soft" align="left" left={118} bottom={30} width={210} />
      </node>
      <node name="nd_nobody" size={ROW} hidden>
        <Img frame="ui/avatar" sliced {...FACE} />
        <Img frame="ui/sign/question" size={[44, 44]} left={42} bottom={40} opacity={150} />
        <Label text="虚位以待" size={25} tone="soft" align="left" left={118} bottom={46} />
      </node>
      <ItemIcon framed counted tip size={[92, 92]} right={190} bottom={16} />
      <Button name="btn_recive" kind="gold" text="领取" {...BUTTON} />
      <Button name="btn_unreached" kind="grey" text="未达成" {...BUTTON} hidden />
      <node name="nd_claimed" size={BUTTON.size} right={18} bottom={18} hidden>
        <Img frame="ui/sign/tick" size={[52, 52]} y={16} />
        <Label text="已领取" size={23} tone="green" y={-26} />
      </node>
    </Card>
  </node>
);
