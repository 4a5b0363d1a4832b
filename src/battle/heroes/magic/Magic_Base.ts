import { Component } from '#engine';
import { playSound } from '#ui/audio';
import type { GameCell } from '../../core/GameCell.ts';
import { shake } from '../../enemies/shake.ts';
import { EMagic_Type } from './EMagic_Type.ts';
import type { Strike } from './strikes.ts';

/** What is heard when a magic begins and when it strikes, and how the ground shakes then. */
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
/** Volleys set off dozens: shortest time between two beginnings that are heard, in milliseconds. */
const START_GAP = 150;

/** A magic on its way to a cell. It strikes once, in fixed steps, whoever watches; then it is kept for the next time. */
export abstract class Magic_Base extends Component {
  /** Strikes the ground itself, whoever stands there; otherwise it needs somebody whom it can hurt. */
  onGround = false;

  type: EMagic_Type = EMagic_Type.LIGHTNING;
  tagertCell: GameCell | null = null;
  /** The blow; none once it has fallen. */
  attackFun: Strike | null = null;
  /** Takes it back at its end; given by whoever made it. */
  giveBack: (magic: Magic_Base) => void = () => {};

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
