/*
 * Follows the idle fight at the bottom of the campaign screen: who stands in it, where it takes
 * place, and whether it rests and ends with its window. campaign starts a game with three heroes,
 * two of them in the saved line-up, and returns functions that read both sides anew at each call.
 * The last test compares counts of objects, timers, frame work and listeners before and after many
 * window changes.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { campaignFoe, fought } from '../../../sandbox/pve/campaign';
import { levels } from '../../../sandbox/pve/levels';
import { play } from '../../../tests/kit/play';
import { frames, Group, stage, type Visual } from '../../engine';
import { FightLineups } from '../../battle/flow/FightLineups';
import { FightModel } from '../../battle/flow/FightModel';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { layers } from '../../framework/view/layers';
import { Vclose } from '../../framework/view/ViewMgr';
import type { IdleFightView } from './fight/IdleFightView';
import { BattleModel } from './BattleModel';

// The layer is shared by all tests here, so what one leaves in it would show up in the next.
afterEach(() => layers.LAYER_FIGHT.clear());

const list = [1001, 1004, 1015].map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 20, Rare: 4, LockType: 2, ShowItemRed: 1 }));
/**
 * The line-up names heroes by their Id and not by HeroNo: team(1, 2) stands for 1001 and 1004.
 */
const team = (...ids: number[]) => ids.map((hero_id) => ({ hero_id, pos: hero_id }));

async function campaign(won: number) {
  const lineup = { owarlist: team(1, 2), assist_id: 0 };
  const game = await play({ campaign: { won, last: 0, taken: [] }, heroes: { list, lastId: 3 }, lineup });
  const view = await game.open('BattleView'), fight = view.ui.field['fight'] as IdleFightView;
  // Plain sort() orders numbers as text. `due` sorts in the same way, so the two lists can still
  // be compared.
  const who = (isB: boolean) => fight.battle.entityMgr.getOneSide(isB).map(({ info }) => info._heroId).sort();
  const due = () => BattleModel.ins().foes.map(({ no }) => no).sort();
  return { game, view, fight, who, due };
}

/** Whatever hangs on something, with itself. */
const partsOf = (one: Visual): Visual[] => {
  const inside = one instanceof Group ? Array.from({ length: one.count }, (_, i) => partsOf(one.at(i)!)) : [];
  return [one, ...inside.flat()];
};
const listeners = (model: object) => [...(model as FightModel)['events']['lists'].values()].flat().length;
/** What could stay behind: objects, timers, what runs in each frame, listeners. Coins are kept for the next foes. */
const all = (coins: Group) => [
  partsOf(stage).length - coins.count, TimerMgr.ins()['handlers'].length, frames.load, listeners(FightModel.ins()), listeners(BattleModel.ins()),
];

test('the saved line-up goes from foe to foe, as they stand in the level that is due; their coins fly to the hook', async () => {
  const { game, view, fight, who, due } = await campaign(3), player = game.world.world.online()[0]!;
  expect([who(false), who(true)]).toEqual([[1001, 1004], due()]);
  // The spy counts the throws and lets the real method run on.
  const pay = vi.spyOn(view.ui.field as any, 'throw');
  game.world.world.change(() => fought(player, levels()[3]!, true));
  await game.pass(30_000);
  expect([fight.battle.idleRound > 1, pay.mock.calls.length > 8, who(false)]).toEqual([true, true, [1001, 1004]]);
  const { idleRound } = fight.battle;
  // Waits for a round to change, so that the foes are read at its start and not in the middle of a
  // fight.
  while (fight.battle.idleRound === idleRound) await game.pass(100);
  expect(who(true)).toEqual(due());
  new FightLineups().arraySetFormation(1, team(1, 3));
  await game.settle();
  // The new line-up takes hold at once: hero 3 is 1015, and the rounds count from 0 again.
  expect([who(false), fight.battle.idleRound]).toEqual([[1001, 1015], 0]);
  // Nobody hears of it, and the line-up screen and battles know of no other one.
  expect([layers.LAYER_FIGHT.count, game.sent(102), game.told]).toEqual([0, [], []]);
});

test('the way leads through other places, and who fights behind the screen stands where the next battle is', async () => {
  const { game, fight } = await campaign(2), player = game.world.world.online()[0]!, places = [fight.battle.mapId];
  game.world.world.change(() => fought(player, levels()[2]!, true));
  // Gives up after 60 steps of half a second. If the place has not changed by then, the set below
  // has one entry and the test fails instead of hanging.
  for (let i = 0; i < 60 && fight.battle.mapId === places[0]; i++) await game.pass(500);
  places.push(fight.battle.mapId);
  expect([new Set(places).size, places[1]]).toEqual([2, campaignFoe(player).map]);
});

test('behind another window it rests; after ten ways there and back nothing is left behind', async () => {
  const { game, view, fight } = await campaign(3), { grpCoins } = view.ui;
  const goAndCome = async () => {
    game.tap('btnBag');
    await game.settle();
    // Noted once the bag is open; the same number two seconds later shows that the fight rests.
    const { steps } = fight.battle;
    await game.pass(2000);
    expect([game.front, fight.battle.steps]).toEqual(['BagView', steps]);
    game.tap('btnCampaign');
    await game.pass(1000);
    expect(fight.battle.steps).toBeGreaterThan(steps);
  };
  const count = async () => {
    // Coins in flight would make the count depend on the moment, so it waits until none is
    // visible.
    while (partsOf(grpCoins).some((one) => one !== grpCoins && one.visible)) await game.pass(100);
    return all(grpCoins);
  };
  // One round trip goes before the first count, so that whatever is made once on the first visit
  // is in both counts.
  await goAndCome();
  const before = await count();
  for (let i = 0; i < 10; i++) await goAndCome();
  expect(await count()).toEqual(before);
  Vclose('BattleView');
  await game.settle();
  // Closing, unlike covering, ends the fight: it is off the stage, and its listener is gone from
  // the shared model.
  expect([fight.stage, fight.battle.isEnd, FightModel.ins()['events'].has('EVENT_IDLE_SHOW_AWARD')]).toEqual([null, true, false]);
});
