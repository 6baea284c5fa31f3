import type { themeactivity } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { call } from '../../framework/event/features';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';

export type TabRow = themeactivity.TabRow;
export type ViewRow = themeactivity.ViewRow;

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

  /** The window that shows its tabs. */
  getActivityView(): WindowName {
    return 'ThemeActivityView';
  }

  // What the server says

  setOnMainInfo({ themeact_no, tinfo = [], scene_type = 0 }: themeactivity.S2c_themeact_tablist, ctrl: Asker): void {
    this.scene_type = scene_type;
    this.themetInfo = tinfo;
    if (!themeact_no) {
      this.updateIcon();
      const view = this.getActivityView();
      if (Vmgr.getView(view)) Vclose(view);
      return;
    }
    if (themeact_no !== this.themetId) this.updateIcon();
    ctrl.requestThemeActCfg(themeact_no);
    ctrl.requestThemeViewCfg();
    this.themetId = themeact_no;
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
    this.dispatch('THEME_VIEW_CFG');
  }

  // What others ask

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
    return this.themeActivityViewCfg.find(({ Kind }) => Kind === actType)?.ilist?.find(({ Id }) => Id === subType);
  }

  /** Does an entry button lead anywhere? */
  checkThemeIconShow(button: number): boolean {
    return !!this.enterActList[button]?.length;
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

  updateIcon(): void {
    call('ActivateModel.updateIcon');
  }
}
