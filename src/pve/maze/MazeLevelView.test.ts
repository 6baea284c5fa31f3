/*
 * Plays the maze from the player's side, against the sandbox's server and its tables. A test sets
 * up a saved state, opens the room, taps through windows and then compares what the view shows,
 * what was sent and what the server's state holds. State changed behind the client's back goes
 * through world.change and reaches the view when the chapter is asked for again. Time moves when a
 * test lets it pass or settle, so steps that wait for a reply or an animation need that before
 * they look. The last test reads the tables alone and plays nothing.
 */
import { expect, test } from 'vitest';
import type { battle } from '../../../build/types/messages';
import type { MazePass } from '../../../build/types/tables';
import { drawReward } from '../../../sandbox/bag/rewards';
import { wound } from '../../../sandbox/battle/wounds';
import { tables } from '../../../sandbox/data';
import { guestOf } from '../../../sandbox/people/guest';
import { personOf } from '../../../sandbox/people/people';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { FightView } from '../../battle/view/FightView';
import { frames, type Group, stage, type Visual } from '../../engine';
import { DBFactory } from '../../framework/anim/DBFactory';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { Vmgr } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { MAZE_FIGHT } from './MazeConst';
import { MazeCtrl } from './MazeCtrl';
import type { MazeLevelItem } from './MazeLevelItem';
import { MazeModel } from './MazeModel';

/**
 * Ids 1 to 6 give HeroNo 1001 to 1006, so 1012, which a later test wins, is not owned at the
 * start.
 */
const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 120, Rare: 6, LockType: 2, ShowItemRed: 1 });
const heroes = { list: Array.from({ length: 6 }, (_, i) => hero(i + 1)), lastId: 6 };
const campaign = { won: 45, last: 0, taken: [] };
const start = {
  chapter: 1, room: 1, pass: 0, isHard: false, isBoxOpen: false, isFinished: false, offer: null, buffs: [], used: [],
  bought: {}, offered: {}, hired: [], stars: 0, starsPaid: [], period: 0, passed: 0,
};

/** Somebody who stands in the maze, there. */
async function mazeAt(where: object) {
  // `where` comes last and so overrides single fields of `start`; the rest stays as in a fresh
  // maze.
  const game = await play({ heroes, campaign, maze: { ...start, ...where }, role: { numbers: { Grade: 60, MazeCash: 500 } } });
  MazeCtrl.ins().mazeMainUI(true);
  await game.pass(1500);
  return game;
}

/**
 * Asked for anew at each use, since the window can close and a new room replaces its cells and
 * doors. A cell kept from the room before would no longer be the one shown.
 */
const room = () => Vmgr.getView('MazeLevelView')!;
/**
 * Counts along the way, 0 being the first cell of the room; the brackets reach a private field.
 */
const cell = (i: number) => room()['cells'][i]!;

async function tap(game: Game, one: MazeLevelItem) {
  new Seen(one).tap('touchGroup');
  await game.settle();
}

/** Fights for a cell, and sees the result to its end. */
async function fight(game: Game, one: MazeLevelItem) {
  // The cell opens a window whose btnFight leads to the line-up, and `fight` there starts the
  // battle. The cell must be within reach, or btnFight is not shown.
  await tap(game, one);
  game.tap('btnFight');
  await game.pass(1000);
  game.tap('fight');
  await game.pass(1000);
  const view = FightCtrl.ins().getFightViewByType(MAZE_FIGHT) as FightView, { battle } = view;
  view.skipFight();
  await game.pass(3000);
  await leave(game);
  // Once the result is closed the room comes to the front, finds the model marked old and asks for
  // the chapter. The wait covers the reply and the crumbling cells.
  await game.pass(3000);
  return battle;
}

/** Takes one of the treasures. */
async function choose(game: Game, place: number) {
  // Needs the window with the treasures to be open already; `place` counts its cards from 0.
  new Seen(Vmgr.getView('MazeChooseTreasureView')!.ui.grpCards.at(place)!).tap();
  game.tap('btnChoose');
  await game.pass(3000);
}

