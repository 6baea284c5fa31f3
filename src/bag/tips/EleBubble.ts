import { type Parts, Widget } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { full, onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 560, height: 92 },
  grpBubble: {
    is: 'Group', midX: 0, midY: 0, width: 360, height: 76, parts: {
      imgBubble: { is: 'Picture', ...full, source: 'kit/row-own' },
      labWords: { is: 'Label', ...onPaper.body, midX: 0, midY: 0 },
    },
  },
} satisfies Parts;

/** The bubble for the chat that an item unlocks. */
export class EleBubble extends Widget<typeof skin> {
  static override skin = skin;

  constructor(bubble: number) {
    super();
    this.ui.labWords.text = Conf.BubbleData[bubble]?.Name ?? '';
  }
}
