import { tween } from '#engine';
import { EDamage_Direction, GameConsts } from '#shell/data/GameConsts';
import type { FashionSkillRow } from '#shell/tables/FashionSkillJson';
import { playSound } from '#ui/audio';
import { battleClock } from '../core/BattleClock.ts';
import { CellManager } from '../core/CellManager.ts';
import { doOneSkillAttack } from '../core/GameUtil.ts';
import type { Occupant } from '../core/Occupant.ts';
import { timeBySpeed } from '../core/SpeedManager.ts';
import { EEnemy_Buff } from '../enemies/EnemyConst.ts';
import { shake } from '../enemies/shake.ts';
import { ILevelAnalyDamageType } from './DamageOpt.ts';
import { EEffect_Type } from './EEffect_Type.ts';
import { EffecManager } from './EffecManager.ts';
import { HeroManager } from './HeroManager.ts';

export enum EFashionSkillType {
  ChiYanHuoQiang = 1,
  ZiSeShanJi = 2,
  JiFengJianQi = 3,
  JingTaoHaiLang = 4,
}

export enum EFashionSkillUseType {
  /** As soon as it is charged. */
  AtOnce = 1,
  /** Before the player aims again. */
  WaitNext = 2,
}

/** Indices into the skill's values. */
enum Value {
  Triggers = 0,
  Damage = 1,
  Columns = 2,
  Weakness = 3,
  Rounds = 4,
}

const CHARGED_BY_TRIGGERS = 1;
/** Level and damage of a skill in the preview: all stars, and always lethal. */
const PREVIEW = { lv: 5, damage: 10_000_000 };
/** Game seconds of the hero's swing before the sweep starts. */
const SWING = 1;
const TEXT_SIZE = 30;
/** A sweep runs from just above the hero to above the field. */
const FROM = GameConsts.HERO_Y + 50;
const TO = FROM + 1500;

interface Sweep {
  effect: EEffect_Type;
  /** Played when the effect appears and when it starts to move. */
  sounds: [string, string?];
  /** Game seconds before the effect starts to move, and of its travel. */
  delay: number;
  seconds: number;
}

const SWEEPS: Record<number, Sweep> = {
  [EFashionSkillType.ChiYanHuoQiang]: {
    effect: EEffect_Type.LieYanHuoQiang,
    sounds: ['fashionskill_1'],
    delay: 0.2,
    seconds: 0.5625,
  },
  [EFashionSkillType.ZiSeShanJi]: {
    effect: EEffect_Type.ZiSeShanJi,
    sounds: ['fashionskill_2_1', 'fashionskill_2_2'],
    delay: 0.7,
    seconds: 0.9,
  },
  [EFashionSkillType.JiFengJianQi]: {
    effect: EEffect_Type.JiFengJianHao,
    sounds: ['fashionskill_3'],
    delay: 0.05,
    seconds: 0.45,
  },
  [EFashionSkillType.JingTaoHaiLang]: {
    effect: EEffect_Type.JingTaoHaiLang,
    sounds: ['fashionskill_4', 'skill_jingling'],
    delay: 0.05,
    seconds: 0.5,
  },
};

export interface FashionSkillSave {
  id: number;
  _cd?: number;
  _isNeedUse?: boolean;
}

/** The skill of a fashion: bullets that trigger its element charge it, then it sweeps through columns. */
export class FashionSkill {
  private _lv = 0;
  /** Triggers that are still missing. */
  private _cd = 0;
  private _isNeedUse = false;

  constructor(
    readonly c: FashionSkillRow,
    /** Whether it runs in the preview instead of a battle. */
    readonly isPreview = false,
  ) {}

  get id(): number {
    return this.c.id;
  }

  get lv(): number {
    return this._lv;
  }

  /** Whether it is fully charged. */
  get isNeedUse(): boolean {
    return this._isNeedUse;
  }

  private get needed(): number {
    return this.getEffectValue(Value.Triggers);
  }

