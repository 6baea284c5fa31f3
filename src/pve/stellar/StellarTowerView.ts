/*
 * Shows the tower's floors and the next boss, starts ordinary or quick fights, and flies through
 * the trees after a win. open asks the server for the state, and the answer runs refresh, which
 * draws the floors, the countdown and, unless a win is still to be shown, the boss panel. After a
 * win control goes through passed, leave, flyOn and arrive, with tweens and a timer between them.
 * The model's curBossIdx says which boss is drawn and fought; curPass holds the floor still on
 * screen while curLayer may already be further.
 */
import { Tween } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightConst } from '../../battle/sim/FightConst';
import { bossSkills } from '../../battle/sim/rows/bossSkills';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { onSetback } from '../../framework/net/setback';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Span } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointCtrl } from '../../role/RedPointCtrl';
import type { FinalBoss } from './StellarTowerBossHead';
import { StellarTowerCtrl } from './StellarTowerCtrl';
import { StellarTowerEvent } from './StellarTowerEvent';
import { StellarTowerModel } from './StellarTowerModel';
import { StellarTowerSkin } from './StellarTowerSkin';
import { endFlight, fly, holdFlight, resumeFlight } from './treeFlight';

const FIGHT = 126;
const RULES = 237;
const FINAL_RED = 24903;
const TREASURES = 2;
const ROW = 74;
const SKILLS = 3;
const FIGURE = 0.9;
const BURST = { dbName: 'lingzhubaodian', y: -90, scale: 1.2 } as const;
const FADE = 200;
/**
 * Half of a flight: the trees that come nearer take 1980 ms, twelve steps of 165, and 990 is six
 * of them. A flight that is to be held stops there.
 */
const APPEARS = 990;
const TIME_COLOUR = '0x25d84b';

/** The stellar tower: its floors, and the boss of the one that is next. */
export class StellarTowerView extends BaseWin<typeof StellarTowerSkin> {
  static override skin: object = StellarTowerSkin;
  override titNameSource = 'img_biaoti_clzx_ysz_png';
  override helpId = RULES;
  /** The floor that was shown last. */
  private curPass = 0;
  /** Every second flight goes on where the last one was held. */
  private firstPlay = true;
  private figure: BaseUIEntity | null = null;
  private readonly counter = new TimeDownController(this.ui.labRestTime);
  private readonly model = StellarTowerModel.ins();

  override initUI(): void {
    super.initUI();
    const { model, ui } = this, { listBoss, cbxSkip } = ui, ctrl = StellarTowerCtrl.ins();
    this.addButtons();
    this.addTouchList<FinalBoss>(listBoss, ({ item }) => this.choose(item.bossId));
    // The tap just sends the request. The tick is set from the model when the answer comes, and
    // onSetback restores it if the request fails.
    this.addEUIEvent(cbxSkip, 'change', () => ctrl.sendSelQuickFight());
    this.observe(model.mainUICB, this.refresh);
    const showSkip = () => (cbxSkip.selected = model.info?.skip === 1);
    this.observe(model.selQuickFightCB, showSkip);
    onSetback(showSkip, this);
    model.onEv(StellarTowerEvent.CLOSERESULTBLACK, this.passed, this);
  }

  private addButtons() {
    const { btnRank, btnReward, btnBaoWu, btnJiaChi, btnRecommend, btnChallenge, btnRecord, btnSkill } = this.ui, { model } = this;
    this.addTouchEvent(btnRank, () => Vopen('StellarTowerMainRankView'));
    this.addTouchEvent(btnReward, () => Vopen('StellarRewardMainView'));
    this.addTouchEvent(btnBaoWu, () => Vopen('SkyCrackMapBuffBagView'));
    this.addTouchEvent(btnJiaChi, () => Vopen('SkyCrackAddUpWin'));
    this.addTouchEvent(btnRecommend, () => Vopen('StellarTowerRecommendView', TREASURES, model.curLayer));
    this.addTouchEvent(btnChallenge, this.fight);
    this.addTouchEvent(btnRecord, () => Vopen('StellarTowerRecordView', model.curLayer));
    this.addTouchEvent(btnSkill, () => {
      if (model.curLayer === model.lastLayer) Vopen('StellarTowerBossSkillPopView', model.curBossIdx);
      else Vopen('SkyCrackBossSkillPopView', model.getLayerCfg(model.curLayer)?.BossSkillc ?? []);
    });
  }

