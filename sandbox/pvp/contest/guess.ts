/*
 * Lets players stake coins on one match of each round and hands out the rewards of their guessing
 * grade. In every round there is a single match to guess on, the strongest pairing without the
 * player himself. guessOf shows it with its rates, and bet checks the stake, takes the coins and
 * stores the bet with the rate valid at that moment. Both start from look, so stage, record and
 * course agree. The rest adds contest coins that come as rewards, counts guesses for tasks, and
 * gives the reward of each grade once.
 */
import type { sent } from '../../../build/types/messages';
import { Random } from '../../../src/engine/core/random';
import { drawReward, showRewards } from '../../bag/rewards';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { counts, gives, handlers } from '../../rules';
import type { Match } from '../knockout';
import { flag, look, outcomeOf, sidesOf, stageFields, uidOf } from './contest';
import { Bout, codeOf, type Course, guessedOf, type Stage } from './course';
import { KINDS, SELECTION, Tasks } from './kinds';
import { lightRewards, type Own, ownOf } from './own';

const Reward = { CLOSED: 0, READY: 1, TAKEN: 2 } as const;
/** So many others guess on a match. */
const VOTES = 6000;

/** While all prepare, and when the contest is over, the last match on which they have guessed shows. */
function shownGuess(course: Course, id: number, { over, bout }: Stage): { match: Match | undefined; isOver: boolean } {
  // True in the preparation and also when the bout is 0, in the settling and the rest.
  const isOver = bout !== Bout.GUESS && bout !== Bout.MATCH;
  // In the preparation of the very first round this asks for round -1, which has no matches, so
  // nothing is shown.
  return { match: guessedOf(course, id, isOver ? over - 1 : over), isOver };
}

/** What each side pays for a coin: the more, the fewer are for it. */
function ratesOf({ sides, seed }: Match, { bets, contest }: Own, round: number): [number, number] {
  const { GuessRateMin: least, GuessRateMax: most } = tables.ChampionGuessData, [one, other] = sides;
  // The additions keep two sides without power from dividing by zero: they come out at 1 / 2.
  const stronger = (one.power + 1) / (one.power + other.power + 2);
  // The shift is drawn from the match's own seed, so it is the same at each request. Neither side
  // falls below a tenth of the votes.
  const share = Math.min(0.9, Math.max(0.1, stronger + new Random(seed).between(-0.1, 0.1)));
  const own = bets.find((bet) => bet.contest === contest && bet.round === round), coins = own?.coins ?? 0;
  // His coins count as votes too. With a share of 0.6, 100 coins on the left give 3700 / 6100,
  // about 0.607; on the right, 3600 / 6100, about 0.59.
  const left = (share * VOTES + (own?.side === 1 ? coins : 0)) / (VOTES + coins);
  // The limits are in ten-thousandths. Were they 10000 and 20000, a side with 0.6 of the votes
  // would pay 0.4 * 10000 + 10000, so 1.4 for a coin.
  const rate = (votes: number) => Number((((1 - votes) * (most - least) + least) / 10_000).toFixed(2));
  return [rate(left), rate(1 - left)];
}

function guessOf(player: Player, type: number, is_targuess = 0): sent.champion.S2c_guess_ui {
  const { kind, stage, own, course } = look(player, type), { match, isOver } = shownGuess(course, uidOf(player), stage);
  // Has to be the same round as in shownGuess, or the rates and the bet would belong to another
  // match. Without a match both rates are 1.
  const round = isOver ? stage.over - 1 : stage.over, [left_rate, right_rate] = match ? ratesOf(match, own, round) : [1, 1];
  const bet = own.bets.find((one) => one.contest === stage.contest && one.round === round), isLast = match && isOver;
  // The order of the spreads matters: for a match that is over, the last one replaces the
  // open_state and open_round of the running stage by those of the round shown.
  return {
    c_type: type, guess_coin: own.coins, left_rate, right_rate, is_guess: bet?.side ?? 0, hasact: flag(stage.isOpen), is_targuess,
    ...stageFields(player, stage),
    ...(match && sidesOf(player, type, match)),
    ...(isLast && { ...outcomeOf(player, type, match), open_state: codeOf(kind, round), open_round: round < SELECTION ? round + 1 : 0 }),
  };
}

