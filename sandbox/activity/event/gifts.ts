/*
 * Offers three packs a day in each of three events, and keeps count of what a player has bought of
 * them. The event is worked out from the tab's type, and event and place together give the row
 * under which a pack is sold. A sale is first checked against what is left today, then delivered,
 * counted and pushed to the client. The counts live in the tab's `Own` and go back to zero when
 * they are next read on another day.
 */
import { dayStart } from '../../../src/framework/util/seconds';
import { drawReward, payOut } from '../../bag/rewards';
import { dayOf } from '../../login/calendar';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers, type Sale, sells } from '../../rules';
import { priceOf } from '../../shop/orders';
import { Activity } from '../Activity';
import { eventOfTab } from '../theme';

interface Own {
  /** The day on which so much was bought of each pack. */
  day: number;
  bought: number[];
}

const EVENTS = 3;

/** A small one for nothing, the others for money. */
const packs = [{ limit: 1, reward: 0 }, { limit: 1, reward: 12061 }, { limit: 2, reward: 12062 }];
/** What the small one brings in each of the events that run side by side. */
const free = [12060, 12063, 12064];
/**
 * The thousands tell the event: 2101 gives 2. It serves as an index, so it must stay below
 * `EVENTS`.
 */
const eventOfType = (actType: number) => Math.floor(actType / 1000);
/**
 * Place 0 is looked up by event, so the 0 in `packs` is never drawn as a reward.
 */
const rewardOf = (event: number, place: number) => (place ? packs[place]!.reward : free[event]!);
/** Each event has rows of its own in `PayData`. */
const FIRST_ROW = 3140;
/**
 * Rows lie side by side without overlap: event 1, place 2 gives 3140 + 3 + 2 = 3145.
 */
const rowOf = (event: number, place: number) => FIRST_ROW + event * packs.length + place;

/** They are new at midnight. */
function boughtOf({ world }: Player, own: Own): number[] {
  const today = dayOf(world);
  // Reading is what resets, so counts must be reached through here; the array returned is the
  // stored one, which `deliver` relies on to add to it.
  if (own.day !== today) Object.assign(own, { day: today, bought: packs.map(() => 0) });
  return own.bought;
}

const leftOf = (player: Player, own: Own, place: number) => packs[place]!.limit - boughtOf(player, own)[place]!;

export const gifts = new Activity({
  kind: 101, places: { feast: 4, lantern: 3, heart: 2 },
  name: '每日特惠', help: 4762, image: 'event_gifts', ways: [261], own: () => ({ day: 0, bought: [] as number[] }),
  reds: { 35002: (player, own) => leftOf(player, own, 0) > 0 },
  tell(player, own, tab) {
    const { day, end } = eventOfTab(player, tab), midnight = dayStart(dayOf(player.world) + 1);
    // If the event is over by next midnight nothing will be renewed, and 0 is sent.
    return {
      day_no: day, gift_refreshtime: midnight < end ? midnight : 0,
      tinfo: packs.map((_, i) => {
        const event = eventOfType(tab.act_type), chongzhi_id = rowOf(event, i), limit_buycnt = Math.max(0, leftOf(player, own, i));
        return { chongzhi_id, price: priceOf(chongzhi_id), limit_buycnt, rinfo: drawReward(rewardOf(event, i)) };
      }),
    };
  },
});

function saleOf(event: number, place: number): Sale {
  const ownOf = (player: Player) => {
    // Several events can run at once, so the tab is sought by the event of this row.
    const tab = gifts.tabs(player).find(({ act_type }) => eventOfType(act_type) === event);
    return tab && gifts.ownOf(player, tab);
  };
  return {
    check(player) {
      const own = ownOf(player) ?? refuse(8150);
      if (leftOf(player, own, place) <= 0) refuse(5202);
    },
    // Nothing is refused at this point: without a tab the count is skipped, but the pack is still
    // paid out.
    deliver(player) {
      const own = ownOf(player);
      if (own) boughtOf(player, own)[place]!++;
      payOut(player, drawReward(rewardOf(event, place)));
      gifts.push(player, 807);
    },
  };
}

export const goods = sells(Object.fromEntries(
  Array.from({ length: EVENTS }, (_, event) => packs.map((_, i) => [rowOf(event, i), saleOf(event, i)])).flat(),
));

export default handlers({ 801: gifts.answer });
