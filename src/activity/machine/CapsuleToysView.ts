/*
 * Runs the capsule machine: it shows luck, big prizes and goal chests, and takes coins for draws.
 * A tap checks the coins and asks through Drawing before the controller sends the draw.
 * postPlayCapEff then plays the capsule, after which the rewards are shown and the info is asked
 * for again. The rewards stay in the model until showRewards takes them, which lets onAdded show
 * what an interrupted draw has left.
 */
import { BagModel } from '../../bag/BagModel';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { utilHooks } from '../../framework/util/utilHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { price } from '../../ui/cost/price';
import { Drawing } from '../../ui/draw/Drawing';
import { BoxState } from '../../ui/reward/CmnRewBox';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import type { Capsules } from '../theme/links/ThemeMachinesData';
import { ThemeActBase } from '../theme/ThemeActBase';
import { CapsuleToyEffectMgr } from './CapsuleToyEffectMgr';
import { CapsuleToysSkin } from './CapsuleToysSkin';

/**
 * One of these pays for one draw, in the prices shown as well as in the check.
 */
const COIN = 193055;
const RULE = 135;
const SHOP = 131;
/** So many of the big prizes are seen at once. */
const SHOWN = 4;
const IN_CAPSULES = 9;

/** A machine with capsules: once its luck is full, it gives a big prize. */
export class CapsuleToysView extends ThemeActBase<typeof CapsuleToysSkin> {
  static override skin: object = CapsuleToysSkin;
  private machine!: CapsuleToyEffectMgr;
  private draw!: Drawing;

  override onAdded(): void {
    super.onAdded();
    const { ui, _model, _ctrl } = this;
    this.machine = new CapsuleToyEffectMgr(ui.grpMachine);
    this.draw = new Drawing(this, { question: 1423, buttons: [ui.btnOne, ui.btnTen] });
    // Labels, icon and prices don't depend on the info, so they are set once and not in refresh.
    ui.btnOne.label = StringUtils.format(Lang.CAPSULE_DRAW, 1);
    ui.btnTen.label = StringUtils.format(Lang.CAPSULE_DRAW, 10);
    ui.held.icon = PropItemInfo.getSmallIconUrl(COIN);
    ui.cost1.show([price(COIN, 1)]);
    ui.cost10.show([price(COIN, 10)]);
    this.addTouchEvent(ui.btnOne, () => this.drawCapsules(1));
    this.addTouchEvent(ui.btnTen, () => this.drawCapsules(10));
    this.addTouchEvent(ui.held.ui.btnAdd, () => Vopen('ItemGetWayView', COIN));
    this.addTouchEvent(ui.held.ui.imgMoney, () => utilHooks.showItemTipsByNo(COIN));
    this.addTouchEvent(ui.btnHelp, () => this.info && Vopen('CapsuleHelpView', RULE, this.info.reward_rate));
    this.addTouchEvent(ui.btnLog, () => _ctrl.sendCapsuleLogInfo());
    this.addTouchEvent(ui.btnRank, () => Vopen('CapsuleToysRankView'));
    // The model names the view at run time; the cast only gives Vopen a name it knows.
    this.addTouchEvent(ui.btnShop, () => Vopen(_model.getActivityView() as 'ThemeActivityView', SHOP, this.info?.actsub_type));
    this.addTouchEvent(ui.btnLook, () => Vopen('CapsuleLuckRewardView'));
    this.observe(_model.postPlayCapEff, this.playDraw);
    this.observe(_model.postCapsuleLogback, this.showLog);
    this.refreshOn(this.refresh, _model.postCapsuleToyUi, BagModel.ins().postUpdateItem);
    this.sentViewUiMsg();
    // He has left during the last draw.
    this.showRewards();
  }

  override onRemoved(): void {
    super.onRemoved();
    // Also stops the shaking, which loops and would outlive a view closed during a draw.
    this.machine.clearEffect();
  }

  private get info(): Capsules | undefined {
    return this._model.capsToyUiInfo;
  }

  private refresh() {
    const { info, ui } = this;
    // Set before the check, because the coins come from the bag and can be shown without any info.
    ui.held.amount = BagModel.ins().getGoodsNumByNo(COIN);
    if (!info) return;
    const { draw_cnt, lucky_cnt, all_lucky, reward_big, reward_info = [] } = info;
    this.updateTime();
    // The label says how much luck is lacking, the bar how much is there: 185 of 200 gives 15 and
    // 185/200.
    ui.labLuck.text = StringUtils.format(Lang.CAPSULE_LUCK, all_lucky - lucky_cnt);
    Object.assign(ui.barLuck, { max: all_lucky, value: lucky_cnt, text: `${lucky_cnt}/${all_lucky}` });
    ui.list.rows.replaceAll(RewardHelp.allRewardInfo(reward_big).slice(0, SHOWN));
    ui.labCount.text = StringUtils.format(Lang.CAPSULE_DRAWN, draw_cnt);
    // Only the taken state is read from reward_state; the draws made and the goal are handed over
    // for the rest.
    const chests = reward_info.map(({ no, need: at, reward_no: rewId, reward_state }) => (
      { no, at, rewId, isTaken: reward_state === BoxState.TAKEN }));
    ui.chests.show(draw_cnt, chests, ({ no }) => this._ctrl.sendCapsuleTaskReward(no));
  }

  private drawCapsules(count: number) {
    // With one coin a draw, the count is also the cost: 7 coins allow a single draw but not ten.
    if (BagModel.ins().getGoodsNumByNo(COIN) < count) return void Vopen('ItemGetWayView', COIN);
    // The message carries a flag and no number: true for ten, false for one.
    this.draw.ask(() => this._ctrl.sendDoCapsule(count > 1));
  }

  private playDraw() {
    // The capsule's colour is taken from the rewards, so they must not be cleared before the show
    // is over.
    this.draw.show((end) => this.machine.playLotteryEff(this._model.capsuleRewards, end), () => {
      // A show that is cut short may not have reached the machine's own rest, and it would go on
      // shaking.
      this.machine.rest();
      this.showRewards();
      this.sentViewUiMsg();
    });
  }

  private showRewards() {
    const { capsuleRewards } = this._model;
    if (!capsuleRewards.length) return;
    // Taken out of the model first, so that the next entry does not show them a second time.
    this._model.capsuleRewards = [];
    RewardModel.ins().showRewardInfo(capsuleRewards, IN_CAPSULES);
  }

  private showLog() {
    // An empty log opens no window, just a tip.
    if (this._model.capsLogInfo.record_info?.length) Vopen('CapsuleLogView');
    else Toast.popTip(Lang.CAPTCULE_LOG_TIP);
  }
}
