import { TipGear } from './TipGear';

/** Says what a piece of a soul disk is. */
export class ShenPoTip extends TipGear {
  protected override readonly road = ['menu_strengthen', 'UniverseView'] as const;
}
