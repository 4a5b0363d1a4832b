import { DailyChallengeTermJson } from '#shell/tables/DailyChallengeTermJson';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';

const [HELPS, GREEN, RED] = [1, 0x3fad00, 0xff0920];

/** A rule of the daily challenge: green when it helps the player, red when it hinders. */
export class DailyTerm extends UIBase {
  /** Hides the row when there is no `id`, or when it names no rule. */
  refreshView(id?: number): void {
    const { node } = this;
    const term = id ? DailyChallengeTermJson.getData(id) : undefined;
    node.active = term !== undefined;
    if (!term) return;
    const helps = term.type === HELPS;
    const [good, bad, label] = [node.find('img_type1'), node.find('img_type2'), node.find('lb_desc')];
    if (good) good.active = helps;
    if (bad) bad.active = !helps;
    this.setText(label, Language.getStrByStr(term.comment));
    this.setTextColor(label, helps ? GREEN : RED);
    this.setSpriteFrame(node.find('icon'), `termIcon_${term.id}`);
  }
}
