/*
 * Answers the numbered requests of a contest over spots and ties it to players coming in, the
 * minute tick and changes of guild. Requests that need a running contest pass through needContest
 * or enter; both call turn, which settles an ended contest and begins a due one before anything is
 * read. A player's holder carries what he gathers, his kept record the reports and the day's
 * counts. Where a change could alter the count, gather runs first.
 */
import type { sent } from '../../../build/types/messages';
import { MINUTE } from '../../../src/framework/util/seconds';
import { mayBuy } from '../../../src/pve/ore/oreRules';
import { tables } from '../../data';
import { guildOf, uidOf } from '../../guild/guilds';
import { lifting } from '../../hero/heroes';
import { isMadeUp } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf, pay, setNumber } from '../../role/role';
import { handlers } from '../../rules';
import { progress } from '../foreign';
import { areaCounts, checkSpot, look, page, spotInfo, tierCount } from './areas';
import { areMates, editionOf, gather, holderOf, tiers, timeOf } from './contest';
import { begin, open } from './fights';
import {
  darken, enter, isReady, keptOf, mayRise, needContest, payHours, prepare, Refused, showRise, takesPart, tellTier, tierTold, today, turn,
} from './own';
import { guildRanking, roleRanking } from './ranks';
import { askForAid, attack, forget, lose, matesAsk, recordsTold, takeFound } from './records';

/** Those who were prepared for it have been plundered already. */
const EXAMPLES = 2;

/**
 * is_set is true while at least one of the two defence teams is empty.
 */
function mainTold(player: Player): sent.ore_battle.S2c_MainUI {
  const { world } = player, { start: start_time, end: end_time } = timeOf(world), { chap, pass } = progress(player);
  const is_open = turn(world) && takesPart(player);
  return {
    act_type: editionOf(world), start_time, end_time, is_open, is_set: !isReady(player),
    f_chapter_no: chap, f_gate_no: pass,
  };
}

/**
 * The is_open last pushed to each player. It is held in memory beside his saved state, and goes
 * with the player object.
 */
const told = new WeakMap<Player, boolean>();

/** Says that the contest has begun or ended, where the player does not know it. */
function tellState(player: Player) {
  // turn runs even if nothing is pushed afterwards, so each minute tick also moves the contest on.
  const is_open = turn(player.world) && takesPart(player), before = told.get(player);
  // After enters has deleted the entry, before is undefined and equals neither true nor false: the
  // first call pushes even a closed contest.
  if (!player.visit || before === is_open) return;
  told.set(player, is_open);
  player.push(1449, { act_type: editionOf(player.world), is_open });
  if (is_open) return;
  darken(player);
  // Only who was told of an open contest hears 1287; who comes in between contests does not.
  if (before) player.push(1287, {});
}

