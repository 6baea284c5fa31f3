import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { Direction, EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { MoneyType } from '../../role/MoneyType';
import { RedPointModel } from '../../role/RedPointModel';
import { full } from '../../ui/kit/look';
import { navTab } from '../../ui/kit/tabSkin';
import { isRed, type TabEntry } from '../../ui/tab/TabEntry';
import { Toast } from '../../ui/toast/Toast';
import type { ThemeActBase } from './ThemeActBase';
import { ThemeActHelper, type ThemeModel } from './ThemeActHelper';
import type { TabRow } from './ThemeActivityBaseModel';
import { iconOf, panelOf } from './ThemePanels';

const FOOT = 136;
/** So many tabs stand before the chosen one. */
const BEFORE = 2;
/** A tab with the gap behind it. */
const TAB = navTab.self.width + 4;
const BACKGROUND = 'ui2/bg/sky_festival.jpg';

/** Leads to tabs that are not to be seen; red where something waits in one. */
const beyond = { is: 'InkButton', right: 5, bottom: 34, width: 56, height: 64, visible: false } as const;

const ThemeActivityViewSkin = {
  imgBg: { is: 'Picture', ...full, source: BACKGROUND },
  gpContent: { is: 'Group', ...full, top: 84, bottom: FOOT },
  topGp: { is: 'Group', left: 0, right: 0, top: 0, height: 84, parts: { comTopView: { is: 'TopStrip', moneys: [0, 2] } } },
  gpTit: {
    is: 'Group', left: 0, right: 0, bottom: 0, height: FOOT, parts: {
      bottom: { is: 'BottomStrip', height: FOOT },
      tabScr: {
        is: 'Scroller', left: 118, right: 68, bottom: 0, height: 132, scrollsY: false, parts: {
          tabs: { is: 'List', rowClass: 'Tab', rowSkin: navTab, row: { gap: 4 } },
        },
      },
      btnBefore: { ...beyond, label: '‹' },
      btnBehind: { ...beyond, label: '›' },
    },
  },
  btnClose: { is: 'BackButton', left: 18, bottom: 24 },
  gpTopEff: { is: 'Group', ...full, touchable: false },
} satisfies Parts;

/** A theme event that runs: a tab for each of its activities. Its panels hide and cover parts of it for a while. */
export class ThemeActivityView extends BaseWin<typeof ThemeActivityViewSkin> {
  static override skin: object = ThemeActivityViewSkin;
  static override readonly funcId: number = Func.THEME;
  /** The family. */
  readonly actType: number = 1;
  /** The tabs that it was opened for, and in which event; else it shows those behind one of the event's buttons. */
  private only: readonly number[] | undefined;
  private event = 0;
  private button = 0;
  private shown: TabRow[] = [];
  private builtFor = '';

  getCtrl() {
    return ThemeActHelper.getCtrl(this.actType)!;
  }

  getModel(): ThemeModel {
    return this.getCtrl().getModel();
  }

  override initUI(): void {
    super.initUI();
    const model = this.getModel(), { tabs, tabScr, gpContent, btnBefore, btnBehind } = this.ui;
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.choose(data));
    this.setTabParent(gpContent);
    this.addTouchEvent(btnBefore, () => this.goBeyond(-1));
    this.addTouchEvent(btnBehind, () => this.goBeyond(1));
    this.addEUIEvent(tabScr, 'scroll', this.showBeyond);
    this.refreshOn(this.showBeyond, RedPointModel.ins().postServerRPUpdate);
    model.onEv('VIEW_TOUCH_CLICK', ([on]: [boolean]) => void (this.childrenTouchable = on), this);
    this.observe(model.setThemBg, this.showBackground);
  }

  /** On an activity; `isSingle` shows no other one, `tabNos` those alone. */
  override open(actType = 0, subType = 0, isSingle = false, tabNos?: readonly number[]): void {
    super.open();
    const model = this.getModel(), before = this.getCurPanel<ThemeActBase>();
    const asked = actType ? model.getThemeActInfo(actType, subType) : undefined;
    this.only = isSingle && asked ? [asked.tab_no] : tabNos;
    this.event = model.getThemetId();
    this.button = model.getThemeTabCfg(asked?.tab_no ?? this.only?.[0] ?? 0)?.ActBtnNo ?? 0;
    this.build(asked?.tab_no);
    // There was nothing to show.
    if (!this.stage) return;
    // The last word about an event: its tabs and their buttons are there by then.
    this.refreshOn(this.build, ...model.on('THEME_VIEW_CFG'));
    // A way has led back to it: much may have been done since.
    if (before && before === this.getCurPanel()) before.renew();
    this.scrollTabs();
  }

  /** An event of another family that was in front has used what the panels of all events share. */
  override setVisible(on: boolean): void {
    const { openTab } = ThemeActHelper, comesBack = on && !this.visible;
    super.setVisible(on);
    if (comesBack && openTab && ThemeActHelper.getActType(openTab.act_type) !== this.actType) this.choose(this.getTabPaneIndex());
  }

  /** The tabs, where they are not the same any more. */
  private build(wanted = this.shown[this.getTabPaneIndex()]?.tab_no) {
    const model = this.getModel(), { tabs } = this.ui, id = model.getThemetId();
    const isNamed = id === this.event && !!this.only, only = isNamed ? this.only : model.enterActList[this.button];
    const open = model.getThemetInfo().filter((row) => {
      return panelOf(row) && (!only?.length || only.includes(row.tab_no)) && (isNamed || !lookOf(model, row)?.NoShow);
    });
    if (!open.length) {
      Toast.popTip(Lang.ACT_NOT_OPEN);
      return this.closeSelf();
    }
    const looks = open.map((row) => lookOf(model, row)), isFor = JSON.stringify([id, open, looks]);
    const place = Math.max(0, open.findIndex(({ tab_no }) => tab_no === wanted));
    if (isFor === this.builtFor) {
      if (place !== this.getTabPaneIndex()) this.choose(place);
      return;
    }
    this.builtFor = isFor;
    this.shown = open;
    this.removeAllTabPane();
    for (const row of open) this.addTabPane(panelOf(row)!, row, 100);
    tabs.rows.replaceAll(open.map((row, i) => ({ title: looks[i]?.Name ?? '', icon: iconOf(row), redArr: looks[i]?.RedTipsNo ?? [] })));
    tabs.visible = open.length > 1;
    this.choose(place);
  }

  private choose(index: number) {
    const { tabs, comTopView } = this.ui;
    this.giveBack();
    tabs.selectedIndex = index;
    comTopView.title = lookOf(this.getModel(), this.shown[index]!)?.Name ?? '';
    comTopView.moneys = [MoneyType.Cash, MoneyType.RealYuanBao];
    this.setBtnHelp(0);
    this.showTabView(index);
    this.showBackground();
  }

  /** Whatever the last panel has hidden, covered or switched off is there again. */
  private giveBack() {
    const { topGp, gpTit, btnClose, gpTopEff } = this.ui;
    for (const part of [topGp, gpTit, btnClose]) Object.assign(part, { visible: true, alpha: 1 });
    if (this.comMoneyBar) this.comMoneyBar.visible = true;
    gpTopEff.clear();
    gpTopEff.touchable = false;
    this.childrenTouchable = true;
  }

  private showBackground() {
    const tab = this.shown[this.getTabPaneIndex()];
    this.ui.imgBg.source = this.getModel().themeBgMap[tab?.act_type ?? 0] ?? BACKGROUND;
  }

  @delayFrame(2)
  private scrollTabs() {
    const { tabScr, tabs } = this.ui, first = Math.max(0, tabs.selectedIndex - BEFORE);
    if (!this.stage) return;
    EuiUtils.scrollToIndex(tabScr, tabs, first, false, Direction.HORIZONTAL);
    this.showBeyond();
  }

  /** The nearest tab that is not to be seen on the bar: before those that are (-1), or behind them (1). */
  private tabBeyond(side: number): number {
    const { tabScr, tabs } = this.ui, from = tabs.scrollX / TAB - 0.5;
    return side < 0 ? Math.ceil(from) - 1 : Math.floor(from + tabScr.width / TAB) + 1;
  }

  /** The nearest of them with a red dot; -1 where there is none. */
  private waitingTab(side: number): number {
    const items = this.ui.tabs.rows.items as TabEntry[];
    let i = this.tabBeyond(side);
    while (items[i] && !isRed(items[i]!)) i += side;
    return items[i] ? i : -1;
  }

  /** One of both buttons: to what waits, or else onwards, and back at the end. */
  private showBeyond() {
    const { btnBefore, btnBehind, tabs } = this.ui, isThere = (side: number) => !!tabs.rows.items[this.tabBeyond(side)];
    btnBefore.red = this.waitingTab(-1) >= 0;
    btnBehind.red = this.waitingTab(1) >= 0;
    btnBehind.visible = isThere(1) && (btnBehind.red || !btnBefore.red);
    btnBefore.visible = isThere(-1) && !btnBehind.visible;
  }

  /** To what waits there, or else a little further. */
  private goBeyond(side: number) {
    const { tabScr, tabs } = this.ui, waiting = this.waitingTab(side), next = waiting < 0 ? this.tabBeyond(side) : waiting;
    EuiUtils.scrollToIndex(tabScr, tabs, Math.max(0, next - BEFORE), false, Direction.HORIZONTAL, true, () => this.showBeyond());
  }
}

const lookOf = (model: ThemeModel, { act_type, actsub_type }: TabRow) => model.getThemeActivityViewByType(act_type, actsub_type);
