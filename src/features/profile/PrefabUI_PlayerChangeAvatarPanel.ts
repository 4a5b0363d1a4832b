/*
 * Draws the avatars as a repeating list, with a large animated figure and an unlock hint for the
 * selected one. The selection is an index into rows, which is sorted once per opening so that the
 * index keeps its meaning while the panel is open. A tap moves the selection, redraws, and
 * requests the avatar if it is unlocked; the avatar refresh event runs the same redraw. Opening
 * also marks the chooser as seen if it was not.
 */
import { bindView, List } from '#engine';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import type { PlayerAvatarRow } from '#shell/tables/PlayerAvatarJson';
import { Language } from '#shell/text/Language';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { GameUtil } from '#ui/texts/GameUtil';
import { HeroUtil } from '#ui/widgets/HeroUtil';
import type { auto_PrefabUI_PlayerChangeAvatarPanel } from '#views';
import { avatarSource, EAvatarUnlock, sortedAvatars } from './avatars.ts';
import { PrefabUI_PlayerAvatarItem } from './PrefabUI_PlayerAvatarItem.ts';
import { isAvatarChooserUnseen, markAvatarsSeen } from './RedPlayerIconUnlock.ts';

const RULES = [
  '1.获得时装和伙伴时可以解锁其对应的形象。',
  '2.玩家设置的形象将展示在段位赛等场景中。',
  '3.形象与头像绑定更换。形象更换后玩家的头像也将同步变更。',
];

/** The avatar chooser. A tap selects an owned avatar, or shows how a locked one is unlocked. */
export class PrefabUI_PlayerChangeAvatarPanel extends UIBase {
  private view!: auto_PrefabUI_PlayerChangeAvatarPanel;
  /** Sorted on opening only. */
  private rows: PlayerAvatarRow[] = [];
  private selected = 0;

  private get list(): List {
    return this.view.avatarList.get(List) as List;
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.list.repeat = true;
    this.list.render = (node, index) => {
      const row = this.rows[index];
      if (row) node.get(PrefabUI_PlayerAvatarItem)?.onBaseRender({ row, isSelected: index === this.selected });
    };
    this.list.onSelect = (_row, index) => this.avatarListItemSelected(index);
  }

  override onUIOpen(): void {
    this.rows = sortedAvatars();
    // An avatar missing from the rows leaves the previous selection in place, which is 0 on the
    // first opening.
    const worn = this.rows.findIndex(({ id }) => id === GameData.getInstance().currAvatar);
    if (worn >= 0) this.selected = worn;
    this.updateView();
    this.list.scrollTo(0);
    this.initEvent(GameEvent.EVENT_REFRESH_AVATAR, this.updateView);
    this.onTapEvent(this.view.btn_rule, () => {
      const txt = RULES.map((rule) => Language.getStrByStr(rule)).join('\n');
      ui.open({ panel: 'PrefabTip_Rule', data: { txt } });
    });
    // The rest runs only while the chooser counts as unseen. The event makes the badge rules that
    // listen to it evaluate again.
    if (!isAvatarChooserUnseen()) return;
    markAvatarsSeen();
    eventer.emit(GameEvent.EVENT_REFRESH_AVATARRED);
  }

  protected override doUIclose(): void {
    GameData.getInstance().resetNewAvatars();
    this.list.resetSelection();
  }

  private avatarListItemSelected(index: number): void {
    const row = this.rows[index];
    if (!row) return;
    const player = GameData.getInstance();
    // Set before the redraw, because the row renderer compares each index with it.
    this.selected = index;
    player.forgetNewAvatar(row.id);
    this.updateView();
    if (player.isUnlockAvatar(row.id)) player.reqAvatarSet(row.id);
  }

  private updateView(): void {
    const { view } = this;
    const row = this.rows[this.selected];
    // Assigned even when the length is unchanged, since nothing else here asks the rows to show a
    // moved selection.
    this.list.count = this.rows.length;
    if (!row) return;
    const figure = view.spine_role.get(SpineDelegateComponent);
    const name = GameUtil.getPlayerAvatarSpineUrl(row.id, true);
    // The same figure is left alone, so a refresh does not restart its idle animation.
    if (figure && figure.dbResPath !== name) {
      figure.initArmature(name);
      figure.play('idle');
    }
    view.nd_lock.active = !GameData.getInstance().isUnlockAvatar(row.id);
    this.setRichText(view.rt_unlock, unlockText(row));
  }
}

function unlockText(row: PlayerAvatarRow): string {
  const source = avatarSource(row);
  if (!source) return '';
  const color = HeroUtil.getQualityColor(source.quality);
  const name = `<outline color=#050000 width=3><color=${color}>${Language.getStrByStr(source.name)}</color></outline>`;
  // The sentence keeps a {name} slot, so a translation can place the coloured name where its
  // grammar needs it. An unlock kind other than hero gets the second wording.
  const text = row.unlock === EAvatarUnlock.hero ? '获得伙伴{name}后解锁' : '获得时装{name}后解锁';
  return Language.getStrByStr(text, { name });
}
