/*
 * Plays both endless modes through their real views against the sandbox server, the trial on tab 0
 * and the camps on tab 1. A test sets up a saved state, taps and lets time pass, then compares
 * what is on the screen, what was sent and what the server holds. `begin`, `choose` and `win` are
 * the steps of a run and are used in that order. Besides the normal run, the tests cover refusals,
 * a broken line, the turn of day and week, and what piles up over many battles.
 */
import { expect, test } from 'vitest';
import { nextDay, nextWeek } from '../../../sandbox/pve/days';
import { type Game, play } from '../../../tests/kit/play';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Group, stage } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { Vmgr } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { EndLessCampModel } from './EndLessCampModel';
import { EndLessTrialModel } from './EndLessTrialModel';

/** Five of light, whose week it is, and two others. */
const NOS = [1006, 1010, 1012, 1020, 1021, 1001, 1002];
/**
 * The camp that is open at the start of these tests; its saved waves and rewards are filed under
 * this number.
 */
const LIGHT = 5;
/**
 * The red point that the server keeps for the fight button of the trial.
 */
const FIGHT_RED = 20801;
/** Each of these wins brings one. */
const DUST = 10045;
const campaign = { won: 41, last: 0, taken: [] }, role = { numbers: { Grade: 60 } };
/**
 * A trial in which nothing was won. The tests spread their own fields over it, so they name just
 * what matters to them.
 */
const noTrial = { day: 0, week: 0, start: 1, won: 0, best: 0, taken: [], swept: 0, isAuto: false, order: [] };
/**
 * In `waves` there is a list for each camp with the best wave of each of its layers: `[5, 3]` is
 * layer 1 at wave 5 and layer 2 at wave 3.
 */
const noCamp = { week: 0, waves: {}, taken: {}, isAuto: false, order: {} };

/**
 * Ids follow the places in `NOS` from 1 on, so ids 1 to 5 are the heroes of light and 6 and 7 the
 * others.
 */
const company = (Grade: number, Rare: number) => {
  return { lastId: NOS.length, list: NOS.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade, Rare, LockType: 2, ShowItemRed: 1 })) };
};

/** Somebody who beats everybody here, with this in both modes. */
const strong = (trial: object = {}, camp: object = {}) =>
  play({ role, campaign, heroes: company(200, 12), trial: { ...noTrial, ...trial }, camp: { ...noCamp, ...camp } });

/** From the page into the choice of the first buff. */
async function begin(game: Game, tab = 0) {
  await game.open('EndLessJumpView', tab);
  game.tap('btnFight');
  await game.pass(1000);
  // On the camp tab the line-up has to be filled with heroes before the fight can be asked for.
  if (tab) {
    game.tap('btnOnUp');
    await game.pass(1500);
  }
  game.tap('fight');
  await game.pass(500);
}

/**
 * Confirms one of the offered buffs and waits long enough for the next battle to open.
 */
async function choose(game: Game, place = 0) {
  game.row('listBuff', place).tap();
  game.tap('btnConfirm');
  await game.pass(1500);
}

async function win(game: Game) {
  await game.fight(60);
  await game.settle();
}

/** All that is on the stage. */
const count = (within: Group = stage): number =>
  Array.from({ length: within.count }, (_, i) => within.at(i)!).reduce((sum, one) => sum + 1 + (one instanceof Group ? count(one) : 0), 0);

test('a step won offers buffs, and the battle goes on in the same view, stronger by the chosen one', async () => {
  const game = await strong(), { trial } = game.world.state;
  await begin(game);
  expect(game.front).toBe('EndLessTrialBuffView');
  // Confirming without a choice gives only a hint. `splice(0)` empties the list of hints, so later
  // checks start clean.
  game.tap('btnConfirm');
  expect(game.told.splice(0)).toEqual(['请选择挑战增益']);
  await choose(game);
  // View and battle are both remembered: the view has to remain the same one, while the battle has
  // to be replaced.
  const view = Vmgr.getView('EndlessFightView')!, first = view.battle;
  await win(game);
  expect([game.front, trial.won, game.text('labPoint')]).toEqual(['EndLessTrialBuffView', 1, '即将挑战第2关']);
  // Trying to leave does not close the choice, as the run waits for it.
  await leave(game);
  expect(game.front).toBe('EndLessTrialBuffView');
  // Without a choice one is taken when the time is up.
  const asked = game.sent(829).length;
  await game.pass(61_000);
  // Exactly one more start was sent, the window is gone, and the view is still the one from
  // before.
  expect([game.sent(829).length - asked, Vmgr.getView('EndLessTrialBuffView'), Vmgr.getView('EndlessFightView')]).toEqual([1, undefined, view]);
  // The buff that was sent last is the one the new battle carries as its extra skill.
  expect([view.battle === first, view.battle.extraSkills]).toEqual([false, [game.sent(829).at(-1).buff]]);
});

