import type { HeroItemInfo } from '../../records/HeroItemInfo';

/** What a head shows: a hero, or a card that stands for one. */
export interface HeroHead extends Omit<Partial<HeroItemInfo>, 'Camp'> {
  /** Goes before the camp of the tables. Cards name all that they serve. */
  Camp?: number | readonly number[];
  /** The item that stands for the hero, and its camp. */
  itemNo?: number;
  CampImg?: number;
  /** Lent for an activity. */
  isTrial?: boolean;
}
