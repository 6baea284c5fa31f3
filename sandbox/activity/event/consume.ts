/*
 * Rewards the diamonds spent during an event at fixed goals. The total is not stored here but
 * asked from doneSince whenever it is needed; the activity itself keeps only which goals were
 * taken. The red dot, the list, the claim in 805 and the final settling all hand that total and
 * taken to the same goals, so they agree on what is open. Each deed of spending pushes the new
 * state.
 */
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { Amounts, noneTaken } from '../amounts';
import { doneSince } from '../theme';

/** So many diamonds are to be spent. */
const goals = new Amounts([[200, 12400], [600, 12401], [1500, 12402], [3000, 12403], [6000, 12404], [12_000, 12405]]);

/** What is spent during the event brings something at each goal. */
export const consume = new Activity({
  kind: 103, places: { feast: 2, firework: 17 }, name: '累计消费', help: 4764, image: 'event_spend', own: noneTaken,
  reds: { 35012: (player, { taken }, tab) => goals.owed(doneSince(player, tab, 'diamonds'), taken).length > 0 },
  tell(player, { taken }, tab) {
    // The rows below get the number of a goal under the name consume_no, which is also what 805
    // expects back.
    const total = doneSince(player, tab, 'diamonds');
    return { total, xfinfo: goals.rows(total, taken).map(({ no: consume_no, ...row }) => ({ consume_no, ...row })) };
  },
  // At the settling the count comes from the done that is passed in, instead of doneSince.
  owed: (_, { taken }, done) => goals.owed(done('diamonds'), taken),
});

export default handlers({
  806: consume.answer,

  805(player, { consume_no, ...question }) {
    const { tab, own } = consume.asked(player, question);
    goals.take(player, doneSince(player, tab, 'diamonds'), own.taken, consume_no);
    return consume.told(player, tab);
  },

  does: (player, deed) => void (deed === 'diamonds' && consume.push(player, 899)),
});
