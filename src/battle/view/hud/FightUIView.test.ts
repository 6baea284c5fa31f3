/*
 * Runs battles in a fight window and checks what the player sees and can order there: casting,
 * pausing, speed, skipping, assists and the list of states. The helper watch opens a battle and
 * waits until it runs; pass then moves time by hand, frame by frame, so nothing depends on the
 * real clock. Each test gets a new game with all functions open, unless it closes one itself.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { drawSetup } from '../../../../sandbox/battle/draw';
import { type Game, play } from '../../../../tests/kit/play';
import { Seen } from '../../../../tests/kit/Seen';
import { frames } from '../../../engine';
import { gate } from '../../../framework/view/ActivateUtils';
import { viewCode } from '../../../framework/view/ViewCode';
import { Vclose } from '../../../framework/view/ViewMgr';
import { SeedFightView } from '../../../gallery/pages/SeedFightView';
import { FightModel } from '../../flow/FightModel';
import type { FightUIView } from './FightUIView';

let game: Game;
/**
 * The real check is kept because the tests replace it on the shared gate object; afterEach puts it
 * back.
 */
const { isOpen } = gate;

afterEach(() => (gate.isOpen = isOpen));
beforeEach(async () => {
  game = await play();
  gate.isOpen = () => true;
  await viewCode.load('FightView');
});

/**
 * Steps are whole frames of 16, so pass(100) runs 7 of them, 112 in all. The condition is asked
 * before each frame, and one that already holds runs none. Running out of time is no failure here;
 * the expectations that follow must notice it.
 */
function pass(ms: number, until = () => false) {
  for (let left = ms; left > 0 && !until(); left -= 16) frames.frame(16);
}

/** A battle whose fighters have just come in. */
async function watch(isAuto = true, fightType = 1) {
  FightModel.ins().fightAuto = isAuto;
  const { start, display, heroes } = drawSetup(7, { fightType });
  const view = await game.open(SeedFightView, start, display, heroes), hud = view._UILayer as FightUIView;
  pass(3000, () => view.battle.isRunning);
  const cards = hud.ui.listChar.all, orders = () => view.battle.orders.map(([, order]) => order.do);
  return { view, hud, cards, orders, battle: view.battle };
}

test('a tap on a full card casts once, and only while the player decides', async () => {
  const { hud, cards, battle, orders } = await watch(false), [first, second] = cards, com = first!.data._com;
  new Seen(first!).tap('gpCard');
  expect(orders()).toEqual([]);
  com._curRage = first!.data._needRageValue;
  // Setting the rage does not light the card by itself; frames have to run until it shows as full.
  pass(20_000, () => first!.isFull);
  new Seen(first!).tap('gpCard');
  pass(100);
  // The cast has spent the rage, so the next tap, on a card that is no longer full, must add no
  // order.
  expect([com._curRage < first!.data._needRageValue, orders()]).toEqual([true, ['rage']]);
  new Seen(first!).tap('gpCard');
  pass(5000, () => !battle.isPause);

  for (const one of [first!, second!]) one.data._com._curRage = one.data._needRageValue;
  new Seen(hud).tap('btnAuto');
  pass(32);
  // The first 'rage' is the tap from before; the switch to auto brings two more for the two filled
  // heroes, and then its own order.
  expect([orders(), battle.isAuto, hud.ui.btnAuto.label]).toEqual([['rage', 'rage', 'rage', 'auto'], true, '自动']);
  second!.data._com._curRage = second!.data._needRageValue;
  // The rage is enough here, so only the auto mode can refuse this tap, and the count stays at
  // four.
  new Seen(second!).tap('gpCard');
  pass(32);
  expect(orders()).toHaveLength(4);
});

test('a pause during a wind-up holds it; then it ends as it began', async () => {
  const { view, hud, battle } = await watch();
  // The battle pauses itself for a wind-up; the player's pause is laid on top of that one.
  pass(60_000, () => battle.isPause);
  new Seen(hud).tap('btnPause');
  pass(32);
  const { steps } = battle;
  pass(3000);
  // The same number of steps after 3000 more shows that the wind-up did not run out under the
  // player's pause.
  expect([battle.steps, battle.isPause, hud.ui.gpPause.visible]).toEqual([steps, true, true]);
  new Seen(hud).tap('btnContinue');
  pass(10_000, () => !battle.isPause);
  expect([battle.isPause, hud.ui.gpPause.visible, view.battle.isManualPause]).toEqual([false, false, false]);
});

test('the chosen speed is kept, but that of endless battles', async () => {
  const { hud } = await watch();
  const levels = (ui: FightUIView) => [1, 2, 3].map(() => {
    new Seen(ui).tap('btnVeloticy');
    return ui.ui.btnVeloticy.label;
  });
  expect(levels(hud)).toEqual(['x2', 'x1', 'x2']);
  await game.settle();
  expect(game.sent(211).map(({ Speed }) => Speed)).toEqual([2, 1, 2]);
  Vclose(SeedFightView);
  // The second battle begins with the kept speed, and its first tap reaches x4. Its three taps
  // send nothing, so the count of messages below stays at three.
  expect(levels((await watch(true, 23)).hud)).toEqual(['x4', 'x1', 'x2']);
  await game.settle();
  expect(game.sent(211)).toHaveLength(3);
});

test.each([
  ['a type that can be skipped', 3, true, false],
  ['one without a row', 100, false, false],
  ['a function that is closed', 3, true, true],
])('the skip button: %s', async (_, fightType, isVisible, isClosed) => {
  // Closes just the one function, and only in the last row; every other id stays open.
  gate.isOpen = (id) => !isClosed || id !== 1146;
  const { hud, battle } = await watch(true, fightType);
  expect([hud.ui.btnSkip.visible, hud.ui.btnSkip.greyed]).toEqual([isVisible, isClosed]);
  if (isVisible) new Seen(hud).tap('btnSkip');
  // A closed function leaves the button visible but grey, and a tap on it must not end the battle.
  expect(battle.isEnd).toBe(isVisible && !isClosed);
});

test('an assist takes the card of whom he stands in for', async () => {
  const { hud, cards, battle } = await watch(), [assist] = battle.entityMgr.getAssistData(false);
  const places = () => hud.ui.listChar.all.map(({ data }) => data._objectId);
  // The third place is skipped because its hero is the one replaced. The others keep their order
  // and the assist comes last.
  const [a, b, , d, e] = places(), fallen = cards[2]!.data;
  assist!.info._posId = fallen._posId;
  hud.onAssist(assist!);
  pass(600);
  expect([places(), hud.ui.listChar.count]).toEqual([[a, b, d, e, assist!.info._objectId], 5]);
  // Announcing the same assist again must not give him a second card.
  hud.onAssist(assist!);
  expect(places()).toHaveLength(5);
});

test('the list of states has those who come later, and follows into the next battle', async () => {
  const { view, hud, battle } = await watch(), [assist] = battle.entityMgr.getAssistData(false), counts: number[][] = [];
  const count = () => counts.push(['gpOwn', 'gpEnemy'].map((name) => new Seen(view).part(name).count));
  new Seen(hud).tap('btnBuff');
  count();
  // Here the assist has to join in the course of the battle, which raises the own side from 5 to
  // 6.
  pass(90_000, () => assist!.info._isJoinAssist);
  pass(400);
  count();
  // The next battle takes only two of the own fighters, so a list that kept the old ones would
  // show too many.
  view.nextFightStart({ ...view.startRecord, owarlist: view.startRecord.owarlist!.slice(0, 2) });
  pass(400);
  count();
  expect(counts).toEqual([[5, 5], [6, 5], [2, 5]]);
});
