import type { Art, ById } from '../kinds';

/** What can wait on a cell of the relic tower. */
export interface JetThroneEle {
  Name: string;
  /** Empty: it looks as `JetInitDegree` says for the area. */
  DragonName: Art<'dragon/ui/{}', string>;
  Scale: number;
  offset?: { x: number; y: number };
  /** Styled. */
  TriggerDesc: string;
}

export type Table = ById<JetThroneEle>;
