/*
 * Lays out one row of the season rewards: tier icon, title, five item slots and the claim state.
 * The three backgrounds lie on top of each other, and the claim button shares the right side with
 * the "claimed" text, so the row's state decides which of them should be visible.
 */
import { Badge, Box, Button, Img, ItemIcon, Label } from '#prefab/blocks';

/**
 * 12 higher than `CARD`, which leaves 6 free above and below the card in addition to the list's
 * gap.
 */
const ROW: [number, number] = [630, 236];
const CARD: [number, number] = [630, 224];
/**
 * The index becomes part of the node name: grey is "img_bg0", gold "img_bg1", green "img_bg2".
 * Reordering the colours changes what each state looks like.
 */
const STATES = ['grey', 'gold', 'green'];

/**
 * Slots count from 0 and are 88 apart: slot 0 is at x -92 and slot 4 at 260, leaving 4 between
 * icons. "img_duck" follows the icon so that its shade and tick cover it.
 */
const Slot = ({ slot }: { slot: number }) => (
  <node name={`ndItem${slot}`} size={[84, 84]} x={-92 + 88 * slot} y={-44}>
    <ItemIcon framed counted tip size={[84, 84]} />
    <node name="img_duck" size={[84, 84]}>
      <Box frame="ui/bubble" size={[80, 80]} opacity={120} />
      <Img frame="ui/sign/tick" size={[50, 50]} />
    </node>
  </node>
);

/** The reward for reaching a tier. */
export default (
  <node name="PrefabUI_RankCompeRewardSeasonItem" size={ROW} components={{ PrefabUI_RankCompeRewardSeasonItem: {} }}>
    <Img name="img_light" frame="ui/glow" size={[700, 310]} color={0xffd24a} opacity={220} />
    {STATES.map((colour, state) => (
      <Img name={`img_bg${state}`} frame={`ui/card/${colour}`} sliced size={CARD} />
    ))}
    <node size={[160, 200]} left={10}>
      <Img name="icon_rankLv" frame="rankLvIcon_1" size={[150, 150]} top={0} />
      <Label name="lb_rankLv" text="青铜" size={30} tone="brown" bottom={6} />
    </node>
    <Img name="icon_title" size={[200, 74]} x={-30} y={54} components={{ Button: {} }} />
    {[0, 1, 2, 3, 4].map((slot) => (
      <Slot slot={slot} />
    ))}
    <Button name="btn_recive" kind="gold" text="领取" size={[160, 84]} right={20} top={26}>
      <Label text="领取" size={32} y={4} />
      <Badge name="nd_red" right={-6} top={-6} />
    </Button>
    <Label name="img_got" text="已领取" size={32} tone="green" right={50} top={50} />
  </node>
);
