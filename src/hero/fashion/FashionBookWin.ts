/*
 * Shows the skins of the book as a three-column grid, with a line that counts the activated ones
 * and another for the book's points. The skins, their activation and the points come from
 * FashionBookModel, and the page is drawn again on REFRESH_VISUALIZE_VIEW of AdornModel. The
 * window asks for the hero list when it is set up and again after a skin is bought or won. Two
 * buttons lead on to the skin shop and to the running sales.
 */
import type { Parts } from '../../engine';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { AdornCtrl } from '../../main/self/adorn/AdornCtrl';
import { AdornModel } from '../../main/self/adorn/AdornModel';
import { RedPointCtrl } from '../../role/RedPointCtrl';
import { RedPointModel } from '../../role/RedPointModel';
import { ServerRed } from '../../role/ServerRed';
import { onPaper } from '../../ui/kit/look';
import { FashionBookModel } from './FashionBookModel';
import { FashionModel } from './FashionModel';

const skin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'icon/skinBg/lotus_garden.jpg' },
  comTopView: { is: 'TopStrip', title: '时装图鉴' },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 100, bottom: 130, hugs: true, parts: {
      labCount: { is: 'Label', ...onPaper.strong, left: 30, top: 24 },
      labPoints: { is: 'Label', ...onPaper.good, right: 30, top: 24 },
      scroll: {
        is: 'ListBox', left: 20, right: 20, top: 68, bottom: 20, parts: {
          list: { is: 'List', rowClass: 'FashionBookItem', grid: { columns: 3, gap: 14, gapY: 14, alignX: 'middle' } },
        },
      },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 22 },
  btnSale: { is: 'BlueButton', right: 264, bottom: 28, label: '限时皮肤' },
  btnShop: { is: 'GoldButton', right: 18, bottom: 28, label: '裁云坊' },
} satisfies Parts;

/** All skins that there are; those that the player has count. */
export class FashionBookWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.FASHION_BOOK;

  override initUI(): void {
    super.initUI();
    const { btnShop, btnSale } = this.ui, sales = FashionModel.ins();
    this.addTouchEvent(btnShop, () => Vopen('FashionSkinShopView'));
    this.addTouchEvent(btnSale, () => Vopen('FashionActView'));
    this.refreshOn(this.showSkins, ...AdornModel.ins().on('REFRESH_VISUALIZE_VIEW'));
    // SALES is dispatched by FashionModel.setSales after the new sales are stored, so the check
    // runs against the fresh ones.
    this.refreshOn(() => (btnSale.visible = ActivateUtils.checkIsOpen(Func.FASHION_OFFER)), ...sales.on('SALES'));
    this.observe(sales.postBuyFashion, () => AdornCtrl.ins().requestHeroList());
    this.refreshOn(this.sawNews, RedPointModel.ins().postServerRPUpdate);
    AdornCtrl.ins().requestHeroList();
  }

  /**
   * Runs on each server red point update, so a mark that arrives while the window is open is
   * cleared too. Without the check, an update with nothing to clear would still send a message.
   */
  private sawNews() {
    const { FASHION_BOOK } = ServerRed;
    if (RedPointModel.ins().getServerRP(FASHION_BOOK)) RedPointCtrl.ins().sendDelRPMsg(FASHION_BOOK);
  }

  /**
   * The total comes from the same array as the rows, so text and grid agree: 12 activated out of
   * 40 skins reads 12/40.
   */
  private showSkins() {
    const { list, labCount, labPoints } = this.ui, book = FashionBookModel.ins(), skins = book.getSkins();
    list.rows.replaceAll(skins);
    labCount.text = `已收集 ${skins.filter(({ heroNo, fashionNo }) => book.isActivate(heroNo, fashionNo)).length}/${skins.length}`;
    labPoints.text = `图鉴点 ${book.getPoints()}`;
  }
}
