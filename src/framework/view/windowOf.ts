import type { Visual } from '../../engine';
import { BaseEuiView } from './BaseEuiView';

/** The window that a part lies in, or that it is itself. */
export function windowOf(part: Visual | null): BaseEuiView | null {
  let at = part;
  while (at && !(at instanceof BaseEuiView)) at = at.parent;
  return at;
}
