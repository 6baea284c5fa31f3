/*
 * Shows two rankings in one list, with the own row fixed beneath it. Opening the window or
 * choosing a tab leads to turn, which empties the list and sends the request. The answer comes
 * back through the model's posts to the method for its ranking, which drops it if the other tab is
 * open by then, sorts the rows and passes them to fill together with the class that draws them.
 */
import type { carmy_boss } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { across } from '../../../ui/kit/look';
import { LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';
import type { RankRow } from './LegionBossRankItem';
import { LegionBossRankItem2 } from './LegionBossRankItem2';
import { LegionBossRankItem3 } from './LegionBossRankItem3';

const Tab = { LEGIONS: 0, PLAYERS: 1 } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1060, title: '积分排行', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 },
      scroll: { is: 'ListBox', ...across, top: 156, bottom: 164, parts: { list: { is: 'List', column: { gap: 10 } } } },
      grpSelf: { is: 'Group', ...across, bottom: 32, height: 116 },
    },
  },
} satisfies Parts;

/** The rankings of legions and of players, with the own row below. */
export class LegionBossRankView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private tab = -1;

  override initUI(): void {
    super.initUI();
    const { tabs } = this.ui, model = LegionBossModel.ins();
    tabs.items = Lang.LEGION_BOSS_TIP28.join('|');
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.turn(data));
    this.observe(model.postLegionRank, this.showLegions);
    this.observe(model.postRoleRank, this.showPlayers);
  }

  override open(): void {
    super.open();
    // No tab has the number -1, so turn asks the server afresh on every opening. With the old
    // value kept, a window last left on the legions would stop at its first check.
    this.tab = -1;
    this.ui.tabs.selectedIndex = Tab.LEGIONS;
    this.turn(Tab.LEGIONS);
  }

  private turn(tab: number) {
    // This also keeps a second call for the same tab, as when the tabs report the selection that
    // open has made, from sending a second request.
    if (tab === this.tab) return;
    const { scroll, list } = this.ui, ctrl = LegionBossCtrl.ins();
    this.tab = tab;
    // While the answer is on its way the list must not claim that nobody is ranked; fill sets
    // those words later.
    scroll.empty = '';
    scroll.scrollY = 0;
    list.rows.replaceAll([]);
    if (tab === Tab.LEGIONS) ctrl.sendLegionRank();
    else ctrl.sendRoleRank();
  }

  /** An answer for the other tab comes too late. */
  private showLegions({ rank_army = [], self_rank }: Partial<carmy_boss.S2c_GetArmyRank>) {
    if (this.tab !== Tab.LEGIONS) return;
    // A legion that isn't ranked gets a row with place 0. The field army_rank has to be there all
    // the same, because the row knows a legion by it.
    const own = self_rank ?? { army_rank: 0, army_name: LegionBossModel.ins().mapUiData?.army_name ?? '' };
    // toSorted makes a new array, so the posted answer keeps its order for others who read it.
    this.fill(LegionBossRankItem3, rank_army.toSorted((a, b) => a.army_rank - b.army_rank), own);
  }

  private showPlayers({ rank_role = [], self_rank }: Partial<carmy_boss.S2c_GetRoleRank>) {
    if (this.tab !== Tab.PLAYERS) return;
    const text = (id: number) => `${RoleModel.ins().getAttrValue(id)}`, { Name, Photo, Grade, HeadFrame } = RoleAttr;
    // Built from the own role's attributes when the answer has no own row; without integral the
    // score counts as 0, and place 0 hides it.
    const me = { rank: 0, name: text(Name), photo: text(Photo), grade: Number(text(Grade)), headfram: Number(text(HeadFrame)) };
    this.fill(LegionBossRankItem2, rank_role.toSorted((a, b) => a.rank - b.rank), self_rank ?? me);
  }

  private fill(rowClass: new () => LegionBossRankItem2 | LegionBossRankItem3, rows: readonly RankRow[], own: RankRow) {
    const { scroll, list, grpSelf } = this.ui;
    let self = grpSelf.at(0) as LegionBossRankItem2 | undefined;
    // The own row is kept as long as its class fits. Neither of the two classes extends the other,
    // so after a change of tab the old row is removed and a new one gets the state for the own
    // row.
    if (!(self instanceof rowClass)) {
      self?.removeSelf();
      self = grpSelf.add(new rowClass()) as LegionBossRankItem2;
      self.state = 'role2';
    }
    self.data = own;
    // The class is set before the rows come in, so that they are drawn with the right one.
    list.rowClass = rowClass;
    scroll.empty = Lang.LEGION_BOSS_TIP42;
    EuiUtils.setListPlayRun(list, rows);
  }
}
