import { files, instantiate, Node, type Prefab, report, Widget } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import type { PanelAddress, PanelArgs, PanelName, PanelWithData, PlainPanelName } from '#shell/PanelName';
import { toast } from '#shell/toast';
import { Queue } from '#shell/util/Queue';
import { BundleLoader } from '../assets/BundleLoader.ts';
import {
  type PanelCloseOption,
  type PanelId,
  PanelLayerEnum,
  type PanelOption,
  PanelStateEnum,
  UIShowType,
} from './panelTypes.ts';
import { addressOf, nameOf, splitAddress } from './prefabName.ts';
import { Spinner, SpinnerType } from './Spinner.ts';
import { tracePanel } from './tracePanel.ts';
import { UIBase } from './UIBase.ts';

/** The state of one panel. Its single instance is kept until it is destroyed. */
interface PanelRecord {
  readonly address: PanelAddress;
  state: PanelStateEnum;
  prefab: Prefab | null;
  node: Node | null;
  /** Incremented by every opening and close, so that outdated asynchronous steps can be detected. */
  revision: number;
  /** Incremented by every close; it cancels an opening that is still loading. */
  closings: number;
  /** Callbacks that wait for the running close. */
  onHidden: (() => void)[];
}

/** The panel manager: every screen, dialog and tip is opened and closed through it. */
export class UIHelp {
  readonly loadingUrl = 'gameResource$prefabs/tips/PrefabTip_Loading';
  /** The node of the battlefield and the camp; it is hidden while a full screen covers it. */
  gameScenePanel: Node | null = null;
  /** Null before the main scene. */
  rootNode: Node | null = null;

  private readonly layers = new Map<PanelLayerEnum, Node>();
  private readonly records = new Map<string, PanelRecord>();
  private readonly queue = new Queue<{ record: PanelRecord; option: PanelOption; order: number }>();
  /** Openings are numbered, so that queued panels appear in the order of the calls and not in that of their loading. */
  private openings = 0;
  private readonly loadingOrders = new Set<number>();
  private queued: PanelRecord | null = null;
  /** Open panels of the layers that can be covered, oldest first, and open pop-ups. */
  private shown: PanelRecord[] = [];
  private pops: PanelRecord[] = [];
  private readonly spinner = new Spinner(() => {
    const layer = this.getLayerNode(PanelLayerEnum.LoadingLayer);
    const prefab = this.records.get(this.loadingUrl)?.prefab;
    if (!layer || !prefab) return null;
    const node = instantiate(prefab);
    node.active = false;
    return layer.add(node).get(UIBase);
  });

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

  /** Opens a panel. One that is already open is opened again with the new data. */
  async open(panel: PlainPanelName | PanelAddress | PanelOption): Promise<void> {
    const option = (typeof panel === 'string' ? { panel } : panel) as PanelOption;
    const record = this.recordOf(addressOf(option.panel));
    const { closings } = record;
    const order = ++this.openings;
    this.loadingOrders.add(order);
    try {
      await this.waiting(this.load(record), option.showType !== UIShowType.QueueShow);
      if (record.closings !== closings) {
        drop(option);
        return;
      }
      const base = this.instance(record);
      if (option.showType !== undefined) base.showType = option.showType;
      tracePanel('open', record.address, record.state);
      record.state = PanelStateEnum.Opening;
      if (base.showType === UIShowType.QueueShow) {
        this.queue.push({ record, option, order });
        this.queue.sort((a, b) => a.order - b.order);
      } else await this.show(record, option);
    } catch (error) {
      this.fail(option, error);
    } finally {
      this.loadingOrders.delete(order);
      if (!this.queued) this.next();
    }
  }

  /** Resolves with the panel when its open animation has ended. */
  showAsync<Name extends PanelName>(panel: Name, ...[data]: PanelArgs<Name>): Promise<UIBase | null> {
    return new Promise((resolve, reject) => {
      const target = { panel, data } as PanelWithData;
      this.open({ ...target, onShowed: (error, shown) => (error ? reject(error) : resolve(shown)) });
    });
  }

  /** Loads a panel for a later opening. */
  async loadAsync(panel: PanelId): Promise<void> {
    await this.load(this.recordOf(addressOf(panel)));
  }

  preload(panel: PanelId): Promise<void> {
    return BundleLoader.preload(...splitAddress(addressOf(panel)));
  }

  /** Creates an untracked copy of a panel on its layer without opening it, for toasts and floating texts. */
  async getToolTip({ panel }: { panel: PanelId }): Promise<UIBase | null> {
    const record = this.recordOf(addressOf(panel));
    await this.load(record);
    const node = instantiate(record.prefab as Prefab);
    const base = node.get(UIBase);
    if (base) this.getLayerNode(base.layerZIndex)?.add(node);
    return base;
  }

  hasOpen(panel: PanelId): boolean {
    const state = this.getPanelState(panel);
    return [PanelStateEnum.Loading, PanelStateEnum.Opening, PanelStateEnum.Opened].includes(state);
  }

