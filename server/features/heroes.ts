import { EItemID } from '#shell/data/ItemConst';
import { type Growth, heroAttack, heroElementBonus, heroHp, heroPower, TEAM_SLOTS } from '#shell/rules/heroStrength';
import { HeroJson, type HeroRow } from '#shell/tables/HeroJson';
import { HeroUpgradeJson } from '#shell/tables/HeroUpgradeJson';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { count, measure } from './counts.ts';
import { held, take } from './items.ts';

/** Team slots that are unlocked from the start; talents unlock the others. */
const OPEN_SLOTS = 2;

const roster = section('heroes', (): Record<number, Growth> => ({}));
const team = section('team', () => ({ open: OPEN_SLOTS, heroes: new Array<number>(TEAM_SLOTS).fill(0) }));

/** 0 for a hero who is not owned. */
export const heroLevel = (player: Player, id: number): number => roster(player)[id]?.level ?? 0;
export const ownsHero = (player: Player, id: number): boolean => heroLevel(player, id) > 0;

/** The power of one hero; 0 when the hero is not owned. */
export function heroScore(player: Player, id: number): number {
  const [hero, growth] = [HeroJson.getData(id), roster(player)[id]];
  return hero && growth ? heroPower(hero, growth) : 0;
}

measure(
  ETaskCount.heroLevel,
  (player, [least = 1]) => Object.values(roster(player)).filter(({ level }) => level >= least).length,
);

/** Levels of the heroes in the team. */
export const teamLevels = (player: Player): number[] =>
  team(player).heroes.flatMap((id) => roster(player)[id]?.level ?? []);

/** Opens the next slot of the team. */
export function openTeamSlot(player: Player): void {
  team(player).open = Math.min(TEAM_SLOTS, team(player).open + 1);
}

/** The first shard of a hero unlocks the hero, who takes a free slot of the team. */
function unlockByShard(player: Player, item: number): void {
  const hero = HeroJson.jsonData.find((row) => row.partId === item);
  if (!hero || ownsHero(player, hero.id) || held(player, item) < 1) return;
  raise(player, hero);
  const { heroes, open } = team(player);
  const free = heroes.indexOf(0);
  if (free >= 0 && free < open) heroes[free] = hero.id;
}

/** Pays for the hero's next upgrade: the unlock, a level or a star. */
function raise(player: Player, hero: HeroRow): void {
  const { level, star } = roster(player)[hero.id] ?? { level: 0, star: 0 };
  const next = HeroUpgradeJson.getHeroUpgradeTabe(level, star)?.next;
  must(next, '已达到最高等级');
  take(player, hero.partId, next.heroPart);
  take(player, EItemID.HeroUpCoin, next.lvCoin);
  take(player, EItemID.HeroStarCoin, next.starCoin);
  roster(player)[hero.id] = { level: next.level, star: next.star };
}

function clientState(player: Player) {
  const { heroes, open } = team(player);
  return {
    heroList: { list: Object.entries(roster(player)).map(([id, grown]) => ({ heroId: Number(id), ...grown })) },
    teamInfo: {
      list: heroes.map((heroId, slot) => ({ index: slot + 1, heroId, unlock: slot < open, teamId: 1 })),
    },
  };
}

/** Puts the hero into a team slot (1 to 8), and removes it from its previous one. */
function putInSlot(player: Player, index: number, heroId: number): void {
  const { heroes, open } = team(player);
  must(index >= 1 && index <= open, '阵位未解锁');
  must(ownsHero(player, heroId), '伙伴未获得');
  const before = heroes.indexOf(heroId);
  if (before >= 0) heroes[before] = 0;
  heroes[index - 1] = heroId;
}

/** The player's heroes and the eight slots of the team. */
export const heroes: Feature = {
  state: clientState,
  onGain: unlockByShard,

  strength(player) {
    const { heroes } = team(player);
    return HeroJson.jsonData.flatMap((hero) => {
      const growth = roster(player)[hero.id];
      if (!growth) return [];
      const inTeam = heroes.includes(hero.id) && {
        teamAttack: heroAttack(hero, growth),
        teamHp: heroHp(hero, growth),
        score: heroPower(hero, growth),
      };
      return [{ ...inTeam, elements: { [hero.addFlagType]: heroElementBonus(hero, growth) } }];
    });
  },

  routes: {
    'POST hero/lvl/up'(player, { heroId = 0 }) {
      const hero = HeroJson.getData(heroId);
      must(hero, '伙伴不存在');
      raise(player, hero);
      count(player, ETaskCount.heroUpgrades);
      return undefined;
    },

    'POST team/change'(player, { opt, index = 0, heroId = 0 }) {
      must(opt === 2 || opt === 3, '请求无法识别');
      if (opt === 2) putInSlot(player, index, heroId);
      else must(index >= 1 && index <= TEAM_SLOTS, '阵位未解锁');
      if (opt === 3) team(player).heroes[index - 1] = 0;
      return clientState(player);
    },

    'POST team/auto'(player, { siteList }) {
      for (const key of ['heroId', 'index'] as const) {
        must(new Set(siteList.map((site) => site[key])).size === siteList.length, '伙伴不能重复上阵');
      }
      team(player).heroes.fill(0);
      for (const { index = 0, heroId = 0 } of siteList) putInSlot(player, index, heroId);
      return clientState(player);
    },
  },
};
