/*
 * Lists the rewards a hero gives at his grades and lets the player take them. open asks which ones
 * are already taken, and the rows are built in the answer's callback. Each row's take function
 * sends its own request, then adds the grade to taken and builds all rows again.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { PropType } from '../../../records/PropType';
import { across } from '../../../ui/kit/look';
import { FavorCtrl } from './FavorCtrl';
import { FavorHelper } from './FavorHelper';
import { FavorModel } from './FavorModel';
import type { FavorTask } from './FavorTaskItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 960, title: '好感奖励', parts: {
      scroll: { is: 'ListBox', ...across, top: 92, bottom: 30, parts: { list: { is: 'List', rowClass: 'FavorTaskItem', column: { gap: 10 } } } },
    },
  },
} satisfies Parts;

/** What waits for the player at the grades of a hero's favour. */
export class FavorTaskView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * Grades whose reward is fetched, for the hero this window was opened with.
   */
  private taken: readonly number[] = [];

  override open(hero: HeroItemInfo): void {
    super.open();
    FavorCtrl.ins().askRewards(hero.HeroNo, (taken) => {
      this.taken = taken;
      const { list, scroll } = this.ui;
      // The rows must be there first, as the search below goes through them.
      this.show(hero);
      const first = list.rows.items.findIndex(({ isTaken }) => !isTaken);
      // Starts at the first reward not taken yet. If all are taken the search gives -1, which
      // becomes 0, the top.
      EuiUtils.scrollToIndex(scroll, list, Math.max(0, first));
    });
  }

  private show(hero: HeroItemInfo) {
    // Grades without a RewardNo get no row. The keys arrive as strings, but taken and gradeOf work
    // with numbers.
    this.ui.list.rows.replaceAll(Object.entries(Conf.FeelHeroGrade).flatMap(([key, { RewardNo }]) =>
      RewardNo ? this.taskOf(hero, Number(key), RewardNo) : []));
  }

  private taskOf(hero: HeroItemInfo, grade: number, rewardNo: number): FavorTask {
    // Lines are those for the row's grade, not the hero's present one. With 2 of 3 in the heard
    // set the row reads "2/3".
    const lines = FavorHelper.getDialogs(hero, grade), { heard } = FavorModel.ins();
    return {
      grade, rewards: PropType.getRewardList(rewardNo),
      isReached: grade <= FavorModel.ins().gradeOf(hero.HeroNo), isTaken: this.taken.includes(grade),
      heard: `${lines.filter((id) => heard.has(id)).length}/${lines.length}`,
      // The grade counts as taken only in the callback. The list is not scrolled again, so that
      // the player keeps his place.
      take: () => FavorCtrl.ins().takeReward(hero.HeroNo, grade, () => {
        this.taken = [...this.taken, grade];
        this.show(hero);
      }),
    };
  }
}
