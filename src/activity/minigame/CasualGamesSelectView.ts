import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { across } from '../../ui/kit/look';
import { CasualGamesHelper } from './CasualGamesHelper';
import { MixtureGameModel } from './MixtureGameModel';

const skin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/sky_trial.jpg' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 660, title: '趣味小游戏', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 134, parts: { list: { is: 'List', rowClass: 'CasualGamesSelectItem', column: { gap: 12 } } } },
      btnGo: { is: 'BlueButton', midX: 0, bottom: 36, width: 260 },
    },
  },
} satisfies Parts;

/** Several games to choose from. A new player goes on into the game from here. */
export class CasualGamesSelectView extends BaseWin<typeof skin> {
  static override skin: object = skin;

  override initUI(): void {
    super.initUI();
    const { groupBg, btnGo } = this.ui, { isTryGame } = MixtureGameModel.ins();
    groupBg.ui.btnClose.visible = false;
    btnGo.label = isTryGame ? Lang.CASUAL_GAME_ENTER : Lang.CONFIRM;
    this.addTouchEvent(btnGo, () => CasualGamesHelper.leave());
    // The levels that he has passed meanwhile.
    this.addEUIEvent(Vmgr, 'close', this.refresh);
    this.refresh();
  }

  /** A game that is played over it ends first. */
  onBackKey(): void {
    if (Vmgr.getView('CLGameView')) Vclose('CLGameView');
    else CasualGamesHelper.leave();
  }

  private refresh() {
    this.ui.list.rows.replaceAll(CasualGamesHelper.list);
  }
}
