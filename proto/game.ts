// biome-ignore-all format: a message a line, made from game.proto by generate.ts
import { message, type Named } from './message.ts';

/**
 * The outer message of a reply: a code, a text and the changed state in `data`. The interface
 * exists for the type checker only and is erased when the program runs; the constant of the same
 * name below carries the schema. One import of `BaseRes` brings in both. All three fields are
 * optional, so a reader has to handle a reply that has a code but no `data`.
 */
export interface BaseRes extends Named<'BaseRes'> { code?: number; msg?: string; data?: BaseData }
/**
 * Each schema entry is a name, a type and a field number; `[]` marks a list and `key:value` a map.
 * Protobuf sends the number, not the name: `code` = 5 becomes the bytes 08 05, since the tag is 1
 * * 8 + 0 for a varint, while `msg` starts with 2 * 8 + 2 = 18, hex 12. A rename therefore keeps
 * old data readable, but a changed or reused number does not.
 */
export const BaseRes = message<BaseRes>('game.BaseRes', 'code int32 1, msg string 2, data BaseData 3');

/** The state that a reply carries: one field per kind, always with absolute values. The client applies the fields in the order of their numbers: the clock, the player, the features that depend on them, and last the power score. */
export interface BaseData { srvOpenTime?: number; createTime?: number; zeroClockTimestamp?: number; isNewUser?: boolean; heartbeat?: ResHeartbeat; totalAmount?: number; userInfo?: UserInfo; major?: Major; respName?: RespName; goldResult?: GoldResult; bagAll?: BagAll; gameResource?: GameResource; itemConversion?: ItemConversion; stamina?: Stamina; stageMeritBox?: StageMeritBox; stageInfo?: StageInfo; guideRecord?: GuideRecord; endlessTower?: EndlessTower; dailyChallenge?: DailyChallenge; clearChallenge?: ClearChallenge; afkResult?: AfkResult; runInfo?: RunInfo; heroList?: HeroList; teamInfo?: TeamInfo; gachaTemp?: GachaTemp; respGacha?: RespGacha; trainingInfo?: TrainingInfo; equipmentBag?: EquipmentBag; delEquipList?: DelEquipList; noticePutEmailList?: NoticePutEmailList; beastList?: BeastList; altar?: Altar; summon?: Summon; adventure?: Adventure; adventureList?: AdventureList; adventureId?: number; fashionData?: FashionData; title?: Title; dailyTask?: OftenTask; weekTask?: OftenTask; sevenDayTask?: SevenDayTask; sevenSign?: SevenSign; chatList?: ChatList; marqueeList?: MarqueeList; emailList?: EmailList; emailIds?: EmailIds; emailNoRead?: number; emailNoClaim?: number; rankPermanent?: RankPermanent; rankFirstReachMap?: RankFirstReachMap; redOfRankTop1Score?: RedOfRankTop1Score; rankedMatchSeason?: RankedMatchSeason; myRankedMatch?: MyRankedMatch; rankedMatch?: RankedMatch; shopAll?: ShopAll; monthlyCard?: MonthlyCard; purchase?: Purchase; firstCharge?: FirstCharge; firstChargeAdvanced?: FirstChargeAdvanced; growthGiftList?: GrowthGiftList; advancedGrowthGiftList?: AdvancedGrowthGiftList; altarGiftList?: AltarGiftList; chapterGiftList?: ChapterGiftList; starterGift?: StarterGift; dailyGift?: DailyGift; weeklyGift?: WeeklyGift; dailyCharge?: DailyCharge; drawSignIn?: DrawSignIn; fundMap?: FundMap; activityMap?: ActivityMap; actOfSign?: ActOfSign; actOfShop?: ActOfShop; actOfTask?: ActOfTask; actOfRank?: ActOfRank; actOfProgressRwd?: ActOfProgressRwd; actOfGift?: ActOfGift; actOfFund?: ActOfFund; actOfDanceDraw?: ActOfDanceDraw; actOfDraw?: ActOfDraw; combat?: number }
/**
 * A field's number also fixes its turn on the client, so a new field needs a higher number than
 * whatever it depends on, and one below 200 to stay ahead of `combat`. The gaps, such as 25 to 29,
 * leave room for that. Values are absolute, so 0 is real news and differs from an absent field:
 * test for undefined, not for falsiness. The nested types are named as text because their
 * constants are declared further down and do not exist yet when this line runs.
 */
export const BaseData = message<BaseData>('game.BaseData', 'srvOpenTime int64 1, createTime int64 2, zeroClockTimestamp int64 3, isNewUser bool 4, heartbeat ResHeartbeat 5, totalAmount int64 6, userInfo UserInfo 7, major Major 8, respName RespName 9, goldResult GoldResult 10, bagAll BagAll 20, gameResource GameResource 21, itemConversion ItemConversion 22, stamina Stamina 23, stageMeritBox StageMeritBox 24, stageInfo StageInfo 30, guideRecord GuideRecord 31, endlessTower EndlessTower 32, dailyChallenge DailyChallenge 33, clearChallenge ClearChallenge 34, afkResult AfkResult 35, runInfo RunInfo 36, heroList HeroList 40, teamInfo TeamInfo 41, gachaTemp GachaTemp 42, respGacha RespGacha 43, trainingInfo TrainingInfo 44, equipmentBag EquipmentBag 50, delEquipList DelEquipList 51, noticePutEmailList NoticePutEmailList 52, beastList BeastList 60, altar Altar 61, summon Summon 62, adventure Adventure 63, adventureList AdventureList 64, adventureId int32 65, fashionData FashionData 70, title Title 71, dailyTask OftenTask 80, weekTask OftenTask 81, sevenDayTask SevenDayTask 82, sevenSign SevenSign 83, chatList ChatList 84, marqueeList MarqueeList 85, emailList EmailList 86, emailIds EmailIds 87, emailNoRead int32 88, emailNoClaim int32 89, rankPermanent RankPermanent 90, rankFirstReachMap RankFirstReachMap 91, redOfRankTop1Score RedOfRankTop1Score 92, rankedMatchSeason RankedMatchSeason 93, myRankedMatch MyRankedMatch 94, rankedMatch RankedMatch 95, shopAll ShopAll 100, monthlyCard MonthlyCard 101, purchase Purchase 102, firstCharge FirstCharge 103, firstChargeAdvanced FirstChargeAdvanced 104, growthGiftList GrowthGiftList 105, advancedGrowthGiftList AdvancedGrowthGiftList 106, altarGiftList AltarGiftList 107, chapterGiftList ChapterGiftList 108, starterGift StarterGift 109, dailyGift DailyGift 110, weeklyGift WeeklyGift 111, dailyCharge DailyCharge 112, drawSignIn DrawSignIn 113, fundMap FundMap 114, activityMap ActivityMap 120, actOfSign ActOfSign 121, actOfShop ActOfShop 122, actOfTask ActOfTask 123, actOfRank ActOfRank 124, actOfProgressRwd ActOfProgressRwd 125, actOfGift ActOfGift 126, actOfFund ActOfFund 127, actOfDanceDraw ActOfDanceDraw 128, actOfDraw ActOfDraw 129, combat int64 200');

/** An item and its count. */
export interface Goods { id?: number; num?: number }
/**
 * `num` is an int64 held in a JavaScript number, which is exact only up to 2^53 - 1 =
 * 9007199254740991. Beyond that, neighbouring counts merge: 2^53 and 2^53 + 1 are the same number.
 */
export const Goods = message<Goods>('game.Goods', 'id int32 1, num int64 2');

/** A request that needs no more than one id. */
export interface ReqId extends Named<'ReqId'> { id?: number }
/**
 * The bytes do not say what kind of id this is; the receiver has to know it from the request that
 * carries them. The field is int32, so the int64 ids of `Email` and `GrowthGift` do not fit in
 * general.
 */
export const ReqId = message<ReqId>('game.ReqId', 'id int32 1');

/**
 * An alias of `object` accepts any value that is not a primitive, and a literal with made-up
 * properties compiles too. TypeScript also sees no difference between this type and the other
 * `object` aliases, such as `ReqOrder` or `Reward`, so mixing them up gives no error.
 */
