import { CONTENT } from '../display/changes';
import type { ImageTexture } from '../display/ImageTexture';
import { pictures, type Texture } from '../display/Picture';
import { loadGlyphs, missingGlyphs } from '../text/fonts';
import type { Label } from '../text/Label';
import { inkMargin, paintText } from '../text/paint';
import type { TextLayout } from '../text/TextLayout';
import type { TextStyle } from '../text/TextStyle';
import { LetterSets } from './LetterSets';
import type { Node } from './Node';
import { GAP, TextSheet, type Slot } from './TextSheet';

/** No graphics card takes less; longer texts are painted coarser. */
const LARGEST = 4096;
/** All but plain Latin and Chinese, which stay within the line in any font. */
const MAY_BE_HIGH = /[^\0-{}~·×\u2010-\u2027\u3000-\u303f\u4e00-\u9fff\uff00-\uffef]/;

/** Where a text lies around the upper left corner of its box, in pixels of the stage. */
export interface Painted {
  slot: Slot;
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Paints texts on one canvas and keeps them on the text sheet. */
export class TextPainter {
  readonly sheet = new TextSheet();
  readonly letterSets = new LetterSets(this);
  /** Dots of the screen for each pixel of the stage. */
  density = 1;
  /** Paints all texts again; filled by the screen. */
  paintAnew = () => {};

  /** Paints a label where it looks different than before. */
  show(label: Label, node: Node) {
    const layout = label.$layout;
    if (node.painting !== label.$painting) {
      node.painting = label.$painting;
      node.painted = this.paint(layout, label.$style, node.painted, () => this.again(label));
      this.askGlyphs(label);
    }
    const { painted } = node;
    if (!painted || label.$hidden) return node.showBox(null, 0, 0, 0, 0);
    const { x, y, width, height } = painted;
    node.crisp = true;
    node.showBox(painted.slot.texture, x + label.$textLeft, y + label.$textTop, width, height);
  }

  /** Paints a text that is laid out, in place of what stood there before. Null when it is empty. */
  paint(layout: TextLayout, style: TextStyle, before: Painted | null, later: () => void): Painted | null {
    if (!layout.runs.some((run) => run.text || run.icon)) {
      if (before) this.sheet.give(before.slot);
      return null;
    }
    const margin = inkMargin(layout.runs, style);
    const room = LARGEST - GAP * 2;
    const wide = layout.width + margin * 2;
    const high = layout.height + margin * 2;
    const density = Math.min(this.density, room / wide, room / high);
    const width = Math.ceil(wide * density);
    const height = Math.ceil(high * density);
    const slot = this.sheet.place(width, height, before?.slot ?? null);
    const { context } = slot.page;
    const { x: left, y: top } = slot.texture.frame;
    const isCut = layout.runs.some(({ text }) => MAY_BE_HIGH.test(text));
    if (isCut) {
      context.save();
      context.beginPath();
      context.rect(left, top, width, height);
      context.clip();
    }
    context.setTransform(density, 0, 0, density, left + (margin - layout.left) * density, top + margin * density);
    paintText(context, layout, style, (icon, x, y, side) => paintIcon(context, icon, x, y, side, later));
    if (isCut) context.restore();
    const painted = before ?? { slot, x: 0, y: 0, width: 0, height: 0 };
    painted.slot = slot;
    painted.x = layout.left - margin;
    painted.y = -margin;
    painted.width = width / density;
    painted.height = height / density;
    return painted;
  }

  give(painted: Painted) {
    this.sheet.give(painted.slot);
  }

  /** Gives back what a label had on the sheet. */
  release(node: Node) {
    if (node.painted) this.give(node.painted);
    if (node.letters) this.letterSets.give(node.letters);
    node.painted = null;
    node.letters = null;
  }

  private again(label: Label) {
    label.$painting++;
    label.$mark(CONTENT);
  }

  private askGlyphs(label: Label) {
    for (const run of label.runs) {
      const bold = run.bold ?? label.bold;
      if (missingGlyphs(run.text, bold)) void loadGlyphs(run.text, bold).then(() => this.again(label));
    }
  }
}

function paintIcon(
  context: CanvasRenderingContext2D,
  icon: string,
  x: number,
  y: number,
  side: number,
  later: () => void,
) {
  const texture = pictures.find(icon, (found: Texture | null) => found && later()) as ImageTexture | null;
  if (!texture?.$image) return;
  const { x: left, y: top, width, height } = texture.$area;
  const scale = side / Math.max(width, height);
  const [w, h] = [width * scale, height * scale];
  context.drawImage(texture.$image, left, top, width, height, x + (side - w) / 2, y + (side - h) / 2, w, h);
}
