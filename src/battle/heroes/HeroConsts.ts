/** Actions of the hero skeletons. */
export const HeroAction = {
  idle: 'idle',
  preshoot: 'preshoot',
  walk: 'walk',
  shoot: 'shoot',
  shoot1: 'shoot1',
  beattack: 'beattack',
  dead: 'dead',
} as const;

export const HeroConsts = {
  /** Units walked in a fixed step. */
  MOVE_SPEED: 20,
  /** Fixed steps between two refreshes of a walking hero's facing and animation. */
  CLIP_SPEED_MOVE: 3,
} as const;

/** Timed effects on the main hero. */
export enum EHero_Buff {
  /** A shield, from the guard's skill. */
  Hudun = 'Hudun',
  /** A shield, from a bonus. */
  Jintang = 'Jintang',
  /** A shield from excess healing. */
  Yichu = 'Yichu',
  AddAtk = 'AddAtk',
  AddAtk2 = 'AddAtk2',
  AddAtk3 = 'AddAtk3',
  ContinueAddHp = 'ContinueAddHp',
  /** An extended aiming line. */
  SuperLine = 'SuperLine',
  Invincible = 'Invincible',
  /** Immunity after the super body bonus prevented a lethal hit. */
  InvincibleJingtong = 'InvincibleJingtong',
}

/** Effects of partner skills. The values are those used in the skill table. */
export enum EHero_SkillEffect {
  bullet_box = 1,
  skill_DunJi = 2,
  skill_stone = 3,
  Skill_qiege = 4,
  Skill_Qifa = 5,
  Skill_shuangtoufu = 6,
  Skill_Qiwu = 7,
  Skill_KillOne = 8,
  Skill_Bingqiang = 9,
  Skill_Baozhatu = 10,
  Skill_Relife = 11,
  Skill_Leidian = 12,
  Skill_Biaoji = 13,
  Skill_Shouhu = 14,
  Skill_Cifu = 15,
  Skill_Zhengyan = 16,
  Skill_Longjuanfeng = 17,
  Skill_Daodan = 18,
  Skill_ZhongZhang = 19,
  Skill_ZhanXing = 20,
  Skill_Dilei = 21,
  Skill_Bingren = 22,
  Skill_Fuyingshu = 23,
  Skill_Huiling = 24,
  Skill_Fenghuolun = 25,
  Skill_LongXi = 26,
}
