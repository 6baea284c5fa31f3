/*
 * Checks what `ChatModel` keeps, counts and drops, and how `ChatHelper` turns typed text into
 * runs. Where only the model matters, messages go straight into it by `say`; deletion, sending and
 * a lost line run through the sandbox's server as well. The model is shared by `ins()`, so `empty`
 * clears the chats that the checks read before they begin.
 */
import { expect, test } from 'vitest';
import { sandbox } from '../../../sandbox/sandbox';
import { play } from '../../../tests/kit/play';
import { forget, passFrame, start, until } from '../../../tests/kit/start';
import { MainScene } from '../../login/scene/MainScene';
import { SceneMgr } from '../../login/scene/SceneMgr';
import { Channel, ChatType } from './ChatConst';
import { ChatHelper } from './ChatHelper';
import { ChatModel, type Said } from './ChatModel';

/**
 * In seconds, as the model's times are. Months count from 0, so this is 1 May, 04:00 UTC, which
 * reads as 12:00 at UTC+8; 601 seconds later the expected text is 12:10.
 */
const NOON = Date.UTC(2024, 4, 1, 4) / 1000;

async function empty() {
  const game = await play(), model = ChatModel.ins();
  for (const type of [ChatType.WORLD, ChatType.SYSTEM]) {
    // Emptied in place, since `getChatRecords` hands out the list that the model itself keeps.
    model.getChatRecords(type).length = 0;
    model.setChatNum(type, 0);
  }
  // `more` is spread last, so a test can replace the time, the player or even the channel.
  const say = (chat_msg: string, channel: number = Channel.WORLD, more: Partial<Said> = {}) =>
    model.addChatInfo({ chat_msg, channel, time: NOON, uid: 7, name: '甲', ...more });
  const texts = (type: number = ChatType.WORLD) => model.getChatRecords(type).map(({ Message }) => Message);
  return { game, model, say, texts };
}

test('messages lie by chat: with their time after a while, up to so many, and counted where nobody reads', async () => {
  const { model, say, texts } = await empty();
  say('一', Channel.GUILD);
  say('二', Channel.LEGION, { time: NOON + 300 });
  // 300 seconds after the first message no time is put between; 301 after the second one it is.
  // The gap is measured from the last record, not from the last time shown.
  say('三', Channel.GUILD, { time: NOON + 601 });
  expect(texts(ChatType.GUILD)).toEqual(['一', '二', '5-1   12:10', '三']);
  // With time 0 these are kept but never counted as unread. Of 100 messages the oldest goes, so
  // the list starts with "1".
  for (let i = 0; i < 100; i++) say(`${i}`, Channel.WORLD_TEAM, { time: 0 });
  expect([texts(ChatType.WORLD_TEAM).length, texts(ChatType.WORLD_TEAM)[0]]).toEqual([99, '1']);
  for (let i = 0; i < 5001; i++) say(`${i}`, Channel.CROSS);
  expect([texts(ChatType.CROSS).length, texts(ChatType.CROSS)[0]]).toEqual([5000, '1']);
  say('无处', 99);
  say('比赛', Channel.MATCH);
  // The time between the guild's messages does not count, and the one on channel 99 belongs to no
  // chat. The 5001 include the message that has already dropped out of the full list.
  expect([model.getChatNum(ChatType.GUILD), model.getChatNum(ChatType.WORLD_TEAM), model.allChatNum]).toEqual([3, 0, 3 + 5001 + 1]);
  // Shutting the channel also clears its unread message, which takes the sum from 5005 to 5004.
  model.postUpChannelState({ channel_open: [{ channel: Channel.MATCH, open_state: 1 }] });
  const areOpen = [ChatType.MATCH, ChatType.WORLD].map(ChatHelper.getChatTypeIsOpen);
  expect([model.allChatNum, areOpen]).toEqual([5004, [false, true]]);
});

