import { Box, Button, Counter, Entry, Img, Label, Row } from '#prefab/blocks';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

const Fight = (
  <node name="nd_fight" {...WHOLE} hidden>
    <node name="nd_fightleft" {...WHOLE}>
      <Row name="nd_bulletAndAttack" gap={10} bottom={64}>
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
      <node name="nd_HeroUseSkill" left={0} bottom={420} />
    </node>
    <node name="nd_fightRight" {...WHOLE}>
      <node name="nd_UseFashionSkill" right={0} bottom={420} />
    </node>
  </node>
);

const Home = (
  <node name="nd_home" {...WHOLE}>
    <node name="nd_homeBottom" {...WHOLE}>
      <Box name="dock" frame="ui/dock" height={150} left={0} right={0} bottom={0} />
      <node name="nd_homeBottomRight" {...WHOLE}>
        <Entry
          name="nd_zhangjie"
          icon="systemIcon_13"
          text="地图"
          font={27}
          badge="red_zhangjie"
          left={62}
          bottom={22}
          components={{ SystemUnlockComponent: { id: 13 } }}
        />
        <Entry
          name="btn_stageBox"
          text="章节宝箱"
          font={27}
          right={54}
          bottom={22}
          badge="red_stageBox2"
          components={{ SystemUnlockComponent: { id: 2 } }}
        >
          <node name="baoxiang" size={[78, 78]} top={-4} components={{ RotaComp2D: {} }}>
            <Img name="img_baoxiang" frame="systemIcon_2" size={[78, 78]} />
          </node>
        </Entry>
        <node name="nd_goFight" size={[330, 150]} bottom={130}>
          <Button name="btn_goFight" kind="gold" size={[330, 150]}>
            <Img frame="crossed-swords" size={[92, 92]} left={26} y={6} />
            <Label name="lb_jrzc" text="进入战场" size={42} left={126} width={186} top={28} />
            <Row gap={4} left={150} bottom={36} width={130}>
              <Img name="img_tili" frame="itemOutLineIcon_6" size={[36, 36]} />
              <Label name="lb_deltl" text="x10" size={30} />
            </Row>
          </Button>
          <node name="nd_fingerFight" x={70} y={-30} hidden>
            <node name="shouzhi_2" components={{ SpineDelegateComponent: { data: 'rig:shouzhi_2', loop: true } }} />
          </node>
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
