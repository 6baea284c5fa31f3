import type { BattleJumpWay } from '../../../build/types/tables';
import { type List, Picture, Tween, type Visual } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import type { ViewClass } from '../../framework/view/View';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Pose } from '../../records/Pose';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { TakeCardInfo } from '../../records/TakeCardInfo';
import { type RewardEntry, RewardHelp } from '../../records/RewardHelp';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { BlueButton } from '../../ui/kit/BlueButton';
import { GoldButton } from '../../ui/kit/GoldButton';
import { GiftBagEffect4List } from '../../ui/reward/GiftBagEffect4List';
import { RewardModel } from '../../ui/reward/RewardModel';
import { FightCtrl } from '../flow/FightCtrl';
import { type FightResult, FightModel } from '../flow/FightModel';
import { matchName } from '../flow/matchName';
import { modeOf } from '../flow/modes';
import { FightConst } from '../sim/FightConst';
import type { StatRow } from '../sim/FightStat';
import { FightType, LimitFightType, WON } from '../sim/fightTypes';
import type { FightView } from '../view/FightView';
import { FightResultSkin } from './FightResultSkin';
import { mayLeave } from './leave';
import { isNewHero, presentHeroes } from './newHeroes';
import type { RewardPart } from './ResultRewards';
import { shine } from './shine';

const COUNT = 60;
const FRAME = FightConst.FRAME_INTERVAL;
/** Its bars hide: it fills the screen. */
const NO_BARS = 48;

/** How long the experience runs: within a level, and through a whole one. */
const EXP_MS = 1500;
const LEVEL_MS = 2000;
const SHARE_FIGHT = 2;
/** How a beaten hero lies there. */
const BEATEN = 'death';

/** After these the tutorial may go on: the rewards are seen first. */
const GUIDED: readonly number[] = [FightType.CAMPAIGN, FightType.DRAMA];

const Sound = { WON: 5, LOST: 6 } as const;
const Voice = { WON: 3, LOST: 4 } as const;

/**
 * The large window over a battle that has ended. The windows of modes derive from it: they say what counts as won
 * (`initIsWin`), what the middle shows (`$getRewardSkinName`), and add lines and buttons in `doInitUI`.
 */
export class BaseFightResult extends BaseEuiView<typeof FightResultSkin> {
  static override skin: object = FightResultSkin;
  static override readonly keepUnderVisible: boolean = true;
  static override readonly navMask: number = NO_BARS;

  fightType = 0;
  fightResult: FightResult | undefined;
  isWin = false;
  /** The seconds until it closes. */
  timeCount = COUNT;
  /** Do the battles go on behind when the player leaves for another screen? */
  cutOutFightOnStrengBtn = true;
  /** Does the battle close with it? */
  closeFight = true;
  /** The side on which the player fought. */
  protected ownTeam: 'teamA' | 'teamB' = 'teamA';
  /** The player's level. */
  grade = 0;
  /** The rewards as they are shown. */
  rewardList: PropItemInfo[] = [];
  protected _fightView: FightView | null = null;
  private effect4List!: GiftBagEffect4List;
  private onceDbEnd: ((reward: PropItemInfo) => void) | undefined;
  /** The buttons of the mode. */
  private readonly added: GoldButton[] = [];

  override initUI(): void {
    super.initUI();
    const { rcBg, okBtn, btnAgain, strengBtn, btnData, rewardGroup } = this.ui;
    const list = rewardGroup.ui.listAward as List<PropItemInfo>;
    this.addTouchEvent(rcBg, () => this.onClose());
    this.addTouchEvent(okBtn, () => this.onConfirm());
    this.addTouchEvent(btnAgain, () => this.onAgain());
    this.addTouchEvent(strengBtn, () => this.becomeStrongBtn());
    this.addTouchEvent(btnData, () => this.onData());
    // A way to become stronger leads there.
    this.addTouchList(list, () => rewardGroup.state === 'ways' && this.closeSelf());
    this.addTouchEvent(this, this.tapped);
    this.effect4List = new GiftBagEffect4List(list, (one) => this.onceDbEnd?.(one), () => this.dbEnd());
  }

  override open(view: FightView, ..._more: any[]): void {
    super.open();
    const before = this._fightView, timers = TimerMgr.ins();
    if (before && before !== view) Vclose(before);
    timers.removeAll(this);
    this._fightView = view;
    // What lies around the field has done its work.
    view._uiContainer.visible = false;
    this.fightType = view.getFightType();
    this.fightResult = view.fightResult ?? FightModel.ins().getFightResult(this.fightType);
    this.isWin = this.initIsWin();
    this.state = this.isWin ? 'win' : 'lose';
    this.ui.rewardGroup.state = this.$getRewardSkinName();
    this.timeCount = COUNT;
    this.closeFight = true;
    // Who still taps for the battle does not mean this window.
    this.childrenTouchable = false;
    this.dropAdded();
    this.hideParts();
    timers.doTimer(SECOND, 0, this.timeFun, this);
    timers.setDelayFrame(1, this.doInitUI, this, []);
  }

