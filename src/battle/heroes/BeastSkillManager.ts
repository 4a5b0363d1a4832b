import { EGame_StageType } from '#shell/data/GameConsts';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { AltarLvlJson } from '#shell/tables/AltarLvlJson';
import { MythicalBeastJson } from '#shell/tables/MythicalBeastJson';
import { MythicalBeastSkillJson } from '#shell/tables/MythicalBeastSkillJson';
import { ui } from '#ui/panels/ui';
import { battleHooks } from '../core/battleHooks.ts';
import { CellManager } from '../core/CellManager.ts';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { GameControl } from '../core/GameControl.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { BeastSkill, type BeastTarget } from './beasts/BeastSkill.ts';
import { EEffect_Type } from './EEffect_Type.ts';
import { EHero_Buff } from './HeroConsts.ts';
import { HeroManager } from './HeroManager.ts';
import { IceWall } from './skills/IceWall.ts';

/** Game seconds of the beast's entrance before its skill takes effect. */
const ENTRANCE = 0.8;
/** From this altar rank on, every beast skill used also raises attack. */
const REWARDING_RANK = 4;
/** When auto battle may use a skill. */
enum Auto {
  Never = 0,
  /** A monster is in the last row. */
  Danger = 1,
  Boss = 2,
  /** The main hero has lost half of its hit points. */
  Hurt = 3,
}

interface BeastSkillSave {
  _skillUsedMap?: Record<number, true>;
  _equipSkills?: number[];
  _isUsedSelfRound?: boolean;
  _iceWallIndex?: number;
  _iceWallWidth?: number;
  _iceWallTime?: number;
}

/** Runs the skills of the altar's beasts in battle. Each can be used once per run, by the player or by auto battle. */
export class BeastSkillManager {
  static getInstance(): BeastSkillManager {
    return singleton(BeastSkillManager);
  }

  private readonly _skillMap = new Map<number, BeastSkill>();
  private used = new Set<number>();
  /** The altar's skills that this run has not used yet, in seat order. */
  private _equipSkills: number[] = [];
  private _isUsedSelfRound = false;
  private readonly wall = new IceWall(EEffect_Type.Wall);
  /** This manager's part of the run snapshot. Only `resetSaveObj` and loading the saved game replace it. */
  private saved: BeastSkillSave = {};

  parseConf(): void {
    for (const row of MythicalBeastSkillJson.jsonData) this._skillMap.set(row.id, new BeastSkill(row));
    eventer.on(GameEvent.EVENT_RESET_BEASTSKILL, this.setSkillLv, this);
  }

  getSkill(id: number): BeastSkill | undefined {
    return this._skillMap.get(id);
  }

  setSkillLv(id: number, lv: number): void {
    this.getSkill(id)?.setLv(lv);
  }

  /** Whether the skill was already used in this run. */
  isUsedSkill(id: number): boolean {
    return this.used.has(id);
  }

  // ---- casting ------------------------------------------------------------------------------------------------------

  /** Plays the beast's entrance, then applies its skill. */
  useSkill(id: number, target?: BeastTarget): void {
    const skill = this.getSkill(id);
    const control = GameControl.getInstance();
    if (!skill || control.step !== EGameControl_Step.WAIT || this.isUsedSkill(id)) return;
    control.changeStep(EGameControl_Step.SKILL);
    this._isUsedSelfRound = true;
    ui.open({ panel: 'PrefabUI_BeastSkillShow', data: { id: skill.beastId } });
    control.turn.after(ENTRANCE, () => {
      if (control.step !== EGameControl_Step.SKILL) return; // a delayed hit has emptied the field
      this.used.add(id);
      this._equipSkills = this._equipSkills.filter((other) => other !== id);
      skill.doSkill(target);
      this.reward();
      eventer.emit(GameEvent.EVENT_REFRESH_BEASTSKILLUI);
    });
  }

  private reward(): void {
    if (battleHooks.altar().stage < REWARDING_RANK) return;
    HeroManager.getInstance().mainHero?.buffs.addBuff(EHero_Buff.AddAtk2, 1, [AltarLvlJson.rank4Attacl]);
  }

  /** Called at the start of a turn. */
  resetIsUsedSelfRound(): void {
    this._isUsedSelfRound = false;
  }

  /**
   * Uses a skill whose auto battle condition is met and returns whether one started. The tower needs no boss or danger.
   */
  checkAutoUseBeastSkill(gameType: EGame_StageType): boolean {
    const isTower = gameType === EGame_StageType.TOWER;
    if (this._isUsedSelfRound && !isTower) return false;
    const due = this._equipSkills.find((id) => {
      const when: Auto[] = this.getSkill(id)?.c.autoUseType ?? [];
      return when[0] !== Auto.Never && when.some((reason) => isCalledFor(reason, isTower));
    });
    if (due === undefined) return false;
    this.useSkill(due);
    return true;
  }

  // ---- the wall ----------------------------------------------------------------------------------------------------

  setIceWall(column: number, width: number, seconds: number): void {
    this.wall.setIceWall(column, width, seconds);
  }

  /** Whether a beast's wall covers this x position below the field. */
  processWall(x: number): boolean {
    return this.wall.processWall(x);
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  /** One fixed step. */
  mUpdate(dt: number): void {
    this.wall.mUpdate(dt);
  }

  clearAll(): void {
    this.used.clear();
    this._equipSkills = battleHooks
      .altar()
      .site.flatMap((beast) => (beast > 0 ? (MythicalBeastJson.getData(beast)?.skillId ?? []) : []));
    this._isUsedSelfRound = false;
    this.wall.melt();
  }

  /** Called whenever the run takes its snapshot. */
  resetSaveObj(): void {
    const { iceWallIndex, iceWallWidth, iceWallTime } = this.wall.getSaveObj();
    this.saved = {
      _skillUsedMap: Object.fromEntries([...this.used].map((id) => [id, true])),
      _equipSkills: [...this._equipSkills],
      _isUsedSelfRound: this._isUsedSelfRound,
      _iceWallIndex: iceWallIndex,
      _iceWallWidth: iceWallWidth,
      _iceWallTime: iceWallTime,
    };
  }

  getSaveObj(): BeastSkillSave {
    return this.saved;
  }

  setSaveObj(save: BeastSkillSave = {}): void {
    this.saved = save;
  }

  /** Restores the snapshot when its run resumes. */
  continueGame(): void {
    const { saved } = this;
    this.used = new Set(Object.keys(saved._skillUsedMap ?? {}).map(Number));
    this._equipSkills = saved._equipSkills ?? this._equipSkills;
    this._isUsedSelfRound = saved._isUsedSelfRound ?? false;
    this.wall.setSaveObj({
      iceWallIndex: saved._iceWallIndex,
      iceWallWidth: saved._iceWallWidth,
      iceWallTime: saved._iceWallTime,
    });
    eventer.emit(GameEvent.EVENT_REFRESH_BEASTSKILLUI);
  }
}

function isCalledFor(reason: Auto, isTower: boolean): boolean {
  const hero = HeroManager.getInstance().mainHero?.data;
  if (reason === Auto.Danger) return isTower || CellManager.getInstance().isBottomHasCanbeattackWalkEnemy();
  if (reason === Auto.Boss) return isTower || EnemyManager.getInstance().isHasBoss();
  return reason === Auto.Hurt && hero !== undefined && hero !== null && hero.curHp / hero.totalHp < 0.5;
}
