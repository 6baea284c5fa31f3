import type { Art, Id, Int } from '../kinds';

/** What a piece of destiny becomes, star by star. */
export interface DestinyStar {
  /** How it moves in its window. */
  Model: Art<'dragon/ui/{}', string>;
  /** The first one stands for the first star. */
  Star: DestinyStep[];
}

export interface DestinyStep {
  AttrNo: Id<'DestinyAttr'>;
  Material: DestinyMaterial[];
  /** What it can do from then on. */
  SkillNo?: Id<'DestinySkillLv'>[];
  BaptizePool: Id<'DestinyBaptizePool'>;
}

/** An item by its number, or a money by its key. */
export interface DestinyMaterial {
  item: Id<'ItemData'> | string;
  num: Int;
}
