import type { Id, Int } from '../kinds';

/** Activities that run for a time. */
export interface LimitActivateData {
  /** What others ask for it by. */
  Type: Int;
  ThemeId: string;
  /** The function that must be open. */
  ActivateId?: Id<'ActivateData'>;
}
