/*
 * Checks line breaking, alignment, baselines, links and icons through `layoutText`, the way that
 * callers use it. The expected numbers rest on two measures: a Chinese character is as wide as its
 * size, and a line is 1.25 times its size high. Most wrapping cases compare only the text of the
 * lines, while the later tests look at the places of lines and pieces.
 */
import { expect, test } from 'vitest';
import { layoutText, linkAt } from './layout';
import { measureText } from './measure';
import type { Run } from './Run';
import type { TextStyle } from './TextStyle';

/**
 * Joins the pieces of each line, so a case does not depend on how the runs were cut.
 */
const lines = (runs: Run[], style: TextStyle) =>
  layoutText(runs, style).lines.map((line) => line.pieces.map((piece) => piece.text).join(''));

// Ten pixels a Chinese character: `em` is how many of them fit.
test.each([
  ['Chinese breaks anywhere', '一二三四五六七', 3, ['一二三', '四五六', '七']],
  ['own line breaks', '一\n\n二\n', 9, ['一', '', '二', '']],
  ['a closing sign takes its neighbour along', '一二三四，五六', 4, ['一二三', '四，五六']],
  ['a chain of closing signs too', '一二三》。四', 4, ['一二', '三》。四']],
  ['an opening sign moves on', '一二三（四五）', 4, ['一二三', '（四五）']],
  ['numbers keep together', '获得1234567金币', 5, ['获得', '1234567金', '币']],
  ['percent stays with its number', '攻击提高12.5%以上', 6, ['攻击提高', '12.5%以上']],
  ['words keep together, blanks at a break vanish', 'Lord of the   isles', 6, ['Lord of the', 'isles']],
  ['a long word breaks by letters', '一WWWWWWWWWW', 4, ['一', 'WWWW', 'WWWW', 'WW']],
  ['a sign wider than the line stands alone', '一二', 0.5, ['一', '二']],
  ['a dash of two signs', '一二三——四', 4, ['一二三', '——四']],
  ['emoji stay whole', '👨‍👩‍👧👍🏽🇨🇳🇫🇷é', 1.3, ['👨‍👩‍👧', '👍🏽', '🇨🇳', '🇫🇷', 'é']],
])('%s', (_, text, em, wanted) => {
  expect(lines([{ text }], { size: 10, width: em * 10 })).toEqual(wanted);
  // Both styles give the same limit for breaking; they differ only in the box that lines are
  // aligned in.
  expect(lines([{ text }], { size: 10, maxWidth: em * 10 })).toEqual(wanted);
});

test('runs wrap as one text', () => {
  // The comma may not begin a line, and 34 holds on to 12 across the runs. The last break is
  // therefore before the 1, back in the first run.
  const runs = [{ text: '获得12' }, { text: '34', bold: true }, { text: '，很好 ' }, { text: '好' }];
  expect(lines(runs, { size: 10, width: 44 })).toEqual(['获得', '1234，很', '好 好']);
});

test('an empty text is one line high and has no width', () => {
  for (const runs of [[], [{ text: '' }]]) {
    expect(layoutText(runs, { size: 24, width: 100 })).toMatchObject({ width: 0, height: 30 });
  }
});

test('lines are aligned in the given width, or in the longest line', () => {
  const starts = (style: Partial<TextStyle>) =>
    layoutText([{ text: '一二三\n一' }], { size: 10, ...style }).lines.map((line) => line.x);
  expect(starts({ alignX: 'start', width: 100 })).toEqual([0, 0]);
  // The lines are 30 and 10 wide, so half of the free room is 35 and 45.
  expect(starts({ alignX: 'middle', width: 100 })).toEqual([35, 45]);
  expect(starts({ alignX: 'end', width: 100 })).toEqual([70, 90]);
  // Without a fixed width the box is the longest line, 30, and not the 100 that are allowed.
  expect(starts({ alignX: 'end', maxWidth: 100 })).toEqual([0, 20]);
});

test('sizes in a line share the baseline, the largest makes the height', () => {
  const runs = [{ text: '小', size: 20 }, { text: '大', size: 40 }, { text: '\n小' }];
  // The large sign needs 40 above the baseline and 10 below it. The second line starts at 50 - 5 =
  // 45 and is 25 high, which ends the text at 70.
  const { lines, height } = layoutText(runs, { size: 20, lineGap: -5 });
  expect(lines.map((line) => line.height)).toEqual([50, 25]);
  expect(lines[0]!.pieces.map((piece) => piece.y)).toEqual([40, 40]);
  expect(lines[1]!.pieces[0]!.y).toBe(45 + 20);
  expect(height).toBe(70);
});

test('a link over two lines is tapped on both, and nowhere else', () => {
  const runs = [{ text: '一二' }, { text: '三四', link: 'player:7' }, { text: '五' }];
  // Three signs of 20 fill the first line, so the link has one box at x 40 and another at the
  // start of the second line, which begins at y 25.
  const layout = layoutText(runs, { size: 20, width: 60 });
  const hits = [[45, 10], [10, 30], [30, 10], [30, 30], [10, 60]].map(([x, y]) => linkAt(layout, x!, y!));
  expect(hits).toEqual(['player:7', 'player:7', undefined, undefined, undefined]);
});

test('an icon takes a square of its line and wraps like a character', () => {
  // The icon is 25 wide and would fit after the first sign, but the comma behind it would not. As
  // the comma may not begin a line, the icon moves down with it.
  const layout = layoutText([{ text: '一' }, { text: '', icon: 'gold' }, { text: '，二' }], { size: 20, width: 50 });
  expect(layout.lines.map((line) => line.pieces.map((piece) => [piece.run, piece.x, piece.width]))).toEqual([
    [[0, 0, 20]],
    [[1, 0, 25], [2, 25, 20]],
    [[2, 0, 20]],
  ]);
});

test('room between letters counts between them only', () => {
  // Three signs of 30 have two gaps of 6 between them, also where one run meets the next.
  const layout = layoutText([{ text: '背包' }, { text: '仓' }], { size: 30, letterGap: 6 });
  expect(layout.width).toBe(102);
  expect(layout.lines[0]!.pieces[1]!.x).toBe(72);
});

test('a text fits the width that was measured for it', () => {
  for (const text of ['12:03:59', 'Lv.88 攻击+10%', 'The quick fox', '已开启 3/7 天']) {
    const width = layoutText([{ text }], { size: 23 }).width;
    expect(lines([{ text }], { size: 23, width })).toEqual([text]);
    expect(width).toBeGreaterThanOrEqual(measureText(text, 23) - 0.01);
  }
});
