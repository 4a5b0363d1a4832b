/*
 * Asks for confirmation of the chosen difficulty before the challenge starts. The caller passes
 * the difficulty and a callback; the dialog builds the coloured question and fills the term rows.
 * Yes runs the callback and then closes, while no just closes.
 */
import { DailyTerm } from '#battle/hud/DailyTerm';
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView } from '#engine';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_DailyChallengeConfirm } from '#views';

const NAMES: readonly [name: string, color: string][] = [
  ['普通', '#0DFFFD'],
  ['困难', '#FF23F2'],
  ['噩梦', '#FF0920'],
];

interface Question {
  /** From 1. */
  difficult: number;
  cb: () => void;
}

/** Confirms the first start of a day, which fixes the difficulty, and lists its terms. */
export class PrefabUI_DailyChallengeConfirm extends UIBase {
  private view!: auto_PrefabUI_DailyChallengeConfirm;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ difficult, cb }: Question): void {
    const { rt_desc, nd_citiao, bt_yes, bt_no } = this.view;
    const [name = '', color = ''] = NAMES[difficult - 1] ?? [];
    const text =
      '挑战开始后当天不可更换难度\n确定以<color={color}><outline color=#000000 width=2>{name}</outline></color>难度开启挑战吗？';
    // The difficulty's name is translated separately and wrapped in its size tag, then placed into
    // the translated sentence together with its colour.
    this.setRichText(
      rt_desc,
      Language.getStrByStr(text, { color, name: `<size=40>${Language.getStrByStr(name)}</size>` }),
    );
    const ids = LevelManager.getInstance().level_dailyChallenge.getTermIds(difficult);
    // Rows past the last term are refreshed with undefined instead of being skipped, so they do
    // not keep an earlier term.
    for (const [i, row] of nd_citiao.children.entries()) row.get(DailyTerm)?.refreshView(ids[i]);
    this.onTapEvent(bt_yes, () => {
      cb();
      this.closeSelf();
    });
    this.onTapEvent(bt_no, () => this.closeSelf());
  }
}
