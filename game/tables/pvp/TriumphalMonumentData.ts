import type { Art, ById, Id, Int } from '../kinds';

/** The rankings of the hall. Those of the best heroes are named by their camp. */
export interface TriumphalMonumentData {
  /** What it is about. */
  Name: string;
  /** The page of the hall: 1 who leads the server, 2 its heroes, 3 all servers. */
  type: Int;
  /** It is there with this function. */
  FuncId?: Id<'ActivateData'>;
  /** The order of its tab. */
  sort: Int;
  /** Its tab, dark and chosen. */
  Btn: Art<'{}_ysz_png' | '{}2_ysz_png', string>;
  /** The picture above the whole ranking. */
  BgTitle: Art<'{}_jpg', string>;
  /** What can be reached in it. */
  RewardType?: Id<'IntegralRewardData'>;
  /** The card of its leader, the wreath around his head, and its name. */
  Bg: Art<'{}_png', string>;
  Head: Art<'{}_png', string>;
  Title: Art<'{}_ysz_png', string>;
}

export type Table = ById<TriumphalMonumentData>;
