import type { Node } from '#engine';
import { playSound } from '#ui/audio';
import type { ListItemRender } from '#ui/lists/ListItemRender';
import { ui } from '#ui/panels/ui';

/** Shows a title as a reward. A tap opens its details. */
export function showTitle(owner: ListItemRender, icon: Node, titleId: number): void {
  owner.setSpriteFrame(icon, `title_icon_${titleId}`);
  icon.offTarget(owner);
  owner.onTapEvent(icon, () => {
    playSound('ui_click');
    ui.open({ panel: 'PrefabTip_Title', data: { titleId, target: icon } });
  });
}
