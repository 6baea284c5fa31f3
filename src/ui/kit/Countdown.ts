import { type Parts, Widget } from '../../engine';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { Span } from '../../framework/util/timeStyles';
import { colours, onPaper } from './look';

const skin = {
  self: { is: 'Self', row: { gap: 6, alignY: 'middle' } },
  imgClock: { is: 'Picture', source: 'kit/clock' },
  label: { is: 'Label', ...onPaper.strong, size: 22 },
} satisfies Parts;

/** The time that is left, with a clock before it. */
export class Countdown extends Widget<typeof skin> {
  static override skin: object = skin;

  get colour() {
    return this.ui.label.colour;
  }
  set colour(value: number) {
    this.ui.label.colour = value;
  }

  /** The dark line around it where it stands on a picture. */
  get edge() {
    return this.ui.label.edge;
  }
  set edge(value: number) {
    Object.assign(this.ui.label, { edge: value, edgeColour: colours.line });
  }

  /** Counts down to a time of the server, in seconds; `done` asks for the next one. */
  until(at: number, done?: () => void): void {
    showTimeLeft(this.ui.label, at, { style: Span.WHOLE_DAYS_OR_CLOCK, done });
  }
}
