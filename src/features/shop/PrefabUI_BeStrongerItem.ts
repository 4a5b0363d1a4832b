/*
 * Shows one suggestion with an icon, a name and a description, and offers one of two buttons.
 * updateView stores the feature id and the callback from the owner and picks the button; the tap
 * handlers bound in onLoad read these stored values later. onLoad has to run before updateView,
 * which needs the bound view.
 */
import { bindView } from '#engine';
import type { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { prompt } from '#shell/prompt';
import { Language } from '#shell/text/Language';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import type { auto_PrefabUI_BeStrongerItem } from '#views';

export interface StrongerEntry {
  icon: string;
  name: string;
  desc: string;
  /** The feature that must be unlocked, if any. */
  system?: ESystem_ID;
}

/** One row of the become-stronger panel: leads to a feature, or says what unlocks it. */
export class PrefabUI_BeStrongerItem extends UINodeComponent {
  private view!: auto_PrefabUI_BeStrongerItem;
  private _systemId: ESystem_ID | undefined;
  private _goCb = (): void => {};

  override onLoad(): void {
    this.view = bindView(this.node);
    this.view.btn_go.on('click', this.onBtnGo, this);
    this.view.btn_lock.on('click', this.onBtnLock, this);
  }

  updateView({ icon, name, desc, system }: StrongerEntry, go: () => void): void {
    const { icon_beStronger, lb_itemName, lb_itemDesc, btn_go, btn_lock } = this.view;
    this._systemId = system;
    this._goCb = go;
    this.setSpriteFrame(icon_beStronger, icon);
    this.setText(lb_itemName, Language.getStrByStr(name));
    this.setText(lb_itemDesc, Language.getStrByStr(desc));
    // An entry without a system is open to everyone. The check is against undefined, so an id of 0
    // is still looked up as a feature.
    btn_go.active = system === undefined || SystemManager.getInstance().isOpenSystem(system);
    btn_lock.active = !btn_go.active;
  }

  private onBtnGo(): void {
    this._goCb();
  }

  private onBtnLock(): void {
    if (this._systemId !== undefined) prompt.toast(SystemManager.getInstance().getOpenString(this._systemId));
  }
}
