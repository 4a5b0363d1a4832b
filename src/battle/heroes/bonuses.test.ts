/*
 * Checks that picking a bonus changes the battle as its card promises. pick raises a bonus through
 * its levels and returns the coloured values of the last card, and the tests compare these with
 * what the bonus pool, the combo manager or the bullet list then holds. Later tests follow an
 * effect over several turns by calling the round and cooldown steps by hand. The managers are
 * shared singletons, so a new TestField with a hero is built before each test.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { EFlag_Type } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { ComboManager } from '../core/ComboManager.ts';
import { chance } from '../core/chance.ts';
import { loadBattle, TestField } from '../enemies/TestField.testing.ts';
import type { BonusInfo } from './BonusInfo.ts';
import { BonusManager } from './BonusManager.ts';
import type { Hero } from './Hero.ts';
import { EHero_Buff } from './HeroConsts.ts';
import { HeroManager } from './HeroManager.ts';
import { HeroSkillManager } from './HeroSkillManager.ts';

const { Ice, Fire, Wind, Lightning } = EFlag_Type;

let hero: Hero;

beforeAll(loadBattle);

beforeEach(() => {
  hero = new TestField().addHero(1000);
});

// Without this, a fixed dice roll from one test would still decide the chances in the next.
afterEach(() => vi.restoreAllMocks());

const pool = () => BonusManager.getInstance().data_all;
const swords = (id: number): number => GameData.getInstance().currentData.bullets.filter((one) => one === id).length;
const interval = (): number | undefined => ComboManager.getInstance().data_all.combos[0]?.getInterval();
/**
 * A value of 155 becomes 15.5%, and a missing one counts as 0 and gives 0%.
 */
const percent = (perMille = 0): string => `${perMille / 10}%`;

