import { BaseFightUI } from './BaseFightUI';
import { FightHudSkin } from './FightHudSkin';

const two = (value: number) => `${Math.floor(value)}`.padStart(2, '0');

/** The windows around a live battle. */
export class FightUIView extends BaseFightUI<typeof FightHudSkin> {
  static override skin: object = FightHudSkin;
  private seconds = -1;

  override tick(): void {
    const seconds = Math.floor(this._fightView.getRealTime() / 1000);
    if (seconds !== this.seconds) this.setTime(1000 * seconds);
    this.seconds = seconds;
  }

  setTime(ms: number): void {
    const seconds = ms / 1000;
    this.ui.lblTimer.text = `${two(seconds / 60)}:${two(seconds % 60)}`;
  }
}
