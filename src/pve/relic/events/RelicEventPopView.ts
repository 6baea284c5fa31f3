/*
 * Keeps the trigger message of a cell for its subclasses, which call super.open first and then
 * fill their own parts.
 */
import type { jet_throne } from '../../../../build/types/messages';
import type { Fits } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';

/** An event that is no fight. */
export abstract class RelicEventPopView<S extends Fits<S> = any> extends BaseWin<S> {
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  /**
   * Undefined until open has run.
   */
  protected trigger: jet_throne.S2c_Trigger | undefined;

  override open(trigger: jet_throne.S2c_Trigger): void {
    super.open();
    this.trigger = trigger;
  }
}
