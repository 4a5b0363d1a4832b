import type { Found } from '../src/dev/GameHandle.ts';

type Soon<T> = T | Promise<T>;

/** The game under test, in the browser or without a screen. */
interface Played {
  find(name: string): Soon<Found | null>;
  state(): Soon<Record<string, unknown>>;
  tap(name: string): Promise<void>;
  drag(name: string, x: number, y: number, seconds?: number): Promise<void>;
  wait(seconds: number): Promise<void>;
}

interface BattleState {
  isWaiting: boolean;
  target: { x: number; y: number } | null;
}

/** [panel, node to tap] for the panels that a player dismisses with a tap, topmost first. */
const ANSWERS = [
  ['PrefabTip_SystemUnlock', 'PrefabTip_SystemUnlock/back'],
  ['PrefabUI_PlayerUpgradeTip', 'PrefabUI_PlayerUpgradeTip/btn_back'],
  ['PrefabsGame_GuidePlot', 'PrefabsGame_GuidePlot/rect'],
  ['PrefabsGame_GuideTouchView', 'PrefabsGame_GuideTouchView/nd_touch'],
  ['PrefabUI_HeroSkillDetailTip', 'PrefabUI_HeroSkillDetailTip/btn_close'], // a tap on the new hero hit a skill
  ['HeroSummonShow', 'HeroSummonShow/Panel'],
  ['PrefabUI_BonusAdditionUnlockTip', 'PrefabUI_BonusAdditionUnlockTip/mask'],
  ['PrefabTip_Bonus_SellectItem/nd_stars', 'PrefabTip_Bonus_SellectItem/nd_stars'], // blessings may be locked
  ['PrefabTip_Bonus', 'PrefabTip_Bonus_SellectItem'],
  ['PrefabUI_Continue_Normal', 'btn_ads'],
  ['PrefabTip_ShowReward', 'PrefabTip_ShowReward/btn_back'],
  ['PrefabUI_BeStronger', 'PrefabUI_BeStronger/mask'],
  ['PrefabUI_HeroBulletUpTip', 'PrefabUI_HeroBulletUpTip/mask'],
  ['PrefabUI_HeroUpgrade', 'PrefabUI_HeroUpgrade/btn_back'],
  ['PrefabUI_HeroPanel', 'PrefabUI_HeroPanel/btn_back'],
  ['HeroSummonPanel', 'HeroSummonPanel/btn_back'],
] as const;

/**
 * Plays like a person: dismisses dialogues, follows the guides, picks bonuses and aims at the nearest monster.
 * Returns when `isOver` is truthy; fails after `seconds` of game time.
 */
export async function playRun(game: Played, isOver: () => Soon<unknown>, seconds = 1800): Promise<void> {
  for (let passed = 0; passed < seconds; passed += 0.5) {
    if (await isOver()) return;
    if (!(await answer(game))) await shoot(game);
    await game.wait(0.5);
  }
  throw new Error(`after ${seconds} s: ${JSON.stringify(await game.state())}`);
}

async function answer(game: Played): Promise<boolean> {
  for (const [panel, button] of ANSWERS) {
    if (!(await game.find(panel))) continue;
    await game.tap(button).catch(() => {}); // not ready yet
    return true;
  }
  return (await game.find('PrefabsGame_GuideInstruction')) !== null;
}

async function shoot(game: Played): Promise<void> {
  const { isWaiting, target } = ((await game.state()).battle ?? {}) as Partial<BattleState>;
  const field = await game.find('GameScene/touch');
  const aim = (await game.find('arrowline')) ?? target;
  if (!isWaiting || !field || !aim) return;
  await game.drag('GameScene/touch', aim.x - field.x, aim.y - field.y, 0.5).catch(() => {}); // a panel opened meanwhile
}
