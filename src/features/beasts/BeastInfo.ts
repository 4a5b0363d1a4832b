import type { AttributeMap } from '#shell/data/battleSources';
import { GameData } from '#shell/data/GameData';
import { ItemManager } from '#shell/data/ItemManager';
import { beastAttributes, beastPower, partsForLevel, skillStage } from '#shell/rules/beastGrowth';
import type { MythicalBeastRow } from '#shell/tables/MythicalBeastJson';
import { MythicalBeastUpJson } from '#shell/tables/MythicalBeastUpJson';
import { Language } from '#shell/text/Language';

/** A guardian beast, owned or not, with its last state from the server. */
export class BeastInfo {
  /** 0: not owned. */
  lv = 0;
  /** Skill stage, 1 to 5; 0 while the beast is not owned. */
  skillLv = 0;
  attrMap: AttributeMap;
  /** Whether it is on the altar, and its seat (-1 for none). */
  equiped = false;
  equipIndex = 0;

  constructor(readonly c: MythicalBeastRow) {
    this.attrMap = beastAttributes(c, 0);
  }

  get id(): number {
    return this.c.id;
  }

  get quality(): number {
    return this.c.quality;
  }

  get name(): string {
    return Language.getStrByStr(this.c.name);
  }

  get desc(): string {
    return Language.getStrByStr(this.c.desc);
  }

  get partId(): number {
    return this.c.partId;
  }

  get partNum(): number {
    return ItemManager.getInstance().getNum(this.partId);
  }

  /** Shards required to unlock the beast or, once owned, for its next level. */
  get lvUpConst(): number {
    return partsForLevel(this.c, this.lv);
  }

  /** Its share of the player's power while it sits on the altar. */
  get score(): number {
    const { currentData } = GameData.getInstance();
    const worth = 5 * currentData.getSingleAttack() + currentData.getSingleHp();
    return worth * beastPower(this.c, this.lv);
  }

  setLevel(level: number): void {
    this.lv = level;
    this.skillLv = skillStage(level);
    this.attrMap = beastAttributes(this.c, level);
  }

  isActive(): boolean {
    return this.lv > 0;
  }

  isMax(): boolean {
    return this.lv >= MythicalBeastUpJson.maxLv();
  }

  /** Whether there are enough shards to unlock it. */
  isCanHecheng(): boolean {
    return !this.isActive() && this.isRed();
  }

  /** Whether there are enough shards to unlock or upgrade it. */
  isRed(): boolean {
    return !this.isMax() && this.partNum >= this.lvUpConst;
  }

  /** What the next level adds. */
  nextAddAttrMap(): AttributeMap {
    if (this.isMax()) return {};
    const next = beastAttributes(this.c, this.lv + 1);
    return Object.fromEntries(this.c.attrKeys.map((key) => [key, (next[key] ?? 0) - (this.attrMap[key] ?? 0)]));
  }
}
