/*
 * Plays the sky crack from the outside: windows are opened and tapped, time is passed, and then
 * both the screen and the state of the simulated server are compared. Most tests start from
 * onLayer, which builds a player with the earlier layers cleared. Messages to the player collect
 * in game.told, and the tests empty it with splice as they read it, so that a later check sees new
 * ones alone. Changes made straight in the state reach the client only with a later message.
 */
import { expect, test } from 'vitest';
import { nextMonth } from '../../../sandbox/pve/days';
import { passesOf } from '../../../sandbox/pve/skycrack/period';
import { openFight } from '../../../tests/kit/openFight';
import { type Game, play } from '../../../tests/kit/play';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { Lang } from '../../framework/config/Lang';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import { SkyCrackCtrl } from './SkyCrackCtrl';
import { SkyCrackModel } from './SkyCrackModel';

const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 });
const heroes = { list: Array.from({ length: 9 }, (_, i) => hero(i + 1)), lastId: 9 };
/**
 * Enough heroes and a high enough grade to enter and win; the tests add their own sky crack state
 * to it.
 */
const strong = { heroes, campaign: { won: 45, last: 0, taken: [] }, role: { numbers: { Grade: 60, skycash: 100 } } };

const LEFT_WAY = 74;

/**
 * Passes are written as layer, way and pass, so '1 1 2' is the second pass on the first way of
 * layer 1.
 */
const allOf = (...layers: number[]) => layers.flatMap((layer) => passesOf(layer).map(({ way, pass }) => `${layer} ${way} ${pass}`));

/** Somebody who has cleared the first layers, with the next one on his screen. */
async function onLayer(layer: number, state: object = {}) {
  // For layer 3 this gives the layers 1 and 2 with a boss entry each; for layer 1 both are empty.
  const done = Array.from({ length: layer - 1 }, (_, i) => i + 1), bosses = Object.fromEntries(done.map((one) => [one, 1]));
  // The given state is spread last, so a test can replace the list of won passes altogether.
  const game = await play({ ...strong, skycrack: { hard: 1, won: allOf(...done), bosses, ...state } });
  await game.open('SkyCrackMainView', layer);
  await game.pass(1000);
  return game;
}

/**
 * Looked up afresh at each use, because the view may have been closed and opened again in between.
 */
const map = () => Vmgr.getView('SkyCrackMainView')!.ui;

/** Fights whom the window in front shows, and leaves the result. */
async function fightOut(game: Game) {
  // The first tap leads from the enemy's window to the line-up, the second starts the battle.
  game.tap('btnFight');
  await game.pass(1000);
  game.tap('fight');
  await game.pass(3000);
  await game.fight();
  await game.pass(3000);
  await leave(game);
  await game.pass(1000);
}

test('the challenges of a new day call until the player has seen them', async () => {
  // The count is taken before the view opens, since opening it is what silences the call.
  const game = await play(strong), calls = () => RedPointModel.ins().getSysRP(24900), before = calls();
  await game.open('SkyCrackMainView');
  expect([before, calls()]).toEqual([true, false]);
});

test('a way leads pass by pass to the boss, whom entries make worth more stars, and behind him lies the next layer', async () => {
  const game = await onLayer(1), crack = () => game.world.state.skycrack;
  // No way is finished yet, so the boss can be looked at but not fought.
  map().boss.raise('tap');
  await game.settle();
  game.tap('btnFight');
  await game.pass(2000);
  expect(game.told.splice(0)).toEqual(['走通任意一条路后才能挑战首领']);
  for (const pass of [1, 2]) {
    // The names on the map put the pass before the way: p2_w1 is the second pass of the first way.
    map()[`p${pass as 1 | 2}_w1`].raise('tap');
    await game.settle();
    await fightOut(game);
  }
  // The second one has brought treasures: the player chooses one of them.
  expect([game.front, crack().won, crack().offers.length]).toEqual(['SkyCrackMapBuffBagView', ['1 1 1', '1 1 2'], 1]);
  // Taking without a choice is refused with a message and leaves the offer open.
  game.tap('btnTake');
  expect(game.told.splice(0)).toEqual([Lang.CRACK_CHOOSE_BOX]);
  game.row('listOffer', 1).tap();
  game.tap('btnTake');
  await game.settle();
  expect([crack().on.map(({ pos }) => pos), crack().offers, game.front]).toEqual([[1], [], 'SkyCrackMainView']);

  map().boss.raise('tap');
  await game.settle();
  game.tap('btnAdv');
  await game.settle();
  game.row('list', 2).tap();
  // This second entry must be of another kind than the first, for one of the same kind would
  // replace it instead of being refused.
  game.row('list', 5).tap();
  expect(game.told.splice(0)).toEqual(['最多可选择1个词条']);
  game.tap('btnSave');
  await game.settle();
  await fightOut(game);
  // Seven battles are left after the three that were fought: two passes and the boss.
  expect([crack().bosses[1]! >= 4, crack().battles, map().switchNext.ui.imgRed.visible]).toEqual([true, 7, true]);
  map().switchNext.raise('tap');
  await game.pass(1000);
  expect([game.text('labLayer'), SkyCrackModel.ins().mapInfo?.pass_pass]).toEqual(['第二层', 0]);
});

