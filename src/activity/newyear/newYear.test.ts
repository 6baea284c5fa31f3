/*
 * Plays the festival pages' requests against the sandbox world without opening a page. begin puts
 * a fresh game into the shared variable, starts the event and overwrites the player's record; the
 * tests then send through the controller and compare the model, that record, the bag and the
 * messages told. Requests are answered in the course of game.settle, so it has to stand between a
 * request and the reading of what it did.
 */
import { expect, test } from 'vitest';
import { did } from '../../../sandbox/welfare/tasks';
import { type Game, play } from '../../../tests/kit/play';
import { ThemeActivityCtrl } from '../theme/ThemeActivityCtrl';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';

let game: Game;
const model = () => ThemeActivityModel.ins();
const ctrl = () => ThemeActivityCtrl.ins();
/**
 * Records lie under tab numbers, which are the kind times ten plus one: kind 144 has its record at
 * 1441.
 */
const own = (tab: number) => game.world.state.events[1]!.own[tab] as Record<string, any>;
const held = (no: number) => game.world.state.bag.items.find(({ ItemNo }) => ItemNo === no)?.Amount ?? 0;

/** In the event of festivals. */
async function begin(kind: number, more: object = {}) {
  game = await play({ role: { numbers: { Grade: 50 } } });
  await game.order('event next');
  await ask(kind);
  // Object.assign throws on undefined, so the record has to exist before it is changed. The second
  // ask then brings the changed values to the model.
  game.world.world.change(() => Object.assign(own(kind * 10 + 1), more));
  await ask(kind);
}

async function ask(kind: number) {
  ctrl().sentThemeViewUiMsg(model().getThemetId(), kind * 10 + 1, kind);
  await game.settle();
}

test('seven gifts can be taken one by one, and the great one after them', async () => {
  await begin(144, { days: 7, taken: [1, 2, 3, 4, 5, 6], hasGreat: false });
  // With six of seven taken the great gift must be refused. Taking splice(0) also empties the list
  // of messages.
  ctrl().sendGetSenvenReward();
  await game.settle();
  expect([game.told.splice(0), held(10020)]).toEqual([['这份奖励现在还不能领取'], 0]);
  ctrl().sendSignSevenGift(7);
  await game.settle();
  ctrl().sendGetSenvenReward();
  await game.settle();
  expect([own(1441), held(10020), held(10043)]).toMatchObject([{ taken: [1, 2, 3, 4, 5, 6, 7], hasGreat: true }, 1, 1]);
});

test('a day’s task counts at once, and the points of the event bring its steps', async () => {
  await begin(147, { points: 40 });
  game.world.world.change(() => did(game.world.player, 'hook'));
  await game.settle();
  // No ask follows the deed, so the task in the model has to turn to get_type 1 by itself.
  const task = model().nydTask_ui!.tinfo!.find(({ title }) => title.includes('快速挂机'))!;
  expect([task.get_type, model().nydTask_ui!.act_value]).toEqual([1, 40]);
  ctrl().sendNydTaskGet(model().getThemetId(), 1471, task.taskId);
  await game.settle();
  // The task brings 10 points to the 40 at the start, which just reaches the step at 50; asked for
  // earlier, it would not be reached.
  ctrl().sendNydProAct(model().getThemetId(), 1471, 50);
  await game.settle();
  expect([model().nydTask_ui!.act_value, own(1471).steps, held(10019)]).toEqual([50, [50], 1]);
});

test('tasks that were done and not taken come by mail at the end with the step that they reach; what is the same stands there once', async () => {
  await begin(147, { points: 30 });
  // One hook, one shop and five wins are done, none is claimed. Item 10019, which step 50 brings
  // in the test above, shows that points of unclaimed tasks count on top of the 30.
  game.world.world.change(() => ['hook', 'shop', ...Array(5).fill('win')].forEach((deed) => did(game.world.player, deed)));
  await game.order('event end');
  const letter = game.world.state.mail.letters.find(({ title }) => title === '爆竹驱年');
  expect(letter?.rewards.map(({ no, count }) => [no, count])).toEqual([[100005, 10], [110021, 5], [10019, 1]]);
});

// The second wish hides the forbidden word behind markup and still gets 5335. Too long gives 7002,
// blanks alone 7001; with code 0 the text is stored just as typed, otherwise the record stays
// empty.
test.each([['代练找我', 5335], ['代|C=0&T=练|找我', 5335], ['愿'.repeat(46), 7002], ['  ', 7001], ['|C=0&T=x|', 0]])('the wish %s is answered with %d', async (wish, code) => {
  await begin(148);
  const codes: number[] = [];
  model().onEv('SEND_NYWISH', (_: unknown, told: number) => void codes.push(told), game);
  ctrl().sendWriteWishResult(wish);
  await game.settle();
  expect([codes, own(1481).wish]).toEqual([[code], code ? '' : wish]);
});

test('a packet can be opened once, and those who come too late find it empty', async () => {
  await begin(154);
  const [first, second] = model().nydRedPackRobUI!.rinfo!, id = model().getThemetId();
  game.world.world.change(() => {
    const packet = game.world.world.state.redPackets.packets.find(({ rid }) => rid === second!.rid)!;
    // As many takers as shares makes the second packet full before the player reaches it.
    packet.takers = packet.shares.map((_, uid) => ({ uid, name: '', photo: '', headframe: 0, grade: 1 }));
  });
  for (const { rid } of [first!, first!, second!]) {
    ctrl().sendRedPackRob(id, 1541, rid);
    await game.settle();
  }
  // The repeated request and the full packet each bring a message but do not raise the count.
  // Since first was read before the requests, its is_get shows that the model changes the entry in
  // place.
  expect([game.told, own(1541).opened, first!.is_get]).toEqual([['这份奖励现在还不能领取', '红包已经被抢光了'], 1, 1]);
});

test('who comes late still finds his share in each packet', async () => {
  await begin(154);
  // The world turns forty times while the player opens nothing.
  for (let minute = 0; minute < 40; minute++) game.world.world.turnOn(60);
  await ask(154);
  expect(model().nydRedPackRobUI!.rinfo!.map(({ left }) => left)).toEqual([1, 1, 1]);
});

test('with his own the player finds as many packets as he may open in a day', async () => {
  await begin(154);
  ctrl().reqRedPackSendUi(model().getThemetId(), 1541);
  await game.settle();
  const { rinfo, total_cnt } = model().nydRedPackRobUI!;
  expect(rinfo!.length + model().nydRedPackSendUI!.tinfo!.length).toBe(total_cnt);
});

test('a packet of one’s own is marked opened in both lists', async () => {
  await begin(154);
  const id = model().getThemetId();
  game.world.world.change(() => did(game.world.player, 'bounty'));
  ctrl().sendRedPackSend(id, 1541, 2);
  ctrl().reqRedPackSendUi(id, 1541);
  await ask(154);
  // Task 2 is the second entry, hence index 1. The shared rid ties it to its packet, and both
  // objects are taken before the opening, so that one reply has to mark both.
  const task = model().nydRedPackSendUI!.tinfo![1]!, packet = model().nydRedPackRobUI!.rinfo!.find(({ rid }) => rid === task.rid)!;
  ctrl().sendRedPackRob(id, 1541, task.rid);
  await game.settle();
  expect([task.is_send, packet.is_get]).toEqual([3, 1]);
});
