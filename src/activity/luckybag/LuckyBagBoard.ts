/*
 * Runs the rounds of a lucky bag, for the event or the treasure as isThemeAct says; that flag must
 * be set before addEvents picks the bag. A tap on a cell passes the checks in choose and openCell,
 * then draw sends the request. The answer comes back as a model event, and showOpening animates
 * the cell remembered in opening. When cards run short, the same path leads to the purchase window
 * instead.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseView } from '../../framework/view/BaseView';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { MoneyType } from '../../role/MoneyType';
import { RedPointModel } from '../../role/RedPointModel';
import { type BuyOptions, ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Drawing } from '../../ui/draw/Drawing';
import { full, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { bagOf, type LuckyBag } from './bags';
import { LuckBagConfirmBuyWin } from './LuckBagConfirmBuyWin';
import type { OpenedBag } from './LuckyBagModel';
import type { BagCell, ThemeLuckyBagItem } from './ThemeLuckyBagItem';

const skin = {
  self: { is: 'Self', ...full },
  select: { is: 'ThemeLuckyBagSelect', right: 30, top: 34 },
  paper: { is: 'Paper', left: 16, right: 16, top: 226, bottom: 14, parts: {
    labRound: { is: 'Label', ...onPaper.heading, left: 34, top: 22 },
    labBuy: { is: 'Label', ...onPaper.note, right: 226, top: 27 },
    cards: { is: 'MoneySlot', right: 32, top: 16 },
    list: { is: 'List', rowClass: 'ThemeLuckyBagItem', midX: 0, midY: -10, grid: { columns: 5, gap: 8, gapY: 8 } },
    btnHelp: { is: 'BlueButton', left: 34, bottom: 22, label: '奖励详情' },
    btnNext: { is: 'GoldButton', right: 34, bottom: 22, label: '下一轮', visible: false },
  } },
} satisfies Parts;

/** The board of a lucky bag: the grand prize, the closed bags, and what opens them. */
export class LuckyBagBoard extends BaseView<typeof skin> {
  static override skin: object = skin;
  /** Of the event; else of the treasure. */
  isThemeAct = true;
  /** The server's red point that says that no grand prize is chosen. */
  selectRed = 0;
  /**
   * Set in addEvents, like draw; the other methods rely on both.
   */
  private bag!: LuckyBag;
  private draw!: Drawing;
  /** The cell that is being opened. */
  private opening = 0;

  protected override addEvents(): void {
    const { cards, btnHelp, btnNext, list, select } = this.ui, bag = (this.bag = bagOf(this.isThemeAct)), { model } = bag;
    select.isThemeAct = this.isThemeAct;
    this.draw = new Drawing(this, { question: bag.question, buttons: [], onBusy: (isBusy) => this.setBusy(isBusy) });
    // After a refusal the board may be another one than the player sees.
    onSetback(() => bag.ask(), this, bag.question);
    this.addTouchList<BagCell>(list, ({ item }) => this.choose(item));
    this.addTouchEvent(cards.ui.imgMoney, () => utilHooks.showVirtualTips(model.currency));
    this.addTouchEvent(cards.ui.btnAdd, () => this.getCards());
    this.addTouchEvent(btnHelp, () => Vopen('LuckyBagHelpView', { help_id: bag.rule, isThemeAct: this.isThemeAct }));
    this.addTouchEvent(btnNext, () => this.goOn());
    this.observeServerRedPoint(cards.ui.btnAdd, bag.red);
    model.onEv('OPEN_LUCKYBAG_UPDATE', this.showOpening, this);
    // Leads the player straight to the choice of a grand prize when the update is flagged as new.
    // Other updates of this kind only redraw the board.
    model.onEv('UPGRADE_LUCKYBAG_VIEW', (isNew: boolean) => isNew && this.chooseHeart(), this);
    this.refreshOn(
      this.refresh, RedPointModel.ins().postServerRPUpdate,
      ...model.on('UPGRADE_LUCKYBAG_VIEW', 'LUCKYBAG_OPENCARD_UPDATE', 'LUCKYBAG_SELECWISH_ITEM', 'LUCKYBAG_BUYPROP_UPDATE'),
    );
  }

