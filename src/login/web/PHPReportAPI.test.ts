import { setImmediate as settled } from 'node:timers/promises';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { frames, host, http, resetEngine, storage, time } from '../../engine';
import { fillLang } from '../../framework/config/Lang';
import { dropAll } from '../../framework/event/Singleton';
import { AppVars } from '../../framework/util/AppVars';
import { EasyLoading } from '../../framework/view/EasyLoading';
import { Toast } from '../../ui/toast/Toast';
import { LoginModel } from '../enter/LoginModel';
import { NativeJSBridge } from '../host/NativeJSBridge';
import { decodeMsg } from './decodeMsg';
import { PHPReportAPI } from './PHPReportAPI';

let urls: string[];
let bodies: string[];
let answers: (string | null)[];
let told: string[];
let api: PHPReportAPI;

beforeEach(() => {
  resetEngine();
  dropAll();
  time.set(1e12);
  [urls, bodies, answers, told] = [[], [], [], []];
  http.send = async (url, { body }) => {
    urls.push(url.replace(/&uncache=\d+$/, ''));
    bodies.push(String(body ?? ''));
    const answer = answers.shift();
    return new Response(answer ?? '', { status: answer === null ? 500 : 200 });
  };
  vi.spyOn(EasyLoading.prototype, 'showLoading').mockImplementation(() => {});
  vi.spyOn(EasyLoading.prototype, 'hideLoading').mockImplementation(() => {});
  vi.spyOn(Toast, 'popTip').mockImplementation((text) => void told.push(text));
  fillLang({ SERVER_MAINTAIN: 'maintenance', BAN_TIPS: 'banned', PAY_NO_ORDER: 'no order' });
  Object.assign(AppVars, { loginAPI: 'web/', user: 'a&b', pfid: 7, serverid: 3, appid: 2 });
  api = PHPReportAPI.ins();
});

afterEach(() => {
  for (const key of Object.keys(AppVars)) delete (AppVars as Record<string, unknown>)[key];
});

const scramble = (text: string, key: string) =>
  encodeURIComponent(
    [...encodeURIComponent(text)].map((c, i) => String.fromCharCode(c.charCodeAt(0) ^ key.charCodeAt(i % key.length))).join(''),
  );

test('a scrambled text is read with its key', () => {
  expect(decodeMsg(scramble('{"name":"云海"}', 'k3y'), 'k3y')).toBe('{"name":"云海"}');
  expect(decodeMsg('{"a":1}')).toBe('{"a":1}');
});

test('no name and no token changes a request; what the server list said goes back as it was', async () => {
  LoginModel.ins().sdkLoginBack(JSON.stringify({ isOk: 1, channelName: 'fenu_ch', token: 't+1&x=2', uid: '#9', codeVersion: 4 }));
  api.getDefServerList();
  api.login(12, '&account=a%26b&sign=1');
  await settled();
  expect(urls).toEqual([
    'web/mlogin/serverlist?&user_token=t%2B1%26x%3D2&player_id=%239&codeVersion=4',
    'web/mlogin/?&serverId=12&account=a%26b&sign=1',
  ]);
  expect(api._getSrvUrl).toBe('web/mlogin/serverlist');
  LoginModel.ins().loginParam = '&account=%E4%BA%91%20a%26b&sign=1';
  expect(LoginModel.ins().getAccount()).toBe('云 a&b');
});

test.each<[string, string, string[], object]>([
  ['lets in', '{"ssl":"1","betaVersion":"","res":"evil/","user":"me"}', ['LOGIN_BACK'], { ssl: 1, betaVersion: 0, user: 'me' }],
  ['maintenance', '{"server_status":"3","srvaddr":"s3"}', ['maintenance'], { srvaddr: 's3', server_status: 3 }],
  ['ban before limit', '{"isBan":1,"login_limit":1,"msg":"limit"}', ['banned'], { isBan: 1 }],
  ['limit', '{"login_limit":1,"msg":"limit"}', ['limit'], {}],
  ['no JSON', '<b>a|b=c</b>', ['<b>a|\u2060b=\u2060c</b>'], {}],
  ['a prototype', '{"__proto__":{"polluted":1}}', ['LOGIN_BACK'], {}],
])('the answer to a login: %s', async (_, answer, expected, vars) => {
  LoginModel.ins().onEv('LOGIN_BACK', () => told.push('LOGIN_BACK'), {});
  answers = [answer];
  api.login(1, '');
  await settled();
  expect(told).toEqual(expected);
  expect(AppVars).toMatchObject(vars);
  expect([AppVars.res, 'polluted' in AppVars]).toEqual([undefined, false]);
});

