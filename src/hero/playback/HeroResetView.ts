/*
 * Takes a chosen hero back to level one, free or for a price. Choosing him shows what he returns
 * and one of the two buttons; a tap opens a confirm window, and its callback sends the reset
 * through `ask`. The success event then runs `onSucRefView`. `this.hero` is the shared state and
 * may be empty, so the tap handlers check it again.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { Cost } from '../../ui/cost/Cost';
import { price } from '../../ui/cost/price';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { HeroOnePane } from './HeroOnePane';
import { CfmType } from './HeroPlayCfmData';

/** Sets a hero back to his first level. */
export class HeroResetView extends HeroOnePane {
  protected readonly action = Lang.HERO_LAY_OFF_3;
  protected readonly nobody = Lang.NO_HERO_CAN_RESET;

  override onAdded(): void {
    super.onAdded();
    const { btnPaid, btnFree } = this.ui;
    btnFree.label = Lang.HERO_FREE_RESET;
    this.addTouchEvent(btnFree, this.resetFree);
    this.addTouchEvent(btnPaid, this.resetPaid);
    HeroModel.ins().onEv('HERO_RESET_SUC', this.onSucRefView, this);
  }

  protected eligible(heroes: Readonly<Record<number, HeroItemInfo>>) {
    return HeroModel.ins().filterCanResetHero(heroes);
  }

  /**
   * A hero at level 1 has nothing to undo and is turned down with a message; from level 2 on the
   * inherited check decides.
   */
  protected override mayPreselect(hero: HeroItemInfo): boolean {
    if (hero.Grade > 1) return super.mayPreselect(hero);
    Toast.popTip(Lang.LV_1_CANT_RESET);
    return false;
  }

  /** A reset takes nobody out of his line-up. */
  protected override askLineups(id: number): void {
    this.confirmLineup(id);
  }

  protected override chooseDataAfter(): void {
    super.chooseDataAfter();
    if (!this.hero) return;
    this.showRewards(HeroModel.ins().getResetCfgReward(this.hero));
    this.chooseToDo();
  }

  protected chooseToDo(): void {
    const { Grade, Rare } = this.hero!;
    // The limit itself still counts as free: with a `HeroConsumeGrade` of 40, level 40 gets the
    // free button and level 41 gets a price.
    if (Grade <= Conf.HeroCfgData.HeroConsumeGrade) return this.showButtons(null, true);
    const row = Conf.HeroReset[Rare];
    // A rank with no row in `HeroReset` shows a price of 0, and `resetPaid` stops before asking.
    this.showButtons(price('realyuanbao', row?.ConsumeRealYuanBao ?? 0));
  }

  private resetFree() {
    const { hero } = this;
    if (!hero) return;
    if (!hero.isEmptyPotential) return ConfirmWin.showTips1(Lang.HERO_POTENTIAL_EQUIPED_TIPS);
    // The callback uses the hero captured at the tap, so a later change of `this.hero` cannot turn
    // the reset on somebody else.
    Vopen('HeroPlayBackConfirmView', { type: CfmType.FREE_RESET, needNum: 0, hasNum: 0 }, () => this.reset(hero.Id));
  }

  private resetPaid() {
    const { hero } = this, row = hero && Conf.HeroReset[hero.Rare];
    if (!row) return console.debug('HeroReset', hero?.Rare);
    const cost = new Cost(price('realyuanbao', row.ConsumeRealYuanBao)), { info: { needNum }, held: hasNum, icon } = cost;
    const question = { type: CfmType.PAID_RESET, icon, needNum, hasNum, itemNo: 'realyuanbao' } as const;
    Vopen('HeroPlayBackConfirmView', question, () => this.reset(hero.Id));
  }

  private reset(id: number) {
    this.ask(() => HeroCtrl.ins().sendResetMsg(id));
  }
}
