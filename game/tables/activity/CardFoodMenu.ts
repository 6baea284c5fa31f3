import type { Art, ById, Int } from '../kinds';

/** A dish that events let players cook. */
export interface CardFoodMenu {
  Name: string;
  /** 1 plain, 2 fine, 3 precious. */
  Rare: Int;
  Icon: Art<'icon/item/{}.png', string>;
}

export type Table = ById<CardFoodMenu>;
