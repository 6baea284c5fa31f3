import { feature } from '../../framework/event/features';
import { viewCode } from '../../framework/view/ViewCode';
import type { WindowName } from '../../framework/view/windows';
import type { ThemeGamesAsker } from './links/ThemeGamesAsker';
import type { ThemeGamesData } from './links/ThemeGamesData';
import type { TabRow, ViewRow } from './ThemeActivityBaseModel';

/** What a panel of any family asks, and what it shows. */
export type ThemeCtrl = ThemeGamesAsker;
export type ThemeModel = ThemeGamesData;

/** A window, a pane or a row that a panel has brought: it belongs to the tab of that panel. */
export interface IThemActView {
  tabInfo?: TabRow;
  _ctrl?: ThemeCtrl;
  _model?: ThemeModel;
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

  /** Before there was any panel it belongs nowhere. */
  static setTabInfo(view: IThemActView): void {
    const { openTab } = ThemeActHelper, ctrl = openTab && ThemeActHelper.getCtrlByType(openTab.act_type);
    if (ctrl) Object.assign(view, { tabInfo: openTab, _ctrl: ctrl, _model: ctrl.getModel() });
  }

  /** The window that an activity names for a pop-up. Only those of events open so. */
  static popUpOf({ ClassName = '' }: Partial<ViewRow> = {}): WindowName | undefined {
    return viewCode.roomOf(ClassName).startsWith('activity/') ? (ClassName as WindowName) : undefined;
  }

  /** What the server calls a picture becomes a part of its path: nothing but a plain name does. */
  static pictureName(name = ''): string {
    return /^[\w-]+$/.test(name) ? name : '';
  }
}
