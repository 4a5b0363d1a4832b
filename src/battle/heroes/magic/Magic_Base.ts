import { Component } from '#engine';
import { playSound } from '#ui/audio';
import type { GameCell } from '../../core/GameCell.ts';
import { shake } from '../../enemies/shake.ts';
import { EMagic_Type } from './EMagic_Type.ts';
import type { Strike } from './strikes.ts';

/** The sounds of each magic at its start and at its hit, and the screen shake at the hit. */
const SHOWS: Partial<Record<EMagic_Type, { start?: string; strike?: string; shake?: 'max' | 'small' }>> = {
  [EMagic_Type.LIGHTNING]: { start: 'effect_lightning' },
  [EMagic_Type.ARROW]: { start: 'effect_arrow' },
  [EMagic_Type.FIRE]: { start: 'effect_fire' },
  [EMagic_Type.ICE]: { strike: 'lianjibinxue' },
  [EMagic_Type.Stone]: { strike: 'skill_yeren', shake: 'small' },
  [EMagic_Type.Stone2]: { strike: 'skill_yeren', shake: 'small' },
  [EMagic_Type.Baozhatu]: { strike: 'skill_huoyan', shake: 'max' },
  [EMagic_Type.Huiling]: { start: 'skill_24_1', strike: 'skill_24_2', shake: 'max' },
};
/** Minimum interval between two start sounds in milliseconds, as a volley triggers dozens. */
const START_GAP = 150;

/** A magic aimed at a cell. It hits once, timed in fixed steps regardless of rendering, and returns to its pool. */
export abstract class Magic_Base extends Component {
  /** Whether it also hits an empty cell. Otherwise it needs an occupant that can take damage. */
  onGround = false;

  type: EMagic_Type = EMagic_Type.LIGHTNING;
  tagertCell: GameCell | null = null;
  /** Deals the damage; null after the hit. */
  attackFun: Strike | null = null;
  /** Returns the magic to its pool. Set by its creator. */
  recycle: (magic: Magic_Base) => void = () => {};

  /** One fixed step. */
  abstract mUpdate(): void;

  begin(cell: GameCell): void {
    const { start } = SHOWS[this.type] ?? {};
    if (start) playSound(start, false, START_GAP);
    this.tagertCell = cell;
    this.node.setPosition(cell.pos_X, cell.pos_Y);
  }

  protected attack(): void {
    const show = SHOWS[this.type];
    if (show?.strike) playSound(show.strike);
    if (show?.shake) shake(show.shake);
    const { tagertCell: cell, attackFun } = this;
    if (!cell || !attackFun || !(this.onGround || cell.enemy?.data.canBeAdditionAttack())) return;
    this.attackFun = null;
    attackFun(cell);
  }
}
