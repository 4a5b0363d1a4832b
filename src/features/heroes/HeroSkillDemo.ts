/*
 * Plays a looping scene in which the hero shoots, a bomb drops and enemies fall or burn. Each
 * stage schedules the next through after() or the end of a movement, and the last one calls
 * replay(), which sets the field up again before the cycle restarts. One cycle takes 0.3 + 0.95 +
 * 0.4 + 0.2 + 1.2 + 1.8 = 4.85 seconds, so a changed delay shifts what comes behind it.
 */
import { Skeleton } from '#engine';
import { playSound } from '#ui/audio';
import { SkillDemo } from '#ui/motion/SkillDemo';
import { showSpine } from '#ui/motion/showSpine';

/** Indices of the enemies hit by the bomb. The next two step into the fire, and one more only advances. */
const STRUCK = [0, 1, 2, 3, 4, 5, 6, 7];
const BURNT = [8, 9];
const LAST = 10;
const START = { 8: 216, 9: 216, 10: 323 } as const;
/** Distance that the enemies advance, in units. */
const STEP = 93;
const GROWN = 1.15;
const FALL = { from: 500, to: 90, seconds: 0.4 };

/** Preview scene of the rabbit's bomb and its burning ground. */
export class HeroSkillDemo extends SkillDemo {
  override replay(): void {
    this.resetField();
    for (const name of ['nd_fire', 'nd_skill', 'nd_pop']) this.part(name).active = false;
    // Object.entries yields the places as strings, hence the conversion. doNextRound moves these
    // enemies down, so each replay has to set their heights again.
    for (const [place, y] of Object.entries(START)) this.enemy(Number(place)).y = y;
    this.after(0.3, () => this.doHeroSkill());
  }

  private doHeroSkill(): void {
    showSpine(this.part('effect_hero'));
    this.callOut();
    const [hero, shadow] = [this.part('spine_hero'), this.part('hero_shodow')];
    // Grows and shrinks in step with the hero: 0.1 + 1.25 here and 0.1 + 0.65 + 0.6 there both
    // start the shrinking at 1.35 seconds.
    this.move(shadow).to(0.1, { scale: GROWN }).delay(1.25).to(0.1, { scale: 1 }).start();
    // A negative scaleX keeps the figure mirrored while it grows.
    this.move(hero)
      .to(0.1, { scaleX: -GROWN, scaleY: GROWN })
      .delay(0.65)
      .call(() => {
        const figure = hero.get(Skeleton);
        figure?.play('shoot', { times: 1, done: () => figure.play('idle', { loop: true }) });
      })
      .delay(0.6)
      .to(0.1, { scaleX: -1, scaleY: 1 })
      .start();
    this.after(0.95, () => this.dropBomb());
  }

  private callOut(): void {
    const pop = this.part('nd_pop');
    pop.active = true;
    pop.setScale(0.2).y = 80 + 20 * Math.random();
    this.move(pop)
      .to(0.4, { scale: 1 }, { easing: 'backOut' })
      .delay(1.5)
      .call(() => {
        pop.active = false;
      })
      .start();
  }

  private dropBomb(): void {
    const [skill, rabbit, blast] = [this.part('nd_skill'), this.part('tuzi'), this.part('spine_skill')];
    skill.active = true;
    blast.active = false;
    rabbit.active = true;
    rabbit.y = FALL.from;
    this.move(rabbit)
      .to(FALL.seconds, { y: FALL.to })
      .call(() => {
        rabbit.active = false;
        showSpine(blast);
        this.after(0.2, () => this.doEnemybeAttack());
      })
      .start();
  }

  private doEnemybeAttack(): void {
    if (!this.isMin) playSound('skill_huoyan');
    this.part('nd_fire').active = true;
    for (const place of STRUCK) {
      this.fell(this.enemy(place));
      this.showDamage(place, '-200K');
    }
    this.after(1.2, () => this.doNextRound());
  }

  private doNextRound(): void {
    // All three move down by STEP: places 8 and 9 from 216 to 123, place 10 from 323 to 230. The
    // burning waits 0.7 seconds, longer than the 0.5 of the move.
    for (const place of [...BURNT, LAST]) {
      const enemy = this.enemy(place);
      this.move(enemy)
        .to(0.5, { y: enemy.y - STEP })
        .start();
    }
    this.after(0.7, () => {
      for (const place of BURNT) this.burn(place);
    });
    this.after(1.8, () => this.replay());
  }

  private burn(place: number): void {
    const enemy = this.enemy(place);
    this.showHp(enemy, 0.59, '59.5k');
    this.flinch(enemy);
    this.showDamage(place, '-40.5k');
  }
}
