import type { sent } from '../../../build/types/messages';
import { random } from '../../../src/engine/core/random';
import { drawReward, giveRewards } from '../../bag/rewards';
import { display, find } from '../../battle/battles';
import { against, equal, type Foe } from '../../battle/foes';
import type { Chosen } from '../../battle/own';
import { fightOut } from '../../battle/skipped';
import { outcome, watch } from '../../battle/watched';
import { startAgain } from '../../battle/battles';
import { tables } from '../../data';
import { personOf } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { START } from '../arena/ladder';
import { sideOf, toldPerson, toldSelf } from './players';
import { leftOf, look, type Match, turn } from './season';

type Result = sent.txranking.S2c_txranking_result;

export const CHOOSE = 66;
const ATTACK = `${CHOOSE}_1`;
const WON_REWARD = 10350;
const LOST_REWARD = 10351;
/** The players look at each other for so many seconds. */
const PAUSE = 20;
const MOST_RECORDS = 20;
/** By then a client that has come back shows its screen again. */
const BACK_MS = 3000;
/** What was sent to a client is there by then. */
const ARRIVAL_MS = 3000;

const Code = { NONE_LEFT: 4901, NO_MATCH: 4902, WATCHED: 4903 } as const;

export const attackOf = ({ state: { lineups, lineup } }: Player): Chosen => lineups[ATTACK] ?? lineup;

/** Somebody of like points. Whom the player was matched with stays until he has fought him. */
export function findMatch(player: Player): sent.txranking.S2c_txranking_match {
  const own = turn(player), { now } = player.world;
  if (!own.match || own.match.result) {
    if (leftOf(own) <= 0) refuse(Code.NONE_LEFT);
    const { uid } = equal(player, random.whole(1, 1e9));
    own.match = { uid, point: Math.max(START, own.point + random.whole(-30, 40)), at: 0 };
  }
  const { match } = own;
  match.at = now + PAUSE;
  return {
    left: toldSelf(player, attackOf(player), CHOOSE), right: toldPerson(personOf(match.uid), match.point), startTime: match.at,
  };
}

/** A victory over somebody with more points brings more; a defeat takes half of it. */
const stake = (own: number, other: number) => Math.max(10, Math.min(35, 20 + Math.round((other - own) / 8)));

function ended(player: Player, match: Match, isWon: boolean, fid: string) {
  const own = turn(player), before = own.point, high = stake(before, match.point), low = Math.floor(high / 2);
  own.point = isWon ? before + high : Math.max(START, before - low);
  own.best = Math.max(own.best, own.point);
  const me = sideOf(toldSelf(player, attackOf(player), CHOOSE), before, own.point);
  const other = sideOf(toldPerson(personOf(match.uid), match.point), match.point, match.point + (isWon ? -low : high));
  const reward = drawReward(isWon ? WON_REWARD : LOST_REWARD);
  giveRewards(player, reward);
  match.result = { fid, win_uid: isWon ? me.uid : other.uid, player_info: [me, other], reward };
  const record = { r_play_info: me, t_play_info: other, fid, result: isWon ? 1 : 0, battle_time: player.world.now };
  own.records = [record, ...own.records].slice(0, MOST_RECORDS);
  look(player);
}

/** What a match costs is taken as it begins: nobody gets it back by going away. */
function foeOf(player: Player, match: Match): Foe {
  const own = turn(player), person = personOf(match.uid);
  return {
    ...against(person), byServer: true, prize: [],
    begins() {
      if (leftOf(own) <= 0) refuse(Code.NONE_LEFT);
      own.used++;
      own.count++;
    },
    ended: (isWon, fid) => ended(player, match, isWon, fid),
  };
}

const matchOf = (player: Player) => turn(player).match ?? refuse(Code.NO_MATCH);
const openMatch = (player: Player, match: Match) => display(player, CHOOSE, foeOf(player, match), [], attackOf(player));

/** The match begins, and the player watches it. Asked again it is the same one. */
export function startMatch(player: Player): void {
  const match = matchOf(player), fid = match.result?.fid ?? startAgain(player, openMatch(player, match)).fid, one = find(player, fid);
  player.push(1365, { fid });
  watch(player, one, undefined, () => player.world.change(() => tellResult(player)));
  outcome(player, one);
}

/** Only its result is told. */
export function skipMatch(player: Player): Result {
  const match = matchOf(player);
  if (!turn(player).skip) refuse(Code.WATCHED);
  if (!match.result) fightOut(player, openMatch(player, match));
  return match.result!;
}

/** How the match has ended. Whose line breaks now hears of it again when he is back. */
export function tellResult(player: Player): void {
  const { state: { choose: { match } }, world, visit } = player;
  if (!match?.result || match.isTold || !visit) return;
  const { fid } = match.result;
  world.clock.after(ARRIVAL_MS, () => {
    const { match: now } = player.state.choose;
    if (player.visit === visit && now?.result?.fid === fid) world.change(() => (now.isTold = true));
  });
  player.push(1361, match.result);
}

/** Back again, the player hears of what he has missed. */
export function catchUp(player: Player): void {
  const { match } = player.state.choose;
  if (match?.result && !match.isTold) player.world.clock.after(BACK_MS, () => player.world.change(() => tellResult(player)));
}

export const maySkip = (player: Player): boolean => turn(player).count >= tables.TXRankingCnf.SkipFightCount;
