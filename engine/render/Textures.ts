import { ImageSource, Rectangle, RenderTexture, Texture, type TextureSource } from 'pixi.js';
import type { PictureLoader } from '../draw/pictures.ts';
import { RenderPicture } from '../draw/RenderPicture.ts';
import type { SpriteFrame } from '../draw/SpriteFrame.ts';
import { files } from '../platform/files.ts';
import type { RenderContext } from './RenderContext.ts';

/** A downloaded atlas. */
interface Atlas {
  file: Blob;
  /** The file as an image element: it holds no pixels, and WebGL can decode it synchronously. */
  image: HTMLImageElement;
  /** The texture on the GPU, once the atlas is decoded. */
  source?: TextureSource;
  decoding?: Promise<void>;
}

/** Keeps the atlases, compressed or on the GPU, and creates the textures of frames. */
export class Textures implements PictureLoader {
  private readonly atlases = new Map<string, Atlas>();
  private readonly downloads = new Map<string, Promise<void>>();
  private readonly placeholder: Texture;
  /** Atlases whose frames were drawn before the file had arrived. */
  private readonly missed = new Set<string>();

  constructor(private readonly renderContext: RenderContext) {
    this.placeholder = renderContext.sheet.add(32, 32, (context) => {
      context.fillStyle = '#ff00c8';
      context.fillRect(0, 0, 32, 32);
      context.fillStyle = '#1c0a26';
      context.fillRect(0, 0, 16, 16);
      context.fillRect(16, 16, 16, 16);
    });
  }

  async fetch(address: string): Promise<void> {
    if (this.has(address)) return;
    const download =
      this.downloads.get(address) ?? this.download(address).finally(() => this.downloads.delete(address));
    this.downloads.set(address, download);
    await download;
  }

  has(address: string): boolean {
    return this.atlases.has(address);
  }

  async load(address: string): Promise<void> {
    await this.fetch(address);
    const atlas = this.atlases.get(address);
    if (!atlas || atlas.source) return;
    atlas.decoding ??= this.decode(address, atlas);
    await atlas.decoding;
  }

  free(address: string): void {
    const atlas = this.atlases.get(address);
    if (!atlas) return;
    atlas.source?.destroy();
    URL.revokeObjectURL(atlas.image.src);
    this.atlases.delete(address);
  }

  /** The texture of a frame: transparent while its atlas is being fetched, a placeholder if it has no atlas. */
  of(frame: SpriteFrame): Texture {
    const known = frame.texture as Texture | null;
    if (known && !known.source.destroyed) return known;
    const texture = frame instanceof RenderPicture ? this.canvasOf(frame) : this.cut(frame);
    frame.texture = texture;
    return texture ?? (frame.requestAtlas ? Texture.EMPTY : this.placeholder);
  }

  isMissing(texture: Texture): boolean {
    return texture === this.placeholder || texture === Texture.EMPTY;
  }

  private async download(address: string): Promise<void> {
    const file = new Blob([(await files.read(address)) as BlobPart]);
    const image = new Image();
    await new Promise((resolve, reject) => {
      image.onload = resolve;
      image.onerror = () => reject(new Error(`${address}: not a picture`));
      image.src = URL.createObjectURL(file);
    });
    this.atlases.set(address, { file, image });
    if (this.missed.delete(address)) this.renderContext.repaint();
  }

  private async decode(address: string, atlas: Atlas): Promise<void> {
    const bitmap = await createImageBitmap(atlas.file, { premultiplyAlpha: 'premultiply' }).catch((error) => {
      this.free(address);
      throw new Error(`${address}: ${error.message}`);
    });
    if (this.atlases.get(address) === atlas) atlas.source ??= this.upload(atlas, bitmap);
    bitmap.close();
  }

  private upload({ image }: Atlas, pixels: ImageBitmap | HTMLImageElement = image): TextureSource {
    // WebGL ignores the alpha mode for a bitmap, which is premultiplied already.
    const alphaMode = 'premultiply-alpha-on-upload';
    const source = new ImageSource({ resource: pixels, alphaMode, autoGenerateMipmaps: true });
    source.mipmapFilter = 'linear';
    this.renderContext.renderer.texture.initSource(source);
    // Only the GPU keeps the pixels. After a lost context they are decoded again.
    source.resource = image;
    return source;
  }

  private canvasOf({ width, height }: RenderPicture): Texture {
    return RenderTexture.create({ width, height, resolution: this.renderContext.sharpness, antialias: true });
  }

  private cut(frame: SpriteFrame): Texture | null {
    const atlas = this.atlases.get(frame.atlas);
    if (!atlas) {
      this.missed.add(frame.atlas);
      frame.requestAtlas?.();
      return null;
    }
    atlas.source ??= this.upload(atlas);
    return new Texture({ source: atlas.source, frame: new Rectangle(...frame.entry.at) });
  }
}
