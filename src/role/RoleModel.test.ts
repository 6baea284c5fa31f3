/*
 * Tests the player's record without a server: attributes are pushed straight into a fresh
 * `RoleModel`, and the tests look at what it announces, tells the host and stores on the device.
 * Messages to the native shell and calls of the web report land in one list, `told`, so their
 * order can be compared too. The last test needs no model and checks how `RoleHelper` reads and
 * writes names.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { frames, host, resetEngine, storage } from '../engine';
import { dropAll } from '../framework/event/Singleton';
import { MessageCenter } from '../framework/event/MessageCenter';
import { AppVars } from '../framework/util/AppVars';
import { PHPReportAPI } from '../login/web/PHPReportAPI';
import { RoleAttr } from './RoleAttr';
import { RoleHelper } from './RoleHelper';
import { RoleModel } from './RoleModel';

let model: RoleModel;
let told: string[];

beforeEach(() => {
  resetEngine();
  // The old singletons must go before `RoleModel.ins()` is called below, or attributes of the test
  // before would still be known.
  dropAll();
  // These two decide where the role is stored: under the key 'zhanguser_store', in the record '7'.
  Object.assign(AppVars, { user: 'zhang', serverid: 7 });
  told = [];
  host.page['nativeShell'] = { call: (name: string, text: string) => told.push(`${name} ${JSON.parse(text || '{}').action ?? ''}`) };
  model = RoleModel.ins();
  // Replaces the web call alone; `saveUserData`, which follows it, still writes to the storage.
  vi.spyOn(PHPReportAPI.ins(), 'userDataReport').mockImplementation(() => void told.push('report'));
});

const push = (key: string, value: number) => model.pushRoleInfoInt({ key, value });

// 3 is the first level and only noted. 7 is 4 above it and not reported, 8 is 5 above and is. The
// second 8 is no change, and 19 is 11 above 8. From 20 on the step no longer matters, so even the
// repeated 20 is reported, though without a change.
test('the first level is only known, each later one is told; low levels are reported in steps of five', () => {
  const levels = vi.fn();
  model.onEv('EVENT_LEVEL_CHANGE', levels, {});
  const reports = [3, 7, 8, 8, 19, 20, 20].map((level) => {
    // A new list for each push, so that a row holds the messages of its own level; the shell's
    // function reads the variable anew each time.
    told = [];
    push('Grade', level);
    return told;
  });
  const change = ['sunUserInfo 1', 'adjustEvent 2'];
  expect(reports).toEqual([[], change, [...change, 'report'], [], [...change, 'report'], [...change, 'report'], ['report']]);
  expect(levels).toHaveBeenCalledTimes(4);
  // No name was pushed, so `actorname` is the 0 that stands for a missing attribute, also for
  // texts.
  expect(model.getStoreUserData()).toMatchObject({ 7: { server_id: 7, level: 20, actorname: 0 } });
});

// Cash is announced even when 5 follows 5. The cube grades 2, 1, 3 give false, false, true, and
// the false ones are not heard. An unknown key is still stored and announced, with no id.
test('every push is announced with its id, the single attributes with what was before', () => {
  const updates: unknown[] = [];
  const cash: unknown[] = [];
  const cubes: unknown[] = [];
  model.onEv('EVENT_ATTR_UPDATE', (update) => updates.push(update), {});
  MessageCenter.ins().addListener('RoleModel.postCash', (old) => cash.push(old), {});
  MessageCenter.ins().addListener(model.postSourceCubeGrade, (rose) => cubes.push(rose), {});
  for (const value of [5, 5, 9]) push('Cash', value);
  for (const value of [2, 1, 3]) push('SourceCubeGrade', value);
  push('unheardOf', 4);
  expect(cash).toEqual([undefined, 5, 5]);
  expect(cubes).toEqual([true]);
  expect(updates).toHaveLength(7);
  expect(updates.at(-1)).toEqual({ id: undefined, value: 4 });
  expect([model.getMoneyValue(0), model.getAttrValue1('unheardOf'), model.getAttrValue(RoleAttr.Name)]).toEqual([9, 4, 0]);
});

test('a login full of attributes makes the screens draw themselves once', () => {
  const drawn = vi.fn();
  model.onEv('ATTRS_CHANGED', drawn, {});
  model.pushRoleInfoIntRepeat({ info: Object.keys(RoleAttr).map((key) => ({ key, value: 1 })) });
  expect(drawn).not.toHaveBeenCalled();
  frames.frame(16);
  // A second frame shows that no further drawing was left waiting.
  frames.frame(16);
  expect(drawn).toHaveBeenCalledTimes(1);
});

test('a spoilt store of the device reads as empty', () => {
  // A lone brace cannot be parsed, so reading gives null; saving then starts a new store with
  // server 7 alone.
  storage.write('zhanguser_store', '{');
  expect(model.getStoreUserData()).toBeNull();
  model.saveUserData();
  expect(Object.keys(model.getStoreUserData()!)).toEqual(['7']);
});

test('names and figures are written as they are looked for', () => {
  expect([RoleHelper.getAttrId('grade'), RoleHelper.getAttrId('Grade'), RoleHelper.getAttrId('GRADE')]).toEqual([9, 9, undefined]);
  expect([RoleHelper.getMoneyAttrKey(30), RoleHelper.getAttrKey(70), RoleHelper.getMoneyId('realyuanbao')]).toEqual(['JetPower', 'jetpower', 2]);
  expect([RoleHelper.serAndName(7, '张三'), RoleHelper.serAndName('云海', '张三'), RoleHelper.serAndName('', '张三')]).toEqual([
    '[s7]张三', '[云海]张三', '张三',
  ]);
  // The "x" may stand on either side of the number. A figure without a skin gives NaN for it, an
  // empty one gives two zeros.
  expect([RoleHelper.getAdVentureImage('1001x_s2'), RoleHelper.getAdVentureImage('x1001'), RoleHelper.getAdVentureImage('')]).toEqual([
    [1001, 2], [1001, NaN], [0, 0],
  ]);
});
