/*
 * Plays the foreign land from its window to the results, against a sandbox world that keeps the
 * passes won and the cash. landAt sets the starting point, begin goes through the line-up into a
 * battle, and skip ends the battle of one team, so a pass of two teams takes two skips. The tests
 * compare what was sent, what is in front and what the world has stored. Chapters have eight
 * passes here, so 14 passes won means that 2-7 is next.
 */
import { expect, test } from 'vitest';
import { gameDay, nextDay } from '../../../sandbox/pve/days';
import { type Game, play } from '../../../tests/kit/play';
import { until } from '../../../tests/kit/start';
import { tapAll } from '../../../tests/kit/tapAll';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { layers } from '../../framework/view/layers';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { ForeignModel } from './ForeignModel';
import type { ForeignQueueFightView } from './fight/ForeignQueueFightView';

/**
 * Heroes differ only in number and grade; the grade decides whether a test wins or loses.
 */
const hero = (Id: number, Grade: number) => ({ Id, HeroNo: 1000 + Id, Grade, Rare: 6, LockType: 2, ShowItemRed: 1 });
const heroes = (grade: number) => ({ list: Array.from({ length: 12 }, (_, i) => hero(i + 1, grade)), lastId: 12 });
const campaign = { won: 45, last: 0, taken: [1, 2, 3] }, role = { numbers: { Grade: 999, RealYuanBao: 500 } };
/**
 * The fight type of the second battle in a queue; the result of a whole queue carries 57.
 */
const SECOND_TEAM = 58;

/** Somebody who has won so many passes, with the foreign land on his screen. */
async function landAt(won: number, grade = 200): Promise<Game> {
  // The progress has to be in the world before the window opens, since opening asks for it.
  const game = await play({ heroes: heroes(grade), campaign, role, foreign: { won } });
  await game.open('ForeignInfoView');
  return game;
}

/** The passes that were asked for in the window of the last one. */
const next = (game: Game) => game.sent(2328).map(({ chap, pass }) => `${chap}-${pass}`);
/** The last one whose line-up was asked for. */
const opened = (game: Game) => `${game.sent(1270).at(-1).chapter_no}-${game.sent(1270).at(-1).gate_no}`;
/**
 * Looked up anew on each call, so comparing it with a view held from before tells whether the
 * window was kept or replaced.
 */
const battle = () => Vmgr.getView('ForeignQueueFightView') as ForeignQueueFightView | undefined;

async function begin(game: Game): Promise<ForeignQueueFightView> {
  // The first tap leads to the line-up, the second one there starts the queue. The waits let each
  // window come in before the next tap.
  game.tap('btnFight');
  await game.pass(1000);
  game.tap('fight');
  await game.pass(500);
  // The question does not come up in each test, so it is answered only when it is in front.
  if (game.front === 'ConfirmWin') Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.pass(2500);
  return battle()!;
}

/** The end of the battle that is watched, and what comes by itself behind it. */
async function skip(game: Game, ms = 2500) {
  const view = battle()!;
  // Ends the battle only if its record may be skipped by now; otherwise just the time passes.
  if (view.isRecordDoneWhenSkip()) view.onFightFinish(0);
  await game.pass(ms);
}

/** What the server sends of the second team comes so much later, or never. */
function delaySecondTeam({ world }: Game, ms: number) {
  // The original push is bound first, because the replacement below takes its place on the same
  // player and still has to reach it.
  const { player } = world, push = player.push.bind(player) as (id: number, body: any) => void;
  Object.assign(player, { push: (id: number, body: any) => {
    // Only message 1586 for the second team is held back. With Infinity neither branch runs, and
    // the message is dropped for good.
    if (id !== 1586 || body.battle_type !== SECOND_TEAM) push(id, body);
    else if (ms < Infinity) player.world.clock.after(ms, () => push(id, body));
  } });
}

