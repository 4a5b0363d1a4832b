/*
 * Connects the beasts and their altar to the launch, save, badge, battle and interface hooks, so
 * that those parts need not import the feature. Wiring only registers functions; the values behind
 * them are read when a hook is called. It therefore has to run before the hooks are used, but
 * needs no loaded data.
 */
import { battleHooks } from '#battle/core/battleHooks';
import { BeastSkillManager } from '#battle/heroes/BeastSkillManager';
import { BeastSkillUtil } from '#battle/heroes/beasts/BeastSkillUtil';
import { battleSources } from '#shell/data/battleSources';
import { fill } from '#shell/events/hooks';
import { launchHooks } from '#shell/launch/launchHooks';
import { savedGame } from '#shell/save/savedGame';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import { badgeHooks } from '#ui/badges/injectRedPoints';
import { uiHooks } from '#ui/uiHooks';
import { TaskManager } from '../social/TaskManager.ts';
import { AlterLvUpRed } from './AlterLvUpRed.ts';
import { AlterSeatRed } from './AlterSeatRed.ts';
import { BeastListRed } from './BeastListRed.ts';
import { BeastManager } from './BeastManager.ts';
import { BeastSummonFiveRed } from './BeastSummonFiveRed.ts';
import { BeastSummonRed } from './BeastSummonRed.ts';

/** What the rest of the game asks of the guardian beasts and their altar. */
export function wireBeasts(): void {
  // Getters in place of instances, so wiring creates no manager.
  const beasts = () => BeastManager.getInstance();
  const skills = () => BeastSkillManager.getInstance();
  launchHooks.managers.push(skills, beasts);
  // The same keys appear in `readingOrder` below, and the two have to agree.
  Object.assign(savedGame.sections, { beastSkill: skills, beast: beasts });
  savedGame.readingOrder.push('beastSkill', 'beast');
  savedGame.daily.push(beasts);
  // Factories, each making its rule when called. The strings are the names by which badges find
  // their rule.
  badgeHooks.rules.push(
    () => new BeastSummonFiveRed('神兽召唤5抽'),
    () => new BeastSummonRed('神兽召唤'),
    () => new AlterLvUpRed('祭坛升级'),
    () => new AlterSeatRed('祭坛槽位'),
    () => new BeastListRed('神兽列表'),
  );
  // Read on each call, so later level-ups count.
  battleSources.attributes.push(() => beasts().attrMap);
  fill(battleSources, {
    altarAttack: () => beasts().getJitanAttack(),
    altarHp: () => beasts().getJitanHp(),
    beastScore: () => beasts().score,
  });
  fill(battleHooks, {
    altar: () => {
      // A stage that is not set reads as 1, while `site` is passed on as it is.
      const { stage = 1, site } = beasts().alterInfo;
      return { stage, site };
    },
    countBeastSkill: () => TaskManager.getInstance().reqTaskRecord(ETaskCount.beastSkills, 1),
  });
  fill(uiHooks, { beastSkillText: (skillId, stage) => BeastSkillUtil.getSkillEffectStr(skillId, stage) });
}
