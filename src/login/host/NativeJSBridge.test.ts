import { beforeEach, expect, test } from 'vitest';
import { host, resetEngine } from '../../engine';
import { dropAll } from '../../framework/event/Singleton';
import { versionInfo } from '../../framework/res/versionInfo';
import { AppVars } from '../../framework/util/AppVars';
import { layers } from '../../framework/view/layers';
import { LoginScene } from '../scene/LoginScene';
import { SceneMgr } from '../scene/SceneMgr';
import { NativeJSBridge } from './NativeJSBridge';

let calls: [name: string, text: string][];
const tell = (name: string, text = '') => host.pageFunction('onNativeShell')!(name, text);

beforeEach(() => {
  resetEngine();
  dropAll();
  calls = [];
  host.page['nativeShell'] = { call: (name: string, text: string) => calls.push([name, text]) };
  Object.assign(versionInfo, { preloaded: ['c.png'], locales: ['a.png', 'b.png', 'c.png'], pathMap: { 'a.png': '1', 'b.png': '2' } });
  NativeJSBridge.init();
});

test('two loads of a coded file share one decoding, and the file counts as there afterwards', async () => {
  const first = NativeJSBridge.decodeRes({ url: 'a.png' }, 'value');
  expect(NativeJSBridge.decodeRes({ url: 'a.png' })).toBe(first);
  expect([NativeJSBridge.decodeRes({ url: 'c.png' }), calls]).toEqual([undefined, [['decodeRes', 'a.png']]]);
  tell('onDecodeRes', '0:a.png');
  tell('onDecodeRes', '0:a.png');
  expect([await first, versionInfo.preloaded]).toEqual(['value', ['c.png', 'a.png']]);
  versionInfo.preloaded = undefined;
  const failing = NativeJSBridge.decodeRes({ url: 'b.png' });
  tell('onDecodeRes', '5:b.png');
  await expect(failing).rejects.toBe(5);
  // With a list, all files are looked for under other names.
  expect(versionInfo.preloaded).toBeUndefined();
});

test('answers find the one who asked, once', () => {
  const heard: unknown[] = [];
  const hear = (text: string) => heard.push(text);
  NativeJSBridge.translateText('你好', hear, {});
  NativeJSBridge.requestURL('http://x/', hear, {});
  const { index } = JSON.parse(calls[0]![1]);
  for (let i = 0; i < 2; i++) {
    tell('onTranslateText', JSON.stringify({ index, text: 'hello' }));
    tell('onRequestURL', JSON.stringify({ url: 'http://x/', data: 'page' }));
  }
  expect(heard).toEqual(['hello', 'page']);
});

test('the model of the device does not go before what the start data said of its edges', () => {
  Object.assign(AppVars, { bFitScreen: true, deviceModel: 'A' });
  tell('onDeviceModel', 'B|||1');
  expect(AppVars.deviceModel).toBe('A');
  AppVars.bFitScreen = false;
  tell('onDeviceModel', 'B|||1');
  expect([AppVars.deviceModel, AppVars.bFitScreen]).toEqual(['B', true]);
});

test('the last download is told with no name, and changes no list', () => {
  versionInfo.numUnloads = 2;
  tell('preloadComplete', 'd.png');
  tell('preloadComplete', '');
  expect([versionInfo.numUnloads, versionInfo.preloaded]).toEqual([1, ['c.png', 'd.png']]);
});

test('the back key without a window leaves the game on the login screen only', () => {
  layers.UI_POPUP.clear();
  tell('onBackPressed');
  expect(calls).toEqual([]);
  SceneMgr.curScene = LoginScene;
  tell('onBackPressed');
  SceneMgr.curScene = null;
  expect(calls).toEqual([['sdkQuit', '']]);
});
