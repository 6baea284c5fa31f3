/*
 * Sells two tiers, each of which brings a reward on seven fixed days of the event. A payment
 * passes through `goods`: `check` turns away a tier that is already held, and `deliver` notes it
 * during the event, after which 1647 hands out the days one by one. The page, the red marks and
 * the claims all go by `stateOf`, so they agree on what can be taken.
 */
import { drawReward, payOut, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers, sells } from '../../rules';
import { Activity } from '../Activity';
import { eventOfTab, type TabRow } from '../theme';

interface Own {
  /** By their rows in `PayData`: the tiers that were bought, and the days that were taken. */
  bought: number[];
  /**
   * Keyed by the tier's `pay`; a tier has no list here until its first day is claimed.
   */
  taken: Record<number, number[]>;
}

/** On these days of the event each of them brings something, from that row of `RewardData` on. */
const days = [1, 3, 5, 7, 9, 11, 13];
const GREAT = [7, 13];
const tiers = [{ pay: 3194, first: 12550, desc: '每隔一天，便有一份新春回礼' }, { pay: 3195, first: 12560, desc: '回礼更厚，传说相随' }];
const RED = 26701;

const State = { TAKEN: 0, WAITS: 1, READY: 2 } as const;
type Tier = (typeof tiers)[number];

/**
 * Tier 3194 on day 5 draws row 12550 + 2 = 12552. A day outside `days` has index -1 and would draw
 * the row before the tier's first, so 1647 tests the day beforehand.
 */
const rewardOf = ({ first }: Tier, day: number) => drawReward(first + days.indexOf(day));
const isTaken = ({ taken }: Own, { pay }: Tier, day: number) => !!taken[pay]?.includes(day);
/**
 * Missed days stay READY: on day 6 of the event, days 1, 3 and 5 can be claimed while 7 waits.
 * Whether the tier was bought is not asked here; `waits` and 1647 test that themselves.
 */
const stateOf = (player: Player, own: Own, tab: TabRow, tier: Tier, day: number) =>
  isTaken(own, tier, day) ? State.TAKEN : day <= eventOfTab(player, tab).day ? State.READY : State.WAITS;

const waits = (place: number) => (player: Player, own: Own, tab: TabRow) => {
  const tier = tiers[place]!;
  return own.bought.includes(tier.pay) && days.some((day) => stateOf(player, own, tab, tier, day) === State.READY);
};

/** Two tiers that bring something on every other day. */
export const newYear = new Activity({
  kind: 153, places: { stars: 6 }, name: '新春投资', help: 4791, image: 'event_spring', own: (): Own => ({ bought: [], taken: {} }),
  reds: { [RED]: waits(0), [RED + 1]: waits(1) },
  tell: (player, own, tab) => ({
    all_iinfo: tiers.map((tier) => ({
      chong_zhi_id: tier.pay, is_buy: Number(own.bought.includes(tier.pay)), desc: tier.desc,
      iinfo: days.map((no) => (
        { no, status: stateOf(player, own, tab, tier, no), bg: Number(GREAT.includes(no)), rinfo: rewardOf(tier, no) })),
    })),
  }),
  /** Who has paid gets all of it, whenever he comes. */
  owed: (_, own) => tiers.filter(({ pay }) => own.bought.includes(pay))
    .flatMap((tier) => days.filter((day) => !isTaken(own, tier, day)).flatMap((day) => rewardOf(tier, day))),
});

function ownOf(player: Player) {
  const [tab] = newYear.tabs(player);
  return tab && newYear.ownOf(player, tab);
}

export const goods = sells(Object.fromEntries(tiers.map((tier) => [tier.pay, {
  check(player: Player) {
    if ((ownOf(player) ?? refuse(8150)).bought.includes(tier.pay)) refuse(5202);
  },
  // A tier that can no longer be noted, or is noted already, pays all seven days at once, so the
  // payment still brings its full worth.
  deliver(player: Player) {
    const own = ownOf(player);
    // The event has ended since he paid.
    if (!own || own.bought.includes(tier.pay)) return payOut(player, days.flatMap((day) => rewardOf(tier, day)));
    own.bought.push(tier.pay);
    newYear.push(player, 1649);
  },
}])));

export default handlers({
  1648: newYear.answer,

  1647(player, { no, chong_zhi_id, ...question }) {
    const { tab, own } = newYear.asked(player, question), tier = tiers.find(({ pay }) => pay === chong_zhi_id) ?? refuse(5200);
    if (!own.bought.includes(tier.pay) || !days.includes(no) || stateOf(player, own, tab, tier, no) !== State.READY) refuse(5200);
    (own.taken[tier.pay] ??= []).push(no);
    showRewards(player, rewardOf(tier, no));
    return newYear.told(player, tab);
  },
});
