import { game } from '#proto';
import { type Feature, post } from '../Feature.ts';
import { section } from '../Player.ts';
import { must } from '../Refusal.ts';

/** Casts of a guardian beast's skill: the one count that the game reports; the others are the server's own. */
const BEAST_SKILLS = 19;

/** Counts that tasks ask for, by their kind. */
const own = section('tasks', (): Record<number, number> => ({}));

export const tasks: Feature = {
  routes: {
    'POST task-record': post(game.ReqTaskRecord, (player, { recordType, recordValue }) => {
      must(recordType === BEAST_SKILLS && recordValue === 1, '请求无法识别');
      own(player)[recordType] = (own(player)[recordType] ?? 0) + 1;
      return undefined;
    }),
  },
};
