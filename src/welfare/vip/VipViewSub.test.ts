/*
 * Plays the VIP page against a sandbox server and checks what is shown, sent and stored. The page
 * tests set up a role and its VIP record, open the page, tap, let the game settle and then compare
 * the screen with the server's state or with the requests sent. The last two tests check the
 * certification switch and the texts in the tables, without opening the page.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../sandbox/shop/orders';
import { setNumber } from '../../../sandbox/role/role';
import { type Game, play } from '../../../tests/kit/play';
import { leave } from '../../../tests/kit/tapAll';
import { Conf } from '../../framework/config/Conf';
import { AppVars } from '../../framework/util/AppVars';
import { DAY } from '../../framework/util/seconds';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { VipAuthModel } from './VipAuthModel';

const RED = 44001;
const none = { packs: [], supers: [], gifts: [], daily: { level: 0, day: 0 } };

const noble = (Vip: number, RealYuanBao = 5000) => ({ numbers: { Grade: 60, Vip, RealYuanBao } });
const shown = (game: Game) => game.text('vipTitleLabel');
const levels = (game: Game): { id: number; red: boolean }[] => game.part('listBtn').rows.items;
const diamonds = ({ world }: Game) => world.state.role.numbers['RealYuanBao']!;
/** Goes back to the page from what was opened over it: a new level, the rewards. */
async function back(game: Game) {
  await game.settle();
  // The bound of five keeps a view that does not close from looping here forever.
  for (let i = 0; i < 5 && game.front !== 'WelfareView'; i++) await leave(game);
}

test('what is recharged on the open page brings levels, and each pack is bought once', async () => {
  const game = await play({ role: noble(0, 1000) }), { world, player } = game.world;
  await game.open('WelfareView', 3, 7);
  // At VIP 0 the list ends ten levels ahead, so levels 0 to 10 make 11 rows.
  expect([game.text('vipLvLabel'), shown(game), levels(game).length]).toEqual(['贵族0', '贵族0特权', 11]);
  for (let i = 0; i < 3; i++) game.tap('btn');
  await back(game);
  expect([player.state.vip.packs, game.sent(380).length]).toEqual([[0], 1]);
  world.change(() => void charge(player, 2));
  await back(game);
  // VIP 2 gives rows 0 to 12, which is 13. The pack of level 0 is had, so the page goes on to
  // level 1, the next with an open pack.
  expect([game.text('vipLvLabel'), shown(game), levels(game).length]).toEqual(['贵族2', '贵族1特权', 13]);
  const before = diamonds(game);
  for (let i = 0; i < 2; i++) game.tap('btn');
  await back(game);
  expect([before - diamonds(game), shown(game), game.part('listBtn').selectedIndex]).toEqual([Conf.VipLvl[1]!.price, '贵族2特权', 2]);
});

test('without the super card the lower button leads to where it is sold; bought there, the reward is taken each day', async () => {
  // The packs up to level 3 are marked as had, so that no open pack steers the page away from the
  // super rewards.
  const game = await play({ role: noble(0), vip: { ...none, packs: [0, 1, 2, 3] } }), { world, player } = game.world;
  await game.open('WelfareView', 3, 7);
  game.tap('superBtn');
  await game.settle();
  expect(game.part('card_2').visible).toBe(true);
  world.change(() => void [2, 3].map((id) => charge(player, id)));
  await back(game);
  await game.open('WelfareView', 3, 7);
  // The levels below give once, his own one each day.
  for (let i = 0; i < 4; i++) {
    if (!game.shows('superBtn')) break;
    for (let taps = 0; taps < 2; taps++) game.tap('superBtn');
    await back(game);
  }
  const own = player.state.role.numbers['Vip']!;
  // Levels 0, 1 and 2 give one reward each, so there are three requests, though every round taps
  // twice.
  expect([player.state.vip.supers, own, game.sent(544).length]).toEqual([[0, 1, 2], 2, 3]);
  expect([RedPointModel.ins().getServerRP(RED), game.shows('gotImg0')]).toEqual([false, true]);
  world.turnOn(DAY);
  await game.pass(61_000);
  // After the change of day the reward of his own level 2 opens again; those of 0 and 1 do not.
  expect([RedPointModel.ins().getServerRP(RED), shown(game), game.redDot('superBtn')]).toEqual([true, '贵族2特权', true]);
});