test('the party fights its way to the door: a card counts in the next battle, cells crumble, the box pays', async () => {
  const game = await mazeAt({}), { maze, wounds, role } = game.world.state;
  // The party stands on cell 0, which is no longer ahead. Of cells 1 and 2 the way is open up to
  // and including the next enemy; that is cell 1, hence 0, 1, 0.
  expect([game.front, cell(0).data.inPos, [0, 1, 2].map((i) => cell(i).data.canRequest)]).toEqual(['MazeLevelView', true, [0, 1, 0]]);
  await tap(game, cell(2));
  expect([game.front, game.text('labFar'), game.shows('btnFight')]).toEqual(['MazeFightPanel', Lang.MAZE_FAR, false]);
  await leave(game);

  expect((await fight(game, cell(1))).extraSkills).toEqual([]);
  expect([game.front, cell(0).visible, cell(1).state, maze.stars, !!wounds['maze']]).toEqual(['MazeLevelView', false, 'buffBox', 1, true]);
  await tap(game, cell(1));
  // Read before the choice, so that the same id can be looked for among the buffs and in the next
  // battle's skills. Taking the second card shows that the place counts, not just the first offer.
  const [, second] = maze.offer!.buff;
  await choose(game, 1);
  expect([game.front, game.world.state.maze.buffs, cell(2).data.canRequest]).toEqual(['MazeLevelView', [second], 1]);

  expect((await fight(game, cell(2))).extraSkills).toEqual([second]);
  await tap(game, cell(2));
  await choose(game, 0);
  const before = role.numbers['MazeCash'];
  // No treasure waits and no cell lies ahead, so the middle place shows the box instead of the
  // closed door.
  expect(room().no2.state).toBe('box');
  new Seen(room().no2).tap('touchGroup');
  // Tapped again before anything settles: the cell must go deaf at the first tap, or the box would
  // be asked for twice.
  expect(() => new Seen(room().no2).tap('touchGroup')).toThrow('No touch is heard');
  await game.settle();
  await leave(game);
  expect([game.world.state.role.numbers['MazeCash']! > before!, room().no2.state]).toEqual([true, 'next']);
  await tap(game, room().no2);
  // The new room has built its own cells and doors. The empty list shows that the player was told
  // nothing on the whole way, such as a refusal.
  expect([MazeModel.ins().mainTemp!.roomId, room()['cells'].length, game.told]).toEqual([2, 3, []]);
});

test('a double door asks before it closes the way back; behind the hard one rewards are doubled', async () => {
  const game = await mazeAt({ room: 5, pass: 53, isBoxOpen: true }), { no1, no2, no3 } = room();
  // The outer two are the double door and the middle one gives way to them. The box has to be open
  // for that, as it is set here.
  expect([no1, no2, no3].map(({ visible }) => visible)).toEqual([true, false, true]);
  await tap(game, no3);
  expect(game.text('groupBg')).toContain(Lang.MAZEHARDLABEL2);
  // The first button declines, so nothing may be sent; the second one below agrees, and `next` 2
  // stands for the hard way.
  Vmgr.getView('ConfirmWin')!.btns[0]!.raise('tap');
  await game.settle();
  expect(game.sent(3202)).toEqual([]);
  await tap(game, no3);
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.settle();
  expect([game.sent(3202), MazeModel.ins().limitIsOpen, game.text('labRoom')]).toEqual([[{ next: 2 }], true, '雾中回廊　第6/9间　困难']);
});

