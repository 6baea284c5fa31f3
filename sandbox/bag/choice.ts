import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { take } from './bag';
import { handOver, type Reward } from './rewards';

const MOST = 9999;

/** What the gift gives for one of the player's wishes; how much of it only the tables say. */
function wish(gift: number, { tagtype, no, cnt }: { tagtype: string; no?: number; cnt: number }): Reward {
  const things = (tables.RewardData[gift] ?? []).flat();
  const thing = things.find(({ RewardTag = 'item', ItemNo }) => RewardTag === tagtype && (!ItemNo || ItemNo === no)) ?? refuse(213);
  if (!(cnt > 0 && cnt <= MOST)) refuse(213);
  const { ItemNo, AmountMin } = thing;
  const rare = tagtype === 'hero' ? { rare: tables.HeroData[ItemNo!]!.Rare } : {};
  return { tagtype, count: AmountMin * cnt, ...(ItemNo && { no: ItemNo }), ...rare };
}

export default handlers({
  /** Opens gifts of which the player chooses what is inside. */
  632: (player: Player, { item_no, citem = [] }) => {
    const { ChoseAward, ChoseCost = 1, RewardNo = 0 } = tables.ItemData[item_no]?.RelaKey ?? {};
    if (!ChoseAward || !citem.length) refuse(213);
    const rewards = citem.map((one) => wish(RewardNo, one));
    take(player, item_no, ChoseCost * citem.reduce((sum, { cnt }) => sum + cnt, 0));
    return { rinfo: handOver(player, rewards) };
  },
});
