import { type Parts, Widget } from '../../engine';

const skin = {
  self: { is: 'Self', width: 560 },
  imgLine: { is: 'Picture', width: 560, height: 12, source: 'kit/line-ink' },
} satisfies Parts;

/** A line between the parts of a tip. */
export class EleLine extends Widget<typeof skin> {
  static override skin = skin;

  constructor(y?: number) {
    super();
    if (typeof y === 'number') this.ui.imgLine.y = y;
  }
}
