/*
 * Shows the partners of private chats in a row that scrolls sideways, with one of them chosen, and
 * renews a single count without filling the list again.
 */
import { type Parts, Widget } from '../../engine';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { full } from '../../ui/kit/look';
import type { ChatFriendItem } from './ChatFriendItem';
import type { ChatPlayerInfo } from './ChatPlayerInfo';

const SIDEWAYS = 1;

const skin = {
  self: { is: 'Self', height: 130 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  scroll: { is: 'Scroller', left: 4, right: 4, top: 4, bottom: 4, scrollsY: false, parts: {
    list: { is: 'List', rowClass: 'ChatFriendItem', row: { gap: 2 } },
  } },
} satisfies Parts;

/** The partners of private conversations side by side. */
export class ChatFriendStrip extends Widget<typeof skin> {
  static override skin: object = skin;

  /** Shows them with one chosen, -1 for none. */
  show(partners: readonly ChatPlayerInfo[], chosen: number): void {
    const { scroll, list } = this.ui;
    list.rows.replaceAll(partners);
    list.selectedIndex = chosen;
    // Scrolls just when the chosen partner has no row at present, so the strip does not jump if he
    // already has one.
    if (chosen >= 0 && !list.rowAt(chosen)) EuiUtils.scrollToIndex(scroll, list, chosen, false, SIDEWAYS);
  }

  setChatNum(partner: ChatPlayerInfo): void {
    const { list } = this.ui;
    // A partner without a row is passed over; ChatFriendItem reads ChatNum itself when it draws
    // him.
    (list.rowAt(list.rows.indexOf(partner)) as ChatFriendItem | null)?.setChatNum(partner.ChatNum);
  }
}
