import {
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  generateTextureBatchBitGl,
  roundPixelsBitGl,
} from 'pixi.js';
import type { Material } from '../draw/Renderable.ts';

/**
 * 'silhouette': the shape in a flat colour. 'crisp': snapped to pixels, for texts. 'cut': opaque parts only, for masks.
 */
export type Look = Material | 'silhouette' | 'crisp' | 'cut';

/**
 * The code that each element passes to the shader. 1 is PixiJS's own value for pixel snapping. A glow is drawn as
 * silhouettes behind the picture, so the picture itself uses the normal code.
 */
export const LOOK_CODES: Record<Look, number> = {
  normal: 0,
  glow: 0,
  crisp: 1,
  grey: 2,
  add: 3,
  highlight: 4,
  white: 5,
  silhouette: 5,
  cut: 6,
};

const materialBit = {
  name: 'material-bit',
  vertex: { header: 'out float vMaterial;', main: 'vMaterial = aTextureIdAndRound.x;' },
  fragment: {
    header: 'in float vMaterial;',
    main: `
      if (vMaterial > 1.5) {
        if (vMaterial < 2.5) outColor.rgb = vec3(dot(outColor.rgb, vec3(0.3, 0.59, 0.11)));
        else if (vMaterial > 5.5) { if (outColor.a < 0.5) discard; }
        else if (vMaterial > 4.5) outColor.rgb = vec3(outColor.a);
        else if (vMaterial > 3.5) outColor.rgb = min(outColor.rgb * 1.3 + 0.12 * outColor.a, vec3(outColor.a));
      }
    `,
    // Colours are premultiplied, so an alpha of 0 gives additive blending.
    end: 'if (vMaterial > 2.5 && vMaterial < 3.5) finalColor.a = 0.0;',
  },
};

/**
 * Replaces PixiJS's default batch shader by one that implements our materials. A white flash or a glowing bullet then
 * stays in the same batch as everything else, without filters or state changes.
 */
export function installMaterials(maxTextures: number): void {
  const { shader } = new DefaultBatcher({ maxTextures });
  shader.glProgram = compileHighShaderGlProgram({
    name: 'batch',
    bits: [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, materialBit],
  });
}
