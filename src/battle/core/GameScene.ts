import { Component, Node, type Point, screen } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { getScreenScale } from '#shell/launch/WindowSize';
import { StageJson } from '#shell/tables/StageJson';
import { NodeCache } from '#ui/assets/NodeCache';
import { ui } from '#ui/panels/ui';
import { EEnemy_Type } from '../enemies/EnemyConst.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import type { Bullet } from '../heroes/Bullet.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import type { Effect } from '../heroes/Effect.ts';
import type { Hero } from '../heroes/Hero.ts';
import { MagicManager } from '../heroes/MagicManager.ts';
import { DropItemManager } from './DropItemManager.ts';
import { ExcessiveComponent } from './ExcessiveComponent.ts';
import { GameScene_Background } from './GameScene_Background.ts';
import { LineManager } from './LineManager.ts';
import type { Occupant } from './Occupant.ts';
import { type ShowText, ShowTextManager } from './ShowTextManager.ts';

/** The scene's layers, from back to front. */
const LAYERS = [
  'background',
  /** The hero figures in the camp. */
  'camp',
  /** On the ground: burning cells, mines, the door of a won level. */
  'bottomEffect',
  'bottomEffectMask',
  'enemy',
  /** Buff icons over enemies. */
  'enemyEffect',
  'hpBar',
  /** A dying boss, drawn above the other enemies. */
  'enemyHeightLight',
  'hero',
  /** Walls. */
  'midEffect',
  /** Fog. */
  'miwu',
  /** A hero while it announces a skill. */
  'heroSkill',
  /** Bullet trails. */
  'particle',
  'bullet',
  'magic',
  /** The main hero's health bar; every volley passes beneath it. */
  'heroBar',
  'showText',
  'drop',
  'effect',
  /** Tutorial hints. */
  'guide',
  /** Labels and buttons of the camp. */
  'homeUI',
  'SoulSkill',
] as const;

type LayerName = (typeof LAYERS)[number];

/** Layer for each effect layer number; any other number means `effect`. */
const EFFECT_LAYERS: Record<number, LayerName> = {
  0: 'bottomEffect',
  10: 'bottomEffectMask',
  1: 'midEffect',
  3: 'miwu',
  4: 'enemyEffect',
};

const OWNER = 'GameScene';
const sceneOf = (stage: number): number => StageJson.getData(stage)?.scene ?? 1;
const backgroundName = (scene: number): string => `GameScene_Background_Normal${scene}`;

/** The battlefield and the camp below it: a fixed set of layers and the background. */
export class GameScene extends Component {
  private static instance: GameScene | null = null;

  static getInstance(): GameScene | null {
    return GameScene.instance;
  }

  /** Preloads a chapter's background, so that it can be shown at once. */
  static async preloadBackground(stage: number): Promise<void> {
    await NodeCache.Instance.preload(OWNER, backgroundName(sceneOf(stage)));
  }

  lineManager!: LineManager;
  excessiveComponent!: ExcessiveComponent;

  private readonly layers = {} as Record<LayerName, Node>;
  /** One parent node per layer and kind of object, so that objects of a kind are drawn in one batch. */
  private readonly groups = new Map<string, Node>();
  private background: Node | null = null;
  /** Name of the background that was requested last. */
  private wanted = '';
  private _sceneId = 1;
  private readonly lifted: { enemy: Occupant; home: Node }[] = [];

  /** Scene id of the current background, 1 to 8. */
  get sceneId(): number {
    return this._sceneId;
  }

  layer(name: LayerName): Node {
    return this.layers[name];
  }

  /** Melee monsters move into this layer while they attack. */
  get layer_hero(): Node {
    return this.layers.hero;
  }

  get layer_homeUI(): Node {
    return this.layers.homeUI;
  }

  override onLoad(): void {
    GameScene.instance = this;
    for (const name of LAYERS) {
      const known = this.node.child(`layer_${name}`);
      this.layers[name] = this.node.add(known ?? new Node(`layer_${name}`));
    }
    this.layers.heroSkill.active = false;
    this.layers.enemyHeightLight.active = false;
    this.excessiveComponent = this.node.getAbove(ExcessiveComponent) as ExcessiveComponent;
    // The aiming area is above the battle layers, so that it receives every touch on the field.
    const touch = this.node.child('touch') as Node;
    this.lineManager = this.node.add(touch).get(LineManager) as LineManager;
    this.node.add(this.layers.SoulSkill); // the beast-skill overlay blocks normal aiming
    eventer.on(GameEvent.EVENT_REFRESH_ENEMYINDEX, this.refreshEnemyLayerIndex, this);
    eventer.on(GameEvent.EVENT_REFRESH_ENEMYINDEX, this.resetWarn, this);
    eventer.on(GameEvent.EVENT_CHANGEUI_HOME, this.onChangeUIHome, this);
    eventer.on(GameEvent.EVENT_HIDEUI_HOME, this.onHideUIHome, this);
    ui.setGameScene(this.node.parent);
    MagicManager.getInstance().data_all.readyPool();
    EffecManager.getInstance().readyPool();
    DropItemManager.getInstance().readyaPool();
    ShowTextManager.getInstance().readyPool();
  }

