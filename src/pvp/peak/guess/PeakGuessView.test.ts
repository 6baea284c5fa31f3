/*
 * Drives the guessing tab and its windows in a played game with a movable clock. The usual path is
 * to go to a moment of the season with `look`, act by taps or by messages put straight into
 * `PeakModel`, and compare what is shown, sent and stored. `look` also fills `sides`, the two gift
 * animations on which `give` and `shown` rely, so it has to run before them. A new game is made
 * before each test, so stakes and gifts of one test do not reach the next.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { seasonOf } from '../../../../sandbox/pvp/peak/times';
import { type Game, play } from '../../../../tests/kit/play';
import { Seen } from '../../../../tests/kit/Seen';
import { until } from '../../../../tests/kit/start';
import { tapAll } from '../../../../tests/kit/tapAll';
import type { Picture } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { DAY } from '../../../framework/util/seconds';
import { viewHooks } from '../../../framework/view/viewHooks';
import { Vclose } from '../../../framework/view/ViewMgr';
import { RoleCtrl } from '../../../main/self/RoleCtrl';
import { PeakCtrl, Setting } from '../PeakCtrl';
import { PeakModel } from '../PeakModel';
import type { PeakGiftEffComponent } from './PeakGiftEffComponent';

const GUESSES = 3;
const FLOWERS = 23002001;
const FIREWORK = 23002003;
const CHIME = 2;
const LANTERN = 3;
const NOON = DAY / 2;
let game: Game;
let sides: PeakGiftEffComponent[];

/** The clock goes on to that moment of a season. */
function goTo(day: number, second: number) {
  // Days count from 1, so day 1 adds nothing to the start of the season. The clock is never turned
  // back: a moment that has passed is taken seven days later. From day 6, a call for the same hour
  // of day 1 lies five days back and therefore moves the clock two days on.
  const { world } = game.world, at = seasonOf(world).stime + (day - 1) * DAY + second;
  world.turnOn(at - world.now + (at < world.now ? 7 * DAY : 0));
}

/** The tab at that moment. */
async function look(day: number, second: number) {
  goTo(day, second);
  await game.open('PeakMainView', GUESSES);
  // The gift part is missing while the guesses are closed; `sides` then keeps its former value.
  if (game.shows('gift')) ({ sides } = game.part<any>('gift'));
}

const stakeOnRight = async (coins: number) => {
  // The window is opened directly with known figures, not through the button of a side, so the
  // rate and the limit do not depend on the match.
  const { ui } = await game.open('ChampionBetView', 6, {
    side: 2, rate: 2, roleUid: '1', roleName: '甲', serName: '', coinNum: 2000, maxNum: 200,
  });
  ui.input.ui.input.text = `${coins}`;
  ui.input.ui.input.raise('change');
  game.tap('btnConfirm');
  await game.settle();
};

// `void` drops the value of the assignment. Vitest would take a function returned from this hook
// for a cleanup.
beforeEach(async () => void (game = await play({}, { account: 'rich' })));

test('guesses open at their hour by themselves; until then the player is told when', async () => {
  await look(1, NOON - 5);
  expect([game.text('lbl1'), game.shows('gpOpening'), game.shows('head')]).toEqual(['本届竞猜尚未开始', false, false]);
  // Seven seconds lead from five before noon to two after it. The tab is not opened again, so it
  // has to notice the hour by itself.
  await game.pass(7000);
  expect([game.shows('closing'), game.shows('gpOpening'), game.shows('head')]).toEqual([false, true, true]);
});

test('a stake closes both sides; after the match the window says what it has brought, and the record lists it', async () => {
  await look(6, NOON + 70);
  new Seen(game.part('guess')).tap('lBtn');
  await game.settle();
  expect(game.front).toBe('ChampionBetView');
  // The tap has only to prove that the button opens the window; `stakeOnRight` then opens it anew
  // with its own figures.
  Vclose('ChampionBetView');
  await stakeOnRight(50);
  expect([game.sent(2742), game.text('lblNum')]).toEqual([[{ vote: 2, bet: 50 }], '1950']);
  expect([game.part('lBtn').touchable, game.part('rBtn').touchable]).toEqual([false, false]);
  // This is five seconds short of half past twelve, and the ten seconds that follow carry the game
  // over the end of the match.
  goTo(6, NOON + 1795);
  await game.pass(10_000);
  // He sees the last battle first.
  const before = game.front;
  Vclose('PeakFightView');
  await game.settle();
  // The balance is read after the reward is shown. It was 1950 after the stake of 50, so anything
  // above 2000 means that the guess brought more than it cost, and `coins - 1950` is the gain that
  // the record has to show.
  const { coins } = game.world.state.peakGuess;
  expect([before, game.front, game.text('lblTips'), coins > 2000]).toEqual(['PeakFightView', 'RewardView', '恭喜你猜中了，获得竞猜币', true]);
  await game.open('PeakMyGuessView');
  const row = game.row('list', 0);
  expect([row.shows('imgGuess1'), row.shows('imgGuess2'), row.text('lblCoin')]).toEqual([false, true, `${coins - 1950}`]);
});

