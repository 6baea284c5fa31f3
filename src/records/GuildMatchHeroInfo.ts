import { HeroItemInfo } from './HeroItemInfo';

/** A place in a line-up of the guild match. */
export class GuildMatchHeroInfo extends HeroItemInfo {
  /** Is there a hero on it? */
  ItemType?: number;
  showAddIcon?: boolean;
}
