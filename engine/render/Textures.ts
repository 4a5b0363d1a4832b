import { ImageSource, Rectangle, RenderTexture, Texture, type TextureSource } from 'pixi.js';
import type { PictureLoader } from '../draw/pictures.ts';
import { RenderPicture } from '../draw/RenderPicture.ts';
import type { SpriteFrame } from '../draw/SpriteFrame.ts';
import { files } from '../platform/files.ts';
import type { Studio } from './Studio.ts';

/** The atlases on the graphics chip, and the textures of frames. */
export class Textures implements PictureLoader {
  private readonly atlases = new Map<string, TextureSource>();
  private readonly missing: Texture;
  /** Atlases that were asked for before they were there. */
  private readonly missed = new Set<string>();

  constructor(private readonly studio: Studio) {
    this.missing = studio.sheet.add(32, 32, (context) => {
      context.fillStyle = '#ff00c8';
      context.fillRect(0, 0, 32, 32);
      context.fillStyle = '#1c0a26';
      context.fillRect(0, 0, 16, 16);
      context.fillRect(16, 16, 16, 16);
    });
  }

  async load(address: string): Promise<void> {
    if (this.atlases.has(address)) return;
    const picture = new Blob([(await files.read(address)) as BlobPart]);
    const resource = await createImageBitmap(picture, { premultiplyAlpha: 'premultiply' }).catch((error) => {
      throw new Error(`${address}: ${error.message}`);
    });
    if (this.atlases.has(address)) return resource.close();
    const source = new ImageSource({ resource, alphaMode: 'premultiplied-alpha', autoGenerateMipmaps: true });
    source.mipmapFilter = 'linear';
    // Now, while something is loading, and not when the first of its pictures is drawn.
    this.studio.renderer.texture.initSource(source);
    this.atlases.set(address, source);
    if (this.missed.delete(address)) this.studio.repaint();
  }

  free(address: string): void {
    this.atlases.get(address)?.destroy();
    this.atlases.delete(address);
  }

  /** The texture of the frame's atlas part; a placeholder when its atlas is not there. */
  of(frame: SpriteFrame): Texture {
    const known = frame.texture as Texture | null;
    if (known && !known.source.destroyed) return known;
    const texture = frame instanceof RenderPicture ? this.canvasOf(frame) : this.cut(frame);
    frame.texture = texture;
    return texture ?? this.missing;
  }

  private canvasOf({ width, height }: RenderPicture): Texture {
    return RenderTexture.create({ width, height, resolution: this.studio.sharpness, antialias: true });
  }

  private cut({ atlas, entry }: SpriteFrame): Texture | null {
    const source = this.atlases.get(atlas);
    if (source) return new Texture({ source, frame: new Rectangle(...entry.at) });
    this.missed.add(atlas);
    return null;
  }

  isMissing(texture: Texture): boolean {
    return texture === this.missing;
  }
}
