/** One picture of the game, drawn from vectors when the assets are compiled. */
export interface Picture {
  /** What stands inside `<svg viewBox="0 0 width height">`: y grows downwards, units of the game. No text: fonts differ. */
  svg: string;
  width: number;
  height: number;
  /** How far shadows and glows reach beyond that box, in units: top, right, bottom, left, or one number for all. */
  overhang?: number | [top: number, right: number, bottom: number, left: number];
  /** Edges that do not stretch, in units: top, right, bottom, left. One number stands for all four. */
  borders?: number | [top: number, right: number, bottom: number, left: number];
  /** Pixels for one unit; 1.5 unless told. Big soft backgrounds do with less. */
  scale?: number;
}

/** Types a module of pictures: `export default pictures({ 'path/below/its/folder': { svg, width, height } })`. */
export function pictures<Name extends string>(all: Record<Name, Picture>): Record<Name, Picture> {
  return all;
}
