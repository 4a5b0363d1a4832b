import { Img } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

interface StageProps extends Omit<NodeProps, 'scale'> {
  /** Scale of the beast. */
  scale?: number;
}

/** An animated beast on a stage coloured by its quality. */
export const BeastStage = ({ scale = 1.7, ...rest }: StageProps) => (
  <node size={[300, 300]} {...rest}>
    <Img name="img_light2" frame="heroQualityLight2_2" size={[330, 330]} y={20} />
    <Img name="img_light" frame="heroQualityLight_2" size={[230, 276]} y={34} opacity={150} />
    <Img name="img_di" frame="heroQualityDizuo_2" size={[240, 100]} y={-96} />
    <node name="icon" y={-94} scale={scale} components={{ SpineDelegateComponent: {} }} />
  </node>
);
