/*
 * Lets the player fight the boss of the running board and take the boxes that his stars have
 * opened. Both requests pass bossHere first, so nothing happens before the last cell is reached
 * and its event is done. A win is written to board.bosses, from which boxesDue derives the stars,
 * and tellBoard then sends the new state.
 */
import type { jet_throne } from '../../../build/types/messages';
import { difficultyOf, type FinalBoss } from '../../../src/pve/relic/boss/difficulties';
import { drawReward, showRewards } from '../../bag/rewards';
import type { Foe } from '../../battle/foes';
import { fights } from '../../battle/modes';
import { ready } from '../../battle/ready';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { bossOf } from '../boss/boss';
import { bossOn, boxesDue, limitsOf, running, tellBoard } from './board';
import { blessing } from './fights';

/** The boss of the player's board, once the last guard has fallen. */
function bossHere(player: Player) {
  // Uses running and not boardOf, so asking for the boss never builds a new board.
  const board = running(player) ?? refuse(3880), [, last] = limitsOf(board);
  if (board.cell !== last || board.left.includes(last)) refuse(3880);
  return board;
}

const noOf = ({ StarCnt }: FinalBoss) => difficultyOf(StarCnt).no;

/** He at a difficulty. Each falls once a board. */
function bossFoe(player: Player, { difficulty = 1 }: Partial<jet_throne.C2s_BossBattle> = {}): Foe {
  ready();
  const board = bossHere(player), { until } = board;
  const row = bossOn(board).Difficulty.find((one) => noOf(one) === difficulty) ?? refuse(9005);
  // State keeps one board object and refills it for a new board, so the closing time copied at the
  // start tells whether this is still the same one.
  const counts = () => running(player)?.until === until && !board.bosses.includes(difficulty);
  if (!counts()) refuse(3881);
  return {
    lineup: { fighters: [bossOf(row.Monster, row.Grade)] }, name: row.Name, prize: [], lift: blessing(player), counts,
    ended(isWon) {
      if (isWon) board.bosses.push(difficulty);
      tellBoard(player);
    },
    outcome: () => ({ pass_boss_info: board.bosses }),
  };
}

export const battles = fights({ 138: { asked: 2361, foe: bossFoe } });

export default handlers({
  /** All boxes that his stars have opened. */
  2359(player) {
    const board = bossHere(player), due = boxesDue(board);
    if (!due.length) refuse(3008);
    // Remembering the star counts keeps boxesDue from offering these boxes again.
    board.bossBoxes.push(...due.map(({ StarCnt }) => StarCnt));
    showRewards(player, due.flatMap(({ RewardNo }) => drawReward(RewardNo)));
    tellBoard(player);
    return { takeBossRewardInfo: board.bossBoxes };
  },
});
