/*
 * Supplies the bomb, the burning cells and the skill name as children of the shared Demo, which
 * draws the battlefield. All three start hidden.
 */
import { Img, Label, Tip } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';
import { Demo } from './_Demo.tsx';

/**
 * The same spacing as CELL in _Demo.tsx, written out again, so both must change together.
 */
const [LEFT, MIDDLE, RIGHT] = [-93, 0, 93];
/**
 * Numbering runs row by row: cellfire0 is at (-93, 123), cellfire4 at (0, 30) and cellfire8 at
 * (93, -63). The nine cells cover enemies 0 to 7.
 */
const ROWS = [123, 30, -63];

/** The demo of the rabbit's bomb, which lands on the densest group of enemies and leaves burning ground. */
export const HeroDemo = ({ isMin, ...rest }: NodeProps & { isMin?: boolean }) => (
  <Demo hero="hero_10" demo="HeroSkillDemo" isMin={isMin} land={1} {...rest}>
    <node name="nd_fire" hidden>
      {ROWS.flatMap((y) => [LEFT, MIDDLE, RIGHT].map((x) => [x, y])).map(([x, y], i) => (
        <node
          name={`cellfire${i}`}
          x={x}
          y={y}
          components={{ Skeleton: { data: 'rig:effect_CellFire', action: 'animation' } }}
        />
      ))}
    </node>
    <node name="nd_skill" hidden>
      <Img name="tuzi" frame="game/effect/rabbit" size={[120, 120]} />
      <node name="spine_skill" y={30} scale={1.3} components={{ Skeleton: { data: 'rig:magic_Baozhatu' } }} />
    </node>
    <node y={-250}>
      <Tip name="nd_pop" size={[170, 58]} hidden>
        <Label name="lb_skillName" text="爆炸兔" size={26} y={4} />
      </Tip>
    </node>
  </Demo>
);
