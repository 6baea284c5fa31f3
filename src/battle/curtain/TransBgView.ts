import { Tween } from '../../engine';
import { FightBgView, fieldTop } from '../view/field/FightBgView';
import { BattleCurtain } from './BattleCurtain';

const FIRST_MAP = '001';

/** The curtain between a line-up and its battle: the battlefield, on which nobody stands yet. */
export class TransBgView extends BattleCurtain {
  private readonly field = new FightBgView();

  override initUI(): void {
    super.initUI();
    const { gpField, upper, lower } = this.ui;
    upper.visible = lower.visible = false;
    gpField.add(this.field);
    this.field.y = fieldTop();
  }

  /** Opens with the folder of the map. */
  override open(folder = ''): void {
    super.open();
    this.field.init(/map_(\w+)/.exec(folder)?.[1] ?? FIRST_MAP);
    this.field.draw(0);
    this.shut(0, Infinity);
  }

  protected override move(isShut: boolean, ms: number): void {
    Tween.stop(this);
    Tween.of(this).set({ alpha: isShut ? 0 : 1 }).to({ alpha: isShut ? 1 : 0 }, ms);
  }
}
