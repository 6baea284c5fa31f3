/*
 * Hands out what VIP levels bring: a pack for each level, super rewards for holders of a certain
 * card, and noble gifts that are free, cost RealYuanBao or are sold for money. The vip slice
 * remembers what was taken, while the level itself is read afresh through levelOf. Message
 * handlers check a claim, take the price, record it and show the reward; gifts for money go
 * through goods instead. Each of these paths ends in answer, which renews the red tip and gives
 * the state for the client.
 */
import type { sent } from '../../build/types/messages';
import type { VipGiftLib, VipLvl } from '../../build/types/tables';
import { drawReward, payOut, showRewards } from '../bag/rewards';
import { tables } from '../data';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { refuse } from '../Refusal';
import { numberOf, pay } from '../role/role';
import { handlers, sells } from '../rules';
import { giveDiamonds } from '../shop/orders';
import { slice } from '../slice';
import { holdsCard } from './monthlyCards';

declare module '../slice' {
  interface State {
    /** The levels whose packs and super rewards the player has, and the noble gifts by their numbers. */
    vip: { packs: number[]; supers: number[]; gifts: number[]; /** Where and when he took his own level's last. */ daily: { level: number; day: number } };
  }
}

type NobleGift = VipGiftLib['Pos'][number];

const SUPER_CARD = 2;
const RED = 44001;
const FREE = 0;
const MONEY = 1;

/**
 * Counts from 0 and includes the level itself, so upTo(2) is [0, 1, 2].
 */
const upTo = (level: number) => Array.from({ length: level + 1 }, (_, i) => i);
const start = { packs: [], supers: [], gifts: [], daily: { level: 0, day: 0 } };

export const vip = slice('vip', () => start, {
  rich: () => ({ ...start, packs: upTo(8), supers: upTo(9) }),
});

const levelOf = (player: Player) => numberOf(player, 'Vip');
/**
 * A level names its gift list counting from 1, but the table is read from 0: number 3 reads entry
 * 2. A level without a number reads entry -1, which does not exist, and so has no gifts.
 */
const giftsOf = ({ VipGiftLib: no = 0 }: VipLvl): readonly NobleGift[] => tables.VipGiftLib[no - 1]?.Pos ?? [];
const reached = (player: Player) => upTo(levelOf(player)).map((level) => [level, tables.VipLvl[level]!] as const);

/**
 * Both level and day must match, so a player who rises from 5 to 6 can take the reward of level 6
 * on the same day.
 */
const hasDaily = ({ state: { vip }, world }: Player, level: number) => vip.daily.level === level && vip.daily.day === gameDay(world);

/**
 * The reward of the player's own level comes once a day, that of each lower level just once. At
 * level 5, level 3 is open until it is in supers, while 5 is open again on the next game day.
 */
function canTakeSuper(player: Player, level: number): boolean {
  const isOwn = level === levelOf(player);
  return isOwn ? !hasDaily(player, level) : !player.state.vip.supers.includes(level);
}

function told(player: Player): sent.role.S2c_Vip_UI {
  const { packs, supers, gifts } = player.state.vip;
  return {
    buyCard2: holdsCard(player, SUPER_CARD) ? 1 : 0, gift_data: packs, super_reward: supers, noble_gifts: gifts,
    day_reward: hasDaily(player, levelOf(player)) ? 1 : 0, total_var: numberOf(player, 'TotalRechargeAmount'),
  };
}

/** The page is red while something can be taken that costs nothing. */
function light(player: Player) {
  const { packs, gifts } = player.state.vip, hasCard = holdsCard(player, SUPER_CARD);
  showRedTip(player, RED, reached(player).some(([level, row]) =>
    (!row.price && !packs.includes(level)) || (hasCard && canTakeSuper(player, level)) ||
    giftsOf(row).some(({ No, giftType }) => giftType === FREE && !gifts.includes(No))));
}

const answer = (player: Player) => {
  light(player);
  return told(player);
};

/** A noble gift that the player may have. */
function findGift(player: Player, no: number): NobleGift {
  // Only gifts of levels from 0 up to the player's own are searched, so a gift of a higher level
  // is refused like an unknown one.
  const gift = reached(player).flatMap(([, row]) => giftsOf(row)).find(({ No }) => No === no) ?? refuse(4400);
  if (player.state.vip.gifts.includes(no)) refuse(4401);
  return gift;
}

const forMoney = Object.values(tables.VipGiftLib).flatMap(({ Pos }) => Pos).filter(({ giftType }) => giftType === MONEY);

export const goods = sells(Object.fromEntries(forMoney.map(({ No, ChongZhiId, RewardNo }) => [ChongZhiId, {
  check: (player: Player) => void findGift(player, No),
  deliver(player: Player) {
    // Here check is not run again, so a gift that was recorded since the order is caught now and
    // its payment turned into diamonds.
    if (player.state.vip.gifts.includes(No)) return giveDiamonds(player, ChongZhiId!);
    player.state.vip.gifts.push(No);
    payOut(player, drawReward(RewardNo));
    player.push(2490, answer(player));
  },
}])));

export default handlers({
  enters: light,
  everyMinute: light,

  /** By now he has his new level, and the card that he has paid for. */
  paid: (player) => player.push(2490, answer(player)),

  379: told,

  380: (player, { lv }) => {
    const { packs } = player.state.vip, { price, gift } = tables.VipLvl[lv] ?? refuse(4400);
    if (lv > levelOf(player)) refuse(4400);
    if (packs.includes(lv)) refuse(4401);
    // Payment follows all the checks, so a refused claim costs nothing; a pack without a price
    // skips it.
    if (price) pay(player, 'RealYuanBao', price);
    packs.push(lv);
    showRewards(player, drawReward(gift));
    return answer(player);
  },

  544: (player, { lv }) => {
    const { state: { vip }, world } = player, row = tables.VipLvl[lv] ?? refuse(4400), level = levelOf(player);
    if (!holdsCard(player, SUPER_CARD)) refuse(4402);
    if (lv > level) refuse(4400);
    if (!canTakeSuper(player, lv)) refuse(4403);
    // His own level is recorded here as well as in daily. Once he rises from 5 to 6, level 5
    // counts as a lower one, and this entry keeps it from being taken again.
    if (!vip.supers.includes(lv)) vip.supers.push(lv);
    if (lv === level) vip.daily = { level, day: gameDay(world) };
    showRewards(player, drawReward(row.superMonthlyCardReward));
    return answer(player);
  },

  4400: (player, { no }) => {
    const { giftType, Price, RewardNo } = findGift(player, no);
    // Gifts for money are delivered by goods alone; without this line they could be had here
    // without an order.
    if (giftType === MONEY) refuse(203);
    if (Price) pay(player, 'RealYuanBao', Price);
    player.state.vip.gifts.push(no);
    showRewards(player, drawReward(RewardNo));
    return answer(player);
  },
});
