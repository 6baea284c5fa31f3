/*
 * Draws spirits and other items from a weighted list, paid for with an item or free once the
 * waiting time is over. `draw` checks the request, charges for it, lets `drawOne` pick each item,
 * and swaps spirits that are to be released for their reward before all is handed over. It then
 * raises the day's count, the bar and the list of known spirits. The bar's chests are claimed by a
 * request of their own, and the red tip follows both chests and free draws.
 */
import type { sent } from '../../build/types/messages';
import { random } from '../../src/engine/core/random';
import { type Bar, chestsOf, hasChest, takeFromBar } from '../bag/bar';
import { addUp, drawReward, giveRewards, type Reward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { showRedTip } from '../main/redTips';
import { some } from '../people/people';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    spiritLottery: Bar & {
      today: { day: number; drawn: number };
      /** When the next free draw comes. */
      freeAt: number;
      /** So many draws since the last legendary spirit. */
      since: number;
      /**
       * 0 while nothing is wished for.
       */
      wish: number;
      /** Rare spirits are released at once. */
      releases: boolean;
      /** The spirits that he has ever drawn. */
      known: number[];
    };
  }
}

export const spiritLottery = slice('spiritLottery', () => ({
  progress: 0, taken: [], today: { day: 0, drawn: 0 }, freeAt: 0, since: 0, wish: 0, releases: false, known: [],
}));

const A_DAY = 30;
const FREE_AGAIN = 180;
/** What a draw adds to the bar. */
const POINTS = 5;
const [FREE, FOR_ITEM] = [0, 2];
const [RARE, LEGENDARY] = [2, 6];
const SURE = 50;
const RED_TIP = 24802;

const isSpirit = (no: number) => no in tables.ElfTreesInfo;
/**
 * The list may hold other things than spirits, so rarity alone is not enough. `isSpirit` goes
 * first, as it needs no item row.
 */
const isLegend = (no: number) => isSpirit(no) && tables.ItemData[no]!.Rare === LEGENDARY;
const all = () => Object.keys(tables.ElfLotteryRate).map(Number);
const boxes = () => Object.keys(tables.ElfLotteryProgress).map(Number);
const hasFree = ({ state, world }: Player) => state.spiritLottery.freeAt <= world.now;

function today({ state: { spiritLottery }, world }: Player) {
  const day = gameDay(world);
  // The count is reset when it is first asked for on a new day. The stored object itself is
  // returned, so that `draw` can add to it.
  if (spiritLottery.today.day !== day) spiritLottery.today = { day, drawn: 0 };
  return spiritLottery.today;
}

/** Two whom others have met lately. */
const notices = (): string[] =>
  some(2, 7).map(({ name }, i) => {
    // The remainder wraps around: with a single legendary spirit both notices name that one.
    const legends = all().filter(isLegend);
    return `|C=0xfdc44a&T=${name}|召唤到了传说灵宠|C=0xff7a6a&T=${tables.ItemData[legends[i % legends.length]!]!.ItemName}|`;
  });

function infoOf(player: Player): sent.elf_call.S2c_elf_call_mainui {
  const { spiritLottery } = player.state, { freeAt, wish, releases, known } = spiritLottery, isFree = hasFree(player);
  return {
    progress_value: spiritLottery.progress, pinfo: chestsOf(spiritLottery, boxes()),
    left_freecnt: isFree ? 1 : 0, refesh_time: isFree ? 0 : freeAt, daily_cnt: today(player).drawn, limit_cnt: A_DAY,
    notices: notices(), wishNo: wish, autodisband: releases ? 1 : 0, obtain_elf: known,
  };
}

/** One of the list. After many without one it is a legendary spirit, and that is the wished one. */
function drawOne(player: Player): number {
  // The counter rises before it is compared, so after 49 draws without a legendary spirit the 50th
  // is sure. Draws that bring no spirit count too.
  const { spiritLottery } = player.state, isSure = ++spiritLottery.since >= SURE;
  // A sure draw drops everything else from the list but keeps the weights of the legendary spirits
  // among themselves.
  const items = all().filter((no) => !isSure || isLegend(no));
  const found = random.pickByRate(items, (no) => Number(tables.ElfLotteryRate[no]!.Rate))!;
  if (!isLegend(found)) return found;
  spiritLottery.since = 0;
  // The wish replaces any legendary spirit that is found, also one that came by luck; without a
  // wish the found one stays.
  return spiritLottery.wish || found;
}

function draw(player: Player, cnt: number, type: number): sent.elf_call.S2c_elf_call_lottery {
  const { spiritLottery } = player.state, day = today(player), { itemNo: no, itemCnt } = tables.ElfLotteryConf.LotteryItemInfo;
  if ((cnt !== 1 && cnt !== 10) || (type !== FREE && type !== FOR_ITEM)) refuse(213);
  // The whole request has to fit into the day: after 25 draws ten more are refused, while five
  // single ones still go.
  if (day.drawn + cnt > A_DAY) refuse(1302);
  // A free draw is always a single one, and the next comes 180 seconds later.
  if (type === FOR_ITEM) spend(player, [{ tagtype: 'item', no, count: itemCnt * cnt }]);
  else if (cnt > 1 || !hasFree(player)) refuse(1303);
  else spiritLottery.freeAt = player.world.now + FREE_AGAIN;
  const found = Array.from({ length: cnt }, () => drawOne(player));
  // Only spirits of rarity 2 are released, and only while the player has this switched on.
  const goes = (one: number) => spiritLottery.releases && isSpirit(one) && tables.ItemData[one]!.Rare === RARE;
  const asReward = (one: number): Reward => ({ tagtype: 'item', no: one, count: 1 });
  // Each released spirit draws a reward of its own; `addUp` then joins them.
  const { RewardNo } = tables.ElfTreesDelElf[RARE]![1]!, dbrinfo = addUp(found.filter(goes).flatMap(() => drawReward(RewardNo)));
  // Released spirits are not given out at all, just their rewards. The answer still lists
  // everything that was found.
  giveRewards(player, [...found.filter((one) => !goes(one)).map(asReward), ...dbrinfo]);
  day.drawn += cnt;
  spiritLottery.progress += POINTS * cnt;
  // Taken from all that was found, so a released spirit becomes known as well.
  spiritLottery.known = [...new Set([...spiritLottery.known, ...found.filter(isSpirit)])];
  // Comes last, because the tip depends on the free draw's time and on the bar, and both may have
  // changed.
  tellTip(player);
  return { rinfo: found.map(asReward), dbrinfo };
}

/** Lights the red point while something is to be had for nothing. */
function tellTip(player: Player): void {
  const isOn = hasFree(player) || hasChest(player.state.spiritLottery, boxes());
  showRedTip(player, RED_TIP, isOn);
}

export default handlers({
  enters: tellTip,
  everyMinute: tellTip,

  1527: infoOf,
  1526: (player, { cnt, type }) => draw(player, cnt, type),

  1524: (player, { progress: at }) => {
    takeFromBar(player.state.spiritLottery, boxes(), at, 1304);
    showRewards(player, drawReward(tables.ElfLotteryProgress[at]!.RewardNo));
    tellTip(player);
    return { progress: at };
  },

  1525: ({ state }, { elf_no }) => {
    // Both tests are needed: a legendary spirit that is not in the draw list cannot be wished for.
    if (!all().includes(elf_no) || !isLegend(elf_no)) refuse(1290);
    state.spiritLottery.wish = elf_no;
    return { elf_no };
  },

  2527: ({ state }, { autodisband }) => {
    // Any value but 1 switches it off.
    state.spiritLottery.releases = autodisband === 1;
    return { autodisband };
  },
});
