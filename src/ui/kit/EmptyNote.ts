import { type Parts, Widget } from '../../engine';
import { colours } from './look';

const skin = {
  self: { is: 'Self', column: { gap: 8, alignX: 'middle' } },
  img_tips: { is: 'Picture', source: 'kit/empty' },
  labMsg: { is: 'Label', size: 24, colour: colours.paper.weak, alignX: 'middle', maxWidth: 480 },
} satisfies Parts;

/** Stands in the place of a list that has nothing to show. */
export class EmptyNote extends Widget<typeof skin> {
  static override skin: object = skin;

  constructor() {
    super();
    this.midX = 0;
    this.midY = -20;
  }

  get text() {
    return this.ui.labMsg.text;
  }
  set text(value: string) {
    this.ui.labMsg.text = value;
  }
}
