import { bindView } from '#engine';
import type { DanceDrawRow } from '#shell/tables/DanceDrawJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { Language } from '#shell/text/Language';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { showCopies } from '#ui/lists/showCopies';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_WuhuiRuleItem } from '#views';

/** A row without `floor` shows the text of the rules. */
export interface RuleRow {
  floor?: DanceDrawRow;
  isCurrent?: boolean;
}

/** Heights of the rules text, of a floor's frame around its prizes, and of one line of prizes. */
const [TEXT, AROUND, LINE] = [640, 78, 98];
const COLUMNS = 6;

/** The prizes of a floor, summed per item. */
function prizesOf({ reward }: DanceDrawRow): ItemCount[] {
  const counts = new Map<number, number>();
  for (const [id, count] of reward.flat()) counts.set(id, (counts.get(id) ?? 0) + count);
  return [...counts];
}

/** A row of the rules of the ball's draw. */
export class PrefabUI_WuhuiRuleItem extends ListItemRender<RuleRow> {
  static heightOf({ floor }: RuleRow): number {
    return floor ? AROUND + LINE * Math.ceil(prizesOf(floor).length / COLUMNS) : TEXT;
  }

  protected override onRender({ floor, isCurrent = false }: RuleRow): void {
    const { nd_str, nd_items, nd_rewards, lb_lv, lb_dqsz } = bindView<auto_PrefabUI_WuhuiRuleItem>(this.node);
    const { height } = this.node;
    for (const part of [nd_str, nd_items]) part.setPosition(0, height / 2);
    nd_items.height = height;
    nd_str.active = !floor;
    nd_items.active = floor !== undefined;
    if (!floor) return;
    this.setText(lb_lv, Language.getStrByStr('第{num}层', { num: floor.lv }));
    lb_dqsz.active = isCurrent;
    const [first] = nd_rewards.children;
    if (first) {
      showCopies(first, prizesOf(floor), (cell, [id, num]) => {
        cell.get(ItemComponent)?.show({ id, num });
      });
    }
  }
}
