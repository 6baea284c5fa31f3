/*
 * Offers packs for one hero that the player picks himself, in tiers that open as the hero reaches
 * their star rank. Each tier has a free reward, taken once, and a pack with a purchase limit. The
 * offer is stored under a name made from the activity type; it holds the chosen hero, the free
 * tiers taken and the purchases. Entry, growth and each minute settle and open offers, and every
 * change ends in tell, which updates the client and the red tip.
 */
import type { sent } from '../../build/types/messages';
import { drawReward, payOut, showRewards } from '../bag/rewards';
import { tables } from '../data';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers, sells } from '../rules';
import { hasFunction, type Offer, offer, running, settle, tellNews } from './offers';

const HOURS = 14 * 24;
const PAUSE = 14 * 24;
const RED = 21501;
/** The functions of the activities, and the one group of tiers that each has. */
const FUNCTIONS: Readonly<Record<number, number>> = { 1: 1215 };
const GROUP = 1;

const nameOf = (type: number) => `hero ${type}`;
const tiersOf = (type: number) => tables.CustomHeroGiftRaresCnf[type]?.[GROUP] ?? {};

/** How far the chosen hero has come. */
const rareOf = ({ state }: Player, { hero }: Offer) =>
  Math.max(0, ...state.heroes.list.filter(({ HeroNo }) => HeroNo === hero).map(({ Rare }) => Rare));

/**
 * The tier is stored once per purchase, so paid holding 5, 5 and 6 means two purchases of tier 5
 * and one of tier 6.
 */
const bought = ({ paid }: Offer, rare: number) => paid.filter((one) => one === rare).length;

function toldOf(player: Player, aType: number): sent.limitgifts.HeroGifts[] {
  const found = running(player, nameOf(aType));
  if (!found) return [];
  const heroRare = rareOf(player, found);
  // In freeTake 2 means taken, 1 ready and 0 not reached. A hero at rank 5 with tier 4 taken gives
  // 2, 1 and 0 for the tiers 4, 5 and 6.
  const gifts = Object.keys(tiersOf(aType)).map(Number).map((rare) => ({
    rare, freeTake: found.taken.includes(rare) ? 2 : heroRare >= rare ? 1 : 0, buyCount: bought(found, rare),
  }));
  return [{ aType, endTime: found.end, ...(found.hero && { heroNo: found.hero, heroRare }), gifts }];
}

function tell(player: Player) {
  const acts = Object.keys(FUNCTIONS).flatMap((type) => toldOf(player, Number(type)));
  const waits = acts.some(({ gifts }) => gifts?.some(({ freeTake }) => freeTake === 1));
  tellNews(player, 4347, { acts });
  showRedTip(player, RED, waits);
}

function look(player: Player) {
  for (const [key, func] of Object.entries(FUNCTIONS)) {
    const type = Number(key);
    // The callback works out what the last offer still owes: the free rewards of tiers that were
    // reached and not taken. It uses the hero's rank at the time it runs.
    settle(player, nameOf(type), '自选英雄', (last) => Object.entries(tiersOf(type)).flatMap(([rare, { FreeRewardNo }]) =>
      (Number(rare) <= rareOf(player, last) && !last.taken.includes(Number(rare)) ? drawReward(FreeRewardNo) : [])));
    if (hasFunction(player, func)) offer(player, nameOf(type), HOURS, PAUSE);
  }
  tell(player);
}

/** The offer, where the chosen hero has reached that star rank. */
function reached(player: Player, type: number, rare: number): Offer {
  const found = running(player, nameOf(type)) ?? refuse(8150);
  if (!found.hero) refuse(8155);
  if (rareOf(player, found) < rare) refuse(8153);
  return found;
}

const tiers = () =>
  Object.keys(FUNCTIONS).map(Number).flatMap((type) =>
    Object.entries(tiersOf(type)).map(([rare, row]) => ({ type, rare: Number(rare), row })),
  );

export const goods = sells(Object.fromEntries(tiers().map(({ type, rare, row }) => [row.ChongzhiId, {
  check(player: Player) {
    if (bought(reached(player, type, rare), rare) >= row.BuyCount) refuse(202);
  },
  deliver(player: Player) {
    // Reads the stored offer without asking whether it still runs. If there is none, or its hero
    // has no row, the tier's own reward is still paid and only the hero's items are left out.
    const found = player.state.offers?.[nameOf(type)], own = tables.CustomHeroGiftHerosCnf[type]![found?.hero ?? 0];
    found?.paid.push(rare);
    const things = own ? [[own.PackItemNo, row.PackItemAmount], [own.PieceItemNo, row.PieceItemAmount]] as const : [];
    payOut(player, [
      ...drawReward(row.CustomRewardNo), ...things.filter(([, count]) => count).map(([no, count]) => ({ tagtype: 'item', no, count })),
    ]);
    tell(player);
  },
}])));

export default handlers({
  enters: look,
  everyMinute: look,
  grows: look,

  4345: (player, { type, heroNo }) => {
    const found = running(player, nameOf(type)) ?? refuse(8150);
    // The choice is final for this offer, since the tiers are measured by that hero's rank.
    if (found.hero) refuse(8154);
    if (!tables.CustomHeroGiftHerosCnf[type]?.[heroNo]) refuse(221);
    found.hero = heroNo;
    tell(player);
    return {};
  },

  4346: (player, { type, rare }) => {
    const row = tiersOf(type)[rare] ?? refuse(8153), { taken } = reached(player, type, rare);
    if (taken.includes(rare)) refuse(8152);
    taken.push(rare);
    showRewards(player, drawReward(row.FreeRewardNo));
    tell(player);
    return {};
  },
});
