/*
 * Shows the pages of a hero's past as one scrolling text.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseView } from '../../../framework/view/BaseView';
import { full, onPaper } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self' },
  scroll: {
    is: 'ListBox', ...full, parts: {
      grpText: { is: 'Group', parts: { labText: { is: 'Label', ...onPaper.body, left: 12, right: 12, top: 6, lineGap: 12 } } },
    },
  },
} satisfies Parts;

/** The past of a hero, to read. */
export class HeroHistoryCom extends BaseView<typeof skin> {
  static override skin: object = skin;

  showHistory(heroNo: number): void {
    const { scroll, labText } = this.ui;
    // Each page becomes a paragraph, indented by two full-width spaces. A hero without an entry
    // gets an empty text, not the one shown before.
    labText.text = (Conf.HeroHistory[heroNo]?.Pages ?? []).map((page) => `　　${page}`).join('\n');
    // The list box keeps its place between heroes, so a new text has to be put back to its
    // beginning.
    scroll.scrollY = 0;
  }
}
