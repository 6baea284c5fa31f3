import type { Fits } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { type IThemActView, ThemeActHelper, type ThemeCtrl, type ThemeModel } from './ThemeActHelper';
import type { TabRow } from './ThemeActivityBaseModel';

/** A row that belongs to the tab in which it was made. */
export class ThemeActBaseItemRender<T = any, S extends Fits<S> = any> extends BaseItemRender<T, S> implements IThemActView {
  declare readonly tabInfo: TabRow;
  declare readonly _ctrl: ThemeCtrl;
  declare readonly _model: ThemeModel;

  constructor() {
    super();
    ThemeActHelper.setTabInfo(this);
  }
}
