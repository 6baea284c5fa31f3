/*
 * Handles all that is picked up, used or bought during a run. A request to use something goes one
 * of two ways: with a position it is a drop on the board, handled by useDrop, and without one it
 * is an owned item, handled by useOwn. Shop rows and traders' rows live in the state and carry
 * their own sold mark, so both are bought through the same handler. Each path starts with running,
 * so nothing here works outside a run.
 */
import type { sent } from '../../../build/types/messages';
import { random } from '../../../src/engine/core/random';
import { giveAgain } from '../../activity/doubleDays';
import { drawReward, giveRewards, handOver, type Reward, showRewards } from '../../bag/rewards';
import { spend } from '../../bag/spend';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { cure, fallen, heroAt, running } from './board';
import { BOSS, keep, take, Type } from './drops';

type Drop = sent.dungeon.Drop;
type ShopRow = sent.dungeon.ShopRow;

const Price = { CASH: 1, DIAMONDS: 2 } as const;
const moneys: Readonly<Record<number, string>> = { [Price.CASH]: 'cash', [Price.DIAMONDS]: 'realyuanbao' };
/**
 * The mark in `stat` of a sold row; a row can be bought once.
 */
const BOUGHT = 1;

// What is sold

const row = (itemId: number, itemNo: number, count: number, priceType: number, price: number, discount = 100): ShopRow => {
  // The price in the row is what is paid, with the discount already taken off: 100 at 80 becomes
  // 80.
  return { itemId, itemNo, count, priceType, price: Math.round((price * discount) / 100), discount };
};

/**
 * The last price grows with the floor on which the shop is first opened: 30,000 on floor 3.
 */
const shopOf = (floor: number): ShopRow[] => [
  row(1, 10008, 20, Price.CASH, 20_000), row(2, 10009, 5, Price.DIAMONDS, 100, 80), row(3, 10006, 10, Price.CASH, 50_000),
  row(4, 30022, 1, Price.DIAMONDS, 200, 70), row(5, 10001, 1, Price.DIAMONDS, 120), row(6, 10019, 2, Price.CASH, 10_000 * floor),
];

/** A trader's rows have ids of their own. */
const traderAt = (floor: number, pos: number): ShopRow[] => {
  // Floor 3, tile 14 gives 3140 to 3142. Ten ids for each tile keep traders apart, and the
  // smallest possible id is far above the shop's 1 to 6.
  const id = 1000 * floor + 10 * pos;
  return [
    row(id, 10008, 10, Price.CASH, 8000, 80), row(id + 1, 10004, 3, Price.DIAMONDS, 30, 50), row(id + 2, 30012, 1, Price.DIAMONDS, 80),
  ];
};

/**
 * An unknown kind of money is refused before anything is spent.
 */
const pay = (player: Player, priceType: number, count: number) => spend(player, [{ tagtype: moneys[priceType] ?? refuse(213), count }]);

// What is used

type Used = Omit<sent.dungeon.S2c_use_item, 'itemNo'>;
type Use = sent.dungeon.C2s_use_item;

/** The stake is gone; what the outcome leaves of it comes back. */
function guess(player: Player, { guess: hand = 0, cash = 0, diamond = 0 }: Use): Used {
  const { GuessCash, GuessDiamond, GuessOdds } = tables.DungeonCnf;
  // Both sides are equal when cash and diamonds are both given or both absent, so exactly one
  // stake must be named.
  if (![1, 2, 3].includes(hand) || !cash === !diamond) refuse(9006);
  // The request names a stake by its place in the table, counted from 1, and not by its amount.
  const stake = (cash ? GuessCash[cash - 1] : GuessDiamond[diamond - 1]) ?? refuse(9006), tagtype = cash ? 'cash' : 'realyuanbao';
  spend(player, [{ tagtype, count: stake }]);
  const betRet = random.whole(1, 3), odds = GuessOdds[betRet - 1]!;
  // Odds are percent of the stake, rounded up: 15 at 150 gives 15 + ceil(7.5) = 23, and 100 at 50
  // gives 50 back. Odds of 0 give nothing.
  if (odds) giveRewards(player, [{ tagtype, count: stake + Math.ceil((stake * (odds - 100)) / 100) }]);
  return { betRet };
}

function lottery(player: Player): Used {
  const { Wheel } = tables.DungeonCnf, wheel = random.whole(1, Wheel.length);
  // Only the first reward of the draw is paid, so each entry of the wheel must yield at least one.
  const [first] = drawReward(Wheel[wheel - 1]!) as [Reward];
  return { wheel, rinfo: handOver(player, [first]) };
}

/** The spring is for the one who needs it most. */
function spring(player: Player, percent: number): Used {
  // Heroes who are down are left out, as are those who are whole.
  const wounded = running(player).party.flatMap((id) => heroAt(player, id) ?? []).filter(({ hp, maxHp }) => hp > 0 && hp < maxHp);
  // Compares shares and not points: 200 of 1000 is worse than 30 of 100.
  const [worst] = wounded.sort((a, b) => a.hp / a.maxHp - b.hp / b.maxHp);
  return { hero: cure(player, (worst ?? refuse(3407)).heroId, percent) };
}

