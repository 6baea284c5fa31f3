/*
 * Drives ThemeActivityCtrl and ThemeActivityModel without opening a page: requests go out through
 * the controller, the test server answers, and the model is checked. begin starts a game, moves on
 * to the event and asks for one tab. A test that shifts the day has to call ask again, since the
 * checks read what the last answer left in the model.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { passFrame } from '../../../tests/kit/start';
import { ThemeActivityCtrl } from '../theme/ThemeActivityCtrl';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';

/**
 * Functions instead of values, so that the instances are looked up at each use and not at import,
 * before a game has started.
 */
const [model, ctrl] = [() => ThemeActivityModel.ins(), () => ThemeActivityCtrl.ins()];
const KEY = 10019;
const letters = (game: Game) => game.world.state.mail.letters.map(({ title }) => title);

/** In the event of festivals, with the data of a tab. */
async function begin(kind: number, state: Parameters<typeof play>[0] = {}): Promise<Game> {
  const game = await play({ role: { numbers: { Grade: 50 } }, ...state });
  await game.order('event next');
  await ask(game, kind);
  return game;
}

/**
 * The tab number comes from the kind: 134 asks for tab 1341.
 */
async function ask(game: Game, kind: number) {
  ctrl().sentThemeViewUiMsg(model().getThemetId(), kind * 10 + 1, kind);
  await game.settle();
}

test('wishes hang on the tree until they are taken back; what hangs overnight comes true, once', async () => {
  const game = await begin(134, { tasks: { 1: { no: -1, done: { win: 5, hook: 1 }, taken: [], told: [], chests: [] } } });
  for (const index of [2, 5]) {
    ctrl().sendVowMake(index);
    await game.settle();
  }
  // Two wishes leave 1 to make; taking them back below empties the tree and brings the number to 3
  // again.
  expect([model().vowMainInfo?.wishList, model().vowMainInfo?.wishTimes]).toEqual([[2, 5], 1]);
  ctrl().sendVowRefresh();
  await game.settle();
  expect([model().vowMainInfo?.wishList, model().vowMainInfo?.wishTimes]).toEqual([[], 3]);
  ctrl().sendVowMake(5);
  await game.settle();
  ctrl().sendVowTake();
  await game.settle();
  // On the day it was made a wish can't be cashed in: the player is told so and holds nothing.
  expect([game.told.at(-1), game.held(KEY)]).toEqual(['这份奖励现在还不能领取', 0]);
  await game.order('event day 2');
  await ask(game, 134);
  // Only wish 5 still hung when the day changed, so it alone is granted; wish 2 had been taken
  // back.
  expect([model().vowMainInfo?.granted, model().vowMainInfo?.wishTimes]).toEqual([[5], 1]);
  // The controller lets both requests through; it is the server that pays once, so 2 are sent and
  // 1 piece is held.
  for (let i = 0; i < 2; i++) ctrl().sendVowTake();
  await game.settle();
  expect([game.sent(4730).length, game.held(KEY), model().vowRewards.map(({ no }) => no)]).toEqual([2, 1, [KEY]]);
});

test('a labour whose answer the line has lost is not done again when it is back', async () => {
  const game = await begin(160);
  await game.order('late 600 1851');
  // The second call comes before the first is answered. One labour is counted in the end: progress
  // 1, with 2 more to do.
  ctrl().sendLobor();
  ctrl().sendLobor();
  for (let i = 0; i < 10; i++) await passFrame(16);
  // Only 160 of the 600 have passed, so the answer is still on its way when the line is cut.
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(20_000);
  await ask(game, 160);
  expect([model().laborTreeUiData?.progress_value, model().laborTreeUiData?.times]).toEqual([1, 2]);
});

test('land that is not known leaves the others as they are; how far it all is counts still', async () => {
  await begin(160);
  const land = () => model().laborTreeUiData!.linfo!.map(({ grown }) => grown);
  // Lands count from 1, so land_no 2 changes the entry at index 1.
  model().postDoLaborTreeBack({ linfo: { land_no: 2, grown: 3 }, progress_value: 3, times: 1, rinfo: [] });
  // There are nine lands, so 12 fits none and no entry changes; progress_value 7 and times 0 are
  // taken over all the same.
  model().postDoLaborTreeBack({ linfo: { land_no: 12, grown: 4 }, progress_value: 7, times: 0, rinfo: [] });
  expect([land(), model().laborTreeUiData]).toMatchObject([[0, 3, 0, 0, 0, 0, 0, 0, 0], { progress_value: 7, times: 0 }]);
});

test('a missed day costs diamonds, and days that were told once stay known', async () => {
  const game = await begin(180);
  await game.order('event day 3');
  await ask(game, 180);
  const before = game.world.state.role.numbers.RealYuanBao ?? 0;
  expect(model().signShareMainInfo?.signList?.map(({ status }) => status)).toEqual([1, -1, 1, 0, 0, 0, 0]);
  // Day 2 was missed (-1), so the plain claim is refused; it takes the paid request below.
  ctrl().sendShareTakeReward(2);
  await game.settle();
  expect(game.told).toContain('这一天现在不能签到');
  // With 20 diamonds at hand and 5 left afterwards, the missed day has cost 15.
  game.world.world.change(() => (game.world.state.role.numbers.RealYuanBao = 20));
  ctrl().sendSignShareTakeSign(2);
  await game.settle();
  expect([before >= 0, model().signMap[2]?.status, game.world.state.role.numbers.RealYuanBao]).toEqual([true, 2, 5]);
  // An answer with a single day replaces signList, which then has length 1, while signMap keeps
  // all 7 days.
  model().postTakeReward({ signList: [{ day_no: 3, status: 2, dinfo: [] }] });
  expect([model().signShareMainInfo?.signList?.length, Object.keys(model().signMap).length]).toEqual([1, 7]);
});

test('what waits when the event ends comes by mail', async () => {
  const game = await begin(155);
  await game.order('event end');
  // Though only the tab of kind 155 was asked for, letters for the other sign-in events come too;
  // further letters are allowed.
  expect(letters(game)).toEqual(expect.arrayContaining(['春日签到', '同乐签到', '七日之约']));
});
