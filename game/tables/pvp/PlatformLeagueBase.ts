import type { Id, Int } from '../kinds';

/** The league of platforms. */
export interface PlatformLeagueBase {
  /** Likes of a day, in each ranking. */
  LikeCntDay: Int;
  /** So many seconds lie between two battles that are shared. */
  ShareCd: Int;
  /** A search takes so many seconds at least. */
  RefreshTime: Int;
  /** So many challenges of a season come before they can be skipped. */
  SkipBattleCnt: Int;
  /** Who stands on the card of the cloud top. */
  LastModel: Id<'HeroData'>;
  /** Challenges of a day that cost nothing. */
  BattleCnt: Int;
}

export type Table = PlatformLeagueBase;
