import { type Parts, ProgressBar } from '../../engine';
import { full, onPicture } from './look';

const skin = {
  self: { is: 'Self', width: 300, height: 26 },
  track: { is: 'Picture', ...full, source: 'kit/track' },
  bar: { is: 'Picture', left: 3, right: 3, top: 3, bottom: 3, source: 'kit/fill-green' },
  label: { is: 'Label', ...onPicture.note, bold: true, size: 20, midX: 0, midY: -1 },
} satisfies Parts;

export type BarColour = 'green' | 'gold' | 'red' | 'blue' | 'purple';

/** How far something is, with its numbers in the middle. */
export class Bar extends ProgressBar<typeof skin> {
  static override skin: object = skin;
  private look: BarColour = 'green';

  constructor() {
    super();
    this.glideMs = 500;
  }

  get colour() {
    return this.look;
  }
  set colour(value: BarColour) {
    this.look = value;
    this.ui.bar.source = `kit/fill-${value}`;
  }
}
