import { TipGear } from './TipGear';

/** Says what a holy weapon is. */
export class TipHeroHoly extends TipGear {
  protected override readonly road = ['menu_strengthen', 'HolyTempleView'] as const;
}
