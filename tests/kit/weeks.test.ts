import { setTimeout } from 'node:timers/promises';
import { getHeapStatistics, setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, test, vi } from 'vitest';
import { type Sandbox, sandbox } from '../../sandbox/sandbox';
import { BagModel } from '../../src/bag/BagModel';
import { frames, random, storage, time } from '../../src/engine';
import { Random } from '../../src/engine/core/random';
import { Conf } from '../../src/framework/config/Conf';
import { BaseModel } from '../../src/framework/event/BaseModel';
import { CtrlMgr } from '../../src/framework/event/CtrlMgr';
import { MessageCenter } from '../../src/framework/event/MessageCenter';
import { TimerMgr } from '../../src/framework/event/TimerMgr';
import { MINUTE } from '../../src/framework/util/seconds';
import { liveViewNamed } from '../../src/framework/view/View';
import { HeroModel } from '../../src/hero/HeroModel';
import { MoneyType } from '../../src/role/MoneyType';
import { RedPointModel } from '../../src/role/RedPointModel';
import { RoleModel } from '../../src/role/RoleModel';
import { comeIn, forget, passFrame, start } from './start';
import { Wanderer } from './Wanderer';

/** Others can be tried: "SEED=7 DAYS=30 TAPS=100 npm test -- tests/kit/weeks". `TAPS` are those of a day. */
const { SEED = '1', DAYS = '7', TAPS = '9' } = process.env;
const SHIFTS = 3;
const SHIFT = (24 / SHIFTS) * 3600;
const STEP = 50;
const CALM = 3000;
/** So long a start may take, in milliseconds. */
const START = 20_000;
/** So much may a day add: to what runs and listens in the city, and, in megabytes, of code and tables that stay. */
const MORE = { running: 50, heap: 15 };
/** The compiler at work in the background may hold what it has just seen: so often is looked, so many milliseconds apart. */
const LOOKS = { most: 20, apart: 50 };
/** Red points that each login lights anew. */
const EACH_LOGIN = [23201, 33701];

/** What the client shows of the player: money, things, heroes and red dots. */
function shown(): Map<string, unknown> {
  const all = new Map<string, unknown>(), role = RoleModel.ins();
  const add = (name: string, record: object) => {
    for (const [key, value] of Object.entries(record)) all.set(`${name} ${key}`, typeof value === 'object' ? JSON.stringify(value) : value);
  };
  for (const key of ['Grade', 'Vip', 'ClubId', 'CamAttackScore', ...Object.keys(MoneyType)]) all.set(key, role.getAttrValue1(key));
  for (const [id, stack] of BagModel.ins()['stacks'].byId) {
    // Windows fill in what the item's row says.
    const { Rare, Star = 1 } = Conf.ItemData[stack.ItemNo]!;
    add(`stack ${id} of ${stack.ItemNo}`, { ...stack, Rare: stack.Rare || Rare, Star: stack.Star || Star });
  }
  for (const hero of Object.values(HeroModel.ins().heroInfo)) add(`hero ${hero!.Id}`, { ...hero, Runes: hero!.Runes?.filter(Boolean).length || 0 });
  for (const [no, isOn] of RedPointModel.ins()['serverRP']) if (isOn && !EACH_LOGIN.includes(no)) all.set(`red point ${no}`, true);
  for (const type of CtrlMgr['classes']) {
    const model = type.ins().getModel();
    if (model instanceof BaseModel) model.sourceArr.forEach((dot, slot) => all.set(`dot ${slot} of ${model.constructor.name}`, BaseModel.getRedInArray(dot)));
  }
  return all;
}

/** A dot that only one of them has worked out is no difference: features ask for their data when they are opened. */
function differences(old: Map<string, unknown>, fresh: Map<string, unknown>): string[] {
  const isKnown = (key: string) => !key.startsWith('dot') || (old.has(key) && fresh.has(key));
  const differ = [...new Set([...old.keys(), ...fresh.keys()])].filter((key) => old.get(key) !== fresh.get(key) && isKnown(key));
  return differ.map((key) => `${key} is ${old.get(key)}, after a login ${fresh.get(key)}`);
}

async function rest() {
  for (let passed = 0; passed < CALM; passed += STEP) await passFrame(STEP);
}

/** Starts the client anew on the same device; the server goes on with what it has saved. */
async function login(server: Sandbox, device: Map<string, string>) {
  const now = time.now();
  forget();
  storage.device = {
    getItem: (key) => device.get(key) ?? null,
    setItem: (key, text) => void device.set(key, text),
    removeItem: (key) => void device.delete(key),
  };
  time.set(now);
  server.restart();
  await start(server);
  await comeIn();
  // How long it took depends on the machine.
  time.set(now + START);
  random.state = Number(SEED);
  await rest();
}

setFlagsFromString('--expose-gc');
const collect = runInNewContext('gc') as () => void;

/** Timers, calls to come, and listeners. */
const running = () => [TimerMgr.ins().count, frames.load, MessageCenter.ins().size];

/** The windows that the old client holds after they were closed. */
async function closedWindows({ seen }: Wanderer): Promise<string[]> {
  let names: string[] = [];
  for (let looks = 0; !looks || (names.length && looks < LOOKS.most); looks++) {
    await setTimeout(looks && LOOKS.apart);
    collect();
    names = [...seen].filter(([name, view]) => view.deref() && view.deref() !== liveViewNamed(name)).map(([name]) => name);
  }
  return names;
}

/** What the old client holds that it should not. */
async function held(before: readonly number[], player: Wanderer): Promise<string[]> {
  const names = await closedWindows(player), now = running();
  const grown = now.some((count, i) => count > before[i]! + MORE.running);
  return [...(names.length ? [`${names} are held after they were closed`] : []), ...(grown ? [`${before} were running, now ${now}`] : [])];
}

test.each(['rich', 'guild', 'tester'])('a week of %s: after each day the client shows what a fresh login shows, and holds no more', async (account) => {
  for (const method of ['error', 'warn', 'info'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  const server = await sandbox({ account }), device = new Map<string, string>(), chance = new Random(Number(SEED)), tried = new Map();
  server.world.change(() => (server.state.role.texts.Name ||= '测试者'));
  const faults: string[] = [], heaps: number[] = [];
  await login(server, device);
  for (let day = 1; day <= Number(DAYS); day++) {
    const player = new Wanderer(server, chance, tried);
    await player.goHome();
    const before = running();
    for (let shift = 0; shift < SHIFTS; shift++) {
      await player.wander(Number(TAPS) / SHIFTS);
      server.world.turnOn(SHIFT);
    }
    await player.goHome();
    player.end();
    // Some things are told once a minute.
    server.world.turnOn(MINUTE);
    await rest();
    const old = shown(), kept = await held(before, player);
    heaps.push(getHeapStatistics().used_heap_size / 1e6);
    await login(server, device);
    faults.push(...[...player.faults, ...kept, ...differences(old, shown())].map((fault) => `day ${day}: ${fault}`));
  }
  expect(faults).toEqual([]);
  expect(heaps.at(-1)! - heaps[0]!).toBeLessThan(MORE.heap * heaps.length);
});
