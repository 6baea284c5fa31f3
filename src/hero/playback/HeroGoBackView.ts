/*
 * Runs the pane in which one hero is set back, as a chain of requests and answers. Choosing him
 * asks for the rewards; when these are shown, a second request asks what he still has to lay down,
 * and the answer decides which button appears. Once he has laid it down, the chain starts again
 * with his fresh record. The paid button leads through a confirmation to the final request.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { HeroCamp } from '../../framework/util/constants';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { Cost, type CostInfo } from '../../ui/cost/Cost';
import { price } from '../../ui/cost/price';
import { Toast } from '../../ui/toast/Toast';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { HeroOnePane } from './HeroOnePane';
import type { PlayBackHero } from './HeroPlayBackCmnRenderView';
import { CfmType, CostKind } from './HeroPlayCfmData';

/** Sets a hero back to his first star rank. */
export class HeroGoBackView extends HeroOnePane {
  protected readonly action = Lang.HERO_LAY_OFF_2;
  protected readonly nobody = Lang.NO_HERO_CAN_GOBACK;
  /** He wears something, or has risen by levels: this goes first. */
  private hasMore = false;

  override onAdded(): void {
    super.onAdded();
    const { btnPaid, btnFree } = this.ui, model = HeroModel.ins();
    btnFree.label = Lang.HERO_ONE_KEY_BACK;
    this.addTouchEvent(btnPaid, this.goBack);
    this.addTouchEvent(btnFree, () => this.hero && Vopen('HeroOneKeyGoBackView', this.hero));
    model.onEv('HERO_GOBACK_REW', this.previewed, this);
    this.observe(model.postOneRestFirstPre, this.showPrice);
    this.observe(model.postoneKeyResetBack, this.laidDown);
    this.observe(model.postHeroBack, this.onSucRefView);
  }

  protected eligible(heroes: Readonly<Record<number, HeroItemInfo>>) {
    return HeroModel.ins().filterGoBackHero(heroes);
  }

  protected override refusal({ BingTheVoidSId, BingNormalSId, config }: PlayBackHero): string {
    // An empty text means no objection. BingTheVoidSId holds back a hero of any camp,
    // BingNormalSId just one of the VOID camp.
    return BingTheVoidSId || (config?.Camp === HeroCamp.VOID && BingNormalSId) ? Lang.XK_GOBACK : '';
  }

  protected override chooseDataAfter(): void {
    super.chooseDataAfter();
    if (this.hero) HeroCtrl.ins().sendGoBackRewMsg(this.hero.Id);
  }

  private previewed(rewards: PropItemInfo[]) {
    this.showRewards(rewards);
    this.chooseToDo();
  }

  protected chooseToDo(): void {
    // Asks about every kind in ResetConfData; object keys are strings, hence the conversion.
    if (this.hero) HeroCtrl.ins().sendOneRestFirstPre(this.hero.Id, Object.keys(Conf.ResetConfData).map(Number));
  }

  private showPrice({ normal_ids = [] }: { normal_ids?: readonly number[] } = {}) {
    // An answer without ids counts as nothing left to lay down, so the price is shown.
    this.hasMore = normal_ids.length > 0;
    // A hero with nothing left gives his price and false, one with something left gives null and
    // true, and no hero gives null and false.
    this.showButtons(this.hero && !this.hasMore ? priceOf(this.hero) : null, !!this.hero && this.hasMore);
  }

  /** He has laid down what stood in his way. */
  private laidDown() {
    // The chosen record dates from before the change, so he is looked up again by Id; if he is not
    // found, the choice becomes empty.
    const own = HeroModel.ins().heroInfo[this.hero?.Id ?? 0];
    this.chosen = HeroModel.ins().getNewHeroInfo(own ? [own] : []);
    this.common.campCarRarTab.callBackAgain();
    // Starts the previews over, which brings up the paid button if nothing is left.
    this.chooseDataAfter();
  }

  private goBack() {
    // Held in a constant, so the request goes out for the hero whose price was shown, even if the
    // choice changes in the meantime.
    const { hero } = this;
    if (!hero) return;
    const cost = new Cost(priceOf(hero)), { needNum, itemNo } = cost.info, hasNum = cost.held;
    const extra = itemNo ? CostKind.ITEM : CostKind.DIAMONDS;
    Vopen('HeroPlayBackConfirmView', { type: CfmType.GO_BACK, icon: cost.icon, needNum, hasNum, itemNo, extra }, () => {
      // Compares the amounts read before the window opened. Too little of a cost that has a name
      // ends in a toast, and no request is sent.
      if (hasNum >= needNum) this.ask(() => HeroCtrl.ins().sendGoBackMsg(hero.Id));
      else if (cost.name) Toast.popTip(StringUtils.format(Lang.HERO_GOBACK_ITEM_NOT_ENOUGHT, itemNo ? cost.name : Lang.DIAMOND));
    });
  }
}

/** In diamonds, or else the first item. */
function priceOf({ Rare }: HeroItemInfo): CostInfo {
  // A rank without a row in HeroBack yields 0 diamonds and no item.
  const { CostYuanBao = 0, CostItem: [item] = [] } = Conf.HeroBack[Rare] ?? {};
  // Diamonds win when both are set: 100 with an item costs 100 diamonds, 0 with an item costs that
  // item, and 0 without one is a price of 0 diamonds.
  return CostYuanBao > 0 || !item ? price('realyuanbao', CostYuanBao) : price(item.ItemNo, item.Amount);
}
