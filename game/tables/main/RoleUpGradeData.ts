import type { Int } from '../kinds';

/** What leads from each level of the player to the next. Above 40 it grows so that level 100 takes about a month. */
export interface RoleUpGradeData {
  Exp: Int;
}
