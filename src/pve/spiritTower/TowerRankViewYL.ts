import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { TowerHelperYL } from './TowerHelperYL';
import type { SpiritRank } from './TowerRankItemYL';
import { TowerYLCtrl } from './TowerYLCtrl';
import { TowerYLModel } from './TowerYLModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1080, title: '排行榜', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, items: '排行|奖励' },
      grpRank: { is: 'Group', ...across, top: 156, bottom: 30, parts: {
        scroll: { is: 'ListBox', left: 0, right: 0, top: 0, bottom: 130, parts: {
          list: { is: 'List', rowClass: 'TowerRankItemYL', column: { gap: 10 } },
        } },
        own: { is: 'TowerRankItemYL', left: 0, right: 0, bottom: 0, visible: false },
      } },
      rewards: { is: 'CmnRankRewView', ...across, top: 156, bottom: 30, visible: false },
    },
  },
} satisfies Parts;

/** Who has climbed the spirit tower highest, and what the places get. */
export class TowerRankViewYL extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { tabs } = this.ui;
    this.addEUIEvent(tabs, 'selected', this.turn);
    this.observe(TowerYLModel.ins().postSetRankListBack, this.showRanks);
    TowerYLCtrl.ins().requestTowerRank();
  }

  private turn() {
    const { tabs, grpRank, rewards } = this.ui, isRewards = tabs.selectedIndex === 1;
    grpRank.visible = !isRewards;
    rewards.visible = isRewards;
  }

  private showRanks(ranks: SpiritRank[]) {
    const { scroll, list, own, rewards } = this.ui, { myRankInfo } = TowerYLModel.ins();
    scroll.empty = Lang.RANK_EMPTY;
    list.rows.replaceAll(ranks);
    own.showOwn(myRankInfo!);
    own.visible = true;
    const rank = TowerHelperYL.getRankRewadDatas().map((no) => {
      const { Start: start, End: end, Reward: rewId } = Conf.SpiritRewardData[no]!;
      return { start, end, rewId };
    });
    rewards.setData({ rank, self: { start: myRankInfo!.rank, isSelf: true } });
  }
}
