/*
 * Joins the persistent roster of heroes, their levels and team slots, with the hero objects that
 * exist during a battle; both live in one shared data object. Server messages and saves update the
 * roster, and the team derived from it supplies attack, hit points and bullets. For a battle, the
 * main hero is created first, which refills the places on the line, and partners then draw their
 * places and get their skills. Turn calls are passed on to the heroes in the battle, and clearing
 * empties that list while the roster stays.
 */
import { instantiate, type Node } from '#engine';
import { game } from '#proto';
import { type EFlag_Type, GameConsts } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { Consts } from '#shell/launch/Consts';
import { netChannel } from '#shell/net/netChannel';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { playSound } from '#ui/audio';
import { battleClock } from '../core/BattleClock.ts';
import { chance } from '../core/chance.ts';
import { GameControl } from '../core/GameControl.ts';
import { GameScene } from '../core/GameScene.ts';
import { GuideManager } from '../levels/GuideManager.ts';
import { EffectAddHeroBullet } from './EffectAddHeroBullet.ts';
import type { Hero, HeroSave } from './Hero.ts';
import { HeroAllData } from './HeroAllData.ts';
import type { HeroInfo, HeroInfoSave } from './HeroInfo.ts';
import { HeroSkillManager } from './HeroSkillManager.ts';

/** Number of positions on the hero line. */
const POSITIONS = 10;
const LINE_WIDTH = 600;
/**
 * Limits the partners rebuilt from a saved battle; further entries are dropped.
 */
const MOST_PARTNERS = 8;
const STAR_UP_LEVEL = 35;

/** Timing of the partners' bullet gifts at the start of a run, in seconds: first gift, first flight, gap, flight. */
const GIFT = { show: 0.3, fly: 0.5, step: 0.15, end: 1.2 };

/** The roster for offline play: the first twelve heroes at a high level. */
const OFFLINE_HEROES: HeroInfoSave[] = Array.from({ length: 12 }, (_hero, i) => ({ id: i + 1, star: 6, lv: 50 }));

interface InfoSave {
  infos?: HeroInfoSave[];
  team?: ReturnType<HeroAllData['getSaveObj']>;
}

/** Keeps the roster in sync with the server and controls the heroes of a battle. */
export class HeroManager {
  static getInstance(): HeroManager {
    return singleton(HeroManager);
  }

  readonly data_all = new HeroAllData();
  mainHero: Hero | null = null;

  /**
   * Indices of the places not yet taken, from 0 to 9. Empty until a main hero is created or a move
   * begins.
   */
  private freePlaces: number[] = [];
  /**
   * Gift nodes that are shown but have not yet taken off. Whoever empties this list takes over the
   * nodes.
   */
  private gifts: Node[] = [];

  parseConf(): void {
    this.data_all.parseConf();
    netChannel.subscribeHttp(game.HeroList, this.onHeroList, this);
    netChannel.subscribeHttp(game.TeamInfo, (message) => this.data_all.refreshTeamsInfo(message.list ?? []), this);
    // The main hero's total depends on the game data, so it is recomputed on a change; between
    // battles there is no main hero and nothing happens.
    eventer.on(GameEvent.EVENT_CHANGE_GAMEDATA, () => this.mainHero?.resetTotalHp(), this);
  }

  private onHeroList(message: game.HeroList): void {
    for (const hero of message.list ?? []) {
      const info = this.getInfoById(hero.heroId ?? 0);
      // The server may list an id that the roster does not know; such an entry is skipped and the
      // rest still apply.
      if (!info) continue;
      info.resetInfo(hero);
      if (info.teamIndex > 0) this.data_all.getEquipHeroLvs();
    }
    // Runs once after the whole list, and before the event, so that listeners find the attributes
    // already reset.
    GameData.getInstance().resetAttibute();
    eventer.emit(GameEvent.EVENT_HERO_INFO_CHANGE);
  }

  // ---- the roster --------------------------------------------------------------------------------------------------

  getInfoById(id: number): HeroInfo | null {
    return this.data_all.getInfoById(id);
  }

  getActiveHeros(): HeroInfo[] {
    return this.data_all.infos.filter((info) => info.getIsActive());
  }

  /** The team, the strongest first. */
  getTeamHeros(): HeroInfo[] {
    // Empty slots drop out here. The result is a new array, so sorting it leaves the slot order
    // untouched.
    return this.data_all.teams
      .flatMap(({ hero }) => (hero ? [hero] : []))
      .sort((a, b) => b.getAttack() - a.getAttack());
  }

