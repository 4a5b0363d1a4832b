import { Component, List } from '#engine';
import type { ListItemRender } from './ListItemRender.ts';

export type ItemRender<T> = new () => ListItemRender<T>;

/** Keeps the records that a list shows, beside it, and has each drawn by a row. */
export class ListDelegate<T = unknown> extends Component {
  private records: readonly T[] = [];

  get DataArray(): readonly T[] {
    return this.records;
  }

  set DataArray(records: readonly T[]) {
    this.records = records;
  }

  set selectedFun(callback: List['onSelect']) {
    this.list.onSelect = callback;
  }

  set selectMaxWarningFun(callback: List['onLimit']) {
    this.list.onLimit = callback;
  }

  setItemRender(list: List, type: ItemRender<T>): void {
    list.render = (row, index) => {
      const record = this.records[index];
      if (record !== undefined) row.getOrAdd(type).onBaseRender(record);
    };
  }

  private get list(): List {
    return this.node.get(List) as List;
  }
}
