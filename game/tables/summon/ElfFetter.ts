import type { Id } from '../kinds';

/** Creatures that belong together. */
export interface ElfFetter {
  Name: string;
  SubKinds: Id<'ElfLotteryAtlas'>[];
  /** What they give once all their cards are active. */
  AttrNo: Id<'ElfAtlasAttr'>;
}
