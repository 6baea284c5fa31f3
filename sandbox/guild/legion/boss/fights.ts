/*
 * Fights the battles of the legion event, both for the stages of its maps and against the great
 * boss. `foesOf` refuses whoever may not fight and otherwise gives battle types and foes as two
 * lists paired by index, to which the teams must match. `fightOut` then plays everything on the
 * server, one team after another. What came of it is booked by `strike` for the boss or by
 * `clearStage` for a stage, and only then is the client told, since the answer counts the boss
 * battles still left.
 */
import type { sent } from '../../../../build/types/messages';
import { ATTACK } from '../../../../src/battle/sim/fightTypes';
import { random } from '../../../../src/engine/core/random';
import { secondsIn } from '../../../../src/pve/chapters/RatedHeroes';
import { find, type Open, settle, startAgain } from '../../../battle/battles';
import type { Foe } from '../../../battle/foes';
import { saveLineup } from '../../../battle/lineups';
import { lastTeams, openOne } from '../../../battle/modes';
import { areApart, type Chosen, checkChosen } from '../../../battle/own';
import { foughtOut, watch } from '../../../battle/watched';
import { tables } from '../../../data';
import type { Player } from '../../../Player';
import { refuse } from '../../../Refusal';
import { handlers } from '../../../rules';
import { tellTasks } from '../../../welfare/tasks';
import { uidOf } from '../../guilds';
import { blessings, bossLeft, clearStage, needStage, tellMaps } from './maps';
import { needEvent } from './event';
import { bossNow, followed, pointsOf } from './lives';
import { starLift } from './stones';
import { teamsOfStage, typesOf } from './stages';
import { TASKS } from './tasks';

/**
 * Compared with `map_type`, not with `map_no`: any other value means a stage of a map.
 */
const BOSS_MAP = 1;
const BOSS = [103];
/**
 * A saved line-up with fewer entries than this is reported by 2601 as not full.
 */
const PLACES = 5;
/** The ground on which the great boss is fought. */
const LAIR = '010';
/** Now and then the last team's battle comes first. */
const LATE = 0.25;

type Finish = sent.carmy_boss.S2s_BattleFinish;

/** Who stands against each team. */
function foesOf(player: Player, { map_type, map_no, pass_no }: Pick<sent.carmy_boss.C2s_Display, 'map_type' | 'map_no' | 'pass_no'>) {
  const common = { lift: starLift(player), byServer: true, prize: [] };
  if (map_type === BOSS_MAP) {
    const { legion } = needEvent(player), { fighter, hp, max_hp } = bossNow(player.world, legion);
    if (bossLeft(player) <= 0) refuse(5064);
    // `left` is given only when the boss is already hurt, so that he starts with what remains of
    // his present life. With lives of 100,000 and 230,000 damage done by the legion, two lives are
    // gone and he starts with 70,000.
    const foe: Foe = {
      ...common, map: LAIR, lineup: { fighters: [fighter] }, name: tables.MonsterData[fighter.no]!.Name,
      buffs: blessings(player.world, legion),
      ...(hp < max_hp && { left: [{ hero_id: `e${fighter.pos}`, hp }] }),
    };
    return { types: BOSS, foes: [foe] };
  }
  const { stage, hard } = needStage(player, map_no, pass_no);
  const { Back: map } = tables.ArmyGroupBossMap[map_no]!;
  return { types: typesOf(stage), foes: teamsOfStage(stage, hard).map((lineup): Foe => ({ ...common, lineup, map, name: stage.Name })) };
}

/** The line-ups that the player has saved for these types; nobody where one is missing. */
function savedFor(player: Player, types: readonly number[]): Chosen[] {
  // A type without a saved line-up adds nothing here, so the list comes out shorter than `types`
  // and the next line answers with an empty one. It is all teams or none: callers need only look
  // at the length.
  const saved = types.flatMap((type) => player.state.lineups[`${type}_${ATTACK}`] ?? []);
  return saved.length === types.length && saved.every(({ owarlist }) => owarlist.length) && areApart(player, saved) ? saved : [];
}

