import type { Feature } from '../Feature.ts';
import { activity } from './activity.ts';
import { afk } from './afk.ts';
import { ballDraw } from './ballDraw.ts';
import { ballPass } from './ballPass.ts';
import { ballRank } from './ballRank.ts';
import { beasts } from './beasts.ts';
import { boxes } from './boxes.ts';
import { chat } from './chat.ts';
import { counts } from './counts.ts';
import { dailyChallenge } from './dailyChallenge.ts';
import { dailyClear } from './dailyClear.ts';
import { equipment } from './equipment.ts';
import { eventGifts } from './eventGifts.ts';
import { eventProgress } from './eventProgress.ts';
import { exploration } from './exploration.ts';
import { fashions } from './fashions.ts';
import { firstCharge } from './firstCharge.ts';
import { funds } from './funds.ts';
import { giftCodes } from './giftCodes.ts';
import { giftPacks } from './giftPacks.ts';
import { guide } from './guide.ts';
import { heroes } from './heroes.ts';
import { items } from './items.ts';
import { limitGifts } from './limitGifts.ts';
import { loginGift } from './loginGift.ts';
import { mail } from './mail.ts';
import { meritBox } from './meritBox.ts';
import { monthlyCards } from './monthlyCards.ts';
import { newcomers } from './newcomers.ts';
import { news } from './news.ts';
import { player } from './player.ts';
import { power } from './power.ts';
import { rankedMatch } from './rankedMatch.ts';
import { ranks } from './ranks.ts';
import { rebate } from './rebate.ts';
import { runs } from './runs.ts';
import { shop } from './shop.ts';
import { stage } from './stage.ts';
import { stamina } from './stamina.ts';
import { tasks } from './tasks.ts';
import { tavern } from './tavern.ts';
import { titles } from './titles.ts';
import { tower } from './tower.ts';
import { training } from './training.ts';
import { wheel } from './wheel.ts';

/**
 * All features of the game server. Their hooks run in this order, which matters in these cases:
 * - `counts` is first: the other features' `newDay` must see today's login and the reset daily counts.
 * - `heroes` precedes `limitGifts`: a shard must have unlocked its hero before a gift is offered for that hero.
 * - Letters sent in one request arrive in this order.
 */
export const features: readonly Feature[] = [
  counts,
  player,
  items,
  stamina,
  boxes,
  meritBox,
  mail,
  giftCodes,
  runs,
  stage,
  guide,
  tower,
  dailyClear,
  dailyChallenge,
  afk,
  heroes,
  tavern,
  tasks,
  newcomers,
  chat,
  news,
  training,
  equipment,
  beasts,
  titles,
  fashions,
  shop,
  monthlyCards,
  limitGifts,
  giftPacks,
  rebate,
  loginGift,
  funds,
  firstCharge,
  rankedMatch,
  ranks,
  exploration,
  activity,
  ballDraw,
  ballPass,
  ballRank,
  eventGifts,
  eventProgress,
  wheel,
  power,
];
