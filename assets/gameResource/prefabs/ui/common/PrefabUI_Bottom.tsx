/*
 * Holds two full-screen layers under one root, one for battle and one for the camp. The battle
 * layer starts hidden and the camp layer visible, so the camp is what a fresh instance shows.
 * Battle parts are pinned to the corners and edges, with the skill banners of heroes and fashion
 * on opposite sides at the same height. The camp layer draws the dock's background and fills its
 * two middle slots, while PrefabUI_Top places the remaining buttons on it.
 */
import {
  Avatar,
  BEYOND_EDGE,
  Box,
  Button,
  Column,
  Counter,
  Finger,
  IconButton,
  Img,
  Label,
  List,
  Row,
  Use,
} from '#prefab/blocks';
import { FashionSkillBanners, HeroSkillBanners } from '../gameUi/_skillBanners.tsx';
import Combo from '../gameUi/combo.tsx';
import { BeastSkillIcons } from './_beastSkills.tsx';
import { DOCK_HEIGHT, DockSlot } from './_dock.tsx';
import FashionSkillItem from './GameUI_FashionSkillItem.tsx';

/**
 * Serves both as layout props for the layers and as the Widget settings of the root, so a change
 * here moves all of them.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/** The counters are below the top bar, because on a short phone the heroes stand at the very bottom. */
const CORNER = { right: 14, top: 116 };
/**
 * Width of the counter row: 196 + 10 + 166 = 372. With the right inset of 14 the row ends 386 from
 * the screen's edge, and the two buttons beside it are placed from the same number, at 394 and
 * 476. Change a counter's width and this must follow.
 */
const COUNTERS = 372;

/** The attack and bullet counters. The list of fashion skills can replace them. */
const Counters = (
  <Row name="nd_bulletAndAttack" gap={10} size={[COUNTERS, 84]} {...CORNER}>
    <Counter name="nd_atk" icon="attr_attack" iconName="img_atkIcon" label="lb_attack" width={196} height={58} />
    <Counter
      name="btn_bullet"
      icon="bulletIcon_0"
      iconName="img_bulleticon"
      label="lb_bullet"
      width={166}
      height={58}
      components={{ Button: {} }}
    />
  </Row>
);

/**
 * Takes the same corner and width as Counters, so only one of the two can be visible without
 * overlapping. The list stops 74 short of the right edge because the close button, 66 wide and
 * inset by 4, occupies the first 70.
 */
const FashionSkills = (
  <Box name="nd_fashionSkills" frame="ui/shade" size={[COUNTERS, 120]} {...CORNER} hidden>
    <Label name="szjn" text="时装技能" size={22} tone="gold" align="left" left={16} top={5} width={200} />
    <List
      name="szjn_mask"
      horizontal
      gap={8}
      left={12}
      right={74}
      top={32}
      bottom={6}
      components={{ GameUI_FashionSkills: {} }}
    >
      {FashionSkillItem}
    </List>
    <IconButton name="btn_hideFishionSkill" sign="close" size={[66, 73]} right={4} />
  </Box>
);

/**
 * Both halves span the whole screen, so their names do not tell where their content is:
 * nd_fightleft also holds the counters, which hang from the right edge. A part added to either
 * half must be placed by its own insets.
 */
const Fight = (
  <node name="nd_fight" {...WHOLE} hidden>
    <node name="nd_fightleft" {...WHOLE}>
      {Counters}
      {FashionSkills}
      <Avatar
        name="btn_showDetailFashionSkill"
        icon="playerIcon_0"
        iconName="icon_player"
        size={[76, 76]}
        right={COUNTERS + 22}
        top={120}
        components={{ Button: {} }}
      />
      <IconButton
        name="btn_showFashionSkill"
        icon="fashionSkillIcon_1"
        size={[72, 80]}
        right={COUNTERS + 104}
        top={118}
        hidden
      />
      <Use of={HeroSkillBanners} name="nd_HeroUseSkill" left={0} bottom={420} />
    </node>
    <node name="nd_fightRight" {...WHOLE}>
      <Column size={[380, 90]} bottom={16} live>
        {BeastSkillIcons}
      </Column>
      <Use of={Combo} right={16} y={-170} />
      <Use of={FashionSkillBanners} name="nd_UseFashionSkill" right={0} bottom={420} />
    </node>
  </node>
);

/**
 * The dock's background is taller by BEYOND_EDGE and lowered by the same amount, so its top stays
 * at DOCK_HEIGHT while its bottom runs past the screen's edge. The fight button is placed 24 above
 * that top. The chest's picture sits inside a separate node that carries RotaComp2D, apart from
 * the slot's caption and badge.
 */
const Home = (
  <node name="nd_home" {...WHOLE}>
    <Box name="dock" frame="ui/dock" height={DOCK_HEIGHT + BEYOND_EDGE} left={0} right={0} bottom={-BEYOND_EDGE} />
    <node name="nd_homeBottom" {...WHOLE}>
      <node name="nd_homeBottomRight" {...WHOLE}>
        <DockSlot name="nd_zhangjie" slot={0} system={13} icon="systemIcon_13" text="地图" badge="red_zhangjie" />
        <DockSlot name="btn_stageBox" slot={1} system={2} text="章节宝箱" badge="red_stageBox">
          <node name="baoxiang" size={[80, 80]} top={0} components={{ RotaComp2D: {} }}>
            <Img name="img_baoxiang" frame="systemIcon_2" size={[80, 80]} />
          </node>
        </DockSlot>
        <node name="nd_goFight" size={[320, 138]} bottom={DOCK_HEIGHT + 24}>
          <Button name="btn_goFight" kind="gold" size={[320, 138]}>
            <Img frame="crossed-swords" size={[86, 86]} left={26} y={5} />
            <Label name="lb_jrzc" text="进入战场" size={41} left={122} width={182} top={22} />
            <Row gap={4} left={122} bottom={30} width={182}>
              <Img name="img_tili" frame="itemOutLineIcon_6" size={[34, 34]} />
              <Label name="lb_deltl" text="x10" size={29} />
            </Row>
          </Button>
          <Finger name="nd_fingerFight" x={70} y={-30} />
        </node>
      </node>
    </node>
  </node>
);

/** The bottom bar: the dock and the fight button in the camp, counters and skills in battle. */
export default (
  <node
    name="PrefabUI_Bottom"
    size={[750, 1625]}
    {...WHOLE}
    components={{ Widget: WHOLE, FullBottomWidge: {}, UI_GameBottom: {} }}
  >
    {Fight}
    {Home}
  </node>
);
