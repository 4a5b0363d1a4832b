import { Img } from '#prefab/blocks';
import type { Children } from '#prefab/node';

/** A stage for a character, coloured by the character's quality. */
export const Stage = ({ y, children }: { y: number; children: Children }) => (
  <node name="nd_stage" size={[600, 420]} y={y}>
    <Img name="img_light2" size={[440, 440]} y={30} />
    <Img name="img_light" size={[330, 396]} y={40} opacity={150} />
    <Img name="img_di" size={[330, 138]} y={-150} />
    {children}
  </node>
);
