/*
 * Ties a pane, at the end of its construction, to the tab held in ThemeActHelper.openTab and to
 * that tab's controller and model; a later change of openTab leaves it alone.
 */
import type { Fits } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { type IThemActView, ThemeActHelper, type ThemeCtrl, type ThemeModel } from './ThemeActHelper';
import type { TabRow } from './ThemeActivityBaseModel';

/** A pane within the panel of a tab. */
export class ThemeActBaseTabPane<S extends Fits<S> = any> extends BaseTabPane<S> implements IThemActView {
  declare readonly tabInfo: TabRow;
  declare readonly _ctrl: ThemeCtrl;
  declare readonly _model: ThemeModel;

  constructor(...args: any[]) {
    super(...args);
    ThemeActHelper.setTabInfo(this);
  }
}
