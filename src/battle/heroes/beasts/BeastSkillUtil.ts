import { MythicalBeastSkillJson, type MythicalBeastSkillRow } from '#shell/tables/MythicalBeastSkillJson';
import { Language } from '#shell/text/Language';

const STAGES = 5;
const SLOTS = [0, 1, 2, 3, 4];
const ORANGE = '#ED6E4C';

const effectsOf = (row?: MythicalBeastSkillRow): number[][] =>
  row ? [row.effect1, row.effect2, row.effect3, row.effect4, row.effect5] : [];

/** The values and the description of a beast skill at a stage. */
export const BeastSkillUtil = {
  /** The values summed over all stages up to the given one, which is clamped to 1 to 5. */
  getEffectValues(id: number, stage: number): number[] {
    const stages = effectsOf(MythicalBeastSkillJson.getData(id)).slice(0, Math.min(Math.max(stage, 1), STAGES));
    return SLOTS.map((slot) => stages.reduce((sum, effects) => sum + (effects[slot] ?? 0), 0));
  },

  /** As rich text: {p0} is a value in percent, {v0} the value. */
  getSkillEffectStr(id: number, stage: number, color = ORANGE): string {
    const paint = (text: string): string => `<color=${color}>${text}</color>`;
    const values = BeastSkillUtil.getEffectValues(id, stage).flatMap((value, slot) => [
      [`p${slot}`, paint(`${value / 10}%`)],
      [`v${slot}`, paint(String(value))],
    ]);
    return Language.getStrByStr(MythicalBeastSkillJson.getData(id)?.desc ?? '', Object.fromEntries(values));
  },
} as const;
