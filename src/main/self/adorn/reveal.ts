/*
 * Leaves the scroller alone if the row is already fully in view, or if no position is found for
 * it.
 */
import type { List, Scroller } from '../../../engine';
import { EuiUtils } from '../../../framework/util/EuiUtils';

/** Scrolls to a row that cannot be seen whole. */
export function reveal(scroller: Scroller, list: List, index: number): void {
  const found = EuiUtils.getScrollPos2Index(scroller, list, index);
  if (!found) return;
  const height = list.rowAt(index)?.height ?? list.rowAt(0)?.height ?? 0;
  // With a height of 400 scrolled to 200, a row of 100 at 450 ends at 550 and counts as seen; at
  // 520 it ends at 620, past 600, and is scrolled to.
  const isSeen = found.pos >= scroller.scrollY && found.pos + height <= scroller.scrollY + scroller.height;
  if (!isSeen) EuiUtils.scrollToIndex(scroller, list, index, false, 0, true);
}
