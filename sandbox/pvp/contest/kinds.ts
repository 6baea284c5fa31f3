import { Calendar, minutes } from '../../activity/calendar';
import { type Person } from '../../people/Person';
import { some } from '../../people/people';

/** Rounds in which all meet before the bracket begins. */
export const SELECTION = 3;
const STAGE = 3;
const HOUR = 60;

/** A contest in stages that players follow and guess on. All of them answer the same questions, by their number. */
export interface ContestKind {
  /** Its function. */
  readonly func: number;
  /** One phase for each round, one to settle, and the time between two contests. */
  readonly calendar: Calendar;
  /** How many come into the bracket. */
  readonly size: number;
  /** The fight type of each of a match's battles, and of the line-up that players set for it. */
  readonly fights: readonly number[];
  /** The money that is guessed with. */
  readonly coin: string;
  /** Are the players of several servers in it? */
  readonly isCross: boolean;
  /** Who takes part besides the player. */
  readonly others: () => readonly Person[];
}

/** The phases of a contest that takes an hour with the rest after it; in minutes. */
export function hourly(size: number): Record<string, number> {
  const names = Array.from({ length: SELECTION }, (_, i) => `select${i + 1}`);
  for (let left = size / 2; left >= 1; left /= 2) names.push(left > 1 ? `to${left}` : 'final');
  const phases = Object.fromEntries(names.map((name) => [name, minutes(STAGE)]));
  return { ...phases, settle: minutes(1), rest: minutes(HOUR - 1 - STAGE * names.length) };
}

const HALF_AN_HOUR = 1 + minutes(30);

/** By their numbers. */
export const KINDS: Readonly<Record<number, ContestKind>> = {
  1: {
    func: 1143, calendar: new Calendar('champion', hourly(32)), size: 32, fights: [8], coin: 'champion_guess_coin', isCross: false,
    others: () => some(63, 1143),
  },
  2: {
    func: 1132, calendar: new Calendar('league', hourly(64), HALF_AN_HOUR), size: 64, fights: [9], coin: 'cchampion_guess_coin',
    isCross: true,
    others: () => some(127, 1132),
  },
};
