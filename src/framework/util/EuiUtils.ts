import type { Arrange, List, RowKind, Rows, Scroller, TextInput } from '../../engine';
import { clamp, grid, row, Tween } from '../../engine';
import { CollectionDelayer } from '../event/CollectionDelayer';
import { Vmgr } from '../view/ViewMgr';

/** Which way something lies or scrolls. */
export const Direction = { VERTICAL: 0, HORIZONTAL: 1 } as const;
export type Direction = (typeof Direction)[keyof typeof Direction];

/** What a row takes, for groups that are sized to their rows. */
export interface CellSize {
  wdith: number;
  height?: number;
}

export interface LineSize extends Partial<CellSize> {
  /** As many rows as are to be seen at most; 4.25 shows the edge of the next one. */
  maxCount: number;
  /** 1 for rows side by side. */
  type?: Direction;
}

const GAP = 6;
const WAIT = 50;
const GLIDE = 200;

/** Items whose rows are still to come in with a movement. */
const arriving = new WeakMap<List, Set<unknown>>();

/** Fills lists and scrolls them. */
export class EuiUtils {
  // Filling

  /** Shows other items. `replace` keeps the place that the list is scrolled to. */
  static setList<T>(list: List<T>, items?: readonly T[] | null, rowClass?: RowKind<T> | null, replace = false): Rows<T> {
    CollectionDelayer.stop(list);
    if (rowClass) list.rowClass = rowClass;
    if (replace) list.rows.replaceAll(items ?? []);
    else list.rows.items = [...(items ?? [])];
    return list.rows;
  }

  static listReplaceAll<T>(list: List<T>, items?: readonly T[] | null, rowClass?: RowKind<T> | null): Rows<T> {
    return this.setList(list, items, rowClass, true);
  }

  /** Shows other items, one more each frame after the first `count`; `clear` empties the list before. */
  static setListDelay<T>(list: List<T>, items: readonly T[], clear = false, count = 0): void {
    if (clear) list.rows.replaceAll([]);
    CollectionDelayer.of(list).start(items, count);
  }

  /** The rows of these items come in with a movement, see `isPlayZoomIn`, until the list is scrolled. */
  static setPlayRunZoomIn<T>(list: List<T>, items: readonly T[]): void {
    arriving.set(list, new Set(items));
    list.parent?.on('scroll', stopArriving, list, { once: true });
  }

  /** Asked by a row that takes over an item: is it to come in with a movement? True once for each. */
  static isPlayZoomIn<T>(list: List<T> | null, item: T): boolean {
    return !!list && !!arriving.get(list)?.delete(item);
  }

  /** Shows other items, which come in one after another; without `effect` all at once. */
  static setListPlayRun<T>(list: List<T>, items: readonly T[], effect = true): void {
    if (effect) {
      this.setPlayRunZoomIn(list, items);
      this.setListDelay(list, items, true);
    } else this.setList(list, items, null, true);
  }

  static getListCollection<T>(list: List<T>): Rows<T> {
    return list.rows;
  }

  static getListSource<T>(list: List<T>): T[] {
    return list.rows.items;
  }

  // Lining up

  static horizontalLayout(list: List, gap = GAP): Arrange {
    return (list.arrange = row({ gap }));
  }

  static tileLayout(list: List, gap = GAP, gapY = GAP, rows = 0, columns = 0): Arrange {
    return (list.arrange = grid({ gap, gapY, ...(rows ? { rows } : { columns }) }));
  }

  /** Side by side as long as they fit into one line. */
  static autoTileOrHorizontalLayout(list: List, items: readonly unknown[], columns = 4, gapY = -19, gap?: number): Arrange {
    return items.length > columns ? this.tileLayout(list, gap, gapY, 0, columns) : this.horizontalLayout(list, gap);
  }

  /** Makes the group around a grid as wide as its cells, where they do not fill a line. */
  static adjustTileLayoutListWidthHeight(list: List, count: number, { wdith, height }: CellSize): void {
    const { parent, arrange } = list;
    if (!parent || !arrange || count >= arrange.columns) return;
    const { pad, gap } = arrange;
    parent.width = wdith * count + pad.left + Math.max(0, count - 1) * gap + pad.right;
    if (height !== undefined) parent.height = height + pad.top + pad.bottom;
  }

  /** Makes the group around a list as long as its rows, but not longer than `maxCount` of them. */
  static adjustLineLayoutListWidthHeight(list: List, count: number, size: LineSize): void {
    const { parent, arrange } = list;
    if (!parent) return;
    const shown = Math.min(count, size.maxCount);
    const gaps = Math.max(0, Math.ceil(shown) - 1) * (arrange?.gap ?? GAP);
    const pad = arrange?.pad ?? { left: 0, right: 0, top: 0, bottom: 0 };
    if (size.type === Direction.HORIZONTAL) parent.width = (size.wdith ?? 0) * shown + gaps + pad.left + pad.right;
    else parent.height = (size.height ?? 0) * shown + gaps + pad.top + pad.bottom;
  }

