import type { sent } from '../../../build/types/messages';
import { dayAt, WEEK } from '../../../src/framework/util/seconds';
import { Func } from '../../../src/gate/Func';
import { drawReward } from '../../bag/rewards';
import { tables } from '../../data';
import { openFunctions } from '../../main/functions';
import type { Player } from '../../Player';
import { gameWeek, nextWeek } from '../../pve/days';
import { slice } from '../../slice';
import { sendLetter } from '../../social/mail';
import { rankOf, START } from '../arena/ladder';

declare module '../../slice' {
  interface State {
    starArena: StarArena;
  }
}

export interface StarArena {
  /** The week that the points belong to: a season lasts as long. */
  week: number;
  point: number;
  /** Challenges of the season, and those of that day. */
  fought: number;
  day: number;
  used: number;
  /** Whom the player can challenge. */
  rivals: { uid: number; point: number }[];
  /** The teams of his defence that others don't see. */
  hide: number[];
  records: sent.star_arena.Record[];
  /** How the last challenge has ended, until his client knows of it. */
  unseen?: sent.star_arena.S2c_battle_finish | undefined;
  /** When somebody has tried his defence last; 0 before he has come here. */
  tried: number;
}

const begins = (): StarArena => ({ week: 0, point: START, fought: 0, day: 0, used: 0, rivals: [], hide: [3], records: [], tried: 0 });

export const starArena = slice('starArena', begins, { rich: () => ({ ...begins(), point: 1420, fought: 6, tried: 1 }) });

export const isOpen = (player: Player): boolean => openFunctions(player).includes(Func.STAR_ARENA);

/** Who has never fought has no place. */
export const placeOf = ({ fought, point }: StarArena): number => (fought > 0 || point > START ? rankOf(point) : 0);

export const leftOf = ({ used }: StarArena): number => Math.max(0, tables.StarArenaCfg.FightCount - used);

export function timesOf({ world }: Player): { star_time: number; end_time: number } {
  const end_time = nextWeek(world);
  return { star_time: end_time - WEEK, end_time };
}

function endSeason(player: Player, own: StarArena) {
  const rank = placeOf(own), prize = tables.StarArenaCfg.RankReward.find(({ From, To = From }) => From <= rank && rank <= To);
  if (prize) sendLetter(player, '异界竞技场赛季奖励', `本赛季你最终排在第${rank}名，这是你的赛季奖励。`, drawReward(prize.RewardNo));
  Object.assign(own, { point: START + Math.floor((own.point - START) / 2), fought: 0, rivals: [] });
}

/** A season that has ended is paid, and a new day brings new challenges. */
export function turn(player: Player): StarArena {
  const { state: { starArena: own }, world } = player, week = gameWeek(world), day = dayAt(world.now);
  if (own.week && own.week !== week) endSeason(player, own);
  if (own.day !== day) own.used = 0;
  return Object.assign(own, { week, day });
}
