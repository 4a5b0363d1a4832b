/*
 * Shows a rules text and, below it, a row for each prize with its chance. The caller passes raw
 * weights, which are turned into percentages here. Rows are kept between openings and reused, and
 * the card is fitted last, when the text and the rows are in place.
 */
import { bindView, instantiate, ScrollView } from '#engine';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_RuleOdds } from '#views';
import { UIBase } from '../panels/UIBase.ts';
import { ItemComponent } from '../widgets/ItemComponent.ts';
import { fitScroll } from './fitCard.ts';

type Drop = readonly [id: number, count: number, weight: number];

/** The rules of a draw, with its prizes and their odds. */
export class PrefabTip_RuleOdds extends UIBase {
  override onUIOpen({ txt, dropWeight = [] }: { txt: string; dropWeight?: readonly Drop[] }): void {
    const { rt_rule, nd_odds, nd_items, sc_rule, Panel } = bindView<auto_PrefabTip_RuleOdds>(this.node);
    this.setRichText(rt_rule, Language.getStrByStr(txt));
    nd_odds.active = dropWeight.length > 0;
    // Weights are relative and need no fixed sum: weights 1, 3 and 6 total 10 and show as 10.00%,
    // 30.00% and 60.00%.
    const total = dropWeight.reduce((sum, [, , weight]) => sum + weight, 0);
    const [template] = nd_items.children;
    // Rows are added until there are enough, never removed; the first child serves as the model.
    while (template && nd_items.children.length < dropWeight.length) nd_items.add(instantiate(template));
    nd_items.children.forEach((row, i) => {
      const drop = dropWeight[i];
      // Rows left over from a longer list are hidden, and hidden ones are shown again when needed.
      row.active = drop !== undefined;
      if (!drop) return;
      const [id, num, weight] = drop;
      row.find('ItemIcon')?.get(ItemComponent)?.show({ id, num });
      this.setText(row.find('lb_odds'), `${((100 * weight) / total).toFixed(2)}%`);
    });
    fitScroll(Panel, sc_rule, [400, 1150]);
    sc_rule.get(ScrollView)?.scrollTo({ y: 0 }, 0);
  }
}
