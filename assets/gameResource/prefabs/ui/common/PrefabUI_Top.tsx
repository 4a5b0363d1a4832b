/*
 * Keeps a battle half and a camp half under one root; the battle half starts hidden, so the camp
 * shows first. The skill banner, the host's corner marker and the developer panel come after both
 * halves, so they are drawn over whichever is visible. Side buttons of the camp all pass through
 * FeatureButton, which turns its props into an Entry and attaches the unlock and picture
 * components only where they are asked for. The camp half also places buttons on the dock whose
 * background belongs to PrefabUI_Bottom, relying on the shared DOCK_HEIGHT and DockSlot to line
 * up.
 */
import type { EntranceName } from '#battle/hud/entrances';
import {
  Badge,
  Bar,
  Box,
  Button,
  Column,
  Counter,
  Entry,
  IconButton,
  Img,
  Label,
  PlayerPicture,
  Rich,
  Row,
} from '#prefab/blocks';
import BigActivities from './_BigActivities.tsx';
import { ItemCounter, RefillBar } from './_counters.tsx';
import { DeveloperPanel } from './_developer.tsx';
import { DOCK_HEIGHT, DockSlot } from './_dock.tsx';
import ActivityEntrance from './ActivityEntrance.tsx';

/**
 * Used for the full-screen layers, the player's button and the root's Widget alike, so an inset
 * changed here shifts all of them.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * Item ids handed to the counters. The same numbers are written out in the node names, such as
 * nd_itemFlyPos_6 for STAMINA, so an id and its node name have to change together.
 */
const [GOLD, DIAMOND, STAMINA] = [1, 2, 6];
/** Larger than the gap between an icon and its caption, so that each caption clearly belongs to one icon. */
const BUTTON_GAP = 15;

/** A round target of the daily clear: a star and its number of rounds, greyed once it is missed. */
const RoundTarget = ({ number }: { number: number }) => (
  <node size={[200, 36]}>
    <Img name={`img_cStart_N${number}`} frame="star" size={[34, 34]} left={0} color={0x3a3454} opacity={150} />
    <Img name={`img_cStart_${number}`} frame="star" size={[34, 34]} left={0} />
    <Label name={`lb_cStart_${number}`} size={22} align="left" left={40} />
    <Label name={`lb_cStart_N${number}`} size={22} align="left" left={40} opacity={140} hidden />
  </node>
);

/**
 * The name is typed as EntranceName, so a button that is not in that type fails type checking. A
 * numeric system becomes a single id, while a string such as "15,16,17,18" is passed on as ids. A
 * button without a system, such as btn_vip, gets no SystemUnlockComponent. The test is for
 * truthiness, so 0 or an empty string counts as no system too.
 */
interface FeatureButtonProps {
  /** Listed in `TOP_BUTTONS` of src/battle/hud/entrances.ts. */
  name: EntranceName;
  text: string;
  /**
   * A frame name, either numbered like systemIcon_22 or plain like headphone. Where look is set,
   * this is only the picture to begin with.
   */
  icon: string;
  /**
   * Side of the picture, 72 when left out. The button's height adds 26 for the caption, so 72
   * gives 98 and the 84 of btn_rankCompe gives 110. The two nodes that hold buttons above the dock
   * are sized by hand to match, 92 by 107 and 104 by 119, and need adjusting with it.
   */
  iconSize?: number;
  /**
   * Passed straight to Entry. Each button here uses a different name, so one badge can be
   * addressed without touching another.
   */
  badge?: string;
  /** The button is shown once this feature, or one of these comma-separated features, is unlocked. */
  system?: number | string;
  /** A component that keeps its picture up to date. */
  look?: string;
}

/** A side button of the camp that opens a feature. */
const FeatureButton = ({ name, text, icon, iconSize = 72, badge, system, look }: FeatureButtonProps) => (
  <Entry
    name={name}
    text={text}
    icon={icon}
    iconSize={iconSize}
    height={iconSize + 26}
    badge={badge}
    components={{
      ...(system && { SystemUnlockComponent: typeof system === 'number' ? { id: system } : { ids: system } }),
      ...(look && { [look]: {} }),
    }}
  />
);

/**
 * Several groups compete for the top left corner: huobi is visible at first, while
 * huobi_dailyClear, nd_tower and nd_rank start hidden over the same area. nd_rank is 560 wide and
 * also reaches across the chapter bar, so showing it calls for hiding more than the coins. Other
 * parts come in pairs on one spot, such as pb_ceng with pb_ceng2 and speed_normal with
 * speed_sellect, and need switching together. In a RoundTarget the grey star lies under the bright
 * one, so hiding the bright star is enough to reveal it, but the two labels must be swapped.
 */
