/*
 * Lets the player pick a difficulty tab and then step through its unlocked distances. `select`
 * filters the table by reputation and opens the furthest adventure, and `showLevel` draws one and
 * announces its id. The panel neither stores the choice elsewhere nor sends a team: the
 * surrounding creation panel learns of it through events. `type`, `rows`, `hasMore` and `index`
 * belong together; the first three change in `select`, and `index` follows in `showLevel`.
 */
import { bindView, Label, type Node } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { AdventureJson, type AdventureRow } from '#shell/tables/AdventureJson';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { visibleRedPoint } from '#ui/badges/visibleRedPoint';
import { UIBase } from '#ui/panels/UIBase';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_ExploreCreateNormalPanel } from '#views';
import { drawPreview } from './drawPreview.ts';
import { DAILY, type EExploreType } from './ExploreConst.ts';
import { ExploreManager } from './ExploreManager.ts';

/** The look of each difficulty tab. The left end of the bar is the mirrored right end. */
const TABS = [
  { light: 'explore_difficulty_light1', dark: 'explore_difficulty_dark1', side: -1 },
  { light: 'explore_difficulty_light2', dark: 'explore_difficulty_dark2', side: 1 },
  { light: 'explore_difficulty_light1', dark: 'explore_difficulty_dark1', side: 1 },
];
/**
 * Caption colour and outline width of the chosen tab, and below it those of the others.
 */
const LIT = { color: 0xfffefe, outline: 3 };
const DARK = { color: 0x080d10, outline: 0 };
const [ENOUGH, SHORT] = [0x22eb35, 0xf84444];
/**
 * Badge names in the order of `DAILY`, `TABS` and the tab nodes. These lists are linked by index
 * alone, so they have to be reordered together.
 */
const BADGES = ['探险可创建日常普通难度队伍', '探险可创建日常精英难度队伍', '探险可创建日常大师难度队伍'];

/** Selects a daily adventure within the difficulty and distance that the reputation allows. */
export class PrefabUI_ExploreCreateNormalPanel extends UIBase {
  private view!: auto_PrefabUI_ExploreCreateNormalPanel;
  private type: EExploreType | undefined;
  /** The unlocked adventures of the selected difficulty, nearest first. */
  private rows: readonly AdventureRow[] = [];
  /**
   * The table holds adventures of this difficulty beyond the reputation's limit.
   */
  private hasMore = false;
  private index = 0;

  private get tabs(): Node[] {
    const { btn_difficulty0, btn_difficulty1, btn_difficulty2 } = this.view;
    return [btn_difficulty0, btn_difficulty1, btn_difficulty2];
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    const { nd_redDifficulty0, nd_redDifficulty1, nd_redDifficulty2 } = this.view;
    [nd_redDifficulty0, nd_redDifficulty1, nd_redDifficulty2].forEach((badge, i) => {
      visibleRedPoint(BADGES[i] as string, badge);
    });
  }

  override onUIOpen(): void {
    // `select` ignores the type that is already chosen. Without this reset, reopening the panel
    // would draw nothing and announce no adventure.
    this.type = undefined;
    this.tabs.forEach((tab, i) => {
      this.onTapEvent(tab, () => this.select(DAILY[i] as EExploreType));
    });
    // At the first level this asks for index -1, which `showLevel` ignores.
    this.onTapEvent(this.view.btn_switchLvLeft, () => this.showLevel(this.index - 1));
    this.onTapEvent(this.view.btn_switchLvRight, () => this.goFurther());
    this.select(DAILY[0]);
  }

  protected override doUIclose(): void {
    // Sent without a type, unlike in `select`, because no difficulty is chosen any more.
    eventer.emit(GameEvent.EVENT_SELECTED_EXPLORE_DIFFICULTY);
  }

  private select(type: EExploreType): void {
    if (type === this.type) return;
    const reputation = ExploreManager.getInstance().playerExploreData?.c;
    const all = AdventureJson.getConfigsByType(type);
    // Missing reputation counts as level 0. With a limit of 3 and adventures of levels 1 to 5,
    // three rows stay open and `hasMore` becomes true.
    const open = all.filter(({ advLv }) => advLv <= (reputation?.advLv ?? 0));
    // The difficulty itself has to be allowed as well as one of its levels. Nothing has been
    // assigned yet, so a refused tap leaves the former tab and level intact.
    if (!reputation?.type.includes(type) || open.length === 0) {
      this.toastTooFar();
      return;
    }
    this.type = type;
    this.rows = open;
    this.hasMore = open.length < all.length;
    eventer.emit(GameEvent.EVENT_SELECTED_EXPLORE_DIFFICULTY, type);
    this.drawTabs();
    // Starts at the furthest unlocked level: three open rows give index 2.
    this.showLevel(open.length - 1);
  }

  private drawTabs(): void {
    this.tabs.forEach((tab, i) => {
      const isChosen = DAILY[i] === this.type;
      const { light, dark, side } = TABS[i] as (typeof TABS)[0];
      const back = tab.child('icon_tab');
      const caption = tab.child('lb_tab');
      const { color, outline } = isChosen ? LIT : DARK;
      this.setSpriteFrame(back, isChosen ? light : dark);
      if (back) back.scaleX = side;
      this.setTextColor(caption, color);
      const label = caption?.get(Label);
      if (label) label.outline = outline;
    });
  }

  private goFurther(): void {
    // With three rows, index 1 moves on to 2. At index 2 there is a message if the table goes
    // further, and otherwise nothing happens.
    if (this.index < this.rows.length - 1) this.showLevel(this.index + 1);
    else if (this.hasMore) this.toastTooFar();
  }

  private toastTooFar(): void {
    toast('声望等级不足');
  }

  private showLevel(index: number): void {
    const row = this.rows[index];
    // Covers an index outside the rows; the shown level and `index` then stay as they were.
    if (!row) return;
    this.index = index;
    const { view } = this;
    const isLast = index === this.rows.length - 1;
    view.btn_switchLvLeft.active = index > 0;
    // At the last open level the button stays while more levels exist, in its grey look, so that a
    // tap can explain what is missing. It disappears only at the true end of the table.
    view.btn_switchLvRight.active = !isLast || this.hasMore;
    view.img_switchLvGray.active = isLast;
    view.img_switchLvRight.active = !isLast;
    this.setText(view.lb_level, Language.getStrByStr('Lv.{lv}', { lv: row.advLv }));
    drawPreview(this, view, row.needTime);
    this.drawCost(row);
    // The id goes out first, so the creation panel has updated its team and power before its lower
    // part appears. Despite the event's name, true means shown.
    eventer.emit(GameEvent.EVENT_UPDATE_EXPLORE_ID, row.id);
    eventer.emit(GameEvent.EVENT_HIDE_EXPLORE_CREATE_PANEL_BOTTOM, true);
  }

  /**
   * An adventure without a cost falls back to item 0 and amount 0, which counts as enough. For a
   * cost of 5 with 3 held, the labels read 3 in the colour for a shortage and /5.
   */
  private drawCost({ needItem: [id = 0, need = 0] }: AdventureRow): void {
    const { nd_cost, lb_has, lb_required } = this.view;
    const held = ItemManager.getInstance().getNum(id);
    nd_cost.child('ItemIcon')?.get(ItemComponent)?.show({ id });
    this.setText(lb_has, held);
    this.setTextColor(lb_has, held >= need ? ENOUGH : SHORT);
    this.setText(lb_required, `/${need}`);
  }
}
