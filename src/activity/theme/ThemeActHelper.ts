import { feature } from '../../framework/event/features';
import type { WindowName } from '../../framework/view/windows';
import type { TabRow, ThemeActivityBaseModel } from './ThemeActivityBaseModel';

/** What all families have. */
export interface ThemeCtrl {
  getModel(): ThemeActivityBaseModel;
  sentThemeViewUiMsg(themeact_no: number, tab_no: number, act_type: number): void;
}

const ctrls: Readonly<Record<number, string>> = { 1: 'ThemeActivityCtrl', 2: 'ThemeActivity2Ctrl', 3: 'LinkThemeActivityCtrl' };
const views: Readonly<Record<number, WindowName>> = { 1: 'ThemeActivityView', 2: 'ThemeActivityView2' };

/** The families of theme events, and the tab that the player has seen last. */
export class ThemeActHelper {
  /** The tab of the panel that was built, shown or brought back last. */
  static openTab: TabRow | null = null;

  /** The family of a type of activity. */
  static getActType(actType: number): number {
    if (actType < 1000) return 1;
    return actType < 2000 ? 2 : 3;
  }

  /** Nothing while that family is still to come. */
  static getCtrl(family: number): ThemeCtrl | undefined {
    return feature<ThemeCtrl>(ctrls[family] ?? '');
  }

  static getCtrlByType(actType: number): ThemeCtrl | undefined {
    return ThemeActHelper.getCtrl(ThemeActHelper.getActType(actType));
  }

  static getActBaseView(family: number): WindowName | undefined {
    return views[family];
  }

  static setOpenActTabInfo(tab: TabRow): void {
    ThemeActHelper.openTab = tab;
  }
}
