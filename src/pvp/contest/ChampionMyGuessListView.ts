/*
 * Shows the player's guesses and his own matches as two tabs over a single list. Opening the
 * window or choosing a tab empties the list and sends a request; the reply arrives as a model
 * event, and fill shows it with the row class of that tab.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { ChampionBattleItemView } from './ChampionBattleItemView';
import { ChampionCtrl } from './ChampionCtrl';
import { ChampionModel } from './ChampionModel';
import { ChampionMyGuessItemView } from './ChampionMyGuessItemView';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1000, title: '记录', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 },
      scroll: { is: 'ListBox', ...across, top: 156, bottom: 36, parts: { list: { is: 'List', column: { gap: 12 } } } },
    },
  },
} satisfies Parts;

/** What the player has guessed in a contest, and his own matches there. */
export class ChampionMyGuessListView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private type = 0;

  override initUI(): void {
    super.initUI();
    const { tabs } = this.ui, model = ChampionModel.ins();
    tabs.rows.replaceAll([...Lang.CHAMPION_GUESS_LIST_TAB]);
    this.addEUIEvent(tabs, 'selected', () => this.ask());
    model.onEv('MYGUESS_BACK', () => this.fill(0, model.myGuess), this);
    model.onEv('BATTLE_LIST_BACK', () => this.fill(1, model.myList), this);
  }

  override open(type: number, tab = 0): void {
    super.open();
    // The type is stored before a tab is chosen, because ask reads it for the request, also when
    // the tab's own event calls it.
    this.type = type;
    this.ui.tabs.selectedIndex = tab;
    this.ask();
  }

  private ask() {
    const { type, ui: { tabs, scroll, list } } = this, ctrl = ChampionCtrl.ins();
    scroll.empty = '';
    list.rows.replaceAll([]);
    if (tabs.selectedIndex) ctrl.sendMyBattleListMsg(type);
    else ctrl.sendMyGuessMsg(type);
  }

  private fill(tab: number, rows: readonly object[]) {
    const { tabs, scroll, list } = this.ui, { type: Type } = this;
    // A reply for a tab the player has left is dropped. If he asks for guesses and moves to tab 1
    // before they arrive, fill(0) finds 1 selected and leaves the list alone.
    if (tabs.selectedIndex !== tab) return;
    scroll.empty = tab ? Lang.CHAMPION_NO_RECORD : Lang.CHAMPION_NO_GUESS;
    list.rowClass = tab ? ChampionBattleItemView : ChampionMyGuessItemView;
    // The rows are copied, so the model's records do not gain a Type. The guess item needs it for
    // its title and coin picture.
    EuiUtils.setListPlayRun(list, rows.map((row) => ({ ...row, Type })));
  }
}
