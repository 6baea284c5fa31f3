import type { sent } from '../../../build/types/messages';
import { Func } from '../../../src/gate/Func';
import { drawReward } from '../../bag/rewards';
import { tables } from '../../data';
import { openFunctions } from '../../main/functions';
import { showRedTip } from '../../main/redTips';
import type { Player } from '../../Player';
import { gameWeek, ofToday } from '../../pve/days';
import { slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import { rankOf, START } from '../arena/ladder';

declare module '../../slice' {
  interface State {
    choose: Choose;
  }
}

type Result = sent.txranking.S2c_txranking_result;

/** Somebody whom the player was matched with: he stays until he was fought. */
export interface Match {
  uid: number;
  point: number;
  /** When it begins. */
  at: number;
  /** The battle once it has begun, and how it has ended. */
  result?: Result;
  /** His client has heard of that. */
  isTold?: boolean;
}

interface Choose {
  /** The week that points and matches belong to: a season lasts as long. */
  week: number;
  point: number;
  /** The most that he has ever had, and the grades whose reward was taken for that. */
  best: number;
  grades: number[];
  count: number;
  boxes: number[];
  /** The matches of that day, and those that were bought. */
  day: number;
  used: number;
  bought: number;
  skip: boolean;
  match?: Match;
  records: sent.txranking.Record[];
  /** The player's place when the last season ended: it decides who enters the sky peak. */
  entered: number;
}

const begins = (): Choose => ({
  week: 0, point: START, best: START, grades: [], count: 0, boxes: [], day: 0, used: 0, bought: 0, skip: false, records: [], entered: 0,
});

export const choose = slice('choose', begins, {
  /** A victory away from the next grade. */
  rich: () => ({ ...begins(), point: 1795, best: 1795, grades: [2, 3], count: 7, boxes: [3], entered: rankOf(1795) }),
});

const Red = { GRADE: 23601, BOX: 23606 } as const;

export const isOpen = (player: Player): boolean => openFunctions(player).includes(Func.CHOOSE);

/** Who has never fought has no place. */
export const placeOf = ({ count, point }: Choose): number => (count > 0 || point > START ? rankOf(point) : 0);

export const leftOf = ({ used, bought }: Choose): number => tables.TXRankingCnf.FreeCount + bought - used;

const boxesReady = ({ count, boxes }: Choose) =>
  tables.TXRankingCnf.Boxes.filter(({ Times }) => Times <= count && !boxes.includes(Times));

/** The grades that the player has reached, and whose reward he has not taken. */
export const gradesReady = ({ best, grades }: Choose) =>
  Object.entries(tables.TXRankingGrade).flatMap(([key, { Point, RewardNo }]) => {
    const grade = Number(key);
    return RewardNo && Point <= best && !grades.includes(grade) ? [{ grade, RewardNo }] : [];
  });

/** The chest for so many matches, if it waits for the player. */
export const boxAt = (own: Choose, times: number) => boxesReady(own).find(({ Times }) => Times === times);

function endSeason(player: Player) {
  const own = player.state.choose, rank = placeOf(own), { Season_reward } = tables.TXRankingCnf;
  const prize = Season_reward.find(({ From, To = From }) => From <= rank && rank <= To), left = boxesReady(own);
  if (prize) sendLetter(player, '六道争锋赛季奖励', `本赛季你最终排在第${rank}名，这是你的赛季奖励。`, drawReward(prize.RewardNo));
  if (left.length) {
    sendLetter(player, '六道争锋比赛宝箱', '上赛季还有尚未领取的比赛宝箱，请收下。', left.flatMap(({ RewardNo }) => drawReward(RewardNo)));
  }
  Object.assign(own, { entered: rank, point: START + Math.floor((own.point - START) / 2), count: 0, boxes: [] });
}

/** A season that has ended is paid, and the next one begins. */
export function turn(player: Player): Choose {
  const { state: { choose }, world } = player, week = gameWeek(world);
  ofToday(choose, world, { used: 0, bought: 0 });
  if (choose.week && choose.week !== week) endSeason(player);
  choose.week = week;
  return choose;
}

/** Lights what can be taken. */
export function look(player: Player): void {
  if (!isOpen(player)) return;
  const own = turn(player);
  showRedTip(player, Red.GRADE, gradesReady(own).length > 0);
  showRedTip(player, Red.BOX, boxesReady(own).length > 0);
}
