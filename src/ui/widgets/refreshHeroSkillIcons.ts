import type { Node } from '#engine';
import type { HeroIconInfo } from '../uiHooks.ts';
import { HeroSkillIcon, type SkillLook } from './HeroSkillIcon.ts';

const LOOKS: Pick<SkillLook, 'type' | 'isAwake'>[] = [
  { type: 'bullet' },
  { type: 'skill' },
  { type: 'bullet', isAwake: true },
  { type: 'skill', isAwake: true },
];

/** Fills the icons "HeroSkillIcon0" to "HeroSkillIcon3" below a node. Plain heroes have no awakened bullet. */
export function refreshHeroSkillIcons(node: Node, heroInfo: HeroIconInfo, isHideLock = false): void {
  LOOKS.forEach((look, i) => {
    const icon = node.find(`HeroSkillIcon${i}`);
    if (!icon) return;
    icon.active = i !== 2 || heroInfo.quality > 1;
    if (icon.active) icon.get(HeroSkillIcon)?.refreshView({ ...look, heroInfo, isHideLock });
  });
}
