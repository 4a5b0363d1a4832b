import { Box, Button, Column, Counter, Finger, Img, Label, Row, Use } from '#prefab/blocks';
import { FashionSkillBanners, HeroSkillBanners } from '../gameUi/_skillBanners.tsx';
import Combo from '../gameUi/combo.tsx';
import { BeastSkillIcons } from './_beastSkills.tsx';
import { DOCK_HEIGHT, DockPlace } from './_dock.tsx';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

const Fight = (
  <node name="nd_fight" {...WHOLE} hidden>
    <node name="nd_fightleft" {...WHOLE}>
      <Column size={[380, 90]} bottom={4} live>
        {BeastSkillIcons}
      </Column>
      {/* at the top: on a short phone the heroes stand at the very bottom */}
      <Row name="nd_bulletAndAttack" gap={10} right={14} top={128}>
        <Counter name="nd_atk" icon="attr_attack" iconName="img_atkIcon" label="lb_attack" width={196} height={58} />
        <Counter
          name="nd_bullet"
          icon="bulletIcon_0"
          iconName="img_bulleticon"
          label="lb_bullet"
          width={166}
          height={58}
          components={{ Button: {} }}
        />
      </Row>
      <Use of={HeroSkillBanners} name="nd_HeroUseSkill" left={0} bottom={420} />
    </node>
    <node name="nd_fightRight" {...WHOLE}>
      <Use of={Combo} right={16} y={-170} />
      <Use of={FashionSkillBanners} name="nd_UseFashionSkill" right={0} bottom={420} />
    </node>
  </node>
);

const Home = (
  <node name="nd_home" {...WHOLE}>
    <Box name="dock" frame="ui/dock" height={DOCK_HEIGHT} left={0} right={0} bottom={0} />
    <node name="nd_homeBottom" {...WHOLE}>
      <node name="nd_homeBottomRight" {...WHOLE}>
        <DockPlace name="nd_zhangjie" place={0} system={13} icon="systemIcon_13" text="地图" badge="red_zhangjie" />
        <DockPlace name="btn_stageBox" place={1} system={2} text="章节宝箱" badge="red_stageBox2">
          <node name="baoxiang" size={[80, 80]} top={0} components={{ RotaComp2D: {} }}>
            <Img name="img_baoxiang" frame="systemIcon_2" size={[80, 80]} />
          </node>
        </DockPlace>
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

/** What stands at the bottom of the screen: the way into a fight, and what the heroes fight with. */
export default (
  <node name="PrefabUI_Bottom" size={[750, 1625]} {...WHOLE} components={{ Widget: WHOLE, UI_GameBottom: {} }}>
    {Fight}
    {Home}
  </node>
);
