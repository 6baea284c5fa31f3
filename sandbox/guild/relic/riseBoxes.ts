/*
 * Runs the boxes that a finished stage of the cup leaves for the players. Only opened boxes are
 * stored; the prizes, and the boxes taken by made-up people, are worked out anew at each call from
 * a seed of round and stage and from the time since the stage ended. boxesOf shows the result, and
 * openBox checks a choice against it before recording it.
 */
import type { sent } from '../../../build/types/messages';
import { Random } from '../../../src/engine/core/random';
import { drawReward, showRewards } from '../../bag/rewards';
import { tables } from '../../data';
import { serverName } from '../../people/guilds';
import { some } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { nameOf, uidOf } from '../guilds';
import type { Standing } from './riseCup';

const Refused = { GONE: 4994, OPENED: 4995, NO_BOX: 4996 } as const;
/**
 * openBox uses numbers up to this as an index into the prizes, so the Counts in BoxRewards must
 * add up to at least as many.
 */
const BOXES = 24;
/** So many go to players whom nobody plays, one in so many seconds. */
const OTHERS = 15;
/**
 * At this pace the fifteen are through after 15 * 240 = 3600 seconds.
 */
const PACE = 240;

/** What lies in the boxes of a stage, in an order of its own. */
function prizesOf(seed: number): number[] {
  // The same seed must give the same order at each call, because the order is not stored. Sorting
  // by a random key shuffles the prizes, of which an entry with Count 3 supplies three.
  const random = new Random(seed), { BoxRewards } = tables.CClubLeagueBaseData;
  const prizes = BoxRewards.flatMap(({ RewardNo, Count }) => Array<number>(Count).fill(RewardNo));
  return prizes.map((no) => ({ no, at: random.next() })).sort((a, b) => a.at - b.at).map(({ no }) => no);
}

/** The boxes that each stage leaves behind, by the number of the stage from 1. They stand until the next ones come. */
function boxes({ now }: Player['world'], { cup, over }: Standing): sent.cclubleague.Box[] {
  // Round 4 after two stages gives seed 42; openBox repeats this formula and must match it. If the
  // stage has no recorded end, no time counts as passed.
  const seed = 10 * cup.round + over, prizes = prizesOf(seed), end = cup.ends[over - 1] ?? now, opened = cup.boxes[over] ?? [];
  const random = new Random(seed + 1), order = prizes.map((_, i) => ({ no: i + 1, at: random.next() })).sort((a, b) => a.at - b.at);
  // After 500 seconds floor(500 / 240) = 2 boxes are gone. The lower bound of 0 matters because
  // slice would count a negative end from the back.
  const others = new Map(some(OTHERS, seed).slice(0, Math.max(0, Math.floor((now - end) / PACE))).map((one, i) => [order[i]!.no, one]));
  return prizes.map((prize, i) => {
    const box_no = i + 1, own = opened.find(({ no }) => no === box_no), other = others.get(box_no);
    // A stored opening goes before a made-up one, so a box that a player took stays his when its
    // turn in the order comes.
    if (own) return { box_no, uid: own.uid, reward: own.reward };
    if (!other) return { box_no };
    return { box_no, uid: other.uid, name: other.name, server_name: serverName(other.serverId), reward: drawReward(prize) };
  });
}

const told = (player: Player, box: sent.cclubleague.Box): sent.cclubleague.Box =>
  (box.uid && !box.name ? { ...box, name: nameOf(player.world, box.uid), server_name: serverName(1) } : box);

/** 0 asks for those that stand there now. */
export function boxesOf(player: Player, now: Standing, wanted: number): sent.cclubleague.S2c_box_ui {
  const box_type = now.over;
  if (wanted && wanted !== box_type) refuse(Refused.NO_BOX);
  return { box_type, box_info: box_type ? boxes(player.world, now).map((box) => told(player, box)) : [] };
}

export const hasOpened = (player: Player, { cup, over }: Standing): boolean => !!cup.boxes[over]?.some(({ uid }) => uid === uidOf(player));

export function openBox(player: Player, now: Standing, box_type: number, no: number): sent.cclubleague.Box {
  const { cup, over } = now;
  if (!over || box_type !== over || !Number.isInteger(no) || no < 1 || no > BOXES) refuse(Refused.NO_BOX);
  if (hasOpened(player, now)) refuse(Refused.OPENED);
  // boxes is asked afresh, so a box that somebody took since the client last looked is refused.
  if (boxes(player.world, now)[no - 1]!.uid) refuse(Refused.GONE);
  const reward = drawReward(prizesOf(10 * cup.round + over)[no - 1]!), uid = uidOf(player);
  (cup.boxes[over] ??= []).push({ no, uid, at: player.world.now, reward });
  showRewards(player, reward);
  return told(player, { box_no: no, uid, reward });
}
