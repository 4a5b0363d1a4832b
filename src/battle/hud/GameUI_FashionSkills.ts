/*
 * Keeps the list of equipped fashion skills in step with their charges. Events call refreshView,
 * which sorts the skills and marks the list stale; update then redraws it at most once a frame,
 * and each row reads its skill by index.
 */
import { Component, List } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { FashionSkillManager } from '../heroes/FashionSkillManager.ts';
import { GameUI_FashionSkillItem } from './GameUI_FashionSkillItem.ts';

/** The list of this run's fashion skills, the most charged first. */
export class GameUI_FashionSkills extends Component {
  /** A volley changes the charges many times a frame; the list is redrawn once. */
  private isStale = true;

  override onEnable(): void {
    const list = this.node.get(List) as List;
    list.render = (row, i) => this.updateItem(row.get(GameUI_FashionSkillItem), i);
    eventer.on(GameEvent.EVENT_RESETE_FIGHTEQUIPFASHIONSKILLS, this.refreshView, this);
    eventer.on(GameEvent.EVENT_RESETE_FIGHTESKILL, this.refreshView, this);
    this.refreshView();
  }

  override onDisable(): void {
    // Pairs with onEnable, which subscribes again each time, so listeners don't pile up.
    eventer.offTarget(this);
  }

  override update(): void {
    if (!this.isStale) return;
    this.isStale = false;
    (this.node.get(List) as List).count = FashionSkillManager.getInstance().equipSkills.length;
  }

  refreshView(): void {
    // Sorts the manager's shared list, on whose order the row indexes depend.
    FashionSkillManager.getInstance().sortByCharge();
    this.isStale = true;
  }

  private updateItem(item: GameUI_FashionSkillItem | null, index: number): void {
    // A row whose index has no skill is left untouched.
    const skill = FashionSkillManager.getInstance().equipSkills[index];
    if (skill) item?.refreshView(skill);
  }
}