test('the server takes back a message, and all of a player', async () => {
  const { game, model, say, texts } = await empty();
  say('一', Channel.WORLD, { chat_id: 1001 });
  say('二', Channel.WORLD, { chat_id: 1002, uid: 8 });
  say('三', Channel.WORLD, { chat_id: 1003, uid: 8 });
  game.world.player.push(1460, { channel: Channel.WORLD, chat_id: 1002 });
  await game.settle();
  expect(texts()).toEqual(['一', '三']);
  // Player 8 has no private conversation here, so the second entry must pass without harm.
  model.delRoleChatInfo({ del_info: [{ channel: Channel.WORLD, uid: 8 }, { channel: Channel.PRIVATE, uid: 8 }] });
  expect(texts()).toEqual(['一']);
});

// The two counts of frames cut the line at different moments of the way in.
test.each([3, 7])('what was said before is there once, though the line is lost on the way in, after %i frames', async (frames) => {
  forget();
  const world = await sandbox({ state: {} }), pass = async (count: number, ms: number) => {
    for (let i = 0; i < count; i++) await passFrame(ms);
  };
  await start(world);
  // Cleared so that the wait below ends with the first message sent from here on.
  world.sent.length = 0;
  await until(() => world.sent.length, 1);
  await pass(frames, 1);
  world.cut();
  await pass(20, 16);
  world.lineIs = 'up';
  await until(() => SceneMgr.getCurrentScene() === MainScene, 1);
  await until(() => ChatModel.ins().getChatRecords(ChatType.WORLD).length);
  // Times between messages have no `Id` and fall out. Comparing whole lists proves the order as
  // well as that nothing is missing or doubled.
  const ids = ChatModel.ins().getChatRecords(ChatType.WORLD).flatMap(({ Id }) => Id ?? []);
  expect(ids).toEqual(world.world.state.talk.world.map(({ chat_id }) => chat_id));
});

test('a ready phrase stands once among the last messages, and another one is proposed', async () => {
  const { game, model, say, texts } = await empty(), phrase = (id: number) => ChatHelper.getFastSendDatas()[id]!.Msg;
  const more = { channel: Channel.WORLD, time: NOON, uid: 7 };
  // When 1004 repeats the phrase of 1001, the older record is taken out and its id remembered.
  // Telling all four again must therefore add nothing: three are known from the records, 1001 from
  // that memory.
  const all = [phrase(1), '嗯', phrase(2), phrase(1)].map((chat_msg, i): Said => ({ ...more, chat_msg, chat_id: 1001 + i }));
  for (const info of all) say(info.chat_msg, Channel.WORLD, info);
  // A line that comes back tells all of it again.
  model.addAll(all);
  expect([texts(), model.handleSendedFastIds()]).toEqual([['嗯', phrase(2), phrase(1)], [1, 2]]);
  // Seven phrases are barred, so only 8 is left; with all eight barred one is still proposed.
  expect(ChatHelper.randomFastId([1, 2, 3, 4, 5, 6, 7])).toBe(8);
  expect([1, 2, 3, 4, 5, 6, 7, 8]).toContain(ChatHelper.randomFastId([1, 2, 3, 4, 5, 6, 7, 8]));
  model.setShowFastSend(true);
  await game.open('ChatView');
  // Phrases 1 and 2 are among the last messages, so another must be proposed. Text that is no
  // ready phrase gives undefined and fails here too.
  expect(ChatHelper.isFastSend(game.part('input').text)).toBeGreaterThan(2);
  game.tap('btnSend');
  await game.pass(11_000);
  game.part('input').ui.input.type('自己写的');
  game.tap('btnSend');
  await game.settle();
  expect(game.sent(70).map(({ is_check }) => is_check)).toEqual([1, 0]);
});

test.each([
  ['|C=1&T=红|的', '红的', undefined],
  ['A & B = C', 'A & B = C', undefined],
  ['@Tom@Tommy hi', '@Tom@Tommy hi', ['@Tom', '@Tommy', '@Tom', '@Bob']],
])('"%s" is sent as it reads', async (typed, read, signs) => {
  await play();
  const { sendText, signText } = ChatHelper.checkChatText(typed, signs)!;
  const runs = ChatHelper.flowOf({ Message: sendText, ChatType: 3 });
  expect([runs.map(({ text }) => text).join(''), signText]).toEqual([read, signs ? ' hi' : '']);
  if (signs) expect(runs.map(({ text }) => text)).toEqual(['@Tom', '@Tommy', ' hi']);
});
