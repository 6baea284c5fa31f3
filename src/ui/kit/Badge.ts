import { type Parts, Widget } from '../../engine';
import { colours, full, onInk } from './look';

const skin = {
  self: { is: 'Self', height: 34 },
  imgBack: { is: 'Picture', ...full, source: 'kit/badge-red' },
  label: { is: 'Label', ...onInk.strong, colour: onInk.body.colour, size: 20, left: 12, right: 12, midY: -1, alignX: 'middle' },
} satisfies Parts;

export type BadgeColour = 'red' | 'green' | 'blue' | 'gold' | 'purple';

/** A word on a small coloured flag: "新", "限时", "-30%". */
export class Badge extends Widget<typeof skin> {
  static override skin: object = skin;
  private look: BadgeColour = 'red';

  get text() {
    return this.ui.label.text;
  }
  set text(value: string) {
    this.ui.label.text = value;
  }

  get colour() {
    return this.look;
  }
  set colour(value: BadgeColour) {
    const { imgBack, label } = this.ui;
    this.look = value;
    imgBack.source = `kit/badge-${value}`;
    label.colour = value === 'gold' ? colours.paper.strong : colours.ink.word;
  }
}
