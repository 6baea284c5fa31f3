import type { Art, ById, Id, Int } from '../kinds';

/** Whom and what the party meets on the maps of the adventure. One of the first four columns draws it. */
export interface ClubriskElementRmData {
  PhotoId?: Art<'icon/guildAdv/eleAndDesc/{}.png'>;
  ModelId?: Art<'dragon/entity/{}', string>;
  /** A skeleton, and what it does. */
  DragonAction?: Art<'dragon/ui/{}', string>[];
  McId?: Art<'mc/heroMc/{}', string>;
  /** 1 a monster, 2 a chest, 3 a trap, 4 a tower with two teams, 5 the boss, 6 a spring that gives steps. */
  Type: Int;
  /** 4 for a hidden trap. */
  SubType?: Int;
  /** 1: it stands in the way. */
  Stop?: Int;
  /** 0 and 1 as drawn, others mirrored. */
  Direction?: Int;
  Deviation?: { X: Int; Y: Int };
  /** It falls (1), grows (2), or stands in a light (3). */
  Appear?: Int;
  ElementName?: string;
  /** In hundredths. */
  ModelScale?: Int;
  /** What it brings: rewards, coins an hour, steps. */
  RewardNo?: Id<'RewardData'>;
  AddOut?: Int;
  AddPoints?: Int;
}

export type Table = ById<ClubriskElementRmData>;