  // What modes change

  protected initIsWin(): boolean {
    return this.fightResult?.result === WON;
  }

  /** What the middle of the window shows. */
  protected $getRewardSkinName(): RewardPart {
    const { isWin, rewards } = this;
    if (rewards.length) return isWin ? 'rewards' : 'lines';
    return isWin ? 'lines' : 'ways';
  }

  /** Fills the window, a frame after it has opened. */
  protected doInitUI(): void {
    const { fightType, isWin, ui } = this, { okBtn, strengBtn, btnAgain, btnData, lblFightName, resultViewLabel, rewardGroup } = ui;
    const name = matchName(fightType);
    okBtn.label = Lang.CONFIRM;
    strengBtn.label = Lang.STRONGER_HELPER;
    resultViewLabel.text = '';
    lblFightName.runs = TextFlow(name ? StringUtils.format(Lang.FIGHT_NAME, name) : '');
    rewardGroup.ui.labFailTips.text = Lang.BASERESUL_FAIL_TIPS;
    DisplayUtils.setVisibleAndLayout(strengBtn, !CommonUtils.IsIosSmallAu);
    DisplayUtils.setVisibleAndLayout(btnAgain, !isWin && LimitFightType.includes(fightType));
    btnData.visible = this._fightView?.constructor.name !== 'RechargeFightView';
    modeOf(fightType).onResult?.(this, this._fightView);
    if (isWin && GUIDED.includes(fightType)) Vclose('ArraySystemListPanel');
    this.addEUIEvent(Vmgr, 'close', ({ data }) => this.cardClosed(data as ViewClass));
    this.showLevel();
    this.present();
  }

  /** Moves everything in. */
  protected playEffect(): void {
    const { isWin, ui: { mid, imgWin0, down, imgBand, lblFightName, btnData } } = this, name = isWin ? 'shengli' : 'shibai';
    this.childrenTouchable = !(isWin && GUIDED.includes(this.fightType) && this.rewards.length);
    Tween.of(mid).set({ x: -220, midY: 125, scale: 1.2 }).to({ x: 0, midY: 45, scale: 1, alpha: 1 }, 16 * FRAME, 'sineOut');
    Tween.of(imgWin0).set({ y: 96 }).to({ y: 136, alpha: 1 }, 12 * FRAME, 'backOut');
    Tween.of(down).to({ y: 0, alpha: 1 }, 20 * FRAME, 'sineOut');
    for (const part of [lblFightName, btnData]) Tween.of(part).wait(12 * FRAME).to({ alpha: 1 }, 12 * FRAME);
    shine(mid, `${name}_2`, 360, 675);
    shine(imgWin0, `${name}_3`, imgWin0.width / 2, imgWin0.height / 2);
    shine(down, 'dibanwenli', 360, imgBand.y + imgBand.height, 1);
    this.initRewardList();
  }

  protected initRewardList(): void {
    const { rewards, isWin, ui: { rewardGroup } } = this;
    if (rewards.length) this.effectRewardList(rewards);
    else if (!isWin) rewardGroup.showWays(FightModel.ins().getBattleJump());
    else {
      rewardGroup.makeRoom(0);
      // Where its mode says nothing either, the player would ask himself.
      if (!rewardGroup.ui.lines.count) this.addLine(Lang.FIGHT_NO_REWARD);
    }
  }

  /** Lets rewards land one after another. `onOne` hears of each, as `showNewHero`. */
  protected effectRewardList(entries: readonly RewardEntry[], onOne?: (reward: PropItemInfo) => void): void {
    const order = RewardModel.ins();
    this.rewardList = RewardHelp.allRewardInfo(entries).sort((a, b) => order.sortFReward(a, b));
    this.onceDbEnd = onOne;
    this.ui.rewardGroup.makeRoom(this.rewardList.length);
    this.effect4List.updateSource(this.rewardList);
  }

  /** Presents a hero who has just joined; the other rewards wait for it. */
  protected showNewHero(reward: PropItemInfo): void {
    if (!isNewHero(reward)) return;
    this.effect4List.running = false;
    SoundMgr.ins().stopHeroEffect();
    Vopen('HeroCardView', TakeCardInfo.ofReward(reward), true);
  }

