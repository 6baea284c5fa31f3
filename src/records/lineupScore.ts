import { Conf } from '../framework/config/Conf';

/** How strong heroes and their spirits are together; `extra` is more, in 1/10000. Who is not there counts for nothing. */
export function lineupScore(
  heroes: Iterable<{ readonly Score?: number } | null | undefined>, elfs: Iterable<{ readonly itemNo: number }> = [], extra = 0,
): number {
  let sum = 0;
  for (const hero of heroes) sum += hero?.Score || 0;
  for (const { itemNo } of elfs) sum += Conf.ElfTreesInfo[itemNo]?.Score ?? 0;
  return Math.floor(sum * (1 + extra / 10000));
}
