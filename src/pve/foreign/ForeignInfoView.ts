/*
 * Shows one chapter of the foreign land at a time and starts its battles. Progress arrives in
 * ForeignModel; each report sends the window to the next pass to be won. Taps on passes and arrows
 * go through choose, which checks the chapter, stores what is looked at and redraws everything,
 * while news of rewards redraws only the quick battles and the chest. Fighting copies the
 * looked-at pass into the model and then opens the battle or asks for a skipped one.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Picture } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { BoxState } from '../../ui/reward/CmnRewBox';
import { Toast } from '../../ui/toast/Toast';
import { FH } from './FH';
import { ForeignCtrl } from './ForeignCtrl';
import { ForeignModel } from './ForeignModel';
import { ForeignPassItem } from './ForeignPassItem';
import { ForeignSkin } from './ForeignSkin';
import { FOREIGN } from './resultOf';
import { rewardsOf } from './rewardsOf';

/** Where the passes lie, from the bottom to the top. */
const PLACES = [[60, 370], [190, 316], [330, 370], [480, 330], [578, 212], [430, 176], [270, 206], [140, 96]] as const;
/** From the corner of a pass to the middle of its stone. */
const STONE = { x: 38, y: 62 };
const SKIP = 'Foreign_Skip';

/** The foreign land: the passes of a chapter, who guards them, and what they bring. */
export class ForeignInfoView extends BaseWin<typeof ForeignSkin> {
  static override skin: object = ForeignSkin;
  static override readonly funcId = Func.FOREIGN_LAND;
  /**
   * Shared with the controller and the results, so it outlives the window; chap and pass below
   * belong to the window alone.
   */
  private readonly model = ForeignModel.ins();
  private readonly items: ForeignPassItem[] = [];
  /** What is looked at; 0 until the server has told how far the player is. */
  private chap = 0;
  private pass = 0;

  override initUI(): void {
    super.initUI();
    const { ui, model } = this, { btnLeft, btnRight, btnSweep, btnFight, cbxSkip } = ui;
    this.setBtnHelp(Conf.ForeignCnf.HelpId);
    this.layWay();
    btnSweep.label = Lang.ENDLESS_BTN_SWEEP;
    btnFight.label = Lang.CHALLENGE;
    cbxSkip.selected = CommonUtils.getCheckBState(SKIP);
    this.addTouchEvent(btnLeft, () => this.choose(this.chap - 1));
    this.addTouchEvent(btnRight, () => this.choose(this.chap + 1));
    this.addTouchEvent(btnSweep, () => (model.chap ? Vopen('ForeignSweepView', model.sweep) : Toast.popTip(Lang.FOREIGN_NO_PASS)));
    this.addTouchEvent(btnFight, this.fight);
    this.addEUIEvent(cbxSkip, 'change', () => CommonUtils.saveCheckBState(SKIP, cbxSkip.selected));
    // New progress moves the view even if the player was looking at another chapter; new rewards
    // leave the choice alone.
    this.observe(model.postChapSuc, this.goToNext);
    this.refreshOn(this.showRewards, model.postRewards);
    model.onEv('ARRAY_BACK_RESET', () => (model.nextFight = null), this);
  }

  override open(): void {
    super.open();
    // A choice left from an earlier visit must not start a battle now.
    this.model.nextFight = null;
    // Known progress is shown at once, and the answer to the request below corrects it.
    if (this.model.curChap) this.goToNext();
    ForeignCtrl.ins().sendChapUI();
  }

  /** Whoever has chosen the next pass in a result finds it here. */
  override broughtBack(): void {
    const { nextFight } = this.model;
    // While another window is on top the choice is kept for a later return.
    if (!nextFight || !Vmgr.isTop('ForeignInfoView')) return;
    // Cleared before it runs, so that it starts one battle only and does not wipe out a choice
    // made during the call.
    this.model.nextFight = null;
    nextFight();
  }

  // The way

  private layWay() {
    const { grpPasses, grpMarks } = this.ui;
    PLACES.forEach(([x, y], i) => {
      const item = grpPasses.add(Object.assign(new ForeignPassItem(), { x, y, name: `pass${i + 1}` }));
      this.addTouchEvent(item, () => this.choose(this.chap, i + 1));
      this.items.push(item);
      const [toX, toY] = PLACES[i + 1] ?? [x, y];
      // Two marks lie between neighbouring stones, none after the last. From (60, 370) to (190,
      // 316) the first is at x = 60 + 130 * 0.4 + 38 = 150 and y = 370 - 54 * 0.4 + 62 = 410.4.
      for (const way of i + 1 < PLACES.length ? [0.4, 0.6] : []) {
        grpMarks.add(Object.assign(new Picture(), { source: 'kit/page-on', x: x + (toX - x) * way + STONE.x, y: y + (toY - y) * way + STONE.y }));
      }
    });
  }

  /** The next pass to be won, or the very last one. */
  private get next(): readonly [chap: number, pass: number] {
    // The model holds the last pass won, with chapter 0 for none. With eight passes in a chapter,
    // 2-7 gives 2-8 and 2-8 gives 3-1; at the very end the last pass stays.
    const { chap, pass } = this.model;
    if (!chap) return [1, 1];
    if (!FH.checkLassPass(chap, pass)) return [chap, pass + 1];
    return chap < FH.getChapNum() ? [chap + 1, 1] : [chap, pass];
  }

