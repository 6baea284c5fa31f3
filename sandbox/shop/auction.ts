import type { sent } from '../../build/types/messages';
import { AuctionKind, fightNeeded } from '../../src/shop/auction/auctionRules';
import type { Reward } from '../bag/rewards';
import { tables } from '../data';
import { serverDay } from '../login/calendar';
import { isMadeUp, personOf, some } from '../people/people';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { refuse } from '../Refusal';
import { gain, numberOf, pay } from '../role/role';
import { handlers } from '../rules';
import { shared, slice } from '../slice';
import { sendLetter } from '../social/mail';
import type { World } from '../World';

/** Something that is for sale. */
interface Lot {
  id: number;
  /** Its place in `GOODS`. */
  good: number;
  start: number;
  /** Who has bid most, how much and when; 0 for nobody. */
  uid: number;
  bid: number;
  bidAt: number;
  /** A guild did not want it: nothing new comes after it. */
  isLeft?: boolean;
}

interface Hall {
  lots: Lot[];
  /** What was sold, the last first. */
  deals: sent.auction.Deal[];
}

declare module '../slice' {
  interface Shared {
    /** By guild; "all" for all servers. */
    auctions: { last: number; halls: Record<string, Hall> };
  }
  interface State {
    /** From when on the player may bid again, and the last day on which he was invited. */
    auction: { next: number; invited: number };
  }
}

export const auctions = shared('auctions', () => ({ last: 0, halls: {} }));
export const auction = slice('auction', () => ({ next: 0, invited: 0 }));

/** What may come, and what it is worth in diamonds: nobody wins by bidding. */
const GOODS: readonly { no?: number; tag?: string; count: number; worth: number }[] = [
  { no: 10003, count: 2, worth: 540 }, { no: 10037, count: 1, worth: 350 }, { no: 10015, count: 3, worth: 240 },
  { tag: 'cash', count: 500_000, worth: 200 }, { no: 10020, count: 3, worth: 180 }, { no: 10010, count: 5, worth: 200 },
  { no: 10042, count: 2, worth: 200 }, { no: 10045, count: 3, worth: 180 },
];
const PERIOD = 180;
/** When the first four have begun, against now; new ones begin one after the other. */
const FIRST = [-100, -60, -10, 40];
const PAUSE = 30;
const MOST_DEALS = 30;
/** Between two bids of a player, in seconds. */
const REST = 5;
/** So long somebody made up thinks about it, in milliseconds. */
const THINKS = 5000;
/** So many seconds after its start somebody made up bids on every third thing. */
const WAITS = 45;
const DIAMONDS = 'RealYuanBao';
const ALL = 'all';

const somebody = ({ id }: Lot) => some(1, id)[0]!.uid;
const raise = ({ good }: Lot) => Math.ceil(GOODS[good]!.worth / 20);
const buyPrice = ({ good }: Lot) => Math.ceil(GOODS[good]!.worth * 1.5);
const nextPrice = (lot: Lot) => (lot.uid ? lot.bid + raise(lot) : lot.bid);
const rewardOf = ({ good }: Lot): Reward => {
  const { no, tag = 'item', count } = GOODS[good]!;
  return { tagtype: tag, count, ...(no && { no }) };
};
const thingOf = ({ good }: Lot) => {
  const { no, tag, count: amount } = GOODS[good]!;
  return { amount, ...(no && { itemNo: no }), ...(tag && { virtNo: tag }) };
};
const nameOf = ({ good }: Lot) => {
  const { no = 0, tag = '' } = GOODS[good]!;
  return (tables.ItemData[no] ?? tables.ItemVirtualData[tag])!.ItemName;
};

/** In which hall each player stands. */
const places = new WeakMap<Player, string>();

function placeOf(player: Player, type: number): string | undefined {
  const guild = numberOf(player, 'ClubId');
  return type === AuctionKind.ALL ? ALL : guild ? `guild ${guild}` : undefined;
}

function newLot({ state: { auctions } }: World, start: number): Lot {
  const id = ++auctions.last, good = (id * 3) % GOODS.length;
  return { id, good, start, uid: 0, bid: GOODS[good]!.worth, bidAt: 0 };
}

/** The hall as it is now: what has run out is sold. */
function hallAt(world: World, place: string): Hall {
  const { state: { auctions }, now } = world;
  const hall = (auctions.halls[place] ??= { lots: FIRST.map((ago) => newLot(world, now + ago)), deals: [] });
  for (const lot of hall.lots) {
    const bidAt = lot.start + WAITS;
    if (!lot.uid && lot.id % 3 === 2 && now > bidAt) Object.assign(lot, { uid: somebody(lot), bidAt });
  }
  // A client whose clock is a little ahead must not find it there again.
  for (const lot of hall.lots.filter(({ start }) => start + PERIOD <= now + 1)) end(world, place, lot);
  return hall;
}

