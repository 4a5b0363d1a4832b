import { SettingManager } from '#battle/core/SettingManager';
import { EnemyManager } from '#battle/enemies/EnemyManager';
import { BeastSkillManager } from '#battle/heroes/BeastSkillManager';
import { BonusManager } from '#battle/heroes/BonusManager';
import { BulletManager } from '#battle/heroes/BulletManager';
import { FashionSkillManager } from '#battle/heroes/FashionSkillManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { GuideManager } from '#battle/levels/GuideManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { ActivityManager } from '#features/activity/ActivityManager';
import { BeastManager } from '#features/beasts/BeastManager';
import { ExploreManager } from '#features/explore/ExploreManager';
import { FashionManager } from '#features/fashion/FashionManager';
import { HeroSummonData } from '#features/heroes/HeroSummonData';
import { TrainManager } from '#features/heroes/TrainManager';
import { EquipmentManager } from '#features/items/EquipmentManager';
import { MapManager } from '#features/map/MapManager';
import { TitleManager } from '#features/profile/TitleManager';
import { RankCompetionManager } from '#features/rank/RankCompetionManager';
import { RankManager } from '#features/rank/RankManager';
import { FoundManager } from '#features/shop/FoundManager';
import { ShopManager } from '#features/shop/ShopManager';
import { ChatManager } from '#features/social/ChatManager';
import { MailManager } from '#features/social/MailManager';
import { NewPlayerActiveManager } from '#features/social/NewPlayerActiveManager';
import { TaskManager } from '#features/social/TaskManager';
import { ItemManager } from '#shell/data/ItemManager';
import { SystemManager } from '#shell/data/SystemManager';

/** `parseConf` runs on these at start-up, in this order: later ones read what earlier ones have built. */
export const managers = [
  SettingManager,
  SystemManager,
  ItemManager,
  BulletManager,
  HeroManager,
  EnemyManager,
  BonusManager,
  LevelManager,
  TaskManager,
  HeroSummonData,
  TrainManager,
  GuideManager,
  MailManager,
  MapManager,
  ShopManager,
  BeastSkillManager,
  BeastManager,
  NewPlayerActiveManager,
  FoundManager,
  RankManager,
  RankCompetionManager,
  ChatManager,
  EquipmentManager,
  FashionManager,
  FashionSkillManager,
  TitleManager,
  ExploreManager,
  ActivityManager,
];
