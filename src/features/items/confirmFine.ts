/*
 * Decides which qualities need a confirmation before dismantling, and asks for it; quality 2
 * passes without one, 3 does not.
 */
import { Language } from '#shell/text/Language';
import { confirm } from '#ui/tips/confirm';

const PLAIN = 2;

/** Whether dismantling this quality needs confirmation. */
export const isFine = (quality: number): boolean => quality > PLAIN;

/**
 * Any answer other than 'yes' counts as a refusal.
 */
export const confirmFine = async (): Promise<boolean> =>
  (await confirm({ text: Language.getStrByStr('装备品质较高, 确认要分解吗?') })) === 'yes';
