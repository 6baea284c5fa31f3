import type { MagicElfStrengData } from '../../../../build/types/tables';
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { MoneyType } from '../../../role/MoneyType';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';

/** What a next star wants and the player has of it. */
export interface Material {
  /** Of an item, or the key of a money. */
  what: number | string;
  need: number;
  held: number;
}

/** The player's level. */
export const levelOf = (): number => RoleModel.ins().getAttrValue<number>(RoleAttr.Grade);

/** The row of the next star; nothing at the last one. */
export const nextStar = ({ ItemNo, Streng = 0 }: BagItemInfo): MagicElfStrengData | undefined =>
  Conf.MagicElfStrengData[ItemNo]?.[Streng + 1];

/** Those that can go into it: the piece itself is none of them. */
function copiesFor({ ItemNo, Streng, WearId }: BagItemInfo): number {
  const all = BagModel.ins().getMagicElfStrengBaseNum(ItemNo);
  return !Streng && !WearId ? all - 1 : all;
}

/** The copies first, then cash and all others. */
export function materialsFor(piece: BagItemInfo): Material[] {
  const { ItemCnt, NeedCash, ItemNeed } = nextStar(piece) ?? { ItemCnt: 0, NeedCash: 0, ItemNeed: [] };
  return [
    { what: piece.ItemNo, need: ItemCnt, held: copiesFor(piece) },
    { what: 'cash', need: NeedCash, held: RoleModel.ins().getMoneyValue(MoneyType.Cash) },
    ...ItemNeed.map(({ itemNo, num }) => ({ what: itemNo, need: num, held: BagModel.ins().getMagicElfStrengBaseNum(itemNo) })),
  ];
}

/** Is the player far enough for it? */
export const isAllowed = ({ Grade, StartDay }: MagicElfStrengData): boolean =>
  levelOf() >= Grade && GameSceneModel.ins().serverOpenDay >= StartDay;

export function canRise(piece: BagItemInfo): boolean {
  const next = nextStar(piece);
  return !!next && isAllowed(next) && materialsFor(piece).every(({ held, need }) => held >= need);
}
