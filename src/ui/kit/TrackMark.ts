import { type Parts, Widget } from '../../engine';
import { onPicture } from './look';

const WIDTH = 72;
const way = { is: 'Picture', midX: 0, width: 16, source: 'kit/track-way' } as const;

const skin = {
  self: { is: 'Self', width: WIDTH, top: 0, bottom: 0 },
  imgFrom: { ...way, top: -10, bottom: 0 },
  imgMark: { is: 'Picture', midX: 0, midY: 0, source: 'kit/track-mark' },
  label: { is: 'Label', ...onPicture.strong, midX: 0, midY: 0 },
} satisfies Parts;

/** A step of a track of rewards, in a row of its list: the way through all rows, and the level at which this one is reached. */
export class TrackMark extends Widget<typeof skin> {
  static override skin: object = skin;
  private isReached = false;

  get text() {
    return this.ui.label.text;
  }
  set text(value: string | number) {
    this.ui.label.text = `${value}`;
  }

  get reached() {
    return this.isReached;
  }
  set reached(value: boolean) {
    const { imgFrom, imgMark } = this.ui;
    this.isReached = value;
    imgFrom.source = value ? 'kit/track-way-on' : 'kit/track-way';
    imgMark.source = value ? 'kit/track-mark-on' : 'kit/track-mark';
  }
}
