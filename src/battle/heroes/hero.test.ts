/*
 * Tests heroes on a small field: how a hit passes dodge, block and shields, how maximum hit points
 * are adjusted, where a partner's shot starts, and how a team is kept without a server. Each test
 * gets a new field and a main hero with 1000 hit points. Odds and rolls are replaced by spies to
 * make hits predictable.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { GameConsts } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { Consts } from '#shell/launch/Consts';
import { loadBattle, TestField } from '../enemies/TestField.testing.ts';
import { ELevelTermEffectType } from '../levels/ELevelTermEffectType.ts';
import { GuideManager } from '../levels/GuideManager.ts';
import { BulletManager } from './BulletManager.ts';
import type { Hero } from './Hero.ts';
import { EHero_Buff, HeroAction } from './HeroConsts.ts';
import { HeroManager } from './HeroManager.ts';

const [MELEE, RANGED] = [1, 2];

let field: TestField;
let hero: Hero;

beforeAll(loadBattle);

beforeEach(() => {
  field = new TestField();
  hero = field.addHero(1000);
});

// The spies sit on shared instances and would otherwise carry over into later tests.
afterEach(() => vi.restoreAllMocks());

describe('a hit of 100 on the main hero', () => {
  // A roll equal to the odds still counts as a success: 850 dodges, 851 does not. For the berserk
  // boss 14 % of 850 is 119, so 118 dodges and 120 lands.
  it.each([
    { name: 'is dodged', miss: 850, roll: 850, taken: 0 },
    { name: 'is not dodged above the odds', miss: 850, roll: 851, taken: 100 },
    { name: 'of a berserk boss is dodged at 14 % of the odds', miss: 850, roll: 118, isBoss: true, taken: 0 },
    { name: 'of a berserk boss lands above them', miss: 850, roll: 120, isBoss: true, taken: 100 },
    { name: 'is not dodged with melee odds when it is ranged', miss: 850, roll: 0, kind: RANGED, taken: 100 },
    { name: 'loses a fifth when it is blocked', block: 500, roll: 500, taken: 80 },
  ])('$name', ({ miss = 0, block = 0, roll, kind = MELEE, isBoss = false, taken }) => {
    const { currentData } = GameData.getInstance();
    vi.spyOn(currentData, 'getmeleeMissOdds').mockReturnValue(miss);
    vi.spyOn(currentData, 'getMeleeBlockingOdds').mockReturnValue(block);
    // Every roll returns the same number. In the block case the odds to miss are 0, so a roll of
    // 500 fails to dodge but still blocks.
    vi.spyOn(currentData, 'getFinghtRandom').mockReturnValue(roll);
    hero.beAttack(100, kind, isBoss, isBoss);
    expect(1000 - hero.data.curHp).toBe(taken);
  });

  it('drains the shields in their order; the guard heals when it breaks', () => {
    hero.data.resetHp(500, 1000);
    hero.buffs.addBuff(EHero_Buff.Jintang, 1, [90]);
    // Added last but drained first. Hit one leaves 150 - 100 = 50. Hit two breaks the guard, which
    // heals 77 (500 to 577), and the other 50 points reduce the 90 to 40. Hit three uses up those
    // 40, and the last 60 reach the hero: 577 - 60 = 517.
    hero.buffs.addBuff(EHero_Buff.Hudun, 2, [150, 77, 14]);
    const hits = [1, 2, 3].map(() => {
      hero.beAttack(100);
      return [hero.buffs.valueOf(EHero_Buff.Hudun), hero.buffs.valueOf(EHero_Buff.Jintang), hero.data.curHp];
    });
    expect(hits).toEqual([
      [50, 90, 500],
      [0, 40, 577],
      [0, 0, 517],
    ]);
  });

  it('cannot kill in the tutorial', () => {
    vi.spyOn(GuideManager.getInstance(), 'isGuideLevel').mockReturnValue(true);
    hero.data.resetHp(50, 1000);
    hero.beAttack(100);
    // The hit would take 50 down to below zero; instead the hero is back at full hit points.
    expect(hero.data.curHp).toBe(1000);
  });
});

it('has whole hit points up to its maximum under a term that lowers them', () => {
  // The -300 counts in thousandths: 505 * 0.7 = 353.5 becomes 354, and 515 * 0.7 = 360.5 becomes
  // 361. The current value rises with the maximum.
  const lower = (key: string): number => (key === ELevelTermEffectType.TotalHp ? -300 : 0);
  vi.spyOn(field.level.currentLevel, 'getTermEffectValue').mockImplementation(lower);
  hero.initHp(505, 505);
  const before = [hero.data.curHp, hero.data.totalHp];
  vi.spyOn(GameData.getInstance(), 'getHp').mockReturnValue(515);
  hero.resetTotalHp();
  expect([before, [hero.data.curHp, hero.data.totalHp]]).toEqual([
    [354, 354],
    [361, 361],
  ]);
});

it("a partner's shot starts at its weapon", async () => {
  HeroManager.getInstance().getInfoById(2)?.resetInfo({ level: 1 });
  const partner = HeroManager.getInstance().newHero(2);
  // The position of the weapon is read from the rig, so the rig has to be loaded before the shot.
  await partner.spine.initArmature('hero_2');
  // Records the launch without creating a bullet.
  const launch = vi.spyOn(BulletManager.getInstance(), 'newBullet').mockReturnValue();
  partner.readyShoot();
  field.play(1);
  partner.updateShoot();
  const weapon = partner.spine.data?.boneAt(HeroAction.shoot, 'shoot', 'bullet');
  // The third argument of the launch is the height. If the rig had no such bone, the expected
  // value would be NaN and the check would fail.
  expect(launch.mock.calls[0]?.[2]).toBeCloseTo(GameConsts.getHeroY(false) + partner.spine.node.y + Number(weapon?.y));
});

it('without a server, twelve trained heroes form a team that is saved on the device', () => {
  vi.spyOn(Consts, 'IS_USESERCER', 'get').mockReturnValue(false);
  const heroes = HeroManager.getInstance();
  // An empty slot counts as 0, so the comparison after loading covers the position of each hero as
  // well.
  const team = (): number[] => heroes.data_all.teams.map((slot) => slot.hero?.id ?? 0);
  // Called without a save, this has to provide the twelve heroes at level 50 with six stars.
  heroes.setSaveObj_Info();
  expect(heroes.getActiveHeros().filter(({ lv, star }) => lv === 50 && star === 6)).toHaveLength(12);
  heroes.data_all.reqAutoTeam();
  heroes.data_all.reqChangeTeamInfo(8, 0);
  const chosen = team();
  expect(chosen.filter((id) => id > 0)).toHaveLength(7);
  const save = JSON.parse(JSON.stringify(heroes.getSaveObj_Info()));
  heroes.parseConf();
  heroes.setSaveObj_Info(save);
  expect(team()).toEqual(chosen);
});
