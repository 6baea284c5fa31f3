import { drawReward, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { gameDay } from '../../pve/days';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { Activity } from '../Activity';

/** So many days the player has come, and the last of them; and the days whose gifts he has taken. */
export interface SignedDays {
  days: number;
  last: number;
  taken: number[];
}

/** Who misses some days of the event still comes to the end. */
const DAYS = 10;
const rewardOf = (day: number) => drawReward(12419 + day);
const all = Array.from({ length: DAYS }, (_, i) => i + 1);

/** How many days he has come, with today. */
export function daysOf({ world }: Player, own: Pick<SignedDays, 'days' | 'last'>): number {
  const today = gameDay(world);
  if (own.last !== today) Object.assign(own, { days: own.days + 1, last: today });
  return own.days;
}

const ready = (days: number, { taken }: SignedDays) => all.filter((day) => day <= days && !taken.includes(day));

/** Each day on which the player comes brings something. */
export const signIn = new Activity({
  kind: 104, places: { feast: 3, lantern: 2 },
  name: '庆典签到', help: 4765, image: 'event_sign', own: (): SignedDays => ({ days: 0, last: 0, taken: [] }),
  reds: { 35013: (player, own) => ready(daysOf(player, own), own).length > 0 },
  tell: (player, own) => ({
    loginDay: daysOf(player, own), reward: own.taken, dinfo: all.map((day) => ({ day, rinfo: rewardOf(day) })),
  }),
  owed: (_, own) => ready(own.days, own).flatMap(rewardOf),
});

export default handlers({
  809: signIn.answer,

  808(player, { day_no, ...question }) {
    const { tab, own } = signIn.asked(player, question);
    if (!ready(daysOf(player, own), own).includes(day_no)) refuse(5200);
    own.taken.push(day_no);
    showRewards(player, rewardOf(day_no));
    return signIn.told(player, tab);
  },
});
