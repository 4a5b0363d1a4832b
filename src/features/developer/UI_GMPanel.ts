import { bindView, Component } from '#engine';
import { Consts } from '#shell/launch/Consts';
import type { auto_PrefabUI_Top } from '#views';
import { DeveloperButton } from './DeveloperButton.ts';
import { type DeveloperAction, developerActions } from './developerActions.ts';

/** Leads to a screen that the panel would cover. */
const LEAVING: readonly string[] = ['onTowerEditor', 'onDailyClearEditor'] satisfies DeveloperAction[];

/** The developers' switches in the top bar; players never see them. */
export class UI_GMPanel extends Component {
  override onLoad(): void {
    this.node.active = Consts.IS_GM;
    const { btnGM, panel } = bindView<Pick<auto_PrefabUI_Top, 'btnGM' | 'panel'>>(this.node);
    panel.active = false;
    btnGM.on('click', () => {
      panel.active = !panel.active;
    });
    for (const button of panel.getAll(DeveloperButton)) {
      button.node.on('click', () => {
        developerActions[button.action as DeveloperAction](button.amount);
        if (LEAVING.includes(button.action)) panel.active = false;
      });
    }
  }
}