export type ReqGoodsByType = object;
export const ReqGoodsByType = message<ReqGoodsByType>('game.ReqGoodsByType', '');

/**
 * `suid` is an int64 wherever it occurs, in chat, marquee and ranking entries too. As a number it
 * identifies a player reliably only up to 2^53 - 1; two larger ids could round to the same value.
 */
export interface UserInfo { suid?: number }
export const UserInfo = message<UserInfo>('game.UserInfo', 'suid int64 1');

/**
 * `avatarList` has no question mark, as is the rule here for lists and maps: code that builds the
 * object must supply at least an empty list. Protobuf writes nothing for an empty list, so the
 * receiver cannot tell "empty" from "not sent".
 */
export interface Major { lvl?: number; exp?: number; nickName?: string; avatar?: number; avatarList: number[] }
export const Major = message<Major>('game.Major', 'lvl int32 1, exp int64 2, nickName string 3, avatar int32 4, avatarList int32[] 5');

export interface ReqName extends Named<'ReqName'> { name?: string }
export const ReqName = message<ReqName>('game.ReqName', 'name string 1');

export interface RespName { name?: string; reNum?: number }
export const RespName = message<RespName>('game.RespName', 'name string 1, reNum int32 2');

export interface SetAvatarInfo extends Named<'SetAvatarInfo'> { avatarId?: number }
export const SetAvatarInfo = message<SetAvatarInfo>('game.SetAvatarInfo', 'avatarId int32 1');

export interface ReqHeartbeat extends Named<'ReqHeartbeat'> { r?: number }
export const ReqHeartbeat = message<ReqHeartbeat>('game.ReqHeartbeat', 'r int32 1');

/**
 * Moments such as `serverNow` are int64 because a Unix time in milliseconds has 13 digits, while
 * int32 ends at 2147483647. They stay far below 2^53, so a number still holds them exactly.
 */
export interface ResHeartbeat { serverNow?: number }
export const ResHeartbeat = message<ResHeartbeat>('game.ResHeartbeat', 'serverNow int64 1');

/** Each request sets one field. */
export interface ReqStatistical extends Named<'ReqStatistical'> { onlineTime?: number; ADStart?: number; ADEnd?: number; ADCancel?: number; resurrection?: number }
/**
 * The receiver recognises the event by the field that is present, yet the type does not enforce
 * the rule: an object with both `ADStart` and `ADEnd` compiles. The sender has to keep to one.
 */
export const ReqStatistical = message<ReqStatistical>('game.ReqStatistical', 'onlineTime int32 1, ADStart int32 2, ADEnd int32 3, ADCancel int32 4, resurrection int32 5');

/**
 * The int64 is signed, so the type admits a negative `num` as well as a positive one.
 */
export interface GoldChange extends Named<'GoldChange'> { num?: number }
export const GoldChange = message<GoldChange>('game.GoldChange', 'num int64 1');

/**
 * In `BaseData` this is field 10 and `gameResource` is field 21, so when a reply holds both, the
 * client applies the `gold` of `GameResource` after this one.
 */
export interface GoldResult { num?: number }
export const GoldResult = message<GoldResult>('game.GoldResult', 'num int64 1');

export interface Bag { items: Goods[] }
export const Bag = message<Bag>('game.Bag', 'items Goods[] 1');

/** Items that are not sent keep their count; one that is used up is sent with 0. */
export interface BagAll { bagMap: Record<number, Bag> }
/**
 * The receiver has to merge, not replace. With item 7 at 3 and item 8 at 5, a reply listing only
 * item 7 with `num` 0 removes item 7 and leaves item 8 at 5. The keys are typed as numbers, but
 * JavaScript stores them as strings, so `Object.keys` gives "7" and needs a conversion; it also
 * lists non-negative integer keys in ascending order, not in the order they were sent.
 */
export const BagAll = message<BagAll>('game.BagAll', 'bagMap int32:Bag 1');

export interface GameResource { gold?: number; diamond?: number }
export const GameResource = message<GameResource>('game.GameResource', 'gold int64 1, diamond int64 2');

/** Prizes that were converted into other items; the new counts are in the same reply. */
export interface ItemConversion { items: ConvertedItem[] }
/**
 * Meant for display: `bagAll` (20) and `gameResource` (21) are applied before this field (22), so
 * by then the counts already include the conversion. Adding `items` to the bag would count them
 * twice.
 */
export const ItemConversion = message<ItemConversion>('game.ItemConversion', 'items ConvertedItem[] 1');

export interface ConvertedItem { identification?: number; num?: number; id?: number }
export const ConvertedItem = message<ConvertedItem>('game.ConvertedItem', 'identification int32 1, num int64 2, id int32 3');

/**
 * The count sits one level down, at `data.stamina.stamina`. Testing `data.stamina` only shows that
 * the message was sent; the object is truthy even when the count is 0.
 */
export interface Stamina { stamina?: number; nextFullAt?: number; dailyBuy?: number; dailyAd?: number; adClaimAll?: number; dailyLimit: Record<number, number> }
export const Stamina = message<Stamina>('game.Stamina', 'stamina int32 1, nextFullAt int64 2, dailyBuy int32 3, dailyAd int32 4, adClaimAll int32 5, dailyLimit int32:int32 6');

/**
 * `reType` is a plain int32 here and in `ReqRevival`, so the compiler accepts any number; the code
 * that handles the request must deal with values it does not know.
 */
export interface StaminaRecover extends Named<'StaminaRecover'> { reType?: number }
export const StaminaRecover = message<StaminaRecover>('game.StaminaRecover', 'reType int32 1');

export interface StageMeritBox { merit?: number; boxId?: number; claimed?: boolean }
export const StageMeritBox = message<StageMeritBox>('game.StageMeritBox', 'merit int32 1, boxId int32 2, claimed bool 3');

export interface GiveItem extends Named<'GiveItem'> { items: Goods[] }
export const GiveItem = message<GiveItem>('game.GiveItem', 'items Goods[] 1');

export interface ReqGiftCode extends Named<'ReqGiftCode'> { codeList: string[] }
export const ReqGiftCode = message<ReqGiftCode>('game.ReqGiftCode', 'codeList string[] 1');

/**
 * `selectMap` is the one map in the schemas with string keys; the others use int32. JavaScript
 * objects hide the difference, since their keys are strings either way, but protobuf encodes a
 * string key with a length and an int32 key as a varint, so sender and receiver must agree on the
 * key type.
 */
export interface BoxOpenCnd extends Named<'BoxOpenCnd'> { boxId?: number; randCount?: number; selectMap: Record<string, number> }
export const BoxOpenCnd = message<BoxOpenCnd>('game.BoxOpenCnd', 'boxId int32 1, randCount int32 2, selectMap string:int32 3');

export interface EnterStage extends Named<'EnterStage'> { targetStage?: number; targetLvl?: number }
export const EnterStage = message<EnterStage>('game.EnterStage', 'targetStage int32 1, targetLvl int32 2');

/** The run that the player entered last, in any mode. */
export interface RunInfo { id?: number; mode?: string; stage?: number; isSettled?: boolean; revival?: number }
/**
 * The run entered last need not be open: check `isSettled` before treating it as one that can
 * still be continued or settled. There is one record for all modes, so `stage` must be read
 * together with `mode`.
 */
export const RunInfo = message<RunInfo>('game.RunInfo', 'id int32 1, mode string 2, stage int32 3, isSettled bool 4, revival int32 5');

/**
 * The seeds are signed int32. A generator that yields unsigned values has to convert them first:
 * 3000000000 is above 2147483647, and `| 0` turns it into -1294967296. Both sides must then use
 * that same form, because a seeded generator gives another sequence for another seed.
 */
export interface StageInfo { maxStage?: number; maxLvl?: number; dropSeed?: number; monsterSeed?: number; boxStage?: number; unboxStage: number[]; getHeroIds: number[]; cleared?: number }
export const StageInfo = message<StageInfo>('game.StageInfo', 'maxStage int32 1, maxLvl int32 2, dropSeed int32 3, monsterSeed int32 4, boxStage int32 5, unboxStage int32[] 6, getHeroIds int32[] 7, cleared int32 8');

