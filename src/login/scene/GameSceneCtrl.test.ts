import { beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { frames, time } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { EasyLoading } from '../../framework/view/EasyLoading';
import { GMCtrl } from '../gm/GMCtrl';
import { LoginModel } from '../enter/LoginModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { call } from '../../framework/event/features';
import { GameSceneModel } from '../../role/GameSceneModel';
import { LoginScene } from './LoginScene';
import { MainScene } from './MainScene';
import { SceneMgr } from './SceneMgr';

const cash = () => RoleModel.ins().getAttrValue(RoleAttr.Cash);
const isCovered = () => EasyLoading.ins().labDesc.stage !== null;

/** Frames alone, where nothing can be answered. */
async function wait(ms: number) {
  for (let passed = 0; passed < ms; passed += 50) {
    frames.frame(50);
    await new Promise(setImmediate);
  }
}

let game: Game;
beforeEach(async () => {
  game = await play({ role: { numbers: { Cash: 100, Grade: 7 } } });
});

test('the game begins with the record of the role and the clock of the server', () => {
  expect([SceneMgr.getCurrentScene(), cash()]).toEqual([MainScene, 100]);
  expect(GameSceneModel.ins().serverTime).toBeCloseTo(time.now() / 1000, -1);
  expect(GameSceneModel.ins().totalLoginDays).toBe(1);
});

test('a line that is pulled and a server that restarts are told, and then nothing is missing or done twice', async () => {
  GMCtrl.ins().command('set Cash 150');
  await game.settle();
  game.world.cut();
  await wait(2000);
  GMCtrl.ins().command('set Grade 9');
  await wait(18_000);
  expect([isCovered(), SceneMgr.getCurrentScene()]).toEqual([true, MainScene]);
  game.world.restart();
  await wait(12_000);
  await game.settle();
  expect([isCovered(), MainSocket.ins.isReconnect, SceneMgr.getCurrentScene()]).toEqual([false, false, MainScene]);
  expect([cash(), RoleModel.ins().lv, game.sent(3101)]).toEqual([150, 9, [{ text: 'set Cash 150' }, { text: 'set Grade 9' }]]);
  const { numbers } = game.world.state.role;
  expect([numbers.Cash, numbers.Grade]).toEqual([150, 9]);
});

test('who is entered elsewhere is told, and stays out', async () => {
  // Somebody else comes in with the account.
  const visit = game.world.world.connect({ host: 'sandbox', send: () => {}, close: () => {} });
  visit.account = game.world.account;
  game.world.world.enter(visit);
  await game.settle();
  expect(game.front).toBe('ConfirmWin');
  game.world.sent.length = 0;
  await wait(30_000);
  expect([game.world.sent, game.world.player.visit]).toEqual([[], visit]);
});

test('a minor hears that his time runs out, and is back at the login when it is over', async () => {
  for (const [type, words, isIn, scene] of [[1, '即将结束', true, MainScene], [2, '已结束', false, LoginScene]] as const) {
    game.world.player.push(714, { type });
    await game.settle();
    expect([game.text('labText').includes(words), MainSocket.ins.isConnected]).toEqual([true, isIn]);
    game.tap('btnOk');
    await game.settle();
    expect(SceneMgr.getCurrentScene()).toBe(scene);
  }
});

test('the day that turns is told once, and its number is asked', async () => {
  let days = 0;
  GameSceneModel.ins().onEv('EVENT_ZERO_HOUR', () => days++, {});
  time.setZone(-480);
  game.world.player.push(181, { time: Date.UTC(2024, 4, 1, 16) / 1000 - 5 });
  await game.pass(20_000);
  expect([days, game.sent(411).length]).toEqual([1, 1]);
});

test('after one account has left, nothing of it is left', async () => {
  const old = RoleModel.ins();
  MainSocket.ins.reLogin();
  await game.settle();
  expect([SceneMgr.getCurrentScene(), cash(), RoleModel.ins().lv, RoleModel.ins() === old]).toEqual([LoginScene, 0, 0, false]);
  expect([LoginModel.ins().players, GameSceneModel.ins().serverTime]).toEqual([[], 0]);
  expect(call('RoleModel.getRoleInfo')).toEqual({});
});
