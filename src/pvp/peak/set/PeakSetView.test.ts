/*
 * Tests the settings window and the notice of a new voice against a simulated server. What is
 * ticked or typed is compared with the role's attributes, the messages shown and the requests
 * sent, so both sides of each change are covered. `settle` stands between an action and its
 * outcome wherever the server has to answer first.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../tests/kit/play';
import { until } from '../../../../tests/kit/start';
import { showUnlocked } from '../../../bag/showUnlocked';
import { DAY } from '../../../framework/util/seconds';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';

const valueOf = (attr: number) => RoleModel.ins().getAttrValue(attr);

test('a box moves when the server has agreed, and stays where it refuses', async () => {
  const game = await play(), seen: boolean[] = [];
  await game.open('PeakSetView');
  for (const isRefused of [true, false]) {
    if (isRefused) await game.order('refuse 2793');
    game.tap('cb2');
    // Read before the server has answered, so it must be false in both rounds. Only the fourth
    // value, after the accepted request, is true.
    seen.push(game.part('cb2').selected);
    await game.settle();
    seen.push(game.part('cb2').selected);
  }
  expect([seen, valueOf(RoleAttr.PlatformBulletShield)]).toEqual([[false, false, false, true], 1]);
});

test('a declaration of blanks or with a forbidden word is refused; what is typed stays while other settings change', async () => {
  const game = await play();
  await game.open('PeakSetView');
  const input = game.part('editInput');
  // Blanks, a forbidden word and a good text, in the order of the three messages expected below.
  // Only the last may reach the attribute.
  for (const typed of ['  ', '傻逼', '为云海而战']) {
    input.text = typed;
    game.tap('btnSave');
    await game.settle();
  }
  expect([valueOf(RoleAttr.PlatformActMsg), game.told]).toEqual(['为云海而战', ['宣言不能为空', '您输入的文字含有敏感词', '参赛宣言已保存']]);
  // An unfinished text must survive the attribute update that ticking `cb1` causes.
  input.text = '还没写完';
  game.tap('cb1');
  await game.settle();
  expect([game.part('cb1').selected, input.text]).toEqual([true, '还没写完']);
});

test('the voices that he has come first; one that runs out is his no more', async () => {
  const game = await play(), end = game.world.world.now + DAY;
  // 101 is his for good, 103 for one more day, and 104 ran out long ago. 102 and 105 he has never
  // had.
  game.world.state.peakVoices = { 101: 0, 103: end, 104: 1 };
  await game.open('PeakSetView');
  const rows = () => Array.from({ length: 5 }, (_, i) => game.row('listVoice', i));
  const seen = () => rows().map((row) => {
    const { cfgNo, active } = row.visual.data;
    return [cfgNo, active, row.shows('labTime') && row.text('labTime'), row.part('cb').selected];
  });
  // Those he has come first, so row 1 is 103 and row 2 is 102. The first tap is accepted and the
  // second gets the message that he lacks the voice.
  rows()[1]!.tap('cb');
  rows()[2]!.tap('cb');
  await game.settle();
  expect([seen(), game.told.splice(0)]).toEqual([[
    [101, true, false, false], [103, true, expect.stringMatching(/^剩余2\d小时/), true], [102, false, '获取途径', false],
    [104, false, '获取途径', false], [105, false, false, false],
  ], ['尚未拥有这句语音', '设置已保存']]);
  game.world.world.turnOn(DAY);
  // After the day 103 has lapsed. Row 1 is then 102, and the chosen voice is back to 0.
  await game.pass(61_000);
  expect([seen()[1], valueOf(RoleAttr.PlatformVoiceNo)]).toEqual([[102, false, '获取途径', false], 0]);
  rows()[0]!.tap('cb');
  await game.settle();
  // The second tap on the same row takes the choice back, which is sent as type 5 instead of 2.
  rows()[0]!.tap('cb');
  await game.settle();
  expect(game.sent(2793).slice(-2).map(({ set_type }) => set_type)).toEqual([2, 5]);
});

test('an item that brings a voice says so, and leads to where it is chosen', async () => {
  const game = await play();
  showUnlocked({ itemno: 23003102 } as never);
  await until(() => game.front === 'PeakVoiceUseView');
  await game.settle();
  expect(game.text('lblText')).toBe('有诸位同行，云海再阔也不怕。');
  game.tap('btnGo');
  await game.settle();
  expect(game.front).toBe('PeakSetView');
});
