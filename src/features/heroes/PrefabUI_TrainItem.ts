import { bindView, type Node, Skeleton, screen, tween, tweens } from '#engine';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import type { TalentType, TrainRow } from '#shell/tables/TrainTable';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import type { auto_PrefabUI_TrainItem } from '#views';
import type { TrainInfo } from './TrainInfo.ts';

/** Text templates of talent values. Other types show only the value. */
const WORDS: { readonly [type in TalentType]?: string } = {
  addHero: '上阵+{value}',
  bulletNum: '子弹+{value}',
  bonus: '',
};
const RATES: TalentType[] = ['attackRate', 'hpRate'];
/** Number of flips of a learned talent, and seconds per half flip. */
const FLIPS = { count: 4, seconds: 0.1 };
/** Length of the chains in the first and the last row, in row heights. */
const BEYOND = 4;

interface Face {
  back_dark: Node;
  back_bright: Node;
  mask: Node;
  upgrade: Node;
  icon: Node;
  value: Node;
}

interface State {
  row: TrainRow;
  isActive: boolean;
  isNext: boolean;
  canPay: boolean;
}

/** A level of the talent tree, or a part of it: a normal talent, and perhaps a special one. */
export class PrefabUI_TrainItem extends UINodeComponent {
  info: TrainInfo | null = null;
  /** Called when a talent of the row is tapped. */
  onChoose: ((item: PrefabUI_TrainItem, isNormal: boolean) => void) | null = null;

  private view!: auto_PrefabUI_TrainItem;
  /** The row shows a special talent that can be learned now. */
  private isSpecialReady = false;

  override onLoad(): void {
    this.view = bindView(this.node);
    this.view.normalItem.on('click', () => this.onChoose?.(this, true), this);
    this.view.specialItem.on('click', () => this.onChoose?.(this, false), this);
  }

  override onEnable(): void {
    this.reuse();
  }

  override onDisable(): void {
    // The list disables a row when it scrolls out of the view.
    const isBelow = this.node.toWorld().y < screen.size.height / 2;
    if (this.isSpecialReady) eventer.emit(GameEvent.EVENT_TRAIN_SHOWTIP, isBelow ? 1 : 2);
    this.isSpecialReady = false;
    this.stopTurning();
    this.dispose();
  }

  talent(isNormal: boolean): Node {
    return isNormal ? this.view.normalItem : this.view.specialItem;
  }

  /** `end`: 1 for the highest row, -1 for the lowest, else 0. */
  refreshView(info: TrainInfo, end: -1 | 0 | 1): void {
    const { view } = this;
    this.info = info;
    this.isSpecialReady = info.isReadySpecial();
    if (this.isSpecialReady) eventer.emit(GameEvent.EVENT_TRAIN_HIDETIP);
    this.stopTurning();
    this.goBeyond(end);
    view.spine_effect.active = false;
    view.back_blue.active = info.isShowBlueBack();
    view.line_normal_light.active = info.isNormalLineShow();
    view.line_special_light.active = info.isSpecialLineShow();
    view.line_grey.active = info.isMax;
    view.line_blue.active = info.isCurMaxActiveNormal();
    view.line_red.active = info.isMax && info.lv === GameData.getInstance().getPlayerLevel();
    view.nd_level.active = info.isMax;
    this.setText(view.lb_lv, info.lv);
    this.drawTalent(this.normalFace, {
      row: info.normalConfig,
      isActive: info.isActiveNormal(),
      isNext: info.isCanActiveNormal(),
      canPay: info.hasEnoughNormal(),
    });
    view.specialItem.active = info.specialConfig !== undefined;
    if (!info.specialConfig) return;
    this.drawTalent(this.specialFace, {
      row: info.specialConfig,
      isActive: info.isActiveSpecial(),
      isNext: info.isCanActiveSpecial(),
      canPay: info.hasEnoughSpecial(),
    });
  }

  /** Extends the chains past the first and the last talent to the edge of the screen. */
  private goBeyond(end: -1 | 0 | 1): void {
    const { nd_line_normal, nd_line_special, back_blue } = this.view;
    for (const part of [nd_line_normal, nd_line_special, back_blue]) {
      part.scaleY = end === 0 ? 1 : BEYOND;
      part.y = (end * this.node.height * (BEYOND - 1)) / 2;
    }
  }

  /** Plays the animation of a learned talent. */
  showUpgrade(isNormal: boolean, done: () => void): void {
    const { view } = this;
    const node = this.talent(isNormal);
    this.stopTurning();
    for (const arrow of [view.normal_upgrade, view.special_upgrade]) arrow.active = false;
    const turn = tween(node);
    for (let i = 0; i < FLIPS.count; i++) turn.to(FLIPS.seconds, { scaleX: 0 }).to(FLIPS.seconds, { scaleX: 1 });
    turn
      .call(() => this.flash(node))
      .to(0.1, { scale: 1.3 })
      .to(0.05, { scale: 1 })
      .call(done)
      .start();
  }

  private flash(node: Node): void {
    const { spine_effect } = this.view;
    playSound('ui_success');
    spine_effect.setPosition(node.x, node.y).active = true;
    const end = (): void => {
      spine_effect.active = false;
    };
    spine_effect.get(Skeleton)?.play('animation', { times: 1, done: end });
  }

  private stopTurning(): void {
    for (const node of [this.view.normalItem, this.view.specialItem]) {
      tweens.stopTarget(node);
      node.setScale(1);
    }
  }

  private drawTalent(face: Face, { row, isActive, isNext, canPay }: State): void {
    const isBright = isActive || isNext;
    face.back_dark.active = !isBright;
    face.back_bright.active = isBright;
    face.mask.active = isNext;
    face.upgrade.active = isNext && canPay;
    this.setSpriteFrame(face.icon, `trainIcon_${isBright ? '' : 'gray_'}${row.talent_type}`);
    this.setText(face.value, valueText(row));
  }

  private get normalFace(): Face {
    const { back_dark, back_bright, normal_mask, normal_upgrade, normal_icon, normal_lb_value } = this.view;
    const [mask, upgrade, icon, value] = [normal_mask, normal_upgrade, normal_icon, normal_lb_value];
    return { back_dark, back_bright, mask, upgrade, icon, value };
  }

  private get specialFace(): Face {
    const { view } = this;
    return {
      back_dark: view.special_back_dark,
      back_bright: view.special_back_bright,
      mask: view.special_mask,
      upgrade: view.special_upgrade,
      icon: view.special_icon,
      value: view.special_lb_desc,
    };
  }
}

function valueText({ talent_type, talent_value }: TrainRow): string {
  const words = WORDS[talent_type];
  if (words === '') return '';
  if (words) return Language.getStrByStr(words, { value: talent_value });
  return `+${talent_value}${RATES.includes(talent_type) ? '%' : ''}`;
}
