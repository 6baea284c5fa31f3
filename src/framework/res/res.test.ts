/*
 * Checks which address a resource gets, on a web page and in a native shell, and when pictures
 * leave memory again. The address tests fill the shared records `AppVars` and `versionInfo` in
 * place and ask a fresh resolver. The cleaner tests run the real `startResources` over a fake
 * `assets.read` and move time by hand, one frame for each second, so the cleaning timer runs
 * without waiting. What happened is read from the pictures still in memory and from the spied
 * console and hooks. The engine and the singletons are reset before each test, the two records
 * emptied after it.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { AssetError, assets, blankImage, frames, host, Picture, resetEngine, stage, trouble } from '../../engine';
import type { ImageTexture } from '../../engine';
import { dropAll } from '../event/Singleton';
import { AppVars } from '../util/AppVars';
import { resHooks } from './resHooks';
import { alternateArt } from './alternateArt';
import { loadGroup } from './loadGroup';
import { RenderTextureManager } from './RenderTextureManager';
import { ResCleaner } from './ResCleaner';
import { ResVer } from './ResVer';
import { ResVerNative } from './ResVerNative';
import { startResources } from './startResources';
import { isResCached, versionInfo, type VersionInfo } from './versionInfo';

/**
 * Taken before any test calls `startResources`, so that `afterEach` can put this same reporter
 * back.
 */
const report = trouble.report;

beforeEach(() => {
  resetEngine();
  dropAll();
  Object.assign(alternateArt, { sexyUrlAry: ['a.png', 'old.png'], sexyUrlDir: 'sexy/' });
});

afterEach(() => {
  trouble.report = report;
  // The records are emptied key by key, because the modules that import them hold these same
  // objects. A leftover `debug` or `preloaded` would change the addresses in the next test.
  for (const record of [AppVars, versionInfo]) for (const key of Object.keys(record)) delete record[key as never];
});

// With a page version, the number of the file becomes a folder, and a file without one gets 0.
// `a.png` is moved to `sexy/` first and its number is looked up under the new path, which gives 7.
// Without a page version there is no such folder. Full web addresses pass unchanged.
test.each([
  [3, 'b.png', 'cdn/12/b.png'],
  ['3', 'c.png', 'cdn/0/c.png'],
  [undefined, 'b.png', 'cdn/b.png'],
  [3, 'a.png', 'cdn/7/sexy/a.png'],
  [undefined, 'plain.png', 'cdn/flavor/mild/plain.png'],
  [3, 'https://web/b.png', 'https://web/b.png'],
])('on a page with version %s, %s lies at %s', (v, path, address) => {
  Object.assign(AppVars, { res: 'cdn/', v, auditResName: 'mild' });
  host.page = { verData: { 'b.png': 12, 'sexy/a.png': 7 }, flavorResUrls: ['plain.png'] };
  const versions = new ResVer();
  versions.init();
  expect(versions.getVirtualUrl(path)).toBe(address);
});

const shipped = { locales: ['b.png'], versions: { 'b.png': 4, 'c.png': 5 }, pathMap: { 'b.png': 'b2.png' } };

// What came with the app or was preloaded keeps its bare path, and everything else gets its number
// as a folder, 0 where none is listed. Rows one and six differ only in the `preloaded` list: with
// it, `b.png` resolves to its English variant `en/b2.png`. With `debug`, the number 5 of `c.png`
// is ignored.
test.each<[VersionInfo, string, string]>([
  [shipped, 'b.png', 'b.png'],
  [shipped, 'c.png', '5/c.png'],
  [shipped, 'a.png', '0/sexy/a.png'],
  [shipped, 'http://web/b.png', 'http://web/b.png'],
  [{ ...shipped, preloaded: ['c.png'] }, 'c.png', 'c.png'],
  [{ ...shipped, preloaded: ['c.png'] }, 'b.png', 'en/b2.png'],
  [{ ...shipped, debug: 1 }, 'c.png', 'c.png'],
])('in a shell with %j, %s lies at %s', (info, path, address) => {
  Object.assign(versionInfo, info);
  Object.assign(AppVars, { multiLang: 1, lang: 'en' });
  expect(new ResVerNative().getVirtualUrl(path)).toBe(address);
  // True in every row, because `locales` names `b.png` whatever `preloaded` holds.
  expect(isResCached('b.png')).toBe(true);
});

