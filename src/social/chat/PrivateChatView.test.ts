/*
 * Plays private conversations from end to end against a simulated world: sending, answers, unread
 * counts, reloads, a slow text check and a lost connection. Most tests act through the chat view
 * and then compare what partners() reads from ChatModel with the expected order and counts. The
 * last test feeds the model directly, since it concerns only the limit of the partner list.
 */
import { expect, test, vi } from 'vitest';
import { personOf } from '../../../sandbox/people/people';
import { type Game, play } from '../../../tests/kit/play';
import { comeIn, forget, start, until } from '../../../tests/kit/start';
import { host } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { AppVars } from '../../framework/util/AppVars';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Channel, ChatType } from './ChatConst';
import { FriendCtrl } from '../friend/FriendCtrl';
import { ChatCtrl } from './ChatCtrl';
import { ChatModel } from './ChatModel';
import { ChatPlayerInfo } from './ChatPlayerInfo';

const [FRIEND, OTHER] = [10_000_007, 10_000_011].map(personOf);
/** Neither begins to talk. */
const state = {
  friends: { list: [FRIEND!.uid, OTHER!.uid], asking: [], black: [], day: 1e9 },
  talks: { partners: { 1: [] } },
};
const infoOf = ({ uid, name, photo, grade, headFrame, sex, serverId }: typeof FRIEND & object) =>
  new ChatPlayerInfo(uid, name, photo, grade, headFrame, sex, null, serverId !== 1, '');

async function open(game: Game, friend = FRIEND!) {
  await game.open('ChatView', ChatType.PRIVATE, { PlayerInfo: infoOf(friend) });
}

async function say(game: Game, text: string) {
  game.part('input').ui.input.type(text);
  game.tap('btnSend');
  // The private pane blocks sending for 1000 ms after a message; 1100 ms outlast that, so the next
  // call can send again.
  await game.pass(1100);
}

/**
 * One entry for each partner, in the model's order: uid, unread count, number of messages kept.
 */
const partners = () => ChatModel.ins().privatePlayerInfo.map(({ Uid, ChatNum, ChatRecords }) => [Uid, ChatNum, ChatRecords.length]);

/** The page is loaded again. */
async function reload(game: Game) {
  // The same world is handed to the new start, so what it holds outlives the reload.
  forget();
  await start(game.world);
  await comeIn();
  await game.settle();
}

test('a friend answers; elsewhere that counts, and the counts are the same after a reload', async () => {
  const game = await play(state);
  await open(game);
  await say(game, '在吗 & 你好');
  // The message number depends on the friend's server: 6 for server 1, 2473 for another. The
  // ampersand must show in the row as it was typed.
  expect([game.sent(FRIEND!.serverId === 1 ? 6 : 2473).length, game.row('list', 0).text('lblMsg')]).toEqual([1, '在吗 & 你好']);
  await game.pass(3000);
  // The player's line and the answer make 2 messages; nothing is unread because the conversation
  // is open.
  expect(partners()).toEqual([[FRIEND!.uid, 0, 2]]);
  await open(game, OTHER);
  await say(game, '晚上好');
  game.part('tabs').rowAt(0).ui.label.raise('tap');
  await game.open('ChatView', ChatType.WORLD);
  await game.pass(3000);
  // This answer came while the world channel was open, so it counts as 1 unread. The newer
  // conversation also stands before the older one.
  expect(partners()).toEqual([[OTHER!.uid, 1, 2], [FRIEND!.uid, 0, 2]]);
  expect([ChatModel.ins().getChatNum(ChatType.PRIVATE), ChatModel.ins().checkPrivateChatRP(OTHER!.serverId !== 1)]).toEqual([1, true]);
  await reload(game);
  expect(partners()).toEqual([[OTHER!.uid, 1, 2], [FRIEND!.uid, 0, 2]]);
  expect(ChatModel.ins().privateChatNum).toBe(1);
  await game.open('ChatView', ChatType.PRIVATE);
  game.part('friends').ui.list.rowAt(0).raise('tap');
  await game.settle();
  // Choosing the partner sets his count back to 0 but keeps both messages.
  expect([partners()[0], game.part('list').rows.length]).toEqual([[OTHER!.uid, 0, 2], 2]);
  FriendCtrl.ins().friendDelete(OTHER!.uid);
  await game.settle();
  // Deleting the friend whose conversation is open removes his entry, hides the input and empties
  // the message list.
  expect([partners(), game.shows('grpInput'), game.part('list').rows.length]).toEqual([[[FRIEND!.uid, 0, 2]], false, 0]);
  await reload(game);
  expect(partners()).toEqual([[FRIEND!.uid, 0, 2]]);
});

