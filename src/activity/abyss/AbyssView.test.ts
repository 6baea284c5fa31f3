/*
 * Plays the abyss from the event page through the battle to the result, and checks both what the
 * player sees and what the world has stored. A test enters with a prepared state, then taps,
 * fights and compares. Writing to that state does not redraw the page, so a test that wants to see
 * the change calls again().
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { isAtHome, leave } from '../../../tests/kit/tapAll';
import { layers } from '../../framework/view/layers';
import { Vmgr } from '../../framework/view/ViewMgr';

const list = [1001, 1004, 1015, 1009, 1008].map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 }));
/**
 * Made anew for each test, because the lists in it change as passes are won and chests are taken.
 */
const fresh = () => ({ stars: [], taken: [], day: 0, fought: 0 });
const GOLD = 10041;
const own = (game: Game) => game.world.state.events[1]!.own[1221] as any;

/** In the event that has the abyss, on that day. */
async function enter(abyss: object, day = 1): Promise<Game> {
  const game = await play({ heroes: { list, lastId: 5 }, role: { numbers: { Grade: 999 } } });
  await game.order('event next');
  if (day > 1) await game.order(`event day ${day}`);
  // The day has announced itself.
  while (!isAtHome()) await leave(game);
  await game.open('ThemeActivityView', 122);
  // The values of the test come last and win over the fresh ones. The page is then opened once
  // more to show them.
  Object.assign(own(game), fresh(), abyss);
  await again(game);
  return game;
}

async function again(game: Game) {
  while (!isAtHome()) await leave(game);
  await game.open('ThemeActivityView', 122);
}

/**
 * The first tap leads to the line-up; the second one, there, starts the battle.
 */
async function begin(game: Game) {
  game.tap('btnFight');
  await game.settle();
  await game.pass(1500);
  game.tap('fight');
  await game.settle();
}

async function fight(game: Game) {
  await begin(game);
  await game.fight(60);
  await game.pass(3000);
  expect(game.front).toBe('AbyssFightResult');
}

// Pass 2 is refused until pass 1 is won, and chapter 2 until day 2. Going on from the result only
// opens the line-up, so leaving it adds no stars.
test('a won pass brings its reward once and its stars for good, and opens the next one', async () => {
  const game = await enter({});
  game.tap('pass2');
  game.row('list', 1).tap();
  expect(game.told).toEqual(['请先通关前一关', '活动第2天开启']);
  await fight(game);
  Vmgr.getView('AbyssFightResult')!['onFightContinue']();
  await game.settle();
  expect([game.front, game.sent(1159).at(-1).pass_no]).toEqual(['ArrayView', 2]);
  await again(game);
  expect([own(game).stars[0].length, game.text('labPass')]).toEqual([1, '1-2　断桅残骸']);
  game.tap('pass1');
  await fight(game);
  expect(game.text('rewardGroup')).not.toContain('突破石');
  await leave(game);
  game.tap('pass2');
  expect([game.text('labPass'), layers.LAYER_FIGHT.count]).toEqual(['1-2　断桅残骸', 0]);
});

// Four passes are won and only the boss is left. It is day 2, so his fall is all that chapter 2
// still waits for.
test('a boss keeps his wounds, costs a challenge, and opens the next chapter when he falls; a chest pays once', async () => {
  const won = [3, 3, 3, 3], game = await enter({ stars: [won], hp: 150_000 }, 2);
  expect([game.text('labPass'), game.text('labLife'), game.text('labTries')]).toEqual(['1-5　巨鲸之喉', '79%', '今日挑战首领：3/3']);
  // So little life is left that this one battle fells him.
  own(game).hp = 1000;
  await again(game);
  await fight(game);
  await leave(game);
  expect([own(game).stars[0].length, own(game).hp, own(game).fought]).toEqual([5, undefined, 1]);
  await game.pass(500);
  expect(game.front).toBe('AbyssNewChapterOpen');
  await leave(game);
  expect([game.front, game.text('labPass')]).toEqual(['ThemeActivityView', '2-1　雾起之阶']);
  game.row('list', 0).tap();
  // The first chest stands behind the bar itself.
  const chest = () => new Seen(game.part('chests').at(1));
  // The line is lost in the moment of the tap: once it is back, the chest can be taken.
  chest().tap();
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(20_000);
  await again(game);
  game.row('list', 0).tap();
  // Three quick taps must leave a single request and the chest for 5 stars taken once.
  for (let i = 0; i < 3; i++) chest().tap();
  await game.settle();
  expect([own(game).taken, game.sent(4760).length]).toEqual([[[5]], 1]);
});

// The line is cut once during the battle and once at its end; the count of battles, the stars and
// the gold must each have grown just once.
test('the line drops in a battle against a boss, and again with its end: it costs one challenge and pays once', async () => {
  const game = await enter({ stars: [[3, 3, 3, 3]], hp: 150_000 });
  const drop = async () => {
    game.world.cut();
    await game.pass(1000);
    game.world.lineIs = 'up';
  };
  await begin(game);
  await drop();
  await game.pass(6000);
  await game.fight(60);
  await drop();
  await game.pass(9000);
  expect([game.front, own(game).fought, own(game).stars[0].length, game.held(GOLD)]).toEqual(['AbyssFightResult', 1, 5, 1]);
  await leave(game);
  expect([game.front, game.text('labTries')]).toEqual(['ThemeActivityView', '今日挑战首领：2/3']);
});

// Here the outcome carries no stars, so the result shows the notice and stops before it offers the
// next pass.
test('the event ends during a battle: the win brings nothing, says why, and leads to no next pass', async () => {
  const game = await enter({});
  await begin(game);
  await game.order('event next');
  await game.fight(60);
  await game.pass(3000);
  expect(game.text('rewardGroup')).toBe('活动已结束，本次战斗未计入成绩');
  expect(game.text()).not.toContain('下一关');
});

test('without a challenge left a boss is refused; the chests of an event that ends come by mail', async () => {
  const game = await enter({ stars: [[3, 3, 3, 3]] });
  own(game).fought = 3;
  game.tap('btnFight');
  await game.settle();
  expect(game.told).toContain('今日挑战首领的次数已用完');
  await game.order('event next');
  const letters = game.world.state.mail.letters.filter(({ title }) => title === '深渊试炼');
  expect(letters.map(({ rewards }) => rewards.length)).toEqual([2]);
});