const gift = (place: number) => new Seen(game.part('gpGift')).row('list', place);

test('a gift wants a receiver; then it is taken from the bag and warms him', async () => {
  await look(6, NOON + 70);
  game.tap('imgGift');
  await game.settle();
  const count = BagModel.ins().getGoodsNumByNo(FLOWERS), heat = PeakModel.ins().hot.sum;
  gift(0).tap('btnGive');
  // `splice(0)` empties the list of messages while reading it, so the later check sees only what
  // the second attempt has caused.
  expect([game.told.splice(0), game.sent(2781)]).toEqual([['请先选择要送给谁'], []]);
  game.tap('gpChoose2');
  gift(0).tap('btnAdd');
  gift(0).tap('btnGive');
  await game.settle();
  // One tap on `btnAdd` raises the count from 1 to 2. The bag must lose two flowers and the heat
  // must grow by 20, which is 10 for each.
  const given = { t_uid: sides[1]!.uid, item_no: FLOWERS, item_cnt: 2, guess_id: expect.any(Number) };
  expect([game.told, game.sent(2781)]).toEqual([[], [given]]);
  expect([BagModel.ins().getGoodsNumByNo(FLOWERS), PeakModel.ins().hot.sum - heat]).toEqual([count - 2, 20]);
});

test('who gets the gifts stays marked when he stands on the other side of the next match', async () => {
  await look(7, NOON + 70);
  game.tap('imgGift');
  await game.settle();
  game.tap('gpChoose1');
  // Declarators run from left to right, so `marks` can already be called in the second one. Both
  // `before` and `uid` are thus taken before the clock moves.
  const marks = () => ['imgChoose1', 'imgChoose2'].map((name) => game.part<Picture>(name).source), [before, { uid }] = [marks(), sides[0]!];
  goTo(7, NOON + 30 * 60 + 5);
  await game.pass(2000);
  Vclose('PeakFightView');
  await game.settle();
  // The same `uid` now stands on the right, and the mark has gone with him: `peak33_png` is the
  // picture of the side not chosen, first on the right and then on the left.
  expect([before, marks(), sides[1]!.uid]).toEqual([['peak34_png', 'peak33_png'], ['peak33_png', 'peak35_png'], uid]);
});

/**
 * The name of each giver now on show, left side first, with an empty text where no gift is
 * playing.
 */
const shown = () => sides.map(({ ui: { grInfo, labName } }) => (grInfo.visible ? labName.text : ''));
/**
 * Puts a gift into the model as if it had just been told. The default `r_uid` of 1 stands for a
 * giver who is not the player.
 */
const give = (side: number, r_name: string, r_uid = 1) => PeakModel.ins().pushGiftMsg(
  { r_uid, r_name, t_uid: sides[side]!.uid, t_name: '', item_no: FLOWERS, item_cnt: 1, r_voice_no: 0, t_voice_no: 0 },
);

test('gifts for one player follow one another, and those for the other play at the same time', async () => {
  await look(6, NOON + 70);
  give(0, '甲');
  give(0, '乙');
  give(1, '丙');
  await until(() => shown()[0]);
  expect(shown()).toEqual(['甲', '丙']);
  // A side may be blank between two gifts, so there are two waits: one until the first name has
  // gone, one until the next has come. By then the only gift of the right side is over.
  await until(() => shown()[0] !== '甲');
  await until(() => shown()[0]);
  expect(shown()).toEqual(['乙', '']);
});

test('a replay ends the gifts, and those that come meanwhile are lost', async () => {
  await look(6, NOON + 405);
  give(0, '甲');
  give(0, '乙');
  await until(() => shown()[0]);
  game.tap('btnWatch');
  await until(() => game.front === 'PeakFightView' && !shown()[0]);
  // This gift comes while the battle is in front. Neither it nor the second one, which was still
  // waiting its turn, may appear later; the next name seen has to be that of the gift given after
  // the window is closed.
  give(0, '丙');
  Vclose('PeakFightView');
  await game.settle();
  const quiet = shown();
  give(0, '丁');
  await until(() => shown()[0]);
  expect([quiet, shown()]).toEqual([['', ''], ['丁', '']]);
});

test('a great gift is answered with the voice of who gets it', async () => {
  await look(6, NOON + 70);
  const speaks = vi.spyOn(viewHooks, 'playSound').mockReturnValue(), given = { r_uid: 1, r_name: '甲', t_name: '', item_cnt: 1, r_voice_no: 0 };
  PeakModel.ins().pushGiftMsg({ ...given, t_uid: sides[0]!.uid, item_no: FIREWORK, t_voice_no: 101 });
  PeakModel.ins().pushGiftMsg({ ...given, t_uid: sides[1]!.uid, item_no: FLOWERS, t_voice_no: 101 });
  await until(() => shown()[0] && shown()[1]);
  // Both gifts carry a voice number, but only the firework brings up a bubble. `visible && text`
  // yields false for the hidden one of the flowers.
  expect(sides.map(({ ui: { grBubble } }) => grBubble.visible && grBubble.text)).toEqual(['多谢厚爱，这一场我必全力以赴！', false]);
  expect(speaks).toHaveBeenCalledWith(401);
  speaks.mockRestore();
});

