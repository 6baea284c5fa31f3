import type { PropItemInfo } from '../../records/PropItemInfo';
import type { SignDay } from '../../welfare/sign/DayCell';
import { FestivalDay } from './FestivalDay';

/** A day on which the player comes: its place doesn't matter, so none is missed. */
export interface LoginDay extends SignDay {
  reward: PropItemInfo | undefined;
  claim(): void;
  turn(): void;
}

/** One of seven days. */
export class SevenLoginItem extends FestivalDay<LoginDay> {
  protected reward() {
    return this.data.reward;
  }

  protected claim(): void {
    this.data.claim();
  }

  protected price() {
    return undefined;
  }

  protected makeUp(): void {}

  protected override dayTurned(): void {
    this.data.turn();
  }
}
