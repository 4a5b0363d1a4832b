import { Img } from '#prefab/blocks';
import type { Children } from '#prefab/node';

interface LayerProps {
  name: string;
  /** Node name of the first copy, and the name prefix of the others. */
  copies: string;
  /** Width after which the picture repeats. */
  width: number;
  /** Visible width. */
  stage: number;
  children: Children;
}

/** An endlessly scrolling layer, with enough copies to fill the stage while it moves by one `width`. */
export const ScrollingLayer = ({ name, copies, width, stage, children }: LayerProps) => (
  <node name={name}>
    {Array.from({ length: Math.ceil(stage / width) + 1 }, (_, i) => (
      <node name={i === 0 ? copies : `${copies}0${i + 1}`} x={i * width - stage / 2}>
        {children}
      </node>
    ))}
  </node>
);

/** Returns a function that draws a plant or tree of the landscape with its bottom at y. */
export const sceneryOf = (land: number) => (thing: string, x: number, y: number, size: number) => (
  <Img frame={`scene/${land}/${thing}`} size={[size, size]} x={x} y={y + size / 2} />
);
