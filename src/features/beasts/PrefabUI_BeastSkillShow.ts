import { timeBySpeed } from '#battle/core/SpeedManager';
import { bindView, type Node, tween, tweens } from '#engine';
import { MythicalBeastJson } from '#shell/tables/MythicalBeastJson';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_BeastSkillShow } from '#views';
import { showBeast } from './beastLooks.ts';

/** Where beast and name come from. */
const FROM = { beast: { x: -256, y: -47 }, name: { x: 315, y: 70 } };
/** Seconds of the game. */
const [FADE, SLIDE] = [0.5, 0.8];
const FAINT = 100;

interface Opening {
  /** Of the skill. */
  id: number;
  /** When the beast has been seen. */
  cb?: () => void;
}

/** A guardian beast comes in to use its skill. */
export class PrefabUI_BeastSkillShow extends UIBase {
  protected override onUIOpen({ id, cb }: Opening): void {
    const view = bindView<auto_PrefabUI_BeastSkillShow>(this.node);
    const beast = MythicalBeastJson.getConfigBySkill(id);
    const variant = (beast?.quality ?? 2) - 1;
    for (const group of [view.nd_back, view.nd_front]) {
      group.children.forEach((back, i) => {
        back.active = i === variant - 1;
      });
    }
    playSound('beastSkillStart');
    showBeast(view.icon, beast?.id ?? id);
    this.setText(view.lb_name, Language.getStrByStr(beast?.name ?? ''));
    for (const node of [view.nd_back, view.nd_beast, view.nd_name]) tweens.stopTarget(node);
    view.nd_back.opacity = FAINT;
    tween(view.nd_back).to(timeBySpeed(FADE), { opacity: 255 }, { easing: 'quintOut' }).start();
    slideIn(view.nd_name, FROM.name);
    slideIn(view.nd_beast, FROM.beast, () => {
      cb?.();
      this.closeSelf();
    });
  }
}

function slideIn(node: Node, from: { x: number; y: number }, done?: () => void): void {
  tween(node.setPosition(from.x, from.y))
    .to(timeBySpeed(SLIDE), { x: 0, y: 0 }, { easing: 'quintOut' })
    .call(() => done?.())
    .start();
}
