import type { ById, ByName, Id } from '../kinds';

/** The box of a rating, by temple and level: its items, each as often as it is in it. */
export type Table = ById<ById<ByName<Id<'ItemData'>[]>>>;