/**
 * `dropItems` is a list, not a map, so one item id may occur twice and has to be summed: 2 and 3
 * of item 5 make 5. An absent `lost` or `getHero` is undefined and thus reads as false in a
 * condition.
 */
export interface FightResult extends Named<'FightResult'> { stage?: number; lvl?: number; killNum?: number; bossDrop?: number; seniorDrop?: number; monsterTotal?: number; dropItems: Goods[]; getHero?: boolean; bossNum?: number; seniorNum?: number; seniorDropIndex?: number; lost?: boolean }
export const FightResult = message<FightResult>('game.FightResult', 'stage int32 1, lvl int32 2, killNum int32 3, bossDrop int32 4, seniorDrop int32 5, monsterTotal int32 6, dropItems Goods[] 7, getHero bool 8, bossNum int32 9, seniorNum int32 10, seniorDropIndex int32 11, lost bool 12');

export interface ReqRevival extends Named<'ReqRevival'> { reType?: number }
export const ReqRevival = message<ReqRevival>('game.ReqRevival', 'reType int32 1');

export interface Sweep extends Named<'Sweep'> { stage?: number; times?: number }
export const Sweep = message<Sweep>('game.Sweep', 'stage int32 1, times int32 2');

export interface RecordDailyAdOpt extends Named<'RecordDailyAdOpt'> { oType?: number; v?: number }
export const RecordDailyAdOpt = message<RecordDailyAdOpt>('game.RecordDailyAdOpt', 'oType int32 1, v int32 2');

/**
 * `termOfDiff` is a list of lists, built with `TermList`. Its entries keep their order on the
 * wire, so a position in it stays meaningful to the reader.
 */
export interface DailyChallenge { todayStage?: number; todayLvl?: number; dropSeed?: number; monsterSeed?: number; monsterOut?: number; difficulty?: number; termOfDiff: TermList[]; endTime?: number; unboxMark: number[]; challenge?: number }
export const DailyChallenge = message<DailyChallenge>('game.DailyChallenge', 'todayStage int32 1, todayLvl int32 2, dropSeed int32 3, monsterSeed int32 4, monsterOut int32 5, difficulty int32 6, termOfDiff TermList[] 7, endTime int64 8, unboxMark int32[] 9, challenge int32 10');

/**
 * A wrapper that exists because protobuf cannot nest one repeated field directly in another. The
 * lists [1, 2] and [3] travel as two messages, `{ termId: [1, 2] }` and `{ termId: [3] }`. An
 * empty inner list still takes up an entry, so the entries after it keep their positions.
 */
export interface TermList { termId: number[] }
export const TermList = message<TermList>('game.TermList', 'termId int32[] 1');

export interface DailyChallengeDiff extends Named<'DailyChallengeDiff'> { diff?: number }
export const DailyChallengeDiff = message<DailyChallengeDiff>('game.DailyChallengeDiff', 'diff int32 1');

export interface DailyChallengeReward extends Named<'DailyChallengeReward'> { rewardIdx?: number }
export const DailyChallengeReward = message<DailyChallengeReward>('game.DailyChallengeReward', 'rewardIdx int32 1');

export interface ClearChallenge { challenge?: number; maxStage?: number; star?: number; endTime?: number; monsterSeed?: number }
export const ClearChallenge = message<ClearChallenge>('game.ClearChallenge', 'challenge int32 1, maxStage int32 2, star int32 3, endTime int64 4, monsterSeed int32 5');

/**
 * Separate from `FightResult` on the wire too: field 2 is `rounds` here and `lvl` there, and the
 * drops are field 5 here and 7 there. Decoding one as the other would not give the right values.
 */
export interface ClearResult extends Named<'ClearResult'> { stage?: number; rounds?: number; killNum?: number; monsterTotal?: number; dropItems: Goods[] }
export const ClearResult = message<ClearResult>('game.ClearResult', 'stage int32 1, rounds int32 2, killNum int32 3, monsterTotal int32 4, dropItems Goods[] 5');

/**
 * `claimed` is a number here, but a boolean in `StageMeritBox` and `ChapterGift` and a list in
 * `MyRankedMatch`. Code that checks for a claimed reward cannot be shared between them without a
 * conversion.
 */
export interface EndlessTower { lvl?: number; voucher?: number; nextFullAt?: number; claimed?: number }
export const EndlessTower = message<EndlessTower>('game.EndlessTower', 'lvl int32 1, voucher int32 2, nextFullAt int64 3, claimed int32 4');

export interface ReqTower extends Named<'ReqTower'> { stageId?: number; boxId?: number }
export const ReqTower = message<ReqTower>('game.ReqTower', 'stageId int32 1, boxId int32 2');

/**
 * `msg` is a number here, unlike the text of the same name in `BaseRes`.
 */
export interface ReqTowerSettle extends Named<'ReqTowerSettle'> { msg?: number; killNum?: number }
export const ReqTowerSettle = message<ReqTowerSettle>('game.ReqTowerSettle', 'msg int32 1, killNum int32 2');

/** A request carries either the step or the flags. */
export interface GuideRecord { clientStep?: number; step?: number; subStep?: number; clientJson?: string; newPlayerMaxStep?: number }
/**
 * Because a message fills only one part, the receiver must leave the other part as it is when its
 * fields are undefined; copying the whole object over the stored one would erase it. `clientJson`
 * is just a string to protobuf: it has to be parsed separately, and parsing can fail.
 */
export const GuideRecord = message<GuideRecord>('game.GuideRecord', 'clientStep int32 1, step int32 2, subStep int32 3, clientJson string 4, newPlayerMaxStep int32 5');

export interface ReqNewPlayerMax extends Named<'ReqNewPlayerMax'> { maxStep?: number }
export const ReqNewPlayerMax = message<ReqNewPlayerMax>('game.ReqNewPlayerMax', 'maxStep int32 1');

/** Idle rewards; empty as a request. */
export interface AfkResult { sweep?: number; maxStage?: number; claimAt?: number; rewardItems: Goods[] }
/**
 * `rewardItems` is required by the type, so even the empty request is written as `{ rewardItems:
 * [] }`. An empty list adds no bytes in protobuf, so the request stays empty on the wire.
 */
export const AfkResult = message<AfkResult>('game.AfkResult', 'sweep int32 1, maxStage int32 2, claimAt int64 3, rewardItems Goods[] 4');

/**
 * There is no id for a single copy, so `heroId` is the key: a second record with the same `heroId`
 * describes the same hero, not another one.
 */
export interface Hero { heroId?: number; level?: number; star?: number }
export const Hero = message<Hero>('game.Hero', 'heroId int32 1, level int32 2, star int32 3');

/** Heroes that are not listed stay as they are. */
export interface HeroList { list: Hero[] }
/**
 * Merge by `heroId`. If the client holds heroes 101 and 102 and the list contains only 102 at
 * level 6, then 101 keeps its level. An empty list changes nothing; it does not mean that the
 * player has no heroes.
 */
export const HeroList = message<HeroList>('game.HeroList', 'list Hero[] 1');

export interface ReqHeroLevelUp extends Named<'ReqHeroLevelUp'> { heroId?: number }
export const ReqHeroLevelUp = message<ReqHeroLevelUp>('game.ReqHeroLevelUp', 'heroId int32 1');

/**
 * Each site names its own `teamId`, so one flat list can hold the sites of several teams. To find
 * a site, compare `teamId` and `index` together, as `index` alone does not say which team is
 * meant.
 */
export interface TeamSite { index?: number; heroId?: number; unlock?: boolean; teamId?: number }
export const TeamSite = message<TeamSite>('game.TeamSite', 'index int32 1, heroId int32 2, unlock bool 3, teamId int32 4');

export interface TeamInfo { list: TeamSite[] }
export const TeamInfo = message<TeamInfo>('game.TeamInfo', 'list TeamSite[] 1');

