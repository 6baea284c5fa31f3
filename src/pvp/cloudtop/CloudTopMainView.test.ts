/*
 * Plays the ladder from the outside, through the windows and a simulated world that answers them.
 * A test starts a game with clouds, finds a player with climber, taps, lets the game settle, and
 * then compares the front window, its texts, the messages sent and the state of the world. Tests
 * change that state directly to set up what would take long to reach. A changed state shows only
 * after the ladder has been asked for again, which is why some tests close and reopen the window.
 */
import { expect, test } from 'vitest';
import { strongest } from '../../../sandbox/people/people';
import { type Game, play } from '../../../tests/kit/play';
import { passFrame, until } from '../../../tests/kit/start';
import { tapAll } from '../../../tests/kit/tapAll';
import { type List, time } from '../../engine';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { TipsHelper } from '../../ui/dialog/TipsHelper';
import { CloudTopFightRecordItem } from './CloudTopFightRecordItem';
import type { CloudListItem } from './CloudListItem';
import type { CloudTopPlayerItem } from './CloudTopPlayerItem';
import type { Step } from './steps';

/**
 * The name carries colour markup, so the tests also cover names that are not plain text.
 */
const NAME = '|C=0xff0000&T=云|';
/**
 * The last of the 400 strongest, put on the upper places where a test needs a sure win.
 */
const WEAK = strongest(400).at(-1)!.uid;

/** Whoever stands above the player is easily beaten. */
const ALL_WEAK = Object.fromEntries(Array.from({ length: 20 }, (_, i) => [i + 1, WEAK]));

/**
 * The 850 cups belong to tier 9, which may climb. The 1000 in RealYuanBao let the test of buying
 * check what is left.
 */
const state = {
  role: { numbers: { Uid: 7, Grade: 80, RealYuanBao: 1000 }, texts: { Name: NAME } },
  heroes: { list: Array.from({ length: 6 }, (_, i) => ({ Id: i + 1, HeroNo: 1001 + i, Grade: 150, Rare: 9 })) },
  league: { cups: 850, best: 850, seen: 850, shown: 9, fought: 4, taken: [1, 2, 3, 4, 5, 6, 7, 8, 9] },
};

/**
 * Opens the ladder at the given place and waits a second for the entrance; moved says who stands
 * on which place instead of the usual one.
 */
async function clouds(rank: number, moved: object = {}): Promise<Game> {
  const game = await play({ ...state, cloudLadder: { rank, moved } } as never);
  await game.open('CloudTopMainView');
  await game.pass(1000);
  return game;
}

/**
 * Looked up anew on each call, since the window in front, and with it the list, changes during a
 * test.
 */
const list = (game: Game) => game.part<List<Step>>('list');

/** Whoever stands there, brought to be seen. */
function climber(game: Game, place: number): CloudTopPlayerItem {
  const at = list(game).rows.items.findIndex(({ plarers }) => plarers.some(({ rank }) => rank === place));
  // The row is scrolled to first, because the next line needs the row itself and not only its
  // data.
  list(game).scrollY = list(game).placeOf(at);
  const { player1, player2 } = (list(game).rowAt(at) as unknown as CloudListItem).ui;
  return player1.data.rank === place ? player1 : player2;
}

// The first opening starts at the bottom of the scroll range, 0, with the arrow shown; the second
// has no arrow and has scrolled to place 70.
test('the entrance goes on without its picture, and comes once; later the ladder opens at the own place', async () => {
  const game = await clouds(70), seen = [list(game).scrollY, game.shows('imgDoor'), game.shows('grpArrow')];
  Vclose('CloudTopMainView');
  await game.open('CloudTopMainView');
  expect([seen, game.shows('grpArrow')]).toEqual([[0, false, true], false]);
  expect(list(game).scrollY).toBeGreaterThan(0);
  expect(climber(game, 70).ui.labName.text).toContain(NAME);
});

test('beating somebody higher shows the battle, the result and then the change of place', async () => {
  const game = await clouds(21, ALL_WEAK), fronts: string[] = [];
  // Listening starts once the ladder is open, so the list holds just the windows that follow the
  // challenge. It proves that the change of place is told once, not again on the way back.
  Vmgr.on('open', ({ data }: { data: { name: string } }) => void fronts.push(data.name));
  climber(game, 12).ui.btnChallenge.raise('tap');
  await game.settle();
  expect(game.front).toBe('CloudTopArrayView');
  game.tap('fight');
  await until(() => game.front === 'CloudFightView');
  await until(() => game.front === 'CloudTopFightResultView');
  await game.settle();
  // The winner takes the place of the beaten: from 21 to 12 is a rise of 9, and one of the five
  // challenges is gone.
  expect([game.text('labOld'), game.text('labNew')]).toEqual(['21', '12']);
  game.tap('lookBtn');
  await game.settle();
  expect([game.front, game.text('labRank'), game.text('labChange')]).toEqual(['CloudTopRankChangeView', '12', '+9']);
  game.tap('btnSure');
  await game.settle();
  expect([game.front, fronts.filter((name) => name === 'CloudTopRankChangeView').length, game.text('labCount')]).toEqual(['CloudTopMainView', 1, '挑战次数:4']);
});

