import type { Signal } from '../core/Emitter';
import { CONTENT } from '../display/changes';
import type { Align } from '../display/geometry';
import type { Touch } from '../display/Touch';
import { Visual } from '../display/Visual';
import { layoutText, linkAt } from './layout';
import type { Run } from './Run';
import type { TextLayout } from './TextLayout';
import type { TextStyle } from './TextStyle';

declare module '../core/Emitter' {
  interface Signals {
    /** A link in a text was tapped; `data` is what the link tells. */
    link: Signal<string>;
  }
}

declare module '../widget/skin' {
  interface Kinds {
    Label: Label;
  }
}

const shares = { start: 0, middle: 0.5, end: 1 };

/** Text in one look, or in `runs` of several. Wraps at its width where one is set, else at `maxWidth`. */
export class Label extends Visual {
  private readonly look: TextStyle = { size: 24, colour: 0xffffff };
  private pieces: readonly Run[] = [{ text: '' }];
  private plain = '';
  private ownFamily = '';
  private down: Align = 'start';
  private laid: TextLayout | null = null;
  /** Does something else show the text in its place? */
  $hidden = false;
  /** Counts what makes it look different, so that it is painted only then. */
  $painting = 0;

  constructor(text = '') {
    super();
    this.text = text;
  }

  get text() {
    return this.plain;
  }
  set text(value: string) {
    const text = `${value ?? ''}`;
    const [piece, ...more] = this.pieces;
    if (this.plain === text && !more.length && piece && Object.keys(piece).length === 1) return;
    this.plain = text;
    this.pieces = [{ text }];
    this.$textChanged();
  }

  /** The same text in several looks, with links and icons. */
  get runs() {
    return this.pieces;
  }
  set runs(value: readonly Run[]) {
    this.pieces = value;
    this.plain = value.map((run) => run.text).join('');
    if (value.some((run) => run.link !== undefined)) this.on('tap', this.tapped, this);
    this.$textChanged();
  }

  get size() {
    return this.look.size;
  }
  set size(value: number) {
    this.put('size', value);
  }

  get colour() {
    return this.look.colour!;
  }
  set colour(value: number) {
    this.put('colour', value);
  }

  /** Colours from the top of each line to its foot, in place of `colour`. */
  get gradient() {
    return this.look.gradient ?? null;
  }
  set gradient(value: readonly number[] | null) {
    this.put('gradient', value);
  }

  /** Width of the outline in pixels. */
  get edge() {
    return this.look.edge ?? 0;
  }
  set edge(value: number) {
    this.put('edge', value);
  }

  get edgeColour() {
    return this.look.edgeColour ?? 0;
  }
  set edgeColour(value: number) {
    this.put('edgeColour', value);
  }

  /** A font of the device, for names and messages that players typed. */
  get family() {
    return this.ownFamily;
  }
  set family(value: string) {
    if (this.ownFamily === value) return;
    this.ownFamily = value;
    this.$textChanged();
  }

  get bold() {
    return this.look.bold ?? false;
  }
  set bold(value: boolean) {
    this.put('bold', value);
  }

  get italic() {
    return this.look.italic ?? false;
  }
  set italic(value: boolean) {
    this.put('italic', value);
  }

  get underline() {
    return this.look.underline ?? false;
  }
  set underline(value: boolean) {
    this.put('underline', value);
  }

  /** Room between two lines, also below zero. */
  get lineGap() {
    return this.look.lineGap ?? 0;
  }
  set lineGap(value: number) {
    this.put('lineGap', value);
  }

  /** Room after each character. */
  get letterGap() {
    return this.look.letterGap ?? 0;
  }
  set letterGap(value: number) {
    this.put('letterGap', value);
  }

  /** Where the lines stand in the box, from left to right. */
  get alignX() {
    return this.look.alignX ?? 'start';
  }
  set alignX(value: Align) {
    this.put('alignX', value);
  }

  /** Where the text stands in the box, from top to bottom. */
  get alignY() {
    return this.down;
  }
  set alignY(value: Align) {
    if (this.down === value) return;
    this.down = value;
    this.$mark(CONTENT);
  }

  /** Longer lines wrap; a shorter text keeps its own width. 0 for none. */
  get maxWidth() {
    return this.look.maxWidth ?? 0;
  }
  set maxWidth(value: number) {
    this.put('maxWidth', value);
  }

  /** The size of the text itself, right at once after each change. */
  get textWidth(): number {
    return this.$layout.width;
  }
  get textHeight(): number {
    return this.$layout.height;
  }

  get $style(): TextStyle {
    return this.look;
  }

  /** The text as it is shown. */
  get $shownRuns(): readonly Run[] {
    return this.pieces;
  }

  /** The width that lines break at and are aligned in. */
  get $lineWidth(): number | undefined {
    const width = this.$boxWidth;
    return width > 0 ? width : undefined;
  }

  get $layout(): TextLayout {
    const width = this.$lineWidth;
    if (!this.laid || this.look.width !== width) {
      this.look.width = width;
      this.look.family = this.ownFamily || undefined;
      this.laid = layoutText(this.$shownRuns, this.look);
      this.$painting++;
    }
    return this.laid;
  }

  /** How far the text stands to the right of its place in the layout. */
  get $textLeft(): number {
    return 0;
  }

  /** How far the text stands below the top of the box. */
  get $textTop(): number {
    return this.down === 'start' ? 0 : (this.height - this.$layout.height) * shares[this.down];
  }

  /** Where the layout around it broke its lines, it still tells how wide it would like to be. */
  override $measure() {
    const { width, height, lines } = this.$layout;
    const broken = this.$givenWidth === this.$givenWidth && lines.length > 1;
    this.$measuredWidth = broken ? layoutText(this.$shownRuns, { ...this.look, width: undefined }).width : width;
    this.$measuredHeight = height;
  }

  /** Another width breaks the lines elsewhere, which may change the height. */
  override $boxChanged() {
    super.$boxChanged();
    this.$askMeasure();
  }

  $textChanged() {
    this.laid = null;
    this.$mark(CONTENT);
    this.$askMeasure();
  }

  private put<K extends keyof TextStyle>(name: K, value: TextStyle[K]) {
    if (this.look[name] === value) return;
    this.look[name] = value;
    this.$textChanged();
  }

  private tapped(touch: Touch) {
    const { x, y } = this.fromStage(touch.stageX, touch.stageY);
    const link = linkAt(this.$layout, x - this.$textLeft, y - this.$textTop);
    if (link !== undefined) this.raise('link', link);
  }
}
