import { Component, List } from '#engine';
import type { ListItemRender } from './ListItemRender.ts';

export type ItemRender<T> = new () => ListItemRender<T>;

/** Sits on a list's node. Stores the list's records and has each one rendered by a row component. */
export class ListDelegate<T = unknown> extends Component {
  DataArray: readonly T[] = [];
  private onSelected: List['onSelect'] = null;
  private onSelectedMax: List['onLimit'] = null;

  set selectedFun(callback: List['onSelect']) {
    this.onSelected = callback;
    this.list.onSelect = (...selection) => this.selected(...selection);
  }

  set selectMaxWarningFun(callback: List['onLimit']) {
    this.onSelectedMax = callback;
    this.list.onLimit = () => this.selectedMax();
  }

  selected(...selection: Parameters<NonNullable<List['onSelect']>>): void {
    this.onSelected?.(...selection);
  }

  /** The player tried to select more rows than the limit allows. */
  selectedMax(): void {
    this.onSelectedMax?.();
  }

  setItemRender(list: List, type: ItemRender<T>): void {
    list.render = (row, index) => {
      const record = this.DataArray[index];
      if (record !== undefined) row.getOrAdd(type).onBaseRender(record);
    };
  }

  private get list(): List {
    return this.node.get(List) as List;
  }
}
