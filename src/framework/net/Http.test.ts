import { setImmediate as settled } from 'node:timers/promises';
import { beforeEach, expect, test, vi } from 'vitest';
import { frames, http, resetEngine, time } from '../../engine';
import { MessageCenter } from '../event/MessageCenter';
import { dropAll } from '../event/Singleton';
import { EasyLoading } from '../view/EasyLoading';
import { Http } from './Http';

interface Try {
  at: number;
  url: string;
  body: unknown;
  answer: (text: string) => Promise<unknown>;
  fail: () => Promise<unknown>;
}

let tries: Try[];
let heard: string[];
/** How many signs of waiting are shown. */
let waiting: number;
let api: Service;

class Service extends Http {
  protected override over(type: string) {
    heard.push(`${type} is over`);
  }

  ask(type: string, url = `${type}?`, params = {}, method: 'GET' | 'POST' = 'GET') {
    this.initServer(url, method);
    this.send(type, params);
  }
}

beforeEach(() => {
  resetEngine();
  dropAll();
  time.set(0);
  tries = [];
  heard = [];
  waiting = 0;
  vi.spyOn(EasyLoading.prototype, 'showLoading').mockImplementation(() => void waiting++);
  vi.spyOn(EasyLoading.prototype, 'hideLoading').mockImplementation(() => void waiting--);
  http.send = (url, { body }) =>
    new Promise((done, broken) => {
      const answer = (text: string) => (done(new Response(text)), settled());
      tries.push({ at: frames.now, url, body, answer, fail: () => (broken(new Error('gone')), settled()) });
    });
  api = new Service();
  for (const type of ['a', 'b']) {
    MessageCenter.ins().addListener(`${type}_HttpUpdate`, (text: string) => heard.push(`${type}:${text}`), heard);
  }
});

test('requests run one after the other, each its own way', async () => {
  api.ask('a', 'list?', { x: 1, y: 'b&c' });
  api.ask('b', 'pay?', { z: 2 }, 'POST');
  expect(tries).toHaveLength(1);
  frames.frame(40);
  await tries[0]!.answer('one');
  await tries[1]!.fail();
  expect(tries.map(({ url, body }) => [url, body])).toEqual([
    ['list?x=1&y=b%26c&uncache=0', undefined],
    ['pay?&uncache=40', 'z=2'],
  ]);
  expect([heard, waiting]).toEqual([['a:one', 'a is over', 'b is over'], 0]);
});

test('without an answer there are four tries, then the next request; a late answer is dropped', async () => {
  api.ask('a');
  api.ask('b');
  for (let t = 0; t < 20100; t += 100) frames.frame(100);
  expect([tries.map((one) => Math.round(one.at / 1000)), waiting]).toEqual([[0, 5, 10, 15, 20], 1]);
  expect(new Set(tries.map((one) => one.url)).size).toBe(5);
  await tries[0]!.answer('late');
  await tries[4]!.answer('two');
  expect([heard, waiting]).toEqual([['a is over', 'b:two', 'b is over'], 0]);
});

test('a lost try behind an answered one does not hold up the queue', async () => {
  api.ask('a');
  api.ask('b');
  frames.frame(5000);
  await tries[0]!.answer('slow');
  expect([heard, waiting, tries.length]).toEqual([['a:slow'], 0, 2]);
  frames.frame(5000);
  expect(tries[2]!.url).toContain('b?');
});

test('reports hold up no request and show no sign; an error is told once', async () => {
  for (const text of ['broken', 'broken', 'worse']) {
    api.initServer('report?', 'POST');
    api.report('report_err', { text }, text);
  }
  expect([tries.length, waiting]).toEqual([1, 0]);
  api.ask('a');
  expect(tries[1]!.url).toContain('a?');
  await tries[0]!.answer('');
  expect(tries.map((one) => one.body)).toEqual(['text=broken', undefined, 'text=worse']);
});
