/*
 * Plays battles from the tap that asks for them to their result, in a game that runs against a
 * simulated server. Each test begins a game of its own with play(), lets time pass or answers
 * settle, and then compares the requests sent, the window in front, the tips told and the server's
 * state. Battles are found through battleIn, which looks into the shared fight layer, so that
 * layer is emptied after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { FIRST_UID } from '../../../sandbox/people/Person';
import { find } from '../../../sandbox/battle/battles';
import { putOn } from '../../../sandbox/pve/relic/board';
import { cleared } from '../../../sandbox/pve/skycrack/period';
import { leadGuild } from '../../../tests/kit/leadGuild';
import { inTabs, openFight } from '../../../tests/kit/openFight';
import { play } from '../../../tests/kit/play';
import { Group, frames } from '../../engine';
import { layers } from '../../framework/view/layers';
import { Vclose } from '../../framework/view/ViewMgr';
import { RelicCtrl } from '../../pve/relic/RelicCtrl';
import { FightType } from '../sim/fightTypes';
import type { FightView } from '../view/FightView';
import { FightCtrl } from './FightCtrl';
import { FightModel } from './FightModel';
import type { Display } from './Mode';

const RIVAL_CELL = 4;

const FRIEND = 11;
const MAZE = 5;
const JOURNEY = 10;
const BRAVE = 33;
const FATE_TEMPLE = 40;
const GUARDIAN = 53;
const STORY = 71;
const SKY_CRACK = 72;

/**
 * Finds a battle's window by its `battle` property, since the layer can also hold plain groups.
 * With several battles the lowest one in the layer is returned, so a test closes one before it
 * looks for the next.
 */
function battleIn(): FightView | null {
  const { LAYER_FIGHT: layer } = layers;
  for (let i = 0; i < layer.count; i++) if ('battle' in layer.at(i)!) return layer.at(i) as FightView;
  return null;
}

afterEach(() => layers.LAYER_FIGHT.clear());

test('a tap in the campaign leads to a battle, and its end to what the player gets', async () => {
  const game = await play();
  await game.open('BattleView');
  game.tap('btnFight');
  // The second tap comes before any time has passed and must not ask again: 173 is sent once.
  game.tap('btnFight');
  await game.pass(500);
  expect([game.sent(173).length, game.front]).toEqual([1, 'ArrayView']);
  game.tap('fight');
  await game.pass(500);
  expect(game.front).toBe('CharpterFightView');
  const { result } = await game.fight(60);
  // Read before the answer settles: read later, it would already hold the reward, and the
  // difference would not be 240.
  const cash = game.world.state.role.numbers['Cash']!;
  await game.settle();
  const { battles, role } = game.world.state;
  expect([game.sent(102)[0].result, result, battles.won[FightType.CAMPAIGN]]).toEqual([1, 1, 1]);
  expect(role.numbers['Cash']! - cash).toBe(240);
  // The rewards land first.
  await game.pass(3000);
  game.tap('okBtn');
  await game.settle();
  expect([game.front, game.told]).toEqual(['BattleView', []]);
});

test('a battle that goes on behind comes back, and nothing is sent; a sixth one is refused', async () => {
  const game = await play();
  await openFight(game, FightType.CAMPAIGN);
  FightModel.ins().cutOutFight();
  expect(battleIn()!.isCutOut).toBe(true);
  // With the battle that went behind, four empty groups make five children in the layer. The
  // campaign still opens, because its own battle is among them; type 2 would be the sixth and is
  // refused before 172 goes out.
  for (let i = 0; i < 4; i++) layers.LAYER_FIGHT.add(new Group());
  await openFight(game, FightType.CAMPAIGN);
  expect([battleIn()!.isCutOut, game.sent(173).length, game.told]).toEqual([false, 1, []]);
  await openFight(game, 2, 1, 1, 1, 1);
  expect([game.sent(172).length, game.told]).toEqual([0, ['后台战斗过多，请稍后再试']]);
});

test('what the server refuses is told, and keeps nobody', async () => {
  const game = await play();
  const refuse = (id: number) => game.world.player.visit!.troubles.set(id, 'no');
  refuse(103);
  await openFight(game, FightType.CAMPAIGN);
  // Taking the tips out here leaves the last check with the second refusal alone. A trouble is
  // good for one request: the next 103 is answered.
  expect([battleIn(), game.told.splice(0)]).toEqual([null, ['服务器繁忙，请稍后重试']]);
  await openFight(game, FightType.CAMPAIGN);
  refuse(102);
  await game.fight(60);
  await game.settle();
  expect([!!battleIn(), game.told]).toEqual([true, ['服务器繁忙，请稍后重试']]);
});

