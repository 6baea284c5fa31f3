/*
 * Lets a player predict the outcome of a season by topic, shows what there is to choose from, and
 * rewards right answers. An entry per season is made by `mine` and filled by `choose`; `answerOf`
 * works out the right answer from the course once the matches it needs are over. A reward is
 * either taken by request or sent by `payRight` after the season, and both go through `waits` and
 * mark the topic in `taken`, so that it is given once.
 */
import type { sent } from '../../../build/types/messages';
import { Random } from '../../../src/engine/core/random';
import { timeOfDay } from '../../../src/framework/util/seconds';
import { drawReward, showRewards } from '../../bag/rewards';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import { type Course, FINAL, Group, isOver, matchOf, type PeakMatch } from './course';
import { popularityOf } from './gifts';
import { heroesWith } from './matches';
import { courseFor, current, formationsOf, told } from './own';
import { seasonOf, stageNow } from './times';

declare module '../../slice' {
  interface State {
    /** By season: what the player has chosen, by topic, and whose reward he has taken. */
    peakPredictions: { season: number; time: number; choices: Record<number, number>; taken: number[]; isPaid?: boolean }[];
  }
}

export const peakPredictions = slice('peakPredictions', () => []);

const Code = { CLOSED: 5110, NOTHING: 5111, NO_REWARD: 5112 } as const;
type Season = ReturnType<typeof current>;

const HEROES = 1;
const KEPT = 5;
/**
 * The first day after the auditions: its matches show who is left, and choosing starts on it.
 */
const OPENS_ON = 4;

/**
 * Makes the entry for the current season on first use, so merely looking at the topics creates
 * one. The newest stands first and a sixth pushes out the oldest. Callers write directly into the
 * entry they get.
 */
const mine = (player: Player) => {
  const { state, world } = player, { start } = current(player).course, known = state.peakPredictions.find(({ season }) => season === start);
  if (known) return known;
  const own = { season: start, time: world.now, choices: {}, taken: [] };
  state.peakPredictions = [own, ...state.peakPredictions].slice(0, KEPT);
  return state.peakPredictions[0]!;
};

/** Those who are left after the auditions. */
const playersOf = ({ matches }: Course) => matches.filter(({ day }) => day === OPENS_ON).flatMap(({ sides }) => sides.map(({ id }) => id));

/**
 * Repeats are kept on purpose, since `counted` needs them: a hero in the teams of three players
 * appears three times. Assists are held apart from `heros` and do not count.
 */
const heroesIn = (player: Player, uids: readonly number[]) =>
  uids.flatMap((uid) => formationsOf(player, uid).flatMap(({ heros = [] }) => heros.map(({ heroNo }) => heroNo)));

/** How often each of them is there, the most frequent first. */
function counted(numbers: readonly number[]): [no: number, count: number][] {
  const counts = new Map<number, number>();
  for (const no of numbers) counts.set(no, (counts.get(no) ?? 0) + 1);
  // Equal counts are ordered by the lower number, which keeps the result independent of the input
  // order: 7, 3, 7, 3, 5 becomes [3, 2], [7, 2], [5, 1].
  return [...counts].sort((a, b) => b[1] - a[1] || a[0] - b[0]);
}

const winnerOf = ({ sides, winner }: PeakMatch) => sides[winner].id;

/**
 * Somebody who fights in several of the matches appears once for each, so his heroes weigh more in
 * topics 1 and 3.
 */
const sidesOf = (matches: readonly PeakMatch[]) => matches.flatMap(({ sides }) => sides.map(({ id }) => id));

/** The strongest hero of those who meet, by the power that everybody sees. */
const bestOf = (player: Player, match: PeakMatch) =>
  sidesOf([match]).flatMap((uid) => formationsOf(player, uid).flatMap(({ heros = [] }) => heros.slice(0, 1))
    .flatMap(({ heroNo }) => heroesWith(player, uid, heroNo))).sort((a, b) => b.Score! - a.Score!)[0]!.HeroNo;

/** What a topic asks for, as soon as it is known. Of heroes that are equally frequent it is the one that the player has chosen. */
function answerOf(player: Player, topic: number, choice?: number, { course, at }: Season = current(player)): number | undefined {
  const { matches } = course, fifth = matches.filter(({ day }) => day === 5), upper = matchOf(course, Group.UPPER, 7);
  const final = matchOf(course, Group.LOWER, FINAL);
  const most = (uids: readonly number[]) => {
    const all = counted(heroesIn(player, uids)), [[first, count]] = all as [[number, number]];
    // If heroes 12 and 30 both appear four times and nothing appears more often, a player who
    // chose 30 gets 30 as the answer; without a choice it is 12, the first in the list.
    return all.some((one) => one[0] === choice && one[1] === count) ? choice : first;
  };
  if (topic === 1) return fifth.every((match) => isOver(match, at)) ? most(sidesOf(fifth)) : undefined;
  if (topic === 4) return isOver(upper, at) ? winnerOf(upper) : undefined;
  // The topics below all wait for the final, even those that do not ask about it.
  if (!isOver(final, at)) return undefined;
  if (topic === 2) return bestOf(player, final);
  if (topic === 3) return most(sidesOf(matches.filter(({ group }) => group > 0)));
  const popularity = (uid: number) => popularityOf(player, uid, course.start);
  // `playersOf` builds a new array, so sorting it leaves the course untouched.
  return topic === 5 ? winnerOf(final) : playersOf(course).sort((a, b) => popularity(b) - popularity(a))[0];
}

