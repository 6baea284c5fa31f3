/*
 * Holds the chosen element and reports the matching soul pieces of the bag to one callback. `tell`
 * is the single way out: taps and registering reach it with `isOther` true, bag changes with
 * false, so the receiver knows whether to scroll back to the top. The owner must register again
 * each time the view comes onto the stage.
 */
import { BagModel } from '../../../bag/BagModel';
import type { Parts } from '../../../engine';
import { BaseView } from '../../../framework/view/BaseView';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { ItemKind } from '../../../records/itemKinds';
import { ShenPoType, souls, subKindOfType } from '../elements';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 58 },
  tabs: { is: 'BoxTabs', left: 0, right: 0, top: 0, rowSkin: null, rowClass: 'ShenPoTabItem' },
} satisfies Parts;

/** `isOther` where another element was chosen. */
type OnPieces = (pieces: BagItemInfo[], isOther: boolean) => void;

/** Chooses an element, and tells which soul pieces of it lie in the bag: also when those change. */
export class ShenPoTab extends BaseView<typeof skin> {
  static override skin: object = skin;
  private callback: OnPieces | null = null;
  private hidesWorn = false;

  setClickCallBackFun(callback: OnPieces, hidesWorn = false): void {
    this.callback = callback;
    this.hidesWorn = hidesWorn;
    // The callback runs before this returns, so the caller must be ready to be filled.
    this.onBarItemTap();
  }

  onBarItemTap(): void {
    this.tell(true);
  }

  private tell(isOther: boolean) {
    const type = this.ui.tabs.selectedIndex;
    // All elements means the full list of sub kinds; otherwise it is the one that belongs to the
    // selected index.
    const subKinds = type === ShenPoType.ALL ? souls : [subKindOfType(type)!];
    this.callback?.(BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.SOUL], subKinds, this.hidesWorn), isOther);
  }

  /** It begins with all of them each time. */
  protected override addEvents(): void {
    const { tabs } = this.ui;
    // The rows are made in the order of the type numbers, which is why `selectedIndex` can be used
    // as the type directly.
    tabs.rows.replaceAll(Array.from({ length: ShenPoType.MAX_LEN }, (_, type) => ({ icon: `ys_ty_${type}_png` })));
    tabs.selectedIndex = ShenPoType.ALL;
    this.addEUIEvent(tabs, 'selected', this.onBarItemTap);
    // Putting a piece on or taking it off also changes which ones are free, so equipment changes
    // are listened to as well.
    this.refreshOn(this.refill, ...BagModel.ins().on('BAG_ALL_INFO_BACK', 'BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'));
  }

  private refill() {
    this.tell(false);
  }

  protected override leftStage(): void {
    super.leftStage();
    // From here on `tell` does nothing until a new callback is set, so a pane that is gone is not
    // filled.
    this.callback = null;
  }
}
