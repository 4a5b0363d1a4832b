/** A picture of the game, rasterised from SVG when the assets are compiled. */
export interface Picture {
  /**
   * The content of `<svg viewBox="0 0 width height">`, in game units with y downwards. No `<text>`: fonts differ
   * between machines.
   */
  svg: string;
  width: number;
  height: number;
  /** How far shadows and glows reach beyond that box, in units: top, right, bottom, left, or one number for all. */
  overhang?: number | [top: number, right: number, bottom: number, left: number];
  /** Edges that do not stretch, in units: top, right, bottom, left. One number stands for all four. */
  borders?: number | [top: number, right: number, bottom: number, left: number];
  /** Pixels per unit; default 1.5. Large blurry backgrounds need less. */
  scale?: number;
}

/** Types a module of pictures: `export default pictures({ 'path/below/its/folder': { svg, width, height } })`. */
export function pictures<Name extends string>(all: Record<Name, Picture>): Record<Name, Picture> {
  return all;
}