/** The teams fight one after the other, until one has lost. */
function fightOut(player: Player, types: readonly number[], foes: readonly Foe[], teams: readonly Chosen[]) {
  // Needs a team and a foe for every type; the callers see to that before.
  const battles: Open[] = [];
  let seconds = 0, left = 0;
  for (const [i, type] of types.entries()) {
    checkChosen(player, teams[i]!, [], type);
    const { fid } = startAgain(player, openOne(player, type, foes[i]!, teams[i]));
    const one = find(player, fid), battle = foughtOut(player, one);
    one.record = battle.record.createReport(!!one.isWon)!;
    one.answer = settle(player, one, !!one.isWon, secondsIn(battle), battle);
    seconds += secondsIn(battle);
    // Overwritten by each battle, so it tells of the last one. Only the boss needs it, and he is
    // fought in a single battle; nobody left standing on that side counts as 0.
    left = Math.max(0, battle.entityMgr.getOneSide(true)[0]?.info._com._curHp ?? 0);
    battles.push(one);
    if (!one.isWon) break;
  }
  // Both tests are needed. Losing the second of three battles leaves two in the list, which the
  // length shows; losing the third leaves all three, which only `every` shows.
  return { battles, seconds, left, isWon: battles.length === types.length && battles.every(({ isWon }) => isWon) };
}

const finished = (player: Player, battles: readonly Open[], isWon: boolean): Finish => ({
  win_state: isWon ? 1 : 0, finish_info: battles.map(({ fid, type }) => ({ battle_type: type, fid })), armyBossBattleCnt: bossLeft(player),
});

/** What a battle has taken from the great boss. */
function strike(player: Player, left: number): Partial<Finish> {
  // The boss is read before `hurts` changes, because his hit points are worked out from it. `now`
  // cannot exceed `hp`, so a battle never heals him, and a killing blow counts only for the hit
  // points that he still had.
  const { legion, own } = needEvent(player), { world } = player, { hp, max_hp } = bossNow(world, legion), uid = uidOf(player);
  const { hurts } = followed(world, legion), now = Math.min(hp, Math.floor(left)), before = hurts[uid] ?? 0, hurt = before + hp - now;
  // All of them together are what the ranking says.
  const get_integral = pointsOf(hurt) - pointsOf(before);
  // Points are rounded up on the player's total, not on each blow: from 15,000 to 27,000 damage is
  // a step from 2 points to 3 and brings 1, though 12,000 alone would make 2.
  hurts[uid] = hurt;
  // `bossUsed` counts for the day and starts again at 0, while `bossFights` and `points` run
  // through the whole event.
  own.bossUsed++;
  own.bossFights++;
  own.points += get_integral;
  tellTasks(player, TASKS);
  return { boss_o_hp: hp, boss_n_hp: now, boss_m_hp: max_hp, get_integral };
}

export default handlers({
  1905(player, place) {
    const { types, foes } = foesOf(player, place), saved = savedFor(player, types), teams = saved.length ? saved : lastTeams(player, types);
    return { dinfo: types.map((type, i) => openOne(player, type, foes[i]!, teams[i])) };
  },

  1906(player, { warrior_info: teams = [], ...place }) {
    const { types, foes } = foesOf(player, place), { map_type, map_no, pass_no } = place;
    // The teams must come in the same order as the types, since everything after this pairs them
    // by index.
    const isWhole = teams.length === types.length && teams.every(({ battle_type }, i) => battle_type === types[i]);
    if (!isWhole || !areApart(player, teams)) refuse(5065);
    const { battles, isWon, seconds, left } = fightOut(player, types, foes, teams), isBoss = map_type === BOSS_MAP;
    // These are the line-ups that `savedFor` reads, so the next display and the quick fight in
    // 2600 start from them.
    for (const team of teams) saveLineup(player, { ...team, ad_type: ATTACK });
    // A boss battle is used up whether won or lost. A lost stage changes nothing and may be tried
    // again.
    const blow = isBoss ? strike(player, left) : {};
    if (!isBoss && isWon) clearStage(player, map_no, pass_no, seconds);
    for (const one of random.next() < LATE ? battles.toReversed() : battles) watch(player, one);
    player.push(1907, { ...finished(player, battles, isWon), ...blow });
    tellMaps(player);
    return {};
  },

  2600(player, { map_no, pass_no }) {
    // Type 0 leads to the stages, so the boss cannot be fought this way. There is nothing to
    // watch, and the result is the answer itself instead of a 1907.
    const { types, foes } = foesOf(player, { map_type: 0, map_no, pass_no }), teams = savedFor(player, types);
    if (!teams.length) refuse(5065);
    const { battles, isWon, seconds } = fightOut(player, types, foes, teams);
    if (isWon) clearStage(player, map_no, pass_no, seconds);
    tellMaps(player);
    return finished(player, battles, isWon);
  },

  2601: ({ state }, { battle_types = [] }) => ({
    battle_types: battle_types.map(({ battle_type }) => battle_type)
      .filter((type) => (state.lineups[`${type}_${ATTACK}`]?.owarlist.length ?? 0) < PLACES),
  }),
});
