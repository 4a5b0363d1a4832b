/*
 * Draws a landscape from layered pictures, from the sky at the back to the characters in front.
 * Sizes and positions derive from the view's size, so the scene keeps its composition at other
 * sizes.
 */
import { Box, Img } from '#prefab/blocks';
import type { Children, NodeProps } from '#prefab/node';

interface VistaProps extends NodeProps {
  land: number;
  size: [width: number, height: number];
  children?: Children;
}

/** A cropped view of a landscape, with `children` as the characters in it. */
export const LandscapeView = ({ land, size: [width, height], children, ...rest }: VistaProps) => {
  const ground = height * 0.34;
  // Here x is a share of the width, counted from the centre. The picture sinks 12% of its size
  // below the horizon, so it does not seem to float.
  const scenery = (thing: string, x: number, size: number) => (
    <Img frame={`scene/${land}/${thing}`} size={[size, size]} x={x * width} bottom={ground - size * 0.12} />
  );
  // The hills are 60 wider than the view and reach 20 below the horizon, where the ground, drawn
  // later, covers their lower edge. The clip cuts off what sticks out.
  return (
    <Box {...rest} size={[width, height]} clip>
      <Img frame={`scene/${land}/sky`} size={[width, height]} />
      <Img frame={`scene/${land}/hills`} size={[width + 60, height * 0.5]} bottom={ground - 20} />
      <Img frame={`scene/${land}/ground`} size={[width, ground]} bottom={0} />
      {scenery('landmark', 0.12, height * 0.5)}
      {scenery('tree/2', -0.04, height * 0.34)}
      {scenery('tree/1', 0.43, height * 0.4)}
      {children}
    </Box>
  );
};
