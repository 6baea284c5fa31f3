import type { GodPlateUpGrade } from '../../../build/types/tables';
import type { CostInfo } from '../../ui/cost/Cost';
import { price } from '../../ui/cost/price';

/** What a row of the tables costs: the items, then the moneys. */
export const soulCosts = ({ NeedItem = [], Virtual = [] }: Pick<GodPlateUpGrade, 'NeedItem' | 'Virtual'>): CostInfo[] =>
  [...NeedItem.map(({ ItemNo, ItemCnt }) => price(ItemNo, ItemCnt)), ...Virtual.map(({ Tag, Cnt }) => price(Tag, Cnt))];
