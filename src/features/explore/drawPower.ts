/*
 * Compares a team's total score with a requirement, colours the total by the result and hands the
 * result back, so callers need not repeat the comparison.
 */
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import type { Node } from '#engine';
import type { UINodeComponent } from '#ui/panels/UINodeComponent';
import { ExploreUtil } from './ExploreUtil.ts';

const [ENOUGH, SHORT] = [0xf9fcff, 0xfd4a27];

interface PowerView {
  lb_heroTotalZhanLi: Node;
  lb_needZhanLi: Node;
}

/** Draws a team's power next to the required power and returns whether it is enough. */
export function drawPower(
  owner: UINodeComponent,
  { lb_heroTotalZhanLi, lb_needZhanLi }: PowerView,
  heroes: readonly HeroInfo[],
  needPower: number,
): boolean {
  const total = ExploreUtil.totalScore(heroes);
  // An exact match is enough: 70 against 70 passes.
  const isEnough = total >= needPower;
  owner.setText(lb_heroTotalZhanLi, total);
  owner.setTextColor(lb_heroTotalZhanLi, isEnough ? ENOUGH : SHORT);
  // The slash joins both labels into one reading, such as 65/70.
  owner.setText(lb_needZhanLi, `/${needPower}`);
  return isEnough;
}