  override open(): void {
    super.open();
    FightCtrl.ins().returnFightView(FIGHT);
    // Boss numbers start at 1. This comes before the request, so that the answer is drawn for the
    // first boss.
    this.model.curBossIdx = 1;
    StellarTowerCtrl.ins().sendMainUI();
  }

  override close(): void {
    super.close();
    // A flight, the delayed arrive or the delayed centre may still be under way when the window
    // closes.
    endFlight(this.ui);
    TimerMgr.ins().removeAll(this);
    Vclose('StellarTowerMainRankView');
    Vclose('StellarTowerRecordView');
  }

  private fight() {
    const { grpSkip, cbxSkip } = this.ui, { curBossIdx } = this.model;
    // The tick counts just while its group is shown. On a floor where the group is hidden, even a
    // ticked box leads to an ordinary fight.
    if (cbxSkip.selected && grpSkip.visible) StellarTowerCtrl.ins().sendQuickFight(curBossIdx);
    else FightCtrl.ins().openFight(FIGHT, curBossIdx);
  }

  private choose(boss: number) {
    this.model.curBossIdx = boss;
    this.showBossPanel();
    RedPointCtrl.ins().sendDelRPMsg(FINAL_RED);
  }

  // The floors

  private refresh() {
    const { curLayer } = this.model;
    // Takes effect while curPass is 0, so that the first answer draws the panel.
    this.curPass ||= curLayer;
    // Who has just won sees the next boss when he has come to him.
    if (this.curPass === curLayer) this.showBossPanel();
    this.countDown();
    this.showFloors();
  }

  private showFloors() {
    const { allLayer } = this.model;
    // From the top down: 21 layers give the rows 21, 20 and so on to 1, which is why centre counts
    // from allLayer.
    this.ui.listLevel.rows.replaceAll(Array.from({ length: allLayer }, (_, i) => allLayer - i));
    TimerMgr.ins().setDelayFrame(1, this.centre, this, []);
  }

  /**
   * With 21 layers, curLayer 7, a gap of 10 and a height of 600, index is 14 and middle is 14 * 74
   * + 13 * 10 - 263 = 903. The furthest scroll is 21 * 74 + 20 * 10 - 600 = 1154, so 903 stands.
   * Near the top floor middle turns negative and becomes 0, and a list shorter than the scroller
   * stays at 0 too.
   */
  private centre() {
    const { scroller, listLevel } = this.ui, { curLayer, allLayer } = this.model, gap = listLevel.arrange?.gap ?? 0, { height } = scroller;
    const index = allLayer - curLayer, middle = index * ROW + (index - 1) * gap - Math.floor((height - ROW) / 2);
    scroller.halt();
    scroller.scrollY = Math.max(0, Math.min(middle, allLayer * ROW + (allLayer - 1) * gap - height));
  }

  private countDown() {
    const { endTime } = this.model.info ?? {};
    if (!endTime) return this.counter.stop();
    this.counter.start(1000 * GameSceneModel.ins().getLeftTime(endTime), (label, ms) => {
      // From a day up units are shown, below it a clock: 90,000,000 ms is 25 hours and takes
      // PADDED_UNITS. When the time is up, the window closes itself.
      const text = DateUtils.getFormatBySecond(Math.floor(ms / 1000), ms >= DateUtils.MS_PER_DAY ? Span.PADDED_UNITS : Span.CLOCK);
      label.runs = TextFlow(`${Lang.END_COUNT_DOWN}|C=${TIME_COLOUR}&T=${text}|`);
    }, this.closeSelf, this);
  }

  // The boss

  private showBossPanel() {
    const { model, ui } = this, { curLayer, lastLayer, passLayer, norMaxLayer } = model, isFinal = curLayer === lastLayer;
    // With passLayer and norMaxLayer both 20, isDone holds as long as curLayer is not the last
    // layer, and the plate replaces the challenge button. On the last layer isDone is false, so
    // the button stays.
    const isDone = !isFinal && passLayer >= norMaxLayer, showsHits = isFinal && model.checkIsPassLast();
    ui.grpBoss.visible = isFinal;
    if (isFinal) this.showBosses();
    ui.labHighest.visible = ui.labSumVal.visible = showsHits;
    ui.rewardList.visible = !showsHits;
    ui.labTips.text = showsHits ? Lang.STELLAR_TIPS_2 : Lang.STELLAR_TIPS_1;
    ui.btnChallenge.visible = !isDone;
    ui.imgFinish.visible = isDone;
    ui.grpSkip.visible = isFinal || (passLayer >= Conf.SkyCrackTowerCnf.FastBattleLv && !isDone);
    const rewards = PropType.getFirstRewardList(model.getLayerCfg(curLayer)?.RewardNo ?? 0);
    ui.rewardList.rows.replaceAll(rewards.map((item) => ({ item })));
    ui.cbxSkip.selected = model.info?.skip === 1;
    this.showBoss();
  }

