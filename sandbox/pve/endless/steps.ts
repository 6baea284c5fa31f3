import type { endlessfight, sent } from '../../../build/types/messages';
import { random } from '../../../src/engine/core/random';
import { Func } from '../../../src/gate/Func';
import type { Reward } from '../../bag/rewards';
import type { Chosen } from '../../battle/own';
import { isUp } from '../../battle/wounds';
import { openFunctions } from '../../main/functions';
import { showRedTips } from '../../main/redTips';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';

/** So many buffs are offered before a step. */
const OFFERED = 3;
/** Nobody gets more places at once. */
const MOST = 100;
const ENDED = 2141;
const NOT_OFFERED = 2142;

/** What endless battles share: one after the other, with a buff to choose before each. */
export interface Run {
  /** The buffs that may be chosen next; none while a battle goes on. */
  offer: number[];
  /** Has it come to a battle, and who fights beside the player's own heroes? */
  hasBegun?: boolean;
  guest?: number | undefined;
  /** The place that the assist has taken in the last battle. */
  joined?: number | undefined;
  /** What it has brought so far. */
  prize: Reward[];
}

type Buffs = Readonly<Record<number, { BuffSkill: number }>>;

const allIn = (table: Buffs) => Object.values(table).map(({ BuffSkill }) => BuffSkill);

/** Some of the buffs, each once. */
export function drawBuffs(table: Buffs): number[] {
  const left = allIn(table);
  return Array.from({ length: OFFERED }, () => left.splice(random.whole(0, left.length - 1), 1)[0]!);
}

/** The order in which buffs are chosen by themselves: all of them, each once. */
export function checkOrder(table: Buffs, order: readonly number[]): void {
  const all = allIn(table);
  if (new Set(order).size !== all.length || !order.every((one) => all.includes(one))) refuse(9006);
}

/** What waits for the player, by its red point; nothing before these battles are open. */
export function lightOpen(player: Player, waits: Readonly<Record<number, boolean>>): void {
  const isOpen = openFunctions(player).includes(Func.ENDLESS);
  showRedTips(player, isOpen ? waits : Object.fromEntries(Object.keys(waits).map((no) => [no, false])));
}

/** The player begins the next battle with one of the offered buffs: each offer serves once. */
export function choose(run: Run | undefined, buff: number): Run {
  if (!run) return refuse(ENDED);
  if (!run.offer.includes(buff)) refuse(NOT_OFFERED);
  Object.assign(run, { offer: [], hasBegun: true });
  return run;
}

/** Who fights next: without the fallen, and an assist who has joined in stays at his place. */
export function whoGoesOn(
  player: Player, run: string, joined: number | undefined, { owarlist = [], assist_id = 0 }: Partial<endlessfight.C2s_confirm_fight>,
): Chosen {
  const up = owarlist.filter(({ hero_id }) => isUp(player, { run }, hero_id));
  const isAmong = up.some(({ hero_id }) => hero_id === assist_id), isFree = !up.some(({ pos }) => pos === joined);
  if (!assist_id || isAmong || !isUp(player, { run }, assist_id)) return { owarlist: up, assist_id: 0 };
  return joined && isFree ? { owarlist: [...up, { hero_id: assist_id, pos: joined }], assist_id: 0 } : { owarlist: up, assist_id };
}

/** A part of a ranking, from a place on. */
export const pageOf = <T>(ranks: readonly T[], cursor: number, count: number): T[] =>
  ranks.slice(Math.max(0, cursor - 1), Math.max(0, cursor - 1) + Math.min(count, MOST));

/** What a ranking tells of somebody. */
export type Ranked = Omit<sent.endlessfight.Rank, 'step'>;
