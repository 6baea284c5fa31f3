/*
 * Draws one line of the reward log: who got which item and how many on the left, and the time on
 * the right.
 */
import type { kingsfight } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText, TextFlow } from '../../framework/util/TextFlowMaker';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { onPaper, rowBack } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 62 },
  imgBack: rowBack,
  labLog: { is: 'Label', ...onPaper.body, size: 22, left: 18, midY: 0 },
  labTime: { is: 'Label', ...onPaper.note, size: 20, right: 16, midY: 0 },
} satisfies Parts;

/** Who has found what. */
export class KingFightLogItem extends BaseItemRender<kingsfight.RewardLog, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // The helper takes a list and gives one back, so the single reward is wrapped and the first
    // entry picked. If nothing comes back, the item's name stays empty and the line is still
    // drawn.
    const { name, time, reward } = this.data, [item] = RewardHelp.allRewardInfo([reward]);
    const thing = item ? PropItemInfo.getPropData(item).name : '';
    // The name goes through asText before it joins the string that TextFlow turns into runs; the
    // count is the reward's own.
    this.ui.labLog.runs = TextFlow(StringUtils.format(Lang.KF_REWARDLOG, asText(name), thing, reward.count));
    this.ui.labTime.text = DateUtils.getFormatByTimeStamp(time, Stamp.MONTH_TO_MINUTE);
  }
}
