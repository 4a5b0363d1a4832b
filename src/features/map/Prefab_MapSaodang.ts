/*
 * Shows the state of MapManager as a clock, a reward list and a sweep counter, next to a small
 * looping battle scene. Enabling it draws what is already known and then asks the server; the
 * answer reaches MapManager, whose event redraws the list. Claims and sweeps share `gain`, which
 * shows the rewards once the request is done. The scene restarts itself through playAnimation
 * until onUIDisable stops its tweens and timers.
 */
import { HeroAction } from '#battle/heroes/HeroConsts';
import { mainHeroRig } from '#battle/heroes/mainHeroRig';
import { LevelManager } from '#battle/levels/LevelManager';
import { stageTitle } from '#battle/levels/stageTitle';
import { bindView, List, type Node, Particles, tween, tweens } from '#engine';
import type { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ItemUtil } from '#shell/data/ItemUtil';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { time } from '#shell/net/time';
import { HOUR } from '#shell/rules/durations';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { confirm } from '#ui/tips/confirm';
import { showReward } from '#ui/tips/showReward';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_Prefab_MapSaodang } from '#views';
import { MapManager } from './MapManager.ts';
import { mapHooks } from './mapHooks.ts';

const WELFARE = 'PrefabUI_FuliPanel';

/** The parallax layers from far to near: [speed factor, width after which the layer repeats]. */
const LAYERS = [
  [0.6, 716],
  [0.8, 716],
  [1, 360],
  [1, 434],
] as const;
/** Units walked between two encounters. */
const STROLL = 400;
/** The arrow's start, relative to the hero's feet. */
const BOW = { x: 15, y: 40 };

const text = (source: string, params?: object): string => Language.getStrByStr(source, params);

