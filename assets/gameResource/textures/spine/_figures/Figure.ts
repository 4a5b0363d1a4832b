import { Art, shape } from '#art/Art';
import { RIM } from '#art/colours';
import type { Picture } from '#art/picture';
import type { Rig, RigBone } from '#engine/fx/rig';

/** The source of a rig and its pictures, drawn in the 32 by 32 box of an emoji, y downwards. */
export interface Figure {
  /** Game units per box unit: 3.5 makes a figure about 100 high. */
  scale: number;
  /** The y of the ground in the box; default 30. */
  ground?: number;
  /** Mirrors the drawing. All figures must face left. */
  flip?: boolean;
  /** Joints in the box, parents before children. */
  bones: Record<string, Joint>;
  /** From back to front. */
  layers: Record<string, Layer>;
  actions: Rig['actions'];
  pace?: number;
  verve?: number;
  /** Resolution in pixels per game unit; default 3. */
  pixels?: number;
}

export interface Joint extends Omit<RigBone, 'name'> {}

export interface Layer {
  /** Defaults to the layer's name. */
  bone?: string;
  art: string;
  blinks?: true;
  /** The drawing of the shut eyes. It must fit within the bounds of the open ones. */
  shut?: string;
  /** Makes the layer a rim: the silhouette of `art`, expanded by this many box units. */
  rim?: number;
}

/** Padding for soft edges that extend beyond the shapes, in box units. */
const EDGE = 0.4;
const MIDDLE = 16;
/** Default pixels per game unit, enough for figures that are also shown enlarged. */
const PIXELS = 3;
/** Maximum pixels per game unit for a rim, which has no detail. */
const RIM_PIXELS = 1.5;

/** The fields of a layer that determine its picture. */
type Drawing = Pick<Layer, 'art' | 'rim'>;

function boxOf({ art, rim }: Drawing): Art {
  const drawn = shape(art);
  const { svg, x, y, width, height } = rim
    ? drawn.outline(RIM, rim / Math.max(drawn.width, drawn.height)).silhouette(RIM)
    : drawn;
  return new Art(svg, x - EDGE, y - EDGE, width + 2 * EDGE, height + 2 * EDGE);
}

/** Returns a lookup of each layer's picture path. Identical layers share the picture of the first. */
function pathsOf(figures: Record<string, Figure>): (figure: Figure, drawing: Drawing) => string {
  const paths = new Map<string, string>();
  const keyOf = ({ scale, flip, pixels }: Figure, { art, rim }: Drawing): string =>
    [scale, flip, pixels, rim, art].join(' ');
  for (const [name, figure] of Object.entries(figures)) {
    for (const [layer, { art, rim, shut }] of Object.entries(figure.layers)) {
      const [key, shutKey] = [keyOf(figure, { art, rim }), keyOf(figure, { art: shut ?? '' })];
      if (!paths.has(key)) paths.set(key, `${name}/${layer}`);
      if (shut && !paths.has(shutKey)) paths.set(shutKey, `${name}/${layer}Shut`);
    }
  }
  return (figure, drawing) => paths.get(keyOf(figure, drawing)) ?? '';
}

/** The pictures of figures by "<figure>/<layer>". */
export function picturesOf(figures: Record<string, Figure>): Record<string, Picture> {
  const pathOf = pathsOf(figures);
  const pictures: Record<string, Picture> = {};
  for (const figure of Object.values(figures)) {
    for (const layer of Object.values(figure.layers)) {
      const { shut } = layer;
      pictures[pathOf(figure, layer)] ??= pictureOf(figure, layer);
      if (shut) pictures[pathOf(figure, { art: shut })] ??= pictureOf(figure, layer, shut);
    }
  }
  return pictures;
}

function pictureOf({ scale, flip, pixels = PIXELS }: Figure, drawing: Drawing, replacement?: string): Picture {
  const { svg, x, y, width, height } = boxOf(drawing);
  const transform = flip
    ? `scale(${-scale} ${scale}) translate(${-x - width} ${-y})`
    : `scale(${scale}) translate(${-x} ${-y})`;
  return {
    svg: `<g transform="${transform}">${replacement ?? svg}</g>`,
    width: width * scale,
    height: height * scale,
    scale: drawing.rim ? Math.min(pixels, RIM_PIXELS) : pixels,
  };
}

/** Returns the rigs of figures whose pictures are in `folder`. `times` enlarges them, using the same pictures. */
export function rigsOf(folder: string, figures: Record<string, Figure>, times = 1): Record<string, Rig> {
  const pathOf = pathsOf(figures);
  const frameOf = (figure: Figure, drawing: Drawing): string => `frame:${folder}/${pathOf(figure, drawing)}`;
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
  const toRigSpace = (x: number, y: number): [number, number] => [
    round((x - MIDDLE) * side * step),
    round((ground - y) * step),
  ];
  return {
    size: round(28 * step),
    bones: Object.entries(bones).map(([name, joint]) => ({
      name,
      ...joint,
      at: toRigSpace(...joint.at),
      ...(joint.hang && { hang: [joint.hang[0] * side, joint.hang[1]] }),
    })),
    slots: Object.entries(layers).map(([name, { bone = name, art, rim, blinks, shut }]) => {
      const { x, y, width, height } = boxOf({ art, rim });
      return {
        name,
        bone,
        frame: frameOf({ art, rim }),
        at: toRigSpace(x + width / 2, y + height / 2),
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
