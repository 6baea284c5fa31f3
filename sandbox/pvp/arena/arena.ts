/*
 * Answers the client's requests about the arena and keeps its state current when the player
 * enters, grows or a minute passes. Most handlers first bring the season and day up to date
 * through turn, directly or by way of defend. A challenge is either opened for watching or fought
 * out at once; in both cases its result reaches the client by a later push, not in the answer.
 */
import { Func } from '../../../src/gate/Func';
import { drawReward, showRewards } from '../../bag/rewards';
import { display } from '../../battle/battles';
import { fightOut } from '../../battle/skipped';
import { openFunctions } from '../../main/functions';
import { showRedTip } from '../../main/redTips';
import { strongest } from '../../people/people';
import { ranked } from '../../people/ranks';
import type { Player } from '../../Player';
import { nextWeek } from '../../pve/days';
import { refuse } from '../../Refusal';
import { numberOf, setNumber } from '../../role/role';
import { handlers } from '../../rules';
import { ARENA, arenaFoe, attackOf, DEFENCE, defend, findRivals, powerOf, SEED, tellResult, toldOwn } from './fights';
import { pointsAt, rankOf, toldWith } from './ladder';
import { FREE, maySkip, readyBoxes, seasonOf, turn } from './season';
import { boxInfo, LISTED, matchOf } from './told';

const DEFENCE_RED = 34601;
const SKIPS = 0;
/** By then a client that has come back shows its screen again. */
const BACK_MS = 3000;

const isOpen = (player: Player) => openFunctions(player).includes(Func.ARENA);

function look(player: Player) {
  if (!isOpen(player)) return;
  // Run for its effect: rewards of ended days and seasons are paid even if the player never opens
  // the arena.
  turn(player);
  showRedTip(player, DEFENCE_RED, !player.state.lineups[DEFENCE]);
}

/** Opens a battle against somebody of the list, with those who have attacked last. */
const challenge = (player: Player, uid: string) => display(player, ARENA, arenaFoe(player, Number(uid)), [], attackOf(player));

export default handlers({
  enters(player) {
    const { clock } = player.world;
    look(player);
    // If he has left again by then, tellResult does nothing and the result stays unseen for his
    // next visit.
    if (player.state.arena.unseen) clock.after(BACK_MS, () => player.world.change(() => tellResult(player)));
  },
  everyMinute: look,
  grows: look,

  184(player) {
    const { points } = turn(player), { world } = player;
    return { rank: rankOf(points), time: nextWeek(world) - world.now, score: points, season: seasonOf(world) };
  },

  182(player) {
    if (!isOpen(player)) refuse(203);
    defend(player);
    // Comes after defend, because lost defences change the points around which rivals are chosen,
    // and a new week empties the list.
    findRivals(player);
    look(player);
    const power = powerOf(player);
    if (power !== numberOf(player, 'ArenaAttScore')) setNumber(player, 'ArenaAttScore', power);
    return matchOf(player);
  },

  185(player) {
    const { used } = turn(player), { world } = player, self_rank = toldOwn(player);
    const others = strongest(LISTED, SEED).map((person, i) => toldWith(person, pointsAt(i + 1)));
    // The player competes for the listed places: with 1700 points he displaces the hundredth, who
    // has 1643. If he falls out himself, self_rank still tells his place.
    const arena_rank = ranked([self_rank, ...others], ({ integral }) => integral).slice(0, LISTED);
    return { arena_rank, self_rank, time: nextWeek(world) - world.now, free_cnt: FREE - used };
  },

  186(player) {
    defend(player);
    return { arena_record: player.state.arena.records };
  },

  187: (player, { uid }) => challenge(player, uid),

  626(player, { uid }) {
    // The setting outlives the season but the count of challenges does not, so both are checked.
    if (!turn(player).skips || !maySkip(player)) refuse(4803);
    fightOut(player, challenge(player, uid));
    return {};
  },

  623(player, { box_no }) {
    // turn has to run before readyBoxes, since a new week clears the count and the taken boxes.
    const { taken } = turn(player), { RewardNo } = readyBoxes(player).find(({ no }) => no === box_no) ?? refuse(4802);
    taken.push(box_no);
    showRewards(player, drawReward(RewardNo));
    return { box_no, box_info: boxInfo(player) };
  },

  627(player, { type }) {
    const arena = turn(player);
    // Only switching on has a condition; switching off is open to everybody.
    if (type === SKIPS && !maySkip(player)) refuse(4803);
    arena.skips = type === SKIPS;
    return { type };
  },
});
