/*
 * Dresses the sign-in pane with a harbour and one effect.
 */
import { createDB } from '../../framework/anim/createDB';
import { SignDayBaseView } from './SignDayBaseView';
import { SignDayViewSkin } from './SignDayViewSkin';

/** Golden autumn: leaves fall. */
export class SignDayView1 extends SignDayBaseView {
  static override skin: object = SignDayViewSkin;

  protected override decorate(): void {
    const { imgScene, grpEffect } = this.parts;
    // The skin is shared with SignDayView and names the lantern picture, so it is replaced here.
    imgScene.source = 'ui2/bg/sign_in_harbour.jpg';
    grpEffect.clear();
    createDB('jinqiu', 0, 0, grpEffect, 1, 1, 0);
  }
}
