/*
 * Builds the scrolling chapter map once on load and redraws it on each opening for the player's
 * current progress. An ordinary opening centres on the camp and slides in the roaming panel. With
 * `type` 1 it draws the newest chapter as still locked, lets MapWalk unlock it, and then closes
 * itself and calls `cb`. Scroll events drive which tiles and jump buttons are visible. Two flags
 * guard the animations: `_isTween` for the walk, `_isTansuoTween` for the roaming panel sliding
 * out.
 */
import { GameScene } from '#battle/core/GameScene';
import { mainHeroRig } from '#battle/heroes/mainHeroRig';
import { goToStage } from '#battle/hud/UI_GameBottom';
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView, instantiate, type Node, ScrollView, tween, tweens } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { StageJson } from '#shell/tables/StageJson';
import { playSound } from '#ui/audio';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_Prefab_MapNormal } from '#views';
import { MapChapter } from './MapChapter.ts';
import { MapWalk } from './MapWalk.ts';
import { MapGeometry, SKY, STRIDE, TILE_HEIGHT } from './mapGeometry.ts';
import { mapHooks } from './mapHooks.ts';

interface OpenData {
  /** 1: the hero walks to the chapter that has just opened; then the map closes and calls `cb`. */
  type?: 0 | 1;
  cb?: () => void;
}

/** The y position of the idle roaming panel when hidden and when shown. */
const HIDDEN_AT = 51;
const SHOWN_AT = 434;
const SLIDE = 0.3;
/** How far above the centre the hero is shown while that panel covers the lower half of the map. */
const LIFT = 330;
/** Seconds that scrolling to a chapter takes. */
const SCROLL_SECONDS = 0.5;
/** The id of the chapter fund. */
const CHAPTER_FUND = 4;

const chapters = () => LevelManager.getInstance().level_normal;

