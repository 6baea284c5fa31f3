import type { Art, ById, Id, Int } from '../kinds';

/** By type, big and small chapter: the stages of the map adventure. */
export interface EctypData {
  HeadChapterName: string;
  ChapterName: string;
  /** What the menu says of what can be found there. */
  RewardName: string;
  /** The chart, on whose islands the places lie. */
  Back: Art<'adventure_chart_{}_jpg', string>;
  /** 1 a battle, 2 a chest, 3 a helper, 4 the last battle. */
  Places: { x: Int; y: Int; Kind: Int; Grade?: Int; Reward?: Id<'RewardData'> }[];
  /** What can be found there, by its reward. */
  ExploreBig: ById<Int>;
  ExploreSmall: ById<Int>;
}

export type Table = ById<ById<ById<EctypData>>>;
