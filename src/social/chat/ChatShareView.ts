/*
 * Asks ChatCtrl for the player's battles at each opening and turns each record into a row that
 * knows the chosen channel and how to close this window.
 */
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { Channel } from './ChatConst';
import { ChatCtrl } from './ChatCtrl';
import type { SharedFight } from './ChatShareItem';

const skin = listWindow('分享战斗', 860, 'ChatShareItem');

/** The latest battles of the player, to be shown to those who read a chat. */
export class ChatShareView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.ui.scroll.empty = Lang.CHAT_NO_SHARE;
  }

  override open(channel: number = Channel.WORLD): void {
    super.open();
    ChatCtrl.ins().askRecords((records) => {
      // The records come by callback, and the window may have left the stage by then; its list is
      // not filled any more in that case.
      if (!this.stage) return;
      this.ui.list.rows.replaceAll(records.map((record): SharedFight => ({ ...record, channel, done: () => this.closeSelf() })));
    });
  }
}
