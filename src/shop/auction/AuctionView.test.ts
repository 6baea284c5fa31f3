/*
 * Plays the auction through the real window against a sandbox world, from the tap on a row to the
 * diamonds, letters and messages that come of it. Most tests start with enter, act through press,
 * and let time pass so that rivals can bid or the auction can end. Money that comes back arrives
 * as a letter, so the diamonds stay as they are until it is collected. The last test needs no game
 * and checks fightNeeded alone.
 */
import { expect, test } from 'vitest';
import { setNumber } from '../../../sandbox/role/role';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { passFrame } from '../../../tests/kit/start';
import { tappable } from '../../../tests/kit/tapAll';
import { stage } from '../../engine';
import { AuctionIconBtn } from '../icons/AuctionIconBtn';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import type { AuctionListItem } from './AuctionListItem';
import { AuctionKind, fightNeeded } from './auctionRules';

const MINUTE = 60_000;
const OWN = 'img_pmh_wzgj_ysz_png';
const OTHERS = 'img_pmh_jinpaizhong_ysz_png';

const diamonds = ({ world }: Game) => world.state.role.numbers.RealYuanBao!;
/**
 * The tests read index 0 as the newest letter.
 */
const letters = ({ world }: Game) => world.state.mail.letters.map(({ title }) => title);
const flag = (game: Game) => game.row('list', 0).part('imgFlag').source;

/** The first thing for sale is 500,000 gold, for 200 diamonds and 10 more each time. */
async function enter(numbers = {}) {
  // Fixed numbers make the sums below exact: 5000 diamonds, no letters, and a CamMaxScore high
  // enough to bid.
  const game = await play({ role: { numbers: { Grade: 40, RealYuanBao: 5000, CamMaxScore: 50_000 } }, mail: { last: 0, letters: [] } });
  for (const [name, value] of Object.entries(numbers)) game.world.world.change(() => setNumber(game.world.player, name, value as number));
  await game.open('AuctionView', 1);
  return game;
}

/**
 * Answer 1 agrees to the question and 0 declines it, as the next to last argument of no call: a
 * press without one agrees.
 */
async function press(game: Game, button: 'btnBid' | 'btnBuy', answer = 1) {
  game.row('list', 0).tap(button);
  await game.settle();
  // A bid that is refused at once raises no question, and there is nothing to answer.
  if (game.front !== 'ConfirmWin') return;
  new Seen(ConfirmWin.ins()!.btns[answer]!).tap();
  await game.settle();
}

test('who has bid and gone gets what he has won', async () => {
  const game = await enter();
  // The first bid is outbid within six seconds, as the next test shows, so it takes a second one
  // to win.
  for (let i = 0; i < 2; i++) {
    await press(game, 'btnBid');
    await game.pass(6000);
  }
  game.tap('backBtn');
  await game.pass(3 * MINUTE);
  expect(letters(game)[0]).toBe('拍卖成交');
});

test('somebody else bids more, the money comes back, and who bids last has it when the time is up', async () => {
  const game = await enter();
  await press(game, 'btnBid', 0);
  // Declined: nothing is paid and the row has no flag.
  expect([diamonds(game), flag(game)]).toEqual([5000, null]);
  await press(game, 'btnBid');
  expect([diamonds(game), flag(game), game.row('list', 0).text('labBid')]).toEqual([4800, OWN, '210']);
  await game.pass(6000);
  // The rival adds one step of 10 to the player's 210 and stands at 220, while the 200 paid come
  // back by letter.
  expect([flag(game), game.row('list', 0).text('labBid'), letters(game)]).toEqual([OTHERS, '220', ['竞拍退款']]);
  expect(game.told).toEqual(['有人对金币×50万出价更高，钻石已通过邮件退还']);
  await press(game, 'btnBid');
  // 4800 less 220 is 4580; the refund is still in its letter.
  expect([diamonds(game), flag(game)]).toEqual([4580, OWN]);
  await game.pass(1.4 * MINUTE);
  expect(letters(game)[0]).toBe('拍卖成交');
  game.tap('btnLog');
  await game.settle();
  expect(game.row('list', 0).text()).toMatch(/^金币 ×50万 .* 测试者 竞拍价 220$/);
});

test('what is bought at once is paid and sent once, but not right after a bid', async () => {
  const game = await enter();
  await press(game, 'btnBid');
  expect([game.row('list', 0).text('btnBuy'), game.row('list', 0).part('btnBuy').enabled]).toEqual(['一口价(10s)', false]);
  // Sixteen seconds cover a rival's bid up to six seconds later and a fresh wait of ten after it.
  await game.pass(16_000);
  expect(game.row('list', 0).text('btnBuy')).toBe('一口价');
  await press(game, 'btnBuy');
  // 5000 less 200 for the bid and 300 for the purchase is 4500. One letter of each sort shows that
  // nothing was sent twice.
  expect([diamonds(game), letters(game)]).toEqual([4500, ['拍卖成交', '竞拍退款']]);
});

