/*
 * Carries out the partner skills that throw something: targets are picked through `CellManager`,
 * `launch` flies the projectile, and damage or stuns follow on landing. Flight time is distance
 * times a `PACE` entry, and most delays run on `battleClock`, so picking a target and striking it
 * happen at different moments. Code that runs on landing therefore has to allow for enemies that
 * have died or moved since. Each effect takes its numbers from the numbered value slots of the
 * skill.
 */
import { timers } from '#engine';
import { GameData } from '#shell/data/GameData';
import { playSound, stopSound } from '#ui/audio';
import { battleClock } from '../../core/BattleClock.ts';
import { CellManager } from '../../core/CellManager.ts';
import type { GameCell } from '../../core/GameCell.ts';
import { doCheckEnemyDeBuffRandom } from '../../core/GameUtil.ts';
import type { Occupant } from '../../core/Occupant.ts';
import { timeBySpeed } from '../../core/SpeedManager.ts';
import { EEnemy_Buff } from '../../enemies/EnemyConst.ts';
import { EnemyManager } from '../../enemies/EnemyManager.ts';
import { shake } from '../../enemies/shake.ts';
import { EEffect_Type } from '../EEffect_Type.ts';
import { EffecManager } from '../EffecManager.ts';
import { EHero_SkillEffect as Skill } from '../HeroConsts.ts';
import { distance, handOf, launch, rumble } from './launch.ts';
import type { SkillEffects } from './skillEffects.ts';

/** Seconds that a partner takes aim. */
const AIM_SECONDS = 0.2;
/** Flight time in game seconds per unit of distance. */
const PACE = { meat: 0.5 / 800, ring: 0.5 / 600, missile: 1 / 600, wave: 0.5 / 550, mine: 1 / 800 } as const;

/** The fire ring: its hit radius in flight, and the times of its cuts and its explosion after landing. */
const RING = { reach: 150, spins: 1.7, cuts: 1.5, blast: 0.3 } as const;

const placeOf = (cell: GameCell): { x: number; y: number } => ({ x: cell.pos_X, y: cell.pos_Y });
/**
 * The ring of fire filters by this test, whereas cards and notes use `canBeattack`, so the two
 * groups may accept different enemies.
 */
const canBeReached = (enemy: Occupant): boolean => enemy.data.canBeAdditionAttack();

