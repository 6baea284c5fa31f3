/*
 * Sells cards that run for seven days and give a reward for each day, and packs, which are rows
 * without daily rewards. A card in the slice holds its day of purchase and the days taken;
 * dayOfCard turns this into the current day of the card, on which the states, the checks and the
 * expiry rest. Entering first settles the dates of prepared accounts, then look removes cards that
 * are over, and only then is the client told. Message 781 takes one day's reward.
 */
import type { sent } from '../../build/types/messages';
import type { BlackGoldWeekCardCfg } from '../../build/types/tables';
import { dayStart, WEEK, weekStart } from '../../src/framework/util/seconds';
import { addUp, drawReward, payOut, showRewards } from '../bag/rewards';
import { tables } from '../data';
import { dayOf } from '../login/calendar';
import { showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers, sells } from '../rules';
import { giveDiamonds } from '../shop/orders';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';

interface Card {
  /** The day on which it was bought; one of a prepared account counts back from when it first comes in. */
  day: number;
  /**
   * Days of the card, counted from 1, not places in DayReward, which count from 0.
   */
  taken: number[];
}

declare module '../slice' {
  interface State {
    weeklyCards: Record<number, Card>;
  }
}

const RED = 44002;
/** What the client knows them by among the activities. */
const ACTIVITY = 1002;
const LAST = 7;
const DayIs = { AHEAD: 0, READY: 1, TAKEN: 2 } as const;
const CardIs = { OPEN: 0, BOUGHT: 1, LOCKED: 2 } as const;

export const weeklyCards = slice('weeklyCards', () => ({}), {
  // On first entry -2 becomes today minus 2, so this card stands on its third day: today - (today
  // - 2) + 1 = 3.
  rich: () => ({ 1001: { day: -2, taken: [1] } }),
});

const rows = () =>
  Object.entries(tables.BlackGoldWeekCardCfg).map(([no, row]: [string, BlackGoldWeekCardCfg]) => ({ ...row, no: Number(no) }));
const rowOf = (no: number) => tables.BlackGoldWeekCardCfg[no] ?? refuse(4404);
const isPack = ({ DayReward }: BlackGoldWeekCardCfg) => !DayReward.length;

/** The day of the card that today is, from 1 on; nothing for who does not hold it. */
function dayOfCard({ state, world }: Player, no: number): number {
  const card = state.weeklyCards[no];
  // The day of purchase gives 1, so 0 is free to mean that no card is held.
  return card ? dayOf(world) - card.day + 1 : 0;
}

function statesOf(player: Player, no: number): number[] {
  // Without a card the first day still shows as ready, so whoever takes a reward must check
  // separately that the card is held. On day 3 with [1] taken, seven rewards give 2, 1, 1, 0, 0,
  // 0, 0.
  const today = Math.max(1, dayOfCard(player, no)), taken = player.state.weeklyCards[no]?.taken ?? [];
  return rowOf(no).DayReward.map((_, i) => (taken.includes(i + 1) ? DayIs.TAKEN : i < today ? DayIs.READY : DayIs.AHEAD));
}

/**
 * Packs are passed over, since a pack that waited for itself could never be bought.
 */
const holdsAll = (player: Player) => rows().every((row) => isPack(row) || dayOfCard(player, row.no));

function told(player: Player, no: number): sent.blackgoldweekcard.S2c_open_ui {
  const { world } = player, isBought = !!dayOfCard(player, no);
  const is_buy = isBought ? CardIs.BOUGHT : isPack(rowOf(no)) && !holdsAll(player) ? CardIs.LOCKED : CardIs.OPEN;
  // A card that is held counts down to the next day, any other to the end of the week.
  const end = isBought ? dayStart(dayOf(world) + 1) : weekStart(world.now) + WEEK;
  return { weekcard_no: no, open_weekcards: rows().map((row) => row.no), is_buy, left_time: end - world.now, days: statesOf(player, no) };
}

const light = (player: Player) =>
  showRedTip(player, RED, Object.keys(player.state.weeklyCards).some((no) => statesOf(player, Number(no)).includes(DayIs.READY)));

/** After seven days a card is over; what was not taken comes by mail. */
function look(player: Player) {
  const { weeklyCards } = player.state;
  for (const no of Object.keys(weeklyCards).map(Number)) {
    if (dayOfCard(player, no) <= LAST) continue;
    // The filter must run on the whole DayReward, because its index gives the day. A pack has no
    // daily rewards, so it is removed without a letter.
    const owed = rowOf(no).DayReward.filter((_, i) => !weeklyCards[no]!.taken.includes(i + 1)).flatMap(drawReward);
    delete weeklyCards[no];
    if (owed.length) sendLetter(player, '周卡奖励补发', '您的周卡已到期，未领取的每日奖励请查收。', addUp(owed));
  }
  light(player);
}

export const goods = sells(Object.fromEntries(rows().map((row) => [row.ChongZhiId, {
  check(player: Player) {
    if (dayOfCard(player, row.no)) refuse(4406);
    if (isPack(row) && !holdsAll(player)) refuse(4407);
  },
  deliver(player: Player) {
    // Paying again while the card is held gives diamonds; a new entry would wipe the days taken.
    if (dayOfCard(player, row.no)) return giveDiamonds(player, row.ChongZhiId);
    player.state.weeklyCards[row.no] = { day: dayOf(player.world), taken: [] };
    if (row.BuyReward) payOut(player, drawReward(row.BuyReward));
    light(player);
    player.push(783, told(player, row.no));
  },
}])));

export default handlers({
  enters(player) {
    const { state: { weeklyCards }, world } = player;
    // This must come before look, which would otherwise count from a day at or below 0 and take
    // the card for one long over.
    for (const card of Object.values(weeklyCards)) if (card.day <= 0) card.day += dayOf(world);
    look(player);
    player.push(564, { act_no: ACTIVITY, isshow: 1 });
    for (const no of Object.keys(weeklyCards)) player.push(783, told(player, Number(no)));
  },

  everyMinute: look,

  780: (player, { weekcard_no }) => {
    look(player);
    return told(player, weekcard_no || rows()[0]!.no);
  },

  781: (player, { weekcard_no: no, day }) => {
    // A day outside the card's rewards gives undefined here, which is not READY and is refused
    // below.
    const state = dayOfCard(player, no) ? statesOf(player, no)[day - 1] : refuse(4404);
    if (state === DayIs.TAKEN) refuse(4403);
    if (state !== DayIs.READY) refuse(4405);
    player.state.weeklyCards[no]!.taken.push(day);
    showRewards(player, drawReward(rowOf(no).DayReward[day - 1]!));
    light(player);
    return told(player, no);
  },
});
