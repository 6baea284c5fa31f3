/*
 * Shows the player's league battles in the common record window, the latest first.
 */
import type { platform_league } from '../../../build/types/messages';
import { ArenaRecordView } from '../match/ArenaRecordView';
import { AbattoirRecordItem } from './AbattoirRecordItem';

/** The player's latest battles in the league. */
export class AbattoirRecordView extends ArenaRecordView<Partial<platform_league.S2c_GetRecored>> {
  protected override setItemRender(): void {
    this.list.rowClass = AbattoirRecordItem;
  }

  protected override parseRecords({ recored_info = [] }: Partial<platform_league.S2c_GetRecored>): readonly platform_league.Record[] {
    // toSorted returns a new array, so the message keeps its own order. Times of 100 and 200 come
    // out as 200, 100.
    return recored_info.toSorted((a, b) => b.battle_time - a.battle_time);
  }
}
