/*
 * Pins the two-decimal formatting of getNumString.
 */
import { expect, it } from 'vitest';
import { getNumString } from './elementLines.ts';

// In floating point 100 * 2.3 is 229.99999999999997, so plain truncation would give 2.29; 4.1 and
// 8.2 fall short in the same way.
it('truncates only the third decimal, and leaves exact values alone', () => {
  expect([0, 2.3, 4.1, 4.567, 8.2, 9.999].map(getNumString)).toEqual(['0.00', '2.30', '4.10', '4.56', '8.20', '9.99']);
});
