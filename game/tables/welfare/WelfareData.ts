import type { ById, Id, Int } from '../kinds';

/** A page of a window of welfare. */
export interface WelfareData {
  Name: string;
  /** 0 takes it away. */
  Effective?: Int;
  /** 1 where the page follows its function. */
  Special?: Int;
  FunId?: Id<'ActivateData'>;
}

/** By kind of welfare, then by page. */
export type Table = ById<ById<WelfareData>>;
