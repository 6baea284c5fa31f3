/*
 * Makes the shared board count cards, and leaves the locking of touches to ThemeActivityModel.
 */
import { ThemeActivityModel } from '../theme/ThemeActivityModel';
import { LuckyBagModel } from './LuckyBagModel';

/** The lucky bag of an event. */
export class ThemeLuckyBagModel extends LuckyBagModel {
  readonly currency = 'luckybagcard';

  override setTouch(on: boolean): void {
    ThemeActivityModel.ins().setTouch(on);
  }
}
