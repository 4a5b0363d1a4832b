import { Img, Label, Rays } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

/** The layout of a `TierChange`: a tier's icon with its light effects. */
export const TierStage = (props: NodeProps) => (
  <node name="nd_tier" size={[560, 420]} {...props} components={{ TierChange: {} }}>
    <Rays size={[680, 680]} speed={14} />
    <node name="spine_light" scale={1.5} components={{ Skeleton: { data: 'rig:fx_light', action: 'idle' } }} />
    <node name="nd_rankIcon" size={[300, 340]}>
      <node name="nd_float" size={[300, 330]} y={30} components={{ PositionAnimComp2D: { startY: 30, endY: 48 } }}>
        <Img name="icon_rankLv" frame="rankLvIcon_1" size={[340, 340]} />
      </node>
      <Label name="lb_rankLv" text="青铜" size={52} tone="gold" y={-136} />
    </node>
    <node name="spine_change" scale={1.8} components={{ Skeleton: { data: 'rig:fx_change' } }} hidden />
    <node name="par_xingxing" components={{ Particles: { effect: 'particles:particles/confetti' } }} />
  </node>
);
