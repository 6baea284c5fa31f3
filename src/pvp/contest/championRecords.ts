import type { ContestSide } from '../../hero/formation/ContestSide';

/** The number of a contest: that of the server, and that of all servers. */
export const Contest = { LOCAL: 1, CROSS: 2, STAR_KING: 4, TOP_TEAM: 5, PEAK: 6 } as const;
/** What runs within a stage. */
export const Bout = { PREPARE: 1, GUESS: 2, MATCH: 3 } as const;

/** Where a contest stands, and the end of what runs, by the server's clock. */
interface Standing {
  Open: boolean;
  State: number;
  Round: number;
  Bout: number;
  /** Seconds that were left when it was told. */
  Time: number;
  End: number;
  Date: number;
  Red: boolean;
}

export interface ChampionEnter {
  Type: number;
  Open: boolean;
  State: number;
  Left: number;
  TopC: number | undefined;
  TopCC: number | undefined;
  NowTime: number;
  LastC: number;
  LastCC: number;
  /** The contest to open first. */
  AutoOpen: number;
}

/** One of the first three. */
export interface ChampionTop {
  Rank: number;
  Uid: string;
  Name: string;
  Model?: string | undefined;
  MobaiNum: number;
  SerName: string;
  IsMobai: boolean;
  HeroNo: number;
  FashionNo: number | undefined;
  FightType?: number | undefined;
}

export interface ChampionMain {
  MobaiCnt: number;
  LeftCnt: number;
  Open: number;
  Left: number;
  Rank: number;
  Top: number;
  Top3: ChampionTop[];
  arena_rank: number | undefined;
  InMatch: number;
}

export interface ChampionBattleQueenEquip {
  No: number;
  Streng: number;
  Lock: boolean;
}

/** A side of a match; `Dir` is 1 for the first one and 2 for the second. */
export interface ChampionSide extends ContestSide {
  Uid: string;
  Dir: number;
  Qinfo?: { Pos: number; No: number; Rare: number; Grade: number; State: number; Equips: ChampionBattleQueenEquip[] };
  HeroNo: number | undefined;
  FashionNo: number | undefined;
}

interface Match {
  Vs1: ChampionSide | undefined;
  Vs2: ChampionSide | undefined;
  WinUid: string;
  Fid: string;
  /** Of all battles of the match, where it has several. */
  Fids: string[];
  /** Who fights each of them. */
  Teams: [ChampionSide | undefined, ChampionSide | undefined][];
}

export interface ChampionBattle extends Standing, Match {
  HasBattle: boolean;
  IsFinish: boolean;
}

export interface ChampionGuess extends Standing, Match {
  Coin: number;
  LeftRate: number;
  RightRate: number;
  /** The side that the player backs. */
  IsGuess: number;
  HasAct: boolean;
  arena_rank: number | undefined;
}

/** Somebody in the bracket. */
export interface ChampionRole {
  Name: string;
  Head: string;
  /** 1 has won his next match, 2 has lost it. */
  IsWin: number;
  /** The battle that has brought him there, and all where there were several. */
  Fid: string;
  Fids: readonly string[];
  SerName: string;
  Uid: string;
  Frame: number | undefined;
  IsShowBtn: boolean;
  IsGray: boolean;
}

export interface ChampionRoleGroup {
  Rinfo: ChampionRole[];
}

/** Two places of a column who meet. */
export interface ChampionBoth {
  Type: number;
  State: number;
  Bout: number;
  IsNow: boolean;
  /** It holds who has won it all. */
  IsLast: boolean;
  LeftData: ChampionRole;
  RightData: ChampionRole | undefined;
}

export interface ChampionMatchMapData extends Standing {
  Type: number;
  Param: number;
  Ginfo: ChampionRoleGroup[];
  HasAct: boolean;
  Both: ChampionBoth[];
}

export interface ChampionRankRole {
  Rank: number;
  Name: string;
  Grade: number;
  Photo: string;
  Score: number;
  Mobai: number;
  SerName: string;
  Frame: number | undefined;
  IsMobai: boolean;
  Uid: string;
  SerId: number;
}

export interface ChampionRank {
  Type: number;
  Rinfo: ChampionRankRole[];
  Sinfo: ChampionRankRole | undefined;
  Time: number;
  HasAct: boolean;
  Red: boolean;
}

export interface ChampionPastGuess {
  Index: number;
  Name1: string;
  Name2: string;
  Photo1: string;
  Photo2: string;
  Frame1: number | undefined;
  Frame2: number | undefined;
  /** 0 while it is open, then the side that has won. */
  Winner: number;
  State: number;
  Round: number;
  Coin: number;
  Fid: string | undefined;
  Fids: readonly string[];
  /** The side that the player has backed. */
  Guess: number;
}

export interface ChampionPastBattle {
  Name1: string;
  Name2: string;
  Photo1: string;
  Photo2: string;
  Winner: number;
  State: number;
  Round: number;
  Time: number;
  Fid: string;
  Fids: readonly string[];
  SlefPos: number;
  SerName1: string;
  SerName2: string;
  Uid1: string;
  Uid2: string;
}

export interface ChampionGrade {
  Grade: number;
  /** 2 is taken. */
  State: number;
}

/** How a contest has ended. */
export interface ChampionEndRank {
  /** When the next one begins. */
  Time: number;
  List: {
    Rank: number;
    Uid: string;
    Name: string;
    Photo: string;
    Frame: number | undefined;
    Score: number;
    Grade: number;
    Model: string | undefined;
    HeroNo: number | undefined;
    FashionNo: number | undefined;
    SerName: string;
  }[];
}
