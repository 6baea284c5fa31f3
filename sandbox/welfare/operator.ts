/*
 * Pays two rewards, one for following, once for good, and one for sharing, once a day. Both claims
 * live in the `channel` slice; `taken` turns them into the flags that the client gets on entering
 * and after each claim.
 */
import type { wizcmd } from '../../build/types/messages';
import { drawReward, showRewards } from '../bag/rewards';
import { dayOf } from '../login/calendar';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** Was the reward for following the channel taken, and on which day was the game shared last? */
    channel: { follow: boolean; sharedOn: number };
  }
}

const FOLLOW = 1;
const SHARE = 2;
const REWARDS: Readonly<Record<number, number>> = { [FOLLOW]: 8852, [SHARE]: 8853 };

export const channel = slice('channel', () => ({ follow: false, sharedOn: 0 }));

/**
 * Sharing needs no daily reset: with `sharedOn` 12 the flag is 1 on day 12 and 0 again on day 13.
 */
const taken = ({ state: { channel }, world }: Player): wizcmd.S2c_activity_2_take_reward =>
  ({ follow: channel.follow ? 1 : 0, share: channel.sharedOn === dayOf(world) ? 1 : 0 });

export default handlers({
  enters(player) {
    const { offRebateData: event } = player.state.launch;
    player.push(1843, taken(player));
    player.push(1991, { is_open: 0 });
    if (event) player.push(1691, event as wizcmd.S2c_activity_1);
  },

  1842: (player, { kind }) => {
    // An unknown kind has to be refused here, since the lines below treat whatever is not FOLLOW
    // as a share.
    const { channel } = player.state, { follow, share } = taken(player), reward = REWARDS[kind] ?? refuse(4458);
    if (kind === FOLLOW ? follow : share) refuse(4457);
    if (kind === FOLLOW) channel.follow = true;
    else channel.sharedOn = dayOf(player.world);
    showRewards(player, drawReward(reward));
    return taken(player);
  },
});
