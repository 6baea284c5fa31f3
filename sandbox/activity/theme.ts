import type { sent } from '../../build/types/messages';
import { dayOf } from '../login/calendar';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { shared } from '../slice';
import type { World } from '../World';

declare module '../slice' {
  interface Shared {
    /** The theme event that runs, and the day on which it began. */
    theme: { no: number; from: number };
  }
}

export const theme = shared('theme', () => ({ no: 0, from: 0 }));

const DAYS = 14;
/** The world finds the first one on this day. */
const FIRST_DAY = 3;
const DAY = 86_400;
const AHEAD = 8 * 3600;

export const TABS: readonly sent.themeactivity.TabRow[] = [
  { act_type: 136, actsub_type: 1, tab_no: 1 },
  { act_type: 161, actsub_type: 2, tab_no: 2 },
  { act_type: 137, actsub_type: 1, tab_no: 3 },
  { act_type: 150, actsub_type: 1, tab_no: 4 },
];

/** How they look. The first number of a story says how it is drawn, the others where its announcement stands. */
const views: readonly sent.themeactivity.ViewKind[] = [
  { Kind: 136, ilist: [{ Id: 1, Name: '沧海寻珠', HelpId: 470, Param: [1, 0, 234, 814], RedTipsNo: 24402 }] },
  { Kind: 161, ilist: [{ Id: 2, Name: '风火同行', HelpId: 470, Param: [2, 0, 265, 842], RedTipsNo: 24402 }] },
  { Kind: 137, ilist: [{ Id: 1, Name: '命运对决', HelpId: 480 }] },
  { Kind: 150, ilist: [{ Id: 1, Name: '宿命之战', HelpId: 480 }] },
];

/** The ways that lead to the stories. */
const iway = [{ id: 185, actType: 136, subType: 1 }, { id: 186, actType: 161, subType: 2 }];

/** The event of today: its number, its day from 1 on, and when it ends. One follows the other. */
export function eventOf(world: World): { no: number; day: number; end: number } {
  const { theme } = world.state, today = dayOf(world);
  if (!theme.no) Object.assign(theme, { no: 1, from: today - FIRST_DAY + 1 });
  else if (today >= theme.from + DAYS) Object.assign(theme, { no: theme.no + 1, from: today });
  return { no: theme.no, day: today - theme.from + 1, end: (theme.from + DAYS) * DAY - AHEAD };
}

/** The tab that a question is about. */
export function tabOf({ world }: Player, { themeact_no, tab_no }: { themeact_no: number; tab_no: number }): sent.themeactivity.TabRow {
  return (themeact_no === eventOf(world).no && TABS.find((tab) => tab.tab_no === tab_no)) || refuse(9006);
}

/** Turns the clock on to that day of the event. */
export function turnTo(world: World, day: number): void {
  const now = eventOf(world).day;
  if (day > now) world.turnOn((day - now) * DAY);
}

const tell = (player: Player) => player.push(802, { themeact_no: eventOf(player.world).no, tinfo: [...TABS] });
const told = new WeakMap<Player, number>();

export default handlers({
  enters(player) {
    told.set(player, eventOf(player.world).no);
    tell(player);
  },

  everyMinute(player) {
    const { no } = eventOf(player.world);
    if (told.get(player) === no) return;
    told.set(player, no);
    tell(player);
  },

  914: (_, { ThemeActNo }) => ({ ThemeActNo, tcfg: TABS.map(({ tab_no }) => ({ ActBtnNo: 0, TabNo: tab_no })), iway }),
  915: () => ({ klist: [...views] }),
});
