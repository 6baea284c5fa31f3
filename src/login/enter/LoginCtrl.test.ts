import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { refuse } from '../../../sandbox/Refusal';
import { sandbox, type SandboxOptions } from '../../../sandbox/sandbox';
import { Game } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { forget, start, until } from '../../../tests/kit/start';
import { assets, frames, host, http, storage, time, trouble } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { MainSocket } from '../../framework/net/MainSocket';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { AppVars, type LaunchData } from '../../framework/util/AppVars';
import { Log } from '../../framework/util/Log';
import { WordFilter } from '../../framework/util/WordFilter';
import { liveViewNamed } from '../../framework/view/View';
import { viewCode } from '../../framework/view/ViewCode';
import type { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { MainScene } from '../scene/MainScene';
import { SceneMgr } from '../scene/SceneMgr';
import { PHPReportAPI } from '../web/PHPReportAPI';
import { drawName } from './drawName';
import { LoginCtrl } from './LoginCtrl';
import { lampOf } from './servers';

const SATURDAY_EVENING = Date.UTC(2024, 4, 4, 12, 5);

let told: string[];
beforeEach(() => {
  vi.spyOn(SoundMgr.prototype, 'playSoundById').mockImplementation(() => {});
});

afterEach(() => {
  host.page = {};
  for (const key of Object.keys(AppVars)) delete (AppVars as Record<string, unknown>)[key];
});

const untilOpen = (view: string) => until(() => liveViewNamed(view));
const untilIn = () => until(() => SceneMgr.getCurrentScene() === MainScene);

/** The client at its login screen, on a plain page. */
async function atLogin(options: SandboxOptions = {}, vars: LaunchData = {}): Promise<Game> {
  forget();
  const world = await sandbox({ account: 'rookie', ...options });
  await start(world);
  Object.assign(AppVars, { isH5SDK: 0, loginAPI: './' }, vars);
  await untilOpen('LoginView');
  const game = new Game(world);
  told = game.told;
  await game.settle();
  return game;
}

const kit = { isOk: 1, token: 'k1tT0ken', userName: '', channelName: 'sandbox' };
/** What the client told the shell. */
let calls: string[];

/** The same in a native shell, which has logged the account in. */
async function inShell(account: string, vars: LaunchData = {}, baseVersion = 1): Promise<Game> {
  forget();
  const world = await sandbox({ account });
  kit.userName = account;
  calls = [];
  const launch = JSON.stringify({ loginAPI: './', skipGuide: 1, ...vars });
  const answers: Record<string, string[]> = {
    getInitJSData: ['onInitJSData', `${launch}|||${JSON.stringify({ baseVersion, debug: 1 })}|||`],
    getVersionName: ['onGetVersionName', '1.0'],
    sdkLogout: ['onSdkLogout', '0'],
  };
  const call = (name: string, text: string) => {
    calls.push(text);
    const answer = name === 'sdkLogin' ? ['onSdkLoginBack', JSON.stringify(kit)] : answers[name];
    if (answer) frames.nextFrame(() => (host.page['onNativeShell'] as (...answer: string[]) => void)(...answer));
  };
  host.page['nativeShell'] = { call };
  // The shell answers in a later frame.
  const started = start(world);
  await untilOpen('NewServerNoticeView');
  await started;
  const game = new Game(world);
  told = game.told;
  await game.settle();
  game.tap('btnClose');
  await game.settle();
  return game;
}

test('a server in maintenance lets nobody in, also where the web service writes its state as text', async () => {
  await atLogin();
  LoginCtrl.ins().loginPHP({ server_id: 1, server_status: '3' });
  expect([told, lampOf('3'), lampOf('2')]).toEqual([[Lang.SERVER_LOGIN_TIPS], 3, 1]);
});

test('a new player hears what is wrong with a name, and comes in with a better one', async () => {
  const game = await atLogin();
  const other = game.world.world.player('other').state.role;
  other.texts.Name = '云中客';
  game.world.world.state.names['云中客'] = 7;
  game.tap('btnLogin');
  await untilOpen('CreateRoleView');
  await game.settle();
  expect(game.part('boxName').text).not.toBe('');
  for (const name of ['', '大外挂', '云中客', '听雨']) {
    game.part('boxName').text = name;
    game.tap('btnCreate');
    // An impatient player asks once all the same.
    if (name === '云中客' || name === '听雨') game.tap('btnCreate');
    if (name === '听雨') await untilIn();
    else await game.settle();
  }
  expect(told).toEqual(['角色名不能为空', '角色名含有敏感字符', '该名字已被使用']);
  expect(game.sent(8)).toEqual([{ name: '云中客', sex: 1 }, { name: '听雨', sex: 1 }]);
});

test('who has no server to go to hears what is missing', async () => {
  const game = await atLogin({}, { srvaddr: '', user: '', loginAPI: '' });
  expect(game.text('labPub')).toContain('体验服');
  game.tap('btnLogin');
  await game.settle();
  expect(told).toEqual(['无法登录，缺少启动参数：srvaddr, user']);
});

test('who is refused where no login screen shows hears why, and can try again', async () => {
  forget();
  const world = await sandbox({ account: 'banned' });
  await start(world);
  await untilOpen('ConfirmWin');
  const game = new Game(world);
  await game.settle();
  expect(game.text()).toContain('账号已被封禁');
  world.state.access.bannedUntil = 0;
  new Seen((liveViewNamed('ConfirmWin') as ConfirmWin).btns[0]!).tap();
  await untilOpen('CreateRoleView');
});

test('where no login screen shows, code that does not come is asked for again', async () => {
  forget();
  vi.spyOn(viewCode, 'list').mockRejectedValueOnce(new Error('no network'));
  const world = await sandbox({ state: {} });
  trouble.report = () => {};
  await start(world);
  await untilIn();
});

test('a minor hears when he may play, and comes in then', async () => {
  const game = await atLogin({ state: {} }, { fcmMode: 1, age: 15 });
  game.tap('btnLogin');
  await untilOpen('ConfirmWin');
  await game.settle();
  expect(game.text()).toContain('每日20时至21时');
  new Seen((liveViewNamed('ConfirmWin') as ConfirmWin).btns[0]!).tap();
  await game.settle();
  time.set(SATURDAY_EVENING);
  game.tap('btnLogin');
  await untilIn();
  expect(game.sent(10)).toMatchObject([{ adult: 1, age: 15 }, { adult: 1, age: 15 }]);
});

test('a server in maintenance says so, and another one can be entered', async () => {
  const game = await inShell('guest');
  for (const row of [2, 1]) {
    game.tap('grpServer');
    await game.settle();
    game.row('listAreas', 2).tap();
    await game.settle();
    expect(game.row('listServers', row).text()).toContain(row === 2 ? '维护中' : '火爆');
    game.row('listServers', row).tap();
    if (row === 2) await game.settle();
  }
  await untilOpen('CreateRoleView');
  expect(told).toEqual(['正在维护中，请点击公告查看详情。']);
  expect(game.sent(10)).toMatchObject([{ acct: 'guest', server_id: 2 }]);
});

test('a ban is told, and ends with the account that it is for', async () => {
  const game = await inShell('banned');
  game.tap('btnLogin');
  await game.settle();
  expect(told).toEqual(['您的账号已被封禁，请规范游戏，如有疑问，请联系客服。']);
  kit.userName = 'guest';
  game.tap('btnCut');
  await game.settle();
  game.tap('btnClose');
  await game.settle();
  game.tap('btnLogin');
  await untilOpen('CreateRoleView');
});

test('who changes his account on the way into the game takes nothing of the other one along', async () => {
  const game = await inShell('guild');
  const entry = vi.spyOn(MainScene, 'prepare').mockReturnValue(new Promise(() => {}));
  game.tap('btnLogin');
  await until(() => RoleModel.ins().getAttrValue(RoleAttr.ClubId));
  entry.mockRestore();
  kit.userName = 'rich';
  host.pageFunction('onNativeShell')!('onSdkLogout', '0');
  await game.settle();
  game.tap('btnClose');
  await game.settle();
  game.tap('btnLogin');
  await untilIn();
  expect([RoleModel.ins().getAttrValue(RoleAttr.Name), RoleModel.ins().getAttrValue(RoleAttr.ClubId)]).toEqual(['富甲一方', 0]);
});

test('no password, token or secret is written, reported, kept or copied', async () => {
  const seen: string[] = [];
  const see = (...words: unknown[]) => void seen.push(words.map((word) => JSON.stringify(word) ?? '').join());
  for (const name of ['log', 'info', 'warn', 'error'] as const) vi.spyOn(console, name).mockImplementation(see);
  const game = await inShell('rich', { pwd: 'p4ssw0rd', loadurl: 'report?', trackurl: 'report?' });
  storage.device = { getItem: () => null, setItem: see, removeItem: see };
  const { send } = http;
  http.send = (url, options) => {
    if (url.startsWith('report')) see(url, decodeURIComponent(decodeURIComponent(String(options.body ?? ''))));
    return send(url, options);
  };
  const { door } = game.world.world.rules;
  const enterRole = door[26]!;
  let secret = '';
  vi.spyOn(door, 26).mockImplementation((...asked) => {
    const reply = enterRole(...asked);
    secret = reply.secret;
    return reply;
  });
  game.tap('labVersion');
  game.tap('btnLogin');
  await untilIn();
  PHPReportAPI.ins().errorLogin(Log.loginText);
  await game.settle();
  expect(game.sent(10)).toMatchObject([{ passwd: 'p4ssw0rd' }]);
  expect([secret.length, calls.includes('./mlogin/serverlist'), seen.some((text) => text.includes('step3'))]).toEqual([32, true, true]);
  expect([...seen, ...calls].filter((text) => [kit.token, 'p4ssw0rd', secret].some((word) => text.includes(word)))).toEqual([]);
});

test('old resources end in a restart', async () => {
  const game = await inShell('guest', {}, 0);
  game.tap('btnLogin');
  await untilOpen('ConfirmWin');
  await game.settle();
  expect(game.text()).toContain('游戏即将更新');
  expect(game.sent(10)).toEqual([]);
});

test('a role by chance that is always refused ends with the screen where one chooses', async () => {
  const game = await atLogin({}, { skipCreateRole: 1 });
  WordFilter.ins().clean();
  vi.spyOn(game.world.world.rules.door, 8).mockImplementation(() => refuse(101));
  game.tap('btnLogin');
  await untilOpen('CreateRoleView');
  expect(game.sent(8)).toHaveLength(5);
  expect(told).toEqual(['该名字已被使用']);
});

test('words that forbid every name do not stop the client', async () => {
  await atLogin();
  WordFilter.ins().clean();
  WordFilter.ins().initTreeConfs(Object.values(Conf.CreateNameData).map(({ Name1 }) => Name1!));
  expect(drawName()).toBe('');
});

test.each([26, 5])('who is refused when he enters his role (%i) can try again', async (id) => {
  const game = await atLogin({ state: {} });
  const refusal = vi.spyOn(game.world.world.rules.door, id).mockImplementation(() => refuse(105));
  game.tap('btnLogin');
  await untilOpen('ConfirmWin');
  await game.settle();
  refusal.mockRestore();
  new Seen((liveViewNamed('ConfirmWin') as ConfirmWin).btns[1]!).tap();
  await untilIn();
});

/** A player with a role, at a loading screen that takes a while. */
async function whileLoading(): Promise<Game> {
  const game = await atLogin({ state: {} });
  vi.spyOn(assets, 'loadGroup').mockImplementationOnce(() => new Promise((done) => frames.after(2000, done)));
  game.tap('btnLogin');
  await untilOpen('Loading2View');
  return game;
}

test('who loses the line while the game loads enters his role once', async () => {
  const game = await whileLoading();
  game.world.cut();
  game.world.lineIs = 'up';
  await untilIn();
  await game.pass(3000);
  expect(game.sent(26)).toHaveLength(1);
});

test('who leaves while the game loads stays at the login', async () => {
  const game = await whileLoading();
  await game.pass(500);
  MainSocket.ins.reLogin();
  await game.pass(3000);
  expect(['LoginView', 'CreateRoleView'].filter(liveViewNamed)).toEqual(['LoginView']);
});

test.each([26, 5])('whose answer is lost when he enters his role (%i) comes in all the same', async (id) => {
  const game = await atLogin({ state: {} }), { door } = game.world.world.rules, enter = door[id]!;
  vi.spyOn(door, id).mockImplementationOnce((...asked) => {
    game.world.lineIs = 'silent';
    frames.after(100, () => (game.world.lineIs = 'up'));
    return enter(...asked);
  });
  game.tap('btnLogin');
  await untilIn();
});
