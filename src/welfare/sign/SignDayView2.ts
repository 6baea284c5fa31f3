/*
 * Gives the sign-in pane its second skin and adds no effects.
 */
import { SignDayBaseView } from './SignDayBaseView';
import { SignDayViewSkin2 } from './SignDayViewSkin';

/** A quiet winter's day. */
export class SignDayView2 extends SignDayBaseView {
  static override skin: object = SignDayViewSkin2;
}
