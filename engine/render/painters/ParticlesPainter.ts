/*
 * Simulates and draws a particle effect with a fixed pool of quads. `draw` sizes the pool and
 * joins the context's moving set; from then on `tick` advances the time, starts due particles in
 * free slots and moves the live ones. A slot is free when its age has reached its life, so new
 * particles, with both at 0, start out free. Stopping the effect ends only the emission: particles
 * in flight live on.
 */
import type { ParticleEffect, Range } from '../../draw/ParticleEffect.ts';
import type { Particles } from '../../draw/Particles.ts';
import { blend, multiply } from '../colors.ts';
import { PosedQuad } from '../elements.ts';
import { NodePainter } from './NodePainter.ts';

const RADIANS = Math.PI / 180;

/**
 * A number is returned as it is, a range gives a random value between its ends, and a missing
 * value gives the fallback.
 */
const pick = (range: Range | undefined, fallback = 0): number =>
  typeof range === 'object' ? range[0] + Math.random() * (range[1] - range[0]) : (range ?? fallback);

class Particle extends PosedQuad {
  age = 0;
  life = 0;
  x = 0;
  y = 0;
  speedX = 0;
  speedY = 0;
  size = 0;
  angle = 0;
  spin = 0;
}

export class ParticlesPainter extends NodePainter<Particles> {
  private particles: Particle[] = [];
  private plays = 0;
  /** Seconds since `play`, and the number of particles emitted since then. */
  private time = 0;
  private born = 0;

  draw(): void {
    const { effect, count } = this.component;
    const texture = effect?.frame ? this.renderContext.textures.of(effect.frame) : this.renderContext.dot;
    while (this.particles.length < count) this.particles.push(new Particle(texture));
    this.particles.length = count;
    for (const particle of this.particles) {
      particle.texture = texture;
      // The quad is one unit high and keeps the texture's proportions, so `size` is the particle's
      // height: a 64 by 32 texture spans -1 to 1 across.
      const halfWidth = texture.frame.width / texture.frame.height / 2;
      particle.span(-halfWidth, -0.5, halfWidth, 0.5);
    }
    // The pool changes in place, so a copy is needed for setElements to notice a new length.
    this.setElements([...this.particles]);
    this.renderContext.moving.add(this);
  }

  override tick(dt: number): void {
    const { effect, plays, node } = this.component;
    if (!effect || !node.activeInTree) return;
    // A changed play count restarts the effect: the clock and the emission count return to 0, and
    // a life of 0 frees every slot.
    if (plays !== this.plays) {
      this.plays = plays;
      this.time = 0;
      this.born = 0;
      for (const particle of this.particles) particle.life = 0;
    }
    this.time += dt;
    this.release(effect);
    // Flying follows the release, so a particle started in this frame is already placed in it.
    for (const particle of this.particles) this.fly(particle, effect, dt);
    this.box.redraw();
  }

  /** Emits the particles that are due. */
  private release({ recipe }: ParticleEffect): void {
    const { playing, count } = this.component;
    if (!playing || count === 0) return;
    // The mean life sets a rate that keeps about `count` particles alive. With 20 particles and a
    // life of 1 to 3 seconds, 10 are due per second, hence 5 after half a second. A burst makes
    // all of them due at once.
    const life = typeof recipe.life === 'number' ? recipe.life : (recipe.life[0] + recipe.life[1]) / 2;
    const until = recipe.seconds ? Math.min(this.time, recipe.seconds) : this.time;
    const due = recipe.burst ? count : (until / life) * count;
    for (const particle of this.particles) {
      if (this.born >= due) break;
      if (particle.age < particle.life) continue;
      this.born++;
      start(particle, recipe);
    }
    // Example: with 8.5 due and only 3 emitted for want of slots, this becomes 7.5, so no backlog
    // bursts out later.
    this.born = Math.max(this.born, due - 1); // particles without a free slot are skipped
  }

  private fly(particle: Particle, { recipe }: ParticleEffect, dt: number): void {
    if (particle.age >= particle.life) {
      // Zero scale hides a dead particle while its quad stays among the elements.
      particle.put(0, 0, 0, 0, 1, 0);
      return;
    }
    const [gravityX, gravityY] = recipe.gravity ?? [0, 0];
    particle.speedX += gravityX * dt;
    particle.speedY += gravityY * dt;
    particle.x += particle.speedX * dt;
    particle.y += particle.speedY * dt;
    particle.angle += particle.spin * dt;
    particle.age += dt;
    const share = Math.min(1, particle.age / particle.life);
    // Size runs linearly from 1 to `grow` times the start: with `grow` 3 it is doubled at half
    // life.
    const size = particle.size * (1 + ((recipe.grow ?? 1) - 1) * share);
    const angle = particle.angle * RADIANS;
    const [appear, vanish] = recipe.fade ?? [0.1, 0.4];
    // Fades in over the first share of life and out over the last. By default, opacity is 0.5 both
    // at share 0.05 and at 0.8. The tiny divisor avoids dividing by zero when a fade is 0.
    particle.alpha = Math.min(1, share / (appear || 1e-6), (1 - share) / (vanish || 1e-6));
    particle.put(particle.x, particle.y, size, size, Math.cos(angle), Math.sin(angle));
    const [from, to] = recipe.colors ?? [0xffffff, 0xffffff];
    particle.colorize(
      multiply(this.component.node.color, blend(from, to, share)),
      recipe.add ? 'add' : this.component.material,
    );
  }
}

function start(particle: Particle, recipe: ParticleEffect['recipe']): void {
  const [width, height] = recipe.area ?? [0, 0];
  const around = Math.random() * 2 * Math.PI;
  const way = pick(recipe.angle, Math.random() * 360) * RADIANS;
  const speed = pick(recipe.speed);
  particle.age = 0;
  particle.life = pick(recipe.life);
  // A ring starts particles on the edge of the ellipse within the area, otherwise they start
  // anywhere in the rectangle.
  particle.x = (width / 2) * (recipe.ring ? Math.cos(around) : Math.random() * 2 - 1);
  particle.y = (height / 2) * (recipe.ring ? Math.sin(around) : Math.random() * 2 - 1);
  particle.speedX = Math.cos(way) * speed;
  particle.speedY = Math.sin(way) * speed;
  particle.size = pick(recipe.size);
  particle.angle = pick(recipe.turn);
  particle.spin = pick(recipe.spin);
}
