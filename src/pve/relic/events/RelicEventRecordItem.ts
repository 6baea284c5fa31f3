/*
 * Draws one row of the event log: the floor with the name of the event, the time below it, and the
 * rewards on the right. Each change of data rewrites all of them, so nothing of the entry before
 * is left.
 */
import type { jet_throne } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { DateUtils } from '../../../framework/util/DateUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Stamp } from '../../../framework/util/timeStyles';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { RewardHelp } from '../../../records/RewardHelp';
import { onPaper, rowBack } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 108 },
  imgBack: rowBack,
  labName: { is: 'Label', ...onPaper.strong, left: 20, top: 20 },
  labTime: { is: 'Label', ...onPaper.note, left: 20, bottom: 18 },
  list: { is: 'List', rowClass: 'BasePropItem', right: 16, midY: 0, height: 96, scale: 0.84, row: { gap: 10 } },
} satisfies Parts;

/** An event that is over: where it was, and what it has brought. */
export class RelicEventRecordItem extends BaseItemRender<jet_throne.EventLog, typeof skin> {
  static override skin: object = skin;

  /**
   * An entry of floor 12 with the kind 遥寄祝福 reads "12阶  遥寄祝福". A kind that the table lacks leaves
   * only the floor and the two blanks after it.
   */
  protected override dataChanged(): void {
    const { labName, labTime, list } = this.ui, { time, ele_type, in_degree, rinfo } = this.data;
    labName.text = `${StringUtils.format(Lang.RELIC_TOWER_DEGREE, in_degree)}  ${Conf.JetThroneEle[ele_type]?.Name ?? ''}`;
    labTime.text = DateUtils.getFormatByTimeStamp(time, Stamp.DAY_AND_TIME);
    list.rows.replaceAll(RewardHelp.allRewardInfo(rinfo));
  }
}
