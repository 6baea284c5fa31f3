/*
 * Shows the player's standing and offers what he can do from there. Taps send a question or open a
 * window, the answers land in ChooseModel, and the signals of the model redraw the pane from
 * model.main, which is the one source for what is shown. Whatever makes that data stale, such as a
 * finished match, a new day, a reconnect or the end of the season, asks the server for it again.
 */
import { ATTACK, DEFENCE } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { colours } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { ChooseCtrl } from './ChooseCtrl';
import { ChooseGradeView } from './ChooseGradeView';
import { ChooseHelper } from './ChooseHelper';
import { ChooseMatchSkin } from './ChooseMatchSkin';
import { ChooseModel } from './ChooseModel';
import { ChooseRankWin } from './ChooseRankWin';
import { ChooseRecordView } from './ChooseRecordView';
import { openLineup } from './openLineup';
import { toggleSkip } from './toggleSkip';

const DIAMONDS = 2;
const GRADE_RED = 23601;

/** How the player stands among those of all servers, and the way to his next match. */
export class ChooseMatchView extends BaseTabPane<typeof ChooseMatchSkin> {
  static override skin: object = ChooseMatchSkin;

  override onAdded(): void {
    const { ui } = this, model = ChooseModel.ins(), ctrl = ChooseCtrl.ins();
    this.addTouchEvent(ui.btnMatch, () => Vopen('ChooseMatchingView'));
    this.addTouchEvent(ui.btnArray, () => this.setLineup(ATTACK));
    this.addTouchEvent(ui.btnDefence, () => this.setLineup(DEFENCE));
    this.addTouchEvent(ui.btnRank, () => Vopen(ChooseRankWin));
    this.addTouchEvent(ui.btnRecord, () => ctrl.sendReportMsg());
    this.addTouchEvent(ui.btnGrades, () => ctrl.sendFstListMsg());
    this.addTouchEvent(ui.btnBuy, () => this.buy());
    this.addEUIEvent(ui.btnSkip, 'change', () => toggleSkip(ui.btnSkip));
    this.observeServerRedPoint(ui.btnGrades, GRADE_RED);
    this.observe(model.onReportSuc, (records) => Vopen(ChooseRecordView, records));
    this.observe(model.onFstListSuc, (grades) => Vopen(ChooseGradeView, grades));
    // Points, rank and matches left have changed with the match, and its result does not update
    // main, so the whole standing is fetched anew.
    this.observe(model.onFightResPushSuc, () => ctrl.sendMatchMsg());
    this.observe(model.postSkipFight, () => ctrl.sendMatchMsg());
    this.refreshOn(this.showState, model.onMatchSuc, model.onBuyCntSuc, model.postBox, model.postSkip);
    // A press flips the check box before the server has agreed. Redrawing from the model after a
    // setback puts it back to what really holds.
    onSetback(this.showState, this);
    const scene = GameSceneModel.ins();
    this.refreshOn(() => ctrl.sendMatchMsg(), ...scene.newDay, ...scene.on('EVENT_RECONNECT_SUCESS'));
  }

  private showState() {
    const { main } = ChooseModel.ins(), { ui } = this;
    // Before the first answer there is nothing to draw; onMatchSuc brings the pane back here.
    if (!main) return;
    const { point, rank, left, batCount, skip, etime, boxes = [] } = main, grade = ChooseHelper.gradeOf(point);
    ui.badge.refByPoint(point);
    ui.labGrade.text = Conf.TXRankingGrade[grade]!.Name;
    // A rank of 0 counts as not listed, like a missing one.
    ui.labRank.text = `${Lang.CHOOSE_RANK}　${rank || Lang.NOT_LISTED}`;
    ui.labCount.text = StringUtils.format(Lang.CHOOSE_COUNT, batCount);
    ui.labLeft.text = StringUtils.format(Lang.CHOOSE_LEFT, left);
    ui.btnSkip.selected = !!skip;
    this.showWay(point, grade);
    const words = `${Lang.ARENA_SEASON_COUNTDOWN}|C=${colours.paper.good}&T={0}|`;
    showTimeLeft(ui.labTime, etime, { words, style: Span.TWO_UNITS, done: () => ChooseCtrl.ins().sendMatchMsg() });
    // Chests are known by the number of matches they need, not by their place: boxes of [3] marks
    // the chest with Times 3 as taken.
    const chests = Conf.TXRankingCnf.Boxes.map(({ Times: at, RewardNo: rewId }) => ({ at, rewId, isTaken: boxes.includes(at) }));
    ui.chests.show(batCount, chests, ({ at }) => ChooseCtrl.ins().sendMatchCntRewMsg(at));
  }

  /** How far it is to the next grade. */
  private showWay(point: number, grade: number) {
    const { labPoint, labNext, barPoint, listGrade } = this.ui, { TXRankingGrade } = Conf;
    const { Point: from } = TXRankingGrade[grade]!, next = TXRankingGrade[grade + 1];
    labPoint.text = StringUtils.format(Lang.CHOOSE_POINT, point);
    labNext.text = next ? StringUtils.format(Lang.CHOOSE_NEXT_GRADE, next.Point - point, next.Name) : Lang.CHOOSE_LAST_GRADE;
    // The bar covers only the present grade. If it starts at 1000 and the next at 1200, 1050
    // points give 100 * 50 / 200 = 25. The last grade has no next one, and its bar is full.
    barPoint.value = next ? (100 * (point - from)) / (next.Point - from) : 100;
    // Object keys are strings, so they are turned into numbers before they are compared with the
    // grade.
    listGrade.rows.replaceAll(Object.keys(TXRankingGrade).map((key) => ({ grade: +key, isReached: +key <= grade })));
  }

  private buy() {
    // The number already bought is the index of the next price: after one purchase BuyPrice[1] is
    // asked. Past the end of the list there is no price, and nothing more can be bought.
    const { bought = 0 } = ChooseModel.ins().main ?? {}, { BuyPrice } = Conf.TXRankingCnf, needNum = BuyPrice[bought];
    if (needNum === undefined) return Toast.popTip(Lang.CHOOSE_BUY_NONE);
    // With three prices and one purchase made, two are left.
    const buyLimitDesc = StringUtils.format(Lang.CHOOSE_BUY_LEFT, BuyPrice.length - bought);
    ConfirmBuyUseMonWin.showBuyView(Lang.CHOOSE_BUY, { type: DIAMONDS, needNum, buyLimitDesc }, () => ChooseCtrl.ins().sendBuyCntMsg(1));
  }

  private setLineup(side: number) {
    // The matching view may have left its opponent here. Without clearing him, the line-up screen
    // would still show him on the other side.
    ChooseModel.ins().enemyInfo = undefined;
    openLineup(this, side);
  }
}
