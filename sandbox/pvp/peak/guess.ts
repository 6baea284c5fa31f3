import type { sent } from '../../../build/types/messages';
import { Random } from '../../../src/engine/core/random';
import { DAY } from '../../../src/framework/util/seconds';
import { asText } from '../../../src/framework/util/TextFlowMaker';
import { RoleHelper } from '../../../src/role/RoleHelper';
import { betRate } from '../../../src/pvp/peak/betRate';
import { cycleOf, Phase, Stage } from '../../../src/pvp/peak/stageOf';
import { owed } from '../../bag/bag';
import { drawReward, giveRewards } from '../../bag/rewards';
import { tables } from '../../data';
import { some } from '../../people/people';
import type { Player } from '../../Player';
import { ofToday } from '../../pve/days';
import { refuse } from '../../Refusal';
import { gives, handlers } from '../../rules';
import { slice } from '../../slice';
import { type Course, endOf, isIn, isOver, knownAt, type PeakMatch, toldAt } from './course';
import { courseFor, current, told, uidOf, versusOf } from './own';
import { stageNow } from './times';

declare module '../../slice' {
  interface State {
    peakGuess: {
      coins: number;
      day: number;
      /** What lucky bags have brought him today, by their draw. */
      lucky?: Record<number, number>;
      /** The newest last; `wins` is what it has brought, or cost, once its match is over. */
      bets: { season: number; match: number; side: number; coins: number; rate: number; wins?: number }[];
    };
  }
}

const FIRST_COINS = 300;
/** Nobody has less on a new day. */
const DAILY = 100;
const MOST_KEPT = 30;
export const peakGuess = slice('peakGuess', () => ({ coins: FIRST_COINS, day: 0, bets: [] }), {
  rich: () => ({ coins: 2000, day: 0, bets: [] }),
});

const Code = { CLOSED: 5102, VOTED: 5103, AMOUNT: 5104, NO_COINS: 5105 } as const;
const COIN = 'platformguesscoin';
/** So many hundreds of coins have others staked when a match ends. */
const POT = 200;
const Prize = { GREAT: 11330, SMALL: 11331 } as const;
const GREAT_WINNERS = 1;
const SMALL_WINNERS = 4;
/** The chances of who watches a match to its end. */
const GREAT_LUCK = 0.04;
const SMALL_LUCK = 0.25;
const MS = 1000;
/** The stakes of others are told so often, in seconds. */
const BETS_TOLD = 10;
const LATE = 30;

const mine = (player: Player) => {
  const own = player.state.peakGuess, { day } = own;
  if (ofToday(own, player.world, { lucky: {} }).day !== day) own.coins = Math.max(DAILY, own.coins);
  return own;
};

/** The number of a match in its season. */
export const idOf = ({ matches }: Course, match: PeakMatch): number => matches.indexOf(match) + 1;

/** On whom players guess: the strongest two who meet in the round that runs, or in the next one of the day, or in its last. */
export function guessedMatch(player: Player): { course: Course; at: number; match?: PeakMatch } {
  const { course, at } = current(player), { day } = stageNow(player.world);
  const known = course.matches.filter((match) => match.day === day && match.sides.every((_, side) => at >= knownAt(course, match, side)));
  const starts = known.filter((match) => !isOver(match, at)).map(({ start }) => start);
  const start = starts.length ? Math.min(...starts) : known.at(-1)?.start;
  const round = known.filter((match) => match.start === start), others = round.filter((match) => !isIn(match, uidOf(player)));
  const power = ({ sides: [one, other] }: PeakMatch) => one.power + other.power;
  const [match] = (others.length ? others : round).toSorted((a, b) => power(b) - power(a));
  return { course, at, ...(match && { match }) };
}

/** What others have staked by then: on who is stronger, and on who leads. */
function betsOf(match: PeakMatch, at: number, own?: { side: number; coins: number }) {
  const { sides: [one, other], seed, start, battles } = match, random = new Random(seed), passed = (at - start) / (endOf(match) - start);
  const lead = battles.reduce<number>((sum, winner, i) => (at >= toldAt(match, i) ? sum + (winner ? -1 : 1) : sum), 0) / battles.length;
  const share = Math.min(0.9, Math.max(0.1, one.power / (one.power + other.power) + random.between(-0.1, 0.1) + lead / 2));
  // Of each hundred as many: what a side pays stays the same while the stakes grow.
  const hundreds = Math.round(POT * Math.min(1, Math.max(0.05, passed))), left = Math.round(100 * share);
  const staked = (side: number) => (own?.side === side ? own.coins : 0);
  return { leftBet: hundreds * left + staked(1), rightBet: hundreds * (100 - left) + staked(2) };
}

