/*
 * Gives the two lines of a gear tip, its type and its score; a stone's score is worked out from
 * its attributes and star, that of other kinds comes straight from its number.
 */
import type { ItemData } from '../../../build/types/tables';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { ItemKind } from '../../records/itemKinds';
import { type TipLine, typeLine } from '../tips/tipLines';

/** What a piece of gear is, and how good. */
export function gearLines(no: number, { Kind, EquipDsc, Star = 1 }: Partial<ItemData>): TipLine[] {
  const isStone = Kind === ItemKind.STONE;
  const score: number = isStone
    ? Math.ceil(call('EquipUitls.calcAttrScore', call('MYZLHelp.getBaseAttrObj', no, Star)))
    : call('EquipUitls.equipApNum', no);
  // A score of 0 shows as asterisks, not as a number.
  return [typeLine(EquipDsc), { title: Lang.APPREISAL2, text: score ? CommonUtils.transNum(score) : '*****' }];
}
