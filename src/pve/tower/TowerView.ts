/*
 * Lets the player pick a tower on a wheel, look through its floors and start a battle for the
 * current one. A pick on the wheel goes out as a request through TowerCtrl, and the floors are
 * drawn later, when TowerModel reports a new list; the window itself keeps no tower data. _isFirst
 * ties the two halves together: it is set when a tower is picked and tells showFloors whether to
 * jump to the floor or move there. Sweeps, the reward button and the notice at the change of day
 * hang on the same model events.
 */
import { Span } from '../../framework/util/timeStyles';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MoneyType } from '../../role/MoneyType';
import { RedPointModel } from '../../role/RedPointModel';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { TaskCtrl } from '../../welfare/task/TaskCtrl';
import { MAIN_TOWER, TowerChildGuideState, TowerConst } from './TowerConst';
import { TowerCtrl } from './TowerCtrl';
import { TowerHelper } from './TowerHelper';
import { TowerModel } from './TowerModel';
import { TowerSkin } from './TowerSkin';

const MUSIC = 13;
const RULES = 4;
const SHOP = 1017;
/**
 * RedPointModel keeps the marks of the sweep and reward buttons under these two numbers; showRed
 * reads both.
 */
const SWEEP_RED = 20202;
const REWARD_RED = 10917;
/** The activity that the reward button belongs to. */
const ACTIVITY = 27;
/** The tutorial that leads here, and the hint for whoever comes later. */
const FIRST_GUIDE = 3201;
const HINT = 3202;
const { BATTLE } = TowerConst.TowerStatus;
/** Where the challenge stands alone, and beside the sweep. */
const ALONE = 272;
const BESIDE = 336;

/** The towers: a wheel to choose one, and its floors. */
export class TowerView extends BaseWin<typeof TowerSkin> {
  static override skin: object = TowerSkin;
  static override readonly funcId = Func.TOWER;
  override bgSoundId = MUSIC;
  override titNameSource = 'img_biaoti_myzd_ysz_png';
  /** The floors of another tower stand there at once. */
  private _isFirst = true;
  /**
   * The effect now playing below the floors, or null once it has ended or been released.
   */
  private door: BaseUIEntity | null = null;

  override initUI(): void {
    super.initUI();
    this.setBtnHelp(RULES);
    const { wheel, floors, grpEffMid, btnRank, btnReward, btnSweep, btnChallenge, btnAdd, shopBtn, txtTips } = this.ui;
    txtTips.text = Lang.TOWER_QUEEN;
    shopBtn.visible = !CommonUtils.IsIosSmallAu;
    createDB({ dbName: 'MYZD_cjtx' }, 360, 739, grpEffMid);
    // The wheel asks isFree before it accepts a tap, so a tap on another gate does nothing while
    // the floors are still moving. The floors report back through chosen, which brings the
    // challenge button in line with the floor that is selected.
    Object.assign(wheel, { chosen: (kind: number) => this.choose(kind), isFree: () => !floors.isTweening });
    Object.assign(floors, { chosen: () => this.showChallenge(), opened: () => this.playDoor('MYZD_guanjiatx') });
    this.addTouchEvent(btnRank, () => Vopen('TowerRankView', TowerModel.ins().getSelectKind()));
    this.addTouchEvent(btnReward, () => void Vmgr.jump2ViewById(Func.TOWER_RANK));
    this.addTouchEvent(shopBtn, () => Vopen('ShopView', SHOP));
    this.addTouchEvent(btnSweep, () => Vopen('MainTowerSweepView'));
    this.addTouchEvent(btnAdd, () => this.buySweep());
    this.addTouchEvent(btnChallenge, () => this.challenge());
    this.showReward();
  }

  override open(): void {
    super.open();
    // Not every tower's configuration needs to name a pass task, so its progress is asked for only
    // where one is found.
    const model = TowerModel.ins(), task = TowerHelper.getTowOpenConfByKind(model.getSelectKind())?.PassTaskType;
    if (task) TaskCtrl.ins().requestTaskInfo(task);
    // The wheel keeps quiet about its very first selection, so no request comes from there when
    // the window opens. With an empty list the floors must be asked for here, or showFloors would
    // have nothing to draw.
    if (!model.towerList.length) TowerCtrl.ins().requestChooseTower(model.getSelectKind());
    this.refreshOn(this.buildWheel, ...model.on('MAIN_REFRESH_MSG'));
    this.refreshOn(this.showFloors, ...model.on('REFRESH_TOWER_LIST'));
    this.refreshOn(this.showSweep, ...model.on('TOWER_SWEEP_BACK', 'REFRESH_TOWER_LIST'));
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
    // Two different events end a round: the main tower reacts to the new day, the others to their
    // own reset message. The selected kind is checked when the event arrives, not when the window
    // opens, so a tower picked in between is judged rightly.
    GameSceneModel.ins().onEv('NEW_DAY', () => model.getSelectKind() === MAIN_TOWER && this.reset(), this);
    model.onEv('OTHER_TOWER_RESERT_BACK', () => model.getSelectKind() !== MAIN_TOWER && this.reset(), this);
    this.observe(FightModel.ins().postRequestFightRecord, (asked) => FightCtrl.ins().onRequestFightRecord(asked, 'TowerView'));
  }