test('a line that breaks in the moment of the tap brings the battle when it is back', async () => {
  const game = await play();
  FightCtrl.ins().setNextOpenWait(false).openFight(FightType.CAMPAIGN);
  await game.settle();
  game.tap('fight');
  // The line is cut with no pause after the tap, so the answer has not been waited for.
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(3000);
  const { steps } = battleIn()!.battle;
  // A window alone proves little: the steps must grow within this second, so the battle really
  // runs.
  await game.pass(1000);
  expect([game.sent(103).length, battleIn()!.battle.steps > steps, game.front]).toEqual([1, true, 'CharpterFightView']);
});

test('who leaves after the last blow has won, once; who only says so has not', async () => {
  const game = await play();
  await openFight(game, FightType.CAMPAIGN);
  const { battle } = battleIn()!;
  while (!battle.isFinish) frames.frame(60);
  // The window closes as soon as the battle is finished, without waiting for a result to be shown.
  // The win must still reach the server, and only once.
  Vclose(battleIn()!);
  await game.settle();
  expect([game.sent(102).length, game.world.state.battles.won]).toEqual([1, { [FightType.CAMPAIGN]: 1 }]);

  await openFight(game, FightType.CAMPAIGN);
  // The claim names a battle that the server knows, but it comes before that battle is fought out,
  // so the wins stay at 1.
  const { fid } = FightCtrl.ins().getDisplay(FightType.CAMPAIGN) as Display;
  const claim = { fid, result: 1, battle_time: 3, total_hurt: 0, resultmd5: '', stateinfo: '', cheatdata: '' };
  FightCtrl.ins().send(102, claim);
  await game.settle();
  expect(game.world.state.battles.won).toEqual({ [FightType.CAMPAIGN]: 1 });
});

test('the server reckons with the power that the player sees: with his spirits, in stories, and in the next battle', async () => {
  const bag = { items: [{ Id: 1, ItemNo: 110001, Amount: 1, IsWarElf: 2, Pos: 1 }], lastId: 1 };
  const game = await play({ bag, tree: { grade: 40 }, skycrack: cleared(3), skyBoosts: { tree: 3 } });
  const compare = () => {
    // The window is looked up anew at each call, so after nextFight this compares the battle that
    // is there by then.
    const { fid, battle: { data } } = battleIn()!, { display } = find(game.world.player, fid!).setup!;
    expect([data.fpA, data.fpB]).toEqual([display.fpA, display.tscore]);
  };
  // The campaign stands last and stays open, because skipFight and nextFight go on from its
  // window.
  for (const [type, ...params] of [[STORY, ...inTabs[STORY]!, 1], [SKY_CRACK, 2, 1, 1], [FightType.CAMPAIGN]] as const) {
    await openFight(game, type, ...params);
    compare();
    if (type !== FightType.CAMPAIGN) Vclose(battleIn()!);
  }
  battleIn()!.skipFight();
  await game.settle();
  FightCtrl.ins().nextFight(FightType.CAMPAIGN);
  await game.settle();
  compare();
});

test('every battle that the client fights begins when it is asked for', async () => {
  // The stellar tower stands above three layers of the sky crack.
  const game = await play({ skycrack: cleared(3) });
  const types = [
    2, 5, 6, 10, 11, 19, 31, 36, 37, 39, 40, 53, 70, 71, 72, 73, 109, 112, 126, 132, 133, 134,
  ];
  const began: unknown[] = [];
  leadGuild(game, {}, 4);
  // In the relic tower somebody must stand in the way, and somebody guard it.
  putOn(game.world.player, RIVAL_CELL);
  RelicCtrl.ins().sendGuardianUI();
  await game.settle();
  // Where they are fought, if not at the first place: in a maze and on a journey 0 is whoever stands in the way.
  const places: Record<number, readonly unknown[]> = {
    [FRIEND]: [FIRST_UID], [MAZE]: [0, 0, 0], [JOURNEY]: [0, 0, 0], [BRAVE]: [{ difficulty: 1 }], [FATE_TEMPLE]: [101, 1],
    [GUARDIAN]: [game.world.state.guard.places.at(-1), 1], [SKY_CRACK]: [2, 1, 1],
  };
  for (const type of types) {
    // `places` goes first, then the tab's parameters with a 1 behind them, then four ones: 72
    // opens with 2, 1, 1, and 71 with what inTabs holds for it and 1.
    await openFight(game, type, ...(places[type] ?? (inTabs[type] ? [...inTabs[type], 1] : [1, 1, 1, 1])));
    // A battle that did not open leaves undefined at its place, so the comparison shows which type
    // failed.
    began.push(battleIn()?.getFightType());
    Vclose(battleIn() ?? 'FightView');
  }
  expect([began, game.told]).toEqual([types, []]);
});
