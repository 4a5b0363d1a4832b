/*
 * Lists the treasure maps that the player holds and shows the adventure that the selected map
 * leads to. Opening reads the maps into an array, then sizes the list from it, so a row's index is
 * also the index of its map. The selection handler looks up the adventure, draws its details and
 * sends its id and the map's id by event. Rows take their selection mark from the list, not from
 * the map data.
 */
import { bindView, List } from '#engine';
import type { ItemData } from '#shell/data/ItemData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { adventureOfMap } from '#shell/rules/exploration';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_ExploreCreateSpecialPanel } from '#views';
import { drawPreview } from './drawPreview.ts';
import { heldMaps } from './heldMaps.ts';
import { PrefabUI_ExploreUseItem } from './PrefabUI_ExploreUseItem.ts';

/** Chooses a secret adventure by one of the treasure maps that the player holds. */
export class PrefabUI_ExploreCreateSpecialPanel extends UIBase {
  private view!: auto_PrefabUI_ExploreCreateSpecialPanel;
  private list!: List;
  private maps: ItemData[] = [];

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.list = this.view.useItemList.get(List) as List;
    this.list.render = (row, index) => {
      const map = this.maps[index];
      const item = row.get(PrefabUI_ExploreUseItem);
      // An index without a map leaves the row's contents as they were; only the selection mark is
      // updated.
      if (map) item?.onBaseRender(map);
      item?.setSelected(this.list.selected === index);
    };
    this.list.onSelect = (_row, index) => this.useItemListItemSelected(index);
  }

  override onUIOpen({ goToDaily }: { goToDaily?: () => void } = {}): void {
    const { nd_empty, nd_hasItem, btn_goGet } = this.view;
    this.onTapEvent(btn_goGet, () => goToDaily?.());
    this.maps = heldMaps();
    const hasMaps = this.maps.length > 0;
    nd_empty.active = !hasMaps;
    nd_hasItem.active = hasMaps;
    this.list.resetSelection();
    this.list.count = this.maps.length;
    if (hasMaps) {
      this.list.scrollTo(0);
      // Runs only with at least one map, so index 0 exists. With none, the event in the other
      // branch carries false, where a drawn adventure sends true.
      this.list.selected = 0;
    } else eventer.emit(GameEvent.EVENT_HIDE_EXPLORE_CREATE_PANEL_BOTTOM, false);
  }

  protected override doUIclose(): void {
    this.list.resetSelection();
  }

  private useItemListItemSelected(index: number): void {
    const map = this.maps[index]?.c;
    const adventure = map && adventureOfMap(map);
    // Returning here keeps the details drawn earlier and sends no ids.
    if (!adventure) return;
    const { view } = this;
    // Redraws the rows so that the mark moves from the old row to the new one.
    this.list.refresh();
    this.setText(view.lb_useItemName, Language.getStrByStr(adventure.name));
    this.setSpriteFrame(view.icon_equip, `explore_random_equip_${map.special2}`);
    drawPreview(this, view, adventure.needTime);
    eventer.emit(GameEvent.EVENT_UPDATE_EXPLORE_ID, adventure.id, map.id);
    eventer.emit(GameEvent.EVENT_HIDE_EXPLORE_CREATE_PANEL_BOTTOM, true);
  }
}