const Fight = (
  <node name="nd_fight" {...WHOLE} hidden>
    <Row name="huobi" gap={8} left={14} top={40}>
      <Counter name="nd_songguo" icon="itemOutLineIcon_102001" label="lb_heroUpCoin" width={142} />
      <Counter name="nd_lanshuijing" icon="itemOutLineIcon_3" label="lb_blueCoin" width={142} />
    </Row>
    <Box name="huobi_dailyClear" size={[230, 190]} left={14} top={14} hidden>
      <Counter name="nd_gold" icon="itemOutLineIcon_1" label="lb_dailyClear_gold" width={142} left={0} top={0} />
      <Column name="nd_dailyClearStar" gap={4} left={0} top={64} align="start" components={{ ClearTargets: {} }}>
        {[1, 2, 3].map((number) => (
          <RoundTarget number={number} />
        ))}
      </Column>
    </Box>
    <Label name="nd_tower" text="技能双倍冷却缩减" size={23} tone="sky" align="left" left={18} top={56} hidden />
    <node name="zhangjie" size={[300, 90]} x={108} top={26}>
      <Label name="lb_chapter" size={29} width={330} top={4} />
      <node name="bar" size={[290, 28]} bottom={8}>
        <Bar name="pb_ceng" size={[290, 28]} progress={0} />
        <Label name="lb_ceng" size={21} width={280} y={1} />
        <Bar name="pb_ceng2" kind="red" size={[290, 28]} progress={0} hidden />
        <Label name="lb_ceng2" size={21} width={280} y={1} hidden />
      </node>
    </node>
    <Box name="nd_rank" frame="ui/shade" size={[560, 106]} left={14} top={14} hidden>
      <Img name="attack_bg2" frame="game/mark/attack" size={[60, 60]} left={14} top={24} />
      <Label name="lb_rankTitle" text="巅峰段位赛" size={26} tone="gold" align="left" left={86} top={10} width={260} />
      <Label name="lb_rankDmg" digits text="0" size={48} align="left" left={86} bottom={8} width={270} />
      <Box name="huihe_bg" frame="ui/pill" size={[150, 86]} right={10} top={10}>
        <Label name="lb_rankRoundTitle" text="回合数" size={22} tone="sky" top={8} />
        <Label name="lb_rankRound" text="1" size={40} bottom={4} />
      </Box>
    </Box>
    <IconButton name="btn_pause" sign="pause" right={16} top={34} />
    <Button name="btn_auto" kind="teal" size={[135, 100]} left={22} bottom={16}>
      <Img name="img_light" frame="ui/glow" size={[210, 170]} color={0xfff2a0} opacity={80} hidden />
      <node name="img_normal" size={[130, 90]} y={4}>
        <Img frame="robot" size={[46, 46]} y={16} />
        <Label name="lb_autoNormal" text="自动战斗" size={23} width={124} y={-24} />
      </node>
      <node name="img_sellect" size={[166, 90]} y={4} hidden>
        <Img name="img_sellectBg" frame="robot" size={[46, 46]} x={-14} y={16} />
        <Label name="lb_autoSellect" text="自动战斗中..." size={23} width={160} y={-24} tone="gold" />
      </node>
    </Button>
    <Button name="btn_doubleSpeed" kind="gold" size={[135, 100]} right={22} bottom={16}>
      <node name="speed_normal" y={4}>
        <Label name="lb_speed1" text="x1" size={46} />
      </node>
      <node name="speed_sellect" y={4} hidden>
        <Label name="lb_speed2" text="x1.5" size={46} tone="gold" />
      </node>
    </Button>
  </node>
);

/** Shown while the player aims a beast's skill. */
const BeastSkillBanner = (
  <Box name="nd_beastSkillTop" frame="ui/bubble" size={[722, 160]} top={122} hidden>
    <Label name="lb_beastSkillName" size={32} tone="gold" top={16} width={640} />
    <Rich name="lb_beastSkillDesc" size={25} tone="white" align="center" width={670} lineHeight={36} y={-22} />
  </Box>
);

/** For developers: marks the corner that a mini-game host covers with its own buttons. */
const HostButtons = <Box name="img_wechatTop" frame="ui/pill" size={[174, 64]} right={14} top={8} hidden />;

/**
 * nd_player fills the panel and carries the button, so a tap on the picture or the empty area
 * counts as the same press. The picture spans 10 to 108, and the level plate overlaps its lower
 * right corner and ends at 116. That is why the score, bar and id start at 120 or later. The bar
 * is 158 wide and ends at 278, which leaves 12 of the panel's 290 as a margin.
 */
const Player = (
  <Box name="nd_heroinfo" frame="ui/shade" size={[290, 118]} left={12} top={32}>
    <node name="nd_player" {...WHOLE} components={{ Button: { pressScale: 0.97 } }}>
      <PlayerPicture framed size={[98, 98]} left={10} />
      <Box frame="ui/bar/blue" size={[50, 34]} left={66} bottom={5}>
        <Label name="lb_level" text="1" size={24} width={42} />
      </Box>
      <Label name="lb_userId" size={19} tone="sky" left={122} bottom={9} width={156} align="left" />
      <Badge name="red_player" left={4} top={4} hidden />
    </node>
    <Row name="nd_atk" gap={6} left={120} width={160} top={12} justify="start" live>
      <Img frame="flexed-biceps" size={[34, 34]} />
      <Label name="lb_score" text="0" size={29} align="left" />
    </Row>
    <node name="nd_exp" size={[158, 24]} left={120} top={54}>
      <Bar name="pb_exp" kind="blue" size={[158, 24]} progress={0} />
      <Label name="lb_exp" size={18} width={150} y={1} />
    </node>
  </Box>
);

