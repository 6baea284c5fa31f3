/*
 * Builds the row of investment tabs and the panes below it from the records in `PassinvestModel`
 * and, for the tower, from `TowerInvestModel`. `onAdded` registers its listeners and then asks for
 * all investments. The news runs `updateView`, which works out the tabs that should exist,
 * requests what the pass and tower tabs still need, and calls `build` if the set has changed.
 * `showTab` switches the pane and remembers the choice in `jumpToViewType` and `selectIndex`,
 * which the next `build` starts from.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { delayFrame } from '../../framework/event/marks';
import { SoundId } from '../../framework/sound/SoundId';
import { Direction, EuiUtils } from '../../framework/util/EuiUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { RedPointModel } from '../../role/RedPointModel';
import { full } from '../../ui/kit/look';
import { TaskCtrl } from '../task/TaskCtrl';
import { WelfareView } from '../WelfareView';
import { InvestHelp, InvestNewFundKey, type InvestRecord, InvestType } from './InvestHelp';
import {
  investPanes, type InvestTab, investTab, InvestToPassType, InvestViewCnfs, InvestViewType, PassInvestTaskTypes, PassInvestViewTypes,
  TaskTypeToFreeType,
} from './investTabs';
import { PassinvestCtrl } from './PassinvestCtrl';
import { PassinvestModel } from './PassinvestModel';
import { TowerInvestCtrl } from './TowerInvestCtrl';
import { eTowerInvestEvent, TowerInvestModel } from './TowerInvestModel';

const skin = {
  self: { is: 'Self', ...full },
  scrTabs: {
    is: 'Scroller', left: 16, right: 16, top: 8, height: 72, scrollsY: false, parts: {
      tabList: { is: 'List', rowClass: 'InvestTabItem', row: { gap: 10, pad: { top: 10, right: 8 } } },
    },
  },
  grpPane: { is: 'Group', ...full, top: 88 },
  cardEmpty: { is: 'Paper', midX: 0, midY: -40, width: 460, height: 300, visible: false, parts: {
    note: { is: 'EmptyNote', midX: 0, midY: 0, text: '暂无可参与的投资' },
  } },
} satisfies Parts;

const BOUGHT = 1;
const OVER = 2;
const CAN_TAKE = 1;

/** The investments: each that can be had or still pays has a tab. */
export class InvestView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /** The place of the tab that was shown last. */
  selectIndex = 0;
  /** What is shown, or to be shown first. */
  jumpToViewType: number | undefined;
  /** What a tab needs besides was asked for. */
  initPass = false;
  /**
   * `onAdded` leaves both flags as they are, so adding the same pane again does not repeat these
   * requests.
   */
  initTower = false;
  tabAry: InvestTab[] = [];
  /** The tabs come in with the first build, which brings the chosen one into view. */
  private isFirst = true;
  /**
   * Keeps `showNone` from telling the welfare window again with every update that brings no tabs.
   */
  private toldEmpty = false;

  static getActivateIsOpen(record?: InvestRecord, funcId?: number): boolean {
    return InvestHelp.getActivateIsOpen(record, funcId);
  }

  static isShowRP(): boolean {
    return InvestHelp.isShowRP();
  }

  override onAdded(viewType?: number): void {
    const model = PassinvestModel.ins(), { tabList, grpPane } = this.ui;
    // `??` lets view type 0 through, and without an argument the tab that was shown last stays the
    // wanted one.
    this.jumpToViewType = viewType ?? this.jumpToViewType;
    // With `tabAry` empty, the next update that has tabs differs from it and leads to a build.
    Object.assign(this, { isFirst: true, toldEmpty: false, tabAry: [] });
    this.setTabParent(grpPane);
    tabList.tapSound = SoundId.TAP;
    this.addEUIEvent(tabList, 'selected', ({ data }) => this.showTab(data));
    for (const event of ['GET_ALL_INVEST', 'REFRESH_INVEST']) model.onEv(event, this.updateView, this);
    // Here the tabs themselves stay, so drawing their rows again is enough.
    model.onEv('BUY_BACK', this.refreshTabs, this);
    PassinvestCtrl.ins().requestAllInvest();
  }

  /** The investments that have a tab now. */
  getTabData(): InvestTab[] {
    const model = PassinvestModel.ins();
    // The tower is open by its own model; the others are judged by their record. The call is more
    // than a question: it also removes the mark as new from an investment that has no tab.
    const isShown = ({ viewCnf: { viewType, fundId } }: InvestTab) =>
      (viewType === InvestViewType.TOWER && TowerInvestModel.ins().isOpen) ||
      InvestHelp.getActivateIsOpen(model.getInvestData(InvestToPassType[viewType]!), fundId);
    return InvestViewCnfs.map(investTab).filter(isShown);
  }

  updateView(): void {
    // Until the first answer there are no records, which must not be mistaken for having no
    // investments.
    if (!PassinvestModel.ins().investObj) return;
    const tabs = this.getTabData(), has = (type: number) => tabs.some(({ viewCnf }) => viewCnf.viewType === type);
    this.ui.cardEmpty.visible = !tabs.length;
    if (!tabs.length) return this.showNone();
    if (has(InvestViewType.PASS) && !this.initPass) this.preparePass();
    // Pass data may arrive later, but the tower's is waited for: the build is put off until `come`
    // calls this method again. `initTower` is set by then, so the second run gets past this line.
    if (has(InvestViewType.TOWER) && !this.initTower) return this.prepareTower();
    // Tabs are compared by `index` and order, so news that changes only the contents of a record
    // does not rebuild the panes.
    const { tabAry } = this, isSame = tabs.length === tabAry.length && tabs.every(({ index }, i) => index === tabAry[i]!.index);
    // The panes follow their own news. Nobody is taken from what he looks at.
    if (isSame || (tabAry.length && this.jumpToViewType === InvestViewType.PASS && has(InvestViewType.PASS))) return;
    this.build(tabs);
  }

  private showNone() {
    this.removeAllTabPane();
    this.tabAry = [];
    this.ui.tabList.rows.replaceAll([]);
    if (!this.toldEmpty) WelfareView.ins()?.onUpdateView();
    this.toldEmpty = true;
  }

  private preparePass() {
    this.initPass = true;
    // The order must match `PassInvestTaskTypes`, as `i` picks the task type that belongs to each
    // investment.
    [InvestType.PASS, InvestType.PASS_SECOND, InvestType.PASS_THIRD].forEach((type, i) => {
      PassinvestCtrl.ins().passInvestGetAct(type);
      TaskCtrl.ins().requestTaskInfo(TaskTypeToFreeType[PassInvestTaskTypes[i]!]!);
    });
  }

  private prepareTower() {
    const model = TowerInvestModel.ins(), come = () => {
      // Stops listening first, so that later tower updates don't run this again.
      model.offEv(eTowerInvestEvent.UPDATE, come, this);
      this.updateView();
    };
    this.initTower = true;
    // Listens before the request goes out, so the answer can't be missed.
    model.onEv(eTowerInvestEvent.UPDATE, come, this);
    TowerInvestCtrl.ins().requestTowerInvestMainUi();
  }

  private build(tabs: InvestTab[]) {
    const { tabList } = this.ui;
    this.removeAllTabPane();
    // Has to be set before `showTab`, which looks the index up in it.
    this.tabAry = tabs;
    // Chooses only if no view was asked for or shown before.
    this.jumpToViewType ??= chooseViewType(tabs);
    // Panes are added in the order of the tabs, so one index serves both.
    for (const { viewCnf } of tabs) this.addTabPane(investPanes[viewCnf.viewType]!, undefined, 100);
    const wanted = tabs.findIndex(({ viewCnf }) => viewCnf.viewType === this.jumpToViewType);
    // If the wanted tab is gone, its old place is used, cut to the last tab: index 4 with four
    // tabs left becomes 3.
    const index = wanted >= 0 ? wanted : Math.min(this.selectIndex, tabs.length - 1);
    tabList.rows.replaceAll(tabs);
    tabList.selectedIndex = index;
    this.showTab(index);
    if (this.isFirst) this.scrollTabs(index);
    this.isFirst = false;
  }

  private showTab(index: number) {
    const { viewType } = this.tabAry[index]!.viewCnf, key = InvestNewFundKey + InvestToPassType[viewType];
    this.jumpToViewType = viewType;
    this.selectIndex = index;
    this.showTabView(index);
    // Having been shown, the investment no longer counts as new.
    if (RedPointModel.ins().getNewFuncRP([key])) RedPointModel.ins().removeNewFuncRP(key);
  }

  private refreshTabs() {
    // The selection is read before the rows are replaced and put back afterwards.
    const { tabList } = this.ui, { selectedIndex } = tabList;
    tabList.rows.replaceAll(this.tabAry);
    tabList.selectedIndex = selectedIndex;
  }

  @delayFrame(2)
  private scrollTabs(index: number) {
    // Runs two frames late, when the pane may already have left the stage.
    if (this.stage) EuiUtils.scrollToIndex(this.ui.scrTabs, this.ui.tabList, index, false, Direction.HORIZONTAL, true);
  }
}

