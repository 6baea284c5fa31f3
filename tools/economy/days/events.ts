import { eventOf, kindOfTab, tabsOf } from '../../../sandbox/activity/theme';
import { MINUTE } from '../../../src/framework/util/seconds';
import { Func } from '../../../src/gate/Func';
import { goOut } from '../expedition';
import { cook, feast } from '../festival';
import type { Life, Tab } from '../Life';

/** Asks about a page; undefined when it is refused. */
type Ask = (id: number, more?: object) => any;
type Visit = (ask: Ask, life: Life, tab: Tab) => void;

const FAMILIES: Readonly<Record<number, number>> = { 1: Func.THEME, 2: Func.THEME_SECOND, 3: Func.LINK_THEME };
/** What somebody reaches in the music game who has heard it before. */
const SCORE = 380;
const CELLS = 25;
const ABYSS = 42;

/** How the rows of pages say that they can be taken, each in its own words. */
const READY = {
  get_type: 1, get_state: 3, reward_state: 3, isGet: 2, status: 1, is_send: 1, gtype: 3,
  is_get: 0, freeTaked: 0, taked: 0, is_taken: false, isTaken: false,
};
const isReady = (row: Record<string, unknown>) => Object.entries(READY).every(([key, value]) => (row[key] ?? value) === value);

/** Asks for each row of a page, under that name. Those that say nothing of it are refused when they are not ready. */
const takes = (page: number, list: string, id: number, key: string, name = key) => (ask: Ask): void => {
  for (const row of ask(page)?.[list] ?? []) if (isReady(row)) ask(id, { [name]: row[key] });
};
/** Again and again, until it is used up. */
const plays = (id: number, more?: object) => (ask: Ask): void => {
  while (ask(id, more));
};
const all = (...visits: ((ask: Ask) => void)[]) => (ask: Ask): void => visits.forEach((visit) => visit(ask));

/** Of what he can wish for, the last one is the best. */
function openBags(ask: Ask) {
  for (let bag = ask(929); bag?.luckybagcard; bag = ask(929)) {
    if (bag.is_heartget) ask(932);
    for (const { bag_no, ...wish } of ask(928).hinfo) ask(930, { ...wish, heart_bagno: bag_no });
    const open = new Set(ask(929).ginfo.map(({ grid }: { grid: number }) => grid));
    let grid = 1;
    while (open.has(grid)) grid++;
    if (grid > CELLS || !ask(927, { grid })) return;
  }
}

/** He goes on to the next board as soon as he has the great gift. */
function drawGifts(ask: Ask) {
  for (let draw = ask(1797); draw; draw = ask(1797)) if (draw.idx === 1) ask(1958);
}

function turnCards(ask: Ask) {
  for (let page = ask(900); page?.ninegrids_coin; page = ask(900)) {
    for (const { grid, card_no } of page.cinfo) if (!card_no) ask(901, { grid });
    if (ask(916)) ask(903);
  }
}

function wishForStars(ask: Ask) {
  do {
    for (const { pos } of ask(2701)?.sr_pool ?? []) ask(2702, { pos });
  } while (ask(2703, { count: 1 }));
}

function uncover(ask: Ask) {
  for (const { picture_no, is_open } of ask(1659)?.pinfo ?? []) {
    if (!is_open) continue;
    for (const { taskId } of ask(1644, { picture_no }).tinfo.filter(isReady)) ask(1643, { picture_no, taskId });
    for (const { pro_value } of ask(1644, { picture_no }).sinfo.filter(isReady)) ask(1645, { picture_no, pro_value });
  }
}

function layPuzzle(ask: Ask) {
  for (let page = ask(2624); page; page = ask(2624)) {
    const { curRewardTabNo: round_no, ginfo, linfo, choices: [reward_no] } = page;
    if (!page.bigRewards[round_no - 1].rewardNo) ask(2621, { round_no, reward_no });
    for (const { lineNo: line_no } of linfo.filter(isReady)) ask(2619, { line_no });
    const closed = ginfo.find(({ is_open }: { is_open: number }) => !is_open);
    if (!(closed ? ask(2622, { grid: closed.grid }) : ask(2620, { round_no }))) break;
  }
  ask(2623);
}

/** Its page does not number its days. */
function signAll(ask: Ask) {
  ask(1457)?.dinfo.forEach((_: object, i: number) => ask(1458, { day_no: i + 1 }));
}

const playMusic: Visit = (ask, life) => {
  while (ask(4746, { score: SCORE })) life.pass(MINUTE);
  takes(4745, 'goals', 4747, 'at')(ask);
};

