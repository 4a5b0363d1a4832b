/*
 * Lets the player rearrange the altar's seats before anything is sent. Opening copies the current
 * seating, taps on rows arrive as events and change the copy in `choose`, and `confirm` sends it
 * in one request. The panel closes only when that request calls back.
 */
import { bindView, List } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { EMPTY } from '#shell/rules/beastGrowth';
import { toast } from '#shell/toast';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_BeastSellectUpTip } from '#views';
import type { BeastInfo } from './BeastInfo.ts';
import { BeastManager } from './BeastManager.ts';
import { PrefabUI_BeastSellectItem } from './PrefabUI_BeastSellectItem.ts';

/** Edits the altar's seating on a copy, which is sent when the player confirms. */
export class PrefabUI_BeastSellectUpTip extends UIBase {
  private view!: auto_PrefabUI_BeastSellectUpTip;
  private infos: BeastInfo[] = [];
  /** For each seat: -1 locked, 0 empty, otherwise the beast's id. */
  private site: number[] = [];

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.list.render = (row, i) => {
      const info = this.infos[i];
      const { site } = this;
      if (info) row.get(PrefabUI_BeastSellectItem)?.refreshView(info, site.includes(info.id), site.includes(EMPTY));
    };
  }

  override onUIOpen(): void {
    // Copied so that `choose` doesn't alter the manager's own array; closing without confirming
    // simply drops the edits.
    this.site = [...BeastManager.getInstance().alterInfo.site];
    this.infos = BeastManager.getInstance().getActiveList();
    this.view.lb_none.active = this.infos.length === 0;
    this.initEvent(GameEvent.EVENT_BEAST_UP_SELLECT, this.choose);
    this.onTapEvent(this.view.btnOK, this.confirm);
    this.list.count = this.infos.length;
  }

  private get list(): List {
    return this.view.list.get(List) as List;
  }

  /** Unseats a seated beast, or puts an unseated one on the first empty seat. */
  private choose(id: number): void {
    const { site } = this;
    const seat = site.indexOf(id);
    const empty = site.indexOf(EMPTY);
    // From [7, 0, -1], choosing 7 gives [0, 0, -1] and choosing 9 gives [7, 9, -1]. From [7, 8,
    // -1], choosing 9 only shows the message, as a locked seat is never filled.
    if (seat >= 0) site[seat] = EMPTY;
    else if (empty >= 0) site[empty] = id;
    else toast('上阵已满');
    // The number of rows stays the same; setting it again is how the rows get to show the changed
    // seating.
    this.list.count = this.infos.length;
  }

  private confirm(): void {
    // Locked seats are dropped, but empty ones are sent too, so that unseating takes effect.
    // Positions are taken before the filtering: [-1, 7, 0] yields beasts [7, 0] at positions [1,
    // 2].
    const seats = this.site.flatMap((beast, position) => (beast >= EMPTY ? { beast, position } : []));
    BeastManager.getInstance().reqAltarSite(
      seats.map(({ beast }) => beast),
      seats.map(({ position }) => position),
      () => this.closeSelf(),
    );
  }
}
