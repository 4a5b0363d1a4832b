/**
 * Simulates a crowded field as a repeatable load: positions, speeds and damage come from
 * arithmetic instead of chance, and the number of bullets and occupants stays fixed. `step` moves
 * the bullets, then deals the hits that have come due, which depend on elapsed time and not on
 * where bullets are.
 */
export const WIDTH = 750;
export const HEIGHT = 1625;
const BULLETS = 300;
const COLUMNS = 7;
const ROWS = 9;
const CELL = 98;
/** Floating numbers per second, and the lifetime of each in seconds. */
const NUMBERS = 100;
export const NUMBER_SECONDS = 0.8;
export const FULL = 5000;

interface Mover {
  x: number;
  y: number;
  speedX: number;
  speedY: number;
}

export interface Occupant {
  x: number;
  y: number;
  hp: number;
}

/** A full field without rules: bullets bounce off the edges, and occupants lose hit points at a steady rate. */
export class Battle {
  readonly bullets: Mover[] = [];
  readonly occupants: Occupant[] = [];
  private due = 0;
  private hits = 0;

  constructor(private readonly onHit: (occupant: Occupant, damage: number) => void) {
    for (let i = 0; i < BULLETS; i++) {
      const angle = i * 2.4;
      this.bullets.push({
        x: 40 + ((i * 53) % 670),
        y: 300 + ((i * 97) % 1000),
        speedX: 900 * Math.cos(angle),
        speedY: 900 * Math.sin(angle),
      });
    }
    for (let i = 0; i < COLUMNS * ROWS; i++) {
      this.occupants.push({ x: 81 + (i % COLUMNS) * CELL, y: 420 + Math.floor(i / COLUMNS) * CELL, hp: FULL });
    }
  }

  step(dt: number): void {
    for (const bullet of this.bullets) {
      bullet.x += bullet.speedX * dt;
      bullet.y += bullet.speedY * dt;
      // Sets the sign by edge instead of flipping it, so a bullet still outside after a step keeps
      // heading inwards.
      if (bullet.x < 20 || bullet.x > WIDTH - 20)
        bullet.speedX = bullet.x < 20 ? Math.abs(bullet.speedX) : -Math.abs(bullet.speedX);
      if (bullet.y < 200 || bullet.y > 1350)
        bullet.speedY = bullet.y < 200 ? Math.abs(bullet.speedY) : -Math.abs(bullet.speedY);
    }
    // Fractions carry over in `due`: a step of 1/60 s adds about 1.67, so it deals one or two
    // hits.
    for (this.due += NUMBERS * dt; this.due >= 1; this.due--) {
      // 37 and 63 share no factor, so 63 successive hits reach each occupant once.
      const occupant = this.occupants[(this.hits++ * 37) % this.occupants.length];
      if (!occupant) continue;
      const damage = 100 + ((this.hits * 71) % 900);
      occupant.hp = occupant.hp > damage ? occupant.hp - damage : FULL;
      this.onHit(occupant, damage);
    }
  }
}
