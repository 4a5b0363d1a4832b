import { Component, Layout, type Node } from '#engine';
import { eventer } from '../events/eventer.ts';
import { GameEvent } from '../events/GameEvent.ts';
import { ESystem_ID } from './SystemConst.ts';
import { SystemManager } from './SystemManager.ts';

/** Groups that this component made transparent because none of their entries is open. */
const emptied = new WeakSet<Node>();

/** Sits on a feature's button. Shows it once the feature may be seen, and until then its sibling "lock". */
export class SystemUnlockComponent extends Component {
  /** Visible buttons by feature, newest last; the unlock animation flies to the last one. */
  static readonly mapSystemNode = new Map<number, Node[]>();

  static addSystemNode(id: number, node: Node): void {
    SystemUnlockComponent.mapSystemNode.set(id, [...(SystemUnlockComponent.mapSystemNode.get(id) ?? []), node]);
  }

  static removeSystemNode(id: number, node: Node): void {
    const nodes = SystemUnlockComponent.mapSystemNode.get(id) ?? [];
    SystemUnlockComponent.mapSystemNode.set(
      id,
      nodes.filter((other) => other !== node),
    );
  }

  id: number = ESystem_ID.Mail;
  /** Several features, as "15,16,17": shown when one of them is open. */
  ids = '';

  private scale = 1;

  override onLoad(): void {
    this.scale = this.node.scale;
    eventer.on(GameEvent.EVENT_REFRESH_SYSTEMUNLOCK, this.refresh, this);
    eventer.on(GameEvent.EVENT_HIDE_SYSTEMNODE, this.hide, this);
    eventer.on(GameEvent.EVENT_SHOW_SYSTEMNODE, this.show, this);
    this.refresh();
  }

  override onEnable(): void {
    for (const id of this.features) SystemUnlockComponent.addSystemNode(id, this.node);
  }

  override onDisable(): void {
    for (const id of this.features) SystemUnlockComponent.removeSystemNode(id, this.node);
  }

  override onDestroy(): void {
    eventer.offTarget(this);
  }

  setId(id: number): void {
    const { activeInTree } = this.node;
    if (activeInTree) this.onDisable();
    this.id = id;
    if (activeInTree) this.onEnable();
    this.refresh();
  }

  private get features(): number[] {
    return this.ids ? this.ids.split(',').map(Number) : [this.id];
  }

  private refresh(): void {
    const system = SystemManager.getInstance();
    this.node.active = this.features.some((id) => id > 0 && system.isClientOpenSystem(id));
    const group = this.node.parent;
    if (!group) return;
    const lock = group.child('lock');
    if (lock) lock.active = !this.node.active;
    const isEmpty = !group.children.some((child) => child.active);
    if (isEmpty) emptied.add(group);
    if (emptied.has(group)) group.opacity = isEmpty ? 0 : 255;
    if (!isEmpty) emptied.delete(group);
  }

  /** Hides the button during the feature's unlock animation. */
  private hide(id: number): void {
    if (id === this.id) this.appear(0, 0.01);
  }

  private show(id: number): void {
    if (id === this.id) this.appear(255, this.scale);
  }

  private appear(opacity: number, scale: number): void {
    this.node.opacity = opacity;
    this.node.setScale(scale);
    this.node.parent?.get(Layout)?.refresh();
  }
}
