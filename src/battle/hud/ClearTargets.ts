/*
 * Fills one row of labels and a star image per target of the daily clear, when the view is enabled
 * and again on each round refresh event. Node names end in the target's position, counted from 1.
 */
import type { Node } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { LevelManager } from '../levels/LevelManager.ts';

/** The round targets of a daily clear in the top bar: which stars can still be earned, and within how many rounds. */
export class ClearTargets extends UIBase {
  protected override onUIEnable(): void {
    this.initEvent(GameEvent.EVENT_DAILYCLEAR_REFRESH_ROUND, () => this.refresh());
    this.refresh();
  }

  private refresh(): void {
    const level = LevelManager.getInstance().level_DailyClear;
    for (const [index, [num = 0]] of level.targets.entries()) {
      // The limit itself is too late: with `num` 5, round 4 keeps the star open and round 5 closes
      // it.
      const isOpen = level.getCurrRound() < num;
      const text = Language.getStrByStr('{num}回合内清场', { num });
      const part = (name: string): Node | null => this.node.find(`${name}${index + 1}`);
      for (const label of [part('lb_cStart_'), part('lb_cStart_N')]) this.setText(label, text);
      for (const [node, on] of [
        [part('img_cStart_'), isOpen],
        [part('lb_cStart_'), isOpen],
        [part('lb_cStart_N'), !isOpen],
      ] as const) {
        if (node) node.active = on;
      }
    }
  }
}
