/*
 * Shows one day of the sign-in and sends the requests to claim it or make up for it. The cell's
 * general behaviour comes from DayCell; this class supplies reward, price and requests, and adds a
 * glow for the day that can be claimed now. Event numbers come from the open sign-in window, the
 * current day and the price from the model.
 */
import { createDB } from '../../framework/anim/createDB';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { RedPointModel } from '../../role/RedPointModel';
import type { CostInfo } from '../../ui/cost/Cost';
import { price } from '../../ui/cost/price';
import { DayCell, type SignDay } from '../sign/DayCell';
import { DayState } from '../sign/DayState';
import { MergeCtrl } from './MergeCtrl';
import { MergeModel } from './MergeModel';
import { MergeSigninView } from './MergeSigninView';

/** The server's red point of the sign-in. */
export const SIGNIN_RED = 30503;

/**
 * The indent is half a column step: in a list 592 wide with three gaps of 32, a cell takes 124 and
 * a step 156, half of which is 78. Changing the grid means changing this too.
 */
const [COLUMNS, INDENT] = [4, 78];

/** A day with what it brings. */
export interface RewardedDay extends SignDay {
  reward: PropItemInfo | undefined;
}

/** A day of the sign-in of merged servers. */
export class MergeSigninItem extends DayCell<RewardedDay> {
  private glow: BaseUIEntity | null = null;

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // Three stand below four, in their middle.
    this.offsetX = this.index < COLUMNS ? 0 : INDENT;
    // img_hefuqingdian_{1..8}_png
    this.ui.imgBack.source = `img_hefuqingdian_${this.data.reward?.Rare ?? 1}_png`;
    this.showRed();
  }

  protected override reward(): PropItemInfo | undefined {
    return this.data.reward;
  }

  /**
   * The same for each day: only the first cost of the page counts. Before the page is there, or
   * without a cost, there is no price.
   */
  protected override price(): CostInfo | undefined {
    const [cost] = MergeModel.ins().signin?.cinfo ?? [];
    return cost && price(cost.tagtype as 'realyuanbao', cost.count);
  }

  protected override claim(): void {
    this.send((actNo, tabNo) => MergeCtrl.ins().sendSigninRewMsg(actNo, tabNo, this.data.day_no));
  }

  protected override makeUp(): void {
    this.send((actNo, tabNo) => MergeCtrl.ins().sendFillSigninMsg(actNo, tabNo, this.data.day_no));
  }

  /**
   * Asks for the page again, since the states of the days come from the server; with no window
   * open nothing is asked.
   */
  protected override dayTurned(): void {
    MergeSigninView.ins()?.getData();
  }

  protected override leftStage(): void {
    super.leftStage();
    this.endGlow();
  }

  private send(ask: (actNo: number, tabNo: number) => void) {
    const info = MergeSigninView.ins()?.viewInfo;
    if (info) ask(info.actNo, info.tabNo);
  }

  private showRed() {
    const { day_no, status } = this.data, { imgRed, item, labDay } = this.ui;
    // Needs all three: the cell is the server's current day, it is not yet taken, and the server
    // has raised its red point.
    const isRed = day_no === MergeModel.ins().signin?.day_no && status !== DayState.TAKEN && RedPointModel.ins().getServerRP(SIGNIN_RED);
    imgRed.visible = isRed;
    if (!isRed) this.endGlow();
    else this.glow ??= createDB('hfhd_qingdianhaoli_keqingqu', this.width / 2, item.top + item.height / 2, this, 1, 1, this.indexOf(labDay));
  }

  /**
   * Can be called without a glow. Emptying the field matters, since `showRed` makes a new glow
   * only when there is none.
   */
  private endGlow() {
    this.glow?.release();
    this.glow = null;
  }
}
