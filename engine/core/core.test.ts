/*
 * Drives component hooks, timers, tweens and the node tree frame by frame, with a hand-moved clock
 * instead of real waiting. The clock, timers, tweens, scene and reporter are shared by all tests,
 * so they are set anew before each one. A test builds nodes or plain targets, steps time, then
 * compares the log or the changed values. An error thrown in a hook goes to the reporter, so it
 * fails a test only if `failures` is checked.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { Component, clock, director, ManualTime, Node, setReporter, timers, tween, tweens } from '../index.ts';

let heard: string[];
let failures: string[];
let time: ManualTime;

/**
 * Moves the clock (milliseconds) before the tick (seconds), so that both measure the same span and
 * the tick already sees the new time.
 */
const frames = (count: number, seconds = 1 / 60): void => {
  for (let i = 0; i < count; i++) {
    time.advance(seconds * 1000);
    director.tick(seconds);
  }
};

/** Logs each of its lifecycle hooks. */
class Recorder extends Component {
  /**
   * The hooks are fields holding arrow functions, created before `addComponent` sets `node`. That
   * works because `say` reads `this.node` only when a hook runs.
   */
  override onLoad = () => this.say('load');
  override onEnable = () => this.say('enable');
  override start = () => this.say('start');
  override update = () => this.say('update');
  override lateUpdate = () => this.say('late');
  override onDisable = () => this.say('disable');
  override onDestroy = () => this.say('destroy');

  private say(step: string): void {
    heard.push(`${this.node.name} ${step}`);
  }
}

beforeEach(() => {
  failures = [];
  setReporter((where, error) => failures.push(`${where}: ${(error as Error).message}`));
  time = new ManualTime(0);
  clock.source = time;
  timers.clear();
  tweens.clear();
  director.run(new Node('scene'));
  // Emptied last, so that anything logged while the scene is replaced does not count towards the
  // coming test.
  heard = [];
});
afterEach(() => {
  clock.reset();
  setReporter(null);
});

describe('components', () => {
  test('run their lifecycle hooks in order, parents first', () => {
    const parent = new Node('a');
    parent.addComponent(Recorder);
    const child = parent.add(new Node('b'));
    child.addComponent(Recorder);
    // Attached once both recorders are in place, so the subtree becomes active in one go. Adding
    // `b` to an already active `a` would log `a enable` before `b load`.
    director.scene?.add(parent);
    frames(1);
    const steps = ['load', 'enable', 'start', 'update', 'late'].flatMap((step) => [`a ${step}`, `b ${step}`]);
    expect(heard).toEqual(steps);

    heard = [];
    child.active = false;
    frames(1);
    child.active = true;
    // Detaching disables the whole subtree before any component is destroyed, hence both `disable`
    // entries precede the first `destroy`. The reactivated child logs no second `load`.
    parent.destroy();
    expect(heard).toEqual([
      'b disable',
      'a update',
      'a late',
      'b enable',
      'a disable',
      'b disable',
      'a destroy',
      'b destroy',
    ]);
    expect(director.busy).toBe(0);
  });

  test('a failure is reported with the path of its node, and the frame continues', () => {
    class Broken extends Component {
      override update(): void {
        throw new Error('no');
      }
    }
    const scene = director.scene as Node;
    // The failing component is enabled before the recorder, whose two updates then show that the
    // error did not cut the frame short.
    scene.addComponent(Broken);
    scene.add(new Node('a')).addComponent(Recorder);
    frames(2);
    expect(failures).toEqual(['scene Broken.update: no', 'scene Broken.update: no']);
    expect(heard.filter((step) => step === 'a update')).toHaveLength(2);
  });

  test('a scheduled function keeps its interval at any frame length', () => {
    const component = (director.scene as Node).addComponent(Recorder);
    let ticks = 0;
    component.schedule(() => ticks++, 0.1);
    frames(100, 0.017);
    // 100 × 0.017 s and 56 × 0.06 s make 5.06 s, which is 50 full intervals. Without subtracting
    // the lateness of each call, the count would fall behind.
    frames(56, 0.06);
    expect(ticks).toBe(50);
    let three = 0;
    component.schedule(() => three++, 0.1, 3);
    frames(60);
    expect(three).toBe(3);
  });
});

describe('timers', () => {
  test('fire in the order of their due times, and end with their target', () => {
    const node = new Node('n');
    timers.after(0.2, () => heard.push('second'));
    timers.after(0.1, () => heard.push('first'));
    timers.after(0.15, () => heard.push('never'), node);
    node.destroy();
    frames(1, 0.25);
    expect(heard).toEqual(['first', 'second']);
    expect(timers.count).toBe(0);
  });

  test('frame timers pause with the game, real-time timers do not', () => {
    timers.after(5, () => heard.push('frames'));
    timers.afterReal(30 * 86_400, () => heard.push('month'));
    // Moves only the clock. The single frame that follows adds 1/60 s of game time, far from the 5
    // s the frame timer needs.
    time.advance(30 * 86_400_000);
    frames(1);
    expect(heard).toEqual(['month']);
  });
});

