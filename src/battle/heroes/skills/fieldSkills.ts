/*
 * Holds the effects that partners' skills have on the field, keyed by skill. `HeroSkill.doSkill`
 * looks one up and runs it once the announcement delay has passed, with the floor already set,
 * since `getDamage` scales by it. Some entries pass their values on to `MagicManager`; the others
 * pick cells, show an effect and deal damage through `skill.hit` at moments timed to the picture.
 * Values read with the raw flag, such as odds and durations, stay free of the run's boosts.
 */
import { type Point, tween } from '#engine';
import { EDamage_Direction, EFlag_Type, EGame_StageType } from '#shell/data/GameConsts';
import { playSound } from '#ui/audio';
import { battleClock } from '../../core/BattleClock.ts';
import { CellManager } from '../../core/CellManager.ts';
import { chance } from '../../core/chance.ts';
import { EAttackType } from '../../core/EAttackType.ts';
import type { GameCell } from '../../core/GameCell.ts';
import { doCheckEnemyDeBuffRandom, getDmgByFlagType } from '../../core/GameUtil.ts';
import type { Occupant } from '../../core/Occupant.ts';
import { timeBySpeed } from '../../core/SpeedManager.ts';
import { EEnemy_Buff, EEnemy_Type } from '../../enemies/EnemyConst.ts';
import { shake } from '../../enemies/shake.ts';
import { LevelManager } from '../../levels/LevelManager.ts';
import { ILevelAnalyDamageType } from '../DamageOpt.ts';
import { EEffect_Type } from '../EEffect_Type.ts';
import { EffecManager } from '../EffecManager.ts';
import { EHero_SkillEffect as Skill } from '../HeroConsts.ts';
import { MagicManager } from '../MagicManager.ts';
import type { HeroSkill } from './HeroSkill.ts';
import { distance, launch } from './launch.ts';
import type { SkillEffects } from './skillEffects.ts';

/** Distance that the bolts travel from their centre, and the duration in seconds. */
const BOLT = { way: 1200, seconds: 0.4 } as const;
/**
 * Directions in degrees: 90 moves a bolt 1200 along y, 0 moves it 1200 along x.
 */
const CROSS = [90, 0, 180, -90];
const DIAGONALS = [45, -45, 135, -135];
/** A duration in turns that outlasts any run. */
const PERMANENT = 100_000;
/** Number and timing of the thread cuts. */
const THREADS = { count: 3, every: 0.55 } as const;
/** Timing of the dragon's inhaling and of its breath, which crosses the field from left to right. */
const BREATH = { in: 0.8, out: 1.8, appears: -200, left: -300, right: 500 } as const;

const canBeReached = (enemy: Occupant): boolean => enemy.data.canBeAdditionAttack();

