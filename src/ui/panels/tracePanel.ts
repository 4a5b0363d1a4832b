/*
 * Writes a log line for each step in a panel's life, with a text chosen by the action and by the
 * state that the panel is in. `MESSAGES` holds the texts, and `tracePanel` looks them up and hands
 * them to the logger under the UI category.
 */
import { LogTarg, logger } from '#shell/logger';
import { PanelStateEnum } from './panelTypes.ts';

/**
 * Short names for the states, which serve as computed keys in the table below.
 */
const { Loading, LoadFailure, LoadSuccess, Opening, Opened, Closing, Closed } = PanelStateEnum;

/** Log texts by action and by the panel's state. */
const MESSAGES = {
  load: {
    name: '尝试加载面板',
    [Loading]: '面板还不存在，将开始加载面板',
    [LoadFailure]: '加载面板失败',
    [LoadSuccess]: '加载面板成功',
  },
  open: {
    name: '尝试展示面板',
    [LoadFailure]: '面板加载失败，不能展示',
    [Opening]: '面板正在展示中',
    [Opened]: '面板已展示',
    [Closing]: '面板在隐藏中，将停止隐藏动画，并立即开始展示',
    [Closed]: '面板已隐藏，将重新展示',
  },
  shown: { name: '尝试展示面板', [Opened]: '面板已经展示完成' },
  close: {
    name: '尝试隐藏面板',
    [LoadFailure]: '面板加载失败，不能隐藏',
    [Opening]: '面板在展示中（可能正在执行展示动画），将停止展示并立即隐藏',
    [Opened]: '面板已展示，将立即隐藏',
    [Closing]: '面板正在隐藏中',
    [Closed]: '面板已隐藏',
  },
  hidden: { name: '尝试隐藏面板', [Closed]: '面板隐藏成功' },
  destroy: {
    name: '尝试销毁面板',
    [Loading]: '面板在加载中时，将销毁面板资源（建议检查为什么此时触发了销毁方法）',
    [LoadFailure]: '面板加载已经失败，将销毁面板资源',
    [Opening]: '面板在展示中（可能正在执行展示动画），将销毁面板资源（建议检查为什么此时触发了销毁方法）',
    [Opened]: '面板已展示，将销毁面板资源（建议检查为什么此时触发了销毁方法）',
    [Closing]: '面板在隐藏中（可能正在执行隐藏动画），将销毁面板资源（建议检查为什么此时触发了销毁方法）',
    [Closed]: '面板已隐藏，将销毁面板资源',
  },
} satisfies Record<string, { name: string } & Partial<Record<PanelStateEnum, string>>>;

/** Logs a panel action if the UI log category is enabled. */
export function tracePanel(action: keyof typeof MESSAGES, address: string, state: PanelStateEnum): void {
  // The wider type lets any state be looked up, although each action has texts for only some of
  // them.
  const words: { name: string } & Partial<Record<PanelStateEnum, string>> = MESSAGES[action];
  // A state without a text is logged by its value: `load` with `Opened` gives "Opened".
  logger.tagLog(LogTarg.UI, 'UIHelp', address, words.name, words[state] ?? state);
}
