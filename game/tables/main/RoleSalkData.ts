import type { Int } from '../kinds';

/** The mascots of the screens. */
export interface RoleSalkData {
  Type: Int;
  /** The skeleton. */
  DBName?: string;
}