  private refresh() {
    const { labRound, labBuy, cards, btnNext, select } = this.ui, { model } = this.bag, info = model.getLuckyBagInfo();
    if (!info) return;
    labRound.text = StringUtils.format(Lang.ROUND_DESC, CommonUtils.transNumToCHN(info.bag_no));
    labBuy.text = StringUtils.format(Lang.KF_FT_BUY_TIPS1, info.left_buycnt);
    cards.icon = PathUtil.getVirtualPath(model.currency);
    cards.amount = CommonUtils.transNum(model.held, 2);
    // Shown once the grand prize is won and a later round exists: in round 3 of 3 it stays hidden.
    btnNext.visible = !!info.is_heartget && info.bag_no < info.m_bagno;
    select.show(info, this.selectRed);
    this.showCells();
  }

  /** Only those that have changed are drawn anew. */
  private showCells() {
    const { rows } = this.ui.list, { model, closed } = this.bag;
    // Bags are numbered from 1 and rows from 0, so row 0 shows bag 1.
    const cells = Array.from({ length: model.MaxCell }, (_, i): BagCell => {
      const vo = model.getLuckyBagItem(i + 1);
      return { index: i + 1, vo, isHeart: this.isHeart(vo), closed };
    });
    // The first call fills the empty list; later calls replace single rows.
    if (!rows.length) return rows.replaceAll(cells);
    cells.forEach((cell, i) => {
      const { vo, isHeart }: BagCell = rows.at(i);
      // The bag is compared by identity, so the model must keep the same object for an unchanged
      // bag. The heart is compared apart, because it depends on the chosen prize and not on the
      // bag alone.
      if (vo !== cell.vo || isHeart !== cell.isHeart) rows.put(cell, i);
    });
  }

  /**
   * Tells whether an opened bag held the grand prize. The count must match first; then a prize
   * with an item number is compared by number, and one whose heart_itemno is 0 by its tagtype. The
   * same item in another amount is therefore no match.
   */
  private isHeart(opened: OpenedBag | undefined): boolean {
    const { heart_itemno, heart_vitemno, heartcount } = this.bag.model.getLuckyBagInfo()!;
    if (!opened || opened.rinfo.count !== heartcount) return false;
    const { no, tagtype } = opened.rinfo;
    return heart_itemno ? heart_itemno === no : heart_vitemno === tagtype;
  }

  private choose({ index, vo }: BagCell) {
    const { bag } = this, { model } = bag, info = model.getLuckyBagInfo();
    // Nothing happens for a bag that is open already, before the data is there, or while another
    // bag is being opened.
    if (vo || !info || model.isOpenLucky) return;
    if (!model.hasHeart) {
      Toast.popTip(Lang.LUCKYBAG_SELECT_MAX);
      return this.chooseHeart();
    }
    // The question is put only if this kind of bag asks, the grand prize is won and a further
    // round exists; otherwise the bag opens at once.
    if (!bag.asksOn || !info.is_heartget || info.bag_no >= info.m_bagno) return this.openCell(index);
    ConfirmWin.show({
      content: Lang.LUCKYBAG_NEXT_DES, btnLabels: [Lang.LUCKYBAG_BTN_GOON, Lang.LUCKYBAG_BTN_NEXT], cbThisObj: this,
      // The button number follows the order of btnLabels: 0 goes on with this bag, 1 moves to the
      // next round.
      cbFun: (button) => (button ? bag.next() : this.openCell(index)),
    });
  }

  private openCell(index: number) {
    const { bag, draw } = this, { model } = bag;
    // Holding exactly the cost is enough: with a cost of 1, one card opens the bag and none leads
    // to getting cards.
    if (model.getLuckyBagInfo()!.consume_cnt > model.held) return this.getCards();
    // Remembered before the request, because showOpening finds the cell by it when the answer
    // comes.
    this.opening = index;
    draw.ask(() => bag.open(index));
  }

