/*
 * Shows one application for a hero of the player, with buttons to refuse or agree. Either sends
 * the choice with the hero and the applicant. The row itself does not change; MercenaryApplyPane
 * asks for the list anew once an application has been handled.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { MercenaryCtrl } from './MercenaryCtrl';
import type { MercenaryHeroData } from './MercenaryHeroData';
import { Handle } from './MercenaryModel';
import { mercenaryRow, showMercenary } from './mercenaryRow';

const ApplicationViewItemSkin = {
  ...mercenaryRow,
  btnRefuse: { is: 'RedButton', width: 112, height: 64, right: 138, midY: 0, label: '拒绝' },
  btnAgree: { is: 'GreenButton', width: 112, height: 64, right: 16, midY: 0, label: '同意' },
} satisfies Parts;

/** Somebody who wants to hire one of the player's heroes. */
export class MercenaryApplicationItem extends BaseItemRender<MercenaryHeroData, typeof ApplicationViewItemSkin> {
  static override skin: object = ApplicationViewItemSkin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnRefuse, () => this.answer(Handle.REFUSE));
    this.addTouchEvent(this.ui.btnAgree, () => this.answer(Handle.AGREE));
  }

  protected override dataChanged(): void {
    showMercenary(this.ui, this.data);
    this.ui.labName.text = this.data.hirer;
  }

  private answer(oper: number) {
    // Both numbers are needed, since several players may want the same hero and one player several
    // heroes.
    MercenaryCtrl.ins().requestMercenaryHandleApply(oper, this.data.HeroNo, this.data.huid);
  }
}
