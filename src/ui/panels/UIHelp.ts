import { instantiate, Node, type Prefab, report, Widget } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { loadPrefab, preloadPrefab } from '../assets/loadPrefab.ts';
import { type PanelCloseOption, PanelLayerEnum, type PanelOption, PanelStateEnum, UIShowType } from './panelTypes.ts';
import { addressOf } from './prefabName.ts';
import { UIBase } from './UIBase.ts';

/** What is known of one panel. There is one instance of each for as long as the game runs. */
interface PanelRecord {
  readonly address: string;
  state: PanelStateEnum;
  prefab: Prefab | null;
  node: Node | null;
  /** Counts openings and closings: whatever was prepared for an earlier one is out of date. */
  turn: number;
}

/** Why the spinner turns: a request, or a panel that loads. */
export enum SpinnerType {
  network = 1,
  loading = 2,
}

/** The only way by which screens, dialogs and tips come and go. */
export class UIHelp {
  readonly loadingUrl = 'gameResource$prefabs/tips/PrefabTip_Loading';
  /** The battlefield with the camp; it is not drawn while a screen covers everything. */
  gameScenePanel: Node | null = null;
  /** None before the main scene. */
  rootNode: Node | null = null;

  private readonly layers = new Map<PanelLayerEnum, Node>();
  private readonly records = new Map<string, PanelRecord>();
  private readonly queue: { record: PanelRecord; option: PanelOption }[] = [];
  private queued: PanelRecord | null = null;
  /** Shown panels of the layers that can be covered, oldest first, and shown pop-ups. */
  private shown: PanelRecord[] = [];
  private pops: PanelRecord[] = [];
  private spinner: UIBase | null = null;
  private spinning = 0;

  init(root: Node): void {
    this.rootNode = root;
    for (let layer = PanelLayerEnum.GameSceneLayer; layer < PanelLayerEnum.LayerCount; layer++) {
      const node = root.add(new Node(PanelLayerEnum[layer]));
      node.addComponent(Widget, { top: 0, bottom: 0, left: 0, right: 0 });
      this.layers.set(layer, node);
    }
    eventer.on('showLoading', () => this.showLoadingUI(SpinnerType.network), this);
    eventer.on('hideLoading', this.hideLoadingUI, this);
  }

  setGameScene(node: Node | null): void {
    this.gameScenePanel = node;
  }

  getLayerNode(layer: PanelLayerEnum): Node | null {
    return this.layers.get(layer) ?? null;
  }

  // ---- open --------------------------------------------------------------------------------------------------------

  /** Shows a panel. One that stands already is shown again with the new data. */
  async open(panel: string | PanelOption): Promise<void> {
    const option = typeof panel === 'string' ? { panel } : panel;
    option.panel = addressOf(option.panel);
    try {
      const record = await this.waiting(this.load(option.panel), option.showType !== UIShowType.QueueShow);
      const base = this.instance(record);
      if (option.showType !== undefined) base.showType = option.showType;
      record.state = PanelStateEnum.Opening;
      const turn = ++record.turn;
      if (base.showType === UIShowType.QueueShow) {
        this.queue.push({ record, option });
        if (!this.queued) this.next();
      } else await this.show(record, option, turn);
    } catch (error) {
      report(`panel ${option.panel}`, error);
      option.onShowed?.(new Error('show error'), null);
    }
  }

  /** Settles with the panel once it stands. */
  showAsync(panel: string, data?: unknown): Promise<UIBase | null> {
    return new Promise((resolve, reject) => {
      this.open({ panel, data, onShowed: (error, shown) => (error ? reject(error) : resolve(shown)) });
    });
  }

  /** Loads a panel for a later opening. */
  async loadAsync(panel: string): Promise<void> {
    await this.load(addressOf(panel));
  }

  preload(panel: string): Promise<void> {
    return preloadPrefab(panel);
  }

