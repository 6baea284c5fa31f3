/*
 * Lets players send and open red packets that all of them share. The packets lie in the world's
 * state, while each player's record holds how many he opened today and which he sent for his
 * tasks. `packetsOf` is the way to the list and fills it with packets of made-up players when
 * needed; `send` adds one and drops the oldest. Opening takes the next free share, and every
 * minute a made-up player may take one too, as long as enough are left for the real accounts.
 */
import { Random } from '../../../src/engine/core/random';
import { handOver, type Reward } from '../../bag/rewards';
import { some } from '../../people/people';
import { toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { gameDay, ofToday } from '../../pve/days';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { handlers } from '../../rules';
import { shared } from '../../slice';
import { type Deed, doneToday } from '../../welfare/tasks';
import type { World } from '../../World';
import { Activity } from '../Activity';
import { eventOfTab, type TabRow } from '../theme';

interface Taker {
  uid: number;
  name: string;
  photo: string;
  headframe: number;
  grade: number;
}

interface Packet {
  rid: number;
  event: number;
  name: string;
  item: number;
  /** How much each share holds; the first ones are taken, by these players. */
  shares: number[];
  /**
   * The place in this list decides the share: the third taker holds `shares[2]`. Entries must
   * therefore be added at the end and never reordered.
   */
  takers: Taker[];
}

declare module '../../slice' {
  interface Shared {
    /** The packets that can be seen, and the day for which the made-up players have sent theirs. */
    redPackets: { lastId: number; day: number; packets: Packet[] };
  }
}

export const redPackets = shared('redPackets', () => ({ lastId: 0, day: 0, packets: [] }));

/** How many packets he has opened that day, and those that he has sent, by task. */
interface Own {
  day: number;
  opened: number;
  /**
   * Maps the task number to the `rid` of the packet; a task without an entry has not been used
   * that day.
   */
  sent: Record<number, number>;
}

const KEPT = 12;
const SHARES = 8;
const A_DAY = 5;
const items = [100005, 110021, 120011];
const ROUND = { least: 3, most: 12 } as const;
const Sent = { OPEN: 0, READY: 1, SENT: 2, OPENED: 3 } as const;

const tasks: readonly { title: string; deed: Deed; need: number; jump: number }[] = [
  { title: '今日赢得3场战斗', deed: 'win', need: 3, jump: 1501 }, { title: '今日完成1次悬赏', deed: 'bounty', need: 1, jump: 1009 },
];

/**
 * The `rid` seeds the random numbers, so the shares follow from it alone, and it also picks the
 * item: 4 gives `items[4 % 3]`, the second one. Numbers start at 1, which leaves 0 free for "not
 * sent". New packets go to the front, and beyond 12 the last ones fall off.
 */
function send(world: World, name: string, event: number): Packet {
  const { redPackets: kept } = world.state, rid = ++kept.lastId, random = new Random(rid);
  const shares = Array.from({ length: SHARES }, () => random.whole(ROUND.least, ROUND.most));
  const packet = { rid, event, name, item: items[rid % items.length]!, shares, takers: [] };
  kept.packets = [packet, ...kept.packets].slice(0, KEPT);
  return packet;
}

/** Made-up players send some each day: with his own there are as many as he may open. */
function packetsOf(player: Player, tab: TabRow): Packet[] {
  const { world } = player, { redPackets: kept } = world.state, { no } = eventOfTab(player, tab), day = gameDay(world);
  // Asking for the list can change it: a new day, or an event without packets, adds 5 - 2 = 3 of
  // them. Noting the day keeps the next call from adding more while the event still has some.
  if (kept.day !== day || !kept.packets.some(({ event }) => event === no)) {
    kept.day = day;
    for (const { name } of some(A_DAY - tasks.length, day)) send(world, name, no);
  }
  return kept.packets.filter(({ event }) => event === no);
}

const tookFrom = ({ takers }: Packet, who: number) => takers.some(({ uid }) => uid === who);
const has = (packet: Packet, player: Player) => tookFrom(packet, numberOf(player, 'Uid'));
const isEmpty = ({ takers, shares }: Packet) => takers.length >= shares.length;
/** Is there more in it than a share for each player who has none yet? */
function sparesOne({ state }: World, packet: Packet): boolean {
  // With 8 shares and 2 takers, 6 are left: five accounts without a share make this true, six make
  // it false. A made-up player thus does not take a share that a real one may still want.
  const waiting = Object.keys(state.accounts).filter((uid) => !tookFrom(packet, Number(uid)));
  return packet.shares.length - packet.takers.length > waiting.length;
}
const today = (player: Player, own: Own) => ofToday(own, player.world, { opened: 0, sent: {} });
/**
 * Whoever has opened five today is not waiting for anything, however many packets are left.
 */
const waits = (player: Player, own: Own, tab: TabRow) =>
  today(player, own).opened < A_DAY && packetsOf(player, tab).some((one) => !has(one, player) && !isEmpty(one));

function tasksOf(player: Player, tab: TabRow, own: Own) {
  const { sent } = today(player, own), packets = packetsOf(player, tab);
  return tasks.map(({ deed, ...task }, i) => {
    const taskId = i + 1, rid = sent[taskId] ?? 0, progress = Math.min(task.need, doneToday(player, deed));
    const packet = packets.find((one) => one.rid === rid);
    // A packet that has fallen off the list counts as opened, since it can no longer be. The test
    // of `rid` comes first, because a task that was not sent finds no packet either.
    const isOpened = !!rid && (!packet || has(packet, player));
    const is_send = isOpened ? Sent.OPENED : rid ? Sent.SENT : progress >= task.need ? Sent.READY : Sent.OPEN;
    return { taskId, rid, is_send, progress, ...task };
  });
}

export const redPacks = new Activity({
  kind: 154, places: { firework: 7 }, name: '新春红包', help: 4792, own: (): Own => ({ day: 0, opened: 0, sent: {} }),
  reds: { 35154: (player, own, tab) => waits(player, own, tab) || tasksOf(player, tab, own).some(({ is_send }) => is_send === Sent.READY) },
  tell: (player, own, tab) => ({
    player_cnt: today(player, own).opened, total_cnt: A_DAY,
    rinfo: packetsOf(player, tab).map((one) => (
      { rid: one.rid, is_get: Number(has(one, player)), name: one.name, left: one.shares.length - one.takers.length })),
  }),
});

const shareOf = ({ item, shares }: Packet, place: number): Reward[] => [{ tagtype: 'item', no: item, count: shares[place]! }];

/**
 * Stays silent when there is no event, the daily limit is reached or no packet is left to open.
 */
function tellWaiting(player: Player) {
  const [tab] = redPacks.tabs(player);
  if (!tab || !waits(player, redPacks.ownOf(player, tab), tab)) return;
  player.push(1677, { themeact_no: eventOfTab(player, tab).no, tab_no: tab.tab_no });
}

export default handlers({
  enters: tellWaiting,

  /** Made-up players open them too. */
  everyMinute(player) {
    // The newest packet lies in front, so `findLast` picks the oldest one that can spare a share.
    const [tab] = redPacks.tabs(player), packet = tab && packetsOf(player, tab).findLast((one) => sparesOne(player.world, one));
    if (!packet) return;
    // Asks for eight people, while at most seven can have taken from a packet with a free share;
    // the `!` rests on that.
    const person = some(SHARES, packet.rid).find((one) => !tookFrom(packet, one.uid))!;
    const { uid, name, photo, headframe, grade } = toldOf(person);
    packet.takers.push({ uid, name, photo, headframe, grade });
    redPacks.light(player);
  },

  1661: redPacks.answer,

  1662(player, question) {
    const { tab, own } = redPacks.asked(player, question);
    return { tinfo: tasksOf(player, tab, own) };
  },

  /** The client shows what it brings. */
  1663(player, { rid, ...question }) {
    const { tab, own } = redPacks.asked(player, question), packet = packetsOf(player, tab).find((one) => one.rid === rid) ?? refuse(5337);
    // All refusals stand before the first change, so the player's count and the list of takers
    // grow together.
    if (has(packet, player)) refuse(5200);
    if (isEmpty(packet)) refuse(5337);
    if (today(player, own).opened >= A_DAY) refuse(5338);
    own.opened++;
    const { uid, name, photo, headframe, grade } = toldOfOwn(player);
    packet.takers.push({ uid, name, photo, headframe, grade });
    // The player was just added at the end, so the last index is his own share.
    const rinfo = handOver(player, shareOf(packet, packet.takers.length - 1));
    redPacks.light(player);
    return { rid, player_cnt: own.opened, total_cnt: A_DAY, rinfo };
  },

  1664(player, { rid, ...question }) {
    const { tab } = redPacks.asked(player, question), packet = packetsOf(player, tab).find((one) => one.rid === rid) ?? refuse(5337);
    // The best share is named only once all are gone; until then -1 matches no taker. Among equal
    // shares the earliest wins.
    const best = isEmpty(packet) ? packet.shares.indexOf(Math.max(...packet.shares)) : -1;
    return {
      rid, name: packet.name, shares: packet.shares.length,
      sinfo: packet.takers.map((taker, i) => ({ ...taker, is_best: i === best, rinfo: shareOf(packet, i) })),
    };
  },

  /** All see the fireworks, and can open it. */
  1665(player, { taskId, ...question }) {
    const { tab, own } = redPacks.asked(player, question), { world } = player, name = player.state.role.texts.Name ?? '';
    if (tasksOf(player, tab, own).find((one) => one.taskId === taskId)?.is_send !== Sent.READY) refuse(5339);
    // Must be sent before the loop, so that `tellWaiting` finds it for the others. The sender is
    // left out there and learns the `rid` from the answer.
    const { rid } = send(world, name, eventOfTab(player, tab).no);
    own.sent[taskId] = rid;
    for (const other of world.online()) {
      other.push(2661, { name });
      if (other !== player) tellWaiting(other);
      redPacks.light(other);
    }
    return { taskId, rid };
  },
});
