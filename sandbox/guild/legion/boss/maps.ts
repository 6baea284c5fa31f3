/*
 * Keeps a player's way through the maps of the legion event and hands out what he wins there and
 * from the boss's lives. `needStage` decides whether a stage is open, and `clearStage` books it,
 * whether it was fought or skipped, and puts its reward in a queue from which the player later
 * picks. The counts and the queue are in the record that `ownOf` gives, which also turns over days
 * and events, so everything here reads it through that function. `look` tells the client when the
 * event starts or stops.
 */
import type { sent } from '../../../../build/types/messages';
import { random } from '../../../../src/engine/core/random';
import { drawReward, showRewards } from '../../../bag/rewards';
import { powerOfAll } from '../../../battle/Lineup';
import { tables } from '../../../data';
import { isMadeUp } from '../../../people/people';
import type { Player } from '../../../Player';
import { refuse } from '../../../Refusal';
import { handlers } from '../../../rules';
import { tellTasks } from '../../../welfare/tasks';
import type { World } from '../../../World';
import { type Guild, legionName, playersOf } from '../../guilds';
import { legionOf } from '../legion';
import { needEvent, ownOf } from './event';
import { bossNow, followed } from './lives';
import { clearedBy, isOn, season } from './season';
import { stageOf, teamsOfStage } from './stages';
import { TASKS } from './tasks';

const CORE = 1402;
const CHOICES = 3;
/** Takes the rewards of all lives up to one. */
const ALL = 2;

/** How the event stands for the player; nothing while it rests, or without a legion. */
function mainUi(player: Player): sent.carmy_boss.S2c_MainUi {
  const { world } = player, legion = legionOf(player);
  if (!legion || !isOn(world)) return {};
  const { start, end } = season.at(world), own = ownOf(player);
  return {
    act_state: 1, start_time: start, end_time: end, hard_no: followed(world, legion).hard, armyBossBattleCnt: bossLeft(player),
    skip_battle: Object.entries(own.skip).map(([type, skip]) => ({ type: Number(type), skip })),
  };
}

/**
 * Going through `ownOf` matters: it clears yesterday's count before this subtracts it.
 */
export const bossLeft = (player: Player): number => tables.ArmyGroupBossCnf.BossBattleCnt - ownOf(player).bossUsed;
const mapsLeft = (player: Player): number => tables.ArmyGroupBossCnf.MaxMapCnt - ownOf(player).mapsUsed;

/** So many of a legion have cleared it. */
const clears = (world: World, legion: Guild, map: number) =>
  legion.members.filter(({ uid }) => isMadeUp(uid) && clearedBy(world, uid, map)).length +
  playersOf(world, legion).filter((one) => ownOf(one).maps[map]?.star).length;

/** The legion has won these blessings against its boss. */
export const blessings = (world: World, legion: Guild): number[] =>
  Object.entries(tables.ArmyGroupBossMap).flatMap(([map, { PassRoleCnt, WishSkills }]) =>
    (clears(world, legion, Number(map)) >= PassRoleCnt ? WishSkills : []));

function mapUi(player: Player): sent.carmy_boss.S2c_MapUi {
  const { world } = player, legion = legionOf(player);
  if (!legion || !isOn(world)) return {};
  const { maps, waiting, best } = ownOf(player), { hard } = followed(world, legion);
  const map_info = Object.keys(tables.ArmyGroupBossMap).map(Number).map((map_no) => {
    const { star = 0, passes = [] } = maps[map_no] ?? {}, stages = Object.keys(tables.ArmyGroupBossPass[map_no]!).map(Number);
    // `best` outlives the event, so a stage beaten in an earlier one is known at once, but only if
    // it was at least as hard: a best of 2 does not count when the legion is at 3. 1915 skips
    // stages by the same rule.
    const known_pass = stages.filter((pass) => (best[`${map_no}_${pass}`] ?? 0) >= hard);
    return { map_no, pass_no: passes, pass_cnt: clears(world, legion, map_no), known_pass, ...(star && { get_star: star }) };
  });
  return { map_info, b_map_cnt: mapsLeft(player), army_name: legionName(legion), reward_pass: waiting };
}

