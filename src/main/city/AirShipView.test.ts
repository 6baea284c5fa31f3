/*
 * Plays the main city in a sandbox game, from the parting cloud to dragging, tapping and
 * rebuilding. Most tests go through enter, which waits until the opening is over, because
 * buildings are added one by one and cannot be touched before. Buildings are found by their
 * displayed names, which addBuild gives to the views.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { gainExp } from '../../../sandbox/role/experience';
import { type Game, play } from '../../../tests/kit/play';
import { touches } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { RoleModel } from '../../role/RoleModel';
import { AirShipView } from './AirShipView';
import type { AirShipCommonBtnView } from './AirShipCommonBtnView';

/** The clouds have parted by then. */
const OPENING = 4000;

/**
 * Looked up at each call, so no test holds on to a view or building that a rebuild has replaced.
 */
const city = () => Vmgr.getView('AirShipView')!;
const building = (name: string) => city().getUIChildByName(name) as AirShipCommonBtnView;

async function enter(state: Parameters<typeof play>[0] = {}): Promise<Game> {
  const game = await play(state);
  await game.pass(OPENING);
  return game;
}

/** A finger that moves the city so far. */
async function drag(game: Game, by: number) {
  touches.down(0, 360, 700);
  // Ten small steps instead of one jump, so that the scroller sees a drag.
  for (let i = 1; i <= 10; i++) touches.move(0, 360 + (by * i) / 10, 700);
  touches.up(0, 360 + by, 700);
  // Longer than the glide of 400 ms, so the position read next is at rest.
  await game.pass(600);
  return Math.round(city().ui.allScroller.scrollX);
}

test('the city can be dragged to both ends, and glides on a little within them', async () => {
  const game = await enter();
  const { allScroller, baseGroup, grpScene } = city().ui;
  const end = grpScene.width - allScroller.width;
  expect([game.front, allScroller.scrollX, city().isLoad]).toEqual(['AirShipView', AirShipView.MainBeginX, true]);
  const near = await drag(game, -100);
  // A drag of 100 from 468 reaches 568; what lies beyond comes from the glide.
  expect(near).toBeGreaterThan(AirShipView.MainBeginX + 100);
  // The sky is 1140 wide on a screen of 720, so it has 420 to move while the islands go the whole
  // way to the end.
  expect(baseGroup.x).toBeCloseTo((-near * (1140 - 720)) / end);
  for (let i = 0; i < 3; i++) await drag(game, -350);
  expect(allScroller.scrollX).toBe(end);
  for (let i = 0; i < 5; i++) await drag(game, 350);
  // The sky's place is the negated scroll position, hence -0, which toEqual tells apart from 0.
  expect([allScroller.scrollX, baseGroup.x]).toEqual([0, -0]);
});

test('a locked building says at which level it opens; an open one leads on', async () => {
  const game = await enter();
  const forge = building('铸剑坊');
  forge.raise('tap');
  await game.settle();
  expect([game.told, forge.comName.ui.imgName.greyed]).toEqual([['玩家达到15级开启铸剑坊'], true]);
  game.world.world.change(() => gainExp(game.world.player, 110_000));
  await game.settle();
  // The notice of the new level has to go before the window in front is checked.
  Vclose('ActivateLevelUpPopView');
  forge.raise('tap');
  await game.settle();
  // Still one message: the second tap gave no tip and opened the window.
  expect([game.told.length, forge.comName.ui.imgName.greyed, game.front]).toEqual([1, false, 'ForgeHouseView']);
});

const isRed = (name: string) => building(name).comName.ui.imgRed.visible;

test('who can rise calls from his building until it was visited', async () => {
  const list = [1, 2, 3].map((Id) => ({ Id, HeroNo: 1001, Rare: 4, Grade: 1, LockType: 2, ShowItemRed: 1 }));
  const game = await enter({ heroes: { list, lastId: 3 }, role: { numbers: { Grade: 8 } } });
  const before = isRed('升阶台');
  building('升阶台').raise('tap');
  await game.settle();
  expect([before, isRed('升阶台')]).toEqual([true, false]);
});

test('the tavern calls as long as a draw is free', async () => {
  const game = await enter(), calls = [isRed('聚贤阁')];
  // After the first draw another one is still free, so the dot goes out only after the second.
  for (const lotteryId of [11, 13]) {
    MainSocket.ins.sendMsg(247, { lotteryId, num: 1 }, () => {});
    await game.settle();
    calls.push(isRed('聚贤阁'));
  }
  expect(calls).toEqual([true, true, false]);
});

test('another decoration builds the city anew, without anything of the old one', async () => {
  const game = await enter();
  const count = () => city().ui.layer_5.count;
  // Equal counts before and after show that nothing of the former city was left in the layer.
  const before = count();
  // The city listens to both calls, so two rebuilds begin in a row, and the first must not leave
  // buildings behind.
  RoleModel.ins().sfDecorationActTimeInfo({ state: 1, leftTime: 9999 } as never);
  RoleModel.ins().sfDecorationChoose(2);
  expect(city().ui.buildImg.source).toBe('img_zhucheng_beijing1_2_png');
  await game.pass(OPENING);
  expect([count(), building('聚贤阁').part<{ source: string }>('imgBuild')!.source]).toEqual([before, 'airship_TAVERN_2_png']);
});

test('the city is built once, behind a cloud that parts and goes', async () => {
  // Watches the prototype, because the view is created only inside play; the restoring is
  // registered at once so that a failing test does it too.
  const build = vi.spyOn(AirShipView.prototype, 'addBuild');
  onTestFinished(() => build.mockRestore());
  const game = await play({}, { skeletons: true });
  await game.pass(OPENING);
  const built = build.mock.calls.map(([, { Name }]) => Name);
  expect(built).toContain('百宝铺');
  // A name that was built twice would make the list longer than its set.
  expect(built).toEqual([...new Set(built)]);
  expect(city().ui.cloud.count).toBe(0);
});
