/*
 * Shows the rankings with their leaders and hands out rewards for the score a player has reached
 * in each. Scores and places come from the rankings module; the only state kept here is which
 * reward numbers were taken, by ranking. `look` compares the two and sets the red tips, on
 * entering, each minute, when the player grows and after a reward is taken.
 */
import type { sent } from '../../../build/types/messages';
import { Func } from '../../../src/gate/Func';
import { MonumentConst } from '../../../src/pvp/monument/MonumentConst';
import { drawReward, showRewards } from '../../bag/rewards';
import { tables } from '../../data';
import { openFunctions } from '../../main/functions';
import { showRedTip } from '../../main/redTips';
import { shown } from '../../people/shown';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import { isOfCamp, rankingFor, scoreIn } from './rankings';

declare module '../../slice' {
  interface State {
    /** The hall of rankings: by ranking, the rewards that were taken. */
    monument: { taken: Record<number, number[]> };
  }
}

export const monument = slice('monument', () => ({ taken: {} }));

const known = (id: number) => tables.TriumphalMonumentData[id] ?? refuse(9006);
/**
 * An unknown ranking is refused by `known`; a known one without a row of rewards just has none.
 */
const rewardsOf = (id: number) => tables.IntegralRewardData[known(id).RewardType ?? 0]?.Rewards ?? [];
const takenIn = ({ state }: Player, id: number) => state.monument.taken[id] ?? [];
const toldRewards = (player: Player, rank_id: number) => ({ rank_id, score: scoreIn(player, rank_id), taken: takenIn(player, rank_id) });

/** How many rewards wait in a ranking. What it asks for is only worked out while there is something left. */
function waiting(player: Player, id: number): number {
  const taken = takenIn(player, id), left = rewardsOf(id).filter((_, i) => !taken.includes(i + 1));
  if (!left.length) return 0;
  const score = scoreIn(player, id);
  return left.filter(({ Score }) => Score <= score).length;
}

const all = () => Object.keys(tables.TriumphalMonumentData).map(Number);

/** Lights the rankings where a reward waits; what is new is told to a window that shows it. */
function look(player: Player, ids = all()) {
  if (!openFunctions(player).includes(Func.MONUMENT)) return;
  for (const id of ids) {
    const red = MonumentConst.getRedNo(id);
    if (!red) continue;
    const isOn = waiting(player, id) > 0;
    // Has to come before `showRedTip`: the message goes out only when the tip turns from off to
    // on, not each minute while a reward waits.
    if (isOn && !player.state.redTips.includes(red)) player.push(329, toldRewards(player, id));
    showRedTip(player, red, isOn);
  }
}

export default handlers({
  enters: (player) => look(player),
  everyMinute: (player) => look(player),
  // Rankings of a camp are left out here, as they work out the strength of the heroes anew; the
  // look each minute catches up on them.
  grows: (player) => look(player, all().filter((id) => !isOfCamp(id))),

  313(player) {
    const leaders = all().map((id): sent.role.MonumentRank => rankingFor(player, id).ranks[0] ?? { RankId: id, RankNum: 0 });
    return { leaders };
  },

  314(player, { rank_id }) {
    known(rank_id);
    return { rank_id, ...rankingFor(player, rank_id) };
  },

  315: (player, { rank_id }) => toldRewards(player, rank_id),

  316(player, { rank_id, no }) {
    // Rewards count from 1, so number 1 is row 0; a number of 0 or beyond the list finds no row
    // and is refused.
    const row = rewardsOf(rank_id)[no - 1] ?? refuse(9006), taken = takenIn(player, rank_id);
    if (taken.includes(no)) refuse(4866);
    if (scoreIn(player, rank_id) < row.Score) refuse(4865);
    // `takenIn` may have returned an empty list that is not part of the state, so a new list is
    // stored instead of pushing to it.
    player.state.monument.taken[rank_id] = [...taken, no];
    showRewards(player, drawReward(row.RewardNo));
    look(player, [rank_id]);
    return toldRewards(player, rank_id);
  },

  993: ({ world }, { uid, hero_id }) => shown(world, uid, hero_id),
});
