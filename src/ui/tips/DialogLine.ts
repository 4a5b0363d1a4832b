import { singleton } from '#shell/events/singleton';
import type { PanelData, PanelWithData } from '#shell/PanelName';
import type { Answer } from '#shell/prompt';
import { ui } from '../panels/ui.ts';

type Dialog = 'ConfirmPrefab' | 'ConfirmUseItemPrefab' | 'PrefabTip_OnlyYes';

interface Asked {
  readonly data: object;
  settle(answer: Answer): void;
}

/** The dialogs of one panel, one after the other: a new question waits until the one before is answered. */
export class DialogLine<Panel extends Dialog> {
  /** Logout forgets what was asked. */
  static of<Panel extends Dialog>(panel: Panel): DialogLine<Panel> {
    const line = singleton(DialogLine<Panel>, panel);
    line.panel = panel;
    return line;
  }

  private panel!: Panel;
  private readonly asked: Asked[] = [];

  /** Opens the panel with `data` and a `callBack` for its answer. Settles once, with "close" when it went away without. */
  ask(data: Omit<PanelData<Panel>, 'callBack'>): Promise<Answer> {
    return new Promise((settle) => {
      this.asked.push({ data, settle });
      if (this.asked.length === 1) this.showFirst();
    });
  }

  private showFirst(): void {
    const first = this.asked[0];
    if (!first) return;
    let isShown = false;
    const callBack = (answer: Answer): void => {
      if (this.asked[0] !== first) return;
      this.asked.shift();
      if (isShown) ui.yieldLoadingUI(false);
      first.settle(answer);
      this.showFirst();
    };
    const onShowed = (error: Error | null): void => {
      if (error) callBack('close');
      else if (this.asked[0] === first) {
        isShown = true;
        ui.yieldLoadingUI(true);
      }
    };
    const dialog = { panel: this.panel, data: { ...first.data, callBack } } as PanelWithData<Dialog>;
    ui.open({
      ...dialog,
      onClosed: () => callBack('close'),
      onShowed,
    });
  }
}
