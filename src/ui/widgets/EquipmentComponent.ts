import type { Node } from '#engine';
import { GameData } from '#shell/data/GameData';
import type { EquipmentPiece } from '#shell/data/RewardEntry';
import type { PanelData } from '#shell/PanelName';
import { EquipmentJson, type EquipmentRow } from '#shell/tables/EquipmentJson';
import { Language } from '#shell/text/Language';
import { UINodeComponent } from '../panels/UINodeComponent.ts';
import { ui } from '../panels/ui.ts';

/** What is shown of a piece of equipment. */
export interface EquipmentFacts extends EquipmentPiece {
  readonly c: EquipmentRow;
  /** The server's record; none for a piece that is only known from the table. */
  readonly p?: unknown;
  /** Of that record. */
  readonly id: number;
  readonly isRoleEquip: boolean;
  readonly isRoleCanEquip: boolean;
  readonly isNeedCheck: boolean;
  readonly isLockEquip: boolean;
}

export interface EquipmentLook {
  equipmentId?: number;
  /** None: as the table has it. */
  equipmentInfo?: EquipmentFacts | null;
}

/** The icon of a piece of equipment with all its marks. A tap tells more. */
export class EquipmentComponent extends UINodeComponent {
  /** Marks what the player is too young to wear. */
  m_isShowForbid = true;
  /** The player may identify it from here. */
  m_isCanCheck = true;
  /** Where it was opened from, for the panels that tell more. */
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
    this.setSpriteFrame(this.part('icon_quality'), `itemQuality_${c.quality}`);
    this.setSpriteFrame(this.part('icon_equipment'), `${c.type}_${c.quality}`);
    this.toggle('img_select', !isNeedCheck && isRoleEquip);
    this.toggle('img_forbid', !isNeedCheck && isForbidden);
    this.toggle('img_wenhao', isNeedCheck);
    this.toggle('img_mask', isRoleEquip || isForbidden || isNeedCheck);
    this.toggle('img_lock', isLockEquip);
    this.toggle('lb_equipLv', !isNeedCheck);
    this.setText(this.part('lb_equipLv'), Language.getStrByStr('Lv.{lv}', { lv: c.level }));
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

  private part(name: string): Node | null {
    return this.node.child(name);
  }

  private toggle(name: string, on: boolean): void {
    const part = this.part(name);
    if (part) part.active = on;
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
