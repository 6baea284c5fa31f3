/*
 * Finds out which orders run, builds a tab and a page for each, and chooses the one to show. `ask`
 * sends a request for each server-run order that is open; `told` gathers the answers; `build`
 * follows when the last one is in or the patience is over. `missing`, `running` and the timer
 * belong to one such cycle, and both `ask` and `build` clear what is left of the cycle before.
 * `choose` is the one place that sets the shown tab, for taps as well as for a rebuild.
 */
import type { OrderCfg } from '../../../build/types/tables';
import type { sent } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { delayFrame } from '../../framework/event/marks';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundId } from '../../framework/sound/SoundId';
import { Direction, EuiUtils } from '../../framework/util/EuiUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { isOrderRed, type OrderTab } from './RewardOrderTab';
import { StarSoulOrderCtrl } from './StarSoulOrderCtrl';
import { StarSoulOrderModel } from './StarSoulOrderModel';

/** The orders of which the server says whether they run: the first is type 1 there, and so on. */
const OrderArr = [3, 4, 5];
/** So long the window waits for that. */
const PATIENCE = 5000;
/**
 * By the id of the order and not by the index of its tab, as tabs can be missing. An order without
 * an entry gets 0.
 */
const RULES: Readonly<Record<number, number>> = { 1: 37, 2: 38, 3: 120, 4: 129, 5: 152 };

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, top: 76, bottom: 60, width: 692, title: '战 令', parts: {
      btnHelp: { is: 'HelpButton', left: 20, top: 10, visible: false },
      tabScr: {
        is: 'Scroller', left: 22, right: 22, top: 74, height: 112, scrollsY: false, parts: {
          tabList: { is: 'List', rowClass: 'RewardOrderTab', top: 6, row: { gap: 10 } },
        },
      },
      grpContent: { is: 'Group', left: 24, right: 24, top: 196, bottom: 24 },
    },
  },
} satisfies Parts;

/** The orders that run, each with its page. */
export class RewardOrderView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override background = true;
  /** The one that is shown, or is to be. */
  private order = 0;
  /**
   * In the same order as the panes, so an index is good for both.
   */
  private tabs: OrderTab[] = [];
  private selIndex = 0;
  private running: number[] = [];
  /** The types of which the server has not told yet. */
  private readonly missing = new Set<number>();

  override initUI(): void {
    super.initUI();
    const { tabList, grpContent } = this.ui;
    tabList.tapSound = SoundId.TAP;
    this.setTabParent(grpContent);
    // `choose` sets `selIndex` before it sets the list's selection, so an event that comes from
    // that change stops here.
    this.addEUIEvent(tabList, 'selected', ({ data }) => data !== this.selIndex && this.choose(data));
  }

  override open(order = 0): void {
    super.open();
    this.order = order;
    this.observe(StarSoulOrderModel.ins().postMain, this.told);
    const clock = GameSceneModel.ins();
    this.refreshOn(this.ask, ...clock.on('EVENT_ZERO_HOUR'), ...clock.newDay);
  }

  private ask() {
    // The server's type is the place in OrderArr plus one: type 1 is order 3, type 3 is order 5.
    // Orders that are closed for the player are not asked for.
    const { missing } = this, types = OrderArr.map((_, i) => i + 1).filter((type) => isOpen(Conf.OrderCfg[OrderArr[type - 1]!]));
    this.running = [];
    missing.clear();
    for (const type of types) missing.add(type);
    // A timer left from an earlier request would build before the new answers are in.
    TimerMgr.ins().remove(this.build, this);
    if (!types.length) return this.build();
    // Set before anything is sent, so that `build` finds the timer to remove however soon the
    // answers come.
    TimerMgr.ins().delayTimer(PATIENCE, this.build, this);
    for (const type of types) StarSoulOrderCtrl.ins().sendMainMsg(type);
  }

  /** The pages ask the same for themselves: only the first answer of each counts. */
  private told({ act_type, is_open }: sent.soulwar.S2c_MainUi) {
    // `delete` gives false for a type that is not awaited, so a second answer, or one after the
    // patience is over, changes nothing.
    if (!this.missing.delete(act_type)) return;
    if (is_open) this.running.push(OrderArr[act_type - 1]!);
    if (!this.missing.size) this.build();
  }

  private build() {
    const { running, ui: { tabList } } = this;
    TimerMgr.ins().remove(this.build, this);
    this.missing.clear();
    const rows = Object.entries(Conf.OrderCfg).map(([id, row]: [string, OrderCfg]) => ({ id: Number(id), row }));
    // Orders 1 and 2 need only be open for the player. Orders 3 to 5 need the server's yes as
    // well, so one that did not answer in time is left out.
    const there = rows.filter(({ id, row }) => isOpen(row) && (!OrderArr.includes(id) || running.includes(id)));
    this.tabs = there.map(({ id, row }, index) => ({
      id, index, title: row.TabName, redNo: row.RedTips, funId: row.FuncId, className: row.ClassName, param: row.Param, icon: row.Icon,
    }));
    // `choose` keeps `order` up to date, so a rebuild at midnight finds the tab that the player
    // was on. If it is gone, the first tab with a red point is taken, or else the first of all.
    const { tabs } = this, wanted = tabs.findIndex(({ id }) => id === this.order);
    // The old panes have to go before the new ones are added, or the indexes of tabs and panes
    // would part.
    this.removeAllTabPane();
    tabList.rows.replaceAll(tabs);
    for (const { className, param } of tabs) this.addTabPane(className, param, 100);
    // `choose` reads the tab at its index and would fail on an empty list.
    if (!tabs.length) return this.setBtnHelp(0);
    this.choose(wanted >= 0 ? wanted : Math.max(0, tabs.findIndex(({ redNo }) => isOrderRed(redNo))));
    this.scrollTabs();
  }

  private choose(index: number) {
    this.selIndex = index;
    this.order = this.tabs[index]!.id;
    this.ui.tabList.selectedIndex = index;
    this.setBtnHelp(RULES[this.order] ?? 0);
    this.showTabView(index);
  }

  @delayFrame(1)
  private scrollTabs() {
    const { tabScr, tabList } = this.ui;
    // The window can be closed within the frame of delay, hence the test for the stage. Tabs
    // beyond the second scroll no further than index 1.
    if (this.stage) EuiUtils.scrollToIndex(tabScr, tabList, Math.min(this.selIndex, 1), false, Direction.HORIZONTAL);
  }
}

const isOpen = (row: OrderCfg | undefined) => !!row && ActivateUtils.checkIsOpen(row.FuncId);
