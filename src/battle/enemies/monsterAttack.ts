/*
 * Plays one monster's attack on the main hero as a chain of delayed steps. After the stagger, a
 * melee monster runs up and strikes, while a ranged one fires a beam or a projectile from its
 * place; a later step decides whether it leaves the field. Damage from both goes through hurtHero,
 * which applies the berserk factor. While isJiaoxie is positive, doJiaoxieBuff takes the place of
 * the damage. The delays of the main steps count from the start of the attack, so the timing
 * constants must keep their order.
 */
import { instantiate, type Node, type Point, tween } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { playSound } from '#ui/audio';
import { UIManager } from '#ui/panels/UIManager';
import { battleClock } from '../core/BattleClock.ts';
import { GameScene } from '../core/GameScene.ts';
import { timeBySpeed } from '../core/SpeedManager.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import type { Enemy_Monster } from './Enemy_Monster.ts';
import { EEnemy_Action, EEnemyAttackType, EEnemyMoveType, EEnemySpecialType } from './EnemyConst.ts';
import { EnemyManager } from './EnemyManager.ts';
import { doFission } from './monsterSplit.ts';
import { shake } from './shake.ts';

/** Timings of an attack in seconds of game time. The damage lands at `blow`; the animation is started to match. */
const STRIKE = { run: 0.15, blow: 0.65, end: 1.53, walkBack: 0.1 } as const;
/**
 * The projectile or beam starts at `leave`; at `end` the monster turns back and may leave.
 */
const SHOT = { leave: 0.4, end: 1.15 } as const;
/** Projectile speed in units per second. */
const SHOT_SPEED = 1000;
/**
 * How long the ray stays visible. Its damage does not wait for this.
 */
const BEAM_SECONDS = 0.2;

/** From these floors on a senior boss leaves after its attack. */
const SENIOR_LEAVES = { melee: 28, ranged: 38 } as const;

/** Divisor of the melee damage, by monster id. */
const WEAK_BLOWS: Record<number, number> = { 18: 4 };
const SHOT_SOUNDS: Record<number, string> = { 5: 'frogAttack', 6: 'frogAttack' };
/** Id of the boss that attacks from further to the side. */
const WIDE_BOSS = 14;
const DEGREES = 180 / Math.PI;

/**
 * Attack kinds handed to the hero's beAttack.
 */
const MELEE = 1;
const RANGED = 2;

/** Starts the attack after the stagger of the earlier attackers. */
export function doAttack(monster: Enemy_Monster): void {
  const { behavior, c } = monster;
  const attack = c.attackType === EEnemyAttackType.melee ? strike : shoot;
  // The attack is chosen now but reads the monster's buffs when it runs, after the delay.
  behavior.later(EnemyManager.getInstance().monsterAttackInterval, () => attack(monster));
}

// ---- melee ----------------------------------------------------------------------------------------------------------

/** Runs to the main hero and strikes. Bosses and their pieces then walk back; other monsters leave the field. */
function strike(monster: Enemy_Monster): void {
  const { behavior, data } = monster;
  // The monster swings on its own cell without running, so there is nothing to walk back from and
  // it does not leave here.
  if (data.isJiaoxie > 0) {
    swing(monster, STRIKE.blow, 0);
    behavior.later(STRIKE.blow, () => monster.doJiaoxieBuff(data.isJiaoxie));
    return;
  }
  runToHero(monster);
  behavior.later(STRIKE.blow, () => {
    if (monster.c.id in WEAK_BLOWS) playSound('ghostAttack');
    // With attack 30, id 18 deals ceil(30 / 4) = 8. Rounding comes before the berserk factor.
    const base = Math.ceil(data.attack / (WEAK_BLOWS[monster.c.id] ?? 1));
    hurtHero(monster, base, MELEE, data.isBoss());
    shake(data.isBoss() ? 'max' : 'mid');
    UIManager.getInstance()?.showBeattackLight();
  });
  const stays = monster.c.isBoss || data.isOwnerBoss;
  behavior.later(STRIKE.end, () => {
    if (!stays) {
      if (monster.c.specialType === EEnemySpecialType.fission) doFission(monster);
      monster.doOut();
      return;
    }
    if (data.isSenior && floor() >= SENIOR_LEAVES.melee) {
      monster.doOut();
      return;
    }
    runBack(monster);
    behavior.later(STRIKE.walkBack, () => stand(monster));
  });
}

