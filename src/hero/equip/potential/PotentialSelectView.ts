/*
 * Fits the equipment picker to potential pieces and puts the hero's recommended ones above the
 * list. initUI fills the recommendations once, while refreshView places the blocks anew according
 * to which of them are visible. The list works on copies of the bag's pieces, drawn by
 * PotentialSelectItem.
 */
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { ItemKind } from '../../../records/itemKinds';
import { copyOf, EquipReplaceView } from '../EquipReplaceView';
import { PotentialModel } from './PotentialModel';
import { PotentialSelectItem } from './PotentialSelectItem';
import { PotentialSelectViewSkin } from './PotentialSelectViewSkin';

const SHOP = 1010;
/** Where the list begins, and what stands above it: what is recommended, and what is worn. */
const TOP = 84;
const RECOMMENDED = 204;
const WORN = 146;

/** The player chooses what a hero learns. */
export class PotentialSelectView extends EquipReplaceView<typeof PotentialSelectViewSkin> {
  static override skin: object = PotentialSelectViewSkin;
  override titNameSource = 'img_biaoti_zbst_ysz_png';
  override readonly kindArr = [ItemKind.POTENTIAL];

  /** Whom it is for. */
  get curHeroNo(): number {
    return PotentialModel.ins().currentHeroNo;
  }

  override initUI(): void {
    super.initUI();
    const { scroll, labHero, labDesc, recList, item } = this.ui;
    // The hero number comes from the model, so currentHeroNo must be set before the window is
    // built. A hero without a row gets an empty list, and refreshView then hides the whole block.
    const best = Conf.PotentialRec[this.curHeroNo]?.RecArray ?? [];
    scroll.empty = Lang.POTENTAIL_NO_RUNE_DESC;
    labDesc.text = Lang.POTENTIAL_REC_DESC;
    this.setLabTui(labHero);
    recList.rows.replaceAll(best.map((no) => PropItemInfo.createCfgItem(no, 0)));
    // The window can also be opened with a bare place number such as 601; then there is no piece
    // to show and the tap does nothing.
    item.setClickEvent(() => typeof this.arg === 'object' && Vopen('TipPotential', this.arg, false));
  }

  /** Where nothing is recommended, the list has more room. */
  override refreshView(): void {
    super.refreshView();
    const { grpRec, recList, grpWorn, scroll } = this.ui;
    grpRec.visible = recList.rows.length > 0;
    // With both blocks visible grpWorn stands at 84 + 204 = 288 and the list at 288 + 146 = 434.
    // With neither, the list moves up to 84.
    grpWorn.top = TOP + (grpRec.visible ? RECOMMENDED : 0);
    scroll.top = grpWorn.top + (grpWorn.visible ? WORN : 0);
  }

  /** A place can take any of them. */
  override getEquipArrByIndex(): BagItemInfo[] {
    return BagModel.ins().getBagArrByGoodsKindAndSubKind(this.kindArr, undefined, true).map(copyOf);
  }

  override getEquipArrByBagInfo(worn: BagItemInfo): BagItemInfo[] {
    const pieces = this.getEquipArrByIndex();
    // At most one entry is left out: the first that is the worn piece or shares its item number.
    // Further pieces of that number stay on offer. Without a match findIndex gives -1, which
    // equals no index, so all remain.
    const same = pieces.findIndex(({ Id, ItemNo }) => Id === worn.Id || ItemNo === worn.ItemNo);
    return pieces.filter((_, i) => i !== same);
  }

  override setItemRender(): void {
    this.rowClass = PotentialSelectItem;
  }

  override onGetWayHandler(): void {
    Vopen('ShopView', SHOP);
  }
}
