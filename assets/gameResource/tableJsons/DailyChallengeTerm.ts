/*
 * Defines the terms that change the rules of the daily challenge, each with a text, a type and a
 * list of effects. `term` builds a row, and `elementTerm` uses it for the four terms that pair a
 * stronger element with a weaker one. The texts are written by hand, so a changed effect value
 * needs a changed text as well.
 */
import type { DailyChallengeTermRow } from '#shell/tables/DailyChallengeTermJson';
import { table } from '../../../tools/assets/table.ts';

/**
 * A list of pairs of key and value. Percentages are stored in thousandths, so 300 stands for 30%
 * and -700 for a reduction by 70%, but some keys such as `AddShoot` take a plain count.
 */
type Effect = DailyChallengeTermRow['effect'];

const [HELPS, HINDERS] = [1, 2];

function term(
  id: number,
  name: string,
  comment: string,
  type: number,
  effect: Effect,
  incompatible: number[] = [],
): DailyChallengeTermRow {
  // `incompatible` is stored as given and not mirrored. An exclusion therefore has to be entered
  // on both sides, as with terms 5 and 7 or 21 and 26.
  return { id, name, comment, type, weight: 100, incompatible, effect };
}

/** Ids of the mutually exclusive terms that strengthen one element and weaken its opposite. */
const ELEMENT_TERM_IDS = [9, 10, 11, 12];
/**
 * Excludes the three other element terms: 9 strengthens lightning by 2000, weakens wind by 700 and
 * rules out 10, 11 and 12. A new element term must also be added to `ELEMENT_TERM_IDS`, or the
 * existing ones will not exclude it.
 */
const elementTerm = (id: number, name: string, [strong, strongName]: string[], [weak, weakName]: string[]) =>
  term(
    id,
    name,
    `${strongName}伤害提高200%，${weakName}伤害降低70%`,
    HELPS,
    [
      [strong ?? '', 2000],
      [weak ?? '', -700],
    ],
    ELEMENT_TERM_IDS.filter((other) => other !== id),
  );

/** The server picks a few terms each day. The client uses the first eight until it has received them. */
export default table<DailyChallengeTermRow>('id', [
  term(1, '士气高涨', '敌人受到的伤害提高30%', HELPS, [['DamageAdd', 300]]),
  term(2, '皮糙肉厚', '敌人的生命值提高20%', HINDERS, [['EnemyTotalHp', 200]]),
  term(3, '下手没轻重', '勇者受到的伤害提高20%', HINDERS, [['EnemyDamageAdd', 200]]),
  term(4, '再来一轮', '每回合可以多发射1轮', HELPS, [['AddShoot', 1]]),
  term(5, '我全都要', '选择加成时，有30%几率可以选择2个', HELPS, [['AddBonusChoose', 1]], [7]),
  term(6, '一分为二', '物理子弹首次命中时分裂成2枚', HELPS, [['PhysicsAdd', 30]]),
  term(7, '没得挑', '获得加成时变为二选一', HINDERS, [['SubBonus', 1]], [5]),
  term(8, '人多势众', '首领登场后，敌人的增援多50%', HINDERS, [['EnemyNumAdd', 500]]),
  elementTerm(9, '雷雨天', ['Lightning', '雷系'], ['Wind', '风系']),
  elementTerm(10, '大风天', ['Wind', '风系'], ['Lightning', '雷系']),
  elementTerm(11, '下雪天', ['Ice', '冰系'], ['Fire', '火系']),
  elementTerm(12, '大热天', ['Fire', '火系'], ['Ice', '冰系']),
  term(13, '吃得很饱', '勇者的最大生命值提高50%', HELPS, [['TotalHp', 500]], [14]),
  term(14, '没吃早饭', '勇者的最大生命值降低30%', HINDERS, [['TotalHp', -300]], [13]),
  term(15, '神医随行', '勇者受到的治疗效果提高50%', HELPS, [['AddHp', 500]], [16]),
  term(16, '药很苦', '勇者受到的治疗效果降低50%', HINDERS, [['AddHp', -500]], [15]),
  term(17, '伙伴加油', '伙伴技能的伤害提高100%', HELPS, [['HeroSkillAdd', 1000]]),
  term(18, '手速惊人', '敌人每回合多攻击1次', HINDERS, [['EnemyAtkTimes', 1]]),
  term(19, '不按套路', '敌人会出现在随机的位置', HINDERS, [['EnemyRandomPoint', 1]]),
  term(20, '墙面不平', '子弹反弹的方向会偏一点', HINDERS, [['ReboundRandom', 15]]),
  term(21, '手有点抖', '子弹发射的方向会偏一点', HINDERS, [['ShootRandom', 8]], [26]),
  term(22, '大雾弥漫', '最上面三行笼罩在浓雾里', HINDERS, [['DenseFog', 1]]),
  term(23, '左右不分', '子弹会朝瞄准的反方向飞', HINDERS, [['ShootBack', 1]]),
  term(24, '忘戴眼镜', '瞄准线变短', HINDERS, [['ShootLineHalf', 1]]),
  term(25, '背后长眼', '从背后命中敌人只造成1点伤害', HINDERS, [['backDamage', 1]]),
  term(26, '化悲痛为力量', '敌人倒下时，周围的敌人恢复20%生命值', HINDERS, [['enemyDieAddHp', 200]], [21]),
  term(27, '越走越精神', '敌人每次前进时恢复10%生命值', HINDERS, [['EnemyAddHpRound', 100]]),
]);
