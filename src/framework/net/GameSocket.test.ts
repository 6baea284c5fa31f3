import { beforeEach, expect, test, vi } from 'vitest';
import { frames, Random, resetEngine, time, trouble, type Wire, wires } from '../../engine';
import { GameSocket } from './GameSocket';
import { PacketReader } from './PacketReader';
import { Socket } from './Socket';

const field = (type: string, id: number, rule?: string) => ({ type, id, rule });
const schemas = {
  nested: {
    t: {
      nested: {
        Ask: { fields: { place_holder: field('int32', 1, 'required') } },
        Empty: { fields: {} },
        Body: { fields: { n: field('int32', 1, 'required'), list: field('t.Body', 2, 'repeated'), text: field('string', 3) } },
      },
    },
  },
};
const map = { 1: { request: 't.Ask', response: 't.Body' }, 2: { response: 't.Body' }, 3: { request: 't.Empty' } };

let wire: Wire;
let sent: number[][];
let socket: GameSocket;

beforeEach(() => {
  resetEngine();
  time.set(0);
  for (const method of ['warn', 'debug'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  sent = [];
  wires.connect = () => (wire = { ...blankWire(), send: (bytes) => sent.push([...bytes]) });
  socket = new GameSocket(schemas, map);
  socket.connect('server', 7);
  open();
});

const blankWire = () => ({ binaryType: '', readyState: 0, onopen: null, onmessage: null, onerror: null, onclose: null, close() {} });

function open() {
  Object.assign(wire, { readyState: 1 });
  wire.onopen!();
}

const arrive = (...bytes: number[]) => wire.onmessage!({ data: new Uint8Array(bytes) });
const push = (n: number) => arrive(0, 2, 8, n);

test('a question goes out with its number, check value and place; a dropped line does not restart the count', () => {
  socket.sendMsg(1);
  socket.connect('server', 7);
  open();
  socket.sendMsg(3);
  expect(sent).toEqual([
    [0, 1, 0xc7, 0xb0, 0, 0, 0, 0, 8, 1],
    [0, 3, 0xff, 0xff, 0, 0, 0, 1],
  ]);
  expect(() => socket.sendMsg(2)).toThrow();
});

test('answers go to the questions in their order, also past one that nobody waits for and one that cannot be read', () => {
  const heard: unknown[] = [];
  const report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
  const hook = vi.fn((_id: number, code: number) => code !== 0);
  socket.onBeforeRespond = hook;
  socket.sendMsg(1);
  socket.sendMsg(1, undefined, () => heard.push('never'));
  socket.sendMsg(1, undefined, (body) => heard.push(body));
  socket.sendMsg(1, undefined, (body) => heard.push(body));
  socket.sendMsg(1, undefined, () => heard.push('never'));
  socket.sendMsg(1, undefined, () => heard.push('never'), (code) => heard.push(code));
  arrive(0, 1, 0, 0, 8, 9);
  arrive(0, 1, 0, 0, 99);
  arrive(0, 1, 0, 0);
  arrive(0, 1, 0, 0, 8, 5);
  arrive(0, 1, 3, 216);
  arrive(0, 1, 3, 216);
  arrive(0, 1, 0, 0, 8, 9);
  expect(heard).toEqual([{}, { n: 5, list: [], text: '' }, 984]);
  expect(hook.mock.calls).toEqual([[1, 1], [1, 0], [1, 0], [1, 984], [1, 0]]);
  expect(report).toHaveBeenCalledTimes(1);
});

test('late questions are given up, but only those that may be', () => {
  const hook = vi.fn();
  socket.onBeforeRespond = hook;
  socket.timeoutMsgFilter = () => true;
  socket.sendMsg(1, undefined, () => {});
  frames.frame(10000);
  socket.sendMsg(1, undefined, () => {});
  frames.frame(5000);
  socket.onRequestTimeOut();
  expect([hook.mock.calls, socket.unresponsiveMsgs.length]).toEqual([[[1, 1]], 1]);
  socket.timeoutMsgFilter = () => false;
  frames.frame(20000);
  socket.onRequestTimeOut();
  expect(socket.unresponsiveMsgs.length).toBe(1);
});

test('5,000 pushes at once keep to the budget of each frame, and arrive whole and in order; a hidden page keeps none waiting', () => {
  let clock = 0;
  vi.spyOn(time, 'exact').mockImplementation(() => clock);
  const heard: number[] = [];
  let inFrame = 0;
  socket.listen(2, ({ n }) => {
    heard.push(n);
    inFrame++;
    clock += 0.5;
  }, {});
  socket.msgQueueEnabled(true);
  for (let i = 0; i < 5000; i++) push(i % 100);
  const perFrame: number[] = [];
  while (heard.length < 5000) {
    inFrame = 0;
    frames.frame(16);
    perFrame.push(inFrame);
  }
  expect(Math.max(...perFrame)).toBe(21);
  expect(heard.every((n, i) => n === i % 100)).toBe(true);
  for (let i = 0; i < 1000; i++) push(1);
  frames.hidden = true;
  frames.frame(500);
  expect(heard.length).toBe(6000);
});

test('what arrived before the end is handled before the end is told, even when a handler fails', () => {
  const heard: unknown[] = [];
  const report = vi.spyOn(trouble, 'report').mockImplementation(() => {});
  socket.setCallbacks(null, (closing) => heard.push(closing?.code), null, () => heard.push('error'), null, {});
  socket.listen(2, ({ n }) => {
    heard.push(n);
    if (n === 1) throw new Error('broken');
  }, {});
  socket.msgQueueEnabled(true);
  push(1);
  push(2);
  wire.onclose!({ code: 1006, reason: '' });
  expect(heard).toEqual([1, 2]);
  frames.frame(16);
  expect([heard, report.mock.calls.length]).toEqual([[1, 2, 1006], 1]);
});

test('a close that comes late does not touch the next connection; an error is told alone', () => {
  const heard: unknown[] = [];
  socket.setCallbacks(null, (closing) => heard.push(closing), null, () => heard.push('error'), null, {});
  wire.onclose!({ code: 1000, reason: '' });
  socket.connect('gate', 8);
  open();
  frames.frame(16);
  expect([heard, socket.isConnected]).toEqual([[undefined], true]);
  const { onclose } = wire;
  wire.onerror!();
  onclose!({ code: 1006, reason: '' });
  frames.frame(16);
  expect(heard).toEqual([undefined, 'error']);
  socket.secure = true;
  expect(socket.url).toBe('wss://gate:8');
});

test('ten thousand frames of random bytes stop nothing', () => {
  vi.spyOn(trouble, 'report').mockImplementation(() => {});
  const random = new Random(5);
  for (let i = 0; i < 10000; i++) {
    const bytes = Array.from({ length: random.whole(0, 40) }, () => random.whole(0, 255));
    if (i % 2) bytes.splice(0, 2, 0, random.whole(1, 2));
    arrive(...bytes);
  }
  let n = 0;
  socket.listen(2, (body) => (n = body.n), {});
  push(7);
  expect(n).toBe(7);
});

test('at most 64 packets rest', () => {
  const packets = Array.from({ length: 65 }, () => new PacketReader());
  while (Socket['PacketPool'].length) Socket.getPacket();
  expect(packets.map((packet) => Socket.putPacket(packet)).lastIndexOf(true)).toBe(63);
});
