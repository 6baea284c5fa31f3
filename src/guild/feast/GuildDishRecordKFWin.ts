/*
 * Swaps the source of the records and the class of their rows; the parent's initUI calls both
 * methods and fills the list itself.
 */
import { type Bound, toServers } from './bind';
import { GuildDishNoticeUIKFItem } from './GuildDishNoticeUIKFItem';
import { GuildDishRecordWin } from './GuildDishRecordWin';

/** The same at the feast of several servers. */
export class GuildDishRecordKFWin extends GuildDishRecordWin {
  protected override initDataCC(): Bound {
    return toServers();
  }

  protected override getItem(): typeof GuildDishNoticeUIKFItem {
    return GuildDishNoticeUIKFItem;
  }
}
