/*
 * Plays the guardian through a simulated game: the card on the main screen, growth with its
 * rewards, the jump into the chat, and a tap on everything. The tests change the world or call the
 * controllers, let the game settle, and then read the models and the screen.
 */
import { beforeEach, expect, test } from 'vitest';
import { did } from '../../../sandbox/welfare/tasks';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { TaskCtrl } from '../task/TaskCtrl';
import { TaskModel } from '../task/TaskModel';
import { GuardianCtrl } from './GuardianCtrl';
import { GuardianModel } from './GuardianModel';

let game: Game;
/**
 * Settles after the change, so that its messages have reached the client before anything is read.
 */
const say = async (change: () => void) => {
  game.world.world.change(change);
  await game.settle();
};
const diamonds = () => game.world.state.role.numbers['RealYuanBao'];

// A new game for each test, so no level or task is carried over.
beforeEach(async () => {
  game = await play({ role: { numbers: { Grade: 8, RealYuanBao: 0 } }, campaign: { won: 5, last: 0, taken: [] } });
});

test('the card on the main screen follows the tasks, and asks for them once a level', async () => {
  await say(() => did(game.world.player, 'win', 3));
  await say(() => did(game.world.player, 'win', 7));
  // Two of three tasks are done, and the empty list shows that no request 122 went out for it.
  expect([game.text('guardianCard'), game.redDot('guardianCard'), game.sent(122)]).toEqual([expect.stringContaining('2/3'), true, []]);
  game.tap('guardianCard');
  await game.settle();
  // With one task still open the upgrade button is there, but cannot be used.
  expect([game.front, game.part('btnUp').enabled]).toEqual(['GuardianView', false]);
});

test('he grows with all of his tasks, whose rewards come along; a claim for a later level brings nothing', async () => {
  const { player } = game.world;
  await game.open('GuardianView');
  GuardianCtrl.ins().upgrade();
  await game.settle();
  // `splice(0)` empties the messages as it reads them, so the next check sees only newer ones.
  expect([GuardianModel.ins().curLv, game.told.splice(0)]).toEqual([0, ['任务尚未全部完成']]);
  await say(() => {
    did(player, 'win', 200);
    player.state.campaign.won = 10;
  });
  // Those of the second level are fulfilled in part, but are not there yet.
  TaskCtrl.ins().requestTaskReward(1223, 1, 12);
  await game.settle();
  expect(game.told.splice(0)).toEqual(['尚未达成，无法领取']);
  await game.open('GuardianView');
  TaskCtrl.ins().requestTaskReward(1211, 1, 12);
  await game.settle();
  // Asked twice, but the second upgrade has the unfinished tasks of the next level before it: the
  // level ends at 1, not 2.
  for (let i = 0; i < 2; i++) GuardianCtrl.ins().upgrade();
  await game.settle();
  expect([GuardianModel.ins().curLv, diamonds()]).toEqual([1, 60]);
  // The server's state agrees with the client's level, and the tasks are now those of the second
  // level.
  expect([game.world.state.guardian.lv, TaskModel.ins().getTaskList(12).map(({ Id }) => Id).sort()]).toEqual([1, [1221, 1222, 1223]]);
});

test('he sends the player to greet the world, with words that are ready', async () => {
  // Replaces the game from `beforeEach` with one where the guardian already has level 1, as the
  // greeting belongs to the second set of tasks.
  game = await play({ role: { numbers: { Grade: 13 } }, guardian: { lv: 1, day: 0 } });
  // A function, so that the progress is read anew after the greeting was sent.
  const greeting = () => TaskModel.ins().getTaskList(12).find(({ Id }) => Id === 1223)!;
  await game.open('GuardianView');
  game.row('list', TaskModel.ins().getTaskList(12).indexOf(greeting())).tap('btnGet');
  await game.settle();
  const { front } = game;
  game.tap('btnSend');
  await game.settle();
  expect([front, greeting().CurProgress]).toEqual(['ChatView', 1]);
});

test('everything in his window can be tapped', async () => {
  expect(await tapAll(game, 'GuardianView')).toContain('btnGet');
});