/** Where something waits; else where something can be taken, else where something can be bought. */
function chooseViewType(tabs: readonly InvestTab[]): number {
  // The first red tab in the order of the row wins.
  const red = tabs.find(({ redArr }) => RedPointModel.ins().checkArrRP(redArr));
  if (red) return red.viewCnf.viewType;
  let canBuy: number | undefined;
  for (const { viewCnf: { viewType } } of tabs) {
    for (const { isBought, canTake } of offersOf(viewType)) {
      // Ends the search at once, even if an earlier tab had something to buy. That one is merely
      // remembered in `canBuy`, which keeps the first find.
      if (isBought && canTake) return viewType;
      if (!isBought) canBuy ??= viewType;
    }
  }
  return canBuy ?? InvestViewType.GENERAL;
}

/** What a tab sells, and whether it still pays. */
function offersOf(viewType: number): { isBought: boolean; canTake: boolean }[] {
  if (viewType === InvestViewType.TOWER) {
    const model = TowerInvestModel.ins();
    // Leaves out tiers whose floor limit is not reached or whose info is missing; the `!` below
    // relies on that. A tier with five entries in `TowerLv` and three rewards in its info gives
    // `canTake` true, with five rewards false.
    return Object.entries(Conf.TowerInvest).filter(([id, { LimitTowerLv }]) => LimitTowerLv <= model.lv && model.getInfo(Number(id)))
      .map(([id, { TowerLv }]) => ({
        isBought: model.isPay(Number(id)), canTake: Object.keys(TowerLv).length !== model.getInfo(Number(id))!.rewards.length,
      }));
  }
  // The pass tab stands for several investments, so each of them is looked at.
  const types = viewType === InvestViewType.PASS ? PassInvestViewTypes : [viewType];
  // A missing record becomes an empty list, which `flatMap` drops.
  const records = types.flatMap((type) => PassinvestModel.ins().getInvestData(InvestToPassType[type]!) ?? []);
  return records.filter(({ act_state }) => act_state !== OVER)
    .map(({ act_state, is_get }) => ({ isBought: act_state === BOUGHT, canTake: is_get === CAN_TAKE }));
}
