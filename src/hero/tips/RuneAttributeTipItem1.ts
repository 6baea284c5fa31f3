/*
 * Opens a gear tip from arguments whose second entry wraps the item record in a data field.
 */
import type { TipRecord } from '../../bag/tips/TipBase';
import { TipGear } from './TipGear';

/** Says what a rune is. */
export class RuneAttributeTipItem1 extends TipGear {
  protected override readonly road = ['menu_wear', 'HeroView'] as const;

  override parseParam(args: readonly unknown[]): void {
    super.parseParam([(args[1] as { data: TipRecord }).data]);
  }
}
