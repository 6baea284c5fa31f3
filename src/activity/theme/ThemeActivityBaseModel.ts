import type { themeactivity } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { call } from '../../framework/event/features';
import type { Known } from '../../framework/event/names';
import { post } from '../../framework/event/marks';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vmgr } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { kindOf } from './kindOf';

export type TabRow = themeactivity.TabRow;
export type ViewRow = themeactivity.ViewRow;

/** What the data of all tabs has in common. */
export interface TabBody {
  readonly act_type: number;
  readonly actsub_type?: number;
  readonly tab_no?: number;
  /** The seconds that are left; the stories say the moment itself. */
  readonly act_lefttime?: number;
  readonly left_time?: number;
}

type Take = (body: any) => unknown;
/** By the type of an activity. */
type Questions = Readonly<Record<number, number>>;

interface Route {
  readonly take: Take;
  readonly question: number;
}

/** Who asks for the configuration of an event. */
interface Asker {
  requestThemeActCfg(themeact_no: number): void;
  requestThemeViewCfg(): void;
}

/** The event of a family of themes: which one runs, and which of its tabs are open. */
export class ThemeActivityBaseModel extends BaseModel {
  /** Of the last one that ran. */
  themetId = 0;
  themetInfo: readonly TabRow[] = [];
  scene_type = 0;
  themeMainCfg: themeactivity.S2c_themeact_maincfg | undefined;
  enterInfoMap: Record<number, themeactivity.EntryButton> = {};
  /** The open tabs behind each entry button. */
  enterActList: Record<number, number[]> = {};
  /** All tabs, open or not. */
  tabCfgMap: Record<number, themeactivity.TabCfg> = {};
  themeActivityViewCfg: readonly themeactivity.ViewKind[] = [];
  /** The tab that was shown last. */
  curTabInfo: TabRow | null = null;
  /** The backgrounds that panels have chosen, by type of activity. */
  readonly themeBgMap: Record<number, string> = {};
  /** By type and sub-type. */
  private readonly views = new Map<string, ViewRow>();
  /** Who takes the data of a tab, by type of activity. */
  private readonly routes = new Map<number, Route>();
  /** When tabs end, by their numbers. */
  private readonly ends = new Map<number, number>();

  /** The window that shows its tabs. */
  getActivityView(): WindowName {
    return 'ThemeActivityView';
  }

  // What the server says

  setOnMainInfo({ themeact_no, tinfo = [], scene_type = 0 }: themeactivity.S2c_themeact_tablist, ctrl: Asker): void {
    const view = Vmgr.getView(this.getActivityView()), isNext = themeact_no !== this.themetId;
    this.scene_type = scene_type;
    this.themetInfo = tinfo;
    if (!themeact_no) {
      this.updateIcon();
      view?.expire();
      return;
    }
    if (isNext) {
      this.ends.clear();
      this.updateIcon();
    }
    ctrl.requestThemeActCfg(themeact_no);
    ctrl.requestThemeViewCfg();
    this.themetId = themeact_no;
    // The next event comes into the window. What lies over it belongs to the last one.
    if (isNext && view) Vmgr.closeOver(view);
    this.dispatch('THEMEACTIVITY_TABBTN_CHANGE');
  }

  upThemeActCfg(cfg: themeactivity.S2c_themeact_maincfg): void {
    const { act_btn_info = [], tcfg = [] } = cfg;
    this.themeMainCfg = cfg;
    if (act_btn_info.length) this.enterInfoMap = Object.fromEntries(act_btn_info.map((row) => [row.ActBtnNo, row]));
    if (!tcfg.length) return;
    this.enterActList = {};
    this.tabCfgMap = {};
    for (const row of tcfg) {
      const open = (this.enterActList[row.ActBtnNo] ??= []);
      if (this.checkOpenByTabNo(row.TabNo)) open.push(row.TabNo);
      this.tabCfgMap[row.TabNo] = row;
    }
    this.updateIcon();
    this.dispatch('THEMEACTIVITY_MAIN_UPDATE');
  }

  upThemeViewCfg({ klist = [] }: Partial<themeactivity.S2c_themeact_viewcfg>): void {
    this.themeActivityViewCfg = klist;
    this.views.clear();
    for (const { Kind, ilist = [] } of klist) {
      for (const row of ilist) if (!this.views.has(`${Kind} ${row.Id}`)) this.views.set(`${Kind} ${row.Id}`, row);
    }
    this.dispatch('THEME_VIEW_CFG');
  }

  /** The data of a tab, answered or pushed, goes to who takes its type. Does anybody? */
  refreshThemeDataBack(body: TabBody): boolean {
    const take = this.routeOf(body.act_type)?.take;
    this.fixEnd(body);
    take?.call(this, body);
    return !!take;
  }

  private routeOf(actType: number): Route | undefined {
    return this.routes.get(actType) ?? this.routes.get(kindOf(actType));
  }

  /** What asks for the data of a tab. */
  questionOf(actType: number): number | undefined {
    return this.routeOf(actType)?.question;
  }

