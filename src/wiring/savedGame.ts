import { AutoManager } from '#battle/core/AutoManager';
import { CellManager } from '#battle/core/CellManager';
import { DropItemManager } from '#battle/core/DropItemManager';
import { SettingManager } from '#battle/core/SettingManager';
import { SpeedManager } from '#battle/core/SpeedManager';
import { HeroManager } from '#battle/heroes/HeroManager';
import { HeroSkillManager } from '#battle/heroes/HeroSkillManager';
import { GuideManager } from '#battle/levels/GuideManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { RecordManager } from '#battle/levels/RecordManager';
import { ActivityManager } from '#features/activity/ActivityManager';
import { EquipmentManager } from '#features/items/EquipmentManager';
import { ShopManager } from '#features/shop/ShopManager';
import { ChatManager } from '#features/social/ChatManager';
import { GameData } from '#shell/data/GameData';
import { RandomManager } from '#shell/data/RandomManager';
import { SystemManager } from '#shell/data/SystemManager';
import { fill } from '#shell/events/hooks';
import { CloudMananger } from '#shell/save/CloudMananger';
import { type SavedSection, savedGame } from '#shell/save/savedGame';

/** These keep one part for a run and another for good: here it is the latter. */
const lasting = (owner: { getSaveObj_Info(): unknown; setSaveObj_Info(section?: never): void }): SavedSection => ({
  getSaveObj: () => owner.getSaveObj_Info(),
  setSaveObj: (section) => owner.setSaveObj_Info(section as never),
});

/** Whose state the document on the device holds, and in which orders it is written, read and reset. */
export function wireSavedGame(): void {
  fill(savedGame, {
    sections: {
      data: () => GameData.getInstance(),
      speed: () => SpeedManager.getInstance(),
      heroInfo: () => lasting(HeroManager.getInstance()),
      heroSkill: () => HeroSkillManager.getInstance(),
      dropItem: () => lasting(DropItemManager.getInstance()),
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
      chat: () => ChatManager.getInstance(),
      equipment: () => EquipmentManager.getInstance(),
      activity: () => ActivityManager.getInstance(),
    },
    readingOrder: [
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
      'random',
      'gameCell',
      'systemObj',
      'chat',
      'equipment',
      'activity',
    ],
    daily: [() => ShopManager.getInstance(), () => CloudMananger.getInstance()],
  });
}
