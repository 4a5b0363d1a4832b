import { SkillPreview } from '#battle/levels/SkillPreview';
import { bindView, type Node } from '#engine';
import { claim } from '#features/common/claim';
import { EFirstPayId, EShoptTabType } from '#shell/data/ShopConst';
import { GameEvent } from '#shell/events/GameEvent';
import type { PanelWithData } from '#shell/PanelName';
import { ShopItemJson } from '#shell/tables/ShopItemJson';
import { Language } from '#shell/text/Language';
import { flyInto } from '#ui/motion/flyInto';
import { UIBase } from '#ui/panels/UIBase';
import { UIManager } from '#ui/panels/UIManager';
import { ui } from '#ui/panels/ui';
import { drawRewards } from '#ui/widgets/drawRewards';
import type { auto_PrefabUI_ShopFirstPay } from '#views';
import { buyGoods } from './buyGoods.ts';
import { drawTab } from './drawTab.ts';
import { type FirstPayments, TOTAL_GIFTS } from './FirstPayments.ts';
import { ShopManager } from './ShopManager.ts';

const { page1, page2, page3 } = EFirstPayId;

/** Id of the bullet of the hero in the first pack. */
const BULLET = 10;
/** Ids of the fashion skills that the third pack previews in a battle. */
const SKILLS = [1, 2, 3, 4];
/** Horizontal offset of the preview battle, in units, which leaves the right side free for the texts. */
const PREVIEW_OFFSET = 320;

interface Pack {
  id: EFirstPayId;
  slogan: string;
  worth: string;
  /** The panel that previews the pack's main reward. */
  preview: PanelWithData;
}

const PACKS: readonly Pack[] = [
  { id: page1, slogan: '购买立得', worth: '总价值2888', preview: { panel: 'PrefabUI_HeroPreView' } },
  { id: page2, slogan: '购买可得', worth: '总价值19888', preview: { panel: 'PrefabUI_BeastPreView' } },
  {
    id: page3,
    slogan: '购买立得',
    worth: '总价值28888',
    preview: { panel: 'PrefabUI_FashionSkillPreviewPanel', data: { ids: SKILLS, hasReady: true } },
  },
];
/** Height of the preview area with and without the gift tabs. */
const STAGE = { least: 290, most: 376 };
const WORTH_OF_GIFTS = ['总价值3888', '总价值5888'];
const CLAIM_GIFT = 1;
/** Colours of the line that shows the total paid. */
const [TOTAL_REACHED, TOTAL_SHORT] = [0x00ff00, 0xffee32];

/**
 * The first-charge panel: three packs that each pay out over three days, and two cumulative gifts on the first page.
 */
export class PrefabUI_ShopFirstPay extends UIBase {
  private view!: auto_PrefabUI_ShopFirstPay;
  /** Index into `PACKS`. */
  private page = 0;
  /** Selected tab of the first page: 0 for the pack, 1 and 2 for the cumulative gifts. */
  private giftTab = 0;
  /** Whether the first page has been drawn with its gift tabs since the game started. */
  private hasShownGifts = false;
  private preview!: SkillPreview;

  private get payments(): FirstPayments {
    return ShopManager.getInstance().firstPayments;
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.preview = new SkillPreview(this.view.figure_3, PREVIEW_OFFSET);
  }

  /**
   * Once the first pack is bought, its page opens on the next cumulative gift. An opening after a defeat (`isFallJump`)
   * returns to that page if its gift tabs have been shown.
   */
  override onUIOpen(data?: { isFallJump?: boolean } | null): void {
    const { view, payments } = this;
    const shown = payments.getFirstPayList().map(({ id }) => id);
    this.page = Math.max(
      0,
      PACKS.findIndex(({ id }) => shown.includes(id)),
    );
    if (data?.isFallJump && this.hasShownGifts) this.page = 0;
    this.giftTab = this.hasGifts ? (payments.getTotalPayInfo().states[0] ? 2 : 1) : 0;
    this.packTabs.forEach((tab, i) => {
      tab.active = shown.includes(PACKS[i]?.id ?? page1);
      this.onTapEvent(tab, () => this.choose(i, this.giftTab));
    });
    this.partTabs.forEach((tab, i) => {
      this.onTapEvent(tab, () => this.choose(this.page, i));
    });
    this.days.forEach((day, i) => {
      this.onTapEvent(day.find('btn_dayRecive'), () => this.take(this.pack.id, i));
    });
    this.onTapEvent(view.btn_buyDay, this.buy);
    this.onTapEvent(view.btn_leichongRecive, () => this.take(TOTAL_GIFTS[this.part - 1] ?? 0, CLAIM_GIFT));
    this.onTapEvent(view.btn_skill, () => ui.open(this.pack.preview));
    this.onTapEvent(view.btn_bullet, () => ui.open({ panel: 'PrefabTip_BulletPreViewDesc', data: { id: BULLET } }));
    this.onTapEvent(view.btn_goShop, () => {
      this.closeSelf();
      ui.open({ panel: 'PrefabUI_ShopPanel', data: { type: EShoptTabType.Diamond } });
    });
    this.initEvent(GameEvent.EVENT_REFRESH_SHOP, () => this.refreshView());
    this.initEvent(GameEvent.EVENT_RESET_PAYFASHIONSKILL, () => {
      if (this.preview.isOn) this.preview.play(SKILLS);
    });
    this.refreshView();
  }

  protected override doUIclose(): void {
    this.preview.end();
  }

  protected override _playPanelHideAnim(done: () => void): void {
    this.preview.end();
    const button = UIManager.getInstance()?.topNode('btn_firstPay');
    if (button?.isValid && button.activeInTree) flyInto(this.view.Panel, button, done);
    else super._playPanelHideAnim(done);
  }

