/*
 * Lists friends for an invitation. The request goes out at each opening and again on TA_AR_IN_BA;
 * each answer comes back as TA_AR_FRIENDS and fills the list.
 */
import type { teammatch } from '../../../build/types/messages';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { TeamArenaCtrl } from './TeamArenaCtrl';
import { TeamArenaModel } from './TeamArenaModel';

const skin = listWindow('邀请好友', 800, 'TeamAreInviteRenderer', '没有可以邀请的好友');

/** The player's friends, to invite them. */
export class TeamAreFriView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override addModelEvents(): void {
    const model = TeamArenaModel.ins(), { list } = this.ui;
    model.onEv('TA_AR_FRIENDS', (found: Partial<teammatch.S2c_invite_list>) => EuiUtils.setListPlayRun(list, found.list ?? []), this);
    // The rows do not mark themselves as invited. Asking for the whole list again brings their
    // current state.
    model.onEv('TA_AR_IN_BA', () => TeamArenaCtrl.ins().reqFriends(), this);
  }

  override open(): void {
    super.open();
    TeamArenaCtrl.ins().reqFriends();
  }
}
