/*
 * Shows one translated rich text in a card whose height is fitted after the text is set, then
 * returns the scroll view to the top in case an earlier reading left it lower.
 */
import { bindView, ScrollView } from '#engine';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_Rule } from '#views';
import { UIBase } from '../panels/UIBase.ts';
import { fitScroll } from './fitCard.ts';

/** The rules of a feature. */
export class PrefabTip_Rule extends UIBase {
  override onUIOpen({ txt }: { txt: string }): void {
    const { rt_rule, sc_rule, Panel } = bindView<auto_PrefabTip_Rule>(this.node);
    this.setRichText(rt_rule, Language.getStrByStr(txt));
    fitScroll(Panel, sc_rule, [400, 1000]);
    sc_rule.get(ScrollView)?.scrollTo({ y: 0 }, 0);
  }
}
