/*
 * Shows a piece beside what it would become, with the change in attributes and the price, and
 * sends the request on a tap. The window stays open until the controller reports the result, then
 * gives way to the success view.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { AttrUtil } from '../../../records/AttrUtil';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { across, onPaper } from '../../../ui/kit/look';
import { iconOf } from '../iconOf';
import { GodEquipCtrl } from './GodEquipCtrl';
import { GodEquipHelp } from './GodEquipHelp';
import { GodEquipModel } from './GodEquipModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 640, height: 690, title: '圣装突破', parts: {
      itemOld: { is: 'BasePropItemBigWithName', midX: -150, top: 96 },
      imgBecomes: { is: 'Picture', midX: 0, top: 140, source: 'kit/becomes', scale: 1.3 },
      itemNew: { is: 'BasePropItemBigWithName', midX: 150, top: 96 },
      inset: { is: 'Inset', ...across, top: 278, height: 136, parts: { attrs: { is: 'AttrSteps', left: 10, right: 10, top: 8 } } },
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 436, text: '突破后强化等级从0开始，附加属性保留' },
      costs: { is: 'CostRows', midX: 0, bottom: 136 },
      btnBreak: { is: 'GoldButton', midX: 0, bottom: 36, label: '突 破' },
    },
  },
} satisfies Parts;

/** A piece at its highest level becomes one of the next rarity. */
export class GodEquipBreakView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  static override readonly funcId = Func.GOD_EQUIP;
  override showStyle = 3;
  private piece!: BagItemInfo;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnBreak, () => {
      // As long as any cost is short, nothing is sent.
      if (!this.ui.costs.firstShort()) GodEquipCtrl.ins().sendBreak(this.piece);
    });
    // Listening starts before any request can go out from here, because the answer arrives as an
    // event of the model and not as a return value.
    GodEquipModel.ins().onEv('BREAK_BACK', this.broke, this);
  }

  override open(piece: BagItemInfo): void {
    super.open();
    const { itemOld, itemNew, attrs, costs } = this.ui;
    const prices = GodEquipHelp.breakCosts(piece);
    // There are no prices below the highest level or without a next rarity. Leaving here also
    // guarantees the table row that is read below.
    if (!prices) return this.closeSelf();
    this.piece = piece;
    // A copy with the next item number and level 0 serves as the preview; the piece itself is not
    // changed, and its other fields carry over.
    const next = { ...piece, ItemNo: Conf.XinghunBreak[piece.ItemNo]!.SecItemNo, Streng: 0 };
    [itemOld.data, itemNew.data] = [iconOf(piece), iconOf(next)];
    // Compares the old item at its present level with the new one before any strengthening, since
    // a break starts the levels afresh.
    attrs.show(AttrUtil.getEquipAttrs(piece.ItemNo, piece.Streng), AttrUtil.getEquipAttrs(next.ItemNo));
    costs.show(prices);
  }

  /**
   * Called only once the bag shows the change: the first argument is a copy made before the
   * request, the second the piece as it is now.
   */
  private broke(old: BagItemInfo, piece: BagItemInfo) {
    this.closeSelf();
    Vopen('GodEquipStrengBreakView', old, piece, 'img_tupochenggong_ysz_png');
  }
}
