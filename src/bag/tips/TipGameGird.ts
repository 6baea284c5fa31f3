import { TipGear } from './TipGear';

/** Says what a piece for the grid is. */
export class TipGameGird extends TipGear {
  protected override readonly road = ['menu_wear', 'GameGirdMainView'] as const;
}
