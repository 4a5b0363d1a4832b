import { FashionBadge } from './FashionBadge.ts';
import { FashionManager } from './FashionManager.ts';

/** Badge rule: an unequipped skill of an owned fashion fits into a slot. */
export class RedFashionCanEquipSkill extends FashionBadge {
  protected override isDue(): boolean {
    const fashions = FashionManager.getInstance();
    return fashions.getSkillSlotFashionSkills().some((_, i) => fashions.hasSkillForSlot(i + 1));
  }
}
