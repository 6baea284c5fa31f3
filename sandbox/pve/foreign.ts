/*
 * Runs a campaign of chapters with eight passes each, where a pass is fought by one to three teams
 * in a row. All progress is one count of passes won, from which progress derives chapter and pass.
 * Watched and skipped battles both go through open, whose foes share one count of winners and the
 * reward lists, so the pass is booked once, when the last team has won. Sweeps and chapter chests
 * read the same count.
 */
import type { sent } from '../../build/types/messages';
import { WON } from '../../src/battle/sim/fightTypes';
import { Random } from '../../src/engine/core/random';
import { drawReward, handOver, type Reward } from '../bag/rewards';
import { find, startAgain, winsOf } from '../battle/battles';
import { type Foe, monsters } from '../battle/foes';
import { fights, lastTeams, openOne } from '../battle/modes';
import { ready } from '../battle/ready';
import { fightOut } from '../battle/skipped';
import { watchUntilLost } from '../battle/watched';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { gameDay, ofToday } from './days';

declare module '../slice' {
  interface State {
    foreign: {
      /** So many passes are won, through all chapters. */
      won: number;
      /** The chapters whose chest is empty. */
      taken: number[];
      /** The quick battles of that day. */
      day: number;
      swept: number;
    };
  }
}

const PASSES = 8;
const at = (won: number, taken: number[] = []) => () => ({ won, taken, day: 0, swept: 0 });

/**
 * Counts of passes won: 15 for gods is chapter 2, pass 7, and 12 for ore is chapter 2, pass 4.
 */
export const foreign = slice('foreign', at(0), { rich: at(0), gods: at(2 * PASSES - 1), ore: at(PASSES + 4) });

const TEAMS = [57, 58, 94] as const;
const LEADER = 4;
/** Where his guards stand, and who they are. */
const PLACES = [1, 2, 5];
const GUARDS = [5001, 5002, 5003, 5005, 5006, 5009, 5011, 5012, 5013];
/** By chapter: snow, ruins, bamboo, fire, and the sea. */
const GROUNDS = ['105', '003', '101', '007', '011'];

const rowOf = (chap: number, pass: number) => tables.ForeignPassCnf[chap]?.[pass] ?? refuse(3980);
/** Its place among all passes, counted from 1. */
const placeOf = (chap: number, pass: number) => (chap - 1) * PASSES + pass;

const today = ({ world, state: { foreign } }: Player) => ofToday(foreign, world, { swept: 0 });

export function progress(player: Player): sent.foreignland.S2c_Progress {
  // Won 8 gives chapter 1, pass 8, and won 9 gives chapter 2, pass 1. With nothing won both are 0,
  // which the sweep takes as a reason to refuse.
  const { won, swept, taken } = today(player), chap = Math.ceil(won / PASSES);
  return { chap, pass: won && won - (chap - 1) * PASSES, sweep: tables.ForeignCnf.Sweeps - swept, taken };
}

/** Who stands against a team: its leader, and guards from the same few. */
function enemies(chap: number, pass: number, team: number): Foe {
  ready();
  // The seed depends only on the place: chapter 2, pass 3, team 1 gives 231. With eight passes and
  // three teams at most, no two teams share one.
  const { Leaders, Grade: grade } = rowOf(chap, pass), random = new Random(100 * chap + 10 * pass + team), leader = Leaders[team]!;
  const isBoss = pass === PASSES && team === Leaders.length - 1;
  const at = (no: number, pos: number) => ({ no, pos, grade, rare: tables.MonsterData[no]!.Rare });
  const guards = PLACES.map((pos) => at(random.pick(GUARDS)!, pos));
  const fighters = [{ ...at(leader, LEADER), ...(isBoss && { isBoss }) }, ...guards];
  return { lineup: { fighters }, name: tables.MonsterData[leader]!.Name, map: GROUNDS[chap - 1]! };
}

