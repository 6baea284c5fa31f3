import { DAY } from '../../../../src/framework/util/seconds';
import type { Fighter } from '../../../battle/Lineup';
import { tables } from '../../../data';
import { isMadeUp } from '../../../people/people';
import { bossOf, lifeOf } from '../../../pve/boss/boss';
import type { World } from '../../../World';
import { type Guild, ofGuild } from '../../guilds';
import { blowOf } from '../../hunters';
import { lastEvent, ranFor } from './season';

/** What the players of a legion have done to its boss while an event runs. */
interface Fight {
  round: number;
  /** 1 to 3: it gets harder each time that the boss has lost all his lives. */
  hard: number;
  /** The hit points of each of his lives. */
  life: number;
  hurts: Record<number, number>;
  /** The lives that he had lost in each event before. */
  past: Record<number, number>;
}

declare module '../../guilds' {
  interface Parts {
    legionBoss: Fight;
  }
}

const HARDEST = 3;
const LEAST = 50_000;
const WHOLE = 10_000;
/** So much damage is a point. */
const POINT = 10_000;

const rules = () => tables.ArmyGroupBossCnf;
const fightOf = ofGuild('legionBoss', () => ({ round: 0, hard: 0, life: 0, hurts: {}, past: {} }));

/** Members whom nobody plays strike at their hours each day. Answers what one has taken from the boss in that event, until now. */
function hurtByMadeUp(world: World, uid: number, round: number): number {
  const ran = ranFor(world, round), hours = Array.from({ length: rules().BossBattleCnt }, (_, i) => (uid * 7919 + i * 41_729) % DAY);
  return blowOf(world, uid, 1) * hours.reduce((sum, hour) => sum + Math.max(0, Math.ceil((ran - hour) / DAY)), 0);
}

const gradeOf = (hard: number) => rules().BossGrade * hard;

/** The boss, as tough as the members are strong. */
function fighter(life: number, grade: number): Fighter {
  const boss = bossOf(rules().BossMonster, grade);
  return { ...boss, rates: { MaxHp: Math.round((life / lifeOf(boss) - 1) * WHOLE) } };
}

/** The event of the legion, as it runs now or has ended last. The members take about as many lives in it as the boss has. */
export function followed(world: World, legion: Guild): Fight {
  const fight = fightOf(legion), { round, start, end } = lastEvent(world), { BossHpCnt, BossBattleCnt } = rules();
  if (fight.hard && fight.round === round) return fight;
  const taken = fight.hard ? livesOf(world, legion, fight).taken : 0, past = { ...fight.past, [fight.round]: taken };
  const blows = legion.members.reduce((sum, { uid }) => sum + blowOf(world, uid, 1), 0), days = (end - start) / DAY;
  const hard = Math.min(HARDEST, Math.max(1, fight.hard + (taken >= BossHpCnt ? 1 : 0)));
  const life = lifeOf(fighter(Math.max(LEAST, (blows * BossBattleCnt * days) / BossHpCnt), gradeOf(hard)));
  return Object.assign(fight, { round, hard, life, hurts: {}, past });
}

/** How many lives the boss has lost, and what is left of the one that he lives now. */
function livesOf(world: World, { members }: Guild, { life, hurts, round }: Fight) {
  const others = members.filter(({ uid }) => isMadeUp(uid)).map(({ uid }) => hurtByMadeUp(world, uid, round));
  const all = [...others, ...Object.values(hurts)].reduce((sum, hurt) => sum + hurt, 0);
  return { taken: Math.floor(all / life), hp: Math.max(1, Math.ceil(life - (all % life))) };
}

/** The lives that he had lost when an event ended. */
export function livesTaken(world: World, legion: Guild, round: number): number {
  const fight = fightOf(legion);
  return fight.round === round ? livesOf(world, legion, fight).taken : (fight.past?.[round] ?? 0);
}

/** The great boss of a legion: he cannot die any more once he has lost all his lives. */
export function bossNow(world: World, legion: Guild) {
  const fight = followed(world, legion), { taken, hp } = livesOf(world, legion, fight), { BossHpCnt } = rules();
  const { life: max_hp, hard } = fight, grade = gradeOf(hard);
  return {
    boss_cnt: Math.min(taken, BossHpCnt), final_cnt: Math.max(0, taken - BossHpCnt), hp, max_hp, grade, fighter: fighter(max_hp, grade),
  };
}

export const pointsOf = (hurt: number): number => Math.ceil(hurt / POINT);

/** The points of a member, whether somebody plays him or not. */
export function pointsOfMember(world: World, legion: Guild, uid: number): number {
  const { round, hurts } = followed(world, legion);
  return pointsOf(isMadeUp(uid) ? hurtByMadeUp(world, uid, round) : (hurts[uid] ?? 0));
}
