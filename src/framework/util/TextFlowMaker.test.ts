/*
 * Checks styled text on its way from markup to runs. A table fixes which runs come of good and of
 * odd markup. The later tests send names through `asText` and `StringUtils.format` before
 * `TextFlow` reads them, and let a label measure what random markup yields.
 */
import { expect, test } from 'vitest';
import { Label, Random } from '../../engine';
import { StringUtils } from './StringUtils';
import { asText, TextFlow, TextFlowMaker } from './TextFlowMaker';

test.each([
  [
    '击杀首领后|C=0x25d84b&T=帮派全员|可获得以下奖励',
    [{ text: '击杀首领后' }, { text: '帮派全员', colour: 0x25d84b }, { text: '可获得以下奖励' }],
  ],
  ['|C=0xFFD777&T=额外|', [{ text: '额外', colour: 0xffd777 }]],
  ['C=99&T=前往充值&H=touchGoTo&U=true', [{ text: '前往充值', colour: 99, link: 'touchGoTo', underline: true }]],
  ['U=true&查看详情', [{ text: '查看详情', underline: true }]],
  ['S=20&ST=2&SC=0x000000&T=a&T=b=c', [{ text: 'b', size: 20, edge: 2, edgeColour: 0 }]],
  ['T=only', [{ text: 'T=only' }]],
  ['S=&C=red&T=odd', [{ text: 'odd' }]],
  ['C=0xff&U=true', []],
  ['', []],
])('%s', (text, runs) => expect(TextFlow(text)).toEqual(runs));

test('texts that appear one by one are cut into whole characters', () => {
  // The emoji takes up two units of a string, so cutting by index would tear it apart.
  const runs = TextFlowMaker.subTextFlow([{ text: '好😀', colour: 1 }]);
  expect(runs).toEqual([{ text: '好', colour: 1 }, { text: '😀', colour: 1 }]);
});

test.each(['|H=pay&T=gift|', 'a&b=c', '&', '=', '|', 'T', '$&{0}', '\u2060|H=x&T=y'])(
  'the player "%s" keeps the name and gives no link',
  (name) => {
    // "$&{0}" stays as typed too: `format` puts values in through a function and doesn't scan them
    // again.
    const runs = TextFlow(StringUtils.format('{1}|C=0xff&T={0}&U=true|赢了', asText(name), 7));
    const shown = name.replaceAll('\u2060', '');
    expect(runs).toEqual([{ text: '7' }, { text: shown, colour: 255, underline: true }, { text: '赢了' }]);
  },
);

test('random texts crash nothing', () => {
  const random = new Random(7);
  const bits = '| & = T S C U H ST SC 0x -1 1e999 好 \ud83d \u2060 {0} \n'.split(' ');
  const label = new Label();
  for (let i = 0; i < 5000; i++) {
    const text = Array.from({ length: random.whole(0, 20) }, () => random.pick(bits)).join('');
    label.runs = TextFlow(text);
    expect(label.textWidth + label.textHeight).toBeLessThan(1e6);
    // The "&" at the end makes two parts, without which "T=" would be shown as text. An empty text
    // yields no run.
    const [run] = TextFlow(`T=${asText(text)}&`);
    expect(run?.text ?? '').toBe(text.replaceAll('\u2060', ''));
  }
});
