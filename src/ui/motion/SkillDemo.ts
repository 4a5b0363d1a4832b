/*
 * Gives subclasses the pieces of a scripted scene: a field reset, delayed steps, tweens, enemy
 * reactions and damage numbers. Enabling runs the subclass's `replay`; disabling cancels what was
 * scheduled and stops the tweens of nodes registered in `moved`. Nodes are looked up by name at
 * each use, so the code and the node tree must agree on names.
 */
import { ClipAnimation, type Node, Skeleton, type Tween, tween, tweens } from '#engine';
import { UINodeComponent } from '../panels/UINodeComponent.ts';
import { scatter } from './scatter.ts';

/** Duration of an enemy's death effect, in seconds. */
const BURST = 0.55;
const FULL = '100k';

/** A scripted, looping demonstration of a skill on a mock field. It restarts whenever it is enabled. */
export abstract class SkillDemo extends UINodeComponent {
  /** Embedded in a larger panel, and therefore silent. */
  isMin = false;

  /** Nodes that may have a running tween. */
  private readonly moved = new Set<Node>();

  /** Resets the field and schedules the skill. */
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

  protected enemy(index: number): Node {
    return this.part(`nd_enemy${index}`);
  }

  protected after(seconds: number, work: () => void): void {
    this.scheduleOnce(work, seconds);
  }

  /**
   * Registers the node so that `onDisable` can stop its tweens; one started with a bare `tween`
   * would be missed.
   */
  protected move(node: Node): Tween<Node> {
    this.moved.add(node);
    return tween(node);
  }

  /**
   * Positions are left as they are, so a `replay` that moves nodes has to place them itself.
   */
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
    // `scatter` starts its own tweens without `move`, so the clouds are registered by hand.
    for (const cloud of clouds) this.moved.add(cloud);
    scatter(clouds);
    // At pace 1 a cloud takes less than 0.5 seconds, so the effect is hidden only after the last
    // has faded.
    this.after(BURST, () => {
      (enemy.child('nd_dieEffect') as Node).active = false;
    });
  }

  /** Shows a damage number on an enemy. */
  protected showDamage(index: number, text: string): void {
    const number = this.part(`txt${index}`);
    const { x, y } = this.enemy(index);
    const label = number.child('txt') as Node;
    number.setPosition(x, y).active = true;
    this.setText(label, text);
    label.get(ClipAnimation)?.play(undefined, () => {
      number.active = false;
    });
  }
}

/**
 * `done` also picks the mode: with it the action plays once, without it the action loops. If `sp`
 * or its skeleton is absent, `done` never runs.
 */
function act(enemy: Node, action: string, done?: () => void): void {
  enemy
    .child('sp')
    ?.getAll(Skeleton)[0]
    ?.play(action, done ? { times: 1, done } : { loop: true });
}
