import {
  type Batch,
  type BatchableMeshElement,
  type BatchableQuadElement,
  type Batcher,
  type BoundsData,
  Matrix,
  Rectangle,
  Texture,
} from 'pixi.js';
import type { Rect } from '../core/math.ts';
import type { SpriteFrame } from '../draw/SpriteFrame.ts';
import type { Triangles } from '../draw/Surface.ts';
import { LOOK_CODES, type Look } from './materials.ts';
import type { NodeBox } from './NodeBox.ts';

const swapped = (rgb: number): number => ((rgb & 0xff) << 16) | (rgb & 0xff00) | (rgb >> 16);

/** A drawable that PixiJS can batch. It takes its transform and opacity from a `NodeBox`. */
export abstract class Element {
  abstract readonly packAsQuad: boolean;
  abstract readonly attributeSize: number;
  abstract readonly indexSize: number;
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly blendMode = 'normal';
  transform = new Matrix();
  /** Alpha, blue, green, red, as the batch packs them. */
  color = 0xffffffff;
  /** PixiJS's vertex attribute for pixel snapping; our shader also reads the material from it. */
  roundPixels = 0;
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher = null as unknown as Batcher;
  _batch = null as unknown as Batch;
  /** 0 to 1, multiplied with the node's opacity. */
  alpha = 1;
  private tint = 0xffffff;

  constructor(public texture = Texture.EMPTY) {}

  /** Sets the colour that is multiplied into the texture, and the material. */
  colorize(rgb: number, look: Look = 'normal'): this {
    this.tint = look === 'white' ? 0xffffff : swapped(rgb);
    this.roundPixels = LOOK_CODES[look];
    return this;
  }

  /** Takes over the box's transform and opacity; called before the element is packed into a batch. */
  place(box: NodeBox): void {
    this.transform = box.groupTransform;
    this.fade(box);
  }

  protected fade(box: NodeBox): void {
    this.color = this.tint | ((box.groupAlpha * this.alpha * 255) << 24);
  }
}

/** A textured, axis-aligned rectangle; y grows upwards. */
export class Quad extends Element implements BatchableQuadElement {
  readonly packAsQuad = true;
  readonly attributeSize = 4;
  readonly indexSize = 6;
  readonly bounds: BoundsData = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  /** Sets the edges. The top of the texture is drawn at `top`, even if that is below `bottom`. */
  span(left: number, bottom: number, right: number, top: number): this {
    this.bounds.minX = left;
    this.bounds.maxX = right;
    this.bounds.minY = top;
    this.bounds.maxY = bottom;
    return this;
  }

  /** Clips the quad to the rectangle. */
  crop({ x, y, width, height }: Rect): void {
    const { minX, maxX, minY: top, maxY: bottom } = this.bounds;
    const { source, frame } = this.texture;
    const pixels = frame.width / (maxX - minX);
    const left = Math.max(minX, x);
    const right = Math.max(left, Math.min(maxX, x + width));
    const high = Math.min(top, y + height);
    const low = Math.min(high, Math.max(bottom, y));
    this.texture = new Texture({
      source,
      frame: new Rectangle(
        frame.x + (left - minX) * pixels,
        frame.y + (top - high) * pixels,
        (right - left) * pixels,
        (high - low) * pixels,
      ),
    });
    this.span(left, low, right, high);
  }

  /** Draws the untrimmed frame so that it fills the rectangle. */
  show(frame: SpriteFrame, texture: Texture, { x, y, width, height }: Rect): this {
    const { part } = frame;
    const scaleX = width / frame.width;
    const scaleY = height / frame.height;
    const left = x + part.left * scaleX;
    const top = y + height - part.top * scaleY;
    this.texture = texture;
    return this.span(left, top - part.height * scaleY, left + part.width * scaleX, top);
  }
}

/** A quad with its own transform relative to its node. */
export class PosedQuad extends Quad {
  private readonly pose = new Matrix();
  private readonly own = new Matrix();

  /** `cos` and `sin` of its angle, anticlockwise. */
  put(x: number, y: number, scaleX: number, scaleY: number, cos: number, sin: number): void {
    this.pose.set(cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY, x, y);
  }

  override place(box: NodeBox): void {
    this.transform = this.own.appendFrom(this.pose, box.groupTransform);
    this.fade(box);
  }
}

/** A triangle mesh. After a change in the number of vertices, call `box.reshape()`. */
export class Patch extends Element implements BatchableMeshElement {
  readonly packAsQuad = false;
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  positions = new Float32Array(0);
  uvs = new Float32Array(0);
  indices = new Uint16Array(0);

  /** Sets the mesh; returns whether the number of vertices is unchanged. */
  cover({ positions, uvs, indices }: Triangles, texture: Texture): boolean {
    const same = positions.length === this.positions.length && indices.length === this.indices.length;
    if (!same) {
      this.positions = new Float32Array(positions.length);
      this.uvs = new Float32Array(positions.length);
      this.indices = new Uint16Array(indices.length);
    }
    this.texture = texture;
    this.positions.set(positions);
    this.indices.set(indices);
    const { x0, y0, x1, y2 } = texture.uvs;
    for (let i = 0; i < uvs.length; i += 2) {
      this.uvs[i] = x0 + (x1 - x0) * (uvs[i] as number);
      this.uvs[i + 1] = y0 + (y2 - y0) * (uvs[i + 1] as number);
    }
    return same;
  }

  get attributeSize(): number {
    return this.positions.length / 2;
  }

  get indexSize(): number {
    return this.indices.length;
  }
}