  /** A copy of its own on the panel's layer, for toasts and floating texts. It is not opened, and nobody tracks it. */
  async getToolTip({ panel }: { panel: string }): Promise<UIBase | null> {
    const record = await this.load(addressOf(panel));
    const node = instantiate(record.prefab as Prefab);
    const base = node.get(UIBase);
    if (base) this.getLayerNode(base.layerZIndex)?.add(node);
    return base;
  }

  hasOpen(panel: string): boolean {
    const state = this.getPanelState(panel);
    return state !== PanelStateEnum.Closed && state !== PanelStateEnum.Closing;
  }

  getPanelState(panel: string): PanelStateEnum {
    return this.records.get(addressOf(panel))?.state ?? PanelStateEnum.Closed;
  }

  /** Drops the openings that wait for their turn; the panel that has it stays. */
  clearQueueUIs(): void {
    for (const { record } of this.queue.splice(0)) record.state = PanelStateEnum.Closed;
  }

  private async load(address: string): Promise<PanelRecord> {
    const known = this.records.get(address);
    if (known?.prefab) return known;
    const record = known ?? { address, state: PanelStateEnum.Loading, prefab: null, node: null, turn: 0 };
    this.records.set(address, record);
    record.state = PanelStateEnum.Loading;
    try {
      const prefab = await loadPrefab(address);
      if (!record.prefab) {
        record.prefab = prefab.addRef();
        record.state = PanelStateEnum.Closed;
      }
      return record;
    } catch (error) {
      record.state = PanelStateEnum.LoadFailure;
      throw error;
    }
  }

  private instance(record: PanelRecord): UIBase {
    record.node ??= instantiate(record.prefab as Prefab);
    const base = record.node.get(UIBase);
    if (base) return base;
    record.state = PanelStateEnum.Closed;
    throw new Error(`尝试展示UI界面并没有挂载UIBase组件 ${record.address}`);
  }

  private async show(record: PanelRecord, option: PanelOption, turn: number): Promise<void> {
    const base = this.instance(record);
    if (base.isCloseOther) this.closeAllUI(record);
    try {
      await this.waiting(base.preLoad(), true);
    } catch (error) {
      if (record.turn === turn) record.state = PanelStateEnum.Closed;
      throw error;
    }
    if (record.turn !== turn) return; // closed, or opened anew, while it got ready
    const node = record.node as Node;
    (option.parent ?? this.getLayerNode(base.layerZIndex) ?? this.rootNode)?.add(node);
    if (base.showType === UIShowType.HideOther) this.cover();
    this.track(record, base);
    base.prefabPath = record.address;
    node.active = true;
    base.open({
      panelConfig: record.address,
      data: option.data ?? null,
      onClosed: option.onClosed,
      onShowed: () => {
        if (record.state === PanelStateEnum.Opening) record.state = PanelStateEnum.Opened;
        option.onShowed?.(null, base);
      },
    });
  }

  private next(): void {
    const entry = this.queue.shift();
    this.queued = entry?.record ?? null;
    if (!entry) return;
    this.show(entry.record, entry.option, entry.record.turn).catch((error) => {
      report(`panel ${entry.record.address}`, error);
      entry.option.onShowed?.(new Error('show error'), null);
      this.next();
    });
  }

  private track(record: PanelRecord, base: UIBase): void {
    this.untrack(record);
    if (base.layerZIndex === PanelLayerEnum.PopLayer) this.pops.push(record);
    else if (base.layerZIndex < PanelLayerEnum.GuideLayer) this.shown.push(record);
  }

  private untrack(record: PanelRecord): void {
    this.pops = this.pops.filter((other) => other !== record);
    this.shown = this.shown.filter((other) => other !== record);
  }

  /** What lies beneath a covering screen is not drawn. */
  private cover(): void {
    for (const { node } of this.shown) node?.get(UIBase)?.hide();
    if (this.gameScenePanel) this.gameScenePanel.opacity = 0;
  }

  /** Shows again what a covering screen hid, down to the next one that covers. */
  private uncover(): void {
    for (const { node } of [...this.shown].reverse()) {
      const base = node?.get(UIBase);
      base?.show();
      if (base?.showType === UIShowType.HideOther) return;
    }
    if (this.gameScenePanel) this.gameScenePanel.opacity = 255;
  }