const betOn = (player: Player, course: Course, match: PeakMatch) =>
  player.state.peakGuess.bets.find((bet) => bet.season === course.start && bet.match === idOf(course, match));

/** Stakes whose match is over are paid, also to who was away. Answers what they have brought. */
function settle(player: Player): number {
  const now = current(player), own = mine(player);
  let won = 0;
  for (const bet of own.bets.filter(({ wins }) => wins === undefined)) {
    const { course, at } = bet.season === now.course.start ? now : { course: courseFor(player, bet.season), at: Infinity };
    const match = course.matches[bet.match - 1]!;
    const gain = match.winner + 1 === bet.side ? Math.ceil(Number((bet.coins * bet.rate).toFixed(4))) : 0;
    if (!isOver(match, at)) continue;
    bet.wins = gain || -bet.coins;
    own.coins += gain;
    won += gain;
  }
  return won;
}

function guessOf(player: Player): sent.cpfleaguechampion.S2c_gamble {
  settle(player);
  const { course, at, match } = guessedMatch(player), { coins } = mine(player);
  if (!match) return { coins, leftBet: 0, rightBet: 0 };
  const bet = betOn(player, course, match);
  const versus = { id: idOf(course, match), vote: bet?.side ?? 0, versus: versusOf(player, course, match, at) };
  return { versus, coins, ...betsOf(match, at, bet) };
}

function stake(player: Player, side: number, coins: number): sent.cpfleaguechampion.S2c_gamble_vote {
  const { course, at, match } = guessedMatch(player), own = mine(player), { state1, state2 } = stageNow(player.world);
  if (!match || state1 !== Stage.MATCHES || state2 !== Phase.GUESS || (side !== 1 && side !== 2)) return refuse(Code.CLOSED);
  if (betOn(player, course, match)) refuse(Code.VOTED);
  if (!Number.isInteger(coins) || coins <= 0 || coins > tables.LeagueChampionCnf.BetLimit) refuse(Code.AMOUNT);
  if (coins > own.coins) refuse(Code.NO_COINS);
  const { leftBet, rightBet } = betsOf(match, at), rate = side === 1 ? betRate(leftBet, rightBet) : betRate(rightBet, leftBet);
  own.coins -= coins;
  own.bets = [...own.bets, { season: course.start, match: idOf(course, match), side, coins, rate }].slice(-MOST_KEPT);
  player.push(2736, betsOf(match, at, { side, coins }));
  return { coins: own.coins, vote: side };
}

// Lucky bags: drawn with the end of each bout

const nameOf = (uid: number, player: Player) => {
  const { srvname, name } = told(player, uid);
  return asText(RoleHelper.serAndName(srvname, name));
};

/** The draws of today that are over, the last one first: the moments of the season. */
function drawsOf(player: Player): number[] {
  const { at } = current(player), { day } = stageNow(player.world), row = tables.LeagueChampionArrange[day];
  if (!row) return [];
  const begin = (day - 1) * DAY + row.PreTime, count = row.BattleCnt * row.BattleSubCnt;
  return Array.from({ length: count }, (_, i) => begin + (i + 1) * cycleOf(row)).filter((end) => at >= end).reverse();
}

/** The player among them, if he has won something. */
function winnersOf(player: Player, draw: number): string[] {
  const winners = some(GREAT_WINNERS + SMALL_WINNERS, draw + 1).map(({ uid }) => uid), own = mine(player).lucky?.[draw];
  if (own) winners[own === Prize.GREAT ? 0 : GREAT_WINNERS] = uidOf(player);
  return winners.map((uid) => nameOf(uid, player));
}

/** Who has won one of the small prizes of the last draw. */
const drawn = (player: Player) => ({ lucky: winnersOf(player, drawsOf(player)[0]!).slice(GREAT_WINNERS), reward: drawReward(Prize.SMALL) });

// Who looks hears of battles, stakes and draws as they come

/** Until when somebody knows what has happened, and the match that he sees. */
interface Looker {
  at: number;
  match?: PeakMatch;
  /** The clock may be turned on while he waits: then he waits anew. */
  waits: number;
}

const lookers = new WeakMap<Player, Looker>();

