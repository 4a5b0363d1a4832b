/** The floor that the senior boss occupies alone, in stages that have one. */
export const SENIOR_FLOOR = 15;

/** The tower is divided into blocks of this many floors. */
export const TOWER_BLOCK = 10;

/** The last floor of a tower block holds a chest instead of a battle. */
export const isChestFloor = (floor: number): boolean => floor % TOWER_BLOCK === 0;
