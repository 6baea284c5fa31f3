/*
 * Plays the contest through its real windows against a simulated world. Each test starts its own
 * game with playOre, opens windows or taps parts, lets time pass, and then compares the front
 * window, the tips, the messages sent and the state of the world. The tips gather in game.told,
 * and splice(0) empties it, so that the next check sees only what came since.
 */
import { expect, test } from 'vitest';
import { nextDay } from '../../../../sandbox/pve/days';
import { contests, freeIn, holderOf } from '../../../../sandbox/pve/ore/contest';
import type { Game } from '../../../../tests/kit/play';
import { fightOut, fightView, playOre } from '../../../../tests/kit/playOre';
import { passFrame } from '../../../../tests/kit/start';
import { Vclose, Vmgr } from '../../../framework/view/ViewMgr';
import { FightModel } from '../../../battle/flow/FightModel';
import { OreModel } from '../OreModel';

/**
 * The uid under which the world keeps the player; holderOf and the filter on holders find his
 * pillar by it.
 */
const UID = 12;
const enter = (game: Game) => game.tap('grpGate');

// Starts without any line-up, so the gate leads to the arrangement of teams instead of the map.
// The same tap opens the map once both teams are saved.
test('a newcomer sets two teams first, then the map opens where he stands', async () => {
  const game = await playOre({ lineups: {} });
  await game.open('OreMainView');
  enter(game);
  await game.pass(500);
  expect([game.told.splice(0), game.front]).toEqual([['请先设置防御布阵'], 'OreArrayView']);
  const view = Vmgr.getView('OreArrayView')!, choose = (from: number) => {
    // Touches up to five heroes that are not chosen yet. The list is copied and filtered before
    // the first touch, so the changes made by touching do not shift what is still to be touched.
    for (const hero of [...view['_heroList']].filter(({ isChoose }) => !isChoose).slice(from, from + 5)) view.doTouchList(hero);
  };
  choose(0);
  game.tap('fight');
  // With only the first team filled, the tap gives a tip and nothing goes to the server.
  expect([game.told.splice(0), game.sent(846)]).toEqual([['2队至少上阵1个英雄'], []]);
  game.row('tabTeam', 1).tap();
  choose(0);
  await game.pass(600);
  game.tap('fight');
  await game.pass(500);
  expect([game.told.splice(0), game.front]).toEqual([['保存布阵成功'], 'OreMainView']);
  enter(game);
  await game.pass(500);
  // The newcomer already stands in tier 1 when the map first opens.
  expect([game.front, OreModel.ins().tierInfo!.tier_cnt]).toEqual(['OreTierView', 1]);
});

test('a guard is beaten: the result shows both places, and the player stands there', async () => {
  const game = await playOre(), { world } = game.world;
  await game.open('OreMainView');
  enter(game);
  await game.pass(500);
  expect(game.front).toBe('OreTierView');
  const spot = freeIn(world, 2);
  // The windows are opened in the order in which a player would reach them, because the end of the
  // test checks that the result leads back to the area.
  await game.open('OreAreaView', 2, spot.area);
  await game.open('OreView', 2, spot.area, spot.index);
  game.tap('btnOccupy');
  await game.pass(1500);
  expect(game.front).toBe('OreArrayView');
  expect([await fightOut(game), game.front]).toEqual([[55, 56], 'OreFightResultView']);
  // The place before the battle and the one after it: from tier 1 to tier 2.
  expect(game.text()).toContain('洞天境1层1区 洞天境2层1区 每小时基础吸收效率提升');
  game.tap('btnData');
  await game.pass(500);
  expect([game.front, game.sent(115).length]).toEqual(['StatisticsQueueResult', 1]);
  Vclose('StatisticsQueueResult');
  game.tap('okBtn');
  await game.pass(1000);
  // The fight view is gone, and the world and the client's model agree on the new tier.
  expect([game.front, fightView(), holderOf(world, UID)!.tier, OreModel.ins().tierInfo!.tier_cnt]).toEqual(['OreAreaView', null, 2, 2]);
});

test('tiers say why nobody can enter, and plunder has its hours and its rest', async () => {
  const game = await playOre(), { world } = game.world;
  await game.open('OreTierView');
  // A tap that hit no part is not on btnLook, so the item takes it as a wish to enter.
  const tap = (tier: number) => Vmgr.getView('OreTierView')!.ui.map.getTierItem(tier)!.raise('tap', { hit: null } as never);
  for (const tier of [12, 6, 4]) tap(tier);
  // The tips come in the order of the taps: tier 12 asks for progress elsewhere, while 6 and 4 ask
  // for a pillar two tiers below them. None of the taps opens a window.
  expect([game.told.splice(0), game.front]).toEqual([['通关【圣神试炼】5-8后可挑战', '需先占领洞天境4层或以上可进', '需先占领洞天境2层或以上可进'], 'OreTierView']);
  const foe = world.state.oreWar.holders.find(({ tier }) => tier === 2)!;
  await game.open('OreView', 2, foe.area, foe.index);
  game.tap('btnPlunder');
  await game.pass(1500);
  expect(await fightOut(game)).toEqual([55, 56]);
  game.tap('okBtn');
  await game.pass(1000);
  await game.open('OreView', 2, foe.area, foe.index);
  game.tap('btnPlunder');
  // The same holder has just been plundered, so he is protected for some minutes.
  expect(game.told.splice(0)).toEqual(['9分后可掠夺相同玩家']);
  // Thirteen hours later that rest is over, but the clock stands outside the hours for plunder, so
  // another reason is given.
  world.turnOn(13 * 3600);
  await game.pass(61_000);
  game.tap('btnPlunder');
  // Looks only at the last tip, as others may have come during the minute that passed.
  expect(game.told.at(-1)).toBe('08:00~23:30点可发起掠夺');
});