  override onDestroy(): void {
    eventer.offTarget(this);
    if (GameScene.instance === this) GameScene.instance = null;
  }

  onChangeUIHome(): void {
    this.layer_homeUI.active = true;
  }

  onHideUIHome(): void {
    this.layer_homeUI.active = false;
  }

  // ---- adding nodes to layers ---------------------------------------------------------------------------------------

  addBullet(bullet: Bullet): void {
    this.layers.bullet.add(bullet.node);
  }

  /** Projectiles of enemies and skills. */
  addEnemyBullet(node: Node): void {
    this.layers.bullet.add(node);
  }

  addEnemy(enemy: { node: Node }): void {
    this.layers.enemy.add(enemy.node);
  }

  addHpBar(bar: { node: Node }): void {
    this.layers.hpBar.add(bar.node);
  }

  /** Partners are drawn above the main hero. */
  addHero(hero: Hero): void {
    this.layers.hero.add(hero.node, hero.isMain ? 0 : undefined);
  }

  addDropShow(node: Node): void {
    this.layers.drop.add(node);
  }

  addGuide(node: Node): void {
    this.layers.guide.add(node);
  }

  addEffect(effect: Effect, layer = 2): void {
    effect.node.active = true;
    this.group(EFFECT_LAYERS[layer] ?? 'effect', `effect_${effect.type}`).add(effect.node);
  }

  addMagic(magic: { node: Node; type: string | number }): void {
    this.group('magic', `magic_${magic.type}`).add(magic.node);
  }

  addParticle(node: Node, flag: string): void {
    this.group('particle', `flag_${flag}`).add(node);
  }

  addTextShow(text: ShowText): void {
    this.group('showText', `magic_${text.type}`).add(text.node);
  }

  private group(layer: LayerName, name: string): Node {
    const key = `${layer}/${name}`;
    const known = this.groups.get(key);
    if (known) return known;
    const group = this.layers[layer].add(new Node(name));
    this.groups.set(key, group);
    return group;
  }

  /** Sorts the enemies so that lower ones draw on top, and the ranked boss above all. */
  refreshEnemyLayerIndex(): void {
    const { enemys } = EnemyManager.getInstance().data_all;
    enemys.sort((a, b) => b.node.y - a.node.y);
    const isLast = (enemy: Occupant): boolean => enemy.data.type === EEnemy_Type.SCENE_ITEM_RANKBOSS;
    for (const enemy of [...enemys.filter((one) => !isLast(one)), ...enemys.filter(isLast)]) {
      if (enemy.node.parent === this.layers.enemy) this.layers.enemy.add(enemy.node);
    }
  }

  // ---- spotlights --------------------------------------------------------------------------------------------------

  showHeroSkill(hero: Hero): void {
    this.layers.heroSkill.active = true;
    this.layers.heroSkill.add(hero.node);
  }

  hideHeroSkill(): void {
    if (this.layers.heroSkill.children.length <= 1) this.layers.heroSkill.active = false;
  }

  showEnemyHeightLight(enemy: Occupant): void {
    const home = enemy.node.parent ?? this.layers.enemy;
    this.lifted.push({ enemy, home });
    this.layers.enemyHeightLight.active = true;
    this.layers.enemyHeightLight.add(enemy.node);
  }

  hideEnemyHeightLight(): void {
    for (const { enemy, home } of this.lifted.splice(0)) if (enemy.node.isValid) home.add(enemy.node);
    this.layers.enemyHeightLight.active = false;
  }

  hideMiwu(): void {
    for (const group of this.layers.miwu.children) group.destroyChildren();
  }

  // ---- background --------------------------------------------------------------------------------------------------

  /** Replaces the background. `id` is a chapter in the normal mode and a scene id in the others. */
  async changeBackground(mode: EGame_StageType, id = 1): Promise<void> {
    this.hideHeroSkill();
    const scene = mode === EGame_StageType.NORMAL ? sceneOf(id) : id;
    const name = backgroundName(scene);
    this.wanted = name;
    const ready = NodeCache.Instance.findNode(OWNER, name) ?? (await NodeCache.Instance.getNode(OWNER, name));
    if (this.wanted !== name) {
      ready.destroy(); // a later request has replaced this one
      return;
    }
    this._sceneId = scene;
    this.background?.destroy();
    this.background = ready;
    this.layers.background.add(ready);
    this.resetWarn();
  }

  private resetWarn(): void {
    this.background?.get(GameScene_Background)?.resetWarn();
  }

  /** Converts a battlefield position to interface coordinates. */
  convertToUIPosition(point: Point): Point {
    const world = this.node.toWorld(point.x, point.y);
    const seen = this.excessiveComponent.camera.toScreen(world.x, world.y);
    const unit = getScreenScale();
    return { x: (seen.x - screen.size.width / 2) / unit, y: (seen.y - screen.size.height / 2) / unit };
  }

  clearAll(): void {
    this.hideEnemyHeightLight();
    this.hideHeroSkill();
    this.hideMiwu();
    this.layers.bullet.destroyChildren();
  }
}
