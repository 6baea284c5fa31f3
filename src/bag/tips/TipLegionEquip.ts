import { TipGear } from './TipGear';

/** Says what a piece of the legion's equipment is. */
export class TipLegionEquip extends TipGear {
  protected override readonly road = ['menu_wear', 'LegionBossEquipMainView'] as const;
}
