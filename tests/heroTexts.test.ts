/*
 * Checks that hero, bullet and bonus texts fit their boxes and name the right numbers. One game is
 * opened for the whole file, and the tests load single prefabs into it with `show` or open a tip,
 * then put text after text into the same label. `expectInside` does the measuring. As the game and
 * its hero data are shared, nodes and panels are removed after each test, and a test that changes
 * a level others rely on has to put it back.
 */
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { BonusInfo } from '#battle/heroes/BonusInfo';
import { BonusManager } from '#battle/heroes/BonusManager';
import { BulletInfo } from '#battle/heroes/BulletInfo';
import { BulletManager } from '#battle/heroes/BulletManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { director, Label, type Node, RichText } from '#engine';
import {
  PrefabUI_HeroBulletInfoItem,
  PrefabUI_HeroInfoStarItem,
  PrefabUI_HeroSkillInfoItem,
} from '#features/heroes/heroInfoRows';
import { BonusJson } from '#shell/tables/BonusJson';
import { BulletJson } from '#shell/tables/BulletJson';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { panelTour } from '../src/dev/panelTour.ts';
import { openGame, type PlayedGame } from './harness.ts';

const LEVELS = [1, 2, 3, 4, 5];
/** A bullet whose power is awakened at level 2 and grows at level 4. */
const SPLASHING = 10;
let game: PlayedGame;
/**
 * Nodes that `show` has added and that the cleanup still has to destroy.
 */
const shown: Node[] = [];

beforeAll(async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 8 });
  await game.enter();
  await game.wait(2);
}, 60_000);

afterEach(async () => {
  // `splice(0)` hands over the nodes and empties the list in one go, so none is destroyed a second
  // time after the next test.
  for (const node of shown.splice(0)) node.destroy();
  panelTour.closeAll();
  await game.wait(1);
  expect(game.errors).toEqual([]);
});

afterAll(() => game.close());

const heroes = () => HeroManager.getInstance().data_all.infos;
/**
 * The cast hides a missing node from the types; it then fails at the first property read.
 */
const part = (root: Node | null, name: string) => root?.find(name) as Node;

/**
 * Loads a prefab by itself, without the panel it belongs to, and hangs it into the UI root so that
 * it is laid out and can be found.
 */
async function show(path: string): Promise<Node> {
  const node = await LoaderManager.getInstance().dynamicLoadPrefab(`prefabs/${path}`);
  shown.push((ui.rootNode as Node).add(node));
  return node;
}

/** Fails unless the text lies between the top and bottom edges of the box. */
function expectInside(text: Node, box: Node, label: string): void {
  // The gap between the lower edges of text and box, in the box's coordinates. In a box 100 high,
  // a text 30 high that begins at 20 leaves gaps of 20 and 50 and passes; one that begins at 80
  // leaves -10 at the top and fails.
  const bottom = box.toLocal(text.toWorld().x, text.toWorld().y).y + text.box.y - box.box.y;
  expect(Math.min(bottom, box.height - bottom - text.height), label).toBeGreaterThanOrEqual(0);
}

test('the star row and the stage rows show what the hero has reached', async () => {
  const hero = heroes().find(({ quality }) => quality === 3) ?? expect.unreachable();
  hero.resetInfo({ level: 30, star: 2 }); // bullet and skill at level 2
  const star = await show('ui/hero/PrefabUI_HeroInfoStarItem');
  const skill = await show('ui/hero/PrefabUI_HeroSkillInfoItem');
  const bullet = await show('ui/hero/PrefabUI_HeroBulletInfoItem');
  // The locked stage comes first, so the second pass also proves that a refresh takes the lock
  // away again on a used row.
  for (const stage of [3, 2]) {
    star.get(PrefabUI_HeroInfoStarItem)?.refreshView(hero, stage);
    skill.get(PrefabUI_HeroSkillInfoItem)?.refreshView(hero, stage);
    bullet.get(PrefabUI_HeroBulletInfoItem)?.refreshView(hero, stage);
    for (const row of [star, skill, bullet]) expect(part(row, 'nd_locked').active).toBe(stage === 3);
    expect(part(bullet, 'btn_extends').active).toBe(stage === 2);
    expect(game.find(`${star.name}/lb_star`)?.text).toBe(`${stage}`);
    expect(game.find(`${skill.name}/lb_desc`)?.text).toBe(hero.skill.getDesc(stage));
    expect(game.find(`${bullet.name}/lb_lv`)?.text).toBe(`${stage}阶`);
  }
  // Works because the last pass left the bullet row on stage 2, where this button is shown.
  await game.tap('btn_extends');
  await game.until('PrefabTip_BulletAddition');
});