test('two teams win a pass, then the next one, and the end of a chapter opens a new one for three teams', async () => {
  // Begins at 2-7, so that the two wins below take in both the step to the last pass and the step
  // out of the chapter.
  const game = await landAt(14), view = await begin(game);
  await skip(game);
  // The first win leads to no result yet: the same window goes on with the second team.
  expect([game.front, view.getRecordData().fightType]).toEqual(['ForeignQueueFightView', SECOND_TEAM]);
  await skip(game, 3000);
  // One end is reported for each of the two battles, yet the pass counts once: 14 becomes 15.
  expect([game.front, game.world.state.foreign.won, game.sent(546).length]).toEqual(['ForeignResultView', 15, 2]);
  // Before the last pass of a chapter nothing begins by itself.
  expect(game.text('down')).not.toContain('自动下一关');
  Vmgr.getView('ForeignResultView')!['onFightContinue']();
  await game.pass(2500);
  // Going on from the result in front opens a new window for 2-8; the one behind other screens is
  // reused, as a later test shows.
  expect([game.front, next(game), battle() === view]).toEqual(['ForeignQueueFightView', ['2-8'], false]);
  await skip(game);
  await skip(game, 3000);
  // After the last pass of the chapter the result offers no next one at all.
  expect([game.world.state.foreign.won, game.text('down').includes('下一关')]).toEqual([16, false]);
  Vclose('ForeignResultView');
  await game.settle();
  // The new scene is announced only once the result is closed.
  expect([game.front, Vmgr.getView('ForeignNewOpenView')!.ui.labChapter.text, ForeignModel.ins().isNewScene]).toEqual(['ForeignNewOpenView', 'd3z', true]);
  Vclose('ForeignNewOpenView');
  await game.settle();
  game.tap('btnFight');
  await game.pass(1000);
  // The line-up now has room for three teams, which is what the flag of the new scene stands for.
  expect([opened(game), Vmgr.getView('ArrayQueueView')!._queueDisplay.length]).toEqual(['3-1', 3]);
});

test('the next pass is asked for when ten seconds have passed', async () => {
  const game = await landAt(0);
  await begin(game);
  await skip(game);
  await skip(game, 500);
  expect(game.text('down')).toContain('秒后自动下一关');
  // The two waits enclose the ten seconds: after 9.5 nothing has been asked for, after 13.5 the
  // next pass has.
  await game.pass(9000);
  expect(next(game)).toEqual([]);
  await game.pass(4000);
  expect([next(game), game.front]).toEqual([['1-2'], 'ForeignQueueFightView']);
});

test('a lost battle ends the queue: the others do not fight, and nothing is won', async () => {
  // With 39 won, 5-8 is next, and heroes of grade 20 are too weak for it.
  const game = await landAt(39, 20), view = await begin(game);
  await skip(game);
  // A single battle id shows that the queue stopped at the first defeat.
  expect([game.front, view.getFids().length, view.fightResult!.result]).toEqual(['ForeignResultView', 1, 0]);
  Vclose('ForeignResultView');
  await game.settle();
  // Closing the result also takes the battle off its layer.
  expect([game.world.state.foreign.won, layers.LAYER_FIGHT.count]).toEqual([39, 0]);
});

// Late, the second battle is still watched, so two are seen. When it never comes, the wait of 17
// seconds is long enough for the result to appear with only the first one seen.
test.each([
  { comes: 'five seconds late', ms: 5000, wait: 6000, seen: 2 },
  { comes: 'never', ms: Infinity, wait: 17_000, seen: 1 },
])('the battle of the second team comes $comes: the pass pays once', async ({ ms, wait, seen }) => {
  const game = await landAt(0), { numbers } = game.world.state.role, cash = numbers['Cash'] ?? 0;
  delaySecondTeam(game, ms);
  const view = await begin(game);
  await skip(game, 1000);
  expect([game.front, view.getFids().length]).toEqual(['ForeignQueueFightView', 1]);
  await game.pass(wait);
  // There is a second battle to end only where its message has arrived.
  if (seen > 1) await skip(game);
  expect([game.front, view.getFids().length, view.fightResult!.result]).toEqual(['ForeignResultView', seen, 1]);
  Vclose('ForeignResultView');
  await game.settle();
  // Whether one battle was seen or two, the world pays 6000 once, and the client's own progress
  // agrees.
  expect([game.world.state.foreign.won, (numbers['Cash'] ?? 0) - cash, ForeignModel.ins().pass]).toEqual([1, 6000, 1]);
});

