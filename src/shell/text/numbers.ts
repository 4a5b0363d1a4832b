/** Suffix for each power of 1000. They are Latin letters because every font of the game has those. */
const UNITS = ['', 'K', 'M', 'B', 'T', 'P', 'E', 'Z', 'Y', 'R', 'Q'];

/** Abbreviates a large number, rounding down: 9999, 12.3K, 4.56M. */
export function getNumStr(value: number): string {
  if (value < 0) return `-${getNumStr(-value)}`;
  if (!(value >= 10000)) return String(Math.ceil(value) || 0);
  if (!Number.isFinite(value)) return '∞';
  let unit = 1;
  while (value >= 1000 ** (unit + 1) && unit < UNITS.length - 1) unit++;
  const worth = 1000 ** unit;
  const steps = value >= 100 * worth ? 1 : value >= 10 * worth ? 10 : 100;
  return `${Math.floor((value * steps) / worth) / steps}${UNITS[unit]}`;
}

/** Truncates a positive number. Tolerates floating-point errors: 100 * 2.3 is just below 230, but counts as 230. */
export const truncate = (value: number): number => Math.floor(value + 1e-6);

/** Converts a number field of a message, which may be missing or a 64-bit object, to a plain number. */
export function getLongNumber(value: unknown): number {
  if (typeof value === 'object' && value && 'toNumber' in value) return (value as { toNumber(): number }).toNumber();
  return Number(value ?? 0) || 0;
}

/** I, II, III, IV ... */
export function toRoman(value: number): string {
  const digits: [number, string][] = [
    [50, 'L'],
    [40, 'XL'],
    [10, 'X'],
    [9, 'IX'],
    [5, 'V'],
    [4, 'IV'],
    [1, 'I'],
  ];
  let text = '';
  let rest = value;
  for (const [worth, digit] of digits) {
    while (rest >= worth) {
      text += digit;
      rest -= worth;
    }
  }
  return text;
}

export function randomText(length: number): string {
  return Array.from({ length }, () => Math.floor(Math.random() * 36).toString(36)).join('');
}