  /** Says how long each row is, for lists with rows of several lengths. */
  static setListOfUnequalElementSize(list: List, sizeOf: (index: number) => number): void {
    list.sizeOf = sizeOf;
  }

  // Scrolling

  /** The furthest that it scrolls. */
  static getScrollBottomPosition(scroller: Scroller | null | undefined, direction: Direction = 0): number {
    const view = scroller?.view;
    if (!view) return 0;
    scroller.settle();
    return Math.max(0, direction ? view.contentWidth - scroller.width : view.contentHeight - scroller.height);
  }

  static scrollIsBottom(scroller: Scroller, direction: Direction = 0): boolean {
    return this.getScrollPosition(scroller, direction) >= this.getScrollBottomPosition(scroller, direction);
  }

  static scrollToBottom(scroller: Scroller, direction: Direction = 0): void {
    put(scroller, direction, this.getScrollBottomPosition(scroller, direction));
  }

  /** Where the row of an item begins, and the furthest that it scrolls. Nothing for an empty list. */
  static getScrollPos2Index(
    scroller: Scroller | null | undefined,
    list: List | null | undefined,
    index: number,
    direction: Direction = 0,
  ): { pos: number; maxPosition: number } | undefined {
    if (!scroller || !list?.rows.length) return undefined;
    scroller.halt();
    const maxPosition = this.getScrollBottomPosition(scroller, direction);
    const at = clamp(index, 0, list.rows.length - 1);
    return { pos: list.placeOf(at) - list.placeOf(0), maxPosition };
  }

  /** Brings the row of an item to the start of what is seen, or as near as it can get. */
  static scrollToIndex(
    scroller: Scroller | null | undefined,
    list: List | null | undefined,
    index: number,
    select = false,
    direction: Direction = 0,
    animate = false,
    done?: () => void,
  ): void {
    const found = this.getScrollPos2Index(scroller, list, index, direction);
    const view = scroller?.view;
    if (!found || !view) return;
    if (select) list!.selectedIndex = index;
    const position = Math.min(found.pos, found.maxPosition);
    if (animate) {
      Tween.stop(view);
      const tween = Tween.of(view).wait(WAIT);
      (direction ? tween.to({ scrollX: position }, GLIDE) : tween.to({ scrollY: position }, GLIDE)).call(() => done?.());
    } else {
      put(scroller, direction, position);
      done?.();
    }
  }

  /** How much of the content is seen. */
  static getScrollDisplayArea(scroller: Scroller, direction: Direction = 1): number {
    return direction ? scroller.width : scroller.height;
  }

  static getScrollPosition(scroller: Scroller, direction: Direction = 1): number {
    return direction ? scroller.scrollX : scroller.scrollY;
  }

  /** The page that it shows; a page is as long as what is seen. */
  static getScrollPage(scroller: Scroller, direction: Direction = 1): number {
    return pages(scroller, direction, this.getScrollPosition(scroller, direction));
  }

  /** The last page; the first one is 0. */
  static getScrollTotalPage(scroller: Scroller, direction: Direction = 1): number {
    return pages(scroller, direction, this.getScrollBottomPosition(scroller, direction));
  }

  static scrollToPage(scroller: Scroller, page: number, direction: Direction = 1): void {
    if (page < 0) return;
    const last = this.getScrollTotalPage(scroller, direction);
    put(scroller, direction, this.getScrollDisplayArea(scroller, direction) * Math.min(page, last));
  }

  static scrollTurnPage(scroller: Scroller, back = false, direction: Direction = 1): void {
    this.scrollToPage(scroller, this.getScrollPage(scroller, direction) + (back ? -1 : 1), direction);
  }

  /** Stops it and brings it back to its start. */
  static stopTo0(scroller: Scroller, direction: Direction = 0): void {
    put(scroller, direction, 0);
  }

  // Typing

  /** An input loses the keyboard as soon as a window opens. */
  static blurTextInput(input: TextInput): void {
    input.on('focus', () => Vmgr.on('open', input.blurNow, input));
    input.on('blur', () => Vmgr.off('open', input.blurNow, input));
  }
}

function stopArriving(this: List) {
  arriving.delete(this);
}

function put(scroller: Scroller, direction: Direction, position: number) {
  scroller.halt();
  if (scroller.view) Tween.stop(scroller.view);
  if (direction) scroller.scrollX = position;
  else scroller.scrollY = position;
}

function pages(scroller: Scroller, direction: Direction, length: number): number {
  const page = EuiUtils.getScrollDisplayArea(scroller, direction);
  return page > 0 ? Math.trunc(length / page) : 0;
}
