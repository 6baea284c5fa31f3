import { TipGear } from '../../hero/tips/TipGear';

/** Says what a magic ware is. */
export class TipMagic extends TipGear {
  protected override readonly road = ['menu_peiyang', 'MagicWareMainView'] as const;
}
