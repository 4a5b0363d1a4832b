import { FashionBadge } from './FashionBadge.ts';
import { FashionManager } from './FashionManager.ts';

/** The skill of an owned fashion finds room in a slot. */
export class RedFashionCanEquipSkill extends FashionBadge {
  protected override isDue(): boolean {
    const fashions = FashionManager.getInstance();
    return fashions.getSkillSlotFashionSkills().some((_, i) => fashions.hasSkillForSlot(i + 1));
  }
}
