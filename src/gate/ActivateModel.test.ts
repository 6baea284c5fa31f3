/*
 * Plays a game and checks which functions ActivateModel calls open, what ActivateHelper says of
 * their conditions, and how windows that come unasked give way to each other. Before each test a
 * new game starts and two made-up functions go into the shared `Conf.ActivateData`. Windows write
 * the arguments of their opening to `opened`, which is emptied at the same time. Tests that change
 * other shared state put it back at their end.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { gainExp } from '../../sandbox/role/experience';
import { type Game, play } from '../../tests/kit/play';
import { Conf } from '../framework/config/Conf';
import { pretend } from '../framework/event/features';
import { MessageCenter } from '../framework/event/MessageCenter';
import { AppVars } from '../framework/util/AppVars';
import { ActivateUtils } from '../framework/view/ActivateUtils';
import { BaseWin } from '../framework/view/BaseWin';
import { viewCode } from '../framework/view/ViewCode';
import { Vclose, Vmgr } from '../framework/view/ViewMgr';
import { RedPointModel } from '../role/RedPointModel';
import { RoleModel } from '../role/RoleModel';
import { ActLGPopUpView2 } from '../welfare/gifts/packs/ActLGPopUpView2';
import { ActivateHelper } from './ActivateHelper';
import { ActivateModel } from './ActivateModel';
import { specialChecks } from './specialChecks';

const NEW = 99001;
const VIP = 99002;
const SOON = { ViewName: 'SoonView', ViewParams: [7], Info: '玩家达到2级开启' };

const opened: unknown[][] = [];
class SoonView extends BaseWin {
  override open(...args: unknown[]) {
    opened.push(args);
  }
}
// Registers the made-up window, so that the `ViewName` in `SOON` can be found and loaded.
viewCode.add('/src/soon/SoonView.ts', () => Promise.resolve({ SoonView }));

let game: Game;
beforeEach(async () => {
  game = await play({});
  opened.length = 0;
  Object.assign(Conf.ActivateData, {
    [NEW]: { ...SOON, AutoOpen: 1, Valum: { RoleGrade: 2 } },
    [VIP]: { Info: '贵族', Valum: { RoleGrade: 30, OrCondition: { 1: { Vip: 5 }, 2: { ServerStartTime: 7 } } } },
  });
});

/**
 * Pushes opened functions as the server does, and waits until the game has dealt with them, so
 * that a test can assert at once.
 */
const tell = async (...func_no: number[]) => {
  game.world.player.push(213, { func_no });
  await game.settle();
};

test('a function opens with the level that it waits for: its window comes, and it is marked as new', async () => {
  const { world, player } = game.world;
  expect([ActivateUtils.isRoleGradeUnloced(1076), ActivateUtils.checkIdAndTip(1076), game.told]).toEqual([
    { checkRole: true, isUnlocked: false }, false, ['玩家达到20级开启群英殿'],
  ]);
  world.change(() => gainExp(player, 400_000));
  await game.settle();
  expect([ActivateUtils.isRoleGradeUnloced(1076).isUnlocked, ActivateUtils.checkIdAndTip(1076)]).toEqual([true, true]);
  expect([RedPointModel.ins().getNewFuncRP([1076]), RedPointModel.ins().getNewFuncRP([1152])]).toEqual([true, false]);
  await tell(NEW);
  // The second push brings nothing new, as the id is in `openFuncMap` already: the window has
  // opened just once, with its parameter 7.
  await tell(NEW);
  expect([game.front, opened]).toEqual(['SoonView', [[7]]]);
});

test('an open function can want more, and a closed one says why only when it is asked to', async () => {
  await tell(NEW);
  // The table is shared by the whole module, so the entry is deleted at the end of the test.
  specialChecks[NEW] = () => false;
  const { funcIsOpen } = ActivateModel.prototype;
  // Arguments left out fall back to the defaults of `funcIsOpen`: it tells the player, and it asks
  // the special check.
  const isOpen = (...args: [number, boolean?, boolean?]) => funcIsOpen.apply(ActivateModel.ins(), args);
  // In turn: the special check refuses silently, it is skipped, it refuses aloud, and 5 is no
  // function. Just the third call leaves a tip.
  expect([isOpen(NEW, false), isOpen(NEW, true, false), isOpen(NEW), isOpen(5)]).toEqual([false, true, false, false]);
  expect([isOpen(-1), game.told]).toEqual([true, [SOON.Info]]);
  delete specialChecks[NEW];
});

