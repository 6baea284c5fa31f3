import { type Bound, toTheme } from './bind';
import { GuildDishNoticeZTItem } from './GuildDishNoticeZTItem';
import { GuildDishRecordWin } from './GuildDishRecordWin';

/** The same at the feast of a theme event. */
export class GuildDishRecordZTWin extends GuildDishRecordWin {
  protected override initDataCC(): Bound {
    return toTheme();
  }

  protected override getItem(): typeof GuildDishNoticeZTItem {
    return GuildDishNoticeZTItem;
  }
}
