/*
 * Puts two functions on the page's global object that drive the engine and judge its pictures by
 * their pixels. `drawAtRandom` alters a scene a little per frame and compares the picture drawn
 * step by step with one drawn anew. `drawOnPanel` lets a camera render a branch into a picture and
 * samples a few points. Both open a screen, run a scene through `director`, and read pixels with
 * `snapshot` straight after drawing, with no await in between.
 */
import {
  Camera,
  director,
  Graphics,
  Label,
  Mask,
  type Material,
  Node,
  Parts,
  pictures,
  RenderPicture,
  Sprite,
  SpriteFrame,
} from '../../../engine/index.ts';
import { openScreen } from '../../../engine/render/openScreen.ts';

declare global {
  /** Changes a scene at random for `frames` frames, and returns the changes that led to a wrong picture. */
  var drawAtRandom: (seed: number, frames: number) => Promise<string[]>;
  /** Renders a branch into a panel, and returns the colours of the panel's quarters and of the branch's own position. */
  var drawOnPanel: () => Promise<{ onPanel: string; after: string }>;
}

const MATERIALS: readonly Material[] = ['normal', 'grey', 'add', 'highlight', 'glow', 'white'];
const SIDE = 64;

/** Two atlases, so that pictures move from one batch to another. */
async function makeFrames(): Promise<SpriteFrame[]> {
  const frames: SpriteFrame[] = [];
  for (const hue of [0, 180]) {
    const canvas = new OffscreenCanvas(4 * SIDE, SIDE);
    const context = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;
    for (let i = 0; i < 4; i++) {
      // Hues are 0, 40, 80 and 120 in the first atlas and 180, 220, 260 and 300 in the second, so
      // a mixed-up frame shows as a wrong colour.
      context.fillStyle = `hsl(${hue + i * 40} 80% 60%)`;
      context.beginPath();
      context.roundRect(i * SIDE + 4, 4, SIDE - 8, SIDE - 8, 6 * i);
      context.fill();
    }
    const atlas = URL.createObjectURL(await canvas.convertToBlob());
    await pictures.load(atlas);
    for (let i = 0; i < 4; i++) {
      const at: [number, number, number, number] = [i * SIDE, 0, SIDE, SIDE];
      frames.push(new SpriteFrame(`${hue}-${i}`, atlas, { kind: 'frame', atlas, at, scale: 1, borders: [9, 9, 9, 9] }));
    }
  }
  return frames;
}

/**
 * Gives four bytes per pixel, with rows from the bottom up as WebGL reads them. Unless a context
 * preserves its buffer, the pixels are sure to be there only in the task that drew them.
 */
