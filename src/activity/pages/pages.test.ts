/*
 * Plays the event tabs in a sandboxed game: a test starts a game with a chosen state, opens a tab
 * by its kind, taps rows and then compares what is shown, what was sent and what the world holds.
 * The helpers look up the view anew at each call, so they follow the tab that is open now. Replies
 * arrive only after settling, so checks on a result come after `settle`.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../sandbox/shop/orders';
import { takeReady } from '../../../sandbox/welfare/tasks';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { GuildAdvModel } from '../../guild/adventure/GuildAdvModel';
import { RealmCtrl } from '../../pve/realm/RealmCtrl';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import type { ThemeActivityView } from '../theme/ThemeActivityView';
import { BackHelper } from './BackHelper';
import { ChiefNotesModel } from './ChiefNotesModel';

const view = () => Vmgr.getView('ThemeActivityView') as ThemeActivityView;
/**
 * The index is the present place in the list. Many lists sort what is taken to the end, so after a
 * take the same index may mean another row.
 */
const row = (index: number) => new Seen(view()).row('list', index);
/**
 * Reads the texts from the data behind the list, in its present order.
 */
const texts = () => view().getCurPanel()!.part<any>('list').rows.items.map(({ text }: { text: string }) => text);
/**
 * Maps item number to amount. With two entries of the same number the later one wins; the amounts
 * aren't added.
 */
const bag = (game: Game) => Object.fromEntries(game.world.state.bag.items.map(({ ItemNo, Amount }) => [ItemNo, Amount]));
/**
 * Builds a bag with ids counted from 1: `held([10053, 2])` gives one entry with Id 1 and a
 * `lastId` of 1.
 */
const held = (...items: [no: number, count: number][]) =>
  ({ items: items.map(([ItemNo, Amount], i) => ({ Id: i + 1, ItemNo, Amount })), lastId: items.length });

/**
 * The spread is shallow: a `role` in `state` replaces the default one whole, so a test that passes
 * its own must name the Grade again.
 */
async function page(kind: number, state: object = {}): Promise<Game> {
  const game = await play({ role: { numbers: { Grade: 50, RealYuanBao: 5000 } }, ...state });
  await game.open('ThemeActivityView', kind, 1);
  return game;
}

/**
 * The charge happens on the world's side, inside `change`, and reaches the client's view through
 * settling.
 */
async function pay(game: Game, id: number) {
  game.world.world.change(() => void charge(game.world.player, id));
  await settle(game);
}

/** Also closes what was won. */
async function settle(game: Game) {
  // Settles twice: first so that reward windows can open, then so that closing them is done before
  // the next check.
  await game.settle();
  for (const name of ['RewardView', 'VipUpgradePanel'] as const) Vclose(name);
  await game.settle();
}

test('what is spent with the tab open counts, and can be taken once', async () => {
  const game = await page(103);
  expect(row(0).text('labCount')).toBe('0/200');
  await game.open('ThemeActivityView', 111, 1);
  row(3).tap('btnBuy');
  await settle(game);
  await game.open('ThemeActivityView', 103, 1);
  expect(row(0).text('labCount')).toBe('200/200');
  row(0).tap('btnTake');
  // The second tap comes before any reply, and still only one request may go out.
  row(0).tap('btnTake');
  await settle(game);
  // 480 was spent. The first goal showed it capped as 200/200; once that is taken, the next goal
  // leads with 480/600.
  expect([game.sent(805).length, row(0).text('labCount'), bag(game)[10019]]).toEqual([1, '480/600', 1]);
});

test('each day on which the player comes can be signed once', async () => {
  const game = await page(104);
  row(0).tap('btnTake');
  await settle(game);
  expect(texts().at(-1)).toBe('登录第1天');
  // The signed day has sunk to the end, so this tap meets a day that can't be signed yet and must
  // send nothing: the count of requests stays at 1.
  row(0).tap('btnTake');
  expect(game.sent(808)).toHaveLength(1);
  await game.order('event day 6');
  await game.pass(2000);
  expect(row(0).part('btnTake').enabled).toBe(true);
  expect(texts()[0]).toBe('登录第2天');
});

/**
 * A task state with high counts and nothing taken yet. It is a function so that each game gets its
 * own object to change.
 */
const ready = () => ({ no: -1, done: { win: 99, hook: 9, draw: 9, train: 99, gather: 9 }, taken: [], told: [], chests: [] });

