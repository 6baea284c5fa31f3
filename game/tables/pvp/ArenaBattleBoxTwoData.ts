import type { ById } from '../kinds';
import type { BattleBox } from '../shared';

/** The same from the second season on. */
export type Table = ById<BattleBox>;
