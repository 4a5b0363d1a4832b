import { ClipAnimation, type Node, Skeleton, type Tween, tween, tweens } from '#engine';
import { UINodeComponent } from '../panels/UINodeComponent.ts';
import { scatter } from './scatter.ts';

/** Seconds until nothing is left of an enemy. */
const BURST = 0.55;
const FULL = '100k';

/** A skill on a field that is not real, over and over. Each time that it is shown it begins anew. */
export abstract class SkillDemo extends UINodeComponent {
  /** Part of a larger panel: it makes no sound. */
  isMin = false;

  /** Everything that was moved and may still be on its way. */
  private readonly moved = new Set<Node>();

  /** Everybody stands again, and soon the skill begins. */
  protected abstract replay(): void;

  override onEnable(): void {
    this.replay();
  }

  override onDisable(): void {
    this.unscheduleAll();
    for (const node of this.moved) tweens.stopTarget(node);
    this.moved.clear();
  }

  protected part(name: string): Node {
    return this.node.find(name) as Node;
  }

  protected enemy(place: number): Node {
    return this.part(`nd_enemy${place}`);
  }

  protected after(seconds: number, work: () => void): void {
    this.scheduleOnce(work, seconds);
  }

  protected move(node: Node): Tween<Node> {
    this.moved.add(node);
    return tween(node);
  }

  protected resetField(): void {
    for (const enemy of this.part('nd_enemys').children) {
      for (const part of enemy.children) part.active = part.name !== 'nd_dieEffect';
      this.showHp(enemy, 1, FULL);
      act(enemy, 'idle');
    }
    for (const text of this.part('nd_txts').children) text.active = false;
    this.part('effect_hero').active = false;
    this.part('spine_hero').setScale(-1, 1).get(Skeleton)?.play('idle', { loop: true });
    this.part('hero_shodow').setScale(1);
  }

  protected showHp(enemy: Node, share: number, text: string): void {
    this.setProgress(enemy.child('hp'), share);
    this.setText(enemy.child('hp')?.child('txt'), text);
  }

  protected flinch(enemy: Node): void {
    act(enemy, 'beattack', () => act(enemy, 'idle'));
  }

  protected fell(enemy: Node): void {
    for (const part of enemy.children) part.active = part.name === 'nd_dieEffect';
    const clouds = enemy.find('node')?.children ?? [];
    for (const cloud of clouds) this.moved.add(cloud);
    scatter(clouds);
    this.after(BURST, () => {
      (enemy.child('nd_dieEffect') as Node).active = false;
    });
  }

  /** A number flies off an enemy. */
  protected showDamage(place: number, text: string): void {
    const number = this.part(`txt${place}`);
    const { x, y } = this.enemy(place);
    const label = number.child('txt') as Node;
    number.setPosition(x, y).active = true;
    this.setText(label, text);
    label.get(ClipAnimation)?.play(undefined, () => {
      number.active = false;
    });
  }
}

function act(enemy: Node, action: string, done?: () => void): void {
  enemy
    .child('sp')
    ?.getAll(Skeleton)[0]
    ?.play(action, done ? { times: 1, done } : { loop: true });
}
