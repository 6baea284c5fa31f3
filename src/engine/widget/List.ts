import { clamp } from '../core/clamp';
import { guard } from '../core/Clock';
import type { Signal } from '../core/Emitter';
import { Arrange } from '../display/Arrange';
import type { Align } from '../display/geometry';
import { Group } from '../display/Group';
import type { Touch } from '../display/Touch';
import type { Visual } from '../display/Visual';
import { Button } from './Button';
import { kindOf } from './kinds';
import { Lines } from './Lines';
import { Row } from './Row';
import { Rows, type RowsSignal } from './Rows';
import type { ClientKinds } from './skin';

export type RowClass<T = any> = new () => Row<T>;
/** What rows are made of: a class, or the name of one. */
export type RowKind<T = any> = RowClass<T> | keyof ClientKinds;

export interface RowTap<T = any> {
  item: T;
  index: number;
  row: Row<T>;
}

declare module '../core/Emitter' {
  interface Signals {
    /** A tap is about to select the item of that index; can be refused. */
    selecting: Signal<number>;
    /** A tap selected the item of that index. */
    selected: Signal<number>;
    /** A row was tapped, selected already or not. */
    rowTap: Signal<RowTap>;
  }
}

const shares: Record<Align, number> = { start: 0, middle: 0.5, end: 1 };
const plain = new Arrange('column');
/** More spare rows than fill so many lines go off the stage. */
const spareLines = 2;
/** Rows can turn out smaller than thought, so that more are seen; sizes that never settle must not hold the frame. */
const passes = 50;

/**
 * Shows items as rows: one below the other, side by side or in a grid, as `arrange` says. In a scroller only the
 * visible rows exist.
 */
export class List<T = any> extends Group {
  /** Called once for each new row, before it has data. */
  onRowMade: ((index: number, row: Row<T>) => void) | null = null;
  /** Called each time after a row took over its item. */
  onRowFilled: ((index: number, row: Row<T>) => void) | null = null;
  /** The scroller that shows a part of it. */
  $scroller: { $shifted(x: number, y: number): void } | null = null;

  private $items = new Rows<T>();
  private $rowClass: RowKind<T> = Row;
  private $rowSkin: object | string | null = null;
  private $reuse = true;
  private $sizeOf: ((index: number) => number) | null = null;
  private $chosen = -1;
  private $chosenItem: T | undefined;
  /** Only a button on its row was tapped: the selected item does not look selected. */
  $isPlain = false;

  /** The rows that show an item now, by its index. */
  private $live = new Map<number, Row<T>>();
  /** Rows without an item, off the stage. */
  private $idle: Row<T>[] = [];
  private $lines = new Lines();
  private $kind = '';
  private $across = 1;
  /** The size of a cell of a grid; else only its share across the way counts, as the widest row. */
  private $cellWidth = 0;
  private $cellHeight = 0;
  /** Every row must take over its item anew. */
  private $stale = false;
  private $busy = false;
  /** `sizeOf` must be asked for every item again. */
  private $unsized = true;

  constructor() {
    super();
    this.arrange = new Arrange('column');
    this.$items.on('change', this.$itemsChanged, this);
    this.on('tap', this.$tapped, this);
  }

  /** The items. Another collection, or none, starts the list anew. */
  get rows(): Rows<T> {
    return this.$items;
  }
  set rows(value: Rows<T> | null) {
    if (this.$items === value) return;
    this.$items.off('change', this.$itemsChanged, this);
    this.$items = value ?? new Rows<T>();
    this.$items.on('change', this.$itemsChanged, this);
    this.$startAnew();
  }

  /** The class of its rows, or the name that it is registered under. */
  get rowClass() {
    return this.$rowClass;
  }
  set rowClass(value: RowKind<T>) {
    if (this.$rowClass === value) return;
    this.$rowClass = value;
    this.$dropRows();
  }

