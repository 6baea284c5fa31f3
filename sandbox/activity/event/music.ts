/*
 * Runs a daily rhythm game whose scores add up to points, and hands out a reward at each points
 * goal. Telling the page or booking a round sets the time from which the next score is measured.
 * Handler 4746 checks and books a round, 4747 pays a goal, and both change the same stored record
 * and answer with the fresh page. Goals that were reached but not taken are drawn by `owed`.
 */
import type { LinkActBubbleTapPlay } from '../../../build/types/tables';
import { drawReward, showRewards } from '../../bag/rewards';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { ofToday } from '../../pve/days';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { eventOfTab } from '../theme';

interface Own {
  best: number;
  points: number;
  taken: number[];
  day: number;
  /** Rounds of that day. */
  played: number;
  /** Since then he can have played: the last round had ended, or the page was seen first. */
  since: number;
}

const ROUNDS_A_DAY = 3;
const [SHORT, LONG] = [1, 2];
/** So many points of all rounds bring something. */
const goals = [[300, 13490], [2500, 13491], [6000, 13492], [11_000, 13493], [16_000, 13494]] as const;

/** Who hits all that can come in so many seconds, and doubles it at the end. */
const mostIn = ({ GroupNo, GroupCd, DoubleCnt }: LinkActBubbleTapPlay, seconds: number) =>
  GroupNo.slice(0, 1 + Math.floor((1000 * seconds) / GroupCd))
    .reduce((sum, { RandomCnt, AddScope }) => sum + RandomCnt[1] * AddScope[1], 0) * 2 ** DoubleCnt;
/**
 * One row of the table that allows the score is enough, whichever `playConf` the client was told.
 * With a `GroupCd` of 2000, nine seconds let in 1 + floor(4.5) = 5 groups.
 */
const isPossible = (score: number, seconds: number) =>
  Object.values(tables.LinkActBubbleTapPlay).some((play) => score <= mostIn(play, seconds));

const goalsOf = ({ taken }: Own) => goals.map(([at, rewId]) => ({ at, rewId, isTaken: taken.includes(at) }));
/**
 * A goal is known by its points: 2640 points with 300 taken leave only 2500 ready.
 */
const readyOf = (own: Own) => goalsOf(own).filter(({ at, isTaken }) => !isTaken && own.points >= at);
const today = ({ world }: Player, own: Own) => ofToday(own, world, { played: 0 });

const begin = (own: Partial<Own> = {}): Own => ({ best: 0, points: 0, taken: [], day: 0, played: 0, since: 0, ...own });

export const music = new Activity({
  kind: 168, places: { heart: 6 },
  name: '指尖律动', help: 4797, own: begin, accounts: { rich: () => begin({ best: 814, points: 2640, taken: [300] }) },
  reds: { 35168: (player, own) => today(player, own).played < ROUNDS_A_DAY || readyOf(own).length > 0 },
  tell(player, own, tab) {
    // Set only while it is 0, since a second look at the page must not shorten the time a running
    // round is measured by.
    own.since ||= player.world.now;
    return {
      playConf: eventOfTab(player, tab).day % 2 ? SHORT : LONG, best: own.best, points: own.points,
      left: ROUNDS_A_DAY - today(player, own).played, goals: goalsOf(own),
    };
  },
  owed: (_, own) => readyOf(own).flatMap(({ rewId }) => drawReward(rewId)),
});

export default handlers({
  4745: music.answer,

  4746(player, { score, ...question }) {
    const { tab, own } = music.asked(player, question), { now } = player.world;
    if (today(player, own).played >= ROUNDS_A_DAY) refuse(5355);
    // While `since` is 0 the span is 0 seconds, which lets in only the first group.
    if (score <= 0 || !isPossible(score, own.since && now - own.since)) refuse(5356);
    // Changes start after the refusals, so a refused score costs no round.
    own.since = now;
    own.played++;
    own.points += score;
    own.best = Math.max(own.best, score);
    return music.told(player, tab);
  },

  4747(player, { at, ...question }) {
    const { tab, own } = music.asked(player, question), goal = readyOf(own).find((one) => one.at === at) ?? refuse(5200);
    own.taken.push(at);
    showRewards(player, drawReward(goal.rewId));
    return music.told(player, tab);
  },
});
