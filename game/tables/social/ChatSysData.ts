import type { Id } from '../kinds';

/** News of the server by their number. */
export interface ChatSysData {
  /** The functions in whose windows they run through the strip, -1 for everywhere; left out, they run nowhere. */
  View?: (-1 | Id<'ActivateData'>)[];
}