test('a draw of lucky bags is told over the guesses for a while, and nowhere else', async () => {
  await look(6, NOON + 70);
  // The second name contains characters that also serve as markup in styled texts. They have to
  // come out as they are, without cutting or colouring the line.
  const draw = { lucky: ['甲', '乙|C=1&T=丙|'], reward: [{ tagtype: 'cash', count: 20 }] } as never;
  PeakModel.ins().pushPackage(draw);
  await game.settle();
  const told = game.text('lblText');
  await game.pass(15_000);
  const isOver = !game.shows('lblText');
  // On another tab the same draw is pushed once more, and its text must stay away.
  game.row('tabs', 0).tap();
  await game.settle();
  PeakModel.ins().pushPackage(draw);
  await game.settle();
  expect([told, isOver, game.shows('lblText')]).toEqual(['恭喜甲、乙|C=1&T=丙|在福袋中获得金币×20', true, false]);
});

test('at noon the time of the first draw is told before who waits for it, and its winners as they are drawn', async () => {
  await look(6, NOON - 3);
  await game.open('PeakPackageView');
  const before = game.text('lblTime');
  await game.pass(6000);
  const noon = game.text('lblTime');
  await game.open('PeakPackageListView');
  // `rows` is fetched once and counted twice, before and after the draw. The window stays open in
  // between, so the names can only come in through a refresh of its own.
  const { rows } = game.part('list'), none = rows.items.length;
  goTo(6, NOON + 1797);
  await game.pass(8000);
  expect([before, noon !== '', none, rows.items.length > 0]).toEqual(['', true, 0, true]);
});

test('the heat of all grows while the player looks at it', async () => {
  await look(6, NOON + 70);
  await game.open('PeakHotView', 100);
  const before = game.text('lbl1');
  PeakModel.ins().postPlayerHot({ role_list: [], all_rinfo: [{ tagtype: 'platformheatval', count: 250 }] });
  expect([before, game.text('lbl1')]).toEqual([expect.stringContaining('100'), expect.stringContaining('250')]);
});

test('who wants to see his own gifts alone sees no others', async () => {
  await look(6, NOON + 70);
  give(0, '甲');
  give(0, '乙');
  await until(() => shown()[0]);
  PeakCtrl.ins().sendSet(Setting.OWN_GIFTS, 1);
  await game.settle();
  // The gift already on show plays to its end, while the second one, still waiting, is dropped as
  // soon as the setting is on.
  expect(shown()).toEqual(['甲', '']);
  give(0, '丙');
  give(0, '富甲一方', game.world.state.role.numbers['Uid']);
  await until(() => shown()[0] && shown()[0] !== '甲');
  expect(shown()).toEqual(['富甲一方', '']);
});

test('what is sold out cannot be bought, and what costs money goes the way of all payments', async () => {
  // Replaces the rich account of the hook with a default one, on which the expected order of the
  // gifts rests.
  game = await play();
  await look(6, NOON + 70);
  game.tap('imgGift');
  await game.settle();
  // The payment is replaced by a spy, so the test sees which id is asked for and nothing is paid.
  const pay = vi.spyOn(RoleCtrl.ins(), 'pay').mockReturnValue();
  const list = () => [0, 1, 2, 3, 4].map((i) => gift(i).visual.data.id);
  expect(list()).toEqual([1, 4, CHIME, 5, LANTERN]);
  expect([gift(0).shows('btnGive'), gift(1).text('btnBuy')]).toEqual([true, '免费']);
  gift(4).tap('btnBuy');
  await game.settle();
  game.tap('btnBuy');
  expect(pay.mock.calls.map(([id]) => id)).toEqual([3120]);
  pay.mockRestore();
  // Five lanterns bought reach the limit, so the button has to give way to the sold-out picture.
  PeakModel.ins().postGift({ buy_info: [{ id: LANTERN, buy_cnt: 5 }] });
  await game.settle();
  expect([gift(4).shows('btnBuy'), gift(4).shows('imgSoldOut')]).toEqual([false, true]);
});

test('between two seasons no gift is sold', async () => {
  // An hour before the end of day 7 the sale is refused: the player is told so, and nothing is
  // entered as bought.
  await look(7, DAY - 3600);
  PeakCtrl.ins().sendBuyGift(CHIME);
  await game.settle();
  expect([game.told, game.world.state.peakGifts.bought]).toEqual([['现在不能购买或赠送礼物'], {}]);
});

test('whatever the player taps, he comes back', async () => {
  const tapped = await tapAll(game, 'PeakMainView', GUESSES);
  // Only these names are required; further ones that were tapped do not fail the test.
  expect(tapped).toEqual(expect.arrayContaining(['btnPackage', 'btnCheck', 'btnMyGuess', 'gpTop', 'imgSet', 'btnGive']));
  expect(await tapAll(game, 'PeakPackageView')).toEqual(expect.arrayContaining(['lblTip', 'img1']));
});
