import type { Id, Int } from '../kinds';

/** The foreign land. */
export interface ForeignCnf {
  HelpId: Id<'RuleData'>;
  /** The quick battles of a day. */
  Sweeps: Int;
  /** Battles can be skipped from this pass on. */
  SkipChapter: Int;
  SkipPass: Int;
}

export type Table = ForeignCnf;
