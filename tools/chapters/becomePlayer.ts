import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { HeroManager } from '#battle/heroes/HeroManager';
import { battleSources } from '#shell/data/battleSources';
import { SeedRandom } from '#shell/data/SeedRandom';
import { fill } from '#shell/events/hooks';
import { HeroUpgradeJson } from '#shell/tables/HeroUpgradeJson';
import type { TypicalPlayer } from '../../assets/gameResource/tableJsons/_economy.ts';

/** Gives the logged-in account the strength of the typical player. The team's heroes are random, as in the tavern. */
export function becomePlayer(player: TypicalPlayer, seed: number): void {
  const { data_all } = HeroManager.getInstance();
  const team = pickTeam(data_all.infos, player, new SeedRandom(seed));
  // a level requires a minimum number of stars
  const star = HeroUpgradeJson.jsonData.find((row) => row.level === player.heroLevel)?.star ?? 0;
  for (const hero of data_all.infos) hero.resetInfo(team.includes(hero) ? { level: player.heroLevel, star } : {});
  data_all.refreshTeamsInfo(data_all.teams.map(({ index }) => ({ index, heroId: team[index - 1]?.id, unlock: true })));
  fill(battleSources, {
    talent: player.talent,
    altarAttack: () => player.altar.attack,
    altarHp: () => player.altar.hp,
    attributes: [() => player.equipment],
  });
}

/** Picks heroes of the two qualities next to the average, in the proportion that gives that average. */
function pickTeam(heroes: readonly HeroInfo[], { partners, heroQuality }: TypicalPlayer, luck: SeedRandom): HeroInfo[] {
  const better = Math.round(partners * (heroQuality % 1));
  const drawn = heroes
    .map((hero) => ({ hero, order: luck.random() }))
    .sort((a, b) => a.order - b.order)
    .map(({ hero }) => hero);
  const of = (quality: number, count: number): HeroInfo[] =>
    drawn.filter((hero) => hero.quality === quality).slice(0, count);
  const team = [...of(Math.floor(heroQuality) + 1, better), ...of(Math.floor(heroQuality), partners - better)];
  return [...team, ...drawn.filter((hero) => !team.includes(hero) && hero.quality < heroQuality)].slice(0, partners);
}
