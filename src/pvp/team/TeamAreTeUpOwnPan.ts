/*
 * Lists the player's team mates from the model's info and draws them again after team actions and
 * new view infos. With mates there are the hint and the button to leave; without them there is the
 * button that opens the team window for inviting. Leaving is only asked for here, and the changed
 * team comes back through the model.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { onPaper } from '../../ui/kit/look';
import { Act, TeamArenaCtrl } from './TeamArenaCtrl';
import { TeamArenaModel } from './TeamArenaModel';

/**
 * What cbFun is given when the player agrees; with another value nothing is sent.
 */
const YES = 1;
/** The tab of those who could be invited. */
const INVITE = 1;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 110, empty: '还没有队友，去邀请玩家吧', parts: {
      list: { is: 'List', rowClass: 'TeamAreMemberRow', column: { gap: 10 } },
    },
  },
  labHint: { is: 'Label', ...onPaper.note, left: 4, bottom: 32, text: '队友会和你一起出战' },
  btnLeave: { is: 'RedButton', right: 0, bottom: 8, width: 200, label: '离开队伍' },
  btnInvite: { is: 'GoldButton', midX: 0, bottom: 8, label: '去邀请' },
} satisfies Parts;

/** The others of the player's team. */
export class TeamAreTeUpOwnPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    this.addTouchEvent(this.ui.btnLeave, () => this.leave());
    this.addTouchEvent(this.ui.btnInvite, () => Vopen('TeamAreTeUpView', INVITE));
    this.refreshOn(this.showMembers, ...TeamArenaModel.ins().on('TA_AR_TEAM_OP', 'TA_AR_VIEW_INFO'));
  }

  private showMembers() {
    // Before the first answer there is no info, and a team may come without members; both count as
    // having no mates.
    const { list, btnLeave, btnInvite, labHint } = this.ui, { members = [] } = TeamArenaModel.ins().maViInfo ?? {};
    this.fillList(list, members);
    btnLeave.visible = labHint.visible = members.length > 0;
    btnInvite.visible = !members.length;
  }

  private leave() {
    // The list is not touched here: manage stores the answered info and fires TA_AR_TEAM_OP, which
    // runs showMembers.
    ConfirmWin.show({ content: Lang.TE_AR_LEAVE, cbFun: (button) => button === YES && TeamArenaCtrl.ins().manage(Act.LEAVE) });
  }
}
