import { HeroSkillJson, type HeroSkillRow } from '#shell/tables/HeroSkillJson';
import { Language } from '#shell/text/Language';

const MAX_LEVEL = 5;
const SLOTS = 7;

/** A partner's skill with its level and the summed values of all levels up to it. Slot 0 is the cooldown in turns. */
export class HeroSkillInfo {
  config: HeroSkillRow | undefined;

  private level = 0;
  private readonly sums = new Array<number>(SLOTS).fill(0);

  init(id: number): void {
    this.config = HeroSkillJson.getData(id);
  }

  resetLV(level: number): void {
    this.level = Math.min(level, MAX_LEVEL);
    this.sums.fill(0);
    for (let i = 1; i <= this.level; i++)
      this.row(i).forEach((value, slot) => {
        this.sums[slot] = (this.sums[slot] ?? 0) + Number(value);
      });
  }

  get lv(): number {
    return this.level;
  }

  get isActive(): boolean {
    return this.level > 0;
  }

  getEffectValue(slot: number): number {
    return this.sums[slot] ?? 0;
  }

  /** Turns between two uses; 0 or -1 for a skill without a cooldown. */
  get cd(): number {
    return this.level > 0 && this.config?.isNeedCD ? this.getEffectValue(0) : -1;
  }

  /** The description of a level, with its values filled in. */
  getDesc(level: number): string {
    const parameters: Record<string, number> = {};
    this.row(level).forEach((value, slot) => {
      parameters[`v${slot}`] = Number(value);
      parameters[`p${slot}`] = Number(value) / 10;
      parameters[`a${slot}`] = Math.abs(Number(value));
    });
    const text = (this.config as unknown as Record<string, string> | undefined)?.[`effectDesc${level}`];
    return text ? Language.getStrByStr(text, parameters) : '';
  }

  private row(level: number): readonly number[] {
    return (this.config as unknown as Record<string, number[]> | undefined)?.[`effect${level}`] ?? [];
  }
}
