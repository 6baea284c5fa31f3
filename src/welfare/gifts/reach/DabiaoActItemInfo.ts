/** What a row of the event shows. */
export interface DabiaoEntry {
  state: number;
  reward: number;
  /** Where its title stands. */
  title_Y?: number;
}

/** A goal of the event with its reward: 1 to come on a second day, 2 to win a chapter, 3 to hold a monthly card. */
export class DabiaoActItemInfo implements DabiaoEntry {
  takeType = 0;
  state = 0;
  reward = 0;
  title_Y?: number;

  static parse(takeType: number, entry: DabiaoEntry): DabiaoActItemInfo {
    return Object.assign(new DabiaoActItemInfo(), entry, { takeType });
  }
}