/** The world map of the chapters, with the idle roaming panel. */
export class Prefab_MapNormal extends UIBase {
  private view!: auto_Prefab_MapNormal;
  private scroll!: ScrollView;
  private geometry!: MapGeometry;
  /**
   * Ordered by chapter number without gaps, because `at` finds chapter n at index n - 1.
   */
  private readonly chapters: MapChapter[] = [];
  /** The smallest scroll offset from the top; the chapters above it are still locked. */
  private _topPos = 0;
  private _isTween = false;
  private _isTansuoTween = false;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.scroll = this.view.ScrollView.get(ScrollView) as ScrollView;
    this.initMap();
    this.view.ScrollView.on('scroll', this.refreshBtnJump, this);
    // Starting to drag the map slides the roaming panel away, which would otherwise cover its
    // lower half.
    this.view.ScrollView.on('scroll-began', this.hideTansuo, this);
  }

  override onUIOpen({ type = 0, cb }: OpenData = {}): void {
    const { btn_goHero1, btn_goHero2, btn_backtop, btn_found, btn_tansuo } = this.view;
    const isWalk = type === 1;
    this.refreshMap(isWalk);
    btn_found.active = mapHooks.isFoundOpen();
    this.refreshFoundRed();
    this.initEvent(GameEvent.EVENT_HIDESAODANG, () => this.hideTansuo());
    this.initEvent(GameEvent.EVENT_REFRESH_FOUNDATION, () => this.refreshFoundRed());
    for (const button of [btn_goHero1, btn_goHero2]) this.onTapEvent(button, () => this.onGoHero());
    this.onTapEvent(btn_backtop, () => this.goMaxStage());
    this.onTapEvent(btn_tansuo, () => this.showTansuo());
    this.onTapEvent(btn_found, () => this.onBtnFound());
    if (isWalk) {
      // A walk skips the controls and the roaming panel altogether, since the map closes at its
      // end.
      this.toGotoNext(chapters().maxStage, () => this.leave(cb));
      return;
    }
    this.showtherUI();
    this.showTansuo();
    // refreshMap has already centred this chapter; this second, immediate scroll adds the lift for
    // the roaming panel.
    this.moveToStage(chapters().stage, 0, LIFT);
  }

  protected override onUIClose(): boolean {
    // Closing is refused during the walk, so `cb` cannot be lost halfway through.
    return !this._isTween;
  }

  protected override onUIDisable(): void {
    this.unscheduleAll();
    tweens.stopTarget(this.view.Prefab_MapSaodang);
    this.view.Prefab_MapSaodang.active = false;
    // The stopped tween can no longer clear this flag itself, and hideTansuo would ignore calls
    // while it is set.
    this._isTansuoTween = false;
  }

  /** Keeps the locked part of the map out of view. */
  override lateUpdate(): void {
    // Offsets grow downwards, and locked chapters lie at the top. With `_topPos` at 600, a drag to
    // 450 is put back to 600 in the same frame.
    if (this.scroll.offset.y < this._topPos) this.scroll.offset = { x: 0, y: this._topPos };
  }

  private leave(cb?: () => void): void {
    this.closeSelf();
    cb?.();
  }

  private refreshFoundRed(): void {
    this.view.red_found.active = mapHooks.isFoundRed();
  }

  private onBtnFound(): void {
    ui.open({ panel: 'PrefabUI_FoundationPanel', data: { foundId: CHAPTER_FUND } });
  }

  // ---- the map -----------------------------------------------------------------------------------------------------

  private initMap(): void {
    const { content, nd_item } = this.view;
    const geometry = new MapGeometry(chapters().getTotalStage());
    this.geometry = geometry;
    content.height = geometry.height;
    const tiles = Array.from({ length: geometry.tiles }, (_, i) => {
      const tile = content.add(instantiate(nd_item));
      // Tiles are stacked downwards from the top of the content, below a strip of SKY. A tile's y
      // marks its lower edge, which is why TILE_HEIGHT is subtracted here and again in
      // refreshBtnJump.
      return tile.setPosition(0, -SKY - i * STRIDE - TILE_HEIGHT);
    });
    nd_item.destroy();
    for (let chapter = 1; chapter <= geometry.chapters; chapter++) {
      const tile = tiles[geometry.tileOf(chapter)] as Node;
      this.chapters.push(new MapChapter(chapter, tile, geometry.slotOf(chapter)));
    }
  }

  /** With `isWalk`, the newest chapter is still drawn as locked, for the walk to unlock it. */
  private refreshMap(isWalk: boolean): void {
    const { stage, maxStage } = chapters();
    const { geometry } = this;
    const total = geometry.chapters;
    // One locked chapter beyond the newest stays in view as a preview, unless the newest is the
    // last. The limit may not exceed the largest scroll offset, or lateUpdate would push against
    // the end of the map.
    this._topPos = Math.min(geometry.topFor(Math.min(maxStage + 1, total)), this.scroll.maxOffset.y);
    // With maxStage 5, a walk draws chapters 1 to 4 as reached, and chapter 5 stays grey until
    // MapWalk opens it.
    const reached = isWalk ? maxStage - 1 : maxStage;
    for (const chapter of this.chapters) {
      chapter.refresh(reached, chapter.chapter === total);
      this.drawIsland(chapter);
      // This runs on each opening, so the old handler goes first; chapters that are not reached
      // end up without one.
      this.unTapEvent(chapter.flag);
      if (chapter.chapter <= reached) this.onTapEvent(chapter.flag, () => this.onShowStageTip(chapter.chapter));
    }
    this.putHero(this.at(Math.min(stage, maxStage)));
    this.moveToStage(Math.min(stage, maxStage));
    // Comes last, because it measures the hero's position on screen, which the two calls before it
    // have just changed.
    this.refreshBtnJump();
  }

  private drawIsland({ chapter, pictures: [open, locked] }: MapChapter): void {
    const land = `gameResource$textures/scene/map/island${StageJson.getData(chapter)?.scene ?? 1}`;
    this.setSpriteFrame(open, `${land}/spriteFrame`);
    this.setSpriteFrame(locked, `${land}_lock/spriteFrame`);
  }

  private at(chapter: number): MapChapter {
    return this.chapters[chapter - 1] as MapChapter;
  }

  private putHero({ tile, target, flag }: MapChapter): void {
    const { hero } = this.view;
    // The one hero node is reused. A finished MapWalk leaves it in another tile, scaled to 0 and
    // inactive, so parent, visibility, scale and position are all set anew.
    tweens.stopTarget(hero);
    tile.add(hero);
    hero.active = true;
    // The target's position is relative to its flag, so both are added to get a place in the tile:
    // a flag at x 120 with its target at 10 gives 130.
    hero.setScale(1).setPosition(flag.x + target.x, flag.y + target.y);
    hero.get(SpineDelegateComponent)?.initArmature(mainHeroRig());
  }

  // ---- scrolling ---------------------------------------------------------------------------------------------------

  /** Scrolls the chapter to the centre of the view, or `lift` units above it. */
  private moveToStage(chapter: number, seconds = 0, lift = 0): void {
    // Heights count from the bottom, scroll offsets from the top. For a chapter at 2000, a view of
    // 1200 and a lift of 330, this is 2000 - 600 - 330 = 1070; with a largest offset of 5000, the
    // map scrolls to 3930. Without lift it would be 3600, and the chapter would sit 330 units
    // lower on screen.
    const fromBottom = this.geometry.heightOf(chapter) - this.view.ScrollView.height / 2 - lift;
    this.scroll.scrollTo({ y: this.scroll.maxOffset.y - fromBottom }, seconds);
  }

  private goTo(chapter: number): void {
    this.hideTansuo();
    this.moveToStage(chapter, SCROLL_SECONDS);
  }

  private onGoHero(): void {
    this.goTo(chapters().stage);
  }

  private goMaxStage(): void {
    const { maxStage } = chapters();
    this.goTo(maxStage);
    // The tip waits for the scroll to end; closing the map before then cancels it through
    // unscheduleAll.
    this.scheduleOnce(() => this.onShowStageTip(maxStage), SCROLL_SECONDS);
  }

  /** Hides the tiles that are out of view, and shows a jump button when the hero is. */
  private refreshBtnJump(): void {
    const { content, hero, btn_goHero1, btn_goHero2 } = this.view;
    const top = this.scroll.offset.y;
    const bottom = top + this.view.ScrollView.height;
    // A tile at y -3000 reaches from 3000 - TILE_HEIGHT to 3000 below the top. It stays active
    // while any of that lies between `top` and `bottom`.
    for (const tile of content.children) tile.active = -tile.y > top && -tile.y - TILE_HEIGHT < bottom;
    const world = hero.toWorld();
    // During the walk y counts as 0, the centre, so scrolling does not bring back the jump buttons
    // that hideOtherUI has hidden.
    const y = this._isTween ? 0 : this.node.toLocal(world.x, world.y).y;
    btn_goHero1.active = y > this.node.height / 2;
    btn_goHero2.active = y < -this.node.height / 2;
  }

  private onShowStageTip(stage: number): void {
    const cb = async (): Promise<void> => {
      // The map stays open until the move has finished, and closes after it.
      await goToStage(stage);
      this.closeSelf();
    };
    ui.open({ panel: 'PrefabUI_StageEnemy', data: { stage, cb } });
  }

  private showtherUI(): void {
    const { nd_bottom, btn_backtop, mask } = this.view;
    nd_bottom.active = true;
    btn_backtop.active = chapters().stage !== chapters().maxStage;
    mask.active = false;
  }

  /** Hides the controls and blocks touches during the walk. */
  private hideOtherUI(): void {
    const { nd_bottom, btn_backtop, btn_goHero1, btn_goHero2, mask } = this.view;
    for (const control of [nd_bottom, btn_backtop, btn_goHero1, btn_goHero2]) control.active = false;
    mask.active = true;
  }

  // ---- to the next chapter -----------------------------------------------------------------------------------------

  private toGotoNext(chapter: number, done: () => void): void {
    // Needs a chapter of at least 2, since the hero starts from the one before it.
    const [from, to] = [this.at(chapter - 1), this.at(chapter)];
    this.hideOtherUI();
    // Set before the scroll, whose events run refreshBtnJump, and that method checks this flag.
    this._isTween = true;
    this.moveToStage(chapter, 0.1);
    // refreshMap may have put the hero at the camp, but the walk has to start in the tile of
    // `from`.
    this.putHero(from);
    new MapWalk(this.view.hero, from, to, async () => {
      ui.showLoadingUI();
      try {
        await GameScene.preloadBackground(chapter);
      } finally {
        // Runs even if the preload fails, so the map is not left blocked. The flag must be cleared
        // before `done`, which closes the panel, because onUIClose refuses while it is set.
        ui.hideLoadingUI();
        this._isTween = false;
        done();
      }
    }).begin();
  }

  // ---- idle roaming ------------------------------------------------------------------------------------------------

  private showTansuo(): void {
    const { Prefab_MapSaodang: panel, btn_tansuo } = this.view;
    playSound('ui_click');
    btn_tansuo.active = false;
    // A slide out that is still running gets stopped below, along with the callback that would
    // have cleared this flag.
    this._isTansuoTween = false;
    tweens.stopTarget(panel);
    panel.active = true;
    tween(panel.setPosition(0, HIDDEN_AT)).to(SLIDE, { y: SHOWN_AT }, { easing: 'quadOut' }).start();
  }

  private hideTansuo(): void {
    const { Prefab_MapSaodang: panel, btn_tansuo } = this.view;
    // Dragging, the event and the jump buttons can all ask for this, so calls during the slide or
    // with the panel hidden do nothing, not even play the sound.
    if (this._isTansuoTween || !panel.active) return;
    this._isTansuoTween = true;
    playSound('ui_click');
    tweens.stopTarget(panel);
    tween(panel)
      .to(SLIDE, { y: HIDDEN_AT })
      .call(() => {
        // The panel is switched off and its button returns once the slide has ended, 0.3 s later.
        this._isTansuoTween = false;
        panel.active = false;
        btn_tansuo.active = true;
      })
      .start();
  }
}