function useDrop(player: Player, drop: Drop, use: Use): Used {
  const dungeon = running(player), { ItemType, ItemClientExtra: [percent = 0] = [] } = tables.DungeonItemCnf[drop.itemNo]!;
  if (ItemType === Type.TRADER) {
    // The rows are made once and kept on the drop, so what was sold stays sold when the trader is
    // opened again. The trader itself is not used up.
    drop.shopItems ??= traderAt(dungeon.floor, drop.pos);
    return { shopItems: drop.shopItems };
  }
  // Functions, so that only the chosen way runs and spends or pays anything.
  const ways: Readonly<Record<number, () => Used>> = {
    [Type.SPRING]: () => spring(player, percent), [Type.GUESS]: () => guess(player, use), [Type.LOTTERY]: () => lottery(player),
  };
  const used = (ways[ItemType] ?? refuse(9006))();
  // Removed only after the use went through: a spring that finds nobody wounded is refused and
  // stays on the board.
  dungeon.drops = dungeon.drops.filter((one) => one !== drop);
  return used;
}

function useOwn(player: Player, { itemNo, heroId = 0, monster = 0 }: Use): Used {
  // Used-up items stay in the list with an amount of 0, so being listed is not enough.
  const dungeon = running(player), item = dungeon.items.find((one) => one.itemNo === itemNo && one.amount > 0) ?? refuse(211);
  const { ItemType, ItemClientExtra: [percent = 0] = [] } = tables.DungeonItemCnf[itemNo]!;
  item.amount--;
  item.used = (item.used ?? 0) + 1;
  const { amount } = item;
  if (ItemType === Type.STRIKE) {
    // Strikes a standing guard down without a battle; the boss cannot be struck.
    if (monster === BOSS || !dungeon.standing.includes(monster)) refuse(9006);
    const won = drawReward(tables.DungeonFloorCnf[dungeon.floor]![monster]!.RewardNo);
    giveRewards(player, won);
    giveAgain(player, won);
    return { amount, monster, dropItems: fallen(player, monster) };
  }
  const hero = (dungeon.party.includes(heroId) && heroAt(player, heroId)) || refuse(9006), isUp = hero.hp > 0;
  // Healing needs a hero who is up and not whole, waking needs one who is down. Other kinds are
  // refused here, buffs too, since they work by being owned.
  if (ItemType === Type.HEAL ? !isUp || hero.hp >= hero.maxHp : ItemType !== Type.WAKE || isUp) refuse(3407);
  return { amount, hero: cure(player, heroId, percent) };
}

const MOST = 999;

export default handlers({
  538(player, use) {
    const { itemNo, pos } = use;
    // Tiles count from 1, so a position of 0 or none means an owned item.
    if (!pos) return { itemNo, ...useOwn(player, use) };
    const drop = running(player).drops.find((one) => one.pos === pos && one.itemNo === itemNo) ?? refuse(3406);
    return { itemNo, pos, ...useDrop(player, drop, use) };
  },

  547(player, { positions = [] }) {
    // take adds to this same list of items, so the answer already shows what was picked up.
    const { items } = running(player), taken = take(player, positions);
    if (!taken.length) refuse(3406);
    return { positions: taken.map(({ pos }) => pos), items };
  },

  907(player, { itemNo, amount }) {
    const dungeon = running(player), price = tables.DungeonItemCnf[itemNo]?.Price ?? refuse(9006);
    if (amount < 1 || amount > MOST) refuse(9006);
    pay(player, Price.DIAMONDS, price * amount);
    const item = keep(dungeon, itemNo, amount);
    // Adds up what was bought of this item, apart from the amount that is left.
    item.buy = (item.buy ?? 0) + amount;
    return { item };
  },

  535(player) {
    const dungeon = running(player);
    // Made once for each run; building it again would wipe the sold marks.
    if (!dungeon.shop.length) dungeon.shop = shopOf(dungeon.floor);
    return { items: dungeon.shop };
  },

  542(player, { itemId }) {
    // The rows are the state's own objects, gathered from the shop and from traders that were
    // opened, so the mark set below is kept.
    const { shop, drops } = running(player), rows = [...shop, ...drops.flatMap(({ shopItems = [] }) => shopItems)];
    const sold = rows.find((one) => one.itemId === itemId) ?? refuse(9006);
    if (sold.stat === BOUGHT) refuse(3408);
    // Payment comes before the mark, so a refused payment leaves the row for sale.
    pay(player, sold.priceType, sold.price);
    sold.stat = BOUGHT;
    showRewards(player, [{ tagtype: 'item', no: sold.itemNo!, count: sold.count }], 0);
    return { itemId };
  },
});
