import { HeroAction } from '#battle/heroes/HeroConsts';
import { bindView, Component, instantiate, Node, Particles, tween, tweens } from '#engine';
import { BulletJson } from '#shell/tables/BulletJson';
import { Utility } from '#shell/util/Utility';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import type { auto_Prefab_ExploreScene1 } from '#views';

/** Parallax factors of the background layers, nearest first, and their repeat width in units. */
const LAYERS = [1.2, 1, 0.6, 0.3] as const;
const REPEATS = 700;
/** Units from one monster to the next. */
const STROLL = 500;
const MONSTERS = [1, 3, 5];
/** Seconds until each shot of a hero, and the maximum random delay. */
const SHOTS = [0.3, 2, 3.3];
const LATE = 1;
/** Units per second. */
const BULLET_SPEED = 500;
/** The left edge of the scene, and the positions of the heroes. */
const EDGE = -332;
const POSITIONS = { step: 100, first: 60, stray: 30 };

interface Fighter {
  node: Node;
  /** Copied for each shot; none for a hero without a bullet. */
  bullet: Node | null;
}

/** A decorative scene in which three heroes defeat one monster after another. */
export class Prefab_ExploreTaskScene extends Component {
  private view!: auto_Prefab_ExploreScene1;
  private fighters: Fighter[] = [];
  private hits = 0;
  private walked = 0;

  override onLoad(): void {
    this.view = bindView(this.node);
  }

  override onDisable(): void {
    this.unscheduleAll();
    this.view.nd_bullets.destroyChildren();
    for (const moving of [this, this.view.enemy, ...this.fighters.map(({ node }) => node)]) tweens.stopTarget(moving);
  }

  resetView(heroes: readonly number[]): void {
    const { hero_1, hero_2, hero_3 } = this.view;
    this.fighters = [hero_1, hero_2, hero_3].flatMap((node, i) => {
      const id = heroes[i];
      node.active = id !== undefined;
      if (id === undefined) return [];
      figureOf(node)?.initArmature(`hero_${id}`);
      act(node, HeroAction.idle);
      return [{ node, bullet: bulletOf(id) }];
    });
    this.meet();
  }

  /** Distance travelled in units, which scrolls the background. */
  get way(): number {
    return this.walked;
  }

  set way(walked: number) {
    this.walked = walked;
    LAYERS.forEach((share, i) => {
      this.view[`layer_${i}` as 'layer_0'].x = -(walked * share) % REPEATS;
    });
  }

  private meet(): void {
    const { enemy } = this.view;
    this.hits = 0;
    enemy.active = true;
    enemy.setScale(1);
    figureOf(enemy)?.initArmature(`enemy_${MONSTERS[Math.floor(Math.random() * MONSTERS.length)]}_1`);
    act(enemy, 'idle');
    for (const fighter of this.fighters) {
      for (const seconds of SHOTS) this.scheduleOnce(() => this.shoot(fighter), seconds + LATE * Math.random());
    }
  }

  private shoot({ node, bullet }: Fighter): void {
    figureOf(node)?.play(HeroAction.shoot, { times: 1, done: () => act(node, HeroAction.idle) });
    this.scheduleOnce(() => this.fly(node, bullet), 0.3);
  }

  private fly(from: Node, bullet: Node | null): void {
    const { nd_bullets, enemy } = this.view;
    const shot = nd_bullets.add(bullet ? instantiate(bullet) : new Node('shot')).setPosition(from.x + 20, from.y + 38);
    tween(shot)
      .to((enemy.x - shot.x) / BULLET_SPEED, { x: enemy.x })
      .call(() => {
        shot.destroy();
        this.hit();
      })
      .start();
  }

  private hit(): void {
    const { enemy } = this.view;
    this.hits++;
    if (this.hits === SHOTS.length * this.fighters.length) {
      this.advance();
      return;
    }
    Utility.setNodeHitWhite(enemy, true);
    tween(enemy)
      .set({ scale: 1.2 })
      .to(0.15, { scale: 1 })
      .call(() => Utility.setNodeHitWhite(enemy, false))
      .start();
    figureOf(enemy)?.play('beattack', { times: 1, done: () => act(enemy, 'idle') });
  }

  /** Walks to the next monster, with the heroes in a new order. */
  private advance(): void {
    const { enemy, burst } = this.view;
    Utility.setNodeHitWhite(enemy, false);
    enemy.active = false;
    burst.get(Particles)?.play();
    const places = this.fighters.map((_, i) => i).sort(() => Math.random() - 0.5);
    this.fighters.forEach(({ node }, i) => {
      const x = EDGE + POSITIONS.step * (places[i] ?? 0) + POSITIONS.first + POSITIONS.stray * Math.random();
      act(node, HeroAction.walk);
      tween(node)
        .to(1, { x })
        .call(() => act(node, HeroAction.idle))
        .start();
    });
    tween(this as Prefab_ExploreTaskScene)
      .to(1, { way: this.walked + STROLL })
      .call(() => this.meet())
      .start();
  }
}

const figureOf = (node: Node): SpineDelegateComponent | null =>
  node.child('figure')?.get(SpineDelegateComponent) ?? null;

const act = (node: Node, action: string): void => figureOf(node)?.play(action, { loop: true, skipSame: true });

/** A display-only copy of a hero's battle bullet, with its trail. */
function bulletOf(heroId: number): Node | null {
  const prefabs = LoaderManager.getInstance().prefabDic_Bullet;
  const whole = prefabs[`PrefabsGame_Bullet${heroId}`];
  if (!whole) return null;
  const bullet = new Node('bullet').setScale(1.5);
  const streak = prefabs[`PrefabsGame_BulletStreak_${BulletJson.getData(heroId)?.flag}`];
  if (streak) bullet.add(instantiate(streak));
  const look = instantiate(whole).child('img');
  if (look) bullet.add(look);
  return bullet;
}