  /** The slots: the filled ones by strength, then the empty ones. */
  getTeamInfoList(): HeroAllData['teams'] {
    // An empty slot counts as -1, which puts it behind even a hero with attack 0. Slots with
    // attacks 300, none and 500 come out as 500, 300, none; ties keep their slot order.
    const attack = (hero: HeroInfo | null): number => hero?.getAttack() ?? -1;
    return [...this.data_all.teams].sort((a, b) => attack(b.hero) - attack(a.hero) || a.index - b.index);
  }

  /** Bullet ids that the team adds to every volley. */
  getAddBulletByTeams(): number[] {
    return this.getTeamHeros().flatMap((hero) => {
      const gift = hero.getAddBulletInfo();
      // Repeats the id once per bullet: a gift with id 7 and num 3 adds 7, 7, 7. A hero without a
      // gift adds nothing.
      return gift ? new Array<number>(gift.num).fill(gift.id) : [];
    });
  }

  getBulletIdsByTeam(): number[] {
    return this.getTeamHeros().map((hero) => hero.config.bullet);
  }

  getTeamAttack(): number {
    return this.sum((hero) => hero.getAttack());
  }

  getTeamHp(): number {
    return this.sum((hero) => hero.getHp());
  }

  getTeamScore(): number {
    return this.sum((hero) => hero.score);
  }

  /** Damage by element that all owned heroes add, per mille. */
  getFlagDamageAdd(): Map<EFlag_Type, number> {
    const sums = new Map<EFlag_Type, number>();
    for (const hero of this.getActiveHeros()) {
      const { type, value } = hero.getFlagDamageAdd();
      // Heroes of the same element add up: 50 and 30 give 80 per mille. An element without an
      // owned hero has no entry.
      sums.set(type, (sums.get(type) ?? 0) + value);
    }
    return sums;
  }

  /**
   * One hero at the required level is enough, whether or not it is in the team.
   */
  isUnlockStarUp(): boolean {
    return this.data_all.infos.some((info) => info.lv >= STAR_UP_LEVEL);
  }

  private sum(worth: (hero: HeroInfo) => number): number {
    return this.getTeamHeros().reduce((sum, hero) => sum + worth(hero), 0);
  }

  // ---- battle setup -------------------------------------------------------------------------------------------------

  /** `fashionId`: overrides the worn fashion. */
  newMainHero(fashionId = 0): Hero {
    const hero = this.data_all.getHeroById(0);
    const data = GameData.getInstance();
    hero.setFashionId(fashionId);
    hero.data.isMain = true;
    this.mainHero = hero;
    GameScene.getInstance()?.addHero(hero);
    hero.node.setPosition(0, GameConsts.HERO_Y);
    hero.initHp(data.getHp(), data.getHp());
    // Gives a starting bullet only when there is none, so bullets already collected are kept.
    if (data.getBulletNum() <= 0) data.addBullet(0);
    // Frees all places for the partners that follow. The main hero stands at x 0 and takes none.
    this.resetHeroPosIndex();
    hero.resetView();
    return hero;
  }

  newHero(id: number): Hero {
    const hero = this.data_all.getHeroById(id);
    GameScene.getInstance()?.addHero(hero);
    hero.node.setPosition(this.getRandomHeroX(), GameConsts.getHeroY(false));
    hero.resetView();
    // Null when the partner has not learned a skill. Otherwise the skill manager also lists the
    // skill for its cooldowns, so creating a partner twice would list it twice.
    hero.skill = HeroSkillManager.getInstance().checkCreateSkill(hero);
    return hero;
  }

  readFightHeros(): void {
    for (const info of this.getTeamHeros()) this.newHero(info.id);
  }

  /** Takes a random free slot of the hero line and returns its x; any x on the line when all are taken. */
  getRandomHeroX(): number {
    const start = GameConsts.SCENE_LEFT + 50;
    const free = this.freePlaces;
    if (free.length === 0) return start + LINE_WIDTH * chance.roll();
    const place = chance.pick(free) as number;
    free.splice(free.indexOf(place), 1);
    // Places are 60 apart: place 3 lies 180 right of the start, and place 9, the last, 540.
    return start + (LINE_WIDTH * place) / POSITIONS;
  }

  resetHeroPosIndex(): void {
    this.freePlaces = Array.from({ length: POSITIONS }, (_place, i) => i);
  }

  getMainHeroX(): number {
    return this.mainHero?.node.x ?? 0;
  }

  getMainHeroPos(): { x: number; y: number } {
    return { x: this.getMainHeroX(), y: GameConsts.HERO_Y };
  }

  // ---- the turn ----------------------------------------------------------------------------------------------------

  private get heros(): Hero[] {
    return this.data_all.heros;
  }

  beforeShoot(x: number): void {
    this.mainHero?.beforeShoot(x);
  }

  readyShoot(): void {
    for (const hero of this.heros) hero.readyShoot();
  }

