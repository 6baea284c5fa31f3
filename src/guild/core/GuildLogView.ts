/*
 * Shows the guild's log in a ready-made list window and asks for the events at each opening.
 */
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { GuildCtrl } from './GuildCtrl';

const skin = listWindow('帮派日志', 860, 'GuildLogItem', '帮派里还没有发生什么');

/** What has happened in the guild lately. */
export class GuildLogView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(): void {
    super.open();
    // The answer replaces the rows, so nothing from an earlier one stays.
    GuildCtrl.ins().askLog((events) => this.ui.list.rows.replaceAll(events));
  }
}
