/*
 * Runs the window around a strip of pack tabs: which packs are there, which one is chosen and when
 * to close. Opening, updates of the model and the end of the countdown lead to `takeGifts`, which
 * builds the tabs anew from the model. That and a tap on a tab end in `choose`, which hands the
 * pack to the subclass through `setCnf`. The subclass in turn calls `updateTime`, and so starts
 * the countdown to the next round.
 */
import type { Fits, Label, List, RowTap, Scroller } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { delayFrame } from '../../../framework/event/marks';
import { DateUtils } from '../../../framework/util/DateUtils';
import { Direction, EuiUtils } from '../../../framework/util/EuiUtils';
import { TimeDownController } from '../../../framework/util/TimeDownController';
import { Span } from '../../../framework/util/timeStyles';
import { BaseWin } from '../../../framework/view/BaseWin';
import { RedPointModel } from '../../../role/RedPointModel';
import { Toast } from '../../../ui/toast/Toast';
import type { GiftRow } from './ActLimitGiftsHelp';
import { ActLimitGiftsModel } from './ActLimitGiftsModel';
import type { GiftTab } from './ActLimitGiftTabItem';

/** Packs as tabs, and one of them large. Its skin has `listTab`. */
export abstract class ActLimitGiftsBaseView<S extends Fits<S> = any> extends BaseWin<S> {
  /**
   * Also remembers the former order, from which `takeGifts` works out what slides.
   */
  private tabs: GiftTab[] = [];
  private countdown: TimeDownController | null = null;

  /** Shows a pack, which ends in so many milliseconds. */
  abstract setCnf(cnf: GiftRow, time: number): void;
  abstract getEndTimeCdMs(): number;
  /** Where the time is told. */
  protected abstract get timeLabel(): Label;

  override initUI(): void {
    super.initUI();
    this.addEUIEvent(this.part<List>('listTab')!, 'rowTap', ({ data }: { data: RowTap<GiftTab> }) => this.choose(data.item.cnf.Id));
    this.observe(ActLimitGiftsModel.ins().postUpdateInfo, () => this.takeGifts());
  }

  /** On a pack, or on the first one that can still be had. */
  override open(id = 0): void {
    super.open();
    // Emptied so that no tab counts as moved when the window is opened again.
    this.tabs = [];
    this.takeGifts(id);
    this.scrollTabs();
  }

  updateTime(time: number): void {
    // Made on first use, as the label comes from the subclass's skin; later packs restart the same
    // countdown.
    this.countdown ??= new TimeDownController(this.timeLabel);
    const tell = (label: Label, ms: number) => (label.text = DateUtils.getFormatBySecond(Math.round(ms / 1000), Span.PADDED_UNITS));
    this.countdown.start(time, tell, () => this.takeGifts());
  }

  /** The packs that run now. Those behind one that is over move up; with none left the window goes. */
  private takeGifts(wanted = this.tabs.find(({ isSelect }) => isSelect)?.cnf.Id) {
    // An update or the end of the countdown may come when the window is no longer on the stage.
    if (!this.stage) return;
    const model = ActLimitGiftsModel.ins(), rows = model.getOpenGifts(), old = this.tabs.map(({ cnf }) => cnf.Id);
    // If A, B, C become B, C, then B was at 1 and is now at 0, so it slides left. A new pack has
    // the old index -1 and stays still.
    this.tabs = rows.map((cnf, i) => ({ cnf, isSelect: false, playTween: old.indexOf(cnf.Id) > i, isMoveRight: false }));
    // The wanted pack stays chosen even when sold out; otherwise the first one on sale is taken,
    // and failing that the first of all.
    const shown = rows.find(({ Id }) => Id === wanted) ?? rows.find(({ Id }) => model.canBuy(Id)) ?? rows[0];
    if (shown) return this.choose(shown.Id);
    Toast.popTip(Lang.TIDAL_TIME_TIPS1);
    this.closeSelf();
  }

  @delayFrame(2)
  private scrollTabs(): void {
    const at = this.tabs.findIndex(({ isSelect }) => isSelect), list = this.part<List>('listTab')!;
    // Two frames later the window may be gone already. The first tab needs no scrolling.
    if (this.stage && at > 0) EuiUtils.scrollToIndex(list.parent as Scroller, list, at, false, Direction.HORIZONTAL);
  }

  private choose(id: number) {
    // The id must belong to one of the tabs, since the search below counts on finding it.
    this.tabs = this.tabs.map((tab) => ({ ...tab, isSelect: tab.cnf.Id === id }));
    this.part<List>('listTab')!.rows.replaceAll(this.tabs);
    const { cnf } = this.tabs.find(({ isSelect }) => isSelect)!;
    // Looking at a pack removes its mark as new, also when the window chose it by itself.
    if (cnf.FuncNo) RedPointModel.ins().removeNewFuncRP(cnf.FuncNo);
    this.setCnf(cnf, ActLimitGiftsModel.ins().getEndTimeCdMs(id));
  }
}
