import type { Group } from './Group';

/** Measures what a group holds. */
export function laidOut(group: Group): void {
  let width = 0;
  let height = 0;
  for (const child of group.$children) {
    if (!child.inLayout) continue;
    width = Math.max(width, child.x + (child.width - child.anchorX) * child.scaleX);
    height = Math.max(height, child.y + (child.height - child.anchorY) * child.scaleY);
  }
  group.$measuredWidth = width;
  group.$measuredHeight = height;
}

/** Gives the children of a group their sizes and places. */
export function arranged(_group: Group): void {}
