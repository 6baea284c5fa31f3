/*
 * Ties the rules of `LuckyBags` to a tab of a theme event. The board is the tab's own state: a
 * handler fetches it with `asked`, passes it to `bags` and returns what comes back. Opening,
 * choosing and buying change what the lights depend on, so these renew them afterwards.
 */
import { dayStart } from '../../../src/framework/util/seconds';
import { dayOf } from '../../login/calendar';
import { gives, handlers } from '../../rules';
import { Activity } from '../Activity';
import { LuckyBags } from '../LuckyBags';
import { eventOfTab } from '../theme';

/**
 * The same name as the key in `cards`, through which cards are added to `held`.
 */
const bags = new LuckyBags('luckybagcard');

/** A board of closed bags, played for a grand prize of one's choice. */
export const luckyBag = new Activity({
  kind: 110, places: { stars: 1 },
  name: '幸运福袋', image: 'event_lucky_bag', own: () => bags.begin(), accounts: { rich: () => bags.nearlyOpen(8) },
  reds: { 21110: bags.isSaleNew, 21111: (_, board) => bags.canOpen(board) && board.heart < 0 },
  tell(player, board, tab) {
    const { day, end } = eventOfTab(player, tab);
    // Counted back from today: on day 3 it is the midnight two days ago, on day 1 that of today.
    return { act_starttime: dayStart(dayOf(player.world) - day + 1), act_endtime: end, ...bags.told(player, board) };
  },
});

/** Cards are for the bag of the event that runs; without one they are worth nothing. */
export const cards = gives({
  luckybagcard(player, _, count) {
    for (const tab of luckyBag.tabs(player)) luckyBag.ownOf(player, tab).held += count;
    luckyBag.light(player);
  },
});

export default handlers({
  929: luckyBag.answer,
  // This and the pool below only fetch the board and ask, so no light is renewed.
  928: (player, question) => bags.candidates(luckyBag.asked(player, question).own),
  933: (player, question) => bags.pool(luckyBag.asked(player, question).own),

  927(player, { grid, ...question }) {
    const opened = bags.open(player, luckyBag.asked(player, question).own, grid);
    luckyBag.light(player);
    return opened;
  },

  930(player, { themeact_no, tab_no, ...prize }) {
    // The two tab numbers are split off first, so that `prize` holds only the choice itself.
    const chosen = bags.choose(luckyBag.asked(player, { themeact_no, tab_no }).own, prize);
    luckyBag.light(player);
    return chosen;
  },

  931(player, { cnt, ...question }) {
    const bought = bags.buy(player, luckyBag.asked(player, question).own, cnt);
    luckyBag.light(player);
    return bought;
  },

  932(player, question) {
    const { tab, own } = luckyBag.asked(player, question);
    bags.next(own);
    return luckyBag.told(player, tab);
  },
});
