import { List, type Node } from '#engine';
import { refreshList } from '#ui/lists/refreshList';
import { isReached, type LadderStep } from './LadderStep.ts';
import type { StepRow } from './StepRow.ts';

/** Rows kept in view above the last reached step. */
const ROWS_ABOVE = 2;

interface LadderView {
  btn_buy: Node;
  /** The mark that the pass is bought. */
  nd_got: Node;
  sc_steps: Node;
}

/** Draws the state of the pass and the steps of a reward ladder, scrolled to the last reached step. */
export function drawLadder<Step extends LadderStep>(
  { btn_buy, nd_got, sc_steps }: LadderView,
  steps: readonly Step[],
  row: new () => StepRow<Step>,
): void {
  nd_got.active = steps[0]?.isBuy ?? false;
  btn_buy.active = !nd_got.active;
  const rows = steps.map((step, i) => ({ step, previous: steps[i - 1], next: steps[i + 1] }));
  const listId = Math.max(0, steps.findLastIndex(isReached) - ROWS_ABOVE);
  refreshList(sc_steps.get(List) as List, rows, row, { scrollTo: { listId, timeInSecond: 0 } });
}