function bet(player: Player, type: number, uid: string, coin: number): sent.champion.S2c_bet {
  // Bets and shown guesses use the same choice of match, so a uid from any other match finds no
  // side below.
  const { stage, own, course } = look(player, type), match = guessedOf(course, uidOf(player), stage.over);
  if (stage.bout !== Bout.GUESS || !match) return refuse(4821);
  // Sides count from 1, so a uid that is not in the match becomes 0 and is refused. The rates are
  // taken before the stake is entered, as the player has seen them.
  const side = match.sides.findIndex(({ id }) => `${id}` === uid) + 1, rates = ratesOf(match, own, stage.over);
  if (!side || own.bets.some(({ round }) => round === stage.over)) refuse(4822);
  if (!Number.isInteger(coin) || coin <= 0 || coin > tables.ChampionGuessData.MostStake) refuse(4823);
  if (coin > own.coins) refuse(4824);
  // All refusals lie above this line, so a refused bet costs nothing and leaves no trace.
  own.coins -= coin;
  own.bets.push({ contest: stage.contest, round: stage.over, side: side as 1 | 2, coins: coin, rate: rates[side - 1]! });
  // Worked out anew with his stake among the votes: the side he chose now pays the same or less,
  // while his bet keeps the earlier rate.
  const [left_rate, right_rate] = ratesOf(match, own, stage.over);
  return { guess_coin: own.coins, left_rate, right_rate, is_guess: side };
}

/**
 * Each kind of contest has its own balance, so the type is fixed first and the function returned
 * adds to that balance alone, then sends the new total.
 */
const earn = (c_type: number) => (player: Player, _: number, count: number) => {
  const own = ownOf(player, c_type);
  own.coins += count;
  player.push(4827, { c_type, guess_coin: own.coins });
};

export const coins = gives(Object.fromEntries(Object.entries(KINDS).map(([type, { coin }]) => [coin, earn(Number(type))])));

/** The last digit of a task's number says what it counts. */
export const tasks = counts({
  [Tasks.CHAMPIONS]({ state: { contests: { guessed, right, worships, grade } } }, _, id) {
    // An id that ends in 2 reads the worships; digits above 3 count nothing.
    return [guessed, right, worships, grade][id % 10] ?? 0;
  },
  [Tasks.STARS]({ state: { contests: { own, grade } } }, _, id) {
    // Adds up the contests that share these tasks, among those that the player has a record of.
    const kinds = Object.entries(own).filter(([type]) => KINDS[Number(type)]!.tasks === Tasks.STARS).map(([, one]) => one);
    // A contest in which he has not guessed yet may lack the number, which would turn the sum into
    // NaN.
    const sum = (what: 'guessed' | 'right') => kinds.reduce((all, one) => all + (one[what] ?? 0), 0);
    return [sum('guessed'), sum('right'), grade][id % 10] ?? 0;
  },
});

export default handlers({
  4813: (player, { c_type, is_targuess }) => guessOf(player, c_type, is_targuess),
  4817: (player, { c_type, uid, coin }) => bet(player, c_type, uid, coin),
  4818: (player, { c_type }) => ({ type: c_type, ginfo: look(player, c_type).own.guesses }),

  4821: ({ state: { contests: { grade, exp } } }) => ({ grade, exp }),
  4822({ state: { contests: { grade: own, taken } } }) {
    // Taken is asked first, since a taken grade also lies below his own. At grade 3 the rewards of
    // 1 and 2 are ready and that of 3 is still closed.
    const stateOf = (grade: number) => (taken.includes(grade) ? Reward.TAKEN : grade < own ? Reward.READY : Reward.CLOSED);
    return { reward_info: Object.keys(tables.ChampionGuessUpgrade).map(Number).map((grade) => ({ grade, reward_state: stateOf(grade) })) };
  },
  4823(player, { grade }) {
    const { contests } = player.state, { RewardNo } = tables.ChampionGuessUpgrade[grade] ?? refuse(4826);
    // The same rule as in 4822: the grade must be passed, not just reached, and its reward not yet
    // taken.
    if (grade >= contests.grade || contests.taken.includes(grade)) refuse(4826);
    contests.taken.push(grade);
    showRewards(player, drawReward(RewardNo));
    lightRewards(player);
    return { grade };
  },
});