/**
 * The fields resemble `TeamSite`, but the numbers differ: `index` is field 2 here and 1 there,
 * `heroId` 3 here and 2 there. Bytes of a `TeamSite` read as this message would put the index into
 * `opt` without any decoding error.
 */
export interface ReqPosChange extends Named<'ReqPosChange'> { opt?: number; index?: number; heroId?: number; teamId?: number }
export const ReqPosChange = message<ReqPosChange>('game.ReqPosChange', 'opt int32 1, index int32 2, heroId int32 3, teamId int32 4');

/**
 * Reuses `TeamSite`, the type that replies use in `TeamInfo`, so a change to that type affects
 * this request as well.
 */
export interface ReqTeamAuto extends Named<'ReqTeamAuto'> { siteList: TeamSite[] }
export const ReqTeamAuto = message<ReqTeamAuto>('game.ReqTeamAuto', 'siteList TeamSite[] 1');

export interface ReqGacha extends Named<'ReqGacha'> { poolId?: number; gacha?: boolean; isAdRefresh?: boolean }
export const ReqGacha = message<ReqGacha>('game.ReqGacha', 'poolId int32 1, gacha bool 2, isAdRefresh bool 3');

/**
 * `time` is an int32, unlike moments such as `refreshAt`, which are int64. A timestamp in
 * milliseconds does not fit here.
 */
export interface ReqRecruit extends Named<'ReqRecruit'> { poolId?: number; time?: number }
export const ReqRecruit = message<ReqRecruit>('game.ReqRecruit', 'poolId int32 1, time int32 2');

/** The tavern's offer. */
export interface RespGacha { poolId?: number; stage?: number; recruitCount?: number; lockQuality?: number; stageCount?: number; heroPoolIdList: number[]; siteRecruit: number[]; sitePiece: number[]; refreshAt?: number; remainAdRefresh?: number; multiple?: number }
/**
 * Field 43 in `BaseData`, right after `gachaTemp` at 42. When a reply has both, the client deals
 * with the finished offer first and then takes this one as the current offer.
 */
export const RespGacha = message<RespGacha>('game.RespGacha', 'poolId int32 1, stage int32 2, recruitCount int32 3, lockQuality int32 4, stageCount int32 5, heroPoolIdList int32[] 6, siteRecruit int32[] 7, sitePiece int32[] 8, refreshAt int64 9, remainAdRefresh int32 10, multiple int32 11');

/** The offer that a recruit has just finished. */
export interface GachaTemp { poolId?: number; stage?: number; recruitCount?: number; lockQuality?: number; stageCount?: number; heroPoolIdList: number[]; siteRecruit: number[]; sitePiece: number[]; refreshAt?: number; remainAdRefresh?: number; multiple?: number }
/**
 * Field for field and number for number the same as `RespGacha`, so TypeScript accepts either for
 * the other and the bytes do not tell them apart; only the field of `BaseData` does. A new field
 * that both offers need has to be added to both with the same number.
 */
export const GachaTemp = message<GachaTemp>('game.GachaTemp', 'poolId int32 1, stage int32 2, recruitCount int32 3, lockQuality int32 4, stageCount int32 5, heroPoolIdList int32[] 6, siteRecruit int32[] 7, sitePiece int32[] 8, refreshAt int64 9, remainAdRefresh int32 10, multiple int32 11');

/** The highest talent learned in each chain; empty as a request. */
export interface TrainingInfo { normal?: number; special?: number }
/**
 * One number per chain is enough because the highest talent stands for those before it in that
 * chain. Both fields are optional, so `{}` is a valid request.
 */
export const TrainingInfo = message<TrainingInfo>('game.TrainingInfo', 'normal int32 1, special int32 2');

export interface ReqTrainUp extends Named<'ReqTrainUp'> { t?: number }
export const ReqTrainUp = message<ReqTrainUp>('game.ReqTrainUp', 't int32 1');

export interface EquipmentAttributes { type?: number; value?: number }
export const EquipmentAttributes = message<EquipmentAttributes>('game.EquipmentAttributes', 'type int32 1, value int32 2');

/**
 * `entityId` identifies one piece and `itemId` its kind, so two pieces may share an `itemId` and
 * still differ in `attributes`. `lock` and `isEquip` are int32, not booleans: `=== true` cannot
 * match them, so compare with a number.
 */
export interface EquipmentItem { entityId?: number; itemId?: number; mainValue?: number; attributes: EquipmentAttributes[]; identification?: number; lock?: number; isEquip?: number }
export const EquipmentItem = message<EquipmentItem>('game.EquipmentItem', 'entityId int32 1, itemId int32 2, mainValue int32 3, attributes EquipmentAttributes[] 4, identification int32 5, lock int32 6, isEquip int32 7');

/** Pieces that are not listed stay as they are. */
export interface EquipmentBag { num?: number; items: EquipmentItem[] }
/**
 * Merge by `entityId`. A piece missing from `items` is unchanged, so its absence cannot signal
 * that it is gone; removals travel in `DelEquipList`. This differs from `BagAll`, where a count of
 * 0 does that job.
 */
export const EquipmentBag = message<EquipmentBag>('game.EquipmentBag', 'num int32 1, items EquipmentItem[] 2');

/**
 * Field 51 of `BaseData`, applied after `equipmentBag` at 50. A piece that appears in both within
 * one reply is therefore stored first and then removed, and ends up deleted.
 */
export interface DelEquipList { entityList: number[] }
export const DelEquipList = message<DelEquipList>('game.DelEquipList', 'entityList int32[] 1');

/** Pieces that went to the mail because the bag was full. */
export interface NoticePutEmailList { list: Goods[] }
/**
 * The entries are `Goods`, with an item id and a count but no `entityId`. They cannot be matched
 * to pieces in the bag and must not be added to it; they only say what was sent by mail.
 */
export const NoticePutEmailList = message<NoticePutEmailList>('game.NoticePutEmailList', 'list Goods[] 1');

export interface ReqPartChange extends Named<'ReqPartChange'> { opt?: number; index?: number; entityId?: number }
export const ReqPartChange = message<ReqPartChange>('game.ReqPartChange', 'opt int32 1, index int32 2, entityId int32 3');

/**
 * A map holds one value per key, so a key cannot be given two changes in one request. The same
 * value may still stand under two keys, which the type does not rule out.
 */
export interface ReqChangeAll extends Named<'ReqChangeAll'> { changeMap: Record<number, number> }
export const ReqChangeAll = message<ReqChangeAll>('game.ReqChangeAll', 'changeMap int32:int32 1');

export interface ReqLock extends Named<'ReqLock'> { entityId?: number }
export const ReqLock = message<ReqLock>('game.ReqLock', 'entityId int32 1');

export interface ReqIdentification extends Named<'ReqIdentification'> { entityId?: number }
export const ReqIdentification = message<ReqIdentification>('game.ReqIdentification', 'entityId int32 1');

/** Dismantles all pieces up to a quality and a level, in one slot. Slot 0 is the weapon; an absent slot means any. */
export interface ReqCutUp extends Named<'ReqCutUp'> { quality?: number; lvl?: number; type?: number }
/**
 * Absent and 0 must stay apart in `type`: 0 dismantles weapons only, while undefined takes pieces
 * from any slot. A test like `!type`, or a default like `type || undefined`, would turn a request
 * for weapons into one for all slots. The 0 also has to be written to the wire, since protobuf
 * omits zero values from fields without explicit presence.
 */
export const ReqCutUp = message<ReqCutUp>('game.ReqCutUp', 'quality int32 1, lvl int32 2, type int32 3');

/**
 * Despite its singular name, `entityId` is a list here, whereas it is one number in `ReqLock` and
 * `ReqIdentification`.
 */
export interface ReqCutSingle extends Named<'ReqCutSingle'> { entityId: number[] }
export const ReqCutSingle = message<ReqCutSingle>('game.ReqCutSingle', 'entityId int32[] 1');

export interface ReqAddBag extends Named<'ReqAddBag'> { num?: number }
export const ReqAddBag = message<ReqAddBag>('game.ReqAddBag', 'num int32 1');