test('at a spring somebody who has fallen wakes, once; a shop sells each thing once; one hero comes along', async () => {
  const game = await mazeAt({ room: 9, pass: 91 }), { player, world } = game.world;
  // Hero 3 falls in the server's state alone; the view learns of it through the refresh that
  // follows.
  world.change(() => wound(player, 'maze', 3, { hp: 0, rage: 0 }));
  MazeCtrl.ins().refreshChapter();
  await game.settle();
  await tap(game, cell(2));
  game.tap('btnWake');
  await game.pass(1500);
  const name = HeroModel.ins().getHeroInfoById(3)!.config!.Name;
  // `splice(0)` reads the messages and empties the list in one go. Health counts in
  // ten-thousandths, as 3000 shows as 30 percent in the next test, so 5000 is half.
  expect([game.told.splice(0), player.state.wounds['maze']![3]!.hp, cell(2).visible]).toEqual([[`${name}醒了过来`], 5000, false]);

  await tap(game, cell(1));
  const cash = player.state.role.numbers['MazeCash']!;
  game.row('list', 0).tap('btnBuy');
  await game.settle();
  await leave(game);
  // Less cash and a missing button together show that the purchase went through and can't be
  // repeated.
  expect([player.state.role.numbers['MazeCash']! < cash, game.row('list', 0).shows('btnBuy')]).toEqual([true, false]);
  await leave(game);

  // Just the place changes; what was bought or woken before stays in the state. As the room
  // differs from the one shown, the view builds its cells anew.
  world.change(() => Object.assign(player.state.maze, { room: 4, pass: 42 }));
  MazeCtrl.ins().refreshChapter();
  await game.pass(1500);
  await tap(game, cell(2));
  // A tap on a row closes the list and opens the hero's own window in its place.
  game.row('list', 1).tap();
  await game.settle();
  expect(game.front).toBe('MazeHireHeroView');
  game.tap('btnHire');
  await game.settle();
  expect([game.front, MazeModel.ins().mainTemp!.hired!.length]).toEqual(['MazeLevelView', 1]);
  await tap(game, cell(3));
  game.tap('btnFight');
  await game.pass(1000);
  expect(Vmgr.getView('MazeArrayView')!._heroList.filter(({ isMercenary }) => isMercenary).length).toBe(1);
});

test('a hired hero who is wounded fights on wounded, and the server takes the win', async () => {
  // The same person gives the same hero Id that the wound and the line-up below refer to, so all
  // three mean one hero.
  const uid = 10_000_003, { Id: helper } = guestOf(personOf(uid));
  const game = await mazeAt({ hired: [uid] }), { player, world } = game.world, fights = FightCtrl.ins();
  world.change(() => wound(player, 'maze', helper, { hp: 3000, rage: 0 }));
  fights.openFight(MAZE_FIGHT, 0, 0);
  await game.settle();
  const { fid } = fights.getDisplay(MAZE_FIGHT) as battle.S2c_display;
  // The index gives the position from 1: the helper stands at 1, the player's heroes 1 and 2 at 2
  // and 3.
  fights.confirmStartFight(fid, MAZE_FIGHT, [helper, 1, 2].map((hero_id, i) => ({ hero_id, pos: i + 1 })));
  await game.pass(1000);
  const view = fights.getFightViewByType(MAZE_FIGHT) as FightView;
  const side = view.battle.entityMgr.getOneSide(false).map(({ info }) => [Number(info._objectId), Math.round(info.hpPercent())]);
  expect(side).toContainEqual([helper, 30]);
  view.skipFight();
  await game.settle();
  expect(view.fightResult?.result).toBe(1);
});

test('stars are paid all at once, also those that were forgotten when the maze begins anew', async () => {
  const game = await mazeAt({ room: 8, pass: 84, isBoxOpen: true, stars: 12 });
  await game.open('MazeBoxRewardView');
  // Progress is capped at what a row asks for: 12 stars show as 10/10 in the first row and as
  // 12/20 in the second.
  expect([0, 1].map((i) => game.row('list', i).text('labDesc'))).toEqual(['本次迷宫累计获得星星(10/10)', '本次迷宫累计获得星星(12/20)']);
  game.row('list', 0).tap('btnGet');
  await game.settle();
  await leave(game);
  // The request names the chapter and no row, so the server itself works out which rewards are
  // due.
  expect([game.sent(3209), game.row('list', 0).shows('imgMark'), game.row('list', 1).text('btnJump')]).toEqual([[{ chapterId: 1 }], true, '未达成']);
  // Taken after the first payment, so the difference below holds just what comes later.
  const { world, player } = game.world, { RealYuanBao = 0 } = player.state.role.numbers;
  world.change(() => (player.state.maze.stars = 20));
  // Two days in seconds, enough for this maze to end with the reward for 20 stars not yet fetched.
  world.turnOn(2 * 86_400);
  await game.pass(70_000);
  // The 2 came without a tap on btnGet. The maze stands at room 1 again, and its stars count from
  // 0 in the row below.
  expect([MazeModel.ins().mainTemp!.roomId, player.state.role.numbers['RealYuanBao']! - RealYuanBao, game.told]).toEqual([1, 2, [Lang.MAZE_OVER]]);
  expect(new Seen(Vmgr.getView('MazeBoxRewardView')!).row('list', 0).text('labDesc')).toBe('本次迷宫累计获得星星(0/10)');
});

