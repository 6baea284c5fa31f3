/*
 * Plays the chat window from the outside: the tests open it in a simulated game, type, tap and
 * scroll, and read rows, toasts and sent messages. The open helper empties the world chat before
 * the window shows, so row 0 is the first thing said in the test. The hear helper puts the words
 * of others straight into ChatModel, without a trip through the server.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { leaveGuild, uidOf } from '../../../sandbox/guild/guilds';
import { leadGuild } from '../../../tests/kit/leadGuild';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { host, stage, touches, type Visual } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { AppVars } from '../../framework/util/AppVars';
import { StageUtils } from '../../framework/view/StageUtils';
import { Vclose } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Channel, ChatType } from './ChatConst';
import { ChatModel, type Said } from './ChatModel';

const OTHER = 10_000_007;

afterEach(() => {
  // This is global state; left set, it would change how later tests have their words checked.
  AppVars.isH5SDK = 0;
});

/** Others speak, a second apart. */
function hear(count: number, more: Partial<Said> = {}, from = 1) {
  // Whole seconds: message i is dated i seconds from now and gets the id 1000 + i. A second call
  // in one test therefore needs another from, or times and ids repeat.
  const now = Math.floor(GameSceneModel.ins().serverTime);
  for (let i = from; i < from + count; i++) {
    const said = { chat_msg: `第${i}句`, channel: Channel.WORLD, time: now + i, chat_id: 1000 + i, uid: OTHER, name: '听风' };
    // The overrides come last, so a test can replace any field, such as the channel or the text.
    ChatModel.ins().addChatInfo({ ...said, ...more });
  }
}

async function open(state: Parameters<typeof play>[0] = {}, type: number = ChatType.WORLD): Promise<Game> {
  const game = await play(state);
  ChatModel.ins().getChatRecords(ChatType.WORLD).length = 0;
  await game.open('ChatView', type);
  return game;
}

const type = (game: Game, text: string) => game.part('input').ui.input.type(text);
const said = (game: Game) => game.part('list').rows.items.map(({ Message }: { Message: string }) => Message);

test('names and words read as they were typed, whatever signs they hold', async () => {
  // Both hold the signs that markup is made of, such as | and T=. A single run in the row shows
  // that none of them was read as markup.
  const [name, words] = ['A|T=x&B', 'Tom & |S=90&T=big|(.*)'];
  const game = await open({ role: { texts: { Name: name } } });
  type(game, words);
  game.tap('btnSend');
  await game.pass(500);
  const row = game.row('list', 0);
  expect([row.text('lblName'), row.text('lblMsg'), row.part('lblMsg').runs.length]).toEqual([name, words, 1]);
  expect(game.part('input').text).toBe('');
});

test('what is said over a battle flies as it was typed', async () => {
  const game = await play();
  await game.open('ChatView', ChatType.WORLD, { BulletInsType: 1, bulletParams: { publish: true, ebChatType: 1 } });
  ChatModel.ins().dispatch('SIGN_PLAYER_NAME', '听风');
  type(game, ' A & B');
  game.tap('btnSend');
  await game.settle();
  expect(game.sent(708)).toMatchObject([{ msg: '@听风 A & B' }]);
});

test('what may not be said stays in the input: nothing, forbidden words also with markup within, and what the host refuses', async () => {
  const game = await open();
  // Blanks, a forbidden word, the same word split by colour markup, and split by the invisible
  // word joiner U+2060.
  for (const text of ['  ', '外挂', '外|C=1&T=|挂', '外\u2060挂']) {
    // Refused words stay in the input and typing adds to them, so each round has to start empty.
    game.part('input').text = '';
    type(game, text);
    game.tap('btnSend');
    expect(game.part('input').text).toBe(text);
  }
  AppVars.isH5SDK = 1;
  // The host's check answers through a callback, here at once, and calls just this one word bad.
  const check = vi.spyOn(host, 'pageFunction').mockReturnValue((text: string, done: (isBad: boolean) => void) => done(text === '坏'));
  game.part('input').text = '坏';
  game.tap('btnSend');
  expect([game.part('input').text, game.sent(70)]).toEqual(['坏', []]);
  const tip = '您输入的文字含有敏感词';
  // One toast for the blanks, three for the forbidden words, and a different one for the host's
  // refusal.
  expect(game.told).toEqual(['消息不能为空', tip, tip, tip, '含有敏感词，请您重新输入。']);
  check.mockRestore();
});

test('a head that is held tags its player, and his name arrives in its colour; a finger that moves tags nobody', async () => {
  // The .* would match anything if the name went into a pattern unescaped; the coloured run below
  // has to hold it literally.
  const game = await open(), name = '（A.*';
  hear(1, { name });
  await game.settle();
  const head = game.row('list', 0).part<Visual>('comHead'), { x, y } = head.toStage(40, 40);
  const hold = async (to: number) => {
    touches.down(0, x, y);
    touches.move(0, x + to, y);
    await game.pass(1200);
    touches.up(0, x + to, y);
    await game.settle();
  };
  await hold(200);
  expect(game.part('input').text).toBe('');
  await hold(0);
  // The front is still ChatView, so letting go after a hold did not count as a tap on the head,
  // which would open something over it.
  expect([game.part('input').text, game.front]).toEqual([`@${name}`, 'ChatView']);
  type(game, ' 你好&');
  game.tap('btnSend');
  await game.pass(500);
  expect(game.row('list', 1).part('lblMsg').runs).toEqual([{ text: `@${name}`, colour: 0x0033cc }, { text: ' 你好&' }]);
});

