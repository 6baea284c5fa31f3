/*
 * Runs an event of seven visits: each visit opens one gift, and seven taken gifts open the great
 * one. The visit is counted by daysOf from the sign-in event as a side effect, so telling the
 * state, working out the red dot or taking a gift can each count today. The handlers check what is
 * ready, record the taking in the player's own state and only then pay.
 */
import { drawReward, handOver, showRewards } from '../../bag/rewards';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { daysOf, type SignedDays } from './sign';

interface Own extends SignedDays {
  hasGreat: boolean;
}

const DAYS = 7;
const GREAT = 13347;
const State = { OPEN: 0, READY: 1, TAKEN: 2 } as const;
const all = Array.from({ length: DAYS }, (_, i) => i + 1);
const rewardOf = (day: number) => drawReward(13339 + day);

const ready = (days: number, { taken }: Own) => all.filter((day) => day <= days && !taken.includes(day));
/**
 * hasGreat is asked first, since taken still holds seven days afterwards.
 */
const greatOf = ({ taken, hasGreat }: Own) => (hasGreat ? State.TAKEN : taken.length >= DAYS ? State.READY : State.OPEN);
/**
 * The rich account starts with 6 visits and days 1 to 5 taken; its next new day makes 7, so gifts
 * 6 and 7 are both ready.
 */
const begin = (own: Partial<Own> = {}): Own => ({ days: 0, last: 0, taken: [], hasGreat: false, ...own });

/** A gift for each of seven days on which the player comes, and a great one for who has them all. */
export const sevenGift = new Activity({
  kind: 144, places: { firework: 12 },
  name: '七日贺礼', help: 4785, own: begin, accounts: { rich: () => begin({ days: 6, taken: [1, 2, 3, 4, 5] }) },
  reds: { 35144: (player, own) => ready(daysOf(player, own), own).length > 0 || greatOf(own) === State.READY },
  tell: (player, own) => ({
    login_day: daysOf(player, own), sign_list: own.taken, dinfo: all.map((day_no) => ({ day_no, rinfo: rewardOf(day_no) })),
    big_state: greatOf(own), big_rinfo: drawReward(GREAT),
  }),
  owed(_, own) {
    // Reads own.days as it stands, so no visit is counted here. With 7 visits and days 1 to 5
    // taken, 5 + 2 reaches 7 and the great gift is added; with 6 visits it is not.
    const days = ready(own.days, own), hasAll = own.taken.length + days.length >= DAYS && !own.hasGreat;
    return [...days.flatMap(rewardOf), ...(hasAll ? drawReward(GREAT) : [])];
  },
});

export default handlers({
  1579: sevenGift.answer,

  /** The client shows what it brings. */
  1578(player, { day_no, ...question }) {
    const { own } = sevenGift.asked(player, question);
    if (!ready(daysOf(player, own), own).includes(day_no)) refuse(5200);
    own.taken.push(day_no);
    const rinfo = handOver(player, rewardOf(day_no));
    sevenGift.light(player);
    return { day_no, rinfo };
  },

  1791(player, question) {
    const { tab, own } = sevenGift.asked(player, question);
    if (greatOf(own) !== State.READY) refuse(5200);
    own.hasGreat = true;
    showRewards(player, drawReward(GREAT));
    return sevenGift.told(player, tab);
  },
});
