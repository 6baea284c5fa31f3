/*
 * Keeps a ranked list of guardians in the player's state and lets the player fight them star by
 * star. Stars below the last are won by plain battles, and the last star is a trial that can put
 * the player in the guardian's place. The handlers and exported functions read the list through
 * places(), which fills it on first use, while guardLift turns the place held into a bonus for the
 * heroes. A battle runs from openGuardian through display to its callbacks, where tried() writes
 * the rest, the record and the new place. Targets are then judged by the place held at the moment
 * of asking.
 */
import type { jet_throne, sent } from '../../../build/types/messages';
import { HOUR } from '../../../src/framework/util/seconds';
import { drawReward, type Reward, showRewards } from '../../bag/rewards';
import { display, sentLast } from '../../battle/battles';
import { lineupOf } from '../../battle/foes';
import { type Lineup, startOf } from '../../battle/Lineup';
import { ready } from '../../battle/ready';
import { tables } from '../../data';
import { lifting } from '../../hero/heroes';
import { liftOf, lifts } from '../../hero/lifts';
import { waresBeside } from '../../magic/plans';
import { fightIdOf } from '../../people/fights';
import { serverName } from '../../people/guilds';
import type { Person } from '../../people/Person';
import { isMadeUp, personOf, some, strongest } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import { spiritsOf } from '../../summon/standing';
import { heroInfo } from './fights';

interface Trial {
  rank: number;
  time: number;
  isWon: boolean;
  fid: string;
}

declare module '../../slice' {
  interface State {
    guard: {
      /** Who stands where, the best place first; 0 is the player. Empty until somebody has asked. */
      places: number[];
      /** By guardian: the highest star that the player has won. */
      won: Record<number, number>;
      /** By guardian: when the next trial may begin. */
      rests: Record<number, number>;
      /** The player's own trials, the latest first. */
      trials: Trial[];
      /** Targets whose reward is taken. */
      taken: number[];
    };
  }
}

export const guard = slice('guard', () => ({ places: [], won: {}, rests: {}, trials: [], taken: [] }));

const CHALLENGE = 53;
const TRIAL = 54;
const TRIAL_STAR = 6;
const REST = 3 * 60;
const SEED = 54;
/** Of so many players each third is a guardian: the last ones can be beaten early. */
const DRAWN = 60;
const OTHERS = 6;
const MOST_TRIALS = 50;

const OWN = 0;

function places(player: Player): number[] {
  const { guard } = player.state;
  // Drawn once and then kept, because tried() writes the player's own moves into this same array.
  // Of 60 people the indexes 0, 3, 6 up to 57 stay, which makes at most twenty places.
  if (!guard.places.length) guard.places = strongest(DRAWN, SEED).filter((_, i) => i % 3 === 0).map(({ uid }) => uid);
  return guard.places;
}

/** 0 for nobody who is a guardian. */
const rankOf = (player: Player, uid: number): number => places(player).indexOf(uid) + 1;

/** The title of a guardian lifts his heroes. */
export const guardLift = lifts(({ state }) => {
  // Reads the stored list directly, so working out lifts never draws the guardians. With an empty
  // list or no place held, indexOf gives -1 and the lookup goes to row 0; a missing row means no
  // lift.
  const row = tables.JetGuardRank[state.guard.places.indexOf(OWN) + 1];
  return row && liftOf([tables.NameTitleAttrCnf[row.Title]!]);
});

// What the client is told

function ranksTold(player: Player): jet_throne.S2c_GuardianUI {
  const { texts } = player.state.role, own = numberOf(player, 'Uid');
  const list = places(player).map((uid, i) => {
    if (uid === OWN) return { Uid: own, Rank: i + 1, adv: texts.AdventureImage ?? '', name: texts.Name ?? '' };
    const { name, lineup } = personOf(uid);
    return { Uid: uid, Rank: i + 1, adv: `${lineup.fighters[0]!.no}`, name };
  });
  return { list, rank: rankOf(player, OWN) };
}

