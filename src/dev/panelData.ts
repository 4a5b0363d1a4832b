/*
 * Supplies the argument object for each panel that needs one to open. The entries are functions,
 * so managers and tables are read only when a panel is opened and must be filled by then.
 * `panelTour.open` calls an entry only if its caller passes no data. The keys are checked against
 * `PanelName`, but the results are `unknown`, so the compiler does not notice when a panel starts
 * to expect other fields. Bubbles also get a node to point at, which is added to the interface
 * while their data is built.
 */
import { BonusManager } from '#battle/heroes/BonusManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { Graphics, Node } from '#engine';
import { EActivityType, ESubActivityType } from '#features/activity/ActivityConst';
import { ActivityManager } from '#features/activity/ActivityManager';
import { BeastManager } from '#features/beasts/BeastManager';
import { ExploreInfo } from '#features/explore/ExploreInfo';
import { FashionManager } from '#features/fashion/FashionManager';
import { EquipmentInfo } from '#features/items/EquipmentInfo';
import { TitleManager } from '#features/profile/TitleManager';
import { ShopManager } from '#features/shop/ShopManager';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import type { PanelName } from '#shell/PanelName';
import { EquipmentJson, type EquipmentRow } from '#shell/tables/EquipmentJson';
import { UIManager } from '#ui/panels/UIManager';

/** Something that a bubble can point at. */
function target(x: number, y: number): Node {
  // Needs a running interface: without a UIManager the next line throws, and so does each entry
  // that calls `target`.
  const content = UIManager.getInstance()?.fixContent as Node;
  // Keeps at most one sample on the screen. The circle outlives the bubble that pointed at it and
  // goes when the next one is made.
  content.child('sample')?.destroy();
  const node = content.add(new Node('sample')).setPosition(x, y).setSize(90, 90);
  // The radius is half of the node's side of 90, so the circle is as wide as the node.
  node.addComponent(Graphics).circle(0, 0, 45).fill(0xffc04a);
  return node;
}

/**
 * Two of the lines contain colour tags, so a panel that shows them as plain text is easy to spot.
 */
const RULES = [
  '1、<color=#318a34>每天</color>可以挑战三次，挑战次数在零点重置。',
  '2、通关后可以获得<color=#e07a10>大量金币</color>与升级材料。',
  '3、难度越高，奖励越丰厚；失败不会扣除挑战次数。',
].join('\n');

/**
 * The amounts rise by 30 per item: `rewards(3)` gives 5, 35 and 65. The list has 14 ids, so a
 * larger count still returns 14 items.
 */
const rewards = (count: number) =>
  [EItemID.GOLD, EItemID.DIAMOND, 103005, EItemID.BLUECOIN, 500001, 102001, 14, 15, 16, 17, 9, 12, 7, 8]
    .slice(0, count)
    .map((id, i) => ({ id, num: 5 + i * 30 }));

/** A piece of the ice set with two random attributes. */
function boots(): EquipmentInfo {
  const attributes = [1, 17].map((type) => ({ type, value: 24 }));
  // The item id has to be the one whose table row is read below, because the record and the row
  // are combined into one piece of equipment.
  const record = game.EquipmentItem.create({ entityId: 1, itemId: 300153, mainValue: 330, attributes });
  return new EquipmentInfo(EquipmentJson.getData(300153) as EquipmentRow, record);
}

/** A mail with attachments. */
const letter = () =>
  game.Email.create({
    id: 1,
    status: 1,
    title: '好久不见',
    content: '回来就好，先吃点东西。',
    items: rewards(3),
    createTime: ServeTimeUtils.Instance.getTime(),
  });

/** A fashion with two stars. */
const fashion = () => FashionManager.getInstance().getFashionInfoByFashionId(1)?.copyAt(2);

/** Data for one sub-activity of the running ball event. */
const ball = (kind: ESubActivityType) => () => ({
  info: ActivityManager.getInstance().getSubInfoByIdAndType(EActivityType.qing_dian_wu_hui, kind),
});

/**
 * This lookup and the next run when an entry is called, not when the module loads, so the ids must
 * be known to the managers by then.
 */
