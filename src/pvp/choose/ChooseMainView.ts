/*
 * Builds the window of the mode with two tabs, matches at index 0 and guesses at index 1. Bar and
 * panes are tied together by position alone, so the rows in tabs and the addTabPane calls must
 * keep the same order. Opening picks a tab and then turns to the battle flow with the mode's fight
 * type; closing tells the server that the player has left.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { RowTap } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { Func } from '../../gate/Func';
import { ChooseCtrl } from './ChooseCtrl';
import { ChooseGuessView } from './ChooseGuessView';
import { ChooseHelper } from './ChooseHelper';
import { ChooseMatchView } from './ChooseMatchView';
import { ChooseSkin } from './ChooseSkin';

const TAB_SOUND = 100;

const tabs = [
  { title: '比赛', icon: 'icon/funcicons/arena.png', redArr: [23601, 23606, 16025, 23607] },
  { title: '竞猜', icon: 'icon/funcicons/dice.png', redArr: [23602, 23604] },
];

/** Matches for ranks among all servers, and guesses on those of others. */
export class ChooseMainView extends BaseWin<typeof ChooseSkin> {
  static override skin: object = ChooseSkin;
  static override readonly funcId = Func.CHOOSE;
  override bgSoundId = 28;

  override initUI(): void {
    super.initUI();
    const { grpPanel, tabs: bar } = this.ui;
    this.setTabParent(grpPanel);
    this.addTabPane(ChooseMatchView, undefined, 100);
    this.addTabPane(ChooseGuessView, undefined, 100);
    bar.rows.replaceAll(tabs);
    this.addTouchList(bar, ({ index }: RowTap<unknown>) => {
      SoundMgr.ins().playSoundById(TAB_SOUND);
      this.showTabView(index);
    });
  }

  override open(tab = 0): void {
    super.open();
    // The mark on the bar and the pane below it are set separately; leaving out either would let
    // them disagree.
    this.ui.tabs.selectedIndex = tab;
    this.showTabView(tab);
    FightCtrl.ins().returnFightView(ChooseHelper.fightTypes[0]!);
  }

  override close(): void {
    super.close();
    ChooseCtrl.ins().sendLeaveMsg();
  }
}
