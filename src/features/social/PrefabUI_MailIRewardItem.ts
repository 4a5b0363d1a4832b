import { bindView } from '#engine';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_MailIRewardItem } from '#views';

export interface Enclosed extends RewardEntry {
  isClaimed: boolean;
}

/** Something enclosed in a letter. */
export class PrefabUI_MailIRewardItem extends ListItemRender<Enclosed> {
  protected override onRender({ id, num, isClaimed }: Enclosed): void {
    const { ItemIcon, nd_gou } = bindView<auto_PrefabUI_MailIRewardItem>(this.node);
    ItemIcon.get(ItemComponent)?.show({ id, num });
    nd_gou.active = isClaimed;
  }
}
