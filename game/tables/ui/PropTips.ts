import type { ByName } from '../kinds';

/** What a touch on a number of the screen explains. */
export interface PropTips {
  Name: string;
  /** "{0}" is the number itself. */
  Info: string;
}

/** By attribute, or by the number of the tip. */
export type Table = ByName<PropTips>;
