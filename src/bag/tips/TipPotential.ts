import { TipGear } from './TipGear';

/** Says what a scroll of potential is. */
export class TipPotential extends TipGear {
  protected override readonly road = ['menu_wear', 'HeroView'] as const;
}
