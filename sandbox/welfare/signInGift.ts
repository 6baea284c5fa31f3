/*
 * Gives one gift for each day in the table, counted from the day the player first entered, whether
 * or not he came on the days between. enters fixes that start and 404 counts from it, so enters
 * has to run first.
 */
import { DAY, dayStart } from '../../src/framework/util/seconds';
import { drawReward, showRewards } from '../bag/rewards';
import { tables } from '../data';
import { dayOf } from '../login/calendar';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** When the player's first day began, 0 before it, and the days whose gifts he has. */
    signInGift: { since: number; taken: number[] };
  }
}

export const signInGift = slice('signInGift', () => ({ since: 0, taken: [] }), {
  rich: () => ({ since: 0, taken: [1, 2, 3, 4, 5, 6, 7, 8] }),
});

const told = ({ state: { signInGift: { since, taken } } }: Player) => ({ signinTime: since, takeList: taken });

export default handlers({
  enters(player) {
    player.state.signInGift.since ||= dayStart(dayOf(player.world));
    player.push(405, told(player));
  },

  406: told,

  404(player, { day }) {
    const { since, taken } = player.state.signInGift, row = tables.NDaySigninRewardCnf[day] ?? refuse(4430);
    // Thirty hours after since, 30 / 24 rounds up to 2, so days 1 and 2 can be taken and day 3 is
    // refused.
    if (taken.includes(day) || Math.ceil((player.world.now - since) / DAY) < day) refuse(4430);
    taken.push(day);
    showRewards(player, drawReward(row.RewardNo));
    return { day };
  },
});
