import type { Int } from '../kinds';

/** Which fight types can be skipped; without a row none. */
export interface BattleSkipType {
  /** There is no button for it. */
  HideBtn?: boolean;
  /** The function of the game that must be open for it. */
  FuncNo?: Int;
}
