/*
 * Checks the texts and asset names of GameUtil against a small avatar table that is loaded once
 * for all tests.
 */
import { beforeAll, expect, test } from 'vitest';
import { initTableJsons } from '#shell/tables/store';
import { GameUtil } from './GameUtil.ts';

beforeAll(() => {
  const rows = [
    { id: 0, name: '勇者', unlock: 0, assetUrl: '' },
    { id: 7, name: '忍者', unlock: 1, assetUrl: '7' },
  ];
  initTableJsons({ PlayerAvatar: [{ client_key: 'id' }, ...rows] });
});

test.each([
  ['crit', 1500, '暴击率', '15%', '暴击率+15%'],
  ['attack', 12345, '攻击力', '12.3K', '攻击力+12345'],
  ['meleeBlockingValueAdd', 500, '近战格挡加成', '500', '近战格挡加成+5%'],
  ['meleeBlockingValue', 5, '近战格挡', '', ''],
  ['iceDmgAdd', 250, '冰系伤害加成', '2.5%', '冰系伤害+2.5%'],
  ['none', 1, '', '', ''],
])('%s %i', (type, value, name, text, line) => {
  expect(GameUtil.getAttrNameStr(type)).toBe(name);
  // The value and the line can differ for one attribute: meleeBlockingValueAdd is a plain number
  // here, "500", while its line ends in "%" and so divides by 100, giving 5.
  expect(GameUtil.getAttrValStrByAttrType(type, value)).toBe(text);
  expect(GameUtil.getEquipmentAttrStr({ type, value })).toBe(line);
});

test('an avatar that is unknown shows as the first', () => {
  // Avatar 0 has a row but its unlock is 0, and 99 has no row; both end at asset "0".
  expect([0, 7, 99].map((avatar) => GameUtil.getPlayerIconUrl(avatar))).toEqual([
    'playerIcon_0',
    'playerIcon_7',
    'playerIcon_0',
  ]);
  expect(GameUtil.getPlayerAvatarSpineUrl(7, true)).toBe('heroBigShow_7');
});
