import { type Node, tween, tweens } from '#engine';

interface CampBuildingParts {
  building: Node;
  /** Shown instead of the building while it is locked. Some backgrounds have none. */
  lock: Node | null;
  /** Shown and hidden together with the building: its name plate and its button. */
  signs: readonly Node[];
}

/** A building of the camp and its locked placeholder. */
export class CampBuilding {
  constructor(private readonly parts: CampBuildingParts) {}

  /** With `pops`, a building that was locked until now appears with an animation. */
  setOpen(isOpen: boolean, pops = false): void {
    const { building, lock, signs } = this.parts;
    const isNew = isOpen && !building.active;
    building.active = isOpen;
    if (lock) lock.active = !isOpen;
    for (const sign of signs) sign.active = isOpen;
    if (!isNew || !pops) return;
    tweens.stopTarget(building);
    tween(building.setScale(0.2)).to(0.15, { scale: 1.2 }).to(0.05, { scale: 1 }).start();
  }
}