  override close(): void {
    super.close();
    const model = TowerModel.ins();
    // The kind is read from the floors that have arrived, not from the selection. If they belong
    // to another tower, the main one is requested again on leaving; with an empty list nothing is
    // sent.
    if (model.towerList[0] && model.towerList[0].selectKind !== MAIN_TOWER) TowerCtrl.ins().requestTowerMain();
  }

  // The wheel

  private buildWheel() {
    const model = TowerModel.ins(), towers = model.getMainTowList(), { wheel } = this.ui;
    if (!towers.length) return;
    wheel.build(towers, model.getSelectKind());
    // Open side towers, whatever their level. The next line goes on only if at least one of them
    // has no level yet and the side towers are unlocked as a feature.
    const guide = model.childTowerGuideStatus, fresh = towers.filter(({ kind, isOpen }) => kind !== MAIN_TOWER && isOpen === 1);
    if (!fresh.some(({ lv }) => !lv) || !ActivateUtils.checkIsOpen(Func.SUB_TOWERS)) return;
    if (guide === TowerChildGuideState.None) Vopen('TowerChildActivateWin');
    // The guide takes two steps: in state None the window pops up, and in state PopWin a finger
    // points at a gate. With kinds 3 and 5 open, the minimum is 3, so that gate gets the finger
    // and the others have theirs switched off.
    const first = Math.min(...fresh.map(({ kind }) => kind));
    for (const item of wheel.items) item.showFingerDB(guide === TowerChildGuideState.PopWin && item.data.kind === first);
  }

  private choose(kind: number) {
    const { wheel, floors } = this.ui;
    // The old floors belong to the tower just left, so they stay hidden until the next list comes
    // in. The flag makes showFloors jump to the new place instead of travelling there from the old
    // one.
    this._isFirst = true;
    floors.visible = false;
    // Picking a side tower is what the finger asked for: the guide moves on to Click and the
    // fingers go. Choosing the main tower leaves the guide where it is.
    if (kind !== MAIN_TOWER && TowerModel.ins().childTowerGuideStatus === TowerChildGuideState.PopWin) {
      TowerCtrl.ins().setGuide(TowerChildGuideState.Click);
      for (const item of wheel.items) item.showFingerDB(false);
    }
    TowerCtrl.ins().requestChooseTower(kind);
  }

  // The floors

  private showFloors() {
    const { floors } = this.ui, { towerList, currTowerNum } = TowerModel.ins();
    if (!towerList.length) return;
    floors.show(towerList);
    floors.visible = true;
    // The index alone cannot tell whether the player has climbed, since a refreshed list may hold
    // another floor at the same index. So the floor numbers are compared too, and only if both
    // agree is the challenge redrawn directly; the other ways leave that to the chosen callback.
    const target = floors.targetOf(currTowerNum);
    if (this._isFirst) {
      floors.jumpTo(target);
      this.playDoor('MYZD_ruchangguanqiatx');
    } else if (target !== floors.selectIndex || towerList[target]?.TowerNum !== floors.selected?.TowerNum) floors.arriveAt(target);
    else this.showChallenge();
    // Cleared after the branch above has read it, so that later refreshes of the same tower move
    // to the floor rather than jump.
    this._isFirst = false;
    this.guide();
  }

  private guide() {
    const { currTowerNum } = TowerModel.ins();
    // The hint is for the main tower beyond floor 1, and it gives way while the first tutorial is
    // the current one.
    if (TowerModel.ins().getSelectKind() !== MAIN_TOWER || currTowerNum <= 1 || feature('GuideModel')?.currentId === FIRST_GUIDE) return;
    call('GuideCtrl.showGuide', HINT, 'towerGuideLayer2');
  }

