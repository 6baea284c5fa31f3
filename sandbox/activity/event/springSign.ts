/*
 * Connects an event of eight signed days to SignedDays, which holds the rules for listing, taking,
 * making up and owing days; here are only the rewards, the price and the shape of the answers.
 * Both changing requests answer with the fresh list.
 */
import type { Reward } from '../../bag/rewards';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { neverSigned, SignedDays } from '../SignedDays';

/**
 * The same object is given to SignedDays and told to the client, so the price shown and the price
 * handed to the rules cannot differ.
 */
const MAKE_UP: Reward = { tagtype: 'realyuanbao', count: 15 };
const rewards = [13410, 13411, 13412, 13413, 13414, 13415, 13416, 13417];
const days = new SignedDays(rewards, MAKE_UP);

/** The first days of the event, one by one. */
export const springSign = new Activity({
  kind: 155, places: { firework: 2 }, name: '春日签到', help: 4793, image: 'event_blossom', own: neverSigned,
  reds: { 35063: (player, own, tab) => days.isReady(player, own, tab) },
  tell: (player, own, tab) => ({
    signList: days.list(player, own, tab), rinfo: rewards.map((_, i) => ({ dinfo: days.rewardOf(i + 1) })), cinfo: [MAKE_UP],
  }),
  owed: (_, own) => days.owed(own),
});

export default handlers({
  1671: springSign.answer,

  1672(player, { day_no, ...question }) {
    const { tab, own } = springSign.asked(player, question);
    days.makeUp(player, own, tab, day_no);
    return { signList: days.list(player, own, tab) };
  },

  1673(player, { day_no, ...question }) {
    const { tab, own } = springSign.asked(player, question);
    days.take(player, own, tab, day_no);
    springSign.light(player);
    return { signList: days.list(player, own, tab) };
  },
});
