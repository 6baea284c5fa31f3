import type { Int } from '../kinds';

/** The endless trial. */
export interface EndlessFightCnf {
  /** The speed that its battles begin with: 1, 2 or 4. */
  Veloticy: Int;
}

export type Table = EndlessFightCnf;
