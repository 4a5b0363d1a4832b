import { type Node, Skeleton } from '#engine';
import { Utility } from '#shell/util/Utility';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import type { AsyncSpritFrame } from '#ui/panels/AsyncSpritFrame';
import type { BeastInfo } from './BeastInfo.ts';

/** The parts of a beast's card that all lists share. */
interface BeastCardView {
  icon_kuang: Node;
  icon_ze: Node;
  icon_beast: Node;
}

/** Draws a beast's card, in grey if the player does not own it. */
export function drawBeastCard(owner: AsyncSpritFrame, view: BeastCardView, info: BeastInfo): void {
  const isOwned = info.isActive();
  owner.setSpriteFrame(view.icon_beast, `beastIcon_${info.id}`);
  owner.setSpriteFrame(view.icon_kuang, `beast_quality_kuang_${isOwned ? info.quality : 1}`);
  owner.setSpriteFrame(view.icon_ze, `heroQualityZe_${isOwned ? info.quality : 1}`);
  for (const part of Object.values(view)) Utility.setNodeGray(part, !isOwned);
}

/** Shows the beast's animated figure. */
export function showBeast(figure: Node, id: number): void {
  const spine = figure.get(SpineDelegateComponent);
  spine?.initArmature(`beast_${id}`);
  spine?.play('idle');
}

/** Plays the burst of light behind an announcement, followed by its loop. */
export function playGlory(light: Node): void {
  const spine = light.get(Skeleton);
  spine?.play('animation_01', { times: 1, done: () => spine.play('animation_02') });
}
