/*
 * Checks the order, places and colours of painting without a real canvas. Runs go through the real
 * layout and painter, while a fake context notes each drawing call as a string, which the tests
 * compare with the expected list.
 */
import { expect, test } from 'vitest';
import { layoutText } from './layout';
import { paintText, type TextCanvas } from './paint';
import type { Run } from './Run';
import type { TextStyle } from './TextStyle';

/** What a canvas was told to draw, in order. */
function painted(runs: Run[], style: TextStyle) {
  const calls: string[] = [];
  const canvas = {
    fillStyle: '', strokeStyle: '',
    // The style is read at the moment of the call, so a colour set too late shows up as a wrong
    // string; a gradient prints its stops through toString.
    fillText: (text: string, x: number) => calls.push(`${text} at ${x} in ${canvas.fillStyle}`),
    strokeText: (text: string, x: number) => calls.push(`edge of ${text} at ${x} in ${canvas.strokeStyle}`),
    fillRect: (x: number, y: number, width: number) => calls.push(`line at ${x} of ${width} in ${canvas.fillStyle}`),
    createLinearGradient: () => {
      const stops: string[] = [];
      const addColorStop = (at: number, colour: string) => stops.push(`${at}${colour}`);
      return { addColorStop, toString: () => stops.join('>') };
    },
  };
  const layout = layoutText(runs, style);
  paintText(canvas as unknown as TextCanvas, layout, style, (icon, x) => calls.push(`${icon} at ${x}`));
  return calls;
}

// The outlined underline starts 2 before the letter and is 20 + 2 * 2 = 24 long. The last run's
// edge of 0 overrides the style's 2, so it has no "edge of" entry.
test('outlines lie below all letters; a colour of its own beats the gradient', () => {
  const runs = [{ text: '金', underline: true }, { text: '', icon: 'coin' }, { text: '红', colour: 0xc4161c, edge: 0 }];
  expect(painted(runs, { size: 20, edge: 2, edgeColour: 0x0a, gradient: [0xffffff, 0xffcc00] })).toEqual([
    'edge of 金 at 0 in #00000a',
    'line at -2 of 24 in #00000a',
    '金 at 0 in 0#ffffff>1#ffcc00',
    'line at 0 of 20 in 0#ffffff>1#ffcc00',
    'coin at 20',
    '红 at 45 in #c4161c',
  ]);
});

// The second letter stands at 30 + 6 = 36.
test('spaced letters stand where the layout counted them', () => {
  expect(painted([{ text: '背包' }], { size: 30, letterGap: 6, colour: 1 })).toEqual([
    '背 at 0 in #000001',
    '包 at 36 in #000001',
  ]);
});
