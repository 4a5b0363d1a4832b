/*
 * Fills two reward slots and a countdown label; the rewards are fixed, and only the duration
 * depends on the adventure.
 */
import type { Node } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { time } from '#shell/net/time';
import type { UINodeComponent } from '#ui/panels/UINodeComponent';
import { ItemComponent } from '#ui/widgets/ItemComponent';

interface PreviewView {
  reward_1: Node;
  reward_2: Node;
  lb_time: Node;
}

/** Draws the guaranteed rewards and the duration of an adventure. */
export function drawPreview(owner: UINodeComponent, { reward_1, reward_2, lb_time }: PreviewView, seconds = 0): void {
  // Only an id is passed, without an amount. A node that lacks the component is skipped.
  reward_1.get(ItemComponent)?.show({ id: EItemID.GOLD });
  reward_2.get(ItemComponent)?.show({ id: EItemID.HeroUpCoin });
  owner.setText(lb_time, time.leftCountdown(seconds, 'hh:mm:ss'));
}