export const tellMaps = (player: Player): void => player.push(1896, mapUi(player));

/** Star stones to choose from: the harder the stage, the rarer. */
function drawStones(passType: number, hard: number): number[] {
  // The weights are relative. For a stage of type 2 at hardness 3, an item of rarity 4 or less
  // weighs 10, or 6 if it is a CORE, rarity 5 to 6 weighs 6, 7 to 8 weighs 3.6 and anything above
  // 0.6.
  const left = Object.keys(tables.ArmyGroupItem).map(Number), weight = (no: number) => {
    const { Rare, SubKind } = tables.ItemData[no]!;
    if (Rare <= 4) return SubKind === CORE ? 6 : 10;
    return Rare <= 6 ? 3 * passType : Rare <= 8 ? 0.6 * passType * hard : 0.1 * passType * hard;
  };
  return Array.from({ length: CHOICES }, () => {
    const drawn = random.pickByRate(left, weight)!;
    // What is drawn leaves the list, so the choices are different items.
    left.splice(left.indexOf(drawn), 1);
    return tables.ArmyGroupItem[drawn]!.RewardNo;
  });
}

/** The stage that the player may fight for now, or he is refused. */
export function needStage(player: Player, map: number, pass: number) {
  // Stages go in order and once per event: with 1 and 2 cleared, 3 is open, 2 is refused as done
  // and 4 because 3 is missing. A map that names another in `PassMapNo` opens only when that one
  // has its star.
  const { own, hard, legion } = needEvent(player), stage = stageOf(map, pass), { PassMapNo } = tables.ArmyGroupBossMap[map]!;
  const passes = own.maps[map]?.passes ?? [];
  if ((PassMapNo && !own.maps[PassMapNo]?.star) || passes.includes(pass) || (pass > 1 && !passes.includes(pass - 1))) refuse(5062);
  // The day's limit is on finished maps, not stages, as `mapsUsed` grows only with a map's last
  // stage. Once it is reached, stages of half-done maps are refused too.
  if (mapsLeft(player) <= 0) refuse(5063);
  return { own, hard, legion, stage };
}

/** A stage is cleared: its reward waits, and after the last one the map has its stars. */
export function clearStage(player: Player, map_no: number, pass_no: number, seconds: number): void {
  // Asks `needStage` again, so no caller can book a stage twice or out of order. The comparison of
  // lengths below relies on `passes` having no duplicates.
  const { own, hard, stage } = needStage(player, map_no, pass_no), map = (own.maps[map_no] ??= { passes: [], seconds: 0, star: 0 });
  map.passes.push(pass_no);
  map.seconds += Math.round(seconds);
  // The maximum keeps an easier win from lowering an older, harder one.
  own.best[`${map_no}_${pass_no}`] = Math.max(hard, own.best[`${map_no}_${pass_no}`] ?? 0);
  own.waiting.push({ map_no, pass_no, reward_no: drawStones(stage.PassType, hard) });
  tellTasks(player, TASKS);
  if (map.passes.length < Object.keys(tables.ArmyGroupBossPass[map_no]!).length) return;
  // The hardness serves as the star, and it is at least 1, so a star of 0 can mean that the map is
  // not finished.
  map.star = hard;
  own.mapsUsed++;
}

/** Who was told last that it runs, or rests. */
const told = new WeakMap<Player, string>();

function look(player: Player, known = told.get(player)) {
  // Called for its effect: it settles an event that has ended and sends the letter. `mainUi`
  // returns before reaching `ownOf` while the event rests, so it would not do this.
  ownOf(player);
  const info = mainUi(player), now = `${info.act_state} ${info.start_time}`;
  if (known === now) return;
  player.push(1895, info);
  // Nobody chooses a reward any more that has come by letter.
  if (told.has(player)) tellMaps(player);
  // Set only after the test above, so that a player's first look sends no maps.
  told.set(player, now);
}

