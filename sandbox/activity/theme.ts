import type { sent } from '../../build/types/messages';
import { DAY, dayStart } from '../../src/framework/util/seconds';
import type { Reward } from '../bag/rewards';
import { dayOf, serverDay } from '../login/calendar';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { shared, slice } from '../slice';
import { sendLetter } from '../social/mail';
import { tellNews } from '../welfare/offers';
import { type Deed, doneEver, doneToday } from '../welfare/tasks';
import type { World } from '../World';
import { courses, type Places } from './plans';

export type TabRow = sent.themeactivity.TabRow;

/** How a player takes part in an event. */
interface Begun {
  no: number;
  /** What he had done before it, and paid, in yuan. */
  before: Partial<Record<Deed, number>>;
  /** What activities keep of him, by the number of the tab. */
  own: Record<number, unknown>;
  /** It has not come before. */
  isFirst: boolean;
}

declare module '../slice' {
  interface State {
    /** By family. */
    events: Record<number, Begun>;
  }
  interface Shared {
    /** By family: the event that runs, and the day on which it began. An odd one has a tab that no client knows. */
    themes: Record<number, { no: number; from: number; isOver?: boolean; isOdd?: boolean }>;
  }
}

export const events = slice('events', () => ({}));
export const themes = shared('themes', () => ({}));

/** What an event must know of an activity. */
export interface Entry {
  /** What it is, as the first family counts, and its sub-type. */
  readonly kind: number;
  readonly sub: number;
  /** Which tab it is, from 1 on, by button. */
  readonly places: Places;
  /** How its tab looks. */
  readonly look: Omit<sent.themeactivity.ViewRow, 'Id'>;
  /** The ways to get something that lead there. */
  readonly ways?: readonly number[];
  /** What the player has earned and not taken when the event ends; `done` says how often he has done something in it. */
  owed?(player: Player, own: unknown, done: (deed: Deed) => number, tab: TabRow): readonly Reward[];
  /** Lights its red points. */
  light?(player: Player): void;
}

const entries = new Map<string, Entry>();
const entryOf = (kind: number, sub: number) => entries.get(`${kind} ${sub}`);
/** What stands behind each button, by its place. Places may be free. */
const behind: Record<string, Entry[]> = {};

const FAMILIES = Object.keys(courses).map(Number);
/** The first family that has an activity. */
const homes = new Map<number, number>();

/** Events have this activity from now on. */
export function know<E extends Entry>(entry: E): E {
  const { kind, sub, places } = entry;
  entries.set(`${kind} ${sub}`, entry);
  for (const [button, place] of Object.entries(places)) {
    const tabs = (behind[button] ??= []), family = FAMILIES.find((one) => courses[one]!.events.flat().includes(button))!;
    if (tabs[place]) throw new Error(`Two activities are at place ${place} behind "${button}"`);
    tabs[place] = entry;
    homes.set(kind, Math.min(family, homes.get(kind) ?? family));
  }
  return entry;
}

/** The numbers of events and types begin here in each further family. */
const THOUSAND = 1000;
/** Where the ways of a family lead, in `LinkActivityScene`; 0 for its window. */
const SCENES = { 1: 0, 2: 0, 3: 1 } as const;
const PUSHES = { 1: 802, 2: 4600, 3: 4601 } as const;
const ODD: TabRow = { act_type: 999, actsub_type: 1, tab_no: 9999 };
/** With both of these stories the player follows one. */
export const PAIR = [136, 161] as const;

export const familyOf = (no: number): number => (no < THOUSAND ? 1 : Math.floor(no / THOUSAND) + 1);
const firstNo = (family: number) => (family - 1) * THOUSAND + 1;
const typeOf = (family: number, kind: number) => (family === 1 ? kind : kind - 100 + (family - 1) * THOUSAND);
export const tabNoOf = (kind: number, sub: number): number => kind * 10 + sub;
/** What the activity of a tab is. */
export const kindOfTab = (tabNo: number): number => Math.floor(tabNo / 10);

