import { type Parts, type Run, Widget } from '../../engine';
import { onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 560, column: { gap: 6 } },
  grpHead: {
    is: 'Group', row: { gap: 8, alignY: 'middle' }, parts: {
      labTitle: { is: 'Label', ...onInk.strong, size: 22 }, labWhen: { is: 'Label', ...onInk.note, size: 20 },
    },
  },
  labText: { is: 'Label', ...onInk.body, size: 22, width: 560, lineGap: 6 },
} satisfies Parts;

/** A level of something in a tip: its name, what it waits for, and what it does. */
export interface LevelText {
  title: string;
  text: string | Run[];
  colour: number;
  /** Of the title and of what it waits for; that of the text where nothing is said. */
  titleColour?: number;
  condition?: string;
}

export class EleDesc2 extends Widget<typeof skin> {
  static override skin = skin;

  constructor({ title, text, colour, titleColour = colour, condition = '' }: LevelText) {
    super();
    const { labTitle, labWhen, labText } = this.ui;
    labTitle.text = title;
    labWhen.text = condition;
    labTitle.colour = labWhen.colour = titleColour;
    labText.colour = colour;
    labText.runs = typeof text === 'string' ? [{ text }] : text;
  }
}
