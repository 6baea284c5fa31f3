/*
 * Plays the game and checks what the rows of ItemGetWayView show, where a tap leads and when a
 * thing has no way at all. Before each test the game is started and four made-up ways are laid
 * over the table. Each test that needs them gives them to one item through row, which also sets
 * the fields that decide what is shown.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { Vmgr } from '../../framework/view/ViewMgr';
import { AppVars } from '../../framework/util/AppVars';
import { ActivateModel } from '../../gate/ActivateModel';
import { ItemGetWayHelper } from './ItemGetWayHelper';
import { ItemGetWayJump } from './ItemGetWayJump';

const STONE = 100005;
const OPEN = 1501;
const CLOSED = 1005;
const ways = {
  91: { Title: '开', FuncOpenNo: OPEN, Priority: 1 },
  92: { Title: '关', FuncOpenNo: CLOSED, Priority: 9 },
  93: { Title: '无#也许在箱子里', Priority: 1 },
  94: { Title: '主题', FuncOpenNo: 1150, ThemeActNo: [7], Priority: 5 },
};

let game: Game;
beforeEach(async () => {
  game = await play({});
  // Cloned because getAllCnfsMap writes an Id into the rows, which would otherwise end up in the
  // shared constant.
  Object.assign(Conf.ItemWayData, structuredClone(ways));
  ItemGetWayHelper.getAllCnfsMap();
});

/** Gives the stone these ways. */
const row = (fields: object) =>
  Object.assign(Conf.ItemData[STONE]!, { ItemWay: [91, 92, 93, 94, 99], JudgeItemWay: [], ItemWayIsHide: 0 }, fields);

test('open ways have a button, closed ones say what they wait for, and those of other themes are left out', async () => {
  row({});
  const { ui } = await game.open('ItemGetWayView', STONE);
  // The shop leads with 1000, then comes priority 9. The last two both have 1, and the one with a
  // function number goes first.
  const texts = ['百宝铺 前往', '关 玩家达到10级开启命运之殿', '开 前往', '无 也许在箱子里'];
  expect(texts.map((_, i) => game.row('list', i).text())).toEqual(texts);
  // Four rows are more than three, so the height is that of three and a half: 72 * 3.5 + 10 * 2.5
  // = 277.
  expect([ui.list.rows.length, ui.scroll.height]).toEqual([4, 277]);
  ActivateModel.ins().postFuncOpenList({ func_no: [CLOSED] });
  await game.settle();
  expect(game.row('list', 1).text()).toBe('关 前往');
  delete ActivateModel.ins().openFuncMap[CLOSED];
  row({ ItemWayIsHide: 1 });
  await game.open('ItemGetWayView', STONE);
  // With ItemWayIsHide only way 91 and the shop are left, as 92 is closed again and 93 opens
  // nothing: 72 * 2 + 10 = 154.
  expect([ui.list.rows.length, ui.scroll.height]).toEqual([2, 154]);
});

test('going there closes the window; the one that opens can ask once what the player is looking for', async () => {
  row({});
  await game.open('ItemGetWayView', STONE);
  game.row('list', 2).tap('btnGo');
  await game.settle();
  expect([game.front, Vmgr.getView('ItemGetWayView')]).toEqual(['BattleView', undefined]);
  // Reading takes the number away, so the second read finds nothing.
  expect([ItemGetWayJump.jumpItemNo, ItemGetWayJump.jumpItemNo]).toEqual([STONE, undefined]);
  ItemGetWayJump.jumpFun(ways[92] as never);
  // ItemGetWayView is closed by now, so this jump has no item to pass on.
  ItemGetWayJump.jumpFun({ Title: '', FuncOpenNo: 1042 });
  expect(ItemGetWayJump.jumpItemNo).toBeUndefined();
  await game.open('ItemGetWayView', STONE);
  game.row('list', 0).tap('btnGo');
  await game.settle();
  expect(game.front).toBe('ShopView');
});

test('there is no way while the ones that decide are closed', () => {
  const isEmpty = (JudgeItemWay: number[]) => {
    row({ JudgeItemWay });
    return ItemGetWayHelper.isEmptyItemWay(STONE);
  };
  // An empty list decides nothing, and among several one open way is enough.
  expect([isEmpty([]), isEmpty([92]), isEmpty([92, 91])]).toEqual([false, true, false]);
});

test('a currency is looked for by its key; under review some things are not', async () => {
  await game.open('ItemGetWayView', 'cash');
  expect([game.text('labName'), game.text('hasNum')]).toEqual(['金币', '1000']);
  Vmgr.close('ItemGetWayView');
  Object.assign(Conf.MiniGameNoItem, { cash: 1 });
  AppVars.isMiniGmAudit = 1;
  Vmgr.open('ItemGetWayView', 'cash');
  await game.settle();
  // The switch outlives the test, so it is taken away before the check, which may throw.
  delete AppVars.isMiniGmAudit;
  expect(Vmgr.getView('ItemGetWayView')).toBeUndefined();
});
