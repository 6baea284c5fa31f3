import { Tween, type Visual } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { RewardHelp } from '../../records/RewardHelp';
import { RoleHelper } from '../../role/RoleHelper';
import type { SignDay } from '../../welfare/sign/DayCell';
import { DayState } from '../../welfare/sign/DayState';
import { ThemeActivityCtrl } from '../theme/ThemeActivityCtrl';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';
import { FestivalDay } from './FestivalDay';

/** A day of spring, as its page shows it. */
export interface SpringDay extends SignDay {
  /** What shines around it once it can be taken. */
  lightDB?: string;
}

const BOB = 1000;

/** A day of the spring's sign-in. The page shows something before the day is asked for. */
export class SpringSignItem extends FestivalDay<SpringDay> {
  private light: BaseUIEntity | null = null;

  /** A part of the page that floats up and down. */
  static playBtnTween(target: Visual): void {
    const { y } = target;
    Tween.stop(target);
    Tween.of(target, { loop: true }).to({ y: y - 4 }, BOB).to({ y: y + 4 }, 2 * BOB).to({ y }, BOB);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { lightDB, status } = this.data, { labDay, labTime } = this.ui;
    // It counts down where its name stands else.
    Object.assign(labTime, { top: 10, bottom: undefined });
    labDay.visible = !labTime.visible;
    this.endLight();
    if (lightDB && status === DayState.READY) this.light = createDB(lightDB, this.width / 2, this.height / 2, this, 1, 1, 0);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.endLight();
  }

  protected reward() {
    return RewardHelp.allRewardInfo(this.info?.rinfo?.[this.data.day_no - 1]?.dinfo)[0];
  }

  protected price() {
    const [cost] = this.info?.cinfo ?? [];
    return cost && { type: RoleHelper.getMoneyId(cost.tagtype), needNum: cost.count };
  }

  protected claim(): void {
    this.ask((day) => ThemeActivityCtrl.ins().sendSpringGetAwardGift(day));
  }

  protected makeUp(): void {
    this.ask((day) => ThemeActivityCtrl.ins().sendSpringFillCheck(day));
  }

  protected override dayTurned(): void {
    const { info } = this;
    this.ui.labDay.visible = true;
    if (info) ThemeActivityCtrl.ins().sentThemeViewUiMsg(ThemeActivityModel.ins().getThemetId(), info.tab_no, info.act_type);
  }

  private get info() {
    return ThemeActivityModel.ins().springSignUIData;
  }

  private ask(send: (day: number) => void) {
    const { day_no } = this.data;
    ThemeActivityModel.ins().dispatch('SPRING_SIGN_EFFECTPLAY', () => send(day_no));
  }

  private endLight() {
    this.light?.release();
    this.light = null;
  }
}
