/*
 * Sells goods from several shelves, with a discount for taking enough from one shelf. Server data
 * leads to refresh, which sets up the tabs and shows the current shelf. A tapped good comes back
 * through the model, changes the choice and redraws the goods, the rule and the total. The choice
 * is also kept in the model for each shelf, so it survives a change of tab and a refresh.
 */
import type { themeactivity } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { Cost } from '../../ui/cost/Cost';
import { firstShort } from '../../ui/cost/firstShort';
import { price } from '../../ui/cost/price';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { eventPage } from '../theme/eventPage';
import { ThemeActBase } from '../theme/ThemeActBase';
import type { ChosenGood } from './DiscountGoodItem';

/**
 * Discounts are given in tenths: 8 means that 8/10 of the price is paid, and 10 is the full price.
 */
const TENTHS = 10;

const skin = eventPage({
  tabs: { is: 'BoxTabs', left: 20, right: 20, top: 16 },
  labRule: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, top: 96 },
  scroll: { is: 'ListBox', left: 16, right: 16, top: 134, bottom: 112, empty: '货物还在路上', parts: {
    list: { is: 'List', rowClass: 'DiscountGoodItem', grid: { columns: 3, gap: 14, gapY: 14, pad: { top: 4, left: 5 } } },
  } },
  btnLog: { is: 'PaperButton', left: 24, bottom: 24, width: 150, height: 70, label: '购买记录' },
  grpTotal: {
    is: 'Group', right: 244, bottom: 40, row: { gap: 8, alignY: 'middle' }, parts: {
      imgMoney: { is: 'Picture', width: 40, height: 40 }, labTotal: { is: 'Label', ...onPaper.heading },
    },
  },
  btnBuy: { is: 'GoldButton', right: 24, bottom: 22, width: 200, label: '一起购买' },
});

/** Goods on several shelves: who takes some from one shelf together pays less. */
export class FullDiscountView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  /** The goods that are chosen, on the shelf that is shown. */
  private chosen: number[] = [];

  override onAdded(): void {
    super.onAdded();
    const { tabs, btnBuy, btnLog } = this.ui, { _model } = this;
    this.setActTitleImg();
    this.ui.actImg.text = Lang.EVENT_DISCOUNT_WORDS;
    this.addEUIEvent(tabs, 'selected', this.showShelf);
    this.addTouchEvent(btnBuy, this.buy);
    this.addTouchEvent(btnLog, () => Vopen('FullDiscountLogView'));
    this.observe(_model.postTapFullDisItem, this.tapped);
    this.refreshOn(this.refresh, ..._model.on('FULL_DISCOUNT_UPDATEUI'));
    this.sentViewUiMsg();
  }

  private get shelves(): readonly themeactivity.DiscountShelf[] {
    return this._model.fullDiscountData?.tabs ?? [];
  }

  private get shelf(): themeactivity.DiscountShelf | undefined {
    // The index is below 0 while no tab is selected; the first shelf then stands in. With no
    // shelves at all the result is undefined, which the callers check.
    return this.shelves[Math.max(0, this.ui.tabs.selectedIndex)];
  }

  private refresh() {
    const { tabs } = this.ui, { shelves, cfg } = this;
    if (!shelves.length) return;
    // The tabs are rebuilt when the number of shelves changes and not on each refresh, as that
    // would throw the player back to the first shelf after a purchase.
    if (tabs.rows.length !== shelves.length) {
      tabs.rows.replaceAll(shelves.map(({ title }) => ({ title })));
      tabs.selectedIndex = 0;
    }
    this.updateTime();
    this.showShelf();
    // The new goods are seen.
    const [red = 0] = cfg?.RedTipsNo ?? [];
    // A red point number of 0 means there is none. The message goes out just while the point is
    // lit.
    if (red && RedPointModel.ins().getRPByNo(red)) this._ctrl.sendDelFullDisRp(red);
  }

  /**
   * Brings back the saved choice of the shelf without the goods that have sold out or gone since,
   * so they can't count towards the discount or be bought.
   */
  private showShelf() {
    const { shelf, _model } = this;
    if (!shelf) return;
    const open = (shelf.goods ?? []).filter(({ limit, buy_cnt }) => buy_cnt < limit);
    this.chosen = (_model.fullDiscountLastChoose[shelf.item_tab] ?? []).filter((id) => open.some((good) => good.id === id));
    this.showGoods();
  }

  private showGoods() {
    const { ui: { list, labRule, labTotal, imgMoney, btnBuy }, chosen, shelf } = this;
    if (!shelf) return;
    const { goods = [], need_cnt, discount } = shelf, missing = need_cnt - chosen.length, { total } = this;
    list.rows.replaceAll(goods.map((good): ChosenGood => ({ ...good, isChosen: chosen.includes(good.id) })));
    // Once something is chosen, the line tells how many goods are still missing: with 3 needed and
    // 1 chosen it says 2. With nothing chosen, or enough, it states the rule with the full 3.
    const [words, count] = chosen.length && missing > 0 ? [Lang.EVENT_DISCOUNT_MISSING, missing] : [Lang.EVENT_DISCOUNT_RULE, need_cnt];
    labRule.text = StringUtils.format(words, count, discount);
    labRule.colour = missing > 0 ? onPaper.note.colour : onPaper.good.colour;
    labTotal.text = `${total}`;
    imgMoney.source = new Cost(price('realyuanbao', total)).icon;
    btnBuy.greyed = !chosen.length;
  }

  /** What the chosen goods cost together. */
  private get total(): number {
    const { goods = [], need_cnt = 0, discount = TENTHS } = this.shelf ?? {}, { chosen } = this;
    const sum = goods.reduce((all, good) => all + (chosen.includes(good.id) ? good.price : 0), 0);
    // Below need_cnt the plain sum is due. With 3 needed at discount 8, goods of 33, 45 and 50
    // make 128, and 102.4 is rounded up to 103; the first two alone cost 78.
    return chosen.length >= need_cnt ? Math.ceil((sum * discount) / TENTHS) : sum;
  }

  /**
   * Sold goods ignore the tap. The choice becomes a new array each time, and it is saved before
   * the redraw so that a later showShelf finds it.
   */
  private tapped({ id, limit, buy_cnt, isChosen }: ChosenGood) {
    if (buy_cnt >= limit) return;
    this.chosen = isChosen ? this.chosen.filter((one) => one !== id) : [...this.chosen, id];
    if (this.shelf) this._model.saveFullDiscountChoose(this.shelf.item_tab, this.chosen);
    this.showGoods();
  }

  private buy() {
    const { chosen, shelf, total, _ctrl } = this;
    // An empty choice gets a tip, although the button is already grey then. The order is sent when
    // firstShort finds nothing lacking for the discounted total.
    if (!shelf || !chosen.length) return Toast.popTip(Lang.EVENT_DISCOUNT_CHOOSE);
    if (!firstShort([price('realyuanbao', total)])) _ctrl.sendFullDiscountBuy(shelf.item_tab, chosen);
  }
}
