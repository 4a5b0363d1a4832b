import type { EFlag_Type } from '#shell/data/GameConsts';

export const ELEMENT_NAMES: Record<EFlag_Type, string> = {
  Physics: '物理',
  Ice: '冰系',
  Fire: '火系',
  Wind: '风系',
  Lightning: '雷系',
  All: '全系',
};

/** Tags that the hero screens show on bullets and skills. */
export const TAG = {
  bullet: 1,
  awake: 2,
  group: 3,
  single: 4,
  revive: 5,
  immune: 6,
  shield: 7,
  heal: 8,
  execute: 9,
  control: 10,
  buff: 11,
  debuff: 12,
  support: 18,
} as const;

export const ELEMENT_TAGS: Record<EFlag_Type, number[]> = {
  Physics: [13],
  Wind: [14],
  Fire: [15],
  Lightning: [16],
  Ice: [17],
  All: [14, 15, 16, 17],
};

interface Power {
  /** The long and the short description; "#" is replaced by the amount. */
  text: string;
  short: string;
  /** The amount is a count rather than per mille. */
  isCount?: true;
  tag: number;
}

/** All bullet effects, by the key that the battle code uses. */
export const POWERS: Record<string, Power> = {
  attackAddition: { text: '伤害提高#', short: '伤害+#', tag: TAG.single },
  addHeroBullet: { text: '每轮多发射#枚', short: '数量+#', isCount: true, tag: TAG.group },
  backAddition: { text: '绕到敌人背后命中时，伤害提高#', short: '背击伤害+#', tag: TAG.single },
  frontAddition: { text: '迎面命中敌人时，伤害提高#', short: '正面伤害+#', tag: TAG.single },
  sideAddition: { text: '从侧面命中敌人时，伤害提高#', short: '侧击伤害+#', tag: TAG.single },
  nearAddition: { text: '敌人每靠近1行，伤害提高#', short: '近身伤害+#', tag: TAG.single },
  farAddition: { text: '敌人每远离1行，伤害提高#', short: '远程伤害+#', tag: TAG.single },
  fission: { text: '命中时有#几率使伤害提高100%', short: '#几率伤害+100%', tag: TAG.single },
  firstDamage: { text: '每轮首次命中的伤害提高#', short: '首击伤害+#', tag: TAG.single },
  addIceOdds: { text: '触发的冰魔法，冰冻几率提高#', short: '冰冻几率+#', tag: TAG.control },
  iceAddition: { text: '触发的冰魔法，对冰冻中的敌人伤害提高#', short: '冰冻追击+#', tag: TAG.single },
  fireAddition: { text: '触发的火魔法，对燃烧中的敌人伤害提高#', short: '燃烧追击+#', tag: TAG.single },
  fireAOE: { text: '触发的燃烧每回合烫伤周围敌人，伤害为攻击力的#', short: '燃烧蔓延#', tag: TAG.group },
  arrowTriple: { text: '触发的风矢有#几率造成三倍伤害', short: '#几率三倍风矢', tag: TAG.single },
  arrowDouble: { text: '触发风矢时，有#几率再射出一支', short: '#几率双发风矢', tag: TAG.group },
  extraLightning: { text: '触发的雷魔法多弹射#次', short: '雷电弹射+#', isCount: true, tag: TAG.group },
  lightningAddition: { text: '触发的雷魔法，弹射伤害提高#', short: '弹射伤害+#', tag: TAG.group },
  iceFirstAoe: { text: '每轮首次命中若触发冰魔法，向周围溅射#伤害', short: '冰花溅射#', tag: TAG.group },
  fireFirstAoe: { text: '每轮首次命中若触发火魔法，向周围溅射#伤害', short: '火花溅射#', tag: TAG.group },
  windFirstAoe: { text: '每轮首次命中若触发风矢，向周围溅射#伤害', short: '风刃溅射#', tag: TAG.group },
  lightningFirstAoe: { text: '每轮首次命中若触发雷魔法，向周围溅射#伤害', short: '电光溅射#', tag: TAG.group },
  flagOdds: { text: '剑击命中时，触发元素魔法的几率提高#', short: '触发几率+#', tag: TAG.group },
};

/** Returns the descriptions of a bullet effect with its amount filled in. Per mille is shown as percent. */
export function describe(key: string, amount: number): { text: string; short: string } {
  const power = POWERS[key];
  if (!power) throw new Error(`No bullet power is called "${key}": add it to POWERS`);
  const shown = power.isCount ? `${amount}` : `${amount / 10}%`;
  return { text: power.text.replace('#', shown), short: power.short.replace('#', shown) };
}
