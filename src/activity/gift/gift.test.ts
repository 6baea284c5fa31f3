/*
 * Plays the prize board of event 158 in a simulated game and checks both what the player sees and
 * what the world has stored. A common start puts the stored state into place and opens the page on
 * it. Draws are then made by tapping, and the time of the spin is passed by hand. Some tests go
 * past the buttons and change the settings or the model's data, to reach counts and rounds that
 * play would not easily bring.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import type { Visual } from '../../engine';
import { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { Conf } from '../../framework/config/Conf';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';

const TAB = 1581;
/**
 * Long enough for the light to run and stop, after which the reward window is open.
 */
const SPIN = 9000;
/**
 * This is the stored state itself, not a copy, so begin can write into it.
 */
const own = (game: Game) => game.world.state.events[1]!.own[TAB] as Record<string, any>;
const view = () => new Seen(Vmgr.getView('ThemeActivityView')!);
const board = () => view().part<any>('board');

async function begin(more: object = {}): Promise<Game> {
  const game = await play({ role: { numbers: { Grade: 50 } } });
  await game.order('event next');
  await game.open('ThemeActivityView', 158, 1);
  // The page was opened once before this; it is closed and opened again so that it shows the
  // changed state.
  game.world.world.change(() => Object.assign(own(game), more));
  Vclose('ThemeActivityView');
  await game.settle();
  await game.open('ThemeActivityView', 158, 1);
  return game;
}

async function draw(game: Game) {
  // Five taps without waiting must make a single draw; the count of requests 1797 shows it.
  for (let i = 0; i < 5; i++) view().part('btnGo').raise('tap');
  await game.pass(SPIN);
}

test('the first draw is free, the light stops where the prize is, and the next one wants coins', async () => {
  const game = await begin();
  await draw(game);
  const [drawn] = own(game).drawn;
  // The index of the light counts from 0 and the drawn prize from 1, hence the 1 added.
  expect([game.sent(1797).length, board().selectIndex + 1, game.front]).toEqual([1, drawn, 'RewardView']);
  Vclose('RewardView');
  await game.settle();
  await draw(game);
  // The second attempt ends at the ways to get coins, and still only one prize has been drawn.
  expect([game.front, own(game).drawn.length]).toEqual(['ItemGetWayView', 1]);
});

test('a draw that waits is red, whatever the server says of the look of its tab', async () => {
  const game = await begin();
  // An empty setting for the tab must not take away the red point of the button.
  ThemeActivityModel.ins().upThemeViewCfg({});
  await game.settle();
  expect(view().redDot('btnGo')).toBe(true);
});

test('the first three slots shine by the rarity of what they hold', async () => {
  await begin({ isFirst: false, chosen: [0, 1, 0, 0, 0, 0, 0, 0, 0, 0] });
  // Slot 2 holds a reward without a light of its own, and slot 5 lies beyond the three that shine,
  // so both are empty.
  const lights = [1, 2, 3, 5].map((no) => BaseUIEntity.getUIEntities(board().ui[`item${no}`].ui.grpLight).map(({ dbName }) => dbName));
  expect(lights).toEqual([['xinglutanbao_chengjiangli'], [], ['xinglutanbao_zijiangli'], []]);
});

// The first case lies one below the limit and stays in full; the other two are shortened.
test.each([[9999, '9999'], [10_000, '1万'], [15_000, '1.5万']])('%i in a slot read %s', async (count, words) => {
  await begin({ isFirst: false });
  Object.assign(Conf.RewardData[13118]![0]![0]!, { AmountMin: count });
  // Shown again by hand, since a change in the settings alone does not redraw the slot.
  board().show(ThemeActivityModel.ins().godAdvGiftData!.iinfo!);
  const [number] = board().ui.item6.ui.icon.$children.filter(({ name }: Visual) => name === 'groupNum');
  expect(number.at(0).text).toBe(words);
});

test('the last slot: a board that comes anew during the spin changes nothing, and the next round is open', async () => {
  // Nine are drawn, so slot 10 is the only one left and the light must stop at index 9.
  const game = await begin({ isFirst: false, coins: 10, drawn: [1, 2, 3, 4, 5, 6, 7, 8, 9] });
  view().tap('btnGo');
  await game.settle();
  // Asks for the board while the light is still running.
  (Vmgr.getView('ThemeActivityView') as any).getCurPanel().sentViewUiMsg();
  await game.pass(SPIN);
  expect([game.front, board().selectIndex]).toEqual(['RewardView', 9]);
  Vclose('RewardView');
  await game.settle();
  // No slot is open any more, so the next round starts without a question.
  view().tap('btnNext');
  await game.settle();
  expect(own(game)).toMatchObject({ round: 2, drawn: [] });
});

test('the great prize is chosen among those of the round; who goes on early is asked', async () => {
  // The great prize is won but nine slots are still open, so going on must ask first.
  const game = await begin({ isFirst: false, drawn: [1] });
  view().tap('btnNext');
  await game.settle();
  expect(game.front).toBe('ConfirmWin');
  // The second button is the one that confirms.
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.settle();
  new Seen(board().ui.item1).tap('btnChange');
  await game.settle();
  game.row('list', 3).tap();
  // A row of round 3 cannot be picked in round 2; the tap brings a notice and no choice.
  expect(game.told).toEqual(['第3轮可选']);
  game.row('list', 2).tap();
  game.tap('btnOk');
  await game.settle();
  // The choice is stored in the first place, that of the great slot, and counts from 1.
  expect(own(game)).toMatchObject({ round: 2, chosen: [2, 0, 0, 0, 0, 0, 0, 0, 0, 0] });
});

test('a great prize that has been won can be chosen again in a round that brings it anew', async () => {
  const game = await begin({ isFirst: false, round: 2 }), { iinfo, rinfo } = ThemeActivityModel.ins().godAdvGiftData!;
  const [one, two] = rinfo!, [prize] = one!.rinfo;
  // Copied before the prize is used up, so the copy in round 2 keeps its own count.
  two!.rinfo.push({ ...prize! });
  prize!.cnt = prize!.total_cnt;
  await game.open('GodAdvChangeRewardView', iinfo![0]!);
  // The same reward has two rows: used up in round 1, untouched in round 2.
  expect([0, 1].map((row) => game.row('list', row).text('labNote'))).toEqual(['9/9', '0/9']);
});
