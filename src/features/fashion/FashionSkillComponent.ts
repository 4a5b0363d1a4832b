import { Button, type Node } from '#engine';
import { AsyncSpritFrame } from '#ui/panels/AsyncSpritFrame';
import { ui } from '#ui/panels/ui';
import { FashionUtil } from './FashionUtil.ts';

export interface FashionSkillLook {
  /** Of the skill or the bullet. */
  id: number;
  quality: number;
  /** The star for which it stands, when that is not the fashion's own. */
  nextLv?: number;
  isBullet?: boolean;
  isInteractable?: boolean;
  /** Before the fashion is owned. */
  isPreView?: boolean;
}

/** The skill of a fashion or its bullet; a tap tells more. What a later look leaves out stays as it was. */
export class FashionSkillComponent extends AsyncSpritFrame {
  isInteractable = true;

  private look: FashionSkillLook | null = null;

  private get button(): Node {
    return this.node.child('btn_skill') as Node;
  }

  show(look: FashionSkillLook): void {
    this.look = { isInteractable: this.isInteractable, ...this.look, isPreView: false, ...look };
    this.draw();
  }

  override onEnable(): void {
    this.reuse();
    this.button.on('click', this.tap, this);
    this.draw();
  }

  override onDisable(): void {
    this.button.offTarget(this);
    if (this.look) this.look.nextLv = undefined;
    this.dispose();
  }

  private draw(): void {
    const { look, button } = this;
    if (!look) return;
    const icon = button.child('icon_skill');
    this.setSpriteFrame(button.child('icon_skillBg'), `bulletQuality_${look.quality}`);
    this.setSpriteFrame(icon, look.isBullet ? `bulletIcon_${look.id}` : `fashionSkillIcon_${look.id}`);
    icon?.setScale(look.isBullet ? 0.8 : 1);
    const touch = button.get(Button);
    if (touch) touch.interactable = look.isInteractable ?? true;
  }

  private tap(): void {
    const { look } = this;
    if (!look?.isInteractable) return;
    const { id, nextLv, isPreView } = look;
    if (look.isBullet) {
      ui.open({ panel: 'PrefabTip_FashionBullet', data: { bulletId: id, target: this.button, nextBulletLv: nextLv } });
      return;
    }
    const fashion = FashionUtil.getFashionInfoByFashionSkillId(id);
    const fashionInfo = nextLv ? fashion?.copyAt(nextLv) : fashion;
    if (fashionInfo) ui.open({ panel: 'PrefabUI_FashionSkillDetailPanel', data: { fashionInfo, isPreView } });
  }
}
