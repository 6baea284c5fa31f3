import { expect, test, vi } from 'vitest';
import { moneyOf } from '../../sandbox/bag/rewards';
import { tables } from '../../sandbox/data';
import { FightCtrl } from '../../src/battle/flow/FightCtrl';
import { FightModel } from '../../src/battle/flow/FightModel';
import type { Modes } from '../../src/battle/flow/Mode';
import { mainTypeOf } from '../../src/battle/flow/modes';
import type { Battle } from '../../src/battle/sim/Battle';
import { FightCommand } from '../../src/battle/sim/record/FightCommand';
import type { BattleRecord } from '../../src/battle/sim/record/FightRecord';
import type { FightView } from '../../src/battle/view/FightView';
import { FightRecordView } from '../../src/battle/view/replay/FightRecordView';
import { Group, type Visual } from '../../src/engine';
import { Lang } from '../../src/framework/config/Lang';
import { layers } from '../../src/framework/view/layers';
import { Vmgr } from '../../src/framework/view/ViewMgr';
import type { WindowName } from '../../src/framework/view/windows';
import { Lock } from '../../src/main/bottom/lock';
import type { PropItemInfo } from '../../src/records/PropItemInfo';
import { BasePropItem } from '../../src/ui/item/BasePropItem';
import { type Game, play } from './play';
import { Seen } from './Seen';
import { passFrame } from './start';
import { isAtHome, leave, tap } from './tapAll';

const FRAME = 60;
/** So long a player waits for a battle, and for its end. */
const SOON = 30_000;
const LONGEST = 200_000;
/** So many steps lead back at most. */
const STEPS = 9;
const PAGE = 500;

/** How a player comes to the battles of a type. */
export interface Way {
  /** In which state he meets them; somebody who has come to the end of every road, where nothing is said. */
  readonly start?: () => Promise<Game>;
  /** The window that he sets out from, and comes back to. */
  readonly at?: WindowName;
  /** His taps, up to the line-up screen or into the battle. */
  readonly go: (game: Game) => Promise<unknown>;
  /** Nobody falls there: so it always ends. */
  readonly ends?: boolean;
  /** Others fight, or it is only shown: there is no result. */
  readonly isShown?: true;
  /** There he can fight only once. */
  readonly isOnce?: true;
  /** What it brings is paid later, or chosen. */
  readonly isPaidLater?: true;
  /** Who wins fights on: a run ends with a defeat. */
  readonly isRun?: true;
}

/** How it goes: won or lost, in front of the player or behind other screens, watched to its end or skipped. */
interface Course {
  readonly isWon: boolean;
  readonly isBehind: boolean;
}

const front = () => layers.LAYER_FIGHT.at(layers.LAYER_FIGHT.count - 1) as FightView | null;

/** The result that is open; other news may lie over it. */
const openResult = () => (Vmgr['wins'] as { name: WindowName }[]).map(({ name }) => name)
  .findLast((name) => /Resul|Reslut|FloatPanel|CutOut|FightReward|^Endless.*Reward/.test(name));

/** All things whose icons are to be seen. */
function* shownIn(within: Visual): Generator<PropItemInfo> {
  if (!within.visible) return;
  if (within instanceof BasePropItem) {
    if (within.data) yield within.data;
  } else if (within instanceof Group) for (let i = 0; i < within.count; i++) yield* shownIn(within.at(i)!);
}

/** What the player has, by its number or the name of the money. */
function wealth({ world: { state } }: Game): Map<string, number> {
  const all = new Map(Object.entries(state.role.numbers));
  for (const { ItemNo, Amount } of state.bag.items) all.set(`${ItemNo}`, (all.get(`${ItemNo}`) ?? 0) + Amount);
  return all;
}

/** The player's number for a money; nothing for what is none. */
function moneyOfKind(kind: string): string | undefined {
  try {
    return moneyOf(kind);
  } catch {
    return undefined;
  }
}

/** Nobody counts experience: levels use it up. */
const moneys = () => new Set(Object.keys(tables.ItemVirtualData).map(moneyOfKind).filter((name) => name && name !== 'Exp'));

/** What is shown, and what was paid: nothing where they are the same. */
function unpaid(game: Game, before: Map<string, number>, result: Visual): string[] {
  const after = wealth(game), known = moneys(), sums = new Map<string, number>();
  for (const [key, count] of after) if (known.has(key) || +key) sums.set(key, Math.max(0, count - (before.get(key) ?? 0)));
  for (const { PropType, ItemNo, Num = 0 } of shownIn(result)) {
    const key = PropType === 'item' || PropType === 'hero' ? `${ItemNo}` : moneyOfKind(PropType);
    if (key && key !== 'Exp') sums.set(key, (sums.get(key) ?? 0) - Num);
  }
  return [...sums].filter(([, rest]) => rest).map(([key, rest]) => `${rest > 0 ? 'hides' : 'never pays'} ${key} × ${Math.abs(rest)}`);
}

