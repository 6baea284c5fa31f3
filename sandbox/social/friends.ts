/*
 * Keeps the friends, requests and blacklist of a player, and answers the messages that change
 * them. A request goes from `ask` to `asked` on the other side and waits there until 4003 agrees;
 * then `meet` looks for room on both sides and `befriend` writes each. Made up people have no
 * lists of their own, so only the player's side is kept for them. Lists hold bare uids, and
 * `shown` builds what the client gets at the moment of sending. Changes put a new list in place of
 * the old one, so code may go on reading the one it took before.
 */
import type { sent } from '../../build/types/messages';
import { alike, rival, roleFoe } from '../battle/foes';
import { fights } from '../battle/modes';
import { OWN_SERVER } from '../login/servers';
import { showRedTip } from '../main/redTips';
import { serverName } from '../people/guilds';
import { isMadeUp, named, personOf, some } from '../people/people';
import { toldOf, toldOfOwn } from '../people/ranks';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import type { World } from '../World';

type Friend = sent.friend.Friend;

interface Friends {
  list: number[];
  /** Who has asked to be one, the last first. */
  asking: number[];
  black: number[];
  /** The last day on which somebody made up has asked. */
  day: number;
}

declare module '../slice' {
  interface State {
    friends: Friends;
  }
}

const MOST = 50;
const MOST_ASKING = 30;
const MOST_FOUND = 20;
const RED = 301;
const SEED = 33;
/** So long somebody made up thinks about it, in milliseconds. */
const THINKS = 2000;

const nobody = (): Friends => ({ list: [], asking: [], black: [], day: 0 });

export const friends = slice('friends', nobody, {
  rich() {
    // Among these twenty there must be two of the own server and one of another, since the `!`
    // below check nothing at run time.
    const people = some(20, SEED), near = people.filter(({ serverId }) => serverId === OWN_SERVER);
    const far = people.find(({ serverId }) => serverId !== OWN_SERVER)!;
    return { ...nobody(), list: [near[0]!.uid, far.uid], asking: [near[1]!.uid] };
  },
});

const without = (list: readonly number[], uid: number) => list.filter((one) => one !== uid);
const uidOf = (player: Player) => numberOf(player, 'Uid');
const isFull = ({ state }: Player) => state.friends.list.length >= MOST;

export const areFriends = ({ state }: Player, uid: number): boolean => state.friends.list.includes(uid);

/** Nobody hears those on his blacklist. */
export const hears = ({ state }: Player, uid = 0): boolean => !state.friends.black.includes(uid);

const isCross = (uid: number) => isMadeUp(uid) && personOf(uid).serverId !== OWN_SERVER;

/** Somebody as the lists show him; nobody where there is no such player. */
function shown(world: World, uid: number): Friend | undefined {
  if (isMadeUp(uid)) {
    const person = personOf(uid), { serverId: server_id, sex } = person;
    const server = isCross(uid) ? { server_id, srvname: serverName(server_id) } : {};
    // Whether somebody made up is online depends on the uid alone: 9 is shown as offline, 10 and
    // 11 as online.
    return { ...toldOf(person), sex, is_online: uid % 3 ? 1 : 0, ...server };
  }
  const player = world.role(uid);
  return player && { ...toldOfOwn(player), sex: numberOf(player, 'Sex'), is_online: player.visit ? 1 : 0 };
}

const all = ({ world }: Player, uids: readonly number[]): Friend[] => uids.flatMap((uid) => shown(world, uid) ?? []);

/**
 * With `is_cross` 0 this gives those of the own server, otherwise those of others. Real players
 * are always among the former, since `isCross` holds only for made up people.
 */
const listOf = (player: Player, uids: readonly number[], is_cross: number) =>
  ({ is_cross, list: all(player, uids.filter((uid) => isCross(uid) === !!is_cross)) });

/**
 * Changes of the requests go through here, so that the red tip agrees with the list.
 */
function setAsking(player: Player, uids: number[]) {
  player.state.friends.asking = uids;
  const isOn = uids.length > 0;
  showRedTip(player, RED, isOn);
}

/** One side of a new friendship. */
function befriend(player: Player, uid: number) {
  const own = player.state.friends;
  own.list = [...without(own.list, uid), uid];
  setAsking(player, without(own.asking, uid));
  player.push(4010, { friend: shown(player.world, uid)! });
}

/** Answers what is in the way; 0 where they are friends now. */
function meet(player: Player, uid: number): number {
  // Both sides are checked for room before either is written, so a full partner leaves no half
  // friendship behind.
  if (isFull(player)) return 4011;
  const other = player.world.role(uid);
  if (other && isFull(other)) return 4012;
  befriend(player, uid);
  if (other) befriend(other, uidOf(player));
  return 0;
}

/** Those for whom there is no place keep asking. Refuses where that is so for all. */
function meetAll(player: Player, uids: readonly number[]) {
  // `befriend` replaces the list of requests, so `uids` stays whole while it is walked, even where
  // it is that very list. Room can run out on the way: with 49 friends and three made up people
  // asking, the first gets in and the other two give 4011.
  const hindered = uids.map((uid) => meet(player, uid));
  // The length is asked for because `every` is true for an empty list, which has no first code to
  // refuse with.
  if (hindered.length && hindered.every(Boolean)) refuse(hindered[0]!);
}