test('behind other screens it ends in the small result, and goes on there', async () => {
  const game = await landAt(3), view = await begin(game);
  // Cut out while the first team is still fighting, so both ends happen behind the reopened
  // window.
  view.cutOutFight(true);
  await game.open('ForeignInfoView');
  // Ends both battles of a pass and hands back what the small result was given.
  const end = async () => {
    await skip(game);
    await skip(game);
    return (Vmgr.getView('CmnCutOutView')! as unknown as { result: object }).result;
  };
  expect(await end()).toMatchObject({ fName: '圣神试炼  1-4', state: 1, fIds: view.getFids(), showNext: true, showNextCD: true, fightType: 57 });
  game.tap('btnBack');
  await game.pass(2000);
  // Behind other screens the same view takes the next pass and stays cut out. Its list of battles
  // starts over at 1.
  expect([next(game), game.front, battle() === view, view.isCutOut, view.getFids().length]).toEqual([['1-5'], 'ForeignInfoView', true, true, 1]);
  await end();
  Vclose('ForeignInfoView');
  // Nothing comes of the next one: the window does not stay.
  game.world.player.visit!.troubles.set(2328, 'no');
  game.tap('btnBack');
  await game.settle();
  // The request for 1-6 is still sent; its refusal must leave no battle on the layer.
  expect([next(game), layers.LAYER_FIGHT.count]).toEqual([['1-5', '1-6'], 0]);
});

test('whoever begins again or leaves says it of all battles; a pass that is won pays no more', async () => {
  const game = await landAt(4), { numbers } = game.world.state.role;
  // Cash is read after the start, so the equal amount at the end means that the second run paid
  // nothing.
  const view = await begin(game), cash = numbers['Cash'];
  game.tap('btnPause');
  game.tap('btnAgain');
  await game.pass(1000);
  // Both battles of the queue are reported as left, though only the first was on screen, and the
  // line-up is asked for the same pass again.
  expect([game.sent(735).map(({ battle_state }) => battle_state), opened(game)]).toEqual([[1, 1], '1-5']);
  expect([layers.LAYER_FIGHT.holds(view), game.front]).toEqual([false, 'ArrayQueueView']);
  // The line-up is open already, so this repeats begin without its first tap.
  game.tap('fight');
  await game.pass(500);
  if (game.front === 'ConfirmWin') Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.pass(2500);
  await skip(game);
  await skip(game);
  expect([game.front, game.world.state.foreign.won, numbers['Cash']]).toEqual(['ForeignResultView', 5, cash]);
});

test('one team alone wins no pass', async () => {
  const game = await landAt(0);
  game.tap('btnFight');
  await game.pass(1000);
  const [, second] = Vmgr.getView('ArrayQueueView')!._queueDisplay;
  // Sent past the window, with a line-up for the second team only, to see that the world itself
  // turns it down.
  FightCtrl.ins().confirmStartQueue({ cinfo: [{ fid: second!.fid!, owarlist: [{ hero_id: 1, pos: 1 }] }] });
  await game.settle();
  expect([game.told, game.world.state.foreign.won]).toEqual([['每支队伍都要出战'], 0]);
});

test('a quick battle counts at once, and a refused one is given back', async () => {
  const game = await landAt(6), { troubles } = game.world.player.visit!;
  await game.open('ForeignSweepView', 1);
  const left = () => game.text('labCount');
  troubles.set(3601, 'no');
  game.tap('btnSweep');
  // Read before any answer has come: the count falls with the tap.
  expect(left()).toBe('剩余次数：0');
  await game.settle();
  expect([left(), game.world.state.foreign.swept]).toEqual(['剩余次数：1', 0]);
  game.tap('btnSweep');
  game.tap('btnSweep');
  game.told.length = 0;
  await game.settle();
  // The two messages are the refused one and one from the double tap, so the second of the quick
  // taps sent nothing.
  expect([left(), game.sent(3601).length, game.world.state.foreign.swept]).toEqual(['剩余次数：0', 2, 1]);
});

test('left open over five in the morning, the land has the quick battles of the new day', async () => {
  const game = await landAt(6), { world, state } = game.world, { foreign } = state;
  // The clock stops 10 short of the new day, and the 15 seconds further down carry it across.
  world.turnOn(nextDay(world) - world.now - 10);
  Object.assign(foreign, { day: gameDay(world), swept: 1 });
  Vclose('ForeignInfoView');
  // Opened again so that the client learns of the quick battle just marked as used.
  await game.open('ForeignInfoView');
  const before = ForeignModel.ins().sweep;
  await game.pass(15_000);
  game.tap('btnSweep');
  await game.settle();
  // The tap only opens the window and uses nothing up, so the count is one higher than
  // yesterday's.
  expect(game.text('labCount')).toBe(`剩余次数：${before + 1}`);
});

