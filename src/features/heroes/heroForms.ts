import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { HeroFiveLevelJson } from '#shell/tables/HeroFiveLevelJson';
import { Language } from '#shell/text/Language';

export type FormKind = 'bullet' | 'skill';

/** A bullet or skill has five levels, which the player sees as the stages of a plain and an awakened form. */
export interface HeroForm {
  kind: FormKind;
  isAwake: boolean;
  name: string;
  icon: string;
  /** None for a plain bullet. */
  frame: string | null;
  /** Ids of its tags. */
  tags: readonly number[];
  /** The level of each stage. */
  stages: readonly number[];
  /** The current level. */
  level: number;
  describe(level: number): string;
  /** The hero level that unlocks a level. */
  opensAt(level: number): number;
}

const SKILL = { plain: [1, 2, 5], awake: [3, 4] };
const BULLET = { plain: [1, 3, 5], awake: [2, 4] };
/** Plain heroes have a bullet that never awakens. */
const PLAIN_BULLET = { plain: [1, 2, 3], awake: [] };

export function heroForm(info: HeroInfo, kind: FormKind, isAwake = false): HeroForm {
  const { quality } = info;
  const { plain, awake } = kind === 'skill' ? SKILL : quality === 1 ? PLAIN_BULLET : BULLET;
  const own = kind === 'skill' ? skillForm(info, isAwake) : bulletForm(info, isAwake);
  return { kind, isAwake, stages: isAwake ? awake : plain, ...own };
}

/** The form that a level belongs to, and its stage, from 1. */
export function formAtLevel(info: HeroInfo, kind: FormKind, level: number): { form: HeroForm; stage: number } {
  const awake = heroForm(info, kind, true);
  const form = awake.stages.includes(level) ? awake : heroForm(info, kind);
  return { form, stage: form.stages.indexOf(level) + 1 };
}

type Own = Omit<HeroForm, 'kind' | 'isAwake' | 'stages'>;

function bulletForm({ quality, bullet, bulletConf }: HeroInfo, isAwake: boolean): Own {
  return {
    name: Language.getStrByStr((isAwake ? bulletConf?.awakeName : bulletConf?.name) ?? ''),
    icon: `${isAwake ? 'bulletAwakeUIIcon' : 'bulletUIIcon'}_${bulletConf?.id}`,
    frame: isAwake ? `skillQuality_${quality}` : null,
    tags: (isAwake ? bulletConf?.awakeType : bulletConf?.type) ?? [],
    level: bullet?.lv ?? 0,
    describe: (level) => bullet?.getDescByLv(level) ?? '',
    opensAt: (level) => HeroFiveLevelJson.getBulletLvUnlockByQuality(level, quality) ?? 0,
  };
}

function skillForm({ quality, skill, config }: HeroInfo, isAwake: boolean): Own {
  return {
    name: Language.getStrByStr((isAwake ? skill.config?.awakeName : skill.config?.name) ?? ''),
    icon: `${isAwake ? 'heroSkillAwakeIcon' : 'heroSkillIcon'}_${config.skillId}`,
    frame: `skillQuality_${isAwake ? quality : 1}`,
    tags: (isAwake ? skill.config?.awakeType : skill.config?.type) ?? [],
    level: skill.lv,
    describe: (level) => skill.getDesc(level),
    opensAt: (level) => HeroFiveLevelJson.getSkillLvUnlockByQuality(level, quality) ?? 0,
  };
}
