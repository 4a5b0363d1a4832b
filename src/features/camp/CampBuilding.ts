import { type Node, tween, tweens } from '#engine';

export interface CampBuildingParts {
  house: Node;
  /** Seen in its place while it is locked; some lands have none. */
  lock: Node | null;
  /** Come and go with the house: its plate, its button. */
  signs: readonly Node[];
}

/** A building of the camp, or what stands there before it is open. */
export class CampBuilding {
  constructor(private readonly parts: CampBuildingParts) {}

  /** `pops`: a house that was not there yet jumps up. */
  lay(isOpen: boolean, pops = false): void {
    const { house, lock, signs } = this.parts;
    const isNew = isOpen && !house.active;
    house.active = isOpen;
    if (lock) lock.active = !isOpen;
    for (const sign of signs) sign.active = isOpen;
    if (!isNew || !pops) return;
    tweens.stopTarget(house);
    tween(house.setScale(0.2)).to(0.15, { scale: 1.2 }).to(0.05, { scale: 1 }).start();
  }
}
