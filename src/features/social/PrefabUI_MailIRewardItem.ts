/*
 * Shows one attachment of a mail as an item icon with its amount, and marks it once it is claimed.
 */
import { bindView } from '#engine';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_MailIRewardItem } from '#views';

export interface Attachment extends RewardEntry {
  /**
   * Comes from the status of the mail, so all attachments of one mail have the same value.
   */
  isClaimed: boolean;
}

/** An attachment of a mail. */
export class PrefabUI_MailIRewardItem extends ListItemRender<Attachment> {
  protected override onRender({ id, num, isClaimed }: Attachment): void {
    const { ItemIcon, nd_gou } = bindView<auto_PrefabUI_MailIRewardItem>(this.node);
    ItemIcon.get(ItemComponent)?.show({ id, num });
    nd_gou.active = isClaimed;
  }
}
