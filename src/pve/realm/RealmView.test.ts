/*
 * Plays the daily realm against the sandbox server: fights, sweeps, prices, locked levels and
 * types, the daily reset and the ways in and out. Every test starts a game with a chosen state of
 * the realm, taps through the windows as a player would, and compares the screen with the state
 * that the server keeps. The waits between a tap and a check matter, because answers, walks and
 * fights need time to arrive. In that state, used counts the attempts of today by type, and won
 * holds the highest level won by type.
 */
import { expect, test } from 'vitest';
import { setRedTip } from '../../../sandbox/main/redTips';
import { nextDay } from '../../../sandbox/pve/days';
import { setNumber } from '../../../sandbox/role/role';
import { type Game, play } from '../../../tests/kit/play';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { Vmgr } from '../../framework/view/ViewMgr';
import { ItemGetWayJump } from '../../bag/ways/ItemGetWayJump';
import { RedPointModel } from '../../role/RedPointModel';
import { RealmCtrl } from './RealmCtrl';
import { RealmModel } from './RealmModel';

const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 });
/**
 * The Ids run from 1 to 6, and lastId has to match the highest of them.
 */
const heroes = { list: Array.from({ length: 6 }, (_, i) => hero(i + 1)), lastId: 6 };

/** The tower's free sweep lights the same tab. */
const TOWER_SWEEP = 20202;
/** The red point for free attempts of the first type. */
const ATTEMPTS = 19101;

/** Somebody for whom all types are open, with this in the realm and so many diamonds. */
const realmOf = (realm: object, RealYuanBao = 500, Grade = 60) =>
  play({ heroes, realm, role: { numbers: { Grade, RealYuanBao, CamMaxScore: 100_000 } }, tower: { lv: { 5: 12 }, guide: 2 } });

// Both free attempts of the first type are used, so its first level costs 20. The 500 diamonds are
// still whole while the fight runs and become 480 with the win.
test('a new level is fought for; only the win is paid, and opens the next one', async () => {
  const game = await realmOf({ used: { 1: 2 } }), { role, realm } = game.world.state;
  await game.open('RealmView');
  // The text of a row ends with the price and the word on the button, so the last two words are
  // enough, as in '20 挑战'.
  const words = (level: number) => game.row('view_list', level).text().split(' ').slice(-2).join(' ');
  expect([words(0), game.row('view_list', 1).text('openLabel'), game.row('list', 0).text('lab_num')])
    .toEqual(['20 挑战', '通关上一难度开启', '免费次数：0']);
  game.row('view_list', 0).tap('btnPrice');
  await game.pass(1000);
  game.tap('fight');
  await game.pass(3000);
  expect([game.front, role.numbers.RealYuanBao]).toEqual(['RealmFightView', 500]);
  await game.fight(60);
  await game.pass(3000);
  await leave(game);
  await game.settle();
  expect([game.front, words(0), words(1), game.row('list', 0).text('lab_num')]).toEqual(['RealmView', '20 扫荡', '20 挑战', '今日已购：1']);
  expect(game.shows('oneStrongerBtn')).toBe(true);
  expect([role.numbers.RealYuanBao, realm.won]).toEqual([480, { 1: 1 }]);
});

// Each case takes away during the fight what was to pay for it. With used at 1 one free attempt is
// left and btn_battle is there; with used at 2 only the button with the price is.
test.each([
  ['sweeps away the last free attempt', 1, 'btn_battle', () => RealmCtrl.ins().ectypeDailySweep(1, 1), 500],
  ['spends the diamonds for it', 2, 'btnPrice', ({ world }: Game) => world.world.change(() => setNumber(world.player, 'RealYuanBao', 0)), 0],
] as const)('who %s while he fights has not won, and pays nothing', async (_, used, button, meanwhile, left) => {
  const game = await realmOf({ won: { 1: 1 }, used: { 1: used } }), { role, realm } = game.world.state;
  await game.open('RealmView');
  game.row('view_list', 1).tap(button);
  await game.pass(1000);
  game.tap('fight');
  await game.pass(3000);
  // The fight has begun on the old counts by now, so the win is reported to a server whose state
  // can no longer pay for it.
  meanwhile(game);
  await game.fight(60);
  await game.pass(3000);
  // In both cases used ends at 2: the sweep raises it from 1 in the first, and it starts there in
  // the second. The second level was fought for, yet won stays at 1.
  expect([game.front, role.numbers.RealYuanBao, realm.used[1], realm.won[1]]).toEqual(['BaseFightResult', left, 2, 1]);
});

