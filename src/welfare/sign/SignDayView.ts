import { createDB } from '../../framework/anim/createDB';
import { SignDayBaseView } from './SignDayBaseView';
import { SignDayViewSkin } from './SignDayViewSkin';

/** The festival of lanterns: they sway, a light passes over them, and fireworks rise. */
export class SignDayView extends SignDayBaseView {
  static override skin: object = SignDayViewSkin;

  protected override decorate(): void {
    const { grpEffect } = this.parts;
    grpEffect.clear();
    createDB('yuanxiaoqiandao_beijing', 0, 0, grpEffect, 1, 1, 0);
    createDB({ dbName: 'yuanxiaoqiandao_saoguang', loopTime: 1 }, 0, 0, grpEffect);
    createDB('yuanxiaoqiandao_lihua', 0, 0, grpEffect);
  }
}