test('every bonus description fits the sheet of its card', async () => {
  const card = await show('tips/bonus/PrefabTip_Bonus_SellectItem');
  const text = part(card, 'rt_desc');
  for (const row of BonusJson.jsonData) {
    const bonus = new BonusInfo(row, BonusManager.getInstance().data_all);
    // Three levels with two values of the second argument: six texts for a bonus.
    for (const desc of [1, 2, 3].flatMap((level) => [bonus.getDesc(level, 2), bonus.getDesc(level, 4)])) {
      (text.get(RichText) as RichText).text = desc;
      expectInside(text, part(card, 'sheet'), desc);
    }
  }
});

test('every skill and bullet description fits the stage-up tip and the stage row', async () => {
  const row = await show('ui/hero/PrefabUI_HeroSkillInfoItem');
  // Opened once, just to have its label in place; the loop below replaces the text.
  ui.open({ panel: 'PrefabUI_HeroBulletUpTip', data: { info: heroes()[0] ?? expect.unreachable(), type: 2, lv: 1 } });
  await game.wait(1);
  const inTip = part(part(director.scene, 'PrefabUI_HeroBulletUpTip'), 'lb_desc');
  // Ten texts per hero, five for the skill and five for the bullet; a hero without a bullet adds
  // empty ones.
  const descs = heroes().flatMap(({ skill, bullet }) =>
    LEVELS.flatMap((lv) => [skill.getDesc(lv), bullet?.getDescByLv(lv) ?? '']),
  );
  for (const [text, box] of [
    [inTip, inTip.parent as Node],
    [part(row, 'lb_desc'), row],
  ] as const) {
    const label = text.get(Label) as Label;
    for (const desc of descs) {
      label.text = desc;
      // Compares the height the text asks for with the height after layout. They differ when the
      // label has reduced the text to make it fit, which would pass the box check but be harder to
      // read.
      expect(label.measure().height, `${desc} is not shrunk`).toBe(label._layOut().height);
      expectInside(text, box, desc);
    }
  }
});

test('every level of a bullet names the amount that the battle uses', () => {
  for (const row of BulletJson.jsonData) {
    const bullet = new BulletInfo(row.id);
    for (const lv of LEVELS) {
      // The cast is for the types only; at run time `effect1` to `effect5` are read. The first
      // effect of a level is the one compared.
      const [effect] = row[`effect${lv}` as 'effect1'];
      if (!effect) continue;
      bullet.resetLv(lv);
      const amount = bullet.getEffectValue(effect);
      for (const text of [bullet.getDescByLv(lv), bullet.getSimpleDesc()]) {
        // Numbers are compared whole, so 25 is not found inside 250. An amount may appear as it is
        // or as a percentage of a tenth: 2500 passes as "2500" or "250%". A text without numbers
        // gives undefined and fails.
        const isNamed = text.match(/[\d.]+%?/g)?.some((part) => part === `${amount}` || part === `${amount / 10}%`);
        expect(isNamed, `${row.name}, level ${lv}: ${text} for ${amount}`).toBe(true);
      }
    }
  }
});

test("a bullet's tip names the amount of its level", async () => {
  // The shared bullet, not a new `BulletInfo`: the tip gets only an id, so the level has to be set
  // where the game looks it up.
  const bullet = BulletManager.getInstance().data_all.getBulletInfo(SPLASHING) ?? expect.unreachable();
  const { lv } = bullet;
  // One level before the awakening, one after it, and one after the growth. At level 1 the amount
  // is read from the locked label.
  for (const [level, amount] of [
    [1, '250%'],
    [3, '250%'],
    [5, '300%'],
  ] as const) {
    bullet.resetLv(level);
    ui.open({ panel: 'PrefabTip_BulletDesc', data: { id: SPLASHING, num: 1 } });
    await game.wait(0.5);
    expect(game.find(`item2/lb_desc_${level < 2 ? 'lock' : 'normal'}`)?.text).toContain(amount);
  }
  // The bullet belongs to the game that the remaining tests use.
  bullet.resetLv(lv);
});

test("every bullet's effects fit its tip", async () => {
  for (const { id, name } of BulletJson.jsonData) {
    ui.open({ panel: 'PrefabTip_BulletDesc', data: { id, num: 1 } });
    await game.wait(0.5);
    const tip = part(director.scene, 'PrefabTip_BulletDesc');
    const [head, effects] = [part(tip, 'nd_top'), part(tip, 'nd_items')];
    // Positions are centres and y points up: the upper edge of the effects has to stay below the
    // lower edge of the head.
    expect(effects.y + effects.height / 2, `${name}: below the head`).toBeLessThan(head.y - head.height / 2);
    for (const item of ['item1', 'item2']) {
      const box = part(tip, item);
      // Both variants are checked, whichever the current level shows.
      for (const text of ['lb_desc_normal', 'lb_desc_lock']) expectInside(part(box, text), box, name);
    }
    panelTour.closeAll();
    await game.wait(0.3);
  }
});
