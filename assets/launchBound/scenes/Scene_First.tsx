/*
 * Stacks a plain sky, the launch picture, and a zone with the title, heroes and version label. The
 * sky stretches to all edges, while the picture keeps its 750 by 1700 at the bottom centre, so the
 * sky fills what it leaves open. Its colour equals the top stop of the picture's gradient; change
 * both together.
 */
import { Img, Label } from '#prefab/blocks';

/**
 * Four nodes below use this both as their own placement and as their Widget settings.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/** The picture shown during loading and login. */
export default (
  <node name="Scene_First" size={[750, 1625]} components={{ FirstMain: {}, FirstComponent: {} }}>
    <node name="sky" {...WHOLE} color={0x3f63e6} components={{ Sprite: { frame: 'frame:ui/white' }, Widget: WHOLE }} />
    <Img
      name="back"
      frame="launch/back"
      size={[750, 1700]}
      bottom={0}
      components={{ Widget: { bottom: 0, centerX: 0 } }}
    />
    <node name="rootZone" {...WHOLE} components={{ Widget: WHOLE }}>
      <node name="nd_title" size={[700, 220]} top={150} components={{ Widget: { top: '9%' } }}>
        <Label text="勇者弹幕" size={138} tone="gold" outline={18} y={30} />
        <Label text="弹无虚发 · 勇闯高塔" size={34} outline={7} y={-84} />
      </node>
      <node name="nd_juese" bottom={860}>
        <Img name="huoban1" frame="launch/huoban1" size={[230, 250]} x={-215} y={10} />
        <Img name="huoban2" frame="launch/huoban2" size={[230, 250]} x={215} y={0} />
        <Img name="hero" frame="launch/hero" size={[276, 300]} y={-30} />
      </node>
      <node name="nd_hotUpdate" bottom={420} />
      <node name="rootNode" {...WHOLE} components={{ Widget: WHOLE }} />
      <node {...WHOLE} components={{ Widget: WHOLE, SafeAreaWidgetAdapterComponent: { withInsertTop: true } }}>
        <Label name="lb_version" size={22} align="left" left={20} top={20} outline={4} />
      </node>
    </node>
  </node>
);
