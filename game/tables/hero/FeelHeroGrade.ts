import type { ById, Id, Int } from '../kinds';

/** How fond a hero is of the player. */
export interface FeelHeroGrade {
  /** What fills the grade; 0 for the last one. */
  MaxExp: Int;
  /** Waits for the player once the grade is reached. */
  RewardNo?: Id<'RewardData'>;
  /** What the hero gives in return as soon as he comes there. */
  Thanks?: Id<'RewardData'>;
}

export type Table = ById<FeelHeroGrade>;
