/*
 * Plays battles from a fixed setup in a test game and looks at how their views behave. The
 * yardstick is the record of the same battle fought without a view, compared as text. Each test
 * begins with a fresh game in the shared variable, opens one or more views and lets frames pass by
 * hand. The tests cover speed, hiding, pausing and skipping, battles that replace each other, the
 * countdown, art that is missing or late, and what is left after closing.
 */
import { beforeEach, expect, test } from 'vitest';
import { drawSetup } from '../../../sandbox/battle/draw';
import { fight } from '../../../sandbox/battle/fight';
import { type Game, play } from '../../../tests/kit/play';
import type { StartOptions } from '../../../tests/kit/start';
import { assets, frames, Group, touches, type Visual } from '../../engine';
import { DBFactory } from '../../framework/anim/DBFactory';
import { layers } from '../../framework/view/layers';
import { viewCode } from '../../framework/view/ViewCode';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { SecondFightView } from '../../gallery/pages/SecondFightView';
import { SeedFightView } from '../../gallery/pages/SeedFightView';
import { FightCtrl } from '../flow/FightCtrl';
import { FightModel } from '../flow/FightModel';
import type { Battle } from '../sim/Battle';
import { Shade } from './field/Shade';
import { CountDownView } from './start/CountDownView';

/** Its mode counts down before it begins. */
class CountedFightView extends SeedFightView {
  protected override readonly _isCountDown = true;
}

let game: Game;

async function start(options?: StartOptions) {
  game = await play({}, options);
  await viewCode.load('FightView');
}
beforeEach(() => start());

const textOf = (battle: Battle) => JSON.stringify(battle.record.createReport(true));
/**
 * The setup is drawn from the same number 7 as in open, so both fight the same battle.
 */
const silent = () => textOf(fight(drawSetup(7)));

function open(type = SeedFightView, fightType = 1) {
  const { start, display, heroes } = drawSetup(7, { fightType });
  return game.open(type, start, display, heroes);
}

function pass(ms: number, until = () => false) {
  // Frames are whole, so the time is rounded up: 900 ms become 57 frames, or 912 ms. Nothing is
  // awaited between them, so promises do not settle here; where they must, the tests await
  // game.pass.
  for (let left = ms; left > 0 && !until(); left -= 16) frames.frame(16);
}

/**
 * Searches the whole tree below a group, and also inside those that it has found.
 */
const find = (group: Group, type: Function): Visual[] =>
  Array.from({ length: group.count }, (_, i) => group.at(i)!).flatMap((one) => [
    ...(one instanceof type ? [one] : []), ...(one instanceof Group ? find(one, type) : []),
  ]);

test('a battle goes the same way whether anybody looks or not, at any speed', async () => {
  const expected = silent();
  const watch = async (look: (view: SeedFightView) => void, ms?: number, type = SeedFightView) => {
    const view = await open(type);
    look(view);
    const text = textOf(await game.fight(ms));
    // Each way closes its view before the next one opens, so that no battle is cut out by the
    // following one.
    Vclose(view);
    return text === expected;
  };
  const ways = {
    x1: await watch((view) => view.setTimeScale(1)),
    hurried: await watch((view) => {
      // Stops at the first frame in which the start effect shows, so that the tap meets it.
      pass(5000, () => !!view['_startEffLayer']?.visible);
      touches.down(0, 360, 600);
      // The tap has to begin the battle at once, without another frame.
      expect(view['_isStartFight']).toBe(true);
    }),
    x2: await watch((view) => view.setTimeScale(2)),
    x4: await watch((view) => view.setTimeScale(4)),
    'few frames': await watch((view) => view.setTimeScale(2), 90),
    'hidden for a while': await watch((view) => {
      view.visible = false;
      frames.after(10_000, () => (view.visible = true));
    }),
    'behind another for a while': await watch((view) => {
      frames.after(5000, () => view.cutOutFight(true));
      frames.after(15_000, () => view.cutOutFight(false));
    }),
    'paused for a while': await watch((view) => {
      frames.after(6000, () => view.pauseFight());
      frames.after(9000, () => view.resumeFight());
    }),
    'after a countdown': await watch(() => {}, 60, CountedFightView),
    'skipped while they walk in': await watch((view) => view.skipFight()),
    'skipped later': await watch((view) => frames.after(9000, () => view.skipFight())),
  };
  // Comparing the ways that differ with an empty list makes a failure name them.
  expect(Object.entries(ways).filter(([, isSame]) => !isSame)).toEqual([]);
});

