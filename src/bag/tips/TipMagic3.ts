import type { MagicWareInfo } from '../../records/MagicWareInfo';
import type { TipRecord } from './TipBase';
import { TipMagic } from './TipMagic';

/** The same by the record of the ware, which knows how far it has come. */
export class TipMagic3 extends TipMagic {
  override parseParam([ware]: readonly unknown[]): void {
    const { ItemNo, MagicInfo, highRare, subHighRare } = ware as MagicWareInfo;
    super.parseParam([{ ItemNo, MagicInfo, highRare, subHighRare, Star: MagicInfo?.Star } as TipRecord]);
  }
}