  /** A skin for its rows in place of that of their class. */
  get rowSkin() {
    return this.$rowSkin;
  }
  set rowSkin(value: object | string | null) {
    if (this.$rowSkin === value) return;
    this.$rowSkin = value;
    this.$dropRows();
  }

  /** Off: every item has its row all the time. */
  get reuse() {
    return this.$reuse;
  }
  set reuse(value: boolean) {
    this.$reuse = value;
    this.$childResized();
  }

  /** How high a row is, in a list that grows sideways how wide; NaN where it shall be measured. */
  get sizeOf() {
    return this.$sizeOf;
  }
  set sizeOf(value: ((index: number) => number) | null) {
    this.$sizeOf = value;
    this.sizesChanged();
  }

  /** Which item is selected, -1 for none. Setting it raises nothing. */
  get selectedIndex() {
    return this.$chosen;
  }
  set selectedIndex(value: number) {
    this.$select(value);
  }

  private $select(value: number, isPlain = false) {
    this.$chosenItem = this.$items.at(value);
    // What a button on its row has selected can still be selected by itself.
    if (this.$chosen === value && (isPlain || !this.$isPlain)) return;
    const before = this.$live.get(this.$chosen);
    this.$chosen = value;
    this.$isPlain = isPlain;
    if (before) before.selected = false;
    const row = this.$live.get(value);
    if (row) row.selected = true;
  }

  get selectedItem(): T | undefined {
    return this.$items.at(this.$chosen);
  }

  /** The row that shows the item of that index now; null where none does. */
  rowAt(index: number): Row<T> | null {
    if (this.$stale || this.$unplaced) this.$fill();
    return this.$live.get(index) ?? null;
  }

  /** Where the row of an index begins along the way that the list grows: what to scroll to. */
  placeOf(index: number): number {
    if (this.$stale || this.$unplaced) this.$fill();
    return this.$lines.startOf(Math.floor(clamp(index, 0, this.$items.length) / this.$across));
  }

  /** Says that `sizeOf` answers otherwise now. */
  sizesChanged(): void {
    this.$lines.clear();
    this.$unsized = true;
    this.$childResized();
  }

  override get contentWidth(): number {
    if (this.$unmeasured || this.$stale) this.$fill();
    return this.$measuredWidth;
  }
  override get contentHeight(): number {
    if (this.$unmeasured || this.$stale) this.$fill();
    return this.$measuredHeight;
  }

  private get $vertical(): boolean {
    const { kind, rows, columns } = this.arrange ?? plain;
    return kind === 'column' || (kind === 'grid' && !(rows && !columns));
  }

  private $itemsChanged({ data: { what, index, count } }: RowsSignal) {
    this.$unsized = true;
    if (what === 'swapped') return this.$startAnew();
    if (what === 'all') {
      this.$stale = true;
      if (!count) this.$refreshAll();
      this.$followChosen();
    } else if (what === 'put') {
      const row = this.$live.get(index);
      if (row && !this.$stale) this.$refresh(row, index);
      if (index === this.$chosen) this.$chosenItem = this.$items.at(index);
    } else this.$shift(index, what === 'inserted' ? count : -count);
    this.$childResized();
  }

  /** Items came or went: the rows behind them keep theirs. */
  private $shift(from: number, by: number) {
    if (this.$across > 1) this.$lines.clear();
    else if (by > 0) this.$lines.insert(from, by);
    else this.$lines.drop(from, -by);
    const rows = [...this.$live];
    this.$live.clear();
    for (const [index, row] of rows) {
      if (by < 0 && index >= from && index < from - by) this.$retire(row);
      else {
        row.index = index < from ? index : index + by;
        this.$live.set(row.index, row);
      }
    }
    if (this.$chosen < from) return;
    if (by < 0 && this.$chosen < from - by) this.$chosen = -1;
    else this.$chosen += by;
    this.$chosenItem = this.selectedItem;
  }

