import type { Fits } from '../../engine';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { layers } from '../../framework/view/layers';

/** A screen of the login. It fills the stage by itself, and no window knows of it: `Vmgr.showBasic('LoginView')`. */
export class Screen<S extends Fits<S> = any> extends BaseEuiView<S> {
  constructor() {
    super(layers.UI_MAIN);
  }

  override open(...args: unknown[]): void {
    this.addToParent();
    super.open(...args);
  }
}
