/*
 * Adds up what a player pays while the calendar is open and gives him one reward per round once
 * the sum reaches `Rmb` in `GiftBagBase`. The handlers get at the saved record through `ownOf`,
 * which first moves it on to the present round. Payments and the minute tick push the news, while
 * 4315 and 4316 answer the client's own requests.
 */
import type { sent } from '../../build/types/messages';
import { Calendar } from '../activity/calendar';
import { drawReward, showRewards } from '../bag/rewards';
import { tables } from '../data';
import { setRedTip, showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice, type State } from '../slice';
import { sendLetter } from '../social/mail';

declare module '../slice' {
  interface State {
    /** Of the round that the player has last paid in. */
    bigPay: { round: number; paid: number; isTaken: boolean; isTold: boolean };
  }
}

export const bigPay = slice('bigPay', () => ({ round: -1, paid: 0, isTaken: false, isTold: false }));

/** Who pays enough in the second week of each month gets a hero. */
export const bigPayDays = new Calendar('bigPay', { open: 7, closed: 21 }, 8);
const RED = 802;
const READY = 1;
const TAKEN = 2;

/**
 * `isTaken` is asked first, because `paid` keeps its sum after the claim and would otherwise show
 * the reward as ready again.
 */
const stateOf = ({ paid, isTaken }: State['bigPay']) => (isTaken ? TAKEN : paid >= tables.GiftBagBase.Rmb ? READY : 0);

/** What the player has done in this round. A reward that was left there comes by mail when the next one begins. */
function ownOf(player: Player) {
  const { bigPay } = player.state, { round } = bigPayDays.at(player.world);
  if (bigPay.round === round) return bigPay;
  // Has to come before the reset below, which wipes the sum and the mark it reads. Afterwards the
  // rounds match, so the letter goes out once.
  if (stateOf(bigPay) === READY) {
    sendLetter(player, '充值豪礼', '上次活动的奖励还没有领取，现为您送上。', drawReward(tables.GiftBagBase.RewardNo));
  }
  return Object.assign(bigPay, { round, paid: 0, isTaken: false, isTold: false });
}

function told(player: Player): sent.bigpay.S2c_Big_Pay {
  const { name, end } = bigPayDays.at(player.world), own = ownOf(player);
  return { end_time: name === 'open' ? end : 0, chongzhi_rmb: own.paid, state: stateOf(own), is_new: own.isTold ? 0 : 1 };
}

/**
 * The `end_time` last sent to a player. It changes when the days open or close, and the minute
 * tick then pushes the news anew.
 */
const known = new WeakMap<Player, number>();

function tell(player: Player) {
  const news = told(player), isRed = news.state === READY;
  known.set(player, news.end_time);
  player.push(4317, news);
  showRedTip(player, RED, isRed);
}

export default handlers({
  paid(player, yuan) {
    // Payments outside the open days don't count towards the reward.
    if (bigPayDays.at(player.world).name !== 'open') return;
    ownOf(player).paid += yuan;
    tell(player);
  },

  everyMinute(player) {
    if (known.has(player) && known.get(player) !== told(player).end_time) tell(player);
  },

  4315: (player, { is_seen }) => {
    if (is_seen) ownOf(player).isTold = true;
    const answer = told(player);
    known.set(player, answer.end_time);
    return answer;
  },

  4316: (player) => {
    const own = ownOf(player);
    if (stateOf(own) !== READY) refuse(8054);
    own.isTaken = true;
    showRewards(player, drawReward(tables.GiftBagBase.RewardNo));
    setRedTip(player, RED, false);
    return told(player);
  },
});
