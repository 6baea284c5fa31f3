import type { Int } from '../kinds';

/** From which floor on the server fights, by the kind of a tower. */
export interface TowerBattleBase {
  ClientBattleLv: Int;
  /** And then one floor in so many. */
  ServerBattleIntervalLv: Int;
}
