import { Button, type Node } from '#engine';
import { AsyncSpritFrame } from '#ui/panels/AsyncSpritFrame';
import { ui } from '#ui/panels/ui';
import { FashionUtil } from './FashionUtil.ts';

interface FashionSkillOptions {
  /** Id of the skill or the bullet. */
  id: number;
  quality: number;
  /** The star to describe in place of the fashion's current one. */
  nextLv?: number;
  isBullet?: boolean;
  isInteractable?: boolean;
  /** Shows every level as reached. */
  isPreView?: boolean;
}

/**
 * The icon of a fashion's skill or bullet. A tap opens its details. `show` keeps the options that a later call omits.
 */
export class FashionSkillComponent extends AsyncSpritFrame {
  isInteractable = true;

  private options: FashionSkillOptions | null = null;

  private get button(): Node {
    return this.node.child('btn_skill') as Node;
  }

  show(options: FashionSkillOptions): void {
    this.options = { isInteractable: this.isInteractable, ...this.options, isPreView: false, ...options };
    this.draw();
  }

  override onEnable(): void {
    this.reuse();
    this.button.on('click', this.tap, this);
    this.draw();
  }

  override onDisable(): void {
    this.button.offTarget(this);
    if (this.options) this.options.nextLv = undefined;
    this.dispose();
  }

  private draw(): void {
    const { options, button } = this;
    if (!options) return;
    const icon = button.child('icon_skill');
    this.setSpriteFrame(button.child('icon_skillBg'), `bulletQuality_${options.quality}`);
    this.setSpriteFrame(icon, options.isBullet ? `bulletIcon_${options.id}` : `fashionSkillIcon_${options.id}`);
    icon?.setScale(options.isBullet ? 0.8 : 1);
    const touch = button.get(Button);
    if (touch) touch.interactable = options.isInteractable ?? true;
  }

  private tap(): void {
    const { options } = this;
    if (!options?.isInteractable) return;
    const { id, nextLv, isPreView } = options;
    if (options.isBullet) {
      ui.open({ panel: 'PrefabTip_FashionBullet', data: { bulletId: id, target: this.button, nextBulletLv: nextLv } });
      return;
    }
    const fashion = FashionUtil.getFashionInfoByFashionSkillId(id);
    const fashionInfo = nextLv ? fashion?.copyAt(nextLv) : fashion;
    if (fashionInfo) ui.open({ panel: 'PrefabUI_FashionSkillDetailPanel', data: { fashionInfo, isPreView } });
  }
}
