/*
 * Turns runs of styled text into lines of placed pieces, and finds the link under a point. A
 * single run that fits takes a short way; anything else is walked character by character and cut
 * at the last place that allows a break. Both ways yield lines of pieces that have a width but no
 * place yet. A second pass then stacks the lines on their baselines, aligns them once the longest
 * is known, and collects the link boxes.
 */
import { breaksBetween, free, isBlank, kindOf } from './breaks';
import { characterEnd, measureText } from './measure';
import type { Run } from './Run';
import type { TextLayout, TextLine, TextPiece } from './TextLayout';
import type { TextStyle } from './TextStyle';

const newLine = 10;
/** Sums of widths differ in their last digits. */
const tolerance = 0.001;
const shares = { start: 0, middle: 0.5, end: 1 };

/** Height of a line of a size. */
export const lineHeight = (size: number) => Math.round(size * 1.25);

/** Breaks a text into lines and places every piece of it. */
export function layoutText(runs: readonly Run[], style: TextStyle): TextLayout {
  const { width = 0, maxWidth = 0 } = style;
  // A fixed width goes before the largest one, and zero or less counts as not set.
  const limit = width > 0 ? width : maxWidth > 0 ? maxWidth : Infinity;
  return place(runs, style, onOneLine(runs, style, limit) ?? breakLines(runs, style, limit));
}

/** The link at a point of the text's box. */
export function linkAt(layout: TextLayout, x: number, y: number): string | undefined {
  // The right and lower edges lie outside, so a point between two adjoining boxes belongs to one
  // of them only.
  return layout.links.find((box) => x >= box.x && y >= box.y && x < box.x + box.width && y < box.y + box.height)?.link;
}

/** Most texts, and all that change many times a second, are one run that needs no break. */
function onOneLine(runs: readonly Run[], style: TextStyle, limit: number): TextPiece[][] | undefined {
  const run = runs[0];
  if (runs.length !== 1 || !run || run.text.includes('\n')) return undefined;
  const piece = pieceOf(run, 0, 0, lengthOf(run), style);
  return piece.width <= limit + tolerance ? [[piece]] : undefined;
}

/**
 * Walks the text once, but goes back to the last possible break when a line is full; what stood
 * after that break is measured again for the next line.
 */
function breakLines(runs: readonly Run[], style: TextStyle, limit: number): TextPiece[][] {
  const lines: TextPiece[][] = [];
  const gap = style.letterGap ?? 0;
  // Where the line starts, and the last place in it where it may end.
  let startRun = 0;
  let startAt = 0;
  // Below zero while the line has no place to break at.
  let endRun = -1;
  let endAt = 0;
  let width = 0;
  // Zero while the line is empty. The first character is then taken however wide it is, so the
  // walk moves on even in a box narrower than one sign.
  let before = 0;
  let r = 0;
  let i = 0;
  while (r < runs.length) {
    const run = runs[r]!;
    // `before` stays as it is here, so a word goes on from one run into the next and empty runs
    // change nothing.
    if (i >= lengthOf(run)) {
      r++;
      i = 0;
      continue;
    }
    const code = run.icon ? 0 : run.text.charCodeAt(i);
    const next = run.icon ? 1 : characterEnd(run.text, i);
    const kind = run.icon ? free : kindOf(code);
    const own = widthOf(run, i, next, style);
    // Blanks never fill a line: they may stand out over its end, where `piecesOf` drops them.
    const full = before !== 0 && !isBlank(kind) && width + own > limit + tolerance;
    // Noted before the overflow is handled, so a line can also end right before the character that
    // does not fit. For 一二三四，五六 in four signs' width the comma overflows, the last break is before
    // 四, and 四 moves down with it.
    if (before && breaksBetween(before, kind)) {
      endRun = r;
      endAt = i;
    }
    if (code !== newLine && !full) {
      // The gap is added after the test above, so the one behind a line's last character never
      // makes it too long.
      width += own + gap;
      before = kind;
      i = next;
      continue;
    }
    // A word that is longer than the line breaks where the line is full.
    if (code !== newLine && endRun >= 0) {
      r = endRun;
      i = endAt;
    }
    lines.push(piecesOf(runs, startRun, startAt, r, i, style));
    // Only a newline is stepped over; a character that did not fit is still to be placed.
    if (code === newLine) i = next;
    startRun = r;
    startAt = i;
    endRun = -1;
    width = 0;
    before = 0;
  }
  const last = runs.length - 1;
  // What is left is a line even when empty: a text that ends in a newline gets an empty last line,
  // and one without runs still has a line.
  lines.push(last < 0 ? [] : piecesOf(runs, startRun, startAt, last, lengthOf(runs[last]!), style));
  return lines;
}

