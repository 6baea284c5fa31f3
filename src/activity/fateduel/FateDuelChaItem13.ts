/*
 * A zigzag chapter row with frame 13, its 'nmw_zhangjie' lights shifted by 2 and 16.
 */
import { FateDuelEnterItem, zigZagSkin } from './FateDuelEnterItem';

export class FateDuelChaItem13 extends FateDuelEnterItem {
  static override skin: object = zigZagSkin('fateDuel_frame13_png');
  protected override readonly lights = ['nmw_zhangjie', 2, 16] as const;
}