export default handlers({
  enters(player) {
    if (!numberOf(player, 'OreGrade')) setNumber(player, 'OreGrade', 1);
    prepare(player);
    told.delete(player);
    tellState(player);
    // Stands after tellState, whose turn may begin a new round: forget compares the player's round
    // with that one.
    forget(player);
    showRise(player);
  },

  /** A change within the next minute comes in time. */
  everyMinute(player) {
    const { world } = player, { start, end, isOpen } = timeOf(world), wait = (isOpen ? end : start) - world.now;
    tellState(player);
    // wait is in seconds, the clock takes milliseconds: 40 seconds before the end, the call is set
    // for 40000.
    if (wait < MINUTE) world.clock.after(wait * 1000, () => world.change(() => tellState(player)));
    if (holderOf(world, uidOf(player))) {
      // Pays before the attack, because lose takes only from what is gathered and not yet paid.
      payHours(player);
      attack(player);
    }
    showRise(player);
  },

  /** His mates lift what he gathers: until now as many as there were. */
  regroups(player) {
    const own = holderOf(player.world, uidOf(player));
    if (!own) return undefined;
    gather(player.world, own);
    // Handed back as a function, since a push from here would still count the old mates.
    return () => tellTier(player);
  },

  1239: mainTold,

  1244(player) {
    needContest(player.world);
    // isNew must be read before enter, which gives him a spot.
    const isNew = !holderOf(player.world, uidOf(player)), own = enter(player), ore = keptOf(player);
    if (isNew && ore.begins > 1) {
      const { world } = player, others = world.state.oreWar.holders.filter(({ uid }) => isMadeUp(uid) && !areMates(world, own.uid, uid));
      // Gives lose something to take. Both losses also count as suffered, so attack has three of
      // its five left.
      own.got = 60;
      for (const { uid } of others.slice(-EXAMPLES)) lose(player, own, uid);
      // Makes this happen once; from now on he comes in at tier 1 and prepare leaves his lineup
      // alone.
      ore.begins = 1;
    }
    if (isNew && guildOf(player)) matesAsk(player);
    return tierTold(player, own);
  },

  1256(player, { tier_cnt: tier, area_no: area }) {
    enter(player);
    checkSpot(player.world, { tier, area, index: 1 });
    return look(player, tier, area);
  },

  1254(player, { tier_cnt: tier, area_no: area, index }) {
    enter(player);
    checkSpot(player.world, { tier, area, index });
    return spotInfo(player, { tier, area, index });
  },

  1258(player) {
    needContest(player.world);
    return { tier_info: tiers(player.world).map((tier) => tierCount(player.world, tier)) };
  },

  1259(player, { tier_cnt }) {
    needContest(player.world);
    checkSpot(player.world, { tier: tier_cnt, area: 1, index: 1 });
    return areaCounts(player, tier_cnt);
  },

  1268(player, { tier_cnt, i_area, i_index }) {
    needContest(player.world);
    return page(player.world, tier_cnt, i_area, i_index);
  },

  1248(player) {
    needContest(player.world);
    return roleRanking(player);
  },

  1250(player) {
    needContest(player.world);
    return guildRanking(player);
  },

  1267(player, { buy_cnt }) {
    const own = today(player), last = own.bought + buy_cnt, rows = tables.OreBattleBuy;
    if (!Number.isInteger(buy_cnt) || buy_cnt < 1 || last > mayBuy(rows, numberOf(player, 'Vip'))) refuse(Refused.NO_PURCHASE);
    // Each purchase has its own price row: with 2 bought and 2 asked for, rows 3 and 4 are paid.
    for (; own.bought < last; own.bought++) pay(player, 'RealYuanBao', rows[own.bought + 1]!.NeedYuanBao);
    return { buy_cnt };
  },

  1245: (player, { report_type }) => recordsTold(player, report_type),

  1266(player, { aid_index }) {
    needContest(player.world);
    askForAid(player, aid_index);
    return {};
  },

  1277(player) {
    takeFound(player);
    return {};
  },

  1286(player) {
    // Comes first because mayRise is false at the highest grade too, and would answer LOCKED.
    if (!tables.OreBattleGrade[numberOf(player, 'OreGrade') + 1]) refuse(Refused.HIGHEST);
    if (!mayRise(player)) refuse(Refused.LOCKED);
    const own = holderOf(player.world, uidOf(player));
    if (own) gather(player.world, own);
    lifting(player, () => setNumber(player, 'OreGrade', numberOf(player, 'OreGrade') + 1));
    // The red point may stay on, if the grade after this one is already earned.
    showRise(player);
    return {};
  },

  1272: (player, asked) => ({ dinfo: open(player, asked) }),

  // Left-out fields become empty lists and 0, so begin gets two teams in their order whatever was
  // sent.
  1249(player, { owarlist_one = [], owarlist_two = [], assist_id_one = 0, assist_id_two = 0, ...asked }) {
    begin(player, asked, [{ owarlist: owarlist_one, assist_id: assist_id_one }, { owarlist: owarlist_two, assist_id: assist_id_two }]);
    return {};
  },
});
