import { Random } from '../../../src/engine/core/random';
import { timeOfDay } from '../../../src/framework/util/seconds';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { numberOf } from '../../role/role';
import type { Match } from '../knockout';
import type { SkyPeak } from './contest';

/** The match of a day on which players guess: the best one of others, if there is one. */
export function guessedOn(player: Player, matches: readonly Match[]): Match {
  const id = numberOf(player, 'Uid'), others = matches.filter(({ sides }) => !sides.some((side) => side.id === id));
  const power = ({ sides: [one, other] }: Match) => one.power + other.power;
  return [...(others.length ? others : matches)].sort((a, b) => power(b) - power(a))[0]!;
}

/** How many have voted for each side, the player among them. */
export function votesOf({ world }: Player, own: SkyPeak, day: number, { sides: [one, other], seed }: Match) {
  const { GambleTime, GamblePeriod } = tables.ApexMatchCnf, random = new Random(seed), vote = own.guesses[day];
  const passed = Math.min(1, Math.max(0, (timeOfDay(world.now) - GambleTime) / GamblePeriod));
  const share = Math.min(0.85, Math.max(0.15, one.power / (one.power + other.power) + random.between(-0.15, 0.15)));
  const all = Math.round(random.whole(900, 2400) * passed), left = Math.round(all * share);
  return { leftVote: left + Number(vote === 1), rightVote: all - left + Number(vote === 2), ...(vote && { vote }) };
}

/** On so many of the days that are over has the player guessed right. */
export const rightOf = (player: Player, own: SkyPeak, days: readonly Match[][], fought: number): number =>
  days.slice(0, fought).filter((matches, i) => own.guesses[i + 1] === guessedOn(player, matches).winner + 1).length;
