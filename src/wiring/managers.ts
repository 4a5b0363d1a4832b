import { SettingManager } from '#battle/core/SettingManager';
import { BonusManager } from '#battle/heroes/BonusManager';
import { BulletManager } from '#battle/heroes/BulletManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { GuideManager } from '#battle/levels/GuideManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { EquipmentManager } from '#features/items/EquipmentManager';
import { FoundManager } from '#features/shop/FoundManager';
import { ShopManager } from '#features/shop/ShopManager';
import { ChatManager } from '#features/social/ChatManager';
import { MailManager } from '#features/social/MailManager';
import { NewPlayerActiveManager } from '#features/social/NewPlayerActiveManager';
import { TaskManager } from '#features/social/TaskManager';
import { ItemManager } from '#shell/data/ItemManager';
import { SystemManager } from '#shell/data/SystemManager';

/** Who reads tables and listens to pushes from the launch on. Their order counts: later ones read what earlier ones built. */
export const managers = [
  () => SettingManager.getInstance(),
  () => SystemManager.getInstance(),
  () => ItemManager.getInstance(),
  () => BulletManager.getInstance(),
  () => HeroManager.getInstance(),
  () => BonusManager.getInstance(),
  () => LevelManager.getInstance(),
  () => TaskManager.getInstance(),
  () => GuideManager.getInstance(),
  () => MailManager.getInstance(),
  () => ShopManager.getInstance(),
  () => NewPlayerActiveManager.getInstance(),
  () => FoundManager.getInstance(),
  () => ChatManager.getInstance(),
  () => EquipmentManager.getInstance(),
];
