import { Art, shape } from '#art/Art';
import { RIM } from '#art/colours';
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
  /** Its shut eyes; they must lie within the box of the open ones. */
  shut?: string;
  /** Makes the layer a rim: only the silhouette of `art`, grown by so many steps of the box. */
  rim?: number;
}

/** Room for soft edges that lie outside the drawn shapes. */
const EDGE = 0.4;
const MIDDLE = 16;
/** Pixels for one unit, for what is also shown large. */
const PIXELS = 3;
/** Pixels for one unit of a rim, which has no detail. */
const RIM_PIXELS = 1.5;

/** What a picture shows. */
type Drawing = Pick<Layer, 'art' | 'rim'>;

function boxOf({ art, rim }: Drawing): Art {
  const drawn = shape(art);
  const { svg, x, y, width, height } = rim
    ? drawn.outline(RIM, rim / Math.max(drawn.width, drawn.height)).silhouette(RIM)
    : drawn;
  return new Art(svg, x - EDGE, y - EDGE, width + 2 * EDGE, height + 2 * EDGE);
}

/** Where the picture of each layer is: layers that look the same share the one of the first. */
function placesOf(figures: Record<string, Figure>): (figure: Figure, drawing: Drawing) => string {
  const places = new Map<string, string>();
  const keyOf = ({ scale, flip, pixels }: Figure, { art, rim }: Drawing): string =>
    [scale, flip, pixels, rim, art].join(' ');
  for (const [name, figure] of Object.entries(figures)) {
    for (const [layer, { art, rim, shut }] of Object.entries(figure.layers)) {
      const [key, shutKey] = [keyOf(figure, { art, rim }), keyOf(figure, { art: shut ?? '' })];
      if (!places.has(key)) places.set(key, `${name}/${layer}`);
      if (shut && !places.has(shutKey)) places.set(shutKey, `${name}/${layer}Shut`);
    }
  }
  return (figure, drawing) => places.get(keyOf(figure, drawing)) ?? '';
}

/** The pictures of figures by "<figure>/<layer>". */
export function picturesOf(figures: Record<string, Figure>): Record<string, Picture> {
  const placeOf = placesOf(figures);
  const pictures: Record<string, Picture> = {};
  for (const figure of Object.values(figures)) {
    for (const layer of Object.values(figure.layers)) {
      const { shut } = layer;
      pictures[placeOf(figure, layer)] ??= pictureOf(figure, layer);
      if (shut) pictures[placeOf(figure, { art: shut })] ??= pictureOf(figure, layer, shut);
    }
  }
  return pictures;
}

function pictureOf({ scale, flip, pixels = PIXELS }: Figure, drawing: Drawing, instead?: string): Picture {
  const { svg, x, y, width, height } = boxOf(drawing);
  const place = flip
    ? `scale(${-scale} ${scale}) translate(${-x - width} ${-y})`
    : `scale(${scale}) translate(${-x} ${-y})`;
  return {
    svg: `<g transform="${place}">${instead ?? svg}</g>`,
    width: width * scale,
    height: height * scale,
    scale: drawing.rim ? Math.min(pixels, RIM_PIXELS) : pixels,
  };
}

/** The rigs of figures whose pictures lie in `folder`. `times` makes them larger with the same pictures. */
export function rigsOf(folder: string, figures: Record<string, Figure>, times = 1): Record<string, Rig> {
  const placeOf = placesOf(figures);
  const frameOf = (figure: Figure, drawing: Drawing): string => `frame:${folder}/${placeOf(figure, drawing)}`;
  return Object.fromEntries(
    Object.entries(figures).map(([name, figure]) => [
      name,
      rigOf(figure, times, (drawing) => frameOf(figure, drawing)),
    ]),
  );
}

function rigOf(figure: Figure, times: number, frameOf: (drawing: Drawing) => string): Rig {
  const { bones, layers, actions, pace, verve, ground = 30 } = figure;
  const step = figure.scale * times;
  const side = figure.flip ? -1 : 1;
  const placed = (x: number, y: number): [number, number] => [
    round((x - MIDDLE) * side * step),
    round((ground - y) * step),
  ];
  return {
    size: round(28 * step),
    bones: Object.entries(bones).map(([name, joint]) => ({
      name,
      ...joint,
      at: placed(...joint.at),
      ...(joint.hang && { hang: [joint.hang[0] * side, joint.hang[1]] }),
    })),
    slots: Object.entries(layers).map(([name, { bone = name, art, rim, blinks, shut }]) => {
      const { x, y, width, height } = boxOf({ art, rim });
      return {
        name,
        bone,
        frame: frameOf({ art, rim }),
        at: placed(x + width / 2, y + height / 2),
        ...(times !== 1 && { scale: times }),
        ...(blinks && { blinks }),
        ...(shut && { shut: frameOf({ art: shut }) }),
      };
    }),
    actions,
    ...(pace && { pace }),
    ...(verve && { verve }),
  };
}

const round = (value: number): number => Math.round(value * 100) / 100;