test('what has become easy is fought unseen, and the map follows once its outcome has been seen', async () => {
  const game = await onLayer(3), model = SkyCrackModel.ins();
  // Switched on by hand, because a player who arrives with the layers already cleared does not get
  // it by himself.
  SkyCrackCtrl.ins().sendSetSkip(true);
  // The helper may fail as no battle comes into view. That is ignored here, and the state below
  // proves the win.
  await openFight(game, LEFT_WAY, 1, 3, 1, 1).catch(() => {});
  expect([model.is_skip, game.world.state.skycrack.won.includes('3 1 1')]).toEqual([true, true]);
  await game.pass(3000);
  // The server already counts the pass as won, yet the map keeps its old stone while the result is
  // in front.
  expect([game.front, map().p1_w1.ui.imgStone.source]).toEqual(['SkyCrackFightSkipFloatPanel', 'campaign_level_now_png']);
  game.tap('lookBtn');
  await game.pass(500);
  expect(map().p1_w1.ui.imgStone.source).toBe('campaign_level_won_png');
  // With no battles left the server refuses, which has to close the waiting window and leave the
  // map in front.
  game.world.world.change(() => (game.world.state.skycrack.battles = 0));
  SkyCrackCtrl.ins().sendSkipBattle([{ hero_id: 1, pos: 1 }], 0, 1, 3, 1, 2);
  await game.pass(3000);
  expect([game.told.splice(0), game.front]).toEqual([['挑战次数已用完'], 'SkyCrackMainView']);
});

test('when the period ends, all that belongs to it closes, and the next one begins at the first layer without boosts', async () => {
  const game = await onLayer(2, { on: [{ box_no: 4, pos: 1 }] }), { player, state } = game.world;
  game.world.world.change(() => {
    state.heroes.list[0]!.SkyExclusiveGrade = 3;
    // The end is given in seconds, while game.pass takes milliseconds: 6000 of them carry the
    // clock past these 5 seconds.
    state.skycrack.until = player.world.now + 5;
  });
  // Entering again brings the new end to the client, which could not know of the change otherwise.
  SkyCrackCtrl.ins().sendEnterMap(2);
  await game.open('SkyCrackShopView');
  await game.open('SkyCrackMapBuffBagView');
  await game.pass(6000);
  expect([game.told.splice(0), game.front]).toEqual([[Lang.CRACK_RESET], 'AirShipView']);
  await game.open('SkyCrackMainView');
  await game.pass(500);
  const { skycrack, heroes: { list } } = game.world.state;
  expect([game.text('labLayer'), skycrack.on, list[0]!.SkyExclusiveGrade]).toEqual(['第一层', [], undefined]);
  // The new period must last more than a day from now, so an end that was merely pushed a little
  // would not pass.
  expect(skycrack.until).toBeGreaterThan(GameSceneModel.ins().serverTime + 86400);
});

test('treasures that were left wait on their pass, and a second tap on the change of them costs nothing', async () => {
  const game = await onLayer(1, { won: ['1 1 1', '1 1 2'], offers: [{ pass: '1 1 2', nos: [1, 2, 3] }] });
  map().p2_w1.raise('tap');
  await game.pass(500);
  expect(game.front).toBe('SkyCrackMapBuffBagView');
  game.tap('btnChange');
  // The second tap comes before the first has been answered, and still just one request may be
  // counted.
  game.tap('btnChange');
  await game.settle();
  expect(game.world.state.skycrack.asked).toBe(1);
});

test('a treasure that was chosen does not wait on another pass any more', async () => {
  // Treasure 1 lies in both offers. Once it is taken from the first, the second has to hold three
  // different ones without it.
  const offers = [{ pass: '1 1 2', nos: [1, 2, 3] }, { pass: '1 2 2', nos: [4, 1, 5] }];
  const game = await onLayer(1, { won: ['1 1 1', '1 1 2', '1 2 1', '1 2 2'], offers }), { skycrack } = game.world.state;
  map().p2_w1.raise('tap');
  await game.pass(500);
  game.row('listOffer', 0).tap();
  game.tap('btnTake');
  await game.settle();
  const [next] = skycrack.offers;
  expect([skycrack.on, next!.nos.includes(1), new Set(next!.nos).size]).toEqual([[{ pos: 1, box_no: 1 }], false, 3]);
});

test('everything on the map can be tapped', async () => {
  const game = await onLayer(4);
  expect(await tapAll(game, 'SkyCrackMainView', 4)).toContain('btnBag');
});

test('who stands before the way in as the sky closes for the month finds the first layer of the next one', async () => {
  const game = await play({ ...strong, skycrack: { hard: 1, won: allOf(1, 2), bosses: { 1: 1, 2: 1 }, layer: 3 } }), { world } = game.world;
  // Puts the clock five seconds before the month changes, so the 9 seconds below cross it with the
  // window open.
  world.turnOn(nextMonth(world) - world.now - 5);
  await game.open('SkyCrackJumpView');
  await game.pass(9000);
  const left = game.text('labTime');
  game.tap('btnEnter');
  await game.settle();
  // The time left is told in days, so it belongs to the new period, and the player enters layer 1
  // although he stood on 3.
  expect([left, game.front, game.told, SkyCrackModel.ins().curLayer]).toEqual([expect.stringMatching(/天/), 'SkyCrackMainView', [], 1]);
});
