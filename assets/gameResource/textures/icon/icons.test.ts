/*
 * Checks that the icon modules beside this test cover the names derived from the game tables, and
 * that no picture is blank or lies off to one side. At load it imports the modules found in its
 * own directory and merges their default exports into one map from bare icon name to picture. It
 * then builds the list of wanted names from table rows and fixed number ranges. The first test
 * compares that list with the map; the second renders the map's pictures to measure them.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { expect, test } from 'vitest';
import type { Picture } from '#art/picture';
import Bonus from '../../tableJsons/Bonus.ts';
import Bullet from '../../tableJsons/Bullet.ts';
import DailyChallengeTerm from '../../tableJsons/DailyChallengeTerm.ts';
import Enemy from '../../tableJsons/Enemy.ts';
import Equipment from '../../tableJsons/Equipment.ts';
import Fashion from '../../tableJsons/Fashion.ts';
import Hero from '../../tableJsons/Hero.ts';
import HomeScene from '../../tableJsons/HomeScene.ts';
import Item from '../../tableJsons/Item.ts';
import MythicalBeast from '../../tableJsons/MythicalBeast.ts';
import PlayerAvatar from '../../tableJsons/PlayerAvatar.ts';
import Ranked from '../../tableJsons/Ranked.ts';
import SystemUnlock from '../../tableJsons/SystemUnlock.ts';
import Title from '../../tableJsons/Title.ts';
import TrainNormal from '../../tableJsons/TrainNormal.ts';
import TrainSpecial from '../../tableJsons/TrainSpecial.ts';

/**
 * The pattern admits lower-case letters followed by .ts, so heroes.ts is loaded, while
 * _portraits.ts fails on the underscore and icons.test.ts on its second dot. A new icon module is
 * picked up without being listed, provided its name has this form.
 */
const modules = readdirSync(import.meta.dirname).filter((file) => /^[a-z]+\.ts$/.test(file));
const loaded = await Promise.all(
  modules.map(
    (file) =>
      import(/* @vite-ignore */ join(import.meta.dirname, file)) as Promise<{ default: Record<string, Picture> }>,
  ),
);
/**
 * Keys lose everything up to the last slash: thing/backpack becomes backpack. Without a slash
 * lastIndexOf gives -1, so the slice starts at 0 and keeps the whole key. If two modules produce
 * the same bare name, the later one replaces the earlier in this map.
 */
const all = new Map(
  loaded
    .flatMap(({ default: pictures }) => Object.entries(pictures))
    .map(([path, picture]) => [path.slice(path.lastIndexOf('/') + 1), picture]),
);

/**
 * Item type whose rows all share one picture: whatever their id, they ask for itemIcon_500000 and
 * itemOutLineIcon_500000.
 */
const TITLE = 15;
/**
 * Item type whose rows take the icon name from special2 instead of the id, so rows with equal
 * special2 share a picture.
 */
const MAP = 16;
/**
 * Both ends are included: numbers(2, 4) gives 2, 3, 4.
 */
const numbers = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, i) => from + i);
/**
 * Pairs each kind with each id: by('a b', [1, 2]) gives a_1, a_2, b_1, b_2. The kinds are split on
 * single spaces, so a doubled space would add a kind with an empty name.
 */
const by = (kinds: string, ids: readonly unknown[]): string[] =>
  kinds.split(' ').flatMap((kind) => ids.map((id) => `${kind}_${id}`));