test.each([[1, 10151], [2, 193055], [2, 193056]])('what event %i adds to daily tasks comes into a full bag too, and keeps nobody from them: %i', async (event, added) => {
  const full = [100005, 10019, 110021, 120011].map((no): [number, number] => [no, 1]);
  // Fills the bag up to 500 entries with huge stacks, so the added item finds neither a free place
  // nor a stack of its own.
  while (full.length < 500) full.push([10001, 999_999_999]);
  const game = await play({ role: { numbers: { Grade: 50 } }, tasks: { 1: ready() }, bag: held(...full) });
  // Only the cases for event 2 have to move on from the first event.
  if (event > 1) await game.order('event next');
  game.world.world.change(() => void takeReady(game.world.player, 1));
  expect(game.held(added)).toBeGreaterThan(0);
});

test('each daily task brings a word, and a saying is exchanged; who lacks one learns where it comes from', async () => {
  const game = await page(113, { tasks: { 1: ready() } });
  const before = bag(game);
  game.world.world.change(() => void takeReady(game.world.player, 1));
  await settle(game);
  const words = [10151, 10152, 10153, 10154], count = game.world.state.tasks[1]!.taken.length;
  // No word is held at the start, and afterwards the four kinds together must equal the number of
  // tasks taken. A kind that never came would make the sum NaN and fail the test.
  expect([before[10151], words.reduce((sum, no) => sum + bag(game)[no]!, 0)]).toEqual([undefined, count]);
  expect(count).toBeGreaterThan(4);
  // One saying takes one of each word, so 9 tasks allow 2. That many exchanges work only if the
  // words come evenly. Item 10019 is counted from here, as the tasks may have brought some
  // already.
  const sayings = Math.floor(count / 4), keys = bag(game)[10019] ?? 0;
  for (let i = 0; i < sayings; i++) {
    row(0).tap('btnTake');
    await settle(game);
  }
  expect([bag(game)[10019], row(0).text('labCount')]).toEqual([keys + sayings, `还可兑换${7 - sayings}次`]);
  // One tap more than the words allow: it must open the window with the ways to get the item and
  // send no further request.
  row(0).tap('btnTake');
  await game.settle();
  expect([game.front, game.sent(971).length]).toEqual(['ItemGetWayView', sayings]);
});

test('rare things are taken for coins and others', async () => {
  const game = await page(109, { role: { numbers: { Grade: 50, CapsuleCash: 100 } }, bag: held([10053, 2]) });
  row(0).tap('btnTake');
  await settle(game);
  // `toEqual` on the whole bag also proves that both of item 10053 are gone.
  expect([bag(game), game.world.state.role.numbers.CapsuleCash, row(0).shows('imgTaken')]).toEqual([{ 200402: 1 }, 0, true]);
});

test('packs and rebates: what is paid brings both, and what is sold out takes no tap', async () => {
  const game = await page(140);
  await pay(game, 3176);
  await pay(game, 3177);
  // Pack 3176 can be bought once; a second charge has to throw.
  expect(() => charge(game.world.player, 3176)).toThrow();
  expect([texts(), row(2).shows('btnBuy')]).toEqual([['远航行囊', '凯旋行囊', '启程行囊'], false]);
  await game.open('ThemeActivityView', 124, 1);
  expect(row(0).text('labCount')).toBe('300/300');
  const before = game.world.state.role.numbers.RealYuanBao!;
  row(0).tap('btnTake');
  await settle(game);
  // After the take the next goal leads, and shows the uncapped total of 360 that the first one
  // displayed as 300/300.
  expect([game.world.state.role.numbers.RealYuanBao! - before, row(0).text('labCount')]).toEqual([30, '360/1000']);
});

test('an invest that is bought on the third day brings the days before as well', async () => {
  const game = await page(145);
  // Before buying, row 0 is the offer and row 1 the first day, which can't be taken yet.
  expect(row(1).part('btnTake').enabled).toBe(false);
  await pay(game, 3175);
  // The offer is gone now, so rows 0, 2 and 3 are days 1, 3 and 4. Days up to the third are open,
  // the fourth isn't.
  expect([texts()[0], [0, 2, 3].map((i) => row(i).part('btnTake').enabled)]).toEqual(['活动第1天', [true, true, false]]);
  row(0).tap('btnTake');
  await settle(game);
  expect([game.sent(1580).length, texts().at(-1)]).toEqual([1, '活动第1天']);
});

test('three things from one shelf cost less; the choice is remembered, and what was bought is told', async () => {
  const game = await page(157), panel = () => new Seen(view().getCurPanel()!);
  for (const i of [0, 1]) row(i).tap();
  expect([panel().text('labRule'), panel().text('labTotal')]).toEqual(['再选1件可享8折', '200']);
  // Leaves the tab and comes back, to see that the two chosen things are still chosen.
  await game.open('ThemeActivityView', 103, 1);
  await game.open('ThemeActivityView', 157, 1);
  row(2).tap();
  // 208 is 80% of 260: the first two cost 200 together and the third adds 60, with the discount on
  // all three.
  expect(panel().text('labTotal')).toBe('208');
  panel().tap('btnBuy');
  panel().tap('btnBuy');
  await settle(game);
  expect([game.sent(1787).length, game.world.state.role.numbers.RealYuanBao]).toEqual([1, 5000 - 208]);
  panel().tap('btnLog');
  await game.settle();
  expect([game.front, game.row('list', 0).text('labCount')]).toEqual(['FullDiscountLogView', '花费208钻石']);
});