describe('the cleaner', () => {
  const pass = (seconds: number) => {
    // A step is as long as the period of the timer that `startResources` sets.
    for (let t = 0; t < seconds; t++) frames.frame(1000);
  };
  const inMemory = () => assets.images().map(([{ name }]) => name).join();

  beforeEach(async () => {
    vi.spyOn(console, 'debug').mockImplementation(() => {});
    startResources();
    // Each picture is 512 by 512 pixels of four bytes, so exactly 1 MiB. The limits and sums in
    // the tests below count on that.
    assets.read = async (address) =>
      address.endsWith('.json') ? new TextEncoder().encode('{"frames":{"rare_1":[0,0,8,8]}}') : blankImage(512, 512);
    assets.merge({ assets: { rare_json: { url: 'sheet/rare.json', frames: ['rare_1'] } } });
    // Loaded one after the other, since the expected lists depend on the order in which pictures
    // come in.
    for (const name of ['ui/shown.png', 'ui/idle.png', 'font/digits.png', 'rare_json']) await assets.get(name);
    stage.add(new Picture('ui/shown.png'));
  });

  afterEach(() => stage.clear());

  test('lets go each half minute of what nobody shows, sheets as a whole', () => {
    pass(29);
    expect(assets.images()).toHaveLength(4);
    stage.add(new Picture('rare_1'));
    pass(2);
    // The frame `rare_1` on the stage keeps its whole sheet. `font/digits.png` stays although no
    // picture shows it.
    expect(inMemory()).toBe('ui/shown.png,font/digits.png,sheet/rare.png');
    stage.remove(stage.at(1)!);
    pass(30);
    expect([inMemory(), assets.peek('rare_json')]).toEqual(['ui/shown.png,font/digits.png', null]);
  });

  test('works sooner where memory is short, and spares what was needed just now unless it is forced', () => {
    const cleaner = ResCleaner.ins();
    const idle = assets.peek<ImageTexture>('ui/idle.png')!;
    cleaner.setTimeForRes(idle);
    // One byte less than the four loaded pictures take, so cleaning starts long before the half
    // minute is over.
    cleaner.warnSize = 4 * 2 ** 20 - 1;
    pass(6);
    // The unused sheet is gone after six seconds, but `idle` was marked as needed a moment ago and
    // stays.
    expect(inMemory()).toBe('ui/shown.png,ui/idle.png,font/digits.png');
    // The answer still counts the three pictures in memory at the call. The forced round takes
    // `idle` too, as the list a second later shows.
    expect(cleaner.gc(0)).toBe(3 * 2 ** 20);
    pass(1);
    expect(inMemory()).toBe('ui/shown.png,font/digits.png');
  });

  test('says what becomes of pictures that went missing before', async () => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    assets.merge({ assets: { frames_json: { url: 'sheet2/com_rarityk.json', frames: ['rare_9'] } } });
    for (const name of ['frames_json', 'ui_1/commonBg/airship_bg.jpg']) await assets.get(name);
    ResCleaner.ins().gc(0);
    pass(1);
    // `noteClean` warns only for a picture without a sheet, so the one from `frames_json` is not
    // in the list.
    expect(warn.mock.calls).toEqual([['gc ui_1/commonBg/airship_bg.jpg directly!']]);
    // Cuts each line at its first colon, because the frame and time behind it are of no interest
    // here.
    const told = vi.mocked(console.debug).mock.calls.map(([line]) => `${line}`.replace(/:.*/, ''));
    expect(told).toEqual(['remove ui_1/commonBg/airship_bg.jpg', expect.stringMatching(/^gc /)]);
  });

  test('reports a picture that was given back before it came in', async () => {
    const reports = vi.spyOn(resHooks, 'reportError').mockImplementation(() => {});
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const { onKeep } = assets;
    // Wraps the check that `watchPictures` installed, so this has to come after `startResources`.
    // The texture is disposed first, the check then finds it dead and refuses it, and `get`
    // rejects.
    assets.onKeep = (asset, value) => {
      (value as ImageTexture).dispose();
      return onKeep!(asset, value);
    };
    await expect(assets.get('ui/late.png')).rejects.toThrow();
    // Nothing follows the line break, because only the pictures listed in `watchPictures` have a
    // history to tell.
    expect(reports.mock.calls).toEqual([['ui/late.png is disposed!\n']]);
  });

  test('leaves a group alone while it loads', async () => {
    const { read } = assets;
    let goOn = () => {};
    assets.read = async (address) => {
      if (address.includes('late')) await new Promise<void>((go) => (goOn = go));
      return read(address);
    };
    assets.setGroup('window', ['ui/early.png', 'ui/late.png']);
    const loading = loadGroup('window');
    // Lets the early picture come in and the read of the late one begin. Before that, `goOn` is
    // still the empty function, and calling it would leave the group loading for ever.
    await new Promise(setImmediate);
    pass(31);
    expect(inMemory()).toContain('early');
    goOn();
    await loading;
    pass(31);
    expect(inMemory()).not.toContain('early');
  });
});

test('weak browsers make eighteen snapshots and no more', () => {
  host.agent = 'MQQBrowser/6 vivo X3t';
  const lent = Array.from({ length: 19 }, () => RenderTextureManager.pop());
  // Index 18 is the nineteenth request, the first that gets nothing.
  expect(lent.findIndex((snapshot) => !snapshot)).toBe(18);
  RenderTextureManager.push(lent[3]!);
  // Giving the same snapshot back twice must not lend it to two users: the second `pop` below
  // comes back empty.
  RenderTextureManager.push(lent[3]!);
  expect([RenderTextureManager.pop(), RenderTextureManager.pop()]).toEqual([lent[3], undefined]);
});

test('errors that nobody catches are reported, missing pictures are not', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const told: string[] = [];
  resHooks.reportError = (text) => told.push(text);
  startResources();
  trouble.report(new AssetError(['a.png'], 'gone'));
  trouble.report('no such hero');
  (host.page['onerror'] as OnErrorEventHandlerNonNull)('Oops', 'main.js', 3, 14);
  // The `AssetError` leaves no trace, and the page error is told with its file, line and column.
  expect(told).toEqual(['no such hero', 'Oops (main.js:3:14)']);
});
