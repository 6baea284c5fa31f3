import type { ById } from '../kinds';
import type { BattleRule } from '../shared';

/** What stars of the sky crack's bosses are earned for. */
export type Table = ById<BattleRule>;
