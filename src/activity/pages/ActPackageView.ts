/*
 * Turns the model's packs into list rows that are redrawn when new pack data is posted. Buying a
 * pack needs no goal, so each row counts as reached and is over once buy_cnt gets to limit.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { RewardHelp } from '../../records/RewardHelp';
import { ThemeListPanel } from '../theme/ThemeListPanel';
import type { ListRow } from '../theme/ThemeListRow';

/** Packs for real money that are there once in an event. */
export class ActPackageView extends ThemeListPanel {
  protected override news() {
    return [this._model.postActPackageUI];
  }

  protected override words(): string {
    return Lang.EVENT_PACKAGE_WORDS;
  }

  protected override rows(): readonly ListRow[] {
    const { list = [] } = this._model.actPackaage ?? {};
    const rows = list.map(({ chongzhi_id: id, title: text, limit, buy_cnt, rinfo }) => ({
      text, progress: StringUtils.format(Lang.EVENT_PACKAGE_LEFT, buy_cnt, limit), rewards: RewardHelp.allRewardInfo(rinfo),
      isReached: true, isTaken: buy_cnt >= limit, over: Lang.SELL_OUT, offer: { id },
    }));
    // Sold packs sink to the end and the others keep their order. The sort works on the mapped
    // copy, so the model's list stays untouched.
    return rows.sort((a, b) => Number(a.isTaken) - Number(b.isTaken));
  }
}
