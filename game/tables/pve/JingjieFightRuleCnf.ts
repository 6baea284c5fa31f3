import type { ById } from '../kinds';
import type { BattleRule } from '../shared';

/** What the sections of the chapters give stars for. */
export type Table = ById<BattleRule>;
