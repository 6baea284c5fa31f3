import type { themeactivity } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import { type Goal, GoalRow } from '../../ui/reward/GoalRow';
import { Toast } from '../../ui/toast/Toast';
import { ThemeActHelper } from '../theme/ThemeActHelper';

/** How a day stands. */
export const InvestState = { TAKEN: 0, WAITS: 1, READY: 2 } as const;

/** A day of an invest, and its tier by its place. */
export interface InvestEntry extends themeactivity.InvestRow {
  tier: number;
}

/** What a tier of the invest brings on a day. */
export class NewYearInverstItem extends GoalRow<InvestEntry> {
  protected override goal(): Goal {
    const { no, status, rinfo } = this.data;
    return {
      text: StringUtils.format(Lang.NEWYEAR_DRAW_DAY_TIT, no), rewards: RewardHelp.allRewardInfo(rinfo),
      isReached: status === InvestState.READY, isTaken: status === InvestState.TAKEN,
    };
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { btnTake, imgBack } = this.ui, { status, bg, tier } = this.data, isReady = status === InvestState.READY;
    // Also who must wait is told for what.
    btnTake.enabled = true;
    btnTake.greyed = !isReady;
    btnTake.red = isReady && !!tierOf(tier)?.is_buy;
    imgBack.source = bg ? 'kit/row-own' : 'kit/row';
  }

  protected override claim(): void {
    const { no, status, tier } = this.data, found = tierOf(tier);
    if (!found) return;
    const isReady = status === InvestState.READY;
    if (isReady && !found.is_buy) Vopen('NewYearInvestDeView', tier);
    else if (isReady) ctrl().sendGetNewYearInvest(no, found.chong_zhi_id);
    else Toast.popTip(Lang.NEWYEAR_INVEST_TIP);
  }
}

const ctrl = () => ThemeActHelper.getCtrl(1)!;

/** A tier as the server last told it. */
export const tierOf = (place: number): themeactivity.InvestGrade | undefined => ctrl().getModel().newYearInverstUI?.all_iinfo?.[place];
