import type { Int } from '../kinds';

/** The red points that the server switches, and the system that each one belongs to. */
export interface RedTipsData {
  SystemNo: Int;
  /** For the console. */
  SystemDesc: string;
}
