/*
 * Sells goods in bundles from two shelves, cheaper when enough different ones are bought together.
 * A purchase in 1787 is checked as a whole, paid in one sum, counted per good in bought and noted
 * in the log that 1788 shows. Goods are known by ids that run on from the first number of their
 * shelf. The red dot depends on nothing but whether 1790 has been called.
 */
import type { sent } from '../../../build/types/messages';
import { addUp, drawReward, showRewards } from '../../bag/rewards';
import { refuse } from '../../Refusal';
import { pay } from '../../role/role';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import type { Bought } from '../goods';

/** What stands on a shelf, from that number on: prices in diamonds, and what they bring. */
const shelves = [
  { title: '成长所需', first: 1, goods: [[100, 12470], [100, 12471], [60, 12472], [60, 12473], [80, 12474], [40, 12475]] },
  { title: '英雄所需', first: 11, goods: [[100, 12476], [270, 12477], [350, 12478], [90, 12479], [90, 12480], [90, 12481]] },
] as const;
/** So many from one shelf cost so many tenths of their prices. */
const need_cnt = 3;
/**
 * Tenths that remain to be paid, so 8 means 80 percent of the sum.
 */
const discount = 8;
const LIMIT = 2;
const MOST_LOGS = 20;

interface Own {
  bought: Bought;
  log: sent.themeactivity.DiscountLog[];
  /** He has seen what is on the shelves. */
  isSeen: boolean;
}

export const together = new Activity({
  kind: 157, places: { feast: 15 },
  name: '满件折扣', help: 4794, image: 'event_discount', own: (): Own => ({ bought: {}, log: [], isSeen: false }),
  reds: { 35016: (_, { isSeen }) => !isSeen },
  // The id is the shelf's first number plus the position, so the third good of the second shelf is
  // 13. bought uses these ids as keys, and moving goods about would shift the counts to others.
  tell: (_, { bought }) => ({
    tabs: shelves.map(({ title, first, goods }, i) => ({
      item_tab: i + 1, title, need_cnt, discount,
      goods: goods.map(([price, reward], place) => (
        { id: first + place, price, limit: LIMIT, buy_cnt: bought[first + place] ?? 0, rinfo: drawReward(reward) })),
    })),
  }),
});

export default handlers({
  1786: together.answer,

  1787(player, { item_tab, item_list = [], ...question }) {
    const { tab, own: { bought, log } } = together.asked(player, question), { first, goods } = shelves[item_tab - 1] ?? refuse(5201);
    // An id may occur once in a purchase, so three pieces of one good don't earn the discount, and
    // the second piece allowed by LIMIT needs another purchase.
    if (!item_list.length || new Set(item_list).size !== item_list.length) refuse(5201);
    // An id from the other shelf lands outside this one's goods and is refused.
    const chosen = item_list.map((id) => goods[id - first] ?? refuse(5201));
    if (item_list.some((id) => (bought[id] ?? 0) >= LIMIT)) refuse(5202);
    // Ids 1, 2 and 3 cost 100 + 100 + 60 = 260, reduced to 208; ids 1 and 2 alone cost the full
    // 200.
    const sum = chosen.reduce((all, [price]) => all + price, 0), price = chosen.length < need_cnt ? sum : Math.ceil((sum * discount) / 10);
    // The payment follows the checks and precedes the counting, so that a refusal at either point
    // leaves bought and log alone.
    pay(player, 'RealYuanBao', price);
    for (const id of item_list) bought[id] = (bought[id] ?? 0) + 1;
    const rinfo = addUp(chosen.flatMap(([, reward]) => drawReward(reward)));
    log.unshift({ time: player.world.now, price, rinfo });
    // The newest entry stands first, so cutting from this position drops the oldest.
    log.splice(MOST_LOGS);
    showRewards(player, rinfo);
    return together.told(player, tab);
  },

  1788: (player, question) => ({ list: together.asked(player, question).own.log }),

  1790(player, question) {
    together.asked(player, question).own.isSeen = true;
    together.light(player);
  },
});
