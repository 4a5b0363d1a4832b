/**
 * Words masked in names and chat: insults, threats, cheat advertising and staff impersonation. They also match inside
 * longer text, so none may be part of a harmless word. Matching is case-sensitive: Latin words are listed in their
 * usual spellings.
 */
const ROLES = ['官方', '客服', '管理员', '系统', '运营', 'GM'];
/**
 * Neither half is listed by itself. The export joins each role with each of these words, role
 * first, so six times six gives 36 entries such as 官方通知, and a word added here adds six more.
 */
const POSING = ['通知', '公告', '代表', '本人', '小号', '专员'];

const TRADE = [
  '代练',
  '代充',
  '代打',
  '刷钻',
  '刷金',
  '低价充值',
  '充值返现',
  '内部福利',
  '免费领钻',
  '送礼包加',
  '账号出售',
];
const CHEATS = [
  '外挂',
  '辅助脚本',
  '破解版',
  '修改器',
  '无限钻',
  '私服',
  '变速齿轮',
  '自动脚本',
  '漏洞教程',
  '封号解封',
];
const CONTACTS = ['加微信', '加扣扣', '加QQ', '加群', '加vx', '私聊领', '扫码领', '点击链接', '复制链接'];
const GAMBLING = ['赌博', '赌场', '网赌', '彩票内幕', '百家乐', '老虎机', '庄家', '稳赚不赔', '日赚千元', '六合彩'];
const LOANS = ['高利贷', '裸贷', '校园贷', '套现', '洗钱', '刷单', '跑分', '假币', '办证', '代开发票', '买卖银行卡'];
const DRUGS = ['毒品', '吸毒', '贩毒', '大麻', '冰毒', '海洛因', '摇头丸', '迷药', '迷奸药', '致幻剂'];
const WEAPONS = ['枪支', '卖枪', '买枪', '弹药', '炸药', '雷管', '管制刀具', '自制炸弹', '仿真枪'];
const VIOLENCE = [
  '杀你全家',
  '弄死你',
  '砍死你',
  '打死你',
  '捅死',
  '人肉你',
  '自杀',
  '自残',
  '割腕',
  '去死',
  '炸学校',
  '恐怖袭击',
];
const ADULT = ['色情', '黄片', '成人网', '裸聊', '约炮', '一夜情', '援交', '卖淫', '嫖娼', '包夜', '三级片', '黄网'];
const INSULTS = [
  ...['傻逼', '傻B', '煞笔', '沙比', '操你', '草你', '艹你', '日你妈', '你妈的', '他妈的', '尼玛', '滚你妈'],
  ...['贱人', '贱货', '婊子', '狗娘养的', '狗东西', '王八蛋', '混蛋', '杂种', '畜生', '人渣', '废物', '白痴', '脑残'],
  ...['智障', '弱智', '死全家', '狗日的', '垃圾人', '不要脸', '滚蛋', '神经病', '蠢货', '蠢猪', '死胖子', '丑八怪'],
];
const SHORT = ['cnm', 'nmsl', 'wcnm', 'mlgb', 'wqnmlgb', 'qnmd'];
/**
 * A phrase is one entry with its space included, so its dotted spelling has a dot on both sides of
 * the space.
 */
const ENGLISH = ['fuck', 'shit', 'bitch', 'asshole', 'bastard', 'motherfucker', 'dickhead', 'porn', 'kill yourself'];

/**
 * Returns four forms of a word: cnm gives cnm, CNM, Cnm and c.n.m. The fallback covers an empty
 * word, which has no first character.
 */
const spellings = (word: string): string[] => [
  word,
  word.toUpperCase(),
  (word[0] ?? '').toUpperCase() + word.slice(1),
  [...word].join('.'),
];

/**
 * Only the two Latin lists go through `spellings`, so an entry such as 加QQ in another list stands
 * just as written. The Set drops repeats and keeps the order of first appearance.
 */
export default [
  ...new Set([
    ...ROLES.flatMap((role) => POSING.map((word) => role + word)),
    ...TRADE,
    ...CHEATS,
    ...CONTACTS,
    ...GAMBLING,
    ...LOANS,
    ...DRUGS,
    ...WEAPONS,
    ...VIOLENCE,
    ...ADULT,
    ...INSULTS,
    ...SHORT.flatMap(spellings),
    ...ENGLISH.flatMap(spellings),
  ]),
];
