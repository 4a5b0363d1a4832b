/*
 * Fills a bubble with the name and description of a bonus and places it beside the node that the
 * caller passes as `target`.
 */
import { bindView, type Node } from '#engine';
import { Language } from '#shell/text/Language';
import { BubblePanel } from '#ui/tips/BubblePanel';
import type { auto_PrefabTip_BonusDesc } from '#views';

interface BonusDesc {
  desc: string;
  name: string;
  target: Node;
}

/** The description of a bonus, in a bubble beside its icon. */
export class PrefabTip_BonusDesc extends BubblePanel {
  private view!: auto_PrefabTip_BonusDesc;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ desc, name, target }: BonusDesc): void {
    const { lb_name, rt_desc } = this.view;
    this.setText(lb_name, Language.getStrByStr(name));
    // `desc` is shown as passed, so the caller must supply finished rich text.
    this.setRichText(rt_desc, desc);
    this.openBeside(target);
  }
}