function part(player: Player, uid: number) {
  const own = uidOf(player), other = player.world.role(uid);
  player.state.friends.list = without(player.state.friends.list, uid);
  if (!other || !areFriends(other, own)) return;
  other.state.friends.list = without(other.state.friends.list, own);
  other.push(4011, { uid: own });
}

function asked(player: Player, from: number) {
  const { asking, black } = player.state.friends;
  if (black.includes(from)) return;
  // Who asks again moves to the front instead of standing there twice. With 30 waiting, a new one
  // pushes out the last.
  setAsking(player, [from, ...without(asking, from)].slice(0, MOST_ASKING));
  player.push(4009, { friend: shown(player.world, from)! });
}

/** Somebody made up always agrees, unless the player has changed his mind. */
function agree(player: Player, uid: number) {
  const { black, list } = player.state.friends;
  if (!black.includes(uid) && !list.includes(uid) && !isFull(player)) befriend(player, uid);
}

function ask(player: Player, uid: number) {
  const { world, state: { friends: { list, black, asking } } } = player, own = uidOf(player);
  if (uid === own || !shown(world, uid)) refuse(104);
  if (list.includes(uid)) refuse(4010);
  if (black.includes(uid)) refuse(4013);
  // Asking somebody who has already asked counts as agreeing. This comes before the check for room
  // because `meet` makes its own, for both sides.
  if (asking.includes(uid)) return meetAll(player, [uid]);
  if (isFull(player)) refuse(4011);
  const other = world.role(uid);
  if (other) asked(other, own);
  else world.clock.after(THINKS, () => world.change(() => agree(player, uid)));
}

/** One of those who might like the player, each day another one. */
function newFace(player: Player): number | undefined {
  const { list, black } = player.state.friends;
  return alike(player, gameDay(player.world)).find(({ uid }) => !list.includes(uid) && !black.includes(uid))?.uid;
}

function search({ world }: Player, word: string): number[] {
  const uid = Number(word), roles = Object.entries(world.state.names).flatMap(([name, role]) => (name.includes(word) ? [role] : []));
  // For "12" the uid 12 comes first, then players with 12 in their names, then made up people. The
  // set drops whoever is found twice before the cut to 20.
  return [...new Set([...(uid ? [uid] : []), ...roles, ...named(word, MOST_FOUND).map((one) => one.uid)])].slice(0, MOST_FOUND);
}

/** For fun: a win brings nothing. */
export const battles = fights({
  11: { asked: 382, foe: (player, asked) => ({ ...(asked?.uid ? roleFoe(player, asked.uid) : rival(player, 1)), prize: [] }) },
});

export default handlers({
  everyMinute(player) {
    const own = player.state.friends, today = gameDay(player.world);
    if (own.day === today) return;
    // Marked before the search, so that a day on which no new face is found isn't tried again
    // every minute.
    own.day = today;
    const uid = newFace(player);
    if (uid) asked(player, uid);
  },
  // The list stays as it is; this call is for the red tip, which must show requests that came
  // while he was away.
  enters: (player) => setAsking(player, player.state.friends.asking),

  4000: (player, { is_cross }) => listOf(player, player.state.friends.list, is_cross),

  4001(player, { uids = [] }) {
    for (const uid of uids) ask(player, uid);
    return { count: uids.length };
  },

  4002: (player) => ({ list: all(player, player.state.friends.asking) }),

  4003(player, { uid, is_agree }) {
    const { asking } = player.state.friends, chosen = uid ? asking.filter((one) => one === uid) : asking;
    if (is_agree) meetAll(player, chosen);
    else setAsking(player, asking.filter((one) => !chosen.includes(one)));
    return { list: all(player, player.state.friends.asking) };
  },

  4004(player, { uid }) {
    part(player, uid);
    return { uid };
  },

  4005(player, { word }) {
    const own = uidOf(player), { list } = player.state.friends;
    const uids = word.trim() ? search(player, word.trim()) : alike(player, gameDay(player.world) + 1).map(({ uid }) => uid);
    // This runs after the cut in `search`, so fewer than 20 may be left. A number typed in that is
    // nobody's uid drops out in `all`.
    return { list: all(player, uids.filter((uid) => uid !== own && !list.includes(uid))) };
  },

  4006: (player, { is_cross }) => listOf(player, player.state.friends.black, is_cross),

  // Besides ending the friendship this removes the requests in both directions, so that neither
  // side can agree to an old one afterwards.
  4007(player, { uid }) {
    const own = player.state.friends, other = player.world.role(uid);
    if (uid === uidOf(player) || !shown(player.world, uid)) refuse(104);
    part(player, uid);
    if (other) setAsking(other, without(other.state.friends.asking, uidOf(player)));
    own.black = [uid, ...without(own.black, uid)];
    setAsking(player, without(own.asking, uid));
    return listOf(player, own.black, +isCross(uid));
  },

  4008(player, { uid }) {
    const own = player.state.friends;
    own.black = without(own.black, uid);
    return listOf(player, own.black, +isCross(uid));
  },
});
