/*
 * Gives rewards for reaching counts of buyers, one for everybody and one for holders of the
 * privilege. One number per goal records what was taken, and goalOf turns it into the two flags
 * that the answers and the checks use.
 */
import { drawReward, giveRewards } from '../bag/rewards';
import { tables } from '../data';
import { serverDay } from '../login/calendar';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { privilegeEnd } from '../shop/privileges';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** By count: what the player has taken, 1 what all get, 2 also what only buyers get. */
    hookGoals: Record<number, number>;
  }
}

export const hookGoals = slice('hookGoals', () => ({}));

/** Other players buy too. */
const buyers = (player: Player) => 9 + 3 * serverDay(player.world) + Number(holds(player));
const holds = (player: Player) => privilegeEnd(player, tables.CampaignCommonData.PrivilegeId) > player.world.now;

function goalOf({ state }: Player, count: number) {
  // 0 gives neither flag, 1 only ntake, 2 both.
  const taken = state.hookGoals[count] ?? 0;
  return { count, ntake: taken > 0 ? 1 : 0, stake: taken > 1 ? 1 : 0 };
}

export default handlers({
  3007: (player) => ({
    count: buyers(player), privilege: holds(player) ? 1 : 0,
    goals: Object.keys(tables.TotalFastReapReward).map((count) => goalOf(player, Number(count))),
  }),

  3008: (player, { count }) => {
    const { NRewardNo, SRewardNo } = tables.TotalFastReapReward[count] ?? refuse(3008), { ntake, stake } = goalOf(player, count);
    if (buyers(player) < count) refuse(3008);
    // Who took the common reward and buys the privilege later gets only the second one, and the
    // record goes from 1 to 2. A holder who took nothing gets both at once. An empty list means
    // nothing is left to take.
    const nos = [...(ntake ? [] : [NRewardNo]), ...(!stake && holds(player) ? [SRewardNo] : [])];
    if (!nos.length) refuse(3009);
    player.state.hookGoals[count] = stake || holds(player) ? 2 : 1;
    const rinfo = nos.flatMap(drawReward);
    giveRewards(player, rinfo);
    return { goal: goalOf(player, count), rinfo };
  },
});