test('what the player does fills the notebook', async () => {
  const game = await page(128), model = ChiefNotesModel.ins();
  model.postUpdateExp({ curExp: 60 });
  await game.settle();
  // 60 points against a need of 50 read as 50/50, since the progress is capped.
  expect([row(0).text('labCount'), row(0).part('btnTake').enabled]).toEqual(['50/50', true]);
  const [first] = model.chiefNoteData!.gradeList!;
  // A grade that isn't in the list must mark none of the entries as taken.
  model.postTakeGrade({ gardeInfo: { ...first!, grade: 99, taked: 1 } });
  expect(model.chiefNoteData!.gradeList!.some(({ taked }) => taked)).toBe(false);
  model.postTakeGrade({ gardeInfo: { ...first!, taked: 1 } });
  await game.settle();
  expect(texts()[0]).toBe('手记第2页');
});

test('on double days the maze, the dungeon, the realm and the temple bring twice as much, and say so', async () => {
  const game = await play({ role: { numbers: { Grade: 50 } }, realm: { won: { 1: 1 } } }), back = BackHelper.ins();
  const gold = async () => {
    const before = game.world.state.role.numbers.Cash!;
    // Clears the used counts before each sweep, so that the ordinary and the doubled one start
    // alike.
    game.world.player.state.realm.used = {};
    RealmCtrl.ins().oneKeySweep(1, 1);
    await settle(game);
    return game.world.state.role.numbers.Cash! - before;
  };
  const once = await gold();
  await game.order('phase double runs');
  expect([back.state, back.getDoubleFunId()]).toEqual([1, [1031, 1108, 1038, 1042, 1043, 1044, 1230]]);
  expect(await gold()).toBe(2 * once);
  const marked = [{}, {}] as any[];
  // `slice` copies the array but not the objects in it, so the tags land on those in `marked`.
  // 1230 is among the doubled ids above, 1003 isn't.
  back.setRewDoubleTag(marked.slice(0, 1), 1230);
  back.setRewDoubleTag(marked.slice(1), 1003);
  expect(marked.map(({ rightCorner }) => !!rightCorner)).toEqual([true, false]);
});

test.each([
  [1, ['AirShipView', 'AirShipView']], [19, ['ConfirmWin', 'AirShipView']],
])('who comes in on a double day at level %i is told of it once, if he can go there', async (Grade, expected) => {
  const game = await play({ role: { numbers: { Grade } } }), told = [];
  await game.order('phase double runs');
  // Asks twice: at level 19 the first call brings the notice and the second leaves the main view
  // in front; at level 1 neither brings it.
  for (let i = 0; i < 2; i++) {
    BackHelper.ins().checkOpenBack();
    await game.settle();
    told.push(game.front);
    Vclose('ConfirmWin');
    await game.settle();
  }
  expect(told).toEqual(expected);
});

test("the guild's adventure has a tab that leads there, for members and while it goes on", async () => {
  const game = await page(120), go = async (ClubId: number, end_time: number) => {
    // Empties the told messages, so that each call returns only its own.
    game.told.length = 0;
    RoleModel.ins().setAttrValue(RoleAttr.ClubId, ClubId);
    GuildAdvModel.ins().seasonCame({ end_time });
    new Seen(view()).tap('btnGo');
    await game.settle();
    return [game.told, game.front];
  };
  // An end time of 0 means that no adventure is running in either case; only the ClubId decides
  // which message comes.
  expect(await go(0, 0)).toEqual([['加入帮派后才能前往'], 'ThemeActivityView']);
  expect(await go(7, 0)).toEqual([['孤岛尚在迷雾中，请稍后再来'], 'ThemeActivityView']);
});

test.each([
  ['event end', 'AirShipView'], ['event next', 'ThemeActivityView'],
])('the dreamland is a tab of the event: its questions name it, and with the event it is over (%s)', async (order, after) => {
  const game = await page(107);
  expect([game.text('listBoss'), game.redDot('btnGo')]).toEqual([expect.stringContaining('梦里吞云鲸'), true]);
  game.tap('btnGo');
  await game.settle();
  expect([game.front, game.sent(3231)]).toMatchObject(['DreamLandBossView', [{ themeact_no: 1, tab_no: 1071 }]]);
  // Both orders must close the boss view. The end of the event leads out of it altogether, while
  // the next event leaves the event view in front.
  await game.order(order);
  expect(game.front).toBe(after);
});