test('words reach the one they were for, though the host reads them until the player talks with another', async () => {
  const game = await play(state), asked: ((isBad: boolean) => void)[] = [];
  await open(game);
  AppVars.isH5SDK = 1;
  // The check answers nothing by itself: it stores its callback in asked, so the test decides when
  // the verdict comes.
  const check = vi.spyOn(host, 'pageFunction').mockReturnValue((_: string, done: (isBad: boolean) => void) => void asked.push(done));
  game.part('input').ui.input.type('只对你说');
  game.tap('btnSend');
  await open(game, OTHER);
  // False means the words are not bad. It arrives after the switch to OTHER, which is the moment
  // this test is about.
  asked[0]!(false);
  await game.settle();
  // Flag and mock are put back before the expectation, so a failing one does not leave them to the
  // next test.
  AppVars.isH5SDK = 0;
  check.mockRestore();
  // Both message numbers are searched, so a copy sent to the wrong person would show up under
  // either.
  expect([...game.sent(6), ...game.sent(2473)].map(({ dst_uid }) => dst_uid)).toEqual([FRIEND!.uid]);
});

test('only friends are heard, and a friend who has waited says hello', async () => {
  // No talks are given here, unlike in state, and the friend then stands there with one unread
  // message.
  const game = await play({ friends: state.friends });
  expect(partners()).toEqual([[FRIEND!.uid, 1, 1]]);
  ChatCtrl.ins().sendPrivateMsg('你好', 10_000_033);
  await game.settle();
  // This uid is not in the friends list: the player gets a tip, and no new partner appears.
  expect([game.told, partners()]).toEqual([['对方不是你的好友'], [[FRIEND!.uid, 1, 1]]]);
});

test('after a lost line nothing is there twice, and what was said meanwhile is', async () => {
  const game = await play(state), world = () => ChatModel.ins().getChatRecords(ChatType.WORLD).length;
  await open(game);
  const before = world();
  game.part('input').ui.input.type('听得到吗');
  game.tap('btnSend');
  await game.pass(500);
  game.world.cut();
  // Errors raised while the line is down are expected and swallowed.
  await game.pass(3000).catch(() => {});
  game.world.lineIs = 'up';
  await until(() => MainSocket.ins.isConnected && !MainSocket.ins.isReconnect);
  await game.settle();
  // The player's line and the answer are there once each, and the world channel holds as many
  // messages as before the cut.
  expect([world(), partners()]).toEqual([before, [[FRIEND!.uid, 0, 2]]]);
});

test('who is no friend any more goes with his words; a full list lets go of who was silent longest', async () => {
  await play();
  const model = ChatModel.ins(), own = RoleModel.ins().getAttrValue(RoleAttr.Uid);
  // By default the player is the receiver; with the own uid as sender and a second argument, the
  // player is the one who speaks.
  const hear = (uid: number, recv_uid = own) => model.addChatInfo(
    { chat_msg: '嗨', channel: Channel.PRIVATE, time: 2e9, uid, name: `${uid}`, recv_uid, server_id: 1, recv_server_id: 1 },
  );
  // The senders are 101 to 121, one more than the list holds, so 101, silent for longest, drops
  // out together with his unread message.
  for (let uid = 1; uid <= 21; uid++) hear(uid + 100);
  expect([model.privatePlayerInfo.length, model.getPrivateChatNumByUid(101), model.privateChatNum]).toEqual([20, 0, 20]);
  // Speaking to 102 moves him to the front but leaves the unread total at 20.
  hear(own, 102);
  expect([model.privatePlayerInfo[0]!.Uid, model.privateChatNum]).toEqual([102, 20]);
  model.deleteFriendChat(102);
  // With 102 goes his one unread message, 20 - 1 = 19, and the total over the channels has to
  // follow.
  expect([model.privatePlayerInfo.length, model.allChatNum - model.getChatNum(ChatType.WORLD)]).toEqual([19, 19]);
});
