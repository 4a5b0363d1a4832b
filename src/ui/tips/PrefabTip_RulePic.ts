/*
 * Pages through the illustrated rules of a feature. Opening picks the table row, collects its page
 * texts and builds one tab for each; arrows and tabs then all go through turnTo, which redraws the
 * page. Pages count from 1, while the rules and tabs arrays count from 0. Tabs live for one
 * opening, but their template lasts as long as the panel.
 */
import { bindView, instantiate, type Node } from '#engine';
import { PicRuleJson, type PicRuleRow } from '#shell/tables/PicRuleJson';
import type { auto_PrefabTip_RulePic } from '#views';
import { playSound } from '../audio.ts';
import { UIBase } from '../panels/UIBase.ts';

/**
 * The highest numbered rule column that is read, so rule1 to rule20.
 */
const MAX_PAGES = 20;

interface Rules {
  systemId: number;
  /** Variant of the feature's rules; a missing one falls back to variant 1. */
  spId?: number;
  /** First page, from 1. */
  index?: number;
}

/** Explains a feature in pages with pictures. */
export class PrefabTip_RulePic extends UIBase {
  private view!: auto_PrefabTip_RulePic;
  private row: PicRuleRow | undefined;
  private rules: string[] = [];
  private tabs: Node[] = [];
  private page = 1;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    // The tab from the prefab becomes a template outside the tree, so it is neither shown nor
    // counted among the tabs.
    this.view.tab1.detach();
  }

  override onUIOpen({ systemId, spId = 1, index = 1 }: Rules): void {
    this.row = PicRuleJson.getConfigBySystem(systemId, spId) ?? PicRuleJson.getConfigBySystem(systemId, 1);
    this.rules = pagesOf(this.row);
    this.clearTabs();
    this.tabs = this.rules.map((_, i) => this.makeTab(i + 1));
    this.onTapEvent(this.view.btn_next, () => this.turnTo(this.page + 1));
    this.onTapEvent(this.view.btn_before, () => this.turnTo(this.page - 1));
    this.turnTo(index);
  }

  protected override doUIclose(): void {
    this.clearTabs();
  }

  protected override onUIDestory(): void {
    // The detached template has no parent that would destroy it along with the panel.
    this.view.tab1.destroy();
  }

  /**
   * Expects a page from 1 to the number of rules. The arrows keep to this by vanishing at the
   * ends: of 3 pages, page 1 has no back arrow and page 3 no next arrow.
   */
  private turnTo(page: number): void {
    const { btn_next, btn_before, icon_pic, rt_rule } = this.view;
    this.page = page;
    btn_next.active = page < this.rules.length;
    btn_before.active = page > 1;
    this.tabs.forEach((tab, i) => {
      const mark = tab.child('select');
      if (mark) mark.active = i === page - 1;
    });
    this.setRichText(rt_rule, this.rules[page - 1] ?? '');
    // The page number is part of the picture's name: funct 7, special 1 and page 2 give
    // rulePicIcon_7_1_2.
    if (this.row) this.setSpriteFrame(icon_pic, `rulePicIcon_${this.row.funct}_${this.row.special}_${page}`);
  }

  private makeTab(page: number): Node {
    const tab = this.view.nd_tabs.add(instantiate(this.view.tab1));
    tab.active = true;
    tab.on('touchend', () => {
      playSound('ui_click');
      // Tapping the current tab makes the click sound but redraws nothing.
      if (page !== this.page) this.turnTo(page);
    });
    return tab;
  }

  private clearTabs(): void {
    // The splice empties the array as it hands out the nodes, so clearing on close and again on
    // the next opening destroys each tab once.
    for (const tab of this.tabs.splice(0)) tab.destroy();
  }
}

/** The page texts, up to the first empty column. */
function pagesOf(row: PicRuleRow | undefined): string[] {
  const pages: string[] = [];
  for (let i = 1; i <= MAX_PAGES; i++) {
    const text = (row as Record<string, unknown> | undefined)?.[`rule${i}`];
    // A gap ends the rules: with rule1, rule2 and rule4 filled there are 2 pages. A missing row
    // gives none.
    if (typeof text !== 'string' || !text) break;
    pages.push(text);
  }
  return pages;
}
