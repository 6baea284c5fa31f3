/*
 * Tests the world and guild chat with two accounts in one sandbox. Each test speaks through `say`
 * and then compares what either player heard, and which notices came back, with what is expected.
 */
import { expect, test } from 'vitest';
import type { chat } from '../../build/types/messages';
import { time } from '../../src/engine';
import { MainSocket } from '../../src/framework/net/MainSocket';
import { enter, makeLine, pass } from '../enter';
import { sandbox } from '../sandbox';

const WORLD = 1;
const GUILD = 3;

/** Two players who are in, each on a phone of his own, and what they hear. */
async function two() {
  // Only the first player gets a guild; the second has none, which the guild test relies on.
  const one = await sandbox({ state: { role: { numbers: { ClubId: 900 } } } }), heard: chat.S2c_Speak[][] = [[], []], told: string[] = [];
  const lines = [one, { account: 'second' }].map((who, i) => {
    // The kept socket is dropped before each line is made, so that the second player does not take
    // over the first one's.
    delete (MainSocket as { ins?: MainSocket }).ins;
    const line = makeLine();
    line.listen(69, (said: chat.S2c_Speak) => void heard[i]!.push(said), line);
    // Notices to both players land in one list, in the order in which they come.
    line.listen(2, ({ type, msg }: chat.S2c_System) => void (type === 2 && told.push(msg)), line);
    enter(who, line, '第二人');
    return line;
  });
  const say = (i: number, chat_msg: string, channel = WORLD) => {
    lines[i]!.sendMsg(70, { chat_msg, channel, is_check: 0 });
    pass(100);
  };
  return { one, say, heard, told, lines, words: () => heard.map((all) => all.map(({ chat_msg }) => chat_msg)) };
}

test('two accounts read each other at once; only a guild hears what is said in it', async () => {
  const { one, say, words, heard, told } = await two();
  say(0, '你好');
  say(1, '你也好');
  say(0, '帮派的各位', GUILD);
  say(1, '有人吗', GUILD);
  expect(words()).toEqual([['你好', '你也好', '帮派的各位'], ['你好', '你也好']]);
  expect(told).toEqual(['加入帮派后才能发言']);
  expect(heard[1]![0]).toMatchObject({ uid: one.state.role.numbers.Uid, name: '测试者' });
  // The clock counts in milliseconds and the message in seconds, hence the division.
  expect(time.now() / 1000 - heard[1]![0]!.time).toBeLessThan(2);
});

test('who is on the blacklist is not heard', async () => {
  const { one, say, words } = await two(), own = one.state.role.numbers.Uid!;
  // Only the second player's list is changed, so the first still hears both.
  one.world.player('second').state.friends.black = [own];
  say(0, '你好');
  say(1, '安静');
  expect(words()).toEqual([['你好', '安静'], ['安静']]);
});

test('nobody speaks too soon, too much or not at all, whatever his client says', async () => {
  const { one, say, words, told } = await two();
  say(0, '|C=1&T=|');
  say(0, '长'.repeat(46));
  say(0, '一');
  say(0, '二');
  say(0, '/:101');
  // Until here '二' came too soon after '一'. Once the world has moved on, '三' gets through,
  // although a refused '/:101' was sent just before it: a refusal does not start the wait again.
  one.world.turnOn(10);
  say(0, '/:101');
  say(0, '三');
  expect(words()[1]).toEqual(['一', '三']);
  expect(told).toEqual(['消息不能为空', '消息过长', '消息发送过于频繁', '该表情尚未解锁', '该表情尚未解锁']);
});