export default handlers({
  /** His client may have begun anew, and know nothing. */
  enters: (player) => look(player, ''),
  everyMinute: (player) => look(player),

  1892: mainUi,

  2656({ world }) {
    const { start, end } = season.at(world, isOn(world) ? 0 : 1);
    return { is_open: Number(isOn(world)), start_time: start, end_time: end };
  },

  1893: mapUi,

  1898(player, { map_no }) {
    // Needs a running event, but not that the stage is open: players may look at what lies ahead
    // here and in 1887.
    const { hard } = needEvent(player), passes = Object.keys(tables.ArmyGroupBossPass[map_no] ?? refuse(5062)).map(Number);
    const pass_info = passes.map((pass_no) => {
      return { pass_no, all_score: teamsOfStage(stageOf(map_no, pass_no), hard).reduce((sum, team) => sum + powerOfAll(team), 0) };
    });
    return { map_no, pass_info };
  },

  1887(player, { map_no, pass_no }) {
    const { hard } = needEvent(player), teams = teamsOfStage(stageOf(map_no, pass_no), hard);
    const monster_array = teams.map(({ fighters }) => {
      return { monster_info: fighters.map(({ no: monster_no, pos, grade, rare }) => ({ monster_no, pos, grade, rare })) };
    });
    return { pass_no, comm_info: { monster_array, all_score: teams.reduce((sum, team) => sum + powerOfAll(team), 0) } };
  },

  1891(player, { reward_no }) {
    // Rewards are chosen one at a time, the oldest first; a number offered by a later stage is
    // refused until its turn comes.
    const { own } = needEvent(player), [first] = own.waiting;
    if (!first?.reward_no?.includes(reward_no)) refuse(5067);
    own.waiting.shift();
    showRewards(player, drawReward(reward_no));
    tellMaps(player);
    return { reward_no };
  },

  1889(player) {
    const { legion } = needEvent(player), { fighter, ...boss } = bossNow(player.world, legion);
    return { ...boss, monster_no: fighter.no, integral: ownOf(player).points };
  },

  1894(player) {
    const { legion, own } = needEvent(player);
    return { get_hp: own.lives, boss_cnt: bossNow(player.world, legion).boss_cnt };
  },

  1886(player, { get_hp, get_type }) {
    const { legion, own } = needEvent(player), { boss_cnt } = bossNow(player.world, legion), { HpRewards } = tables.ArmyGroupBossCnf;
    // Lives count from 1, `HpRewards` from 0. If the boss has lost 4 lives and the first is taken,
    // asking for all up to 5 wants 1 to 5 and opens 2, 3 and 4.
    const wanted = get_type === ALL ? HpRewards.map((_, i) => i + 1).filter((life) => life <= get_hp) : [get_hp];
    const open = wanted.filter((life) => life >= 1 && life <= boss_cnt && !own.lives.includes(life));
    if (!open.length) refuse(5067);
    // Noted as taken, so that neither a second request nor the letter at the end gives them again.
    own.lives.push(...open);
    showRewards(player, open.flatMap((life) => drawReward(HpRewards[life - 1]!)));
    return { get_hp: open };
  },

  2599(player, { type, skip }) {
    const { own } = needEvent(player);
    // The record starts with the keys 2 and 3 and none is added here, so other numbers of teams
    // are refused.
    if (!(type in own.skip)) refuse(5062);
    own.skip[type] = skip ? 1 : 0;
    return { type, skip: own.skip[type]! };
  },

  1915(player, { map_no, pass_no }) {
    const { own, hard } = needStage(player, map_no, pass_no);
    // Skipping waits until all earlier rewards are chosen, while a stage that is fought only adds
    // to the queue.
    if (own.waiting.length) refuse(5066);
    if ((own.best[`${map_no}_${pass_no}`] ?? 0) < hard) refuse(5072);
    // No battle took place, so it adds 0 seconds; reward, tasks and the map's star come as after a
    // fight.
    clearStage(player, map_no, pass_no, 0);
    tellMaps(player);
    return { map_no, pass_no };
  },
});
