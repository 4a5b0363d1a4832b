import { Img } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';
import { CARD } from '../hero/_HeroCard.tsx';

/** The card of a guardian beast, used by all beast lists. */
export const BeastCard = ({ children, ...rest }: NodeProps) => (
  <node size={CARD} {...rest} components={{ Button: { pressScale: 0.95 }, ...rest.components }}>
    <Img name="icon_kuang" frame="beast_quality_kuang_1" sliced size={CARD} />
    <Img frame="ui/glow" size={[150, 150]} y={26} opacity={150} />
    <Img name="icon_beast" size={[132, 132]} y={24} />
    <Img name="icon_ze" frame="heroQualityZe_1" size={[62, 62]} left={0} top={0} />
    {children}
  </node>
);
