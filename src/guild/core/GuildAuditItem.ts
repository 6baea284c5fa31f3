/*
 * Draws one applicant and sends the decision about him. dataChanged fills in the player and the
 * age of the application; both buttons go through sendDisposeApply, which takes the decision first
 * and the uid second. The row does not remove itself: it stays until the list is filled anew.
 */
import type { Parts } from '../../engine';
import { DateUtils } from '../../framework/util/DateUtils';
import { Span } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { GameSceneModel } from '../../role/GameSceneModel';
import { showPlayer } from '../../ui/head/showPlayer';
import { onPaper, rowBack } from '../../ui/kit/look';
import { GuildCtrl } from './GuildCtrl';
import type { Applicant } from './GuildModel';

const TAKE = 1;
const REFUSE = 0;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 124 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 16, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 120, top: 18 },
  labPower: { is: 'Label', ...onPaper.note, left: 120, top: 52 },
  labTime: { is: 'Label', ...onPaper.note, left: 120, top: 82 },
  btnRefuse: { is: 'RedButton', width: 112, height: 64, right: 142, midY: 0, label: '拒绝' },
  btnAgree: { is: 'GreenButton', width: 112, height: 64, right: 16, midY: 0, label: '同意' },
} satisfies Parts;

/** Somebody who wants to join. */
export class GuildAuditItem extends BaseItemRender<Applicant, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnAgree, btnRefuse } = this.ui, ctrl = GuildCtrl.ins();
    // data is read at the tap and not when the listener is added, so a row that has been given
    // another applicant answers for the one it shows.
    this.addTouchEvent(btnAgree, () => ctrl.sendDisposeApply(TAKE, this.data.uid));
    this.addTouchEvent(btnRefuse, () => ctrl.sendDisposeApply(REFUSE, this.data.uid));
  }

  protected override dataChanged(): void {
    showPlayer(this.ui, this.data);
    // An application made this very second, or one stamped slightly ahead of serverTime, would
    // give 0 or less; it is shown as 1 second old.
    this.ui.labTime.text = DateUtils.getFormatBySecond(Math.max(1, GameSceneModel.ins().serverTime - this.data.time), Span.AGO);
  }
}
