/*
 * Holds five panes behind a row of tabs and decides which one is shown. Every change of tab goes
 * through `turnTo`, which also remembers the tab before; `onTouchTap` uses that memory for a
 * player who came by a jump. `open` picks the tab asked for, else the first red one, else the
 * first.
 */
import { ItemGetWayItem } from '../../bag/ways/ItemGetWayItem';
import type { RowTap, Touch } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { SoundId } from '../../framework/sound/SoundId';
import { Toast } from '../../ui/toast/Toast';
import { ChipResearchView } from './ChipResearchView';
import { SourceWareBagView } from './SourceWareBagView';
import { SourceWareCompoundView } from './SourceWareCompoundView';
import { SourceWareCubeView } from './SourceWareCubeView';
import { SourceWareMainViewSkin } from './SourceWareMainViewSkin';
import { SourceWareModel } from './SourceWareModel';
import { SourceWareView } from './SourceWareView';
import { isTabRed, type SourceTabEntry, sourceTabs } from './sourceTabs';

/**
 * Stands for no tab, below every real index.
 */
const NONE = -1;
const COPIES_COME = 200;

export interface SourceWareOptions {
  /** The window for copies comes over it. */
  openCopy?: boolean;
  /** The chip that is to rise, by its id. */
  chip?: number;
}

/** The hall of source wares: the wares, their cube, their chips and the research of new ones. */
export class SourceWareMainView extends BaseWin<typeof SourceWareMainViewSkin> {
  static override skin: object = SourceWareMainViewSkin;
  static override readonly funcId = Func.SOURCE_WARES;
  override titNameSource = 'img_biaoti_wuhun_ysz_png';
  private curSelected = NONE;
  /**
   * The tab to which the back button returns, or `NONE`.
   */
  private lastSelected = NONE;
  private fromJump = false;

  /** Straight to the copies, or why there are none yet. */
  static jump(): void {
    if (!ActivateUtils.checkIsOpen(Func.SOURCE_WARES, true)) return;
    // No tab is named, so the hall still picks its own under the window for copies.
    if (SourceWareModel.ins().copyInfo?.is_open) Vopen('SourceWareMainView', undefined, { openCopy: true });
    else Toast.popTip(SourceWareView.getCopyOpen());
  }

  override initUI(): void {
    super.initUI();
    const { grpPane, tabs } = this.ui;
    this.setTabParent(grpPane);
    // The order has to match that of the tabs, because `turnTo` uses one index for both.
    for (const pane of [SourceWareView, SourceWareCubeView, SourceWareBagView, SourceWareCompoundView, ChipResearchView]) {
      this.addTabPane(pane, undefined, 100);
    }
    tabs.tapSound = SoundId.TAP;
    this.addTouchList(tabs, this.tabTapped);
  }

  override open(tab?: number, { openCopy, chip }: SourceWareOptions = {}): void {
    super.open();
    const { rows } = this.ui.tabs, entries = sourceTabs();
    // The rows are built again only when their number has changed, for instance from 4 to 5 when
    // research opens.
    if (rows.length !== entries.length) rows.replaceAll(entries);
    // With no red tab this is -1, which has no entry, and the first tab is shown. The same happens
    // for a tab that isn't there yet.
    const first = tab ?? entries.findIndex((entry) => isTabRed(entry.tab));
    this.fromJump = ItemGetWayItem.jumped;
    this.turnTo(entries[first] ? first : 0, chip);
    if (openCopy) TimerMgr.ins().delayTimer(COPIES_COME, this.openCopies, this);
  }

  override close(): void {
    super.close();
    // Without this, a hall closed before the delay is over would still bring up the window for
    // copies.
    TimerMgr.ins().remove(this.openCopies, this);
  }

  /** Who came by a jump goes back to where he was. */
  override onTouchTap(touch: Touch): void {
    const isBack = this.ui.backBtn.holds(touch.hit) && this.fromJump && this.lastSelected > NONE;
    if (!isBack) return super.onTouchTap(touch);
    // `turnTo` notes the tab just left as the one to return to, so the note is cleared afterwards.
    // Otherwise back would swing between two tabs and never leave.
    this.turnTo(this.lastSelected);
    this.lastSelected = NONE;
  }

  private tabTapped({ index }: RowTap<SourceTabEntry>) {
    if (index === this.curSelected) return;
    // His own choice ends the way back, even though `turnTo` still notes the earlier tab.
    this.fromJump = false;
    this.turnTo(index);
  }

  /**
   * At the very first opening `curSelected` is -1, so there is nothing to return to. A later jump
   * from tab 1 to tab 4 leaves 1 in `lastSelected`.
   */
  private turnTo(index: number, chip?: number) {
    // To the same tab there is no way back.
    this.lastSelected = index === this.curSelected ? NONE : this.curSelected;
    // Has to come after `lastSelected` is set, which needs the old value.
    this.curSelected = index;
    this.ui.tabs.selectedIndex = index;
    this.showTabView(index, chip);
    this.setBtnHelp(sourceTabs()[index]!.helpId);
  }

  private openCopies() {
    Vopen('SourceWearCopyView');
  }
}
