import { BEYOND_EDGE, IconButton, Img, Label } from '#prefab/blocks';
import type { Children } from '#prefab/node';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };

/** Covers the part of the screen that is free of the notch and the home bar. */
const SafeArea = ({ name, children }: { name: string; children?: Children }) => (
  <node name={name} size={[750, 1625]} components={{ SafeAreaAdapterComponent: {} }}>
    {children}
  </node>
);

/** The power change: a row with the old and the new value that rises and disappears. */
const ScoreChange = (
  <node name="nd_show" size={[420, 76]}>
    <node name="nd" size={[420, 76]}>
      <Img frame="ui/toast" sliced size={[560, 76]} />
      <Label text="战力" size={30} tone="gold" x={-150} />
      <Label name="lb_old" text="0" size={32} x={-40} width={140} />
      <Img frame="ui/sign/right" size={[30, 30]} x={54} />
      <Label name="lb_new" text="0" size={36} x={140} width={140} />
    </node>
  </node>
);

/**
 * The interface above the game, from bottom to top: the permanent bars (`children`), the panels, and the rewards that
 * fly to the counters.
 */
export const Interface = ({ children }: { children?: Children }) => (
  <node
    name="Canvas"
    {...WHOLE}
    components={{
      Widget: WHOLE,
      WideScreenComp: {},
      PostProductionComponent: {},
      UIManager: { beattackLight: 'node:Canvas/beattackLight' },
      TipManager: { tipScoreChange: 'node:Canvas/nd_scoreChange' },
    }}
  >
    {/* Shown when the hero is hit. */}
    <Img name="beattackLight" frame="enemies/danger" sliced {...WHOLE} opacity={0} components={{ Widget: WHOLE }} />
    <node name="UIFixContent" {...WHOLE} components={{ Widget: WHOLE }}>
      <SafeArea name="bars">{children}</SafeArea>
    </node>
    <SafeArea name="UIRoot" />
    {/* Panels block touches only inside the safe area. These two block the strips above and below it. */}
    <SafeArea name="insets">
      <node size={[2000, BEYOND_EDGE]} components={{ Widget: { top: -BEYOND_EDGE }, BlockInput: {} }} />
      <node size={[2000, BEYOND_EDGE]} components={{ Widget: { bottom: -BEYOND_EDGE }, BlockInput: {} }} />
    </SafeArea>
    <node name="nd_scoreChange" components={{ Tip_ScoreChange: {} }}>
      {ScoreChange}
    </node>
    <node name="RewardPartLayer" {...WHOLE} components={{ Widget: WHOLE, UI_RewardPartLayer: {} }}>
      <IconButton name="btn_Bag" icon="ui/bag" kind="gold" badge="red_Bag" hidden />
    </node>
  </node>
);
