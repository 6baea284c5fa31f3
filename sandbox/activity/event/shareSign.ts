/*
 * Joins two things under one event: seven signed days, whose rules lie in the shared SignedDays
 * object, and a daily reward for sharing, which is kept here. Sharing stores the day of the event
 * and taking the reward stores it again in a second field, so both lapse by themselves when the
 * day changes. On entering, the player is sent the whole state and a mark that says whether the
 * window should open.
 */
import { drawReward, type Reward, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { neverSigned, SignedDays, type Signed } from '../SignedDays';
import { eventOfTab, type TabRow } from '../theme';

interface Own extends Signed {
  /** The days on which he has shared it, and taken what that brings. */
  shared: number;
  thanked: number;
  /** The day on which it has shown itself. */
  shown: number;
}

const PRICE = 15;
const SHARED = 13425;
const days = new SignedDays([13418, 13419, 13420, 13421, 13422, 13423, 13424], { tagtype: 'realyuanbao', count: PRICE } satisfies Reward);
const State = { TAKEN: 1, OPEN: 2, READY: 3 } as const;

/**
 * The order matters, for after the reward is taken both fields hold today. On day 4, shared 4 and
 * thanked 3 is READY, 4 and 4 is TAKEN, and on day 5 the same values are OPEN again.
 */
const stateOf = (player: Player, { shared, thanked }: Own, tab: TabRow) => {
  const { day: today } = eventOfTab(player, tab);
  return thanked === today ? State.TAKEN : shared === today ? State.READY : State.OPEN;
};
const listOf = (player: Player, own: Own, tab: TabRow) =>
  days.list(player, own, tab).map((day) => ({ ...day, dinfo: days.rewardOf(day.day_no) }));

/** Seven days that are signed; who tells others of it gets something more. */
export const shareSign = new Activity({
  kind: 180, places: { firework: 13 }, name: '同乐签到', help: 4798, image: 'event_share', popUp: 'YearSignShareView',
  own: (): Own => ({ ...neverSigned(), shared: 0, thanked: 0, shown: 0 }),
  reds: { 35065: (player, own, tab) => days.isReady(player, own, tab) || stateOf(player, own, tab) === State.READY },
  tell: (player, own, tab) => ({
    signList: listOf(player, own, tab), need_yuanbao: PRICE, share_state: stateOf(player, own, tab), share_reward: drawReward(SHARED),
  }),
  owed: (_, own) => days.owed(own),
});

export default handlers({
  /** It shows itself on each day on which something waits. */
  enters(player) {
    const [tab] = shareSign.tabs(player);
    if (!tab) return;
    const own = shareSign.ownOf(player, tab), { day: today } = eventOfTab(player, tab);
    // Must be worked out before shown is set, or it would be false each time. Only a day that can
    // be signed opens the window; a waiting share reward does not.
    const isNew = own.shown !== today && days.isReady(player, own, tab);
    if (isNew) own.shown = today;
    player.push(2558, { ...shareSign.told(player, tab), show_box: Number(isNew) });
  },

  2561: shareSign.answer,

  2557(player, { day_no, ...question }) {
    const { tab, own } = shareSign.asked(player, question);
    days.makeUp(player, own, tab, day_no);
    return { signList: listOf(player, own, tab) };
  },

  2560(player, { day_no, ...question }) {
    const { tab, own } = shareSign.asked(player, question);
    days.take(player, own, tab, day_no);
    shareSign.light(player);
    return { signList: listOf(player, own, tab) };
  },

  2559(player, question) {
    const { tab, own } = shareSign.asked(player, question);
    // Sharing twice on one day stores the same day, and a reward already taken stays taken because
    // stateOf looks at thanked first.
    own.shared = eventOfTab(player, tab).day;
    shareSign.light(player);
    return { share_state: stateOf(player, own, tab) };
  },

  2562(player, question) {
    const { tab, own } = shareSign.asked(player, question);
    if (stateOf(player, own, tab) !== State.READY) refuse(5200);
    // READY means that shared is today, so this marks today as thanked and a second request is
    // refused.
    own.thanked = own.shared;
    showRewards(player, drawReward(SHARED));
    shareSign.light(player);
    return { share_state: stateOf(player, own, tab) };
  },
});
