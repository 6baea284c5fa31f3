import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';

const BELL = 193057;
const own = (game: Game, tab: number) => game.world.state.events[1]!.own[tab] as Record<string, any>;
const held = (game: Game, no: number) => game.world.state.bag.items.find(({ ItemNo }) => ItemNo === no)?.Amount ?? 0;
const view = () => new Seen(Vmgr.getView('ThemeActivityView')!);

async function begin(kind: number, more: object = {}, bells = 0): Promise<Game> {
  const items = bells ? [{ Id: 1, ItemNo: BELL, Amount: bells }] : [];
  const game = await play({ role: { numbers: { Grade: 50 } }, bag: { items, lastId: 1 } });
  await game.order('event next');
  await game.open('ThemeActivityView', kind, 1);
  game.world.world.change(() => Object.assign(own(game, kind * 10 + 1), more));
  Vclose('ThemeActivityView');
  await game.settle();
  await game.open('ThemeActivityView', kind, 1);
  return game;
}

async function tap(game: Game, button: string) {
  view().tap(button);
  await game.settle();
}

test('cards are opened one by one or all at once, each for a coin, and bring one prize', async () => {
  const game = await begin(108, { coins: 9, cards: [1, 1, 1, 1, 1, 2, 2, 3, 4] });
  view().row('list', 3).tap();
  view().row('list', 3).tap();
  await game.settle();
  expect([own(game, 1081).open, view().text('held')]).toEqual([[4], '8']);
  await tap(game, 'btnAll');
  view().tap('btnTake');
  view().tap('btnTake');
  await game.settle();
  expect([game.sent(916).length, held(game, 10003), game.front]).toEqual([1, 1, 'RewardView']);
  Vclose('RewardView');
  await game.settle();
  await tap(game, 'btnReset');
  expect([own(game, 1081).open, view().shows('btnAll')]).toEqual([[], true]);
  await tap(game, 'btnAll');
  expect(game.front).toBe('ItemGetWayView');
});

test('both wheels stop where the server says, once a tap, and without a turn nothing is asked', async () => {
  const game = await begin(125);
  for (let i = 0; i < 5; i++) view().part('btnDraw').raise('tap');
  await game.pass(9000);
  expect([game.sent(1221).length, own(game, 1251).used, game.front]).toEqual([1, 1, 'RewardView']);
  Vclose('RewardView');
  await game.settle();
  game.world.world.change(() => (own(game, 1251).used = 99));
  (Vmgr.getView('ThemeActivityView') as any).getCurPanel().sentViewUiMsg();
  await game.settle();
  await tap(game, 'btnDraw');
  expect([game.told, game.sent(1221).length]).toEqual([['抽奖次数不足'], 1]);
});

test('the spirit at heart is changed, and comes with the last of its draws', async () => {
  const game = await begin(165, { since: 49, drawn: 4 }, 1);
  await tap(game, 'slot');
  game.row('list', 1).tap();
  game.tap('btnOk');
  await game.settle();
  await tap(game, 'btnOne');
  expect([held(game, 110004), held(game, BELL), own(game, 1651).drawn]).toEqual([1, 0, 5]);
  Vclose('LimitedTimeDrawRewView');
  await game.settle();
  view().part<any>('chests').at(1).raise('tap');
  await game.settle();
  expect([own(game, 1651).taken, held(game, BELL)]).toEqual([[5], 1]);
});

test('nine open cards whose prize nobody took bring it by mail when the event ends', async () => {
  const game = await begin(108, { cards: [1, 1, 1, 1, 1, 2, 2, 3, 4], open: [1, 2, 3, 4, 5, 6, 7, 8, 9] });
  await game.order('event end');
  expect(JSON.stringify(game.world.state.mail)).toContain('九宫翻星');
});

test('what others have found is told each time, and stands there once', async () => {
  const game = await begin(165);
  await tap(game, 'btnLog');
  expect(game.part<any>('list').rows.length).toBe(8);
});
