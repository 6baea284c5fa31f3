import type { ById, Id, Int } from '../kinds';

/** What it costs to change a hero: by his camp, then by his star rank. Others cannot be changed. */
export type Table = ById<ById<{ Cost: { itemNo: Id<'ItemData'>; amount: Int } }>>;
