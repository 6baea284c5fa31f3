import type { Int } from '../kinds';

/** Age bands of minors, both ends included. */
export interface FCMTypeData {
  MinAge: Int;
  MaxAge: Int;
}
