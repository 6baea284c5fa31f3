import { beforeEach, expect, test } from 'vitest';
import { host, resetEngine } from '../../engine';
import { versionInfo } from '../../framework/res/versionInfo';
import { AppVars } from '../../framework/util/AppVars';
import { takePageData, takeStartData } from './launchData';

const PHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 15_0 like Mac OS X)';
const device = { machine: 'X', screenSize: [1440, 2560], useCutout: 1, safeArea: [0, 88, 0, 40], langCode: 'zh' };

const startWith = (launch: object, last: object | '' = device) =>
  takeStartData([launch, { debug: 1, baseVersion: 7 }, last].map((part) => part && JSON.stringify(part)).join('|||'));

beforeEach(() => {
  resetEngine();
  host.agent = 'Android';
});

test('the shell replaces the launch data, and its insets become those of the stage', () => {
  startWith({ user: 'old', res: 'x/' });
  startWith({ serverid: 3 });
  expect(AppVars.user).toBeUndefined();
  expect(AppVars).toMatchObject({ serverid: 3, dbg: 1, res: '', deviceModel: 'X', screenWidth: 1440, regionNo: 0 });
  expect(AppVars).toMatchObject({ bFitScreen: true, bFitScreenH: 44, bFitScreenBar: true, bFitScreenBarH: 20 });
  expect(versionInfo.baseVersion).toBe(7);
});

test.each([
  ['a review on iOS skips the tutorial', 0, { skipGuide: 1, isAuditing: 1 }],
  ['region 1 has a review of its own', 1, { isAuditing: 0, isSeaAuditing: 1 }],
])('%s', (_, regionNo, expected) => {
  host.agent = PHONE;
  startWith({ isAuditing: 1 }, { ...device, regionNo });
  const { skipGuide, isAuditing, isSeaAuditing, bFitScreen } = AppVars;
  expect({ skipGuide, isAuditing, isSeaAuditing, bFitScreen }).toEqual(expected);
});

test('without a device the start data still hold', () => {
  startWith({ serverid: 3 }, '');
  expect([AppVars.serverid, AppVars.deviceModel]).toEqual([3, undefined]);
});

test('a page shares its launch data, and cannot change what all records are made of', () => {
  host.page['AppVars'] = JSON.parse('{"user":"dev","isMiniGame":1,"__proto__":{"isBan":1}}');
  takePageData();
  expect([AppVars.user, (AppVars as { isBan?: number }).isBan, host.kind]).toEqual(['dev', undefined, 'miniGame']);
  expect(host.page['AppVars']).toBe(AppVars);
});
