/*
 * Gives a window the tab, controller and model that are current while it is constructed. They are
 * set after the base constructor, so whatever runs in there cannot use them yet.
 */
import type { Fits, Group } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { type IThemActView, ThemeActHelper, type ThemeCtrl, type ThemeModel } from './ThemeActHelper';
import type { TabRow } from './ThemeActivityBaseModel';

/** A window that belongs to the tab from which it was opened. */
export class ThemeActBaseWin<S extends Fits<S> = any> extends BaseWin<S> implements IThemActView {
  declare readonly tabInfo: TabRow;
  declare readonly _ctrl: ThemeCtrl;
  declare readonly _model: ThemeModel;

  constructor(layer?: Group | null, ...args: unknown[]) {
    super(layer, ...args);
    ThemeActHelper.setTabInfo(this);
  }
}
