/*
 * Lists the player's teammates and offers to found a team or to leave it. Both events, of the
 * team's data and of its founding, lead to showMembers, which reads the model afresh. The buttons
 * only open a window or a question; what comes of them returns through the model.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { TEAMNAME } from './TEAMNAME';
import { WorldTeamCtrl } from './WorldTeamCtrl';
import { WorldTeamModel } from './WorldTeamModel';

const YES = 1;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 110, parts: { list: { is: 'List', rowClass: 'WorldTeamMemberRow', column: { gap: 10 } } },
  },
  btnFound: { is: 'GoldButton', midX: 0, bottom: 8, width: 260, label: '创建队伍' },
  btnLeave: { is: 'RedButton', right: 0, bottom: 8, width: 200, label: '离开队伍' },
} satisfies Parts;

/** The others of the team; who has none can found one. */
export class WorldTeamMemberPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    const { btnFound, btnLeave, scroll } = this.ui, model = WorldTeamModel.ins();
    scroll.empty = '还没有队友';
    this.addTouchEvent(btnFound, () => Vopen('WorldTeamCreateTeamView', TEAMNAME.CREATE));
    this.addTouchEvent(btnLeave, () => this.leave());
    // Founding a team has an event of its own, so the pane listens to both.
    this.refreshOn(this.showMembers, model.teamBattleArena, model.teamBattleArenaCreateTeam);
  }

  private showMembers() {
    const { list, btnFound, btnLeave } = this.ui, { team: { tid, players = [] }, own } = WorldTeamModel.ins();
    // The player himself is left out. Without a team the list is emptied, and scroll.empty fills
    // the gap.
    this.fillList(list, tid ? players.filter(({ uid }) => uid !== own?.uid) : []);
    // A tid of 0 stands for no team, so exactly one of the two buttons is visible.
    btnFound.visible = !tid;
    btnLeave.visible = !!tid;
  }

  private leave() {
    ConfirmWin.show({ content: Lang.TE_AR_LEAVE, cbFun: (button) => button === YES && WorldTeamCtrl.ins().leave() });
  }
}
