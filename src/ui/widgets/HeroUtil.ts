/*
 * Turns hero flags, qualities and tags into translated names and colours, and fills a row of four
 * skill icons. The lookups read the constant tables here and fall back to an empty name, white or
 * null for unknown keys, while the icons take their hero from the interface hooks.
 */
import type { Node } from '#engine';
import type { EFlag_Type } from '#shell/data/GameConsts';
import { Language } from '#shell/text/Language';
import { uiHooks } from '../uiHooks.ts';
import { HeroSkillIcon, type SkillLook } from './HeroSkillIcon.ts';

const FLAGS: Partial<Record<string, string>> = {
  Physics: '物理',
  Ice: '冰系',
  Fire: '火系',
  Wind: '风系',
  Lightning: '雷系',
};

const QUALITIES = [
  { name: '', color: '#ffffff' },
  { name: '优秀', color: '#32A8EB' },
  { name: '史诗', color: '#B732EB' },
  { name: '传说', color: '#EA8046' },
  { name: '神话', color: '#FA3B0C' },
];

/** Colour and name of the tags of bullets and skills; tag 1 is the first entry. */
const TAGS = [
  ['#20b460', '子弹'],
  ['#f2740e', '觉醒'],
  ['#e23d35', '群伤'],
  ['#f2740e', '单体'],
  ['#e9b515', '复活'],
  ['#e9b515', '免疫'],
  ['#a2b5b7', '护盾'],
  ['#20b460', '回复'],
  ['#a91a13', '斩杀'],
  ['#a04acd', '控制'],
  ['#35b3e2', '增益'],
  ['#a04acd', '减益'],
  ['#a2b5b7', '物理'],
  ['#20b460', '风系'],
  ['#e23d35', '火系'],
  ['#a04acd', '雷系'],
  ['#35b3e2', '冰系'],
  ['#35b3e2', '辅助'],
] as const;

/**
 * The position is the number in the icon node's name, so reordering these entries changes which
 * node shows what; index 2 is also tested below.
 */
const SKILL_ICONS: Pick<SkillLook, 'type' | 'isAwake'>[] = [
  { type: 'bullet' },
  { type: 'skill' },
  { type: 'bullet', isAwake: true },
  { type: 'skill', isAwake: true },
];

/**
 * The Chinese text is itself the lookup key. Empty text skips the lookup.
 */
const translated = (text: string): string => (text ? Language.getStrByStr(text) : '');

/** Names, colours and icons of heroes, as the screens show them. */
export const HeroUtil = {
  getFlagName: (flag: EFlag_Type): string => translated(FLAGS[flag] ?? ''),
  getQualityName: (quality: number): string => translated(QUALITIES[quality]?.name ?? ''),
  getQualityColor: (quality: number): string => QUALITIES[quality]?.color ?? '#ffffff',

  /** Fills the icons "HeroSkillIcon0" to "HeroSkillIcon3" below a node. Heroes of quality 1 have no awakened bullet. */
  refreshHeroSkillIcons(node: Node, heroId: number, isHideLock = false): void {
    const heroInfo = uiHooks.heroInfo(heroId);
    SKILL_ICONS.forEach((look, i) => {
      const icon = node.find(`HeroSkillIcon${i}`);
      // For an unknown hero the icons stay as they were, neither hidden nor redrawn.
      if (!icon || !heroInfo) return;
      icon.active = i !== 2 || heroInfo.quality > 1;
      if (icon.active) icon.get(HeroSkillIcon)?.refreshView({ ...look, heroInfo, isHideLock });
    });
  },

  getHeroBulletTypeInfo(tag: number): { color: string; name: string } | null {
    // Tags count from 1: tag 14 reads index 13, the wind entry. Tag 0 or one past the end gives
    // null.
    const found = TAGS[tag - 1];
    return found ? { color: found[0], name: translated(found[1]) } : null;
  },
};
