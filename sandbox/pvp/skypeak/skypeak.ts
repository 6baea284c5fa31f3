/*
 * Answers a player's messages about a weekly knockout contest: his own match, the match to guess
 * on, the tree of matches, the ranking, past fights and the rewards for right guesses. The contest
 * state comes from mine, and daysOf turns it into the matches of all seven days, those to come
 * included; foughtDays then limits how much of them is told. Guesses, taken rewards and fights
 * already shown are kept in that state. What is still owed after the end goes out by letter.
 */
import type { sent } from '../../../build/types/messages';
import { Func } from '../../../src/gate/Func';
import { drawReward, showRewards } from '../../bag/rewards';
import { tables } from '../../data';
import { openFunctions } from '../../main/functions';
import { showRedTip } from '../../main/redTips';
import { personOf } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { handlers, previews } from '../../rules';
import { sendLetter } from '../../social/mail';
import { sideOf } from '../choose/players';
import type { Match, Side } from '../knockout';
import { matchFids } from '../replays';
import { current, daysOf, foughtDays, outcomeOf, PEAK, placesOf, type SkyPeak, told } from './contest';
import { guessedOn, rightOf, votesOf } from './guesses';
import { matchTime, peakTimes, todayIs } from './season';

const Red = { GUESS: 23603, LINEUP: 23608 } as const;
const Code = { NO_GUESS: 4910, VOTED: 4911, NO_REWARD: 4912 } as const;
const DAYS = 7;
const THIRD = 6;
const GUESSES = 2;

const isOpen = (player: Player) => openFunctions(player).includes(Func.SKY_PEAK);

/** The contest is over: places and right guesses are paid. */
function pay(player: Player, own: SkyPeak): void {
  const days = daysOf(player, own), id = numberOf(player, 'Uid'), { RankReward } = tables.ApexMatchCnf;
  // findIndex gives -1 for a player who isn't among the places, so his place is 0 and he gets a
  // letter only if a range in the table reaches down to 0.
  const place = placesOf(player, own, DAYS).findIndex((side) => side.id === id) + 1;
  const prize = RankReward.find(({ From, To = From }) => From <= place && place <= To);
  if (prize) sendLetter(player, '天下巅峰排名奖励', `你在本届天下巅峰中获得第${place}名，这是你的奖励。`, drawReward(prize.RewardNo));
  const left = readyOf(own, rightOf(player, own, days, DAYS));
  if (left.length) sendLetter(player, '天下巅峰竞猜奖励', '上届还有尚未领取的竞猜奖励，请收下。', left.flatMap(({ RewardNo }) => drawReward(RewardNo)));
}

/**
 * A reward is ready once enough guesses are right and its Count isn't in taken. With 3 right and
 * taken [1], a Count of 2 passes, while 1 and 4 don't.
 */
const readyOf = ({ taken }: SkyPeak, right: number) =>
  tables.ApexMatchCnf.GuessReward.filter(({ Count }) => Count <= right && !taken.includes(Count));

/**
 * The contest state is fetched through this and not by calling current directly, so that current
 * has pay at hand for a contest that has ended.
 */
const mine = (player: Player) => current(player, (own) => pay(player, own));

function look(player: Player): void {
  if (!isOpen(player)) return;
  const own = mine(player), isIn = own.rank > 0 && own.rank <= tables.ApexMatchCnf.PlayerCount;
  showRedTip(player, Red.LINEUP, isIn && !player.state.lineups[`${PEAK}_1`]);
  // Without a guess nothing can be right, so the matches needn't be worked out for players who
  // don't guess.
  const right = Object.keys(own.guesses).length ? rightOf(player, own, daysOf(player, own), foughtDays(player)) : 0;
  showRedTip(player, Red.GUESS, readyOf(own, right).length > 0);
}

/** These look at the match that is guessed on, and hear how the others vote. */
const guessers = new WeakSet<Player>();

/**
 * Runs each minute, so the cheap tests come first. Votes go only to players who asked for the
 * match through 4851 and haven't left it through 4854.
 */
