/*
 * Rewards what a player pays during the event, in two activities with separate goals and separate
 * lists of what was taken. Both read the same payment count and turn it into diamonds, so one
 * payment moves both forward. `Amounts` holds the goals and serves the page, the claims and the
 * final payout.
 */
import type { Player } from '../../Player';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { Amounts, noneTaken } from '../amounts';
import { doneSince, type TabRow } from '../theme';

const DIAMONDS_PER_YUAN = 10;

/** So many diamonds are to be bought. */
const goals = new Amounts([
  [60, 12000], [300, 12001], [680, 12002], [1280, 12003], [1980, 12004], [3280, 12005], [6480, 12006], [10_000, 12007],
]);
/** A part of them comes back. */
const rebates = new Amounts([[300, 12410], [1000, 12411], [3000, 12412], [6000, 12413], [10_000, 12414]]);

/**
 * A count of 30 makes 300 diamonds, which reaches the goals at 60 and 300 and the first rebate.
 */
const totalOf = (player: Player, tab: TabRow) => doneSince(player, tab, 'pay') * DIAMONDS_PER_YUAN;

/**
 * Renames `no` to `accu_no`, the field by which 804 and 1211 name the row to be taken.
 */
const rowsOf = (own: Amounts, total: number, taken: readonly number[]) =>
  own.rows(total, taken).map(({ no: accu_no, ...row }) => ({ accu_no, ...row }));

/** What is paid during the event brings something at each goal. */
export const recharge = new Activity({
  kind: 102, places: { feast: 1, firework: 16, lantern: 1 }, name: '累计充值', help: 4763, image: 'event_recharge', own: noneTaken,
  reds: { 35001: (player, { taken }, tab) => goals.owed(totalOf(player, tab), taken).length > 0 },
  tell(player, { taken }, tab) {
    const total = totalOf(player, tab);
    return { total, lcinfo: rowsOf(goals, total, taken) };
  },
  // Gets its counts through `done` instead of a tab, so the total is worked out here and not by
  // `totalOf`.
  owed: (_, { taken }, done) => goals.owed(done('pay') * DIAMONDS_PER_YUAN, taken),
});

export const rebate = new Activity({
  kind: 124, places: { feast: 12 }, name: '充值返利', help: 4776, image: 'event_rebate', own: noneTaken,
  reds: { 35011: (player, { taken }, tab) => rebates.owed(totalOf(player, tab), taken).length > 0 },
  tell(player, { taken }, tab) {
    const total = totalOf(player, tab);
    return { total, list: rowsOf(rebates, total, taken) };
  },
  owed: (_, { taken }, done) => rebates.owed(done('pay') * DIAMONDS_PER_YUAN, taken),
});

export default handlers({
  803: recharge.answer,

  804(player, { accu_no, ...question }) {
    const { tab, own } = recharge.asked(player, question);
    // The total is counted anew for the claim; the client only names the row.
    goals.take(player, totalOf(player, tab), own.taken, accu_no);
    return recharge.told(player, tab);
  },

  1210: rebate.answer,

  1211(player, { accu_no, ...question }) {
    const { tab, own } = rebate.asked(player, question);
    rebates.take(player, totalOf(player, tab), own.taken, accu_no);
    return rebate.told(player, tab);
  },

  paid(player) {
    recharge.push(player, 898);
    rebate.light(player);
  },
});
