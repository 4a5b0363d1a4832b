import { Component, instantiate, Label, type Node, type Prefab } from '#engine';
import { dispose } from '#shell/events/Disposable';
import type { PanelAddress, PanelData, PanelWithData, PlainPanelName } from '#shell/PanelName';
import { playSound } from '../audio.ts';
import { type RedPointCallFunction, visibleRedPoint } from '../badges/visibleRedPoint.ts';
import type { UIBase } from '../panels/UIBase.ts';
import { ui } from '../panels/ui.ts';

/** The panel that opens in `uiContainer` while the tab is chosen, and its data. */
type TabPanel =
  | { [Name in PlainPanelName]: { panelName: Name; panelData?: PanelData<Name> } }[PlainPanelName]
  | { panelName?: PlainPanelName; panelData?: undefined }
  | { panelName?: PanelAddress; panelData?: unknown };

type TabOption = TabPanel & {
  id?: string | number;
  /** Caption of the normal and the selected state. */
  text?: string;
  /** An existing node to use instead of a copy of the template. */
  node?: Node;
  /** Name of its badge rule. */
  redName?: string;
};

interface TabOptions {
  /** Holds the tabs and the `TabComponent`. */
  container: Node;
  itemOpts: readonly TabOption[];
  selectFunc?: (id: TabOption['id']) => void;
  /** Chosen at once; -1 for none. */
  selectIndex?: number;
  templateNode?: Node;
  /** Keeps the children of the container. */
  useContainerItems?: boolean;
  /** Draws a tab instead of setting its text. */
  itemRendFunc?: (node: Node) => void;
  /** False refuses the choice. */
  preSelectFunc?: (id: TabOption['id']) => boolean;
  uiContainer?: Node;
}

/** A tab bar. Each tab has the children "normal" and "selected", and optionally a badge "red". */
export class TabComponent extends Component {
  items: Node[] = [];
  tempPrefab: Prefab | null = null;
  /** If set, it receives the selected index and replaces all other handling. */
  chooseEvent: ((index: number) => void) | null = null;
  /** Below 0: none. */
  currentSelectedIndex = 0;

  private options: TabOptions | null = null;
  private badges: RedPointCallFunction[] = [];
  private panel: UIBase | null = null;
  /** Incremented by every selection, so that a panel that loads late can be recognized as outdated. */
  private turn = 0;

  /** The panel of the chosen tab. */
  get CurrentPanel(): UIBase | null {
    return this.panel;
  }

  /** Marks a tab as selected without calling back. */
  set defaultSellect(index: number) {
    this.currentSelectedIndex = index;
    this.drawStates(index);
  }

  override onLoad(): void {
    if (this.items.length > 0 && !this.options) this.bind();
  }

  override onDisable(): void {
    this.dispose();
  }

  override onDestroy(): void {
    this.badges = dispose(this.badges) as [];
  }

  refresh(options: TabOptions): void {
    this.options = options;
    this.badges = dispose(this.badges) as [];
    this.currentSelectedIndex = options.selectIndex ?? this.currentSelectedIndex;
    const template = this.tempPrefab ? instantiate(this.tempPrefab) : options.templateNode;
    template?.detach();
    if (!options.useContainerItems) for (const child of [...options.container.children]) child.detach();
    this.items = options.itemOpts.map((option) => this.make(option, options, template));
    this.bind();
  }

  /** Closes the panel of the chosen tab. */
  dispose(): void {
    this.turn++;
    if (this.panel?.isValid) ui.close({ panel: this.panel.prefabPath, ignoreCloseAnim: true });
    this.panel = null;
  }

  private make(option: TabOption, { container, itemRendFunc }: TabOptions, template?: Node): Node {
    const tab = option.node ?? (template && instantiate(template));
    if (!tab) throw new Error(`${this.node.path}: there is no template for the tab ${option.text ?? option.id}`);
    if (tab.parent !== container) container.add(tab);
    tab.active = true;
    const badge = tab.child('red');
    if (badge) badge.active = false;
    if (badge && option.redName) this.badges.push(visibleRedPoint(option.redName, badge));
    if (itemRendFunc) itemRendFunc(tab);
    else if (option.text !== undefined) {
      for (const face of ['normal', 'selected']) {
        const label = tab.child(face)?.getAll(Label)[0];
        if (label) label.text = option.text;
      }
    }
    return tab;
  }

  private bind(): void {
    this.items.forEach((tab, i) => {
      tab.offTarget(this);
      tab.on('touchend', () => this.tap(i), this);
    });
    if (this.currentSelectedIndex < 0) return;
    this.drawStates(this.currentSelectedIndex);
    this.select(this.currentSelectedIndex);
  }

  private tap(index: number): void {
    const { options } = this;
    playSound('ui_click');
    if (options?.preSelectFunc?.(options.itemOpts[index]?.id) === false) return;
    this.drawStates(index);
    if (index !== this.currentSelectedIndex) this.select(index);
  }

  private drawStates(chosen: number): void {
    this.items.forEach((tab, i) => {
      const [normal, selected] = [tab.child('normal'), tab.child('selected')];
      if (normal) normal.active = i !== chosen;
      if (selected) selected.active = i === chosen;
    });
  }

  private select(index: number): void {
    this.currentSelectedIndex = index;
    if (this.chooseEvent) {
      this.chooseEvent(index);
      return;
    }
    const option = this.options?.itemOpts[index];
    if (!option) return;
    this.options?.selectFunc?.(option.id);
    if (this.options?.uiContainer) this.openPanel(option, this.options.uiContainer);
  }

  private openPanel({ panelName, panelData }: TabOption, parent: Node): void {
    if (!panelName) return;
    this.dispose();
    const { turn } = this;
    const onShowed = (error: Error | null, panel: UIBase | null): void => {
      if (error) return;
      if (turn === this.turn) this.panel = panel;
      else if (panel !== this.panel) ui.close({ panel: panelName, ignoreCloseAnim: true });
    };
    ui.open({ ...({ panel: panelName, data: panelData } as PanelWithData), parent, onShowed });
  }
}

/** Rebuilds the tabs of a container. */
export function setTabArr(options: TabOptions): TabComponent {
  const tabs = options.container.getOrAdd(TabComponent);
  tabs.dispose();
  tabs.refresh(options);
  return tabs;
}
