/*
 * Lists the applicants and lets an officer accept or refuse all of them at once. Data goes in a
 * circle: a sign from the server makes the window ask for the list, GuildCtrl fetches it, and the
 * event of GuildModel calls showList. Both the asking and the showing depend on isAllowed.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import { across, onPaper } from '../../ui/kit/look';
import { GuildCtrl } from './GuildCtrl';
import { GuildModel } from './GuildModel';
import { mayDo } from './office';
import { showCount } from './showCount';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 900, title: '入帮申请', parts: {
      labCount: { is: 'Label', ...onPaper.body, midX: 0, top: 80 },
      scroll: { is: 'ListBox', ...across, top: 122, bottom: 130, empty: '暂时没有人申请加入', parts: {
        list: { is: 'List', rowClass: 'GuildAuditItem', column: { gap: 12 } },
      } },
      btnIgnore: { is: 'RedButton', midX: -130, bottom: 34, label: '全部拒绝' },
      btnPass: { is: 'GreenButton', midX: 130, bottom: 34, label: '全部同意' },
    },
  },
} satisfies Parts;

/** Those who want to join. */
export class GuildAuditView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { btnIgnore, btnPass } = this.ui, ctrl = GuildCtrl.ins(), model = GuildModel.ins();
    this.addTouchEvent(btnIgnore, () => ctrl.sendOneIgnore());
    this.addTouchEvent(btnPass, () => ctrl.sendOnePass());
    // Guild info is listened to as well, since a change of office can take away the right to be
    // here.
    this.refreshOn(this.showList, ...model.on('GUILD_APPLY_CHANGE', 'GUILD_INFO_CHANGE'));
    // Others may come while he looks.
    this.refreshOn(() => this.isAllowed && ctrl.sendApplyList(), RedPointModel.ins().postServerRPUpdate, ...GameSceneModel.ins().on('EVENT_RECONNECT_SUCESS'));
  }

  /** His office may change while he looks. */
  private get isAllowed(): boolean {
    // While there is no guild info, the right counts as given, so the window does not close merely
    // because the info has not come yet.
    return !GuildModel.ins().myGuildInfo || mayDo('IsRequest');
  }

  private showList() {
    const { list, labCount, btnIgnore, btnPass } = this.ui, { applyList } = GuildModel.ins();
    // Checked before anything is drawn, so who has lost the right sees no further list.
    if (!this.isAllowed) return this.closeSelf();
    list.rows.replaceAll(applyList);
    showCount(labCount);
    // With nobody waiting, both buttons are disabled.
    btnIgnore.enabled = btnPass.enabled = applyList.length > 0;
  }
}