function tellVotes(player: Player): void {
  const { day } = peakTimes(player.world);
  if (!day || !guessers.has(player) || !todayIs(player.world).canGuess) return;
  const own = mine(player);
  player.push(4853, votesOf(player, own, day, guessedOn(player, daysOf(player, own)[day - 1]!)));
}

/** The player's match: that of today, or else the one in which he went out, or his final to come. */
function ownMatch(player: Player, days: readonly Match[][], day: number): { match: Match; day: number } | undefined {
  const id = numberOf(player, 'Uid'), all = days.flatMap((matches, i) => {
    const match = matches.find(({ sides }) => sides.some((side) => side.id === id));
    return match ? [{ match, day: i + 1 }] : [];
  });
  // On day 6 a player whose last match is on day 7 is shown that final ahead. Others get their
  // last match up to today: who went out on day 3 still sees that match on day 5.
  const isFinalist = day === THIRD && all.at(-1)?.day === DAYS;
  return isFinalist ? all.at(-1) : all.findLast((one) => one.day <= day);
}

const toldMatch = (player: Player, match: Match, isFought: boolean): sent.skypeak.Match =>
  ({ left: told(player, match.sides[0]), right: told(player, match.sides[1]), ...outcomeOf(match, isFought) }) as sent.skypeak.Match;

/** While the matches of the day are fought, whoever looks sees his begin, once. */
function showFight(player: Player, own: SkyPeak, match: Match, day: number, kind: number): void {
  // One number for both the day and the screen: kind 0 gives 1 to 7 and kind 1 gives 8 to 14, so a
  // fight seen on one screen can still be shown on the other.
  const key = DAYS * kind + day;
  if (day !== peakTimes(player.world).day || !todayIs(player.world).isOn || own.shown.includes(key)) return;
  own.shown.push(key);
  // Put off by a delay of 0, so the push isn't sent from within the handler that still has its
  // answer to return.
  player.world.clock.after(0, () => player.push(4857, { fids: matchFids(PEAK, match) }));
}

const whoOf = (player: Player, { id }: Side): sent.skypeak.Who =>
  ({ uid: id, name: id === numberOf(player, 'Uid') ? (player.state.role.texts.Name ?? '') : personOf(id).name });

/** A part of the field as far as it has come: who meets is known when the day before is over. */
function groupsOf(player: Player, type: number): sent.skypeak.Group[] {
  const days = daysOf(player, mine(player)), fought = foughtDays(player);
  const pairs = (day: number) => days[day - 1]!.map((match): sent.skypeak.Pair => {
    // The sides of day 1 are known from the start. The final is the exception to the rule: with 5
    // days fought, day 6 and day 7 both have their sides. Where they aren't known, left and right
    // are left out, as they would give away the winners.
    const isKnown = day - 1 <= fought || (day === DAYS && fought >= THIRD - 1);
    const [left, right] = match.sides.map((side) => whoOf(player, side));
    return { ...(isKnown && { left, right }), ...outcomeOf(match, day <= fought) } as sent.skypeak.Pair;
  });
  // Matches 2i and 2i + 1 of day 1 lead to match i of day 2. Counted from 0, match 2 of day 2 is
  // grouped with matches 4 and 5.
  if (type === 0) return pairs(2).map((second, i) => ({ first: pairs(1).slice(2 * i, 2 * i + 2), second: [second] }));
  if (type === 1) return pairs(3).map((match) => ({ first: [match], second: [] }));
  return [{ first: pairs(4), second: pairs(5) }, { first: pairs(THIRD), second: pairs(DAYS) }];
}

export const announced = previews({
  3({ world }) {
    const { day, stime, etime } = peakTimes(world);
    return { isOpen: day > 0, until: day ? etime : stime };
  },
});

