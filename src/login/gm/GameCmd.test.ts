import { beforeEach, expect, test, vi } from 'vitest';
import { host, resetEngine, storage } from '../../engine';
import { dropAll } from '../../framework/event/Singleton';
import { AppVars } from '../../framework/util/AppVars';
import { Toast } from '../../ui/toast/Toast';
import { GameCmd } from './GameCmd';

let told: string[];

beforeEach(() => {
  resetEngine();
  dropAll();
  told = [];
  vi.spyOn(Toast, 'popTip').mockImplementation((text) => void told.push(text));
  Object.assign(AppVars, { user: 'dev', v: 3, serverid: 1 });
});

test.each([
  ['@getFitScreen', true],
  ['getFitScreen', false],
  ['@guideline', false],
  ['@add 10001 5', false],
  ['@constructor', false],
])('%s is %s a command of the client', (text, expected) => expect(GameCmd.catchCmd(text)).toBe(expected));

test('commands reach what the device remembers, under the name of the account', () => {
  GameCmd.catchCmd('@lssetItem music 50');
  GameCmd.catchCmd('@lsgetItem music');
  expect([storage.read('devmusic'), told]).toEqual(['50', ['lssetItem>>true', 'lsgetItem>>50']]);
});

test('each time the page is asked to keep off the covered edges, or not any more', () => {
  const doFitScreen = vi.fn();
  host.page['platform'] = { doFitScreen };
  for (let i = 0; i < 2; i++) GameCmd.catchCmd('@doFitScreen');
  expect(doFitScreen.mock.calls).toEqual([[true], [false]]);
});