  private showOpening() {
    // The row may be missing; the animation is then skipped and the prize is still shown.
    const { model } = this.bag, cell = this.ui.list.rowAt(this.opening - 1) as ThemeLuckyBagItem | null;
    let isShown = false;
    // Both the cell's animation and the end of the drawing call this, and the flag lets the reward
    // be shown once. The call at the end covers an animation that never reached its own.
    const showPrize = () => {
      if (!isShown) model.luckyBagShowReward();
      isShown = true;
    };
    model.setTouch(false);
    this.draw.show((end) => (cell ? cell.updateRenderView(showPrize, end) : end()), () => {
      showPrize();
      // The board listens to this event itself, so the opened cell and the number of cards are
      // redrawn after the animation.
      model.dispatch('LUCKYBAG_OPENCARD_UPDATE');
    });
  }

  /** When the last bag is open, refused or left, the window takes touches again. */
  private setBusy(isBusy: boolean) {
    const { model } = this.bag;
    // The flag lives in the model, where choose reads it to refuse a second bag.
    model.isOpenLucky = isBusy;
    if (!isBusy) model.setTouch(true);
  }

  private chooseHeart() {
    Vopen('ThemeLuckyBagPropView', this.isThemeAct);
  }

  /**
   * Moves to the next round, but not before the grand prize is won. It confirms first while bags
   * are still closed, except for a bag that already puts this question in choose.
   */
  private goOn() {
    const { bag } = this, { is_heartget, ginfo = [] } = bag.model.getLuckyBagInfo()!;
    if (!is_heartget) Toast.popTip(Lang.LUCKYBAG_CANTNEXT_DES);
    else if (bag.asksOn || ginfo.length >= bag.model.MaxCell) bag.next();
    else ConfirmWin.showTips(Lang.LUCKYBAG_NEXT_DES, () => bag.next());
  }

  private getCards() {
    const { bag } = this, info = bag.model.getLuckyBagInfo();
    if (!info) return;
    RedPointModel.ins().setLoginShieldRP(bag.red);
    // Once no purchases are left, the bag's own way to more cards is used.
    if (info.left_buycnt > 0) this.showBuyView();
    else bag.getMore();
  }

  private showBuyView() {
    const { bag } = this, { currency: isVitem, held: hadNum } = bag.model;
    const { nextbuy_yb, buygivecnt, left_buycnt, consume_cnt } = bag.model.getLuckyBagInfo()!;
    const left = StringUtils.format(Lang.STRING_FORMAT2, ColorUtil.NEW_COMMON_GREEN, left_buycnt);
    // Mind hadNum: here it is the number of cards that one purchase gives, while in moneyInfo2
    // below it is the number held.
    const moneyInfo: BuyOptions['moneyInfo'] = {
      type: MoneyType.RealYuanBao, needNum: nextbuy_yb, isVitem, hadNum: buygivecnt, showIcon: true,
      buyLimitDesc: StringUtils.format(Lang.KF_FT_BUY_TIPS1, left),
    };
    LuckBagConfirmBuyWin.show({
      content: Lang.LUCKYBAG_BUY_ITEM, moneyInfo, content2: '', moneyInfo2: { needNum: consume_cnt, hadNum, isVitem },
      cbThisObj: this, cbFun: ConfirmBuyUseMonWin.genCbFun(moneyInfo, () => bag.buy(() => this.bought())),
    });
  }

  /** The next one may have another price. Who has closed the window meanwhile wants no more. */
  private bought() {
    if (!Vmgr.getView('LuckBagConfirmBuyWin')) return;
    // The window does not close itself on a purchase, so it is either filled again with the
    // current numbers or closed here after the last one.
    if (this.bag.model.getLuckyBagInfo()!.left_buycnt > 0) this.showBuyView();
    else Vclose('LuckBagConfirmBuyWin');
  }
}
