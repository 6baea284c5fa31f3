/*
 * Leads a run from the choice of heroes over its floors to the rewards for kills and depth. A
 * floor is entered with all five places standing, and the next one opens when none is left, by
 * battles, a sweep or items. Floors can also be passed without battles: those below the start are
 * paid when a run begins, and an open climb pays the rest up to the top. Handlers that need a run
 * get it from running and change that same object.
 */
import type { sent } from '../../../build/types/messages';
import { doubled, giveAgain } from '../../activity/doubleDays';
import { drawReward, giveRewards, handOver } from '../../bag/rewards';
import { display, find, settle, startAgain } from '../../battle/battles';
import { fighterOf } from '../../battle/lent';
import { fought } from '../../battle/watched';
import { heal } from '../../battle/wounds';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { nextWeek } from '../days';
import { ALL, board, fallen, foeOf, heroAt, isRunning, monsterAt, rowOf, RUN, running, tellReds, TOP, wipeFloorOf } from './board';
import { BOSS, take } from './drops';

const FIGHT = 20;
const GUARDS = ALL.filter((seq) => seq !== BOSS);
/** Who has come far begins some floors behind his last one. */
const BEHIND = 4;

/**
 * Whatever still lies on the floor that is left is lost. ALL is copied so that the state does not
 * hold the constant list itself.
 */
function enterFloor(player: Player, floor: number) {
  Object.assign(player.state.dungeon, { floor, standing: [...ALL], drops: [] });
  tellReds(player);
}

/** What floors bring that are left behind without a battle. */
const passed = (from: number, to: number, seqs = ALL) =>
  Array.from({ length: Math.max(0, to - from) }, (_, i) => seqs.flatMap((seq) => drawReward(rowOf(from + i, seq).RewardNo))).flat();

const killsReward = ({ state: { dungeon } }: Player): sent.dungeon.S2c_kills_reward => {
  return { kills: dungeon.kills, taked: dungeon.taken, maxFloor: dungeon.best, maxFloorTaked: dungeon.takenFloors };
};

export default handlers({
  enters: tellReds,

  533: board,

  537(player, { heros = [] }) {
    const { state: { dungeon }, world } = player;
    const nos = heros.map((id) => fighterOf(player, id, FIGHT)?.HeroNo ?? refuse(9005));
    if (isRunning(player)) refuse(3402);
    // Compares the heroes' numbers and not their ids, so two copies of one hero are refused as
    // well.
    if (!nos.length || nos.length > tables.DungeonCnf.MaxHeros || new Set(nos).size !== nos.length) refuse(9005);
    // Takes the wounds of the last run away before the new one starts.
    heal(player, RUN);
    // With a best of 10 the run starts at floor 6 and pays floors 1 to 5, as the upper bound of
    // passed is left out. With a best of 3 it starts at 1 and pays nothing.
    const first = Math.max(1, dungeon.best - BEHIND), rinfo = handOver(player, doubled(player, passed(1, first)));
    Object.assign(dungeon, { party: heros, until: nextWeek(world), items: [], shop: [], battles: 0, canClimb: dungeon.best === TOP });
    // Comes after the party and the end are set, since its red tips depend on a live run and on
    // canClimb.
    enterFloor(player, first);
    return { rinfo };
  },

  534(player) {
    const { floor, standing, items } = running(player);
    if (standing.length) refuse(3403);
    if (floor >= TOP) refuse(3404);
    enterFloor(player, floor + 1);
    return { floor: floor + 1, monsters: ALL.map((seq) => monsterAt(player, seq)), items };
  },

  540(player, { heroId, monster: seq }) {
    const dungeon = running(player);
    // The boss can be fought only when he is the last one standing.
    if (!dungeon.party.includes(heroId) || !dungeon.standing.includes(seq) || (seq === BOSS && dungeon.standing.length > 1)) refuse(9006);
    const shown = display(player, FIGHT, foeOf(player, seq), [], { owarlist: [{ hero_id: heroId, pos: 1 }] });
    startAgain(player, shown);
    const one = find(player, shown.fid);
    fought(player, one);
    settle(player, one, one.isWon!);
    if (one.isWon) giveAgain(player, one.prize);
    // Any battle closes the climb, even a lost one.
    Object.assign(dungeon, { battles: dungeon.battles + 1, canClimb: false });
    // Read after settle, so that the wounds of this battle can show, and before fallen takes the
    // monster off the board.
    const monster = monsterAt(player, seq), hero = heroAt(player, heroId);
    player.push(545, {
      fid: shown.fid, win: one.isWon ? 1 : 0, battleTimes: dungeon.battles, monster, ...(hero && { hero }),
      dropItems: one.isWon ? fallen(player, seq) : [],
    });
  },

  837(player) {
    const dungeon = running(player);
    if (dungeon.floor > wipeFloorOf(player) || !dungeon.standing.length) refuse(3405);
    // Draws for this one floor, and only for the places that still stand; it must come before
    // fallen empties them.
    const won = passed(dungeon.floor, dungeon.floor + 1, dungeon.standing);
    giveRewards(player, won);
    giveAgain(player, won);
    for (const seq of [...dungeon.standing]) fallen(player, seq);
    dungeon.canClimb = false;
    // The order of the fields matters: take runs first, so dropItems holds only what stays behind,
    // such as traders and games.
    return { collects: take(player, dungeon.drops.map(({ pos }) => pos)), dropItems: dungeon.drops, items: dungeon.items };
  },

  2158(player) {
    const dungeon = running(player), { floor, items } = dungeon;
    if (!dungeon.canClimb || floor >= TOP) refuse(3405);
    // TOP + 1 makes the top floor count too: from floor 6 with a top of 10, floors 6 to 10 are
    // paid.
    const all = (seqs: number[]) => handOver(player, doubled(player, passed(floor, TOP + 1, seqs)));
    const gains = [[BOSS], GUARDS].map((seqs, i) => ({ source: i + 1, rinfo: all(seqs) }));
    // The floor is now TOP, and that is what refuses a second climb, as canClimb is left as it
    // was.
    Object.assign(dungeon, { floor: TOP, standing: [], drops: [] });
    tellReds(player);
    return { floor: TOP, items, gains };
  },

  536: killsReward,

  532(player, { type, kills }) {
    // Type 2 asks for a floor reward, with the floor in `kills`; any other type asks for a kill
    // reward.
    const { dungeon } = player.state, { KillRewards, FloorRewards } = tables.DungeonCnf, isFloor = type === 2;
    const reward = isFloor ? FloorRewards.find(({ Floor }) => Floor === kills) : KillRewards.find(({ Kills }) => Kills === kills);
    const taken = isFloor ? dungeon.takenFloors : dungeon.taken;
    // A threshold that is not in the table is refused just like one that was not reached.
    if (!reward || kills > (isFloor ? dungeon.best : dungeon.kills)) refuse(2106);
    if (taken.includes(kills)) refuse(3009);
    taken.push(kills);
    player.push(24, { show_type: 1, rinfo: handOver(player, doubled(player, drawReward(reward!.RewardNo))) });
    tellReds(player);
    return killsReward(player);
  },
});
