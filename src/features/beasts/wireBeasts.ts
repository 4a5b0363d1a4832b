import { BeastSkillUtil } from '#battle/heroes/beasts/BeastSkillUtil';
import { battleSources } from '#shell/data/battleSources';
import { fill } from '#shell/events/place';
import { launchPlaces } from '#shell/launch/launchPlaces';
import { savedGame } from '#shell/save/savedGame';
import { badgePlaces } from '#ui/badges/injectRedPoints';
import { uiPlaces } from '#ui/uiPlaces';
import { AlterLvUpRed } from './AlterLvUpRed.ts';
import { AlterSeatRed } from './AlterSeatRed.ts';
import { BeastListRed } from './BeastListRed.ts';
import { BeastManager } from './BeastManager.ts';
import { BeastSummonFiveRed } from './BeastSummonFiveRed.ts';
import { BeastSummonRed } from './BeastSummonRed.ts';

/** What the rest of the game asks of the guardian beasts and their altar. */
export function wireBeasts(): void {
  const beasts = () => BeastManager.getInstance();
  launchPlaces.managers.push(beasts);
  savedGame.sections.beast = beasts;
  savedGame.readingOrder.push('beast');
  savedGame.daily.push(beasts);
  badgePlaces.rules.push(
    () => new BeastSummonFiveRed('神兽召唤5抽'),
    () => new BeastSummonRed('神兽召唤'),
    () => new AlterLvUpRed('祭坛升级'),
    () => new AlterSeatRed('祭坛槽位'),
    () => new BeastListRed('神兽列表'),
  );
  battleSources.attributes.push(() => beasts().attrMap);
  fill(battleSources, {
    altarAttack: () => beasts().getJitanAttack(),
    altarHp: () => beasts().getJitanHp(),
    beastScore: () => beasts().score,
  });
  fill(uiPlaces, { beastSkillText: (skillId, stage) => BeastSkillUtil.getSkillEffectStr(skillId, stage) });
}
