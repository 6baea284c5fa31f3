/*
 * Plays the appointment windows as a player would, against a simulated world. A test starts its
 * game through play or appoint, taps parts by their names, and waits with settle until the answers
 * are in; pass lets time go by, and order puts the world into a wanted phase. Then it compares
 * what the front window shows with the messages sent, the words the player was told, and the state
 * that the world holds.
 */
import { expect, test } from 'vitest';
import { nextDay } from '../../../sandbox/pve/days';
import { look } from '../../../sandbox/pvp/appoint/invitations';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import type { CheckBox } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import type { LikeButton } from '../../ui/kit/LikeButton';
import type { CommonSelectBar } from '../../ui/select/CommonSelectBar';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightModel, Hall, Invited, type Match } from './AppointFightModel';
import { SupportRateCom } from './SupportRateCom';

/**
 * Longer than 60,000 ms, so a wait of this length passes a full minute wherever in the minute it
 * starts.
 */
const MINUTE = 62_000;

/** Somebody on the ladder, with some invitations to send. */
const strong = () => ({
  role: { numbers: { Grade: 80, RealYuanBao: 5000, Photo: 1001, CamAttackScore: 90_000 }, texts: { Name: '我' } },
  heroes: { list: Array.from({ length: 6 }, (_, i) => ({ Id: i + 1, HeroNo: 1001 + i, Grade: 150, Rare: 9 })) },
  lineup: { owarlist: [{ hero_id: 1, pos: 1 }, { hero_id: 2, pos: 2 }], assist_id: 0 },
  bag: { items: [{ Id: 1, ItemNo: 10131, Amount: 3 }] },
  cloudLadder: { rank: 70, moved: {} },
});

/**
 * The page numbers follow the tabs of AppointFightMainView: 0 is the hall, 1 the invitations, 2
 * past matches, 3 the rankings. A key in more replaces the whole entry of strong() and isn't
 * merged with it: a bag given here would take the place of the three invitations.
 */
async function appoint(page: number, more: object = {}): Promise<Game> {
  const game = await play({ ...strong(), ...more } as never);
  await game.open('AppointFightMainView', page);
  return game;
}

/**
 * Needs the page of invitations in front, since listWays is looked up there. The check stops a
 * test here if the window didn't open, rather than at some later tap.
 */
async function openSend(game: Game) {
  game.row('listWays', 0).tap();
  await game.settle();
  expect(game.front).toBe('AppointFightSendView');
}

test('an invitation waits for its line-up; the rival agrees, and at 20:00 the match stands in the hall', async () => {
  const game = await appoint(1), { state } = game.world;
  await openSend(game);
  game.row('list', 0).tap('btnSend');
  await game.settle();
  expect(game.front).toBe('AppointFightArrayView');
  // The player gives up: he leaves the line-up and the send window, then confirms a line-up that
  // he reached through btnAttack. That saves it, so one 204 goes out, but the invitation given up
  // before must not follow, so there is no 2794.
  game.tap('backBtn');
  await game.settle();
  game.tap('btnClose');
  await game.settle();
  game.tap('btnAttack');
  await game.settle();
  game.tap('fight');
  await game.settle();
  expect([game.front, game.sent(2794), game.sent(204).length]).toEqual(['AppointFightMainView', [], 1]);

  await openSend(game);
  game.row('list', 0).tap('btnSend');
  await game.settle();
  game.tap('fight');
  await game.settle();
  // This time the line-up is confirmed straight after btnSend, so the waiting invitation does go
  // out, and its row shows that at once.
  expect([game.front, game.sent(2794).length, game.row('list', 0).text('btnSend')]).toEqual(['AppointFightSendView', 1, '已约战']);
  await game.pass(10_000);
  expect(game.told.at(-1)).toContain('接受了您的约战');
  game.tap('btnClose');
  await game.order('phase appoint hall');
  game.row('tabs', 0).tap();
  await game.settle();
  // The hall can hold matches of others too, so the player's own is found by the name that
  // strong() gives him. Without a match findIndex gives -1, which the next check catches. row
  // looks the row up anew on each call, as it may have been drawn again.
  const own = game.part('list').rows.items.findIndex(({ r_role }: any) => r_role.name === '我'), row = () => game.row('list', own);
  expect([own >= 0, state.appoint.lots]).toEqual([true, 1]);
  row().tap('btnLeft');
  await game.settle();
  // One like uses up the choice for both sides: neither button can be touched afterwards, though
  // just the left one was tapped.
  const thumbs = ['btnLeft', 'btnRight'].map((name) => row().part<LikeButton>(name));
  expect([thumbs.map(({ touchable }) => touchable), thumbs[0]!.icon]).toEqual([[false, false], 'img_swjjc_dianzan2_png']);
  row().tap('btnWatch');
  await game.settle();
  game.row('list', 0).tap('btnPlay');
  await game.settle();
  expect(game.front).toBe('StatisticsResult');
});

