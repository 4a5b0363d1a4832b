import { Img } from '#prefab/blocks';
import type { Children } from '#prefab/node';

interface LayerProps {
  name: string;
  /** Names of the copies that stand side by side: the first, and what the others begin with. */
  copies: string;
  /** After so many units it looks the same again. */
  width: number;
  /** Width of what is seen. */
  stage: number;
  children: Children;
}

/** Something that passes by without end: as many copies as fill the stage while the layer moves by one. */
export const PassingLayer = ({ name, copies, width, stage, children }: LayerProps) => (
  <node name={name}>
    {Array.from({ length: Math.ceil(stage / width) + 1 }, (_, i) => (
      <node name={i === 0 ? copies : `${copies}0${i + 1}`} x={i * width - stage / 2}>
        {children}
      </node>
    ))}
  </node>
);

/** A plant or a tree of that land, on its foot. */
export const grownIn = (land: number) => (thing: string, x: number, y: number, size: number) => (
  <Img frame={`scene/${land}/${thing}`} size={[size, size]} x={x} y={y + size / 2} />
);
