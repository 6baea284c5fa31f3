/*
 * Makes the common shop window into one for two shops, the ore war first and the relic tower
 * second. It supplies the tabs, the titles, the button that leads on and the line with the
 * player's stage. News of the relics renews that line and asks for the goods again, while news of
 * the ore war renews the line alone.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { ForeignCtrl } from '../foreign/ForeignCtrl';
import { ForeignModel } from '../foreign/ForeignModel';
import { RelicModel } from './RelicModel';
import type { ShopTabEntry } from '../../shop/window/ShopTab';
import { type ShopSubTab, ShopView } from '../../shop/window/ShopView';

const RELIC = 1021;
const ORE = 1022;
/** The page of the magic wares for their spirit. */
const SPIRIT = 2;

/** The shops of the ore war and of the relic tower. */
export class OreShopView extends ShopView {
  override titNameSource = 'img_biaoti_sxsd_ysz_png';

  protected override addEvent(): void {
    super.addEvent();
    this.ui.comTopView.title = '';
    const relic = RelicModel.ins(), foreign = ForeignModel.ins();
    for (const news of [relic.postUnLock, relic.postUpGrade, relic.postWearSuc, relic.postStrengSuc]) {
      this.observe(news, () => {
        this.refreshLblStage();
        this.reqData();
      });
    }
    this.observe(foreign.postChapSuc, () => this.refreshLblStage());
    // Without a current chapter the line would fall back to chapter 1, so the real one is asked
    // for.
    if (!foreign.curChap) ForeignCtrl.ins().sendChapUI();
  }

  reqData(): void {
    this.askAgain();
  }

  protected override initOpenShop(): ShopTabEntry[] {
    // Without the ore shop in the tables there is no tab at all, even if the relic shop is there.
    const shops = Conf.ShopData[ORE] ? [ORE, RELIC].filter((shop) => Conf.ShopData[shop]) : [];
    // RedTipsNo may be a number, a list or absent: 7 becomes [7], [7, 8] stays as it is, and
    // nothing becomes [].
    return shops.map((icon, i) => ({ icon, eRedNo: [Conf.ShopData[icon]!.RedTipsNo ?? []].flat(), sort: i + 1 }));
  }

  protected override getTabDatas(): ShopSubTab[] {
    return [ORE, RELIC].map((shop) => ({ shop, title: Conf.ShopData[shop]?.ShopName ?? '' }));
  }

  protected override updateBtnJump(): void {
    DisplayUtils.setVisibleAndLayout(this.ui.btnJump, this._shopNo === RELIC);
  }

  protected override _onTouchJumpToBtn(): void {
    Vopen('MagicWareMainView', SPIRIT);
  }

  protected override refreshLblStage(): void {
    // The chapter is chap, or curChap if chap is 0 or absent, or 1 if neither is known.
    const { chap, curChap = 1, pass } = ForeignModel.ins();
    if (this._shopNo === ORE) this.showStage(StringUtils.format(Lang.SHOP_LIMIT_FOREIGN, chap || curChap, pass));
    else this.showStage(StringUtils.format(Lang.SHOP_LIMIT_RELIC, RelicModel.ins().jetPowerLv));
  }
}