// Place 14 is lower than 5, so the window asks before anything is sent.
test('who challenges somebody lower is asked first, and can silence that for the day', async () => {
  const game = await clouds(5);
  const challenge = async () => {
    climber(game, 14).ui.btnChallenge.raise('tap');
    await game.settle();
    return game.front;
  };
  const asked = await challenge();
  Vclose('ConfirmCheckWin');
  TipsHelper.setDaySetting(18, 1, 0);
  // The entries are evaluated in order: the first count is taken before the second challenge, the
  // last one after it. So the 0 and the single message both hold.
  expect([asked, game.sent(2746).length, await challenge(), game.sent(2746)]).toEqual(['ConfirmCheckWin', 0, 'CloudTopArrayView', [{ rank: 14 }]]);
});

// The first three places open from place 20 on, not from 21, and not to a player without a place.
// Below tier 9 even place 10 stays closed.
test.each([
  [0, 9, [1, 2, 3], false], [21, 9, [1, 2, 3], false], [20, 9, [1, 2, 3], true], [20, 8, [10], false],
])('from place %i with tier %i: may places %j be challenged?', async (rank, tier, places, may) => {
  // The cups lie in the middle of a tier: tier 9 gives 850, tier 8 gives 750.
  const cups = 100 * tier - 50, league = { ...state.league, cups, best: cups, seen: cups };
  const game = await play({ ...state, league, cloudLadder: { rank, moved: {} } } as never);
  await game.open('CloudTopMainView');
  await game.pass(1000);
  expect(places.map((place) => climber(game, place).ui.btnChallenge.visible)).toEqual(places.map(() => may));
  // The tier is named only to those who are too low. Others can be asked for only without a place
  // or below 21; at 21 itself the button is hidden.
  expect([game.shows('labTier'), game.shows('btnRefresh')]).toEqual([tier < 9, !rank || rank > 21]);
});

// Two taps on addOne raise the amount from one to three. They cost 70 together, which leaves 930
// of 1000, and the five challenges of the day become eight.
test('challenges get dearer until none are sold any more, also where the next day sells less', async () => {
  const game = await clouds(70), { state: own } = game.world;
  game.tap('btnBuy');
  await game.settle();
  game.tap('addOne');
  game.tap('addOne');
  const price = game.text('lblCost2');
  game.tap('btnBuy');
  await game.settle();
  expect([price, own.cloudTop.bought, own.role.numbers['RealYuanBao'], game.text('labCount')]).toEqual(['70', 3, 930, '挑战次数:8']);
  // With six already bought nothing is left to sell, so the button gives a message and no window
  // opens.
  own.cloudTop.bought = 6;
  Vclose('CloudTopMainView');
  await game.open('CloudTopMainView');
  game.tap('btnBuy');
  await game.settle();
  expect([game.front, game.told.at(-1)]).toEqual(['CloudTopMainView', '无购买次数']);
});

// The third tab opens the shop as a window of its own. Once that closes, the mark must be back on
// the second tab, index 1, whose page is still shown.
test('the shop closes, and the tab stands where it was', async () => {
  const game = await clouds(70), tabs = () => game.part<List>('tabs').selectedIndex;
  game.row('tabs', 1).tap();
  await game.settle();
  game.row('tabs', 2).tap();
  await game.settle();
  const front = game.front;
  Vclose('CloudTopShopView');
  await game.settle();
  expect([front, game.front, tabs()]).toEqual(['CloudTopShopView', 'CloudTopMainView', 1]);
});

// Two frames after the tap the line is cut, then it comes back. One challenge used, one record and
// place 12 show that the battle was neither lost nor fought twice.
test('the line drops behind a challenge: it costs one, and is fought once', async () => {
  const game = await clouds(21, ALL_WEAK), { cloudTop: own } = game.world.state;
  climber(game, 12).ui.btnChallenge.raise('tap');
  await game.settle();
  game.tap('fight');
  for (let i = 0; i < 2; i++) await passFrame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  // Small frames let the reconnection run step by step before the long wait.
  for (let i = 0; i < 300; i++) await passFrame(16);
  await game.pass(20_000);
  expect([own.used, own.records.length, game.world.state.cloudLadder.rank]).toEqual([1, 1, 12]);
});

// Each place has its row, up to LAST_PLACE, and the own one is shown apart below.
test('the list has a row for each of 512 places, and the own one', async () => {
  const game = await clouds(70);
  game.tap('btnRank');
  await game.settle();
  expect([game.front, list(game).rows.length, game.text('grpOwn')]).toEqual(['CloudTopRankView', 512, expect.stringContaining('70')]);
});

