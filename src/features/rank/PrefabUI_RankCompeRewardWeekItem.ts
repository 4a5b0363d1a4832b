/*
 * Draws one weekly reward row from an entry whose first pair is the rank range and whose other
 * pairs are rewards. It picks one of two layouts, hides the other, then fills the medal or range
 * text, the own-rank marks and up to four icons within it.
 */
import type { Node } from '#engine';
import type { RankedRow } from '#shell/tables/RankedJson';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import { RankCompetionManager } from './RankCompetionManager.ts';
import { showTitle } from './showTitle.ts';

const PODIUM = 3;

interface WeekReward {
  entry: RankedRow['weekReward'][number];
  /** Hides the mark on the player's own rank, for a preview or another tier. */
  hidesOwn: boolean;
}

/** The weekly reward for a range of ranks. */
export class PrefabUI_RankCompeRewardWeekItem extends ListItemRender<WeekReward> {
  protected override onRender({ entry, hidesOwn }: WeekReward): void {
    const [[from, to], ...rewards] = entry;
    const isFirst = from === 1;
    const style = isFirst ? 'nd_type2' : 'nd_type1';
    const node = this.node.child(style) as Node;
    showOnly(this.node, [style]);
    this.drawRankRange(node, from, to);
    // A player without a rank gets 30 here, so the row whose range covers 30 is marked.
    const { rankIndex } = RankCompetionManager.getInstance();
    for (const name of ['img_me', 'img_light']) {
      const mark = node.child(name);
      if (mark) mark.active = !hidesOwn && from <= rankIndex && rankIndex <= to;
    }
    for (const slot of [1, 2, 3, 4]) {
      const icon = node.find(`ItemIcon${slot}`) as Node;
      const [id, num] = rewards[slot - 1] ?? [0, 0];
      icon.active = id > 0;
      if (id) icon.get(ItemComponent)?.show({ id, num });
    }
    if (isFirst) showTitle(this, node.find('icon_title') as Node, rewards.at(-1)?.[0] ?? 0);
  }

  private drawRankRange(node: Node, from: number, to: number): void {
    // A medal needs a single rank: 2 to 2 shows img_rankBg2 and img_rank2, while 4 to 10 shows
    // img_rankBg4 and the text 4-10.
    const hasMedal = from <= PODIUM && from === to;
    showOnly(node.child('nd_back'), [`img_rankBg${hasMedal ? from : PODIUM + 1}`]);
    showOnly(node.child('nd_rank'), [hasMedal ? `img_rank${from}` : 'lb_rank']);
    this.setText(node.find('lb_rank'), from === to ? from : `${from}-${to}`);
  }
}

/**
 * Hides the siblings too, so a reused row does not keep the parts of its former look; a null
 * parent is skipped.
 */
function showOnly(parent: Node | null, names: string[]): void {
  for (const child of parent?.children ?? []) child.active = names.includes(child.name);
}
