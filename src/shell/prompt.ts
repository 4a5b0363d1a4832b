import type { PanelArgs, PanelName } from './PanelName.ts';

export type Answer = 'yes' | 'no' | 'close';

export interface MessageOptions {
  title?: string;
  /** Text of the button. */
  ok?: string;
}

export interface ConfirmOptions {
  title?: string;
  yes?: string;
  no?: string;
}

/** Shows panels, dialogs and toasts to the player. Texts must be translated already. */
export interface Presenter {
  /** Whether the main scene is up, so that panels can be opened. */
  readonly isReady: boolean;
  open(panel: PanelName, data?: unknown): void;
  close(panel: PanelName): void;
  isOpen(panel: PanelName): boolean;
  closeAll(): void;
  toast(text: string): void;
  /** A dialog with one button; resolves when it is tapped. */
  message(text: string, options?: MessageOptions): Promise<void>;
  /** A yes/no dialog; resolves with "close" if it was closed without an answer. */
  confirm(text: string, options?: ConfirmOptions): Promise<Answer>;
  /**
   * Blocks touches and shows a spinner after a delay: kind 1 for the network, 2 for anything else. Calls are counted.
   */
  showLoading(kind?: 1 | 2): void;
  hideLoading(): void;
  /** Called when another presenter takes over. */
  leave?(): void;
}

/** Used while there is no interface: it logs texts and leaves questions unanswered. */
const silent: Presenter = {
  isReady: false,
  open: (panel) => console.warn(`No interface yet to open ${panel}`),
  close() {},
  isOpen: () => false,
  closeAll() {},
  toast: (text) => console.info(text),
  message: async (text) => console.info(text),
  confirm: async (text) => {
    console.info(text);
    return 'close';
  },
  showLoading() {},
  hideLoading() {},
};

let presenter = silent;

interface Prompt extends Omit<Presenter, 'open'> {
  use(next: Presenter | null): void;
  open<Name extends PanelName>(panel: Name, ...data: PanelArgs<Name>): void;
}

/** The shell's access to the interface. The launch and the main scene each install a presenter with `use`. */
export const prompt: Prompt = {
  use: (next) => {
    const last = presenter;
    presenter = next ?? silent;
    last.leave?.(); // it may pass open dialogs to its successor
  },
  get isReady() {
    return presenter.isReady;
  },
  open: (panel, ...[data]) => presenter.open(panel, data),
  close: (panel) => presenter.close(panel),
  isOpen: (panel) => presenter.isOpen(panel),
  closeAll: () => presenter.closeAll(),
  toast: (text) => presenter.toast(text),
  message: (text, options) => presenter.message(text, options),
  confirm: (text, options) => presenter.confirm(text, options),
  showLoading: (kind) => presenter.showLoading(kind),
  hideLoading: () => presenter.hideLoading(),
};
