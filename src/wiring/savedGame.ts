/*
 * Ties each key of the saved game to the object that writes and reads that section, and fixes the
 * orders in which owners are visited. Each entry is a function, so an owner's instance is fetched
 * only when the entry is called, not while this module loads. Owners with differently named save
 * methods pass through an adapter, so callers see one pair of methods throughout. Writing follows
 * the order of the keys, while loading uses `readingOrder`, which moves the dependent sections to
 * the front. The list for a new day is separate and names its owners directly.
 */
import { AutoManager } from '#battle/core/AutoManager';
import { CellManager } from '#battle/core/CellManager';
import { DropItemManager } from '#battle/core/DropItemManager';
import { SettingManager } from '#battle/core/SettingManager';
import { SpeedManager } from '#battle/core/SpeedManager';
import { BeastSkillManager } from '#battle/heroes/BeastSkillManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { HeroSkillManager } from '#battle/heroes/HeroSkillManager';
import { GuideManager } from '#battle/levels/GuideManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { RecordManager } from '#battle/levels/RecordManager';
import { ActivityManager } from '#features/activity/ActivityManager';
import { BeastManager } from '#features/beasts/BeastManager';
import { ExploreManager } from '#features/explore/ExploreManager';
import { HeroSummonData } from '#features/heroes/HeroSummonData';
import { EquipmentManager } from '#features/items/EquipmentManager';
import { StageManager } from '#features/modes/StageManager';
import { TitleManager } from '#features/profile/TitleManager';
import { RankCompetionManager } from '#features/rank/RankCompetionManager';
import { ShopManager } from '#features/shop/ShopManager';
import { ChatManager } from '#features/social/ChatManager';
import { GameData } from '#shell/data/GameData';
import { RandomManager } from '#shell/data/RandomManager';
import { SystemManager } from '#shell/data/SystemManager';
import { CloudMananger } from '#shell/save/CloudMananger';
import type { SavedSection } from '#shell/save/savedGame';

/** For managers whose section is written by `getSaveObj_Info` and read by `setSaveObj_Info`. */
const infoSection = (owner: {
  /**
   * The returned value is written as it is; its shape is known only to the owner.
   */
  getSaveObj_Info(): unknown;
  /**
   * The section is optional here, so an owner can also be called without one.
   */
  setSaveObj_Info(section?: unknown): void;
}): SavedSection => ({
  // Both methods are called through `owner`, so they keep their `this`; passing them on as bare
  // functions would lose it.
  getSaveObj: () => owner.getSaveObj_Info(),
  setSaveObj: (section) => owner.setSaveObj_Info(section),
});

/** The sections of the saved game and their owners, in writing order. */
export const sections = {
  // The keys serve as section names and their order decides the writing order. Reading starts
  // elsewhere: `data` is written first but read fourth, and `random`, the first key that `first`
  // doesn't list, is read thirteenth.
  data: () => GameData.getInstance(),
  speed: () => SpeedManager.getInstance(),
  // Each call builds a new adapter around the same owner, so compare owners rather than the
  // objects returned here.
  heroInfo: () => infoSection(HeroManager.getInstance()),
  heroSkill: () => infoSection(HeroSkillManager.getInstance()),
  dropItem: () => infoSection(DropItemManager.getInstance()),
  level: () => LevelManager.getInstance(),
  guide: () => GuideManager.getInstance(),
  shop: () => ShopManager.getInstance(),
  record: () => RecordManager.getInstance(),
  setting: () => SettingManager.getInstance(),
  cloud: () => CloudMananger.getInstance(),
  random: () => RandomManager.getInstance(),
  auto: () => AutoManager.getInstance(),
  gameCell: () => CellManager.getInstance(),
  systemObj: () => SystemManager.getInstance(),
  beast: () => BeastManager.getInstance(),
  beastSkill: () => BeastSkillManager.getInstance(),
  stage: () => StageManager.getInstance(),
  heroSummon: () => HeroSummonData.getInstance(),
  chat: () => ChatManager.getInstance(),
  rankComp: () => RankCompetionManager.getInstance(),
  equipment: () => EquipmentManager.getInstance(),
  title: () => TitleManager.getInstance(),
  explore: () => ExploreManager.getInstance(),
  activity: () => ActivityManager.getInstance(),
};

/** These sections are loaded first, in this order, because later owners read the state of earlier ones. */
const first: (keyof typeof sections)[] = [
  'guide',
  'shop',
  'speed',
  'data',
  'heroInfo',
  'heroSkill',
  'dropItem',
  'record',
  'setting',
  'cloud',
  'auto',
  'level',
];
/** The other sections follow in writing order. */
export const readingOrder = [...new Set([...first, ...Object.keys(sections)])];

/** `newDay` runs on these, in this order, when the device's date has changed. */
export const daily = [
  () => ShopManager.getInstance(),
  () => LevelManager.getInstance(),
  () => GuideManager.getInstance(),
  () => CloudMananger.getInstance(),
  () => BeastManager.getInstance(),
  () => RankCompetionManager.getInstance(),
  () => HeroSummonData.getInstance(),
  () => ExploreManager.getInstance(),
];
