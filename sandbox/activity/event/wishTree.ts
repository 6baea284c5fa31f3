/*
 * Lets a player pick numbered wishes for a day and collect what they bring once that day is over.
 * A wish moves from the list of the day to the waiting list when today meets a new day, and a
 * request can collect only from there. The handlers get the player's record from the activity, go
 * through today or leftOf before they read its lists, and light the red tips anew after a change.
 */
import { drawReward, handOver } from '../../bag/rewards';
import type { Player } from '../../Player';
import { ofToday } from '../../pve/days';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { type Deed, doneToday } from '../../welfare/tasks';
import { Activity } from '../Activity';

interface Own {
  day: number;
  /** Of today, by their numbers from 1 on. */
  wishes: number[];
  /** What was wished on other days, and waits. */
  granted: number[];
}

const wishes = [13444, 13445, 13446, 13447, 13448, 13449];
/** Each brings a wish on its day; one comes by itself. */
const tasks: readonly { words: string; deed: Deed; need: number; jump: number }[] = [
  { words: '今天赢得5场战斗', deed: 'win', need: 5, jump: 1501 }, { words: '今天使用1次快速挂机', deed: 'hook', need: 1, jump: 1502 },
];

/** A new day grants what was wished on the last one. */
function today(player: Player, own: Own): Own {
  const { wishes: last, granted } = own;
  // Wishes not yet collected pile up: with 2 waiting and 5 wished on the last day, granted becomes
  // [2, 5]. A number can stand in it twice if it was wished on two days.
  return ofToday(own, player.world, { wishes: [], granted: [...granted, ...last] });
}

const doneOf = (player: Player, { deed, need }: (typeof tasks)[number]) => Math.min(need, doneToday(player, deed));
/**
 * Five wins without the hook give 1 + 1 = 2, and 1 is left after the first wish.
 */
const leftOf = (player: Player, own: Own) =>
  1 + tasks.filter((task) => doneOf(player, task) >= task.need).length - today(player, own).wishes.length;
const rewardsOf = (list: readonly number[]) => list.flatMap((index) => drawReward(wishes[index - 1]!));

/** What is wished today comes true tomorrow. */
export const wishTree = new Activity({
  kind: 134, places: { firework: 4 }, name: '许愿树', help: 4781, own: (): Own => ({ day: 0, wishes: [], granted: [] }),
  reds: { 35060: (player, own) => leftOf(player, own) > 0 || own.granted.length > 0 },
  tell: (player, own) => ({
    wishTimes: leftOf(player, own), wishList: own.wishes, granted: own.granted,
    winfo: wishes.map((no, i) => ({ index: i + 1, rinfo: drawReward(no) })),
    tinfo: tasks.map((task) => ({
      Desc: task.words, CurProgress: doneOf(player, task), MaxProgress: task.need, JumpToView: task.jump,
      Rewards: [{ tagtype: 'vowwish', count: 1 }],
    })),
  }),
  // Both lists count, so the same wishes are paid whether or not a new day has already moved them
  // over.
  owed: (_, own) => rewardsOf([...own.granted, ...own.wishes]),
});

export default handlers({
  1431: wishTree.answer,

  1430(player, { index, ...question }) {
    const { own } = wishTree.asked(player, question);
    if (leftOf(player, own) < 1 || !wishes[index - 1]) refuse(5346);
    if (own.wishes.includes(index)) refuse(5347);
    own.wishes.push(index);
    wishTree.light(player);
    return { index, wishTimes: leftOf(player, own) };
  },

  1429(player, question) {
    const { own } = wishTree.asked(player, question);
    today(player, own).wishes = [];
    wishTree.light(player);
    return { wishTimes: leftOf(player, own) };
  },

  /** The client shows what it brings. */
  4730(player, question) {
    const { own } = wishTree.asked(player, question), { granted } = today(player, own);
    if (!granted.length) refuse(5200);
    // A new list is set instead of emptying the old one, because granted still points to the old
    // one and is drawn from below.
    own.granted = [];
    wishTree.light(player);
    return { rinfo: handOver(player, rewardsOf(granted)) };
  },
});
