/** How the cards of the menu arrive. */
export const Arrival = { FIRST: 0, AGAIN: 1, NONE: 2 } as const;

export class ProvingUtils {
  /** An `Arrival`: one after another, from the middle outwards, or not at all. */
  static isFirst: number = Arrival.FIRST;
}
