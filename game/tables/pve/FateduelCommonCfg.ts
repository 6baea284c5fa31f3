/** What holds for all duels of fate. */
export interface FateduelCommonCfg {
  /** Whom they are about: the rules name him. */
  PlotName: string;
}

export type Table = FateduelCommonCfg;