test('a rival who refuses sends the invitation back; whoever has no place on the ladder is told so', async () => {
  // The value 3 is Invited.REFUSED, so rivals in this world say no.
  const game = await appoint(1, { appoint: { answers: 3 } }), { state } = game.world;
  const left = () => state.bag.items.find(({ ItemNo }) => ItemNo === 10131)?.Amount;
  await openSend(game);
  game.tap('boxSkip');
  await game.settle();
  // With boxSkip set, btnSend no longer opens the line-up. Somebody with a battle_cnt of 0 is
  // picked, because a row that is already engaged could not show the change to an invited one and
  // back. The invitations go from 3 to 2, and back to 3 with the refusal.
  const free = AppointFightModel.ins().peopleList.findIndex(({ battle_cnt }) => !battle_cnt);
  game.row('list', free).tap('btnSend');
  await game.settle();
  expect([game.front, left()]).toEqual(['AppointFightSendView', 2]);
  await game.pass(10_000);
  expect([left(), game.told.at(-1), game.row('list', free).text('btnSend')]).toEqual([3, expect.stringContaining('约战帖已退回'), '约战']);
  await game.order('cloudtop 0');
  game.row('list', free).tap('btnSend');
  // There is no settle before this check: the message has to stand right after the tap, without
  // waiting for an answer.
  expect(game.told.at(-1)).toBe('登上诸神之巅后才能发起约战');
});

test('who is invited confirms his defence first, or says no; the answer takes the red point', async () => {
  const game = await appoint(1), { state } = game.world;
  expect([game.part('list').rows.length, state.redTips.includes(41601)]).toEqual([2, true]);
  game.row('list', 0).tap('btnAgree');
  await game.settle();
  expect(game.front).toBe('AppointFightArrayView');
  game.tap('fight');
  await game.settle();
  // The ad_type of 2 equals Side.GUARD: the line-up saved is the one for defence, and the
  // acceptance (2763) goes out once with it. The accepted invitation stays in the list with a new
  // note, while the refused one below leaves it, so 2 rows become 1.
  expect([game.sent(204)[0].ad_type, game.sent(2763).length, game.row('list', 0).text('labNote')]).toEqual([2, 1, '已约定，每晚19:55开战']);
  game.row('list', 1).tap('btnRefuse');
  await game.settle();
  expect([game.part('list').rows.length, state.redTips.includes(41601)]).toEqual([1, false]);
});

test('invitations left open lose a match once it is fought, and with the day those without an answer', async () => {
  const game = await appoint(1), { world } = game.world;
  // Both ids are read before anything changes; seen reads the rows afresh whenever it is called
  // later.
  const seen = (): number[] => game.part('list').rows.items.map(({ index_id }: any) => index_id), [agreed, ignored] = seen();
  AppointFightCtrl.ins().dealWithInvite(agreed!, 1);
  await game.order('phase appoint fight');
  await game.pass(MINUTE);
  expect(seen()).toEqual([ignored]);
  // The clock is put 5 seconds before the next day. The wait of 62 seconds then crosses midnight
  // by 57, so the change of day happens while the window is open.
  world.turnOn(nextDay(world) - world.now - 5);
  await game.pass(MINUTE);
  expect(seen()).not.toContain(ignored);
});

test('invitations are sold for diamonds until the number of the month is reached, then only for money', async () => {
  // With 8 bought already, 2 are left for this month, then 1, then none: the limit is 10.
  const game = await appoint(1, { quickBuys: { until: 1e12, bought: { 6: 8 } } }), { state } = game.world;
  await game.open('AppointFightItemBuyView');
  for (const limit of ['月限购：2', '月限购：1']) {
    expect(game.text('labLimit')).toBe(limit);
    game.tap('btnMoney');
    await game.settle();
  }
  expect([game.shows('btnMoney'), game.shows('labLimit'), game.shows('imgSoldOut'), game.shows('btnPay')]).toEqual([false, false, true, true]);
  // Two invitations at 60 diamonds each: 5000 - 120 = 4880, and 3 + 2 = 5. The purchase for money
  // below adds 3 invitations and 60 diamonds, which makes 8 and 4940.
  expect([state.role.numbers['RealYuanBao'], state.bag.items[0]!.Amount]).toEqual([4880, 5]);
  game.tap('btnPay');
  await game.settle();
  expect([state.role.numbers['RealYuanBao'], state.bag.items[0]!.Amount]).toEqual([4940, 8]);
});

