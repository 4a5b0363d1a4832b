import { instantiate } from '#engine';
import type { FieldsOf, GameRoute } from '#proto';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Consts } from '#shell/launch/Consts';
import { askGame } from '#shell/net/askGame';
import { TEAM_SLOTS } from '#shell/rules/heroStrength';
import { SaveManager } from '#shell/save/SaveManager';
import { HeroJson } from '#shell/tables/HeroJson';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { DropItemManager } from '../core/DropItemManager.ts';
import { Hero } from './Hero.ts';
import { HeroInfo } from './HeroInfo.ts';

const TEAM = 1;
/** Operation codes of a team slot change. */
const PUT = 2;
const EMPTY = 3;

export interface TeamSlot {
  index: number;
  hero: HeroInfo | null;
  unlock: boolean;
  teamId: number;
}

interface Site {
  index?: number | null;
  heroId?: number | null;
  unlock?: boolean | null;
  teamId?: number | null;
}

interface TeamSave {
  list: { index: number; hero: number; unlock: boolean; teamId: number }[];
}

type Done = () => void;
type Fail = (message: string) => void;

/** The roster, the eight team slots, and the heroes of the current battle. */
export class HeroAllData {
  infos: HeroInfo[] = [];
  /** The heroes of the battle, the main hero first. */
  heros: Hero[] = [];
  /** Slots 1 to 8 in order. */
  teams: TeamSlot[] = [];

  private byId = new Map<number, HeroInfo>();

  parseConf(): void {
    this.infos = HeroJson.jsonData.map((row) => new HeroInfo(row));
    this.byId = new Map(this.infos.map((info) => [info.id, info]));
    this.teams = Array.from({ length: TEAM_SLOTS }, (_slot, i) => ({
      index: i + 1,
      hero: null,
      unlock: false,
      teamId: TEAM,
    }));
  }

  getInfoById(id: number): HeroInfo | null {
    return this.byId.get(id) ?? null;
  }

  // ---- the team ----------------------------------------------------------------------------------------------------

  /** Applies the team sent by the server. */
  refreshTeamsInfo(sites: readonly Site[]): void {
    for (const site of sites) {
      const slot = this.teams[(site.index ?? 0) - 1];
      if (!slot) continue;
      slot.hero = this.getInfoById(site.heroId ?? 0);
      slot.unlock = site.unlock ?? false;
      slot.teamId = site.teamId ?? TEAM;
    }
    for (const info of this.infos) info.setTeamIndex(0);
    for (const { hero, index } of this.teams) hero?.setTeamIndex(index);
    this.getEquipHeroLvs();
    DropItemManager.getInstance().rejoinTeam();
    this.announce();
  }

  /** Reports the levels of the team's heroes, on which equipment attributes depend. */
  getEquipHeroLvs(): void {
    GameData.getInstance().setEquipmentHeroLvs(this.teams.flatMap(({ hero }) => (hero ? [hero.lv] : [])));
  }

  /** Puts a hero into a slot, or empties it with 0, without a request to the server. */
  changeTeamInfo(index: number, heroId: number): void {
    const slot = this.teams[index - 1];
    if (!slot) return;
    slot.hero?.setTeamIndex(0);
    slot.hero = this.getInfoById(heroId);
    slot.hero?.setTeamIndex(index);
    this.saveTeam();
  }

  /** The first free slot; 0 when there is none, or when the hero has one already. */
  hasEmptyTeamIndex(heroId = 0): number {
    if (this.getInfoById(heroId)?.teamIndex) return 0;
    return this.teams.find(({ unlock, hero }) => unlock && !hero)?.index ?? 0;
  }

  reqChangeTeamInfo(index: number, heroId: number, onDone?: Done, onFail?: Fail): void {
    if (!Consts.IS_USESERCER) this.changeTeamInfo(index, heroId);
    const opt = heroId > 0 ? PUT : EMPTY;
    this.ask('POST team/change', { opt, index, heroId, teamId: TEAM }, onDone, onFail);
  }

  /** Fills the team with the strongest heroes. */
  reqAutoTeam(onDone?: Done, onFail?: Fail): void {
    if (!Consts.IS_USESERCER) this.autoEquipTeam();
    const siteList = this.bestTeam().map(({ slot, hero }) => ({
      teamId: TEAM,
      heroId: hero.id,
      index: slot.index,
      unlock: true,
    }));
    this.ask('POST team/auto', { siteList }, onDone, onFail);
  }

  /** Fills the team with the strongest heroes when playing offline. */
  autoEquipTeam(): void {
    const best = this.bestTeam();
    for (const slot of this.teams) {
      slot.hero?.setTeamIndex(0);
      slot.hero = null;
    }
    for (const { slot, hero } of best) {
      slot.hero = hero;
      hero.setTeamIndex(slot.index);
    }
    this.saveTeam();
  }

  /** Whether another hero could join the team. */
  teamRed(): boolean {
    return this.hasEmptyTeamIndex() > 0 && this.infos.some((info) => info.getIsActive() && !info.teamIndex);
  }

  upgradeRed(): boolean {
    return this.infos.some((info) => info.isCanUpgrade());
  }

  private bestTeam(): { slot: TeamSlot; hero: HeroInfo }[] {
    const heroes = this.infos.filter((info) => info.getIsActive()).sort((a, b) => b.score - a.score);
    return this.teams
      .filter(({ unlock }) => unlock)
      .slice(0, heroes.length)
      .map((slot, i) => ({ slot, hero: heroes[i] as HeroInfo }));
  }

  private ask<R extends GameRoute>(route: R, fields: FieldsOf<R>, onDone?: Done, refused?: Fail): void {
    if (Consts.IS_USESERCER) askGame(route, fields, () => onDone?.(), { refused });
  }

  private saveTeam(): void {
    SaveManager.getInstance().saveGame();
    this.announce();
  }

  private announce(): void {
    GameData.getInstance().resetAttibute();
    eventer.emit(GameEvent.EVENG_HERO_TEAM_REFRESH);
    eventer.emit(GameEvent.EVENT_HERO_INFO_CHANGE);
  }

  // ---- the battle --------------------------------------------------------------------------------------------------

  /** Creates a hero for the battle; 0 is the main hero. */
  getHeroById(id: number): Hero {
    const hero = instantiate(LoaderManager.getInstance().prefabGame_Hero).getOrAdd(Hero);
    this.heros.push(hero);
    hero.init(this.getInfoById(id));
    return hero;
  }

  findHeroById(id: number): Hero | null {
    return this.heros.find((hero) => hero.data.id === id) ?? null;
  }

  // ---- without a server --------------------------------------------------------------------------------------------

  getSaveObj(): TeamSave | undefined {
    if (Consts.IS_USESERCER) return undefined;
    return {
      list: this.teams.map(({ index, hero }) => ({ index, hero: hero?.id ?? 0, unlock: true, teamId: TEAM })),
    };
  }

  setSaveObj(save?: TeamSave): void {
    if (Consts.IS_USESERCER) return;
    for (const slot of this.teams) {
      slot.unlock = true;
      slot.hero = this.getInfoById(save?.list.find(({ index }) => index === slot.index)?.hero ?? 0);
      slot.hero?.setTeamIndex(slot.index);
    }
  }
}