test('twenty battles in a row leave no more behind than the first ones', async () => {
  // With automatic buffs no window comes between the battles, so the loop has nothing to choose.
  const game = await strong({ isAuto: true, best: 20, won: 0 });
  await begin(game);
  const view = Vmgr.getView('EndlessFightView')!, timers = () => Object.values(TimerMgr.ins()).flat().length, seen: number[][] = [];
  for (let step = 1; step <= 20; step++) {
    expect(view.round).toBe(step);
    await game.fight(60);
    await game.pass(100);
    // The first count is taken at step 3, when what is made once and kept already exists.
    if (step === 3 || step === 20) seen.push([count(), timers()]);
  }
  expect(game.world.state.trial.won).toBe(20);
  // There are 17 battles between the two counts. Three forgotten parts in each would make 51 and
  // break the limit of 40.
  expect(seen[1]![0]).toBeLessThanOrEqual(seen[0]![0]! + 40);
  // One timer left behind by each battle would add 17, far more than the 2 allowed.
  expect(seen[1]![1]).toBeLessThanOrEqual(seen[0]![1]! + 2);
});

test('a run that was lost is settled, and the page shows where the player stands now', async () => {
  const game = await strong({ isAuto: true, best: 20 }), { trial } = game.world.state;
  await begin(game);
  // Two battles are won; the third is then left through the pause menu.
  for (let i = 0; i < 2; i++) {
    await game.fight(60);
    await game.pass(100);
  }
  await game.pass(2000);
  game.tap('btnPause');
  game.tap('btnExit');
  await game.pass(1000);
  expect([game.front, game.text('lblTips'), trial.run]).toEqual(['EndlessRewardView', '今日通关2关，最高记录第20关', undefined]);
  // More than one window may lie on top of each other here, so it leaves until the page is in
  // front.
  while (game.front === 'EndlessRewardView') await leave(game);
  // Two steps were won from step 1 on, hence the next run starts at 3.
  expect([game.front, game.text('labGadGo'), game.text('labBegin')]).toEqual(['EndLessJumpView', '今日通关：2关', '起始关卡：第3关']);
});

test('what was won with the last blow still counts for who leaves at once', async () => {
  const game = await strong(), { trial } = game.world.state;
  await begin(game);
  await choose(game);
  const view = Vmgr.getView('EndlessFightView')!;
  // The battle has to run before it can be stepped by hand.
  while (!view.battle.isRunning) await game.pass(16);
  // Steps the battle to its end without any time passing for the view, so that the view is closed
  // before it could go on by itself.
  while (!view.battle.isFinish) view.battle.step();
  Vmgr.close(view);
  await game.pass(1000);
  // The result was sent once, not twice, and the win is part of the settlement.
  expect([game.sent(830).length, trial.won, game.front, game.text('lblTips')]).toEqual([1, 1, 'EndlessRewardView', expect.stringContaining('今日通关1关')]);
});

// Result and next start are refused in both modes, and each time the run has to end on the page
// without a battle view left behind.
test.each([
  ['the result of a step', 0, 830], ['the next step', 0, 829], ['the result of a wave', 1, 1125], ['the next wave', 1, 1134],
])('%s is refused: the player stands on the page of the mode, and can begin anew', async (_, tab, question) => {
  const game = await strong(), { player } = game.world;
  await begin(game, tab);
  await choose(game);
  // Set after the first start went through, so that the refusal meets the later question.
  player.visit!.troubles.set(question, 'no');
  await win(game);
  // A start is sent after a buff was chosen; a result goes out by itself after the battle.
  if (question === 829 || question === 1134) await choose(game);
  else await game.pass(16_000);
  // The battle type is 41 for the camps and 23 for the trial. Nothing may be left under it, or the
  // fight button would bring back a dead run.
  expect([game.front, game.told.length > 0, FightCtrl.ins().getFightViewByType(tab ? 41 : 23)]).toEqual(['EndLessJumpView', true, undefined]);
  game.tap('btnFight');
  await game.pass(1000);
  expect(game.front).toMatch(/^ArrayEndless/);
});

