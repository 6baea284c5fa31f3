/*
 * Checks which characters are masked. All tests share one filter, so their order counts: the first
 * needs it empty, and the last uses the words that the table has left.
 */
import { expect, test } from 'vitest';
import { WordFilter } from './WordFilter';

const filter = new WordFilter();

test('without words everything passes', () => {
  expect(filter.filterWord('任何话')).toEqual({ hasDirty: false, filteredWord: '任何话' });
});

test.each([
  ['说坏话了', '说**了'],
  ['坏坏话', '坏**'],
  ['坏话坏话说', '*****'],
  ['abd abcd', 'abd ****'],
  ['abcabcde', '********'],
  ['bcx', '**x'],
  ['好', '好'],
  ['', ''],
])('"%s" becomes "%s"', (text, masked) => {
  // Without this the words of the case before would stay, as the second `initTreeConfs` shows: "好"
  // is never taken over.
  filter.clean();
  filter.initTreeConfs(['坏话', '坏话说', 'abc', 'abcd', 'abcde', 'bc', '']);
  filter.initTreeConfs(['好']);
  expect(filter.filterWord(text)).toEqual({ hasDirty: masked !== text, filteredWord: masked });
});

test('another mask', () => expect(filter.filterWord('坏话', '#').filteredWord).toBe('##'));
