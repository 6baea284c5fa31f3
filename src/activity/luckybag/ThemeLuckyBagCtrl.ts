/*
 * Sends the requests of an event's lucky bag and passes the answers on. All but one go to the
 * model that the constructor hands to the base class, which stores them and tells the windows. The
 * event and its tab go out with every request, as the caller gives them.
 */
import { BaseController } from '../../framework/event/BaseController';
import { call } from '../../framework/event/features';
import { ThemeLuckyBagModel } from './ThemeLuckyBagModel';

/** Asks for the lucky bag of an event. */
export class ThemeLuckyBagCtrl extends BaseController<ThemeLuckyBagModel> {
  constructor() {
    super(ThemeLuckyBagModel.ins());
  }

  requestLuckyBagLattice(themeact_no: number, tab_no: number, grid: number): void {
    this.send(927, { themeact_no, tab_no, grid }, (opened) => this.model.onOpenLuckyBagCell(opened));
  }

  requestOpenWishLuckyBag(themeact_no: number, tab_no: number): void {
    this.send(928, { themeact_no, tab_no }, (info) => this.model.onOpenWishLuckyBag(info));
  }

  requestLuckyBagSelect(
    themeact_no: number, tab_no: number, heartcount: number, heart_bagno: number, heart_itemno?: number, heart_vitemno?: string,
  ): void {
    // Just one of the two ids is sent. An item number other than 0 wins, else the virtual one goes
    // out.
    const prize = heart_itemno ? { heart_itemno } : { heart_vitemno };
    this.send(930, { themeact_no, tab_no, heartcount, heart_bagno, ...prize }, (chosen) => this.model.onLuckyBagSelectItem(chosen));
  }

  requestLuckyBagBuy(themeact_no: number, tab_no: number, cnt: number, done?: () => void): void {
    this.send(931, { themeact_no, tab_no, cnt }, (bought) => {
      // The model comes first, so that done already finds the new number of cards.
      this.model.onBuyLuckyBagProp(bought);
      done?.();
    });
  }

  requestNextLuckyBag(themeact_no: number, tab_no: number): void {
    // This answer goes to ThemeActivityModel by name, not to the model of this controller.
    this.send(932, { themeact_no, tab_no }, (info) => void call('ThemeActivityModel.refreshThemeDataBack', info));
  }

  requestLuckyBagHelp(themeact_no: number, tab_no: number): void {
    this.send(933, { themeact_no, tab_no }, (info) => this.model.onLuckyBagHelpInfo(info));
  }
}