export interface MythicalBeast { beastId?: number; lvl?: number }
export const MythicalBeast = message<MythicalBeast>('game.MythicalBeast', 'beastId int32 1, lvl int32 2');

export interface BeastList { list: MythicalBeast[] }
export const BeastList = message<BeastList>('game.BeastList', 'list MythicalBeast[] 1');

export interface Altar { lvl?: number; stage?: number; site: number[] }
export const Altar = message<Altar>('game.Altar', 'lvl int32 1, stage int32 2, site int32[] 3');

export interface Summon { total?: number; count1?: number; count2?: number; result: Goods[]; miniGift?: number }
export const Summon = message<Summon>('game.Summon', 'total int32 1, count1 int32 2, count2 int32 3, result Goods[] 4, miniGift int32 5');

export interface BeastSynthesis extends Named<'BeastSynthesis'> { beastId?: number }
export const BeastSynthesis = message<BeastSynthesis>('game.BeastSynthesis', 'beastId int32 1');

export interface BeastSummon extends Named<'BeastSummon'> { summonType?: number }
export const BeastSummon = message<BeastSummon>('game.BeastSummon', 'summonType int32 1');

/**
 * Beasts and positions are two separate lists, so nothing in the schema forces them to the same
 * length. Protobuf keeps the order within each list.
 */
export interface AltarSiteOpt extends Named<'AltarSiteOpt'> { beastId: number[]; position: number[] }
export const AltarSiteOpt = message<AltarSiteOpt>('game.AltarSiteOpt', 'beastId int32[] 1, position int32[] 2');

export interface Adventure { lvl?: number; exp?: number; dailyAd?: number }
export const Adventure = message<Adventure>('game.Adventure', 'lvl int32 1, exp int64 2, dailyAd int32 3');

/**
 * The entry has two identifiers, `id` and `adventureId`, both int32, so the compiler does not
 * notice when one is used for the other.
 */
export interface AdventureInfo { id?: number; adventureId?: number; heros: number[]; endTime?: number }
export const AdventureInfo = message<AdventureInfo>('game.AdventureInfo', 'id int32 1, adventureId int32 2, heros int32[] 3, endTime int64 4');

/**
 * Field 64 of `BaseData`, between `adventure` at 63 and the bare number `adventureId` at 65. The
 * list is thus already up to date when the client applies that number.
 */
export interface AdventureList { list: AdventureInfo[] }
export const AdventureList = message<AdventureList>('game.AdventureList', 'list AdventureInfo[] 1');

export interface ReqAdventure extends Named<'ReqAdventure'> { id?: number; heros: number[]; itemId?: number }
export const ReqAdventure = message<ReqAdventure>('game.ReqAdventure', 'id int32 1, heros int32[] 2, itemId int32 3');

/**
 * The capitals in `Id` and `Star` belong to the names. Helpers that read `id`, as in `Goods`, do
 * not work on this type or on `TitleInfo`.
 */
export interface FashionInfo { Id?: number; Star?: number }
export const FashionInfo = message<FashionInfo>('game.FashionInfo', 'Id int32 1, Star int32 2');

export interface FashionList { list: FashionInfo[] }
export const FashionList = message<FashionList>('game.FashionList', 'list FashionInfo[] 1');

/**
 * The three lists are separate fields, so a fourth would need a new field and number; an index
 * cannot simply run past 3.
 */
export interface FashionSkill { skill1: number[]; skill2: number[]; skill3: number[] }
export const FashionSkill = message<FashionSkill>('game.FashionSkill', 'skill1 int32[] 1, skill2 int32[] 2, skill3 int32[] 3');

/** An absent field leaves the client's value unchanged. */
export interface FashionData { UpFashionId?: number; allList?: FashionList; skills?: FashionSkill }
/**
 * `allList` and `skills` are messages around lists because a bare list cannot be absent in
 * protobuf. Undefined means "keep what you have", while `{ list: [] }` is present and replaces the
 * stored list with an empty one. Turning `allList` into a plain list would lose that distinction.
 */
export const FashionData = message<FashionData>('game.FashionData', 'UpFashionId int32 1, allList FashionList 2, skills FashionSkill 3');

export interface ReqFashionId extends Named<'ReqFashionId'> { fashionId?: number }
export const ReqFashionId = message<ReqFashionId>('game.ReqFashionId', 'fashionId int32 1');

export interface ReqFashionSkillUp extends Named<'ReqFashionSkillUp'> { SlotId?: number; SkillId?: number }
export const ReqFashionSkillUp = message<ReqFashionSkillUp>('game.ReqFashionSkillUp', 'SlotId int32 1, SkillId int32 2');

export interface TitleInfo { Id?: number; ExpireAt?: number }
export const TitleInfo = message<TitleInfo>('game.TitleInfo', 'Id int32 1, ExpireAt int64 2');

export interface TitleList { list: TitleInfo[] }
export const TitleList = message<TitleList>('game.TitleList', 'list TitleInfo[] 1');

/** An absent field leaves the client's value unchanged. */
export interface Title { dressId?: number; titles?: TitleList }
/**
 * As in `FashionData`, the wrapper `TitleList` keeps "not sent" apart from "no titles". `dressId`
 * needs the same care: 0 is a value that was sent, and a truthiness test would skip it.
 */
export const Title = message<Title>('game.Title', 'dressId int32 1, titles TitleList 2');

/**
 * Used for both `dailyTask` and `weekTask` in `BaseData`. Nothing inside the message says which
 * one it is, so that has to be taken from the field it arrived in, 80 or 81.
 */
export interface OftenTask { taskRecord: Record<number, number>; taskReward: number[]; markList: number[]; point?: number }
export const OftenTask = message<OftenTask>('game.OftenTask', 'taskRecord int32:int64 1, taskReward int32[] 2, markList int32[] 3, point int32 4');

export interface ReqOFReward extends Named<'ReqOFReward'> { oType?: number; num?: number }
export const ReqOFReward = message<ReqOFReward>('game.ReqOFReward', 'oType int32 1, num int32 2');

/**
 * `recordValue` is an int32, while the totals in `taskRecord` are int64. A stored total can
 * therefore exceed 2147483647, but a single request cannot report that much.
 */
export interface ReqTaskRecord extends Named<'ReqTaskRecord'> { recordType?: number; recordValue?: number }
export const ReqTaskRecord = message<ReqTaskRecord>('game.ReqTaskRecord', 'recordType int32 1, recordValue int32 2');

/**
 * The first four fields match `OftenTask` in name, type and number. As `endTime` is optional,
 * TypeScript accepts an `OftenTask` here too, and `endTime` is then undefined.
 */
export interface SevenDayTask { taskRecord: Record<number, number>; taskReward: number[]; markList: number[]; point?: number; endTime?: number }
export const SevenDayTask = message<SevenDayTask>('game.SevenDayTask', 'taskRecord int32:int64 1, taskReward int32[] 2, markList int32[] 3, point int32 4, endTime int64 5');

/**
 * `claimedDay` is a list of days here, but a single number in `ActOfSign`.
 */
export interface SevenSign { day?: number; claimedDay: number[] }
export const SevenSign = message<SevenSign>('game.SevenSign', 'day int32 1, claimedDay int32[] 2');

export interface ReqSevenSign extends Named<'ReqSevenSign'> { day?: number }
export const ReqSevenSign = message<ReqSevenSign>('game.ReqSevenSign', 'day int32 1');

export interface ReqChat extends Named<'ReqChat'> { content?: string; channel?: number }
export const ReqChat = message<ReqChat>('game.ReqChat', 'content string 1, channel int32 2');

/**
 * The sender's name, avatar and title are part of the message, so a client can show the line
 * without looking the player up by `suid`.
 */
export interface MsgOfChat { suid?: number; name?: string; content?: string; timestamp?: number; avatar?: number; title?: number }
export const MsgOfChat = message<MsgOfChat>('game.MsgOfChat', 'suid int64 1, name string 2, content string 3, timestamp int64 4, avatar int32 5, title int32 6');