test('past matches are filtered by kind and day, put in order, and found by a name; an empty search shows all', async () => {
  const game = await appoint(2), rows = () => game.part('list').rows.items as Match[];
  await game.pass(2000);
  const { length: all } = rows();
  const choose = async (bar: string, index: number) => {
    game.part<CommonSelectBar>(bar).selectIndex(index, true);
    await game.settle();
  };
  await choose('barKind', 2);
  const few = rows();
  // The first part proves that the filter took something away; otherwise the second could hold by
  // chance in a list of one kind.
  expect([few.length < all, few.every(({ OtherHall }) => OtherHall.launch_type === 2)]).toEqual([true, true]);
  await choose('barOrder', 1);
  const kept = rows().map(({ OtherHall }) => OtherHall.collect_cnt);
  expect(kept).toEqual(kept.toSorted((a, b) => b - a));
  const { name } = rows()[0]!.r_role;
  game.part('input').text = name;
  game.tap('btnSearch');
  await game.settle();
  // The name was taken from r_role, but the search may also find matches where it belongs to the
  // other side.
  expect(rows().every(({ r_role, t_role }) => [r_role.name, t_role.name].some((one) => one.includes(name)))).toBe(true);
  game.part('input').text = '';
  game.tap('btnSearch');
  await game.settle();
  // The bar still stands on kind 2 when the empty search brings back the full number, so a search
  // goes over the whole list and not over the filtered one.
  expect([rows().length, game.part('barDay').ui.chooseList.rows.length]).toEqual([all, 8]);
  // Days stand as their matches do.
  const [first, second, last] = [rows()[0]!, rows()[1]!, rows().at(-1)!];
  // The match of another day is put between the two that share one. Choosing the first day has to
  // keep both of these and leave out the one in between, so the result must not depend on
  // neighbours.
  AppointFightModel.ins().setHall(Hall.VIDEOS, [first, last, second]);
  await choose('barKind', 0);
  await choose('barDay', 1);
  expect([rows().includes(first), rows().includes(second), rows().length]).toEqual([true, true, 2]);
});

test.each([['past matches', 2, 'list'], ['the own row of the ranking', 3, 'own']])('%s, left open, follow the hall at 20:00', async (_, page, part) => {
  const game = await appoint(0), tap = async (index: number) => {
    game.row('tabs', index).tap();
    await game.settle();
  };
  await tap(1);
  // The player accepts an invitation first, so that he has a match of his own that evening and his
  // row in the rankings has something new to show.
  AppointFightCtrl.ins().dealWithInvite(AppointFightModel.ins().todayRecord[0]!.index_id, 1);
  await tap(page);
  const before = game.text(part);
  await game.order('phase appoint hall');
  await game.pass(MINUTE);
  const left = game.text(part);
  await tap(0);
  await tap(page);
  // The text must have changed while the page stayed open, and must equal what the page shows
  // after it was left and entered again. The second part catches an update that came only halfway.
  expect([left === before, left]).toEqual([false, game.text(part)]);
});

// The first case has no likes at all, where a plain division would be 0 / 0. The second shows that
// shares are rounded down: 66.67 becomes 66, and the two add up to 99. The third guards the order
// of the sum: 29 / 50 * 100 gives 57.99999999999999 in floating point and would be cut to 57,
// while 29 * 100 / 50 is exactly 58.
test.each([[0, 0, '50%', '50%'], [1, 2, '33%', '66%'], [29, 21, '58%', '42%']])('%i likes against %i are %s and %s', async (left, right, one, other) => {
  await play();
  const bar = new SupportRateCom();
  bar.data = { left, right };
  expect([bar.ui.labLeft.text, bar.ui.labRight.text]).toEqual([`支持率：${one}`, `支持率：${other}`]);
});

test('the names and words of rivals are read as they stand, in lists and in passing', async () => {
  const game = await appoint(1), words = '|C=0xff0000&T=云|', { player } = game.world;
  // The spread copies the record but not what it holds: role_info is still the object in the
  // model's list, so the names assigned below change there too. The record counts as news because
  // it is pushed as message 2791.
  const record_info = { ...AppointFightModel.ins().todayRecord[0]!, set_state: Invited.AGREED };
  Object.assign(record_info.role_info, { name: words, platform_msg: words });
  player.push(2791, { record_info });
  await game.settle();
  const row = game.row('list', 0);
  expect([row.text('labName'), row.text('labWords')]).toEqual([`[云海]${words}`, `约战宣言：${words}`]);
  // What the player is told is markup itself. It is run through TextFlow here, and the texts
  // joined must give the name back letter by letter; a name taken for markup would lose its signs.
  expect(TextFlow(game.told[0]!).map(({ text }) => text).join('')).toBe(`${words}接受了您的约战`);
});

