import type { ArrayDisplay } from '../ArrayDisplay';
import type { AssistEntry } from '../ArrayPlans';
import type { FieldEntry } from '../FieldEntry';

/** What the window for the order of teams opens with, by team. */
export interface TeamsToOrder {
  readonly team: readonly (readonly FieldEntry[])[];
  /** Without them it knows no assists. */
  readonly assists?: readonly (AssistEntry | null)[];
  readonly display: readonly ArrayDisplay[];
  /** May single heroes change places too, and not only whole teams? */
  readonly replace?: boolean;
  readonly adType?: number;
}

/** What comes of it: the teams anew. */
export interface TeamOrder {
  readonly teams: FieldEntry[][];
  readonly assits: (AssistEntry | null)[];
}
