import type { Art, ById, Id, Int } from '../kinds';

/** A pillar that a spirit holds. */
export interface RuneSpiritPass {
  PassName: string;
  /** Who holds it, and his picture. */
  HeroName: string;
  HeroIocn: Art<'icon/npc/{}.png'>;
  /** How strong his guards are. */
  BattleNo: Int;
  /** Two teams fight for it: the same for the second one. */
  BattleNo2?: Int;
  /** What it brings each day, once it is won. */
  RewardTitle: string;
  RewardNo: Id<'RewardData'>;
  /** What the first win of all brings besides. */
  FirstNo: Id<'RewardData'>;
}

export interface RuneSpiritChapter {
  /** The box that waits at its end. */
  GiftNo: Id<'RewardData'>;
  Passes: ById<RuneSpiritPass>;
}

/** The difficulties of the rune spirits. */
export interface RuneSpiritPassData {
  Name: string;
  GradeDiff: Int;
  Chapters: ById<RuneSpiritChapter>;
}

export type Table = ById<RuneSpiritPassData>;
