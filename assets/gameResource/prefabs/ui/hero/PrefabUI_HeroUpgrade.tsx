/*
 * Builds the screen for one hero in layers: background, rays and hero stage first, then the name
 * bar and arrows, then the upgrade panel, and last two hidden overlays that cover everything when
 * shown. The upgrade panel offers two tabs over one list, with rows for costs and actions under
 * it. Many nodes share a place and stand for different states, so the prefab holds all the
 * variants and the page component has to choose among them by node name. That component reaches
 * its close button through ./nd_bottom/btn_back, a path that breaks if the button is moved or
 * renamed.
 */
import {
  Box,
  Button,
  Column,
  Dim,
  IconButton,
  Img,
  ItemIcon,
  Label,
  List,
  Page,
  Rays,
  Row,
  SkillIcon,
  Tab,
  Title,
} from '#prefab/blocks';
import { Stars } from './_HeroCard.tsx';
import UpgradeItem from './PrefabUI_HeroUpgradeItem.tsx';

/**
 * Fills the parent when spread alone. Where one side differs, as with top={650} in Bottom, the
 * override must come after the spread, since the later prop wins.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/**
 * Numbers are part of the text, so the order here must follow them; the popup maps the lines
 * without counting. Its column is 280 high: two rules of two lines take 2 × 84 + 26 = 194, but
 * three would take 304 and no longer fit.
 */
const STRENGTH_RULES = ['1.伙伴上阵时会将自己的攻击力和生命值属性全额提供给勇者', '2.伙伴造成的伤害取决于勇者攻击力'];

/** An upgrade cost: the count held and the count needed. */
const Cost = ({ name }: { name: string }) => (
  <Box name={name} frame="ui/pill" size={[210, 56]}>
    <ItemIcon size={[58, 58]} left={-4} tip />
    <Row size={[140, 50]} left={58} live>
      <Label name="lb_have" text="0" size={26} />
      <Label name="lb_need" text="/0" size={26} />
    </Row>
  </Box>
);

/** One of the hero's stats, with its icon. */
const Strength = ({ icon, label, width }: { icon: string; label: string; width: number }) => (
  <Box frame="ui/pill" size={[width, 54]}>
    <Img frame={icon} size={[42, 42]} left={4} />
    <Label name={label} text="0" size={26} left={48} width={width - 60} components={{ NumberChangeComp: {} }} />
  </Box>
);

/**
 * Shared by the five action buttons so that swapping one for another leaves the size unchanged.
 * The tuple type is needed because a bare [320, 100] would be inferred as number[].
 */
const BUTTON: [number, number] = [320, 100];

/**
 * Rows are placed by fixed offsets that just fit. The tabs end at 244 + 92 = 336 and the list
 * starts at 338; from below, the actions end at 26 + 104 = 130, the costs run from 136 to 194, and
 * the list stops at 196. Making one row taller means moving its neighbours. The seven children of
 * nd_ways are alternatives, as a 400 wide row has room for one 320 wide button. In nd_costs the
 * three costs use 3 × 210 + 2 × 14 = 658 of 700, so the 360 wide star requirement cannot stand
 * beside them.
 */
const Bottom = (
  <node
    name="nd_bottom"
    {...WHOLE}
    top={650}
    components={{ Widget: { left: 0, right: 0, top: '41%', bottom: 0 }, BlockInput: {} }}
  >
    <Box frame="ui/window" left={-8} right={-8} top={0} bottom={-60} />
    <Row name="nd_info" gap={8} size={[700, 56]} top={24}>
      <Box frame="ui/pill" size={[124, 54]}>
        <Label text="等级:" size={23} align="left" left={14} />
        <Label name="lb_lv" text="1" size={27} tone="gold" left={70} width={46} components={{ NumberChangeComp: {} }} />
      </Box>
      <node size={[176, 54]}>
        <node name="nd_score" size={[176, 54]}>
          <Strength icon="flexed-biceps" label="lb_score" width={176} />
        </node>
        <Box name="nd_lock" frame="ui/pill" size={[176, 54]} hidden>
          <Label text="未获得" size={25} />
        </Box>
      </node>
      <Strength icon="attr_attack" label="lb_attack" width={156} />
      <Strength icon="attr_hp" label="lb_hp" width={156} />
      <IconButton name="btn_info" sign="question" size={[50, 55]} />
    </Row>
    <Row name="nd_skills" gap={56} size={[700, 108]} top={98} live>
      {[0, 1, 2, 3].map((i) => (
        <SkillIcon name={`HeroSkillIcon${i}`} size={[104, 104]} tip />
      ))}
    </Row>
    <Row name="nd_tabs" gap={14} size={[700, 92]} top={244}>
      <Tab name="btn_tab0" text="等级" selected size={[300, 76]} />
      <Tab name="btn_tab1" text="星级" size={[300, 76]} />
    </Row>
    <List name="list" gap={2} padding={[8, 0, 8, 0]} top={338} bottom={196} left={30} right={30}>
      {UpgradeItem}
    </List>
    <Row name="nd_costs" gap={14} size={[700, 58]} bottom={136} live>
      <Cost name="nd_suipian" />
      <Cost name="nd_songguo" />
      <Cost name="nd_starCoin" />
      <Row name="nd_needStar" gap={6} size={[360, 54]}>
        <Label text="需要满足星级:" size={26} tone="brown" />
        <Img name="icon_needStar" frame="hero_star_1" size={[44, 44]} />
        <Label name="lb_needStar" text="x3" size={28} tone="orange" />
      </Row>
      <Label name="lb_needLv" size={26} tone="brown" width={400} />
    </Row>
    <Row name="nd_ways" size={[400, 104]} bottom={26} live>
      <Button name="btn_lv" kind="gold" text="升级" size={BUTTON} badge="red" />
      <Button name="btn_starUp" kind="gold" text="升星" size={BUTTON} badge="red" />
      <Button name="btn_goUpStar" kind="blue" text="去升星" size={BUTTON} />
      <Button name="btn_goLvUp" kind="blue" text="去升级" size={BUTTON} />
      <Button name="btn_goGet" kind="teal" text="去获得" size={BUTTON} />
      <Label name="nd_levelMax" text="等级已满" size={34} tone="orange" />
      <Label name="nd_starMax" text="星级已满" size={34} tone="orange" />
    </Row>
    <IconButton name="btn_back" sign="back" left={24} bottom={26} size={[96, 106]} />
  </node>
);