  private get pack(): Pack {
    return PACKS[this.page] as Pack;
  }

  /** The tab in effect: only the first page has gift tabs. */
  private get part(): number {
    return this.hasGifts ? this.giftTab : 0;
  }

  private get hasGifts(): boolean {
    return this.pack.id === page1 && this.payments.getFirstPayInfo(page1).isBuy;
  }

  private get packTabs(): Node[] {
    return [this.view.tab_1, this.view.tab_2, this.view.tab_3];
  }

  private get partTabs(): Node[] {
    return [this.view.part_1, this.view.part_2, this.view.part_3];
  }

  private get days(): Node[] {
    return [this.view.day1, this.view.day2, this.view.day3];
  }

  private choose(page: number, giftTab: number): void {
    if (page === this.page && giftTab === this.giftTab) return;
    this.page = page;
    this.giftTab = giftTab;
    this.refreshView();
  }

  private refreshView(): void {
    const { view, payments, part } = this;
    const isBuy = payments.getFirstPayInfo(this.pack.id).isBuy;
    this.packTabs.forEach((tab, i) => {
      drawTab(tab, i === this.page, payments.isFirstChargeRed(PACKS[i]?.id ?? page1, true));
    });
    const reds = [payments.isFirstChargeRed(page1), ...TOTAL_GIFTS.map((id) => payments.getIsTotalPayRed(id))];
    this.partTabs.forEach((tab, i) => {
      drawTab(tab, i === part, reds[i] ?? false);
    });
    [view.figure_1, view.figure_2, view.figure_3].forEach((figure, i) => {
      figure.active = i === this.page;
    });
    view.btn_bullet.active = this.pack.id === page1;
    this.showBattle(this.pack.id === page3);
    view.nd_switch.active = this.hasGifts;
    this.hasShownGifts ||= this.hasGifts;
    this.fitStage();
    view.nd_reward1.active = part === 0;
    view.nd_reward2.active = part > 0;
    view.btn_buyDay.active = part === 0 && !isBuy;
    view.btn_buyDayGot.active = part === 0 && isBuy;
    view.lb_gift.active = this.pack.id === page1 && part === 0;
    this.setText(view.lb_worth, Language.getStrByStr(WORTH_OF_GIFTS[part - 1] ?? this.pack.worth));
    this.drawDays();
    this.drawGift();
  }

  /** The preview area grows into the space of the gift tabs while they are hidden. */
  private fitStage(): void {
    const { nd_stage, nd_show, figure_1 } = this.view;
    const grown = (this.hasGifts ? STAGE.least : STAGE.most) - nd_stage.height;
    nd_stage.y -= grown / 2;
    figure_1.scale *= 1 + grown / nd_show.height;
    for (const node of [nd_stage, nd_show]) node.height += grown;
  }

  private showBattle(on: boolean): void {
    if (on === this.preview.isOn) return;
    if (on) this.preview.play(SKILLS);
    else this.preview.end();
  }

  private drawDays(): void {
    const { view } = this;
    const info = ShopManager.getInstance().getShopInfo(this.pack.id);
    const state = this.payments.getFirstPayInfo(this.pack.id);
    this.setText(view.lb_title, info?.namestr ?? '');
    this.setText(view.lb_slogan, Language.getStrByStr(this.pack.slogan));
    this.setText(view.lb_dayPrice, info?.priceStr ?? '');
    this.days.forEach((day, i) => {
      const parts = ['ItemIcon1', 'ItemIcon2'].flatMap((name) => day.child(name) ?? []);
      drawRewards(parts, info?.c.giftPack?.[i]);
      const [canClaim, isClaimed] = [state.canClaim(i), state.isClaimed(i)];
      const looks: Record<string, boolean> = {
        btn_dayRecive: canClaim,
        lb_dayGot: isClaimed,
        nd_wait: !canClaim && !isClaimed,
      };
      for (const part of day.children) part.active = looks[part.name] ?? part.active;
    });
  }

  /** Draws the selected cumulative gift, or hides its buttons when none is selected. */
  private drawGift(): void {
    const { view, part } = this;
    const id = TOTAL_GIFTS[part - 1];
    const row = id && ShopItemJson.getData(id);
    const { total, states } = this.payments.getTotalPayInfo();
    const isGot = states[part - 1] ?? false;
    const isEnough = row !== undefined && total >= row.price;
    view.btn_leichongGot.active = isGot;
    view.btn_leichongRecive.active = isEnough && !isGot;
    view.btn_goShop.active = row !== undefined && !isEnough;
    if (!row) return;
    const text = isEnough ? '已达到累计充值要求' : '已累计充值：{num}元';
    this.setText(view.lb_slogan, Language.getStrByStr('累充{num}元立得', { num: row.price }));
    this.setText(view.lb_leiji, Language.getStrByStr(text, { num: `${total}/${row.price}` }));
    this.setTextColor(view.lb_leiji, isEnough ? TOTAL_REACHED : TOTAL_SHORT);
    drawRewards(view.nd_gifts.children, row.daily_gift);
    view.nd_rewardGot2.active = isGot;
    view.nd_rewardGot2.children.forEach((mark, i) => {
      mark.active = i < (row.daily_gift?.length ?? 0);
    });
  }

  private buy(): void {
    const info = ShopManager.getInstance().getShopInfo(this.pack.id);
    if (info) buyGoods(info, 1, () => this.refreshView());
  }

  private take(id: number, day: number): void {
    claim((done) => this.payments.reqChargeReward(id, day, done));
  }
}
