import type { FieldsOf, GameRoute } from '#proto';
import { EGAME_ERROR_CODE } from '#shell/data/GameConsts';
import { askGame } from '#shell/net/askGame';
import { toast } from '#shell/toast';
import { ui } from '#ui/panels/ui';

/** Seconds that the curtain stays down. */
const CURTAIN = 0.3;

/** Asks the server to open a run. That it is open already is nothing to tell the player. */
export function askToEnter<R extends GameRoute>(
  route: R,
  fields: FieldsOf<R>,
  done: () => void,
  refused?: () => void,
): void {
  askGame(route, fields, done, {
    refused(text, code) {
      refused?.();
      if (text && code !== EGAME_ERROR_CODE.INDEXERROR) toast(text);
    },
  });
}

/** The screens go behind a curtain, and a run begins. */
export function leaveScreens(begin: () => void): void {
  const action = (): void => {
    ui.closeAllUI();
    begin();
  };
  ui.open({ panel: 'PrefabTip_ShadyPlot', data: { time: CURTAIN, action } });
}
