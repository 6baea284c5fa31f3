/*
 * Shows two lists of rewards in one window, of which one is visible at a time. The rewards for
 * places come straight from the configuration when the window opens. Those for right guesses also
 * need the player's progress, so they are built whenever the model posts an answer to
 * sendGuessReward.
 */
import type { skypeak } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { SkyPeakCtrl } from './SkyPeakCtrl';
import type { GuessGoal } from './SkyPeakGuessGoal';
import { SkyPeakModel } from './SkyPeakModel';
import { SkyPeakRewardItem } from './SkyPeakRewardItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, title: '天下巅峰奖励', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, items: '竞猜奖励|排名奖励' },
      scroll: { is: 'ListBox', ...across, top: 160, bottom: 30, in: { places: { visible: false } }, parts: {
        list: { is: 'List', rowClass: 'SkyPeakGuessGoal', column: { gap: 12 } },
      } },
      rewards: { is: 'CmnRankRewView', ...across, top: 160, bottom: 30, visible: false, in: { places: { visible: true } } },
    },
  },
} satisfies Parts<'places'>;

/** What right guesses bring, and what places do. */
export class SkyPeakRewardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.addEUIEvent(this.ui.tabs, 'selected', ({ data }) => this.turn(data));
  }

  override open(tab = 0): void {
    super.open();
    this.observe(SkyPeakModel.ins().postReward, this.showGoals);
    // An entry without To stands for a single place: From 4 alone gives start 4 and end 4.
    this.ui.rewards.setData({
      rank: Conf.ApexMatchCnf.RankReward.map(({ From: start, To: end = start, RewardNo: rewId }) => ({ start, end, rewId })),
      cls: SkyPeakRewardItem, hideSelf: true,
    });
    this.ui.tabs.selectedIndex = tab;
    // Called directly, so the right list shows even when the tab was already selected.
    this.turn(tab);
    SkyPeakCtrl.ins().sendGuessReward();
  }

  /**
   * The state places hides the goals and shows the places; the skin's in entries do the switching.
   */
  private turn(tab: number) {
    this.state = tab ? 'places' : '';
  }

  private showGoals({ right, taken = [] }: skypeak.S2c_peak_reward) {
    this.ui.list.rows.replaceAll(Conf.ApexMatchCnf.GuessReward.map(({ Count: count, RewardNo }): GuessGoal => {
      // Goals are told apart by their count: with taken [3], the goal for 3 right guesses is
      // marked as taken.
      return { count, RewardNo, right, isTaken: taken.includes(count) };
    }));
  }
}
