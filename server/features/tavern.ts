import { EItemID } from '#shell/data/ItemConst';
import {
  MOST_MULTIPLE,
  offerSeconds,
  POOL,
  pityCount,
  pityQuality,
  RECRUITS_TO_MULTIPLY,
  recruitPrice,
  refreshPrice,
  SITES,
} from '#shell/rules/tavern';
import { positionAt, total } from '#shell/rules/weights';
import { HeroJson } from '#shell/tables/HeroJson';
import { HeroRateJson, type HeroRateRow } from '#shell/tables/HeroRateJson';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import { PoolConfJson } from '#shell/tables/PoolConfJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { count } from './counts.ts';
import { give, take } from './items.ts';

const STAGES = 4;
const ADS_A_DAY = 3;

/** The tutorial's first recruit is fixed, with enough shards and cones to reach level 5. */
const FIRST = { heroId: 2, shards: 21, cones: 1000 };

interface Offer {
  heroPoolIdList: number[];
  siteRecruit: number[];
  sitePiece: number[];
  refreshAt: number;
  /** The quality guaranteed in this offer; 0 for none. */
  lockQuality: number;
  multiple: number;
}

const own = section('tavern', () => ({
  stage: 1,
  stageCount: 0,
  recruitCount: 0,
  remainAdRefresh: ADS_A_DAY,
  offer: null as Offer | null,
}));

function clientState(player: Player) {
  const { offer, ...progress } = own(player);
  return offer ? { respGacha: { poolId: POOL, ...progress, ...offer } } : {};
}

/** Starts the next pity stage once a hero of the guaranteed quality has been recruited from the offer. */
function advancePity(player: Player): void {
  const state = own(player);
  const { offer } = state;
  // The count is below its limit when an earlier recruit from this offer has already advanced the stage.
  if (!offer?.lockQuality || state.stageCount < pityCount(state.stage)) return;
  if (!offer.heroPoolIdList.some((id, site) => offer.siteRecruit[site] && isOf(id, offer.lockQuality))) return;
  state.stage = (state.stage % STAGES) + 1;
  state.stageCount = 0;
}

/** Replaces the offer with three new heroes. */
function renew(player: Player): Offer {
  const state = own(player);
  const lockQuality = state.stageCount >= pityCount(state.stage) ? pityQuality(state.stage) : 0;
  const heroes: HeroRateRow[] = [];
  for (let site = 0; site < SITES; site++) heroes.push(drawHero(player, site === 0 ? lockQuality : 0, heroes));
  const offer = {
    heroPoolIdList: heroes.map(({ heroId }) => heroId),
    siteRecruit: heroes.map(() => 0),
    sitePiece: heroes.map(({ piece_min, piece_max }) => player.world.draw(piece_min, piece_max)),
    refreshAt: player.now + offerSeconds(),
    lockQuality,
    multiple: 1,
  };
  if (state.recruitCount === 0) {
    const site = Math.max(0, offer.heroPoolIdList.indexOf(FIRST.heroId));
    offer.heroPoolIdList[site] = FIRST.heroId;
    offer.sitePiece[site] = FIRST.shards;
  }
  state.offer = offer;
  return offer;
}

/** An expired offer is extended while nobody was recruited from it, because the player still sees its heroes. */
function offerToRecruitFrom(player: Player): Offer {
  const { offer } = own(player);
  if (offer && offer.refreshAt > player.now) return offer;
  if (!offer || total(offer.siteRecruit) > 0) return renew(player);
  offer.refreshAt = player.now + offerSeconds();
  return offer;
}

const isOf = (hero: number, quality: number): boolean => HeroJson.getData(hero)?.quality === quality;

/** Draws a hero who is not yet in the offer: of `quality`, or by the pool's chances when that is 0. */
function drawHero({ world }: Player, quality: number, taken: HeroRateRow[]): HeroRateRow {
  const free = HeroRateJson.jsonData.filter((row) => row.poolId === POOL && !taken.includes(row));
  const qualities = PoolConfJson.jsonData.filter(
    (row) => row.poolId === POOL && free.some((one) => one.quality === row.quality),
  );
  const drawn = draw(world.random(), qualities, ({ rate }) => rate)?.quality;
  const heroes = free.filter((row) => row.quality === (quality || drawn));
  const hero = draw(world.random(), heroes, ({ rate }) => rate);
  must(hero, '酒馆暂未营业');
  return hero;
}

function draw<One>(chance: number, list: readonly One[], weightOf: (one: One) => number): One | undefined {
  const weights = list.map(weightOf);
  return list[positionAt(weights, chance * total(weights))];
}

/** Draws the site at which the roulette stops; rarer heroes are less likely. */
function drawSite({ world }: Player, { heroPoolIdList, siteRecruit }: Offer, isFirst: boolean): number {
  if (isFirst) return heroPoolIdList.indexOf(FIRST.heroId);
  const sites = siteRecruit.flatMap((recruited, site) => (recruited ? [] : [site]));
  const rateOf = (site: number) =>
    PoolConfJson.jsonData.find((row) => row.poolId === POOL && isOf(heroPoolIdList[site] ?? 0, row.quality))
      ?.recruitRate ?? 1;
  return draw(world.random(), sites, rateOf) ?? 0;
}

/** The tavern: offers of three heroes to recruit, which expire after a while. */
export const tavern: Feature = {
  state: clientState,

  newDay(player) {
    own(player).remainAdRefresh = ADS_A_DAY;
  },

  routes: {
    /** Returns the offer; with `gacha`, replaces it early for diamonds or an advertisement. */
    'POST hero/gacha'(player, { gacha, isAdRefresh }) {
      const state = own(player);
      const left = Math.max(0, (state.offer?.refreshAt ?? 0) - player.now);
      if (gacha && isAdRefresh) {
        must(state.remainAdRefresh > 0, '今日次数已用完');
        state.remainAdRefresh--;
      } else if (gacha) {
        take(player, EItemID.DIAMOND, refreshPrice(left));
      }
      if (gacha || left === 0) renew(player);
      return clientState(player);
    },

    'POST hero/recruit'(player, { time = 1 }) {
      const state = own(player);
      const offer = offerToRecruitFrom(player);
      const before = total(offer.siteRecruit);
      must(before < SITES, '伙伴已全部招募');
      const chooses = before === 0 && (time === 1 || state.recruitCount >= RECRUITS_TO_MULTIPLY);
      must(time >= 1 && time <= MOST_MULTIPLE && (chooses || time === offer.multiple), '招募倍数不可用');
      const [currency, price] = recruitPrice(before);
      take(player, currency, price * time);

      const isFirst = state.recruitCount === 0;
      const site = drawSite(player, offer, isFirst);
      offer.siteRecruit[site] = 1;
      offer.multiple = time;
      state.recruitCount++;
      state.stageCount++;
      advancePity(player);
      count(player, ETaskCount.recruits);
      const shard = HeroJson.getData(offer.heroPoolIdList[site] ?? 0)?.partId ?? 0;
      give(player, [[shard, (offer.sitePiece[site] ?? 0) * time]]);
      if (isFirst) give(player, [[EItemID.HeroUpCoin, FIRST.cones]]);
      if (before + 1 < SITES) return clientState(player);
      const { respGacha: gachaTemp } = clientState(player);
      renew(player);
      return { gachaTemp, ...clientState(player) };
    },

    /** Gives up the rest of an offer from which a hero was recruited. */
    'POST hero/abandon'(player) {
      must(total(own(player).offer?.siteRecruit ?? []) > 0, '还没有招募伙伴');
      renew(player);
      return clientState(player);
    },
  },
};
