import type { Id, Int } from '../kinds';

/** A moment of a season, counted from the first day on. */
interface Moment {
  day: Int;
  hour: Int;
  min: Int;
  sec: Int;
}

/** The peak championship. */
export interface LeagueChampionCnf {
  /** From when on viewers guess on matches, and predict how the season ends. */
  GuessStart: Moment;
  PredictionStart: Moment;
  /** The hours of a day in which predictions can be made, in seconds after midnight in China. */
  PredStartTime: Int;
  PredEndTime: Int;
  /** On the first day line-ups of others are hidden until then. */
  FormationSec: Int;
  /** So many places of the arena take part, and what the best place is called by. */
  rankLimit: Int;
  rankName: Int[];
  /** The most coins for one match. */
  BetLimit: Int;
  /** The seconds for which a draw of lucky bags is shown. */
  PackageShow: Int;
  /** What the invitations to guess and to watch show. */
  LoginGuessRew: Id<'RewardData'>;
  OpenShowRew: Id<'RewardData'>;
  /** What stands in place of a declaration, and how long one can be. */
  DefaultManifesto: string;
  ManifestoLength: Int;
  /** The best of a season are liked for so many days, so many of them by each player; and the titles of the first three. */
  LikePeriod: Int;
  LikeCount: Int;
  TopThreeTitle: Id<'NameTitleListCnf'>[];
}

export type Table = LeagueChampionCnf;