/** Skills that throw a projectile. */
export const thrownSkills: SkillEffects = {
  /** Throws meat at a random enemy, with a chance of a much stronger hit. */
  [Skill.skill_DunJi](skill) {
    // The target is fixed before the partner takes aim. With no enemy on the field the skill ends
    // here, without sound or projectile.
    const [cell] = CellManager.getInstance().getRandomCells_ForAttack(1);
    if (!cell) return;
    battleClock.after(AIM_SECONDS, () => {
      const from = handOf(skill.owner);
      const to = placeOf(cell);
      playSound('effect_magic');
      skill.owner.setSkillingDir(to.x > skill.owner.node.x);
      const land = (): void => {
        // The odds are per mille: 250 would double about a quarter of the throws. The draw is made
        // on landing, and skipped altogether when the odds are zero.
        const odds = skill.getEffectValue(2, true);
        const isDouble = odds > 0 && GameData.getInstance().currentData.getFinghtRandom(0, 1000) < odds;
        shake('small');
        skill.hit(cell, skill.getDamage(1) * (isDouble ? 2 : 1));
      };
      launch(2, { from, to, seconds: distance(from, to) * PACE.meat, land });
    });
  },

  /** Seven cards at a row. */
  [Skill.Skill_Qifa](skill) {
    const cells = CellManager.getInstance().getColumnCells_ForQifa(skill.getEffectValue(2) > 0);
    battleClock.after(AIM_SECONDS, () => {
      const from = handOf(skill.owner);
      // The flight to the middle card sets the time for all seven, so they land together and one
      // callback can deal the damage. A distance of 640 takes 0.4 seconds. The row must hold at
      // least four cells.
      const seconds = distance(from, placeOf(cells[3] as GameCell)) * PACE.meat;
      playSound('skill_xiaochou');
      for (const cell of cells) launch(5, { from, to: placeOf(cell), seconds });
      battleClock.after(seconds, () => {
        // The filter runs on landing, so it judges the enemies that stand in the row then, not
        // those present at the throw.
        CellManager.getInstance().checkCellEnemysOneAction(
          cells,
          (enemy) => enemy.data.canBeattack(),
          (_enemy, cell) => skill.hit(cell, skill.getDamage(1)),
        );
        shake('lit');
      });
    });
  },

  /** A missile that flies in an arc and hits four cells. */
  [Skill.Skill_Daodan](skill) {
    const { enemys, pos: to } = CellManager.getInstance().getCellsByDaodan();
    const { x, y } = skill.owner.node;
    // The arc bends 250 units to the left of targets on the right half and to the right of others,
    // 200 to 400 above them. The random height changes only the look: flight time comes from the
    // straight distance.
    const over = { x: to.x + (to.x > 0 ? -250 : 250), y: to.y + 200 + 200 * Math.random() };
    skill.owner.setSkillingDir(to.x > skill.owner.node.x);
    playSound('skill_jixie1');
    const explode = (): void => {
      playSound('skill_jixie2');
      EffecManager.getInstance().showEffect_ByType(EEffect_Type.Daodan, to.x, to.y);
      shake('small');
      battleClock.after(0.15, () => {
        for (const enemy of enemys) {
          // Enemies, not cells, are remembered, so one that moved is hit where it stands now. One
          // that has left the grid has no cell and takes no hit.
          if (enemy.cell) skill.hit(enemy.cell, skill.getDamage(1), undefined, true);
          const odds = skill.getEffectValue(2, true);
          // The hit comes first, so that an enemy it killed is neither rolled for nor stunned.
          if (odds > 0 && !enemy.data.isDie && doCheckEnemyDeBuffRandom(enemy, odds, EEnemy_Buff.Dizzy))
            enemy.addBuff(EEnemy_Buff.Dizzy, skill.getEffectValue(3, true));
        }
      });
    };
    launch(17, { from: { x, y }, to, over, seconds: distance({ x, y }, to) * PACE.missile, land: explode });
  },

  /** Two notes at the nearest enemies, which stun in the last rows. */
  [Skill.Skill_ZhongZhang](skill) {
    const cells = CellManager.getInstance().getColumnCells_ForZhongZhang();
    const { x, y } = skill.owner.node;
    const strike = (cell: GameCell): void => {
      // The enemy is held in a constant before the hit, so the stun below concerns the one that
      // was struck, even if the cell changes hands.
      const { enemy } = cell;
      if (!enemy?.data.canBeattack()) return;
      skill.hit(cell, skill.getDamage(1));
      // Row index 7 is the first where the upgraded notes stun; an enemy in row 6 is only hurt.
      // Bosses are exempt.
      if (skill.getEffectValue(2, true) > 0 && !enemy.data.isDie && !enemy.data.isBoss() && cell.index_Y >= 7)
        enemy.addBuff(EEnemy_Buff.Dizzy);
    };
    battleClock.after(AIM_SECONDS, () => {
      playSound('skill_shiren');
      for (const cell of cells) {
        const to = placeOf(cell);
        // Each note has its own flight time and strikes on its own landing: 550 units take half a
        // second.
        const seconds = distance({ x, y }, to) * PACE.wave;
        rumble('lit', seconds);
        launch(18, { from: { x, y }, to, seconds, land: () => strike(cell) });
      }
    });
  },

  /** Mines that explode when an enemy steps on them. */
  [Skill.Skill_Dilei](skill) {
    // Damage is fixed at the cast and stored in the mine, so later changes to the skill do not
    // alter mines already thrown.
    const damage = skill.getDamage(1);
    const { x, y } = skill.owner.node;
    playSound('skill_baopo1');
    for (const cell of CellManager.getInstance().getRandomCells_ForDilei(skill.getEffectValue(2, true))) {
      const to = placeOf(cell);
      const over = { x: (x + to.x) / 2, y: to.y + 200 + 200 * Math.random() };
      const land = (): void => {
        shake('lit');
        playSound('skill_baopo2');
        CellManager.getInstance().setCellDilei([cell], damage);
        // Half a second after landing, the field is checked for enemies on mines, so one already
        // standing on the cell sets it off without having to move.
        battleClock.after(0.5, () => EnemyManager.getInstance().checkCellDilei());
      };
      launch(21, { from: { x, y }, to, over, seconds: distance({ x, y }, to) * PACE.mine, land });
    }
  },

  /** A ring of fire: burns the enemies on its path, cuts the most crowded area, then hits the whole field. */
  [Skill.Skill_Fenghuolun](skill) {
    const grid = CellManager.getInstance();
    battleClock.after(0.15, () => {
      // Slots 1, 3 and 4 hold the damage of the path, of one cut and of the explosion; slot 2
      // holds the number of cuts.
      const [line, blow, blast] = [1, 3, 4].map((slot) => skill.getDamage(slot)) as [number, number, number];
      const blows = skill.getEffectValue(2, true);
      const from = handOf(skill.owner);
      const { lineCells, endCells } = grid.getCells_Fenghuolun(from);
      // The fifth cell of the crowded area is the landing point, so the area needs at least five
      // cells.
      const to = placeOf(endCells[4] as GameCell);
      const seconds = distance(from, to) * PACE.ring;
      const strike = (cells: readonly GameCell[], damage: number): void =>
        grid.checkCellEnemysOneAction(cells, canBeReached, (_enemy, cell) => skill.hit(cell, damage));

      playSound('skill_25_1');
      skill.owner.setSkillingDir(to.x > skill.owner.node.x);
      grid.checkCellEnemysOneAction(lineCells, canBeReached, (_enemy, cell) => {
        // The ring burns an enemy once it comes within 150 units. At a distance of 750 that is
        // after 600 units, or 0.5 seconds; anyone nearer than 150 burns at once. The cap keeps
        // burns from coming after the landing.
        const way = Math.max(0, distance(from, placeOf(cell)) - RING.reach);
        // `strike` applies the filter again, so an enemy that can no longer be hit when the ring
        // arrives is passed over.
        battleClock.after(Math.min(seconds, way * PACE.ring), () => strike([cell], line));
      });

      const explode = (): void => {
        stopSound('skill_25_2');
        playSound('skill_25_3');
        EffecManager.getInstance().showEffect_ByType(EEffect_Type.FengHuoLun3, to.x, to.y);
        battleClock.after(RING.blast, () => strike(grid.field, blast));
      };
      const land = (): void => {
        shake('mid');
        playSound('skill_25_2', true);
        // Not on the battle clock: the loop must also end when the battle is paused or left.
        timers.after(timeBySpeed(RING.spins), () => stopSound('skill_25_2'));
        // The cuts and the explosion are driven by this effect. If none is returned, the ring
        // deals no damage after landing.
        const ring = EffecManager.getInstance().showEffect_ByType(EEffect_Type.FengHuoLun2, to.x, to.y);
        ring?.setDuration(RING.spins);
        // The cuts share 1.5 seconds, so five come 0.3 seconds apart and end before the 1.7
        // seconds of spinning are over.
        ring?.setHitIntv(RING.cuts / blows);
        ring?.setTotalHit(blows);
        ring?.setHitFunc((index) => {
          shake('mid');
          strike(endCells, blow);
          // Only the last cut sets off the explosion, and only if the skill has damage for it.
          // Otherwise the timer above ends the sound.
          if (index === blows && blast > 0) explode();
        });
      };
      launch(25, { from, to, seconds, land });
    });
  },
};
