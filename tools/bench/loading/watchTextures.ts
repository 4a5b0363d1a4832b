declare global {
  /** The most bytes that the page's WebGL textures have held at one time, at four bytes per pixel and without mipmaps. */
  var peakTextureBytes: number;
}

/** Runs in the page before the game. It counts at the WebGL calls, so it does not rely on the engine's bookkeeping. */
export function watchTextures(): void {
  const sizes = new Map<WebGLTexture | null, number>();
  const webgl = WebGL2RenderingContext.prototype;
  const { texImage2D, deleteTexture } = webgl;
  globalThis.peakTextureBytes = 0;
  webgl.texImage2D = function (this: WebGL2RenderingContext, ...args: unknown[]): void {
    const source = args[5] as { width: number; height: number };
    const pixels = args.length === 6 ? source.width * source.height : Number(args[3]) * Number(args[4]);
    sizes.set(this.getParameter(this.TEXTURE_BINDING_2D), pixels * 4);
    const total = [...sizes.values()].reduce((sum, bytes) => sum + bytes, 0);
    globalThis.peakTextureBytes = Math.max(peakTextureBytes, total);
    Reflect.apply(texImage2D, this, args);
  };
  webgl.deleteTexture = function (texture): void {
    sizes.delete(texture);
    deleteTexture.call(this, texture);
  };
}
