/*
 * Builds the wheel screen in three bands: the key counter on top, the wheel with its side buttons
 * in the middle, and the draw-count rewards with two draw buttons at the bottom. The middle band
 * ends 376 above the bottom edge, exactly the height of the lower one. The last child is a hidden
 * full-screen node that blocks input; it has to stay last to cover the buttons when it is shown.
 */
import {
  Bar,
  Box,
  Button,
  Countdown,
  Entry,
  IconButton,
  Img,
  Label,
  List,
  Page,
  Rich,
  Row,
  Title,
  Toggle,
  Use,
} from '#prefab/blocks';
import { ItemCounter } from '../common/_counters.tsx';
import RewardItem from './PrefabUI_LuckyZhuanPanRewardItem.tsx';
import RewardItem2, { STEP } from './PrefabUI_LuckyZhuanPanRewardItem2.tsx';

/**
 * Item id of the key. It selects the counter and also forms the cost icon's name,
 * itemOutLineIcon_10005, so both follow a change here.
 */
const KEY = 10005;
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * Diameter of the disc, from which the pointer's height also follows: 660 / 2 - 8 = 322, close to
 * the upper rim.
 */
const WHEEL = 660;
/**
 * Gives a SECTOR of 40 degrees and the names slot_0 to slot_8. The disc is a single picture, so a
 * new count here does not change the sectors painted on it.
 */
const SLOTS = 9;
/** Degrees between two slots. At half of this angle the first slot is under the pointer. */
const SECTOR = 360 / SLOTS;
/** Number of draw-count rewards, and the margin for the glow of a claimable one. */
const [STEPS, GLOW] = [6, 24];

/**
 * The turning node rests at 20 degrees and its two children at -20, so disc and prizes start
 * upright. Slot i is turned by -40 × i, so it comes under the pointer when the turning node is at
 * 20 + 40 × i: for slot 2 that is 100, and 100 - 20 - 80 = 0. Hub and pointer are outside the
 * turning node and stay still.
 */
const Wheel = (
  <node size={[WHEEL, WHEEL]} y={-125}>
    <Img frame="ui/glow" size={[900, 900]} color={0xffc46a} opacity={170} />
    <node name="img_zhuanPanBg2" size={[WHEEL, WHEEL]} angle={SECTOR / 2}>
      <Img frame="scene/wheel/disc" size={[WHEEL, WHEEL]} angle={-SECTOR / 2} />
      <node name="nd_content_rewards" size={[WHEEL, WHEEL]} angle={-SECTOR / 2}>
        {Array.from({ length: SLOTS }, (_, i) => (
          <Use of={RewardItem} name={`slot_${i}`} x={0} y={0} angle={-SECTOR * i} />
        ))}
      </node>
    </node>
    <node name="nd_zpCenter" size={[196, 196]}>
      <Img frame="scene/wheel/hub" size={[196, 196]} />
      <Rich name="rt_count" size={23} tone="white" align="center" width={190} y={42} />
      <Label text="必得" size={36} tone="gold" y={6} />
      <Label name="lb_bigRewardName" size={22} y={-34} width={146} />
    </node>
    <Img name="pointer" frame="scene/wheel/pointer" size={[76, 96]} y={WHEEL / 2 - 8} />
  </node>
);

/** A draw button, with its cost below the caption. */
const Draw = ({ nth, text }: { nth: 1 | 2; text: string }) => (
  <Button name={`btn_draw${nth}`} kind="gold" size={[276, 120]}>
    <Label text={text} size={34} y={29} />
    <Row gap={4} size={[200, 52]} y={-19}>
      <Img name={`icon_costItem${nth}`} frame={`itemOutLineIcon_${KEY}`} size={[48, 48]} />
      <Label name={`lb_costNum${nth}`} text="x1" size={30} />
    </Row>
  </Button>
);

/**
 * The bar starts at 76 and is six STEPs long. The list is moved out by GLOW and padded by the same
 * amount, so its content starts at 76 + STEP / 2, half a step after the bar, and at -12 + 24 = 12
 * from the top, while a glowing reward has 24 to spill into without being cut off.
 */
const Count = (
  <Box name="nd_count" frame="ui/shade" size={[726, 164]} top={16}>
    <Label text="累计" size={24} tone="sky" x={-318} y={20} />
    <Label name="lb_totalCount" text="0" size={32} x={-318} y={-16} width={76} />
    <Bar name="pb_count" size={[STEPS * STEP, 24]} progress={0} left={76} bottom={21} />
    <List
      name="sc_totalCountReward"
      left={76 + STEP / 2 - GLOW}
      top={12 - GLOW}
      width={STEPS * STEP + 2 * GLOW}
      height={132 + GLOW}
      padding={[GLOW, GLOW, 0, GLOW]}
      horizontal
    >
      {RewardItem2}
    </List>
  </Box>
);

/** The lucky wheel with its nine prizes. */
export default (
  <Page name="PrefabUI_LuckyZhuanPanPanel" background="scene/wheel/back" show="HideOther" back={false} still>
    <node name="nd_center" {...WHOLE} top={100} bottom={376}>
      <node name="nd_zhuanPan" size={[750, 950]}>
        <Title text="幸运转盘" top={6} />
        <Countdown label="lb_time" top={116} width={330} />
        <IconButton name="btn_rule" sign="question" right={26} top={14} />
        {Wheel}
        <Entry
          name="btn_luckyLiBao"
          icon="wrapped-gift"
          iconSize={92}
          text="幸运礼包"
          badge="red_luckLiBao"
          left={18}
          top={106}
        />
        <Toggle name="tog_skipAnima" text="跳过动画" tone="white" right={14} top={152} />
      </node>
    </node>
    <node name="nd_bottom" size={[750, 376]} bottom={0}>
      {Count}
      <Row gap={22} size={[574, 120]} right={20} bottom={36}>
        <Draw nth={1} text="抽一次" />
        <Draw nth={2} text="抽五次" />
      </Row>
      <IconButton name="btn_close" sign="back" left={24} bottom={40} size={[96, 106]} />
    </node>
    <node name="nd_top" size={[750, 80]} top={0}>
      <ItemCounter name="nd_currencys" item={KEY} right={14} top={22} />
    </node>
    <node name="nd_noClickMask" {...WHOLE} components={{ BlockInput: {} }} hidden />
  </Page>
);
