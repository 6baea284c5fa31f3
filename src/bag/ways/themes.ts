import { call } from '../../framework/event/features';
import { Func } from '../../gate/Func';

/** A way that a running theme names, and the activity that it leads to. */
export interface ThemeWay {
  id: number;
  actType: number;
  subType: number;
}

/** What the ways must know of the running theme of a family. */
export interface ThemeModel {
  getThemeMainCfg(): { ThemeActNo: number; iway?: readonly ThemeWay[] } | undefined;
  themeIsOpen(actType: number, subType: number): boolean;
  /** An activity that runs, and the tab where it is. */
  getThemeActInfo(actType: number, subType?: number): { tab_no: number } | undefined;
  getThemeTabCfg(tabNo: number): { ActBtnNo: number } | undefined;
  /** What a tab shows in place of a list. */
  getSceneType(button: number): number | undefined;
  /** The open tabs behind each button. */
  enterActList?: Readonly<Record<number, readonly number[]>>;
}

/** The functions of the families; the last belongs to any that runs. */
export const THEMES: readonly number[] = [Func.THEME, Func.THEME_SECOND, Func.THEMES];

/** Nothing while that family is not there. */
export const themeModel = (family: number): ThemeModel | undefined => call('ThemeActHelper.getCtrl', family)?.getModel();
