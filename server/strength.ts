import type { AttributeMap } from '#shell/data/battleSources';
import type { EFlag_Type } from '#shell/data/GameConsts';

/** A feature's contribution to the player's strength. Rates are in percent. */
export interface Strength {
  /** Attack and hit points of the main hero. */
  attack?: number;
  hp?: number;
  attackRate?: number;
  hpRate?: number;
  /** Attack and hit points of the heroes in the team. */
  teamAttack?: number;
  teamHp?: number;
  /** Power that is added directly. */
  score?: number;
  /** A fraction of the power from the main hero's attack and hit points, added once more. */
  share?: number;
  /** Raw attribute values; rates are in hundredths of a percent. */
  attributes?: AttributeMap;
  /** Damage bonuses by element, per mille. */
  elements?: { readonly [Flag in EFlag_Type]?: number };
}

const BASE: Strength = { attack: 100, hp: 500 };

/** The fraction by which 100% of each attribute raises the power score. */
const WEIGHTS: AttributeMap = {
  iceDmgAdd: 0.25,
  fireDmgAdd: 0.25,
  windDmgAdd: 0.25,
  lightningDmgAdd: 0.25,
  crit: 0.5,
  critDamageAdd: 0.25,
  meleeMissOdds: 1,
  rangedMissOdds: 1,
  meleeBlockingOdds: 0.5,
  rangedBlockingOdds: 0.5,
  meleeBlockingValueAdd: 0.5,
  rangedBlockingValueAdd: 0.5,
  leechOdds: 0.5,
  leechValueAdd: 0.5,
  recoverHp: 0.25,
};

/** Computes the power score from the contributions of all features. */
export function powerScore(parts: readonly Strength[]): number {
  const all = [BASE, ...parts];
  const sum = (value: (part: Strength) => number | undefined) =>
    all.reduce((total, part) => total + (value(part) ?? 0), 0);
  const attribute = (name: keyof AttributeMap) => sum((part) => part.attributes?.[name]);

  const attack = sum((part) => part.attack) + attribute('attack');
  const hp = sum((part) => part.hp) + attribute('hp');
  const attackRate = sum((part) => part.attackRate) + attribute('attackRate') / 100;
  const hpRate = sum((part) => part.hpRate) + attribute('hpRate') / 100;
  const base =
    (5 * attack + hp) * (1 + sum((part) => part.share)) +
    sum((part) => part.score) +
    (5 * Math.ceil(attack + sum((part) => part.teamAttack)) * attackRate) / 100 +
    (Math.ceil(hp + sum((part) => part.teamHp)) * hpRate) / 100;

  let boost = 1;
  for (const [name, weight] of Object.entries(WEIGHTS))
    boost += (weight * attribute(name as keyof AttributeMap)) / 10000;
  for (const { elements = {} } of all) for (const bonus of Object.values(elements)) boost += bonus / 4000;
  return Math.ceil(base * boost);
}
