/*
 * Plays the hero's arrival in a new chapter as tweens on the nodes of two MapChapters. `begin`
 * prepares both chapters and starts one long tween for the hero, `walk` adds the legs to it, and
 * `arrive` ends it with the flag and the `done` callback. The hero must already stand in the tile
 * of `from`, because the legs are computed in that tile's coordinates.
 */
import { HeroAction } from '#battle/heroes/HeroConsts';
import { type Node, setMaterial, type Tween, timers, tween, tweens } from '#engine';
import { playSound, stopSound } from '#ui/audio';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import type { MapChapter } from './MapChapter.ts';

/** Walking speed in map units per second. */
const PACE = 400;
const HERO_SIZE = 1.1;
/** Seconds until the first stone appears, and between two stones. */
const FIRST_STONE = 0.2;
const NEXT_STONE = 0.1;

/** Animates the walk to a newly unlocked chapter: the stones appear, the hero crosses them and plants a flag. */
export class MapWalk {
  constructor(
    private readonly hero: Node,
    private readonly from: MapChapter,
    private readonly to: MapChapter,
    private readonly done: () => void,
  ) {}

  begin(): void {
    const { hero, from, to } = this;
    from.leave();
    setMaterial(to.target, 'normal');
    to.target.active = false;
    to.name.active = false;
    this.play(HeroAction.idle);
    from.stones.forEach((stone, i) => {
      stone.opacity = 0;
      tween(stone)
        .delay(FIRST_STONE + NEXT_STONE * i)
        .call(() => {
          stone.opacity = 80;
        })
        .to(0.1, { opacity: 255 })
        .start();
    });
    tweens.stopTarget(hero);
    // The island opens once the last stone has started to appear: with five stones that is at 0.2
    // + 0.1 * 5 = 0.7 s, and the walk begins at 0.9 s.
    const path = tween(hero)
      .delay(FIRST_STONE + NEXT_STONE * from.stones.length)
      .call(() => to.open(true))
      .delay(0.2)
      .call(() => {
        to.target.active = true;
        to.name.active = true;
        this.play(HeroAction.walk);
        playSound('Footsteps', true);
      });
    this.walk(path);
    path.call(() => this.arrive()).start();
  }

  /** Appends the legs over the stones and onto the island; the hero turns before each. */
  private walk(path: Tween<Node>): void {
    const { hero, from, to } = this;
    // The legs are built before the hero moves, so x and y carry the end of the previous leg
    // instead of being read from the node.
    let { x, y } = hero;
    for (const stop of [...from.stones, to.target]) {
      const world = stop.toWorld();
      const position = from.tile.toLocal(world.x, world.y);
      // A stop further right gets a negative x scale, which mirrors the hero.
      const side = position.x > x ? -HERO_SIZE : HERO_SIZE;
      path
        .call(() => {
          hero.setScale(side, HERO_SIZE);
        })
        .to(Math.hypot(position.x - x, position.y - y) / PACE, position);
      ({ x, y } = position);
    }
  }

  private arrive(): void {
    const { hero, to, done } = this;
    hero.moveTo(to.tile);
    this.play(HeroAction.idle);
    stopSound('Footsteps');
    tween(hero)
      .delay(0.3)
      .call(() => playSound('guaiwuqianjin'))
      .to(0.15, { scaleX: 0, scaleY: 0 })
      .call(() => {
        hero.active = false;
      })
      .start();
    const { banner } = to;
    const { y } = banner;
    banner.active = true;
    tween(banner.setScale(0))
      .delay(1)
      .call(() => {
        playSound('flag');
        banner.setPosition(0, y + 108).setScale(0.2);
      })
      .to(0.2, { y, scale: 1 }, { easing: 'backInOut' })
      .start();
    // The flag stands after 1 + 0.2 s, so `done` follows half a second later.
    timers.after(1.7, done, this);
  }

  private play(action: string): void {
    this.hero.get(SpineDelegateComponent)?.play(action, { loop: true, skipSame: true });
  }
}
