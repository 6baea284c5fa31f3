/*
 * Lists the letters and offers to take all rewards or delete what is read. Both buttons only send
 * a request; the answer replaces the letters in MailModel, whose MAIL_UPDATE draws the list and
 * sets the buttons again. The window also drives the clock of the letters by calling dropOver each
 * second.
 */
import type { Parts } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across } from '../../ui/kit/look';
import { MailCtrl } from './MailCtrl';
import { ReadType } from './MailConst';
import { canTake, MailModel } from './MailModel';

const REWARDS = 102;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 980, title: '邮 件', parts: {
      scroll: { is: 'ListBox', ...across, top: 78, bottom: 130, empty: '还没有人给您写信\n奖励与通知都会寄到这里', parts: {
        list: { is: 'List', rowClass: 'MailItem', column: { gap: 12, pad: { top: 6 } } },
      } },
      btnDelete: { is: 'BlueButton', midX: -130, bottom: 34, label: '删除已读' },
      btnTake: { is: 'GoldButton', midX: 130, bottom: 34, label: '一键领取' },
    },
  },
} satisfies Parts;

/** The player's letters. */
export class MailView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * Stays false until the list has been drawn with at least one letter, so an empty first drawing
   * does not use up the flag given to setListPlayRun.
   */
  private isShown = false;

  override initUI(): void {
    super.initUI();
    const { btnTake, btnDelete } = this.ui, model = MailModel.ins(), ctrl = MailCtrl.ins();
    this.addTouchEvent(btnTake, () => ctrl.requestMailReward());
    this.addTouchEvent(btnDelete, () => ctrl.requestDeleteRead());
    this.observeServerRedPoint(btnTake, REWARDS);
    this.refreshOn(this.showMails, ...model.on('MAIL_UPDATE'));
    // What was taken while the line broke is told by nothing else.
    this.refreshOn(() => ctrl.requestMailList(), ...GameSceneModel.ins().on('EVENT_RECONNECT_SUCESS'));
    TimerMgr.ins().doTimer(SECOND, 0, () => model.dropOver(), this);
  }

  private showMails() {
    const { list, btnTake, btnDelete } = this.ui, { mails } = MailModel.ins();
    EuiUtils.setListPlayRun(list, mails, !this.isShown && mails.length > 0);
    // Must come after the call above, which needs the old value.
    this.isShown ||= mails.length > 0;
    btnTake.enabled = mails.some(canTake);
    // A letter opened but not yet taken is ALR_READ_NOGET and does not count here, so it alone
    // leaves the button off.
    btnDelete.enabled = mails.some(({ ReadType: state }) => state === ReadType.ALR_READ);
  }
}