/** Picks a bonus level by level; returns the highlighted values of its last card. */
function pick(id: number, levels = 1): string[] {
  const info = pool().getInfoById(id) as BonusInfo;
  // Each level is selected in turn, so the state compared later results from the whole series, not
  // from the last level alone.
  for (let level = 1; level <= levels; level++) {
    info.setLv(level);
    info.selected();
  }
  return [...info.getDesc().matchAll(/<color=#\w+>(.*?)</g)].map(([, value]) => value as string);
}

const killFire = (): unknown[] => {
  // The third entry is skipped; a side of 3 gives 3×3, the form printed on the card.
  const [damage, burn, , side] = pool().getKillEnemyFire() ?? [];
  return [`${side}×${side}`, percent(damage), percent(burn)];
};
const countAndDamage = (values: readonly number[] | null): unknown[] => [values?.[1], percent(values?.[0])];

// The effect is a function because its values exist only once the test body has made the pick.
it.each<[id: number, levels: number, effect: () => unknown[]]>([
  [1, 3, () => [interval()]],
  [5, 2, () => [percent(pool().getData_FlagAttack(Wind))]],
  [8, 3, () => [percent(pool().getData_FlagAttack(Ice)), percent(pool().iceZeroRotaAdd)]],
  [9, 1, () => [swords(104)]],
  [10, 3, () => [swords(103) - 4]],
  [13, 2, () => [percent(pool().getData_Attack_ADD())]],
  [14, 3, () => [`${pool().getData_Hp_ADD()}%`]],
  [15, 3, () => [percent(pool().getRecoverHp())]],
  [16, 3, () => [percent(pool().getHeroSkillAdd())]],
  [17, 3, () => [percent(pool().getKillEnemyIce()?.[0])]],
  [18, 3, () => countAndDamage(pool().getKillEnemyWind())],
  [36, 1, () => countAndDamage(pool().getKillEnemyLightning())],
  [20, 3, killFire],
  [37, 1, killFire],
  [22, 1, () => [percent(pool().data_ComboDouble)]],
  [24, 1, () => [percent(pool().getData_MagicAttack(Lightning))]],
  [25, 1, () => [percent(pool().getData_MagicAttack(Fire))]],
  [28, 1, () => [swords(105)]],
  [38, 1, () => [percent(pool().getKillEnemyDoubleAttack())]],
])('the card of bonus %i at level %i names the values that the pick sets', (id, levels, effect) => {
  // pick runs before effect(), so the state is read after the bonus has acted.
  expect(pick(id, levels)).toEqual(effect().map(String));
});

it('the card of every blessing shows the value that it shares, at both stages of the bullet', () => {
  const blessings = pool().infos.filter((info) => info.hero);
  expect(blessings).toHaveLength(22);
  for (const { id, hero: partner } of blessings) {
    for (const [level, bulletLv] of [
      [20, 2],
      [60, 4],
    ] as const) {
      // Clearing the pool keeps the value lent by the previous hero or level out of this one.
      pool().clearAll();
      partner?.resetInfo({ level });
      partner?.setTeamIndex(1);
      const [shown] = pick(id);
      const key = String(partner?.bulletConf?.effect2[0]);
      const lent = pool().getBulletEffectValue(key);
      // extraLightning is a plain count, while the other keys hold per mille and are shown as
      // percentages.
      expect(shown, `bonus ${id}`).toBe(key === 'extraLightning' ? String(lent) : percent(lent));
      expect(pool().getInfoById(id)?.getDesc(1, bulletLv)).toContain(`>${shown}<`);
    }
  }
});

it('the combo discount shortens the interval, rounded up', () => {
  pick(1);
  pick(21);
  expect(interval()).toBe(27);
});

it('sword mastery counts the enchanted swords held and those picked later', () => {
  pick(9);
  pick(27);
  expect(pool().getData_Attack_ADD()).toBe(30);
  // This pick comes after bonus 27, and the total still grows from 30 to 60, so the mastery must
  // follow later changes to the swords.
  pool().getInfoById(9)?.setLv(2);
  pool().getInfoById(9)?.selected();
  expect(pool().getData_Attack_ADD()).toBe(60);
});

it('the super attack has twice its chance for two volleys', () => {
  pick(29);
  const odds = [1, 2, 3].map(() => {
    // The chance is read before the round advances, so the list gives the odds in force during
    // volleys one, two and three.
    const now = pool().getData_Attack_Super();
    pool().doRound();
    return now;
  });
  expect(odds).toEqual([2, 2, 1]);
});

it('the shield and the regeneration act at once and then at their intervals', () => {
  // Starting at 100 of 1000 leaves room for the healing to show.
  hero.data.resetHp(100, 1000);
  pick(30);
  pick(31);
  const turns = Array.from({ length: 7 }, () => {
    const now = `${hero.buffs.valueOf(EHero_Buff.Jintang)} ${hero.data.curHp}`;
    // Buffs must expire before the cooldowns run: a shield granted by the cooldown step would
    // otherwise be gone before the next reading. The shield of 250 shows on turns 1 and 6, and 100
    // health is added on turns 1, 4 and 7.
    hero.buffs.doBuffRound();
    HeroSkillManager.getInstance().checkDoOneCD();
    return now;
  });
  expect(turns).toEqual(['250 200', '0 200', '0 200', '0 300', '0 300', '250 300', '0 400']);
});

it('the partner bonus counts one more turn by its chance', () => {
  HeroManager.getInstance().getInfoById(3)?.skill.resetLV(1);
  const { skill } = HeroManager.getInstance().newHero(3);
  pick(32);
  // The two rolls lie on either side of the chance: 0.14 wins the extra turn, while 0.16 loses and
  // takes only one turn off, from 4 to 3.
  const left = [0.14, 0.16].map((roll) => {
    vi.spyOn(chance, 'roll').mockReturnValue(roll);
    HeroSkillManager.getInstance().checkDoOneCD();
    return skill?.cdFt;
  });
  expect(left).toEqual([4, 3]);
});

it('the super body survives one lethal hit, with a turn of immunity', () => {
  pick(33);
  hero.beAttack(5000);
  // The second hit falls in the same turn and must change nothing; the immunity ends with
  // doBuffRound, so the third hit kills.
  hero.beAttack(5000);
  expect(hero.data.curHp).toBe(1);
  hero.buffs.doBuffRound();
  hero.beAttack(5000);
  expect(hero.data.isDead()).toBe(true);
});

it('saves its 27 keys, and reads the healing gain of an older save', () => {
  // The older save spells the key with a leading underscore; it must come back under the current
  // name, and a key absent from the save must read 0.
  pool().setSaveObj({ _data_RECOVER_HP: 500 });
  expect(Object.keys(pool().getSaveObj())).toHaveLength(27);
  expect(pool().getSaveObj()).toMatchObject({ data_RECOVER_HP: 500, noGetHeroExtendsTime: 0 });
});
