import { EndlessTowerFormationJson } from '#shell/tables/EndlessTowerFormationJson';
import { EndlessTowerJson } from '#shell/tables/EndlessTowerJson';
import { EnemyJson } from '#shell/tables/EnemyJson';

/** The digits of a text, read as one number; 0 without any. */
export const digitsOf = (text: string): number => Number(text.replace(/\D/g, ''));

/** The first number in a text; 1 when there is none or it is not a valid factor. */
export function factorOf(text: string): number {
  const found = Number(/-\d+\.\d+|\d+(\.\d+)?/.exec(text)?.[0] ?? 0);
  return found > 0 ? found : 1;
}

/** Normalises a list of [monster, percent] to compact JSON; returns an empty text for anything else. */
export function spawnsOf(text: string): string {
  try {
    const list = JSON.parse(text);
    if (Array.isArray(list) && Array.isArray(list[0])) return JSON.stringify(list);
  } catch {}
  return '""';
}

const atLeastOne = (text: string): string => String(Math.max(1, digitsOf(text)));
const factor = (text: string): string => String(factorOf(text));

interface BoxRule {
  /** The initial text. */
  start: string;
  /** Normalises the input. Returns null when it is invalid; `spare` is used then. */
  read(text: string): string | null;
  spare?: string;
  /** Shown when the input is invalid. */
  toast?: string;
}

/** Accepts the digits of the input when the table has a row with that id. */
const rowOf =
  (rows: () => readonly { id: number }[]) =>
  (text: string): string | null => {
    const id = digitsOf(text);
    return rows().some((row) => row.id === id) ? String(id) : null;
  };

/** Input rules for the edit boxes of the formation editor. */
export const boxRules = {
  ed_hit: { start: '10', read: (text) => text.replace(/\D/g, '') },
  ed_boss: {
    start: '52',
    read: rowOf(() => EnemyJson.jsonData.filter(({ isBoss }) => isBoss)),
    spare: '51',
    toast: '请输入正确的bossId',
  },
  ed_stage: { start: '1', read: rowOf(() => EndlessTowerJson.jsonData), spare: '1', toast: '请输入正确的关卡id' },
  ed_import: {
    start: '1',
    read: rowOf(() => EndlessTowerFormationJson.jsonData),
    spare: '1',
    toast: '请输入正确的阵型id',
  },
  ed_kuangbao: { start: '7', read: atLeastOne },
  ed_auto: { start: '1', read: atLeastOne },
  ed_atk: { start: '1', read: factor },
  ed_hp: { start: '1', read: factor },
  ed_bossAtk: { start: '1', read: factor },
  ed_bossHp: { start: '1', read: factor },
  ed_enemyBo: { start: '[[1,100],[3,100]]', read: spawnsOf },
} satisfies Record<string, BoxRule>;

export type BoxName = keyof typeof boxRules;
export const ruleOf = (name: BoxName): BoxRule => boxRules[name];
