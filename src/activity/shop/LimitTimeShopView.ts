/*
 * Shows the goods of one of two shops, picked by the kind of the activity type. That one test
 * decides both the list to read and the event to listen for, so the two have to change together.
 * The listeners are set up before the panel asks the server for the data.
 */
import type { HeroGood } from '../theme/ThemeActivityModelCommon';
import { ThemeActBase } from '../theme/ThemeActBase';
import { kindOf } from '../theme/kindOf';
import { shopPage } from './shopPage';

const LIMITED = 106;
const skin = shopPage('LimitTimeShopItem', '数量有限，售完即止');

/** A shop that is there for a while: with limits, or for heroes and what they need. */
export class LimitTimeShopView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  private get isLimited(): boolean {
    return kindOf(this.type) === LIMITED;
  }

  private get goods(): readonly HeroGood[] {
    const { _model } = this;
    // Before the first answer there may be no limited shop, and the list is then empty.
    return this.isLimited ? (_model.getLimitShopInfo()?.list ?? []) : _model.getHeroShopList();
  }

  override onAdded(): void {
    super.onAdded();
    const { _model } = this, event = this.isLimited ? 'LIMITSHOP_UPDATE_VIEW' : 'UPGRADE_HEROSHOP_VIEW';
    this.setActTitleImg();
    _model.onEv(event, ([actType, subType]: [number, number]) => {
      if (actType === this.type || subType === this.subType) this.refresh();
    }, this);
    this.refreshOn(this.refresh, _model.postLimitShopBuy, _model.postHeoroShopBuy);
    this.sentViewUiMsg();
  }

  private refresh() {
    this.updateTime();
    this.fillList(this.ui.list, this.goods);
  }
}
