/** A player in a ranking, whatever the server called his fields. */
export interface RankPlayer {
  uid: number | string;
  name: string;
  head: number | string;
  headFrame: number | string;
  grade: number;
  serName: string;
  serId: number | string;
  /** His fighting power. */
  fight: number;
  fightType: number;
  serType: number;
  /** His points in that ranking. */
  score: number;
  advImage: string;
  /** All that the server has sent, for rows that show more of it. */
  extar: any;
}

/** A place of a ranking; one that nobody holds has no player. */
export interface RankItem {
  rank: number;
  roleInfo?: RankPlayer;
  isSelf?: boolean;
}
