import { TipGear } from './TipGear';

/** Says what a piece of holy dress is. */
export class TipGodEquip extends TipGear {
  protected override readonly road = ['menu_strengthen', 'GodEquipStrengBreakView'] as const;
}
