/*
 * Remembers which subscriptions a player has made and gives one reward for them, however many
 * there are. The state of the reward isn't stored: told derives it from the list and the taken
 * flag, and 1781 decides by that same answer.
 */
import type { subscribe } from '../../build/types/messages';
import { drawReward, showRewards } from '../bag/rewards';
import { tables } from '../data';
import { openFunctions } from '../main/functions';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** What the player has subscribed to, and whether he took what that brings. */
    subscriptions: { to: number[]; taken: boolean };
  }
}

const TAKEN = 0;
const READY = 1;
const AHEAD = 2;

export const subscriptions = slice('subscriptions', () => ({ to: [], taken: false }));

/**
 * taken is asked first, since the list stays filled after the reward.
 */
const told = ({ state: { subscriptions: { to, taken } } }: Player): subscribe.S2c_subscribe_ui =>
  ({ reward_state: taken ? TAKEN : to.length ? READY : AHEAD, act_state: 1 });

export default handlers({
  enters: (player) => player.push(1792, told(player)),

  1780: told,

  1793: (player, { no }) => {
    const { to } = player.state.subscriptions, row = tables.SubscribeActivityData[no];
    // A number without a row and one whose function isn't open get the same refusal. Repeating a
    // subscription changes nothing and is answered with the current state.
    if (!row || !openFunctions(player).includes(row.FuncId)) refuse(4455);
    if (!to.includes(no)) to.push(no);
    return told(player);
  },

  1781: (player) => {
    const { reward_state } = told(player);
    if (reward_state !== READY) refuse(reward_state === AHEAD ? 4456 : 4457);
    player.state.subscriptions.taken = true;
    showRewards(player, drawReward(tables.SubscribeCommonData.RewardNo));
    return told(player);
  },
});
