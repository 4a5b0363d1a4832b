import type { List, RemovalStyle } from '#engine';
import { type ItemRender, ListDelegate } from './ListDelegate.ts';

export enum TopOrBottomType {
  None = 1,
  Top = 2,
  Bottom = 3,
}

interface ListOptions {
  topOrBottom?: TopOrBottomType;
  /** Used when `topOrBottom` is `None`. */
  scrollTo?: { listId: number; timeInSecond?: number; offset?: number };
  selectedMode?: List['select'];
  multNum?: number;
  resetSelected?: boolean;
  /** With 'page' the list snaps to whole rows, one at a time. */
  slideType?: 'normal' | 'page';
  pageChangeFunc?: (page: number) => void;
  pageDistance?: List['pageDistance'];
  selectedFun?: List['onSelect'];
  selectMaxWarningFun?: List['onLimit'];
  defaultSelected?: number | readonly number[];
  /** Rows to remove one after the other, with an animation, before the list is filled. */
  delIndexes?: readonly number[];
  showDelType?: RemovalStyle;
}

/**
 * Fills a list with records, each rendered by a component of the given class. A list keeps the first class that it is
 * given.
 */
export function refreshList<T>(
  list: List,
  records: readonly T[],
  type?: ItemRender<T> | null,
  options: ListOptions = {},
): void {
  const { selectedMode, multNum, resetSelected, slideType, pageChangeFunc, pageDistance } = options;
  if (selectedMode) list.select = selectedMode;
  if (selectedMode === 'multiple' && multNum !== undefined) list.limit = multNum;
  if (resetSelected) list.resetSelection();
  if (slideType) list.paged = slideType === 'page';
  if (pageDistance !== undefined) list.pageDistance = pageDistance;
  if (pageChangeFunc) list.onPage = pageChangeFunc;

  let delegate = list.node.get(ListDelegate<T>);
  if (!delegate) {
    if (!type) {
      console.error('has no itemRender');
      return;
    }
    delegate = list.node.addComponent(ListDelegate<T>);
    delegate.setItemRender(list, type);
    if (options.selectedFun) delegate.selectedFun = options.selectedFun;
    if (options.selectMaxWarningFun) delegate.selectMaxWarningFun = options.selectMaxWarningFun;
  }
  const { delIndexes = [] } = options;
  const removeNext = (at: number): void => {
    const index = delIndexes[at];
    if (index === undefined) fill(list, delegate, records, options);
    else list.remove(index, () => removeNext(at + 1), options.showDelType);
  };
  removeNext(0);
}

function fill<T>(list: List, delegate: ListDelegate<T>, records: readonly T[], options: ListOptions): void {
  const { topOrBottom = TopOrBottomType.None, scrollTo, defaultSelected = [] } = options;
  delegate.DataArray = records;
  list.count = records.length;
  if (topOrBottom === TopOrBottomType.Top) list.scrollTo(0);
  else if (topOrBottom === TopOrBottomType.Bottom) list.scrollTo(records.length - 1);
  else if (scrollTo) list.scrollTo(scrollTo.listId, scrollTo.timeInSecond ?? 0.5, scrollTo.offset);
  if (list.select === 'none') return;
  for (const index of [defaultSelected].flat()) if (index < records.length) list.selected = index;
}
