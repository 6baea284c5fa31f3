import type { sent } from '../../../build/types/messages';
import { random } from '../../../src/engine/core/random';
import { SECOND } from '../../../src/framework/util/milliseconds';
import { display, find, type Open, startAgain } from '../../battle/battles';
import { setupOf } from '../../battle/fight';
import { against, alike } from '../../battle/foes';
import { fought, watch } from '../../battle/watched';
import { personOf } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { chosenOf, isOwn } from './told';

const BOUTS = 3;
const NEEDED = 2;
const AGAIN = 3;
/** From the moment when opponents are found, in seconds. */
export const READY = 15;
/** The clients send their order when the time is up; it may take so long. */
const LATE = 1000;

/** What follows from a match at once, and then how the player hears of it when he has all battles. */
type End = (match: Match, isWon: boolean, bouts: sent.teammatch.Bout[]) => () => void;

/** Two teams that have found each other. Nobody sees it twice, whatever happens to the line. */
export interface Match {
  readonly type: number;
  /** In the order in which they fight. */
  left: readonly number[];
  right: readonly number[];
  /** So often the player can want others. */
  others_left: number;
  start: number;
  /** Each bout, as long as both stay in their places. */
  readonly bouts: Map<number, { pair: string; open: Open }>;
}

const running = new WeakMap<Player, Map<number, Match>>();

/** The match of that type that waits for its start, or is fought. */
export const matchOf = (player: Player, type: number): Match | undefined => running.get(player)?.get(type);

const opponents = (player: Player, team: readonly number[]): number[] =>
  alike(player, random.whole(1, 1e9)).map(({ uid }) => uid).filter((uid) => !team.includes(uid)).slice(0, BOUTS);

/** Looks for opponents. The battles are fought while the players wait for their start. */
export function seek(player: Player, type: number, team: readonly number[], end: End): Match {
  const { world } = player, all = running.get(player) ?? new Map<number, Match>();
  const match: Match = {
    type, left: [...team], right: opponents(player, team), others_left: AGAIN, start: world.now + READY, bouts: new Map(),
  };
  running.set(player, all.set(type, match));
  prepare(player, match);
  waitForStart(player, match, end);
  return match;
}

/** Others, as long as the player may want them. */
export function seekAgain(player: Player, match: Match, end: End): Match {
  if (match.start <= player.world.now) refuse(4934);
  if (!match.others_left) refuse(4925);
  match.others_left--;
  match.right = opponents(player, [...match.left, ...match.right]);
  match.start = player.world.now + READY;
  prepare(player, match);
  waitForStart(player, match, end);
  return match;
}

/** The same players in another order; a stranger among them changes nothing. */
export function reorder(player: Player, match: Match, uids: readonly number[]): void {
  const isSame = uids.length === match.left.length && match.left.every((uid) => uids.includes(uid));
  if (!isSame || match.start + LATE / SECOND < player.world.now) return;
  match.left = [...uids];
  prepare(player, match);
}

const pairOf = ({ left, right }: Match, i: number) => [left[i % left.length]!, right[i]!] as const;

/** Opens what is to be fought; whoever keeps his opponent keeps his battle. */
function prepare(player: Player, match: Match) {
  for (let i = 0; i < BOUTS; i++) {
    const [own, other] = pairOf(match, i), pair = `${own} ${other}`;
    if (match.bouts.get(i)?.pair === pair) continue;
    const one = boutOf(player, match.type, own, other);
    match.bouts.set(i, { pair, open: one });
    player.world.clock.after((3 + 3 * i) * SECOND, () => match.bouts.get(i)?.open === one && fought(player, one));
  }
}

/** The player fights with all that he has; of his friends only the heroes are known. */
function boutOf(player: Player, type: number, own: number, other: number): Open {
  const foe = against(personOf(other)), seed = random.whole(1, 2 ** 30);
  const shown = display(player, type, { ...foe, prize: [], counts: () => isOwn(player, own) }, [], chosenOf(player));
  const one = find(player, shown.fid);
  if (isOwn(player, own)) startAgain(player, shown);
  else {
    const friend = personOf(own), { name, lineup } = friend;
    one.setup = setupOf(lineup, foe.lineup, seed, { name, foe: foe.name, fightType: type });
  }
  return one;
}

function waitForStart(player: Player, match: Match, end: End) {
  const { start } = match, { world } = player;
  world.clock.after((start - world.now) * SECOND + LATE, () => {
    if (match.start === start && matchOf(player, match.type) === match) run(player, match, end);
  });
}

/** The bouts follow each other until one side has won two. */
function run(player: Player, match: Match, end: End) {
  const { world } = player, bouts: sent.teammatch.Bout[] = [], shown: Open[] = [], wins = () => bouts.filter(({ win }) => win).length;
  for (let i = 0; Math.max(wins(), bouts.length - wins()) < NEEDED; i++) {
    const { open } = match.bouts.get(i)!, { isWinA } = fought(player, open);
    bouts.push({ fid: open.fid, win: isWinA ? 1 : 0, left: i % match.left.length, right: i });
    shown.push(open);
  }
  running.get(player)!.delete(match.type);
  let tell = () => {};
  world.change(() => (tell = end(match, wins() >= NEEDED, bouts)));
  for (const one of shown) watch(player, one, undefined, () => one === shown.at(-1) && world.change(tell));
}