  /** The selected item stays selected, wherever it is now; a new version of it too. */
  private $followChosen() {
    const item = this.$chosenItem;
    const { $chosen: index, $items: items } = this;
    if (index < 0 || items.at(index) === item) return;
    const found = typeof item === 'object' ? items.indexOf(item) : -1;
    this.$select(found >= 0 ? found : index < items.length ? index : -1, this.$isPlain);
  }

  private $startAnew() {
    this.$stale = true;
    if (!this.$items.length) this.$refreshAll();
    this.$lines.clear();
    this.selectedIndex = -1;
    this.scrollX = 0;
    this.scrollY = 0;
    this.$childResized();
  }

  private $dropRows() {
    for (const row of this.$live.values()) this.remove(row);
    this.$live.clear();
    this.$idle = [];
    this.$forgetSizes();
    this.$childResized();
  }

  private $forgetSizes() {
    this.$lines.clear();
    this.$lines.typical = NaN;
    this.$cellWidth = 0;
    this.$cellHeight = 0;
  }

  /** Brings the rows that are to be seen, and measures them. */
  private $fill() {
    if (this.$busy) return;
    this.$busy = true;
    try {
      if (this.$stale) this.$refreshAll();
      this.$shapeLines();
      const hold = this.$heldLine();
      let place = this.$lines.startOf(hold);
      for (let from = -1, to = -1, pass = 0; pass < passes; pass++) {
        const [first, end] = this.$range();
        if (first >= from && end <= to) break;
        from = first;
        to = end;
        for (let i = from; i < to; i++) if (!this.$live.has(i)) this.$bring(i, from, to);
        this.$measureRows();
        this.$shapeLines();
        this.$keepInSight(this.$lines.startOf(hold) - place);
        place = this.$lines.startOf(hold);
      }
      this.$dropSpare();
      this.$noteContent();
    } finally {
      this.$busy = false;
    }
  }

  private $refreshAll() {
    this.$stale = false;
    for (const [index, row] of [...this.$live]) {
      if (index < this.$items.length) this.$refresh(row, index);
      else this.$retire(row);
    }
  }

  private $refresh(row: Row<T>, index: number) {
    const item = this.$items.at(index)!;
    if (row.data === item) guard(this.$sameItem, this, row, item, index);
    else guard(this.$otherItem, this, row, item, index);
  }

  private $sameItem(row: Row<T>, item: T, index: number) {
    row.$show(item);
    this.onRowFilled?.(index, row);
  }

  private $otherItem(row: Row<T>, item: T, index: number) {
    row.$rebind(item, index, index === this.$chosen);
    this.onRowFilled?.(index, row);
  }

  /** Makes the row of an index: from one out of sight, from one that waits, else a new one. */
  private $bring(index: number, from: number, to: number) {
    const row = this.$takeSpare(from, to) ?? this.$idle.pop() ?? this.$makeRow(index);
    guard(this.$otherItem, this, row, this.$items.at(index)!, index);
    let place = 0;
    for (const other of this.$live.keys()) if (other < index) place++;
    this.$live.set(index, row);
    if (row.parent !== this || this.at(place) !== row) this.add(row, place);
  }

  private $takeSpare(from: number, to: number): Row<T> | undefined {
    for (const [index, row] of this.$live) {
      if (index >= from && index < to) continue;
      this.$live.delete(index);
      return row;
    }
    return undefined;
  }

  /** A few rows out of sight stay as they are: the next turn of a finger needs them. */
  private $dropSpare() {
    const [from, to] = this.$range();
    if (this.$live.size - (to - from) <= spareLines * this.$across) return;
    for (const [index, row] of [...this.$live]) if (index < from || index >= to) this.$retire(row);
  }

  private $makeRow(index: number): Row<T> {
    const kind = this.$rowClass;
    const row = new (typeof kind === 'string' ? (kindOf(kind) as RowClass<T>) : kind)();
    row.list = this;
    if (this.$rowSkin) row.skin = this.$rowSkin;
    if (this.onRowMade) guard(this.onRowMade, undefined, index, row);
    return row;
  }

