import { readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { bundles, director, files, instantiate, Node, type Prefab, timers, tweens } from '#engine';
import { battleSources } from '#shell/data/battleSources';
import { fill } from '#shell/events/hooks';
import '#engine/components';
import { EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import '#shell/data/components';
import '#ui/components';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { audioManager } from '#ui/audio';
import { battleClock, STEP } from '../core/BattleClock.ts';
import { CellManager } from '../core/CellManager.ts';
import { chance } from '../core/chance.ts';
import '../core/components.ts';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import type { GameCell } from '../core/GameCell.ts';
import { GameControl } from '../core/GameControl.ts';
import { GameControlConst } from '../core/GameControlConst.ts';
import { GameManager } from '../core/GameManager.ts';
import '../heroes/components.ts';
import '../hud/components.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { BulletManager } from '../heroes/BulletManager.ts';
import type { Hero } from '../heroes/Hero.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import '../levels/registerModes.ts';
import './components.ts';
import { EnemyManager } from './EnemyManager.ts';

const build = fileURLToPath(new URL('../../../build/', import.meta.url));

/** Loads the compiled tables and battle prefabs. Call it once per test file. */
export async function loadBattle(): Promise<void> {
  files.source = { read: (address) => readFile(build + address) };
  audioManager.MuteSound(true);
  fill(battleSources, { bulletInfo: (id) => BulletManager.getInstance().data_all.getBulletInfo(id) });
  await LoaderManager.getInstance().loadConf();
  await LoaderManager.getInstance().loadAllRes();
  for (const manager of [BulletManager, HeroManager, BonusManager]) manager.getInstance().parseConf();
  const scene = await (await bundles.load('gameResource')).load<Prefab>('scenes/Scene_MainGame');
  // Only the battlefield, without the battle loop and the interface.
  director.run((instantiate(scene).find('rootZone') as Node).detach());
}

/** A battle in which tests place the monsters by hand. Time passes in fixed steps, and nothing is drawn. */
export class TestField {
  readonly grid = CellManager.getInstance();
  readonly enemies = EnemyManager.getInstance();
  readonly control = GameControl.getInstance();
  readonly level = LevelManager.getInstance();

  constructor(seed = 1) {
    new Node('game').addComponent(GameManager).clearAll();
    timers.clear();
    tweens.clear();
    chance.seed(seed);
    this.level.gameType = EGame_StageType.NORMAL;
    GameData.getInstance().changeData(EGame_StageType.NORMAL);
    GameData.getInstance().resetBulletInfo();
    // No turn runs by itself until a test starts one.
    this.control.step = EGameControl_Step.BONUS;
  }

  cell(column: number, row: number): GameCell {
    return this.grid.getCellByIndex(column, row) as GameCell;
  }

  /** Adds the main hero, by default with more hit points than any test takes. */
  addHero(hp = 1_000_000): Hero {
    const hero = HeroManager.getInstance().newMainHero();
    hero.data.resetHp(hp, hp);
    return hero;
  }

  /** Runs `seconds` of game time. */
  play(seconds: number): void {
    for (let left = Math.round(seconds / STEP); left > 0; left--) {
      battleClock.advance();
      this.control.mUpdate(STEP);
    }
  }

  /** Runs one scroll and its arrival effects. Returns the duration of those. */
  scroll(): number {
    this.enemies.startMove();
    for (let step = 1; step <= GameControlConst.MOVE_JUMP_FRAME; step++) {
      battleClock.advance();
      this.enemies.updateMoveEnemy(step);
    }
    const seconds = this.enemies.endMoveEnemy();
    this.play(seconds + STEP);
    return seconds;
  }

  /** The field as text, a row a line: ids of occupants, "." for free cells. */
  toString(): string {
    const rows = this.grid.cells.slice(0, 9);
    return rows.map((row) => row.map(({ enemy }) => enemy?.data.id ?? '.').join(' ')).join('\n');
  }
}