test('activities show functions and mark investments', () => {
  const model = ActivateModel.ins();
  const icons = vi.fn();
  MessageCenter.ins().addListener(model.postUpdateIcon, icons, {});
  const info = (act_no: number, isshow: number, extend = '') => model.checkActiveOpen({ act_no, isshow, extend });
  info(1003, 1);
  // Both have the server's word, but 1276 belongs to activity 1003, which is shown, and 1283 to
  // 1004, of which nothing has been heard.
  model.openFuncMap[1276] = model.openFuncMap[1283] = true;
  expect([model.funcIsOpen(1276, false), model.funcIsOpen(1283, false), icons.mock.calls.length]).toEqual([true, false, 1]);
  const isNew = () => RedPointModel.ins().getNewFuncRP(['INVEST5']);
  info(11104, 1, '[1]');
  const before = isNew();
  // Without the extend `[1]` the mark is left alone, even though the activity is no longer shown;
  // the next message carries it and removes the mark.
  info(11104, 0, '[2]');
  const other = isNew();
  info(11104, 0, '[1]');
  expect([before, other, isNew()]).toEqual([true, true, false]);
});

test('conditions: all of the row, and one of the others', () => {
  const { AndCond, OrCond, Reach } = ActivateHelper.getCond(VIP)!;
  // The player has level 1 of 30. Neither alternative is reached, so the group of `OrCond` would
  // fail even at level 30.
  expect([Reach, AndCond.Cond[0]!.CurVal, OrCond.map((group) => group.Reach)]).toEqual([false, 1, [false, false]]);
  expect(ActivateHelper.getCondTxt([...AndCond.Cond, ...OrCond[1]!.Cond])).toBe('玩家等级达到30级，开服第7天');
  expect(ActivateHelper.getCondTxt([...AndCond.Cond, ...OrCond[1]!.Cond], 2)).toBe('玩家等级达到1级，开服第1天');
});

test('windows that come unasked make room for greater ones, and come back as they were', async () => {
  const model = ActivateModel.ins();
  const [small, great] = ['ActLGPopUpView2', 'ActLGPopUpSpiritView'] as const;
  // The greater window's argument 2 lands in `opened` as well, so both windows run through this
  // one replaced method.
  const open = vi.spyOn(ActLGPopUpView2.prototype, 'open').mockImplementation((...args) => void opened.push(args));
  const show = async (name: string, ...args: unknown[]) => {
    // Leave is asked first, as a refused window must not be opened; the queue keeps its arguments
    // for later.
    const may = model.openPriorityCheck(name, args);
    if (may) await Vmgr.openNamed(name, args);
    await game.settle();
    return may;
  };
  expect([await show(small, 1), await show(great, 2), game.front]).toEqual([true, true, great]);
  // The small one was closed to make room. Its second try is refused, but replaces the remembered
  // argument 1 with 3, which is what it comes back with.
  expect([Vmgr.getView(small as never), await show(small, 3)]).toEqual([undefined, false]);
  Vclose(great as never);
  await game.settle();
  expect([game.front, opened]).toEqual([small, [[1], [2], [3]]]);
  open.mockRestore();
});

test('what a feature says of itself counts; one that is not there has nothing against its function', () => {
  const isOpen = () => ActivateModel.ins().checkSpecialFuncOpen(1139);
  const without = isOpen();
  // From here on the feature exists and says no, which closes a function that was open without it.
  pretend('QueenRewardModel', { isOpen: false });
  expect([without, isOpen()]).toEqual([true, false]);
  pretend('QueenRewardModel', null);
});

test('what the host and the player say counts', () => {
  const isOpen = (id: number) => ActivateModel.ins().checkSpecialFuncOpen(id);
  expect([1308, 1421, 1273].map(isOpen)).toEqual([false, false, false]);
  AppVars.smallGameEntry = 2;
  RoleModel.ins().pushRoleInfoInt({ key: 'ClubExped', value: 1 });
  // 1366 stays closed although both values are set.
  expect([1308, 1366, 1345, 1421].map(isOpen)).toEqual([true, false, true, true]);
  // The shop of the expedition stays.
  RoleModel.ins().pushRoleInfoInt({ key: 'ClubExped', value: 0 });
  expect([1345, 1421].map(isOpen)).toEqual([true, false]);
  // This value is global and would otherwise reach later tests.
  delete AppVars.smallGameEntry;
});
