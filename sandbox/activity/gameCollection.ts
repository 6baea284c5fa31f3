/*
 * Gives a player one reward a single time and shows a red tip on entering until it is collected,
 * both decided by one flag in the player's state.
 */
import { drawReward, showRewards } from '../bag/rewards';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** What the host's collection of small games has brought. */
    gameCollection: { isTaken: boolean };
  }
}

export const gameCollection = slice('gameCollection', () => ({ isTaken: false }));

const REWARD = 13510;
const RED = 35052;

const told = ({ state }: Player) => ({ is_taken: state.gameCollection.isTaken, rinfo: drawReward(REWARD) });

export default handlers({
  enters: (player) => showRedTip(player, RED, !player.state.gameCollection.isTaken),

  4753: told,

  4754(player) {
    const { gameCollection: own } = player.state;
    if (own.isTaken) refuse(5200);
    // Set before the reward is given, so that a further request is refused; nothing here sets it
    // back.
    own.isTaken = true;
    showRewards(player, drawReward(REWARD));
    showRedTip(player, RED, false);
    return told(player);
  },
});
