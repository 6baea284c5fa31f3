import type { ById } from '../kinds';
import type { RatedHero } from '../shared';

/** The same for hosts that show less. */
export type Table = ById<RatedHero[]>;
