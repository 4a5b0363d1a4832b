/*
 * Checks the text helpers with small inputs and exact results. Most cases call a function
 * directly; the translation cases also run a node tree for one tick, so that the component
 * rewrites its label. Two pieces of state outlive a case: the word tree, which each row rebuilds,
 * and the display language, which is reset after each translation case.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { director, Label, Node } from '#engine';
import { initTableJsons } from '../tables/store.ts';
import { format } from './format.ts';
import { isBlank } from './isBlank.ts';
import { ELanguageMode, ELanguageType, Language } from './Language.ts';
import { getLongNumber, getNumStr, toRoman } from './numbers.ts';
import { TrieUtil } from './TrieUtil.ts';

describe('format', () => {
  it('fills known placeholders and leaves the rest', () => {
    // The 0 is filled in because presence of the key counts, not truthiness; `{}` stays because a
    // placeholder needs a name.
    expect(format('{a}-{b}-{a}{}', { a: 0 })).toBe('0-{b}-0{}');
    // Inherited members such as `toString` do not count as parameters.
    expect(format('{toString}', {})).toBe('{toString}');
    // Replacement is a single pass, so a filled-in `{b}` is not expanded again.
    expect(format('{a}', { a: '{b}', b: 1 })).toBe('{b}');
    expect(format('{a}', null)).toBe('{a}');
  });
});

describe('numbers', () => {
  // Digits are cut, not rounded: 12399 * 10 / 1000 is 123.99, floored to 123 and shown as 12.3K.
  it.each([
    [0, '0'],
    [0.3, '1'],
    [9999, '9999'],
    [12399, '12.3K'],
    [999999, '999K'],
    [4_567_000, '4.56M'],
    [1_150_000, '1.15M'],
    [3e15, '3P'],
    [-20000, '-20K'],
    [Number.NaN, '0'],
  ])('writes %d as %s', (value, text) => expect(getNumStr(value)).toBe(text));

  it('takes 64-bit records, missing values and Roman numerals', () => {
    expect(getLongNumber({ toNumber: () => 2 ** 40 })).toBe(2 ** 40);
    expect([getLongNumber(undefined), getLongNumber('12')]).toEqual([0, 12]);
    expect([1, 4, 9, 14, 48].map(toRoman)).toEqual(['I', 'IV', 'IX', 'XIV', 'XLVIII']);
  });
});

describe('isBlank', () => {
  it.each([
    ['nothing', '', true],
    ['spaces of several widths', ' \t\u00a0\u2003\u3000', true],
    ['zero-width characters', '\u200b\u200d\u2060\ufeff', true],
    ['Hangul fillers', '\u115f\u1160\u3164\uffa0', true],
    ['an empty Braille cell and a variation selector', '\u2800\ufe0f', true],
    ['an emoji joined from three', '👩\u200d🚀', false],
    ['Persian with a non-joiner', 'می\u200cخواهم', false],
    ['a letter between fillers', '\u3164a\u3164', false],
  ])('judges %s', (_, text, expected) => expect(isBlank(text)).toBe(expected));
});

describe('TrieUtil', () => {
  it.each([
    [['ab', 'abc'], 'abcd', '***d'],
    [['ab', 'bc'], 'abc', '**c'],
    [['abcd'], 'abc', 'abc'],
    [['AB'], 'ab', 'ab'],
    [['😀'], 'a😀b', 'a**b'],
    [['', 'x'], '', ''],
  ])('with %j listed turns %s into %s', (words, text, masked) => {
    TrieUtil.init(words);
    // Scanning resumes after a match, so in 'abc' the masked 'ab' hides the overlapping 'bc'. The
    // emoji gives two asterisks because it is two UTF-16 units.
    expect(TrieUtil.replace(text)).toBe(masked);
    expect(TrieUtil.hasSensitiveness(text)).toBe(masked !== text);
  });
});

describe('Language', () => {
  // Two rows share one source text; the lookup takes the first, so 'second' is not shown.
  initTableJsons({
    Language: [
      { client_key: '限时' },
      { 限时: 1, chs: '生命值+{num}', cht: '生命值+{num}', en: 'Hit points +{num}' },
      { 限时: 2, chs: '生命值+{num}', cht: '', en: 'second' },
    ],
  });
  afterEach(() => {
    Language.LANGUAGE_TYPE = ELanguageType.CHS;
  });

  const shown = (settings: Partial<Language>, text: string): string => {
    const root = new Node();
    const label = root.add(new Node());
    label.getOrAdd(Label).text = text;
    Object.assign(label.getOrAdd(Language), settings);
    director.run(root);
    director.tick(0.01);
    return (label.get(Label) as Label).text;
  };

  it('shows the source text in its own language and the translation in others', () => {
    expect(Language.getStrByStr('没有翻译{n}', { n: 1 })).toBe('没有翻译1');
    // In Chinese the label is left alone, so an id of 0 is not looked up.
    expect(shown({ type: ELanguageMode.USE_ID, id: 0 }, '提示')).toBe('提示');
    Language.LANGUAGE_TYPE = ELanguageType.EN;
    expect(Language.getStrByStr('生命值+{num}', { num: 30 })).toBe('Hit points +30');
    // Lookup by id takes no parameters, so the placeholder remains.
    expect(shown({ type: ELanguageMode.USE_ID, id: 1 }, '')).toBe('Hit points +{num}');
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    expect([Language.getStrByStr('没有翻译'), Language.getStrById(9999)]).toEqual(['err', 'err']);
    expect(warn).toHaveBeenCalledWith('no language str:', '没有翻译');
    warn.mockRestore();
  });
});