  /** All rewards have landed. */
  protected dbEnd(): void {
    this.childrenTouchable = true;
    if (!GUIDED.includes(this.fightType)) return;
    const step = call('GuideConfigsHelp.nextBattle')?.[feature('BattleModel')?.lastLevelId ?? 0];
    if (step) call('GuideCtrl.trigger', this.constructor.name, step);
  }

  /** The way on from a victory. */
  protected onFightContinue(): void {
    this.closeSelf();
  }

  /** The next battle begins in the same window, with the same heroes. */
  fightOn(): void {
    this.closeFight = false;
    this.closeSelf();
    FightCtrl.ins().nextFight(this.fightType);
  }

  protected onBackView(): void {
    this.closeSelf();
  }

  // What modes add

  /** A button on the right of the others. It is the one that the player is here for: they turn blue. */
  addBottomButton(label: string, handler: () => void): GoldButton {
    const { downBtn, okBtn } = this.ui;
    okBtn.skin = BlueButton.skin;
    return downBtn.add(this.makeButton(label, handler));
  }

  private makeButton(label: string, handler: () => void) {
    const button = Object.assign(new GoldButton(), { label, width: this.ui.okBtn.width });
    this.addTouchEvent(button, () => handler.call(this));
    this.added.push(button);
    return button;
  }

  /** Another battle has ended while the result of the last one shows: what its mode had added goes. */
  private dropAdded() {
    const { rewardGroup, okBtn } = this.ui;
    rewardGroup.clearLines();
    okBtn.skin = GoldButton.skin;
    for (const button of this.added.splice(0)) button.removeSelf();
  }

  protected showFightContinueBtn(): GoldButton {
    return this.addBottomButton(Lang.NEXT_LEVEL, () => this.leave(this.onFightContinue));
  }

  protected showBackViewBtn(): GoldButton {
    return this.addBottomButton(Lang.BACK_FUNC, () => this.leave(this.onBackView));
  }

  showShareBtn(): GoldButton {
    const button = this.makeButton(Lang.SHARE_REPORT, this.onShare);
    button.skin = BlueButton.skin;
    return this.ui.downBtn.add(button, 0);
  }

  /** A line above the rewards: styled words, or a part that the mode has made. */
  addLine(line: string | Visual): void {
    this.ui.rewardGroup.addLine(line);
  }

  /** The rewards of this victory were given before. */
  protected showReward1stTips(): void {
    this.addLine(Object.assign(new Picture(), { source: 'img_js_tgjlylq_ysz_png' }));
    this.addLine(Lang.JINGJIE_TB_RESUL_WIN_1ST_TIPS);
  }

  protected showAddScoreLabel(score: number | string): void {
    this.addLine(StringUtils.format(Lang.HURT_COLOR, Lang.ABYSS_SCORE_ADD, score));
  }

  // What the player does

  /** May the player leave for another screen? Where not, this closes. */
  checkIsDV(): boolean {
    const may = mayLeave(this.cutOutFightOnStrengBtn, 'RechargeFightView', 'DialogFightView');
    if (!may) this.closeSelf();
    return may;
  }

  protected onConfirm(): void {
    this.onClose();
  }

  protected onAgain(): void {
    FightCtrl.ins().restartFight(this.fightType);
    this.closeSelf();
  }

  protected becomeStrongBtn(): void {
    this.closeSelf();
    void Vmgr.openNamed('BecomeStrongerWin');
  }

  protected onShare(): void {
    call('ShareHelper.open', { shareType: SHARE_FIGHT, shareData: this.fightResult?.fid ?? '', fightType: this.fightType });
  }

  /** Who has done how much. */
  protected onData(): void {
    const view = this._fightView, fid = this.fightResult?.fid;
    const records = view?.getUpLoadRecord() ?? [];
    if (records.length > 1) Vopen('StatisticsQueueResult', records);
    else if (records[0]) Vopen('StatisticsResult', records[0]);
    else if (fid) FightCtrl.ins().requestFightRecord(fid);
  }

  /** The player has seen it. What waits behind it comes now. */
  protected onClose(): void {
    const { isWin, rewardList, fightType, ui: { rewardGroup } } = this;
    const ways = rewardGroup.state === 'ways' ? rewardGroup.ui.listAward.rows.items as unknown as BattleJumpWay[] : [];
    this.closeSelf();
    if (isWin) presentHeroes(rewardList);
    else if (fightType === FightType.CAMPAIGN && Vmgr.isTop('BattleView') && ways.some(({ condition }) => condition === 'grade')) {
      call('GuideCtrl.battleEndUpgradeGuide');
    }
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    const { _fightView: view, fightType, isWin } = this;
    this.effect4List?.stop();
    TimerMgr.ins().removeAll(this);
    if (isWin && view) call('GuideCtrl.ignoreCurViewStep', this.constructor.name);
    modeOf(fightType).after?.(isWin, view);
    this._fightView = null;
    if (!view) return;
    view._uiContainer.visible = true;
    if (this.closeFight) Vclose(view);
  }

