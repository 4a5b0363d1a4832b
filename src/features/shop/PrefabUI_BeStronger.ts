import { bindView } from '#engine';
import { EShowedOneDayId } from '#shell/data/ShopConst';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { prompt } from '#shell/prompt';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { uiHooks } from '#ui/uiHooks';
import type { auto_PrefabUI_BeStronger } from '#views';
import { ShopManager } from './ShopManager.ts';

interface Way {
  /** What must be open for it. */
  system?: ESystem_ID;
  go(): void;
}

/** In the order of the rows. */
const WAYS: readonly Way[] = [
  { go: () => ui.open('PrefabUI_HeroPanel') },
  { go: () => uiHooks.fetchTavern(() => ui.open('HeroSummonPanel')) },
  { system: ESystem_ID.Train, go: () => ui.open('PrefabUI_TrainingCampMainPanel') },
  { system: ESystem_ID.MythicalBeast, go: () => ui.open('PrefabUI_MythicalBeastPanel') },
];

/** Seconds for which a hasty touch does not close it. */
const SEEN = 1;

/** Tells who lost a battle how to grow stronger, once a day. */
export class PrefabUI_BeStronger extends UIBase {
  private _isCanClose = false;

  override onUIOpen(): void {
    const { nd_ways } = bindView<auto_PrefabUI_BeStronger>(this.node);
    const systems = SystemManager.getInstance();
    this._isCanClose = false;
    this.scheduleOnce(() => {
      this._isCanClose = true;
    }, SEEN);
    for (const [i, { system, go }] of WAYS.entries()) {
      const row = nd_ways.children[i];
      const [open, locked] = [row?.find('btn_go'), row?.find('btn_lock')];
      if (!open || !locked) continue;
      open.active = system === undefined || systems.isOpenSystem(system);
      locked.active = !open.active;
      this.onTapEvent(open, () => this.leaveFor(go));
      this.onTapEvent(locked, () => prompt.toast(systems.getOpenString(system ?? 0)));
    }
  }

  protected override onUIClose(): boolean {
    return this._isCanClose;
  }

  protected override onUIDisable(): void {
    ShopManager.getInstance().setIsShowedOneDayRed(EShowedOneDayId.be_stronger);
  }

  /** Nothing else may pop up on the way. */
  private leaveFor(go: () => void): void {
    this._isCanClose = true;
    ui.clearQueueUIs();
    this.closeSelf();
    go();
  }
}
