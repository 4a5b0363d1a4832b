/*
 * Presents a skill's beast by choosing artwork for its quality, fading in the background and
 * sliding figure and name to their places. Tweens still running on the banner are stopped before
 * new ones begin, and the end of the figure's slide calls `done`.
 */
import { type Node, tween, tweens } from '#engine';
import { MythicalBeastJson } from '#shell/tables/MythicalBeastJson';
import { Language } from '#shell/text/Language';
import type { UINodeComponent } from '#ui/panels/UINodeComponent';
import { showBeast } from './beastLooks.ts';

/** Start positions of the beast and its name. */
const FROM = { beast: { x: -256, y: -47 }, name: { x: 315, y: 70 } };
/** Durations in game seconds. */
const [FADE, SLIDE] = [0.5, 0.8];
/**
 * Opacity, out of 255, at which the background begins its fade.
 */
const FAINT = 100;

/** Slides in the skill's beast with its name. `pace`: real seconds per game second. */
export function showBeastBanner(
  owner: UINodeComponent,
  banner: Node,
  skillId: number,
  pace: number,
  done: () => void,
): void {
  const beast = MythicalBeastJson.getConfigBySkill(skillId);
  const part = (name: string): Node => banner.find(name) as Node;
  const [back, figure, name] = [part('nd_back'), part('nd_beast'), part('nd_name')];
  for (const group of [back, part('nd_front')]) {
    // The variants are ordered by quality from 2 upwards: quality 4 shows child 2, and a skill
    // without a beast shows child 0.
    group.children.forEach((variant, i) => {
      variant.active = i === (beast?.quality ?? 2) - 2;
    });
  }
  showBeast(part('icon'), beast?.id ?? skillId);
  owner.setText(part('lb_name'), Language.getStrByStr(beast?.name ?? ''));
  stopBeastBanner(banner);
  back.opacity = FAINT;
  tween(back)
    .to(pace * FADE, { opacity: 255 }, { easing: 'quintOut' })
    .start();
  // At a pace of 0.5 the slides take 0.4 real seconds and the fade 0.25.
  slideIn(name, FROM.name, pace);
  // Only the figure carries `done`. The name slides for the same time and the fade is shorter, so
  // it marks the end of all three.
  slideIn(figure, FROM.beast, pace, done);
}

/**
 * A banner stopped midway does not reach its `done`.
 */
export function stopBeastBanner(banner: Node): void {
  for (const name of ['nd_back', 'nd_beast', 'nd_name']) tweens.stopTarget(banner.find(name) as Node);
}

function slideIn(node: Node, from: { x: number; y: number }, pace: number, done?: () => void): void {
  tween(node.setPosition(from.x, from.y))
    .to(pace * SLIDE, { x: 0, y: 0 }, { easing: 'quintOut' })
    .call(() => done?.())
    .start();
}
