import type { Align } from './geometry';
import type { Group } from './Group';

export interface Pad {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

type Kind = 'row' | 'column' | 'grid';

/** Lines the children of a group up. Its fields can be changed at any time; the group follows. */
export class Arrange {
  $group: Group | null = null;
  private readonly numbers = { gap: 0, gapY: NaN, columns: 0, rows: 0, cellWidth: NaN, cellHeight: NaN };
  private readonly aligns: { x: Align; y: Align } = { x: 'start', y: 'start' };
  private padding: Pad = { left: 0, right: 0, top: 0, bottom: 0 };

  constructor(
    readonly kind: Kind,
    options: ArrangeOptions = {},
  ) {
    Object.assign(this, options);
  }

  /** Between neighbours, in a grid between columns; may be negative. */
  get gap() {
    return this.numbers.gap;
  }
  set gap(value: number) {
    this.set('gap', value);
  }

  /** Between the rows of a grid; as `gap` when not set. */
  get gapY() {
    const { gap, gapY } = this.numbers;
    return gapY === gapY ? gapY : gap;
  }
  set gapY(value: number) {
    this.set('gapY', value);
  }

  /** The wanted columns of a grid; 0 takes as many as fit. */
  get columns() {
    return this.numbers.columns;
  }
  set columns(value: number) {
    this.set('columns', value);
  }

  /** The wanted rows of a grid that grows sideways. */
  get rows() {
    return this.numbers.rows;
  }
  set rows(value: number) {
    this.set('rows', value);
  }

  /** The width of a column; NaN takes the widest child's. */
  get cellWidth() {
    return this.numbers.cellWidth;
  }
  set cellWidth(value: number) {
    this.set('cellWidth', value);
  }

  get cellHeight() {
    return this.numbers.cellHeight;
  }
  set cellHeight(value: number) {
    this.set('cellHeight', value);
  }

  get alignX() {
    return this.aligns.x;
  }
  set alignX(value: Align) {
    this.aligns.x = value;
    this.changed();
  }

  get alignY() {
    return this.aligns.y;
  }
  set alignY(value: Align) {
    this.aligns.y = value;
    this.changed();
  }

  /** Room between the edge and the children. */
  get pad(): Readonly<Pad> {
    return this.padding;
  }
  set pad(value: number | Partial<Pad>) {
    const all = typeof value === 'number' ? value : 0;
    this.padding = { left: all, right: all, top: all, bottom: all, ...(typeof value === 'object' ? value : {}) };
    this.changed();
  }

  private set(name: keyof typeof this.numbers, value: number) {
    if (Object.is(this.numbers[name], value)) return;
    this.numbers[name] = value;
    this.changed();
  }

  private changed() {
    this.$group?.$childResized();
  }
}

export interface ArrangeOptions {
  gap?: number;
  gapY?: number;
  columns?: number;
  rows?: number;
  cellWidth?: number;
  cellHeight?: number;
  alignX?: Align;
  alignY?: Align;
  pad?: number | Partial<Pad>;
}

/** Children side by side. */
export const row = (options?: ArrangeOptions) => new Arrange('row', options);
/** Children below each other. */
export const column = (options?: ArrangeOptions) => new Arrange('column', options);
/** Children in rows and columns. */
export const grid = (options?: ArrangeOptions) => new Arrange('grid', options);