// The line is cut at the very moment the question reaches the server. After a lost result the
// choice of buffs still comes; after a lost start the player lands on the main view and is told
// so.
test.each([['the result of a step', 830, 'EndLessTrialBuffView'], ['the next step', 829, 'AirShipView']])(
  'a line that breaks with %s leaves nobody waiting', async (_, question, front) => {
    const game = await strong(), { world } = game;
    await begin(game);
    await choose(game);
    world.world.onMessage = (id) => {
      if (id !== question) return;
      // The hook removes itself first, so that the same question cannot cut the line a second
      // time.
      world.world.onMessage = null;
      world.cut();
      // Lets the game connect again after the cut.
      world.lineIs = 'up';
    };
    await win(game);
    if (question === 829) await choose(game);
    await game.pass(5000);
    expect([game.front, game.told.at(-1)]).toEqual([front, question === 829 ? Lang.LOST_DEED : Lang.NET_RECONNECT_SUCES]);
  },
);

test('five clears a day pay, and whoever wants more is asked first; quick battles are for who has won all', async () => {
  const game = await strong({ start: 1, won: 5, best: 5 }), { trial } = game.world.state;
  await game.open('EndLessJumpView');
  expect([game.shows('labGetMsg'), game.shows('btnGet')]).toEqual([true, true]);
  game.tap('btnFight');
  await game.settle();
  // With five steps won the fight asks for a confirmation first, and nothing was sent to the
  // server yet.
  expect([game.front, game.sent(816)]).toEqual(['ConfirmWin', []]);
  await leave(game);
  game.tap('btnGet');
  await game.settle();
  await leave(game);
  // The reward of step 5 is noted as taken, and the text counts five more steps to the next one.
  expect([trial.taken, game.shows('btnGet'), game.text('labCanGet')]).toEqual([[5], false, '再通关5关可领取']);
  game.tap('btn_autoSet');
  expect(game.told).toEqual(['通关20关后开启增益自动设置']);

  // The twelve rewards taken are those of steps 5, 10 and so on up to 60, which is also the best
  // step, so nothing is left to fetch.
  const other = await strong({ start: 56, won: 55, best: 60, taken: Array.from({ length: 12 }, (_, i) => 5 * (i + 1)) });
  await other.open('EndLessJumpView');
  expect([other.shows('btnFight'), other.text('btnSweep'), other.text('firReward')]).toEqual([false, '快速战斗', '首通奖励已全部领取']);
  for (let i = 0; i < 2; i++) {
    other.tap('btnSweep');
    await other.settle();
    await leave(other);
    if (other.front !== 'EndLessJumpView') await leave(other);
  }
  other.tap('btnSweep');
  // The third tap is answered with a hint alone: still only two quick battles were sent.
  expect([other.text('btnSweep'), other.told, other.sent(1417).length]).toEqual(['明日再来', ['今日快速战斗次数已用完'], 2]);
});

test("a friend's hero comes along unless he is too strong, stands in the line-up and fights", async () => {
  // Weaker heroes than elsewhere, so that a friend's hero can be too strong for them.
  const game = await play({ role, campaign, heroes: company(90, 8), trial: noTrial });
  await game.open('EndLessJumpView');
  game.tap('btnFriend');
  await game.settle();
  // A friend's hero may have at most 1.2 times the power of the player's strongest one.
  const { allFriHero = [] } = EndLessTrialModel.ins().allInfo, limit = 1.2 * HeroModel.ins().getMaxFight();
  // Four heroes are offered, and one of them is over the limit.
  expect([allFriHero.length, allFriHero.filter(({ score }) => score > limit).length]).toEqual([4, 1]);
  expect([game.row('friList', 0).shows('labOver'), game.row('friList', 0).shows('btnSelect')]).toEqual([true, false]);
  game.row('friList', 1).tap('btnSelect');
  await game.settle();
  const { id } = EndLessTrialModel.ins().allInfo.allyHero!;
  // The chosen hero, tapped in row 1, is now expected in row 0.
  expect(game.row('friList', 0).shows('imgHadSel')).toBe(true);
  // What still waits is an own hero to lend.
  expect([0, 1].map((i) => game.row('tabs', i).shows('imgRed'))).toEqual([false, true]);
  await leave(game);
  game.tap('btnFight');
  await game.pass(1000);
  const view = Vmgr.getView('ArrayEndlessTrailView')!;
  // Goes through a copy, because removing heroes changes the line-up it reads from. Afterwards the
  // friend's hero stands alone.
  for (const one of [...view._curArray]) view.removeById(one.id);
  game.row('listHero', view._heroList.findIndex(({ Id }) => Id === id)).tap();
  game.tap('fight');
  await game.pass(500);
  // If the game asks back about the line-up, the second button goes on.
  if (game.front === 'ConfirmWin') Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.pass(500);
  await choose(game);
  // The player's side holds just the borrowed hero.
  expect(Vmgr.getView('EndlessFightView')!.battle.entityMgr.getOneSide(false).map(({ info }) => Number(info._objectId))).toEqual([id]);
});

