import { drawReward, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { doneSince } from '../theme';

type Tab = Parameters<typeof doneSince>[1];

const DIAMONDS_PER_YUAN = 10;
const State = { OPEN: 0, READY: 1, TAKEN: 2 } as const;

/** So many diamonds are to be bought, and what that brings. */
const goals = [60, 300, 680, 1280, 1980, 3280, 6480, 10_000].map((need, i) => ({ accu_no: i + 1, need, reward: 12000 + i }));

const totalOf = (player: Player, tab: Tab) => doneSince(player, tab, 'pay') * DIAMONDS_PER_YUAN;
const rowsOf = (total: number, taken: readonly number[]) =>
  goals.map(({ accu_no, need, reward }) => {
    const get_type = taken.includes(accu_no) ? State.TAKEN : total >= need ? State.READY : State.OPEN;
    return { accu_no, need, get_type, rinfo: drawReward(reward) };
  });

/** What is paid during the event brings something at each goal. */
export const recharge = new Activity({
  kind: 102, name: '累计充值', image: 'event_recharge',
  reds: { 35001: (player, { taken }, tab) => rowsOf(totalOf(player, tab), taken).some(isReady) },
  own: () => ({ taken: [] as number[] }),
  tell(player, { taken }, tab) {
    const total = totalOf(player, tab);
    return { total, lcinfo: rowsOf(total, taken) };
  },
  owed: (_, { taken }, done) => rowsOf(done('pay') * DIAMONDS_PER_YUAN, taken).filter(isReady).flatMap(({ rinfo }) => rinfo),
});

const isReady = ({ get_type }: { get_type: number }) => get_type === State.READY;

export default handlers({
  803: recharge.answer,

  804(player, { accu_no, ...question }) {
    const { tab, own } = recharge.asked(player, question);
    const row = rowsOf(totalOf(player, tab), own.taken).find((one) => one.accu_no === accu_no);
    if (!row || !isReady(row)) refuse(5200);
    own.taken.push(accu_no);
    showRewards(player, row.rinfo);
    return recharge.told(player, tab);
  },

  paid: (player) => recharge.push(player, 898),
});