  private goToNext() {
    this.choose(...this.next);
  }

  /** Looks at a pass, or at the one of that chapter where the player is. */
  private choose(chap: number, pass?: number) {
    // The answer is on its way, or was refused.
    if (!this.model.curChap) return ForeignCtrl.ins().sendChapUI();
    // No chapter beyond the next pass can be looked at, which is why the rest may count on all
    // earlier chapters being won.
    const [nextChap, nextPass] = this.next;
    if (chap > nextChap) return Toast.popTip(Lang.FOREIGN_CHAP_CLOSED);
    this.chap = chap;
    // A finished chapter opens at its last pass, the current one at the pass to be won.
    this.pass = pass ?? (chap === nextChap ? nextPass : FH.getPassNum(chap));
    this.show();
  }

  // What it shows

  private show() {
    const { chap, pass, items, ui, next: [nextChap, nextPass] } = this, { Name, Back } = Conf.ForeignChapterCnf[chap]!;
    ui.img_bg.source = `ui2/bg/${Back}.jpg`;
    ui.labChap.text = StringUtils.format(Lang.JINGJIE_TB_CHAPTER_TITLE, CommonUtils.transNumToCHN(chap), Name);
    ui.btnLeft.visible = chap > 1;
    ui.btnRight.visible = chap < FH.getChapNum();
    ui.btnRight.greyed = chap >= nextChap;
    items.forEach((item, i) => {
      const one = i + 1;
      // One pass at most is open: the next one, and only while its own chapter is shown.
      item.data = {
        pass: one, isWon: FH.checkChapIsPass(chap, one), isOpen: chap === nextChap && one === nextPass, isLast: FH.checkLassPass(chap, one),
        isChosen: one === pass,
      };
    });
    this.showRewards();
    this.showPass();
  }

  private showPass() {
    const { chap, pass, ui, next } = this, { Leaders = [], Grade = 1 } = FH.getCfgByChapPass(chap, pass) ?? {};
    // When everything is won, the next pass is the last one again, so the check for a win keeps it
    // from being fought once more.
    const isWon = FH.checkChapIsPass(chap, pass), isNext = !isWon && chap === next[0] && pass === next[1];
    ui.labPass.text = StringUtils.format(Lang.JINGJIE_TB_SECTION_TITLE2, chap, pass);
    ui.labState.text = isWon ? Lang.FOREIGN_WON : '';
    // Each leader needs a row in MonsterData; a pass without a row in the tables just gives an
    // empty list.
    ui.listLeader.rows.replaceAll(Leaders.map((HeroNo) => ({ HeroNo, Grade, Rare: Conf.MonsterData[HeroNo]!.Rare })));
    ui.listReward.rows.replaceAll(rewardsOf(chap, pass));
    ui.btnFight.enabled = isNext;
    ui.cbxSkip.visible = isNext && this.canSkip;
  }

  /** Quick battles and the chest. */
  private showRewards() {
    // Also runs on news before a chapter is chosen; chapter 0 has no row, and the chest stays
    // hidden. For the left mark, chapter 3 with only chest 1 taken counts 1 of 2, so it lights up.
    const { chap, model, ui: { grpChest, box, btnSweep, redLeft } } = this, rewId = Conf.ForeignChapterCnf[chap]?.ChestNo;
    btnSweep.red = model.chap > 0 && model.sweep > 0;
    // The chest of an earlier chapter waits.
    redLeft.visible = model.taken.filter((one) => one < chap).length < chap - 1;
    grpChest.visible = !!rewId;
    if (!rewId) return;
    const at = FH.getPassNum(chap), isTaken = model.taken.includes(chap);
    // Taken comes first, since a chapter whose chest is gone is also won.
    const state = isTaken ? BoxState.TAKEN : FH.checkChapIsPass(chap, at) ? BoxState.READY : BoxState.CLOSED;
    box.data = { chest: { at, rewId, isTaken }, state, take: () => ForeignCtrl.ins().sendChapReward(chap) };
    box.ui.labAt.text = '';
  }

  // The battle

  private get canSkip(): boolean {
    // Judges the pass looked at, whereas FH.checkCanSkip judges the one stored in the model when a
    // fight begins.
    const [chap, pass] = FH.getSkipPass();
    return this.chap > chap || (this.chap === chap && this.pass >= pass);
  }

  private fight() {
    const { chap, pass, model, ui: { cbxSkip } } = this, fight = FightCtrl.ins();
    if (!chap) return ForeignCtrl.ins().sendChapUI();
    // One goes on behind: its pass stays the chosen one.
    if (fight.returnFightView(FOREIGN)) return;
    // Has to come before the skip below, because sendSkipFight checks the stored pass and not its
    // arguments.
    Object.assign(model, { selChap: chap, selPass: pass, isNewScene: FH.hasThreeTeams(chap, pass) });
    // The box keeps its tick while hidden, so the tick counts only where the box is visible.
    if (cbxSkip.visible && cbxSkip.selected) ForeignCtrl.ins().sendSkipFight(chap, pass);
    else fight.openFight(FOREIGN, {}, chap, pass);
  }
}
