import type { TipRecord } from './TipBase';
import { TipGear } from './TipGear';

/** Says what the dress of a magic elf is. */
export class TipMagicElfEquip extends TipGear {
  protected override readonly road = ['menu_strengthen', 'RelicForceMainView'] as const;

  override parseParam(args: readonly unknown[]): void {
    super.parseParam([(args[0] as { equip: TipRecord }).equip]);
  }
}
