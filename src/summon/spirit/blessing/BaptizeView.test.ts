/*
 * Plays the blessing pane inside a whole game: each test builds a world through begin, taps or
 * raises events, and checks both what is shown and which messages went out. Message 1515 carries a
 * wash, 1516 asks for rows, 1517 unlocks and 1844 sends a lock. Several tests make one of them
 * fail or wait through troubles, to see that nothing goes out twice or for the wrong career and
 * that the pane can be used again.
 */
import { expect, test } from 'vitest';
import { strengthOf } from '../../../../sandbox/hero/heroes';
import { type Game, play } from '../../../../tests/kit/play';
import { Seen } from '../../../../tests/kit/Seen';
import { tapAll } from '../../../../tests/kit/tapAll';
import { Vclose } from '../../../framework/view/ViewMgr';
import { SpiritModel } from '../SpiritModel';
import { SpiritTab } from '../spiritTabs';
import type { BaptizeView } from './BaptizeView';

const WATER = 110022, DEW = 110023;
/** A guard: the first career. */
const guard = (Id: number) => ({ Id, HeroNo: 1004, Grade: 20, Rare: 4, LockType: 2, ShowItemRed: 1 });
const row = (name: string, value: number) => ({ name, value, lock: false });
/** Blue, green, blue, green and a red one. */
const rows = [row('Ack', 100), row('Def', 20), row('MaxHp', 1000), row('Crit', 40), row('AckRate', 400)];
/**
 * The names are those of rows, but AckRate stands at 50 and not 400, so a wash of these goes out
 * without a question.
 */
const plain = [row('Ack', 50), row('Def', 20), row('MaxHp', 500), row('Crit', 40), row('AckRate', 50)];
const campaign = { won: 45, last: 0, taken: [] };
const numbers = { Cash: 90_000, Grade: 60 };

/**
 * Opens the blessing tab with three guards. Blessings are keyed by career, and an empty object
 * leaves the careers closed.
 */
async function begin(blessings: object, items: readonly (readonly [number, number])[] = [[WATER, 100]]): Promise<Game> {
  const bag = { items: items.map(([ItemNo, Amount], i) => ({ Id: i + 1, ItemNo, Amount })), lastId: items.length };
  const heroes = { list: [1, 2, 3].map(guard), lastId: 3 };
  // Cloned because rows and plain are shared by the tests, and a lock or a wash may write to them.
  const game = await play({ bag, heroes, campaign, role: { numbers }, blessings: structuredClone(blessings) });
  await game.open('SpiritMainView', SpiritTab.BLESSING);
  return game;
}

const pane = (game: Game) => game.part('btnPreview').parent as BaptizeView;
const card = (game: Game, place: number) => new Seen(game.part(`item${place}`));
const shown = () => SpiritModel.ins().baptizeInfo!.map(({ name, value }) => `${name} ${value}`);
/**
 * A card can be tapped but not settled, so whoever taps one passes the game as world.
 */
async function tap(game: Game | Seen, part: string, world = game as Game) {
  game.tap(part);
  await world.settle();
}

test('a career opens once its tasks are done, and lifts its heroes', async () => {
  const game = await begin({}), { player } = game.world;
  expect(game.row('listCond', 0).text()).toContain('3/3');
  await tap(game, 'btnUnlock');
  // splice empties the list of toasts while reading it, and no unlock may have been sent.
  expect([game.told.splice(0), game.sent(1517)]).toEqual([['解锁条件未达成'], []]);
  // The first guard rises from 20 to 40, and choosing the tab again brings the conditions up to
  // date.
  player.state.heroes.list[0]!.Grade = 40;
  new Seen(pane(game)).row('tabs', 0).tap();
  await game.settle();
  // power is worked out at each call, while before keeps the strength from ahead of the unlock.
  const power = () => strengthOf(player, player.state.heroes.list[1]!).score, before = power();
  // The first unlock is refused and must leave the career closed; the second could not go out if
  // isAsked had stayed raised.
  player.visit!.troubles.set(1517, 'no');
  await tap(game, 'btnUnlock');
  expect(game.shows('item1')).toBe(false);
  await tap(game, 'btnUnlock');
  expect([new Set(shown().map((words) => words.split(' ')[0])).size, game.shows('item5'), power() > before]).toEqual([5, true, true]);
});

