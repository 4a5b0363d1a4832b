/*
 * Checks the generated modules against their schema and the message layer against real encoded
 * bytes. The first test regenerates each module in memory and compares the text; the others go
 * through `create`, `encode` and `decode`, or inspect messages with `typeOf` and `presentFields`.
 * They pin down how absent fields differ from zero, false or empty ones.
 */
import { readFileSync } from 'node:fs';
import { describe, expect, it } from 'vitest';
import { generate, packages } from './generate.ts';
import { game, messageTypes, presentFields, srvMgr, typeOf } from './index.ts';

describe('the message schema', () => {
  it.each(packages)('has the module of %s made from its present definition', (name) => {
    // Compares exact text, so a changed schema or generator fails here until the modules are
    // written again.
    expect(readFileSync(new URL(`${name}.ts`, import.meta.url), 'utf8')).toBe(generate(name));
  });

  it('distinguishes an absent field from 0 and an empty string', () => {
    const sent = game.ReqCutUp.create({ quality: 2, type: 0 });
    const { quality, lvl, type } = game.ReqCutUp.decode(game.ReqCutUp.encode(sent));
    expect([quality, lvl, type]).toEqual([2, undefined, 0]);
    expect(game.RespName.decode(game.RespName.encode(game.RespName.create({ name: '' }))).name).toBe('');
    expect(game.Major.decode(new Uint8Array()).avatarList).toEqual([]);
  });

  it('reads 64-bit fields, negative numbers, maps and nested messages as plain values', () => {
    // The gold value needs more than 32 bits.
    const data = game.BaseData.create({
      gameResource: { gold: 4_000_000_000_000 },
      altar: { site: [0, -1, -1] },
      bagAll: { bagMap: { 0: { items: [{ id: 3, num: 0 }] } } },
    });
    const read = game.BaseData.decode(game.BaseData.encode(data));
    // The JSON round trip leaves plain objects to compare, without message classes.
    expect(JSON.parse(JSON.stringify(read))).toEqual({
      gameResource: { gold: 4_000_000_000_000 },
      altar: { site: [0, -1, -1] },
      bagAll: { bagMap: { 0: { items: [{ id: 3, num: 0 }] } } },
    });
    expect(typeOf(read.altar)).toBe(game.Altar);
    expect(typeOf(data.bagAll?.bagMap[0]?.items[0])?.name).toBe('game.Goods');
  });

  it('lists the present fields in wire order', () => {
    const data = game.BaseData.create({ combat: 0, stamina: {}, major: { lvl: 2 }, isNewUser: false });
    // Field numbers decide the order, not the order given to `create`; 0, false and an empty
    // nested message still count as present.
    expect(presentFields(data).map(([name]) => name)).toEqual(['isNewUser', 'major', 'stamina', 'combat']);
    expect(presentFields(game.GuideRecord.create())).toEqual([]);
    expect(presentFields({ major: 1 })).toEqual([]);
  });

  it('finds every message type by its full name and rejects malformed bytes', () => {
    expect(messageTypes().get('srvMgr.BaseRes')).toBe(srvMgr.BaseRes);
    expect(typeOf({ lvl: 1 })).toBeUndefined();
    // 26 announces field 3 with a length, and 200, 1 is the length 200, but no bytes follow.
    expect(() => game.BaseRes.decode(new Uint8Array([26, 200, 1]))).toThrow();
  });
});