export default handlers({
  enters: look,
  everyMinute(player) {
    look(player);
    tellVotes(player);
  },
  grows: look,

  4850(player) {
    const own = mine(player), { day, stime, etime } = peakTimes(player.world);
    // After the final it is told when the next contest begins.
    const info = { day, stime: day === DAYS ? peakTimes({ now: etime }).stime : stime, myTXRank: own.rank };
    // This is 0 when no contest runs and undefined when the player has no match to show; either
    // way only the general part is told. The round below is the day of the match found, which
    // needn't be today.
    const found = day && ownMatch(player, daysOf(player, own), day);
    if (!found) return info;
    showFight(player, own, found.match, found.day, 0);
    return { ...info, round: found.day, match: toldMatch(player, found.match, found.day <= foughtDays(player)) };
  },

  4851(player) {
    const own = mine(player), times = peakTimes(player.world), { day } = times;
    const info = { ...times, myTXRank: own.rank, leftVote: 0, rightVote: 0 };
    if (!day) return info;
    guessers.add(player);
    const match = guessedOn(player, daysOf(player, own)[day - 1]!), { vote, ...votes } = votesOf(player, own, day, match);
    showFight(player, own, match, day, 1);
    return { ...info, ...votes, match: { ...toldMatch(player, match, day <= foughtDays(player)), ...(vote && { vote }) } };
  },

  4852(player, { side }) {
    const own = mine(player), { day } = peakTimes(player.world);
    // Refusals come before the guess is stored, so a late vote or a wrong side changes nothing. A
    // side is 1 or 2, so a stored guess is truthy and the next line can take it as the sign of a
    // vote.
    if (!day || !todayIs(player.world).canGuess || (side !== 1 && side !== 2)) refuse(Code.NO_GUESS);
    if (own.guesses[day]) refuse(Code.VOTED);
    own.guesses[day] = side;
    return votesOf(player, own, day, guessedOn(player, daysOf(player, own)[day - 1]!));
  },

  4854: (player) => void guessers.delete(player),
  4855(player, { type }) {
    const { day } = peakTimes(player.world);
    return { type, day, groups: day ? groupsOf(player, type) : [] };
  },

  4856(player) {
    if (!peakTimes(player.world).day) return {};
    const own = mine(player), id = numberOf(player, 'Uid'), places = placesOf(player, own, foughtDays(player));
    const ranks = places.map((side, i) => {
      const { point = 0, score, ...who } = told(player, side);
      return { ...who, rank: i + 1, point, score: Number(score) };
    });
    const me = ranks.find(({ uid }) => uid === id);
    return { ranks, ...(me && { own: me }) };
  },

  4858(player, { type }) {
    // Cut to the days already fought, because the list would otherwise tell how later matches end.
    const own = mine(player), days = daysOf(player, own).slice(0, foughtDays(player)), id = numberOf(player, 'Uid'), { stime } = own;
    const records = days.flatMap((matches, i): sent.txranking.Record[] => {
      const vote = own.guesses[i + 1], isGuess = type === GUESSES;
      const match = isGuess ? vote && guessedOn(player, matches) : matches.find(({ sides }) => sides.some((side) => side.id === id));
      if (!match) return [];
      const [r_play_info, t_play_info] = match.sides.map((side) => sideOf(told(player, side), 0));
      // A winner of 0 gives result 1, and a winner of 1 gives 0. Here i counts from 0, as
      // matchTime expects, while guesses are kept under i + 1.
      const result = match.winner ? 0 : 1, battle_time = matchTime(stime, i), fids = matchFids(PEAK, match);
      return [{ r_play_info: r_play_info!, t_play_info: t_play_info!, fids, result, battle_time, ...(vote && isGuess && { vote }) }];
    });
    return { records: records.reverse() };
  },

  4859(player, { count }) {
    const own = mine(player), right = peakTimes(player.world).day ? rightOf(player, own, daysOf(player, own), foughtDays(player)) : 0;
    if (count) {
      const { RewardNo } = readyOf(own, right).find(({ Count }) => Count === count) ?? refuse(Code.NO_REWARD);
      // Noted in taken before the reward is drawn, so a second request for the same count is
      // refused. look then sets the red tip by what is still ready.
      own.taken.push(count);
      showRewards(player, drawReward(RewardNo));
      look(player);
    }
    return { right, taken: own.taken };
  },
});