test('locked rows survive the wash, which costs more then; a rare one that is not locked asks first', async () => {
  const game = await begin({ 1: { rows, senior: 0 } });
  await tap(card(game, 1), 'check', game);
  // With one lock a wash takes 5000 of the 90000 cash and 10 of the 100 water.
  expect(game.text('costs')).toBe('90000/5000 100/10');
  await tap(game, 'btnWash');
  // AckRate 400 is not locked yet, so the question stands in front and no wash has left.
  expect([game.front, game.sent(1515)]).toEqual(['ConfirmCheckWin', []]);
  Vclose('ConfirmCheckWin');
  await game.settle();
  await tap(card(game, 5), 'check', game);
  // No more than two: the others lose their boxes.
  expect([1, 2, 5].map((place) => card(game, place).shows('check'))).toEqual([true, false, true]);
  await tap(game, 'btnWash');
  expect(game.sent(1515)).toEqual([{ career: 1, locks: [1, 5] }]);
  const after = shown();
  // Places 1 and 5 keep their values, while the three between them must not all be as before.
  expect([after[0], after[4], after.slice(1, 4).join() === 'Def 20,MaxHp 1000,Crit 40']).toEqual(['Ack 100', 'AckRate 400', false]);
  game.world.restart();
  await game.pass(40_000);
  await game.open('SpiritMainView', SpiritTab.BLESSING);
  expect([shown(), card(game, 1).part('check').selected]).toEqual([after, true]);
});

test('from career to career nothing is mixed, and a wash under way is not paid twice', async () => {
  const game = await begin({ 1: { rows: plain, senior: 0 }, 2: { rows, senior: 0 } }), { visit } = game.world.player;
  visit!.troubles.set(1515, 3000);
  // Raised without settling, so that all of the following happens before the first answer.
  const wash = () => game.part('btnWash').raise('tap'), view = pane(game);
  // The first wash goes out, the second is stopped by isAsked, and the third, after the change of
  // career, by isStale.
  wash();
  wash();
  view.selIndex(1);
  // The rows of the first career are still there.
  wash();
  card(game, 1).part('check').raise('change');
  await game.pass(4000);
  expect([game.sent(1515), game.sent(1844)]).toEqual([[{ career: 1, locks: [] }], []]);
  expect(shown()).toEqual(rows.map(({ name, value }) => `${name} ${value}`));
});

test('where the rows of a career were refused, the next tap brings them and washes nothing', async () => {
  const game = await begin({ 1: { rows: plain, senior: 0 }, 2: { rows, senior: 0 } });
  game.world.player.visit!.troubles.set(1516, 'no');
  new Seen(pane(game)).row('tabs', 1).tap();
  await game.settle();
  await tap(game, 'btnWash');
  expect([shown(), game.sent(1515)]).toEqual([rows.map(({ name, value }) => `${name} ${value}`), []]);
});

test('after a refusal and after a lost line the wash can be tried again', async () => {
  const game = await begin({ 1: { rows: plain, senior: 0 } }), { visit } = game.world.player;
  visit!.troubles.set(1515, 'no');
  await tap(game, 'btnWash');
  // Not settled, so the line is cut while this wash is under way.
  game.tap('btnWash');
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  await game.open('SpiritMainView', SpiritTab.BLESSING);
  const before = game.sent(1515).length;
  await tap(game, 'btnWash');
  expect(game.sent(1515).length).toBe(before + 1);
});

test('a senior item is chosen, and what is short of it stops the wash first', async () => {
  const game = await begin({ 1: { rows: plain, senior: 0 } }, [[WATER, 0], [DEW, 1]]);
  await tap(game, 'grpSenior');
  await tap(game.row('list', 0), 'btnChoose', game);
  expect([game.front, game.text('labSenior')]).toEqual(['SpiritMainView', '1/1']);
  await tap(card(game, 1), 'check', game);
  // One locked row lifts the need from 1 to 2, with 1 held.
  expect(game.text('labSenior')).toBe('1/2');
  await tap(game, 'btnWash');
  // The water stands at 0 too, yet only the senior item is told, as it is tested first.
  expect([game.told, game.front, game.sent(1515)]).toEqual([['高级洗练道具不足'], 'ItemGetWayView', []]);
});

test('whatever is tapped, the player comes back', async () => {
  const game = await begin(Object.fromEntries([1, 2, 3, 4].map((career) => [career, { rows: plain, senior: 0 }])));
  expect(await tapAll(game, 'SpiritMainView', SpiritTab.BLESSING)).toEqual(expect.arrayContaining(['btnWash', 'btnPreview', 'grpSenior']));
});
