/*
 * Plays the story map through a sandbox game whose server state the tests can read and change.
 * storyAt starts a game at a chosen point of the story and opens its view; the tests then swipe,
 * tap and fight, and let game time pass so that moves and answers finish. They check both what the
 * client shows and what the sandbox has stored. Private members are reached by their names in
 * brackets, so renaming one in the view or its map breaks tests here.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { leave } from '../../../tests/kit/tapAll';
import type { State } from '../../../sandbox/slice';
import { ThemeActivityView } from '../theme/ThemeActivityView';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { FightModel } from '../../battle/flow/FightModel';
import { ForeignCtrl } from '../../pve/foreign/ForeignCtrl';
import type { PlotMainView } from './PlotMainView';
import { PlotHelp } from './PlotHelp';

type Tale = State['plot']['tales'][number];

const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 150, Rare: 6, LockType: 2, ShowItemRed: 1 });

/**
 * The battle type that getPlotFightType gives for 136, which has no entry of its own.
 */
const STORY = 71;

/** Somebody who has come so far in the story of one hero, with it on his screen. */
async function storyAt(tale: Partial<Tale>): Promise<Game> {
  // The wins also go into the battles below, so that both records of the sandbox agree.
  const whole = { won: 0, taken: [], records: [], talk: 0, chosen: {}, isOver: false, ...tale };
  const game = await play({
    heroes: { list: [1, 2, 3, 4, 5, 6].map(hero), lastId: 6 }, role: { numbers: { Grade: 999 } },
    plot: { event: 1, seen: [136], tales: { 136: whole } }, battles: { won: { [STORY]: whole.won } },
  });
  await game.open('ThemeActivityView', 136, 1);
  return game;
}

const panel = () => ThemeActivityView.ins()!.getCurPanel<PlotMainView>()!;
/** The chapters by their places, from the far end to the near one. */
const shown = () => panel()['map']['cards'].map((card) => card?.data.chapter_id ?? 0);

async function swipe(game: Game, dy: number) {
  // Takes the place of setting the finger down; swipe then needs just the point where it is
  // lifted.
  panel()['from'] = 500;
  panel()['swipe']({ stageY: 500 + dy } as any);
  await game.pass(3000);
}

test('a swipe goes a chapter for each 60 pixels, and nothing moves beyond the ends', async () => {
  const game = await storyAt({ won: 9, taken: [1] }), fronts: number[] = [];
  // Nine wins are the 5 passes of chapter 1 and 4 of chapter 2, so chapter 2 is in front, at index
  // 4; 0 marks a place without a card.
  expect(shown()).toEqual([0, 5, 4, 3, 2, 0]);
  // 9 is below the slack and moves nothing. 150 is 2.5 steps and rounds to 3, so -150 goes from 4
  // to 1 and 150 back to 4; 400 stops at the last chapter.
  for (const dy of [9, 10, -10, -150, -400, 150, 400, 400]) {
    await swipe(game, dy);
    fronts.push(shown()[4]!);
  }
  expect([fronts, shown()]).toEqual([[2, 3, 4, 1, 1, 4, 5, 5], [0, 0, 0, 0, 5, 0]]);
  // What the server says in the middle of a step ends it.
  panel()['map'].move(3, true);
  // Shorter than the move, so the news arrives while the cards travel.
  await game.pass(200);
  ThemeActivityModel.ins().postUpdatePlotInfo({ act_type: 136, new_chap_id: 2, new_pass_id: 5, new_pass_no: 10, chat_id: 0 });
  await game.pass(3000);
  expect(shown()).toEqual([0, 5, 4, 3, 2, 0]);
  await swipe(game, 30);
  expect(shown()[4]).toBe(3);
});

test('a chapter that is not reached says why', async () => {
  const game = await storyAt({ won: 9 }), cards = panel()['map']['cards'];
  // Place 3 holds chapter 3, which waits for chapter 2 to be won; place 2 holds chapter 4, which
  // waits for its day.
  for (const place of [3, 2]) cards[place]!['onChapter']();
  expect(game.told).toEqual(['通关第2章 无灯之海解锁', expect.stringMatching(/^\d\d月\d\d日00:00开启$/)]);
});

test('the last pass of a chapter fills its ring, its reward comes once, and the next chapter comes to the front', async () => {
  const game = await storyAt({ won: 9, taken: [1] });
  new Seen(panel()['map'].front!).tap('grpItem');
  await game.pass(1500);
  expect(game.front).toBe('PlotArrayView');
  game.tap('fight');
  await game.pass(3000);
  await game.fight();
  await game.pass(3000);
  expect(game.front).toBe('PlotFightResult');
  await leave(game);
  await game.pass(2000);
  const { plot } = game.world.state, tale = plot.tales[136]!, [record] = tale.records;
  // The hero of the story fights along.
  const { chapter_no, pass_id, status, sys_mercenary } = record!, isThere = sys_mercenary!.some(({ hero_no }) => hero_no === 1023);
  expect([chapter_no, pass_id, status, isThere]).toEqual([2, 5, 1, true]);
  // new_pass_no is now 11 and chapter 1 ends at pass 5, so done is 11 - 5 - 1 = 5 of 5. The reward
  // due is still that of chapter 2 while chapter 3 is current, so the ring aims at the full 360
  // degrees.
  expect([shown(), panel()['target'], PlotHelp.countOf(136, 2)]).toEqual([[0, 0, 5, 4, 3, 0], 360, { done: 5, count: 5 }]);
  await game.open('PlotChapterRewardView', 136);
  const row = new Seen(Vmgr.getView('PlotChapterRewardView')!).row('list', 0);
  expect(row.text('labDesc')).toBe('通关第二章获得(5/5)');
  row.tap('btnGet');
  await game.settle();
  expect([tale.taken, PlotHelp.getPlotMainInfo(136)!.curr_reward_chap_no]).toEqual([[1, 2], 3]);
});

