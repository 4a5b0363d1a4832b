/*
 * Runs a totem that burns the cells around it each round until its rounds are used up. setRound()
 * and setDmg() supply the numbers, or setSaveObj() restores them. doRound() spends a round, shows
 * the effect, and puts burnAround() and then the check for the end on the battle clock.
 */
import { tween } from '#engine';
import { EDamage_Direction, EFlag_Type, GameConsts } from '#shell/data/GameConsts';
import { playSound } from '#ui/audio';
import { battleClock } from '../core/BattleClock.ts';
import { CellManager } from '../core/CellManager.ts';
import { doOneSkillAttack } from '../core/GameUtil.ts';
import { timeBySpeed } from '../core/SpeedManager.ts';
import { EBeastSkillType } from '../heroes/beasts/BeastSkillConst.ts';
import { ILevelAnalyDamageType } from '../heroes/DamageOpt.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import type { EnemySave } from './Enemy_Base.ts';
import { Enemy_SceneItem } from './Enemy_SceneItem.ts';
import { EEnemy_Type } from './EnemyConst.ts';
import { shake } from './shake.ts';

interface TotemSave extends EnemySave {
  /** Rounds left. */
  _lifeRound: number;
  /** Per mille of the player's attack. */
  _dmgPre: number;
}

/** Timing of its per-turn attack, in seconds of game time. */
const ROUND = { strike: 0.3, end: 1 } as const;

/** A fire totem that damages its neighbours for some rounds. */
export class Enemy_SceneItem_Tuteng extends Enemy_SceneItem {
  private _lifeRound = 0;
  private _dmgPre = 0;

  override init(): void {
    super.init();
    this.initAs(EEnemy_Type.SCENE_ITEM_TUTENG);
  }

  setRound(rounds: number): void {
    this._lifeRound = rounds;
  }

  setDmg(perMille: number): void {
    this._dmgPre = perMille;
  }

  /** Plays its entrance. */
  showAnim(): void {
    const icon = this.node.at('body/icon');
    const shadow = this.node.child('shodow');
    if (!icon || !shadow) return;
    shadow.active = false;
    // The icon drops from 100 above its place at a fifth of its size, lands flattened to 1.2 × 0.8
    // and springs back, 0.45 seconds of game time in all. The shadow stays hidden until the
    // landing.
    icon.setPosition(0, 100).setScale(0.2);
    tween(icon)
      .to(timeBySpeed(0.3), { y: 0, scaleX: 1.2, scaleY: 0.8 }, { easing: 'quadIn' })
      .call(() => {
        shadow.active = true;
        shake('small');
      })
      .to(timeBySpeed(0.15), { scaleX: 1, scaleY: 1 })
      .start();
  }

  override doRound(): number {
    const { cell } = this;
    if (!cell) return 0;
    // Spent before the strike: with 1 round left the count falls to 0, the strike still comes at
    // 0.3 and the totem dies at 1. Without a cell, the return above keeps the round.
    this._lifeRound--;
    EffecManager.getInstance().showEffect_ByType(EEffect_Type.TutengAttack, cell.pos_X, cell.pos_Y, 1);
    playSound('tuteng_attack');
    battleClock.after(ROUND.strike, () => this.burnAround());
    battleClock.after(ROUND.end, () => {
      if (this._lifeRound <= 0) this.die();
    });
    return ROUND.end;
  }

  private burnAround(): void {
    // Read again, because the totem may have lost its cell in the 0.3 seconds since doRound();
    // then nothing burns.
    const { cell } = this;
    if (!cell) return;
    const grid = CellManager.getInstance();
    grid.checkCellEnemysOneAction(
      grid.getCellsByBurnAoe(cell),
      (enemy) => enemy.data.canBeAdditionAttack(),
      (_enemy, at) =>
        doOneSkillAttack(
          at,
          EBeastSkillType.Tuteng,
          EFlag_Type.Fire,
          this._dmgPre,
          EDamage_Direction.mind,
          GameConsts.HERO_ATTACK_TXT_SIZE,
          false,
          ILevelAnalyDamageType.beastSkill,
        ),
    );
  }

  override getSaveObj(): TotemSave {
    return { ...super.getSaveObj(), _lifeRound: this._lifeRound, _dmgPre: this._dmgPre };
  }

  override setSaveObj(save?: Partial<TotemSave> | null): void {
    if (!save) return;
    super.setSaveObj(save);
    // Zero counts as missing, so a save made between the last countdown and the totem's death
    // brings it back with one round.
    this._lifeRound = save._lifeRound || 1;
    this._dmgPre = save._dmgPre ?? 0;
  }
}