function sideOf(lineup: Lineup) {
  const { emagiclist = [], eelflist = [], etrees_grade = 0 } = startOf({ fighters: [] }, lineup);
  const magic_info = emagiclist.map(({ magicNo, starLv = 1, smallStarLv = 0 }) => ({ magicNo, starLv, smallStarLv }));
  const elf_info = eelflist.map(({ pos = 1, itemNo = 0 }) => ({ pos, itemNo }));
  return { hero_info: heroInfo(lineup), magic_info, elf_info, trees_grade: etrees_grade };
}

const toldOf = ({ uid, name, photo, grade, serverId: server_id, power: score, lineup }: Person) =>
  ({ uid, name, photo: `${photo}`, grade, server_id, score, ...sideOf(lineup) });

function toldOfOwn(player: Player) {
  const number = (name: string) => numberOf(player, name), { oelflist, otrees_grade } = spiritsOf(player);
  return {
    uid: number('Uid'), name: player.state.role.texts.Name ?? '', photo: `${number('Photo')}`, grade: number('Grade'), server_id: 1,
    score: number('CamAttackScore'), hero_info: heroInfo(lineupOf(player).lineup), magic_info: waresBeside(player).omagiclist,
    elf_info: oelflist, trees_grade: otrees_grade,
  };
}

/** Who has tried to take a place lately. */
function trialsTold(player: Player, rank: number): sent.jet_throne.TrialRecord[] {
  const { guard: { trials } } = player.state, { now } = player.world, own = toldOfOwn(player);
  // Trials are stored with the rank fought for, not with the guardian, so a place keeps its
  // records when somebody else comes to stand there.
  const ofOwn = trials.filter((one) => one.rank === rank).map(({ time, isWon, fid }) => {
    return { ...own, time, fid, battle_state: isWon ? 1 : 0 };
  });
  // These entries are computed on each request, not stored. Their times lie 5, 10, 15 hours back
  // and so on, and the entries at i = 1 and i = 4 count as won.
  const ofOthers = some(OTHERS, rank).map((person, i) => {
    return { ...toldOf(person), time: now - (i + 1) * 5 * HOUR, fid: fightIdOf(person), battle_state: i % 3 === 1 ? 1 : 0 };
  });
  return [...ofOwn, ...ofOthers].sort((a, b) => b.time - a.time);
}

// Battles

function mayTry(player: Player, uid: number, rank: number): void {
  const { guard: { won, rests } } = player.state, own = rankOf(player, OWN);
  // The trial is star 6, so at least star 5 must have been won against this same guardian.
  if ((won[uid] ?? 0) < TRIAL_STAR - 1) refuse(3861);
  // A smaller rank is the better place, and 0 means that the player has none. Whoever holds place
  // 3 may try for place 2 but not for place 5.
  if (own && own < rank) refuse(3863);
  if (player.world.now < (rests[uid] ?? 0)) refuse(3862);
}

/** Opens the battle against a guardian; the last star is the trial, which the player only watches. */
export function openGuardian(player: Player, { uid = 0, star_cnt = 1 }: Partial<jet_throne.C2s_Battle>): sent.battle.S2c_display {
  ready();
  // rankOf alone would take uid 0 for the player's own place, as OWN is 0, so isMadeUp is asked
  // first.
  const rank = isMadeUp(uid) ? rankOf(player, uid) : 0, row = tables.JetStarData[star_cnt], isTrial = star_cnt === TRIAL_STAR;
  if (!rank || !row) refuse(3860);
  if (isTrial) mayTry(player, uid, rank);
  // wins is a function so that the callbacks below read the stars as they are when called, not as
  // they were when the battle was opened.
  const { guard } = player.state, { name, lineup } = personOf(uid), wins = () => guard.won[uid] ?? 0;
  // GradeRate is a percentage: grade 150 at a rate of 80 fights as 120. The fighters are copied,
  // which leaves the guardian's own lineup as it is, and no grade falls below 1.
  const fighters = lineup.fighters.map((one) => ({ ...one, grade: Math.max(1, Math.round((one.grade * row.GradeRate) / 100)) }));
  const prize: Reward[] = wins() < star_cnt ? drawReward(row.RewardNo) : [], type = isTrial ? TRIAL : CHALLENGE;
  return display(player, type, {
    lineup: { ...lineup, fighters }, name, prize, byServer: isTrial, tells: isTrial,
    // Compares again with the state at the time of the call: the guardian must still hold the
    // place he was challenged for, and the star must still be unwon.
    counts: () => rankOf(player, uid) === rank && wins() < star_cnt,
    ended(isWon, fid) {
      if (isWon) guard.won[uid] = star_cnt;
      if (isTrial) tried(player, uid, { rank, time: player.world.now, isWon, fid });
    },
  }, [], sentLast(player, type));
}

