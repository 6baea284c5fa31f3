/*
 * Paints a finished layout onto a canvas in two passes, first the outlines and then the fills and
 * icons, so that no outline covers a neighbour's letter. Each piece points to its run by index,
 * and what a run leaves undefined falls back to the style. Both passes share the code that places
 * letters and underlines, so edge and fill lie exactly over each other. The margin for ink beyond
 * the box is worked out separately, from runs and style alone.
 */
import { fontFamily } from './fonts';
import { characterEnd, measureText } from './measure';
import type { Run } from './Run';
import type { TextLayout, TextPiece } from './TextLayout';
import type { TextStyle } from './TextStyle';

/** What painting needs of a canvas' context, on the page or off it. */
export type TextCanvas = Pick<
  CanvasRenderingContext2D,
  | 'font' | 'fontKerning' | 'textRendering' | 'textBaseline' | 'textAlign'
  | 'lineJoin' | 'lineWidth' | 'fillStyle' | 'strokeStyle' | 'fillText' | 'strokeText' | 'fillRect'
  | 'createLinearGradient'
>;

/** Draws the icon of a run into a square. */
export type PaintIcon = (icon: string, x: number, y: number, side: number) => void;

/** Room that outlines and slanted letters need around a text's box. */
export function inkMargin(runs: readonly Run[], style: TextStyle): number {
  // The style is passed as if it were a run, so a text without runs gets a margin too.
  let margin = marginOf(style, style);
  for (const run of runs) margin = Math.max(margin, marginOf(run, style));
  return margin;
}

/** Draws a text with the upper left corner of its box at the canvas' origin. */
export function paintText(canvas: TextCanvas, layout: TextLayout, style: TextStyle, paintIcon?: PaintIcon): void {
  canvas.textBaseline = 'alphabetic';
  canvas.textAlign = 'left';
  // Without these two, some browsers draw wider or narrower than the width table says.
  canvas.fontKerning = 'none';
  canvas.textRendering = 'geometricPrecision';
  canvas.lineJoin = 'round';
  // All outlines lie below all letters.
  for (const line of layout.lines) {
    for (const piece of line.pieces) paintEdge(canvas, piece, layout.runs[piece.run]!, style);
  }
  for (const line of layout.lines) {
    for (const piece of line.pieces) {
      const run = layout.runs[piece.run]!;
      // The icon's top lies one rounded font size above the baseline, and its side is the width
      // that the layout gave the piece.
      if (run.icon) paintIcon?.(run.icon, piece.x, piece.y - Math.round(run.size ?? style.size), piece.width);
      else paintFill(canvas, piece, run, style);
    }
  }
}

function marginOf(run: Partial<TextStyle>, style: TextStyle): number {
  // Slanted letters lean out by about a fifth of their size: size 20 with an edge of 2 gives 2 +
  // 4, and one spare pixel makes 7.
  const slant = (run.italic ?? style.italic) ? (run.size ?? style.size) * 0.2 : 0;
  return Math.ceil((run.edge ?? style.edge ?? 0) + slant) + 1;
}

function paintEdge(canvas: TextCanvas, piece: TextPiece, run: Run, style: TextStyle) {
  const edge = run.edge ?? style.edge ?? 0;
  // An edge of 0 in a run switches the style's outline off, since ?? passes over only null and
  // undefined.
  if (edge <= 0 || run.icon || !piece.text) return;
  const colour = cssColour(run.edgeColour ?? style.edgeColour ?? 0);
  canvas.font = fontOf(run, style);
  // A stroke is centred on the letter's contour, so half of it falls inside, where the fill covers
  // it later; doubling leaves the full edge outside.
  canvas.lineWidth = edge * 2;
  canvas.strokeStyle = colour;
  write(piece, run, style, (text, x, width) => canvas.strokeText(text, x, piece.y, width));
  if (!isUnderlined(run, style)) return;
  canvas.fillStyle = colour;
  paintUnderline(canvas, piece, run, style, edge);
}

function paintFill(canvas: TextCanvas, piece: TextPiece, run: Run, style: TextStyle) {
  if (!piece.text) return;
  canvas.font = fontOf(run, style);
  canvas.fillStyle = fillOf(canvas, piece, run, style);
  write(piece, run, style, (text, x, width) => canvas.fillText(text, x, piece.y, width));
  if (isUnderlined(run, style)) paintUnderline(canvas, piece, run, style, 0);
}

/** Letters of another font are pressed into the room that the layout gave them. */
function write(piece: TextPiece, run: Run, style: TextStyle, put: (text: string, x: number, width: number) => void) {
  if (!style.letterGap) {
    // The width is the canvas' limit beyond which it squeezes the text; the half pixel keeps tiny
    // differences in measuring from squeezing it.
    put(piece.text, piece.x, piece.width + 0.5);
    return;
  }
  let x = piece.x;
  for (let i = 0; i < piece.text.length; ) {
    // Whole characters, not code units: a gap inside an emoji or before an accent would tear it
    // apart.
    const end = characterEnd(piece.text, i);
    const width = measureText(piece.text, run.size ?? style.size, run.bold ?? style.bold, i, end);
    put(piece.text.slice(i, end), x, width + 0.5);
    x += width + style.letterGap;
    i = end;
  }
}

const isUnderlined = (run: Run, style: TextStyle) => run.underline ?? style.underline;

function paintUnderline(canvas: TextCanvas, piece: TextPiece, run: Run, style: TextStyle, edge: number) {
  const size = run.size ?? style.size;
  const thickness = Math.max(1, Math.round(size / 14));
  const top = piece.y + Math.round(size * 0.12);
  // The edge grows the line on all four sides, so the fill painted later with edge 0 leaves an
  // even rim.
  canvas.fillRect(piece.x - edge, top - edge, piece.width + edge * 2, thickness + edge * 2);
}

function fillOf(canvas: TextCanvas, piece: TextPiece, run: Run, style: TextStyle): string | CanvasGradient {
  const colours = style.gradient;
  // A run's own colour wins over the gradient, and an empty gradient counts as none.
  if (run.colour !== undefined || !colours?.length) return cssColour(run.colour ?? style.colour ?? 0xffffff);
  const size = run.size ?? style.size;
  const gradient = canvas.createLinearGradient(0, piece.y - size * 0.85, 0, piece.y + size * 0.1);
  // Three colours stop at 0, 0.5 and 1. With a single one the divisor would be 0 and the stop NaN,
  // hence the 1.
  colours.forEach((colour, i) => gradient.addColorStop(i / Math.max(1, colours.length - 1), cssColour(colour)));
  return gradient;
}

function fontOf(run: Run, style: TextStyle): string {
  const slant = (run.italic ?? style.italic) ? 'italic ' : '';
  const weight = (run.bold ?? style.bold) ? 700 : 400;
  const family = run.family ?? style.family;
  return `${slant}${weight} ${run.size ?? style.size}px ${family ? `${family}, ` : ''}${fontFamily}`;
}

/**
 * Small numbers need the leading zeros to make six digits: 1 becomes #000001.
 */
const cssColour = (colour: number) => `#${colour.toString(16).padStart(6, '0')}`;
