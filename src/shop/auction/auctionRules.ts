import type { AuctionFightLimit } from '../../../build/types/tables';

/** Where things are sold: among the members of a guild at first, and then on all servers. */
export const AuctionKind = { GUILD: 1001, ALL: 1002 } as const;

/** How strong the line-up of the campaign must have been of who bids on that day of the server. */
export function fightNeeded(rows: Readonly<Record<number, AuctionFightLimit>>, day: number): number {
  const all = Object.values(rows);
  return (all.find(({ Start, End }) => day >= Start && day <= End) ?? all.at(-1))?.Fight ?? 0;
}
