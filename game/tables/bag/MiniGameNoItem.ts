import type { ByName, Int } from '../kinds';

/** What has no ways to be got while a mini game is under review, by its number or key. */
export type Table = ByName<Int>;
