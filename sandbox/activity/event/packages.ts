/*
 * Sells three packs, each up to its own limit, and pays their contents on delivery. `check`
 * compares the stored count with the limit before the sale, `deliver` raises that count, and the
 * page shows it.
 */
import { drawReward, payOut } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers, type Sale, sells } from '../../rules';
import { Activity } from '../Activity';
import type { Bought } from '../goods';

/** By their rows in `PayData`. */
const packs: Readonly<Record<number, { title: string; limit: number; reward: number }>> = {
  3176: { title: '启程行囊', limit: 1, reward: 12440 },
  3177: { title: '远航行囊', limit: 2, reward: 12441 },
  3178: { title: '凯旋行囊', limit: 1, reward: 12442 },
};

export const packages = new Activity({
  kind: 140, places: { feast: 13 }, name: '庆典行囊', help: 4783, image: 'event_bundles', own: () => ({ bought: {} as Bought }),
  tell: (_, { bought }) => ({
    list: Object.entries(packs).map(([id, { title, limit, reward }]) => (
      { chongzhi_id: Number(id), title, limit, buy_cnt: bought[Number(id)] ?? 0, rinfo: drawReward(reward) })),
  }),
});

function ownOf(player: Player) {
  const [tab] = packages.tabs(player);
  return tab && packages.ownOf(player, tab);
}

function saleOf(id: number): Sale {
  return {
    check(player) {
      const { bought } = ownOf(player) ?? refuse(8150);
      // A pack that was never bought has no count and stands at 0. Pack 3177 has a limit of 2, so
      // counts 0 and 1 pass and 2 is refused.
      if ((bought[id] ?? 0) >= packs[id]!.limit) refuse(5202);
    },
    deliver(player) {
      const { bought } = ownOf(player) ?? {};
      // Without a running event there is no record to count in, but the contents are paid all the
      // same.
      if (bought) bought[id] = (bought[id] ?? 0) + 1;
      payOut(player, drawReward(packs[id]!.reward));
    },
  };
}

export const goods = sells(Object.fromEntries(Object.keys(packs).map((id) => [id, saleOf(Number(id))])));

export default handlers({ 1523: packages.answer });
