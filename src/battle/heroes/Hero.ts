import { instantiate, type Node, timers, tween } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { MathUtils } from '#shell/util/MathUtils';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { playSound } from '#ui/audio';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { battleClock, STEP } from '../core/BattleClock.ts';
import { battleHooks } from '../core/battleHooks.ts';
import { chance } from '../core/chance.ts';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { GameControl } from '../core/GameControl.ts';
import { GameControlConst } from '../core/GameControlConst.ts';
import { GameScene } from '../core/GameScene.ts';
import { ShowTextManager } from '../core/ShowTextManager.ts';
import { SpeedManager, timeBySpeed } from '../core/SpeedManager.ts';
import { ELevelTermEffectType } from '../levels/ELevelTermEffectType.ts';
import { GuideManager } from '../levels/GuideManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { BonusManager } from './BonusManager.ts';
import type { BulletInfo } from './BulletInfo.ts';
import { BulletManager } from './BulletManager.ts';
import { EEffect_Type } from './EEffect_Type.ts';
import { EffecManager } from './EffecManager.ts';
import { Hero_HPBar } from './Hero_HPBar.ts';
import { HeroBuffs, type HeroBuffsSave } from './HeroBuffs.ts';
import { EHero_Buff, HeroAction, HeroConsts } from './HeroConsts.ts';
import { HeroData } from './HeroData.ts';
import type { HeroInfo } from './HeroInfo.ts';
import { HeroManager } from './HeroManager.ts';
import { HeroSkillManager } from './HeroSkillManager.ts';
import type { HeroSkill, HeroSkillSave } from './skills/HeroSkill.ts';

/** The source of a heal for the statistics: 1 drops and others, 2 a partner's skill, 3 lifesteal. */
interface HealSource {
  type: 1 | 2 | 3;
  skillId?: number;
}

export interface HeroSave extends HeroBuffsSave {
  id: number;
  isMain: boolean;
  x: number;
  isRallied?: boolean;
  heroSkill?: HeroSkillSave | null;
  curHp?: number;
  totalHp?: number;
}

const MELEE = 1;
/** Factors on the dodge chance against boss and berserk attacks. */
const BOSS_DODGE = 0.7;
const BERSERK_DODGE = 0.2;
const WORD_SIZE = 30;
const HIT_SIZE = 22;
const TEXT_HEIGHT = 70;
/** Width of the range at the field's lower edge in which partners pick their aim for each volley. */
const AIM_WIDTH = 560;
const AIM_Y = -450;

/** A figure on the hero line: the main hero, whose hit points are the life of the run, or a partner. */
export class Hero extends UINodeComponent {
  spine!: SpineDelegateComponent;
  shodow: Node | null = null;
  effectNode!: Node;
  lb_cd: Node | null = null;
  img_relife: Node | null = null;

  readonly data = new HeroData();
  readonly buffs = new HeroBuffs(this);
  /** Null for the main hero, and for a partner that has not learned its skill. */
  skill: HeroSkill | null = null;
  isMoving = false;
  /** Saved with the run and cleared by every walk. */
  isRallied = false;

  private _fashionId = 0;
  private hpBar: Hero_HPBar | null = null;
  private newX = 0;
  /** Steps since facing and walk animation were last refreshed. */
  private clipTimer = 0;
  /** The number that `lb_cd` shows. */
  private shownCd = -1;
  /** Shots left in a partner's volley. */
  private shotsLeft = 0;
  /** Step at which the next shot leaves. */
  private nextShot = 0;
  private shotSpeed = { x: 0, y: 0 };
  private muzzle = { x: 0, y: 0 };

  get isMain(): boolean {
    return this.data.isMain;
  }

  private get lineY(): number {
    return GameConsts.getHeroY(this.isMain);
  }

  private get point(): { x: number; y: number } {
    return { x: this.node.x, y: this.node.y };
  }

  override onLoad(): void {
    this.spine = this.node.find('spine')?.getOrAdd(SpineDelegateComponent) as SpineDelegateComponent;
    this.shodow = this.node.find('shodow');
    this.lb_cd = this.node.find('lb_cd');
    this.img_relife = this.node.find('img_relife');
    this.effectNode = this.node.find('effectNode') ?? this.node;
    eventer.on(GameEvent.EVENT_CHANGE_SPEED, this.refreshGameSpeed, this);
  }