test('what waits behind the screen goes when the next pass is skipped, also where that is refused', async () => {
  const game = await landAt(12), view = await begin(game);
  // The same key as the tick box of the window, so going on from the result skips the next battle.
  CommonUtils.saveCheckBState('Foreign_Skip', true);
  view.cutOutFight(true);
  await game.open('ForeignInfoView');
  await skip(game);
  await skip(game);
  game.world.player.visit!.troubles.set(3604, 'no');
  game.tap('btnBack');
  await game.pass(2000);
  // The old battle is cleared before the request goes out, so even a refusal finds the layer
  // empty.
  expect([game.sent(3604).length, game.front, layers.LAYER_FIGHT.count]).toEqual([1, 'ForeignInfoView', 0]);
  CommonUtils.saveCheckBState('Foreign_Skip', false);
});

test('a battle that is skipped shows its small result alone; the chest of a chapter is taken once', async () => {
  const game = await landAt(8);
  CommonUtils.saveCheckBState('Foreign_Skip', true);
  // The tick box reads the stored choice when the window is set up, so the window is opened
  // afresh.
  Vclose('ForeignInfoView');
  await game.open('ForeignInfoView');
  game.tap('btnFight');
  await game.pass(1000);
  expect([game.front, game.world.state.foreign.won, layers.LAYER_FIGHT.count]).toEqual(['CmnCutOutView', 9, 0]);
  Vclose('CmnCutOutView');
  // With eight won, 2-1 is looked at; one step left is chapter 1, whose chest is ready.
  game.tap('btnLeft');
  game.tap('box');
  game.tap('box');
  await game.settle();
  // Two taps leave a single entry.
  expect(game.world.state.foreign.taken).toEqual([1]);
  CommonUtils.saveCheckBState('Foreign_Skip', false);
});

test('whatever a player taps here leads back', async () => {
  const game = await landAt(9);
  FightModel.ins().cutOutFight();
  // The list names what must be among the things tapped; others may be there too.
  expect(await tapAll(game, 'ForeignInfoView')).toEqual(expect.arrayContaining(['btnSweep', 'btnFight', 'pass3']));
});

test('whoever taps before the server has told how far he is asks it again', async () => {
  // landAt would open the window too early: the refusal has to be in place first.
  const game = await play({ heroes: heroes(200), campaign, role, foreign: { won: 9 } });
  game.world.player.visit!.troubles.set(3600, 'no');
  await game.open('ForeignInfoView');
  for (const part of ['btnLeft', 'btnFight']) game.tap(part);
  await game.settle();
  // Neither tap may start a line-up without known progress. Once an answer gets through, nine
  // passes won lead to 2-2.
  expect([game.sent(1270), game.text('labPass')]).toEqual([[], expect.stringContaining('2-2')]);
});

// In the first case the line goes before any battle is seen, so no result is expected; in the
// second the result must still come up.
test.each([
  { when: 'the start is answered', id: 1271, results: 0 },
  { when: 'the last end is answered', id: 546, results: 1 },
])('the line is lost before $when: the pass pays once, and the client knows of it', async ({ id, results }) => {
  const game = await landAt(0), { numbers } = game.world.state.role, cash = numbers['Cash'] ?? 0, { visit } = game.world.player;
  if (results) {
    await begin(game);
    await skip(game);
  } else {
    game.tap('btnFight');
    await game.pass(1000);
  }
  const before = game.sent(id).length;
  // A number delays the answer by so many milliseconds, which leaves time to cut the line after
  // the message has gone out.
  visit!.troubles.set(id, 3000);
  // Called directly because skip would let time pass, and the answer with it.
  if (results) battle()!.onFightFinish(0);
  else game.tap('fight');
  await until(() => game.sent(id).length > before);
  visit!.leave();
  await game.pass(8000);
  expect([game.front === 'ForeignResultView', layers.LAYER_FIGHT.count]).toEqual([results > 0, results]);
  // The win is kept and paid once in both cases, and the client has caught up after the line came
  // back.
  expect([game.world.state.foreign.won, (numbers['Cash'] ?? 0) - cash, ForeignModel.ins().pass]).toEqual([1, 6000, 1]);
});
