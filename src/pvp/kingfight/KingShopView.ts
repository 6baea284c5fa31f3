/*
 * Shows the goods of one shop in rows of three, with two painted figures behind them. The view
 * asks the server for its page and draws nothing until the answer comes back as an event of
 * ShopModel; a purchase only patches the rows that are there. Both answers are compared with
 * shopNo, because the model also reports pages of other shops. A subclass changes the shop, title
 * and tab by overriding shopNo, getTitleRes and getTabIcons.
 */
import type { shop } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { STAND } from '../../framework/anim/stand';
import { onSetback } from '../../framework/net/setback';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroHelper } from '../../hero/HeroHelper';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ShopCtrl } from '../../shop/ShopCtrl';
import { type Goods, type Page, ShopModel } from '../../shop/ShopModel';
import { type GoodsGroup, groupsOfThree, type ShopGoods, withBought } from '../../shop/shopRows';
import { refreshMoneyBar, showBuyView } from '../../shop/shopRules';

const BAR = 136;
/**
 * With fewer rows than this, refreshView asks for one more.
 */
const LEAST = 3;
const SIDE_BY_SIDE = 3;
const BUY = 135;

const skin = {
  imgBack: { is: 'Scenery', midY: 0, source: 'ui2/bg/shop_hall.jpg' },
  grpPaint1: { is: 'Group', x: 500, y: 320, visible: false },
  grpPaint2: { is: 'Group', x: 214, y: 320, visible: false },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 256, bottom: BAR + 12, parts: {
      scroll: {
        is: 'ListBox', left: 24, right: 20, top: 24, bottom: 20, empty: '这里还没有商品', parts: {
          list: { is: 'List', rowClass: 'ShopViewListItem', column: { gap: 12 } },
        },
      },
    },
  },
  comTopView: { is: 'TopStrip' },
  imgBar: { is: 'BottomStrip', height: BAR },
  tabs: { is: 'TabBar', left: 130, bottom: 2, rowClass: 'ComTabItem', row: { gap: 6 } },
  backBtn: { is: 'BackButton', left: 14, bottom: 24 },
} satisfies Parts;

/** The shop of a contest: one tab, and two people who sell. Others only name their shop, its title and its tab. */
export class KingShopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  /**
   * Used for the request, the money bar, the buying window and as the filter on answers, so one
   * override moves them all together.
   */
  protected readonly shopNo: number = 1026;
  private people: BaseUIEntity[] = [];

  protected getTitleRes(): string {
    return 'img_biaoti_sjsd_ysz_png';
  }

  /** The picture of its tab, lit and dark. */
  protected getTabIcons(): readonly [light: string, dark: string] {
    // icon_yeqian_sjsd{,2}_ysz_png
    return ['icon_yeqian_sjsd2_ysz', 'icon_yeqian_sjsd'];
  }

  override initUI(): void {
    super.initUI();
    const [lightImg, darkImg] = this.getTabIcons();
    this.setImgTitle(this.getTitleRes());
    this.ui.tabs.rows.replaceAll([{ lightImg, darkImg, width: 103, height: 132 }]);
    this.ui.tabs.selectedIndex = 0;
    this.showRenWu();
  }

  override addModelEvents(): void {
    const model = ShopModel.ins();
    model.onEv('MAIN_UI_BACK', this.refreshView, this);
    model.onEv('SHOP_BUY_BACK', this.onBuyInfoBack, this);
    model.onEv('CLICK_SHOP_ITEM', this.onListHandler, this);
    // A new day asks for the page again, so an open view gets fresh counts.
    this.refreshOn(this.ask, ...GameSceneModel.ins().newDay);
    // The goods may be others than those on the screen.
    onSetback(() => this.ask(), this, BUY);
  }

  private ask() {
    ShopCtrl.ins().sendMainUiMsg(this.shopNo);
  }

  override open(): void {
    super.open();
    ShopModel.ins().isPlayItemZoom = false;
    refreshMoneyBar(this.ui.comTopView.comMoneyBar, this.shopNo);
  }

  /** An empty row follows a few goods. */
  refreshView({ shop_no, ilist = [] }: Page): void {
    if (shop_no !== this.shopNo) return;
    // toSorted copies, so the list in the message keeps its order; goods without sort_no count as
    // 0. Seven goods make ceil(7 / 3) = 3 rows.
    const goods = ilist.toSorted((a, b) => (a.sort_no ?? 0) - (b.sort_no ?? 0)), rows = Math.ceil(goods.length / SIDE_BY_SIDE);
    // Four goods fill two rows, which is under LEAST, so three are asked for; seven goods stay at
    // three.
    this.ui.list.rows.replaceAll(groupsOfThree(shop_no, goods, rows < LEAST ? rows + 1 : rows));
  }

  onBuyInfoBack({ shop_no, iinfo }: shop.S2c_buy): void {
    const { rows } = this.ui.list;
    // Works on the rows now shown instead of asking for the page again, so the order set by
    // refreshView stays.
    if (shop_no === this.shopNo) rows.replaceAll(withBought(rows.items as GoodsGroup[], iinfo as Goods));
  }

  onListHandler(goods: ShopGoods): void {
    showBuyView(goods, this.shopNo);
  }

  showRenWu(): void {
    const { grpPaint1, grpPaint2 } = this.ui;
    // Both groups start invisible in the skin and appear together when the callback runs.
    this.people = HeroHelper.createMulitDB(['8888lihui01', '8888lihui02'], [STAND, STAND], [], [], [grpPaint1, grpPaint2], () => {
      grpPaint1.visible = grpPaint2.visible = true;
    });
  }

  override close(): void {
    super.close();
    // splice empties the field while handing over the figures, so a second close releases none of
    // them twice.
    for (const one of this.people.splice(0)) one.release();
  }
}
