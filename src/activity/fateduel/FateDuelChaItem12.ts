/*
 * A zigzag chapter row with frame 12 and the 'ht_zhangjie' lights, not shifted.
 */
import { FateDuelEnterItem, zigZagSkin } from './FateDuelEnterItem';

export class FateDuelChaItem12 extends FateDuelEnterItem {
  static override skin: object = zigZagSkin('fateDuel_frame12_png');
  protected override readonly lights = ['ht_zhangjie', 0, 0] as const;
}
