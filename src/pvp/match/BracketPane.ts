/*
 * Draws one part of a contest's field from a single record, with tabs to choose another part. A
 * tap on a tab only reports its index to the record's callback; the pane changes when it is shown
 * a new record.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { colours, full } from '../../ui/kit/look';
import type { ContestBracket } from './ContestMatch';

/** Above and below the ink. */
const HEAD = 160;
const REST = 12;

const skin = {
  self: { is: 'Self', ...full },
  head: { is: 'ContestHead' },
  ink: {
    is: 'Ink', left: 16, right: 16, top: HEAD, bottom: REST, in: { none: { bottom: NaN, height: 440 } }, parts: {
      tabs: { is: 'InkTabs', left: 14, right: 14, top: 16 },
      scroll: { is: 'Scroller', left: 14, right: 14, top: 100, bottom: 16, scrollsX: false, parts: { bracket: { is: 'Bracket' } } },
      empty: { is: 'EmptyNote' },
    },
  },
} satisfies Parts<'none'>;

/** The bracket of a contest, a part of the field at a time. */
export class BracketPane extends BaseView<typeof skin> {
  static override skin: object = skin;
  /**
   * The listener reads this at the moment of the tap, so a new record can bring another callback
   * without a new listener.
   */
  private choose: ContestBracket['choose'];

  show(record: ContestBracket): void {
    const { head, tabs, scroll, bracket, empty } = this.ui, { tabs: names = [], tab = 0, rounds, choose, watch } = record;
    this.choose = choose;
    head.show(record);
    tabs.visible = names.length > 1;
    // The rows are replaced only when the names differ, and before the index is set, which counts
    // on them.
    if (tabs.items !== names.join('|')) tabs.rows.replaceAll([...names]);
    tabs.selectedIndex = tab;
    this.state = rounds.length ? '' : 'none';
    scroll.visible = rounds.length > 0;
    empty.visible = !rounds.length;
    empty.text = record.empty ?? '';
    empty.ui.labMsg.colour = colours.ink.word;
    bracket.watch = (match) => watch?.(match);
    // With tabs, a pane 1000 high leaves 1000 - 160 - 12 - 100 - 16 = 712. A bracket 400 high then
    // starts at 100 + 156 = 256; one higher than the room starts at 100 and scrolls.
    const top = tabs.visible ? 100 : 20, room = this.height - HEAD - REST - top - 16, height = bracket.show(rounds, room);
    // A small one stands in the middle.
    scroll.top = top + Math.max(0, (room - height) / 2);
  }

  protected override addEvents(): void {
    const { tabs } = this.ui;
    this.addEUIEvent(tabs, 'selected', () => this.choose?.(tabs.selectedIndex));
  }
}
