import type { ById, Id, Int } from '../kinds';

/** What the places of a contest bring, by its number. */
export interface ChampionPlaceData {
  Name: string;
  Places: {
    From: Int;
    /** None for a single place. */
    To?: Int;
    RewardNo: Id<'RewardData'>;
  }[];
}

export type Table = ById<ChampionPlaceData>;