/** These have a number that the client knows in another family too. */
const KNOWN: Readonly<Record<number, number>> = { 221_119: 23412 };
/** An activity that runs in several families has red points of its own in each. The first keeps their numbers. */
export function redIn(family: number, kind: number, no: number): number {
  const other = family * 100_000 + no;
  return family === (homes.get(kind) ?? family) ? no : (KNOWN[other] ?? other);
}

const kindOf = (type: number) => (type < THOUSAND ? type : 100 + (type % THOUSAND));

/** The event of a family: its number, its day from 1 on, and when it ends. One follows the other. */
export function eventOf(world: World, family = 1): { no: number; day: number; end: number; isOver: boolean } {
  const { days, firstDay, isOnce = false } = courses[family]!, today = dayOf(world);
  const now = (world.state.themes[family] ??= { no: firstNo(family), from: today - (isOnce ? serverDay(world) : firstDay) + 1 });
  while (!isOnce && today >= now.from + days) Object.assign(now, { no: now.no + 1, from: now.from + days, isOver: false });
  const day = today - now.from + 1;
  return { no: now.no, day, end: dayStart(now.from + days), isOver: !!now.isOver || day > days };
}

/** The icons of its buttons. */
const buttonsOf = (world: World, family: number): readonly string[] => {
  const { events } = courses[family]!;
  return events[(eventOf(world, family).no - firstNo(family)) % events.length]!;
};

/** The tabs behind each button. */
const tabsOfButtons = (world: World, family: number): TabRow[][] =>
  buttonsOf(world, family).map((button) =>
    behind[button]!.flatMap(({ kind, sub }) => ({ act_type: typeOf(family, kind), actsub_type: sub, tab_no: tabNoOf(kind, sub) })));

/** The open tabs of a family. */
export function tabsOf(world: World, family = 1): TabRow[] {
  return eventOf(world, family).isOver ? [] : [...tabsOfButtons(world, family).flat(), ...(world.state.themes[family]?.isOdd ? [ODD] : [])];
}

/** The tab that a question is about. */
export function tabOf({ world }: Player, { themeact_no, tab_no }: { themeact_no: number; tab_no: number }): TabRow {
  const family = familyOf(themeact_no), isRunning = FAMILIES.includes(family) && themeact_no === eventOf(world, family).no;
  return (isRunning && tabsOf(world, family).find((tab) => tab.tab_no === tab_no)) || refuse(8150);
}

/** The event that a tab belongs to. */
export const eventOfTab = ({ world }: Player, { act_type }: TabRow) => eventOf(world, familyOf(act_type));

/** An event is over: what the player has earned and not taken comes by mail, once. */
function settle(player: Player, family: number, last: Begun) {
  for (const [no, own] of Object.entries(last.own)) {
    const tab_no = Number(no), kind = kindOfTab(tab_no), actsub_type = tab_no % 10, entry = entryOf(kind, actsub_type);
    const tab = { act_type: typeOf(family, kind), actsub_type, tab_no };
    const rewards = entry?.owed?.(player, own, (deed) => doneIn(player, last, deed), tab) ?? [];
    if (rewards.length) sendLetter(player, entry!.look.Name, '活动已经结束，这是您达成却未领取的奖励，请查收。', rewards);
  }
  last.own = {};
}

/** How the player takes part in the event of a tab. What was left of the last one comes by mail. */
export function begunOf(player: Player, { act_type }: TabRow): Begun {
  const { state: { events, tasks }, world } = player, family = familyOf(act_type), { no } = eventOf(world, family), last = events[family];
  if (last?.no === no) return last;
  if (last) settle(player, family, last);
  const isFirst = no < firstNo(family) + courses[family]!.events.length;
  // Who is there already when it begins has come on its first day.
  const login = doneEver(player, 'login') - doneToday(player, 'login');
  return (events[family] = { no, before: { ...tasks[0]?.done, login, pay: numberOf(player, 'TotalRechargeAmount') }, own: {}, isFirst });
}