test('who still chooses his heroes when the event ends does not fight for it any more', async () => {
  const game = await storyAt({ won: 7 });
  new Seen(panel()['map'].front!).tap('grpItem');
  await game.pass(1500);
  // The choice of heroes is already open when the event ends, so the refusal comes at the fight
  // button.
  await game.order('event end');
  game.tap('fight');
  await game.pass(3000);
  expect([game.front, game.told]).toEqual(['AirShipView', ['活动已结束']]);
});

test('the chat goes on where it was left, takes one answer, and takes its button away at the end', async () => {
  const game = await storyAt({ won: 5 }), tale = game.world.state.plot.tales[136]!;
  const open = () => game.open('HeroAcousticWin', 1, 1361, 136, 1023);
  expect(game.shows('btnChat')).toBe(true);
  await open();
  await game.pass(1000);
  await leave(game);
  expect(tale.talk).toBe(0);
  await open();
  await game.pass(7000);
  expect([tale.talk, game.shows('grpAnswer')]).toEqual([2, true]);
  // Two answers are tapped before the server replies; one message with a choice goes out.
  game.row('listMsg', 0).tap();
  game.row('listMsg', 1).tap();
  await game.settle();
  expect([game.sent(2444).filter(({ choose }) => choose).length, tale.chosen]).toEqual([1, { 3: 1 }]);
  await leave(game);
  // Written straight into the sandbox to jump close to the end of the chat.
  Object.assign(tale, { talk: 7 });
  await open();
  await game.pass(4000);
  expect([tale.isOver, PlotHelp.getPlotMainInfo(136)!.chat_id]).toEqual([true, 0]);
  await leave(game);
  expect(game.shows('btnChat')).toBe(false);
});

test('a chat whose line is refused ends, and can be opened again', async () => {
  const game = await storyAt({ won: 5 }), open = () => game.open('HeroAcousticWin', 1, 1361, 136, 1023);
  // The refusal meets the first opening; the second one gets through.
  game.world.player.visit!.troubles.set(2444, 'no');
  await open();
  await game.pass(4000);
  expect(game.front).toBe('ThemeActivityView');
  await open();
  await game.pass(4000);
  expect(game.world.state.plot.tales[136]!.talk).toBeGreaterThan(0);
});

test('at midnight the next chapter opens before the eyes of the player', async () => {
  const game = await storyAt({ won: 15 }), front = () => panel()['map'].front!.data.chapter_id;
  const day = PlotHelp.getPlotMainInfo(136)!.day_no;
  expect([day, front()]).toEqual([3, 3]);
  // 86,400 seconds are one day. Chapter 3 is won already, so the day alone holds chapter 4 back.
  game.world.player.world.turnOn(86_400);
  GameSceneModel.ins().setServerOpenDay(2);
  await game.settle();
  expect(front()).toBe(4);
});

test('a win counts, and pays as each pass does, although something else was refused during the battle', async () => {
  const game = await storyAt({ won: 3 });
  new Seen(panel()['map'].front!).tap('grpItem');
  await game.pass(1500);
  game.tap('fight');
  await game.pass(3000);
  // This is the request that gets refused while the battle is still open; the win below has to
  // count all the same.
  ForeignCtrl.ins().sendSweep();
  await game.settle();
  await game.fight();
  await game.pass(3000);
  const { rinfo } = FightModel.ins().getFightResult(STORY)!;
  expect([game.front, game.world.state.plot.tales[136]!.won, rinfo.length]).toEqual(['PlotFightResult', 4, 2]);
});

test('the reward of a whole chapter that was not taken comes when the event ends', async () => {
  const game = await storyAt({ won: 9 });
  // Chapter 1 is won and its reward not taken when these two weeks pass.
  game.world.world.turnOn(14 * 86_400);
  await game.open('ThemeActivityView', 136, 1);
  // Below it the new story introduces itself.
  expect([game.front, game.world.state.plot.tales[136]!.won]).toEqual(['RewardView', 0]);
});

test('where an event has two stories the player turns from one to the other, and the server knows his choice', async () => {
  const game = await storyAt({}), model = ThemeActivityModel.ins(), turn = () => new Seen(panel()).tap('btnOther');
  const shownType = () => panel().type;
  turn();
  turn();
  await game.settle();
  // Two taps before the answer make one message; from 136 the choice sent is 1 - 0 = 1.
  expect(game.sent(1926)).toMatchObject([{ themeact_no: 1, select_type: 1 }]);
  expect(shownType()).toBe(161);
  expect([model.themeMainCfg!.d_hero_plot, game.world.state.plot.choice]).toEqual([1, 1]);
  // The hero of a new story introduces himself.
  Vclose('PlotIntroduceView');
  await game.settle();
  turn();
  await game.settle();
  expect([model.themeMainCfg!.d_hero_plot, shownType()]).toEqual([0, 136]);
  // Where there is no choice, none is remembered; the way is gone all the same.
  model.themeMainCfg!.d_hero_plot = 2;
  model.onPlotSelect({ select_type: 1, plot_get_way_no: 186 });
  await game.settle();
  expect([model.themeMainCfg!.d_hero_plot, shownType()]).toEqual([2, 161]);
});
