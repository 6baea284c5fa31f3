import type { ById } from '../kinds';
import type { BattleBox } from '../shared';

/** By the number of the box, from 1 on. */
export type Table = ById<BattleBox>;
