import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { isFree, takeFrom } from './bag';
import { type Reward, showRewards } from './rewards';
import { spend } from './spend';

const MOST = 999;

/** Pieces that the forge may take: nobody wears them, and nobody has awakened them. */
const pieces = ({ state: { bag } }: Player, no: number) => bag.items.filter((item) => item.ItemNo === no && isFree(item) && !item.AwakeLv);

const amount = (player: Player, no: number) => pieces(player, no).reduce((sum, { Amount }) => sum + Amount, 0);

/** Makes so many of a piece, and answers them. */
function forge(player: Player, product: number, count: number): Reward {
  const [from, row] = Object.entries(tables.EquipForgeData).find(([, { ForgeItemNo }]) => ForgeItemNo === product) ?? refuse(213);
  spend(player, [{ tagtype: 'cash', count: row.ConsumeCash * count }]);
  let left = row.ConsumeCnt * count;
  for (const item of pieces(player, Number(from))) {
    const less = Math.min(left, item.Amount);
    if (less) takeFrom(player, item, less);
    left -= less;
  }
  if (left) refuse(211);
  return { tagtype: 'item', no: product, count };
}

/** What all pieces of a kind would become, as long as the gold lasts. */
function plan(player: Player, kind: number) {
  let cash = numberOf(player, 'Cash');
  return Object.entries(tables.EquipForgeData).flatMap(([no, { ForgeItemNo, ConsumeCnt, ConsumeCash }]) => {
    if (tables.ItemData[ForgeItemNo]!.SubKind !== kind) return [];
    const count = Math.min(Math.floor(amount(player, Number(no)) / ConsumeCnt), Math.floor(cash / ConsumeCash));
    cash -= count * ConsumeCash;
    return count ? { itemno: ForgeItemNo, forge_cnt: count, cash: count * ConsumeCash } : [];
  });
}

export default handlers({
  521: (player, { itemno, forge_cnt }) => {
    if (!(forge_cnt > 0 && forge_cnt <= MOST)) refuse(213);
    showRewards(player, [forge(player, itemno, forge_cnt)]);
    return { itemno };
  },

  522: (player, { sub_kind }) => {
    const finfo = plan(player, sub_kind);
    return { finfo, consume_cash: finfo.reduce((sum, { cash }) => sum + cash, 0), is_awake: 0 };
  },

  520: (player, { sub_kind }) => {
    const finfo = plan(player, sub_kind);
    if (!finfo.length) refuse(211);
    // Each step takes what was there at first, not what the one before has made.
    showRewards(player, finfo.toReversed().map(({ itemno, forge_cnt }) => forge(player, itemno, forge_cnt)));
    return { finfo };
  },
});