  /** This method takes the data of these types, and of those that are the same in another family; beside each stands what asks for it. */
  protected takes(take: Take, questions: Questions): void {
    for (const [type, question] of Object.entries(questions)) this.routes.set(Number(type), { take, question });
  }

  /** The same for the method of another feature, which may be still to come. */
  protected hands<W extends string>(what: Known<W>, questions: Questions): void {
    this.takes((body) => (call as (what: string, body: unknown) => unknown)(what, body), questions);
  }

  /**
   * What is left becomes the moment when the tab ends, so that a record can be shown again later. Answers that do not go
   * through `refreshThemeDataBack` come here by themselves.
   */
  fixEnd({ act_type, tab_no = this.getThemetTabNo(act_type), act_lefttime, left_time }: TabBody): void {
    const left = act_lefttime ?? left_time, now = GameSceneModel.ins().serverTime;
    if (tab_no !== undefined && left !== undefined) this.ends.set(tab_no, left > now ? left : now + left);
  }

  // What others ask

  /** When a tab ends, in the server's seconds; 0 until its data is there. */
  endOf(tabNo: number): number {
    return this.ends.get(tabNo) ?? 0;
  }

  getThemetId(): number {
    return this.themetId;
  }

  getThemetInfo(): readonly TabRow[] {
    return this.themetInfo;
  }

  getThemetStatus(): boolean {
    return this.themetInfo.length > 0;
  }

  /** The first open tab of that type; without a sub-type any of them. */
  getThemeActInfo(actType: number, subType = 0): TabRow | undefined {
    return this.themetInfo.find(({ act_type, actsub_type }) => act_type === actType && (!subType || actsub_type === subType));
  }

  getThemetTabNo(actType: number): number | undefined {
    return this.getThemeActInfo(actType)?.tab_no;
  }

  themeIsOpen(actType: number, subType: number): boolean {
    return this.themetInfo.some(({ act_type, actsub_type }) => act_type === actType && actsub_type === subType);
  }

  checkOpenByTabNo(tabNo: number): boolean {
    return this.themetInfo.some(({ tab_no }) => tab_no === tabNo);
  }

  getThemeMainCfg(): themeactivity.S2c_themeact_maincfg | undefined {
    return this.themeMainCfg;
  }

  getThemeTabCfg(tabNo: number): themeactivity.TabCfg | undefined {
    return this.tabCfgMap[tabNo];
  }

  /** How an activity looks. */
  getThemeActivityViewByType(actType: number, subType: number): ViewRow | undefined {
    return this.views.get(`${actType} ${subType}`);
  }

  /** Does an entry button lead anywhere? */
  checkThemeIconShow(button: number): boolean {
    return !!this.enterActList[button]?.length;
  }

  /** The red points of the activities behind an entry button. */
  redsOf(button: number): readonly number[] {
    const open = this.themetInfo.filter(({ tab_no }) => this.enterActList[button]?.includes(tab_no));
    return open.flatMap(({ act_type, actsub_type }) => this.getThemeActivityViewByType(act_type, actsub_type)?.RedTipsNo ?? []);
  }

  getSceneType(button: number): number {
    return this.knows(button) ? (this.enterInfoMap[button]?.scene_type ?? 0) : this.scene_type;
  }

  getThemeIcon(button: number): string | undefined {
    return (this.knows(button) ? this.enterInfoMap[button] : this.themeMainCfg)?.ThemeBtn;
  }

  /** The first button is the event's own: it has no row that counts. */
  private knows(button: number): boolean {
    return button !== 0 && Object.keys(this.enterInfoMap).length > 0;
  }

  get curOpenTabNo(): number | undefined {
    return this.curTabInfo?.tab_no;
  }

  setViewTabInfo(tab: TabRow): void {
    this.curTabInfo = tab;
  }

  // What panels ask for

  /** The window takes no touches while a panel shows something that nothing may interrupt. Who says false says true in every case. */
  setTouch(on: boolean): void {
    this.dispatch('VIEW_TOUCH_CLICK', [on]);
  }

  /** The background of the window while that activity is shown. */
  @post
  setThemBg<T extends { act_type: number }>(tab: T, background: string): T {
    this.themeBgMap[tab.act_type] = background;
    return tab;
  }

  /** Offers to go to the tab that yields a thing; `named` puts the name of the activity into the question. */
  showOpenView(item: number | string, question: string, named = false): void {
    const { ItemWay = [] } = (typeof item === 'number' ? Conf.ItemData[item] : Conf.ItemVirtualData[item]) ?? {};
    const ways = ItemWay.flatMap((way) => this.themeMainCfg?.iway?.find(({ id }) => id === way) ?? []);
    const open = ways.find(({ actType, subType }) => this.themeIsOpen(actType, subType));
    if (!open) return Toast.popTip(Lang.ACT_NOT_OPEN);
    const { actType, subType } = open, { Name = '' } = this.getThemeActivityViewByType(actType, subType) ?? {};
    const go = () => void Vmgr.openNamed(this.getActivityView(), [actType, subType]);
    ConfirmWin.showTips(named ? StringUtils.format(question, Name) : question, go);
  }

  updateIcon(): void {
    call('ActivateModel.updateIcon');
  }
}