test('behind the last wave of a layer the next one begins in the same view, if it finds whom it wants', async () => {
  const game = await strong({}, { isAuto: true, waves: { [LIGHT]: [] } }), { camp } = game.world.state;
  await begin(game, 1);
  const view = Vmgr.getView('EndlessCampFightView')!;
  // Layer 1 has five waves, and with automatic buffs they follow each other without a tap.
  for (let wave = 1; wave <= 5; wave++) {
    await game.fight(60);
    await game.pass(200);
  }
  // Layer 1 stands at wave 5, the view is the same object, and the battle in it belongs to layer
  // 2, wave 1.
  expect([camp.waves[LIGHT], Vmgr.getView('EndlessCampFightView') === view, view.startRecord.camplongfight]).toMatchObject([[5], true, { level: 2, wave: 1 }]);
  expect(game.told).toContain('开始挑战下一层');
  await game.pass(2000);
  game.tap('btnPause');
  game.tap('btnExit');
  await game.pass(1500);
  // The settlement names the last wave that was won, not the one of layer 2 that was left.
  expect([game.front, game.text('lblTips')]).toEqual(['EndlessCampRewardView', expect.stringContaining('第1层 第5波')]);
  // From its button the next layer's line-up comes.
  game.tap('btnAgain');
  await game.pass(1500);
  expect([game.front, EndLessCampModel.ins().lastLevel]).toEqual(['ArrayEndlessCampView', 2]);
});

test('the first win at some waves of a layer is paid once', async () => {
  const game = await strong({}, { waves: { [LIGHT]: [5, 3] } }), { camp } = game.world.state;
  await game.open('EndLessJumpView', 1);
  const prize = game.row('listPrize', 0);
  // Layer 2 stands at wave 3, which is enough for the first prize but not for the second.
  expect([prize.shows('btnGet'), game.row('listPrize', 1).shows('btnGet')]).toEqual([true, false]);
  prize.tap('btnGet');
  await game.settle();
  // The server notes layer and wave together, and the row changes to its badge.
  expect([prize.shows('imgTaken'), camp.taken]).toEqual([true, { [LIGHT]: [{ level: 2, wave: 3 }] }]);
});

test('the layers of a camp begin with the ones that he plays, also for who comes back to them', async () => {
  const game = await strong({}, { waves: { [LIGHT]: [5, 5, 5, 2] } });
  await game.open('EndLessJumpView', 1);
  // The player is on layer 4, so the list must already be scrolled down when it is first shown.
  const first = game.part('scroll').scrollY;
  // Goes to the other tab and back, which adds the page anew.
  for (const tab of [0, 1]) {
    game.row('tabs', tab).tap();
    await game.settle();
  }
  expect([first > 0, game.part('scroll').scrollY]).toEqual([true, first]);
});

test('first wins whose reward nobody has taken are paid when the camp closes', async () => {
  const game = await strong({}, { waves: { [LIGHT]: [5, 3] }, taken: { [LIGHT]: [{ level: 1, wave: 3 }] } }), { world, state } = game.world;
  await game.open('EndLessJumpView', 1);
  // Puts the clock a little past the turn of the week, when the camp closes.
  world.turnOn(nextWeek(world) - world.now + 60);
  await game.settle();
  // One reward had been taken before. The two open ones are paid now, which makes two pieces of
  // dust and three entries.
  expect([game.held(DUST), state.camp.taken[LIGHT]!.length]).toEqual([2, 3]);
});