test('after the last room a tap leaves, and the way leads into the next chapter', async () => {
  const game = await mazeAt({ room: 9, pass: 95 });
  // The box is still closed, so the first tap opens it; after that the same place is the way out.
  await tap(game, room().no2);
  await leave(game);
  expect(game.text('labHint')).toBe(Lang.MAZE_DONE);
  await tap(game, room().no2);
  expect(Vmgr.getView('MazeLevelView')).toBeUndefined();
  MazeCtrl.ins().mazeMainUI(true);
  await game.settle();
  expect(game.text('labRoom')).toBe('沉灯地宫　第1/9间');
});

test('whatever a player taps here leads back', async () => {
  const game = await mazeAt({ passed: 4, stars: 40 });
  expect(await tapAll(game, 'MazeLevelView')).toEqual(expect.arrayContaining(['btnStar', 'btnBag', 'btnExp']));
});

test('who has passed the third floor often enough gets the hero', async () => {
  // A function, so that the list is read afresh before and after the reward is taken.
  const game = await mazeAt({ passed: 4 }), owns = () => game.world.state.heroes.list.some(({ HeroNo }) => HeroNo === 1012);
  await game.open('MazeLevelExpWin');
  expect([game.text('labProgress'), game.shows('imgDot1'), game.shows('imgDot2'), owns()]).toEqual(['进度4/4', true, true, false]);
  game.tap('grpReward');
  await game.settle();
  expect([game.sent(121), owns()]).toEqual([[{ id: 6302, lv: 1, type: 63 }], true]);
});

test('ten rooms leave no more behind than one', async () => {
  const game = await play({ heroes, campaign, maze: start, role: { numbers: { Grade: 60 } } }, { skeletons: true });
  MazeCtrl.ins().mazeMainUI(true);
  const { player, world } = game.world;
  // The wait lets the animations of the old and the new room run out, or their timers would be
  // counted as left behind.
  const enter = async (no: number, pass: number) => {
    world.change(() => Object.assign(player.state.maze, { room: no, pass }));
    MazeCtrl.ins().refreshChapter();
    await game.pass(3000);
  };
  // Counts a part and whatever lies below it: a leaf is 1, a group with two leaves 3.
  const parts = (group: Visual): number => ((group as Group).$children ?? []).reduce((sum, part) => sum + parts(part), 1);
  const load = () => [TimerMgr.ins().count, frames.load, MazeModel.ins()['events'].size, parts(stage), DBFactory.getDBInfo().numDBs];
  // The first count is made in the room where each round of the loop ends as well, so both counts
  // see the same cells. It also leaves out what is loaded once on the first visit.
  await enter(9, 84);
  const before = load();
  for (let i = 0; i < 5; i++) {
    await enter(6, 53);
    await enter(9, 84);
  }
  expect(load()).toEqual(before);
});

test('behind the hard door every enemy brings at least twice as much', () => {
  const passes = Object.values(tables.MazePass).flatMap((chapter) => Object.values<MazePass>(chapter)).filter((one) => one.LimitReward);
  // A kind of reward that is missing counts as 0, so leaving it out behind the hard door makes a
  // pass poor too.
  const countOf = (no: number, tag: string) => drawReward(no).find(({ tagtype }) => tagtype === tag)?.count ?? 0;
  // One kind that falls short is enough: where the plain reward brings 3, the hard one needs 6,
  // and 5 is poor.
  const isPoor = ({ Reward = 0, LimitReward = 0 }: MazePass) =>
    drawReward(Reward).some(({ tagtype, count }) => countOf(LimitReward, tagtype) < 2 * count);
  // The length guards against an empty selection, which would pass without checking anything.
  // Comparing the list itself names the poor passes when it fails.
  expect([passes.length > 0, passes.filter(isPoor)]).toEqual([true, []]);
});
