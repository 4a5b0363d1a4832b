/*
 * Lays out the daily challenge page: the difficulty choice, today's modifiers, the chest progress
 * and the start and sweep buttons. Variants of one thing are built together on the same spot, such
 * as the shields, the difficulty names and the six pictures inside each chest. Code then finds
 * them by their numbered names and decides what is visible. Difficulties count from 1, while
 * chests and modifiers count from 0.
 */
import { Box, Countdown, IconButton, Img, Label, Page, Rays, Row } from '#prefab/blocks';
import { RefillBar } from '../common/_counters.tsx';
import { CostButton } from './_CostButton.tsx';

/**
 * Used for the refill bar and for both cost buttons, which turn it into the picture name
 * itemOutLineIcon_6. The three places therefore stay on the same item.
 */
const STAMINA = 6;
/**
 * Side of a shield and height of the group that holds them. The shields get no x of their own, so
 * they start on top of each other in the centre. Side by side they would need 750, more than the
 * group's width of 700.
 */
const SIDE = 250;
/**
 * Two of these and the gap of 16 take 496 of the row's 560. CostButton derives its text and icon
 * sizes from the height: at 120 the icon is 42 wide and the caption font about 40.
 */
const BUTTON: [number, number] = [240, 120];

/** A difficulty button: a shield, with a sword when selected. */
const Difficulty = ({ difficulty }: { difficulty: number }) => (
  <node name={`nd_difficulty${difficulty}`} size={[SIDE, SIDE]}>
    <Img name="normal" frame={`scene/challenge/shield${difficulty}`} size={[SIDE, SIDE]} />
    <node name="sellected">
      <Rays name="light" size={[520, 520]} />
      <Img name="dun" frame={`scene/challenge/shield${difficulty}`} size={[SIDE, SIDE]} />
      <Img name="jian" frame="scene/challenge/sword" size={[210, 210]} y={12} />
    </node>
  </node>
);

/**
 * The ribbon of a difficulty. The node name belongs to the whole ribbon, not to the label inside
 * it, so hiding lb_difficul1 hides frame and text together. The three ribbons share one position,
 * so one at a time should be visible.
 */
const Name = ({ difficulty, text, kind }: { difficulty: number; text: string; kind: string }) => (
  <Box name={`lb_difficul${difficulty}`} frame={`ui/ribbon/${kind}`} size={[280, 76]}>
    <Label text={text} size={38} y={4} />
  </Box>
);

/**
 * Five fixed slots, nd_buffItem0 to nd_buffItem4, each a button of its own. The icon has no frame
 * here and stays blank until code sets one. The slots take 5 * 100 + 4 * 22 = 588 of the row's
 * 660, so a sixth would not fit.
 */
const Terms = (
  <Box name="buff" frame="ui/shade" size={[690, 172]} top={704}>
    <Label text="今日词条" size={27} tone="gold" top={12} />
    <Row name="nd_buffCont" gap={22} size={[660, 104]} bottom={14} live>
      {[0, 1, 2, 3, 4].map((at) => (
        <node name={`nd_buffItem${at}`} size={[100, 100]} components={{ Button: {} }}>
          <Img frame="ui/slot/purple" sliced size={[100, 100]} />
          <Img name="icon" size={[76, 76]} />
        </node>
      ))}
    </Row>
  </Box>
);

/** A chest on the floor progress bar. */
const Chest = ({ at }: { at: number }) => (
  <node name={`nd_box${at}`} size={[140, 150]} x={210 * (at - 1)} y={8} components={{ Button: {} }}>
    <Img name="line" frame="ui/rays" size={[200, 200]} color={0xffdc7a} y={12} />
    <node name="box" y={12} components={{ RotaComp2D: {} }}>
      {[1, 2, 3].map((difficulty) => (
        <>
          <Img name={`locked${difficulty}`} frame={`scene/challenge/chest${difficulty}`} size={[112, 112]} />
          <Img name={`unlocked${difficulty}`} frame={`scene/challenge/open${difficulty}`} size={[112, 112]} />
        </>
      ))}
    </node>
    <Box name="nd_require" frame="ui/pill" size={[104, 40]} y={-62}>
      <Label name={`lb_requireLevel${at + 1}`} size={23} width={94} />
    </Box>
  </node>
);

/** The daily challenge. */
export default (
  <Page name="PrefabUI_DailyChallenge" title="每日挑战" background="scene/summon/back" show="HideOther">
    <Countdown left={20} top={162} size={[310, 54]} label="lb_timeleft" />
    <RefillBar item={STAMINA} component="UICommon_MyStamina" right={16} top={160} />
    <node name="mid" size={[750, 460]} top={230}>
      <node name="nd_difficultys" size={[700, SIDE]} y={64}>
        <Difficulty difficulty={1} />
        <Difficulty difficulty={2} />
        <Difficulty difficulty={3} />
      </node>
      <IconButton name="btn_left" sign="left" left={16} y={64} />
      <IconButton name="btn_right" sign="right" right={16} y={64} />
      <node name="nd_nandu" size={[300, 76]} y={-128}>
        <Name difficulty={1} text="普通" kind="blue" />
        <Name difficulty={2} text="困难" kind="purple" />
        <Name difficulty={3} text="噩梦" kind="red" />
      </node>
      <Label name="nd_maxlevel" size={28} y={-192} width={500} />
      <IconButton name="btn_hongdian" sign="question" right={16} y={-150} />
    </node>
    {Terms}
    <Box name="nd_mid2" frame="ui/shade" size={[690, 190]} bottom={442} components={{ Widget: { bottom: 442 } }}>
      {[0, 1, 2].map((at) => (
        <Chest at={at} />
      ))}
    </Box>
    <node name="nd_mid3" size={[750, 240]} bottom={130} components={{ Widget: { bottom: 130 } }}>
      <Label name="lb_timesleft" size={30} tone="sky" top={20} />
      <Row name="nd_btns" gap={16} size={[560, 130]} bottom={30} live>
        <CostButton name="btn_start" kind="gold" text="开始游戏" item={STAMINA} cost="lb_cost1" size={BUTTON} />
        <CostButton name="btn_sweep" kind="teal" text="扫荡" item={STAMINA} cost="lb_cost2" size={BUTTON} />
      </Row>
      <Label name="nd_tomorrow" text="明日再来" size={44} tone="gold" bottom={70} hidden />
    </node>
  </Page>
);
