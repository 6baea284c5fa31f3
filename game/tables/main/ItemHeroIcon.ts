import type { Int } from '../kinds';

/** Pictures of the player that show no hero, by the item that unlocks them. */
export interface ItemHeroIcon {
  Name: string;
  /** 1 shows the player as he has made himself: there is one for each sex. */
  IsOwn?: Int;
}

export type KeyArt = 'icon/avatar/head/{}.png';
