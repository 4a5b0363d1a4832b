/*
 * Assembles the main scene: one world that holds both the battlefield and the camp 2000 below it,
 * and the interface, which comes last and so is drawn on top. Two cameras look at the same
 * `rootZone`; the one under `eye` is visible at first and `homeCamera` starts hidden. Components
 * find their nodes through paths such as `node:game/rootZone/eye`, so renaming or moving a node on
 * such a path means changing the string too. `Figure` adds the camp's offset to each position,
 * which puts the main hero at y = -2000 - 196 = -2196.
 */
import { IconButton, Img, Use } from '#prefab/blocks';
import { Interface } from '../prefabs/components/_Interface.tsx';
import CampSigns from '../prefabs/game/scene/CampSigns.tsx';
import BeastSkill from '../prefabs/ui/common/GameUI_BeastSkill.tsx';
import Bottom from '../prefabs/ui/common/PrefabUI_Bottom.tsx';
import Top from '../prefabs/ui/common/PrefabUI_Top.tsx';

/**
 * Margins of 0 on all four sides. `game` and `rootZone` use it twice: spread as properties to set
 * their place in this layout, and as the values of a `Widget`, which keeps them stretched to their
 * parent when the screen has another size than 750 by 1625. Pass both, or the layout here and the
 * one at run time may differ. `rootZone` depends on `game` being stretched first, since its edges
 * are measured from there.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/** y of the camp, relative to the battlefield. */
const CAMP = -2000;

/** Positions of the nine characters around the camp fire; the first is the main hero's. */
const POSITIONS: [x: number, y: number][] = [
  [0, -196],
  [-150, -148],
  [150, -148],
  [-88, -302],
  [90, -306],
  [-150, 8],
  [150, 8],
  [-205, -262],
  [208, -262],
];

/** A character in the camp. `body` is scaled up there, because the camera is zoomed out. */
const Figure = ({ at: [x, y] }: { at: [x: number, y: number] }) => (
  <node name="hero" size={[110, 130]} x={x} y={CAMP + y}>
    <node name="body" y={-42}>
      <Img name="shodow" frame="ui/shadow" size={[86, 26]} y={2} />
      <node name="spine" components={{ SpineDelegateComponent: {} }} />
    </node>
  </node>
);

/** The camp and the battlefield with their camera, and the interface above them. */
export default (
  <node name="Scene_MainGame" size={[750, 1625]}>
    <node name="game" {...WHOLE} components={{ Widget: WHOLE, GameManager: {} }}>
      <node
        name="rootZone"
        {...WHOLE}
        components={{
          Widget: WHOLE,
          ExcessiveComponent: {
            eye: 'node:game/rootZone/eye',
            homeCamera: 'node:game/rootZone/homeCamera',
            camp: 'node:game/rootZone/GameScene/layer_camp',
          },
        }}
      >
        <node name="eye">
          <node name="camera" components={{ Camera: { target: 'node:game/rootZone' } }} />
        </node>
        <node name="homeCamera" components={{ Camera: { target: 'node:game/rootZone' } }} hidden />
        <node name="GameScene" components={{ GameScene: {} }}>
          <node name="layer_background" />
          <node name="layer_camp">
            <node name="nd_ui_gouhuo" y={CAMP - 30}>
              <Img frame="ui/glow" size={[300, 300]} color={0xffb02e} opacity={110} />
              <node name="fire" components={{ Particles: { effect: 'particles:particles/campfire' } }} y={-20} />
              <Img
                name="flame"
                frame="game/effect/flame"
                size={[96, 96]}
                components={{ ClipAnimation: { clips: ['clip:clips/pulse'], playOnLoad: true } }}
              />
            </node>
            {POSITIONS.map((at) => (
              <Figure at={at} />
            ))}
          </node>
          <Use of={CampSigns} name="layer_homeUI" y={CAMP} />
          <node name="layer_SoulSkill">{BeastSkill}</node>
          <node
            name="touch"
            size={[2400, 1700]}
            components={{
              LineManager: {
                light: 'node:game/rootZone/GameScene/touch/light',
                btnRecover: 'node:game/rootZone/GameScene/touch/btn_recover',
              },
            }}
          >
            <Img name="light" frame="game/line/end" size={[46, 46]} hidden />
            <IconButton name="btn_recover" sign="down" kind="gold" x={300} y={-430} hidden />
          </node>
        </node>
      </node>
    </node>

    <Interface>
      {Bottom}
      {Top}
    </Interface>
  </node>
);