test('a line that breaks between the press and the answer pays once, and the flag is there afterwards', async () => {
  const game = await enter();
  game.row('list', 0).tap('btnBid');
  await game.settle();
  new Seen(ConfirmWin.ins()!.btns[1]!).tap();
  // The question arrives with this frame, and the answer would with the next.
  await passFrame(16);
  // Cut in between: the server has the bid, but its answer is lost with the line.
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(3000);
  // Who comes back stands in the city.
  await game.open('AuctionView', 1);
  // One message 1030 and one payment of 200: coming back does not send the bid again, and the flag
  // comes from the listings that are asked anew.
  expect([diamonds(game), game.sent(1030).length, flag(game)]).toEqual([4800, 1, OWN]);
});

test.each([
  [{ CamMaxScore: 5000 }, '战役阵容历史最高战力不足1万，无法参与拍卖'],
  [{ RealYuanBao: 100 }, '钻石不足'],
])('who may not bid is told why: %o', async (numbers, words) => {
  const game = await enter(numbers);
  await press(game, 'btnBid');
  // No 1030 goes out, so the refusal comes before the server is asked.
  expect([game.told, game.sent(1030)]).toEqual([[words], []]);
});

test('a price that has changed meanwhile is refused, and the new one shown', async () => {
  const game = await enter();
  game.row('list', 0).tap('btnBid');
  await game.settle();
  const [lot] = game.world.world.state.auctions.halls.all!.lots;
  // The lot changes while the question is open, so the player agrees to a price that is gone. At
  // 260 the next bid is 270.
  game.world.world.change(() => Object.assign(lot!, { uid: 10000007, bid: 260 }));
  new Seen(ConfirmWin.ins()!.btns[1]!).tap();
  await game.settle();
  expect([game.told, diamonds(game), game.row('list', 0).text('labBid')]).toEqual([['价格已经变动，请重新出价'], 5000, '270']);
});

test('a member of a guild is invited, and finds there what only his guild can bid on', async () => {
  const game = await play({ role: { numbers: { ClubId: 900, Grade: 40 } } });
  await game.pass(MINUTE);
  const icon = [...tappable(stage)].find((one) => one instanceof AuctionIconBtn) as AuctionIconBtn;
  expect([game.told, icon.isShowRP]).toEqual([['帮派拍卖已经开始'], true]);
  new Seen(icon).tap();
  await game.settle();
  // Opening the window takes the invitation back through postInvited(false), and the guild's
  // listings are asked once.
  expect([icon.isShowRP, game.front, game.sent(1029)]).toEqual([false, 'AuctionView', [{ type: AuctionKind.GUILD }]]);
  await press(game, 'btnBid');
  expect(game.world.world.state.auctions.halls['guild 900']!.lots[0]!.uid).toBe(game.world.state.role.numbers.Uid);
});

test('who is put out of his guild sees its auction no longer', async () => {
  const game = await play({ role: { numbers: { ClubId: 900, Grade: 40 } } }), { world, player } = game.world;
  await game.open('AuctionView');
  const before = game.part('list').rows.length;
  // The new ClubId alone must make the open window ask again; no tab is tapped.
  world.change(() => setNumber(player, 'ClubId', 0));
  await game.settle();
  expect([before, game.text('scroll')]).toEqual([4, '加入帮派后可参与帮派拍卖']);
});

test('the last half second asks once, and the times read as players expect', async () => {
  const game = await enter(), row = game.row('list', 0).visual as unknown as AuctionListItem;
  const { startTime, period } = row.data, clock = GameSceneModel.ins(), asked = game.sent(1029).length;
  // Sets the clock to so many seconds before the end and ticks the row by hand, without waiting
  // for the timer of the window.
  const shown = (left: number) => {
    clock.serverTime = startTime + period - left;
    row.updateTimeTick();
    return row.ui.labTime.text;
  };
  // 2.7 reads as 3 and 1.25 as 1, but 0.4 and even -1 still read as 1, never as 0.
  expect([2.7, 1.25, 0.4, 0.2, -1].map(shown)).toEqual(['3秒结束', '1秒结束', '1秒结束', '1秒结束', '1秒结束']);
  await game.settle();
  // The clock moves 3.7 seconds in all, less than the 5 that isFirstEnd wants between two
  // questions about one listing.
  expect(game.sent(1029).length).toBe(asked + 1);
});

test('the power that it takes follows the day of the server; after the last row that one holds', () => {
  const rows = { 1: { Start: 1, End: 7, Fight: 100_000 }, 2: { Start: 8, End: 30, Fight: 300_000 } };
  // Day 40 lies after the last row, which ends at 30, and takes that row's 300,000; an empty table
  // asks for nothing.
  expect([fightNeeded(rows, 3), fightNeeded(rows, 8), fightNeeded(rows, 40), fightNeeded({}, 1)]).toEqual([100_000, 300_000, 300_000, 0]);
});