/** Skills that hit the field without a projectile. */
export const fieldSkills: SkillEffects = {
  // `getDamage` includes the floor: a table value of 1000 on floor 10 gives 1000 * 10 * 0.2 =
  // 2000, twice the player's attack, before boosts.
  [Skill.skill_stone]: (skill) => MagicManager.getInstance().magic_Stone(skill.getDamage(1), skill.getDamage(2)),

  [Skill.Skill_qiege](skill) {
    MagicManager.getInstance().magic_Qiege(skill.getDamage(1), skill.getDamage(2));
    shake('small');
    playSound('skill_chushi');
  },

  [Skill.Skill_Baozhatu]: (skill) => MagicManager.getInstance().magic_Baozhatu(skill.getDamage(1), skill.getDamage(2)),

  // The second value is passed on as it stands in the table, without floor or boosts.
  [Skill.Skill_Huiling]: (skill) =>
    MagicManager.getInstance().magic_Huiling(skill.getDamage(1), skill.getEffectValue(2, true)),

  /** Kills one enemy. When upgraded, it also deals a share of that enemy's hit points to the neighbours. */
  [Skill.Skill_KillOne](skill) {
    // In this mode the cast is still announced and its cooldown restarts, but nothing is killed.
    if (LevelManager.getInstance().gameType === EGame_StageType.RANK) return;
    MagicManager.getInstance().magic_KillOne(skill.getEffectValue(1, true), ({ data }, cell) => {
      const share = skill.getEffectValue(1);
      // The share is taken from the victim's full hit points, not from what it had left: 300 per
      // mille of 5000 gives 1500.
      if (share > 0) blastAround(cell, Math.ceil((share * data.hp_total) / 1000));
    });
  },

  /** Lightning along a row and a column; when upgraded, along the diagonals too. */
  [Skill.Skill_Leidian](skill) {
    const grid = CellManager.getInstance();
    const isStar = skill.getEffectValue(2, true) > 0;
    const cells = grid.getColumnCells_ForLeidian(isStar);
    // The first cell is the centre from which bolts and distances are measured. If no cell was
    // chosen, the effect is still shown, at column 3, row 4, and hits nothing.
    const { pos_X: x, pos_Y: y } = cells[0] ?? (grid.getCellByIndex(3, 4) as GameCell);
    const damage = skill.getDamage(1);
    EffecManager.getInstance().showEffect_ByType(EEffect_Type.Leidian, x, y);
    playSound('skill_leizhu');
    battleClock.after(0.25, () => {
      for (const cell of cells) {
        // Hits spread outwards with the bolts: a cell 500 units from the centre is struck 0.2
        // seconds after they start, the centre itself without delay.
        const seconds = (BOLT.seconds * distance({ x, y }, { x: cell.pos_X, y: cell.pos_Y })) / 1000;
        battleClock.after(seconds, () => skill.hit(cell, damage, EFlag_Type.Lightning));
      }
      for (const angle of isStar ? [...CROSS, ...DIAGONALS] : CROSS) {
        const radians = (angle * Math.PI) / 180;
        const to: Point = { x: x + BOLT.way * Math.cos(radians), y: y + BOLT.way * Math.sin(radians) };
        // No `land` callback is given, since the timers above deal the damage and the bolts are
        // only visual.
        launch(12, { from: { x, y }, to, seconds: BOLT.seconds });
      }
      shake('max');
    });
  },

  /** Marked enemies take more damage from every later hit. */
  [Skill.Skill_Biaoji](skill) {
    // With a value of 300, a roll of 0.25 marks two cells and a roll of 0.3 only one.
    const count = chance.roll() * 1000 < skill.getEffectValue(3, true) ? 2 : 1;
    const cells = CellManager.getInstance().getRandomCells_ForAttack(count, true);
    if (cells.length === 0) return;
    battleClock.after(0.2, () => {
      for (const cell of cells) {
        // Kept from before the hit, so that the check below still looks at the same enemy if the
        // hit removes it from the cell. It may also be missing, as 0.2 seconds have passed since
        // the choice.
        const { enemy } = cell;
        EffecManager.getInstance().showEffect_ByType(EEffect_Type.BiaojiAttack, cell.pos_X, cell.pos_Y);
        skill.hit(cell, skill.getDamage(1));
        // The rank boss takes the damage but is never marked.
        if (enemy && !enemy.data.isDie && enemy.data.type !== EEnemy_Type.SCENE_ITEM_RANKBOSS)
          enemy.addBuff(EEnemy_Buff.Biaoji, PERMANENT, [skill.getEffectValue(2)]);
      }
      shake('lit');
      playSound('skill_chihou');
    });
  },

  /** Cuts every enemy three times; the last cut may disarm. */
  [Skill.Skill_Fuyingshu](skill) {
    const damage = skill.getDamage(1);
    playSound('skill_23_1');
    const threads = EffecManager.getInstance().showEffect_ByType(EEffect_Type.FuYingShu, 0, 0, 3);
    threads?.setHitIntv(THREADS.every);
    threads?.setTotalHit(THREADS.count);
    // The effect itself sets the pace of the cuts and passes in the number of the current one.
    threads?.setHitFunc((index) => {
      playSound('skill_23_2');
      shake('mid');
      CellManager.getInstance().checkCellEnemysOneAction(
        CellManager.getInstance().field,
        canBeReached,
        (enemy, cell) => {
          skill.hit(cell, damage);
          // Comes after the hit, so an enemy killed by the last cut is skipped in `disarm`.
          if (index === THREADS.count) disarm(skill, enemy);
        },
      );
    });
  },

  /** A dragon's breath over the two fullest rows; it may freeze. */
  [Skill.Skill_LongXi](skill) {
    const grid = CellManager.getInstance();
    const { cells, posY: y } = grid.getCells_LongXi();
    const damage = skill.getDamage(1);
    const odds = skill.getEffectValue(2, true);
    const dragon = EffecManager.getInstance().showEffect_ByType(EEffect_Type.LongXi, BREATH.appears, y);
    playSound('skill_26_1');
    battleClock.after(BREATH.in, () => {
      playSound('skill_26_2');
      // The dragon may have been removed during the inhaling; that skips only the movement, and
      // the hits below still happen. The tween needs its duration converted by `timeBySpeed`,
      // whereas `battleClock` takes game seconds.
      if (dragon?.isShow)
        tween(dragon.node.setPosition(BREATH.left, y)).to(timeBySpeed(BREATH.out), { x: BREATH.right }).start();
      shake('mid');
      // Both rows are hit at one moment, as the breath sets off, not cell by cell as it passes.
      grid.checkCellEnemysOneAction(cells, canBeReached, (enemy, cell) => {
        skill.hit(cell, damage);
        // The odds are tested first, so a skill that cannot freeze uses up no roll.
        if (odds > 0 && !enemy.data.isDie && chance.roll() * 1000 < odds) enemy.addBuff(EEnemy_Buff.Ice);
      });
    });
  },
};

/**
 * Hurts the enemies around a killed one. The amount is in hit points, so it goes straight to
 * `beAttack`; `skill.hit` would read it as per mille of the player's attack.
 */
function blastAround(cell: GameCell, amount: number): void {
  const grid = CellManager.getInstance();
  const damage = getDmgByFlagType(amount, EFlag_Type.Wind);
  const opt = { type: ILevelAnalyDamageType.heroSkill, flag: EFlag_Type.Wind, skillId: Skill.Skill_KillOne };
  EffecManager.getInstance().showEffect_ByType(EEffect_Type.MoshaAttack, cell.pos_X, cell.pos_Y, 3);
  battleClock.after(0.12, () => {
    shake('small');
    grid.checkCellEnemysOneAction(grid.getCellsByKillEnemyFlag(cell, false), canBeReached, (enemy) =>
      enemy.beAttack(damage, opt, null, EDamage_Direction.mind, EAttackType.WIND),
    );
  });
}

/** Bosses are disarmed only by the upgraded skill. */
function disarm(skill: HeroSkill, enemy: Occupant): void {
  const { data } = enemy;
  if (data.isDie || (data.isBoss() && skill.getEffectValue(5) <= 0)) return;
  // Slot 2 holds the odds, slot 3 the rounds and slot 4 the strength. All are raw, so boosts to
  // the skill raise its damage but not the disarming.
  if (doCheckEnemyDeBuffRandom(enemy, skill.getEffectValue(2, true), EEnemy_Buff.JiaoXie))
    enemy.addBuff(EEnemy_Buff.JiaoXie, skill.getEffectValue(3, true), [skill.getEffectValue(4, true)]);
}