  private $retire(row: Row<T>) {
    if (this.$live.get(row.index) === row) this.$live.delete(row.index);
    this.remove(row);
    this.$idle.push(row);
  }

  /** Which items are to have a row: from one index up to another. */
  private $range(): readonly [number, number] {
    const { $items: items, $lines: lines, $across: across } = this;
    if (!this.$scroller || !this.$reuse) return [0, items.length];
    if (!items.length) return [0, 0];
    if (lines.typical !== lines.typical) return [0, 1];
    const scroll = this.$vertical ? this.scrollY : this.scrollX;
    const box = (this.$vertical ? this.$boxHeight : this.$boxWidth) || 0;
    return [lines.at(scroll) * across, Math.min(items.length, (lines.at(scroll + box) + 1) * across)];
  }

  /** The line that must not move when others are measured: at the end of the content its end, else the first seen. */
  private $heldLine(): number {
    const { $lines: lines, $live: live, $vertical: down } = this;
    if (!this.$scroller || this.$across > 1 || lines.typical !== lines.typical) return 0;
    const scroll = down ? this.scrollY : this.scrollX;
    const { pad } = this.arrange ?? plain;
    const furthest = lines.end + (down ? pad.bottom - this.$boxHeight : pad.right - this.$boxWidth);
    if (furthest > 0 && scroll >= furthest - 1) return this.$items.length;
    const top = lines.at(scroll);
    let first = Infinity;
    for (const index of live.keys()) if (index >= top && index < first) first = index;
    return first < Infinity ? first : 0;
  }

  /** Rows above turned out larger or smaller than thought: what the player looks at stays where it is. */
  private $keepInSight(shift: number) {
    if (!shift || !this.$scroller) return;
    if (this.$vertical) this.scrollY += shift;
    else this.scrollX += shift;
    this.$scroller.$shifted(this.$vertical ? 0 : shift, this.$vertical ? shift : 0);
  }

  private $shapeLines() {
    const { $lines: lines, $vertical: down, $items: items } = this;
    const { kind, gap, gapY, pad, columns, rows, cellWidth, cellHeight } = this.arrange ?? plain;
    const way = `${kind}${down}`;
    if (way !== this.$kind) {
      this.$kind = way;
      this.$forgetSizes();
    }
    if (kind === 'grid') {
      const width = cellWidth || this.$cellWidth;
      const height = cellHeight || this.$cellHeight;
      if (down) this.$across = columns || fitting(this.$boxWidth - pad.left - pad.right, width, gap, items.length);
      else this.$across = rows;
      lines.typical = (down ? height : width) || NaN;
    } else this.$across = 1;
    const between = kind === 'grid' && down ? gapY : gap;
    lines.shape(Math.ceil(items.length / this.$across), between, down ? pad.top : pad.left);
    if (!this.$unsized) return;
    this.$unsized = false;
    if (this.$sizeOf && kind !== 'grid') for (let i = 0; i < items.length; i++) lines.setSize(i, this.$sizeOf(i));
  }

  private $measureRows() {
    const { $lines: lines, $vertical: down, $sizeOf: sizeOf } = this;
    const { kind, gap, pad } = this.arrange ?? plain;
    const room = down ? this.$boxWidth - pad.left - pad.right : this.$boxHeight - pad.top - pad.bottom;
    for (const [index, row] of this.$live) {
      const percent = down ? row.percentWidth : row.percentHeight;
      if (kind !== 'grid' && room * percent === room * percent) {
        const share = (room * percent) / 100;
        row.$give(down ? share : NaN, down ? NaN : share);
      }
      const width = row.width * row.$rest.scaleX;
      const height = row.height * row.$rest.scaleY;
      if (row.inLayout) {
        this.$cellWidth = Math.max(this.$cellWidth, width);
        this.$cellHeight = Math.max(this.$cellHeight, height);
      }
      if (kind === 'grid') continue;
      const wanted = sizeOf ? sizeOf(index) : NaN;
      const size = wanted === wanted ? wanted : !row.inLayout ? -gap : down ? height : width;
      if (lines.typical !== lines.typical) lines.typical = size;
      lines.setSize(index, size);
    }
  }

