/*
 * Compares `md5` with Node's own digest for texts from empty to 399 bytes, across several block
 * borders.
 */
import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { md5 } from './md5';

test('digests of all lengths are the known ones', () => {
  for (let length = 0; length < 200; length++) {
    const text = '天a'.repeat(100).slice(0, length);
    expect(md5(text)).toBe(createHash('md5').update(text).digest('hex'));
  }
});
