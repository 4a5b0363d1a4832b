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

/** Game seconds before a skill, and after it until the player aims again. */
const PAUSE = 0.1;
const PREVIEW_PAUSE = 1;
const TURN = 2.9;

/** Runs the skills of the fashions in the player's slots. */
export class FashionSkillManager {
  static getInstance(): FashionSkillManager {
    return singleton(FashionSkillManager);
  }

  /** The banner that announces a skill. It registers itself on load. */
  ui: UI_UseFashionSkill | null = null;
  private readonly _skillMap = new Map<number, FashionSkill>();
  /** In the order of the slots. */
  private _equipSkills: FashionSkill[] = [];
  /** The skill that the preview repeats. */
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

  /** Stable sort, most charged first. Skills are cast in this order. */
  sortByCharge(): void {
    this._equipSkills.sort((a, b) => b.progress - a.progress);
  }

  /** Sets the skill that the preview repeats; null stops it. */
  setPreSkill(id: number | null): void {
    const row = id === null ? undefined : FashionSkillJson.getData(id);
    this._preSkill = row ? new FashionSkill(row, true) : null;
  }

  /** Counts one trigger of an element. */
  doOneFlagCd(flag: EFlag_Type): void {
    for (const skill of this._equipSkills) if (skill.doOneFlagCd(flag)) this.ui?.show(skill);
    LevelManager.getInstance().currentLevel.analytics.analBulletFlagTriggerTimes(flag);
    eventer.emit(GameEvent.EVENT_RESETE_FIGHTESKILL);
  }

  /** Casts the first charged skill and returns whether there was one. Each skill takes a turn of its own. */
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

  /** Restores only the charges; the fashion slots determine which skills are equipped. */
  setSaveObj(save?: { equips?: FashionSkillSave[] }): void {
    for (const entry of save?.equips ?? []) this._skillMap.get(entry.id)?.setSaveObj(entry);
    eventer.emit(GameEvent.EVENT_RESETE_FIGHTEQUIPFASHIONSKILLS);
  }
}
