import { Art, shape } from '#art/Art';
import type { Picture } from '#art/picture';
import type { Rig, RigBone } from '#engine/fx/rig';

/** Something drawn in a box of 32 by 32, y downwards, as emoji are. */
export interface Figure {
  /** Units of the game for one step of the box: 3.5 makes it about 100 high. */
  scale: number;
  /** The line on which it stands; 30 when left out. */
  ground?: number;
  /** Turns it round: everybody looks to the left. */
  flip?: boolean;
  /** Joints in the box, parents before children. */
  bones: Record<string, Joint>;
  /** From back to front. */
  layers: Record<string, Layer>;
  actions: Rig['actions'];
  pace?: number;
  verve?: number;
  /** Pixels for one unit; 3 when left out. */
  pixels?: number;
}

export interface Joint extends Omit<RigBone, 'name'> {}

export interface Layer {
  /** The name of the layer when left out. */
  bone?: string;
  art: string;
  blinks?: true;
}

/** Room for soft edges that lie outside the drawn shapes. */
const EDGE = 0.4;
const MIDDLE = 16;
/** Pixels for one unit, for what is also shown large. */
const PIXELS = 3;

function boxOf(layer: string): Art {
  const { svg, x, y, width, height } = shape(layer);
  return new Art(svg, x - EDGE, y - EDGE, width + 2 * EDGE, height + 2 * EDGE);
}

/** The whole figure at rest as one drawing, for icons: the same as on the field. */
export function portrait({ layers, bones, flip }: Figure): Art {
  const shown = Object.entries(layers).filter(([layer, { bone = layer }]) => !bones[bone]?.hidden);
  const art = shape(shown.map(([, { art }]) => art).join(''));
  return flip ? art.flip() : art;
}

/** The pictures of figures by "<figure>/<layer>". */
export function picturesOf(figures: Record<string, Figure>): Record<string, Picture> {
  const pictures: Record<string, Picture> = {};
  for (const [name, { layers, scale, flip, pixels = PIXELS }] of Object.entries(figures)) {
    for (const [layer, { art }] of Object.entries(layers)) {
      const { x, y, width, height } = boxOf(art);
      const place = flip
        ? `scale(${-scale} ${scale}) translate(${-x - width} ${-y})`
        : `scale(${scale}) translate(${-x} ${-y})`;
      pictures[`${name}/${layer}`] = {
        svg: `<g transform="${place}">${art}</g>`,
        width: width * scale,
        height: height * scale,
        scale: pixels,
      };
    }
  }
  return pictures;
}

/** The rig of a figure whose pictures lie in `folder`. `times` makes it larger with the same pictures. */
export function rigOf(folder: string, name: string, figure: Figure, times = 1): Rig {
  const step = figure.scale * times;
  const side = figure.flip ? -1 : 1;
  const { ground = 30 } = figure;
  const at = (x: number, y: number): [number, number] => [
    round((x - MIDDLE) * side * step),
    round((ground - y) * step),
  ];
  return {
    size: round(28 * step),
    bones: Object.entries(figure.bones).map(
      ([
        bone,
        {
          at: [x, y],
          hang,
          ...rest
        },
      ]) => ({
        name: bone,
        ...rest,
        at: at(x, y),
        ...(hang && { hang: [hang[0] * side, hang[1]] }),
      }),
    ),
    slots: Object.entries(figure.layers).map(([layer, { bone = layer, art, blinks }]) => {
      const { x, y, width, height } = boxOf(art);
      return {
        name: layer,
        bone,
        frame: `frame:${folder}/${name}/${layer}`,
        at: at(x + width / 2, y + height / 2),
        ...(times !== 1 && { scale: times }),
        ...(blinks && { blinks }),
      };
    }),
    actions: figure.actions,
    ...(figure.pace && { pace: figure.pace }),
    ...(figure.verve && { verve: figure.verve }),
  };
}

const round = (value: number): number => Math.round(value * 100) / 100;
