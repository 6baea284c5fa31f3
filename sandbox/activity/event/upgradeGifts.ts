/*
 * Sells packs for diamonds, each up to its own limit. The id of a pack is its place in the list,
 * from 1 on, and purchases are counted under it, so the order of the list is part of what players
 * have stored.
 */
import { drawReward, giveRewards } from '../../bag/rewards';
import { refuse } from '../../Refusal';
import { pay } from '../../role/role';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import type { Bought } from '../goods';

const packs = [
  { title: '修为补给', needyb: 80, oriyb: 100, limit: 5, reward: 12050 }, { title: '突破补给', needyb: 100, oriyb: 150, limit: 5, reward: 12051 },
  { title: '锻造补给', needyb: 150, oriyb: 220, limit: 3, reward: 12052 }, { title: '贤者之约', needyb: 480, oriyb: 700, limit: 2, reward: 12053 },
  { title: '传说之约', needyb: 900, oriyb: 1400, limit: 1, reward: 12054 },
];

/** Packs for diamonds. */
export const upgradeGifts = new Activity({
  kind: 111, places: { feast: 5 }, name: '钻石礼包', help: 4769, image: 'event_packs', own: () => ({ bought: {} as Bought }),
  // The reward number is taken out and its contents are sent instead; all other fields of a pack
  // reach the client as they are.
  tell: (_, { bought }) => ({
    uinfo: packs.map(({ reward, ...pack }, i) => ({ ...pack, id: i + 1, buy_num: bought[i + 1] ?? 0, rinfo: drawReward(reward) })),
  }),
});

export default handlers({
  934: upgradeGifts.answer,

  /** The client shows what it brings. */
  935(player, { id, ...question }) {
    const { bought } = upgradeGifts.asked(player, question).own, { needyb, limit, reward } = packs[id - 1] ?? refuse(5201);
    const had = bought[id] ?? 0;
    if (had >= limit) refuse(5202);
    // Payment comes before the count and the goods, so if it throws, neither has changed.
    pay(player, 'RealYuanBao', needyb);
    bought[id] = had + 1;
    giveRewards(player, drawReward(reward));
    return { id, buy_num: had + 1, limit };
  },
});