/** From now on the player sees what happens, until he leaves. */
export function look(player: Player): void {
  if (lookers.has(player)) return;
  lookers.set(player, { ...guessedMatch(player), waits: 0 });
  wait(player);
}

export const isLooking = (player: Player): boolean => lookers.has(player) && player.visit !== null;

function wait(player: Player) {
  const { world } = player, { until, state1, state2 } = stageNow(world), { at, match } = guessedMatch(player);
  const battles = match?.battles.map((_, i) => toldAt(match, i) - at).filter((left) => left > 0) ?? [];
  const isGuessing = state1 === Stage.MATCHES && state2 === Phase.GUESS;
  const seconds = Math.max(1, Math.min(until - world.now, ...battles, ...(isGuessing ? [BETS_TOLD] : [])));
  const looker = lookers.get(player)!, waits = ++looker.waits;
  world.clock.after(seconds * MS, () => {
    if (!player.visit) lookers.delete(player);
    if (lookers.get(player) !== looker || looker.waits !== waits) return;
    world.change(() => player.visit && tell(player));
    wait(player);
  });
}

/** What has happened since he heard of it last. Of what is long gone he hears no more. */
function tell(player: Player) {
  const looker = lookers.get(player)!, { at: since, match } = looker, now = guessedMatch(player), { course, at } = now;
  const { state1, state2 } = stageNow(player.world);
  Object.assign(looker, { at, match: now.match });
  const isNew = (moment: number) => moment > since && moment <= at && at - moment < LATE;
  const fids = match ? (versusOf(player, course, match, at).bList ?? []).flatMap(({ rList = [] }) => rList.map(({ fid }) => fid)) : [];
  match?.battles.forEach((_, i) => isNew(toldAt(match, i)) && fids[i] && player.push(2713, { fid: fids[i] }));
  if (match && isNew(endOf(match))) return end(player, at);
  if (drawsOf(player).some(isNew)) player.push(2721, drawn(player));
  const isGuessing = state1 === Stage.MATCHES && state2 === Phase.GUESS;
  if (now.match && isGuessing) player.push(2736, betsOf(now.match, at, betOn(player, course, now.match)));
}

/** A round is over: stakes are paid, and who has watched it may be lucky. */
function end(player: Player, at: number) {
  const winbet = settle(player), luck = new Random(at + uidOf(player)).next();
  const mySup = luck < GREAT_LUCK ? Prize.GREAT : 0, myNor = !mySup && luck < SMALL_LUCK ? Prize.SMALL : 0, prize = mySup || myNor;
  if (prize) {
    (mine(player).lucky ??= {})[drawsOf(player)[0]!] = prize;
    owed(player, () => giveRewards(player, drawReward(prize)));
  }
  player.push(2712, { coins: mine(player).coins });
  player.push(2737, { mySup, myNor, winbet, ...drawn(player) });
}

export const coins = gives({
  [COIN](player, _, count) {
    const own = mine(player);
    own.coins += count;
    player.push(2712, { coins: own.coins });
  },
});

export default handlers({
  everyMinute(player) {
    if (!isLooking(player)) return;
    tell(player);
    wait(player);
  },

  2722: look,
  2744: (player) => void lookers.delete(player),
  2715(player) {
    look(player);
    return guessOf(player);
  },
  2742: (player, { vote, bet }) => stake(player, vote, bet),

  2733(player) {
    settle(player);
    const { course, at } = current(player);
    const bets = player.state.peakGuess.bets.filter(({ season, wins }) => season === course.start && wins !== undefined);
    const shown = (match: number) => versusOf(player, course, course.matches[match - 1]!, at);
    return { list: bets.map(({ match, side: vote, wins = 0 }) => ({ versus: shown(match), vote, wins })) };
  },

  2724(player) {
    const { state1, day, bout } = stageNow(player.world), { course } = current(player), row = tables.LeagueChampionArrange[day];
    const [last] = drawsOf(player);
    const names = last === undefined ? [] : winnersOf(player, last), isOn = row && state1 === Stage.MATCHES;
    return {
      nextTime: isOn ? course.start + (day - 1) * DAY + row.PreTime + (bout + 1) * cycleOf(row) : 0,
      supList: names.slice(0, GREAT_WINNERS), norList: names.slice(GREAT_WINNERS), supReward: Prize.GREAT, norReward: Prize.SMALL,
    };
  },
  2743: (player) => ({ list: drawsOf(player).flatMap((draw) => winnersOf(player, draw)) }),
});