test('behind the free attempts each one has its price; who cannot pay it learns where to get more', async () => {
  const game = await realmOf({ won: { 1: 1 }, used: { 1: 1 } }, 50), { numbers } = game.world.state.role;
  await game.open('RealmView');
  // Opening scrolls to the highest open level, here the second; this brings the first row back
  // into place.
  game.part('view_list').scrollY = 0;
  const level = game.row('view_list', 0), next = game.row('view_list', 1);
  const close = async () => {
    while (game.front !== 'RealmView') await leave(game);
  };
  level.tap('btn_battle');
  // The same place, before the answer: nobody pays by mistake.
  level.tap('btn_battle');
  await game.settle();
  await close();
  expect([level.text('btnPrice'), next.text('btnPrice'), numbers.RealYuanBao]).toEqual(['20 扫荡', '20 挑战', 50]);
  // Each of the two sweeps costs 20, so 50 falls to 30 and then to 10. After them the price is 40,
  // which 10 cannot pay.
  for (const price of ['20 扫荡', '40 扫荡']) {
    level.tap('btnPrice');
    await game.settle();
    await close();
    expect([numbers.RealYuanBao, price]).toEqual([price === '20 扫荡' ? 30 : 10, price]);
  }
  expect([level.text('btnPrice'), game.told]).toEqual(['40 扫荡', []]);
  for (const row of [level, next]) {
    row.tap('btnPrice');
    await game.settle();
    expect([game.front, game.told.splice(0), game.text('labName')]).toEqual(['ItemGetWayView', ['钻石不足'], '钻石']);
    await close();
  }
  // Three requests are the free sweep and the two paid ones; neither the double tap nor the taps
  // without enough diamonds added another.
  expect([game.sent(464).length, numbers.RealYuanBao]).toEqual([3, 10]);
});

test('a locked level says what it waits for, and leads there', async () => {
  const game = await realmOf({ won: { 1: 3, 2: 2, 3: 4 } }, 500, 42);
  await game.open('RealmView', 1);
  // Gives the condition that a row names and whether it offers a way there.
  const seen = (level: number) => [game.row('view_list', level).text('openLabel'), game.row('view_list', level).shows('btnGo')];
  expect([seen(5), seen(6), game.row('view_list', 4).shows('openLabel')])
    .toEqual([['命运之殿30层开启', true], ['战力200000开启', true], true]);
  game.row('view_list', 6).tap('btnGo');
  await game.settle();
  expect(game.front).toBe('FastHookView');
  await leave(game);
  game.row('view_list', 5).tap('btnGo');
  await game.settle();
  // The first jump leaves the realm open beneath, so the test can return to it and tap the next
  // row. The jump to the tower closes it, hence undefined.
  expect([game.front, Vmgr.getView('RealmView')]).toEqual(['TowerView', undefined]);
});

// At grade 24 the first two types are open, while the others wait for grades 26 and 30. Asking for
// type 4 therefore ends on the first tab, with a message.
test('a type that is closed says when it opens, and the one on the screen stays', async () => {
  const game = await realmOf({ used: { 1: 2, 2: 2 } }, 500, 24), { player, world } = game.world;
  // Put out first, because this light on the same tab would hide whether the new functions light
  // it.
  world.change(() => setRedTip(player, TOWER_SWEEP, false));
  await game.settle();
  expect(game.redDot('btnExperience')).toBe(false);
  RedPointModel.ins().addNewFuncListRP([1038, 1042]);
  await game.settle();
  expect(game.redDot('btnExperience')).toBe(true);
  await game.open('RealmView', 4);
  const title = () => game.part('realmTypeImg').source;
  expect([title(), game.told.splice(0), game.part('list').selectedIndex]).toEqual(['mijing_title_1_png', ['玩家达到30级开启锻造秘境'], 0]);
  game.row('list', 2).tap();
  await game.settle();
  expect([title(), game.told.splice(0), game.part('list').selectedIndex]).toEqual(['mijing_title_1_png', ['玩家达到26级开启突破秘境'], 0]);
  // No free attempts are left in these two types that could light a dot, so what shows here is the
  // mark of a new function. It goes when its tab is applied, which has happened to the first tab
  // only.
  expect([0, 1].map((tab) => game.row('list', tab).shows('imgRed'))).toEqual([false, true]);
  game.row('list', 1).tap();
  await game.settle();
  expect([title(), game.row('list', 1).shows('imgRed')]).toEqual(['mijing_title_2_png', false]);
});