test('a second battle hides the first, which goes on; the one that comes back hides the other', async () => {
  const first = await open(), second = await open(SecondFightView, 2);
  const seen = () => [first.isSeen, second.isSeen];
  const { steps } = first.battle;
  expect(seen()).toEqual([false, true]);
  pass(3000);
  // The first battle is hidden but must have gone on stepping in these three seconds.
  expect(first.battle.steps - steps).toBeGreaterThan(60);
  expect(FightCtrl.ins().returnFightView(1)).toBe(true);
  pass(32);
  expect([seen(), game.front]).toEqual([[true, false], 'SeedFightView']);
  // Closing by fight type 1 takes only the first view; the second stays, though it is hidden.
  FightModel.ins().clostFight(1);
  expect([SeedFightView.ins(), SecondFightView.ins()]).toEqual([undefined, second]);
});

test('a duel does not go on behind another battle', async () => {
  await open(SeedFightView, 11);
  await open(SecondFightView);
  // The duel closes itself when it is cut out, so there is no view left to return to.
  expect([SeedFightView.ins(), FightCtrl.ins().returnFightView(11)]).toEqual([undefined, false]);
});

test('a countdown comes before the start effect, and one that is closed keeps nobody waiting', async () => {
  const view = await open(CountedFightView);
  expect([CountDownView.ins()?.isShow, view.battle.isRunning]).toEqual([true, false]);
  pass(2000);
  expect(view.battle.isRunning).toBe(false);
  Vclose(CountDownView);
  // These 912 ms are less than the 1000 that the view waits after a countdown, closed early or
  // not. The next 1200 go beyond them and leave time for the start effect.
  pass(900);
  expect(view.battle.isRunning).toBe(false);
  pass(1200);
  expect(view.battle.isRunning).toBe(true);
});

test('who cannot be drawn fights as a shade, and whose files come late does not touch a closed battle', async () => {
  const view = await open(), { battle } = view;
  // This game was started without skeletons, so each fighter, those who assist included, must have
  // a shade.
  expect(find(view, Shade)).toHaveLength(battle.entityMgr.getAllEntitysIncludeAssist().length);
  Vclose(view);

  const late: (() => void)[] = [], { build } = DBFactory;
  // Each request for a skeleton now waits until the test answers it, which it does only after the
  // view has closed.
  DBFactory.build = () => new Promise((done) => late.push(() => done(null)));
  const next = await open();
  Vclose(next);
  for (const come of late) come();
  DBFactory.build = build;
  await game.pass(3000);
  // More than ten requests show that loading had really begun; otherwise the two other checks
  // would prove nothing.
  expect([late.length > 10, next.battle.isRunning, find(next, Shade)]).toEqual([true, false, []]);
});

test('battles leave nothing behind', async () => {
  // The game from beforeEach is replaced by one with skeletons, since shades would leave no art to
  // count.
  await start({ skeletons: true });
  const round = async () => {
    const view = await open();
    view.setTimeScale(4);
    pass(4000);
    view.skipFight();
    pass(200);
    Vclose(view);
    await game.pass(500);
    return [frames.load, DBFactory.displayList.size, layers.LAYER_FIGHT.count, Vmgr.getView(SeedFightView), assets.images().length];
  };
  const first = await round();
  for (let i = 0; i < 3; i++) await round();
  // What a first battle leaves may stay, but it must not grow: the fifth round has to end with the
  // same counts as the first.
  expect(await round()).toEqual(first);
});