test('the pause counts on while the window is closed', async () => {
  const game = await open({ role: { numbers: { Grade: 1, Vip: 0 } } });
  type(game, '你好');
  game.tap('btnSend');
  expect(game.text('btnSend')).toBe('发送(10)');
  await game.pass(2600);
  Vclose('ChatView');
  await game.open('ChatView');
  // About 2.6 of the 10 seconds are gone, so 7 or 6 is right, depending on how long the opening
  // takes.
  expect(game.text('btnSend')).toMatch(/^发送\([67]\)$/);
  await game.pass(8000);
  expect([game.text('btnSend'), game.part('btnSend').enabled]).toEqual(['发送', true]);
});

test('pages come at the top and what was on top stays there; what arrives meanwhile is counted, and the tip leads to it', async () => {
  const game = await play();
  ChatModel.ins().getChatRecords(ChatType.WORLD).length = 0;
  hear(25);
  await game.open('ChatView');
  const list = game.part('list'), scroll = game.part('scroll'), atEnd = () => list.contentHeight - scroll.height - list.scrollY < 2;
  // Pages hold ten: of 25 records the window opens on 16 to 25, the first pull adds 6 to 15, and
  // the second the remaining five.
  expect([said(game)[0], said(game).length, atEnd()]).toEqual(['第16句', 10, true]);
  const pull = async () => {
    list.scrollY = 0;
    scroll.raise('rest');
    await game.settle();
    // Finds the row on top: the first one that is built and begins no more than 20 above the
    // scroll position. Its words must be those that were on top before the page came.
    const top = list.rows.items.findIndex((_: unknown, i: number) => list.rowAt(i) && list.placeOf(i) + 20 > list.scrollY);
    return [said(game)[0], said(game)[top]];
  };
  expect(await pull()).toEqual(['第6句', '第16句']);
  expect(await pull()).toEqual(['第1句', '第6句']);
  // Their time stands before them.
  hear(2, {}, 400);
  await game.settle();
  expect([game.text('grpTips'), atEnd()]).toEqual(['2条新消息', false]);
  game.tap('grpTips');
  await game.pass(600);
  expect([atEnd(), game.shows('grpTips')]).toEqual([true, false]);
});

test('links lead where others may lead; an unknown one is text', async () => {
  const game = await open();
  hear(1, { chat_msg: '看|C=0xff&T=这里&H=themeId:5|和|T=那里&H=javascript:x|' });
  await game.settle();
  const label = game.row('list', 0).part('lblMsg');
  expect(label.runs.map(({ link }: { link?: string }) => link)).toEqual([undefined, 'themeId:5', undefined, undefined]);
  label.raise('link', 'themeId:5');
  // Raised by hand although its run carries no link: the handler must ignore it too, so the single
  // toast comes from themeId.
  label.raise('link', 'javascript:x');
  expect(game.told).toEqual(['活动已关闭']);
});

test('opened and closed forty times with 500 records, nothing is left behind', async () => {
  const game = await play();
  hear(500);
  // Reaches into the private lists of ChatModel to count its listeners over all events.
  const heard = () => [...ChatModel.ins()['events']['lists'].values()].flat().length;
  const count = () => [...StageUtils.DisplayNums(stage), TimerMgr.ins().count, heard()];
  const visit = async () => {
    await game.open('ChatView');
    // Changes from the world chat to the first tab, so that a visit shows more than one pane.
    game.part('tabs').selectedIndex = 0;
    Vclose('ChatView');
    await game.settle();
  };
  // The city is still arriving.
  for (let i = 0; i < 3; i++) await visit();
  // The first three visits stay out of the comparison; with the 37 below they make the forty.
  const before = count();
  for (let i = 0; i < 37; i++) await visit();
  expect(count()).toEqual(before);
});

test('everything in the chat can be tapped', async () => {
  const game = await play();
  expect(await tapAll(game, 'ChatView')).toContain('btnEmoji');
  expect((game.world.player.state.talks.left)[Channel.WORLD]).toBeGreaterThan(0);
});

test('who joins a guild can speak there at once; who is put out reads nothing of it any more, and nothing of it is counted', async () => {
  const game = await open({ role: { numbers: { Grade: 40 } } }, ChatType.GUILD), { player, world } = game.world;
  const before = ChatModel.ins().allChatNum, guild = leadGuild(game);
  await game.settle();
  hear(2, { channel: Channel.GUILD });
  await game.settle();
  expect([game.shows('input'), said(game)]).toEqual([true, ['第1句', '第2句']]);
  const leave = () => world.change(() => leaveGuild(world, guild, uidOf(player)));
  leave();
  await game.settle();
  expect([game.shows('input'), said(game)]).toEqual([false, []]);
  Vclose('ChatView');
  hear(2, { channel: Channel.GUILD }, 3);
  // With the window closed, two unread messages raise the count by two. Joining and leaving once
  // more has to take them off again.
  expect(ChatModel.ins().allChatNum - before).toBe(2);
  leadGuild(game);
  await game.settle();
  leave();
  await game.settle();
  expect(ChatModel.ins().allChatNum).toBe(before);
});