export interface ChatList { list: MsgOfChat[] }
export const ChatList = message<ChatList>('game.ChatList', 'list MsgOfChat[] 1');

/**
 * There is no finished text, only a `marqueeId` and strings to go with it. The order of `argStr`
 * matters, since the strings carry no names of their own.
 */
export interface MsgOfMarquee { marqueeId?: number; suid?: number; argStr: string[]; timestamp?: number }
export const MsgOfMarquee = message<MsgOfMarquee>('game.MsgOfMarquee', 'marqueeId int32 1, suid int64 2, argStr string[] 3, timestamp int64 4');

export interface MarqueeList { list: MsgOfMarquee[] }
export const MarqueeList = message<MarqueeList>('game.MarqueeList', 'list MsgOfMarquee[] 1');

export interface EmailCnd extends Named<'EmailCnd'> { page?: number; pageSize?: number }
export const EmailCnd = message<EmailCnd>('game.EmailCnd', 'page int32 1, pageSize int32 2');

/**
 * `id` is an int64, so a mail cannot in general be named with `ReqId`, whose id is int32;
 * `EmailIds` has the matching type.
 */
export interface Email { id?: number; status?: number; title?: string; content?: string; items: Goods[]; createTime?: number; expire?: number }
export const Email = message<Email>('game.Email', 'id int64 1, status int32 2, title string 3, content string 4, items Goods[] 5, createTime int64 6, expire int64 7');

export interface EmailList { list: Email[] }
export const EmailList = message<EmailList>('game.EmailList', 'list Email[] 1');

/** Mails to read, claim or delete; the reply lists those that changed. */
export interface EmailIds { ids: number[]; isAll?: boolean }
/**
 * `ids` is required even when `isAll` is set, so such a request is `{ ids: [], isAll: true }`. In
 * a reply, only the listed mails changed: after a request for mails 1, 2 and 3, a reply with 1 and
 * 3 leaves mail 2 as it was.
 */
export const EmailIds = message<EmailIds>('game.EmailIds', 'ids int64[] 1, isAll bool 2');

export interface ReqRankList extends Named<'ReqRankList'> { type?: number; page?: number; size?: number }
export const ReqRankList = message<ReqRankList>('game.ReqRankList', 'type int32 1, page int32 2, size int32 3');

export interface ReqRankReward extends Named<'ReqRankReward'> { type?: number; target?: number }
export const ReqRankReward = message<ReqRankReward>('game.ReqRankReward', 'type int32 1, target int32 2');

/**
 * `rank` and `ranked` are two different fields that are easily confused; both are int32, so the
 * compiler does not catch a mix-up.
 */
export interface RankUser { rank?: number; suid?: number; nickName?: string; score?: number; ranked?: number; avatar?: number; title?: number }
export const RankUser = message<RankUser>('game.RankUser', 'rank int32 1, suid int64 2, nickName string 3, score int64 4, ranked int32 5, avatar int32 6, title int32 7');

/**
 * `my` and `myScore` stand beside the list, so the player's own result can be sent even when
 * `list` does not contain the player.
 */
export interface RankObj { list: RankUser[]; claimedList: number[]; my?: number; myScore?: number }
export const RankObj = message<RankObj>('game.RankObj', 'list RankUser[] 1, claimedList int32[] 2, my int32 3, myScore int64 4');

export interface RankPermanent { rank: Record<number, RankObj> }
export const RankPermanent = message<RankPermanent>('game.RankPermanent', 'rank int32:RankObj 1');

export interface RankFirstReachUser { target?: number; suid?: number; nickName?: string; timestamp?: number; avatar?: number; title?: number }
export const RankFirstReachUser = message<RankFirstReachUser>('game.RankFirstReachUser', 'target int32 1, suid int64 2, nickName string 3, timestamp int64 4, avatar int32 5, title int32 6');

/**
 * This wrapper is needed because a protobuf map cannot have a repeated field as its value.
 * `RankFirstReachMap` therefore maps a number to this message, and the users are found at
 * `map[key].list`.
 */
export interface RankFirstReach { list: RankFirstReachUser[] }
export const RankFirstReach = message<RankFirstReach>('game.RankFirstReach', 'list RankFirstReachUser[] 1');

export interface RankFirstReachMap { map: Record<number, RankFirstReach> }
export const RankFirstReachMap = message<RankFirstReachMap>('game.RankFirstReachMap', 'map int32:RankFirstReach 1');

/**
 * The values are plain int64 numbers, not messages. A missing key gives undefined, which is not
 * the same as a score of 0.
 */
export interface RedOfRankTop1Score { map: Record<number, number> }
export const RedOfRankTop1Score = message<RedOfRankTop1Score>('game.RedOfRankTop1Score', 'map int32:int64 1');

export interface ReqRankedMatch extends Named<'ReqRankedMatch'> { isAll?: boolean; needMyRank?: boolean; page?: number; pageSize?: number }
export const ReqRankedMatch = message<ReqRankedMatch>('game.ReqRankedMatch', 'isAll bool 1, needMyRank bool 2, page int32 3, pageSize int32 4');

export type ReqRankedMatchEnter = object;
export const ReqRankedMatchEnter = message<ReqRankedMatchEnter>('game.ReqRankedMatchEnter', '');

export interface ReqRankedMatchResult extends Named<'ReqRankedMatchResult'> { damage?: number; dropItems: Goods[] }
export const ReqRankedMatchResult = message<ReqRankedMatchResult>('game.ReqRankedMatchResult', 'damage int64 1, dropItems Goods[] 2');

export interface ReqRankedMatchReward extends Named<'ReqRankedMatchReward'> { type?: number }
export const ReqRankedMatchReward = message<ReqRankedMatchReward>('game.ReqRankedMatchReward', 'type int32 1');

/**
 * TypeScript accepts this type and `RankUser` for each other, but the field numbers differ: `suid`
 * is 1 here and 2 there, `score` 2 and 4, `rank` 3 and 1. Objects may be shared between display
 * functions; encoded bytes may not be exchanged.
 */
export interface RankedMatchUser { suid?: number; score?: number; rank?: number; nickName?: string; avatar?: number; title?: number }
export const RankedMatchUser = message<RankedMatchUser>('game.RankedMatchUser', 'suid int64 1, score int64 2, rank int32 3, nickName string 4, avatar int32 5, title int32 6');

export interface RankedMatch { list: RankedMatchUser[] }
export const RankedMatch = message<RankedMatch>('game.RankedMatch', 'list RankedMatchUser[] 1');

export interface MyRankedMatch { enterCount?: number; ranked?: number; maxRanked?: number; claimed: number[]; lastRanked?: number; lastRank?: number; lastWeekReward?: boolean; score?: number; maxScore?: number; battleKey?: number }
export const MyRankedMatch = message<MyRankedMatch>('game.MyRankedMatch', 'enterCount int32 1, ranked int32 2, maxRanked int32 3, claimed int32[] 4, lastRanked int32 5, lastRank int32 6, lastWeekReward bool 7, score int64 8, maxScore int64 9, battleKey int32 10');

/**
 * Field 93 of `BaseData`, ahead of `myRankedMatch` at 94 and `rankedMatch` at 95, so the client
 * knows the season and round before it applies the results that belong to them.
 */
export interface RankedMatchSeason { season?: number; round?: number; roundStart?: number; roundEnd?: number; seasonStart?: number; seasonEnd?: number; serverOpen?: number }
export const RankedMatchSeason = message<RankedMatchSeason>('game.RankedMatchSeason', 'season int32 1, round int32 2, roundStart int64 3, roundEnd int64 4, seasonStart int64 5, seasonEnd int64 6, serverOpen int64 7');

/**
 * `num` is an int64 here, but an int32 in `ReqActShop`.
 */
export interface ShopBuy extends Named<'ShopBuy'> { itemId?: number; isAd?: boolean; num?: number; actId?: number }
export const ShopBuy = message<ShopBuy>('game.ShopBuy', 'itemId int32 1, isAd bool 2, num int64 3, actId int32 4');

