import { beforeEach, expect, test, vi } from 'vitest';
import { enter, makeLine, pass } from '../../../sandbox/enter';
import { sandbox } from '../../../sandbox/sandbox';
import { frames, resetEngine, time, trouble, wires } from '../../engine';
import { dropAll } from '../event/Singleton';
import { SECOND } from '../util/milliseconds';
import { netHooks, SILENT } from './netHooks';
import { onSetback } from './setback';

function fail(text: string): never {
  throw new Error(text);
}

beforeEach(() => {
  resetEngine();
  dropAll();
  time.set(Date.UTC(2024, 4, 1, 4));
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(console, 'debug').mockImplementation(() => {});
});

test('a new account gets a role, passes the gateway, and hears everything in its order', async () => {
  const world = await sandbox();
  const line = makeLine();
  const heard: unknown[] = [];
  for (const id of [181, 213, 975, 13, 1678, 56, 1783, 515, 578, 713]) {
    line.listen(id, (body) => heard.push(id === 1678 ? body.type : id), heard);
  }
  enter(world, line, '云中客');
  expect(heard.filter((id, i) => id !== heard[i - 1])).toEqual([181, 213, 578, 975, 13, 1, 56, 2, 1783, 515, 713]);
  let role: any;
  line.sendMsg(191, undefined, (body) => (role = body));
  pass(60);
  expect(role.sinfo).toContainEqual({ key: 'Name', value: '云中客' });
  expect(world.sent.map((message) => message.id)).toEqual([10, 8, 26, 5, 191]);
});

test('what is asked while the line is down goes out once when it is back; changes that were under way do not, and are given up', async () => {
  const world = await sandbox({ state: {} });
  const reconnecting = vi.spyOn(netHooks, 'reconnecting');
  const line = enter(world);
  const answers: unknown[] = [];
  line.sendMsg(566, { name: '新名' }, () => answers.push('renamed'), (code) => answers.push(code));
  line.sendMsg(411, undefined, () => answers.push('day'));
  world.lineIs = 'silent';
  pass(60);
  world.cut();
  pass(60);
  expect(line.isReconnect).toBe(true);
  line.sendMsg(1785, { sex: 0 }, () => answers.push('sex'));
  line.sendMsg(1785, { sex: 0 }, () => answers.push('sex again'));
  pass(5 * SECOND);
  expect(answers.splice(0)).toEqual([SILENT]);
  world.lineIs = 'up';
  pass(10 * SECOND);
  expect(reconnecting).toHaveBeenLastCalledWith(false);
  expect(answers).toEqual([]);
  line.flushResendMgs();
  line.isReconnect = false;
  pass(60);
  expect(answers).toEqual(['day', 'sex']);
  expect([world.asked(566), world.asked(1785), world.asked(411)].map((bodies) => bodies.length)).toEqual([0, 1, 1]);
  expect(world.state.role.numbers.Sex).toBe(0);
});

test('a line that says nothing any more is given up; the server may restart meanwhile', async () => {
  const world = await sandbox({ state: { role: { numbers: { Cash: 77 } } } });
  const line = enter(world);
  line.msgQueueEnabled(true);
  pass(70 * SECOND);
  expect(world.asked(410).length).toBeGreaterThan(0);
  world.lineIs = 'silent';
  line.sendMsg(411, undefined, () => {});
  pass(22 * SECOND);
  expect(line.isReconnect).toBe(true);
  world.restart();
  let cash = 0;
  pass(20 * SECOND);
  line.sendMsg(191, undefined, ({ iinfo }) => (cash = iinfo.find((one: any) => one.key === 'Cash').value));
  pass(60);
  expect(cash).toBe(77);
});

test('a change is asked once until its answer comes, and may go there and back; who only asks gets each answer', async () => {
  const world = await sandbox({ state: { role: { numbers: { RealYuanBao: 1e4 } } } });
  const line = enter(world);
  const answers: unknown[] = [];
  const dress = (...sexes: number[]) => {
    for (const sex of sexes) line.sendMsg(1785, { sex }, () => answers.push(sex));
  };
  dress(0, 0, 1, 0);
  for (let i = 0; i < 2; i++) line.sendMsg(411, undefined, () => answers.push('day'));
  pass(60);
  dress(0);
  pass(60);
  expect(answers).toEqual([0, 1, 0, 'day', 'day', 0]);
});

