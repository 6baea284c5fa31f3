/*
 * Plays red marks through a running game: a small window with two marked buttons is opened before
 * each test, red points are changed in the server's world or straight in `RedPointModel`, and the
 * buttons are compared with what should show. The model announces its changes and the marks follow
 * later, so the tests settle the game before they look again. The last test swaps one account for
 * another and checks that the models start anew.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { setRedTip } from '../../sandbox/main/redTips';
import { type Game, play } from '../../tests/kit/play';
import type { Parts } from '../engine';
import { MainSocket } from '../framework/net/MainSocket';
import { AppVars } from '../framework/util/AppVars';
import { BaseWin } from '../framework/view/BaseWin';
import { viewCode } from '../framework/view/ViewCode';
import type { WindowName } from '../framework/view/windows';
import { BagModel } from '../bag/BagModel';
import { HeroModel } from '../hero/HeroModel';
import { LoginCtrl } from '../login/enter/LoginCtrl';
import { RedPointCtrl } from './RedPointCtrl';
import { RedPointHelper } from './RedPointHelper';
import { RedPointModel } from './RedPointModel';
import { RoleAttr } from './RoleAttr';
import { RoleModel } from './RoleModel';

const skin = { btnMail: { is: 'GoldButton' }, btnTasks: { is: 'GoldButton', y: 100 } } satisfies Parts;

/** Two buttons that the server marks: one by a red point, one by a system. */
class MarksView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  override initUI() {
    super.initUI();
    this.observeServerRedPoint(this.ui.btnMail, 101);
    // With `true` the 2 is a system's number: the mark is on while a red point of that system is,
    // here 202.
    this.observeServerRedPoint(this.ui.btnTasks, 2, true);
  }
}
viewCode.add('/src/marks/MarksView.ts', () => Promise.resolve({ MarksView }));

let game: Game;
/**
 * Mail comes first, so `[false, true]` means that 101 is off and system 2 is on.
 */
const marks = () => ['btnMail', 'btnTasks'].map((name) => game.redDot(name));

beforeEach(async () => {
  game = await play({ redTips: [202] });
  await game.open('MarksView' as WindowName);
});

test('marks follow the server, until the player has seen what they point to', async () => {
  const { world, player } = game.world;
  expect(marks()).toEqual([false, true]);
  world.change(() => setRedTip(player, 101, true));
  await game.settle();
  expect(marks()).toEqual([true, true]);
  RedPointCtrl.ins().sendDelRPMsg(202);
  await game.settle();
  expect(marks()).toEqual([true, false]);
  // From here `getServerRP(101)` is false whatever the map holds, so the server can switch 101 on
  // again in the next step and the mark stays off.
  RedPointModel.ins().setLoginShieldRP(101);
  world.change(() => setRedTip(player, 101, true));
  await game.settle();
  expect(marks()).toEqual([false, false]);
});

// The 300 entries are announced one by one and their numbers, 0 to 299, include 101 and 202. Both
// marks come on, yet `getRPByNo` runs twice in all, once for each mark.
test('a login full of red points makes the marks look once', async () => {
  // The spy comes after the window has opened, so looks made while opening are not counted.
  const isOn = vi.spyOn(RedPointModel.ins(), 'getRPByNo');
  RedPointModel.ins().updateInfo(Array.from({ length: 300 }, (_, i) => ({ redtips_no: i, isshow: 1 })));
  await game.settle();
  expect([isOn.mock.calls.length, marks()]).toEqual([2, [true, true]]);
});

// Nobody added 9, so once 8 is removed `[8, 9]` has nothing new left, while 7 stays. Login red
// points work the other way round: 'mail' is on without having been set.
test('new functions and login red points last until they are looked at', () => {
  const model = RedPointModel.ins();
  model.addNewFuncListRP([7, 8]);
  expect([model.getNewFuncRP([8, 9]), RedPointHelper.checkRedTipsNoParams({ newFunNo: [7] })]).toEqual([true, true]);
  expect(RedPointHelper.checkIsEmptyRPParams({ newFunNo: [7] })).toBe(true);
  model.removeNewFuncRP(8);
  expect([model.getNewFuncRP([8, 9]), model.getNewFuncRP([7])]).toEqual([false, true]);
  model.removeLoginRP('shop');
  expect([model.getLoginRP('shop'), model.getLoginRP('mail')]).toEqual([false, true]);
});

// `ClubId` 9 is set in the client alone, so the 0 after the second login shows that the old value
// was not carried over.
test('nothing of an account is left for the next one', async () => {
  RoleModel.ins().setAttrValue(RoleAttr.ClubId, 9);
  MainSocket.ins.reLogin();
  await game.settle();
  expect([RoleModel.ins().getRoleInfo(), Object.keys(HeroModel.ins().heroInfo), RedPointModel.ins().getSysRP(2)]).toEqual([{}, [], false]);
  AppVars.user = 'rich';
  await LoginCtrl.ins().login();
  await game.settle();
  const model = RoleModel.ins();
  expect([model.getAttrValue(RoleAttr.Name), model.lv, model.getAttrValue(RoleAttr.ClubId)]).toEqual(['富甲一方', 80, 0]);
  expect([RedPointModel.ins().getSysRP(2), BagModel.ins().getGoodsNumByNo(10001)]).toEqual([false, 999]);
});