/** An order; `instance` identifies a limited gift. */
export interface Purchase { sn?: string; instance?: number }
/**
 * `instance` is an int64 like the `id` of `GrowthGift` and `AltarGift`. A `shopItemId` would not
 * do, because several gifts may share one.
 */
export const Purchase = message<Purchase>('game.Purchase', 'sn string 1, instance int64 2');

/**
 * Easily confused with `ReqChargeReward`, and the wire does not help: both have two int32 fields
 * numbered 1 and 2. `shopItemId` 3 with `boxDay` 2 gives the bytes 08 03 10 02, exactly what
 * `taskId` 3 with `tType` 2 gives.
 */
export interface ChargeReward extends Named<'ChargeReward'> { shopItemId?: number; boxDay?: number }
export const ChargeReward = message<ChargeReward>('game.ChargeReward', 'shopItemId int32 1, boxDay int32 2');

export interface ReqChargeReward extends Named<'ReqChargeReward'> { taskId?: number; tType?: number }
export const ReqChargeReward = message<ReqChargeReward>('game.ReqChargeReward', 'taskId int32 1, tType int32 2');

export interface ReqFundReward extends Named<'ReqFundReward'> { fundType?: number; freeOrPaid?: number; maxTaskId?: number }
export const ReqFundReward = message<ReqFundReward>('game.ReqFundReward', 'fundType int32 1, freeOrPaid int32 2, maxTaskId int32 3');

/**
 * An id without an entry in `buyCount` reads as undefined, although the type promises a number.
 * Use `?? 0` before calculating, as undefined + 1 is NaN.
 */
export interface ShopRecord { endTime?: number; buyCount: Record<number, number> }
export const ShopRecord = message<ShopRecord>('game.ShopRecord', 'endTime int64 1, buyCount int32:int32 2');

export interface ShopAll { shopRecord: Record<number, ShopRecord> }
export const ShopAll = message<ShopAll>('game.ShopAll', 'shopRecord int32:ShopRecord 1');

export interface MonthlyCard { normalEndTime?: number; superEndTime?: number }
export const MonthlyCard = message<MonthlyCard>('game.MonthlyCard', 'normalEndTime int64 1, superEndTime int64 2');

/**
 * `claim1` is a list while `claim2` and `claim3` are booleans, so the three cannot be handled in
 * one loop. An empty `claim1` is still truthy; check its length or contents.
 */
export interface FirstCharge { firstAt?: number; claim1: number[]; claim2?: boolean; claim3?: boolean; chargeAmount: Record<number, number> }
export const FirstCharge = message<FirstCharge>('game.FirstCharge', 'firstAt int64 1, claim1 int32[] 2, claim2 bool 3, claim3 bool 4, chargeAmount int32:int64 5');

/**
 * Holds a complete `FirstCharge` for each key, so a new field in that type appears here as well.
 */
export interface FirstChargeAdvanced { mapOfKind: Record<number, FirstCharge> }
export const FirstChargeAdvanced = message<FirstChargeAdvanced>('game.FirstChargeAdvanced', 'mapOfKind int32:FirstCharge 1');

/**
 * `id` identifies this one gift, `shopItemId` the article behind it. The type serves both
 * `GrowthGiftList` and `AdvancedGrowthGiftList`, and has no field that says which list an entry
 * came from.
 */
export interface GrowthGift { id?: number; shopItemId?: number; heroId?: number; expireAt?: number; isCharge?: boolean }
export const GrowthGift = message<GrowthGift>('game.GrowthGift', 'id int64 1, shopItemId int32 2, heroId int32 3, expireAt int64 4, isCharge bool 5');

export interface GrowthGiftList { list: GrowthGift[] }
export const GrowthGiftList = message<GrowthGiftList>('game.GrowthGiftList', 'list GrowthGift[] 1');

export interface AdvancedGrowthGiftList { list: GrowthGift[] }
export const AdvancedGrowthGiftList = message<AdvancedGrowthGiftList>('game.AdvancedGrowthGiftList', 'list GrowthGift[] 1');

/**
 * Has the same fields and numbers as `GrowthGift`, so neither the compiler nor the bytes reveal a
 * mix-up. Keep track of the list that an entry came from.
 */
export interface AltarGift { id?: number; shopItemId?: number; heroId?: number; expireAt?: number; isCharge?: boolean }
export const AltarGift = message<AltarGift>('game.AltarGift', 'id int64 1, shopItemId int32 2, heroId int32 3, expireAt int64 4, isCharge bool 5');

export interface AltarGiftList { list: AltarGift[] }
export const AltarGiftList = message<AltarGiftList>('game.AltarGiftList', 'list AltarGift[] 1');

/**
 * Has no `id` of its own, unlike `GrowthGift`, so `shopItemId` is what identifies an entry.
 */
export interface ChapterGift { shopItemId?: number; claimed?: boolean }
export const ChapterGift = message<ChapterGift>('game.ChapterGift', 'shopItemId int32 1, claimed bool 2');

export interface ChapterGiftList { list: ChapterGift[] }
export const ChapterGiftList = message<ChapterGiftList>('game.ChapterGiftList', 'list ChapterGift[] 1');

/**
 * `DailyGift` and `WeeklyGift` have the same fields with the same numbers, so one helper can serve
 * all three. The compiler will not notice a swap; what tells them apart in a reply is the field of
 * `BaseData`: 109, 110 or 111.
 */
export interface StarterGift { endTime?: number; round?: number; record: Record<number, number> }
export const StarterGift = message<StarterGift>('game.StarterGift', 'endTime int64 1, round int32 2, record int32:int32 3');

export interface DailyGift { endTime?: number; round?: number; record: Record<number, number> }
export const DailyGift = message<DailyGift>('game.DailyGift', 'endTime int64 1, round int32 2, record int32:int32 3');

export interface WeeklyGift { endTime?: number; round?: number; record: Record<number, number> }
export const WeeklyGift = message<WeeklyGift>('game.WeeklyGift', 'endTime int64 1, round int32 2, record int32:int32 3');

export interface DailyCharge { dayGift?: number; round?: number; day?: number; charge?: number; hisCharge: number[]; claimedList: number[]; endTime?: number }
export const DailyCharge = message<DailyCharge>('game.DailyCharge', 'dayGift int32 1, round int32 2, day int32 3, charge int32 4, hisCharge int32[] 5, claimedList int32[] 6, endTime int64 7');

export interface DrawSignIn { loginNum?: number; awardId?: number }
export const DrawSignIn = message<DrawSignIn>('game.DrawSignIn', 'loginNum int32 1, awardId int32 2');

/**
 * `reward` and `advanced` are separate lists, and the values of `record` are int64. `ActOfFund`
 * uses the name `advanced` too, but for a single number.
 */
export interface Fund { endTime?: number; round?: number; record: Record<number, number>; reward: number[]; advanced: number[]; isBuy?: boolean }
export const Fund = message<Fund>('game.Fund', 'endTime int64 1, round int32 2, record int32:int64 3, reward int32[] 4, advanced int32[] 5, isBuy bool 6');

/**
 * The field has the same name as its place in `BaseData`, so one fund is read as
 * `data.fundMap.fundMap[key]`.
 */
export interface FundMap { fundMap: Record<number, Fund> }
export const FundMap = message<FundMap>('game.FundMap', 'fundMap int32:Fund 1');

export interface ReqActivity extends Named<'ReqActivity'> { entityId?: number; id?: number }
export const ReqActivity = message<ReqActivity>('game.ReqActivity', 'entityId int32 1, id int32 2');

/**
 * Begins with the same two fields as `ReqActivity` and adds `num` as field 3. A protobuf reader
 * that expects `ReqActivity` would skip `num` as an unknown field, and the count would be lost
 * without an error.
 */
export interface ReqActShop extends Named<'ReqActShop'> { entityId?: number; id?: number; num?: number }
export const ReqActShop = message<ReqActShop>('game.ReqActShop', 'entityId int32 1, id int32 2, num int32 3');

