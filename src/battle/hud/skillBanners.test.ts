/*
 * Runs the partner skill banners from the real bottom bar prefab: four casts in a row, their
 * expiry, the reuse of a banner and the clearing. Importing `components.ts` registers the classes
 * first, and adding the stack to the scene lets it be reached through the manager's `ui`.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { bundles, director, instantiate, Label, type Node, type Prefab } from '#engine';
import { loadBattle, TestField } from '../enemies/TestField.testing.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { HeroSkillManager } from '../heroes/HeroSkillManager.ts';
import type { HeroSkill } from '../heroes/skills/HeroSkill.ts';
import './components.ts';

beforeAll(loadBattle);

let stack: Node;
let casts: HeroSkill[];

beforeEach(async () => {
  new TestField();
  const bottom = await (await bundles.load('gameResource')).load<Prefab>('prefabs/ui/common/PrefabUI_Bottom');
  stack = instantiate(bottom).find('nd_HeroUseSkill') as Node;
  director.scene?.add(stack);
  // Just the owner is filled in, hence the cast to `HeroSkill`.
  casts = [2, 5, 6, 8].map((id) => ({ owner: HeroManager.getInstance().newHero(id) }) as HeroSkill);
});

/**
 * Steps the director by hand at 60 ticks per second, so half a second is 30 ticks.
 */
const play = (seconds: number): void => {
  for (let i = 0; i < seconds * 60; i++) director.tick(1 / 60);
};

/** Name and y of the visible banners, from the bottom. */
const shown = (): [name: string | undefined, y: number][] =>
  stack.children
    .filter((banner) => banner.active)
    .map((banner): [string | undefined, number] => [banner.find('lb_name')?.get(Label)?.text, Math.round(banner.y)])
    .sort((a, b) => a[1] - b[1]);

it('keeps the latest three, the newest at the bottom, and reuses old banners', () => {
  const { ui } = HeroSkillManager.getInstance();
  const names = casts.map(({ owner }) => owner.data.info?.name);
  // The fourth cast pushes out the first; the other three end up 140 apart.
  for (const skill of casts) ui?.show(skill);
  play(0.5);
  expect(shown()).toEqual([
    [names[3], 0],
    [names[2], 140],
    [names[1], 280],
  ]);
  play(3);
  expect(shown()).toEqual([]);
  ui?.show(casts[0] as HeroSkill);
  // Checked before any tick: the reused banner must start from the side again.
  expect(stack.children.find((banner) => banner.active)?.find('nd_show')?.x).toBe(-500);
  play(0.5);
  expect(shown()).toEqual([[names[0], 0]]);
  ui?.clearAll();
  expect(shown()).toEqual([]);
});
