/*
 * Sells an investment that pays out on seven days of an event. Buying only sets `isBought`; the
 * rewards are then asked for day by day, and `taken` keeps those already given. What a day's state
 * is follows from these two fields and the current day of the event, so lights, board and claims
 * agree.
 */
import { drawReward, payOut, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers, sells } from '../../rules';
import { Activity } from '../Activity';
import { eventOfTab, type TabRow } from '../theme';

interface Own {
  isBought: boolean;
  taken: number[];
}

const PAY = 3175;
const days = [1, 2, 3, 4, 5, 6, 7];
/**
 * Day 1 draws 12450, day 7 draws 12456.
 */
const rewardOf = (day: number) => drawReward(12449 + day);
const State = { OPEN: 0, READY: 1, TAKEN: 2 } as const;

const stateOf = (player: Player, { isBought, taken }: Own, tab: TabRow, day: number) => {
  if (taken.includes(day)) return State.TAKEN;
  // Bought on day 4, days 1 to 4 are ready at once and 5 to 7 stay open until their day comes.
  return isBought && day <= eventOfTab(player, tab).day ? State.READY : State.OPEN;
};
const ready = (player: Player, own: Own, tab: TabRow) => days.filter((day) => stateOf(player, own, tab, day) === State.READY);

/** Bought once, it brings something on each of the first days; who buys it late gets those that are over too. */
export const sevenDays = new Activity({
  kind: 145, places: { feast: 14 }, name: '七日投资', help: 4786, image: 'event_invest', own: (): Own => ({ isBought: false, taken: [] }),
  reds: { 35014: (player, own, tab) => ready(player, own, tab).length > 0 },
  tell: (player, own, tab) => ({
    chongzhi_id: PAY, is_buy: Number(own.isBought),
    dinfo: days.map((day) => ({ day_no: day, get_type: stateOf(player, own, tab, day), rinfo: rewardOf(day) })),
  }),
  // Once bought, the days still to come are owed too, not just those reached.
  owed: (_, { isBought, taken }) => (isBought ? days.filter((day) => !taken.includes(day)).flatMap(rewardOf) : []),
});

function ownOf(player: Player) {
  const [tab] = sevenDays.tabs(player);
  return tab && sevenDays.ownOf(player, tab);
}

export const goods = sells({
  [PAY]: {
    check(player) {
      if ((ownOf(player) ?? refuse(8150)).isBought) refuse(5202);
    },
    deliver(player) {
      // A second payment for what is already bought is treated like one after the end: the seven
      // rewards at once.
      const own = ownOf(player);
      // The event has ended since he paid: he gets all of it.
      if (!own || own.isBought) return payOut(player, days.flatMap(rewardOf));
      // Nothing is handed out yet; the days are now ready to be claimed.
      own.isBought = true;
      sevenDays.push(player, 1582);
    },
  },
});

export default handlers({
  1581: sevenDays.answer,

  1580(player, { day_no, ...question }) {
    const { tab, own } = sevenDays.asked(player, question);
    // One test covers a day that does not exist, is not reached, is already taken or was never
    // bought.
    if (!ready(player, own, tab).includes(day_no)) refuse(5200);
    own.taken.push(day_no);
    showRewards(player, rewardOf(day_no));
    return sevenDays.told(player, tab);
  },
});