test('noble gifts are had once: for nothing, for diamonds, for money', async () => {
  const game = await play({ role: noble(3), vip: { ...none, packs: [0, 1, 2, 3] } }), { world, player } = game.world;
  await game.open('WelfareView', 3, 7);
  // Level 3 is chosen for its free gift. As its pack is had and no super reward waits, the page
  // opens on the gifts tab by itself.
  expect([shown(game), game.shows('grpLiBao'), game.row('listType', 1).shows('imgRed')]).toEqual(['贵族3特权', true, true]);
  const button = (i: number) => game.row('listGift', i);
  const before = diamonds(game);
  // The second round finds the buttons gone, so nothing is taken or paid for twice.
  for (const i of [0, 1, 0, 1]) {
    if (button(i).shows('btnBuy')) button(i).tap('btnBuy');
    await back(game);
  }
  expect([player.state.vip.gifts, before - diamonds(game)]).toEqual([[101, 102], 180]);
  world.change(() => void charge(player, 2101));
  await back(game);
  expect([button(2).text('imgGot'), player.state.vip.gifts]).toEqual(['已购买', [101, 102, 103]]);
  expect(() => world.change(() => void charge(player, 2101))).toThrow();
});

test('one diamond short the ways to get them open; at the top nothing is ahead', async () => {
  const game = await play({ role: noble(15, 59), vip: { ...none, packs: [0] } });
  await game.open('WelfareView', 3, 7);
  // There is no row for level 16, so the bar falls back on the Exp of level 15. The title names
  // level 1 because pack 0 is had and pack 1 is the lowest still open.
  expect([shown(game), game.text('labTop'), game.part('progress').max]).toEqual(['贵族1特权', '已达最高贵族等级', 80000]);
  game.world.world.change(() => setNumber(game.world.player, 'RealYuanBao', Conf.VipLvl[1]!.price - 1));
  await game.settle();
  game.tap('btn');
  await game.settle();
  expect([game.front, game.sent(380)]).toEqual(['ItemGetWayView', []]);
});

test('a review sees no word of money, and whoever has left the page asks nothing any more', async () => {
  const game = await play({ role: noble(6) }), { world, player } = game.world;
  AppVars.isMiniGmAudit = 1;
  await game.open('WelfareView', 3, 7);
  expect(['gpTop', 'gpCard', 'listType'].map((name) => game.shows(name))).toEqual([false, false, false]);
  expect(game.row('listContext', 0).text()).not.toContain('充值');
  Vmgr.close('WelfareView');
  await game.settle();
  // The count is taken after closing, so one more request would mean that a listener to CHONGZHI
  // was left behind.
  const asked = game.sent(379).length;
  world.change(() => void charge(player, 1));
  await game.settle();
  expect(game.sent(379).length).toBe(asked);
});

test('the certification button follows the server', async () => {
  const game = await play(), auth = VipAuthModel.ins();
  expect(auth.getIsShowVipAuthBtn()).toBe(false);
  for (const openType of [1, 0]) {
    game.world.player.push(2439, { openType });
    await game.settle();
    expect(auth.getIsShowVipAuthBtn()).toBe(!!openType);
  }
});

test('the privileges tell what the hook gives', () => {
  for (const [level, { detailed }] of Object.entries(Conf.VipLvl)) {
    // Each level in VipLvl needs a row in VipCampaignData, or this line throws.
    const { MaxTime, Addition } = Conf.VipCampaignData[Number(level)]!;
    expect(detailed).toContain(`${MaxTime}小时`);
    if (Addition) expect(detailed).toContain(`${Addition}%`);
  }
});
