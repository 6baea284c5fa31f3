/*
 * Shows four tabs in one list: the players, the guilds, and the rewards of either. The rankings
 * are requested on opening and on each turn to their tab, and drawn when OreModel reports them;
 * the rewards are drawn at once from the tables. Every redraw goes by the current tab, which also
 * decides the skin state and whether the player's own row stands below.
 */
import type { OreRankReward } from '../../../../build/types/tables';
import type { Parts, RowClass } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across } from '../../../ui/kit/look';
import type { RankBand } from '../../../ui/rank/RewadrRankItem';
import { OreCtrl } from '../OreCtrl';
import { OreModel } from '../OreModel';
import { OreGuildRankItem } from './OreGuildRankItem';
import { OreRankItem } from './OreRankItem';
import { OreRankRewItem } from './OreRankRewItem';

const Tab = { PLAYERS: 0, GUILDS: 1, REWARDS: 2, GUILD_REWARDS: 3 } as const;
const RULES = 118;
const GROWS = 3;
/**
 * Room kept below the list for the own row, which takes up 30 to 142 from the bottom. In the state
 * "reward" there is no such row, and the list reaches down to 34.
 */
const OWN = 160;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 688, height: 1080, title: '圣境排行', parts: {
      btnHelp: { is: 'HelpButton', left: 28, top: 18, scale: 0.8 },
      tabs: { is: 'BoxTabs', ...across, top: 84 },
      scroll: { is: 'ListBox', ...across, top: 160, bottom: OWN, in: { reward: { bottom: 34 } }, parts: {
        list: { is: 'List', column: { gap: 10 } },
      } },
      grpOwn: { is: 'Group', ...across, bottom: 30, height: 112 },
    },
  },
} satisfies Parts<'reward'>;

/** "4~10", or "51以后" where all behind are meant. */
function wordsOf({ StartRank: start, EndRank: end }: OreRankReward): number | string {
  // Equal ends give the bare number, so 2 to 2 becomes 2. Past that, an EndRank of 0 or none means
  // that the band has no upper end.
  if (start === end) return start;
  return end ? StringUtils.format(Lang.REWARD_RANK_DESC_RANGE, start, end) : StringUtils.format(Lang.REWARD_RANK_DESC_LATER, start);
}

const bandOf = (row: OreRankReward): RankBand => ({ rank: row.StartRank, RewardNo: row.RewardNo, rankDesc: wordsOf(row) });

/** Who stands highest in the contest, players and guilds, and what their places bring. */
export class OreRankView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  override showStyle = GROWS;
  override background = true;
  private tab: number = Tab.PLAYERS;
  /** The rows of the first ranking come in one after another. */
  private isFirst = true;

  override initUI(): void {
    super.initUI();
    const { tabs } = this.ui, model = OreModel.ins();
    this.setBtnHelp(RULES);
    tabs.items = Lang.ORE_RANK_TAB.join('|');
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.turn(data));
    this.observe(model.postGetRank, () => this.show());
    this.observe(model.postGetGuildRank, () => this.show());
  }

  override open(): void {
    super.open();
    // The tab is stored before the index is set, so a "selected" event for it finds nothing to
    // turn in turn(), and the request below is the only one.
    this.ui.tabs.selectedIndex = this.tab = Tab.PLAYERS;
    OreCtrl.ins().sendGetOreRankInfo();
  }

  private turn(tab: number) {
    if (tab === this.tab) return;
    this.tab = tab;
    // All tabs share this scroller, so the position in the former list must not carry over.
    EuiUtils.stopTo0(this.ui.scroll);
    if (tab === Tab.PLAYERS) OreCtrl.ins().sendGetOreRankInfo();
    else if (tab === Tab.GUILDS) OreCtrl.ins().sendGetGuildRankInfo();
    else this.show();
  }

  private show() {
    const { rankInfo, guildRankInfo, mainInfo } = OreModel.ins(), { act_type = 1 } = mainInfo ?? {}, { tab } = this;
    // The own row is built anew on each draw. Without clearing, every answer would add another,
    // and the reward tabs would keep the last one.
    this.ui.grpOwn.clear();
    this.state = tab < Tab.REWARDS ? '' : 'reward';
    if (tab === Tab.PLAYERS) this.showRanking(OreRankItem, rankInfo?.rank_role, rankInfo?.self_rank);
    else if (tab === Tab.GUILDS) this.showRanking(OreGuildRankItem, guildRankInfo?.rank_club, guildRankInfo?.self_rank);
    else {
      const bands = (tab === Tab.REWARDS ? Conf.OreRankReward : Conf.OreClubReward)[act_type] ?? {};
      EuiUtils.setList(this.ui.list, Object.values(bands).map(bandOf), OreRankRewItem);
    }
  }

  private showRanking<T>(rowClass: RowClass<T>, rows: readonly T[] = [], own?: T) {
    const { scroll, list, grpOwn } = this.ui;
    scroll.empty = Lang.RANK_EMPTY;
    list.rowClass = rowClass;
    // Only the first ranking drawn by this window plays its rows in; later tabs and answers set
    // them at once.
    EuiUtils.setListPlayRun(list, rows, this.isFirst);
    this.isFirst = false;
    const row = Object.assign(new rowClass(), { state: 'own' });
    // This row stands outside the list and so gets its data by hand. A player without a place gets
    // {}, which the row classes take as a place held by nobody.
    row.data = own ?? ({} as T);
    grpOwn.add(row);
  }
}
