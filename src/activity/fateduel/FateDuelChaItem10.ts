/*
 * A zigzag chapter row with frame 10 and the 'nz_zhangjie' lights, not shifted.
 */
import { FateDuelEnterItem, zigZagSkin } from './FateDuelEnterItem';

export class FateDuelChaItem10 extends FateDuelEnterItem {
  static override skin: object = zigZagSkin('fateDuel_frame10_png');
  protected override readonly lights = ['nz_zhangjie', 0, 0] as const;
}
