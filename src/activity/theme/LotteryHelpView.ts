import type { RewardEntry } from '../../records/RewardHelp';
import { LimitedTimeHelpView } from './LimitedTimeHelpView';

/** The same with the rate of each thing; those without one are left out. */
export class LotteryHelpView extends LimitedTimeHelpView {
  override open(rule: number, entries: readonly RewardEntry[] = []): void {
    super.open(rule);
    const rates = entries.filter(({ show_rewardrate }) => show_rewardrate);
    this.show(rule, rates.map(({ tagtype, no = 0, count, show_rewardrate = 0 }) => ({ tagtype, no, count, RewardRate1: show_rewardrate })));
  }
}