  private showBosses() {
    const { listBoss } = this.ui, { info, curBossIdx } = this.model, monsters = info?.monsters ?? [];
    listBoss.rows.replaceAll(monsters.map((boss, i): FinalBoss => {
      // bossId is the place in the list plus 1, the form that curBossIdx has. The last boss
      // carries the red dot number that choose clears; for the others false is spread, which adds
      // nothing.
      return { ...boss, bossId: i + 1, ...(i === monsters.length - 1 && { redNo: FINAL_RED }) };
    }));
    listBoss.selectedIndex = curBossIdx - 1;
  }

  private showBoss() {
    const { model, ui } = this, { curBossIdx, info: { monsters = [] } = {}, curLayer } = model, boss = monsters[curBossIdx - 1];
    // Without a boss at this place, as before the first answer, the panel keeps what it showed.
    if (!boss) return;
    const { format } = StringUtils, { Name, Modle } = Conf.MonsterData[boss.monsNo]!;
    const source = { dbName: Modle, aniName: FightConst.ACTION_STAND };
    // One figure is made on first use and refreshed from then on, so that none pile up in
    // groupEntity.
    if (this.figure) this.figure.refresh(source);
    else this.figure = createDB(source, 0, 0, ui.groupEntity, FIGURE, FIGURE);
    ui.labName.text = Name;
    ui.fightNum.text = CommonUtils.transFightNum(boss.monsScore ?? 0);
    ui.labHighest.text = format(Lang.STELLAR_TOWER_TIPS2, CommonUtils.transNum(boss.maxHits ?? 0));
    // A boss without maxHits counts as 0: 500, none and 300 give 800.
    ui.labSumVal.text = format(Lang.STELLAR_TOWER_TIPS4, CommonUtils.transNum(monsters.reduce((sum, { maxHits = 0 }) => sum + maxHits, 0)));
    ui.skillList.rows.replaceAll(bossSkills(model.getLayerCfg(curLayer)?.BossSkillc ?? []).slice(0, SKILLS));
  }

  // The way to the next floor

  /** The result of a won battle has closed. */
  private passed() {
    // The old floor is kept aside because curPass moves on before the two are compared. Two quick
    // wins in a row from floor 6 give 6 < 8, and a single flight leads straight to 8.
    const { curPass } = this, { curLayer } = this.model;
    if (curPass === Conf.SkyCrackTowerCnf.MaxLevel) return;
    // The first win turns this to false: fly starts afresh and arrive holds it. The next turns it
    // to true, and resumeFlight runs the second half.
    this.firstPlay = !this.firstPlay;
    this.curPass = curLayer;
    if (curPass && curPass < curLayer) playOnce(this.ui.groupEntity, { ...BURST, done: () => this.leave() });
  }

  private leave() {
    const { groupEntity, grpPassInfo } = this.ui;
    for (const part of [groupEntity, grpPassInfo]) Tween.stop(part);
    Tween.of(groupEntity).set({ alpha: 1 }).to({ alpha: 0 }, FADE);
    // Both fades take FADE, so one callback is enough to go on after the two.
    Tween.of(grpPassInfo).set({ alpha: 1 }).to({ alpha: 0 }, FADE).call(() => this.flyOn());
  }

  private flyOn() {
    // The panel is filled anew while it is transparent, so the change of boss is not seen.
    this.showBossPanel();
    if (this.firstPlay) resumeFlight(this.ui);
    else fly(this.ui);
    TimerMgr.ins().delayTimer(APPEARS, this.arrive, this);
  }

  private arrive() {
    const { groupEntity, grpPassInfo, grpEft } = this.ui;
    playOnce(grpEft, { dbName: 'sysl_chuxian' });
    for (const part of [groupEntity, grpPassInfo]) Tween.of(part).set({ alpha: 0 }).to({ alpha: 1 }, FADE);
    // A fresh flight waits here, half way, for the next win; a resumed one runs on to its end.
    if (!this.firstPlay) holdFlight(this.ui);
  }
}
