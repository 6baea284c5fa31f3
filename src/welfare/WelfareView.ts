import { clamp, type Parts } from '../engine';
import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { feature } from '../framework/event/features';
import { delayFrame } from '../framework/event/marks';
import { Log } from '../framework/util/Log';
import { SoundId } from '../framework/sound/SoundId';
import { Direction, EuiUtils } from '../framework/util/EuiUtils';
import { StringUtils } from '../framework/util/StringUtils';
import { BaseWin } from '../framework/view/BaseWin';
import { PHPReportAPI } from '../login/web/PHPReportAPI';
import { MoneyType } from '../role/MoneyType';
import { RedPointModel } from '../role/RedPointModel';
import { full } from '../ui/kit/look';
import { Toast } from '../ui/toast/Toast';
import { type ActivityChange, ActivityStatus, LimitActivateModel } from './limited/LimitActivateModel';
import { PlatFormModel } from './PlatFormModel';
import { WelfareHelp, WelfarePage, type WelfareRow } from './WelfareHelp';
import type { WelfareTabItem } from './WelfareTabItem';

const FOOT = 136;

const skin = {
  bgImg: { is: 'Picture', left: 0, right: 0, top: 0 },
  tabView: { is: 'Group', ...full, top: 84, bottom: FOOT },
  comTopView: { is: 'TopStrip' },
  bottom: { is: 'BottomStrip', height: FOOT },
  tabScr: {
    is: 'Scroller', left: 118, right: 8, bottom: 0, height: 132, scrollsY: false, parts: {
      tabList: { is: 'List', rowClass: 'WelfareTabItem', row: { gap: 4 } },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 24 },
} satisfies Parts;

/** The step of the statistics that each kind is. */
const STEPS: Readonly<Record<number, number>> = { 1: 12, 7: 13, 3: 15, 2: 16, 6: 22 };
/** Rules that other windows explain. */
const NOT_HERE = [34, 46, 121];
/** So many tabs stand before the chosen one. */
const BEFORE = 3;
/** Pages that are another one while the adventure of risks runs. */
const AT_RISK: Readonly<Record<string, string>> = { DemonView: 'RiskDHView', RiskNoteView: 'RiskYJView' };

/** A family of pages: welfare, recharge, activities. Which ones say the tables, by kind. */
export class WelfareView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  private kind = 0;
  private tabArr: WelfareRow[] = [];
  /** -1 where none is chosen. */
  private selIndex = -1;
  /** What the first pane is shown with. */
  private subParam: unknown[] = [];

  static checkOpen(row: WelfareRow): boolean {
    return WelfareHelp.checkOpen(row);
  }

  static getFuncId(kind: number): number | undefined {
    return WelfareHelp.getFuncId(kind);
  }

  static getWelfareCfgById(id: number): WelfareRow | undefined {
    return WelfareHelp.getWelfareCfgById(id);
  }

  static checKSevenDay(): boolean {
    return WelfareHelp.checKSevenDay();
  }

  /** Tells the console which red points are on. */
  static checkRP(kind = 1): void {
    for (const { Name, RedTipsNo = [] } of WelfareHelp.getRows(kind)) {
      for (const no of RedTipsNo) {
        if (RedPointModel.ins().getRPByNo(no)) console.error(StringUtils.format(Log.LangLog[1271]!, kind, Name, no));
      }
    }
  }

  override initUI(): void {
    super.initUI();
    const { tabList, tabView } = this.ui;
    tabList.tapSound = SoundId.TAP;
    tabList.onRowMade = (_, item) => (item as WelfareTabItem).setClickEvent(seen);
    this.setTabParent(tabView);
    this.addEUIEvent(tabList, 'selected', ({ data }) => this.choose(data));
    this.observe('ImmortalGiftModel.close', () => this.endImmortalGift());
    feature('JadeActivateModel')?.onEv('UPDATE_ACT', this.onUpdateView, this);
    LimitActivateModel.ins().onEv('LIMIT_ACTIVE_UPDATE', this.activityChanged, this);
    this.observe(PlatFormModel.ins().welfarepush, this.onUpdateView);
  }

  /** On a page, or on the first where something waits. What follows goes to the pane. */
  override open(kind: number, id?: number, ...paneArgs: unknown[]): void {
    super.open();
    this.kind = kind;
    this.tabArr = WelfareHelp.getCfgArr(kind);
    if (!this.tabArr.length) {
      Toast.popTip(Lang.NOOPENTIPS);
      return this.closeSelf();
    }
    this.subParam = paneArgs;
    const isKnown = WelfareHelp.getRows(kind).some(({ Id }) => Id === id);
    const wanted = isKnown ? ({ Id }: WelfareRow) => Id === id : WelfareHelp.isRed;
    this.selIndex = Math.max(0, this.tabArr.findIndex(wanted));
    this.fill();
    this.scrollTabs();
    const step = STEPS[kind];
    if (step) PHPReportAPI.ins().track(step);
  }

  /** Looks again which pages there are. While they stay the same, so do their panes. */
  onUpdateView(): void {
    const now = WelfareHelp.getCfgArr(this.kind), { tabArr } = this;
    if (now.length === tabArr.length && now.every((row, i) => row === tabArr[i])) return;
    this.tabArr = now;
    this.refView();
  }

  override setVisible(on: boolean): void {
    const comesBack = on && !this.visible;
    super.setVisible(on);
    if (comesBack) (this.getCurPanel() as { requestRankUI?(): void } | undefined)?.requestRankUI?.();
  }

  private refView() {
    if (!this.tabArr.length) return this.closeSelf();
    this.selIndex = clamp(this.selIndex, 0, this.tabArr.length - 1);
    this.fill();
  }

  /** New tabs and panes; the chosen one shows. */
  private fill() {
    const { tabArr, selIndex, subParam, ui: { tabList } } = this;
    this.removeAllTabPane();
    if (feature('RiskCtrl')?.getModel()?.isOpen) {
      for (const row of tabArr) row.ClassName = AT_RISK[row.ClassName!] ?? row.ClassName!;
    }
    tabList.rows.replaceAll(tabArr);
    for (const { ClassName, Param } of tabArr) this.addTabPane(ClassName!, Param, 100);
    this.subParam = [];
    if (!tabArr.length) return this.showFrame();
    tabList.selectedIndex = selIndex;
    this.showTabView(selIndex, ...subParam.slice(0, 1));
    this.showFrame();
    seen(tabArr[selIndex]!);
  }

  private choose(index: number) {
    if (index === this.selIndex) return;
    this.selIndex = index;
    this.showTabView(index);
    this.showFrame();
  }

  /** Title, rules, moneys and ground of the chosen page. */
  private showFrame() {
    const { comTopView, bgImg } = this.ui, { TitleImg, BgImg } = Conf.WelfareCfg[this.kind] ?? {}, row = this.tabArr[this.selIndex];
    const { ActBg = BgImg, isVCenter, HelpId = 0, Id } = row ?? {};
    if (TitleImg) comTopView.setTitScoure(`img_biaoti_${TitleImg}_png`);
    if (ActBg) bgImg.source = `ui2/bg/${ActBg}.jpg`;
    Object.assign(bgImg, isVCenter ? { top: NaN, midY: 0 } : { top: 0, midY: NaN });
    comTopView.setHelpId(NOT_HERE.includes(HelpId) ? 0 : HelpId);
    const sellsSkins = Id === WelfarePage.RISK_SHOP;
    comTopView.comMoneyBar.initMoneyTypes(sellsSkins ? [MoneyType.RealYuanBao] : [MoneyType.Cash, MoneyType.RealYuanBao]);
    if (sellsSkins) comTopView.comMoneyBar.showBagItems([Conf.SkinShopCnf.VItemNo]);
  }

  @delayFrame(2)
  private scrollTabs() {
    const { tabScr, tabList } = this.ui, first = Math.max(0, this.selIndex - BEFORE);
    if (this.stage) EuiUtils.scrollToIndex(tabScr, tabList, first, false, Direction.HORIZONTAL);
  }

  private activityChanged(change?: ActivityChange) {
    if (change?.status === ActivityStatus.OVER) this.endActivity();
    else if (!change || (change.status === ActivityStatus.RUNNING && !this.tabArr.some(({ LimitType }) => LimitType === change.type))) {
      this.onUpdateView();
    }
  }

  /** Pages whose activity is over go; the rankings' page stands for several, and stays while one of them runs. */
  private endActivity() {
    const { tabArr, selIndex } = this, now = WelfareHelp.getCfgArr(this.kind);
    const left = tabArr.filter((row) => !row.LimitType || now.includes(row));
    if (left.length === tabArr.length) return;
    const wasShown = selIndex >= 0 && !left.includes(tabArr[selIndex]!);
    this.tabArr = left;
    if (wasShown) this.selIndex = 0;
    this.refView();
    if (wasShown) this.scrollTabs();
  }

  /** The gift is over: its tab goes, and none is lit. Who looked at another page stays there. */
  private endImmortalGift() {
    const { tabArr, ui: { tabList, tabScr } } = this, shown = tabArr[this.selIndex];
    const left = tabArr.filter(({ Id }) => Id !== WelfarePage.IMMORTAL_GIFT);
    if (left.length === tabArr.length) return;
    this.tabArr = left;
    this.selIndex = Math.max(0, left.indexOf(shown!));
    this.refView();
    this.selIndex = tabList.selectedIndex = -1;
    tabScr.scrollX = 0;
  }
}

/** The player has been on a page: it is not new any more. */
function seen({ FunId }: WelfareRow): void {
  if (FunId && RedPointModel.ins().getNewFuncRP([FunId])) RedPointModel.ins().removeNewFuncRP(FunId);
}