  // How it comes

  private get rewards(): readonly RewardEntry[] {
    return this.fightResult?.['rinfo'] ?? [];
  }

  private hideParts() {
    const { mid, imgWin0, down, lblFightName, btnData } = this.ui;
    for (const part of [mid, imgWin0, down, lblFightName, btnData]) {
      Tween.stop(part);
      part.alpha = 0;
    }
    down.y = 80;
  }

  /** Who has done most stands in the middle, and says something. A battle behind other screens ends quietly. */
  private present() {
    const { _fightView: view, isWin, ui: { board, grpPaint, plate } } = this;
    const rows = view?.battle.stat.getList(this.ownTeam) ?? [], hero = bestOf(rows);
    if (hero) grpPaint.show(hero.HeroNo, hero.FashionNo, Pose.CARD);
    // Who has lost does not beam.
    if (!isWin) for (const part of grpPaint.dbBody) part.play(BEATEN);
    const all = rows.reduce((sum, { OutPut }) => sum + OutPut, 0);
    plate.visible = !!hero && all > 0;
    if (plate.visible) plate.text = `输出第一　${Math.round((100 * hero!.OutPut) / all)}%`;
    if (!view || view.isCutOut) return this.playEffect();
    const sounds = SoundMgr.ins();
    TimerMgr.ins().setDelayFrame(2, () => sounds.playSoundById(isWin ? Sound.WON : Sound.LOST), this, []);
    playOnce(board, {
      dbName: isWin ? 'shengli_1' : 'shibai_1', x: board.width / 2, y: board.height / 2, endsByTouch: true,
      done: () => {
        if (hero) sounds.playCViewSound(isWin ? Voice.WON : Voice.LOST, hero.HeroNo, hero.FashionNo, this);
        this.playEffect();
      },
    });
  }

  private showLevel() {
    const { lv, progress } = this.ui.rewardGroup.ui, role = RoleModel.ins(), { exp, maxExp } = FightModel.ins();
    this.grade = Number(role.getAttrValue(RoleAttr.Grade));
    lv.text = StringUtils.format(Lang.HERO_GRADE, this.grade);
    progress.setCurValue(exp, maxExp);
    void this.refreshExp();
  }

  /** Runs from the experience before the battle to that of now, once through the bar for each level. */
  protected async refreshExp(): Promise<void> {
    const { progress } = this.ui.rewardGroup.ui, model = FightModel.ins(), role = RoleModel.ins();
    const exp = Number(role.getAttrValue(RoleAttr.Exp)), max = Number(role.getAttrValue(RoleAttr.ExpMax));
    if (!max) return progress.setFull();
    if (this.grade <= model.grade) return progress.setvalue(exp, max, EXP_MS);
    while (model.grade < this.grade) {
      const need = Conf.RoleUpGradeData[model.grade]?.Exp;
      if (!need) return progress.setFull();
      await progress.setvalue(need, need);
      model.grade++;
      progress.setCurValue(0, Conf.RoleUpGradeData[model.grade]?.Exp ?? max);
    }
    return progress.setvalue(exp, max, (LEVEL_MS * exp) / max);
  }

  private timeFun(elapsed: number) {
    this.ui.resultViewLabel.text = StringUtils.format(Lang.BASERESULTTIME, this.timeCount);
    this.timeCount -= Math.round(elapsed / SECOND);
    if (this.timeCount < 0) this.onClose();
  }

  /** While nothing else can be touched, a tap lets all rewards land at once. */
  private tapped() {
    if (!this.childrenTouchable && this.effect4List.isPlaying) this.effect4List.finish();
  }

  private leave(then: () => void) {
    if (this.checkIsDV()) then.call(this);
  }

  /** The card of a new hero is closed: the other rewards follow. */
  private cardClosed({ name }: ViewClass) {
    if (name !== 'HeroCardView' || this.effect4List.running) return;
    this.effect4List.running = true;
    this.effect4List.runNextEffect();
  }
}

/** The first of those who have dealt most damage. */
const bestOf = (rows: readonly StatRow[]): StatRow | undefined =>
  rows.reduce<StatRow | undefined>((best, row) => (best && best.OutPut >= row.OutPut ? best : row), undefined);