export interface ReqActDraw extends Named<'ReqActDraw'> { entityId?: number; mainEntityId?: number; index?: number }
export const ReqActDraw = message<ReqActDraw>('game.ReqActDraw', 'entityId int32 1, mainEntityId int32 2, index int32 3');

export interface ActivityMap { map: Record<number, ActivityMain>; processItems?: ActProcessItems }
export const ActivityMap = message<ActivityMap>('game.ActivityMap', 'map int32:ActivityMain 1, processItems ActProcessItems 2');

/** Counts of items that the bag does not hold. */
export interface ActProcessItems { items: Record<number, number> }
/**
 * Keep these counts apart from the bag: they do not come with `bagAll`, so looking for them there
 * finds nothing.
 */
export const ActProcessItems = message<ActProcessItems>('game.ActProcessItems', 'items int32:int64 1');

export interface ActivityMain { configId?: number; startTime?: number; endTime?: number; group?: ActivityGroup }
export const ActivityMain = message<ActivityMain>('game.ActivityMain', 'configId int32 1, startTime int64 2, endTime int64 3, group ActivityGroup 4');

/**
 * Has one place for each kind of part, so an activity cannot hold two parts of the same kind. The
 * same nine types are also fields 121 to 129 of `BaseData`, so a part can be sent alone.
 * `activityMap` is field 120, so a part sent beside it in one reply is applied after it.
 */
export interface ActivityGroup { sign?: ActOfSign; shop?: ActOfShop; task?: ActOfTask; rank?: ActOfRank; progressRwd?: ActOfProgressRwd; gift?: ActOfGift; fund?: ActOfFund; danceDraw?: ActOfDanceDraw; draw?: ActOfDraw }
export const ActivityGroup = message<ActivityGroup>('game.ActivityGroup', 'sign ActOfSign 1, shop ActOfShop 2, task ActOfTask 3, rank ActOfRank 4, progressRwd ActOfProgressRwd 5, gift ActOfGift 6, fund ActOfFund 7, danceDraw ActOfDanceDraw 8, draw ActOfDraw 9');

/**
 * `entityId`, `startTime` and `endTime` are fields 1 to 3 in all nine kinds of part, so code that
 * needs just these can treat them alike.
 */
export interface ActOfSign { entityId?: number; startTime?: number; endTime?: number; day?: number; claimedDay?: number }
export const ActOfSign = message<ActOfSign>('game.ActOfSign', 'entityId int32 1, startTime int64 2, endTime int64 3, day int32 4, claimedDay int32 5');

export interface ActOfShop { entityId?: number; startTime?: number; endTime?: number; itemId?: number; exLog: Record<number, number> }
export const ActOfShop = message<ActOfShop>('game.ActOfShop', 'entityId int32 1, startTime int64 2, endTime int64 3, itemId int32 4, exLog int32:int32 5');

/**
 * Resembles `OftenTask`, but the three task fields are numbered 4 to 6 instead of 1 to 3, and the
 * points are called `score`, not `point`. Shared code has to map that name.
 */
export interface ActOfTask { entityId?: number; startTime?: number; endTime?: number; taskRecord: Record<number, number>; taskReward: number[]; markList: number[]; score?: number; itemId?: number }
export const ActOfTask = message<ActOfTask>('game.ActOfTask', 'entityId int32 1, startTime int64 2, endTime int64 3, taskRecord int32:int64 4, taskReward int32[] 5, markList int32[] 6, score int32 7, itemId int32 8');

/**
 * `settleTime` is separate from `endTime`, so do not take the end of the activity for the moment
 * of settlement.
 */
export interface ActOfRank { entityId?: number; startTime?: number; endTime?: number; settleTime?: number; list: RankUser[]; my?: number; myScore?: number }
export const ActOfRank = message<ActOfRank>('game.ActOfRank', 'entityId int32 1, startTime int64 2, endTime int64 3, settleTime int64 4, list RankUser[] 5, my int32 6, myScore int64 7');

/**
 * `cur` is an int64 here, but an int32 in `ActOfDraw`.
 */
export interface ActOfProgressRwd { entityId?: number; startTime?: number; endTime?: number; cur?: number; rwd: number[] }
export const ActOfProgressRwd = message<ActOfProgressRwd>('game.ActOfProgressRwd', 'entityId int32 1, startTime int64 2, endTime int64 3, cur int64 4, rwd int32[] 5');

export interface ActOfGift { entityId?: number; startTime?: number; endTime?: number; buyCount: Record<number, number> }
export const ActOfGift = message<ActOfGift>('game.ActOfGift', 'entityId int32 1, startTime int64 2, endTime int64 3, buyCount int32:int32 4');

/**
 * `free` and `advanced` are one number each, whereas `Fund` keeps lists in `reward` and
 * `advanced`. A check with `includes`, which works there, does not work here.
 */
export interface ActOfFund { entityId?: number; startTime?: number; endTime?: number; itemId?: number; free?: number; advanced?: number; isBuy?: boolean }
export const ActOfFund = message<ActOfFund>('game.ActOfFund', 'entityId int32 1, startTime int64 2, endTime int64 3, itemId int32 4, free int32 5, advanced int32 6, isBuy bool 7');

/**
 * `rwdIndex` is required and may be empty; an empty list is truthy, so test its length.
 */
export interface ActOfDanceDraw { entityId?: number; startTime?: number; endTime?: number; floors?: number; maxFloors?: number; superDraw?: number; itemId?: number; rwdIndex: number[] }
export const ActOfDanceDraw = message<ActOfDanceDraw>('game.ActOfDanceDraw', 'entityId int32 1, startTime int64 2, endTime int64 3, floors int32 4, maxFloors int32 5, superDraw int32 6, itemId int32 7, rwdIndex int32[] 8');

export interface ActOfDraw { entityId?: number; startTime?: number; endTime?: number; cur?: number; awardIndex: number[] }
export const ActOfDraw = message<ActOfDraw>('game.ActOfDraw', 'entityId int32 1, startTime int64 2, endTime int64 3, cur int32 4, awardIndex int32[] 5');

/**
 * Like the aliases below it, this type is only `object`: despite the name, TypeScript does not
 * treat it as an array, so it has no `length` and cannot be iterated without a cast.
 */
export type ArrInt = object;
export const ArrInt = message<ArrInt>('game.ArrInt', '');

export type ArrStr = object;
export const ArrStr = message<ArrStr>('game.ArrStr', '');

export type GoodArr = object;
export const GoodArr = message<GoodArr>('game.GoodArr', '');

export type ResGoodsByType = object;
export const ResGoodsByType = message<ResGoodsByType>('game.ResGoodsByType', '');

export type ReqOrder = object;
export const ReqOrder = message<ReqOrder>('game.ReqOrder', '');

export type AddHero = object;
export const AddHero = message<AddHero>('game.AddHero', '');

export type ReqGachaTest = object;
export const ReqGachaTest = message<ReqGachaTest>('game.ReqGachaTest', '');

export type RespGachaTestResult = object;
export const RespGachaTestResult = message<RespGachaTestResult>('game.RespGachaTestResult', '');

/**
 * Not a substitute for `Goods`: reading `id` or `num` from this type does not compile, although a
 * `Goods` object can be assigned to it.
 */
export type Reward = object;
export const Reward = message<Reward>('game.Reward', '');

export type RespMarqueeMsg = object;
export const RespMarqueeMsg = message<RespMarqueeMsg>('game.RespMarqueeMsg', '');

export type Req = object;
export const Req = message<Req>('game.Req', '');

export type EquipmentPanel = object;
export const EquipmentPanel = message<EquipmentPanel>('game.EquipmentPanel', '');

export type Reissue = object;
export const Reissue = message<Reissue>('game.Reissue', '');

export type ItemList = object;
export const ItemList = message<ItemList>('game.ItemList', '');

export type ReqHandbook = object;
export const ReqHandbook = message<ReqHandbook>('game.ReqHandbook', '');

/**
 * Interchangeable with `ReqHandbook` for the compiler, since both are `object`; the constants
 * differ in the name they pass to `message`.
 */
export type Handbook = object;
export const Handbook = message<Handbook>('game.Handbook', '');