/** Starts the attack animation so that it hits at `blow` seconds, but not before `soonest`. */
function swing({ behavior }: Enemy_Monster, blow: number, soonest: number): void {
  const { view } = behavior;
  // With a blow at 0.65 and 0.4 s to the hit, the animation starts at 0.25. If it needs 0.6 s, the
  // start of 0.05 is raised to a `soonest` of 0.15, and the damage still lands at 0.65.
  behavior.later(Math.max(soonest, blow - view.secondsToHit(EEnemy_Action.Attack)), () => view.playAttack());
}

function runToHero(monster: Enemy_Monster): void {
  const { node, behavior, c } = monster;
  const hero = HeroManager.getInstance().getMainHeroPos();
  const side = node.x < hero.x ? -1 : 1;
  const big = Boolean(c.isBoss);
  // Both sides give a distance of 60 to 90, or 150 to 225 for a boss. Math.random leaves the
  // seeded `chance` sequence untouched.
  const near = side < 0 ? 90 - 30 * Math.random() : 60 + 30 * Math.random();
  const aside = c.id === WIDE_BOSS ? 300 : near * (big ? 2.5 : 1);
  const up = c.id === WIDE_BOSS ? 60 : big ? 80 : -20;
  // Moves the node to the hero's layer for the strike; stand() returns it through addEnemy.
  GameScene.getInstance()?.layer_hero.add(node);
  monster.hideHpBar();
  behavior.view.hideBuffView();
  behavior.view.faceTowards(hero.x);
  const grown = big ? 1.05 : 1.2;
  tween(node)
    .to(timeBySpeed(STRIKE.run), { x: hero.x + side * aside, y: hero.y + up }, { easing: 'quadOut' })
    .to(timeBySpeed(0.12), { scale: grown }, { easing: 'backOut' })
    .start();
  swing(monster, STRIKE.blow, STRIKE.run);
}

function runBack({ node, cell }: Enemy_Monster): void {
  // Without a cell there is nowhere to walk, but stand() still restores layer, scale and bars.
  if (!cell) return;
  tween(node)
    .to(timeBySpeed(STRIKE.walkBack), { x: cell.pos_X, y: cell.pos_Y, scale: 1 }, { easing: 'quadOut' })
    .start();
}

/** Puts it exactly back on its cell, wherever the tween has got to. */
function stand(monster: Enemy_Monster): void {
  const { node, cell, behavior } = monster;
  GameScene.getInstance()?.addEnemy(monster);
  if (cell) node.setPosition(cell.pos_X, cell.pos_Y);
  node.setScale(1);
  behavior.view.faceDefault();
  behavior.view.showBuffView();
  monster.showHpBar();
}

// ---- ranged ---------------------------------------------------------------------------------------------------------

function shoot(monster: Enemy_Monster): void {
  const { behavior, data, node, c } = monster;
  const { view } = behavior;
  const hero = HeroManager.getInstance().getMainHeroPos();
  view.faceTowards(hero.x);
  // Takes 0.15 + 0.7 + 0.15 = 1 s, so the scale is back to 1 before SHOT.end.
  tween(node)
    .to(timeBySpeed(0.15), { scale: c.isBoss ? 1.1 : 1.2 })
    .delay(timeBySpeed(0.7))
    .to(timeBySpeed(0.15), { scale: 1 })
    .start();
  swing(monster, SHOT.leave, 0);
  behavior.later(SHOT.leave, () => {
    if (data.isJiaoxie > 0) monster.doJiaoxieBuff(data.isJiaoxie);
    else if (isBeamer(c.id)) beam(monster);
    else fireProjectile(monster);
  });
  behavior.later(SHOT.end, () => {
    view.faceDefault();
    const atEnd = behavior.getRangeToHero() <= 1 && c.moveType === EEnemyMoveType.walk;
    // A senior ignores its distance to the hero: it leaves in the normal stage type from floor 38
    // on. Others leave when they are walkers within one row of the hero, unless they are a boss's
    // pieces.
    const leaves = data.isSenior
      ? LevelManager.getInstance().gameType === EGame_StageType.NORMAL && floor() >= SENIOR_LEAVES.ranged
      : atEnd && !data.isOwnerBoss;
    if (leaves) monster.doOut();
  });
}

