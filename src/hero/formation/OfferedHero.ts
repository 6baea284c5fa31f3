import type { HeroItemInfo } from '../../records/HeroItemInfo';

/** A hero who can be chosen for a line-up, with the marks of the list. It is always a copy: the player's own record knows nothing of them. */
export interface OfferedHero extends HeroItemInfo {
  /** Stands in the line-up, or is its assist. */
  isChoose?: boolean;
  /** Of several teams, the one that has him. */
  teamNo?: number | undefined;
  /** May not be chosen now. */
  isLock?: boolean;
  fightType?: number;
  /** What is left of him from earlier battles of the mode. */
  hp?: number | undefined;
  rage?: number;
  isDead?: boolean;
}

/** What may have changed of a hero since a screen took its copy. */
export const grownOf = ({ Grade, Rare, Score, FashionNo, attr }: HeroItemInfo) => ({ Grade, Rare, Score, FashionNo, attr });

/** `isMercenary` of a hero whom another player lends, and of one whom the mode lends. */
export const BORROWED = 1;
export const LENT = 2;
