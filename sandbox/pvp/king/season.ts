import type { sent } from '../../../build/types/messages';
import { WON } from '../../../src/battle/sim/fightTypes';
import { DAY, HOUR } from '../../../src/framework/util/seconds';
import { drawReward } from '../../bag/rewards';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { gameDay, gameWeek, nextWeek, ofToday } from '../../pve/days';
import type { Ally } from '../../pve/endless/lent';
import type { Preview } from '../../rules';
import { slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import type { World } from '../../World';

declare module '../../slice' {
  interface State {
    kingFight: KingFight;
  }
}

export interface Seat {
  rid: number;
  seat: number;
}

export interface KingFight {
  /** The week that all of it belongs to. */
  week: number;
  /** Rooms whose officer is beaten, the king's too, and those whose trophy is taken. */
  conquered: number[];
  taken: number[];
  /** By box: its guard is beaten, or it is empty. */
  boxes: Record<number, number>;
  own?: Seat | undefined;
  /** By room and seat: who sits there now, where it is not who began there; 0 for a wooden dummy. */
  moved: Record<string, number>;
  /** What the day has seen. */
  day: number;
  used: number;
  bought: number;
  allies: Ally[];
  /** What one of his teams was worth as it began, by their number. */
  met: Record<number, number>;
  /** The hero whom friends may borrow, and the day on which he was named. */
  lent?: number;
  lentDay: number;
  hidden: number[];
  /** So many teams he has sent last with the types that one and three teams share. */
  sent: number;
  records: sent.kingsfightbase.BattleRecord[];
  logs: sent.kingsfight.RewardLog[];
  /** So many days of the season are paid, and the last hour in which somebody tried the defence. */
  paid: number;
  tried: number;
}

const begins = (): KingFight => ({
  week: 0, conquered: [], taken: [], boxes: {}, moved: {}, day: 0, used: 0, bought: 0, allies: [], met: {}, lentDay: 0, hidden: [], sent: 0,
  records: [], logs: [], paid: 0, tried: 0,
});

export const kingFight = slice('kingFight', begins, {
  rich: () => ({ ...begins(), conquered: [1, 2], taken: [1], own: { rid: 2, seat: 11 } }),
  gods: () => ({ ...begins(), conquered: [1, 2, 3, 4, 5], taken: [1, 2, 3, 4], own: { rid: 5, seat: 5 } }),
});

/** The room whose boxes are guarded. */
export const BOXES = 7;
const LENT_NO = 10290;

/** When the season of that week begins and ends. */
function seasonOf(world: World, week = gameWeek(world)) {
  const { StarDate, EndDate } = tables.KingsFightCnf, midnight = nextWeek(world) - 5 * HOUR - (gameWeek(world) + 1 - week) * 7 * DAY;
  const at = ({ wday, hour, min }: typeof StarDate) => midnight + (wday - 1) * DAY + hour * HOUR + min * 60;
  return { start: at(StarDate), end: at(EndDate) };
}

export const isOn = (world: World): boolean => {
  const { start, end } = seasonOf(world);
  return start <= world.now && world.now < end;
};

export function previewOf(world: World): Preview {
  const { start, end } = seasonOf(world), isOpen = isOn(world);
  return { isOpen, until: isOpen ? end : world.now < start ? start : seasonOf(world, gameWeek(world) + 1).start };
}

/** So many days of the season are over, at most all but the last. */
export function daysPassed({ world }: Player): number {
  const { start, end } = seasonOf(world);
  return Math.max(0, Math.floor((Math.min(world.now, end) - start) / DAY));
}

/** Each evening the seats are paid, on the last one for the season too. */
function pay(player: Player, until: number) {
  const own = player.state.kingFight, { end } = seasonOf(player.world, own.week), { EndDate, StarDate } = tables.KingsFightCnf;
  const days = EndDate.wday - StarDate.wday + 1, evening = (day: number) => end - (days - day) * DAY;
  while (own.paid < days && evening(own.paid + 1) <= until) {
    own.paid++;
    if (own.lent) sendLetter(player, '支援英雄', '好友借用了你的英雄，这是你的谢礼。', drawReward(LENT_NO));
    const { Name, DayNo, SeasonNo } = tables.KingsFightRoom[own.own?.rid ?? 0] ?? {};
    if (!DayNo) continue;
    sendLetter(player, '试剑天下每日奖励', `结算时你守住了${Name}的席位，这是你的每日奖励。`, drawReward(DayNo));
    if (own.paid === days) sendLetter(player, '试剑天下赛季奖励', `赛季结束时你守住了${Name}的席位，这是你的赛季奖励。`, drawReward(SeasonNo!));
  }
}

/** What he has won and not taken is his all the same. */
function payLeft(player: Player) {
  const { conquered, taken, boxes } = player.state.kingFight, rooms = tables.KingsFightRoom;
  const trophies = conquered.filter((rid) => !taken.includes(rid)).map((rid) => rooms[rid]!.TrophyNo!);
  const left = [...trophies, ...rooms[BOXES]!.BoxNos!.filter((_, i) => boxes[i + 1] === WON)].flatMap(drawReward);
  if (left.length) sendLetter(player, '试剑天下战利品', '上赛季还有尚未领取的战利品，请收下。', left);
}

/** What has ended by now is paid, and what is new begins. */
export function turn(player: Player): KingFight {
  const { state: { kingFight: own }, world } = player, week = gameWeek(world);
  if (!own.week) {
    // His first season has no evenings before him.
    const { end } = seasonOf(world, week), { EndDate, StarDate } = tables.KingsFightCnf, days = EndDate.wday - StarDate.wday + 1;
    own.paid = Math.min(days, Math.max(0, days - Math.ceil((end - world.now) / DAY)));
    own.week = week;
  }
  pay(player, world.now);
  if (own.week !== week) {
    payLeft(player);
    const { day, used, bought, allies, lent, lentDay, hidden, sent, logs } = own;
    for (const key of Object.keys(own)) delete own[key as keyof KingFight];
    Object.assign(own, { ...begins(), week, day, used, bought, allies, lentDay, hidden, sent, logs, ...(lent && { lent }) });
  }
  return ofToday(own, world, { used: 0, bought: 0, allies: [], met: {} });
}

export const today = (world: World): number => gameDay(world);
