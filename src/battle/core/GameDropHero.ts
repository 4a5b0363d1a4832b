import { EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { HeroJson } from '#shell/tables/HeroJson';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { EffecManager } from '../heroes/EffecManager.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { DropItemManager } from './DropItemManager.ts';

/** Id of the hero that the tutorial adds to the team by its own script. */
const LESSON_HERO = 3;

/** A hero freed from a cage, shown on its cell until the drops are collected. */
export class GameDropHero extends UINodeComponent {
  heroId = 0;
  /** Shards that come with the hero. */
  count = 0;

  show(heroId: number, count: number): void {
    this.heroId = heroId;
    this.count = count;
    const spine = this.node.getAll(SpineDelegateComponent)[0];
    spine?.initArmature(`hero_${heroId}`);
    spine?.play('idle', { loop: true });
  }

  /** Adds the hero to the team for this run if a slot is free. Returns its id if it is new to the player, else 0. */
  doBack(): number {
    const { heroId, node } = this;
    const heroes = HeroManager.getInstance();
    const info = heroes.getInfoById(heroId);
    const isNew = !info?.getIsActive();
    const slot = heroes.data_all.hasEmptyTeamIndex(heroId);
    if (slot > 0 && heroId !== LESSON_HERO) this.join(slot, isNew);
    if (!isNew) this.toastShards();
    EffecManager.getInstance().showEffect_GetHero({ x: node.x + 98, y: node.y + 120 }, heroId, this.count);
    node.destroy();
    return isNew ? heroId : 0;
  }

  private join(slot: number, isNew: boolean): void {
    const { heroId, node } = this;
    const heroes = HeroManager.getInstance();
    if (isNew) heroes.getInfoById(heroId)?.unlockForRun();
    heroes.data_all.changeTeamInfo(slot, heroId);
    GameData.getInstance().currentData.resetBulletByHero();
    eventer.emit(GameEvent.EVENT_BULLET_CHANGE, 2);
    DropItemManager.getInstance().setDropHeroInfo(isNew ? heroId : 0, heroId, slot);
    heroes.newHero(heroId);
    EffecManager.getInstance().showEffect_Summon(node.x, node.y);
    const { gameType, level_normal } = LevelManager.getInstance();
    if (gameType === EGame_StageType.NORMAL) level_normal.testGetHero(heroId);
  }

  private toastShards(): void {
    const name = Language.getStrByStr(HeroJson.getData(this.heroId)?.name ?? '');
    toast('获得【{name}】伙伴碎片x{num}', { name, num: this.count });
  }
}
