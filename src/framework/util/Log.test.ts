/*
 * Checks what `Log` keeps in its static fields, which outlive a single test.
 */
import { expect, test } from 'vitest';
import { AppVars } from './AppVars';
import { Log } from './Log';

// 6000 + 3 characters and the newline make 6004, cut from the front to 5120. Type 101 gets no key,
// while clearing leaves type 2 an empty string.
test('a battle keeps the end of its log, the idle one none', () => {
  Log.trace_f('unseen', 2);
  AppVars.fightLog = 1;
  Log.trace_f(`${'x'.repeat(6000)}end`, 2);
  Log.trace_f('idle', 101);
  expect(Log.fightLog[2]).toHaveLength(5120);
  expect(Log.fightLog[2]).toMatch(/end\n$/);
  Log.clear_f(2);
  expect(Log.fightLog).toEqual({ 2: '' });
});

// Steps count from 0, so 2 writes "step3"; 99 has no entry and adds nothing.
test('the steps of a login are kept as one text', () => {
  Log.traceLogin(2, true, 'Bo', 7);
  Log.traceLogin(4, null);
  Log.traceLogin(5, { lastserver: { last_server: [] } });
  Log.traceLogin(5, {});
  Log.traceLogin(99);
  expect(Log.loginText).toBe(
    'step3:sdk登陆信息解析完成。登陆成功。userName:Bo。uid:7step5:获取服务器列表返回。数据为空！' +
      'step6:解析服务器列表完成。默认服务器为空step6:解析服务器列表完成。没有上次登陆的区服信息',
  );
});
