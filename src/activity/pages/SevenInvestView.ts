/*
 * Builds rows from the model's invest data: an offer to buy while nothing is bought, then a row
 * for each day with its rewards. The state of a day comes from `get_type` alone, and a tap asks
 * for that day by its number.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RewardHelp } from '../../records/RewardHelp';
import { GoalState } from '../theme/GoalState';
import { ThemeListPanel } from '../theme/ThemeListPanel';
import type { ListRow } from '../theme/ThemeListRow';

/** So many of its rewards are shown beside the price. */
const SHOWN = 4;

/** Bought once, it brings something on each of seven days. */
export class SevenInvestView extends ThemeListPanel {
  protected override news() {
    return [this._model.postSevenInvertUI];
  }

  protected override words(): string {
    return Lang.EVENT_INVEST_WORDS;
  }

  protected override rows(): readonly ListRow[] {
    const { _model: { sevenInvertUI }, _ctrl } = this;
    if (!sevenInvertUI) return [];
    const { chongzhi_id: id, is_buy, dinfo = [] } = sevenInvertUI;
    // The rewards of all days are strung together in day order, and the offer shows the first
    // `SHOWN` of them.
    const all = RewardHelp.allRewardInfo(dinfo.flatMap(({ rinfo = [] }) => rinfo));
    const offer: ListRow = {
      text: Lang.EVENT_INVEST_BUY, rewards: all.slice(0, SHOWN), isReached: true, isTaken: false, offer: { id },
    };
    const days = dinfo.map(({ day_no, get_type, rinfo }) => ({
      text: StringUtils.format(Lang.EVENT_INVEST_DAY, day_no), rewards: RewardHelp.allRewardInfo(rinfo),
      isReached: get_type === GoalState.READY, isTaken: get_type === GoalState.TAKEN, tap: () => _ctrl.sendGetSevenInvert(day_no),
    }));
    // The sort is stable, so days keep their order among the taken and among the others. It works
    // in place, but on the fresh array from `map`, not on the model's.
    return [...(is_buy ? [] : [offer]), ...days.sort((a, b) => Number(a.isTaken) - Number(b.isTaken))];
  }
}
