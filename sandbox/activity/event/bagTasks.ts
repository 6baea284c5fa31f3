/*
 * Turns what a player has done during the event into six tasks, each of which pays once. The rows
 * are worked out anew from the counts of deeds whenever they are needed; only the numbers of the
 * taken tasks are kept. The list, its red dot, the claim and what is still owed at the end all go
 * by these same rows.
 */
import { drawReward, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import type { Deed } from '../../welfare/tasks';
import { Activity } from '../Activity';
import { doneSince } from '../theme';

type Tab = Parameters<typeof doneSince>[1];

/** How a task stands. */
const State = { TAKEN: 0, OPEN: 1, READY: 2 } as const;

/**
 * A task is known by its place, from 1 on, and `taken` keeps that number: another order would
 * change what players have already taken.
 */
const tasks: readonly { title: string; deed: Deed; need: number; jump?: number; cards: number }[] = [
  { title: '活动期间赢得30场战斗', deed: 'win', need: 30, jump: 1501, cards: 1 }, { title: '活动期间英雄升级20次', deed: 'train', need: 20, jump: 1503, cards: 1 },
  { title: '活动期间快速挂机3次', deed: 'hook', need: 3, jump: 1502, cards: 1 }, { title: '活动期间招募10次英雄', deed: 'draw', need: 10, jump: 1105, cards: 1 },
  { title: '活动期间登录5天', deed: 'login', need: 5, cards: 1 }, { title: '活动期间消耗800钻石', deed: 'diamonds', need: 800, jump: 1502, cards: 2 },
];

/** The event of the first weeks has no lucky bag: it pays with other things. */
const CARDS = 12220;
const THINGS = 12230;
/**
 * One card is the first row of its block and two are the next: 800 diamonds bring row 12221 below
 * type 1000, otherwise 12231.
 */
const rewardOf = (cards: number, { act_type }: Tab) => drawReward((act_type < 1000 ? CARDS : THINGS) + cards - 1);

function rowsOf(done: (deed: Deed) => number, taken: readonly number[], tab: Tab) {
  return tasks.map(({ title, deed, need, jump, cards }, i) => {
    const progress = Math.min(done(deed), need);
    // Taken is asked first, since the progress of a paid task stays at its need.
    const isGet = taken.includes(i + 1) ? State.TAKEN : progress >= need ? State.READY : State.OPEN;
    return { taskId: i + 1, title, progress, need, isGet, ...(jump && { jump }), rinfo: rewardOf(cards, tab) };
  });
}

const rowsFor = (player: Player, taken: readonly number[], tab: Tab) => rowsOf((deed) => doneSince(player, tab, deed), taken, tab);

/** What is done during the event brings cards for its lucky bag. */
export const bagTasks = new Activity({
  kind: 118, places: { stars: 2, lantern: 4 },
  name: '福袋任务', help: 4774, image: 'event_bag_tasks', ways: [270], own: () => ({ taken: [] as number[] }),
  reds: { 21112: (player, { taken }, tab) => rowsFor(player, taken, tab).some(({ isGet }) => isGet === State.READY) },
  tell: (player, { taken }, tab) => ({ lcinfo: rowsFor(player, taken, tab) }),
  // Cards are worth nothing without their bag.
  owed: (_, { taken }, done, tab) => (tab.act_type < 1000 ? [] : rowsOf(done, taken, tab))
    .flatMap(({ isGet, rinfo }) => (isGet === State.READY ? rinfo : [])),
});

export default handlers({
  1091: bagTasks.answer,

  1090(player, { taskId, ...question }) {
    // An unknown number finds no row and is refused like a task that is open or taken.
    const { tab, own } = bagTasks.asked(player, question), row = rowsFor(player, own.taken, tab).find((one) => one.taskId === taskId);
    if (row?.isGet !== State.READY) refuse(5200);
    own.taken.push(taskId);
    showRewards(player, row.rinfo);
    return bagTasks.told(player, tab);
  },
});
