import { GameControl } from '#battle/core/GameControl';
import { BonusManager } from '#battle/heroes/BonusManager';
import { timers } from '#engine';
import { PanelStateEnum } from '#ui/panels/panelTypes';
import { ui } from '#ui/panels/ui';

interface Answer {
  /** How long the panel stands. */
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

/** The one that auto battle takes. */
function pickBonus(): void {
  const offers = BonusManager.getInstance().data_all.getRandInfos();
  const [best] = offers.sort((a, b) => b.qulityLv() - a.qulityLv());
  best?.selected();
  GameControl.getInstance().startBonus();
}

/** Every panel that was to open; whoever looks for one empties the list first. */
export const asked: string[] = [];

/** From now on no panel opens: those that ask for something are answered, in the time that a player needs. */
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
