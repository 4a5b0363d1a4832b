import { GameData } from '#shell/data/GameData';
import type { EquipmentPiece } from '#shell/data/RewardEntry';
import type { PanelData } from '#shell/PanelName';
import { EquipmentJson, type EquipmentRow } from '#shell/tables/EquipmentJson';
import { Language } from '#shell/text/Language';
import type { auto_RewardItem } from '#views';
import { UINodeComponent } from '../panels/UINodeComponent.ts';
import { ui } from '../panels/ui.ts';
import { partsOf } from './partsOf.ts';

/** The fields of a piece of equipment that its icon needs. */
export interface EquipmentFacts extends EquipmentPiece {
  readonly c: EquipmentRow;
  /** The server's record; undefined for a piece that only comes from the table. */
  readonly p?: unknown;
  /** Id of the server's record. */
  readonly id: number;
  readonly isRoleEquip: boolean;
  readonly isRoleCanEquip: boolean;
  readonly isNeedCheck: boolean;
  readonly isLockEquip: boolean;
}

interface EquipmentLook {
  equipmentId?: number;
  /** If omitted, the piece is shown from its table row. */
  equipmentInfo?: EquipmentFacts | null;
}

/** The icon of a piece of equipment with its marks. A tap opens its details. */
export class EquipmentComponent extends UINodeComponent {
  /** Mark pieces that need a higher player level. */
  m_isShowForbid = true;
  /** The player may identify it from here. */
  m_isCanCheck = true;
  /** The screen that shows the icon; passed on to the detail panels. */
  m_isEquipmentSystem = false;
  m_isBagSystem = false;

  private info: EquipmentFacts | null = null;

  show({ equipmentId = 0, equipmentInfo }: EquipmentLook): void {
    this.info = equipmentInfo ?? fromTable(equipmentId);
    if (this.info) this.draw(this.info);
  }

  override onEnable(): void {
    this.reuse();
    this.node.on('click', this.tap, this);
    if (this.info) this.draw(this.info);
  }

  override onDisable(): void {
    this.node.offTarget(this);
    this.dispose();
  }

  private draw({ c, isNeedCheck, isRoleEquip, isRoleCanEquip, isLockEquip }: EquipmentFacts): void {
    const isForbidden = !isRoleCanEquip && this.m_isShowForbid;
    this.setSpriteFrame(this.parts.get('icon_quality'), `itemQuality_${c.quality}`);
    this.setSpriteFrame(this.parts.get('icon_equipment'), `${c.type}_${c.quality}`);
    this.parts.toggle('img_select', !isNeedCheck && isRoleEquip);
    this.parts.toggle('img_forbid', !isNeedCheck && isForbidden);
    this.parts.toggle('img_wenhao', isNeedCheck);
    this.parts.toggle('img_mask', isRoleEquip || isForbidden || isNeedCheck);
    this.parts.toggle('img_lock', isLockEquip);
    this.parts.toggle('lb_equipLv', !isNeedCheck);
    this.setText(this.parts.get('lb_equipLv'), Language.getStrByStr('Lv.{lv}', { lv: c.level }));
  }

  private tap(): void {
    const { info, m_isEquipmentSystem: isEquipmentSystem, m_isBagSystem: isBagSystem } = this;
    if (!info) return;
    const from = { isEquipmentSystem, isBagSystem };
    if (info.p && info.isCheckEquip) {
      // An owned piece is always the feature's full record.
      const equipmentInfo = info as PanelData<'PrefabUI_EquipmentDetailPanel'>['equipmentInfo'];
      ui.open({ panel: 'PrefabUI_EquipmentDetailPanel', data: { equipmentInfo, ...from } });
    } else if (info.isNeedCheck) {
      const equipmentEntityId = info.p && this.m_isCanCheck ? info.id : null;
      const data = { equipmentId: info.configId, equipmentEntityId, ...from };
      ui.open({ panel: 'PrefabUI_EquipmentCheckPanel', data });
    } else ui.open({ panel: 'PrefabUI_EquipmentWhitDetailPanel', data: { id: info.c.id } });
  }

  /** The icon has no prefab of its own; the view of the reward cell includes all of its nodes. */
  private get parts() {
    return partsOf<auto_RewardItem>(this.node);
  }
}

function fromTable(id: number): EquipmentFacts | null {
  const c = EquipmentJson.getData(id);
  if (!c) return null;
  return {
    c,
    id: 0,
    configId: id,
    isRoleEquip: false,
    isRoleCanEquip: c.level <= GameData.getInstance().getPlayerLevel(),
    isNeedCheck: c.randomCount >= 1,
    isCheckEquip: false,
    isLockEquip: false,
  };
}
