import { GameControl } from '#battle/core/GameControl';
import { BonusManager } from '#battle/heroes/BonusManager';
import { timers } from '#engine';
import { PanelStateEnum } from '#ui/panels/panelTypes';
import { ui } from '#ui/panels/ui';

interface Answer {
  /** Seconds for which a player would have the panel open. */
  seconds: number;
  act(data: { cb?: () => void }): void;
}

const goOn = (seconds: number): Answer => ({ seconds, act: ({ cb }) => cb?.() });

/** The panels that a run waits for. */
const ANSWERS: Record<string, Answer> = {
  PrefabTip_Bonus: { seconds: 2.3, act: pickBonus },
  PrefabUI_BonusAdditionUnlockTip: goOn(2),
  PrefabUI_BossInfoTip: goOn(2),
  HeroSummonShow: goOn(3),
};

/** Picks the bonus that auto battle would. */
function pickBonus(): void {
  const offers = BonusManager.getInstance().data_all.getRandInfos();
  const [best] = offers.sort((a, b) => b.qulityLv() - a.qulityLv());
  best?.selected();
  GameControl.getInstance().startBonus();
}

/** The panels that the game tried to open. Clear it before checking for one. */
export const asked: string[] = [];

/** Replaces the opening of panels: those that ask something are answered after the time a player would need. */
export function answerPanels(): void {
  ui.hasOpen = (panel) => asked.includes(panel);
  ui.getPanelState = (panel) => (ui.hasOpen(panel) ? PanelStateEnum.Opened : PanelStateEnum.Closed);
  ui.open = async (option) => {
    const { panel, data } = typeof option === 'string' ? { panel: option, data: null } : option;
    asked.push(panel);
    const answer = ANSWERS[panel];
    if (answer) timers.after(answer.seconds, () => answer.act((data ?? {}) as { cb?: () => void }));
  };
}