  /** True when no screen or pop-up is shown and no panel is about to be. */
  get isIdle(): boolean {
    const isComing = ({ state }: PanelRecord): boolean =>
      state === PanelStateEnum.Loading || state === PanelStateEnum.Opening;
    return this.openNames.length === 0 && ![...this.records.values()].some(isComing);
  }

  getPanelState(panel: PanelId): PanelStateEnum {
    return this.records.get(addressOf(panel))?.state ?? PanelStateEnum.Closed;
  }

  /** Names of the panels that are shown, the topmost last. */
  get openNames(): PanelName[] {
    return [...this.shown, ...this.pops].map(({ address }) => nameOf(address) as PanelName);
  }

  /** Drops the queued openings; the queued panel that is open stays. */
  clearQueueUIs(): void {
    for (let entry = this.queue.pop(); entry; entry = this.queue.pop()) {
      if (entry.record !== this.queued) entry.record.state = PanelStateEnum.Closed;
    }
  }

  private recordOf(address: PanelAddress): PanelRecord {
    const state = PanelStateEnum.Closed;
    const record = this.records.get(address) ?? {
      ...{ address, state, prefab: null, node: null },
      ...{ revision: 0, closings: 0, onHidden: [] },
    };
    this.records.set(address, record);
    return record;
  }

