/*
 * Shows a list of notices that is asked for once, when the window is built. initUI takes the row
 * class from getItem and the controller from initDataCC, so a subclass changes either without
 * touching the filling.
 */
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { type Bound, toGuild } from './bind';
import type { GuildDishNoticeItem } from './GuildDishNoticeItem';
import { GuildDishNoticeUIItem } from './GuildDishNoticeUIItem';

const skin = listWindow('盛宴记录', 960, 'GuildDishNoticeUIItem', '还没有人投入食材');

/** Who has put what into the pot lately. */
export class GuildDishRecordWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  protected initDataCC(): Bound {
    return toGuild();
  }

  protected getItem(): new () => GuildDishNoticeItem {
    return GuildDishNoticeUIItem;
  }

  override initUI(): void {
    super.initUI();
    const { list } = this.ui;
    list.rowClass = this.getItem();
    // The rows come with the answer, by which time the row class has been set.
    this.initDataCC().cc.askNotices((notices) => list.rows.replaceAll(notices));
  }
}