/** The idle roaming panel inside the world map: the rewards gathered so far, and sweeps. */
export class Prefab_MapSaodang extends UIBase {
  private view!: auto_Prefab_MapSaodang;
  private list!: List;
  private _items: readonly game.Goods[] = [];
  private walked = 0;
  private readonly roaming = MapManager.getInstance();

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.list = this.view.sc_items.get(List) as List;
    this.list.render = (cell, index) => {
      const { id = 0, num = 0 } = this._items[index] ?? {};
      cell.get(ItemComponent)?.show({ id, num, isShowNum: true, isShowKuang: true });
    };
  }

  protected override onUIEnable(): void {
    const { view, roaming } = this;
    const hourly = (item: number): string => {
      const half = roaming.getRewardsHafHour().find(({ id }) => id === item)?.num ?? 0;
      // Doubling comes before rounding down: 2.6 for half an hour gives 5 an hour, where rounding
      // first would give 4.
      return text('{num}/小时', { num: Math.floor(half * 2) });
    };
    this.setText(view.lb_songguo, hourly(EItemID.HeroUpCoin));
    this.setText(view.lb_lanzuan, hourly(EItemID.BLUECOIN));
    this.setText(view.lb_sceneName, stageTitle(LevelManager.getInstance().level_normal.stage));
    this.setText(view.lb_desc2, text('最长游历{num}小时', { num: roaming.getMaxTansuoHours() }));
    this.initEvent(GameEvent.EVENT_REFRESH_SWEEPINFO, () => this.refreshList());
    this.onTapEvent(view.btn_sweep, () => this.sweep());
    this.onTapEvent(view.btn_get, () => this.claim());
    this.onTapEvent(view.btn_down, () => eventer.emit(GameEvent.EVENT_HIDESAODANG));
    this.onTapEvent(view.btn_addTimes, () => ui.open(WELFARE));
    this.schedule(this.updateTime, 1);
    this.updateTime();
    this.refreshList();
    // The lines above draw the stored state, so the panel is not empty while this request is under
    // way.
    roaming.reqGetInfo();
    view.sp_fightHero.get(SpineDelegateComponent)?.initArmature(mainHeroRig());
    this.playAnimation();
  }

  protected override onUIDisable(): void {
    const { sp_enemy, nd_bullet } = this.view;
    // The panel itself is a tween target too, because playAnimation animates its bgX.
    for (const moving of [this, sp_enemy, nd_bullet]) tweens.stopTarget(moving);
    // Ends the clock and also drops a pending restart of playAnimation.
    this.unscheduleAll();
  }

  // ---- rewards -----------------------------------------------------------------------------------------------------

  private refreshList(): void {
    const { lb_none, lb_times, btn_addTimes } = this.view;
    const { roaming } = this;
    const isDue = roaming.getTimeLong() >= HOUR;
    // Rewards stay hidden during the first hour, in line with `claim`, which refuses them for as
    // long; entries with no amount are left out.
    this._items = isDue ? roaming.proxy.rewardItems.filter(({ num = 0 }) => num > 0) : [];
    this.list.count = this._items.length;
    lb_none.active = this._items.length === 0;
    this.setText(lb_times, `${roaming.getSweepTimes()}/${roaming.getMaxSweepTimes()}`);
    btn_addTimes.active = mapHooks.isCardOnOffer();
  }

  private updateTime(): void {
    const { roaming, view } = this;
    const seconds = roaming.getTimeLong();
    // Exact equality works because getTimeLong caps the time at this same product.
    const isFull = seconds === HOUR * roaming.getMaxTansuoHours();
    view.lb_timeTitle.active = !isFull; // the text for a full time is a sentence of its own
    this.setText(view.lb_time, isFull ? text('已达到最大游历时间') : time.leftCountdown(seconds, 'hh:mm:ss'));
    view.red_get.active = roaming.isRed;
  }

  private claim(): void {
    // Refused locally, without a request to the server.
    if (this.roaming.getTimeLong() < HOUR) toast('还没有奖励可以领取');
    else this.gain((done) => this.roaming.reqReward(done));
  }

  private async sweep(): Promise<void> {
    const { roaming } = this;
    const items = ItemManager.getInstance();
    // The number left can be negative, so it is compared with 1 and not tested for zero.
    if (roaming.getSweepTimes() >= 1) {
      if (items.hasEnough(EItemID.STAMINA, roaming.getSweepCost(), true)) this.gain((done) => roaming.reqSweep(done));
      return;
    }
    toast('游历次数不足');
    // Without a card on offer, the toast is the whole answer and no question follows.
    if (!mapHooks.isCardOnOffer()) return;
    if ((await confirm({ text: text('购买月卡可提升游历次数，去月卡商店看看吧？') })) === 'yes') ui.open(WELFARE);
  }

  private gain(request: (done: () => void) => void): void {
    const items = ItemManager.getInstance();
    // Has to precede the request, since the rewards shown afterwards are worked out from these
    // recorded counts.
    items.recordsCurNum();
    request(() => showReward(ItemUtil.getRewardsBySort(items.doShowGetRewardByRecords(false, false))));
  }

  // ---- animation ---------------------------------------------------------------------------------------------------

  /** The distance walked; setting it scrolls the parallax layers. */
  get bgX(): number {
    return this.walked;
  }

  set bgX(walked: number) {
    this.walked = walked;
    LAYERS.forEach(([share, width], i) => {
      const layer = this.view[`bg_${i}` as 'bg_0'];
      // The remainder keeps the minus sign, so x stays above -width and at most 0, and the layer
      // jumps back by whole widths. After 1000 units, layer 0 stands at -600 and layer 2 at -1000
      // % 360 = -280.
      layer.x = -(walked * share) % width;
    });
  }

  /** Loops the scene: the hero walks, meets a monster and shoots it. */
  private playAnimation(): void {
    const { sp_enemy, nd_bullet, enemydie } = this.view;
    nd_bullet.active = false;
    sp_enemy.opacity = 0;
    this.act(HeroAction.walk);
    // The distance carries on from the last round, so the background does not jump when the loop
    // restarts.
    tween(this as Prefab_MapSaodang)
      .to(0.5, { bgX: this.walked + STROLL })
      .call(() => this.act(HeroAction.idle))
      .start();
    // The monster appears as the hero stops at 0.5 s, and the shot starts at 0.7 s. The bullet
    // takes 0.2 + 0.8 s and lands at 1.7 s, just when the delay of 1 s ends and the monster fades.
    // Changing one of these times means adjusting the others.
    tween(sp_enemy)
      .delay(0.5)
      .to(0.2, { opacity: 255 })
      .call(() => this.shoot())
      .delay(1)
      .to(0.1, { opacity: 0 })
      .call(() => {
        const burst = enemydie.get(Particles);
        burst?.play();
        // The next round waits for the burst to finish; without a particle component it is
        // scheduled with no delay.
        this.scheduleOnce(this.playAnimation, burst?.life ?? 0);
      })
      .start();
  }

  private shoot(): void {
    const { sp_fightHero: hero, sp_enemy, nd_bullet } = this.view;
    // The shot plays once and then returns to idle, so the hero does not freeze on its last frame.
    hero.get(SpineDelegateComponent)?.play(HeroAction.shoot, { times: 1, done: () => this.act(HeroAction.idle) });
    tween(nd_bullet)
      .delay(0.2)
      .call(() => {
        nd_bullet.active = true;
        // Placed when the shot leaves, after the wait of 0.2 s. The tween below changes x alone,
        // so the bullet flies level.
        nd_bullet.setPosition(hero.x + BOW.x, hero.y + BOW.y);
      })
      .to(0.8, { x: sp_enemy.x })
      .call(() => {
        nd_bullet.active = false;
      })
      .start();
  }

  private act(action: string): void {
    const hero: Node = this.view.sp_fightHero;
    // With skipSame, asking for the action that is already playing is meant to leave it running.
    hero.get(SpineDelegateComponent)?.play(action, { loop: true, skipSame: true });
  }
}
