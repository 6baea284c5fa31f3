import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { ThemeActivityCtrl } from '../theme/ThemeActivityCtrl';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';

const TAB = 2051;
const [CARD, KEY] = [10001, 10019];
const [PRIZE, FINAL] = [13470, 10037];
const own = (game: Game) => game.world.state.events[1]!.own[TAB] as Record<string, any>;
const held = (game: Game, no: number) => game.world.state.bag.items.find(({ ItemNo }) => ItemNo === no)?.Amount ?? 0;
const ctrl = () => ThemeActivityCtrl.ins();
const allBut = (...cells: number[]) => Array.from({ length: 25 }, (_, i) => i + 1).filter((cell) => !cells.includes(cell));

/** In the event that has a puzzle. */
async function begin(more: object = {}): Promise<Game> {
  const game = await play({ role: { numbers: { Grade: 50 } } });
  await game.order('event next');
  const { themetId } = ThemeActivityModel.ins();
  ctrl().sentThemeViewUiMsg(themetId, TAB, 205);
  await game.settle();
  game.world.world.change(() => Object.assign(own(game), more));
  ctrl().sentThemeViewUiMsg(themetId, TAB, 205);
  await game.settle();
  return game;
}

async function ask(game: Game, question: () => void) {
  question();
  await game.settle();
}

test('a whole picture brings the prize of the round and what was forgotten; then the next one begins', async () => {
  const game = await begin({ coins: 1, open: allBut(13), lines: [2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12], prizes: [PRIZE, 0, 0] });
  await ask(game, () => ctrl().springPuzzleGridOpenReq(13));
  await ask(game, () => ctrl().springGetRoundRewardReq(1));
  await ask(game, () => ctrl().springGetRoundRewardReq(1));
  expect([held(game, CARD), held(game, KEY), game.told]).toEqual([2, 1, ['这份奖励现在还不能领取']]);
  const { _curRewardTabNo, _ginfo, _bigRewards } = ThemeActivityModel.ins();
  expect([_curRewardTabNo, _ginfo.some(({ is_open }) => is_open), _bigRewards.map(({ gtype }) => gtype)]).toEqual([2, false, [1, 2, 2]]);
});

test('what is left when the event ends comes by mail, once', async () => {
  const game = await begin({ open: allBut(), lines: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12], prizes: [PRIZE, PRIZE, PRIZE], done: 2 });
  await ask(game, () => ctrl().springGetRoundRewardReq(3));
  await game.order('event end');
  await game.order('event next');
  const letters = game.world.state.mail.letters.filter(({ title }: any) => title === '新春拼图');
  expect(JSON.stringify(letters)).toContain(`${FINAL}`);
  expect(letters.length).toBe(1);
});