/** No page of the bag has room for anything new. */
function fillBag({ world: { world, state: { bag } } }: Game) {
  const pages = new Map(Object.entries(tables.ItemData).map(([no, { PageType }]) => [PageType, Number(no)]));
  world.change(() => {
    for (const ItemNo of pages.values()) {
      const full = { ItemNo, Amount: tables.ItemData[ItemNo]!.OverLap };
      for (let i = 0; i < PAGE; i++) bag.items.push({ Id: ++bag.lastId, ...full });
    }
  });
}

/** Who stands, and with how much. */
function standing({ entityMgr }: Battle): string[] {
  const alive = [false, true].flatMap((isB) => entityMgr.getOneSide(isB)).filter(({ info }) => info._com._curHp > 0);
  return alive.map(({ info }) => `${info._objectId} ${info._com._curHp}`).sort();
}

/** How a record ends when it is played. */
function replayed(record: BattleRecord): { result: number; left: string[] } {
  let result = -1, left: string[] = [];
  const view = { confirmRecordFinish: () => true, onFightFinish: (told: number) => void (result = told) };
  const command = new FightCommand({ ...record, cmd: structuredClone(record.cmd) }, view), { battle } = command;
  battle.onEntrance();
  battle.runFight();
  command.start();
  while (battle.step() && result < 0) left = standing(battle);
  return { result, left };
}

async function passUntil(isSo: () => unknown, longest: number) {
  for (let passed = 0; passed < longest && !isSo(); passed += FRAME) await passFrame(FRAME);
  return !!isSo();
}

/** Leaves the window in front; some can only be left by a button of their own. */
async function goBack(game: Game) {
  const { front: left } = game;
  await leave(game);
  const button = ['btnSure', 'btnOk', 'lookBtn'].find((name) => game.shows(name));
  if (game.front === left && button) await tap(game, game.part(button));
}

/** Answers what asks before the battle or after it: he means it. */
export async function agree(game: Game) {
  for (let i = 0; i < STEPS && /^Confirm/.test(game.front); i++) {
    Vmgr.getView(game.front as 'ConfirmWin')!.btns.at(-1)!.raise('tap');
    await game.pass(1100);
  }
}

/** Skips one battle after the other, as his button does. */
async function skip(game: Game, isOver: () => boolean) {
  for (let round = 0; round < 2 * STEPS && !isOver(); round++) {
    const view = front()!;
    // At first it may lie under what comes before the battle.
    if (!view.isCutOut && game.shows('btnSkip')) await tap(game, game.part('btnSkip'));
    else if (!(view instanceof FightRecordView)) view.skipFight();
    else if (view.isRecordDoneWhenSkip()) view.onFightFinish(0);
    await game.pass(2500);
    await agree(game);
  }
}

