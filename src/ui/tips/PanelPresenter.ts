/*
 * Translates the shell's requests into calls on ui, TipManager and the dialog queue, and keeps no
 * state of its own.
 */
import type { PanelName, PanelWithData } from '#shell/PanelName';
import type { Answer, ConfirmOptions, MessageOptions, Presenter } from '#shell/prompt';
import { SpinnerType } from '../panels/Spinner.ts';
import { ui } from '../panels/ui.ts';
import { confirm } from './confirm.ts';
import { DialogQueue } from './DialogQueue.ts';
import { TipManager } from './TipManager.ts';

/** Shows the shell's dialogs and toasts as panels, once the main scene is up. */
export class PanelPresenter implements Presenter {
  readonly isReady = true;

  open(panel: PanelName, data?: unknown): void {
    // The cast gives up the check that the data suits the panel, so the caller must pair them
    // correctly.
    ui.open({ panel, data } as PanelWithData);
  }

  close(panel: PanelName): void {
    ui.close(panel);
  }

  isOpen(panel: PanelName): boolean {
    return ui.hasOpen(panel);
  }

  closeAll(): void {
    ui.closeAllUI();
  }

  toast(text: string): void {
    TipManager.getInstance().openTip_Text(text);
  }

  /**
   * Waits its turn behind earlier messages and resolves once this one is answered or closed. The
   * answer is dropped, so the caller cannot tell the two apart.
   */
  async message(str: string, { title, ok }: MessageOptions = {}): Promise<void> {
    await DialogQueue.of('PrefabTip_OnlyYes').ask((answer) => ({
      str,
      head: title,
      yes: ok,
      // This panel reports through yesFun, which is turned into the answer that the queue waits
      // for.
      yesFun: () => answer('yes'),
    }));
  }

  confirm(text: string, options: ConfirmOptions = {}): Promise<Answer> {
    return confirm({ text, ...options });
  }

  showLoading(kind: SpinnerType = SpinnerType.network): void {
    ui.showLoadingUI(kind);
  }

  hideLoading(): void {
    ui.hideLoadingUI();
  }
}
