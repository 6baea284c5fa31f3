/*
 * Shows what washing has brought to a piece, and sends the player's washes and locks to the
 * server. It keeps no values of its own: washed and locks read the model at each use. Each drawing
 * goes through showRows, which builds the rows and from them the suit text, the costs and the
 * state of the button. The answer to a wash draws with effects; the answer to a lock, a setback or
 * a changed piece draws without. Requests go out through ask, and their answers free the page
 * through answered.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Vopen } from '../../framework/view/ViewMgr';
import type { WashedAttr } from '../../records/BagItemInfo';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { DestinyHelper } from './DestinyHelper';
import { DestinyModel } from './DestinyModel';
import { DestinyTabBase } from './DestinyTabBase';
import { WashEffect, type WashRow } from './DestinyWashAttr';
import { DestinyWashSkin } from './DestinyWashSkin';

/** Washes a piece of destiny: all its values come anew, but for those that the player has locked. */
export class DestinyWashView extends DestinyTabBase<typeof DestinyWashSkin> {
  static override skin: object = DestinyWashSkin;
  /** Raised by a row of the list, with its place: the player wants to lock it, or to let it go. */
  static readonly SEL_CHANGE = 'selChange';
  /** What the rows show: what has not changed plays on. */
  private shown = '';

  private get washed(): readonly WashedAttr[] {
    return DestinyModel.ins().current?.DestinyInfo?.shufAttr ?? [];
  }

  private get locks(): number[] {
    return this.washed.filter(({ lock }) => lock).map(({ no }) => no);
  }

  override onAdded(): void {
    super.onAdded();
    const { list, btnRange } = this.ui;
    this.addEUIEvent(list, DestinyWashView.SEL_CHANGE, ({ data }) => this.lock(data as number));
    this.addTouchEvent(btnRange, () => Vopen('DestinyRangeView', this.itemNo));
    this.observe(DestinyModel.ins().postWash, this.washedAnew);
    // A setback draws from the model again, so a tick that the model does not hold disappears.
    onSetback(this.showWashed, this);
    this.showWashed();
  }

  protected override onBtn(): void {
    const { washed, locks, itemNo } = this;
    // This also stops a piece that has no values yet, since 0 locks equal 0 values.
    if (locks.length === washed.length) return Toast.popTip(Lang.DESTINY_WASH_NONE);
    if (this.ui.costs.firstShort()) return;
    // The question comes only for a rare value that is not locked, and the wash is sent only once
    // the player agrees.
    if (DestinyHelper.checkRareNoLock(itemNo, washed)) ConfirmWin.showTips(Lang.DESTINY_WASH_RARE, () => this.wash());
    else this.wash();
  }

  /** A reconnect can bring other values. */
  protected override refMaterialNum(): void {
    // The bag also reports changes of mere material. Drawing then would set each effect to NONE
    // and cut short what a wash has just started, so the piece is compared with what was last
    // drawn.
    if (this.shown !== JSON.stringify(DestinyModel.ins().current?.DestinyInfo)) this.showWashed();
  }

  private wash() {
    // The locks are read when the message goes out, not when the button was tapped; a question may
    // have stood in between.
    this.ask((ctrl) => ctrl.sendWashMsg(this.itemId, this.locks));
  }

  private lock(no: number) {
    const { locks } = this;
    // The server is sent the whole new set and not just the change: with 1 locked, a tap on 2
    // sends [1, 2], and a tap on 1 sends an empty list.
    const next = locks.includes(no) ? locks.filter((one) => one !== no) : [...locks, no];
    this.ask((ctrl) => ctrl.sendLockMsg(this.itemId, next, () => {
      this.answered();
      this.showWashed();
    }));
  }

  private washedAnew() {
    const { TipColor } = Conf.DestinyCfg;
    this.answered();
    const effectOf = (color: number) => (color < TipColor ? WashEffect.SWEEP : WashEffect.GLOW);
    // A locked place has kept its value, so nothing plays there. Elsewhere a grade from TipColor
    // upwards glows, and a lower one only gets the sweep.
    this.showRows(({ isAct, isLock, color }) => (isAct && !isLock ? effectOf(color) : WashEffect.NONE));
  }

  private showWashed() {
    this.showRows(() => WashEffect.NONE);
  }

  private showRows(effect: (row: WashRow) => number) {
    // This has to come first: rowOf judges by the star and the item number that getInfo sets.
    this.getInfo();
    this.shown = JSON.stringify(DestinyModel.ins().current?.DestinyInfo);
    const { itemNo, washed, locks } = this, { list, labSuit, costs, btn } = this.ui;
    const rows = Array.from({ length: Conf.DestinyCfg.MaxBaptizeCnt }, (_, i) => this.rowOf(i + 1));
    // A second pass, because the effect is chosen from the finished row with its grade and lock.
    for (const row of rows) row.effType = effect(row);
    list.rows.replaceAll(rows);
    labSuit.runs = TextFlow(DestinyHelper.getSuitTxt(itemNo, rows.map(({ color }) => color)) ?? '');
    // The price depends on how many places are locked, so each change of a lock must come through
    // here.
    costs.show(DestinyHelper.getWaskMaterial(itemNo, locks.length));
    btn.enabled = washed.length > 0;
  }

  /** A place opens with the star of its number. */
  private rowOf(no: number): WashRow {
    // Looked up by its number, not by its position; a place without a value gets max 0 and grade 0
    // below.
    const info = this.washed.find((one) => one.no === no);
    const { max = 0, color = 0 } = (info && DestinyHelper.getWashAttrInfo(this.itemNo, info.name, info.value)) ?? {};
    return { no, isAct: this.star >= no && !!info, info, max, color, isLock: !!info?.lock, effType: WashEffect.NONE };
  }
}
