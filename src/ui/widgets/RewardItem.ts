import { type Node, Particles, tween, tweens } from '#engine';
import { EItemType } from '#shell/data/ItemConst';
import { ItemUtil } from '#shell/data/ItemUtil';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { EquipmentJson } from '#shell/tables/EquipmentJson';
import { ItemJson } from '#shell/tables/ItemJson';
import { playSound } from '../audio.ts';
import { fallInto } from '../motion/fallInto.ts';
import { sweepLight } from '../motion/sweepLight.ts';
import { UIBase } from '../panels/UIBase.ts';
import { uiHooks } from '../uiHooks.ts';
import { EquipmentComponent, type EquipmentFacts } from './EquipmentComponent.ts';
import { ItemComponent } from './ItemComponent.ts';

/** From this quality on a reward sparkles. */
const PRECIOUS = 3;

/** One cell of a list of rewards, which shows itself with a zoom. */
export class RewardItem extends UIBase {
  /** What it shows. */
  proxy: RewardEntry | null = null;

  refreshView(entry: RewardEntry, animated = true): void {
    this.proxy = entry;
    this.stop();
    for (const name of ['star', 'nd_mask', 'lb_itemConversion', 'lb_outOfDate', 'lb_pullEmail'])
      this.toggle(name, false);
    if (!animated) {
      this.fill(entry);
      return;
    }
    playSound('rewardShow');
    this.node.opacity = 0;
    this.scheduleOnce(() => this.zoom(entry));
  }

  protected override onUIDisable(): void {
    this.stop();
  }

  private stop(): void {
    this.unscheduleAll();
    for (const node of [this.node, this.part('lb_pullEmail'), this.part('lb_equipLv'), this.part('img_light')]) {
      if (node) tweens.stopTarget(node);
    }
    this.node.scaleX = this.node.scaleY;
  }

  private fill({ id, num, addition }: RewardEntry): void {
    this.node.opacity = 255;
    this.node.active = true;
    this.toggle('ItemIcon', !addition);
    this.toggle('EquipmentIcon', Boolean(addition));
    this.toggle('lb_num', !addition);
    this.setText(this.part('lb_num'), `x${num}`);
    if (addition) showEquipment(this.part('EquipmentIcon'), id, addition as EquipmentFacts);
    else this.part('ItemIcon')?.get(ItemComponent)?.show({ id });
  }

  private zoom(entry: RewardEntry): void {
    const icon = this.part(entry.addition ? 'EquipmentIcon' : 'ItemIcon');
    if (!icon) {
      this.land(entry);
      return;
    }
    const draw = (copy: Node): void => {
      if (entry.addition) showEquipment(copy, entry.id, entry.addition as EquipmentFacts);
      else copy.get(ItemComponent)?.show({ id: entry.id, isShowKuang: true, isShowNum: false, isShowTip: false });
    };
    fallInto(icon, draw, () => {
      if (this.isValid && this.proxy === entry && this.node.activeInTree) this.land(entry);
    });
  }

  private land(entry: RewardEntry): void {
    this.fill(entry);
    const row = entry.addition ? EquipmentJson.getData(entry.id) : ItemJson.getData(entry.id);
    const quality = row?.quality ?? 0;
    if (quality >= PRECIOUS) this.sparkle(quality);
    if (entry.id2) this.scheduleOnce(() => this.convert(entry.id2 as number), 1);
    const isTitle = ItemUtil.getItemTypeByItemId(entry.id) === EItemType.title;
    this.toggle('lb_outOfDate', isTitle && uiHooks.isTitleTimeOver(entry.id));
    if (entry.addition && !(entry.addition as EquipmentFacts).p) this.scheduleOnce(() => this.tellOfMail());
  }

  // ---- marks -------------------------------------------------------------------------------------------------------

  private sparkle(quality: number): void {
    const sparks = this.part('star')?.get(Particles);
    const light = this.part('img_light');
    this.toggle('star', true);
    sparks?.play();
    const mask = this.part('nd_mask');
    if (!light || !mask) return;
    this.scheduleOnce(() => sweepLight(mask, light, quality), Math.max(0, (sparks?.life ?? 0) - 0.2));
  }

  /** The server gave something else in its place. */
  private convert(id: number): void {
    const scaleX = this.node.scaleX;
    tween(this.node)
      .to(0.2, { scaleX: 0 })
      .call(() => this.part('ItemIcon')?.get(ItemComponent)?.show({ id, isShowKuang: true, isShowNum: false }))
      .to(0.2, { scaleX })
      .call(() => this.toggle('lb_itemConversion', true))
      .start();
  }

  /** The bag was full: the word for it and the level take turns. */
  private tellOfMail(): void {
    const [word, level] = [this.part('lb_pullEmail'), this.part('lb_equipLv')];
    if (!word || !level) return;
    word.active = true;
    word.opacity = 0;
    level.opacity = 0;
    tween(word).to(1, { opacity: 255 }).to(1, { opacity: 0 }).delay(2).forever().start();
    tween(level).delay(2).to(1, { opacity: 255 }).to(1, { opacity: 0 }).forever().start();
  }

  private part(name: string): Node | null {
    return this.node.find(name);
  }

  private toggle(name: string, on: boolean): void {
    const part = this.part(name);
    if (part) part.active = on;
  }
}

function showEquipment(icon: Node | null, equipmentId: number, equipmentInfo: EquipmentFacts): void {
  icon?.get(EquipmentComponent)?.show({ equipmentId, equipmentInfo });
}
