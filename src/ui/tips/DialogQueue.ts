import { singleton } from '#shell/events/singleton';
import type { PanelData, PanelWithData } from '#shell/PanelName';
import type { Answer } from '#shell/prompt';
import { Queue } from '#shell/util/Queue';
import { ui } from '../panels/ui.ts';

type Dialog = 'ConfirmPrefab' | 'ConfirmUseItemPrefab' | 'PrefabTip_OnlyYes';

/** Builds a dialog's open data around the callback that delivers its answer. */
type MakeData<Panel extends Dialog> = (answer: (answer: Answer) => void) => PanelData<Panel>;

/** Shows the dialogs of one panel one at a time: a new one waits until the previous one is answered. */
export class DialogQueue<Panel extends Dialog> {
  /** One queue per panel; logout discards it. */
  static of<Panel extends Dialog>(panel: Panel): DialogQueue<Panel> {
    const queue = singleton(DialogQueue<Panel>, panel);
    queue.panel = panel;
    return queue;
  }

  private panel!: Panel;
  private readonly pending = new Queue<{ makeData: MakeData<Panel>; resolve(answer: Answer): void }>();

  /** Resolves with the answer, or with "close" if the dialog was closed without one. */
  ask(makeData: MakeData<Panel>): Promise<Answer> {
    return new Promise((resolve) => {
      this.pending.push({ makeData, resolve });
      if (this.pending.size() === 1) this.showFirst();
    });
  }

  private showFirst(): void {
    const first = this.pending.first();
    if (!first) return;
    let isShown = false;
    const finish = (answer: Answer): void => {
      if (this.pending.first() !== first) return;
      this.pending.pop();
      if (isShown) ui.yieldLoadingUI(false);
      first.resolve(answer);
      this.showFirst();
    };
    const onShowed = (error: Error | null): void => {
      if (error) finish('close');
      else if (this.pending.first() === first) {
        isShown = true;
        ui.yieldLoadingUI(true);
      }
    };
    const dialog = { panel: this.panel, data: first.makeData(finish) } as PanelWithData<Dialog>;
    ui.open({ ...dialog, onClosed: () => finish('close'), onShowed });
  }
}
