/*
 * Plays the guessing panel and the chat on a real stage with a played game around them, and reads
 * the results from their parts. Time moves only as far as a test passes it, so waits, delayed
 * frames and tweens can be met at a chosen moment.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/kit/play';
import { frames, stage } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { viewCode } from '../../framework/view/ViewCode';
import { ChatCtrl } from '../../social/chat/ChatCtrl';
import { ChatModel } from '../../social/chat/ChatModel';
import { CmnGuess } from './CmnGuess';
import { CmnGuessChat } from './CmnGuessChat';

const CONTEST = 8;

test('the odds, the support and the buttons follow the votes', async () => {
  await play();
  await viewCode.load('CmnGuess');
  // With these bounds the expected odds fall evenly with a side's share: 30 of 40 votes is 0.75,
  // and 3 - 0.75 * 2 gives 1.50; the other side gets 3 - 0.25 * 2 = 2.50. Without votes both sides
  // count as half.
  vi.spyOn(Conf, 'ChampionGuessData', 'get').mockReturnValue({ GuessRateMin: 10000, GuessRateMax: 30000, MostStake: 200 });
  const panel = stage.add(new CmnGuess());
  const { barTop, barBtm, lRate, rRate, lBtn, rBtn } = panel.ui;
  const rates = () => [lRate.text, rRate.text, barTop.width / barBtm.width];
  panel.setData({});
  expect(rates()).toEqual(['赔率：2.00', '赔率：2.00', 0.5]);
  panel.setData({ lVote: 30, rVote: 10 });
  expect(rates()).toEqual(['赔率：1.50', '赔率：2.50', 0.75]);
  panel.setData({ lVote: 30, rVote: 10, isSupport: true });
  expect(rates()).toEqual(['支持率：75.00%', '支持率：25.00%', 0.75]);
  const sides: number[] = [];
  panel.setData({ fun: (side) => sides.push(side) });
  lBtn.raise('tap');
  rBtn.raise('tap');
  expect(sides).toEqual([1, 2]);
  // After a guess neither side can be tapped, but only the side not chosen turns grey.
  panel.refVote(1);
  expect([lBtn.touchable, rBtn.touchable, lBtn.greyed, rBtn.greyed, lBtn.label]).toEqual([false, false, false, true, '已竞猜']);
  panel.refVote();
  expect([lBtn.touchable, rBtn.touchable, lBtn.greyed, rBtn.greyed, lBtn.label]).toEqual([true, true, false, false, '竞猜']);
});

test('who speaks waits for his next turn, and sees what is new unless he reads further up', async () => {
  const game = await play({ role: { texts: { Name: '云|中&客' } } } as never);
  await viewCode.load('CmnGuessChat');
  const chat = stage.add(new CmnGuessChat());
  const { input, scr, list } = chat.ui;
  chat.initChat(CONTEST);
  game.tap('btnSend');
  expect([game.told, game.sent(70).length]).toEqual([['消息不能为空'], 0]);
  // The name and the message hold the signs that mark up coloured text; the row has to show them
  // as they were typed.
  input.text = '我押|C=1&T=左边|';
  game.tap('btnSend');
  await game.pass(300);
  expect(game.sent(70)).toMatchObject([{ chat_msg: '我押|C=1&T=左边|', channel: 9 }]);
  expect(game.row('list', 0).text('lblTalk')).toBe('[云海]云|中&客：我押|C=1&T=左边|');
  expect([input.prompt, chat.ui.btnSend.touchable]).toEqual([expect.stringMatching(/^距离下次发言还剩\d+秒$/), false]);
  await game.pass(10_000);
  expect([input.prompt, chat.ui.btnSend.touchable]).toEqual(['请输入聊天内容', true]);
  const say = (count: number) => {
    for (let i = 0; i < count; i++) ChatModel.ins().addChatInfo({ chat_msg: `第${i}句`, channel: 9, time: 1, is_system: 2 });
  };
  const toEnd = () => list.contentHeight - scr.height - list.scrollY;
  say(40);
  await game.pass(600);
  expect(toEnd()).toBe(0);
  // Further up than the 125 that still count as the end. Only the rest event makes the chat take
  // note of it.
  list.scrollY -= 300;
  scr.raise('rest');
  say(1);
  await game.pass(600);
  expect(toEnd()).toBeGreaterThan(300);
});

test('another chat in the same place hears what is said from now on, and can be scrolled', async () => {
  const game = await play();
  await viewCode.load('CmnGuessChat');
  const chat = stage.add(new CmnGuessChat());
  const send = vi.spyOn(ChatCtrl.ins(), 'sendMsg');
  for (const type of [CONTEST, 28]) {
    chat.initChat(type);
    // The wait belongs to the view and not to the type, so the one from the first chat has to run
    // out before a face can be sent in the second.
    await game.pass(60_000);
    chat.ui.imgEmoji.raise('tap');
    await game.settle();
    game.row('list', 0).tap();
    await game.settle();
    for (let i = 0; i < 30; i++) ChatModel.ins().addChatInfo({ chat_msg: '?', channel: 9, time: 1, is_system: 2 });
    // 128 ms are enough to get past the delayed frames but not through the 300 ms roll, so the
    // next initChat comes in the middle of it.
    for (let i = 0; i < 8; i++) frames.frame(16);
  }
  expect(send.mock.calls.map(([, type]) => type)).toEqual([CONTEST, 28]);
  chat.initChat(CONTEST);
  await game.pass(3000);
  expect(chat.ui.scr.touchable).toBe(true);
});
