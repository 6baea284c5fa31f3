import type { Int } from '../kinds';

/** The kinds of matches that players of the cloud top can arrange. */
export interface LaunchBattleType {
  LaunchName: string;
  /** So many games at most; who has won more than half of them has won. */
  Games: Int;
}
