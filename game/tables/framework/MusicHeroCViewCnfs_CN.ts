import type { ByName } from '../kinds';
import type { Voices } from '../shared';

/** What heroes say in Chinese, by their number, with the dress as in `AttacksoundData`. */
export type Table = ByName<Voices>;