  private async load(record: PanelRecord): Promise<void> {
    if (record.prefab) return;
    record.state = PanelStateEnum.Loading;
    tracePanel('load', record.address, record.state);
    try {
      if (!record.address) throw new Error('there is no prefab of that name');
      const prefab = await files.unlessUnreachable(BundleLoader.load<Prefab>(...splitAddress(record.address)));
      if (record.prefab) return;
      record.prefab = prefab.addRef();
      tracePanel('load', record.address, PanelStateEnum.LoadSuccess);
      record.state = PanelStateEnum.Closed;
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
    throw new Error('尝试展示UI界面并没有挂载UIBase组件');
  }

  private async show(record: PanelRecord, option: PanelOption): Promise<void> {
    const base = this.instance(record);
    const { closings } = record;
    const revision = ++record.revision;
    record.state = PanelStateEnum.Opening;
    if (base.isCloseOther) this.closeAllUI(record);
    try {
      await this.waiting(files.unlessUnreachable(base.preLoad()), true);
    } catch (error) {
      if (record.revision !== revision) throw error;
      if (isOnScreen(base)) record.state = PanelStateEnum.Opened;
      else this.leave(record, base);
      throw error;
    }
    // Meanwhile the panel may have been closed or reopened, or its parent screen closed.
    if (record.closings !== closings) drop(option);
    else if (record.revision !== revision) option.onShowed?.(null, base);
    else if (option.parent?.activeInTree === false) {
      this.leave(record, base);
      drop(option);
    } else this.put(record, base, option);
  }

  private put(record: PanelRecord, base: UIBase, option: PanelOption): void {
    const parent = option.parent ?? this.getLayerNode(base.layerZIndex);
    if (!parent?.isValid) {
      this.leave(record, base);
      throw new Error('there is no main scene to show it in');
    }
    base.node.active = false; // disposes the listeners of an earlier opening
    parent.add(base.node);
    if (base.showType === UIShowType.HideOther) this.cover();
    this.track(record, base);
    base.prefabPath = record.address;
    base.node.active = true;
    const onShowed = (): void => {
      if (record.state === PanelStateEnum.Opening) record.state = PanelStateEnum.Opened;
      tracePanel('shown', record.address, record.state);
      option.onShowed?.(null, base);
    };
    try {
      base.open({
        manager: this,
        panelConfig: record.address,
        data: option.data ?? undefined,
        onClosed: option.onClosed,
        onShowed,
      });
    } catch (error) {
      this.leave(record, base); // do not leave it half initialized on the screen
      throw error;
    }
    eventer.emit(GameEvent.EVENT_PANEL_CHANGE);
  }

  private fail(option: PanelOption, error: unknown): void {
    report(`panel ${addressOf(option.panel)}`, error);
    if (this.getPanelState(option.panel) === PanelStateEnum.LoadFailure) {
      toast('加载失败，请检查网络后重试');
    }
    option.onShowed?.(new Error('show error'), null);
  }

  private next(): void {
    const isOvertaking = [...this.loadingOrders].some((order) => order < (this.queue.first()?.order ?? 0));
    const entry = isOvertaking ? undefined : this.queue.pop();
    this.queued = entry?.record ?? null;
    if (!entry) return;
    this.show(entry.record, entry.option).catch((error) => {
      this.fail(entry.option, error);
      if (this.queued === entry.record) this.next();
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

  /** Hides the panels and the game scene beneath a full screen. */
  private cover(): void {
    for (const { node } of this.shown) node?.get(UIBase)?.hide();
    if (this.gameScenePanel) this.gameScenePanel.opacity = 0;
  }

  /** Shows the hidden panels again, down to the next full screen. */
  private uncover(): void {
    for (const { node } of [...this.shown].reverse()) {
      const base = node?.get(UIBase);
      base?.show();
      if (base?.showType === UIShowType.HideOther) return;
    }
    if (this.gameScenePanel) this.gameScenePanel.opacity = 255;
  }

  // ---- close -------------------------------------------------------------------------------------------------------

  /** Closes a panel, or cancels its opening if it is still loading. Has no effect on a closed panel. */
  close(panel: PanelId | PanelCloseOption): void {
    const option = typeof panel === 'string' ? { panel } : panel;
    const record = this.records.get(addressOf(option.panel));
    if (!record) return;
    const { state } = record;
    tracePanel('close', record.address, state);
    record.closings++;
    if (record !== this.queued) this.unqueue(record);
    const { onHided } = option;
    if (state === PanelStateEnum.LoadFailure) onHided?.(new Error('hide error'));
    if (state === PanelStateEnum.Loading || state === PanelStateEnum.LoadFailure) return;
    if (onHided) record.onHidden.push(() => onHided());
    const base = record.node?.get(UIBase);
    if (!base || !isOnScreen(base)) {
      if (base && state !== PanelStateEnum.Closed) this.leave(record, base);
      for (const done of record.onHidden.splice(0)) done();
      return;
    }
    if (state === PanelStateEnum.Closing && !option.ignoreCloseAnim) return;
    record.state = PanelStateEnum.Closing;
    const revision = ++record.revision;
    base.close({
      ignoreCloseAnim: option.ignoreCloseAnim,
      onClose: () => {
        if (record.revision === revision) this.leave(record, base);
      },
    });
  }

  closeAsync(panel: PanelId): Promise<void> {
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

  /** Destroys a panel and releases its prefab, in any state. */
  destroy({ panel }: { panel: PanelId }): void {
    const record = this.records.get(addressOf(panel));
    if (!record) return;
    tracePanel('destroy', record.address, record.state);
    record.closings++;
    record.revision++;
    this.unqueue(record);
    this.records.delete(record.address);
    const base = record.node?.get(UIBase);
    if (base && record.state !== PanelStateEnum.Closed) this.leave(record, base);
    record.node?.destroy();
    record.prefab?.release();
  }

  private unqueue(record: PanelRecord): void {
    this.queue.remove((entry) => entry.record === record);
  }

  /** Takes a panel off the screen, runs its close callbacks and opens the next queued panel. */
  private leave(record: PanelRecord, base: UIBase): void {
    record.state = PanelStateEnum.Closed;
    tracePanel('hidden', record.address, record.state);
    base.node.active = false;
    for (const done of record.onHidden.splice(0)) done();
    const covered = base.showType === UIShowType.HideOther && [...this.shown, ...this.pops].includes(record);
    this.untrack(record);
    if (this.queued === record) this.next();
    if (covered) this.uncover();
    eventer.emit(GameEvent.EVENT_PANEL_CHANGE);
  }

  // ---- spinner -----------------------------------------------------------------------------------------------------

  /** Blocks touches until the matching `hideLoadingUI`; the spinner appears after a delay. */
  showLoadingUI(type = SpinnerType.network): void {
    this.spinner.show(type);
  }

  hideLoadingUI(): void {
    this.spinner.hide();
  }

  /** Suspends the spinner for a dialog that must be answered before the wait can end. */
  yieldLoadingUI(on: boolean): void {
    this.spinner.yield(on);
  }

  /** Shows the spinner until the promise settles. A rejection is reported and yields undefined. */
  async promiseView<T>(promise: Promise<T>): Promise<T | undefined> {
    try {
      return await this.waiting(promise, true);
    } catch (error) {
      report('waiting', error);
      return undefined;
    }
  }

  /** Never settles when the player logs out meanwhile: a panel that is still loading is dropped. */
  private async waiting<T>(promise: Promise<T>, spins: boolean): Promise<T> {
    const { rootNode } = this;
    if (spins) this.showLoadingUI(SpinnerType.loading);
    try {
      return await promise;
    } finally {
      if (this.rootNode !== rootNode) await new Promise(() => {});
      if (spins) this.hideLoadingUI();
    }
  }

  /** Discards all state, at logout. */
  clear(): void {
    eventer.offTarget(this);
    for (const { prefab } of this.records.values()) prefab?.release();
    this.layers.clear();
    this.records.clear();
    this.queue.clear();
    this.loadingOrders.clear();
    this.queued = null;
    this.shown = [];
    this.pops = [];
    this.spinner.clear();
    this.rootNode = null;
    this.gameScenePanel = null;
  }
}

/** Reports to the caller that the panel was closed before it was shown; this is not an error of the game. */
function drop(option: PanelOption): void {
  option.onShowed?.(new Error('closed before it was shown'), null);
}

/** A closed panel is inactive; one that was never opened has no parent. */
const isOnScreen = ({ node }: UIBase): boolean => node.parent !== null && node.active;
