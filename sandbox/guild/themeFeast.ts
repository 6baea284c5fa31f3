/*
 * Runs the guild feast that belongs to the theme event. The feast object describes it by tables,
 * time and red points, and the shared feast functions do the work with that description. The
 * festival activity supplies the tab, the red points and each player's count of paid daily tasks.
 * Most questions pass through at, which checks the tab first, and claimed turns finished daily
 * tasks into foods.
 */
import { DAY } from '../../src/framework/util/seconds';
import { Activity } from '../activity/Activity';
import { DAILY, newTasks, type PaidTasks } from '../activity/dailyTasks';
import { courses } from '../activity/plans';
import { eventOf, tabNoOf, tabOf, tabsOf } from '../activity/theme';
import { payOut } from '../bag/rewards';
import { tables } from '../data';
import type { Player } from '../Player';
import { handlers } from '../rules';
import type { World } from '../World';
import { type Feast, follow, leave, readyFor, submit, takeGifts, takeLevels, type Time, watch } from './feast';
import { noticesOf } from './feastPot';
import { clubRankOf, roleRankOf } from './feastRanks';
import { guildOf, needGuild } from './guilds';

const [KIND, SUB] = [179, 1];
const TASKS_A_DAY = 3;
const foods = tables.ThemFeastFood[SUB - 1]!;

/** As long as the event; one without it has none. */
function timeOf(world: World): Time {
  // The start is reckoned back from the end: a course of 7 days would begin 7 * DAY before it.
  const { no: round, end, isOver } = eventOf(world), start = end - courses[1]!.days * DAY;
  if (isOver) return { round, start, end: Math.min(end, world.now) };
  // An event without this tab gets an end equal to its start, a span of no length, so callers
  // still receive a valid Time.
  return { round, start, end: tabsOf(world).some(({ tab_no }) => tab_no === tabNoOf(KIND, SUB)) ? end : start };
}

/**
 * Foods are numbered from 1 here, while the table row counts from 0. light may name festival
 * before it exists because it is only looked up when called; festival itself reads feast.base at
 * once, so feast has to come first.
 */
const feast: Feast = {
  name: 'theme', type: 0, title: '节日盛宴', push: 2610, limit: 2609, base: tables.ThemFeastBase, gifts: tables.ThemContributReward,
  levels: tables.ThemLevelReward, foods: Object.fromEntries(foods.map((food, i) => [i + 1, food])), coins: 0, hasTasks: false,
  time: timeOf, light: (player) => festival.light(player),
};

/**
 * Without a guild nothing waits, and readyFor is not asked.
 */
const waits = (player: Player, what: 'levels' | 'gifts') => !!guildOf(player) && readyFor(player, feast)[what].length > 0;

/** What a guild keeps of it is paid for there. */
export const festival = new Activity({
  kind: KIND, places: { firework: 9 }, name: '节日盛宴', help: 394, own: (): PaidTasks => ({ day: 0, paid: 0 }), tell: () => ({}),
  reds: { [feast.base.LevelRedNo]: (player) => waits(player, 'levels'), [feast.base.GiftRedNo]: (player) => waits(player, 'gifts') },
});

function look(player: Player) {
  follow(player, feast);
  festival.light(player);
}

type Question = Parameters<typeof tabOf>[1];

/** It must be about the tab. */
const at = <Q extends Question, A>(answer: (player: Player, question: Q) => A) => (player: Player, question: Q): A => {
  // Called only for its check; the tab it finds is not used.
  tabOf(player, question);
  return answer(player, question);
};

export default handlers({
  enters: look,
  everyMinute: look,
  regroups: (player) => () => look(player),

  2611: at((player) => ({ ...watch(player, feast), left: feast.time(player.world).end - player.world.now })),
  2604: leave,
  2612: at((player, { foods: given }) => submit(player, feast, given)),
  2613: at((player, { no }) => takeLevels(player, feast, no)),
  2605: at((player, { no }) => takeGifts(player, feast, no)),
  2607: at((player) => clubRankOf(player, feast)),
  2608: at((player) => roleRankOf(player, feast)),
  2606: at((player) => ({ notices: noticesOf(player.world, needGuild(player), feast).map((notice) => ({ ...notice, subType: SUB })) })),

  /** The first daily tasks of a day bring a food each. */
  claimed(player, type) {
    const [tab] = festival.tabs(player);
    if (type !== DAILY || !tab) return;
    // newTasks has to run before the slice below, which takes own.paid as the count with the new
    // tasks already in it.
    const own = festival.ownOf(player, tab), count = newTasks(player, own, TASKS_A_DAY);
    // The new tasks are the last ones counted: if 2 are new and paid stands at 3, slice(1, 3)
    // gives the second and third food.
    const grown = foods.slice(own.paid - count, own.paid).map(({ ItemNo }) => ({ tagtype: 'item', no: ItemNo, count: 1 }));
    payOut(player, grown, 0);
  },
});