/** It goes to who has bid most, or to who has bought it at once. */
function end(world: World, place: string, lot: Lot, bought = 0) {
  const { now } = world, hall = world.state.auctions.halls[place]!, player = world.role(lot.uid);
  const winner = isMadeUp(lot.uid) ? personOf(lot.uid).name : player?.state.role.texts.Name;
  const price = bought ? { buyPrice: bought } : { bidPrice: lot.bid };
  // Nothing is passed on from there.
  if (winner || place !== ALL) {
    hall.deals = [{ dealTime: now, ...thingOf(lot), ...price, ...(winner && { winner }) }, ...hall.deals].slice(0, MOST_DEALS);
  }
  hall.lots = hall.lots.filter((one) => one !== lot);
  if (!lot.isLeft) hall.lots.push(newLot(world, now + PAUSE * (1 + (lot.id % FIRST.length))));
  if (player) sendLetter(player, '拍卖成交', `恭喜您以${bought || lot.bid}钻石拍得${nameOf(lot)}，请查收。`, [rewardOf(lot)]);
  else if (!lot.uid && place !== ALL) hallAt(world, ALL).lots.push({ ...lot, id: ++world.state.auctions.last, start: now, isLeft: true });
}

function told({ state }: Player, lot: Lot): sent.auction.Listing {
  const { id, uid, bid, bidAt, start } = lot;
  return {
    id, ...thingOf(lot), ...(uid && { uid }), bidPrice: bid, addPrice: raise(lot), buyPrice: buyPrice(lot), bidCd: state.auction.next,
    startTime: start, period: PERIOD, bidTime: bidAt,
  };
}

const listOf = (player: Player, type: number, place: string) =>
  ({ type, list: hallAt(player.world, place).lots.toSorted((a, b) => a.start - b.start).map((lot) => told(player, lot)) });

/** All who stand there hear of a bid, or that something has gone. */
function tell(world: World, place: string, lot?: Lot) {
  const type = place === ALL ? AuctionKind.ALL : AuctionKind.GUILD;
  for (const player of world.online()) {
    if (places.get(player) === place) player.push(1027, { type, ...(lot && { item: told(player, lot) }) });
  }
}

/** Who had bid most gets his money back. */
function payBack(world: World, place: string, lot: Lot) {
  const player = world.role(lot.uid);
  if (!player) return;
  sendLetter(player, '竞拍退款', `有人对${nameOf(lot)}出价更高，您的${lot.bid}钻石如数退还。`, [{ tagtype: 'realyuanbao', count: lot.bid }]);
  player.push(1032, { type: place === ALL ? AuctionKind.ALL : AuctionKind.GUILD, item: told(player, lot) });
}

function bid(world: World, place: string, lot: Lot, uid: number) {
  const price = nextPrice(lot);
  payBack(world, place, lot);
  Object.assign(lot, { uid, bid: price, bidAt: world.now });
  tell(world, place, lot);
}

/** Somebody made up bids more, as long as it is worth it to him. */
function answerBid(world: World, place: string, id: number) {
  const lot = hallAt(world, place).lots.find((one) => one.id === id);
  if (!lot || isMadeUp(lot.uid) || nextPrice(lot) > GOODS[lot.good]!.worth * 1.1) return;
  bid(world, place, lot, somebody(lot));
}

/** What each player knows: is there something that guilds did not want? */
const known = new WeakMap<Player, boolean>();

function tellStates(player: Player) {
  const { halls } = player.world.state.auctions;
  // Who has bid and gone gets what he has won, though nobody looks.
  for (const place of Object.keys(halls)) hallAt(player.world, place);
  const isLeft = !!halls[ALL]?.lots.some((lot) => lot.isLeft);
  if (known.get(player) === isLeft) return;
  known.set(player, isLeft);
  player.push(1025, { states: [{ type: AuctionKind.GUILD, is_open: 1 }, { type: AuctionKind.ALL, is_open: isLeft ? 1 : 0 }] });
}

export default handlers({
  enters(player) {
    known.delete(player);
    tellStates(player);
  },

  everyMinute(player) {
    const own = player.state.auction, today = gameDay(player.world);
    tellStates(player);
    if (own.invited === today || !numberOf(player, 'ClubId')) return;
    own.invited = today;
    player.push(2705, { type: AuctionKind.GUILD });
  },

  1026(player, { type }) {
    const place = placeOf(player, type);
    return { type, list: place ? hallAt(player.world, place).deals : [] };
  },

  1029(player, { type }) {
    const place = placeOf(player, type);
    places.delete(player);
    if (!place) return { type, list: [] };
    places.set(player, place);
    return listOf(player, type, place);
  },

  1030(player, { type, id, price, is_buy }) {
    const { world, state } = player, { now } = world, own = numberOf(player, 'Uid');
    const place = placeOf(player, type) ?? refuse(1029);
    const lot = hallAt(world, place).lots.find((one) => one.id === id) ?? refuse(1029);
    if (numberOf(player, 'CamMaxScore') < fightNeeded(tables.AuctionFightLimit, serverDay(world))) refuse(1032);
    if (lot.start > now) refuse(1035);
    if (price !== (is_buy ? buyPrice(lot) : nextPrice(lot))) refuse(1030);
    if (is_buy) {
      if (lot.bidAt + tables.AuctionCnf.PriceTime > now) refuse(1034);
      // What he has bid himself counts.
      if (lot.uid === own) gain(player, DIAMONDS, lot.bid);
      pay(player, DIAMONDS, price);
      if (lot.uid !== own) payBack(world, place, lot);
      lot.uid = own;
      end(world, place, lot, price);
      tell(world, place);
    } else {
      if (lot.uid === own) refuse(1031);
      if (state.auction.next > now) refuse(1033);
      pay(player, DIAMONDS, price);
      state.auction.next = now + REST;
      bid(world, place, lot, own);
      world.clock.after(THINKS, () => world.change(() => answerBid(world, place, id)));
    }
    return listOf(player, type, place);
  },

  1031: (player) => void places.delete(player),
});
