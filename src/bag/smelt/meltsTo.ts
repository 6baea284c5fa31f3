import { Conf } from '../../framework/config/Conf';
import type { RewardEntry } from '../../records/RewardHelp';

type Melted = Pick<RewardEntry, 'tagtype' | 'no' | 'count'>;
type Piece = { ItemNo: number; Streng?: number };

const sum = (entries: readonly Melted[]): Melted[] => {
  const sums = new Map<string, Melted>();
  for (const one of entries) {
    const key = `${one.tagtype} ${one.no}`;
    sums.set(key, { ...one, count: one.count + (sums.get(key)?.count ?? 0) });
  }
  return [...sums.values()];
};

function levelsOf({ ItemNo, Streng = 0 }: Piece): Melted[] {
  const { Kind = 0, Rare = 0 } = Conf.ItemData[ItemNo] ?? {};
  const levels = Object.entries(Conf.EquipStreng[Kind]?.[Rare] ?? {}).filter(([level]) => Number(level) <= Streng);
  return levels.flatMap(([, { Cash, ItemNo: no, ItemCnt }]) => [{ tagtype: 'item', no, count: ItemCnt }, { tagtype: 'cash', count: Cash }]);
}

/** What the levels of a piece have cost: it comes back when the piece is set back. */
export const spentOnLevels = (piece: Piece): Melted[] => sum(levelsOf(piece));

/** What pieces melt down to, with all that their levels have cost. */
export const meltsTo = (pieces: readonly Piece[]): Melted[] =>
  sum(pieces.flatMap((piece) => {
    const { Kind = 0, Rare = 0 } = Conf.ItemData[piece.ItemNo] ?? {};
    const rest = Conf.EquipSmelt[Kind]?.[Rare];
    return [...(rest ? [{ tagtype: 'item', no: rest.ItemNo, count: rest.ItemCnt }] : []), ...levelsOf(piece)];
  }));
