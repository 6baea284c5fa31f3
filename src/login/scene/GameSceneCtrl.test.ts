import { beforeEach, expect, test, vi } from 'vitest';
import { refuse } from '../../../sandbox/Refusal';
import { sandbox } from '../../../sandbox/sandbox';
import { Game, play } from '../../../tests/kit/play';
import { comeIn, forget, passFrame, start } from '../../../tests/kit/start';
import { frames, host, time } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { MainSocket } from '../../framework/net/MainSocket';
import { versionInfo } from '../../framework/res/versionInfo';
import { EasyLoading } from '../../framework/view/EasyLoading';
import { liveViewNamed } from '../../framework/view/View';
import { GMCtrl } from '../gm/GMCtrl';
import { NativeJSBridge } from '../host/NativeJSBridge';
import { LoginModel } from '../enter/LoginModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { call } from '../../framework/event/features';
import { GameSceneModel } from '../../role/GameSceneModel';
import { GameSceneCtrl } from './GameSceneCtrl';
import { LoginScene } from './LoginScene';
import { MainScene } from './MainScene';
import { SceneMgr } from './SceneMgr';

const cash = () => RoleModel.ins().getAttrValue(RoleAttr.Cash);
const isCovered = () => EasyLoading.ins().labDesc.stage !== null;

/** Frames alone, where nothing can be answered. */
async function wait(ms: number) {
  for (let passed = 0; passed < ms; passed += 50) await passFrame(50);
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

test.each<[string, number, ...questions: [number, object][]]>([
  ['two deeds', 1, [1785, { sex: 0 }], [566, { name: '新名' }]],
  ['a stake that has no answer', 1, [1368, { index: 1, side: 1 }]],
  ['questions, notes of the client and the end of a battle', 0, [411, {}], [211, {}], [1371, {}], [516, { id: 1 }], [546, { fid: '1', confirmType: 1 }]],
])('when a line breaks that has just taken %s, %i notices say so once it is back', async (_, notices, ...questions) => {
  for (const [id, body] of questions) MainSocket.ins.sendMsg(id, body, () => {});
  game.world.cut();
  game.world.lineIs = 'up';
  await wait(5000);
  expect(game.told.filter((words) => words === Lang.LOST_DEED)).toHaveLength(notices);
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

test('a page that was hidden while the day turned asks for its number', async () => {
  await game.pass(1000);
  host.raise('resume');
  await game.settle();
  expect(game.sent(411)).toHaveLength(1);
});

/** The line is lost when the client asks for the record, and is back a moment later. */
function loseRecord({ world }: Game) {
  const { onMessage } = world.world;
  world.world.onMessage = (id, body) => {
    onMessage!(id, body);
    if (id !== 191) return;
    world.world.onMessage = onMessage;
    world.cut();
    frames.after(700, () => (world.lineIs = 'up'));
  };
}

test('a line that is lost again while it comes back holds nothing up', async () => {
  loseRecord(game);
  game.world.cut();
  game.world.lineIs = 'up';
  await wait(10_000);
  expect([MainSocket.ins.isReconnect, MainSocket.ins.resendMsgs]).toEqual([false, []]);
});

test('a line that is lost once more on the last step back leads nobody out of the game', async () => {
  const ctrl = GameSceneCtrl.ins(), { enterGame } = ctrl;
  vi.spyOn(ctrl, 'enterGame').mockImplementationOnce(() => {
    enterGame.call(ctrl);
    game.world.cut();
    game.world.lineIs = 'up';
  });
  game.world.cut();
  game.world.lineIs = 'up';
  await wait(10_000);
  expect(liveViewNamed('Loading2View')?.stage).toBeUndefined();
});

test.each([
  ['lost', loseRecord],
  ['refused', ({ world }: Game) => vi.spyOn(world.world.rules.inside, 191).mockImplementationOnce(() => refuse(2))],
])('a record that is %s at the first login is asked for again', async (_, trouble) => {
  forget();
  const world = await sandbox({ state: { role: { numbers: { Grade: 30 } } } });
  trouble(new Game(world));
  await start(world);
  await comeIn();
  expect(RoleModel.ins().lv).toBe(30);
});

test('a record that is always refused ends at the login, with words', async () => {
  const refusal = vi.spyOn(game.world.world.rules.inside, 191).mockImplementation(() => refuse(2));
  game.world.cut();
  game.world.lineIs = 'up';
  await wait(10_000);
  await game.settle();
  expect([refusal.mock.calls.length, SceneMgr.getCurrentScene()]).toEqual([5, LoginScene]);
  expect(game.told.at(-1)).toBe('服务器繁忙，请稍后重试');
});

test('a new version found after a loss is told, and the back key does not pass over it', async () => {
  const tell = (name: string, text = '') => host.pageFunction('onNativeShell')!(name, text);
  const calls: string[] = [];
  const call = (name: string) => {
    calls.push(name);
    if (name === 'getRemoteResVersion') frames.nextFrame(() => tell('onGetRemoteResVersion', '2'));
  };
  host.page['nativeShell'] = { call };
  NativeJSBridge.init();
  versionInfo.baseVersion = 1;
  game.world.cut();
  game.world.lineIs = 'up';
  await wait(3000);
  await game.settle();
  const words = game.text('labText');
  expect(words).toContain('检测到游戏客户端有新版本');
  tell('onBackPressed');
  await game.settle();
  expect([game.text('labText'), calls.includes('sdkQuit')]).toEqual([words, false]);
});