test('what is free is swept at once in the chosen types, and the choice is kept', async () => {
  // Type 4 has no level won, so it has nothing to sweep.
  const game = await realmOf({ won: { 1: 2, 2: 1, 3: 1 } });
  await game.open('RealmView');
  expect([game.redDot('oneStrongerBtn'), RedPointModel.ins().getSysRP(19100)]).toEqual([true, true]);
  game.tap('oneStrongerBtn');
  await game.settle();
  game.row('list', 1).tap('check');
  game.tap('btnSweep');
  // This tap comes before the answer to the first one and must not lead to a second sweep.
  game.tap('btnSweep');
  await game.settle();
  expect([game.sent(464).length, game.told]).toEqual([1, []]);
  const free = () => [1, 2, 3, 4].map((type) => RealmModel.ins().fbDataList[type]!.free_battle_cnt);
  // Types 1 and 3 fall from 2 free attempts to 0. Type 2 keeps its 2 because it was unticked, and
  // is stored in left; type 4 keeps them because nothing is won there.
  expect([free(), game.world.state.realm.left, game.world.state.role.numbers.RealYuanBao]).toEqual([[0, 2, 0, 2], [2], 500]);
});

test('at five o\'clock the attempts are free again, and the menu counts down anew', async () => {
  const game = await realmOf({ won: { 1: 1 }, used: { 1: 2 }, bought: { 1: 12 } }), { world, state } = game.world;
  // Sets the clock 5 seconds before the next day of the realm, so the reset falls within the test.
  world.turnOn(nextDay(world) - world.now - 5);
  await game.open('ProvingWidget');
  const time = () => game.row('list', 0).text('labTime');
  expect([time(), game.sent(725).length]).toEqual([expect.stringMatching(/^0分\d秒/), 1]);
  await game.open('RealmView');
  const count = () => game.row('list', 0).text('lab_num');
  // After 12 bought attempts the price stands at 100 instead of the 20 it starts with.
  expect([count(), game.row('view_list', 0).text('btnPrice')]).toEqual(['今日已购：12', '100 扫荡']);
  await game.pass(6000);
  // Who looks at once sees the red point as well.
  RealmCtrl.ins().ectypeDailyBattleUI();
  await game.pass(64_000);
  expect([count(), game.sent(725).length, state.redTips.includes(ATTEMPTS)]).toEqual(['免费次数：2', 2, true]);
  Vmgr.close('RealmView');
  await game.settle();
  // The waits add up to 70 seconds, of which 5 lay before the reset. About 65 seconds of the new
  // day are gone, which leaves 23 hours and 58 full minutes.
  expect(time()).toBe('23小时58分后重置');
});

test('who looks for something is led to the type that brings it', async () => {
  const game = await realmOf({});
  // The jump knows only the number of a function; the title picture proves that it became the
  // third type.
  ItemGetWayJump.jumpFun({ Title: '', FuncOpenNo: 1043 });
  await game.settle();
  expect([game.front, game.part('realmTypeImg').source]).toEqual(['RealmView', 'mijing_title_3_png']);
  game.tap('goBackBtn');
  await game.settle();
  expect(game.front).toBe('ProvingWidget');
});

test('whatever a player taps here leads back', async () => {
  const game = await realmOf({ won: { 1: 2 } }, 5000);
  expect(await tapAll(game, 'RealmView')).toEqual(expect.arrayContaining(['btn_battle', 'oneStrongerBtn']));
});
