/*
 * Fails when the stored width table differs from one freshly made from the installed font.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { widthsFile, widthsSource } from './widths';

test('the width table is the one of the installed font (else run: npx tsx tools/font/widths.ts)', () => {
  expect(readFileSync(widthsFile, 'utf8') === widthsSource()).toBe(true);
});
