import { Lang } from '../../framework/config/Lang';
import { Vmgr } from '../../framework/view/ViewMgr';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { ThemeActivityCtrl } from '../theme/ThemeActivityCtrl';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';
import { JadeActivateCtrl } from './JadeActivateCtrl';
import type { Candidate, LuckyBagModel } from './LuckyBagModel';
import { ThemeLuckyBagCtrl } from './ThemeLuckyBagCtrl';
import { ThemeTreausreCtrl } from './ThemeTreausreCtrl';

const LUCKY_BAG = 110;
const TREASURE = 105;
/** The shop that sells keys. */
const KEY_SHOP = 1229;

/** What the board and its windows need of a lucky bag, whatever opens it. */
export interface LuckyBag {
  readonly model: LuckyBagModel;
  /** The question that opens a bag. */
  readonly question: number;
  /** The red point of its purchases, and the row of its rules. */
  readonly red: number;
  readonly rule: number;
  /** The picture of a closed bag. */
  readonly closed: string;
  /** Once the grand prize is won, who taps another bag is asked whether he wants to go on; else who leaves the board is. */
  readonly asksOn: boolean;
  ask(): void;
  open(grid: number): void;
  next(): void;
  buy(done: () => void): void;
  /** Nothing can be bought any more today: leads to where there is more. */
  getMore(): void;
  askCandidates(): void;
  choose(prize: Candidate): void;
  askPool(): void;
}

function ofEvent(): LuckyBag {
  const ctrl = ThemeLuckyBagCtrl.ins(), model = ctrl.getModel(), events = ThemeActivityModel.ins();
  const tab = (): [number, number] => [events.getThemetId(), model.getLuckyBagInfo()?.tab_no ?? events.getThemetTabNo(LUCKY_BAG) ?? 0];
  return {
    model, question: 927, red: 21110, rule: 85, closed: 'lucky_bag_card_png', asksOn: false,
    ask: () => ThemeActivityCtrl.ins().sentThemeViewUiMsg(...tab(), LUCKY_BAG),
    open: (grid) => ctrl.requestLuckyBagLattice(...tab(), grid),
    next: () => ctrl.requestNextLuckyBag(...tab()),
    buy: (done) => ctrl.requestLuckyBagBuy(...tab(), 1, done),
    getMore: () => events.showOpenView(model.currency, Lang.LUCKYBAG_NOCOUNT, true),
    askCandidates: () => ctrl.requestOpenWishLuckyBag(...tab()),
    choose: (prize) => ctrl.requestLuckyBagSelect(...tab(), prize.heartcount, prize.bag_no, prize.heart_itemno, prize.heart_vitemno),
    askPool: () => ctrl.requestLuckyBagHelp(...tab()),
  };
}

function ofTreasure(): LuckyBag {
  const ctrl = ThemeTreausreCtrl.ins(), model = ctrl.getModel();
  return {
    model, question: 4632, red: 21805, rule: 97, closed: 'lucky_bag_key_png', asksOn: true,
    ask: () => JadeActivateCtrl.ins().sendJadeAct(TREASURE),
    open: (grid) => ctrl.requestLuckyBagLattice(grid),
    next: () => ctrl.requestNextLuckyBag(),
    buy: (done) => ctrl.requestLuckyBagBuy(1, done),
    getMore: () => ConfirmWin.showTips(Lang.LUCKYBAG_NOCOUNT2, () => void Vmgr.jump2ViewById(KEY_SHOP)),
    askCandidates: () => ctrl.requestOpenWishLuckyBag(),
    choose: (prize) => ctrl.requestLuckyBagSelect(prize.heartcount, prize.bag_no, prize.heart_itemno, prize.heart_vitemno),
    askPool: () => ctrl.requestLuckyBagHelp(),
  };
}

/** The lucky bag of the event, or the treasure. */
export const bagOf = (isThemeAct: boolean): LuckyBag => (isThemeAct ? ofEvent() : ofTreasure());
