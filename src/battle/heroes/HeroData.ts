import type { HeroInfo } from './HeroInfo.ts';

/** The battle state of a hero. Only the main hero has hit points. */
export class HeroData {
  /** 0 is the main hero. */
  id = 0;
  name = '';
  quality = 0;
  bulletId = 0;
  totalHp = 0;
  curHp = 0;
  isMain = false;
  /** Its entry in the roster; the main hero has none. */
  info: HeroInfo | null = null;

  setInfo(info: HeroInfo | null): void {
    this.info = info;
    this.id = info?.id ?? 0;
    this.name = info?.name ?? '';
    this.quality = info?.quality ?? 0;
    this.bulletId = info?.config.bullet ?? 0;
  }

  resetHp(current: number, total: number): void {
    this.curHp = current;
    this.totalHp = total;
  }

  isDead(): boolean {
    return this.isMain && this.curHp <= 0;
  }
}
