import type { NodeProps } from '#prefab/node';
import { BeastBanner } from '../beast/_BeastBanner.tsx';
import { Demo } from './_Demo.tsx';

/** The demo of a beast skill: the beast enters and hits one enemy with ice. */
export const BeastDemo = ({ isMin, ...rest }: NodeProps & { isMin?: boolean }) => (
  <Demo hero="hero_0" demo="BeastSkillDemo" isMin={isMin} land={5} {...rest}>
    <node name="nd_skill" hidden>
      <node scale={1.4} components={{ Skeleton: { data: 'rig:effect_BingZhui' } }} />
    </node>
    <BeastBanner name="nd_banner" y={60} scale={0.8} hidden />
  </Demo>
);
