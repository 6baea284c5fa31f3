import { type Parts, Widget } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { onPaper } from '../../ui/kit/look';

/** What the dress of a magic elf does as a whole. */
export interface ElfSuit {
  suitName: string;
  /** Styled texts, one for each number of pieces. */
  suitData: readonly string[];
}

const skin = {
  self: { is: 'Self', width: 560, column: { gap: 6, alignX: 'middle' } },
  labName: { is: 'Label', ...onPaper.strong },
  labSuit: { is: 'Label', ...onPaper.body, size: 22, width: 560, lineGap: 6 },
} satisfies Parts;

/** Says what a whole dress of a magic elf does. */
export class EleMagicElfSuit extends Widget<typeof skin> {
  static override skin = skin;

  constructor({ suitName, suitData }: ElfSuit) {
    super();
    this.ui.labName.text = suitName;
    this.ui.labSuit.runs = TextFlow(suitData.join('\n'));
  }
}
