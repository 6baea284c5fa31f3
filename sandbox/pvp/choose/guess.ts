import type { sent } from '../../../build/types/messages';
import { Random } from '../../../src/engine/core/random';
import { drawReward, payOut } from '../../bag/rewards';
import { tables } from '../../data';
import type { Person } from '../../people/Person';
import { personOf } from '../../people/people';
import type { Player } from '../../Player';
import { ofToday } from '../../pve/days';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import { pointsAt } from '../arena/ladder';
import { type Match, meet } from '../knockout';
import { matchFid } from '../replays';
import { best } from './best';
import { CHOOSE } from './matches';
import { sideOf, toldPerson } from './players';

declare module '../../slice' {
  interface State {
    chooseGuess: {
      /** The match that the player has guessed on, and the side. */
      index: number;
      side: number;
      records: sent.txranking.Record[];
      /** Right guesses of that day which have brought something. */
      day: number;
      rewarded: number;
    };
  }
}

export const chooseGuess = slice('chooseGuess', () => ({ index: 0, side: 0, records: [], day: 0, rewarded: 0 }));

/** Each match is decided after so many seconds. */
const LENGTH = 180;
const FIELD = 64;
/** New votes are told so often, in seconds. */
const NEWS = 10;
const MOST_RECORDS = 20;
const PASSING = 0;

const Code = { OVER: 4907, VOTED: 4908 } as const;

/** The match of that number: two who stand close to each other. */
function matchAt(index: number): Match & { points: readonly [number, number] } {
  const random = new Random(index), people = best(FIELD), at = random.whole(0, FIELD - 2);
  const side = ({ uid: id, power }: Person) => ({ id, power });
  return { ...meet(index, [side(people[at]!), side(people[at + 1]!)]), points: [pointsAt(at + 1), pointsAt(at + 2)] };
}

const indexOf = (now: number) => Math.floor(now / LENGTH);
const endOf = (index: number) => (index + 1) * LENGTH;

const sidesOf = ({ sides, points }: ReturnType<typeof matchAt>) => sides.map(({ id }, i) => toldPerson(personOf(id), points[i]!));

/** How many have voted for each side by now, the player among them. */
function votesOf({ state: { chooseGuess: own }, world }: Player, index: number) {
  const { sides: [one, other] } = matchAt(index), passed = Math.min(LENGTH, world.now - index * LENGTH), random = new Random(index + 1);
  const share = Math.min(0.85, Math.max(0.15, one.power / (one.power + other.power) + random.between(-0.2, 0.2)));
  const all = 24 + Math.round(passed * random.between(0.6, 1.8)), left = Math.round(all * share), vote = own.index === index ? own.side : 0;
  return { index, leftVote: left + Number(vote === 1), rightVote: all - left + Number(vote === 2), ...(vote && { vote }) };
}

/** The match that the player has guessed on is over: he hears of it, and gets what a right guess brings. */
function settle(player: Player): void {
  const { state: { chooseGuess: own }, world } = player, { index, side } = own;
  if (!side || index >= indexOf(world.now)) return;
  const match = matchAt(index), result = match.winner === 0 ? 1 : 0;
  const [left, right] = sidesOf(match).map((one) => sideOf(one, one.point ?? 0));
  const record = { r_play_info: left!, t_play_info: right!, fid: matchFid(CHOOSE, match), result, battle_time: endOf(index), vote: side };
  own.records = [record, ...own.records].slice(0, MOST_RECORDS);
  own.side = 0;
  ofToday(own, world, { rewarded: 0 });
  if (side !== match.winner + 1 || own.rewarded >= tables.TXRankingCnf.GuessCount) return;
  own.rewarded++;
  payOut(player, drawReward(tables.TXRankingCnf.GuessReward), PASSING);
}

/** Who looks at the match, and since when: a later look ends an earlier one. */
const looking = new WeakMap<Player, object>();

/** Tells the player of new votes, and how the match ends. */
function follow(player: Player, index: number) {
  const look = {}, { clock } = player.world, { visit } = player;
  looking.set(player, look);
  const next = () => {
    if (looking.get(player) !== look || player.visit !== visit) return;
    if (indexOf(player.world.now) === index) {
      player.push(1374, votesOf(player, index));
      return wait();
    }
    player.world.change(() => settle(player));
    const match = matchAt(index), vote = player.state.chooseGuess.records.find((one) => one.battle_time === endOf(index))?.vote;
    player.push(1364, { index, fid: matchFid(CHOOSE, match), win: match.winner + 1, ...(vote && { vote }) });
    player.push(1414, {});
  };
  const wait = () => clock.after(1000 * Math.min(NEWS, Math.max(1, endOf(index) - player.world.now)), next);
  wait();
}

export default handlers({
  enters: settle,
  everyMinute: settle,

  1373(player) {
    const index = indexOf(player.world.now), match = matchAt(index);
    settle(player);
    follow(player, index);
    const [left, right] = sidesOf(match);
    const { rewarded } = ofToday(player.state.chooseGuess, player.world, { rewarded: 0 });
    return { ...votesOf(player, index), left: left!, right: right!, etime: endOf(index), rewarded };
  },

  1368(player, { index, side }) {
    settle(player);
    const own = player.state.chooseGuess;
    if (index !== indexOf(player.world.now) || (side !== 1 && side !== 2)) refuse(Code.OVER);
    if (own.side) refuse(Code.VOTED);
    Object.assign(own, { index, side });
    player.push(1374, votesOf(player, index));
  },

  1366(player) {
    settle(player);
    return { records: player.state.chooseGuess.records };
  },

  1391: (player) => void looking.delete(player),
});
