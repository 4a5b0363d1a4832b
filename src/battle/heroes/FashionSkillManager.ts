import type { EFlag_Type } from '#shell/data/GameConsts';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { FashionSkillJson } from '#shell/tables/FashionSkillJson';
import { battleClock } from '../core/BattleClock.ts';
import { GameControl } from '../core/GameControl.ts';
import type { UI_UseFashionSkill } from '../hud/UI_UseFashionSkill.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { FashionSkill, type FashionSkillSave } from './FashionSkill.ts';

/** Seconds of game time: before a skill, and from there until the player aims again. */
const PAUSE = 0.1;
const PREVIEW_PAUSE = 1;
const TURN = 2.9;

/** Leads the skills of fashions that lie in the player's slots. */
export class FashionSkillManager {
  static getInstance(): FashionSkillManager {
    return singleton(FashionSkillManager);
  }

  /** Announces a skill; names itself when it loads. */
  ui: UI_UseFashionSkill | null = null;
  private readonly _skillMap = new Map<number, FashionSkill>();
  /** In the order of the slots. */
  private _equipSkills: FashionSkill[] = [];
  /** Shown over and over, on a field of its own. */
  private _preSkill: FashionSkill | null = null;

  parseConf(): void {
    for (const row of FashionSkillJson.jsonData) this._skillMap.set(row.id, new FashionSkill(row));
    eventer.on(GameEvent.EVENT_RESET_FASHIONSKILL, this.setSkillLv, this);
    eventer.on(GameEvent.EVENT_RESET_FASHION_EQUIPSKILL, this.reSetEquipSkills, this);
  }

  get equipSkills(): readonly FashionSkill[] {
    return this._equipSkills;
  }

  setSkillLv(id: number, lv: number): void {
    this._skillMap.get(id)?.setLv(lv);
  }

  reSetEquipSkills(ids: readonly number[]): void {
    this._equipSkills = ids.flatMap((id) => this._skillMap.get(id) ?? []);
    eventer.emit(GameEvent.EVENT_RESETE_FIGHTEQUIPFASHIONSKILLS);
  }

  /** The most charged ones come first, and act first; those that are level keep their order. */
  sortByCharge(): void {
    this._equipSkills.sort((a, b) => b.progress - a.progress);
  }

  /** From now on that skill is shown; none ends it. */
  setPreSkill(id: number | null): void {
    const row = id === null ? undefined : FashionSkillJson.getData(id);
    this._preSkill = row ? new FashionSkill(row, true) : null;
  }

  /** An element was triggered once more. */
  doOneFlagCd(flag: EFlag_Type): void {
    for (const skill of this._equipSkills) if (skill.doOneFlagCd(flag)) this.ui?.show(skill);
    LevelManager.getInstance().currentLevel.analytics.analBulletFlagTriggerTimes(flag);
    eventer.emit(GameEvent.EVENT_RESETE_FIGHTESKILL);
  }

  /** Starts the first skill that is charged; true when there is one. The next one has a turn of its own. */
  checkDoSkill(): boolean {
    const skill = this._preSkill ?? this._equipSkills.find(({ isNeedUse }) => isNeedUse);
    if (skill) this.doSkill(skill);
    return skill !== undefined;
  }

  private doSkill(skill: FashionSkill): void {
    const pause = skill.isPreview ? PREVIEW_PAUSE : PAUSE;
    battleClock.after(pause, () => {
      if (!skill.isPreview) this.ui?.show(skill);
      skill.doSkill();
      eventer.emit(GameEvent.EVENT_RESETE_FIGHTESKILL);
    });
    battleClock.after(pause + TURN, () => GameControl.getInstance().skillOver(true));
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  clearAll(): void {
    this.ui?.clearAll();
    for (const skill of this._equipSkills) skill.clear();
    eventer.emit(GameEvent.EVENT_RESETE_FIGHTEQUIPFASHIONSKILLS);
  }

  getSaveObj(): { equips: FashionSkillSave[] } {
    return { equips: this._equipSkills.map((skill) => skill.getSaveObj()) };
  }

  /** Which skills are equipped is told by the slots alone. */
  setSaveObj(save?: { equips?: FashionSkillSave[] }): void {
    for (const entry of save?.equips ?? []) this._skillMap.get(entry.id)?.setSaveObj(entry);
    eventer.emit(GameEvent.EVENT_RESETE_FIGHTEQUIPFASHIONSKILLS);
  }
}
