import { TipGear } from './TipGear';

/** Says what a piece of equipment is. */
export class TipEquip extends TipGear {
  protected override readonly road = ['menu_wear', 'HeroView'] as const;

  /** The record follows a number. */
  override parseParam([, ...args]: readonly unknown[]): void {
    super.parseParam(args);
  }
}
