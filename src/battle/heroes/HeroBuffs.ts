import { LevelManager } from '../levels/LevelManager.ts';
import { EEffect_Type } from './EEffect_Type.ts';
import { EffecManager } from './EffecManager.ts';
import type { Effect } from './Effect.ts';
import type { Hero } from './Hero.ts';
import { HeroBuff, type HeroBuffSave } from './HeroBuff.ts';
import { EHero_Buff, EHero_SkillEffect } from './HeroConsts.ts';

export interface HeroBuffsSave {
  buffIdIndex?: number;
  buffs?: HeroBuffSave[];
}

/** Shields in the order in which they take damage, and the skill that the statistics count them for. */
const SHIELDS: [EHero_Buff, (buff: HeroBuff) => number][] = [
  [EHero_Buff.Hudun, (buff) => buff.getValue(2)],
  [EHero_Buff.Jintang, () => 0],
  [EHero_Buff.Yichu, () => EHero_SkillEffect.Skill_Cifu],
];

/** The timed effects on a hero. Among several of one kind, the latest applies. */
export class HeroBuffs {
  private list: HeroBuff[] = [];
  private made = 0;
  private readonly views = new Map<EEffect_Type, Effect>();

  constructor(private readonly hero: Hero) {}

  get(type: EHero_Buff): HeroBuff | undefined {
    return this.list.findLast((buff) => buff.type === type);
  }

  has(type: EHero_Buff): boolean {
    return this.get(type) !== undefined;
  }

  /** The first value of the current buff of this kind, 0 if there is none. */
  valueOf(type: EHero_Buff): number {
    return this.get(type)?.getValue() ?? 0;
  }

  addBuff(type: EHero_Buff, rounds = 1, values: number[] = []): void {
    if (this.hero.data.isDead() || (type === EHero_Buff.AddAtk2 && this.has(type))) return;
    const buff = new HeroBuff(this.hero, ++this.made, type, rounds, values);
    this.list.push(buff);
    this.refreshBuffView();
    if (type === EHero_Buff.ContinueAddHp) buff.doRound(); // the first heal comes at once
  }

  /** `broken`: the shield was used up by damage, which makes some shields heal. */
  removeBuff(buff: HeroBuff, broken = false): void {
    const heals = broken && buff.type === EHero_Buff.Hudun ? buff.getValue(1) : 0;
    if (heals > 0) {
      const { totalHp } = this.hero.data;
      this.hero.addHp(Math.ceil((totalHp * heals) / 1000), { type: 2, skillId: buff.getValue(2) });
    }
    this.list = this.list.filter((other) => other !== buff);
    this.refreshBuffView();
  }

  removeSuperLine(): void {
    const line = this.get(EHero_Buff.SuperLine);
    if (line) this.removeBuff(line);
  }

  /** Advances all buffs by one turn. */
  doBuffRound(): void {
    for (const buff of [...this.list].reverse()) buff.doRound();
  }

  /** Returns the damage that the shields do not absorb. */
  absorb(damage: number): number {
    let left = damage;
    for (const [type, skillOf] of SHIELDS) {
      const shield = this.get(type);
      if (!shield || left <= 0) continue;
      const used = Math.min(left, shield.getValue());
      const skillId = skillOf(shield);
      if (skillId) LevelManager.getInstance().currentLevel.analytics.analUseShield(used, { type: 2, skillId });
      left -= used;
      shield.subValue(used);
    }
    return left;
  }

  getSaveObj(): HeroBuffsSave {
    return { buffIdIndex: this.made, buffs: this.list.map((buff) => buff.getSaveObj()) };
  }

  setSaveObj({ buffIdIndex, buffs = [] }: HeroBuffsSave): void {
    this.made = buffIdIndex || 1;
    this.list = buffs.map(({ id, type, round, values }) => new HeroBuff(this.hero, id, type, round, values));
    this.refreshBuffView();
  }

  clear(): void {
    for (const buff of this.list) buff.addAttack(-1); // the profile shows the same data at the camp
    this.list = [];
    this.refreshBuffView();
  }

  refreshBuffView(): void {
    const hasAny = (...types: EHero_Buff[]): boolean => types.some((type) => this.has(type));
    const strong = (this.get(EHero_Buff.Hudun)?.getValue(1) ?? 0) > 0;
    const shielded = hasAny(EHero_Buff.Hudun, EHero_Buff.Jintang);
    this.view(EEffect_Type.BuffHeroHudun2, shielded && strong);
    this.view(EEffect_Type.BuffHeroHudun, shielded && !strong);
    this.view(EEffect_Type.BuffAddAtk, hasAny(EHero_Buff.AddAtk, EHero_Buff.AddAtk2, EHero_Buff.AddAtk3));
    this.view(EEffect_Type.BuffInvincible, hasAny(EHero_Buff.Invincible, EHero_Buff.InvincibleJingtong));
    this.hero.refreshHpBar();
  }

  private view(type: EEffect_Type, on: boolean): void {
    const shown = this.views.get(type);
    if (on === (shown !== undefined)) return;
    if (shown) {
      this.views.delete(type);
      EffecManager.getInstance().removeEffect(shown);
      return;
    }
    const effect = EffecManager.getInstance().showEffect_ByType(type, 0, 0, 1, this.hero.effectNode);
    if (effect) this.views.set(type, effect);
  }
}
