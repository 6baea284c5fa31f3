import type { ById, Id } from '../kinds';

/** What a spirit leaves behind when it is released: by its rarity, then by its star. */
export type Table = ById<ById<{ RewardNo: Id<'RewardData'> }>>;
