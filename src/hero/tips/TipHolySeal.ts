import { TipGear } from './TipGear';

/** Says what a holy seal is. */
export class TipHolySeal extends TipGear {
  protected override readonly road = ['menu_wear', 'HeroView'] as const;
}
