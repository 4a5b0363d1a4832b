import { bindView } from '#engine';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_ExploreJiaSu } from '#views';

interface Question {
  /** The texts of the question and of the cost. */
  text1: string;
  text2: string;
  yesCallback?(): void;
  noCallback?(): void;
}

/** Asks whether to spend vouchers to finish an adventure at once. */
export class PrefabUI_ExploreJiaSu extends UIBase {
  override onUIOpen({ text1, text2, yesCallback, noCallback }: Question): void {
    const { lb_text1, lb_text2, btn_yes, btn_no } = bindView<auto_PrefabUI_ExploreJiaSu>(this.node);
    const answer = (then?: () => void) => (): void => {
      this.closeSelf();
      then?.();
    };
    this.setText(lb_text1, text1);
    this.setText(lb_text2, text2);
    this.onTapEvent(btn_yes, answer(yesCallback));
    this.onTapEvent(btn_no, answer(noCallback));
  }
}