/** Has the player guessed that, and not taken its reward yet? */
const waits = (player: Player, { choices, taken }: ReturnType<typeof mine>, topic: number, season?: Season): boolean =>
  !!choices[topic] && !taken.includes(topic) && answerOf(player, topic, choices[topic], season) === choices[topic];

function topicsOf(player: Player, { season, choices, taken }: ReturnType<typeof mine>): sent.cpfleaguechampion.S2c_predict {
  // For a past season the time is Infinity, which counts all its matches as over and gives every
  // topic its answer.
  const now = current(player), then = season === now.course.start ? now : { course: courseFor(player, season), at: Infinity };
  // Whole-number keys come in ascending order, so both lists below follow the order of the topics.
  // The client gets no topic number with them.
  const known = Object.entries(tables.LeagueChampionPrediction).map(([no, { Type }]) => {
    const topic = Number(no), taked = taken.includes(topic) ? 1 : 0;
    return { isHero: Type === HEROES, taked, choice: choices[topic], answer: answerOf(player, topic, choices[topic], then) };
  });
  return {
    heros: known.filter(({ isHero }) => isHero).map(({ taked, choice, answer }) => (
      { taked, ...(choice && { choice }), ...(answer && { answer }) }
    )),
    players: known.filter(({ isHero }) => !isHero).map(({ taked, choice, answer }) => ({
      taked, ...(choice && { choice: told(player, choice) }), ...(answer && { answer: told(player, answer) }),
    })),
  };
}

/** What others expect, and what there is to choose from. */
function likesOf(player: Player, topic: number): sent.cpfleaguechampion.S2c_predict_topic_likes {
  const { Type } = tables.LeagueChampionPrediction[topic] ?? refuse(Code.NOTHING), { course } = current(player);
  const uids = playersOf(course);
  // Seeding with season and topic keeps the likes of the others steady from one request to the
  // next, as long as the list stays the same; only the player's own vote adds one.
  const random = new Random(course.start + topic), mineIs = (no: number) => Number(mine(player).choices[topic] === no);
  if (Type !== HEROES) return { players: uids.map((uid) => ({ ...told(player, uid), likes: random.whole(20, 400) + mineIs(uid) })) };
  const heroes = counted(heroesIn(player, uids));
  // A hero fielded 3 times with a draw of 10 shows 30, or 31 if the player has chosen it.
  return { heros: heroes.map(([heroNo, count]) => ({ heroNo, count: count * random.whole(5, 40) + mineIs(heroNo) })) };
}

function choose(player: Player, topic: number, no: number) {
  const { day } = stageNow(player.world), second = timeOfDay(player.world.now);
  const { PredStartTime, PredEndTime } = tables.LeagueChampionCnf;
  // The daily window includes its first second and excludes its last bound. A topic also closes as
  // soon as its answer exists, even within the window.
  if (day < OPENS_ON || second < PredStartTime || second >= PredEndTime || answerOf(player, topic) !== undefined) refuse(Code.CLOSED);
  const { heros = [], players = [] } = likesOf(player, topic);
  // Only what `likesOf` offers for this topic may be chosen, which also keeps heroes out of player
  // topics and the other way round.
  if (!heros.some(({ heroNo }) => heroNo === no) && !players.some(({ uid }) => uid === no)) refuse(Code.NOTHING);
  // A later choice replaces the earlier one while the topic is open.
  mine(player).choices[topic] = no;
}

/** The last answers come just before a season ends: what he was right about and has not taken is sent to him. */
function payRight(player: Player) {
  const { stime } = seasonOf(player.world);
  // The running season is left alone, since its rewards can still be taken by request.
  for (const own of player.state.peakPredictions.filter(({ season, isPaid }) => !isPaid && season < stime)) {
    const then = { course: courseFor(player, own.season), at: Infinity }, chosen = Object.keys(own.choices).map(Number);
    const right = chosen.filter((topic) => waits(player, own, topic, then));
    // Set even if nothing was right, so that a season is looked through once and later minutes
    // pass over it.
    own.isPaid = true;
    own.taken.push(...right);
    const rewards = right.flatMap((topic) => drawReward(tables.LeagueChampionPrediction[topic]!.RewardNo));
    // The letter goes out only if there is something to give; the entry is settled either way.
    if (right.length) sendLetter(player, '巅峰赛预测奖励', '你在本届巅峰赛中还有预测正确的奖励尚未领取，请收下。', rewards);
  }
}

export default handlers({
  enters: payRight,
  everyMinute: payRight,

  2729: (player) => topicsOf(player, mine(player)),
  2738: (player, { topic }) => likesOf(player, topic),
  2720(player, { topic, heroNo, uid }) {
    // Hero topics send `heroNo`; for player topics it is empty and the uid, which comes as text,
    // is turned into a number. The answer repeats just the one that was sent.
    choose(player, topic, heroNo || Number(uid));
    return { topic, ...(heroNo && { heroNo }), ...(uid && { uid }) };
  },
  2723(player, { topic }) {
    const own = mine(player);
    if (!waits(player, own, topic)) refuse(Code.NO_REWARD);
    // Marked before the reward is drawn; a second request then fails in `waits`.
    own.taken.push(topic);
    showRewards(player, drawReward(tables.LeagueChampionPrediction[topic]!.RewardNo));
    return { topic };
  },
  // Reads the stored entries without making one, so a season the player has never opened here does
  // not appear.
  2731: (player) => ({ list: player.state.peakPredictions.map((own) => ({ time: own.time, ...topicsOf(player, own) })) }),
});
