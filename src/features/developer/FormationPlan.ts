import type { FlashStep } from '#battle/enemies/Enemy_SceneItem_FlashStone';
import { EnemyConst } from '#battle/enemies/EnemyConst';
import { BOSS_CODE } from '#battle/levels/LevelData_Tower';
import type { EndlessTowerFormationRow, Placed } from '#shell/tables/EndlessTowerFormationJson';

const { ENEMY_ID_FLASHSTONE, ENEMY_ID_STONEWALL } = EnemyConst;

/** The editor's tools other than monsters, by their codes. */
export const Tool = {
  BOSS: BOSS_CODE,
  FLASH: ENEMY_ID_FLASHSTONE,
  WALL: ENEMY_ID_STONEWALL,
  STONE: EnemyConst.ENEMY_ID_STATICSTONE,
  FOG: 1000,
  /** Makes a monster the one that the floor's card shows. */
  MAIN: 10000,
  /** Marks the cell that auto battle aims at. */
  AUTO: 20000,
} as const;

const COLUMNS = 7;
const GROUPS = [4, 3, 2, 1];

interface Occupant {
  code: number;
  cell: number;
  hits: number;
}

const isMonster = (code: number): boolean => code > 0 && code < BOSS_CODE;

/** The 3 x 3 cells of a boss, given the middle one. */
const blockOf = (middle: number): number[] =>
  [-COLUMNS, 0, COLUMNS].flatMap((row) => [-1, 0, 1].map((column) => middle + row + column));

/** A tower formation that is being edited. */
export class FormationPlan {
  /** Monsters and stones in the order in which they were placed. */
  private occupants: Occupant[] = [];
  /** Positions of each teleporting stone, by its number. */
  private flash = new Map<number, FlashStep[]>();
  private freeGroups = [...GROUPS];
  private group = 1;
  private fog: number[] = [];

  /** The boss's middle cell; -1 without a boss. */
  bossCell = -1;
  /** The monster that the floor's card shows; its cell is -1 without one. */
  main = { id: 0, cell: -1 };
  /** The cell that auto battle aims at; 0 for none. */
  autoPos = 0;

  get cloud(): readonly number[] {
    return this.fog;
  }

  /** Hit points of the next wall, and whether the next position of a teleporting stone is visible. */
  hits = 10;
  shows: 0 | 1 = 1;

  /** The occupant of a cell. */
  at(cell: number): Occupant | undefined {
    return this.occupants.find((one) => one.cell === cell);
  }

  /** The teleporting stone that visits a cell, and which of its positions that is, counted from 1. */
  flashAt(cell: number): { group: number; place: number; shows: number } | undefined {
    for (const [group, steps] of this.flash) {
      const index = steps.findIndex(([at]) => at === cell);
      if (index >= 0) return { group, place: index + 1, shows: steps[index]?.[1] ?? 1 };
    }
    return undefined;
  }

  isBoss(cell: number): boolean {
    return this.bossCell >= 0 && blockOf(this.bossCell).includes(cell);
  }

  /** Starts a new teleporting stone; further positions belong to it. */
  startFlash(): void {
    this.group = this.freeGroups.pop() ?? Math.max(GROUPS.length, this.group, ...this.flash.keys()) + 1;
  }

  /** Applies a tool to a cell. */
  use(tool: number, cell: number): void {
    if (tool === Tool.MAIN) this.chooseMain(cell);
    else if (tool === Tool.AUTO) this.autoPos = this.autoPos === cell ? 0 : cell;
    else if (tool === Tool.FOG) this.fog = toggled(this.fog, cell);
    else if (tool === Tool.BOSS) this.moveBoss(cell);
    else if (!this.isBoss(cell)) this.lay(tool, cell);
  }

  private chooseMain(cell: number): void {
    const code = this.at(cell)?.code ?? 0;
    if (isMonster(code)) this.main = { id: code, cell };
  }

  private moveBoss(cell: number): void {
    const block = blockOf(cell);
    const isOverlapping = block.some((one) => this.isBoss(one));
    this.bossCell = isOverlapping ? -1 : cell;
    if (!isOverlapping) for (const one of block) this.removeByIndex(one);
  }

  private lay(code: number, cell: number): void {
    const before = this.flashAt(cell) ? Tool.FLASH : this.at(cell)?.code;
    this.removeByIndex(cell);
    if (code === before || (code === Tool.FLASH && before !== undefined)) return;
    if (code !== Tool.FLASH) {
      this.occupants.push({ code, cell, hits: code === Tool.WALL ? this.hits : 0 });
      return;
    }
    this.freeGroups = this.freeGroups.filter((group) => group !== this.group);
    this.flash.set(this.group, [...(this.flash.get(this.group) ?? []), [cell, this.shows]]);
  }

  /** Removing a teleporting stone removes all its positions. */
  private removeByIndex(cell: number): void {
    const group = this.flashAt(cell)?.group;
    if (group !== undefined) {
      this.flash.delete(group);
      this.freeGroups.push(group);
    }
    this.occupants = this.occupants.filter((one) => one.cell !== cell);
    if (this.main.cell === cell) this.main = { id: 0, cell: -1 };
  }

  /** The formation in the format of the table. */
  get posArr(): Placed[] {
    const boss: Placed[] = this.bossCell < 0 ? [] : [[BOSS_CODE, this.bossCell]];
    const standing = this.occupants.map(
      ({ code, cell, hits }): Placed => (hits > 0 ? [code, cell, hits] : [code, cell]),
    );
    const moving = [...this.flash]
      .sort(([a], [b]) => a - b)
      .map(([, steps]): Placed => [Tool.FLASH, steps[0]?.[0] ?? 0, steps as [number, number][]]);
    return [...boss, ...standing, ...moving];
  }

  /** Loads a row of the table and returns the last tool that was applied. */
  read({ posArr, cloud, mainId, autoPos }: EndlessTowerFormationRow, tool: number): number {
    let last = tool;
    const use = (code: number, cell: number): void => {
      last = code;
      this.use(code, cell);
    };
    for (const [code, cell, more] of posArr) {
      if (code === Tool.FLASH) {
        this.startFlash();
        for (const [at, shown] of more as [number, 0 | 1][]) {
          this.shows = shown;
          use(code, at);
        }
      } else if (code === Tool.WALL || code === Tool.STONE || code <= BOSS_CODE) {
        if (code === Tool.WALL) this.hits = Number(more) || 0;
        use(code, cell);
      }
    }
    for (const cell of cloud) use(Tool.FOG, cell);
    const main = this.occupants.findLast(({ code }) => code === mainId);
    if (main) use(Tool.MAIN, main.cell);
    if (autoPos !== 0) use(Tool.AUTO, autoPos);
    return last;
  }
}

const toggled = (list: readonly number[], one: number): number[] =>
  list.includes(one) ? list.filter((other) => other !== one) : [...list, one];
