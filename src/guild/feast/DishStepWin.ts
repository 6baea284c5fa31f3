/*
 * Lists the steps of a feast with a button that takes all rewards at once. Subclasses supply the
 * table, the row class, the rule and the taking itself. initUI asks the server for the feast's
 * state, and showSteps rebuilds the list whenever one of four model events reports a change.
 */
import type { Parts, RowClass } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { type Bound, toGuild } from './bind';
import type { Steps } from './feasts';
import { type StepRule, stepsOf } from './steps';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 980, parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 128, parts: { list: { is: 'List', column: { gap: 12 } } } },
      btnAll: { is: 'GoldButton', midX: 0, bottom: 30, label: '全部领取' },
    },
  },
} satisfies Parts;

/** The steps of a feast, and what they bring. */
export abstract class DishStepWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  protected readonly model = this.initDataCC().model;
  protected readonly cc = this.initDataCC().cc;

  protected abstract readonly rule: StepRule;
  protected abstract getTable(): Steps;
  protected abstract getRow(): RowClass;
  protected abstract takeAll(): void;

  protected initDataCC(): Bound {
    return toGuild();
  }

  override initUI(): void {
    super.initUI();
    const { model, ui: { list, btnAll } } = this;
    this.setTitle(this.winName);
    // The skin names no row class, so it is set here, before showSteps puts rows into the list.
    list.rowClass = this.getRow();
    this.addTouchEvent(btnAll, this.takeAll);
    this.cc.sendMain();
    this.refreshOn(this.showSteps, model.postMain, model.postNews, model.postTaken, model.postTime);
  }

  private showSteps() {
    const { model, ui: { list, btnAll } } = this, { steps, ready } = stepsOf(model, this.getTable(), this.rule);
    list.rows.replaceAll(steps);
    // Button and red dot share one condition: the feast is running and at least one step is ready.
    // After the feast, ready steps no longer light it.
    btnAll.enabled = btnAll.red = model.isRunning && ready > 0;
  }
}
