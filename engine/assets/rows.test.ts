/*
 * Checks that `unpackRows` reverses `packRows`, and that content unsuited to packing comes back as
 * it is.
 */
import { expect, it } from 'vitest';
import { packRows, unpackRows } from './rows.ts';

it('packs long arrays of records into fewer bytes and restores them unchanged', () => {
  // Ids divisible by 3 lack `name`, so together with the first record the table needs three column
  // lists.
  const rows = Array.from({ length: 60 }, (_, id) => ({
    id,
    cost: id % 2 ? null : [id],
    ...(id % 3 && { name: 'a' }),
  }));
  const table = [{ client_key: 'id' }, ...rows];
  const written = JSON.stringify(packRows(table));
  expect(written.length).toBeLessThan(JSON.stringify(table).length * 0.7);
  expect(unpackRows(JSON.parse(written))).toStrictEqual(table);
});

it.each([[[{ a: 1 }]], [['word', 'word']], [{ a: 1 }], [null]])('leaves %j alone', (content) => {
  expect(unpackRows(packRows(content))).toBe(content);
});