test('a ban does not outlast the account', async () => {
  for (const [list, isBan] of [['{"isBan":"1"}', 1], ['{"lastserver":{}}', 0]] as const) {
    answers = [list];
    api.getDefServerList();
    await settled();
    expect(AppVars.isBan).toBe(isBan);
  }
});

test('ten fast taps make one order; after one that was lost the next one opens the payment once', async () => {
  const pay = vi.spyOn(NativeJSBridge, 'sdkPay').mockImplementation(() => {});
  const order = '{"code":0,"data":{"amount":6,"ratio":"10","count":"1"}}';
  answers = [null, order];
  for (let i = 0; i < 10; i++) api.pay(1, 9, 20, 'me', 'x');
  await settled();
  expect([urls.length, pay.mock.calls.length]).toEqual([1, 0]);
  api.pay(1, 9, 20, 'me', 'x');
  await settled();
  expect(urls).toHaveLength(2);
  expect(pay.mock.calls).toEqual([[expect.objectContaining({ amount: 6, ratio: 10, count: 1 })]]);
});

test.each(['', '<html>502 100%</html>', '{"code":0}', '{"code":3,"message":"sold out"}'])(
  'an answer that is no order says so, and the next try opens the payment: %s', async (answer) => {
    const pay = vi.spyOn(NativeJSBridge, 'sdkPay').mockImplementation(() => {});
    for (const phpEncKey of ['', 'key']) {
      AppVars.phpEncKey = phpEncKey;
      answers = [answer];
      api.pay(1, 9, 20, 'me', 'x');
      await settled();
    }
    expect(told).toEqual([answer.includes('sold') ? 'sold out' : 'no order', 'no order']);
    AppVars.phpEncKey = '';
    answers = ['{"code":0,"data":{"amount":6}}'];
    api.pay(1, 9, 20, 'me', 'x');
    await settled();
    expect(pay).toHaveBeenCalledTimes(1);
  },
);

test('a slow order that is answered twice opens no payment in the place of the next one', async () => {
  const tries: ((cpOrderId: string) => Promise<unknown>)[] = [], opened: (string | undefined)[] = [];
  http.send = () => new Promise((done) => tries.push((cpOrderId) => {
    done(new Response(JSON.stringify({ code: 0, data: { cpOrderId } })));
    return settled();
  }));
  vi.spyOn(NativeJSBridge, 'sdkPay').mockImplementation(({ cpOrderId }) => void opened.push(cpOrderId));
  api.pay(1, 9, 20, 'me', 'first');
  frames.frame(5000);
  await tries[0]!('first');
  api.pay(2, 9, 20, 'me', 'next');
  await tries[1]!('first again');
  await tries[2]!('next');
  expect(opened).toEqual(['first', 'next']);
});

test('reports go without a sign; a lack of an address shows an error to developers alone', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  api.track(3);
  api.error('boom');
  expect([urls.length, error.mock.calls]).toEqual([0, [['v-0\nboom']]]);
  AppVars.loadurl = 'log?';
  api.track(2);
  api.feedBack('a|b', 4);
  api.error('boom');
  api.error('boom');
  for (let i = 0; i < 4; i++) {
    frames.frame(10);
    await settled();
  }
  const [track, feedback, boom, ...more] = urls.map((url, i) => url + bodies[i]!.replace(/.*data=/, ''));
  expect(track).toBe('log?&counter=load&data=7|3|a%26b|load|ROLE_CREATE_START|true|exts|127.0.0.1|1000000000|2|');
  expect(feedback!.split('|')).toEqual(['log?7', '3', 'a%26b', '0', '0', 'a%257Cb', '4']);
  expect(boom).toContain('v-0%250Aboom');
  expect(more).toEqual([]);
});

test('the notice of the day is shown again the next day', () => {
  host.page = {};
  const model = LoginModel.ins();
  expect(model.getNoticeSetting()).toBe(0);
  model.setNoticeSetting(1);
  expect(model.getNoticeSetting()).toBe(1);
  time.pass(86400000);
  expect(model.getNoticeSetting()).toBe(0);
  storage.write(`${model.accountName}notice_key`, 'broken');
  expect(model.getNoticeSetting()).toBe(0);
});
