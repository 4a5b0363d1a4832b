/*
 * Defines the full-screen tutorial panels: a dialogue, an explanation and a forced touch. `Guide`
 * gives each the same root, which fills the screen, blocks touches and carries a component with
 * the panel's own name. `Spotlight` and `Bubble` are the parts shared by the last two panels, and
 * the bubble starts hidden along with both of its tails.
 */
import { Box, Img, Label } from '#prefab/blocks';
import type { Children, Components } from '#prefab/node';

/**
 * Zero margins on all sides. It serves both as `Widget` settings and, spread, as layout properties
 * of the `rect` nodes.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * Default only: `settings` is spread after it in `Guide`, so a panel can override the layer as
 * well as `ignoreAnima`.
 */
const GUIDE_LAYER = 4;

/** Root of a guide panel: on the guide layer, and blocking all touches below it. */
const Guide = ({ name, settings, children }: { name: string; settings?: object; children: Children }) => (
  <node
    name={name}
    size={[750, 1625]}
    components={{
      Widget: WHOLE,
      BlockInput: {},
      [name]: { layerZIndex: GUIDE_LAYER, ignoreAnima: true, ...settings },
    }}
  >
    {children}
  </node>
);

/**
 * A plain white picture that takes its colour from the node. At 5000 square it reaches 2500 each
 * way, so it still covers the 750 by 1625 panel when centred on any point of it.
 */
const dark: Components = { Sprite: { frame: 'frame:ui/white' } };

/** Darkens the screen except for the inside of this node. */
const Spotlight = ({ name = 'mask', shape = 'ellipse' }: { name?: string; shape?: string }) => (
  <node name={name} size={[600, 600]} components={{ Mask: { shape, inverted: true } }}>
    <node name="mask_rect" size={[5000, 5000]} color={0x0c0820} opacity={165} components={dark} />
  </node>
);

/** The bubble that explains the target. */
const Bubble = (
  <node name="nd_tip" hidden>
    <Box
      name="bubble"
      frame="ui/bubble"
      size={[380, 120]}
      components={{ Layout: { type: 'vertical', resize: 'container', padding: [22, 26, 26, 26] } }}
    >
      <Label name="lb_talk" text="这是敌人，请击败它！" size={29} width={328} wrap />
    </Box>
    <Img name="nd_kuang" frame="ui/bubble/tail" size={[36, 20]} hidden />
    <Img name="nd_kuang2" frame="ui/bubble/tail" size={[36, 20]} angle={180} hidden />
  </node>
);

/**
 * In the dialogue, the player and hero portraits share one position, as do their name labels, so
 * only one of each pair should be visible. `rect` comes first, behind the other content, and its
 * button covers the whole panel.
 */
export default (
  <>
    <Guide name="PrefabsGame_GuidePlot" settings={{ btn_closeSelf: 'node:./rect' }}>
      <node name="rect" {...WHOLE} components={{ Widget: WHOLE, Button: { pressScale: 1 } }} />
      <node name="Guide" bottom={300} size={[750, 320]}>
        <Img name="img_player" frame="fashion_role_icon_0" size={[300, 300]} x={-205} y={172} />
        <Img name="img_hero" frame="heroIconBig_1" size={[300, 300]} x={-205} y={172} />
        <Box name="guide_bg" frame="ui/window" size={[710, 220]} y={-30}>
          <Label
            name="lb_talk"
            size={31}
            tone="brown"
            align="left"
            width={640}
            wrap
            lineHeight={44}
            anchor={[0, 1]}
            top={52}
            left={36}
          />
          <Img frame="ui/sign/down" size={[30, 30]} right={26} bottom={24} components={{ AlphaAnimComp2D: {} }} />
        </Box>
        <Box frame="ui/ribbon/gold" size={[230, 60]} x={-226} y={82}>
          <Label name="lb_namePlayer" text="勇者" size={30} y={4} />
          <Label name="lb_nameHero" text="阿汪" size={30} y={4} />
        </Box>
      </node>
    </Guide>

    <Guide name="PrefabsGame_GuideInstruction">
      <node name="rect" {...WHOLE} components={{ Widget: WHOLE, Button: { pressScale: 1 } }} />
      <Spotlight />
      <Spotlight name="mask2" shape="rect" />
      {Bubble}
    </Guide>

    <Guide name="PrefabsGame_GuideTouchView">
      <Spotlight />
      <node name="nd_touch" size={[100, 100]} components={{ Button: { pressScale: 1 } }} hidden />
      <node name="nd_finger" hidden>
        <node name="shouzhi_2" components={{ SpineDelegateComponent: { data: 'rig:shouzhi_2', action: 'idle' } }} />
      </node>
      {Bubble}
    </Guide>
  </>
);
