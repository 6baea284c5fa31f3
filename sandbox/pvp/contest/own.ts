import type { sent } from '../../../build/types/messages';
import type { WorldChampionRankReward1 } from '../../../build/types/tables';
import { drawReward, type Reward } from '../../bag/rewards';
import { tables } from '../../data';
import { openFunctions } from '../../main/functions';
import { showRedTip } from '../../main/redTips';
import { isMadeUp } from '../../people/people';
import type { Player } from '../../Player';
import { gameDay, ofToday } from '../../pve/days';
import { numberOf } from '../../role/role';
import { slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import { tellTasks } from '../../welfare/tasks';
import type { World } from '../../World';
import type { Match, Side } from '../knockout';
import { lineupFor, matchFid } from '../replays';
import { codeOf, type Course, courseOf, entrant, guessedOf, matchOf, roundsOf, type Stage, stageOf } from './course';
import { type ContestKind, KINDS, SELECTION } from './kinds';
import { fighterOf, powersOf, serverOf, toldIn } from './sides';

declare module '../../slice' {
  interface State {
    contests: Contests;
  }
}

/** What the player has to do with the contests of a kind. */
export interface Own {
  coins: number;
  /** The contests that he has taken part in, with his power then and in each round: the running one, and the one before it. */
  entries: { contest: number; power: number; teams?: readonly number[]; rounds?: (readonly number[])[] }[];
  /** What he has staked in the running one, by the rounds. */
  bets: { contest: number; round: number; side: 1 | 2; coins: number; rate: number }[];
  worshipped: { contest: number; ranks: number[] };
  guesses: sent.champion.PastGuess[];
  battles: sent.champion.PastBattle[];
  /** The rounds that are over for him: the last contest, and how many of it. */
  contest: number;
  over: number;
  /** The last contest into whose windows he has looked, and the one whose end he has heard. */
  seen: number;
  told?: number;
  /** What he has been told of it besides, and of which of his battles he has seen the start. */
  notices: number[];
  live: number;
  /** The last day on which one was rewarded, and which one that was. */
  paidDay: number;
  paid?: number;
  /** Guesses in contests of this kind, and those that were right. */
  guessed?: number;
  right?: number;
  /** The last day on which he heard that one begins. */
  openDay: number;
}

interface Contests {
  /** By the number of the contest. */
  own: Record<number, Own>;
  /** The guess level, and what was gathered in it. */
  grade: number;
  exp: number;
  taken: number[];
  /** Guesses that there have ever been, those that were right, and worships. */
  guessed: number;
  right: number;
  worships: number;
  day: number;
}

const begins = (): Contests => ({ own: {}, grade: 1, exp: 0, taken: [], guessed: 0, right: 0, worships: 0, day: 0 });
const NEVER = -1e9;
const FIRST_COINS = 300;
/** Nobody has less on a new day. */
const DAILY = 100;
const MOST_KEPT = 20;
const REWARD_RED = 22402;
const TOP_TEAM = 5;

const fresh = (coins = FIRST_COINS): Own => ({
  coins, entries: [], bets: [], worshipped: { contest: NEVER, ranks: [] }, guesses: [], battles: [], contest: NEVER, over: 0, seen: NEVER,
  notices: [], live: -1, paidDay: 0, openDay: 0,
});

export const contests = slice('contests', begins, {
  rich: () => ({
    ...begins(), own: Object.fromEntries(Object.keys(KINDS).map((type) => [type, fresh(2000)])), grade: 3, exp: 40, guessed: 4,
    right: 2,
  }),
});

export function ownOf({ state: { contests }, world }: Player, type: number): Own {
  const own = (contests.own[type] ??= fresh());
  if (contests.day !== gameDay(world)) {
    ofToday(contests, world, {});
    for (const one of Object.values(contests.own)) one.coins = Math.max(DAILY, one.coins);
  }
  return own;
}

/** A contest of the player's, with himself where he has taken part. */
export function playedBy(player: Player, type: number, contest: number): Course {
  const { power = 0, teams, rounds } = ownOf(player, type).entries.find((entry) => entry.contest === contest) ?? {};
  const own = { id: numberOf(player, 'Uid'), power, ...(teams && { teams }), ...(rounds && { rounds }) };
  return courseOf(KINDS[type]!, contest, power ? own : undefined);
}

/** What a round has brought the player: his battle goes into his list, and his stake is paid. */
function endRound(player: Player, type: number, own: Own, contest: number, round: number) {
  const course = playedBy(player, type, contest), uid = numberOf(player, 'Uid'), battle = matchOf(course, uid, round);
  if (battle?.round === round) own.battles = [...own.battles, pastBattle(player, type, battle.match, round)].slice(-MOST_KEPT);
  const bet = own.bets.find((one) => one.contest === contest && one.round === round), match = bet && guessedOf(course, uid, round);
  if (!bet || !match) return;
  const isRight = match.winner + 1 === bet.side, gain = isRight ? gainOf(bet.coins, bet.rate) : 0, { contests } = player.state;
  own.coins += gain;
  contests.guessed++;
  own.guessed = (own.guessed ?? 0) + 1;
  if (isRight) {
    contests.right++;
    own.right = (own.right ?? 0) + 1;
  }
  learn(player, isRight ? bet.coins : Math.ceil(bet.coins / 4));
  const names = namesOf(player, type, match), win_no = match.winner + 1, winlost_coin = isRight ? gain : -bet.coins;
  const at = { open_state: codeOf(KINDS[type]!, round), open_round: round < SELECTION ? round + 1 : 0 };
  own.guesses = [...own.guesses, { ...names, ...at, win_no, winlost_coin, ...fidsIn(player, type, match) }].slice(-MOST_KEPT);
  // The coins come first: the next stake is offered from them.
  player.push(4827, { c_type: type, guess_coin: own.coins });
  player.push(4826, { c_type: type, name1: names.name1, name2: names.name2, win_no, self_no: bet.side, winlost_coin, ...at });
  tellTasks(player, KINDS[type]!.tasks);
}

/** What a stake brings: rounded up, but not for what a computer adds to it. */
export const gainOf = (coins: number, rate: number): number => Math.ceil(Number((coins * rate).toFixed(4)));

/** The battles of a match that can be seen. Who has left a team empty has lost its battle without one. */
function fidsOf(player: Player, type: number, match: Match): string[] {
  const { fights } = KINDS[type]!;
  return match.battles.flatMap((_, i) => {
    const uids = match.sides.map(({ id }) => fighterOf(player, type, id, i)), fight = fights[i]!;
    const isFought = uids.every((uid) => isMadeUp(uid) || lineupFor(player.world, uid, fight)?.lineup.fighters.length);
    return isFought ? [matchFid(fight, match, i, uids)] : [];
  });
}

/** The first of them, and all where there are several. */
export function fidsIn(player: Player, type: number, match: Match): { fid: string; fids?: string[] } {
  const fids = fidsOf(player, type, match);
  return { fid: fids[0] ?? '', ...(fids.length > 1 && { fids }) };
}

type Told = ReturnType<typeof toldIn>;

function namesOf(player: Player, type: number, { sides }: Match) {
  const [one, other] = sides.map(({ id }) => toldIn(player, type, id)) as [Told, Told];
  return {
    name1: one.name, name2: other.name, photo1: one.photo, photo2: other.photo, headframe1: one.headframe, headframe2: other.headframe,
  };
}

function pastBattle(player: Player, type: number, match: Match, round: number): sent.champion.PastBattle {
  const kind = KINDS[type]!, own = numberOf(player, 'Uid'), [one, other] = match.sides;
  const { name1, name2, photo1, photo2 } = namesOf(player, type, match);
  return {
    name1, name2, photo1, photo2, win_no: match.winner + 1, open_state: codeOf(kind, round), open_round: round < SELECTION ? round + 1 : 0,
    battle_time: timeOf(player.world, kind, ownOf(player, type).contest, round), ...fidsIn(player, type, match),
    self_no: one.id === own ? 1 : 2, uid1: `${one.id}`, uid2: `${other.id}`,
    ...(kind.isCross && { server_name1: serverOf(one.id), server_name2: serverOf(other.id) }),
  };
}

/** When a round has ended. */
function timeOf(world: World, { calendar }: ContestKind, contest: number, round: number): number {
  const { name, round: now } = calendar.at(world), { names } = calendar;
  return calendar.at(world, round - names.indexOf(name) - (now - contest) * names.length).end;
}

/** Experience of guesses: it fills one level after the other. */
function learn({ state: { contests } }: Player, exp: number) {
  contests.exp += exp;
  for (let need = needOf(contests.grade); need && contests.exp >= need; need = needOf(contests.grade)) {
    contests.exp -= need;
    contests.grade++;
  }
}

const needOf = (grade: number): number | undefined => tables.ChampionGuessUpgrade[grade]?.NeedExp;

export function lightRewards(player: Player): void {
  const { grade, taken } = player.state.contests;
  showRedTip(player, REWARD_RED, Object.keys(tables.ChampionGuessUpgrade).some((no) => Number(no) < grade && !taken.includes(Number(no))));
}

export const placeOf = (player: Player, type: number, contest: number): number =>
  playedBy(player, type, contest).ranks.findIndex(({ id }) => id === numberOf(player, 'Uid')) + 1;

export const isPaid = ({ world }: Player, { paidDay }: Own): boolean => paidDay === gameDay(world);

/** The reward of the band in which a place lies. */
const banded = (rows: Readonly<Record<number, WorldChampionRankReward1>>, rank: number) =>
  Object.values(rows).find(({ Rank }) => rank && rank <= Rank)?.RewardNo ?? 0;

/** What a place brings. */
export function prizeOf(type: number, rank: number): Reward[] {
  const prize = tables.ChampionPlaceData[type]?.Places.find(({ From, To = From }) => From <= rank && rank <= To);
  const no = type === TOP_TEAM ? banded(tables.WorldChampionRankReward1, rank) : prize?.RewardNo;
  return no ? drawReward(no) : [];
}

/** Top teams are rewarded for the selection too. */
function selectedPrize(player: Player, type: number, contest: number): Reward[] {
  if (type !== TOP_TEAM) return [];
  const selected = playedBy(player, type, contest).selected.findIndex(({ id }) => id === numberOf(player, 'Uid')) + 1;
  const no = banded(tables.WorldChampionRankReward2, selected);
  return no ? drawReward(no) : [];
}

/** Of each day the first contest that ends with the player in it is rewarded. */
function endContest(player: Player, type: number, own: Own, contest: number) {
  const rank = placeOf(player, type, contest), { Name } = tables.ChampionPlaceData[type]!;
  const prize = [...prizeOf(type, rank), ...selectedPrize(player, type, contest)];
  if (!prize.length || isPaid(player, own)) return;
  Object.assign(own, { paidDay: gameDay(player.world), paid: contest });
  sendLetter(player, `${Name}奖励`, `你在今日的${Name}中获得第${rank}名，这是你的名次奖励。`, prize);
}

function endRounds(player: Player, type: number, own: Own, until: number) {
  const rounds = roundsOf(KINDS[type]!);
  while (own.over < until) {
    endRound(player, type, own, own.contest, own.over++);
    if (own.over === rounds) endContest(player, type, own, own.contest);
  }
}

/** With what the player takes part in a contest that begins. */
function strengthIn(player: Player, type: number): Pick<Side, 'power' | 'teams'> {
  if (!KINDS[type]!.powers) return { power: numberOf(player, 'CamAttackScore') };
  const { power, teams } = entrant(numberOf(player, 'Uid'), powersOf(player, type));
  return { power, teams: teams! };
}

/** What is over since the player was looked at last comes out, and who may takes part in what runs. */
export function turn(player: Player, type: number): Stage {
  const kind = KINDS[type]!, stage = stageOf(player.world, kind), own = ownOf(player, type);
  if (own.contest !== stage.contest) {
    if (own.contest !== NEVER) endRounds(player, type, own, roundsOf(kind));
    const takesPart = stage.code > 0 && openFunctions(player).includes(kind.func);
    const entry = { contest: stage.contest, power: 0, ...(takesPart && strengthIn(player, type)) };
    Object.assign(own, {
      contest: stage.contest, over: takesPart ? 0 : stage.over, entries: [...own.entries, entry].slice(-2), bets: [], notices: [], live: -1,
    });
  }
  const entry = own.entries.at(-1)!;
  while (entry.power && (entry.rounds ??= []).length <= stage.over) {
    const { power, teams = [power] } = strengthIn(player, type);
    entry.rounds.push(teams);
  }
  endRounds(player, type, own, stage.over);
  return stage;
}
