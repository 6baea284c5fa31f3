/*
 * Opens a pack for some hours once the player has its function or a hero of the needed rank, and
 * sells it up to its limit. The offers lie in the player's state under names made from table ids,
 * with one entry in paid per purchase.
 */
import type { ActLimitGift } from '../../build/types/tables';
import type { sent } from '../../build/types/messages';
import { drawReward, payOut } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers, sells } from '../rules';
import { hasFunction, offer, running, tellNews } from './offers';

const nameOf = (pack: number) => `pack ${pack}`;

const rows = () => Object.entries(tables.ActLimitGift).map(([id, row]: [string, ActLimitGift]) => ({ ...row, id: Number(id) }));

function packsOf(player: Player): sent.limitgifts.S2c_packs {
  return {
    packs: rows().flatMap(({ id }) => {
      const found = running(player, nameOf(id));
      return found ? [{ id, end_time: found.end, buy_num: found.paid.length }] : [];
    }),
  };
}

const isSoldOut = (player: Player, id: number) =>
  (player.state.offers?.[nameOf(id)]?.paid.length ?? 0) >= tables.ActLimitGift[id]!.LimitBuyNum;

const tell = (player: Player) => tellNews(player, 4344, packsOf(player));

/** Has come what the pack waits for? */
function isDue(player: Player, { FuncNo, HeroRare }: ActLimitGift): boolean {
  // A function number decides alone; the hero rank counts only for rows without one.
  if (FuncNo) return hasFunction(player, FuncNo);
  return !!HeroRare && player.state.heroes.list.some(({ Rare }) => Rare >= HeroRare);
}

function look(player: Player) {
  for (const row of rows()) {
    // Any stored offer blocks a new one, even if it no longer runs.
    if (!player.state.offers?.[nameOf(row.id)] && isDue(player, row)) offer(player, nameOf(row.id), row.Hours);
  }
  tell(player);
}

export const goods = sells(Object.fromEntries(rows().map(({ id, ChongZhiID, LimitBuyNum, RewardNo, AfterBuyAll }) => [ChongZhiID, {
  check(player: Player) {
    const { paid } = running(player, nameOf(id)) ?? refuse(8150);
    if (paid.length >= LimitBuyNum) refuse(202);
    // AfterBuyAll is the id of another pack that must be sold out first. Its stored purchases
    // count, whether or not that offer still runs.
    if (AfterBuyAll && !isSoldOut(player, AfterBuyAll)) refuse(8150);
  },
  deliver(player: Player) {
    player.state.offers?.[nameOf(id)]?.paid.push(id);
    payOut(player, drawReward(RewardNo));
    tell(player);
  },
}])));

export default handlers({
  enters: look,
  everyMinute: look,
  grows: look,

  4343: packsOf,
});
