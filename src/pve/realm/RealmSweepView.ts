/*
 * Lets the player tick types of the realm and sweep the ticked ones together. Opening asks the
 * server for the counts and for the stored choice, and the list is built once the model reports
 * that choice. The rows then change isChosen in their entries, and both the button and the closing
 * of the window send these entries on through the controller.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { RealmCtrl } from './RealmCtrl';
import { RealmModel } from './RealmModel';
import type { SweepEntry } from './RealmSweepItem';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 790, title: '一键扫荡', parts: {
      labTips: { is: 'Label', ...onPaper.note, midX: 0, top: 88, text: '使用今日免费次数，扫荡已通关的最高难度' },
      scroll: { is: 'ListBox', ...across, top: 128, bottom: 132, parts: {
        list: { is: 'List', rowClass: 'RealmSweepItem', column: { gap: 12 } },
      } },
      btnSweep: { is: 'GoldButton', midX: 0, bottom: 36, width: 260, label: '扫荡所选' },
    },
  },
} satisfies Parts;

/** Uses up what is free in the daily realm, in the types that the player has chosen. */
export class RealmSweepView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.refreshOn(this.showTypes, ...RealmModel.ins().on('SWEEP_TYPES'));
    this.addTouchEvent(this.ui.btnSweep, () => this.save(true));
    RealmCtrl.ins().ectypeDailyBattleUI();
    RealmCtrl.ins().getSweepSelStatus();
  }

  /** The choice is kept, whether it was used or not. */
  override close(): void {
    if (this.isChanged) this.save(false);
    super.close();
  }

  private get entries(): readonly SweepEntry[] {
    return this.ui.list.rows.items;
  }

  /**
   * Until the stored choice has come there is nothing to compare with, so nothing counts as
   * changed. With 1 and 2 stored and 2 unticked, the entry of 2 differs and closing saves it.
   */
  private get isChanged(): boolean {
    const { sweepTypes } = RealmModel.ins();
    return !!sweepTypes && this.entries.some(({ type, isChosen }) => isChosen !== sweepTypes.includes(type));
  }

  /**
   * Builds all entries anew, so ticks that were not saved give way to the stored choice.
   */
  private showTypes() {
    const { sweepTypes } = RealmModel.ins();
    if (!sweepTypes) return;
    const open = Object.entries(Conf.EctypeDailyBaseData).filter(([, { FuncOpenNo }]) => ActivateUtils.checkIsOpen(FuncOpenNo));
    this.ui.list.rows.replaceAll(open.map(([type]) => ({ type: Number(type), isChosen: sweepTypes.includes(Number(type)) })));
  }

  /**
   * With types 1 to 4 listed and 1 and 3 ticked, this passes [1, 3] and [2, 4]. Types that are not
   * open have no entry and appear in neither list.
   */
  private save(sweeps: boolean) {
    const typesOf = (isChosen: boolean) => this.entries.filter((one) => one.isChosen === isChosen).map(({ type }) => type);
    RealmCtrl.ins().setSweepSelStatus(typesOf(true), typesOf(false), sweeps);
  }
}
