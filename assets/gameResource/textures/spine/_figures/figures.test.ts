/*
 * Checks the enemy and hero skeletons against the game's data tables, so that a table row without
 * a matching figure or action makes a test fail. The first two tests gather their faults in a list
 * and compare it with an empty one, so that one run reports them all. The last counts the slots of
 * the giant.
 */
import { expect, test } from 'vitest';
import { SkeletonData } from '#engine/fx/SkeletonData';
import Enemy from '../../../tableJsons/Enemy.ts';
import Fashion from '../../../tableJsons/Fashion.ts';
import Hero from '../../../tableJsons/Hero.ts';
import HomeScene from '../../../tableJsons/HomeScene.ts';
import enemies from '../enemy/enemies.ts';
import heroes from '../hero/heroes.ts';

/**
 * Extra actions by a monster's `moveType` or `specialType`; both are looked up in this one map,
 * and a type without an entry adds none.
 */
const needed: Record<string, readonly string[]> = {
  jump: ['effect'],
  teleport: ['hide_1', 'show_1', 'show_2'],
  recluse: ['hide_1', 'show_1'],
  tombstone: ['appear1_1', 'appear1_2'],
  summoner: ['effect'],
  priest: ['effect'],
  stone: ['effect_1', 'effect_2', 'effect_3'],
  shield: ['effect_1', 'effect_2', 'effect_3', 'beattack_1'],
  ghost: ['effect'],
};
const GIANT = 2000;
/** Monsters created by a split use their parent's figure. */
const PARENT_OF: Record<number, number> = { 22: 13 };

test('every monster has a figure for every land, with all required actions and an early enough attack event', () => {
  const faults: string[] = [];
  for (const { id, isBoss, moveType, specialType, attackType } of Enemy.rows.filter((row) => row.id !== GIANT)) {
    for (const scene of HomeScene.rows) {
      // The look comes from the land's column for this id or its parent: id 22 reads `enemy13`, so
      // a 3 there gives `enemy_22_3`. Without a value the look is 1.
      const name = `enemy_${id}_${scene[`enemy${PARENT_OF[id] ?? id}`] ?? 1}`;
      const rig = enemies[name];
      if (!rig) {
        faults.push(`${name} is missing`);
        continue;
      }
      const data = new SkeletonData(name, rig);
      const actions = ['idle', 'attack', 'beattack', ...(needed[moveType] ?? []), ...(needed[specialType] ?? [])];
      if (isBoss) actions.push('dead');
      for (const action of actions) if (!data.has(action)) faults.push(`${name} cannot ${action}`);
      // A melee attack may fire up to 1 s in, the others up to 0.35 s; a negative time is a fault
      // as well.
      const shot = data.eventTime('attack', 'shoot');
      // A melee monster in the last row is removed before a later attack event would fire.
      if (shot < 0 || shot > (attackType === 'melee' ? 1 : 0.35)) faults.push(`${name} shoots after ${shot} s`);
    }
  }
  expect(faults).toEqual([]);
});

test('every hero and costume has a small and a large figure that shoots from its muzzle', () => {
  const names = ['0', ...Fashion.rows.map(({ id }) => `0_${id}`), ...Hero.rows.map(({ id }) => `${id}`)];
  const rigs: Record<string, (typeof enemies)[string]> = heroes;
  // The filter keeps the names that fail, so a failing run lists them.
  const faults = names.flatMap((name) =>
    [`hero_${name}`, `heroBigShow_${name}`].filter((full) => {
      const rig = rigs[full];
      if (!rig) return true;
      const data = new SkeletonData(full, rig);
      const all = ['idle', 'walk', 'preshoot', 'shoot', 'shoot1', 'beattack', 'dead'].every((action) =>
        data.has(action),
      );
      return !all || !data.bones.includes('bullet');
    }),
  );
  expect(faults).toEqual([]);
});

test('every part of the giant has a plain and a weak-spot slot', () => {
  const giant = new SkeletonData('enemy_shitouBoss', enemies.enemy_shitouBoss as (typeof enemies)[string]);
  // Each stone has two slots: an arm's parts have 2, 1 and 4 stones, hence 4, 2 and 8 per side.
  const counts = [0, 1, 2, 3, 4, 5].map((part) => giant.slots.filter((slot) => slot.startsWith(`part${part}_`)).length);
  expect(counts).toEqual([4, 2, 8, 4, 2, 8]);
});