  updateShoot(): void {
    for (const hero of this.heros) hero.updateShoot();
  }

  shoot(index: number, remaining: number): void {
    for (const hero of this.heros) hero.shoot(index, remaining);
  }

  mUpdate(): void {
    // Runs backwards so that a hero leaving the list during its own update does not make the loop
    // skip another.
    for (let i = this.heros.length - 1; i >= 0; i--) this.heros[i]?.mUpdate();
  }

  /** Moves every hero to a new position. */
  startMoveHero(): void {
    // Must come before the loop: the places taken earlier would otherwise still count, and heroes
    // would soon get arbitrary, overlapping positions.
    this.resetHeroPosIndex();
    for (const hero of this.heros) {
      // During a guide that sets a boss position, the main hero goes there and uses up no place.
      const lesson = hero.isMain && GuideManager.getInstance().getGuideBossPos();
      hero.startMoveHero(lesson ? lesson.x : this.getRandomHeroX());
    }
  }

  checkMoveEnd(): void {
    // The last hero to arrive ends the move; an empty list counts as arrived.
    if (!this.heros.some((hero) => hero.isMoving)) GameControl.getInstance().endMoveHero();
  }

  doBuffRound(): void {
    for (const hero of this.heros) hero.buffs.doBuffRound();
  }

  /** The partners show the bullets that they bring along, which then fly to the counter. */
  checkAddFightBullet(then: () => void): void {
    const partners = this.heros.filter((hero) => !hero.isMain);
    if (partners.length === 0) {
      then();
      return;
    }
    partners.forEach((hero, i) => {
      battleClock.after(GIFT.show + GIFT.step * i, () => this.showGift(hero));
    });
    // Grows with the number of partners, so the flight starts 0.35 seconds after the last gift
    // appears. With three partners, gifts show at 0.3, 0.45 and 0.6, fly at 0.95, and `then` runs
    // at 2.15.
    const fly = GIFT.fly + GIFT.step * partners.length;
    battleClock.after(fly, () => {
      for (const hero of partners) hero.hideHightLight();
      // Emptying the list here keeps `clearAll` from destroying gifts that are already in flight.
      for (const gift of this.gifts.splice(0)) gift.get(EffectAddHeroBullet)?.doFly();
    });
    battleClock.after(fly + GIFT.end, then);
  }

  private showGift(hero: Hero): void {
    playSound('bubble');
    hero.showHightLinght2();
    const prefab = LoaderManager.getInstance().getGameEffect('PrefabsGame_EffectAddHeroBullet');
    const gift = hero.data.info?.getAddBulletInfo();
    // A partner without a gift is still highlighted and heard, but shows no bullets.
    if (!prefab || !gift) return;
    const node = instantiate(prefab);
    const at = GameScene.getInstance()?.convertToUIPosition({ x: hero.node.x, y: hero.node.y + 100 });
    if (at) node.get(EffectAddHeroBullet)?.show(gift.id, at, gift.num);
    this.gifts.push(node);
  }

  // ---- saves -------------------------------------------------------------------------------------------------------

  getSaveObj(): { heros: HeroSave[] } {
    return { heros: this.heros.map((hero) => hero.getSaveObj()) };
  }

  /**
   * Rebuilds each hero before loading its state into it. A partner id that appears twice is
   * restored once, from its first entry.
   */
  setSaveObj(save?: { heros: HeroSave[] }): void {
    const partners = new Set<number>();
    for (const one of save?.heros ?? []) {
      if (one.isMain) this.newMainHero().setSaveObj(one);
      else if (partners.size < MOST_PARTNERS && !partners.has(one.id)) {
        partners.add(one.id);
        this.newHero(one.id).setSaveObj(one);
      }
    }
  }

  getSaveObj_Info(): InfoSave {
    return { infos: this.data_all.infos.map((info) => info.getSaveObj()), team: this.data_all.getSaveObj() };
  }

  setSaveObj_Info(save?: InfoSave): void {
    const known = save?.infos ?? [];
    // With a server, the saved list is used as it is. Offline, a list shorter than twelve is
    // replaced as a whole: five saved heroes give way to the twelve offline ones.
    const infos = Consts.IS_USESERCER || known.length >= OFFLINE_HEROES.length ? known : OFFLINE_HEROES;
    for (const info of infos) this.getInfoById(info.id)?.setSaveObj(info);
    this.data_all.setSaveObj(save?.team);
  }

  clearAll(): void {
    // Empties the shared array in place, so everything that holds it sees no heroes, even while
    // they are being cleared.
    for (const hero of this.data_all.heros.splice(0)) hero.clear();
    this.mainHero = null;
    for (const gift of this.gifts.splice(0)) gift.destroy();
  }
}
