import type { PyxRefineData, PyxStrengData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import type { BagItemInfo } from '../../records/BagItemInfo';

/** What is read of a holy weapon. */
export type Arm = Pick<BagItemInfo, 'ItemNo' | 'Rare' | 'Streng' | 'RefineGrade'>;

/** The rarity that follows its own one; the first where its own is none of them. */
export function nextRare({ ItemNo, Rare = 0 }: Arm): number | undefined {
  const rarities = Object.keys(Conf.PyxRemouldData[ItemNo] ?? {}).map(Number).sort((a, b) => a - b);
  return rarities[rarities.indexOf(Rare) + 1];
}

export const nextStar = ({ ItemNo, Streng = 0 }: Arm): PyxStrengData | undefined => Conf.PyxStrengData[ItemNo]?.[Streng + 1];

export const nextRefine = ({ ItemNo, RefineGrade = 0 }: Arm): PyxRefineData | undefined =>
  Conf.PyxRefineData[ItemNo]?.[Math.max(0, RefineGrade) + 1];
