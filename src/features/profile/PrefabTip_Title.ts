/*
 * Fills the bubble for one title from its id and places it beside the given node. The wording of
 * the time span and the attributes comes from the title text helpers.
 */
import { bindView, type Node } from '#engine';
import { Language } from '#shell/text/Language';
import { showCopies } from '#ui/lists/showCopies';
import { BubblePanel } from '#ui/tips/BubblePanel';
import type { auto_PrefabTip_Title } from '#views';

import { TitleManager } from './TitleManager.ts';
import { titleAttributes, titleSpan } from './titleTexts.ts';

/** A bubble with a title's duration, source and attributes. */
export class PrefabTip_Title extends BubblePanel {
  override onUIOpen({ titleId, target }: { titleId: number; target: Node }): void {
    const view = bindView<auto_PrefabTip_Title>(this.node);
    const title = TitleManager.getInstance().getTitleInfoByTitleId(titleId);
    // An id without a title closes the bubble before anything is filled in.
    if (!title) {
      this.closeSelf();
      return;
    }
    const [name, span] = titleSpan(title, true);
    this.setSpriteFrame(view.icon_title, title.icon);
    this.setText(view.lb_timeName, name);
    this.setText(view.lb_time, span);
    this.setText(view.lb_getWay, title.c.getWayDesc);
    // Makes one line per attribute from the attr node, each with a translated name and its value.
    showCopies(view.attr, titleAttributes(title), (line, [attrStr, value]) => {
      this.setText(line.child('lb_name'), Language.getStrByStr('{attrStr}: ', { attrStr }));
      this.setText(line.child('lb_value'), value);
    });
    // Comes last, when the bubble's content is complete.
    this.openBeside(target);
  }
}