  init(info: HeroInfo | null): void {
    this.data.setInfo(info);
    this.isRallied = false;
  }

  setFashionId(id: number): void {
    this._fashionId = id;
  }

  /** Loads the skeleton of the hero, or of the worn fashion. */
  resetView(): void {
    this.node.setScale(1);
    for (const name of ['lb_cd', 'img_relife', 'nd_pop']) {
      const part = this.node.find(name);
      if (part) part.active = false;
    }
    const fashion = this.isMain ? this._fashionId || battleHooks.upFashionId() : 0;
    this.spine.initArmature(fashion ? `hero_0_${fashion}` : `hero_${this.data.id}`);
    this.idle();
    this.refreshGameSpeed();
  }

  refreshGameSpeed(): void {
    this.spine.setBaseSpeed(SpeedManager.getInstance().getGameSpeed());
  }

  /** One fixed step. */
  mUpdate(): void {
    if (this.isMoving) this.walk();
    else this.idle();
    if (this.skill) this.drawSkillState(this.skill);
  }

  /** The turns until the skill is due, and the heart of a revive that is ready. */
  private drawSkillState(skill: HeroSkill): void {
    const { lb_cd, img_relife } = this;
    if (img_relife) img_relife.active = skill.isRevive && HeroSkillManager.getInstance().isCanRelife();
    if (!lb_cd) return;
    lb_cd.active = skill.needShowCd();
    if (skill.cdFt === this.shownCd) return;
    this.shownCd = skill.cdFt;
    this.setText(lb_cd, skill.cdFt);
  }

  // ---- moves -------------------------------------------------------------------------------------------------------

  setDir(right = true): void {
    this.spine.node.setScale(right ? -1 : 1, 1);
  }

  /** Like `setDir`, but keeps the enlarged size of a cast. */
  setSkillingDir(right: boolean): void {
    const { node } = this.spine;
    node.scaleX = Math.abs(node.scaleX) * (right ? -1 : 1);
  }

  /** Plays the idle animation without interrupting another action. */
  private idle(): void {
    if (this.data.isDead()) return;
    const { current } = this.spine;
    if (current === HeroAction.walk || current === '') this.spine.play(HeroAction.idle, { loop: true });
  }

  private playOnce(action: string): void {
    this.spine.play(action, { times: 1, done: () => this.onShootEnd(), skipSame: true });
  }

  startMoveHero(x = Math.floor(GameConsts.SCENE_LEFT + 50 + 600 * chance.roll())): void {
    this.isMoving = true;
    this.isRallied = false;
    this.newX = x;
    this.refreshWalk();
  }

  /** Repeated during the walk, since a hit animation may have replaced it. */
  private refreshWalk(): void {
    this.clipTimer = 0;
    this.setDir(this.newX > this.node.x);
    this.spine.play(HeroAction.walk, { loop: true, skipSame: true });
  }

  private walk(): void {
    const way = this.newX - this.node.x;
    if (Math.abs(way) > HeroConsts.MOVE_SPEED) {
      this.node.setPosition(this.node.x + Math.sign(way) * HeroConsts.MOVE_SPEED, this.lineY);
      if (++this.clipTimer >= HeroConsts.CLIP_SPEED_MOVE) this.refreshWalk();
      return;
    }
    this.node.setPosition(this.newX, this.lineY);
    this.isMoving = false;
    HeroManager.getInstance().checkMoveEnd();
  }

  // ---- volleys -----------------------------------------------------------------------------------------------------

  /** Called while the player aims towards x. */
  beforeShoot(x: number): void {
    this.setDir(x > this.node.x);
    this.spine.play(HeroAction.preshoot, { loop: true, skipSame: true });
  }

