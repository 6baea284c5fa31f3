import { type Parts, Widget } from '../../engine';
import { DateUtils } from '../../framework/util/DateUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { onPaper } from './look';

const skin = {
  self: { is: 'Self', row: { gap: 6, alignY: 'middle' } },
  imgClock: { is: 'Picture', source: 'kit/clock' },
  label: { is: 'Label', ...onPaper.strong, size: 22 },
} satisfies Parts;

/** The time that is left, with a clock before it. */
export class Countdown extends Widget<typeof skin> {
  static override skin: object = skin;
  private counter: TimeDownController | null = null;

  get colour() {
    return this.ui.label.colour;
  }
  set colour(value: number) {
    this.ui.label.colour = value;
  }

  /** Counts so many milliseconds down, and calls at the end. */
  start(ms: number, end?: () => void): void {
    this.counter ??= new TimeDownController(this.ui.label);
    this.counter.start(ms, (label, left) => (label.text = DateUtils.getFormatBySecond11(left / 1000)), end);
  }
}
