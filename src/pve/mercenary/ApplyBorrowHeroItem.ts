/*
 * Shows one hero on offer, with a button to apply for him or to take the application back. Both
 * only send a request: the row does not switch its buttons by itself but follows data.apply when
 * it next gets data. The number of open applications is held against the configured limit before
 * one is sent.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { small } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { MercenaryConfHelper } from './MercenaryConfHelper';
import { MercenaryCtrl } from './MercenaryCtrl';
import type { MercenaryHeroData } from './MercenaryHeroData';
import { MercenaryModel } from './MercenaryModel';
import { mercenaryRow, showMercenary } from './mercenaryRow';

const ApplyBorrowItemSkin = {
  ...mercenaryRow,
  btnApply: { is: 'GreenButton', ...small, right: 18, midY: 0, label: '申请' },
  btnCancel: { is: 'BlueButton', ...small, right: 18, midY: 0, label: '取消' },
} satisfies Parts;

/** A hero whom somebody lends, to apply for. */
export class ApplyBorrowHeroItem extends BaseItemRender<MercenaryHeroData, typeof ApplyBorrowItemSkin> {
  static override skin: object = ApplyBorrowItemSkin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnApply, () => this.apply());
    this.addTouchEvent(this.ui.btnCancel, () => this.cancel());
  }

  protected override dataChanged(): void {
    const { data, ui } = this;
    showMercenary(ui, data);
    ui.labName.text = data.owner;
    // The two buttons lie in the same place, so just one of them may be visible.
    ui.btnApply.visible = !data.apply;
    ui.btnCancel.visible = !!data.apply;
  }

  private apply() {
    const { HeroNo, ouid } = this.data, { RequestCount } = MercenaryConfHelper.getMercenaryCnf();
    // With a RequestCount of 3 a player with 2 applications can send another; with 3 he gets the
    // tip instead.
    if (MercenaryModel.ins().getHadApplyNum() < RequestCount) MercenaryCtrl.ins().requestMercenaryApply(HeroNo, ouid);
    else Toast.popTip(StringUtils.format(Lang.MERCENARY_APPLY_TIPS, RequestCount));
  }

  private cancel() {
    // Read before the dialog opens, so that a yes still cancels this application if the row has
    // got another hero meanwhile.
    const { HeroNo, ouid } = this.data;
    ConfirmWin.showTips(Lang.MERCENARY_CANCEL_HERO_TIPS, () => MercenaryCtrl.ins().requestMercenaryApplyCancel(HeroNo, ouid));
  }
}