const hero = (id: number) => HeroManager.getInstance().getInfoById(id);
const beast = (id: number) => BeastManager.getInstance().getBeastInfo(id);

/** Sample data with which `panelTour` opens each panel. Panels that are not listed get none. */
export const panelData: { [Name in PanelName]?: () => unknown } = {
  ConfirmPrefab: () => ({
    confirmInfo: { text: '确定要分解这件史诗装备吗？分解后无法恢复。', isShowTog: true },
    // Callbacks are empty throughout the samples: pressing a button of the panel triggers no
    // purchase or other action from here.
    callBack() {},
  }),
  // The text keeps a literal {item}; the item and its amount travel beside it as separate fields.
  ConfirmUseItemPrefab: () => ({
    confirmInfo: { text: '是否花费{item}购买3次挑战机会？', itemId: EItemID.DIAMOND, itemNum: 60 },
    callBack() {},
  }),
  PrefabTip_OnlyYes: () => ({ str: '账号在别处登录，请重新登录', head: '提示', callBack() {} }),
  PrefabTip_ShadyPlot: () => ({ time: 0.5 }),
  PrefabTip_Item: () => ({ id: EItemID.DIAMOND, target: target(-250, -200) }),
  PrefabTip_PopDesc: () => ({ desc: '每回合结束时回复少量生命。', target: target(280, 380) }),
  PrefabTip_PopDesc2: () => ({
    title: '哥布林',
    desc: '成群出现的小个子，会偷走掉在地上的金币。',
    target: target(290, -100),
  }),
  PrefabTip_SysLock: () => ({ title: '训练营', desc: '通关第3章后开启', target: target(-150, 300) }),
  PrefabTip_SystemUnlock: () => ({ id: 10 }),
  PrefabTip_SysOpen: () => ({ target: target(0, 0) }),
  // Joins the rules to a second copy of themselves, which makes six lines.
  PrefabTip_Rule: () => ({ txt: `${RULES}\n${RULES.replaceAll('1、', '4、')}` }),
  PrefabTip_RuleOdds: () => ({
    txt: RULES,
    dropWeight: [
      [EItemID.DIAMOND, 100, 1],
      [EItemID.GOLD, 20000, 40],
      [102001, 50, 25],
      [9, 1, 10],
      [103005, 3, 5],
    ],
  }),
  PrefabTip_RulePic: () => ({ systemId: 26, spId: 1 }),
  PrefabTip_ShowReward: () => ({ rewards: rewards(5) }),
  // This panel takes pairs instead of objects, so the three rewards become [id, 5], [id, 35] and
  // [id, 65].
  PrefabTip_BoxRewards: () => ({ items: rewards(3).map(({ id, num }) => [id, num]), target: target(-260, 100) }),
  PrefabTip_ItemJump: () => ({ itemId: EItemID.GOLD }),
  PrefabTip_Buy: () => ({
    buyItem: { id: 102001, num: 50 },
    costItem: { id: EItemID.DIAMOND, num: 60 },
    max: 10,
    cb() {},
  }),
  // The values range from 250 to 123456, so short and long numbers appear side by side.
  PrefabTip_AllAttrShow: () => ({
    attrMap: { iceDmgAdd: 250, attack: 123456, hp: 9870, crit: 1500, leechOdds: 300, fireDmgAdd: 500 },
    title: '守护灵属性总览',
  }),
  HeroSummonShow: () => ({ info: hero(9) }),
  HeroSummonRefreshTip: () => ({ cb() {} }),
  PrefabUI_HeroSkillDetailTip: () => ({ type: 'bullet', isAwake: true, heroInfo: hero(9) }),
  PrefabUI_HeroBulletUpTip: () => ({ info: hero(9), type: 2, lv: 3 }),
  PrefabUI_HeroBulletAdditionTip: () => ({ heroId: 9 }),
  PrefabUI_HeroBulletAdditionLvUpTip: () => ({ heroId: 9 }),
  // `info` is taken from the same array that is passed as `listData`, so it agrees with `index`.
  // With no active hero it is undefined.
  PrefabUI_HeroUpgrade: () => {
    const listData = HeroManager.getInstance().getActiveHeros();
    return { info: listData[0], listData, index: 0 };
  },
  PrefabTip_HeroDetail: () => ({ id: 103005 }),
  PrefabTip_BeastDetail: () => ({ id: 104003 }),
  PrefabUI_MythicalBeastDetailPanel: () => ({ info: beast(8) }),
  PrefabUI_MythicalBeastDetailSkillPanel: () => ({ info: beast(8) }),
  PrefabUI_MythicalBeastUnlockTip: () => ({ info: beast(13) }),
  PrefabTip_BeastSkillUp: () => ({ id: 11, skillLv: 3 }),
  PrefabTip_ShowBeastSummon: () => ({
    rewards: [
      { id: 104004, num: 6 },
      { id: 104013, num: 30 },
      { id: 104001, num: 9 },
      { id: 104002, num: 30 },
    ],
  }),
  PrefabUI_BeastSkillShow: () => ({ id: 11 }),
  PrefabTip_BulletPreViewDesc: () => ({ id: 10 }),
  PrefabTip_BulletDesc: () => ({ id: 10, num: 2 }),

  PrefabUI_BoxRandomPanel: () => ({ id: 200002, num: 5 }),
  PrefabUI_BoxChoosePanel: () => ({ id: 200003, num: 5 }),
  PrefabUI_BoxPreView: () => ({ id: 200004 }),
  PrefabUI_EquipmentWhitDetailPanel: () => ({ id: 300007 }),
  // Passes only ids, the same two as in the record of `boots`, whereas the next entry hands over
  // the built object itself.
  PrefabUI_EquipmentCheckPanel: () => ({ equipmentId: 300153, equipmentEntityId: 1 }),
  PrefabUI_EquipmentDetailPanel: () => ({ equipmentInfo: boots(), isEquipmentSystem: true }),

  PrefabTip_BonusDesc: () => ({
    name: '多重射击',
    desc: '每回合多发射<color=#ffdc52>2</color>颗子弹',
    target: target(-200, 200),
  }),
  PrefabUI_ShopBuyTip: () => ({ info: ShopManager.getInstance().getShopInfo(4), max: 5, cb() {} }),
  PrefabUI_FoundationPanel: () => ({ foundId: 4 }),
  PrefabUI_FoundationBuyTip: () => ({ foundId: 4 }),
  PrefabTip_FightOldStage: () => ({ okCallBack() {}, goCallBack() {} }),
  // Turns the ids into the manager's bonus entries, since this panel takes the entries and not
  // their ids.
  PrefabTip_GetBonusTxt: () => ({ infos: [1, 2, 3].map((id) => BonusManager.getInstance().data_all.getInfoById(id)) }),
  PrefabUI_BonusAdditionUnlockTip: () => ({ ids: [1, 2, 3, 4], cb() {} }),
  PrefabUI_BossInfoTip: () => ({ type: 1, id: 100, cb() {} }),
  PrefabTip_BulletAddition: () => ({ heroId: 9, bulletLv: 2, isUnlock: true }),
  PrefabUI_BulletNewInfoTip: () => ({ ids: [10, 3] }),
  PrefabUI_EnemyInfoTip: () => ({ enemyIds: [3, 5], sceneId: 1 }),
  PrefabUI_DailyChallengeConfirm: () => ({ difficult: 3, cb() {} }),
  // `isWin` is a number in the results of a game: 0 here for a defeat, 1 in the next entry for a
  // victory.
  PrefabUI_GameOver_DailyChallange: () => ({ isWin: 0, stage: 2, level: 12, lv: 40, exp: 0, rewards: rewards(4) }),
  PrefabUI_GameOver_DailyClear: () => ({ isWin: 1, stage: 2, round: 3, lv: 40, exp: 0, rewards: rewards(2) }),
  PrefabUI_GameOver_Normal: () => ({ isWin: 0, stage: 12, level: 15, lv: 40, exp: 0, rewards: rewards(5) }),
  // Sample of a new record: the damage exceeds the old maximum by 304,500, and the index moves
  // from 12 to 5. The empty `rewards` covers a result without items.
  PrefabUI_GameOver_Rank: () => ({
    isWin: 0,
    rewards: [],
    damage: 1_284_500,
    rank: 3,
    oldIndex: 12,
    newIndex: 5,
    oldMaxDmg: 980_000,
  }),
  PrefabUI_GameOver_Tower: () => ({ isWin: 1, stage: 14, level: 3, rewards: rewards(3) }),
  PrefabUI_KuangbaoTip: () => ({ cb() {} }),
  PrefabUI_PlayerUpgradeTip: () => ({ lv: 3, isMul: 1, cb() {} }),
  PrefabUI_StageEnemy: () => ({ stage: 3, cb() {} }),
  PrefabTip_FashionBullet: () => ({ bulletId: 203, target: target(180, -160) }),
  PrefabUI_FashionPreviewPanel: () => ({ itemId: 430002, isShowBtnGo: true }),
  // `fashion` yields undefined when the manager does not know fashion 1; the panel is then opened
  // with an empty field.
  PrefabUI_FashionSkillDetailPanel: () => ({ fashionInfo: fashion() }),
  PrefabUI_FashionSkillPreviewPanel: () => ({ ids: [1, 2, 3, 4] }),
  PrefabUI_FashionStarLevelUpPanel: () => ({ fashion: fashion() }),
  PrefabUI_FashionStarLevelUpSuccess: () => ({ fashion: fashion() }),
  PrefabUI_FashionUnlockSuccessPanel: () => ({ fashion: fashion() }),
  PrefabTip_Title: () => ({ titleId: 500012, target: target(-180, 120) }),
  // Returns nothing, so the panel is opened without data. The ids are written to the manager
  // instead and stay there after the panel is closed.
  PrefabUI_TitleTimeOverPanel: () => {
    TitleManager.getInstance().timeOverTitleIds = [500009, 500012];
  },
  PrefabUI_PlayerNameChangePanel: () => ({ isShowRemind: true }),
  // Twelve rewards, with amounts from 5 to 335, fill more of the panel than the usual handful.
  PrefabUI_ExploreSuccessPanel: () => ({
    successInfo: new ExploreInfo(game.AdventureInfo.create({ id: 1, adventureId: 1, heros: [1, 2, 3] })),
    rewards: rewards(12),
  }),
  PrefabUI_ExploreJiaSu: () => ({ text1: 'x3', text2: 'x3' }),
  PrefabUI_RankRewardPanel: () => ({ rankId: 1 }),
  PrefabUI_RankCompeSeasonStartPane: () => ({ rank: 3, oldRank: 4 }),
  PrefabUI_RankCompeWeekLogPanel: () => ({ rank: 2, index: 4 }),
  // Passes the event itself, while the entries built with `ball` pass one of its sub-activities.
  PrefabUI_WuhuiPreviewPanel: () => ({
    info: ActivityManager.getInstance().getActivityInfoByActivityType(EActivityType.qing_dian_wu_hui),
  }),
  PrefabUI_WuhuiSignPanel: ball(ESubActivityType.qian_dao),
  PrefabUI_WuhuiDuiHuanShopPanel: ball(ESubActivityType.dui_huan_shop),
  PrefabUI_WuhuiTaskPanel: ball(ESubActivityType.task),
  PrefabUI_WuhuiChoujiangPanel: ball(ESubActivityType.wu_hui_draw),
  PrefabUI_WuhuiBigAwardPanel: () => ({ rewards: rewards(9) }),
  PrefabUI_WuhuiLiBaoShopPanel: ball(ESubActivityType.li_bao_shop),
  PrefabUI_WuhuiRankPanel: ball(ESubActivityType.rank),
  PrefabUI_WuhuiZhanlingPanel: ball(ESubActivityType.zhan_ling),
  PrefabTip_BuyZhanling: ball(ESubActivityType.zhan_ling),
  // The mail is created at each opening, so its time is the server time of that moment.
  PrefabUI_MailPanel: () => ({ data: letter() }),
};
