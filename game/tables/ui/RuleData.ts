import type { Int } from '../kinds';

/** What the help buttons show. "#T#" parts titles and texts, "#M#" the pieces of a page with pictures. */
export interface RuleData {
  /** The window's title. */
  Desc: string;
  /** 1 rules and record, 2 rules that take values, 3 a record alone. */
  Type: Int;
  RuleDesc?: string;
  Record?: string;
  ImageRule?: string;
}