  // ---- close -------------------------------------------------------------------------------------------------------

  close(panel: string | PanelCloseOption): void {
    const option = typeof panel === 'string' ? { panel } : panel;
    const record = this.records.get(addressOf(option.panel));
    const base = record?.node?.get(UIBase);
    if (!record || !base) return;
    record.turn++;
    const waits = this.queue.findIndex((entry) => entry.record === record);
    if (waits >= 0) this.queue.splice(waits, 1);
    record.state = PanelStateEnum.Closing;
    const { turn } = record;
    base.close({
      ignoreCloseAnim: option.ignoreCloseAnim,
      onClose: () => {
        if (record.turn === turn) this.closed(record, base);
        option.onHided?.();
      },
    });
  }

  closeAsync(panel: string): Promise<void> {
    return new Promise((resolve, reject) => {
      this.close({ panel, onHided: (error) => (error ? reject(error) : resolve()) });
    });
  }

  /** Closes every screen and pop-up at once; the tutorial and the spinner stay. */
  closeAllUI(except?: PanelRecord): void {
    for (const record of [...this.pops, ...[...this.shown].reverse()]) {
      if (record !== except) this.close({ panel: record.address, ignoreCloseAnim: true });
    }
  }

  /** Gives a panel back, whatever it does. */
  destroy({ panel }: { panel: string }): void {
    const record = this.records.get(addressOf(panel));
    if (!record) return;
    record.turn++;
    this.untrack(record);
    this.records.delete(record.address);
    record.node?.destroy();
    record.prefab?.release();
  }

  private closed(record: PanelRecord, base: UIBase): void {
    record.state = PanelStateEnum.Closed;
    if (record.node) record.node.active = false;
    this.untrack(record);
    if (this.queued === record) this.next();
    if (base.showType === UIShowType.HideOther) this.uncover();
  }

  // ---- spinner -----------------------------------------------------------------------------------------------------

  /** Blocks touches until as many `hideLoadingUI` came; shows itself when it takes long. */
  showLoadingUI(type = SpinnerType.network): void {
    const prefab = this.records.get(this.loadingUrl)?.prefab;
    const layer = this.getLayerNode(PanelLayerEnum.LoadingLayer);
    if (!layer || !prefab) return;
    this.spinning++;
    if (this.spinner?.isValid && this.spinner.node.active) {
      eventer.emit(GameEvent.REFRESH_LOADING, type);
      return;
    }
    this.spinner = this.spinner?.isValid ? this.spinner : layer.add(instantiate(prefab)).get(UIBase);
    if (!this.spinner) return;
    this.spinner.node.active = true;
    this.spinner.open({ data: { type } });
  }

  hideLoadingUI(): void {
    this.spinning = Math.max(0, this.spinning - 1);
    if (this.spinning > 0 || !this.spinner?.isValid) return;
    this.spinner.close({ ignoreCloseAnim: true });
    this.spinner.node.active = false;
  }

  /** Spins until the promise settles. A failure is told and yields nothing. */
  async promiseView<T>(promise: Promise<T>): Promise<T | undefined> {
    try {
      return await this.waiting(promise, true);
    } catch (error) {
      report('waiting', error);
      return undefined;
    }
  }

  private async waiting<T>(promise: Promise<T>, spins: boolean): Promise<T> {
    if (!spins) return promise;
    this.showLoadingUI(SpinnerType.loading);
    try {
      return await promise;
    } finally {
      this.hideLoadingUI();
    }
  }

  /** Forgets everything: the program starts anew. */
  clear(): void {
    eventer.offTarget(this);
    this.layers.clear();
    this.records.clear();
    this.queue.length = 0;
    this.queued = null;
    this.shown = [];
    this.pops = [];
    this.spinner = null;
    this.spinning = 0;
    this.rootNode = null;
    this.gameScenePanel = null;
  }
}
