import type { ByName } from '../kinds';
import type { Voices } from '../shared';

/** What heroes say in Japanese. */
export type Table = ByName<Voices>;