/**
 * Covers the upper 41% of the screen, as its bottom margin is 59%, and so ends exactly where
 * Bottom begins with its top margin of 41%. The two percentages must keep adding up to 100, or the
 * halves overlap or leave a gap. The in-team mark starts hidden.
 */
const Middle = (
  <node name="nd_middle" {...WHOLE} bottom={960} components={{ Widget: { left: 0, right: 0, top: 0, bottom: '59%' } }}>
    <Row gap={10} size={[700, 62]} top={34} live>
      <Img name="icon_flag" frame="heroFlag_Ice" size={[54, 54]} />
      <Label name="lb_name" size={42} />
      <Img name="icon_quality" frame="heroQualityIcon_1" size={[112, 49]} />
    </Row>
    <node top={104} size={[300, 44]}>
      <Stars name="nd_star" size={44} />
    </node>
    <Box name="nd_equiped" frame="ui/pill" size={[120, 44]} left={24} top={110} hidden>
      <Label text="已上阵" size={24} tone="mint" />
    </Box>
    <IconButton name="btns_search" icon="magnifying-glass-tilted-left" right={24} top={104} size={[72, 80]} />
    <IconButton name="btn_left" sign="left" left={20} size={[88, 96]} />
    <IconButton name="btn_right" sign="right" right={20} size={[88, 96]} />
  </node>
);

/** The hero's screen: the hero at the top, the upgrades below. */
export default (
  <Page
    name="PrefabUI_HeroUpgrade"
    back={false}
    show="HideOther"
    still
    components={{ PrefabUI_HeroUpgrade: { btn_closeSelf: 'node:./nd_bottom/btn_back' } }}
  >
    <Img name="nd_panelBg" frame="heroBonusQuality_1" sliced size={[1240, 1900]} y={130} />
    <Rays size={[1300, 1300]} y={420} opacity={50} color={0xffffff} speed={6} />
    <node name="nd_stage" size={[420, 440]} top={200} components={{ Widget: { top: '12%' } }}>
      <Img name="img_dizuo" frame="heroQualityDizuo_1" size={[400, 167]} y={-150} />
      <node name="icon_hero" size={[360, 380]} y={20}>
        <node name="spine" y={-156} components={{ SpineDelegateComponent: {} }} />
      </node>
      <node name="nd_effects" size={[10, 10]} y={-30}>
        <node name="spine_lvup" scale={2.4} components={{ Skeleton: { data: 'rig:fx_lvup' } }} hidden />
      </node>
    </node>
    {Middle}
    {Bottom}
    <node name="nd_heroShow" {...WHOLE} hidden>
      <node name="nd_heroShowBack" {...WHOLE} components={{ BlockInput: {} }} />
      <Label name="lb_showName" size={54} tone="gold" top={180} width={700} />
      <Label name="lb_showDesc" size={32} bottom={300} width={640} lineHeight={46} wrap />
      <Label name="clickToClose" text="点击空白处关闭" size={26} bottom={60} />
    </node>
    <node name="nd_heroInfo" {...WHOLE} hidden>
      <Dim name="btn_heroInfoBack" touch />
      <Box frame="ui/window" size={[640, 420]} components={{ BlockInput: {} }}>
        <Title text="伙伴属性" label="lb_infoTitle" top={-46} />
        <Column gap={26} size={[560, 280]} y={-14}>
          {STRENGTH_RULES.map((text) => (
            <Label text={text} size={28} tone="brown" align="left" width={540} lineHeight={42} wrap />
          ))}
        </Column>
      </Box>
    </node>
  </Page>
);