test('a question that a living server leaves open holds nobody back for ever', async () => {
  const world = await sandbox({ state: {} });
  const refused = vi.spyOn(netHooks, 'refused');
  const line = enter(world);
  world.player.visit!.troubles.set(1785, 3600 * SECOND);
  line.sendMsg(1785, { sex: 0 }, () => {});
  pass(60 * SECOND);
  expect([line.isAsking, line.isConnected, refused.mock.calls]).toEqual([false, true, [[1]]]);
});

test('nobody waits for an answer that cannot be read, or that the one who asked fails at', async () => {
  const line = enter(await sandbox({ state: {} })), ask = (reply: () => void) => {
    line.sendMsg(1785, { sex: 0 }, reply);
    pass(60);
  };
  const refused = vi.spyOn(netHooks, 'refused'), setback = vi.fn(), report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
  onSetback(setback, {});
  const read = line['$decodeMsg'];
  line['$decodeMsg'] = (id, packet) => (id === 1785 ? fail('cut off') : read.call(line, id, packet));
  ask(() => fail('never'));
  line['$decodeMsg'] = read;
  ask(() => fail('odd'));
  expect([refused.mock.calls, setback.mock.calls]).toEqual([[[1]], [[1785], [1785]]]);
  expect(report.mock.calls.map(([error]) => (error as Error).message)).toEqual(['cut off', 'odd']);
});

test('an account that is banned while its line is down is back at the login', async () => {
  const world = await sandbox({ state: {} });
  const showLogin = vi.spyOn(netHooks, 'showLogin');
  const line = enter(world);
  line.listen(2, () => {}, {});
  world.cut();
  world.world.change(() => (world.state.access.bannedUntil = 4e9));
  world.lineIs = 'up';
  pass(5 * SECOND);
  expect(showLogin.mock.calls).toEqual([[false]]);
  expect([line.isConnected, line.isReconnect, line.listeners.size]).toEqual([false, false, 0]);
});

test('the player is asked when the server stays away', async () => {
  const world = await sandbox({ state: {} });
  let retry: (() => void) | undefined;
  vi.spyOn(netHooks, 'unreachable').mockImplementation((again) => void (retry = again));
  const line = enter(world);
  world.cut();
  pass(60 * SECOND);
  expect(retry).toBeDefined();
  world.lineIs = 'up';
  pass(60 * SECOND);
  expect(line.isConnected).toBe(false);
  retry!();
  pass(SECOND);
  expect(line.isConnected).toBe(true);
});

test('only the login may speak before the gateway has answered; a refusal is told to the player, whoever waits for it', async () => {
  const world = await sandbox();
  const refused = vi.spyOn(netHooks, 'refused');
  const line = makeLine();
  line.login(() => {
    line.sendMsg(411, undefined, () => {});
    line.sendMsg(26, { uid: 5 }, () => {});
  });
  pass(200);
  expect(world.sent.map((message) => message.id)).toEqual([26]);
  expect(refused.mock.calls).toEqual([[105]]);
  enter(world, line);
  let code = 0;
  line.sendMsg(566, { name: '' }, () => {}, (why) => (code = why));
  pass(60);
  expect(code).toBe(103);
  expect(refused).toHaveBeenCalledTimes(1);
  line.sendMsg(566, { name: '' });
  pass(60);
  expect(refused.mock.calls).toEqual([[105], [103]]);
});

test('entered elsewhere, the first client is told and stays out', async () => {
  const world = await sandbox({ state: {} });
  const first = enter(world);
  const robbed = vi.fn();
  first.listen(504, robbed, {});
  const checks = world.asked(10).length;
  world.world.enter(Object.assign(world.world.connect({ host: '', send() {}, close() {} }), { account: world.account }));
  pass(30 * SECOND);
  expect(robbed).toHaveBeenCalledTimes(1);
  expect([first.isConnected, world.asked(10).length]).toEqual([false, checks]);
});

test('the player is asked, too, when the login server answers but the gateway does not', async () => {
  const world = await sandbox({ state: {} });
  const asked = vi.spyOn(netHooks, 'unreachable').mockImplementation(() => {});
  enter(world);
  const { connect } = wires;
  let count = 0;
  wires.connect = (url) => {
    const wire = connect(url);
    if (++count % 2 === 0) frames.nextFrame(() => wire.onerror?.());
    return wire;
  };
  world.cut();
  world.lineIs = 'up';
  pass(90 * SECOND);
  expect([asked.mock.calls.length, world.asked(10).length < 12]).toEqual([1, true]);
});
