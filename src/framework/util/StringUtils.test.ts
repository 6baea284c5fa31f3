/*
 * Checks filling in, measuring and cutting texts.
 */
import { expect, test } from 'vitest';
import { StringUtils } from './StringUtils';

// {2} has no value and stays.
test('values are filled in as they are, each once', () => {
  expect(StringUtils.format('{0}-{1}-{0}-{2}', '{1}', '$&')).toBe('{1}-$&-{1}-{2}');
});

// Chinese characters and emoji count 2, so a cut to 5 may yield 4.
test.each([
  ['abc', 3, 'abc'],
  ['好人ab', 6, '好人a'],
  ['a好人', 5, 'a好人'],
  ['😀😀😀', 6, '😀😀'],
])('"%s" is %i long, and cut to 5 "%s"', (text, length, cut) => {
  expect([StringUtils.getStringLength(text), StringUtils.cutOutString(text, 5)]).toEqual([length, cut]);
});
