/*
 * Edits a working copy of the rarities saved for a circle. open() fills the copy and the rows from
 * the model, RARE_CHOOSE events from the rows flip entries in it, and confirm() announces the
 * result and sends it through MYZLCtrl. Cancelling just closes, so the saved setting stays as it
 * was.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { MYZLCtrl } from './MYZLCtrl';
import { MYZLModel } from './MYZLModel';

const RARES = [2, 4, 6, 8, 10];

export const SoulJadeChooseViewSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 690, parts: {
      rareList: { is: 'List', midX: 0, top: 84, rowClass: 'MYZLUpGradeChooseItem', reuse: false, column: { gap: 19 } },
      btnCancel: { is: 'BlueButton', left: 50, bottom: 34 },
      btnSure: { is: 'GoldButton', right: 50, bottom: 34 },
    },
  },
} satisfies Parts;

/** The player says which rarities of bones one press may choose for a circle. */
export class MYZLUpGradeChooseView extends BaseWin<typeof SoulJadeChooseViewSkin> {
  static override skin: object = SoulJadeChooseViewSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'img_biaoti_yjxz_ysz_png';
  private circle = 0;
  private _chooseRare: number[] = [];

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnSure } = this.ui;
    btnCancel.label = Lang.CANCEL;
    btnSure.label = Lang.CONFIRM;
    this.addTouchEvent(btnCancel, () => this.closeSelf());
    this.addTouchEvent(btnSure, this.confirm);
    MYZLModel.ins().onEv('RARE_CHOOSE', this.toggle, this);
  }

  override open(circle: number): void {
    super.open();
    this.circle = circle;
    // Copied so that the saved list isn't shared with the working one; a circle without info
    // starts with nothing chosen.
    this._chooseRare = [...(MYZLModel.ins().getCircleInfo(circle)?.setSelectRare ?? [])];
    // The rows get their state only here. Later toggles change _chooseRare alone, as the check
    // boxes already show the change.
    this.ui.rareList.rows.replaceAll(RARES.map((rare) => ({ rare, isChosen: this._chooseRare.includes(rare) })));
  }

  private toggle(rare: number) {
    const chosen = this._chooseRare;
    // Builds a new array either way: 4 turns [2, 4] into [2], and a second 4 gives [2, 4] again.
    this._chooseRare = chosen.includes(rare) ? chosen.filter((one) => one !== rare) : [...chosen, rare];
  }

  private confirm() {
    const { circle, _chooseRare: rares } = this;
    this.closeSelf();
    MYZLModel.ins().dispatch('RARE_CHOOSE_FINISH', rares);
    MYZLCtrl.ins().sendSelectSet(circle, rares);
  }
}
