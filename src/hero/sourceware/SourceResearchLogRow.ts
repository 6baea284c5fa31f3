/*
 * Draws one record of research, with its time above a strip of the rewards. RewardHelp first turns
 * the record's raw rewards into items and then sorts them, and the result replaces the strip's
 * rows, so a row used again for another record starts afresh.
 */
import type { chipcall } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { DateUtils } from '../../framework/util/DateUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RewardHelp } from '../../records/RewardHelp';
import { onPaper, rowBack } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 150 },
  imgBack: rowBack,
  labTime: { is: 'Label', ...onPaper.note, left: 20, top: 12 },
  strip: {
    is: 'RunningStrip', left: 18, right: 18, top: 46, height: 92, parts: {
      list: { is: 'List', rowClass: 'BasePropItem', scale: 0.9, row: { gap: 14 } },
    },
  },
} satisfies Parts;

/** One call of research: when, and what was found. */
export class SourceResearchLogRow extends BaseItemRender<chipcall.Record, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labTime, list } = this.ui, { time, rinfo } = this.data;
    // The time is made a plain number before it goes to the formatter.
    labTime.text = DateUtils.getFormatByTimeStamp(Number(time), Stamp.CLOCK);
    list.rows.replaceAll(RewardHelp.sortRewardList(RewardHelp.allRewardInfo(rinfo)));
  }
}
