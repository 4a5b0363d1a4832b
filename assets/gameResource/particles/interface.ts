import type { ParticleRecipe } from '../../../engine/draw/ParticleEffect.ts';

/** Particle effects of the interface. */
export default {
  /** A single burst around a rare reward. */
  precious: {
    frame: 'frame:ui/spark',
    count: 14,
    life: [0.4, 0.8],
    burst: true,
    area: [90, 90],
    angle: [0, 360],
    speed: [40, 150],
    size: [16, 34],
    grow: 0.1,
    spin: [-180, 180],
    fade: [0.1, 0.4],
    add: true,
  },
} satisfies Record<string, ParticleRecipe>;
