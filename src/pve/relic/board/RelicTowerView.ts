/*
 * Runs the main window of the relic tower: it asks the server for the board, shows what the models
 * hold, and turns taps into requests or other windows. Taps rarely change the display directly;
 * the answer changes a model, whose news calls the matching show method. Walking is left to the
 * map view, which shares isRun with this window through RelicModel. Line-ups are fetched through
 * FightCtrl, and their screen opens when the answer comes after a tap on a button.
 */
import type { elfformation } from '../../../../build/types/messages';
import { InBattleWin } from '../../../battle/curtain/InBattleWin';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { FightModel } from '../../../battle/flow/FightModel';
import { ATTACK } from '../../../battle/sim/fightTypes';
import { Span } from '../../../framework/util/timeStyles';
import { ArraySystemHelper } from '../../../hero/formation/ArraySystemHelper';
import { frames, Tween, type Visual } from '../../../engine';
import { createDB } from '../../../framework/anim/createDB';
import { playOnce } from '../../../framework/anim/playOnce';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { call, feature } from '../../../framework/event/features';
import { onSetback } from '../../../framework/net/setback';
import { AppVars } from '../../../framework/util/AppVars';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { PathUtil } from '../../../framework/util/PathUtil';
import { showTimeLeft } from '../../../framework/util/showTimeLeft';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { tellFailure } from '../../../framework/view/loadResource';
import { viewCode } from '../../../framework/view/ViewCode';
import { Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { HeroModel } from '../../../hero/HeroModel';
import { RedPointModel } from '../../../role/RedPointModel';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';
import { RelicTowerViewSkin } from './RelicTowerSkin';

const MUSIC = 24;
const SHOP = 1021;
/**
 * Numbers under which the server reports red points; initUI ties each one to its button.
 */
const RedTip = { BOX: 22601, TARGETS: 22602, EVENTS: 22603, BOSS: 22608 } as const;
/** The line-ups of the board: for trials and guards, and against other players. */
const TRIALS = [50, 51, 52];
const RIVALS = [43, 44, 45];
const TAKEN = 2;
const GUIDE = 7102;
const GUIDE_MS = 200;
/** 10 degrees in 50 ms. */
const TURN_MS = 1800;
const BLESSING = { dbName: 'shengxuzhidianshalou', aniName: 'effect3', x: 0, y: 10 };

/** The relic tower: a board with a hero, four step cards, and all that belongs to them. */
export class RelicTowerView extends BaseWin<typeof RelicTowerViewSkin> {
  static override skin: object = RelicTowerViewSkin;
  override bgSoundId = MUSIC;
  /** A line-up button has asked for line-ups: their screen opens when they are there. */
  private isOpenArray = false;
  /**
   * The pending wait for the guide, kept so that it can be started anew or cancelled on closing.
   */
  private guideTimer = 0;
  private hasSeenGuide = false;

  private get guideKey() {
    // The user is part of the key, so each account on a device is shown the guide for itself.
    return `${AppVars.user}RelicTower_Auto`;
  }

  override initUI(): void {
    super.initUI();
    const { ui } = this, model = RelicModel.ins(), ctrl = RelicCtrl.ins(), { baseCnf } = RelicHelp;
    model.setTrigger();
    // The model outlives the window. A walk left unfinished would otherwise keep placeHero and
    // updateView from putting the hero on his cell.
    Object.assign(model, { start_move_degree: undefined, isRun: false });
    this.setBtnHelp(baseCnf.HelpIdTower);
    createDB({ dbName: 'yun_sxzd' }, 0, 0, ui.grpCloud);
    // Each button with what its tap does. The automatic mode waits until the hero is there, and
    // the two checks ask the server for the opposite of the state it last sent.
    const opens: readonly (readonly [Visual, () => unknown])[] = [
      [ui.boxGp, () => Vopen('RelicDegreeRewardsView')], [ui.imgBuffCnt, () => Vopen('RelicBuffCntDescView')],
      [ui.btnRank, () => Vopen('RelicTowerRankView')], [ui.btnEvent, () => Vopen('RelicEventRecordsView')],
      [ui.btnShop, () => Vopen('OreShopView', SHOP)], [ui.btnAutoSetting, () => Vopen('RelicAutoSettingWin')],
      [ui.btnBoss, () => Vopen('RelicTowerBossFinalView')], [ui.btnExWeapons, () => Vopen('RelicTowerExRecomView')],
      [ui.itemGp, () => Vopen('MagicWareBattleAdjustView', 52, 1, true)],
      [ui.btnArrayImg, () => this.askArray(TRIALS)], [ui.btnArrayQi, () => this.askArray(RIVALS)],
      [ui.btnAutoState, () => ui.mapView.heroDB && ctrl.sendSetMotionState(!model.isMotionAuto)],
      [ui.cbxShowStep, () => ctrl.sendSetShowStep(model.uiInfo?.is_show ? 0 : 1)],
      [ui.cbxSkip, () => ctrl.sendSetSkip(model.uiInfo?.is_skip ? 0 : 1)],
    ];
    for (const [button, open] of opens) this.addTouchEvent(button, () => void open());
    const red: readonly (readonly [Visual, number])[] = [
      [ui.comHook, RedTip.BOX], [ui.boxGp, RedTip.TARGETS], [ui.btnEvent, RedTip.EVENTS], [ui.btnBoss, RedTip.BOSS],
    ];
    for (const [button, no] of red) this.observeServerRedPoint(button, no);
  }

  protected override addEvents(): void {
    super.addEvents();
    const model = RelicModel.ins(), { mapView, comStepCards, labBuff, grpBuffEff } = this.ui, fight = FightModel.ins();
    // Full board news may bring another area, so the map gets the chance to rebuild; the update
    // below refreshes just the cells that stand.
    this.observe(model.postUiInfo, () => {
      mapView.initView();
      this.refreshInfo();
      this.countDown();
    });
    this.observe(model.postMapUpdate, () => {
      mapView.updateView();
      this.refreshInfo();
    });
    for (const news of [model.postUseStep, model.postStepCardEffEnd]) this.observe(news, this.showSteps);
    for (const news of [model.postSetShowStep, model.postSetSkip]) this.observe(news, this.showChecks);
    // After a setback the checks go back to what the model holds, whatever the tap has made them
    // show.
    onSetback(this.showChecks, this);
    this.observe(model.postTowerTargetRewards, this.refreshInfo);
    // The label gets its number when the effect has played to its end.
    this.observe(model.postBuffGetEff, ({ oldbuffCnt }: { oldbuffCnt: number }) => {
      playOnce(grpBuffEff, { ...BLESSING, done: () => (labBuff.text = `${oldbuffCnt}`) });
    });
    for (const news of [model.postSetMotionState, model.postShowNextStepClient]) this.observe(news, this.showMotion);
    this.observe(model.postHookUi, this.countDown);
    for (const news of [model.relicTowerExUpdate, RedPointModel.ins().postServerRPUpdate]) this.observe(news, this.showRed);
    // An empty list means that a new set of cards has begun.
    this.observe(model.postSeTapUpdate, (used: readonly number[]) => !used.length && comStepCards.updateEff());
    const spirits = ['SpiritTreeModel.postChangeBattle', 'SpiritTreeModel.postUsePreset'] as const;
    for (const news of spirits) this.observe(news, this.keepSpirits);
    fight.onEv('ARRAYDATAEVENT', this.arraysCame, this);
    this.refreshOn(this.showArrayRed, ...fight.on('ARRAYDATAEVENT', 'ARRAY_SUCCESS_EVENT'), ...spirits);
    // The guide needs this window on top, and any window that opens or closes may change that.
    for (const news of ['open', 'close'] as const) this.addEUIEvent(Vmgr, news, this.waitForGuide);
  }

  override open(): void {
    super.open();
    const ctrl = RelicCtrl.ins(), fight = FightCtrl.ins();
    ctrl.sendMapInfo();
    ctrl.sendGetMotionList();
    ctrl.sendTowerTargetRewards();
    // Shows the mode from what the model knows already, without waiting for the answers.
    this.showMotion();
    // Both sets are fetched for the red points on the line-up buttons. isOpenArray is false here,
    // so the answers open no screen.
    for (const types of [TRIALS, RIVALS]) fight.arrayGetMoreFormation(types, ATTACK, types[0]);
  }

  override close(): void {
    super.close();
    // The hero must not walk on by himself once the player has left.
    RelicCtrl.ins().sendSetMotionState(false);
    frames.cancel(this.guideTimer);
  }

  // The board

  private refreshInfo() {
    const { uiInfo, towerTargetReward } = RelicModel.ins(), { ui } = this;
    // News can come before the board does; without it there is nothing to show.
    if (!uiInfo) return;
    const { init_degree, hard_no, in_degree, get_degree, buff_cnt } = uiInfo;
    const [first, last] = RelicHelp.getAreaDegreeLimitsByScore(init_degree), targets = towerTargetReward?.reward_info ?? [];
    // ui2/bg/relic_tower{1..3}.jpg
    ui.imgBg.source = `ui2/bg/relic_tower${RelicHelp.parseScore2Arena(init_degree)}.jpg`;
    ui.comHook.updateView();
    this.showSteps();
    this.showChecks();
    this.showRed();
    this.showMotion();
    this.showMagic();
    ui.labDegree.text = StringUtils.format(Lang.RELIC_TOWER_TXT_DEGRESS, first, last, RelicHelp.getHardCnf(hard_no)?.Showlevel);
    // The first target not yet taken counts. When all are taken the last one stays on show, and an
    // empty list gives undefined.
    const target = targets.find(({ reward_state }) => reward_state !== TAKEN) ?? targets.at(-1);
    // Both numbers count from the area's first degree. With first 21, a target of 15 and 12
    // degrees gained, the label says 33 of 36, in red. Without a target the goal is first itself.
    const goal = first + ((target && Conf.JetThroneTarget[hard_no]?.[target.no]?.DegreeCnt) ?? 0), reached = first + get_degree;
    const colour = reached >= goal ? ColorUtil.DARK_COMMON_GREEN : ColorUtil.DARK_COMMON_RED;
    ui.labAssess.runs = TextFlow(StringUtils.format(Lang.RELIC_TOWER_TXT_ASSESS, reached, goal, colour));
    // The boss button needs both: the hero on the last cell, and nothing live there any more.
    this.setbtnGrp(ui.btnBoss, in_degree === last && !RelicModel.ins().isEleLive(last));
    ui.labBuff.text = `${buff_cnt}`;
  }

  private showSteps() {
    // Without board info left_cnt counts as 0, so the label shows the full number. With 100 cards
    // at the start and a left_cnt of 30 it shows 70.
    const { labStepCount, comStepCards } = this.ui, { InitCardCnt } = RelicHelp.baseCnf, { left_cnt = 0 } = RelicModel.ins().uiInfo ?? {};
    labStepCount.runs = TextFlow(StringUtils.format(Lang.RELIC_TOWER_STEPCNTS, InitCardCnt - left_cnt, InitCardCnt));
    comStepCards.updateView();
    comStepCards.visible = true;
  }

  private showChecks() {
    const model = RelicModel.ins(), { cbxShowStep, cbxSkip, grpSkip } = this.ui;
    cbxShowStep.selected = !!model.uiInfo?.is_show;
    cbxSkip.selected = !!model.uiInfo?.is_skip;
    grpSkip.visible = model.canShowSkip();
  }

  private countDown() {
    const { left_time } = RelicModel.ins().uiInfo ?? {};
    // A time of 0 or none leaves the label untouched.
    if (left_time) showTimeLeft(this.ui.labGetTimer, left_time, { words: Lang.RELIC_TOWER_TIMER, style: Span.NEAREST_HOUR_OR_CLOCK });
  }

  private showMagic() {
    const { itemGp, imgMagic } = this.ui, isOpen = ActivateUtils.checkIsOpen(Func.MAGIC_WARES);
    // Falsy when the function is closed, the feature is not there or it knows no such ware; the
    // button is hidden in each case.
    const ware = isOpen && feature<any>('MagicModel')?.getMagicInfoById?.(RelicHelp.getMagicRecomCnf()[0]);
    this.setbtnGrp(itemGp, !!ware);
    if (ware) imgMagic.source = PathUtil.getIconPath(ware.ItemNo);
  }

  /** Buttons that are not always there stand in a column. */
  private setbtnGrp(button: Visual, isShown: boolean) {
    const { btnGp, grpUp } = this.ui;
    button.visible = isShown;
    // A button changes its group only when it is in the wrong one, so repeated refreshes do not
    // shuffle the order of the row.
    if (isShown !== (button.parent === btnGp)) (isShown ? btnGp : grpUp).add(button);
  }

  // The hero goes on by himself

  private showMotion() {
    const model = RelicModel.ins(), { btnAutoState, autoLabel, btnAutoSetting, imgAuto } = this.ui;
    const isOpen = model.isMotionOpen(), isOn = model.isMotionAuto;
    btnAutoState.visible = autoLabel.visible = isOpen;
    btnAutoState.greyed = !isOn;
    autoLabel.text = isOn ? Lang.FIGHT_AUTO : Lang.FIGHT_MANUAL;
    this.setbtnGrp(btnAutoSetting, isOpen);
    // A turn already running is left alone: this method is called on many kinds of news, and
    // starting anew would make the picture jump back to 0.
    if (!isOn) Tween.stop(imgAuto);
    else if (!Tween.moves(imgAuto)) Tween.of(imgAuto, { loop: true }).set({ rotation: 0 }).to({ rotation: 360 }, TURN_MS);
    this.waitForGuide();
  }

  /** The player is shown once that the hero can go on by himself. */
  private waitForGuide() {
    if (this.hasSeenGuide) return;
    // Each call starts the wait afresh, so the guide comes once things have been quiet for
    // GUIDE_MS.
    frames.cancel(this.guideTimer);
    this.guideTimer = frames.after(GUIDE_MS, () => {
      // If the window is covered or a battle is on, this attempt is dropped; the next window news
      // or showMotion starts another.
      if (!this.stage || !Vmgr.isTop(RelicTowerView) || InBattleWin.ins()) return;
      // Reads the saved mark. Once it is set, waitForGuide returns at once for as long as this
      // window lives.
      this.hasSeenGuide = CommonUtils.getCheckBState(this.guideKey);
      if (!this.hasSeenGuide && this.ui.btnAutoState.visible) call('GuideCtrl.showGuide', GUIDE, this.guideKey);
    });
  }

  // Line-ups

  private askArray(types: readonly number[]) {
    // The hero stops going on by himself while the player changes line-ups.
    RelicCtrl.ins().sendSetMotionState(false);
    this.isOpenArray = true;
    FightCtrl.ins().arrayGetMoreFormation(types, ATTACK, types[0]);
  }

  private arraysCame(types: readonly number[]) {
    // The same event answers the requests from open() and from elsewhere, which must not open a
    // screen.
    if (!this.isOpenArray) return;
    // Dropped before loading starts, so a second answer in the meantime does not open the screen
    // twice.
    this.isOpenArray = false;
    const screen = types.includes(TRIALS[0]!) ? 'RelicTowerImgArrayView' : 'RelicTowerArrayView';
    // The screen's code is loaded first. A failed load is told to the player by tellFailure; a
    // load that yields false ends quietly.
    void viewCode.load(screen).then((isThere) => isThere && call(`${screen}.showArrayView`), tellFailure);
  }

  /** Spirits were changed elsewhere: the line-ups here have them too. */
  private keepSpirits({ battleType, formations = [] }: Partial<elfformation.S2s_change_battle> = {}) {
    const model = FightModel.ins();
    // A formation's own type goes first, then that of the whole message, then 0.
    for (const { battleType: type = battleType ?? 0, forms = [] } of formations) {
      const saved = model.findArrayData(type), spirits = forms.map(({ id, pos }) => ({ itemNo: 0, pos, id: `${id}` }));
      // Line-ups not loaded yet are skipped. For the others just the spirits change; heroes,
      // assist and the rest are handed back as they were.
      if (saved) model.setArrayFormationData(type, saved.owarlist, saved.assist, spirits, saved.otrees_grade, saved.hidden);
    }
  }

  // Red points

  private showArrayRed() {
    // One incomplete line-up out of the three is enough for the point.
    this.setRed(this.ui.btnArrayImg, TRIALS.some(lacksSomebody));
    this.setRed(this.ui.btnArrayQi, RIVALS.some(lacksSomebody));
  }

  private showRed() {
    this.setRed(this.ui.btnExWeapons, canLend());
  }

  private setRed(button: { readonly ui: { readonly imgRed: Visual } }, isOn: boolean) {
    button.ui.imgRed.visible = isOn;
  }
}

/** Has the player spirits or heroes for this line-up that are not in it? */
function lacksSomebody(type: number): boolean {
  // Missing spirits count only if the player owns some, whereas free hero places always count: 4
  // heroes with a limit of 5 give true.
  const limit = RelicHelp.getLineupSize(type), { oelflist, owarlist } = ArraySystemHelper.getArrayDisplayData(type, ATTACK, limit);
  return (!oelflist?.length && !!call('SpiritTreeModel.getSpirilData')?.length) || owarlist.length < limit;
}

/** Is somebody there for the first free slot of the lent weapons? */
function canLend(): boolean {
  const { uiInfo, towerExDic, towerExList } = RelicModel.ins();
  // towerExDic counts from 1, so the slot at index 0 is looked up as 1. A slot is free when its
  // degree is reached and nothing is entered for it.
  const slot = uiInfo && RelicHelp.getExWeapoCnf().find(({ Degree }, i) => Degree <= uiInfo.in_degree && !towerExDic[i + 1]);
  if (!slot) return false;
  return HeroModel.ins().getHeroListByCampAndCareer(0).some(({ Id, HeroNo, Rare }) => {
    // A function, so that the list is searched only for heroes rare enough; the exclusive weapon
    // is asked for last of all.
    const isLent = () => towerExList.some(({ hero_id }) => hero_id === Id);
    return Rare >= slot.Rare && !isLent() && !!call('ExclusiveEquipHelper.getExclusive', HeroNo, Id);
  });
}