test('a camp without enough of its heroes is refused by the server too', async () => {
  const game = await strong({}, { waves: { [LIGHT]: [5, 5, 5] } });
  await game.open('EndLessJumpView', 1);
  game.tap('btnFight');
  await game.pass(1000);
  const { buffs = [] } = FightCtrl.ins().getDisplay(41) as { buffs?: number[] };
  // Asks for the battle directly, past the checks of the line-up view. Hero 1 is of light but hero
  // 6 is not, so the layer finds too few of its camp.
  FightCtrl.ins().openFight(41, buffs[0], [{ hero_id: 6, pos: 1 }, { hero_id: 1, pos: 2 }]);
  await game.pass(1500);
  expect([game.told, Vmgr.getView('EndlessCampFightView')]).toEqual([['阵营英雄不足，无法挑战本层'], undefined]);
});

test('the day turns: what was won pays anew, and a run that went on is settled', async () => {
  const game = await strong({ isAuto: true, best: 20 }), { world, state } = game.world;
  await begin(game);
  await game.fight(60);
  await game.pass(100);
  // Lands just behind the turn of the day while the run is still open.
  world.turnOn(nextDay(world) - world.now + 60);
  await game.settle();
  // The run is gone, its one win is kept, and the new day starts behind it at step 2.
  expect([state.trial.run, state.trial.start, state.trial.won]).toEqual([undefined, 2, 1]);
});

test('at five o’clock the open page begins the new day, and its red point comes back', async () => {
  // Steps 19 to 23 were won today, which makes the five that the page shows first.
  const game = await strong({ best: 23, won: 23, start: 19 }), { world, state } = game.world;
  await game.open('EndLessJumpView', 0);
  const shown = () => [game.text('labGadGo'), state.redTips.includes(FIGHT_RED)], before = shown();
  world.turnOn(nextDay(world) - world.now - 5);
  // The turn of the day falls into this stretch, with the page open all the time.
  await game.pass(70_000);
  // The count is back at 0, and the red point that was out is lit again.
  expect([before, shown()]).toEqual([['今日通关：5关', false], ['今日通关：0关', true]]);
});

test('who looks at all camps as the week turns sees which one it belongs to, and that nothing is won in it yet', async () => {
  // Camp 1 still has waves of an earlier time, though it is not its week.
  const game = await strong({}, { waves: { 1: [5, 2] } }), { world } = game.world;
  await game.open('EndLessCampAllView');
  // Reads for each row whether it carries the mark of the open camp.
  const open = () => EndLessCampModel.ins().camps.map((_, i) => game.row('list', i).shows('imgOpen'));
  const shown = () => [open(), game.row('list', 0).text('labFar')], before = shown();
  world.turnOn(nextWeek(world) - world.now - 3);
  await game.pass(6000);
  // The open camp moves from the last row to the first, and the old waves of that camp no longer
  // count.
  expect([before, shown()]).toEqual([[[false, false, false, true], '2层2波'], [[true, false, false, false], '尚未挑战']]);
});

test.each([['trial', 0, 2430], ['camp', 1, 2550]] as const)('where the server refuses, the box for buffs of the %s stays as it was', async (_, tab, id) => {
  const game = await strong({ best: 23, won: 23, start: 22 }, { waves: { [LIGHT]: [5, 2] } });
  await game.open('EndLessJumpView', tab);
  game.tap('btn_autoSet');
  await game.settle();
  // Set after the box was opened, so that just the change itself is refused.
  game.world.player.visit!.troubles.set(id, 'no');
  game.tap('chkAuto');
  await game.settle();
  // Remembered before the second tap, which is expected to go through and would hide the state
  // after the refusal.
  const refused = game.part('chkAuto').selected;
  game.tap('chkAuto');
  await game.settle();
  expect([refused, game.part('chkAuto').selected]).toEqual([false, true]);
});

test('whatever a player taps here leads back', async () => {
  const game = await strong({ best: 23, won: 23, start: 22 }, { waves: { [LIGHT]: [5, 2] } });
  // The names that come back are checked as well, since a walk that reached none of the main
  // buttons would prove nothing.
  expect(await tapAll(game, 'EndLessJumpView', 0)).toEqual(expect.arrayContaining(['btnFight', 'btnFriend', 'btnReward', 'btn_autoSet']));
  expect(await tapAll(game, 'EndLessJumpView', 1)).toEqual(expect.arrayContaining(['btnCamps', 'btnRank', 'btnFight']));
});
