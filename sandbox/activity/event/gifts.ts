import { drawReward, showRewards } from '../../bag/rewards';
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

const DAY = 86_400;
const AHEAD = 8 * 3600;
const EVENTS = 3;

/** A small one for nothing, the others for money. Each event has rows of its own in `PayData`. */
const packs = [{ limit: 1, reward: 12060 }, { limit: 1, reward: 12061 }, { limit: 2, reward: 12062 }];
const FIRST_ROW = 3140;
const rowOf = (actType: number, place: number) => FIRST_ROW + Math.floor(actType / 1000) * packs.length + place;

/** They are new at midnight. */
function boughtOf({ world }: Player, own: Own): number[] {
  const today = dayOf(world);
  if (own.day !== today) Object.assign(own, { day: today, bought: packs.map(() => 0) });
  return own.bought;
}

const leftOf = (player: Player, own: Own, place: number) => packs[place]!.limit - boughtOf(player, own)[place]!;

export const gifts = new Activity({
  kind: 101, name: '每日特惠', image: 'event_gifts', ways: [261], own: () => ({ day: 0, bought: [] as number[] }),
  reds: { 35002: (player, own) => leftOf(player, own, 0) > 0 },
  tell(player, own, tab) {
    const { day, end } = eventOfTab(player, tab), midnight = (dayOf(player.world) + 1) * DAY - AHEAD;
    return {
      day_no: day, gift_refreshtime: midnight < end ? midnight : 0,
      tinfo: packs.map(({ reward }, i) => {
        const chongzhi_id = rowOf(tab.act_type, i);
        return { chongzhi_id, price: priceOf(chongzhi_id), limit_buycnt: leftOf(player, own, i), rinfo: drawReward(reward) };
      }),
    };
  },
});

function saleOf(event: number, place: number): Sale {
  const ownOf = (player: Player) => {
    const tab = gifts.tabs(player).find(({ act_type }) => Math.floor(act_type / 1000) === event);
    return tab && gifts.ownOf(player, tab);
  };
  return {
    check(player) {
      const own = ownOf(player) ?? refuse(9006);
      if (leftOf(player, own, place) <= 0) refuse(5202);
    },
    deliver(player) {
      const own = ownOf(player);
      if (own) boughtOf(player, own)[place]!++;
      showRewards(player, drawReward(packs[place]!.reward));
      gifts.push(player, 807);
    },
  };
}

export const goods = sells(Object.fromEntries(
  Array.from({ length: EVENTS }, (_, event) => packs.map((_, i) => [rowOf(event * 1000, i), saleOf(event, i)])).flat(),
));

export default handlers({ 801: gifts.answer });