  private showChallenge() {
    const { floors, grpTips, btnChallenge, labLimit } = this.ui, floor = floors.selected;
    grpTips.visible = !!floor && floor.TowerNum === Conf.TowerConf.BattleTipsFloor;
    // With no floor selected the status is undefined, which hides the button as well.
    btnChallenge.visible = floor?.Status === BATTLE;
    // A limit does not hide the button but disables it and puts the reason in the label. The label
    // follows the button's visibility, so a floor that is not up for battle shows neither.
    const limit = floor && TowerHelper.getPlayLimitTips(floor.TowerNum, floor.selectKind);
    btnChallenge.enabled = !limit;
    labLimit.visible = btnChallenge.visible && !!limit;
    labLimit.text = limit ?? '';
  }

  private challenge() {
    this.door?.release();
    this.door = null;
    // The floor number comes from the model's progress, the kind from the selected floor. Without
    // a selected floor no battle is opened.
    const { currTowerNum } = TowerModel.ins(), kind = this.ui.floors.selected?.selectKind;
    if (kind) FightCtrl.ins().openTowerFight(currTowerNum, kind);
  }

  private playDoor(dbName: string) {
    // One effect at a time: a running one is released before the next begins. The done callback
    // empties the field, so an effect that has ended is not released again.
    this.door?.release();
    this.door = playOnce(this.ui.grpEffDown, { dbName, done: () => (this.door = null) });
  }

  // Sweeping

  private showSweep() {
    const { labDes, btnSweep, btnAdd, btnChallenge, labLimit } = this.ui, model = TowerModel.ins(), { sweep } = model.getTowerSweep();
    // Sweeping belongs to the main tower and needs progress beyond floor 1. At floor 1, or in a
    // side tower, the three sweep parts vanish and the challenge button goes back to 272 from 336.
    const isThere = model.getSelectKind() === MAIN_TOWER && model.currTowerNum > 1;
    for (const part of [labDes, btnSweep, btnAdd]) part.visible = isThere;
    btnChallenge.x = labLimit.x = isThere ? BESIDE : ALONE;
    // A sweep value of 2 with 5 free ones reads 2/5.
    const count = `${sweep}/${TowerHelper.getSweepFreeNum(MAIN_TOWER)}`;
    labDes.runs = TextFlow(StringUtils.format(Lang.RESET_WEEP_NUM, count, ColorUtil.DARK_COMMON_GREEN));
    this.showRed();
  }

  private showRed() {
    const red = RedPointModel.ins(), { btnSweep, btnReward } = this.ui;
    btnSweep.red = red.getRPByNo(SWEEP_RED);
    btnReward.red = red.getRPByNo(REWARD_RED);
  }

  private buySweep(sweeps = false) {
    const { sweepBuy } = TowerModel.ins().getTowerSweep(), kind = MAIN_TOWER;
    if (sweepBuy <= 0) return Toast.popTip(Lang.SWEEP_COUNT_USE_END);
    // sweepBuy is what may still be bought, whereas the price depends on what has been bought
    // already. With 5 purchases in total and 3 left, the price is looked up for 5 - 3 = 2.
    const needNum = TowerHelper.getSweepBuySpend(kind, TowerHelper.getSweepBuyNum(kind) - sweepBuy);
    const left = StringUtils.format(Lang.STRING_FORMAT2, ColorUtil.NEW_COMMON_GREEN, sweepBuy);
    // The request is sent from the callback of the dialog, so nothing is bought by opening it.
    ConfirmBuyUseMonWin.showBuyView(Lang.TOWERYL_BUY_TIPS2, {
      type: MoneyType.RealYuanBao, needNum, buyLimitDesc: StringUtils.format(Lang.TOWERYL_BUY_TIPS1, left),
    }, () => TowerCtrl.ins().requestTowerSweepBuy(kind, sweeps));
  }

  // What ends

  private showReward() {
    // Where the activity is absent the end falls back to 0, which hides the button. Otherwise the
    // countdown runs in the button's label and hides the button when it is done.
    const { btnReward } = this.ui, end = feature('LimitActivateModel')?.getActTimeByActType(ACTIVITY) ?? 0;
    btnReward.visible = end > 0 && ActivateUtils.checkIsOpen(Func.TOWER_RANK);
    if (!btnReward.visible) return;
    showTimeLeft(btnReward.ui.label, end, { style: Span.TWO_UNITS, done: () => (btnReward.visible = false) });
  }

  /** A new day has begun: these floors are of the last one. */
  private reset() {
    // The window expires from the dialog's callback and not at once, so the player can read why
    // the floors go away.
    ConfirmWin.show({ content: Lang.TOWER_FIVE_TITLE, btnLabels: [Lang.CONFIRM], noRectClose: true, cbFun: () => this.expire() });
  }
}