  private $noteContent() {
    const { $lines: lines, $vertical: down, $across: across } = this;
    const { kind, gap, gapY, pad, cellWidth, cellHeight } = this.arrange ?? plain;
    const cells = kind === 'grid' ? Math.min(across, this.$items.length) : 1;
    const cell = down ? cellWidth || this.$cellWidth : cellHeight || this.$cellHeight;
    const wide = this.$items.length ? cells * cell + (cells - 1) * (down ? gap : gapY) : 0;
    const width = down ? pad.left + wide + pad.right : lines.end + pad.right;
    const height = down ? lines.end + pad.bottom : pad.top + wide + pad.bottom;
    this.$unmeasured = false;
    if (width === this.$measuredWidth && height === this.$measuredHeight) return;
    this.$measuredWidth = width;
    this.$measuredHeight = height;
    if (!this.$sized) this.$parent?.$childWants(this);
  }

  override $measure() {
    this.$fill();
  }

  override $placeChildren() {
    // A row that is being filled asks for its size. Those after it are still to come: they are placed once all are there.
    if (this.$busy) return this.$askPlace();
    this.$fill();
    const { $lines: lines, $vertical: down, $across: across } = this;
    const { kind, gap, gapY, pad, alignX, alignY, cellWidth, cellHeight } = this.arrange ?? plain;
    const { width, height, $measuredWidth, $measuredHeight } = this;
    const grid = kind === 'grid';
    const cell = down ? cellWidth || this.$cellWidth : cellHeight || this.$cellHeight;
    const step = cell + (down ? gap : gapY);
    const shiftX = Math.max(0, width - $measuredWidth) * shares[alignX];
    const shiftY = Math.max(0, height - $measuredHeight) * shares[alignY];
    for (const [index, row] of this.$live) {
      const { scaleX, scaleY } = row.$rest;
      const along = lines.startOf(Math.floor(index / across));
      const beside = (index % across) * step;
      let x = shiftX + (down ? pad.left + beside : along);
      let y = shiftY + (down ? along : pad.top + beside);
      if (!grid && down) x += (cell - row.width * scaleX) * shares[alignX];
      else if (!grid) y += (cell - row.height * scaleY) * shares[alignY];
      row.x = x + row.anchorX * scaleX;
      row.y = y + row.anchorY * scaleY;
    }
  }

  override $childResized(child?: Visual) {
    if (!this.$busy) super.$childResized(child);
  }

  override $childWants(child: Visual) {
    if (!this.$busy) super.$childWants(child);
  }

  /** Rows lie where the list puts them. */
  override $childMoved() {}

  override $scrolled() {
    super.$scrolled();
    if (!this.$scroller || this.$busy) return;
    const [from, to] = this.$range();
    if (!this.$live.has(from) || !this.$live.has(to - 1)) this.$askPlace();
  }

  private $tapped({ hit }: Touch) {
    let row: Visual | null = hit, isOnButton = false;
    for (; row && row.parent !== this; row = row.parent) isOnButton ||= row instanceof Button;
    if (!(row instanceof Row) || this.$live.get(row.index) !== row) return;
    const { index } = row;
    this.$choose(index, isOnButton);
    this.raise('rowTap', { item: row.data, index, row } satisfies RowTap<T>);
  }

  /** A tap wants to select an item. */
  protected $choose(index: number, isOnButton = false) {
    if (index === this.$chosen && !isOnButton) this.$select(index);
    if (index === this.$chosen || !this.raise('selecting', index, true)) return;
    this.$select(index, isOnButton);
    this.raise('selected', index);
  }
}

/** How many cells fit side by side. */
function fitting(room: number, cell: number, gap: number, all: number): number {
  if (room !== room) return Math.max(1, all);
  return cell ? Math.max(1, Math.floor((room + gap) / (cell + gap))) : 1;
}
