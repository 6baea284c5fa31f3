import type { sent } from '../../../build/types/messages';
import type { Chosen } from '../../battle/own';
import { tables } from '../../data';
import { personOf } from '../../people/people';
import type { Player } from '../../Player';
import { numberOf } from '../../role/role';
import { slice } from '../../slice';
import { powerOf } from '../arena/fights';
import { pointsAt } from '../arena/ladder';
import { best } from '../choose/best';
import { toldPerson, toldSelf } from '../choose/players';
import { turn } from '../choose/season';
import { fightRound, losersOf, type Match, placed, type Side, winnersOf } from '../knockout';
import { matchFids } from '../replays';
import { peakTimes, todayIs } from './season';

declare module '../../slice' {
  interface State {
    skyPeak: {
      /** The start of the contest that all this belongs to. */
      stime: number;
      /** The player's place in the matches for ranks when it began. */
      rank: number;
      /** How strong he was on each day that is over: what he does later changes nothing. */
      powers: number[];
      /** By day: the side that he has guessed on. */
      guesses: Record<number, number>;
      taken: number[];
      /** The days whose matches he has been shown. */
      shown: number[];
    };
  }
}

export type SkyPeak = Player['state']['skyPeak'];

export const skyPeak = slice('skyPeak', () => ({ stime: 0, rank: 0, powers: [], guesses: {}, taken: [], shown: [] }));

export const PEAK = 69;
const BEST_OF = 3;
/** The losers of the semi-finals meet, and then the finalists. */
const THIRD = 6;

export const lineupOf = ({ state: { lineups, lineup } }: Player): Chosen => lineups[`${PEAK}_1`] ?? lineup;

/** Those who take part, the best first, the player among them if he was good enough. */
function fieldOf(player: Player, { rank }: SkyPeak): Side[] {
  const { PlayerCount } = tables.ApexMatchCnf, others: Side[] = best(PlayerCount).map(({ uid: id, power }) => ({ id, power }));
  if (rank < 1 || rank > PlayerCount) return others;
  return [...others.slice(0, rank - 1), { id: numberOf(player, 'Uid'), power: 0 }, ...others.slice(rank - 1)].slice(0, PlayerCount);
}

/** So many days of the contest are over, or their matches are being fought. */
export function foughtDays(player: Player): number {
  const { day } = peakTimes(player.world);
  return day && day - 1 + Number(todayIs(player.world).isFought);
}

/** The matches of each day. Those of days to come may still go another way. */
export function daysOf(player: Player, own: SkyPeak): Match[][] {
  const id = numberOf(player, 'Uid'), now = powerOf(player, lineupOf(player)), days: Match[][] = [];
  const fight = (sides: readonly Side[]) => {
    const day = days.length + 1, power = own.powers[day - 1] ?? now;
    days.push(fightRound(own.stime + day, sides.map((side) => (side.id === id ? { ...side, power } : side)), BEST_OF));
  };
  fight(placed(fieldOf(player, own)));
  while (days.at(-1)!.length > 2) fight(winnersOf(days.at(-1)!));
  const semis = days.at(-1)!;
  fight(losersOf(semis));
  fight(winnersOf(semis));
  return days;
}

/** The places by now: who has lost later stands higher, and of those who have lost on the same day who has come as the better one. */
export function placesOf(player: Player, own: SkyPeak, fought: number): Side[] {
  const days = daysOf(player, own), over = days.slice(0, fought), out = new Map<number, number>(), field = fieldOf(player, own);
  over.forEach((matches, i) => {
    if (i === THIRD - 2) return;
    // Who has lost for the third place stands behind him who has won it.
    for (const { id } of losersOf(matches)) out.set(id, i + 1);
    if (i === THIRD - 1) for (const { id } of winnersOf(matches)) out.set(id, i + 1.5);
  });
  const lastDay = ({ id }: Side) => out.get(id) ?? days.length + 1;
  return field.sort((a, b) => lastDay(b) - lastDay(a));
}

/** Somebody who takes part. */
export function told(player: Player, { id }: Side): sent.txranking.Player {
  if (id === numberOf(player, 'Uid')) return toldSelf(player, lineupOf(player), PEAK);
  const place = best(tables.ApexMatchCnf.PlayerCount).findIndex(({ uid }) => uid === id);
  return toldPerson(personOf(id), pointsAt(place + 1));
}

/** How it went, if it was fought. */
export const outcomeOf = (match: Match, isFought: boolean) =>
  (isFought ? { results: match.battles.map((winner) => (winner ? 2 : 1)), fids: matchFids(PEAK, match) } : {});

/** The player's part in the contest that runs; what he has left in the last one is paid by `pay`. */
export function current(player: Player, pay: (own: SkyPeak) => void): SkyPeak {
  const own = player.state.skyPeak, { stime, day } = peakTimes(player.world);
  if (day && own.stime !== stime) {
    if (own.stime) pay(own);
    const { entered } = turn(player);
    Object.assign(own, { stime, rank: entered, powers: [], guesses: {}, taken: [], shown: [] });
  }
  const power = powerOf(player, lineupOf(player));
  while (own.powers.length < foughtDays(player)) own.powers.push(power);
  return own;
}
