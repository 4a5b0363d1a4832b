/*
 * Connects the fashions to launch, badges and battle by adding functions to the hooks those parts
 * offer. Wiring itself reads no fashion data: each function asks the manager when it is called, so
 * the answers follow the current state.
 */
import { battleHooks } from '#battle/core/battleHooks';
import { FashionSkillManager } from '#battle/heroes/FashionSkillManager';
import { battleSources } from '#shell/data/battleSources';
import { fill } from '#shell/events/hooks';
import { launchHooks } from '#shell/launch/launchHooks';
import { badgeHooks } from '#ui/badges/injectRedPoints';
import { FashionManager } from './FashionManager.ts';
import { RedFashionCanEquipSkill } from './RedFashionCanEquipSkill.ts';
import { RedFashionCanLvUpStar } from './RedFashionCanLvUpStar.ts';
import { RedFashionCanUnlock } from './RedFashionCanUnlock.ts';
import { RedFashionNeedWear } from './RedFashionNeedWear.ts';

/** What the rest of the game asks of the main hero's fashions. */
export function wireFashion(): void {
  // A function rather than the instance, so that wiring does not fetch the manager before launch
  // asks for it.
  const fashions = () => FashionManager.getInstance();
  launchHooks.managers.push(() => FashionSkillManager.getInstance(), fashions);
  badgeHooks.rules.push(
    () => new RedFashionCanUnlock('时装可解锁'),
    () => new RedFashionNeedWear('时装需要穿戴'),
    () => new RedFashionCanLvUpStar('时装可升星'),
    () => new RedFashionCanEquipSkill('时装可装备技能'),
  );
  // Added to a list, beside whatever other sources it holds, whereas the score below is a single
  // named entry.
  battleSources.attributes.push(() => fashions().fashionAllAttrMap);
  fill(battleSources, { fashionScore: () => fashions().score });
  fill(battleHooks, {
    upFashionId: () => fashions().UpFashionId,
    upFashionBulletId: () => fashions().upFashionBulletId,
    // Null when no fashion is worn.
    fashionFlag: () => fashions().curRoleWearFashion?.c.flag ?? null,
  });
}