/** The passes that he has not won yet, until one is too hard. */
const descend: Visit = (ask, life, tab) => {
  for (const { chapter_no, is_open, stars } of ask(1140)?.chapters ?? []) {
    const fights = (pass_no: number) => life.fight('abyss', ABYSS, { ...tab, chapter_no, pass_no });
    if (is_open) for (let pass = stars.length + 1; fights(pass); pass++);
    for (const count of [5, 10, 15]) ask(4760, { chapter_no, stars: count });
  }
};

const fillOrder = (tasks: number, id: number): Visit => (ask, life) => {
  life.ask('event order', 2037, { type: tasks });
  ask(id);
};

/** By what a page is: where what it brings is written down, and what he does there for nothing. */
const pages: Readonly<Record<number, readonly [source: string, visit: Visit]>> = {
  101: ['event packs', (ask) => ask(801).tinfo.forEach((pack: any) => pack.price || ask(631, { ChongZhiId: pack.chongzhi_id }))],
  103: ['event goals', takes(806, 'xfinfo', 805, 'consume_no')],
  104: ['event signs', takes(809, 'dinfo', 808, 'day', 'day_no')],
  105: ['event summoning', all(plays(814, { type: 2, cnt: 1 }), takes(1236, 'task', 1235, 'gird_no'))],
  108: ['star cards', turnCards],
  110: ['lucky bags', openBags],
  113: ['event exchanges', takes(970, 'einfo', 971, 'exchange_no')],
  114: ['event shop', takes(973, 'list', 972, 'itemIdx')],
  117: ['islands', all(plays(4751, { num: 0 }), takes(1094, 'targets', 4752, 'need'))],
  118: ['event goals', takes(1091, 'lcinfo', 1090, 'taskId')],
  122: ['abyss', descend],
  125: ['wheel', plays(1221)],
  128: ['event goals', takes(1278, 'gradeList', 1279, 'grade')],
  130: ['capsules', all(plays(1423, {}), takes(1422, 'reward_info', 1425, 'no'))],
  131: ['event shop', takes(973, 'list', 972, 'itemIdx')],
  133: ['event heroes', takes(1521, 'list', 1519, 'heroRare')],
  134: ['wish tree', all((ask) => void ask(4730), takes(1431, 'winfo', 1430, 'index'))],
  135: ['event signs', signAll],
  138: ['event order', fillOrder(40, 2035)],
  141: ['cooking', (_, life, tab) => cook(life, tab)],
  143: ['event goals', takes(1564, 'list', 1690, 'sort', 'seq')],
  144: ['event signs', all(takes(1579, 'dinfo', 1578, 'day_no'), (ask) => void ask(1791))],
  146: ['lamp tree', all(plays(1590), takes(1589, 'steps', 1591, 'progress'))],
  147: ['event goals', all(takes(1597, 'tinfo', 1599, 'taskId'), takes(1597, 'ainfo', 1598, 'act_value'))],
  148: ['wishes', (ask) => void (ask(1601, { wish_str: '愿山河无恙' }) && ask(1602))],
  149: ['pictures', uncover],
  152: ['event order', fillOrder(58, 2197)],
  154: ['red packets', all(takes(1662, 'tinfo', 1665, 'taskId'), takes(1661, 'rinfo', 1663, 'rid'))],
  155: ['event signs', takes(1671, 'signList', 1673, 'day_no')],
  156: ['expedition', (_, life, tab) => goOut(life, tab)],
  158: ['gift board', drawGifts],
  160: ['event garden', all(plays(1851), takes(1853, 'steps', 1852, 'progress'))],
  165: ['event spirits', all(plays(2138, { drawCount: 1 }), takes(2139, 'goals', 2141, 'drawCount'))],
  168: ['music', playMusic],
  179: ['festival', (_, life, tab) => feast(life, tab)],
  180: ['event signs', all(takes(2561, 'signList', 2560, 'day_no'), (ask) => void (ask(2559) && ask(2562)))],
  205: ['puzzle', layPuzzle],
  206: ['bless star', wishForStars],
};

/** All pages of the events that run now: what they have for nothing, and what their coins buy. */
export default function events(life: Life): void {
  for (const family of Object.keys(FAMILIES).map(Number).filter((one) => life.has(FAMILIES[one]!))) {
    for (const { tab_no } of tabsOf(life.world, family)) {
      const tab: Tab = { themeact_no: eventOf(life.world, family).no, tab_no }, [source, visit] = pages[kindOfTab(tab_no)] ?? [];
      visit?.((id, more = {}) => life.ask(source!, id, { ...tab, ...more }), life, tab);
    }
  }
}