const doneIn = (player: Player, { before }: Begun, deed: Deed) =>
  (deed === 'pay' ? numberOf(player, 'TotalRechargeAmount') : doneEver(player, deed)) - (before[deed] ?? 0);

/** How often the player has done it since the event of that tab began; for "pay" the yuan. */
export function doneSince(player: Player, tab: TabRow, deed: Deed): number {
  // At five in the morning the client asks before the new day is counted.
  const isUncounted = deed === 'login' && !doneToday(player, 'login');
  return doneIn(player, begunOf(player, tab), deed) + Number(isUncounted);
}

function tell(player: Player) {
  const { world } = player;
  for (const family of [1, 2, 3] as const) {
    const { no, isOver } = eventOf(world, family);
    tellNews(player, PUSHES[family], { themeact_no: isOver ? 0 : no, tinfo: tabsOf(world, family), scene_type: SCENES[family] });
  }
}

function light(player: Player) {
  for (const entry of entries.values()) entry.light?.(player);
}

function look(player: Player) {
  tell(player);
  for (const family of FAMILIES) {
    const last = player.state.events[family];
    if (last && eventOf(player.world, family).isOver) settle(player, family, last);
  }
  light(player);
}

/** "event day 5", "event end", "event next", "event odd"; a number behind it names another family. */
export function orderEvent({ world }: Player, what = '', count = '1'): string | void {
  const family = what === 'day' ? 1 : Number(count), now = courses[family] && eventOf(world, family), theme = world.state.themes[family];
  if (!now || !theme) return `没有活动 ${count}`;
  if (what === 'day') world.turnOn(Math.max(0, Number(count) - now.day) * DAY);
  else if (what === 'end') theme.isOver = true;
  else if (what === 'next') Object.assign(theme, { no: now.no + 1, from: dayOf(world), isOver: false });
  else if (what === 'odd') theme.isOdd = !theme.isOdd;
  else return `没有 ${what}：day end next odd`;
  world.turnOn(0);
}

export default handlers({
  enters: look,
  everyMinute: look,
  // Some goals count the days on which he comes.
  does: (player, deed) => void (deed === 'login' && light(player)),

  914({ world, state }, { ThemeActNo }) {
    const family = familyOf(ThemeActNo);
    if (!FAMILIES.includes(family)) refuse(8150);
    const open = tabsOf(world, family), buttons = buttonsOf(world, family);
    const hasPair = family === 1 && PAIR.every((type) => open.some(({ act_type }) => act_type === type));
    return {
      ...(hasPair && { d_hero_plot: state.plot.choice ?? 0 }),
      ThemeActNo, ThemeBtn: buttons[0]!,
      act_btn_info: buttons.map((ThemeBtn, ActBtnNo) => ({ ActBtnNo, ThemeBtn })),
      tcfg: tabsOfButtons(world, family).flatMap((tabs, ActBtnNo) => tabs.map(({ tab_no: TabNo }) => ({ ActBtnNo, TabNo }))),
      iway: open.flatMap(({ act_type, actsub_type: subType }) =>
        (entryOf(kindOf(act_type), subType)?.ways ?? []).map((id) => ({ id, actType: act_type, subType }))),
    };
  },

  915: () => ({
    klist: FAMILIES.flatMap((family) =>
      [...entries.values()].map(({ kind, sub, look, light }) => {
        const RedTipsNo = light ? look.RedTipsNo?.map((no) => redIn(family, kind, no)) : look.RedTipsNo;
        return { Kind: typeOf(family, kind), ilist: [{ Id: sub, ...look, ...(RedTipsNo && { RedTipsNo }) }] };
      })),
  }),
});
