import { Bar, Box, Img, Label } from '#prefab/blocks';
import type { Children, Components, NodeProps } from '#prefab/node';

/** Distance between the centres of two cells in a demo. */
const CELL = 93;
const CELLS = { columns: 5, rows: 6, y: 77, picture: 98 };

/** Enemy positions: first the enemies that are hit, then the three that advance. */
const POSITIONS: readonly (readonly [x: number, y: number])[] = [
  [0, -63],
  [-CELL, -63],
  [-CELL, 30],
  [0, 30],
  [CELL, 30],
  [-CELL, 123],
  [0, 123],
  [CELL, 123],
  [-CELL, 216],
  [CELL, 216],
  [0, 323],
];
const LOOKS = ['enemy_3_1', 'enemy_1_1', 'enemy_5_1'];
const HERO_Y = -250;

const Enemy = ({ index }: { index: number }) => {
  const [x = 0, y = 0] = POSITIONS[index] ?? [];
  return (
    <node name={`nd_enemy${index}`} x={x} y={y}>
      <node name="sp" y={-32}>
        <Img frame="ui/shadow" size={[80, 22]} />
        <node components={{ Skeleton: { data: `rig:${LOOKS[index % LOOKS.length]}`, action: 'idle' } }} />
      </node>
      <Bar name="hp" kind="red" size={[76, 16]} y={-40}>
        <Label name="txt" text="100k" size={19} y={4} />
      </Bar>
      <node name="nd_dieEffect" hidden>
        <node name="node">
          {Array.from({ length: 6 }, (_, i) => (
            <Img name={`yun${i}`} frame="game/effect/puff" size={[44, 44]} />
          ))}
        </node>
      </node>
    </node>
  );
};

const Damage = ({ index }: { index: number }) => (
  <node name={`txt${index}`} hidden>
    <Label name="txt" size={36} tone="gold" components={{ ClipAnimation: { clips: ['clip:clips/damage'] } }} />
  </node>
);

interface DemoProps extends NodeProps {
  /** Rig of the character that casts the skill. */
  hero: string;
  /** Name of the demo's component. `isMin` mutes it. */
  demo: string;
  isMin?: boolean;
  land: number;
}

/** A scripted skill demo on a mock battlefield. `children` are the skill's effects, drawn above the enemies. */
export const Demo = ({ hero, demo, isMin, land, children, components, ...rest }: DemoProps) => {
  const own: Components = { [demo]: { isMin } };
  const { columns, rows, y, picture } = CELLS;
  return (
    <node {...rest} components={{ ...own, ...components }}>
      <Img frame={`scene/${land}/ground`} size={[2400, 900]} />
      <Img
        frame={`scene/${land}/cells`}
        tiled
        size={[columns * picture, rows * picture]}
        scale={CELL / picture}
        y={y}
      />
      <node name="nd_enemys">
        {[10, 9, 8, 7, 6, 5, 4, 3, 2, 1, 0].map((index) => (
          <Enemy index={index} />
        ))}
      </node>
      <node name="nd_hero" y={HERO_Y}>
        <Img name="hero_shodow" frame="ui/shadow" size={[86, 26]} y={-40} />
        <node name="spine_hero" y={-42} components={{ Skeleton: { data: `rig:${hero}`, action: 'idle' } }} />
        <node name="effect_hero" components={{ Skeleton: { data: 'rig:effect_HeroUseSkill' } }} hidden />
      </node>
      {children}
      <node name="nd_txts">
        {POSITIONS.slice(0, 10).map((_, index) => (
          <Damage index={index} />
        ))}
      </node>
    </node>
  );
};

/** The frame around a demo in a panel. */
export const DemoFrame = ({ children }: { children: Children }) => (
  <Box frame="ui/dark/gold" size={[616, 708]} top={54}>
    <Box size={[602, 688]} y={3} clip>
      {children}
    </Box>
  </Box>
);
