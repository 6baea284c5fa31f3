import { Lang } from '../../framework/config/Lang';
import type { BaseView } from '../../framework/view/BaseView';
import type { ViewClass } from '../../framework/view/View';
import { Vmgr } from '../../framework/view/ViewMgr';
import { HeroCtrl } from '../../hero/HeroCtrl';
import { HeroModel } from '../../hero/HeroModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { LayOffOffer } from './LayOffOffer';

const ON = 1;
/** The number under which it is remembered that the player wants to be asked no more. */
const ASKED = 3;

/** After draws it offers to dismiss those heroes who are too many, until that happens by itself. */
export class DismissAfterDraws {
  private readonly offer = new LayOffOffer();
  private isOver = false;

  /** As long as that window is there. */
  watch(window: BaseView): void {
    window.addEUIEvent(Vmgr, 'close', ({ data }) => this.closed(data as ViewClass));
    HeroModel.ins().onEv('HERO_DIS_SUC', () => (this.isOver = this.offer.succeeded() || this.isOver), window);
  }

  private closed({ name }: ViewClass) {
    if (this.isOver || name !== 'TakeCardActionView') return;
    if (RoleModel.ins().getAttrValue(RoleAttr.AutoDisband) === ON) this.isOver = true;
    else {
      this.offer.ask({ content: Lang.HERO_LAY_OFF_DESC, onceLoginType: ASKED, noConfirmIndexs: [0, 1], onceLoginCbDefaultValue: 0 }, () =>
        HeroCtrl.ins().sendHeroAutoDisband({ autodisband: ON }),
      );
    }
  }
}
