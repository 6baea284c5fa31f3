import type { fatetemple } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { FateTempleRecordItem } from './FateTempleRecordItem';

/** The shortest time in which a level was passed. */
export class FateTempleRecordItem2 extends FateTempleRecordItem {
  protected override readonly words = Lang.FATETEMPLE_RECORD_DESC;

  protected override value({ elapse }: fatetemple.Record): string {
    return `${elapse}${Lang.SEC}`;
  }
}
