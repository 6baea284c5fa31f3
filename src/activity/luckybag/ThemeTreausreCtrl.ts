/*
 * Sends the treasure's requests and gives each answer to its one model, which stores it and tells
 * the windows. Unlike the event's controller it needs no event or tab number, as there is one
 * treasure.
 */
import { BaseController } from '../../framework/event/BaseController';
import { ThemeTreausreModel } from './ThemeTreausreModel';

/** Asks for the treasure. */
export class ThemeTreausreCtrl extends BaseController<ThemeTreausreModel> {
  constructor() {
    super(ThemeTreausreModel.ins());
  }

  requestLuckyBagLattice(grid: number): void {
    this.send(4632, { grid }, (opened) => this.model.onOpenLuckyBagCell(opened));
  }

  requestOpenWishLuckyBag(): void {
    this.send(4633, {}, (info) => this.model.onOpenWishLuckyBag(info));
  }

  requestLuckyBagSelect(heartcount: number, heart_bagno: number, heart_itemno?: number, heart_vitemno?: string): void {
    // An item number other than 0 wins; else the virtual id is sent alone.
    const prize = heart_itemno ? { heart_itemno } : { heart_vitemno };
    this.send(4634, { heartcount, heart_bagno, ...prize }, (chosen) => this.model.onLuckyBagSelectItem(chosen));
  }

  requestLuckyBagBuy(cnt: number, done?: () => void): void {
    this.send(4635, { cnt }, (bought) => {
      // Stores the new number of keys before done runs.
      this.model.onBuyLuckyBagProp(bought);
      done?.();
    });
  }

  requestNextLuckyBag(): void {
    // The answer is a whole board, so it replaces the old one like any other update.
    this.send(4636, {}, (info) => this.model.onLuckyBagUpdate(info));
  }

  requestLuckyBagHelp(): void {
    this.send(4637, {}, (info) => this.model.onLuckyBagHelpInfo(info));
  }

  requestLimitRewardUi(): void {
    this.send(4638, {}, (goal) => void this.model.postLimitRewardUi(goal));
  }

  requestLimitRewardGet(): void {
    this.send(4639, {}, (goal) => void this.model.postLimitRewardGet(goal));
  }
}