function piecesOf(runs: readonly Run[], run: number, at: number, endRun: number, endAt: number, style: TextStyle) {
  // The blanks that a line breaks at are neither drawn nor measured.
  while (endRun > run || endAt > at) {
    const last = runs[endRun]!;
    // Nothing is left of this run on the line, so the search for blanks goes on at the end of the
    // run before.
    if (endAt === 0) endAt = lengthOf(runs[--endRun]!);
    else if (!last.icon && isBlank(kindOf(last.text.charCodeAt(endAt - 1)))) endAt--;
    else break;
  }
  const pieces: TextPiece[] = [];
  for (let r = run; r <= endRun; r++) {
    const from = r === run ? at : 0;
    const to = r === endRun ? endAt : lengthOf(runs[r]!);
    // An empty line is as high as the run that it stands in.
    if (from < to || run === endRun) pieces.push(pieceOf(runs[r]!, r, from, to, style));
  }
  return pieces;
}

/**
 * The place stays at 0 until `place` sets the baseline and `alignLine` the left end.
 */
function pieceOf(run: Run, index: number, from: number, to: number, style: TextStyle): TextPiece {
  const text = run.icon ? '' : run.text.slice(from, to);
  return { run: index, text, x: 0, y: 0, width: widthOf(run, from, to, style) };
}

/** An icon counts as one character. */
const lengthOf = (run: Run) => (run.icon ? 1 : run.text.length);

function widthOf(run: Run, from: number, to: number, style: TextStyle): number {
  const size = run.size ?? style.size;
  if (run.icon) return to > from ? lineHeight(size) : 0;
  const width = measureText(run.text, size, run.bold ?? style.bold, from, to);
  if (!style.letterGap) return width;
  // Starts at -1 because n characters have n - 1 gaps. They are counted by `characterEnd`, so an
  // emoji of several code units gets one gap.
  let gaps = -1;
  for (let i = from; i < to; i = characterEnd(run.text, i)) gaps++;
  return width + Math.max(0, gaps) * style.letterGap;
}

function place(runs: readonly Run[], style: TextStyle, lines: TextPiece[][]): TextLayout {
  const gap = style.letterGap ?? 0;
  const layout: TextLayout = { runs, lines: [], links: [], left: 0, width: 0, height: 0 };
  let widest = 0;
  let top = 0;
  for (const pieces of lines) {
    // A piece's width has no gap after its last character, so those between pieces are added here.
    let width = pieces.length > 1 ? gap * (pieces.length - 1) : 0;
    let above = 0;
    let below = 0;
    for (const piece of pieces) {
      const size = runs[piece.run]!.size ?? style.size;
      width += piece.width;
      // The largest size sets the baseline for all pieces: sizes 20 and 40 give 40 above and 10
      // below, a line of 50.
      above = Math.max(above, Math.round(size));
      below = Math.max(below, lineHeight(size) - Math.round(size));
    }
    const height = above + below || lineHeight(style.size);
    for (const piece of pieces) piece.y = top + above;
    layout.lines.push({ x: 0, y: top, width, height, pieces });
    widest = Math.max(widest, width);
    // Set before the gap is added, so none counts after the last line.
    layout.height = top + height;
    top += height + (style.lineGap ?? 0);
  }
  // Rounded up so that the text fits when this width is given back as its limit. Taking off the
  // tolerance first keeps 30.0005 at 30 instead of 31.
  layout.width = Math.ceil(Math.max(0, widest - tolerance));
  const box = style.width && style.width > 0 ? style.width : layout.width;
  const share = shares[style.alignX ?? 'start'];
  layout.left = (box - layout.width) * share;
  for (const line of layout.lines) alignLine(layout, line, (box - line.width) * share, gap);
  return layout;
}

function alignLine(layout: TextLayout, line: TextLine, start: number, gap: number) {
  line.x = start;
  let x = start;
  for (const piece of line.pieces) {
    piece.x = x;
    const link = layout.runs[piece.run]!.link;
    // Each piece gets its own box, as high as the whole line, so a link that wraps can be hit on
    // every line it touches.
    if (link) layout.links.push({ link, x, y: line.y, width: piece.width, height: line.height });
    x += piece.width + gap;
  }
}
