import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';

/** The tutorial step of a new player. */
const FIRST_STEP = 1;
const FIRST_LEVEL = 1001;
const LONGEST_FLAGS = 20_000;

const own = section('guide', () => ({ step: FIRST_STEP, flags: '', newPlayerMaxStep: 0 }));

/** Whether the tutorial is still in its scripted first chapter. */
export const isInFirstChapter = (player: Player): boolean => own(player).step <= FIRST_LEVEL;

/** The player's tutorial step, and the flags of the hints already shown. */
export const guide: Feature = {
  state(player) {
    const { step, flags, newPlayerMaxStep } = own(player);
    return { guideRecord: { clientStep: step, clientJson: flags, newPlayerMaxStep } };
  },

  routes: {
    /** Sets the step or the flags; an absent field stays unchanged. */
    'POST guide'(player, { clientStep, clientJson }) {
      const state = own(player);
      must((clientStep ?? 0) >= 0, '请求无法识别');
      if (clientStep) state.step = clientStep;
      if (!clientJson) return undefined;
      must(clientJson.length <= LONGEST_FLAGS && isObject(clientJson), '请求无法识别');
      state.flags = clientJson;
      return undefined;
    },

    'POST new-player/max'(player, { maxStep = 0 }) {
      own(player).newPlayerMaxStep = Math.max(own(player).newPlayerMaxStep, maxStep);
      return undefined;
    },
  },
};

function isObject(text: string): boolean {
  try {
    return JSON.parse(text)?.constructor === Object;
  } catch {
    return false;
  }
}
