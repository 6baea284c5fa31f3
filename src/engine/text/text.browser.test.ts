/*
 * Compares the width table with what a real browser draws, and checks that glyphs are loaded on
 * demand. Each test opens the same page, waits until it is ready and then calls the page's tools
 * from within the browser.
 */
import { expect, test } from 'vitest';
import { open } from '../../../tests/browser/browser';
import type { TextTools } from '../../../tests/browser/pages/text';

declare const tools: TextTools;

async function openText() {
  const client = await open('/tests/browser/pages/text.html');
  await client.page.waitForFunction(() => document.title === 'ready');
  return client;
}

function mixedTexts(count: number): string[] {
  // The index sets the length, the first part and the stride through the parts, so the texts mix
  // scripts, digits and punctuation but are the same on every run.
  const parts = ['攻击', '，获得', '12', '345.67%', 'Lv.', 'AVATo', ' ', 'fi fl', '（限时）', '“好”', '……', '——', '《岛》。', ':59', '+'];
  return Array.from({ length: count }, (_, i) =>
    Array.from({ length: 3 + (i % 9) }, (_, k) => parts[(i * 7 + k * (1 + (i % 13))) % parts.length]).join(''));
}

test('the browser draws text as wide as the width table says', async () => {
  const { page } = await openText();
  for (const [size, bold] of [[24, false], [24, true], [19, false], [34, true]] as const) {
    const widths = await page.evaluate(
      ([texts, size, bold]) => tools.compare(texts, size, bold),
      [mixedTexts(300), size, bold] as const,
    );
    // The worst text decides, by its relative error: a line of 200 pixels may be off by less than
    // 1.
    const worst = Math.max(...widths.map(([drawn, table]) => Math.abs(drawn! / table! - 1)));
    expect(worst, `${size} px, ${bold ? 'bold' : 'regular'}`).toBeLessThan(0.005);
  }
});

test('characters outside the first file are loaded when a text needs them', async () => {
  const { page } = await openText();
  const state = await page.evaluate(async () => {
    const text = 'Привет, мир';
    const missing = [tools.missingGlyphs('开始战斗 12'), tools.missingGlyphs(text)];
    // Two requests for the same text at once must both finish.
    await Promise.all([tools.loadGlyphs(text), tools.loadGlyphs(text)]);
    missing.push(tools.missingGlyphs(text), tools.missingGlyphs(text, true));
    return { missing, widths: tools.compare([text], 24, false)[0]! };
  });
  // Loading without the second argument does not cover the text with it, so the last entry is
  // still true.
  expect(state.missing).toEqual([false, true, false, true]);
  expect(state.widths[0]).toBeCloseTo(state.widths[1]!, 1);
});
