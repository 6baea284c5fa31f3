import { beforeEach, expect, test, vi } from 'vitest';
import { frames } from '../core/FrameClock';
import { resetEngine } from '../core/reset';
import { deflate, inflate } from './compress';
import { host } from './Host';
import { http } from './http';
import { Socket, wires, type Wire } from './Socket';
import { storage } from './storage';

beforeEach(resetEngine);

test('texts are stored on the device, and in memory when it is full', () => {
  const lying = new Map([['old', '1']]);
  let full = false;
  storage.device = {
    getItem: (key) => lying.get(key) ?? null,
    setItem(key, value) {
      if (full) throw new Error('full');
      lying.set(key, value);
    },
    removeItem: (key) => void lying.delete(key),
  };
  storage.write('a', 'x');
  full = true;
  storage.write('old', '2');
  expect([storage.read('a'), storage.read('old'), storage.read('none')]).toEqual(['x', '2', null]);
  storage.remove('old');
  expect([storage.read('old'), [...lying.keys()]]).toEqual([null, ['a']]);
  storage.device = null;
  expect(storage.read('a')).toBe(null);
  storage.write('a', 'y');
  expect(storage.read('a')).toBe('y');
});

test('a form is posted and the answer read', async () => {
  const send = vi.spyOn(http, 'send').mockImplementation(async () => new Response('yes'));
  expect(await http.text('/login', { form: { name: '李 a&b', level: 3 } })).toBe('yes');
  expect(send.mock.calls[0]).toMatchObject(['/login', { method: 'POST', body: 'name=%E6%9D%8E+a%26b&level=3' }]);
  expect(await http.bytes('/file')).toEqual(new Uint8Array([121, 101, 115]));
  expect(send.mock.calls[1]![1]).not.toHaveProperty('method');
});

test('a request fails by its status, by the network and by time', async () => {
  const send = vi.spyOn(http, 'send').mockImplementation(async () => new Response('', { status: 500 }));
  await expect(http.text('/a?key=secret')).rejects.toMatchObject({ status: 500, message: '/a: status 500' });
  send.mockRejectedValue(new TypeError('no network'));
  await expect(http.text('/a')).rejects.toMatchObject({ status: 0 });
  let signal: AbortSignal | null | undefined;
  send.mockImplementation((_, request) => ((signal = request.signal), new Promise(() => {})));
  const late = http.text('/a', { timeout: 5000 });
  frames.frame(4999);
  expect(signal?.aborted).toBe(false);
  frames.frame(1);
  await expect(late).rejects.toMatchObject({ status: 0, message: '/a: no answer in 5000 ms' });
  expect(signal?.aborted).toBe(true);
});

test('a socket hears its wire until it is closed', () => {
  const wire: Wire = {
    binaryType: '',
    readyState: 0,
    onopen: null,
    onmessage: null,
    onerror: null,
    onclose: null,
    send: vi.fn(),
    close: vi.fn(),
  };
  vi.spyOn(wires, 'connect').mockReturnValue(wire);
  const heard: unknown[] = [];
  const connect = () => {
    const socket = new Socket('ws://server:1');
    socket.onOpen = () => heard.push('open');
    socket.onMessage = (bytes) => heard.push([...bytes]);
    socket.onError = () => heard.push('error');
    socket.onClose = (code) => heard.push(code);
    return socket;
  };
  const socket = connect();
  socket.send(new Uint8Array([1]));
  expect(wire.send).not.toHaveBeenCalled();
  Object.assign(wire, { readyState: 1 });
  wire.onopen!();
  socket.send(new Uint8Array([1]));
  expect(wire.send).toHaveBeenCalledTimes(1);
  wire.onmessage!({ data: new Uint8Array([2, 3]).buffer });
  wire.onclose!({ code: 1006, reason: '' });
  socket.close();
  wire.onclose!({ code: 1000, reason: '' });
  expect(heard).toEqual(['open', [2, 3], 1006]);

  vi.mocked(wires.connect).mockImplementation(() => {
    throw new SyntaxError('no address');
  });
  connect();
  frames.frame(16);
  expect(heard.at(-1)).toBe('error');
});

test('the shell is called and calls back; the page offers functions and takes them', async () => {
  const calls: string[][] = [];
  expect([host.kind, await host.copy('x')]).toEqual(['page', false]);
  host.call('nobody');
  host.page = { nativeShell: { call: (...call: string[]) => calls.push(call) }, share: (n: number) => n + 1, flag: 1 };
  expect([host.kind, await host.copy('x')]).toEqual(['shell', true]);
  host.call('getImei');
  expect(calls).toEqual([['copyText', 'x'], ['getImei', '']]);
  host.answer('onGetImei', (text) => calls.push([text]));
  host.pageFunction('onNativeShell')!('onGetImei', '77');
  host.pageFunction('onNativeShell')!('onUnknown', '');
  expect(calls.at(-1)).toEqual(['77']);
  expect([host.pageFunction('share')?.(1), host.pageFunction('flag'), host.pageFunction('toString')]).toEqual([2, null, null]);
  expect(host.openLink('javascript:alert(1)')).toBe(false);
});

test('a page knows whether another version has taken its place; without a line it does not', async () => {
  vi.stubGlobal('document', { querySelector: () => ({ getAttribute: () => './assets/index-old.js' }) });
  vi.stubGlobal('location', { pathname: '/game/' });
  const answers = [() => new Response('"./assets/index-old.js"'), () => new Response('"./assets/index-new.js"'), () => Promise.reject(new TypeError())];
  const { send } = http;
  http.send = async () => answers.shift()!();
  expect([await host.isOutdated(), await host.isOutdated(), await host.isOutdated()]).toEqual([false, true, false]);
  http.send = send;
  vi.unstubAllGlobals();
});

test.each([
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) Mobile/15E148', 'iOS', true],
  ['Mozilla/5.0 (Linux; Android 14; Pixel 8) Chrome/120 Mobile', 'Android', true],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Chrome/120', 'Mac', false],
  ['Mozilla/5.0 (Windows NT 10.0; Win64; x64) Chrome/120', 'Windows', false],
])('knows the system of %s', (agent, system, mobile) => {
  host.agent = agent;
  expect([host.system, host.mobile]).toEqual([system, mobile]);
});

test('what is made small comes back, and other bytes are refused', () => {
  const text = '回合'.repeat(1000);
  const small = deflate(text);
  expect(small.length).toBeLessThan(100);
  expect(new TextDecoder().decode(inflate(small))).toBe(text);
  expect(() => inflate(new Uint8Array([1, 2, 3]))).toThrow();
});
