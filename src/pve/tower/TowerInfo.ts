/** Somebody on a floor, or in the ranking. */
export interface TowerPlayer {
  TowerNum: number;
  Uid: number;
  Name: string;
  Photo: string;
  Grade: number;
  TotalScore: number;
  PType?: number | undefined;
  HeadFrame?: number | undefined;
  TowerKind: number;
  FId?: string;
  FId2?: string;
  /** When he won it, in seconds. */
  Time?: number | undefined;
  RankNum?: number;
  /** Stands in place of the floor. */
  scoreTxt?: string;
}

/** A floor as the tower's window shows it. */
export interface TowerInfo {
  /** 0 before the first floor; behind the last one it counts on. */
  TowerNum: number;
  selectKind: number;
  modType: number;
  Status: number;
  BoxStatus?: number;
  AnimationType: number;
  PlayerInfo?: readonly TowerPlayer[] | undefined;
  RewardsId?: number | undefined;
  BattleNo2?: number | undefined;
  MeHeroModel?: string;
  FId?: string | undefined;
  FId2?: string | undefined;
}