/** One battle, from the city into it and back. Answers all that is wrong with it. */
async function fight(game: Game, way: Way, { isWon, isBehind }: Course): Promise<string[]> {
  const odd: string[] = [], { at = 'AirShipView', ends = isWon, isShown = false } = way;
  await game.order(`odds ${isWon ? 'weak' : 'strong'}`);
  const before = wealth(game);
  game.told.length = 0;
  if (!way.at) await game.open(at);
  await way.go(game);
  if (/Array/.test(game.front)) game.tap('fight');
  await game.pass(500);
  await agree(game);
  if (!(await passUntil(front, SOON))) {
    const said = game.told.join() || game.front;
    throw new Error(`Nobody comes into this battle (${said}): its tour must say in which state a player meets it`);
  }

  const view = front()!, isOver = () => !front() || !!openResult();
  // Some keep the player until they end.
  if (isBehind && (view.constructor as typeof FightView).lock === Lock.FREE) {
    await game.open('BagView');
    FightModel.ins().cutOutFight();
  }
  if (isWon && !isBehind) {
    await passUntil(() => isOver() || /^Confirm/.test(game.front), LONGEST);
    await game.pass(3000);
    await agree(game);
  } else await skip(game, isOver);
  if (!isOver()) throw new Error(`${view.constructor.name} does not end`);

  const result = openResult();
  if (!result !== isShown) odd.push(`its result is ${result}, in front is ${game.front}`);
  if (result) {
    const shown = Vmgr.getView(result) as unknown as Visual & { isWin?: boolean }, text = new Seen(shown).text();
    if ((shown.isWin ?? ends) !== ends) odd.push(`${result} says ${shown.isWin}`);
    if (/undefined|NaN|null|\[object|_png|\{\d\}/.test(text)) odd.push(`${result} says "${text}"`);
    if (!way.isPaidLater) odd.push(...unpaid(game, before, shown).map((fault) => `${result} ${fault}`));
  }
  const records = view.getUpLoadRecord(), last = records.at(-1);
  for (const record of records) {
    const { result: end, left } = replayed(record), isFought = record === last && front() === view && !view.battle.isRecordFight;
    if (record.isWinA !== !!end || (isFought && `${left}` !== `${standing(view.battle)}`)) odd.push('its record ends another way');
  }
  if (isBehind && isWon && way.at && result && game.shows('strengBtn') && game.text('strengBtn') === Lang.BACK_FUNC) {
    game.tap('strengBtn');
    await game.pass(1500);
    if (game.front === 'BagView') odd.push(`from ${result} the way back leads to ${game.front}`);
  }
  const passed: string[] = [];
  while (passed.length < STEPS && game.front !== (isBehind ? 'BagView' : at) && !isAtHome()) {
    passed.push(game.front);
    await goBack(game);
  }
  if (!isBehind && game.front !== at) odd.push(`it leads to ${game.front}, by ${passed.join()}`);
  if (layers.LAYER_FIGHT.count) odd.push(`${front()!.constructor.name} stays`);
  return odd;
}

/** What a mode adds to a battle that others fight, or to a line-up, is met there. */
const isOwn = (type: number, { ask, start, record, section, whole }: Modes[number]) =>
  !!(ask ?? start ?? record ?? section?.show ?? whole) && mainTypeOf(type) === type;

const files = import.meta.glob<Modes>('/src/*/modes/*.ts', { eager: true, import: 'default' });

/**
 * A player comes to each battle of these files, wins and loses it in front and behind other screens, and goes back to where
 * he was. Of types that share their row the first one is fought where nothing else is said. Those that nobody can meet are
 * named with the reason.
 */
export function tourFights(where: RegExp, ways: Readonly<Record<number, Way>>, missing: Readonly<Record<number, string>> = {}): void {
  const rows = Object.entries(files).flatMap(([path, modes]) => (where.test(path) ? Object.entries(modes) : []));
  const found = rows.filter(([type, mode]) => isOwn(Number(type), mode) && rows.find((one) => one[1] === mode)![0] === type);
  const types = new Set([...found.map(([type]) => Number(type)), ...Object.keys(ways).map(Number)]);
  for (const type of types) if (!missing[type]) test(`battle ${type}`, () => tour(ways[type] ?? { go: (game) => open(game, type, 1, 1, 1, 1) }));
}

/** Both times that he wins he has lost before, the second time with a full bag. */
const COURSES: readonly Course[] = [
  { isWon: false, isBehind: false }, { isWon: true, isBehind: true }, { isWon: false, isBehind: true }, { isWon: true, isBehind: false },
];

async function tour(way: Way) {
  const warned = vi.spyOn(console, 'warn'), odd: string[] = [], { start = gods, isOnce, isRun } = way;
  let game!: Game;
  for (const course of COURSES) {
    const { isWon, isBehind } = course;
    if (isWon && isRun) continue;
    if (isOnce || !isWon) game = await start();
    if (isWon && !isBehind) fillBag(game);
    while (!isAtHome()) await leave(game);
    odd.push(...(await fight(game, way, course)).map((fault) => `${isWon ? 'won' : 'lost'}${isBehind ? ' behind' : ''}: ${fault}`));
  }
  odd.push(...warned.mock.calls.map(([text]) => `${text}`).filter((text) => text.includes('another way')));
  expect(odd).toEqual([]);
}

// In which state he meets them, and how he comes there

export const gods = () => play({}, { account: 'gods' });
export const rich = () => play({}, { account: 'rich' });

const NOS = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009, 1010, 1011, 1012, 1014, 1015, 1017];
const list = NOS.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 150, Rare: 10, LockType: 2, ShowItemRed: 1 }));
const role = { numbers: { Grade: 80, RealYuanBao: 5000, CamAttackScore: 200_000 }, texts: { Name: '我' } };

/** Somebody in the middle of his way, with this besides. */
export const grown = (state: object = {}) => () =>
  play({ heroes: { list, lastId: list.length }, campaign: { won: 45, last: 0, taken: [1, 2, 3] }, role, ...state });

/** Buttons of a window lead there, one after the other. */
export const by = (at: WindowName, buttons: readonly string[], more: Partial<Way> = {}): Way => ({
  at, ...more, async go(game) {
    await game.open(at as 'BagView');
    for (const button of buttons) {
      game.tap(button);
      await game.pass(1500);
    }
  },
});

/** Opens a battle at once, where its own button would take much longer. */
export async function open(game: Game, type: number, ...params: unknown[]): Promise<void> {
  FightCtrl.ins().setNextOpenWait(false).openFight(type, ...params);
  await game.pass(1000);
}
