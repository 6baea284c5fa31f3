import { TipGear } from './TipGear';

/** Says what the crystal of a hero is. */
export class TipHeroCrystal extends TipGear {
  protected override readonly road = ['menu_use_item', 'HeroCrystalMainWin'] as const;
}