test('others try to take his place while he is away; he is told, and finds them in his records', async () => {
  const game = await clouds(70), { world, state: own } = game.world;
  // The key begins with the fight type, CLOUD_FIGHT. An empty line-up leaves the place undefended,
  // so that he surely falls.
  own.lineups['155_2'] = { owarlist: [], assist_id: 0 };
  Vclose('CloudTopMainView');
  world.turnOn(12 * 3600);
  await game.open('CloudTopMainView');
  const { rank } = own.cloudLadder;
  // The change is negative here: a fall from 70 to 75 would read -5.
  expect([game.front, game.text('labRank'), game.text('labChange')]).toEqual(['CloudTopRankChangeView', `${rank}`, `${70 - rank}`]);
  expect(rank).toBeGreaterThan(70);
  game.tap('btnLook');
  await game.settle();
  expect([game.front, list(game).rows.length]).toEqual(['CloudTopRecordView', 3]);
});

// 01:07:30 UTC must read 9:7:30, eight hours later, although the device is set to another zone.
// Months count from 0 in Date.UTC, so 2 is March, and the parts are not padded with zeros.
test('a record tells the time of the game, also abroad', async () => {
  await play();
  time.setZone(300);
  const side = { uid: 1, name: '甲', servername: '', server_id: 1, photo: '1001', grade: 1, headframe: 1 }, row = new CloudTopFightRecordItem();
  const battle = { fid: '1', status: 1, isDef: false, l_rank: 5, l_orank: 9, left: side, right: side };
  row.data = { ...battle, time: Date.UTC(2024, 2, 5, 1, 7, 30) / 1000 };
  // The zone is put back before the expectation, so a failure does not carry it into other tests.
  time.setZone(null);
  expect(row.ui.lblTime.text).toBe('2024-3-5\n9:7:30');
});

test('whoever stands elsewhere by now is shown there as soon as a challenge is refused', async () => {
  const game = await clouds(70), { cloudTop: own } = game.world.state, asked = game.sent(2745).length;
  // The world now shows other places than the open list does. A player from the old list who is
  // not among them can no longer be challenged.
  own.shown = [1, 2, 3, 68, 69, 70, 71];
  const gone = list(game).rows.items.flatMap(({ plarers }) => plarers).find(({ rank }) => !own.shown.includes(rank))!.rank;
  climber(game, gone).ui.btnChallenge.raise('tap');
  await game.settle();
  expect([game.front, game.sent(2745).length - asked]).toEqual(['CloudTopMainView', 1]);
  // Sorted by number, because the rows run in the order of the ladder and not in that of shown.
  expect(list(game).rows.items.flatMap(({ plarers }) => plarers).map(({ rank }) => rank).toSorted((a, b) => a - b)).toEqual(own.shown);
});

test('a challenge that is refused gives the line-up back at once, and costs nothing', async () => {
  const game = await clouds(21, ALL_WEAK);
  climber(game, 12).ui.btnChallenge.raise('tap');
  await game.settle();
  // Only the battle message 2753 is refused; the preview has already been answered, so the line-up
  // is open.
  game.world.player.visit!.troubles.set(2753, 'no');
  game.tap('fight');
  await game.pass(1500);
  expect([game.front, game.world.state.cloudTop.used]).toEqual(['CloudTopArrayView', 0]);
});

// The phase changes while the line-up is open. It must close by itself and leave the ladder in
// front.
test('with the season ends the choice of heroes for a challenge', async () => {
  const game = await clouds(21, ALL_WEAK);
  climber(game, 12).ui.btnChallenge.raise('tap');
  await game.settle();
  await game.order('phase platforms rest');
  expect(game.front).toBe('CloudTopMainView');
});

test('who leaves behind a challenge fights anew when he comes back to the same place', async () => {
  const game = await clouds(5), { cloudTop: own } = game.world.state;
  // A result for place 4 is already kept from before. The new challenge to the same place must
  // still cost one and add a record, instead of being answered with the old result.
  own.last = { rank: 4, result: { fid: 'old', result: 0, rank_bone: 0, o_rank: 5, n_rank: 5 } };
  climber(game, 4).ui.btnChallenge.raise('tap');
  await game.settle();
  game.tap('fight');
  await until(() => game.front === 'CloudFightView');
  expect([own.used, own.records.length]).toEqual([1, 1]);
});

// All five challenges are used, then the world moves on by a day. The window stays open, and a
// little over a minute passes for it to notice.
test('a new day brings new challenges to an open ladder', async () => {
  const game = await clouds(70), { state, world } = game.world;
  state.cloudTop.used = 5;
  Vclose('CloudTopMainView');
  await game.open('CloudTopMainView');
  const before = game.text('labCount');
  world.turnOn(86_400);
  await game.pass(61_000);
  // The place may have changed overnight, which brings a window to the front; it goes before the
  // count is read.
  if (game.front === 'CloudTopRankChangeView') Vclose('CloudTopRankChangeView');
  expect([before, game.text('labCount')]).toEqual(['挑战次数:0', '挑战次数:5']);
});

// Taps whatever can be tapped, and checks that the button of the ranking was among it.
test('everything on the ladder lets the player come back', async () => {
  const game = await clouds(70);
  expect(await tapAll(game, 'CloudTopMainView')).toContain('btnRank');
});