test('a battle that goes on behind the map is marked there, and a tap returns to it', async () => {
  const game = await playOre(), { world } = game.world, spot = freeIn(world, 2);
  await game.open('OreTierView');
  await game.open('OreView', 2, spot.area, spot.index);
  game.tap('btnOccupy');
  await game.pass(1500);
  game.tap('fight');
  await game.pass(2500);
  // Puts the fight into the background without ending it, which is the state that the map has to
  // mark.
  FightModel.ins().cutOutFight();
  await game.open('OreTierView');
  const item = (tier: number) => Vmgr.getView('OreTierView')!.ui.map.getTierItem(tier)!;
  expect([1, 2, 3].map((tier) => !!item(tier)['battle'])).toEqual([false, true, false]);
  item(2).raise('tap', { hit: null } as never);
  await game.pass(100);
  // The fight is in front again, and the tap did not open the area as well.
  expect([fightView()!.isCutOut, Vmgr.getView('OreAreaView')]).toEqual([false, undefined]);
});

test('the line drops between the tap and the battle, ten times: one pillar is his, and the counts agree', async () => {
  const game = await playOre(), { world } = game.world, model = OreModel.ins();
  for (let i = 0; i < 10; i++) {
    await game.open('OreTierView');
    // Each round aims one tier above the present one, up to tier 6.
    const tier = Math.min(6, holderOf(world, UID)!.tier + 1), spot = freeIn(world, tier);
    await game.open('OreView', tier, spot.area, spot.index);
    game.tap('btnOccupy');
    // Rounds 0 and 5 wait only 40 ms, so the line drops soon after the tap. The others wait 1500
    // ms and then 1 to 4 frames more: round 3 is cut 48 ms after the line-up was confirmed.
    await game.pass(i % 5 ? 1500 : 40);
    if (Vmgr.getView('OreArrayView')) game.tap('fight');
    for (let frame = i % 5; frame > 0; frame--) await passFrame(16);
    game.world.cut();
    game.world.lineIs = 'up';
    // Time for the client to connect again and settle before anything is compared.
    await game.pass(9000);
    // Which of these is open depends on the moment of the cut, so all four are closed before the
    // map is opened again.
    for (const name of ['OreFightResultView', 'OreFightView', 'OreArrayView', 'OreView'] as const) Vclose(name);
    await game.open('OreTierView');
    const own = world.state.oreWar.holders.filter(({ uid }) => uid === UID), { tier_cnt, occ_cnt } = model.tierInfo!;
    // Whatever the moment, the player holds exactly one pillar, the model names its tier, the
    // occupations left are 8 less those used in the world, and no TransBgView is left over.
    expect([own.length, tier_cnt, occ_cnt, !!Vmgr.getView('TransBgView')]).toEqual([1, own[0]!.tier, 8 - game.world.state.ore.occupied, false]);
  }
  expect(model.tierInfo!.tier_cnt).toBe(6);
});

test('the contest ends while the player looks at an area: its windows close, and the next one begins anew', async () => {
  const game = await playOre(), { world } = game.world;
  await game.open('OreMainView');
  enter(game);
  await game.pass(500);
  await game.open('OreAreaView', 2, 1);
  await game.open('OreView', 2, 1, 1);
  // Forgets what opening the windows has sent, so that only the traffic around the end is counted.
  game.world.sent.length = 0;
  contests.endIn(world, 5);
  world.turnOn(0);
  await game.pass(60_000);
  const windows = ['OreView', 'OreAreaView', 'OreTierView', 'OreMainView'] as const;
  // Nothing floods the server around the end.
  expect(game.world.sent.filter(({ id }) => id > 1200).length).toBeLessThan(8);
  expect(game.world.state.mail.letters[0]!.title).toBe('圣境争夺排名奖励');
  // None of the four windows survives the end, including those that lay beneath others.
  expect(windows.filter((name) => Vmgr.getView(name))).toEqual([]);
  world.change(() => contests.jump(world, 'fight'));
  world.turnOn(0);
  await game.open('OreMainView');
  enter(game);
  await game.pass(500);
  // In the next contest the player starts from tier 1 again.
  expect([game.front, holderOf(world, UID)!.tier]).toEqual(['OreTierView', 1]);
});

test('a new day begins in an area: nobody is asked to buy the occupations that it brings', async () => {
  const game = await playOre(), { world } = game.world;
  // Sets the clock five seconds before midnight, so that the 8000 ms passed below cross into the
  // new day.
  world.turnOn(nextDay(world) - world.now - 5);
  world.change(() => contests.jump(world, 'fight'));
  await game.open('OreTierView');
  game.world.state.ore.occupied = 8;
  // The occupations were used up directly in the world, so the map is opened again to bring that
  // count into the model.
  await game.open('OreTierView');
  await game.open('OreAreaView', 2, 1);
  expect(game.text('labOccupy')).toBe('占领剩余次数：0');
  await game.pass(8000);
  // The count returns while the area stays open, without any tap.
  expect(game.text('labOccupy')).toBe('占领剩余次数：8');
});

test('a battle outlasts the contest: what it leads back to says that all is over, and does not stay open', async () => {
  const game = await playOre(), { world } = game.world;
  world.change(() => contests.jump(world, 'rest'));
  for (const [name, ...args] of [['OreTierView'], ['OreAreaView', 2, 1], ['OreView', 2, 1, 1]] as const) {
    await game.open(name, ...(args as []));
    // Each window refuses by itself, whichever is opened first. The Set makes several equal tips
    // count as one, so only their wording matters.
    expect([Vmgr.getView(name), new Set(game.told.splice(0))]).toEqual([undefined, new Set(['圣境争夺尚未开始'])]);
  }
});
