import type { Int } from '../kinds';

/** The towers by their kind. */
export interface TowerOpenConf {
  KindName: string;
  /** Its place on the wheel. */
  TowerSort: Int;
  /** The highest floor. */
  MaxLv: Int;
  /** Those above, of the hard mode. */
  HardMaxLv?: Int;
  /** 1 for Monday to 7; open every day without them. */
  OpenDays?: Int[];
  /** Only heroes of these camps may climb it. */
  Camp?: Int[];
  /** The tasks that count its floors. */
  PassTaskType?: Int;
  /** Sweeps that each day brings, and what each further one costs in diamonds. */
  FreeSweep?: Int;
  SweepPrices?: Int[];
}