function snapshot(canvas: HTMLCanvasElement): Uint8Array {
  const gl = canvas.getContext('webgl2') as WebGL2RenderingContext;
  const pixels = new Uint8Array(gl.drawingBufferWidth * gl.drawingBufferHeight * 4);
  // Selects the canvas's own buffer, in case drawing left another framebuffer bound.
  gl.bindFramebuffer(gl.FRAMEBUFFER, null);
  gl.readPixels(0, 0, gl.drawingBufferWidth, gl.drawingBufferHeight, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
  return pixels;
}

globalThis.drawAtRandom = async (seed, count) => {
  let state = seed;
  const below = (limit: number): number => {
    // The mask keeps the state within 31 bits, so the quotient below stays under 1 and the result
    // under `limit`. Seed 7 gives 1,282,168,116 first, about 0.597 of the range; `below(600)`
    // would then return 358.
    state = (state * 1_103_515_245 + 12_345) & 0x7fffffff;
    return Math.floor((state / 0x80000000) * limit);
  };
  const any = <T>(list: readonly T[]): T => list[below(list.length)] as T;

  const screen = await openScreen(document.getElementById('game') as HTMLElement);
  const frames = await makeFrames();
  const scene = new Node('scene');
  director.run(scene);
  const field = scene.add(new Node('field').setPosition(375, 812));
  const camera = scene.add(new Node('eye').setPosition(375, 812)).addComponent(Camera, { target: field });
  // The panel and the field stay at indexes 0 and 1. `picked` skips them, so they are never
  // changed or destroyed, but they can become parents.
  let nodes = [scene.add(new Node('panel').setPosition(375, 812)), field];
  const picked = (): Node => nodes[2 + below(nodes.length - 2)] ?? add();

  function add(): Node {
    const node = new Node('node')
      .setPosition(below(600) - 300, below(1200) - 600)
      .setSize(60 + below(200), 60 + below(200));
    node.angle = below(360);
    // Functions, so that only the chosen component is created.
    const make = [
      () =>
        node.addComponent(Sprite, {
          frame: any(frames),
          type: any(['simple', 'sliced', 'tiled', 'filled']),
          fillRange: 0.6,
        }),
      () => node.addComponent(Label, { text: `${below(1e6)}`, size: 50, outline: 4, font: any(['text', 'number']) }),
      () => node.addComponent(Graphics).roundRect(0, 0, 90, 50, 9).fill(below(0xffffff)),
      () => {
        const parts = node.addComponent(Parts);
        parts.setCount(3);
        parts.parts.forEach((part, i) => {
          part.frame = any(frames);
          part.pose(i * 40, 0, 1, 1, i * 20, 1);
        });
      },
    ];
    any(make)();
    // The parent is chosen before the node joins the list, so a node cannot become its own parent.
    any(nodes).add(node, below(9));
    nodes.push(node);
    return node;
  }

  const changes: Record<string, () => void> = {
    add,
    destroy: () => {
      // The first frame leaves 32 nodes; the limit keeps the scene from running empty.
      if (nodes.length > 25) picked().destroy();
      // Looks at the whole list, so that nodes which ended along with the picked one leave too.
      nodes = nodes.filter((node) => node.isValid);
    },
    hide: () => {
      const node = picked();
      node.active = !node.active;
    },
    fade: () => {
      picked().opacity = any([0, 120, 255]);
    },
    move: () => picked().setPosition(below(600) - 300, below(1200) - 600),
    size: () => picked().setSize(40 + below(200), 40 + below(200)),
    tint: () => {
      picked().color = below(0xffffff);
    },
    frame: () => {
      for (const sprite of picked().getAll(Sprite)) sprite.frame = any([...frames, null]);
    },
    text: () => {
      for (const label of picked().getAll(Label)) label.text = '8'.repeat(below(9));
    },
    pose: () => {
      for (const { parts } of picked().getAll(Parts)) parts[1]?.pose(below(100), 30, 1, 2, below(90), 0.7);
    },
    material: () => {
      for (const sprite of picked().getAll(Sprite)) sprite.material = any(MATERIALS);
    },
    parent: () => {
      const node = picked();
      const parent = any(nodes);
      // Walks up from the new parent and gives up if it meets the node itself, since the move
      // would close a loop in the tree.
      for (let one: Node | null = parent; one; one = one.parent) if (one === node) return;
      parent.add(node, below(4));
    },
    mask: () => {
      const node = picked();
      const mask = node.get(Mask);
      // A mask that exists gets one of its two flags set at random; otherwise a new one is added
      // in one case of three.
      if (mask) mask[any(['inverted', 'enabled'] as const)] = below(2) === 0;
      else if (below(3) === 0)
        node.addComponent(Mask, { shape: any(['rect', 'ellipse', 'picture']), frame: any(frames) });
    },
    enable: () => {
      for (const component of picked().components) component.enabled = !component.enabled;
    },
    camera: () => {
      if (below(3) === 0) camera.enabled = !camera.enabled;
      else camera.height = 500 + below(500);
    },
  };

  const wrong: string[] = [];
  for (let i = 0; i < count; i++) {
    // Few changes at a time: one that forces a full rebuild would hide the faults of the others.
    const names =
      i === 0 ? Array(30).fill('add') : Array.from({ length: 1 + below(2) }, () => any(Object.keys(changes)));
    for (const name of names) changes[name]?.();
    director.tick(1 / 60);
    // Must be read before `redraw`, which replaces the picture under test.
    const shown = snapshot(screen.canvas);
    screen.redraw();
    const anew = snapshot(screen.canvas);
    // Tolerates rounding: 200 against 204 in a channel passes, 200 against 205 does not.
    if (shown.some((value, at) => Math.abs(value - (anew[at] as number)) > 4))
      wrong.push(`frame ${i}: ${names.join(', ')}`);
  }
  // Two empty pictures would match in every frame. Alpha is left out, as an opaque black picture
  // shows nothing either.
  if (!snapshot(screen.canvas).some((value, at) => value > 0 && at % 4 < 3)) wrong.push('nothing was drawn');
  return wrong;
};

globalThis.drawOnPanel = async () => {
  const { canvas } = await openScreen(document.getElementById('game') as HTMLElement);
  const scene = new Node('scene');
  director.run(scene);
  // Far from the origin, so that a wrong coordinate space shows.
  const field = scene.add(new Node('field').setPosition(100, 200));
  // Squares of side 100 around the given centre. Only three are made, so the lower right quarter
  // stays black.
  const quarter = (x: number, y: number, color: number) =>
    field.add(new Node('quarter').setPosition(x, y)).addComponent(Graphics).rect(-50, -50, 100, 100).fill(color);
  quarter(-50, 50, 0xff0000);
  quarter(50, 50, 0x00ff00);
  quarter(-50, -50, 0x0000ff);
  const into = new RenderPicture(300, 300);
  const eye = scene.add(new Node('eye').setPosition(100, 200));
  const camera = eye.addComponent(Camera, { target: field, height: 100, into });
  const panel = scene.add(new Node('panel').setPosition(400, 1000).setSize(300, 300));
  panel.addComponent(Sprite, { frame: into });

  const colorAt = (x: number, y: number): string => {
    const scale = canvas.width / 750;
    // Turns scene coordinates, 750 wide, into a byte offset. On a canvas 375 wide, (50, 250) is
    // column 25 of row 125, at byte 187,600.
    const at = 4 * (Math.round(y * scale) * canvas.width + Math.round(x * scale));
    const lit = ['red', 'green', 'blue'].filter((_, i) => (snapshot(canvas)[at + i] as number) > 127);
    return lit.join('+') || 'black';
  };
  // Four points lie in the quarters of the panel, which spans 250 to 550 and 850 to 1150. The
  // fifth is the red square's own centre, (100 - 50, 200 + 50).
  const look = () =>
    [colorAt(325, 1075), colorAt(475, 1075), colorAt(325, 925), colorAt(475, 925), colorAt(50, 250)].join(' ');
  director.tick(1 / 60);
  const onPanel = look();
  // Without the camera the branch appears on the screen again, while the panel keeps the last
  // picture.
  camera.enabled = false;
  director.tick(1 / 60);
  return { onPanel, after: look() };
};
