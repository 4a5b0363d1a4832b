/*
 * Defines the hero's battle node and the separate hit-point bar. Both start in their resting
 * state: the hero's countdown, revival icon and skill bubble are hidden, as is the blue overlay on
 * the bar.
 */
import { Img, Label, Tip } from '#prefab/blocks';

/**
 * Fills are 8 smaller both ways, 160 by 16, leaving a rim of 4. `fill` uses left 0 because its
 * parent is already inset; `hudunBar` hangs on the root and needs left 4.
 */
const BAR = [168, 24] as const;

export default (
  <>
    <node name="PrefabsGame_Hero" components={{ Hero: {} }}>
      <Img name="shodow" frame="ui/shadow" size={[86, 26]} y={-40} />
      <node name="spine" y={-42} components={{ SpineDelegateComponent: {} }} />
      <node name="effectNode" />
      <Label name="lb_cd" size={26} y={74} hidden />
      <Img name="img_relife" frame="game/effect/heart" size={[36, 36]} x={34} y={62} hidden />
      <Tip name="nd_pop" size={[170, 58]} y={86} hidden>
        <Label name="lb_skillName" size={26} y={4} />
      </Tip>
    </node>

    <node
      name="PrefabsGame_HPBar_Hero"
      size={[...BAR]}
      components={{ Hero_HPBar: { bar: 'node:bar', hudunBar: 'node:hudunBar', txt: 'node:txt' } }}
    >
      <Img frame="ui/bar/back" sliced size={[...BAR]} />
      <node
        name="bar"
        size={[BAR[0] - 8, BAR[1] - 8]}
        components={{ ProgressBar: { bar: 'node:bar/fill', mode: 'width', progress: 1 } }}
      >
        <Img name="fill" frame="ui/bar/green" sliced size={[BAR[0] - 8, BAR[1] - 8]} left={0} anchor={[0, 0.5]} />
      </node>
      <Img
        name="hudunBar"
        frame="ui/bar/blue"
        sliced
        size={[BAR[0] - 8, BAR[1] - 8]}
        left={4}
        anchor={[0, 0.5]}
        opacity={190}
        hidden
      />
      <Label name="txt" digits text="500" size={23} />
    </node>
  </>
);
