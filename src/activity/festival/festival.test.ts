import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { passFrame } from '../../../tests/kit/start';
import { Seen } from '../../../tests/kit/Seen';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';
import { eYearSignShareStu } from './eYearSignShareStu';

const own = (game: Game, tab: number) => game.world.state.events[1]!.own[tab] as Record<string, any>;
const held = (game: Game, no: number) => game.world.state.bag.items.find(({ ItemNo }) => ItemNo === no)?.Amount ?? 0;
const view = () => new Seen(Vmgr.getView('ThemeActivityView')!);
const states = () => view().part<any>('list').rows.items.map(({ status }: { status: number }) => status);

/** In the event of festivals, on that day of it. */
async function begin(kind: number, more: object = {}, day = 1, options: Parameters<typeof play>[1] = {}): Promise<Game> {
  const game = await play({ role: { numbers: { Grade: 50 } } }, options);
  await game.order('event next');
  if (day > 1) await game.order(`event day ${day}`);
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

test('each tap lights one lamp; who has none left is led to his tasks', async () => {
  const game = await begin(146, { lit: 5, held: 2 });
  for (let i = 0; i < 10; i++) view().part('btnLight').raise('tap');
  await game.settle();
  expect([game.sent(1590).length, view().text('labCount'), view().text('labHeld')]).toEqual([1, '已点亮 6/30 盏', '手中彩灯 1 盏']);
  view().part<any>('chests').at(1).raise('tap');
  view().part<any>('chests').at(1).raise('tap');
  await game.settle();
  expect([own(game, 1461).taken, held(game, 100005)]).toEqual([[1], 20]);
  Vclose('RewardView');
  await game.settle();
  await tap(game, 'btnLight');
  await tap(game, 'btnTasks');
  expect(game.front).not.toBe('ThemeActivityView');
});

test('who leaves the land during his labour has its reward once, and sees it when he comes back', async () => {
  const game = await begin(160, { lands: [3, 0, 0, 0, 0, 0, 0, 0, 0] });
  await game.order('late 600 1851');
  view().tap('btnWork');
  await game.open('ThemeActivityView', 146, 1);
  expect([held(game, 10019), Vmgr.getView('RewardView')]).toEqual([1, undefined]);
  await game.open('ThemeActivityView', 160, 1);
  expect([!!Vmgr.getView('RewardView'), held(game, 10019), view().text('labLeft')]).toEqual([true, 1, '今天还能劳作 2 次']);
});

test.each([
  [146, 1590, 'btnLight', 'lit'], [160, 1851, 'btnWork', 'used'],
])('after a line that dropped in the middle the page of %i goes on where the server stands', async (kind, question, button, done) => {
  const game = await begin(kind);
  await game.order(`late 600 ${question}`);
  view().tap(button);
  for (let i = 0; i < 10; i++) await passFrame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(20_000);
  Vclose('YearSignShareView');
  await game.open('ThemeActivityView', kind, 1);
  await tap(game, button);
  expect([game.sent(question).length, own(game, kind * 10 + 1)[done]]).toEqual([2, 2]);
});

test('a wish hangs red on the tree, and can be taken back; a task tells what it wants and leads there', async () => {
  const game = await begin(134);
  const cards = () => view().part<any>('grpCards');
  cards().at(2).raise('tap');
  cards().at(3).raise('tap');
  await game.settle();
  expect([game.sent(1430).map(({ index }) => index), cards().at(2).data.state, game.told]).toEqual([[3], 'made', ['许愿成功']]);
  await tap(game, 'btnAgain');
  expect(cards().at(2).data.state).toBe('bare');
  view().row('list', 0).tap();
  await game.settle();
  expect([game.front, game.text('lblDesc')]).toEqual(['VowTaskDescView', '今天赢得5场战斗']);
  game.tap('btnJump');
  await game.settle();
  expect(Vmgr.getView('VowTaskDescView')).toBeUndefined();
});

test('what was wished yesterday is golden, and comes with one tap', async () => {
  const game = await begin(134, { granted: [5, 5, 1] });
  view().part<any>('grpCards').at(4).raise('tap');
  view().part('btnTake').raise('tap');
  await game.settle();
  expect([game.sent(4730).length, held(game, 10019), held(game, 100005), game.front]).toEqual([1, 2, 20, 'RewardView']);
});

test('a day of spring is signed by a tap; a missed one costs diamonds, and asks first', async () => {
  const game = await begin(155, {}, 3);
  expect(states().slice(0, 4)).toEqual([1, -1, 1, 0]);
  view().row('list', 2).tap();
  await game.settle();
  expect([game.sent(1673), states()[2]]).toEqual([[{ themeact_no: 2, tab_no: 1551, day_no: 3 }], 2]);
  Vclose('RewardView');
  await game.settle();
  view().row('list', 1).tap();
  await game.settle();
  expect(game.front).toBe('ConfirmBuyUseMonWin1');
});

test('petals fall before a day is signed: quick taps sign it once, and who leaves meanwhile signs it later', async () => {
  const game = await begin(155, {}, 1, { skeletons: true });
  view().row('list', 0).tap();
  await passFrame(16);
  view().row('list', 0).tap();
  await game.open('ThemeActivityView', 146, 1);
  await game.pass(3000);
  expect(game.sent(1673)).toHaveLength(0);
  await game.open('ThemeActivityView', 155, 1);
  for (let i = 0; i < 3; i++) view().row('list', 0).visual.raise('tap');
  await game.pass(3000);
  expect([game.sent(1673).length, states()[0]]).toEqual([1, 2]);
});

test('of days ahead only the first counts down', async () => {
  await begin(155);
  const counting = [0, 1, 2, 3].filter((i) => view().row('list', i).shows('labTime'));
  expect(counting).toEqual([1]);
});

test('seven days wait for the player, and none is missed', async () => {
  const game = await begin(135, {}, 4);
  expect(states()).toEqual([1, 1, 0, 0, 0, 0, 0]);
  view().row('list', 1).tap();
  view().row('list', 1).tap();
  await game.settle();
  expect([own(game, 1351).taken, states().slice(0, 3)]).toEqual([[2], [1, 2, 0]]);
});

test('who tells others of the days gets something more, once a day', async () => {
  const game = await begin(180);
  await tap(game, 'btnShare');
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.settle();
  expect([game.sent(70)[0].chat_msg, ThemeActivityModel.ins().signShareMainInfo?.share_state]).toEqual(
    ['我在「同乐签到」签到0天了，一起来吧！', eYearSignShareStu.CanGet]);
  await tap(game, 'btnShare');
  expect([held(game, 10009), ThemeActivityModel.ins().signShareMainInfo?.share_state]).toEqual([1, eYearSignShareStu.Got]);
});

test('the days show themselves to who comes in, where the server wants it; no other window does', async () => {
  const game = await begin(180), model = ThemeActivityModel.ins();
  Vclose('ThemeActivityView');
  await game.settle();
  const say = async (ClassName: string) => {
    model.upThemeViewCfg({ klist: [{ Kind: 180, ilist: [{ ...model.getThemeActivityViewByType(180, 1)!, ClassName }] }] });
    model.postSignMainBack({ ...model.signShareMainInfo!, show_box: 1 });
    await game.settle();
    return game.front;
  };
  WinPushMgr.enterGame();
  expect(await say('WizardView')).toBe('AirShipView');
  expect(await say('CapsuleHelpView')).toBe('AirShipView');
  expect(await say('YearSignShareView')).toBe('YearSignShareView');
  game.row('list', 0).tap();
  await game.settle();
  expect(game.sent(2560)).toHaveLength(1);
});
