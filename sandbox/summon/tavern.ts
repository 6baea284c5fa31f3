import type { sent } from '../../build/types/messages';
import type { Lottery } from '../../game/tables/shared';
import { random } from '../../src/engine/core/random';
import { amountOf } from '../bag/bag';
import { addUp, drawReward, handOver, payOut, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { giveHero } from '../hero/heroes';
import { showRedTips } from '../main/redTips';
import type { Player } from '../Player';
import { gameDay } from '../pve/days';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { Board, countPoints } from '../welfare/ranks';
import { did } from '../welfare/tasks';

declare module '../slice' {
  interface State {
    tavern: Tavern;
  }
}

interface Tavern {
  points: number;
  /** When the free draw of a kind comes back. */
  freeAt: Record<number, number>;
  /** The draws of a day, by kind, and how many of them were free. */
  today: { day: number; drawn: Record<number, number>; free?: Record<number, number> };
  /** All advanced draws, and the gifts that were taken for them. */
  advanced: number;
  gifts: number;
  /** The boxes taken on the way to a draw for points. With it they come back; what was left in them comes along. */
  boxes: number[];
  camp: number;
  isQuiet: boolean;
  /** Who was drawn before, if only to be dismissed. */
  known: number[];
}

const [BASIC, FRIENDSHIP, ADVANCED, FOR_POINTS] = [11, 12, 13, 14];
const TEN = 10;
const A_DAY = 200;
/** A free draw comes back so soon for the first time of a day, and then each time so much later. */
const FREE_AGAIN = 180;
const LATER = 4;
const ON = 1;
const COMMON = 1;
/** So many rare heroes of a camp stay, as where the player lets them go himself: others rise by them. */
const KEPT = 5;
const POINTS: Readonly<Record<number, number>> = { [BASIC]: 10, [FRIENDSHIP]: 5, [ADVANCED]: 20 };

const begin = (points = 0): Tavern => ({
  points, freeAt: {}, today: { day: 0, drawn: {} }, advanced: 0, gifts: 0, boxes: [], camp: 0, isQuiet: false, known: [],
});

export const tavern = slice('tavern', begin, { rich: () => begin(2400) });

const rowOf = (id: number) => tables.LotteryTypeData[id] ?? refuse(213);

const isFree = ({ state: { tavern }, world }: Player, id: number) => !!rowOf(id).freeNum && (tavern.freeAt[id] ?? 0) <= world.now;

function drawnToday({ state: { tavern }, world }: Player): Record<number, number> {
  const day = gameDay(world);
  if (tavern.today.day !== day) tavern.today = { day, drawn: {} };
  return tavern.today.drawn;
}

function infoOf(player: Player): sent.hero.S2c_hero_lottery_base_info {
  const { tavern } = player.state, drawn = drawnToday(player);
  const boxes = rowOf(FOR_POINTS).IntegralReward!.map((_, i) => ({ rewardId: i + 1, is_get: tavern.boxes.includes(i + 1) ? 1 : 0 }));
  const lotteryInfo = Object.keys(tables.LotteryTypeData).map(Number).map((lotteryId) => ({
    lotteryId, free: isFree(player, lotteryId) ? 0 : 1, day_cnt: drawn[lotteryId] ?? 0, limit_cnt: A_DAY,
    ...(!isFree(player, lotteryId) && { next_fresh_time: tavern.freeAt[lotteryId] ?? 0 }),
    ...(lotteryId === FOR_POINTS && { integralRewardInfo: boxes }),
    ...(lotteryId === ADVANCED && {
      adv_exchange_cnt: tavern.gifts, up_card_pool: tavern.camp, nerver_tips: tavern.isQuiet ? 1 : 0, life_lottery_num: tavern.advanced,
    }),
  }));
  return { integral: tavern.points, hertNum: numberOf(player, 'FriendShip'), lotteryInfo };
}

/** Takes what a draw costs; diamonds buy a gift. */
function pay(player: Player, id: number, num: number): void {
  const { tavern } = player.state, row = rowOf(id), isTen = num === TEN;
  const { ItemList = [], FriendHert, RealYuanbao, Integral }: Lottery['oneComsume'] = isTen ? row.tenComsume : row.oneComsume;
  const [item] = ItemList;
  if (!isTen && isFree(player, id)) {
    const free = (tavern.today.free ??= {}), before = free[id] ?? 0;
    free[id] = before + 1;
    tavern.freeAt[id] = player.world.now + FREE_AGAIN * LATER ** before;
  } else if (Integral) {
    if (numberOf(player, 'Vip') < (row.vipLimit ?? 0)) refuse(1312);
    if (tavern.points < Integral) refuse(1311);
    const left = row.IntegralReward!.filter((box, i) => box.Integral <= tavern.points && !tavern.boxes.includes(i + 1));
    payOut(player, left.flatMap(({ RewardNo }) => drawReward(RewardNo)), 0);
    tavern.points -= Integral;
    tavern.boxes = [];
  } else if (FriendHert) spend(player, [{ tagtype: 'friendship', count: FriendHert }]);
  else if (!RealYuanbao || amountOf(player, item!.itemNo) >= item!.amount) {
    spend(player, [{ tagtype: 'item', no: item!.itemNo, count: item!.amount }]);
  } else {
    spend(player, [{ tagtype: 'realyuanbao', count: RealYuanbao }]);
    const { one, ten } = row.YuanbaoReward!;
    showRewards(player, drawReward(isTen ? ten : one), 0);
  }
}

/** One of the list; those of the chosen camp come twice as often. */
function drawHero(id: number, camp: number) {
  const rated = tables.CardPoolRaritynumData[rowOf(id).RarityNum]!;
  const isChosen = (no: number) => id === ADVANCED && tables.HeroData[no]!.Camp === camp;
  return random.pickByRate(rated, ({ HeroNo, Rate }) => Number(Rate) * (isChosen(HeroNo) ? 2 : 1))!;
}

/** The first advanced draw keeps its promise: one of the heroes that it shows, whom the player lacks. */
function promised({ state: { tavern, heroes } }: Player, id: number) {
  if (id !== ADVANCED || tavern.advanced) return undefined;
  const { specialRules, RarityNum } = rowOf(id), owned = heroes.list.map(({ HeroNo }) => HeroNo);
  const no = specialRules?.[1]?.heroList.find((one) => !owned.includes(one));
  return tables.CardPoolRaritynumData[RarityNum]!.find(({ HeroNo }) => HeroNo === no);
}

/** Does he go by himself where the player wants that? */
function isSpare({ state: { heroes } }: Player, { HeroNo, HeroRare }: ReturnType<typeof drawHero>): boolean {
  const campOf = (no: number) => tables.HeroData[no]!.Camp;
  const alike = heroes.list.filter((one) => one.Rare === HeroRare && campOf(one.HeroNo) === campOf(HeroNo));
  return HeroRare === COMMON || (HeroRare <= tables.HeroCfgData.DisbandLimitRare && alike.length >= KEPT);
}

function draw(player: Player, id: number, num: number): sent.hero.S2c_hero_lottery {
  const { tavern, heroes } = player.state, drawn = drawnToday(player);
  if (num !== 1 && num !== TEN) refuse(213);
  if (heroes.list.length + num > numberOf(player, 'HeroGridCnt')) refuse(225);
  if ((drawn[id] ?? 0) + num > A_DAY) refuse(1302);
  pay(player, id, num);
  const found = Array.from({ length: num }, () => drawHero(id, tavern.camp));
  found[0] = promised(player, id) ?? found[0]!;
  const had = new Set([...tavern.known, ...heroes.list.map(({ HeroNo }) => HeroNo)]);
  const newHeroList = [...new Set(found.map(({ HeroNo }) => HeroNo))].filter((no) => !had.has(no));
  const dismisses = numberOf(player, 'AutoDisband') === ON;
  const refunds = found.flatMap((one) => {
    if (dismisses && isSpare(player, one)) return drawReward(tables.HeroDisband[one.HeroRare]!.GiveRewardNo);
    giveHero(player, one.HeroNo);
    return [];
  });
  drawn[id] = (drawn[id] ?? 0) + num;
  tavern.known = [...new Set([...tavern.known, ...newHeroList])];
  tavern.points += (POINTS[id] ?? 0) * num;
  did(player, 'draw', num);
  if (id === ADVANCED) {
    tavern.advanced += num;
    did(player, 'summon', num);
    countPoints(player, Board.SUMMON, num);
  }
  const rinfo = handOver(player, addUp(refunds));
  tellTips(player);
  return { heroList: found.map(({ HeroNo, HeroRare }) => ({ heroNo: HeroNo, rare: HeroRare })), newHeroList, rinfo, ...infoOf(player) };
}

/** What can be drawn for nothing, or for what the player has. */
function tellTips(player: Player): void {
  const [item] = rowOf(ADVANCED).tenComsume.ItemList!;
  showRedTips(player, {
    10501: isFree(player, BASIC) || isFree(player, ADVANCED), 10502: numberOf(player, 'FriendShip') >= rowOf(FRIENDSHIP).tenComsume.FriendHert!,
    10504: amountOf(player, item!.itemNo) >= item!.amount,
  });
}

export default handlers({
  enters: tellTips,
  everyMinute: tellTips,

  291: infoOf,
  247: (player, { lotteryId, num }) => draw(player, lotteryId, num),

  346: (player, { lotteryId, rewardId }) => {
    const { tavern } = player.state, box = rowOf(lotteryId).IntegralReward?.[rewardId - 1];
    if (!box || tavern.points < box.Integral || tavern.boxes.includes(rewardId)) return refuse(1304);
    tavern.boxes.push(rewardId);
    showRewards(player, drawReward(box.RewardNo));
    return { lotteryId, integralRewardInfo: infoOf(player).lotteryInfo!.find((info) => info.lotteryId === lotteryId)!.integralRewardInfo! };
  },

  1064: (player) => {
    const { tavern } = player.state, { AdvExchangeCnt, AdvExchangeReward } = tables.LotteryCommonData;
    if (tavern.advanced < (tavern.gifts + 1) * AdvExchangeCnt) refuse(1304);
    tavern.gifts++;
    return { adv_exchange_cnt: tavern.gifts, rinfo: handOver(player, drawReward(AdvExchangeReward)) };
  },

  1226: ({ state: { tavern } }, { choice_id }) => {
    if (!tables.LotteryCommonData.UpCamps.includes(choice_id)) refuse(213);
    tavern.camp = choice_id;
    return { up_card_pool: choice_id };
  },

  1227: ({ state: { tavern } }) => {
    tavern.isQuiet = true;
    return { tips: 1 };
  },
});
