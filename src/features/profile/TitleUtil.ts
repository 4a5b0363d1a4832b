export const TitleUtil = {
  /** Titles of a higher quality have wider pictures, and are drawn smaller. */
  getTitleIconNodeScaleValByQuality(quality: number): number {
    if (quality === 1) return 0.7;
    return quality === 2 || quality === 3 ? 0.6 : 0.5;
  },
};
