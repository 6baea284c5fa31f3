/*
 * Checks the repair of cut names and the drawing of random ones.
 */
import { expect, test } from 'vitest';
import { Conf } from '../config/Conf';
import { NameUtil } from './NameUtil';

// Only an unpaired half is replaced; a complete pair stays.
test.each([
  ['ab\ud83d', 'ab\ufffd'],
  ['\ude00a', '\ufffda'],
  ['😀', '😀'],
  ['\ud83d😀', '\ufffd😀'],
])('cut characters are replaced (%#)', (text, whole) => expect(NameUtil.replaceName(text)).toBe(whole));

// Empty and missing parts are left out, so one result is possible.
test('a random name has a first and a second part', () => {
  Object.assign(Conf, { CreateNameData: { 1: { Name1: '云中' }, 2: { Name1: '', Name2: '客' } } });
  for (let i = 0; i < 20; i++) expect(NameUtil.getRandomName()).toBe('云中客');
});
