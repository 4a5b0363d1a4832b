/*
 * Stacks a beast's banner from back to front: backgrounds, lights, the animated beast, then its
 * name. Backgrounds and lights exist once per quality under numbered names, all at the same spot.
 * The beast and the lights share x -90, which leaves the right side to the name.
 */
import { Img, Label } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

/**
 * Frames use the quality itself but node names use one less: quality 2 gives back1 with
 * beastQuality_2, and quality 4 gives back3.
 */
const QUALITIES = [2, 3, 4];

/** A beast and its name, on the background of its quality. */
export const BeastBanner = (props: NodeProps) => (
  <node size={[750, 420]} {...props}>
    <node name="nd_back" size={[900, 420]}>
      {QUALITIES.map((quality) => (
        <Img name={`back${quality - 1}`} frame={`beastQuality_${quality}`} size={[900, 420]} opacity={225} />
      ))}
    </node>
    <node name="nd_front" size={[750, 420]}>
      {QUALITIES.map((quality) => (
        <Img name={`front${quality - 1}`} frame={`heroQualityLight2_${quality}`} size={[700, 700]} x={-90} />
      ))}
    </node>
    <node name="nd_beast">
      <node name="icon" x={-90} y={-180} scale={3.2} components={{ SpineDelegateComponent: {} }} />
    </node>
    <node name="nd_name">
      <Label name="lb_name" size={64} tone="gold" x={200} y={-110} width={340} />
    </node>
  </node>
);
