/*
 * Shows the reward table of the adventure arena, the daily one or that of the season by the chosen
 * tab. Opening the window and picking a tab only ask the controller for the player's rank; the
 * answer writes it into the model and dispatches REWARDRANK, and that event fills the list from
 * the configured tables. The tab number is therefore kept in the view until the answer comes.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { CadvArenaRewardItem } from './CadvArenaRewardItem';
import { CadvarenaCtrl } from './CadvarenaCtrl';

const CadvArenaRewardSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1040, parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 },
      rewards: { is: 'CmnRankRewView', ...across, top: 164, bottom: 74 },
      labWhen: { is: 'Label', ...onPaper.note, midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** What the places of the adventure arena get: each day, or at the end of the season. */
export class CadvArenaAwardView extends BaseWin<typeof CadvArenaRewardSkin> {
  static override skin: object = CadvArenaRewardSkin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_jiangli_ysz_png';
  override showStyle = 3;
  private tab = 0;

  override initUI(): void {
    super.initUI();
    const { tabs } = this.ui, ctrl = CadvarenaCtrl.ins();
    tabs.items = Lang.CADV_AREAN_TAB.join('|');
    tabs.selectedIndex = 0;
    this.addEUIEvent(tabs, 'selected', ({ data }) => {
      this.tab = data;
      ctrl.cadvarenaRewardRank();
    });
    // The listener is set before the first request goes out, so its answer already finds the
    // window ready to draw.
    ctrl.getModel().onEv('REWARDRANK', this.showPlaces, this);
    ctrl.cadvarenaRewardRank();
  }

  private showPlaces() {
    const { rewards, labWhen } = this.ui, { CrossAdvArenaRewardData, CrossAdvArenaSeasonData, CrossAdvArenaBaseData: base } = Conf;
    // Tab 0 reads the daily table, any other the one of the season. The key of a row is its first
    // place and EndRank its last.
    const places = Object.entries(this.tab ? CrossAdvArenaSeasonData : CrossAdvArenaRewardData);
    rewards.setData({
      rank: places.map(([start, row]) => ({ start: Number(start), end: row!.EndRank, rewId: row!.RewardNo })),
      self: { start: CadvarenaCtrl.ins().getModel().rank, isSelf: true }, cls: CadvArenaRewardItem,
    });
    labWhen.runs = TextFlow(this.tab ? base.RewardTime2 : base.RewardTime);
  }
}