/** Opens a pass, a battle for each team. It is won when all of them have won; only the next one brings something. */
function open(player: Player, chap: number, pass: number): sent.battle.S2c_display[] {
  const { Leaders, RewardNo, BonusNo } = rowOf(chap, pass), place = placeOf(chap, pass), types = TEAMS.slice(0, Leaders.length);
  // Passes already won may be fought again, and the one after them is open; anything further is
  // refused.
  if (place > player.state.foreign.won + 1) refuse(3980);
  // These lists and the count below belong to this one opening and are shared by the foes of all
  // its teams.
  const teams = lastTeams(player, types), pinfo: Reward[] = [], ninfo: Reward[] = [];
  let winners = 0;
  const foe = (team: number): Foe => ({
    ...enemies(chap, pass, team), prize: [], byServer: true, needsAll: true,
    checks: (chosen) => chosen.length === types.length || refuse(3981),
    // Team 1 counts only when one team has won, team 2 when two have, so a loss leaves out those
    // that follow.
    counts: () => winners === team,
    ended(isWon) {
      if (isWon) winners++;
      // Of three teams the first two wins stop here. The second condition keeps a repeated pass
      // from paying again, also when the same pass was opened twice before it was won: the later
      // finish finds won already moved on.
      if (winners < types.length || player.state.foreign.won !== place - 1) return;
      player.state.foreign.won = place;
      pinfo.push(...handOver(player, drawReward(RewardNo)));
      if (BonusNo) ninfo.push(...handOver(player, drawReward(BonusNo)));
      player.push(3605, progress(player));
      const { chap: f_chapter_no, pass: f_gate_no } = progress(player);
      player.push(1289, { f_chapter_no, f_gate_no });
    },
    // Only the last team reports the rewards. It hands on the shared lists that ended fills, and
    // they are empty for a repeated pass.
    outcome: () => (team === types.length - 1 ? { foreignlandResult: { pinfo, ninfo } } : {}),
  });
  return types.map((type, team) => openOne(player, type, foe(team), teams[team]));
}

/** A developer who begins them meets anybody. */
export const battles = fights({ [TEAMS[0]]: { teams: TEAMS, foe: (player) => monsters(winsOf(player, TEAMS[0])) } });

export default handlers({
  everyMinute(player) {
    if (player.state.foreign.day !== gameDay(player.world)) player.push(3605, progress(player));
  },

  3600: progress,
  3603: progress,

  1270: (player, { chapter_no = 0, gate_no = 0 }) => ({ dinfo: open(player, chapter_no, gate_no) }),

  /** The same teams go on in the window of the last pass. */
  2328(player, { chap = 0, pass = 0 }) {
    const dinfo = open(player, chap, pass);
    for (const one of dinfo) startAgain(player, one);
    watchUntilLost(player, dinfo.map(({ fid }) => find(player, fid)));
    return {};
  },

  3604(player, { chap, pass }) {
    const { SkipChapter, SkipPass } = tables.ForeignCnf, fids: string[] = [];
    // Compared by place, so chapters and passes need no separate check: with a limit at chapter 2,
    // pass 3 (11), chapter 2, pass 2 (10) is refused.
    if (placeOf(chap, pass) < placeOf(SkipChapter, SkipPass)) refuse(3986);
    let last: sent.battle.S2c_finish | undefined;
    for (const one of open(player, chap, pass)) {
      last = fightOut(player, one);
      fids.push(one.fid);
      // The first loss decides the pass. The teams after it do not fight, and fids names only
      // those that did.
      if (last.result !== WON) break;
    }
    const { result = 0, foreignlandResult } = last as typeof last & Pick<sent.battle.S2c_serverfinish_confirm, 'foreignlandResult'>;
    return { result, fids, ...(foreignlandResult && { foreignlandResult }) };
  },

  3601(player) {
    // The last pass won is the one swept. The number left is read before the count goes up, hence
    // the 1 taken off in the answer.
    const own = today(player), { chap, pass, sweep } = progress(player);
    if (!chap) refuse(3983);
    if (sweep <= 0) refuse(3982);
    own.swept++;
    return { sweep: sweep - 1, rinfo: handOver(player, drawReward(rowOf(chap, pass).SweepRewardNo)) };
  },

  3602(player, { chap }) {
    const { foreign } = player.state, { ChestNo } = tables.ForeignChapterCnf[chap] ?? refuse(3984);
    // The chapter's eighth pass must be won: chapter 2 wants 16.
    if (foreign.won < placeOf(chap, PASSES)) refuse(3984);
    if (foreign.taken.includes(chap)) refuse(3985);
    foreign.taken.push(chap);
    return { taken: foreign.taken, rinfo: handOver(player, drawReward(ChestNo)) };
  },
});