  readyShoot(): void {
    if (this.isMain) {
      this.buffs.removeSuperLine();
      this.spine.play(HeroAction.shoot, { loop: true, skipSame: true });
      return;
    }
    const aimX = Math.floor(AIM_WIDTH * chance.roll() - AIM_WIDTH / 2);
    this.shotSpeed = MathUtils.Instance.getSpeedTo(GameConsts.BULLET_SPEED, this.node.x, this.lineY, aimX, AIM_Y);
    this.shotsLeft = this.data.info?.getSelfBullet() ?? 0;
    // The first shot leaves when the arm is thrown forward. The delay is counted in fixed steps, not by the animation.
    const throwing = this.spine.eventTime(HeroAction.shoot, 'shoot');
    this.nextShot = battleClock.step + Math.max(1, Math.round(Math.max(0, throwing) / STEP));
  }

  /** Fires a partner's shots. Called in every step of a volley. */
  updateShoot(): void {
    if (this.isMain || this.shotsLeft <= 0) return;
    this.setDir(this.shotSpeed.x > 0);
    this.playOnce(HeroAction.shoot);
    if (battleClock.step < this.nextShot) return;
    this.nextShot = battleClock.step + GameControlConst.SHOOT_INTERVAL;
    this.shotsLeft--;
    this.aimMuzzle();
    BulletManager.getInstance().newBullet(
      this.getBulletInfoById(this.data.bulletId),
      this.node.x + this.muzzle.x,
      this.lineY + this.muzzle.y,
      this.shotSpeed.x,
      this.shotSpeed.y,
      this,
    );
  }

  getBulletInfoById(id: number): BulletInfo | undefined {
    return BulletManager.getInstance().data_all.getBulletInfo(id);
  }

  /** Called for each bullet of the main hero; returns to idle after the last. */
  shoot(_index: number, remaining: number): void {
    if (this.isMain && remaining <= 0) this.onShootEnd();
  }

  onShootEnd(): void {
    if (this.isMoving || !this.isValid || this.data.isDead()) return;
    this.spine.play('');
    this.idle();
  }

  /** Reads the muzzle position of the shooting pose from the rig, so that it does not depend on rendering. */
  private aimMuzzle(): void {
    const { x, y } = this.spine.data?.boneAt(HeroAction.shoot, 'shoot', 'bullet') ?? { x: 0, y: 0 };
    const { node } = this.spine;
    this.muzzle = { x: x * Math.sign(node.scaleX) + node.x, y: y + node.y };
  }

  // ---- hit points --------------------------------------------------------------------------------------------------

  private term(key: ELevelTermEffectType): number {
    return LevelManager.getInstance().currentLevel.getTermEffectValue(key);
  }

  /** Hit points after the term of a daily challenge. */
  private underTerm(hp: number): number {
    return Math.ceil((hp * (1000 + this.term(ELevelTermEffectType.TotalHp))) / 1000);
  }

  initHp(current: number, total: number): void {
    this.data.resetHp(this.underTerm(current), this.underTerm(total));
    this.hpBar ??= instantiate(LoaderManager.getInstance().PrefabsGame_HPBar_Hero).get(Hero_HPBar);
    if (this.hpBar) {
      this.hpBar.hero = this.node;
      GameScene.getInstance()?.layer('heroBar').add(this.hpBar.node);
    }
    this.refreshHpBar();
  }

  /** Applies an increase of the maximum hit points at once. A decrease is ignored during the battle. */
  resetTotalHp(): void {
    const { curHp, totalHp } = this.data;
    const total = this.underTerm(GameData.getInstance().getHp());
    if (!this.hpBar || total <= totalHp) return;
    this.data.resetHp(Math.ceil((total * curHp) / totalHp), total);
    this.refreshHpBar();
    this.showskillEffect(EEffect_Type.EnemyAddHp);
  }

  refreshHpBar(): void {
    this.hpBar?.setlHp(Math.max(0, this.data.curHp), this.data.totalHp, this.buffs.valueOf(EHero_Buff.Yichu));
  }

