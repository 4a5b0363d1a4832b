/*
 * Draws an avatar cell from its table row and the player's state. Owned, worn and new are read
 * from the player data at each render; just the selection comes with the entry.
 */
import { bindView } from '#engine';
import { GameData } from '#shell/data/GameData';
import type { PlayerAvatarRow } from '#shell/tables/PlayerAvatarJson';
import { ListItemRender } from '#ui/lists/ListItemRender';
import type { auto_PrefabUI_PlayerAvatarItem } from '#views';
import { getAvatarBgQuality } from './avatars.ts';

interface AvatarEntry {
  row: PlayerAvatarRow;
  isSelected: boolean;
}

/** A cell of the avatar chooser. */
export class PrefabUI_PlayerAvatarItem extends ListItemRender<AvatarEntry> {
  private view!: auto_PrefabUI_PlayerAvatarItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onRender({ row, isSelected }: AvatarEntry): void {
    const { view } = this;
    const player = GameData.getInstance();
    const isOwned = player.isUnlockAvatar(row.id);
    const isWorn = row.id === player.currAvatar;
    const back = `PlayerAvatarBg_${getAvatarBgQuality(row)}`;
    this.setSpriteFrame(view.icon_avatarBg, back);
    // The mask reuses the background picture, so it has the same outline.
    this.setSpriteFrame(view.icon_mask, back);
    // A row without an asset falls back to picture 0.
    this.setSpriteFrame(view.icon_avatar, `PlayerAvatar_${row.assetUrl || 0}`);
    // The mask covers both locked and worn avatars; the lock label and the tick tell the two
    // apart.
    view.icon_mask.active = !isOwned || isWorn;
    view.lb_lock.active = !isOwned;
    view.img_gouXuan.active = isWorn;
    view.img_new.active = player.newAvatarList.includes(row.id);
    view.img_select.active = isSelected;
  }
}
