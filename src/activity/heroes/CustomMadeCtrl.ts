/*
 * Sends the requests of the hero gift pages and reacts when a purchase is pushed. The page writes
 * its family, event and tab into the model first, and the requests here are built from these, so
 * they concern the page shown last.
 */
import { BaseController } from '../../framework/event/BaseController';
import { ThemeActivityCtrl } from '../theme/ThemeActivityCtrl';
import { ThemeActHelper } from '../theme/ThemeActHelper';
import { CustomMadeModel } from './CustomMadeModel';

/** By the family of the event. */
const TAKE_FREE = { 1: 1519, 2: 1426, 3: 2183 } as const;

export class CustomMadeCtrl extends BaseController<CustomMadeModel> {
  constructor() {
    super(CustomMadeModel.ins());
    this.listen(1520, this.onPayPush1);
    this.listen(1427, this.onPayPush2);
    this.listen(2182, this.onPayPush3);
  }

  sendMainMsg(): void {
    const { themeId: themeact_no, tab_no } = this.model;
    // The answer goes to the controller of its own `act_type`, not back to this one.
    this.send(1428, { themeact_no, tab_no }, (body) => ThemeActHelper.getCtrlByType(body.act_type)?.onThemeViewBack(body));
  }

  /** Takes what is free from that star rank on. */
  sendRewMsg(heroRare: number): void {
    // The cast only satisfies the compiler: at run time `type` is 1, 2 or 3, so family 2 sends
    // 1426.
    const { type, themeId: themeact_no, tab_no } = this.model;
    this.send(TAKE_FREE[type as 1], { themeact_no, tab_no, heroRare }, () => this.model.postRew());
  }

  // A pack was bought

  private onPayPush1() {
    const { main, themeId, tab_no } = this.model;
    // Without `main` no page has been filled yet, so there is nothing to renew.
    if (main) ThemeActivityCtrl.ins().sentThemeViewUiMsg(themeId, tab_no, main.act_type);
  }

  private onPayPush2() {
    this.sendMainMsg();
  }

  private onPayPush3() {
    this.model.postRew();
  }
}