describe('tweens', () => {
  test('chain without losing time between their steps', () => {
    const thing = { x: 0, y: 0 };
    tween(thing)
      .to(0.1, { x: 10 })
      .by(0.1, { y: 5 })
      .call(() => heard.push('done'))
      .start();
    // The first step uses 0.1 s and passes the remaining 0.05 s on, so `y` is halfway through its
    // 5.
    frames(1, 0.15);
    expect([thing.x, thing.y]).toEqual([10, expect.closeTo(2.5)]);
    frames(1, 0.05);
    // A tiny extra frame, in case rounding leaves the sum of 0.15 and 0.05 just short of the end.
    frames(1, 0.001);
    expect(thing.y).toBe(5);
    expect(heard).toEqual(['done']);
  });

  test('repeat, run in parallel and stop by target', () => {
    const [a, b] = [{ x: 0 }, { x: 0 }];
    tween(a).by(0.1, { x: 1 }).repeat(3).start();
    tween(b)
      .parallel(tween(b).to(0.2, { x: 4 }), tween(a).delay(0.1))
      .call(() => heard.push('both'))
      .start();
    // 0.32 s covers three rounds of 0.1 s for `a`, and the longer parallel branch of 0.2 s, after
    // which the call runs.
    frames(2, 0.16);
    expect([a.x, b.x, heard]).toEqual([3, 4, ['both']]);
    const endless = tween(a).by(0.1, { x: 1 }).forever().start();
    // Ten rounds on top of the 3 reached above give 13; rounding hides the error of repeated
    // additions.
    frames(10, 0.1);
    expect(Math.round(a.x)).toBe(13);
    tweens.stopTarget(a);
    frames(5);
    expect([Math.round(a.x), endless.isRunning, tweens.count]).toEqual([13, false, 0]);
  });

  test('a tween that restarts itself at its end starts from the beginning', () => {
    const thing = { x: 0 };
    let rounds = 0;
    const round = tween(thing)
      .by(0.1, { x: 1 })
      .call(() => ++rounds < 9 && round.start());
    round.start();
    // Each frame completes one round, and `by` adds to the current value, so `x` counts the
    // rounds.
    frames(3, 0.1);
    expect([rounds, thing.x]).toEqual([3, 3]);
  });

  test('tweens that are paused together resume together', () => {
    const [a, b] = [{ x: 0 }, { x: 0 }];
    tween(a).to(0.1, { x: 1 }).start();
    // Covers the tweens running at this moment; the one for `b` starts later and is unaffected.
    const resume = tweens.pauseAll();
    tween(b).to(0.1, { x: 1 }).start();
    frames(10);
    expect([a.x, b.x]).toEqual([0, 1]);
    resume();
    frames(10);
    expect(a.x).toBe(1);
  });
});

describe('nodes', () => {
  test('are suspended with their descendants, and resume together', () => {
    const scene = director.scene as Node;
    const held = scene.add(new Node('held'));
    held.add(new Node('a')).addComponent(Recorder);
    const inner = held.hold();
    // Finds `a` already held and takes nothing over, so calling `outer` resumes nothing and `a`
    // waits for `inner`.
    const outer = scene.hold();
    held.add(new Node('b')).addComponent(Recorder); // added after the hold
    const updates = (): string[] => {
      heard = [];
      frames(1);
      return heard.filter((step) => step.endsWith('update'));
    };
    expect(updates()).toEqual(['b update']);
    outer();
    expect(updates()).toEqual(['b update']);
    inner();
    expect(updates()).toEqual(['a update', 'b update']);
  });

  test('keep their screen position when they change parent', () => {
    const scene = director.scene as Node;
    const from = scene.add(new Node('from').setPosition(100, 50).setScale(2));
    from.angle = 90;
    const to = scene.add(new Node('to').setPosition(-30, 10).setScale(0.5));
    const node = from.add(new Node('n').setPosition(10, 0));
    const before = node.toWorld(3, 4);
    // The scale becomes 2 / 0.5 = 4 and the angle 90, so the local point (3, 4) stays at (92, 76)
    // in the world.
    node.moveTo(to);
    const after = node.toWorld(3, 4);
    expect([after.x, after.y]).toEqual([expect.closeTo(before.x), expect.closeTo(before.y)]);
    expect(node.toLocal(after.x, after.y)).toEqual({ x: expect.closeTo(3), y: expect.closeTo(4) });
  });

  test('are inserted at the given index among their siblings', () => {
    const scene = director.scene as Node;
    const [a, b, c] = ['a', 'b', 'c'].map((name) => scene.add(new Node(name))) as [Node, Node, Node];
    const order = () => scene.children.map((node) => node.name).join('');
    c.index = 0;
    expect(order()).toBe('cab');
    // Adding a child again without an index moves it to the end.
    scene.add(c);
    expect(order()).toBe('abc');
    a.index = 1;
    // An index past the end is clamped: "bac" becomes "acb".
    b.index = 99;
    expect(order()).toBe('acb');
  });
});
