/*
 * A zigzag chapter row with frame 11 and the 'ts_zhangjie' lights, not shifted.
 */
import { FateDuelEnterItem, zigZagSkin } from './FateDuelEnterItem';

export class FateDuelChaItem11 extends FateDuelEnterItem {
  static override skin: object = zigZagSkin('fateDuel_frame11_png');
  protected override readonly lights = ['ts_zhangjie', 0, 0] as const;
}
