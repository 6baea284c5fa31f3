import type { Art, ById, Id, Int } from '../kinds';

/** What a hero has to do before he ascends. */
export interface ImmortalTask {
  Name: string;
  Icon: Art<'icon/funcicons/{}.png', string>;
  /** How much of it. */
  TValue: Int;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<ImmortalTask>;
