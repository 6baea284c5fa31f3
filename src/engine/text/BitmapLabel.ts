import { CONTENT } from '../display/changes';
import type { Align } from '../display/geometry';
import type { Texture } from '../display/Picture';
import { Visual } from '../display/Visual';
import { type BitmapFont, bitmapFonts, paintedFont } from './BitmapFont';
import type { TextStyle } from './TextStyle';

declare module '../widget/skin' {
  interface Kinds {
    BitmapLabel: BitmapLabel;
  }
}

const shares = { start: 0, middle: 0.5, end: 1 };

/** Text of ready-made letters: cheap to change, for damage, scores and countdowns. */
export class BitmapLabel extends Visual {
  /** The letters one by one, and where each begins: x, and the top of its line. */
  readonly $letters: string[] = [];
  readonly $places: number[] = [];
  private source: string | TextStyle = { size: 24 };
  private pictures: BitmapFont | null = null;
  private held: Texture | null = null;
  private plain = '';
  private between = 0;
  private below = 0;
  private side: Align = 'start';
  private laid = false;
  private laidWidth = NaN;

  constructor(text = '') {
    super();
    this.text = text;
  }

  /** The name of a font of pictures, or the look in which the game's own letters are painted once. */
  get font() {
    return this.source;
  }
  set font(value: string | TextStyle) {
    if (this.source === value) return;
    this.source = value;
    this.pictures = null;
    this.seek();
    this.changed();
  }

  get text() {
    return this.plain;
  }
  set text(value: string | number) {
    const text = `${value ?? ''}`;
    if (this.plain === text) return;
    this.plain = text;
    this.changed();
  }

  /** Room after each letter, also below zero. */
  get letterGap() {
    return this.between;
  }
  set letterGap(value: number) {
    if (this.between === value) return;
    this.between = value;
    this.changed();
  }

  /** Room between two lines, also below zero. */
  get lineGap() {
    return this.below;
  }
  set lineGap(value: number) {
    if (this.below === value) return;
    this.below = value;
    this.changed();
  }

  /** Where the lines stand in the box, from left to right. */
  get alignX() {
    return this.side;
  }
  set alignX(value: Align) {
    if (this.side === value) return;
    this.side = value;
    this.changed();
  }

  get textWidth(): number {
    this.$layOut();
    return this.$measuredWidth;
  }
  get textHeight(): number {
    this.$layOut();
    return this.$measuredHeight;
  }

  /** The font of pictures, null where the letters are painted or not in yet. */
  get $font(): BitmapFont | null {
    return this.pictures;
  }

  override $measure() {
    this.$layOut();
  }

  /** The font may have been given back meanwhile. */
  override $tellEntered() {
    super.$tellEntered();
    if (this.pictures?.texture.alive === false) {
      this.seek();
      this.changed();
    }
    this.hold();
  }

  override $tellLeft() {
    super.$tellLeft();
    this.hold();
  }

  override $boxChanged() {
    super.$boxChanged();
    this.$askMeasure();
  }

  /** Places the letters. A set width breaks lines that are longer. */
  $layOut() {
    const fixed = this.$boxWidth;
    if (this.laid && Object.is(this.laidWidth, fixed)) return;
    this.laid = true;
    this.laidWidth = fixed;
    const { $letters: letters, $places: places } = this;
    letters.length = 0;
    places.length = 0;
    const height = this.lineHeight();
    let widest = 0;
    let x = 0;
    let y = 0;
    let first = 0;
    const ends: number[] = [];
    for (const letter of this.plain) {
      const step = letter === '\n' ? 0 : this.stepOf(letter);
      if (letter === '\n' || (x > 0 && x + step > fixed)) {
        ends.push(first, letters.length, x - this.between);
        first = letters.length;
        x = 0;
        y += height + this.below;
        if (letter === '\n') continue;
      }
      letters.push(letter);
      places.push(x, y);
      x += step + this.between;
      widest = Math.max(widest, x - this.between);
    }
    ends.push(first, letters.length, x - this.between);
    const room = fixed === fixed ? fixed : widest;
    for (let i = 0; i < ends.length; i += 3) {
      const shift = (room - ends[i + 2]!) * shares[this.side];
      if (shift) for (let k = ends[i]!; k < ends[i + 1]!; k++) places[k * 2]! += shift;
    }
    this.$measuredWidth = widest;
    this.$measuredHeight = letters.length ? y + height : 0;
  }

  private seek() {
    const { source } = this;
    if (typeof source === 'string') {
      this.pictures = bitmapFonts.find(source, (font) => {
        if (this.source !== source) return;
        this.pictures = font;
        this.hold();
        this.changed();
      });
    }
    this.hold();
  }

  /** A font that is shown stays in memory. */
  private hold() {
    const next = this.$stage ? (this.pictures?.texture ?? null) : null;
    if (this.held === next) return;
    if (this.held) this.held.shown--;
    if (next) next.shown++;
    this.held = next;
  }

  private lineHeight(): number {
    if (typeof this.source === 'string') return this.pictures?.lineHeight ?? 0;
    return paintedFont.lineHeight(this.source);
  }

  private stepOf(letter: string): number {
    if (typeof this.source === 'string') {
      const blank = letter === ' ' ? this.lineHeight() / 3 : 0;
      return this.pictures?.letters.get(letter)?.step ?? blank;
    }
    return paintedFont.step(letter, this.source);
  }

  private changed() {
    this.laid = false;
    this.$mark(CONTENT);
    this.$askMeasure();
  }
}
