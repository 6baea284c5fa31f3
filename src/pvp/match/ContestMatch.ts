import type { ContestSide } from '../../hero/formation/ContestSide';
import type { ChatButton } from '../guess/CmnGuessChat';
import type { GuessInfo } from '../guess/CmnGuess';
import type { Match } from '../../ui/rank/Bracket';

/**
 * What the three panes of all contests show. They get one record at a time and know no controller:
 *
 *     myMatch: { is: 'MyMatchPane' }      myMatch.show({ title, words, end, done, teams: [[own, other]], winner, watch })
 *     bracket: { is: 'BracketPane' }      bracket.show({ title, words, end, done, tabs, tab, choose, rounds, watch })
 *     guess: { is: 'GuessPane' }          guess.show({ title, words, end, done, teams, guess: { lVote, rVote, isVote, fun }, chat: 8 })
 */
export interface ContestStage {
  /** Which round it is: "四强赛". */
  readonly title: string;
  /** What runs until `end`, in the server's seconds, with a place for the time: "竞猜剩余：{0}". `done` asks for what follows. */
  readonly words?: string;
  readonly end?: number;
  readonly done?: () => void;
  /** Buttons beside it: the line-up, records, rewards. */
  readonly ways?: readonly ContestWay[];
}

export interface ContestWay {
  readonly label: string;
  /** One of "icon/funcicons". */
  readonly icon: string;
  readonly go: () => void;
  /** The server's red points that it stands for. */
  readonly reds?: readonly number[];
}

/** Who meets whom with one of his teams; a place is empty while nobody has come so far. */
export type ContestPair = readonly [ContestSide | undefined, ContestSide | undefined];

export interface ContestMatch extends ContestStage {
  /** One for each battle; most matches have one. None where there is no match, and `empty` says why. */
  readonly teams: readonly ContestPair[];
  readonly empty?: string;
  /** What there is to do instead then. */
  readonly instead?: Pick<ContestWay, 'label' | 'go'>;
  readonly winner?: 0 | 1 | undefined;
  /** Shows the battle, where there is one to see. */
  readonly watch?: (() => void) | undefined;
}

export interface ContestBracket extends ContestStage {
  readonly rounds: readonly (readonly Match[])[];
  readonly empty?: string;
  /** The parts of the field, and the one that shows. */
  readonly tabs?: readonly string[];
  readonly tab?: number;
  readonly choose?: (tab: number) => void;
  readonly watch?: (match: Match) => void;
}

export interface ContestGuess extends ContestMatch {
  /** The odds or votes, the own stake, and what a tap on a side does. */
  readonly guess: GuessInfo;
  /** The number of the chat, and the buttons in it. */
  readonly chat: number;
  readonly chatWays?: readonly ChatButton[];
}
