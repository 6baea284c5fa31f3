/*
 * Shows the chosen skin of a sale with its price, rewards and free gift. Data comes from
 * SkinSellUI in the theme's model: each update runs refresh, which picks the row for selectIndex,
 * keeps it in sellInfo and draws everything from it. Taps on pay, free gift and preview then work
 * on that row. The chosen index is also posted to FashionShopModel, from which the tabs learn it.
 */
import type { themeactivity } from '../../../build/types/messages';
import type { Parts, RowTap, Touch } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { FashionShopModel } from '../../hero/fashion/FashionShopModel';
import { SkinDisplay } from '../../hero/fashion/SkinDisplay';
import { skinSale } from '../../hero/fashion/skinSale';
import { HeroHelper } from '../../hero/HeroHelper';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { RewardHelp } from '../../records/RewardHelp';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { full } from '../../ui/kit/look';
import { ThemeActBase } from '../theme/ThemeActBase';

const skin = { self: { is: 'Self', ...full }, ...skinSale('SkinSaleTabItem', 14, 12) } satisfies Parts;
const SMALL = 0.8;

/** Skins that an event sells, one at a time before its own scene. */
export class SkinSaleView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  /**
   * The initialiser runs right after the base constructor, so ui must already exist by then.
   */
  private readonly display = new SkinDisplay(this.ui);
  private selectIndex = 0;
  private sellInfo: themeactivity.SkinSale | undefined;

  override onAdded(): void {
    super.onAdded();
    const { ui, _model, display } = this;
    this.selectIndex = 0;
    this.addEUIEvent(ui.listTab, 'rowTap', ({ data }: { data: RowTap<unknown> }) => this.choose(data.index));
    // Before the first data, or with an empty sale, sellInfo is undefined and the tap does
    // nothing.
    this.addTouchEvent(ui.btnCharge, () => this.sellInfo && RoleCtrl.ins().pay(this.sellInfo.chongzhiId));
    // The request counts skins from 1 while the tabs count from 0: the second tab has index 1 and
    // asks for 2.
    this.addTouchEvent(ui.grpFree, () => this._ctrl.sendSkinSaleFreeReward(this.selectIndex + 1));
    this.addTouchEvent(ui.btnStroy, () => display.openStory());
    this.addTouchEvent(ui.btnPlay, () => display.tryOn());
    this.addTouchEvent(ui.btnDetail, this.openBook);
    this.addTouchEvent(ui.btnPreview, this.togglePreview);
    this.addTouchEvent(ui.grpContent, (touch: Touch) => display.endsAloneAt(touch) && this.togglePreview());
    this.observe(_model.postBuySkinBack, this.sentViewUiMsg);
    this.observe(_model.postSkinSaleFreeReward, this.showFree);
    this.refreshOn(this.refresh, _model.postSkinSellUI);
    // Comes after the subscriptions, so that the answer finds its listener.
    this.sentViewUiMsg();
  }

  /** What the preview has hidden of the window comes back with the next tab. */
  override onRemoved(): void {
    super.onRemoved();
    // The index in the shared model outlives this view, while selectIndex starts at 0 when the
    // view is added again; the reset keeps the two in step.
    FashionShopModel.ins().resetSellTabIndex();
    this.display.close();
  }

  private choose(index: number) {
    // A tap on the current tab changes nothing, so the skin is not drawn again.
    if (index === this.selectIndex) return;
    this.selectIndex = index;
    FashionShopModel.ins().postSellTabIndex(index);
    this.refresh();
  }

  private refresh() {
    const { ui, _model, type: act_type, tab_no } = this, { list = [] } = _model.SkinSellUI ?? {};
    ui.grpContent.visible = list.length > 0;
    ui.grpTab.visible = list.length > 1;
    // The list may have become shorter: index 2 with two skins left falls back to 0. In an empty
    // list even row 0 is undefined, and refresh stops below with the content hidden.
    if (!list[this.selectIndex]) this.selectIndex = 0;
    this.sellInfo = list[this.selectIndex];
    if (!this.sellInfo) return;
    const { heroNo, fashionNo, skinfo, owned, chongzhiId } = this.sellInfo;
    ui.listTab.rows.replaceAll(list);
    this.display.show(heroNo, fashionNo);
    _model.setThemBg({ act_type }, HeroHelper.getHeroBg(heroNo, fashionNo));
    ui.listReward.rows.replaceAll(RewardHelp.allRewardInfo(skinfo));
    ui.btnCharge.label = StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(chongzhiId));
    ui.btnCharge.visible = !owned;
    ui.imgOwned.visible = !!owned;
    this.showFree();
    showTimeLeft(ui.lblTime, _model.endOf(tab_no));
  }

  private showFree() {
    // With no skin chosen, taked counts as 1, which hides the group.
    const { grpFree, reward } = this.ui, { frinfo, taked = 1 } = this.sellInfo ?? {}, [free] = RewardHelp.allRewardInfo(frinfo);
    grpFree.visible = !!free && !taked;
    // The two display settings are written onto the reward object itself. Without a free reward
    // the icon keeps its old data, which stays unseen because the group is hidden.
    if (free) reward.data = Object.assign(free, { isCanClick: false, ItemNumScale: SMALL });
  }

  private togglePreview() {
    // An undefined result means that there is no main view or that the display did not toggle; the
    // frame must then stay as it is, or it would no longer match the display.
    const { mainView } = this, isAlone = mainView && this.display.toggle();
    if (!mainView || isAlone === undefined) return;
    const { topGp, gpTit, btnClose } = mainView.ui;
    for (const part of [topGp, gpTit, btnClose]) part.visible = !isAlone;
  }

  private openBook() {
    // The check comes first, so a closed function leaves the event's window open.
    if (!ActivateModel.ins().funcIsOpen(Func.FASHION_BOOK)) return;
    Vopen('FashionBookWin');
    Vclose(this._model.getActivityView());
  }
}
