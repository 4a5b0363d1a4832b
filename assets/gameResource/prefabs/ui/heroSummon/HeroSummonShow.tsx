/*
 * Shows the hero on a pedestal in front of slow rays, with name and quality above and description
 * and skills below. The full-screen Panel node is itself the close button, through the path
 * ./Panel, so a tap on free space closes the page. The pedestal clip is not set to play on load
 * and the confetti is set not to, so both wait for code to start them. The 1.45 scale is on a
 * wrapper around the hero, which leaves the shadow at its own size.
 */
import { Dim, Img, Label, Page, Rays, Row, SkillIcon } from '#prefab/blocks';

/**
 * Serves twice on Panel: spread as layout props and passed as the Widget settings, so that both
 * describe the same zero margins.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/** Presents a newly recruited hero. */
export default (
  <Page
    name="HeroSummonShow"
    show="HideOther"
    layer="PopLayer"
    back={false}
    still
    components={{ HeroSummonShow: { btn_closeSelf: 'node:./Panel' } }}
  >
    <Dim opacity={255} />
    <node name="Panel" {...WHOLE} components={{ Widget: WHOLE }}>
      <node name="nd_mid" size={[750, 1300]}>
        <Rays size={[1700, 1700]} y={190} opacity={26} color={0xffffff} speed={9} />
        <Img name="img_light" frame="heroQualityLight2_1" size={[1080, 1080]} y={190} opacity={190} />
        <Img name="icon_hero" size={[900, 900]} y={240} opacity={24} />
        <Img name="icon_quality" frame="heroQualityIcon_1" size={[190, 83]} y={668} />
        <Label name="lb_name" size={58} tone="gold" y={570} width={700} />
        <node name="bottom" size={[520, 217]} y={-24} components={{ ClipAnimation: { clips: ['clip:clips/pop'] } }}>
          <Img name="img_dizuo" frame="heroQualityDizuo_1" size={[520, 217]} />
        </node>
        <node name="nd_hero" size={[300, 480]}>
          <Img frame="ui/shadow" size={[300, 80]} />
          <node scale={1.45}>
            <node name="spine" components={{ SpineDelegateComponent: {} }} />
          </node>
        </node>
        <node name="effect" components={{ Particles: { effect: 'particles:particles/confetti', playOnLoad: false } }} />
        <Label name="lb_desc" size={30} y={-196} width={640} lineHeight={42} wrap />
        <Row name="nd_skills" gap={30} size={[660, 130]} y={-350} live>
          {[0, 1, 2, 3].map((i) => (
            <SkillIcon name={`HeroSkillIcon${i}`} size={[122, 122]} tip />
          ))}
        </Row>
      </node>
      <Label name="clickToClose" text="点击空白处关闭" size={26} bottom={44} />
    </node>
  </Page>
);
