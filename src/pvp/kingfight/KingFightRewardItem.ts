/*
 * Draws one row of the reward table for the room id given as data: its name, the daily rewards and
 * those of the season. The reward numbers come from the room's config, and PropType turns them
 * into item rows.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { onPaper, rowBack } from '../../ui/kit/look';
import { KingFightHelp } from './KingFightHelp';
import { KingFightModel } from './KingFightModel';

const icons = { is: 'List', rowClass: 'BasePropItem', midY: 0, scale: 0.68, row: { gap: 8 } } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 108 },
  imgBack: rowBack,
  labRoom: { is: 'Label', ...onPaper.strong, left: 14, midY: 0 },
  listDay: { ...icons, left: 146 },
  listSeason: { ...icons, left: 334 },
} satisfies Parts;

/** What a seat in that room brings, each day and at the end of the season. */
export class KingFightRewardItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labRoom, listDay, listSeason } = this.ui, { data: rid } = this;
    // A room without config falls back to reward number 0 for both lists.
    const { DayNo = 0, SeasonNo = 0 } = KingFightHelp.getRRoomCnf(rid) ?? {};
    labRoom.text = KingFightHelp.getRoomName(rid);
    listDay.rows.replaceAll(PropType.getRewardList(DayNo));
    listSeason.rows.replaceAll(PropType.getRewardList(SeasonNo));
    // Set in both cases, so that a row given another room loses the mark of the player's own seat.
    this.state = KingFightModel.ins().occupiedRoodId === rid ? 'selected' : '';
  }
}
