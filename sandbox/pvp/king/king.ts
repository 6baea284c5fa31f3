/*
 * Answers the client's requests about rooms of seats that players fight over: looking around,
 * challenging, setting a defence, sweeping past officers, taking trophies and boxes, borrowing
 * heroes. The handlers work on what `turn` returns: it pays what is due, begins a new week or day,
 * and hands out the one state object that is then changed in place. Where a handler changes that
 * state itself, its checks come first and refuse with a code. `look` sets the red tips from the
 * same state; the minute tick runs it too, so `turn` is also called without a request. `lookers`
 * tells for whom the seats keep moving.
 */
import type { sent } from '../../../build/types/messages';
import { DEFENCE, WON } from '../../../src/battle/sim/fightTypes';
import { random } from '../../../src/engine/core/random';
import { HOUR } from '../../../src/framework/util/seconds';
import { Func } from '../../../src/gate/Func';
import { drawReward, showRewards } from '../../bag/rewards';
import { saveLineup } from '../../battle/lineups';
import { areApart } from '../../battle/own';
import { tables } from '../../data';
import { heroById } from '../../hero/heroes';
import { openFunctions } from '../../main/functions';
import { showRedTip } from '../../main/redTips';
import { some, strongest } from '../../people/people';
import { toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { allyOf, heroesOnOffer, takeAlly, viewHeroes } from '../../pve/endless/lent';
import { refuse } from '../../Refusal';
import { numberOf, pay } from '../../role/role';
import { handlers, previews } from '../../rules';
import { challenge, defenceOf, defend, leftOf, open, ownTold, tellChanged, TYPES } from './fights';
import { floorsTold, KING, keyOf, lookers, roomTold, ROOMS, seatsOf, seatTold, sitterOf } from './rooms';
import { BOXES, isOn, previewOf, today, turn } from './season';

const TROPHY_RED = 26802;
const ALLY_RED = 26803;
const LENT_RED = 26804;
const DEFENCE_RED = 26806;
/**
 * Stands in `boxes` after `WON`, once the content is taken. A box whose guard is unbeaten has no
 * entry.
 */
const EMPTY = 2;
/**
 * Per day: `turn` empties the list of allies when a new day begins.
 */
const MOST_ALLIES = 3;
const MOST_LOGS = 20;
const MOVES = 3;
const ALL_TYPES = [83, 84, 85, 139, 140];

/** The highest room whose officer can be challenged. */
const highest = (player: Player) => {
  // With rooms 1 and 2 conquered this gives 3. With all five conquered it gives `BOXES`, so the
  // king's room does not come up here.
  const { conquered } = turn(player);
  return ROOMS.find((rid) => !conquered.includes(rid)) ?? BOXES;
};

/**
 * The way in for all red tips. It stops before `turn` while the function is closed to the player,
 * so nothing is paid or begun for him until then.
 */
function look(player: Player) {
  if (!openFunctions(player).includes(Func.KING_FIGHT)) return;
  const { conquered, taken, own, allies, lent } = turn(player);
  defend(player);
  showRedTip(player, ALLY_RED, !allies.length);
  showRedTip(player, LENT_RED, !lent);
  showRedTip(player, TROPHY_RED, conquered.some((rid) => !taken.includes(rid)));
  // Without a seat there is nothing to defend, so the tip stays off. With one, a single type
  // without a saved lineup is enough to light it.
  showRedTip(player, DEFENCE_RED, !!own && defenceOf(player).types.some((type) => !player.state.lineups[`${type}_2`]));
}

function lobby(player: Player): sent.kingsfight.S2c_lobby {
  const { conquered, own, bought, lent, allies } = turn(player);
  // Registers him as a looker. 0 means that no floor is chosen yet, and `roomTold` then falls back
  // to the usual one; a floor that he has already seen is kept.
  lookers.set(player, lookers.get(player) ?? 0);
  return {
    room: roomTold(player, highest(player)), king: seatTold(player, KING, 1), conquer: conquered, battleTimes: leftOf(player),
    buyTimes: bought, teams: defenceOf(player).types.length, avgDay: 1, allyHero: allies.flatMap((ally) => allyOf(ally) ?? []),
    ...(own && { occupied: own.rid }), ...(lent && { aideHero: lent }),
  };
}

/** Somebody has taken the seat of his neighbour. */
function stir(player: Player) {
  // The seat is drawn up to the last but one, so that it has a neighbour: of 12 seats, 1 to 11 can
  // be drawn, and 11 moves with 12.
  const own = turn(player), rid = random.pick(ROOMS)!, seat = random.whole(1, seatsOf(rid) - 1), places = [seat, seat + 1];
  const [one, other] = places.map((at) => sitterOf(player, rid, at));
  // A wooden dummy is 0 and stays where it is, as does the player's own seat, which others must
  // not take by a mere swap.
  if (!one || !other || (own.own?.rid === rid && places.includes(own.own.seat))) return;
  Object.assign(own.moved, { [keyOf(rid, seat)]: other, [keyOf(rid, seat + 1)]: one });
  tellChanged(player, [rid]);
}

// Rewards

function take(player: Player, no: number) {
  const own = turn(player), rewards = drawReward(no), name = player.state.role.texts['Name'] ?? '';
  showRewards(player, rewards);
  // The newest come first, so the cut drops the oldest.
  own.logs = [...rewards.map((reward) => ({ name, time: player.world.now, reward })), ...own.logs].slice(0, MOST_LOGS);
}

/** What others have found, the latest first. */
function othersLogs({ world }: Player): sent.kingsfight.RewardLog[] {
  const hour = Math.floor(world.now / HOUR), nos = Object.values(tables.KingsFightRoom).flatMap(({ TrophyNo }) => TrophyNo ?? []);
  // The uid picks the trophy, so the same person is matched with the same number as long as the
  // table stays.
  const found = (uid: number) => drawReward(nos[uid % nos.length]!)[0]!;
  // Entry 0 is dated to the start of the current hour and each further one an hour earlier, which
  // keeps the list in order of time.
  return some(MOST_LOGS, hour).map(({ name, uid }, i) => ({ name, time: (hour - i) * HOUR, reward: found(uid) }));
}

function trophies(player: Player): sent.kingsfight.S2c_trophies {
  const { conquered, taken } = turn(player);
  const list = [...ROOMS, KING].map((tid) => ({ tid, isOpen: Number(conquered.includes(tid)), taked: Number(taken.includes(tid)) }));
  return { list, prelogs: othersLogs(player) };
}

/** Who is strong enough walks past the officers of the lower rooms. */
function sweep(player: Player): sent.kingsfight.S2c_instant_kill {
  // `rows` has a score for each room that can be swept; a room without a row ends the sweep.
  const { conquered } = turn(player), rows = tables.KinsFightInstantKill[1]!, sroom = highest(player);
  if (!isOn(player.world)) refuse(4870);
  const canBeat = (rid: number) => rid in rows && numberOf(player, 'CamMaxScore') >= rows[rid]!.Score;
  if (!canBeat(sroom)) refuse(4882);
  let last: number = sroom;
  // Starting from conquered rooms 1 and 2 with a score that reaches rooms 3 and 4 but not 5, this
  // pushes 3 and 4 and leaves `last` at 4. The answer then has `sroom` 3, `eroom` 5 and the
  // officer of room 4.
  for (let rid = sroom; canBeat(rid); rid++) conquered.push((last = rid));
  look(player);
  return { sroom, eroom: highest(player), r_play_info: ownTold(player), t_play_info: seatTold(player, last, 0) };
}

export const announced = previews({ 5: ({ world }) => previewOf(world) });

export default handlers({
  enters: look,
  grows: look,
  everyMinute(player) {
    look(player);
    // The clock is in seconds, so this holds in every third minute, and just for somebody who is
    // looking while the season is on.
    if (lookers.has(player) && isOn(player.world) && Math.floor(player.world.now / 60) % MOVES === 0) stir(player);
  },

  1622(player) {
    if (!openFunctions(player).includes(Func.KING_FIGHT)) refuse(203);
    look(player);
    return lobby(player);
  },
  1624: (player, { rid, floor }) => (tables.KingsFightRoom[rid] ? roomTold(player, rid, floor) : refuse(4876)),
  2246: (player, { rid }) => floorsTold(player, rid),
  1660: (player) => void lookers.delete(player),

  1738(player) {
    const { own } = turn(player), ranks: sent.kingsfightbase.Player[] = [];
    for (const rid of [KING, ...ROOMS.toReversed()]) {
      for (let seat = 1; seat <= seatsOf(rid); seat++) ranks.push(seatTold(player, rid, seat));
    }
    // Dummies carry no uid and drop out before places are counted. The place is sought among all
    // who sit, not just the 30 sent, and becomes 0 without a seat.
    const sitting = ranks.filter(({ uid }) => uid);
    return { ranks: sitting.slice(0, 30), own: sitting.findIndex(({ rid, seat }) => rid === own?.rid && seat === own?.seat) + 1 };
  },

  // Fights

  1640: (player, seat) => ({ dinfo: open(player, seat) }),
  1621(player, { forms = [], ...seat }) {
    challenge(player, forms.map(({ owarlist = [], ...form }) => ({ ...form, owarlist })), seat);
    look(player);
    return {};
  },
  1620: (player) => ({ records: turn(player).records }),
  1700(player) {
    // The row after those already bought has the price of the next one; where the table ends, so
    // does the buying for the day.
    const own = turn(player), { Price } = tables.KingsFightBuy[own.bought + 1] ?? refuse(4878);
    if (!isOn(player.world)) refuse(4870);
    pay(player, 'RealYuanBao', Price);
    own.bought++;
    return { battleTimes: leftOf(player), buyTimes: own.bought };
  },
  2425: sweep,

  1628(player) {
    const { types, teams } = defenceOf(player), { hidden } = turn(player);
    return {
      forms: ALL_TYPES.map((battle_type) => {
        // A type that is not in use gives index -1 and so no team. It is still told, with an empty
        // lineup.
        const team = teams[types.indexOf(battle_type)];
        return {
          battle_type, ad_type: DEFENCE, owarlist: [...(team?.owarlist ?? [])], assist_id: team?.assist_id ?? 0,
          hidden: Number(!!team && (types.length === 1 || hidden.includes(battle_type))),
        };
      }),
    };
  },
  1627(player, { forms = [] }) {
    const own = turn(player), { types } = defenceOf(player), { HideCnt = 0 } = tables.KingsFightRoom[own.own?.rid ?? 1]!;
    // One form for each type that the defence now needs, in that order. A missing one is refused,
    // and forms of other types are ignored.
    const teams = types.map((type) => forms.find(({ battle_type }) => battle_type === type) ?? refuse(9005));
    const hidden = teams.filter((team) => team.hidden).map(({ battle_type }) => battle_type);
    // Up to as many teams as `TYPES[2]` has, one must be hidden; beyond that the room of his seat
    // sets the number.
    if (hidden.length < (types.length <= TYPES[2]!.length ? 1 : HideCnt)) refuse(4879);
    if (!areApart(player, teams.map(({ owarlist = [], assist_id = 0 }) => ({ owarlist, assist_id })))) refuse(9005);
    // Saving waits until all teams have passed, so a refusal above leaves the old defence whole.
    for (const { battle_type, owarlist = [], assist_id = 0 } of teams) {
      saveLineup(player, { battle_type, ad_type: DEFENCE, owarlist, assist_id });
    }
    own.hidden = hidden;
    look(player);
    return {};
  },

  // Trophies and boxes

  1616: trophies,
  1619(player, { tid }) {
    const { conquered, taken } = turn(player);
    if (!conquered.includes(tid) || taken.includes(tid)) refuse(4883);
    // Noted as taken before the reward is drawn. The same list keeps `turn` from mailing this
    // trophy again when the week ends.
    taken.push(tid);
    take(player, tables.KingsFightRoom[tid]!.TrophyNo!);
    look(player);
    return trophies(player);
  },
  1617: (player) => ({ logs: othersLogs(player) }),
  1625: (player) => ({ logs: turn(player).logs }),
  1715(player, { rid, seat }) {
    const { boxes } = turn(player), no = tables.KingsFightRoom[rid]?.BoxNos?.[seat - 1] ?? refuse(4877);
    if (boxes[seat] !== WON) refuse(4877);
    boxes[seat] = EMPTY;
    take(player, no);
    return { rid, seat };
  },
  1800(player, { rid, seat }) {
    // The player is named among the winners only once he has emptied the box; beating its guard is
    // not enough.
    const { boxes, week } = turn(player), own = rid === BOXES && boxes[seat] === EMPTY ? [toldOfOwn(player)] : [];
    return { rid, seat, winners: [...own, ...strongest(40, seat + 31 * week).slice(0, 3).map(toldOf)] };
  },

  // Heroes of friends

  1717: (player, { cursor, count }) => ({ heros: heroesOnOffer(player).slice(cursor - 1, cursor - 1 + count) }),
  1718(player, { owner, heroId }) {
    const { allies } = turn(player);
    if (allies.length >= MOST_ALLIES) refuse(4880);
    // The hero decides, not the owner: the same hero from a second friend is refused too.
    if (allies.some(({ hero }) => hero === heroId)) refuse(221);
    const ally = takeAlly(player, owner, heroId);
    allies.push(ally);
    return { allyHero: allyOf(ally)! };
  },
  1716(player, { heroId }) {
    const own = turn(player), day = today(player.world);
    // One choice a day. The hero himself stays lent on later days and into the next week, until
    // another is named.
    if (own.lentDay === day) refuse(4881);
    Object.assign(own, { lent: heroById(player, heroId).Id, lentDay: day });
    return { aideHero: heroId };
  },
  1719: (_, { owner, heroId }) => ({ ...viewHeroes(owner), heroId }),
});
