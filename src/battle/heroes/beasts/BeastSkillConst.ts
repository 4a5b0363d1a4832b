/** What a beast's skill does. */
export enum EBeastSkillType {
  Wind = 1,
  Lightning = 2,
  Fire = 3,
  Ice = 4,
  SuperLine = 5,
  ContinueAddHp = 6,
  Combo = 7,
  BingCi = 8,
  AddAttack = 9,
  Feijian = 10,
  Tuteng = 11,
  ComboAddition = 12,
  FriendSkillUp = 13,
  Wall = 14,
  InvincibleAndHpBuff = 15,
}

/** The kind of target that the player picks. */
export enum EBeastSkillControlType {
  OneEnemy = 1,
  AllEnemy = 2,
  Player = 3,
  Friend = 4,
  /** The middle of a 3 × 3 area. */
  OneCell = 5,
  /** The first column of a wall. */
  BottomWall = 6,
  OneEmptyCell = 7,
}
