/*
 * Runs a timed offer with three goals and a closing reward for having been paid the other three.
 * Entering, growing and the minute tick go through look, which settles, makes the offer if its
 * function is there, and reports; a payment only reports. The offer's taken list is what they
 * share: owedOf and 4348 write it, isReached and tell read it.
 */
import { HOUR } from '../../src/framework/util/seconds';
import { Func } from '../../src/gate/Func';
import { drawReward, type Reward, showRewards } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { levelOf } from '../pve/levels';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { holdsCard } from './monthlyCards';
import { hasFunction, type Offer, offer, running, settle, tellNews } from './offers';

const EVENT = 'reach';
const KIND = 1;
const LAST = 4;

const Status = { OPEN: 0, READY: 1, TAKEN: 2 } as const;

const hours = () => 24 * tables.DabiaoActBase.Days;

/** Is that goal reached? 1 to come on a second day, 2 a chapter, 3 a monthly card; 4 to have been paid for all of them. */
function isReached(player: Player, { end, taken }: Offer, goal: number): boolean {
  // The start is worked back from the end: with Days at 7, begun lies 168 hours before it.
  const begun = end - hours() * HOUR, { Chapter } = tables.DabiaoActRewardType[KIND]!;
  if (goal === 1) return gameDay(player.world) > gameDay({ now: begun });
  if (goal === 2) return levelOf(player).chapter > Chapter;
  if (goal === 3) return holdsCard(player, 1) || holdsCard(player, 2);
  // Holds at exactly three entries, so the callers first test whether the goal itself is in taken.
  return taken.length === LAST - 1;
}

function rewardOf(goal: number): number | undefined {
  const { SecondayReward, PassReward, MonthCardReward, FinishReward } = tables.DabiaoActRewardType[KIND]!;
  return [SecondayReward, PassReward, MonthCardReward, FinishReward][goal - 1];
}

/** What he has reached and not taken; with the last of the three comes the fourth. */
const owedOf = (player: Player, found: Offer): Reward[] => [1, 2, 3, LAST].flatMap((goal) => {
  if (found.taken.includes(goal) || !isReached(player, found, goal)) return [];
  // Marked while flatMap is still walking: with 1 and 2 taken and 3 reached now, this makes three
  // entries, and the fourth goal follows in the same pass.
  found.taken.push(goal);
  return drawReward(rewardOf(goal)!);
});

function tell(player: Player) {
  const found = running(player, EVENT);
  if (!found) return;
  const status = (goal: number) => {
    if (found.taken.includes(goal)) return Status.TAKEN;
    return isReached(player, found, goal) ? Status.READY : Status.OPEN;
  };
  const [secondayReward, passReward, monthCardReward, finishReward] = [status(1), status(2), status(3), status(LAST)];
  tellNews(player, 4349, { aType: KIND, endTime: found.end, secondayReward, passReward, monthCardReward, finishReward });
}

function look(player: Player) {
  settle(player, EVENT, '龙女降临', (found) => owedOf(player, found));
  if (hasFunction(player, Func.REACH)) offer(player, EVENT, hours());
  tell(player);
}

export default handlers({
  enters: look,
  everyMinute: look,
  grows: look,
  paid: tell,

  4348: (player, { takeType }) => {
    const found = running(player, EVENT) ?? refuse(8150);
    const reward = rewardOf(takeType);
    if (found.taken.includes(takeType)) refuse(8152);
    // A takeType outside 1 to 4 has no reward and stops here before isReached, which would treat
    // it as the last goal.
    if (!reward || !isReached(player, found, takeType)) refuse(8153);
    found.taken.push(takeType);
    showRewards(player, drawReward(reward));
    tell(player);
    return {};
  },
});
