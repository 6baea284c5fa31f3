import { TipGear } from './TipGear';

/** Says what a chip of a source ware is. */
export class TipSourceChip extends TipGear {
  protected override readonly road = ['menu_wear', 'SourceWareMainView'] as const;
}
