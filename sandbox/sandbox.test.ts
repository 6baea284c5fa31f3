/*
 * Plays the client against the sandbox, mostly within one process, where a message takes a frame
 * each way and an answer is there only after `pass` has run the frames. Each call of `sandbox()`
 * takes over the client's sockets and web requests from the one before. Engine, clock and folder
 * begin anew for each test, but the rules that `sandbox()` uses are loaded once, so a handler that
 * a test puts there stays. The checks look at both ends: what the client was told, and what the
 * server kept.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import WebSocket from 'ws';
import { frames, http, resetEngine, time, trouble, type Wire, wires } from '../src/engine';
import { dropAll } from '../src/framework/event/Singleton';
import { netHooks } from '../src/framework/net/netHooks';
import { give, take } from './bag/bag';
import { come, enter, makeLine, pass } from './enter';
import { CHECK_WORD } from './login/door';
import type { Player } from './Player';
import { Refusal, refuse } from './Refusal';
import { gain, numberOf, OWN_HEADS, pay } from './role/role';
import { sandbox } from './sandbox';
import { startSandbox } from './server';
import { askWeb } from './web';

let folder: string;

beforeEach(() => {
  resetEngine();
  dropAll();
  // Months count from 0: this is Wednesday, 1 May 2024, 04:00 UTC. What depends on the day or the
  // hour starts from here.
  time.set(Date.UTC(2024, 4, 1, 4));
  // `error` stays audible; a test that provokes one mutes it for itself.
  for (const method of ['warn', 'debug'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  folder = mkdtempSync(join(tmpdir(), 'sandbox-'));
});

afterEach(() => rmSync(folder, { recursive: true }));

test('a server that is killed finds everything again, also beside a file that it was writing', async () => {
  // The name has a step out of the folder in it, yet the file must be found inside.
  const account = '../张三';
  const line = enter(await sandbox({ saves: folder, account }), makeLine(), '张三');
  line.sendMsg(1785, { sex: 0 }, () => {});
  pass(60);
  const [file] = readdirSync(folder).filter((name) => name.startsWith('account'));
  // A half-written file beside a whole one must not count: the next server still reads the whole
  // one.
  writeFileSync(join(folder, `${file}.new`), '{"role": {');
  const again = await sandbox({ saves: folder, account });
  expect(again.state.role).toMatchObject({ numbers: { Sex: 0, Photo: OWN_HEADS[0] }, texts: { Name: '张三' } });
  // Now the record itself is cut short. The account can still be opened, without its old name, and
  // the damaged text is set aside as `.broken`.
  writeFileSync(join(folder, file!), '{"role"');
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect((await sandbox({ saves: folder, account })).state.role.texts.Name).toBe('');
  expect(readFileSync(join(folder, `${file}.broken`), 'utf8')).toBe('{"role"');
});

test('a server that is killed between two records leaves no name to a role that is not there', async () => {
  const { player } = await sandbox({ saves: folder });
  const file = join(folder, readdirSync(folder).find((name) => name.startsWith('account'))!);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Nothing can be put in its place: the writing ends there.
  rmSync(file);
  // A folder under the file's name makes the saving of the account fail, while the record of names
  // lies elsewhere.
  mkdirSync(file);
  enter({ account: player.account }, makeLine(), '张三');
  rmSync(file, { recursive: true });
  const again = await sandbox({ saves: folder });
  // The same name again: had the failed attempt left it in the record of names, it would be taken
  // now.
  enter(again, makeLine(), '张三');
  expect(again.state.role.texts.Name).toBe('张三');
});

test('what was to come later does not outlive its server: the next one has the accounts', async () => {
  const server = await sandbox({ state: {} }), late = vi.fn();
  // The sandbox's clock hands back nothing to cancel with, and its frames run on after a restart.
  // So the closed world itself has to hold this call back when its 100 ms are over.
  server.world.clock.after(100, late);
  server.restart();
  pass(200);
  expect(late).not.toHaveBeenCalled();
});

test('an answer that is no leaves nothing behind, and nothing is told of it', async () => {
  const bag = { items: [{ Id: 1, ItemNo: 10001, Amount: 3 }], lastId: 1 };
  const world = await sandbox({ state: { role: { numbers: { Cash: 10 } }, bag } });
  const line = enter(world);
  const pushes: number[] = [];
  for (const id of [1, 17, 27, 44]) line.listen(id, () => pushes.push(id), {});
  // The payment succeeds and leaves 6 of 10, then taking 5 of 3 refuses with 211. The 6 must
  // become 10 again, and no push may have gone out for it.
  world.world.rules.inside[599] = (player) => {
    pay(player, 'Cash', 4);
    take(player, 10001, 5);
  };
  // A battle that has been opened before it holds what it will change.
  const { role } = world.state;
  let code = 0;
  line.sendMsg(599, undefined, () => {}, (why) => (code = why));
  pass(60);
  expect([code, pushes, role.numbers.Cash, world.state.bag.items[0]!.Amount]).toEqual([211, [], 10, 3]);
  expect(world.state.role).toBe(role);
  // 10 and 4 make 14. The stack of 3 is used up, and 10000 new ones fill one stack to 9999 and
  // begin another with 1; their ids 2 and 3 follow `lastId`.
  world.world.rules.inside[599] = (player) => {
    gain(player, 'Cash', 4);
    take(player, 10001, 3);
    give(player, 10001, 10000);
    return { ret: true };
  };
  line.sendMsg(599);
  pass(60);
  expect([pushes, world.state.role.numbers.Cash, world.state.bag.items]).toEqual([
    [1, 17, 27, 27],
    14,
    [{ Id: 2, ItemNo: 10001, Amount: 9999 }, { Id: 3, ItemNo: 10001, Amount: 1 }],
  ]);
});

test('others hear of what is kept, as it was told, and of nothing else', async () => {
  const world = await sandbox(), { rules } = world.world, anna = come(world, 'anna', '安娜'), { player, line } = come(world, 'bert', '贝特');
  const heard: number[] = [];
  // `before` is read only when a message arrives, which is after the next line has set it.
  line.listen(1, ({ key, value }) => key === 'Cash' && heard.push(value - before), {});
  // Anna asks, but Bert gains: once directly and once in a nested `together` of his own visit,
  // which must not send anything before the outer work is kept.
  const before = numberOf(player, 'Cash'), pays = () => {
    gain(player, 'Cash', 1);
    player.visit!.together(() => gain(player, 'Cash', 1));
    return { ret: true };
  };
  const fails = () => pays() && refuse(211);
  // The failing round comes first. Were its gains kept, the second round would be heard as 3 and
  // 4; were they only told, 1 and 2 would come twice.
  for (const work of [fails, pays]) {
    rules.inside[599] = work;
    anna.ask(599);
  }
  // The same work by way of the web service, where the refusal reaches the caller and Bert must
  // again hear nothing.
  rules.web.fails = fails;
  expect(() => askWeb(world.world, '/fails')).toThrow(Refusal);
  pass(60);
  expect(heard).toEqual([1, 2]);
});

test('what one feature does by itself and cannot keeps nobody out, and stops no other', async () => {
  const world = await sandbox({ state: { role: { numbers: { Cash: 0 } } } }), { times } = world.world.rules;
  const report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
  const paysAndFails = (player: Player) => {
    gain(player, 'Cash', 100);
    refuse(211);
  };
  const pays = (player: Player) => gain(player, 'Cash', 1);
  const added = [paysAndFails, pays].map((rule) => ({ enters: rule, everyMinute: rule }));
  // In front, and the failing one first, so that it would stop the other if a failure ended the
  // round.
  times.unshift(...added);
  const told: unknown[] = [], line = makeLine();
  line.listen(1, ({ key, value }) => key === 'Cash' && told.push(value), {});
  enter(world, line);
  pass(60000);
  // The list belongs to the shared rules, so these two must go before another test uses them.
  times.splice(0, added.length);
  world.world.clock.after(0, () => {
    world.state.role.numbers.Cash = 9;
    refuse(211);
  });
  pass(60);
  // The failing rule is reported on entering and after the minute, the late call once: 3 reports.
  // Its 100 and the 9 are undone, so the cash goes from 0 to 1 to 2.
  expect([line.isConnected, told, report.mock.calls.length, world.state.role.numbers.Cash]).toEqual([true, [1, 2], 3, 2]);
});

test('a name that the record of names cannot keep is nobody\'s', async () => {
  const world = await sandbox({ state: {} }), line = enter(world);
  const answers: unknown[] = [];
  // Set as a key on a plain object, `__proto__` makes no entry, so a name kept that way would not
  // be found again.
  line.sendMsg(566, { name: '__proto__' }, (body) => answers.push(body), (code) => answers.push(code));
  pass(60);
  expect(answers).toEqual([102]);
});

test.each([
  ['a kind of tower', 847, { kind: 99, lv: 1 }],
  ['an event', 914, { ThemeActNo: 99_001 }],
  ['a way through the crack', 1543, { owarlist: [{ hero_id: 1, pos: 1 }], tier_cnt: 1, mon_type: 1, pass_way: 9, pass_no: 1 }],
  ['a province', 1456, { provincial_no: 99, city_no: 1 }],
])('%s that does not exist is refused', async (_, id, question) => {
  const { player, world } = await sandbox({ account: 'gods' });
  // Called without a wire, so that the error itself is seen: a `TypeError` from a row that is not
  // in the tables would fail here, only a `Refusal` will do.
  expect(() => world.change(() => void world.rules.inside[id]!(player, question))).toThrow(Refusal);
});

test('a question that nobody handles is refused, and said by its name', async () => {
  const world = await sandbox({ state: {} }), answers: unknown[] = [];
  const report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
  delete world.world.rules.inside[212];
  enter(world).sendMsg(212, undefined, undefined, (code) => answers.push(code));
  pass(60);
  expect([answers, report.mock.calls.map(([error]) => String(error))]).toEqual([[2], ['Error: the sandbox has no handler for 212, chat.C2c_Recover']]);
});

test('an account begins as its name says, minors come at their hours, and a secret is good once', async () => {
  const rich = enter(await sandbox({ account: 'rich2' }));
  expect(rich.isConnected).toBe(true);
  // From here on new connections lead to this sandbox; the line of the rich account was opened
  // before.
  const world = await sandbox({ account: 'banned' });
  const refused: number[] = [];
  const line = makeLine();
  const always = {
    corp_id: 1, server_id: 1, channel: '', adult: 0, login_time: 0, passwd: '', machine_type: '', extend: CHECK_WORD, sign: CHECK_WORD,
  };
  const check = (acct: string, more: object) =>
    line.sendMsg(10, { ...always, acct, ...more }, () => refused.push(0), (code) => refused.push(code));
  line.login(() => {
    check('banned', {});
    check('child', { adult: 1, age: 12 });
    check('stranger', { sign: 'guess' });
    line.sendMsg(5, { acct: 'child', corp_id: 1, server_id: 1, sign: '' }, () => {}, (code) => refused.push(code));
  });
  pass(100);
  time.set(Date.UTC(2024, 4, 3, 12, 30));
  check('child', { adult: 1, age: 12 });
  pass(100);
  // In order: the banned account, the child on Wednesday at 04:00 UTC, the wrong sign, question 5,
  // and the child again on Friday at 12:30 UTC, who is let in with 0.
  expect(refused).toEqual([106, 984, 105, 105, 0]);
  expect(world.asked(10).length).toBe(4);
});

test('a server that stays tells whoever comes in again as much as one that has begun anew', async () => {
  const server = await sandbox({ account: 'guild' }), write = vi.spyOn(server.world.protocol, 'write');
  const told = () => {
    write.mockClear();
    come(server, 'guild');
    return new Set(write.mock.calls.flatMap(([id, code]) => (code === null ? [id] : [])));
  };
  // The first coming is not compared, since a new account may be told other things than one that
  // exists.
  told();
  server.restart();
  const anew = told(), again = told();
  // The size guards the comparison, as an empty set would lack nothing. Only what is missing the
  // second time counts; more may be told.
  expect([anew.size > 50, [...anew].filter((id) => !again.has(id))]).toEqual([true, []]);
});

test('the web service sells once for each payment', async () => {
  const world = await sandbox({ state: {} });
  const delivered = vi.fn();
  enter(world).listen(639, delivered, {});
  const ask = async (url: string) => JSON.parse(await http.text(`http://web/${url}`));
  const { data } = await ask(`payment/createorder?&account=tester&payIndex=1&extra=chongZhiId:1&uncache=5`);
  const paid = `payment/paid?&account=tester&cpOrderId=${data.cpOrderId}`;
  // The second request starts when the first has been answered; the order is used up by then,
  // hence 1 and a single delivery.
  expect([await ask(paid), await ask(paid)]).toEqual([{ code: 0 }, { code: 1 }]);
  pass(60);
  expect(delivered.mock.calls).toEqual([[{ chongzhi_id: 1 }]]);
  // Every plain object inherits `constructor`, so a page must be looked up among the own keys
  // only.
  await expect(http.text('http://web/constructor')).rejects.toMatchObject({ status: 404 });
});

test('the client talks to it over real ports', async () => {
  time.set(null);
  const started = await startSandbox({ folder });
  const site = createServer((request, response) => {
    started.middleware(request, response, () => response.writeHead(404).end());
  }).listen(0, 'localhost');
  await new Promise((done) => site.once('listening', done));
  const page = `http://localhost:${(site.address() as AddressInfo).port}`;
  // A raw `</script>` would end an inline script, so no `<` may stand in the text, whatever the
  // account is called.
  const script = await (await fetch(`${page}/launch.js?account=${encodeURIComponent('</script>')}`)).text();
  expect(script).toContain(`"srvaddr":"localhost","srvport":${started.port}`);
  expect(script).not.toContain('<');
  expect((await fetch(`${page}/src/start.ts`)).status).toBe(404);

  wires.connect = (url) => new WebSocket(url) as unknown as Wire;
  const line = makeLine();
  netHooks.loginServer = () => ({ host: 'localhost', port: started.port });
  // Nothing else moves the client's frames here, while the sockets run in real time.
  const timer = setInterval(() => frames.frame(10), 10);
  enter({ account: 'port' } as never, line);
  const day = await new Promise((done) => line.sendMsg(411, undefined, done));
  clearInterval(timer);
  expect(day).toEqual({ engine_day: 1 });
  line.close();
  site.close();
  await started.close();
});

test('a frame that arrives damaged ends the connection, and the client comes back', async () => {
  const world = await sandbox({ state: {} }), line = enter(world), { visit } = world.player;
  vi.spyOn(console, 'error').mockImplementation(() => {});
  visit!.receive(new Uint8Array([1, 155, 0, 0, 0, 0, 0, 99, 8, 1]));
  // The visit ends at once, before any frame has passed.
  expect(world.player.visit).toBeNull();
  // Time for the client to notice the loss and connect again by itself; it then has a new visit,
  // not the old one.
  pass(2000);
  expect([line.isConnected, world.player.visit === visit]).toEqual([true, false]);
});