/** All icon names that the screens derive from the tables. */
const wanted = [
  ...Item.rows.flatMap(({ id, type, special2 }) =>
    by('itemIcon itemOutLineIcon', [type === TITLE ? 500000 : type === MAP ? special2 : id]),
  ),
  ...by('itemQuality', numbers(0, 5)),
  ...Equipment.rows.map(({ type, quality }) => `${type}_${quality}`),
  ...Equipment.rows.flatMap(({ type, mainAttr, secondAttr }) => [
    `icon_${type}`,
    `attr_${mainAttr}`,
    ...(secondAttr ? [`attr_${secondAttr}`] : []),
  ]),
  ...by(
    'heroIcon heroIconBig heroSummonIcon heroUseSkillIcon playerIcon heroSkillIcon heroSkillAwakeIcon bulletUIIcon',
    Hero.rows.map(({ id }) => id),
  ),
  ...by(
    'heroFlag fashion_flagBg fashion_flagSmallBg attr_icon attr_bigFlag heroFlagKuang',
    Hero.rows.map(({ flag }) => flag),
  ),
  ...by(
    'heroQualityKuang heroQualityKuang2 heroQualityZe heroQualityIcon heroQualityDizuo heroQualityLight heroQualityLight2 hero_quality_bg heroSummPartQuality heroSummBarQuality heroBonusQuality bonusHeroQualityBg skillQuality playerIconQuality PlayerAvatarBg bonusQualityBg bonusQualityIconBg bonusQualityIconFangBg fashion_qualityBg fashion_qualityBg2 fashion_qualityBg3 fashionSkillQuality fashionSkillFightQuality beast_quality_kuang itemHeroQuality attrQualityBg rulePicIcon_26_1 jitanIcon jitanIcon_1 fundationPlaneBgIcon fundationPlaneIcon wuhui_rankBg2 back shuyeIcon_1 shuyeIcon_2 shuyeIcon_3 shuyeIcon_4',
    numbers(1, 4),
  ),
  ...by('beastQuality beastIconQuality explore_titleBg equipmentDropQuality', numbers(2, 4)),
  ...by(
    'heroSkillBulletType hero_star newPlayerActiveItemBg wuhui_rankDiZuo wuhui_rankIocn1 wuhui_rankIocn2',
    numbers(1, 3),
  ),
  ...by(
    'bulletIcon',
    Bullet.rows.map(({ id }) => id),
  ),
  ...by(
    'bulletQuality',
    Bullet.rows.map(({ quality }) => quality),
  ),
  ...by(
    'beastIcon beastIconBig beastSkill',
    MythicalBeast.rows.map(({ id }) => id),
  ),
  ...by(
    'playerIcon PlayerAvatar',
    PlayerAvatar.rows.map(({ assetUrl }) => assetUrl || 0),
  ),
  ...by(
    'fashion_icon fashionSkillIcon fashionFangIcon fashionFangSellectIcon fashion_role_icon',
    Fashion.rows.map(({ id }) => id),
  ),
  ...by(
    'title_icon',
    Title.rows.map(({ id }) => id),
  ),
  ...by(
    'rankLvIcon',
    Ranked.rows.map(({ ranked }) => ranked),
  ),
  ...by(
    'systemIcon',
    SystemUnlock.rows.map(({ id }) => id),
  ),
  ...by(
    'termIcon',
    DailyChallengeTerm.rows.map(({ id }) => id),
  ),
  ...by(
    'trainIcon trainIcon_gray',
    [...TrainNormal.rows, ...TrainSpecial.rows].map(({ talent_type }) => talent_type),
  ),
  ...by('emoji', numbers(1, 18)),
  ...by('shopIcon', numbers(8, 13)),
  ...by('staticStoneIcon', numbers(1, 5)),
  ...Bonus.rows.map(({ icon }) => icon),
  ...Enemy.rows.map(({ id }) => `enemyIcon_${id}_1`),
  ...HomeScene.rows.flatMap((row) => [
    ...by('stoneIcon', row.stone),
    ...Object.entries(row).flatMap(([column, look]) =>
      /^enemy\d/.test(column) ? [`enemyIcon_${column.slice(5)}_${look}`] : [],
    ),
  ]),
  ...'activityMainIcon_10001 activityMainIcon_10002 activityNameIcon_10001 explore_difficulty_light1 explore_difficulty_light2 explore_difficulty_dark1 explore_difficulty_dark2 explore_random_equip_weapon fashion_role_icon_0 heroQualityKuang_0 wuhui_rankBg1_0 wuhui_rankBg1_1 back_me1 heroFlagKuang_Physics'.split(
    ' ',
  ),
];

// The wanted list repeats names, for instance when several heroes share a flag, and the Set
// reduces them to one. Comparing the leftover names with an empty list makes a failure print
// exactly which icons are absent.
test('every icon name that the screens use has a picture', () => {
  expect([...new Set(wanted)].filter((name) => !all.has(name))).toEqual([]);
});

test('no picture is empty within its bounds', () => {
  // A picture fails when it has no bounding box or when the box does not reach the middle of the
  // picture. For a width of 88, a drawing that spans 0 to 40 fails because 40 is less than 44, so
  // badly shifted art is caught as well as blank art.
  const empty = [...all].filter(([, { svg, width, height }]) => {
    // The stored svg is just the inner markup, so it needs a root element with its size and
    // namespaces before it can be parsed.
    const text = `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${svg}</svg>`;
    // System fonts stay off so that the measured box does not depend on the fonts installed on the
    // machine.
    const box = new Resvg(text, { font: { loadSystemFonts: false } }).getBBox();
    return (
      !box ||
      box.x > width / 2 ||
      box.y > height / 2 ||
      box.x + box.width < width / 2 ||
      box.y + box.height < height / 2
    );
  });
  // Reports names alone, which keeps whole SVG texts out of the failure message.
  expect(empty.map(([name]) => name)).toEqual([]);
});