/**
 * Ids 51 to 99.
 */
const isBeamer = (id: number): boolean => id > 50 && id < 100;

/** A beam hits at once. */
function beam(monster: Enemy_Monster): void {
  const target = HeroManager.getInstance().getMainHeroPos();
  playSound('enemyAttack_laser');
  const from = muzzleOf(monster);
  const ray = newProjectile(monster, from);
  if (ray) {
    ray.angle = angleTo(from, target);
    ray.width = Math.hypot(target.x - from.x, target.y - from.y);
    // Set on the battle clock rather than the monster's behavior, so the ray goes even if the
    // monster is gone.
    battleClock.after(BEAM_SECONDS, () => ray.destroy());
  }
  // Outside the check above: the damage lands even when no ray could be made.
  landShot(monster, true);
}

/** A projectile hits on arrival, unless its shooter is gone by then. */
function fireProjectile(monster: Enemy_Monster): void {
  const { node, c, behavior } = monster;
  const target = HeroManager.getInstance().getMainHeroPos();
  // An offset of 300 and 400 is 500 units, hence 0.5 s. The tween and the hit share this value, so
  // the picture and the damage arrive together.
  const seconds = Math.hypot(target.x - node.x, target.y - node.y) / SHOT_SPEED;
  playSound(SHOT_SOUNDS[c.id] ?? 'effect_attack');
  const from = muzzleOf(monster);
  const shot = newProjectile(monster, from);
  if (shot) {
    shot.angle = angleTo(from, target);
    tween(shot).to(timeBySpeed(seconds), target).start();
    battleClock.after(seconds, () => shot.destroy());
  }
  behavior.later(seconds, () => landShot(monster, false));
}

function landShot(monster: Enemy_Monster, isBeam: boolean): void {
  const big = monster.data.isBoss();
  // A beam counts as a boss's attack whoever fires it.
  hurtHero(monster, monster.data.attack, RANGED, isBeam || big, isBeam);
  shake(big ? 'mid' : 'lit');
  if (monster.c.isBoss) UIManager.getInstance()?.showBeattackLight();
}

function newProjectile({ c }: Enemy_Monster, { x, y }: Point): Node | null {
  const prefab = LoaderManager.getInstance().prefabDic_Bullet[`PrefabsGame_BulletEnemy_${c.id}`];
  const scene = GameScene.getInstance();
  // Callers treat null as an attack without a picture.
  if (!prefab || !scene) return null;
  const node = instantiate(prefab).setPosition(x, y);
  scene.addEnemyBullet(node);
  return node;
}

/** Battlefield position from which the projectile starts. */
function muzzleOf({ node, spine }: Enemy_Monster): Point {
  const at = spine?.findBone('bullet');
  const field = node.parent;
  // Without a 'bullet' bone the shot starts 45 units left of the monster's origin.
  return at && field ? field.toLocal(at.x, at.y) : { x: node.x - 45, y: node.y };
}

/**
 * In degrees; a target straight below gives -90.
 */
const angleTo = (from: Point, to: Point): number => Math.atan2(to.y - from.y, to.x - from.x) * DEGREES;

// ---- shared ---------------------------------------------------------------------------------------------------------

function hurtHero({ data }: Enemy_Monster, base: number, kind: number, fromBoss: boolean, isBeam = false): void {
  // A factor of 1 or less means no berserk: 30 stays 30, while a factor of 2 makes it 60.
  const berserk = data.kuangbao > 1;
  const damage = base * (berserk ? data.kuangbao : 1);
  HeroManager.getInstance().mainHero?.beAttack(damage, kind, fromBoss, berserk, isBeam);
}

/**
 * Read on each call, so a delayed step sees the floor of that moment.
 */
const floor = (): number => LevelManager.getInstance().currentLevel.data.currentLevel;