  beAttack(damage: number, kind = MELEE, fromBoss = false, berserk = false, silent = false): void {
    if (!this.isValid || this.data.isDead() || GameControl.getInstance().hasEnded) return;
    if (this.buffs.has(EHero_Buff.Invincible) || this.buffs.has(EHero_Buff.InvincibleJingtong)) {
      this.say('免疫');
      return;
    }
    if (this.dodges(kind, fromBoss, berserk)) {
      this.say('闪避');
      return;
    }
    this.playBeAttack(silent);
    const add = Math.floor((this.term(ELevelTermEffectType.EnemyDamageAdd) * damage) / 1000);
    const hurt = this.buffs.absorb(this.block(damage + add, kind));
    if (hurt > 0) ShowTextManager.getInstance().showDamage_Normal(this.above(), hurt, HIT_SIZE);
    else this.say('吸收');
    this.data.curHp -= hurt;
    if (this.data.curHp <= 0 && this.isSaved()) return;
    this.refreshHpBar();
    if (this.data.curHp <= 0) this.fall();
  }

  private dodges(kind: number, fromBoss: boolean, berserk: boolean): boolean {
    const { currentData } = GameData.getInstance();
    const odds = kind === MELEE ? currentData.getmeleeMissOdds() : currentData.getrangeMissOdds();
    if (odds <= 0) return false;
    const left = odds * (fromBoss ? BOSS_DODGE : 1) * (berserk ? BERSERK_DODGE : 1);
    return currentData.getFinghtRandom(0, 1000) <= left;
  }

  private block(damage: number, kind: number): number {
    const { currentData } = GameData.getInstance();
    const melee = kind === MELEE;
    const odds = melee ? currentData.getMeleeBlockingOdds() : currentData.getRangedBlockingOdds();
    if (odds <= 0 || currentData.getFinghtRandom(0, 1000) > odds) return damage;
    const value = melee ? currentData.getMeleeBlockingValue() : currentData.getRangedBlockingValue();
    this.say('格挡');
    return Math.floor((damage * (1000 - Math.min(1000, value))) / 1000);
  }

  /** Whether a lethal hit is survived: always in the tutorial, and once with the matching bonus. */
  private isSaved(): boolean {
    if (GuideManager.getInstance().isGuideLevel()) {
      this.data.curHp = this.data.totalHp;
      return false;
    }
    const bonus = BonusManager.getInstance().data_all;
    if (!bonus.isSuperBody()) return false;
    bonus.setSuperBody(false);
    playSound('skill_qishi');
    this.data.curHp = 1;
    this.buffs.addBuff(EHero_Buff.InvincibleJingtong);
    this.refreshHpBar();
    return true;
  }

  /** Ends the run, unless a partner can revive the hero. */
  fall(): void {
    this.spine.play(HeroAction.dead, { times: 1, done: null });
    const skills = HeroSkillManager.getInstance();
    if (!skills.isCanRelife()) {
      GameControl.getInstance().gameOver();
      return;
    }
    GameControl.getInstance().changeStep(EGameControl_Step.LOST);
    skills.doRelife();
  }

  /** `overflowToShield`: excess healing becomes a shield for one turn. */
  addHp(amount: number, source: HealSource, show = true, overflowToShield = false): void {
    if (!this.isValid || this.data.isDead()) return;
    const adds = [
      this.term(ELevelTermEffectType.AddHp),
      Math.max(0, GameData.getInstance().currentData.getRecoverHp()),
      BonusManager.getInstance().data_all.getRecoverHp(),
    ];
    const heal = Math.ceil(adds.reduce((value, add) => (value * (1000 + add)) / 1000, amount));
    LevelManager.getInstance().currentLevel.analytics.analAddHp(heal, source);
    const { data } = this;
    const over = data.curHp + heal - data.totalHp;
    data.curHp = Math.min(data.totalHp, data.curHp + heal);
    if (overflowToShield && over > 0) this.buffs.addBuff(EHero_Buff.Yichu, 1, [over]);
    this.refreshHpBar();
    if (!show) return;
    this.showskillEffect(EEffect_Type.EnemyAddHp);
    ShowTextManager.getInstance().showAddHp(this.above(), heal);
  }

  playBeAttack(silent = false): void {
    this.spine.play(HeroAction.beattack, { times: 1, done: () => this.onShootEnd() });
    if (!silent) playSound('jizhong', false, 50);
  }

