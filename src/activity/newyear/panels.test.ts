import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { WishLantern } from './WishLantern';

const view = () => new Seen(Vmgr.getView('ThemeActivityView')!);
const own = (game: Game, tab: number) => game.world.state.events[1]!.own[tab] as Record<string, any>;
const held = (game: Game, no: number) => game.world.state.bag.items.find(({ ItemNo }) => ItemNo === no)?.Amount ?? 0;

/** In the event of festivals. */
async function begin(kind: number, more: object = {}): Promise<Game> {
  const game = await play({ role: { numbers: { Grade: 50 } } });
  await game.order('event next');
  await game.open('ThemeActivityView', kind, 1);
  game.world.world.change(() => Object.assign(own(game, kind * 10 + 1), more));
  await reopen(game, kind);
  return game;
}

async function reopen(game: Game, kind: number) {
  Vclose('ThemeActivityView');
  await game.settle();
  await game.open('ThemeActivityView', kind, 1);
}

test('a gift on the shelf is opened once, however often it is tapped, and seen after its show', async () => {
  const game = await begin(144);
  for (let i = 0; i < 5; i++) view().row('list', 0).tap();
  await game.settle();
  expect([game.sent(1578).length, game.front, held(game, 10019)]).toEqual([1, 'RewardView', 1]);
  Vclose('RewardView');
  view().row('list', 0).tap();
  await game.settle();
  expect([game.sent(1578).length, game.front]).toEqual([1, 'ChestTipView']);
});

test('a wish with a forbidden word stays in its box; one that looks like markup reads as typed, for others too', async () => {
  const game = await begin(148);
  const typed = '|C=0&T=x|', input = () => view().part<any>('input');
  const write = async (text: string) => {
    input().text = text;
    view().tap('btnSend');
    await game.settle();
  };
  await write('代练找我');
  expect([game.told, input().text, game.sent(1601)]).toEqual([['您输入的文字含有敏感词'], '代练找我', []]);
  await write(typed);
  expect([own(game, 1481).wish, view().text('labWish')]).toEqual([typed, typed]);
  game.world.world.change(() => game.world.world.state.wishes.unshift({ uid: 7, name: typed, wish_str: typed }));
  await reopen(game, 148);
  const lantern = view().part<any>('grpSky').at(0) as WishLantern;
  expect(new Seen(lantern).text('labWish')).toBe(typed);
  lantern.raise('tap');
  expect([view().text('labRead'), view().text('labBy')]).toEqual([typed, `—— ${typed}`]);
});