/**
 * The top row is tight: the three counters take 166 + 128 + 122 plus two gaps of 6, or 428, and
 * with the right inset of 10 they start at 312 on a screen 750 wide, just 10 past the player
 * panel's end at 302. Widening a counter or adding one needs room made elsewhere. On the left, two
 * columns of 96 with a gap of 18 fill the row's 210 exactly. The dock takes slots -2, -1 and 2,
 * because slots 0 and 1 are filled in PrefabUI_Bottom.
 */
const Home = (
  <node name="nd_home" {...WHOLE}>
    <node name="nd_homeleft" {...WHOLE}>
      {Player}
      <Column name="nd_topLeft" gap={14} size={[180, 800]} align="start" justify="start" left={12} top={166} live>
        {BigActivities}
        <Row gap={18} size={[210, 380]}>
          <Column gap={BUTTON_GAP} size={[96, 380]} justify="start" live>
            <FeatureButton name="btn_Fuli" text="福利" icon="systemIcon_22" badge="red_fuli" system={22} />
            <FeatureButton
              name="btn_found"
              text="特惠基金"
              icon="systemIcon_15"
              badge="red_found"
              system="15,16,17,18"
            />
            <FeatureButton name="btn_vip" text="VIP客服" icon="headphone" badge="red_vip" />
          </Column>
          <Column gap={BUTTON_GAP} size={[96, 380]} justify="start" live>
            <FeatureButton name="btn_firstPay" text="特惠" icon="systemIcon_4" badge="red_firstPay" system={4} />
            <FeatureButton name="btn_limitGift" text="限时礼包" icon="alarm-clock" badge="red_limitGift" />
          </Column>
        </Row>
      </Column>
    </node>
    <node name="nd_homeRight" {...WHOLE}>
      <Row name="huobi_home" gap={6} right={10} top={38}>
        <RefillBar name="nd_itemFlyPos_6" component="UICommon_MyStamina" item={STAMINA} width={166} main />
        <ItemCounter name="nd_itemFlyPos_1" item={GOLD} width={128} add={false} />
        <ItemCounter name="nd_itemFlyPos_2" item={DIAMOND} width={122} add={false} />
      </Row>
      <Column
        name="nd_homeRightFunc"
        gap={BUTTON_GAP}
        justify="start"
        right={14}
        top={168}
        live
        components={{ ActivityEntrances: {} }}
      >
        <FeatureButton name="btn_mail" text="邮箱" icon="systemIcon_1" badge="red_mail" system={1} />
        <FeatureButton name="btn_task" text="任务" icon="systemIcon_5" badge="red_task" system={5} />
        <FeatureButton name="btn_rank" text="排行榜" icon="systemIcon_23" badge="red_rank" system={23} />
        {ActivityEntrance}
      </Column>
    </node>
    <Box name="nd_homeMid" frame="ui/pill" size={[330, 54]} top={168}>
      <Row gap={8} left={0} right={0} top={0} bottom={0} live>
        <Img frame="scene/map/here" size={[36, 36]} />
        <Label name="lb_homeChapter" size={28} />
      </Row>
    </Box>
    <node name="nd_dock" {...WHOLE}>
      <DockSlot name="btn_Bag" slot={-2} system={30} text="背包" icon="systemIcon_30" badge="red_Bag" />
      <DockSlot name="btn_Hero" slot={-1} text="伙伴" icon="heroIcon_1" badge="red_hero" />
      <DockSlot name="btn_shop" slot={2} system={3} text="商店" icon="systemIcon_3" badge="red_shop" />
      <node left={14} bottom={DOCK_HEIGHT + 20} size={[92, 107]}>
        <FeatureButton name="btn_chat" text="聊天" icon="systemIcon_31" badge="red_chat" system={31} />
      </node>
      <node right={14} bottom={DOCK_HEIGHT + 20} size={[104, 119]}>
        <FeatureButton
          name="btn_rankCompe"
          text="段位赛"
          icon="rankLvIcon_1"
          iconSize={84}
          badge="red_rankComp"
          system={26}
          look="MyRankLvIcon"
        />
      </node>
    </node>
  </node>
);

/** The top bar, with one half for the camp and one for battle. */
export default (
  <node
    name="PrefabUI_Top"
    size={[750, 1625]}
    {...WHOLE}
    components={{ Widget: WHOLE, FullBottomWidge: {}, UI_GameTop: {} }}
  >
    {Fight}
    {Home}
    {BeastSkillBanner}
    {HostButtons}
    {DeveloperPanel}
  </node>
);