  /** Triggers counted so far, capped at the number required. */
  private get charged(): number {
    return this._isNeedUse ? this.needed : this.needed - this._cd;
  }

  /** The charge as display text. */
  get cdStr(): string {
    return `${this.charged}/${this.needed}`;
  }

  /** The charge, 0 to 1. */
  get progress(): number {
    return this.charged / this.needed;
  }

  /** The level is the star count of its fashion. */
  setLv(lv: number): void {
    this._lv = lv;
  }

  getEffectValue(index: number, lv = this.isPreview ? PREVIEW.lv : this._lv): number {
    if (this.isPreview && index === Value.Damage) return PREVIEW.damage;
    return this.c[`effect${Math.max(1, lv)}` as 'effect1']?.[index] ?? 0;
  }

  /** Counts one trigger of an element. Returns whether the skill was cast at once. */
  doOneFlagCd(flag: string): boolean {
    const { tiggerType, useType } = this.c;
    if (this._isNeedUse || tiggerType !== CHARGED_BY_TRIGGERS || flag !== this.c.flag) return false;
    if (--this._cd > 0) return false;
    if (useType === EFashionSkillUseType.AtOnce) {
      this.doSkill();
      return true;
    }
    this._isNeedUse = true;
    return false;
  }

  doSkill(): void {
    this.clear();
    if (this.c.useType === EFashionSkillUseType.AtOnce) {
      this.doSkillEffect();
      return;
    }
    HeroManager.getInstance().mainHero?.playFashionSkillAction();
    battleClock.after(SWING, () => this.doSkillEffect());
  }

  private doSkillEffect(): void {
    const sweep = SWEEPS[this.id];
    if (!sweep) return;
    const width = this.getEffectValue(Value.Columns);
    const heroX = HeroManager.getInstance().mainHero?.node.x;
    const { posXes, totalX, enemys } = CellManager.getInstance().getColumnCells_FashionSkill(
      width,
      heroX,
      this.isPreview,
    );
    const places = width <= 2 ? [totalX / posXes.length] : posXes.slice(0, 2).map((x) => x + GameConsts.CELL_WIDTH / 2);
    const effects = places.map((x) => EffecManager.getInstance().showEffect_ByType(sweep.effect, x, FROM));
    const [start, departure] = sweep.sounds;
    playSound(start);
    battleClock.after(sweep.delay, () => {
      if (departure) playSound(departure);
      shake('mid');
      for (const effect of effects) {
        if (effect?.isShow) tween(effect.node).to(timeBySpeed(sweep.seconds), { y: TO }).start();
      }
      for (const enemy of enemys) this.strikeInPassing(enemy, sweep.seconds);
    });
  }

  /** Hits the enemy when the sweep reaches it. */
  private strikeInPassing(enemy: Occupant, seconds: number): void {
    if (!enemy.cell) return;
    battleClock.after((seconds * (enemy.cell.pos_Y - FROM)) / (TO - FROM), () => {
      const { cell } = enemy;
      if (!cell) return;
      const { flag } = this.c;
      const damage = this.getEffectValue(Value.Damage);
      const { mind } = EDamage_Direction;
      doOneSkillAttack(cell, this.id, flag, damage, mind, TEXT_SIZE, false, ILevelAnalyDamageType.fashionSkill);
      const [weakness, rounds] = [this.getEffectValue(Value.Weakness), this.getEffectValue(Value.Rounds)];
      if (weakness > 0 && rounds > 0 && !enemy.data.isDie)
        enemy.addBuff(EEnemy_Buff.BeFlagAdd, rounds, [weakness, flag]);
    });
  }

  /** Resets the charge. */
  clear(): void {
    this._cd = this.needed;
    this._isNeedUse = false;
  }

  getSaveObj(): FashionSkillSave {
    const { id, _cd, _isNeedUse } = this;
    return { id, _cd, _isNeedUse };
  }

  setSaveObj({ _cd, _isNeedUse = false }: FashionSkillSave): void {
    this._cd = _cd || this._cd;
    this._isNeedUse = _isNeedUse;
  }
}
