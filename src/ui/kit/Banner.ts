import { type Parts, type Picture, Widget } from '../../engine';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { Span } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { full, onPicture } from './look';

const skin = {
  self: { is: 'Self', width: 636, height: 252 },
  imgPicture: { is: 'Picture', ...full },
  labTitle: { is: 'Label', ...onPicture.title, size: 40, left: 28, top: 28 },
  labNote: { is: 'Label', ...onPicture.body, left: 28, top: 90, width: 360, lineGap: 6 },
  grpTime: {
    is: 'Group', left: 26, bottom: 24, row: { gap: 8, alignY: 'middle' }, visible: false, parts: {
      imgClock: { is: 'Picture', source: 'kit/clock' }, labTime: { is: 'Label', ...onPicture.strong },
    },
  },
} satisfies Parts;

/** What an event is about: its picture, its name, a line or two, and how long it lasts. */
export class Banner extends Widget<typeof skin> {
  static override skin: object = skin;

  get source() {
    return this.ui.imgPicture.source;
  }
  set source(value: Picture['source']) {
    this.ui.imgPicture.source = value;
  }

  get title() {
    return this.ui.labTitle.text;
  }
  set title(value: string) {
    this.ui.labTitle.text = value;
  }

  get text() {
    return this.ui.labNote.text;
  }
  set text(value: string) {
    this.ui.labNote.text = value;
  }

  /** Counts down to that moment of the server, and calls then; one that has passed shows no time. */
  until(end: number, over?: () => void): void {
    const { grpTime, labTime } = this.ui;
    grpTime.visible = end > utilHooks.serverTime();
    showTimeLeft(labTime, end, { style: Span.WHOLE_DAYS_OR_CLOCK, done: over });
  }
}
