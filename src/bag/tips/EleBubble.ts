/*
 * Previews a chat bubble by its number: its name serves as the sample words, and `BubbleHelper`
 * gets the group, picture and label to dress.
 */
import { type Parts, Widget } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BubbleHelper } from '../../ui/bubble/BubbleHelper';
import { full, onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 560, height: 104 },
  grpBubble: {
    is: 'Group', midX: 0, midY: 0, width: 244, height: 92, parts: {
      imgBubble: { is: 'Picture', ...full },
      labWords: { is: 'Label', ...onPaper.body, midX: 0, midY: 0 },
    },
  },
} satisfies Parts;

/** The bubble for the chat that an item unlocks. */
export class EleBubble extends Widget<typeof skin> {
  static override skin = skin;

  constructor(bubble: number) {
    super();
    const { grpBubble, imgBubble, labWords } = this.ui;
    // A number without a row leaves the words empty; the helper is still called with it.
    labWords.text = Conf.BubbleData[bubble]?.Name ?? '';
    BubbleHelper.creatBubble(grpBubble, imgBubble, bubble);
    BubbleHelper.setBubbleLblColor(labWords, bubble);
  }
}
