import { BulletJson, type BulletRow } from '#shell/tables/BulletJson';
import { Language } from '#shell/text/Language';
import { EBulletEffect_Type } from './BulletConsts.ts';

const MAX_LEVEL = 5;

/** The level at which a partner's bullet gains its special effect, the one that its blessing shares. */
export const AWAKE_LEVEL = 2;

/** Effects that a blessing does not share, so its description must not count them. */
const NOT_LENT: readonly string[] = [
  EBulletEffect_Type.ADD_HERO_BULLET,
  EBulletEffect_Type.NORMAL,
  EBulletEffect_Type.ATTACK_ADDITON,
];
const isPower = (key: string): boolean => !NOT_LENT.includes(key);

/** A bullet type with its level and the summed effects of all levels up to it. One instance per table row. */
export class BulletInfo {
  readonly config: BulletRow | undefined;

  private level = 0;
  private readonly effects = new Map<string, number[]>();

  constructor(readonly id: number) {
    this.config = BulletJson.getData(id);
  }

  get lv(): number {
    return this.level;
  }

  resetLv(lv: number): void {
    this.level = Math.min(lv, MAX_LEVEL);
    this.effects.clear();
    for (let i = 1; i <= this.level; i++) {
      const [key, ...numbers] = this.entry(i);
      if (typeof key !== 'string') continue;
      const known = this.effects.get(key);
      const sums = numbers.map((value, at) => Number(value) + (known?.[at] ?? 0));
      this.effects.set(key, known ? [...sums, ...known.slice(sums.length)] : sums);
    }
  }

  getEffectValue(key: string, index = 0): number {
    return Math.max(0, this.effects.get(key)?.[index] ?? 0);
  }

  /** Share of the player's attack that a hit deals, per mille. */
  getAttackPercent(): number {
    return (this.config?.baseAttack ?? 0) + this.getEffectValue(EBulletEffect_Type.ATTACK_ADDITON);
  }

  getEffectMap(): ReadonlyMap<string, readonly number[]> {
    return this.effects;
  }

  /** The value of the bullet's special effect at a level. */
  getEffectValueByLv(lv: number): number {
    let sum = 0;
    for (let i = 1; i <= lv; i++) {
      const [key, value] = this.entry(i);
      if (typeof key === 'string' && isPower(key)) sum += Number(value ?? 0);
    }
    return sum;
  }

  /** The current value of the bullet's special effect, or its first value if the bullet has not awakened. */
  getEffectAdditionValue(): number {
    for (const [key, values] of this.effects) if (isPower(key)) return values[0] ?? 0;
    return this.getEffectValueByLv(AWAKE_LEVEL);
  }

  getDescByLv(lv: number): string {
    return this.text(`effectDesc${lv}`);
  }

  getSimpleDesc(lv = this.level): string {
    return this.text(`simpleDesc${Math.max(1, lv)}`);
  }

  private entry(level: number): readonly (string | number)[] {
    return (this.config as unknown as Record<string, (string | number)[]> | undefined)?.[`effect${level}`] ?? [];
  }

  private text(column: string): string {
    const source = (this.config as unknown as Record<string, string> | undefined)?.[column];
    return source ? Language.getStrByStr(source) : '';
  }
}

declare module '#shell/data/battleSources' {
  interface BattleTypes {
    bulletInfo: BulletInfo;
  }
}
