import type { Int } from '../kinds';

/** What leads from each level of the player to the next. */
export interface RoleUpGradeData {
  Exp: Int;
}