test('what the player keeps is there after a reload', async () => {
  const game = await appoint(0), { state } = game.world;
  game.row('list', 1).tap('btnCollect');
  await game.settle();
  // Just state.appoint is carried over into the second game, so the kept match must come from
  // there and not from anything the first game remembered.
  const again = await play({ ...strong(), appoint: state.appoint } as never);
  await again.open('AppointFightCollectView');
  expect([again.part('list').rows.length, again.part('list').rows.items[0].index_id]).toEqual([1, state.appoint.kept[0]]);
});

test('a lot brings one of its prizes, and the last one takes the red point', async () => {
  const game = await appoint(0, { appoint: { lots: 1 } }), { state } = game.world;
  expect([state.redTips.includes(41603), game.redDot('btn2')]).toEqual([true, true]);
  game.tap('btn2');
  await game.settle();
  game.tap('btnDraw');
  await game.settle();
  expect([game.front, state.appoint.lots, state.redTips.includes(41603)]).toEqual(['RewardView', 0, false]);
});

test('a match that is fought while the hall is open brings its lot there', async () => {
  const game = await appoint(0), { state, player, world } = game.world;
  // The lot appears in the world after the hall was opened, and nothing is tapped before the red
  // point is expected. The draw afterwards proves that the panel knows of the lot as well.
  world.change(() => {
    state.appoint.lots = 1;
    look(player);
  });
  await game.settle();
  expect(game.redDot('btn2')).toBe(true);
  game.tap('btn2');
  await game.settle();
  game.tap('btnDraw');
  await game.settle();
  expect([game.front, state.appoint.lots]).toEqual(['RewardView', 0]);
});

test('an invitation that has lapsed goes from the list with the first answer to it', async () => {
  const game = await appoint(1), { state } = game.world;
  // The invitation is taken from the world alone, so the window still lists two. Answering the
  // first brings the message and removes its row; answering the second, which still exists,
  // removes it without one. That is why told holds exactly one entry.
  state.appoint.invitations.shift();
  game.row('list', 0).tap('btnRefuse');
  await game.settle();
  const left = game.part('list').rows.length;
  game.row('list', 0).tap('btnRefuse');
  await game.settle();
  expect([left, game.part('list').rows.length, game.told]).toEqual([1, 0, ['该约战已失效']]);
});

test('who has sent all invitations of a day can send others on the next one, in the same window', async () => {
  const game = await appoint(1), { state, world } = game.world;
  // The world is changed behind the game's back, so main info has to be asked for by hand before
  // the count of 5 is known. On the next day nothing is asked for here: the open window must do
  // that itself.
  state.appoint.sent = 5;
  AppointFightCtrl.ins().getMainInfo();
  await game.settle();
  const before = AppointFightModel.ins().todayFightCnt;
  world.turnOn(86_400);
  await game.pass(61_000);
  expect([before, AppointFightModel.ins().todayFightCnt]).toEqual([5, 0]);
});

test('guests who wait for an answer leave room for three own invitations; a refused skip box jumps back', async () => {
  const game = await appoint(1), { state, player } = game.world;
  // The world will refuse message 2823, so the box has to go back to unchecked although the tap
  // had set it.
  player.visit!.troubles.set(2823, 'no');
  game.tap('boxSkip');
  await game.settle();
  expect(game.part<CheckBox>('boxSkip').selected).toBe(false);
  await openSend(game);
  game.tap('boxSkip');
  await game.settle();
  // The places are gathered before the first invitation is sent. An invited person is changed
  // where he stands in peopleList, so the places found here stay right during the loop.
  const free = AppointFightModel.ins().peopleList.flatMap(({ battle_cnt }, i) => (battle_cnt ? [] : [i]));
  for (const i of free.slice(0, 3)) {
    game.row('list', i).tap('btnSend');
    await game.settle();
  }
  // Three sent use up the three invitations of strong(), and the emptied entry leaves the bag,
  // hence a length of 0.
  expect([state.appoint.sent, state.bag.items.length]).toEqual([3, 0]);
});

test('everything there lets the player come back', async () => {
  const game = await play(strong() as never);
  // btnWatch lies inside the hall's matches; finding it shows that the walk got that far and
  // didn't end at the first window.
  expect(await tapAll(game, 'AppointFightMainView')).toContain('btnWatch');
});
