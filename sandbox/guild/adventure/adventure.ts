/*
 * Answers what a client asks about the island of a guild: walking, looking at who waits, opening
 * what lies there, the coins, the shop, and the rewards of battles that were left early. The
 * handlers work on the player's own adventure state, refuse with a code what does not fit, and
 * mostly answer with the map as it is afterwards. The battles are set up in fights.ts, which
 * writes to the same `points`, `gone` and `fights`.
 */
import type { sent } from '../../../build/types/messages';
import { addUp, drawReward, payOut, showRewards } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import { find } from '../../battle/battles';
import { powerOfAll } from '../../battle/Lineup';
import { ready } from '../../battle/ready';
import { outcome } from '../../battle/watched';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { Refusal, refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { handlers } from '../../rules';
import { needGuild } from '../guilds';
import { fighterAt, lineupOf, mapNow, towerDisplay } from './fights';
import { areNear, isGround, rowOf } from './island';
import { adventureOf, closeOld, endOf, season, standsAt } from './season';

const Type = { CHEST: 2, TRAP: 3, SPRING: 6 } as const;
const PRICE = 18;
const IN_PASSING = 0;

/** When a player was told last that a season ends. */
const told = new WeakMap<Player, number>();

function tellSeason(player: Player) {
  const end_time = endOf(player);
  closeOld(player);
  // Silent when the end is the one told last, or when there is none and none was told before. An
  // end that vanishes after it was told is still pushed, once.
  if (told.get(player) === end_time || (!end_time && !told.has(player))) return;
  told.set(player, end_time);
  player.push(4188, { end_time });
}

function shopOf(player: Player): sent.clubrisk.S2c_Shop {
  const { world, state: { adventureOfGuild: own } } = player;
  needGuild(player);
  return {
    risk_cash: numberOf(player, 'RiskPebble'), act_lefttime: season.at(world).end - world.now,
    list: Object.entries(tables.ClubriskShopData).map(([id, { RewardNo, Price, Limit }]) => {
      const itemIdx = Number(id);
      return { itemIdx, priceType: PRICE, price: Price, limit: Limit, buy_cnt: own.bought[itemIdx] ?? 0, rinfo: drawReward(RewardNo) };
    }),
  };
}

export default handlers({
  enters(player) {
    told.delete(player);
    tellSeason(player);
  },
  everyMinute: tellSeason,

  1415: towerDisplay,
  // Not `mapNow` itself: the body of the question comes as second argument, and `mapNow` would
  // take it for `added`.
  4180: (player) => mapNow(player),

  4181(player, { way = [] }) {
    const own = adventureOf(player), { StepReward, TrapPoints } = tables.ClubriskBaseData;
    if (!way.length) refuse(4982);
    if (way.length > own.points) refuse(4981);
    let steps = 0, trap = 0;
    for (const { pos_x: x, pos_y: y } of way) {
      const next = { x, y }, there = standsAt(own, next);
      // `areNear` holds for the cell he stands on too, so that one is ruled out separately. Each
      // step is measured from the one before, because `own` moves along.
      if (!areNear(own, next) || (own.x === x && own.y === y) || !isGround(next) || (there && rowOf(there).Stop)) refuse(4982);
      Object.assign(own, next);
      own.points--;
      steps++;
      // A trap snaps once per id and ends the walk: with 10 points, one on the second cell leaves
      // 8 less TrapPoints, but not below 0, and two steps are paid.
      if (there && rowOf(there).Type === Type.TRAP && !own.snapped.includes(there.id)) {
        own.snapped.push(there.id);
        own.points = Math.max(0, own.points - TrapPoints);
        trap = there.id;
        break;
      }
    }
    payOut(player, Array.from({ length: steps }, () => drawReward(StepReward)).flat(), IN_PASSING);
    // Ids on the island begin at 1, so 0 can stand for no trap; spreading 0 adds no field.
    return { map: mapNow(player), ...(trap && { trap }) };
  },

  4182(player, place) {
    ready();
    const one = fighterAt(player, place), { fighters } = lineupOf(player, one);
    return {
      ...place, no: one.no, score: powerOfAll({ fighters }), rinfo: drawReward(rowOf(one).RewardNo!),
      enemies: fighters.map(({ no, grade, rare = tables.MonsterData[no]!.Rare }) => ({ no, grade, rare })),
    };
  },

  4183(player, { pos_x: x, pos_y: y }) {
    const own = adventureOf(player), one = standsAt(own, { x, y }) ?? refuse(4982), { Type: type, RewardNo, AddPoints = 0 } = rowOf(one);
    if (!areNear(own, one)) refuse(4983);
    if (type !== Type.CHEST && type !== Type.SPRING) refuse(4982);
    own.gone.push(one.id);
    own.points += AddPoints;
    if (RewardNo) showRewards(player, drawReward(RewardNo));
    return mapNow(player);
  },

  4184(player) {
    const own = adventureOf(player), { pile } = own;
    if (!pile) refuse(4985);
    own.pile = 0;
    showRewards(player, [{ tagtype: 'riskpebble', count: pile }], IN_PASSING);
    return mapNow(player);
  },

  4185: shopOf,
  4186(player, { itemIdx, buy_num }) {
    const { bought } = player.state.adventureOfGuild, { Price, Limit, RewardNo } = tables.ClubriskShopData[itemIdx] ?? refuse(213);
    needGuild(player);
    if (!Number.isInteger(buy_num) || buy_num < 1) refuse(213);
    // With a limit of 5 and 3 bought, 2 more pass and 3 are refused.
    if ((bought[itemIdx] ?? 0) + buy_num > Limit) refuse(4984);
    spend(player, [{ tagtype: 'riskpebble', count: Price * buy_num }]);
    bought[itemIdx] = (bought[itemIdx] ?? 0) + buy_num;
    // One draw, multiplied: who buys three gets three times the same.
    showRewards(player, drawReward(RewardNo).map((one) => ({ ...one, count: one.count * buy_num })));
    return shopOf(player);
  },

  /** He has gone before the end of a battle: it counts all the same. */
  4187(player) {
    const { fights } = player.state.adventureOfGuild, rinfo = [...fights].flatMap((fid) => {
      try {
        return outcome(player, find(player, fid)).rinfo ?? [];
      } catch (error) {
        // A battle that is refused brings nothing, and the others still count; any other error
        // goes on up.
        if (error instanceof Refusal) return [];
        throw error;
      }
    });
    player.state.adventureOfGuild.fights = [];
    return { rinfo: addUp(rinfo) };
  },
});
