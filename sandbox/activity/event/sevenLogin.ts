/*
 * Gives a reward for each of seven visits, counted by the day of the event that belongs to the tab
 * and not by the calendar. The red dot, the told state and the taking all go through daysOf, which
 * counts today on its first call and then only reads. What may be taken is worked out anew from
 * the visits and the list of taken days.
 */
import { drawReward, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { eventOfTab, type TabRow } from '../theme';

interface Own {
  /** So many days he has come, and the last of them. */
  days: number;
  last: number;
  taken: number[];
}

const rewards = [13426, 13427, 13428, 13429, 13430, 13431, 13432];

function daysOf(player: Player, own: Own, tab: TabRow): number {
  const { day: today } = eventOfTab(player, tab);
  // A missed day costs nothing but the visit: with 3 visits, the last on day 5, coming on day 7
  // makes it 4. Further calls on day 7 change nothing.
  if (own.last !== today) Object.assign(own, { days: own.days + 1, last: today });
  return own.days;
}

const ready = (days: number, { taken }: Own) => rewards.map((_, i) => i + 1).filter((day) => day <= days && !taken.includes(day));

/** Seven days on which the player comes, whichever they are. */
export const sevenLogin = new Activity({
  kind: 135, places: { firework: 11 }, name: '七日之约', help: 4782, image: 'event_seven', own: (): Own => ({ days: 0, last: 0, taken: [] }),
  reds: { 35061: (player, own, tab) => ready(daysOf(player, own, tab), own).length > 0 },
  tell: (player, own, tab) => ({
    login_days: daysOf(player, own, tab), sign_list: own.taken, dinfo: rewards.map((no) => ({ rinfo: drawReward(no) })),
  }),
  // Uses the stored count, so that asking what is owed does not count as a visit.
  owed: (_, own) => ready(own.days, own).flatMap((day) => drawReward(rewards[day - 1]!)),
});

export default handlers({
  1457: sevenLogin.answer,

  1458(player, { day_no, ...question }) {
    const { tab, own } = sevenLogin.asked(player, question);
    if (!ready(daysOf(player, own, tab), own).includes(day_no)) refuse(5200);
    own.taken.push(day_no);
    showRewards(player, drawReward(rewards[day_no - 1]!));
    sevenLogin.light(player);
    return { sign_list: own.taken };
  },
});
