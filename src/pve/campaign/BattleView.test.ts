/*
 * Opens the campaign screen in a played game and checks its texts, its marker and its reward
 * banner. campaignAt sets up the game; its win changes the world directly, without a battle on the
 * screen, while two of the tests fight by tapping through the windows. The marker's place is read
 * from positions on the map and not from the model, so a test has to let time pass before it
 * expects the end of a walk.
 */
import { expect, test } from 'vitest';
import { fought } from '../../../sandbox/pve/campaign';
import { levels } from '../../../sandbox/pve/levels';
import { setNumber } from '../../../sandbox/role/role';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { leave, tap, tappable } from '../../../tests/kit/tapAll';
import { Vmgr } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import type { BattleChapterItem } from './BattleChapterItem';
import type { BattleLevelItem } from './BattleLevelItem';
import type { BattleMyInfoItem } from './BattleMyInfoItem';
import type { BattleView } from './BattleView';

async function campaignAt(won: number, Grade = 80) {
  const game = await play({ campaign: { won, last: 0, taken: [] } }), { world } = game.world, player = world.online()[0]!;
  world.change(() => setNumber(player, 'Grade', Grade));
  // Brackets reach the private field, which TypeScript refuses with a dot.
  const view = await game.open('BattleView'), map = (view as BattleView)['map'] as BattleChapterItem;
  const win = async () => {
    world.change(() => fought(player, levels()[player.state.campaign.won]!, true));
    await game.settle();
  };
  /** The level on which the player stands, by what lies under him. */
  const standsOn = () => {
    // The first thing in grpTop is taken for the marker; there is none when nobody stands on the
    // map.
    const me = map.ui.grpTop.at(0) as BattleMyInfoItem | null;
    const levels = [...Array(10).keys()].map((i) => map.ui.grpLevel.at(i)!);
    // The marker's point lies 48 to the right of the level's corner and 74 below it. Within 30
    // units it counts as standing there; farther from all ten, the result is undefined.
    const level = me && levels.find(({ x, y }) => Math.hypot(x + 48 - me.x, y + 74 - me.y) < 30);
    return level ? (level as BattleLevelItem).ui.lblName.text : undefined;
  };
  return { game, view, win, standsOn, player };
}

test('the map shows the way, who stands on it, and the hero who waits; the marker walks on after a win', async () => {
  const { game, win, standsOn } = await campaignAt(0);
  expect([game.text('plate'), game.text('lblPass'), standsOn()]).toEqual(['第1章　云海启程', '第 1-1 关', '1-1']);
  // The first hero waits at level 5, and the bar counts won levels, so it starts at 0 of 5.
  expect([game.text('bar'), /战力　\d+/.test(game.text('lblFoe'))]).toEqual(['0/5', true]);
  await win();
  await game.pass(3000);
  expect([standsOn(), game.text('lblPass'), game.text('bar')]).toEqual(['1-2', '第 1-2 关', '1/5']);
});

test('who comes back from a battle that he has won walks on then, and not before', async () => {
  const { game, standsOn } = await campaignAt(0);
  game.tap('btnFight');
  await game.pass(500);
  game.tap('fight');
  await game.pass(500);
  await leave(game);
  // The win is already counted, but the map lies behind the result and is not redrawn while
  // hidden, so the marker still stands on 1-1.
  expect([game.front, game.world.state.campaign.won, standsOn()]).toEqual(['BaseFightResult', 1, '1-1']);
  await leave(game);
  await game.pass(3000);
  expect([game.front, standsOn()]).toEqual(['BattleView', '1-2']);
});

test('from the result of a win the next level begins in the same window, with the same heroes', async () => {
  const { game } = await campaignAt(0);
  game.tap('btnFight');
  await game.pass(500);
  game.tap('fight');
  await game.pass(500);
  // Kept so that the check below can tell the same window from a newly made one.
  const fight = Vmgr.getView('CharpterFightView');
  await leave(game);
  const next = [...tappable(Vmgr.getView('BaseFightResult')!)].find((one) => new Seen(one).text() === '下一关');
  await tap(game, next!);
  await game.pass(500);
  // The front window must be the very same object, and each of the two messages must have gone out
  // just once by now.
  expect([game.front, Vmgr.getView('CharpterFightView') === fight, game.sent(103).length, game.sent(1067).length]).toEqual([
    'CharpterFightView', true, 1, 1,
  ]);
  await leave(game);
  expect([game.front, game.world.state.campaign.won]).toEqual(['BaseFightResult', 2]);
});

test('the chapter is won: nobody stands on its map, and the button names the level that the next one wants', async () => {
  // Nine levels are won at grade 2, so the next win ends the chapter while the following one still
  // wants grade 3.
  const { game, win, standsOn } = await campaignAt(9, 2);
  await win();
  expect([standsOn(), game.text('btnFight'), game.text('lblPass')]).toEqual([undefined, '3级开启', '下一章　浮空灯市']);
  // Without a level the button is disabled, so the tap must send nothing.
  game.tap('btnFight');
  await game.settle();
  expect(game.sent(173)).toEqual([]);
});

test('the hero who waits at level 5 comes after it, once, and the banner names the next one', async () => {
  const { game, view, win } = await campaignAt(4);
  const { visual: banner } = new Seen((view as BattleView)['reward']);
  const had = HeroModel.ins().heroes.length;
  // At 4 of 5 the hero cannot be taken yet, and a tap on the banner must not ask for him.
  new Seen(banner).tap('imgBanner');
  await game.settle();
  expect([game.text('bar'), game.sent(3006).length]).toEqual(['4/5', 0]);
  await win();
  expect([game.text('imgReady'), game.shows('grpTips')]).toEqual(['点击领取', false]);
  // Two taps come before the game settles; together they may lead to one request and one hero.
  new Seen(banner).tap('imgBanner');
  new Seen(banner).tap('imgBanner');
  await game.settle();
  expect([game.sent(3006), HeroModel.ins().heroes.length - had, game.world.state.campaign.taken]).toEqual([[{ reward_id: 1 }], 1, [1]]);
});
