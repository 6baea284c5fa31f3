/*
 * Shows a title between two ornaments in a centred row. The constructor and later changes both go
 * through `setTitle`, so the text is read as styled text either way, and each call replaces the
 * whole title.
 */
import { type Parts, Widget } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 560, row: { gap: 12, alignX: 'middle', alignY: 'middle' } },
  imgLeft: { is: 'Picture', source: 'kit/heading-left' },
  labTitle: { is: 'Label', ...onInk.title, size: 26, letterGap: 2 },
  imgRight: { is: 'Picture', source: 'kit/heading-right' },
} satisfies Parts;

/** The title of a part of a tip. */
export class EleItemTitle extends Widget<typeof skin> {
  static override skin = skin;

  constructor(title = '') {
    super();
    this.setTitle(title);
  }

  /** Takes styled text. */
  setTitle(title: string): void {
    this.ui.labTitle.runs = TextFlow(title);
  }
}
