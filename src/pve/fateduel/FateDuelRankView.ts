/*
 * Shows the ranking of a duel and the rewards for its places in two tabs, both filled from one
 * answer. The window asks for that answer when it is built, and show spreads it over the list, the
 * player's own row and the reward view. Changing tabs only switches what is visible and asks for
 * nothing.
 */
import type { fateful_duel } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';
import { FateDuelCtrl } from './FateDuelCtrl';
import { FateDuelHelper } from './FateDuelHelper';
import { FateDuelModel } from './FateDuelModel';
import { type DuelRankReward, FateDuelRankRewItem } from './FateDuelRankRewItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1080, title: '排行榜', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, items: '排行|奖励' },
      grpRank: { is: 'Group', ...across, top: 156, bottom: 30, parts: {
        scroll: { is: 'ListBox', left: 0, right: 0, top: 0, bottom: 130, parts: {
          list: { is: 'List', rowClass: 'FateDuelRankItem', column: { gap: 10 } },
        } },
        own: { is: 'FateDuelRankItem', left: 0, right: 0, bottom: 0, visible: false },
      } },
      rewards: { is: 'CmnRankRewView', ...across, top: 156, bottom: 30, visible: false },
    },
  },
} satisfies Parts;

/** Who has most points in a duel of fate, and what the places bring at its end. */
export class FateDuelRankView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.addEUIEvent(this.ui.tabs, 'selected', this.turn);
    this.observe(FateDuelModel.ins().postRankDetailBack, this.show);
    FateDuelCtrl.ins().sendRankDetail();
  }

  private turn() {
    // Tab 0 is the ranking, tab 1 the rewards.
    const { tabs, grpRank, rewards } = this.ui, isRewards = tabs.selectedIndex === 1;
    grpRank.visible = !isRewards;
    rewards.visible = isRewards;
  }

  private show({ rinfo: rows = [], myrank }: fateful_duel.S2c_fateful_rank_detail) {
    // A copy goes to disposeData, so the array in the message keeps its order whatever is done to
    // the argument.
    const { scroll, list, own, rewards } = this.ui, { rank, self } = CmnRankHelper.disposeData([...rows], myrank);
    scroll.empty = Lang.RANK_EMPTY;
    list.rows.replaceAll(rank);
    own.data = self!;
    // The own row starts hidden in the skin and appears only once it has data.
    own.visible = true;
    // The reward table comes from the model, not from this answer; until the model has it, the
    // reward list is empty.
    const table = FateDuelModel.ins().rankReward?.rinfo ?? [];
    const places = table.map(({ rankl: start, rankr: end, rinfo }): DuelRankReward => ({ start, end, rinfo }));
    // The player's own entry has a start but no end, as it stands for one place and not a span: at
    // place 7 start is 7, and the rewards are looked up for 7.
    const mine: DuelRankReward = { start: myrank.rank, isSelf: true, rinfo: FateDuelHelper.getMyRanReward(table, myrank.rank) };
    rewards.setData({ rank: places, self: mine, cls: FateDuelRankRewItem });
  }
}