/** Who wins the trial takes the place. A guardian who had another one leaves that to the beaten. */
function tried(player: Player, uid: number, trial: Trial): void {
  // The old place has to be read before the list changes, since afterwards rankOf finds the new
  // one.
  const { guard } = player.state, { rank, time, isWon } = trial, old = rankOf(player, OWN);
  // The rest of 180 seconds follows a lost trial as well as a won one, and so does the record.
  guard.rests[uid] = time + REST;
  guard.trials = [trial, ...guard.trials].slice(0, MOST_TRIALS);
  if (!isWon) return;
  // The places change inside lifting because guardLift depends on them.
  lifting(player, () => {
    // From place 5 to place 2, the beaten guardian goes to index 4 and the player to index 1.
    // Without an old place the beaten one drops out of the list, whose length stays the same.
    if (old) guard.places[old - 1] = uid;
    guard.places[rank - 1] = OWN;
  });
  player.push(1207, ranksTold(player));
}

// Targets

export function guardTargets(player: Player): Partial<jet_throne.S2c_TargetReward> {
  const rank = rankOf(player, OWN), { taken } = player.state.guard;
  return {
    reward_info: Object.entries(tables.JetGuardTarget).map(([key, { Rank }]) => {
      const no = Number(key);
      // 2 is taken, 1 can be taken, 0 is not reached. The rank itself is tested first because 0,
      // for no place, would pass as smaller than every positive Rank. A taken target stays taken
      // whatever the rank becomes.
      return { no, reward_state: taken.includes(no) ? 2 : rank && rank <= Rank ? 1 : 0 };
    }),
  };
}

export function takeGuardTarget(player: Player, no: number): void {
  // An unknown target and one not yet reached are refused with the same code, 3008; only a taken
  // one gives 3009.
  const { reward_state } = guardTargets(player).reward_info!.find((one) => one.no === no) ?? refuse(3008);
  if (reward_state !== 1) refuse(reward_state ? 3009 : 3008);
  player.state.guard.taken.push(no);
  showRewards(player, drawReward(tables.JetGuardTarget[no]!.RewardNo));
}

export default handlers({
  1198: ranksTold,

  1200(player, { uid }) {
    ready();
    const isOwn = uid === numberOf(player, 'Uid');
    // The list holds the player as 0 and not by his real Uid, so his own number has to be
    // translated before the search.
    if (!rankOf(player, isOwn ? OWN : uid)) refuse(3860);
    const { guard: { won, rests } } = player.state, told = isOwn ? toldOfOwn(player) : toldOf(personOf(uid));
    // Spells the highest star out as a list: 3 becomes [1, 2, 3], and a guardian never beaten
    // gives an empty one.
    const win_star = Array.from({ length: won[uid] ?? 0 }, (_, i) => i + 1);
    return { ...told, server_name: serverName(told.server_id), win_star, can_time: rests[uid] ?? 0 };
  },

  1201(player, { rank }) {
    ready();
    // The player's own place holds 0, which the first test reads as empty; the second lets that
    // place through.
    if (!places(player)[rank - 1] && rank !== rankOf(player, OWN)) refuse(3860);
    return { list: trialsTold(player, rank) };
  },
});
