import type { StageRow } from '#shell/tables/StageJson';
import { table } from '../../../tools/assets/table.ts';
import { monstersOf, round } from './_economy.ts';

/** Chapter names, five per land. After the eighth land the lands repeat. */
const NAMES = [
  ['绿风草坡', '打盹的小溪', '蒲公英路口', '风车脚下', '蘑菇圈'],
  ['蘑菇森林', '迷路树洞', '萤火小径', '倒挂藤桥', '老树的胡子'],
  ['流沙滑梯', '仙人掌学校', '干掉的水井', '海市蜃楼站', '半截金字塔'],
  ['夕照峡谷', '回声悬崖', '独木吊桥', '秃鹫晾衣绳', '一线天'],
  ['霜糖雪原', '雪人村口', '滑倒坡', '冻住的瀑布', '企鹅车站'],
  ['极光冰湖', '裂缝冰面', '鲸鱼叹气孔', '冰钓老店', '极光看台'],
  ['冒烟山脚', '岩浆浴场', '火龙厨房', '滚烫石阶', '火山打嗝口'],
  ['月影古堡', '吱呀吊桥', '画像走廊', '不许关灯的房间', '伯爵的阳台'],
  ['起风的草坡', '羊群失踪处', '漏雨的风车', '稻草人营地', '雷击老橡树'],
  ['雾里的森林', '会走路的树', '毒蘑菇集市', '猫头鹰法庭', '森林的心跳'],
  ['黑沙暴眼', '骆驼罢工处', '沙虫地铁', '烈日擂台', '法老的后门'],
  ['断桥峡谷', '小心落石', '鹰巢高台', '空中集市', '日落尽头'],
  ['暴雪前哨', '冻僵的路标', '雪怪的被窝', '冰封列车', '白色寂静'],
  ['湖底灯光', '倒影城门', '极夜长廊', '星光祭坛', '世界屋檐'],
].flat();

const SCENES = 8;
const CHAPTERS_OF_LAND = 5;

/**
 * The boss of chapter 1. Later chapters cycle through `BOSSES`, where `share` scales the hit points: bosses that hide,
 * heal, split or summon get fewer.
 */
const FIRST_BOSS = 12;
const BOSSES: [boss: number, share: number][] = [
  [2, 1],
  [4, 0.4],
  [6, 1],
  [8, 0.85],
  [10, 0.85],
  [14, 0.55],
  [16, 0.7],
  [18, 1],
  [20, 0.8],
  [21, 0.7],
  [24, 0.9],
  [26, 1],
  [28, 1],
  [30, 0.9],
  [51, 0.7],
  [52, 0.5],
  [53, 0.4],
  [54, 0.35],
];

/** Factor on the hit points of the last boss of each land. */
const LAST_BOSS_FACTOR = 1.1;

/** By chapter: the caged hero, and the shards that freeing it gives. */
const CAGES = new Map<number, [hero: number, shards: number]>([
  [1, [1, 10]],
  [2, [3, 10]],
  [4, [4, 10]],
  [6, [13, 20]],
  [8, [5, 20]],
  [12, [17, 20]],
  [16, [7, 20]],
  [20, [18, 20]],
  [25, [6, 20]],
]);

export default table<StageRow>(
  'id',
  NAMES.map((name, i) => {
    const id = i + 1;
    const levelNum = id === 1 ? 15 : 20;
    const cage = CAGES.get(id);
    const { boss_hp: wholeHp, boss_attack, ...monsters } = monstersOf(id, levelNum);
    const [boss, share] = (id > 1 && BOSSES[(id - 2) % BOSSES.length]) || [FIRST_BOSS, 1];
    const boss_hp = round(wholeHp * share * (id % CHAPTERS_OF_LAND === 0 ? LAST_BOSS_FACTOR : 1));
    return {
      id,
      levelNum,
      name,
      scene: 1 + (Math.floor(i / CHAPTERS_OF_LAND) % SCENES),
      boss,
      boss_hp,
      boss_attack,
      senior_id: 0,
      senior_hp: Math.round(boss_hp / 2),
      senior_attack: Math.round(boss_attack / 2),
      ...monsters,
      cage: cage ? [...cage, id === 1 ? 5 : levelNum] : [],
    };
  }),
);
