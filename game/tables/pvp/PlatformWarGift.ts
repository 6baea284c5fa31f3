import type { Art, ById, Int } from '../kinds';

/** What a gift for a player of the peak championship does, by its item. */
export interface PlatformWarGift {
  Effect: Art<'dragon/ui/{}', string>;
  /** 1: there is a large effect besides, with "_big" behind its name, and the player's voice. */
  High?: Int;
  /** What one of them adds to his popularity, and to the heat of the season. */
  Heat: Int;
}

export type Table = ById<PlatformWarGift>;