  private above(): { x: number; y: number } {
    return { x: this.node.x, y: this.node.y + TEXT_HEIGHT };
  }

  private say(word: string): void {
    ShowTextManager.getInstance().showLabelText(this.point, Language.getStrByStr(word), WORD_SIZE, '#ffffff');
  }

  // ---- highlighting -------------------------------------------------------------------------------------------------

  /** Highlights the hero briefly while a skill affects it. */
  showHightLinght(): void {
    this.showHightLinght2();
    this.later(0.5, () => this.hideHightLight());
  }

  showHightLinght2(): void {
    GameScene.getInstance()?.showHeroSkill(this);
    tween(this.node).to(timeBySpeed(0.3), { scale: 1.1 }).start();
  }

  hideHightLight(): void {
    this.node.setScale(1);
    this.stepBack();
  }

  /** A partner casts its skill. */
  playSkill(name: string): void {
    const bubble = this.node.find('nd_pop');
    if (bubble) {
      this.setText(bubble.find('lb_skillName'), name);
      bubble.active = true;
      bubble.setPosition(0, 80 + 20 * Math.random()).setScale(0.2);
      tween(bubble)
        .to(timeBySpeed(0.4), { scale: 1 }, { easing: 'backOut' })
        .delay(timeBySpeed(1.5))
        .set({ active: false })
        .start();
    }
    this.act(this.spine.has(HeroAction.shoot1) ? HeroAction.shoot1 : HeroAction.shoot);
  }

  playFashionSkillAction(): void {
    this.act(HeroAction.shoot);
  }

  /** Enlarges the hero in the spotlight, then plays the action. */
  private act(action: string): void {
    GameScene.getInstance()?.showHeroSkill(this);
    const { node } = this.spine;
    const side = Math.sign(node.scaleX) || 1;
    const grow = timeBySpeed(0.1);
    tween(node)
      .to(grow, { scaleX: 1.15 * side, scaleY: 1.15 })
      .start();
    if (this.shodow) tween(this.shodow).to(grow, { scale: 1.15 }).start();
    this.showskillEffect(EEffect_Type.HeroUseSkill, 1.15);
    this.later(0.75, () => {
      this.playOnce(action);
      this.stepBack();
    });
    this.later(1.35, () => {
      tween(node)
        .to(grow, { scaleX: Math.sign(node.scaleX) || 1, scaleY: 1 })
        .start();
      if (this.shodow) tween(this.shodow).to(grow, { scale: 1 }).start();
    });
  }

  private stepBack(): void {
    const scene = GameScene.getInstance();
    scene?.addHero(this);
    scene?.hideHeroSkill();
  }

  showskillEffect(type = EEffect_Type.HeroAddHp, scale = 1): void {
    EffecManager.getInstance().showEffect_ByType(type, 0, 0, scale, this.effectNode);
  }

  /** Runs purely visual work after a delay in game seconds. */
  private later(seconds: number, work: () => void): void {
    timers.after(timeBySpeed(seconds), work, this); // cancelled when the hero is cleared
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  /** Value of the extended aiming line buff, 0 without it. */
  getSuperLine(): number {
    return this.buffs.valueOf(EHero_Buff.SuperLine);
  }

  getSaveObj(): HeroSave {
    const { id, isMain, curHp, totalHp } = this.data;
    const hp = isMain ? { curHp, totalHp } : {};
    const heroSkill = this.skill?.getSaveObj() ?? null;
    return { id, isMain, x: this.node.x, isRallied: this.isRallied, ...hp, heroSkill, ...this.buffs.getSaveObj() };
  }

  setSaveObj(save?: HeroSave): void {
    if (!save) return;
    this.node.setPosition(save.x, this.lineY);
    this.data.resetHp(save.curHp ?? this.data.curHp, save.totalHp ?? this.data.totalHp);
    this.isRallied = save.isRallied ?? false;
    this.skill?.setSaveObj(save.heroSkill);
    this.buffs.setSaveObj(save);
    this.refreshHpBar();
  }

  clear(): void {
    eventer.offTarget(this);
    this.buffs.clear();
    this.hpBar?.node.destroy();
    this.node.destroy();
  }
}
