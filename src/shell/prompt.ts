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

/** Who shows things to the player. Texts come in the player's language already. */
export interface Speaker {
  /** The main interface stands: panels can be opened. */
  readonly isReady: boolean;
  open(panel: PanelName, data?: unknown): void;
  close(panel: PanelName): void;
  isOpen(panel: PanelName): boolean;
  closeAll(): void;
  /** A short text that goes by itself. */
  toast(text: string): void;
  /** A text with one button; settles when it is tapped. */
  message(text: string, options?: MessageOptions): Promise<void>;
  /** A question; settles once, with "close" when it went away without an answer. */
  confirm(text: string, options?: ConfirmOptions): Promise<Answer>;
  /** Blocks touches and, when it takes long, shows a spinner: 1 for the network, 2 for all else. Waits are counted. */
  showLoading(kind?: 1 | 2): void;
  hideLoading(): void;
  /** Somebody else speaks from now on. */
  leave?(): void;
}

/** Nothing to speak with: what can be logged is logged, and a question stays without an answer. */
const silent: Speaker = {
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

let speaker = silent;

interface Prompt extends Omit<Speaker, 'open'> {
  use(next: Speaker | null): void;
  open<Name extends PanelName>(panel: Name, ...data: PanelArgs<Name>): void;
}

/** The shell's way to speak to the player. The interface framework puts itself here with `use`. */
export const prompt: Prompt = {
  use: (next) => {
    const last = speaker;
    speaker = next ?? silent;
    last.leave?.(); // it may have questions for the next one
  },
  get isReady() {
    return speaker.isReady;
  },
  open: (panel, ...[data]) => speaker.open(panel, data),
  close: (panel) => speaker.close(panel),
  isOpen: (panel) => speaker.isOpen(panel),
  closeAll: () => speaker.closeAll(),
  toast: (text) => speaker.toast(text),
  message: (text, options) => speaker.message(text, options),
  confirm: (text, options) => speaker.confirm(text, options),
  showLoading: (kind) => speaker.showLoading(kind),
  hideLoading: () => speaker.hideLoading(),
};
