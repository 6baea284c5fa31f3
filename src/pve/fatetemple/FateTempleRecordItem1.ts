/*
 * Supplies what the shared record row leaves open: the wording for this kind of record, and its
 * score as text made by `CommonUtils.transNum`.
 */
import type { fatetemple } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { FateTempleRecordItem } from './FateTempleRecordItem';

/** The lowest power that has passed a level. */
export class FateTempleRecordItem1 extends FateTempleRecordItem {
  protected override readonly words = Lang.FATETEMPLE_RECORD_DESC1;

  protected override value({ score }: fatetemple.Record): string {
    return CommonUtils.transNum(score);
  }
}
