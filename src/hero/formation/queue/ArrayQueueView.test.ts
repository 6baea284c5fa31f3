/*
 * Plays the line-up screen for two teams on a floor of the tower, from choosing heroes to the
 * request 1271 and the battles after it. `start` stores a line-up for each of two fight types,
 * which become the two teams, opens the screen and returns it with `tapHero`. The tests then read
 * the teams with `places`, the toasts in `game.told` and the requests with `game.sent`. Where
 * toasts are read with `splice(0)` they are emptied too, so the next check sees only new ones.
 */
import { afterEach, expect, onTestFinished, test } from 'vitest';
import { type Game, play } from '../../../../tests/kit/play';
import { tapAll } from '../../../../tests/kit/tapAll';
import { host } from '../../../engine';
import { layers } from '../../../framework/view/layers';
import { Vclose, Vmgr } from '../../../framework/view/ViewMgr';
import { MAIN_TOWER } from '../../../pve/tower/TowerConst';
import { AssistFightModel } from '../../AssistFightModel';
import { TowerCtrl } from '../../../pve/tower/TowerCtrl';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import type { ArrayQueueView } from './ArrayQueueView';

const FIRST = 17;
const SECOND = 63;
/** Twelve who differ, and one more of the first. */
const nos = [1001, 1002, 1004, 1006, 1008, 1009, 1015, 1016, 1003, 1005, 1007, 1010, 1001];
/**
 * Ids follow the order of `nos`: id 6 is 1009, and id 13 is a second 1001 beside id 1.
 */
const heroes = { lastId: 13, list: nos.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 100, Rare: 6, LockType: 2 })) };
/**
 * Floor 801 is done, so 802, which `open` asks for, comes next.
 */
const tower = { lv: { 1: 0, 2: 0, 3: 0, 4: 0, 5: 801 }, fights: {}, day: 0, swept: 0, bought: 0, guide: 2 };
/**
 * Places follow the order of the ids: `team(6, 7)` puts 6 on place 1 and 7 on place 2.
 */
const team = (...ids: number[]) => ({ owarlist: ids.map((hero_id, i) => ({ hero_id, pos: i + 1 })), assist_id: 0 });

// Keeps what one test left in the layer of fights out of the next.
afterEach(() => layers.LAYER_FIGHT.clear());

async function open(game: Game): Promise<ArrayQueueView> {
  FightCtrl.ins().setNextOpenWait(false).openTowerFight(802, MAIN_TOWER);
  await game.settle();
  return Vmgr.getView('ArrayQueueView')!;
}

/** A floor for two teams: those have fought the last one. */
async function start(first = team(1, 2, 3, 4, 5), second = team(6), hasAssists = false, more: object = {}) {
  const battles = { won: {}, records: [], sent: { [FIRST]: first, [SECOND]: second } };
  const campaign = { won: 250, last: 0, taken: [1, 2, 3] }, role = { numbers: { Grade: 999 } };
  const game = await play({ heroes, tower, battles, campaign, role, ...more });
  // Set at each start, to false as well, so that no test depends on what another one unlocked.
  AssistFightModel.ins().setUnlocked(hasAssists);
  const view = await open(game), tapHero = (id: number) => game.row('listHero', view._heroList.findIndex(({ Id }) => Id === id)).tap();
  return { game, view, tapHero };
}

/** By team: who stands where, and how many can be seen. */
const places = ({ _queueTeamA: teams }: ArrayQueueView) => teams.map((all) => Object.fromEntries(all.map(({ pos, id }) => [pos, id])));
/**
 * Counts figures on the stage, so [0, 4] means that the second team is shown, with four.
 */
const shown = ({ _queueTeamA: teams }: ArrayQueueView) => teams.map((all) => all.filter(({ entity }) => entity?.stage).length);

test('a hero comes over from the other team, which keeps its last one; nobody comes into a full team', async () => {
  const { game, view, tapHero } = await start();
  // Team 1 is full as well, but the rule about the last hero is checked first, so its toast is the
  // one that comes.
  tapHero(6);
  expect([game.told.splice(0), places(view)[1]]).toEqual([['需保留1名英雄在队伍中'], { 1: 6 }]);
  game.row('tabTeam', 1).tap();
  // 3 and 1 come over and 7 comes from outside, each to the lowest free place. 13 has the same
  // number as 1 and is refused. The places left in team 1 stay empty.
  for (const id of [3, 1, 7, 13]) tapHero(id);
  expect(places(view)).toEqual([{ 2: 2, 4: 4, 5: 5 }, { 1: 6, 2: 3, 3: 1, 4: 7 }]);
  expect([shown(view), view._heroList.find(({ Id }) => Id === 3)!.teamNo, game.told.splice(0)]).toEqual([[0, 4], 2, ['已有相同英雄上阵']]);
  // 8 takes the fifth place, so 2 is refused and stays in team 1.
  tapHero(8);
  tapHero(2);
  expect([game.told, places(view)[0]]).toEqual([['队伍人数已达上限'], { 2: 2, 4: 4, 5: 5 }]);
});

test('an empty team is named, and all begin with one request', async () => {
  const { game, view, tapHero } = await start();
  game.row('tabTeam', 1).tap();
  // The team that is shown may lose its last hero; that it is empty is found at the tap for the
  // battle.
  tapHero(6);
  game.tap('fight');
  await game.pass(500);
  expect([game.told, game.sent(1271)]).toEqual([['2队至少上阵1个英雄'], []]);
  tapHero(7);
  const fids = view._queueDisplay.map(({ fid }) => fid);
  game.tap('fight');
  await game.settle();
  const [{ cinfo }] = game.sent(1271);
  expect(cinfo.map(({ fid }: { fid: string }) => fid)).toEqual(fids);
  expect(cinfo[1].owarlist).toEqual([{ hero_id: 7, pos: 1 }]);
  expect([game.front, Vmgr.getView('ArrayQueueView')]).toEqual(['TowerFightView', undefined]);
});

test('in the window for their order two teams change places, or two heroes', async () => {
  const { game, view } = await start(team(1, 2, 3), team(6, 7));
  // A row has six cells, the whole team and five places, so `cell(1, 3)` is index 9.
  const cell = (row: number, place: number) => game.row('list', row * 6 + place).tap();
  game.tap('change');
  await game.settle();
  // First the teams change: 6 and 7 come to row 0, and 1, 2 and 3 to row 1. Then 6 changes with 3,
  // and 7 with the empty fifth place. The last pair is two empty places, which changes nothing and
  // brings no toast.
  cell(0, 0);
  cell(1, 0);
  cell(0, 1);
  cell(1, 3);
  cell(0, 2);
  cell(1, 5);
  cell(0, 3);
  cell(1, 4);
  // Until the button is tapped the screen behind keeps its former teams.
  expect(places(view)).toEqual([{ 1: 1, 2: 2, 3: 3 }, { 1: 6, 2: 7 }]);
  game.tap('btnSure');
  await game.settle();
  expect([places(view), shown(view), game.told]).toEqual([[{ 1: 3 }, { 1: 1, 2: 2, 3: 6, 5: 7 }], [1, 0], []]);
});

test('the start is refused: the player is told, and finds his teams as he left them', async () => {
  const { game, view, tapHero } = await start(team(1, 2, 3), team(6, 7));
  game.row('tabTeam', 1).tap();
  for (const id of [2, 9]) tapHero(id);
  const left = places(view);
  game.world.player.visit!.troubles.set(1271, 'no');
  game.tap('fight');
  await game.settle();
  // The screen has closed despite the refusal, because `dealFight` closes it without waiting for
  // an answer.
  expect([game.told, game.front === 'ArrayQueueView']).toEqual([['服务器繁忙，请稍后重试'], false]);
  // Opened again, it must show the teams as changed here, with 2 and 9 in the second, and not
  // those from the start.
  expect(places(await open(game))).toEqual(left);
});

test('a line that breaks in the moment of the tap brings the battles when it is back, once', async () => {
  const { game } = await start(team(1, 2, 3), team(6, 7));
  game.tap('fight');
  // No time passes between the tap and the cut. The player does nothing more, so the battles have
  // to come by themselves, with one request counted.
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(3000);
  expect([game.sent(1271).length, game.front]).toEqual([1, 'TowerFightView']);
});

test('nobody fights for two teams, no team is empty, and none has strangers', async () => {
  const { game, view } = await start(team(1, 2, 3), team(6, 7)), [one, two] = view._queueDisplay.map(({ fid }) => ({ fid: fid! }));
  // Beside 1 and 2 in the first team, the second has in turn: 1 once more, 2 as its assist,
  // nobody, and an id the player does not own. The controller is called directly, past the checks
  // of the screen.
  for (const second of [team(1), { ...team(6), assist_id: 2 }, team(), team(99)]) {
    FightCtrl.ins().confirmStartQueue({ cinfo: [{ ...one!, ...team(1, 2) }, { ...two!, ...second }] });
  }
  await game.settle();
  expect(game.told).toEqual(Array(4).fill('布阵有误，请重新布阵'));
});

test('with assists open one comes over as the assist of a full team; a team without one is named before the start', async () => {
  const { game, view, tapHero } = await start(team(1, 2, 3, 4, 5), { ...team(6, 7), assist_id: 8 }, true);
  // Team 1 has five fighters but no assist, so 8 can still come to that place. Team 2 is then
  // without one, which the question names.
  tapHero(8);
  expect([view._queueAssistA.map((one) => one?.id), places(view)[1]]).toEqual([[8, undefined], { 1: 6, 2: 7 }]);
  game.tap('fight');
  await game.settle();
  expect([game.front, game.text('labText')]).toEqual(['ConfirmWin', '2队助战英雄尚未上阵，是否确定战斗']);
  expect(game.sent(1271)).toEqual([]);
});

test('the second battle follows the first one in the same window, and both win the floor', async () => {
  const { game } = await start(team(1, 2, 3, 4, 5), team(6, 7, 8, 9, 10));
  game.tap('fight');
  await game.settle();
  const view = Vmgr.getView('TowerFightView');
  await game.fight();
  await game.pass(5000);
  // The same object, so the window was kept and not opened anew for the second battle.
  expect([game.front, Vmgr.getView('TowerFightView') === view]).toEqual(['TowerFightView', true]);
  await game.fight();
  await game.pass(3000);
  expect([game.front, game.world.state.tower.lv[MAIN_TOWER], game.told]).toEqual(['ToweFightResultView', 802, []]);
});

test('the tower leads here, and whatever is tapped leads back', async () => {
  const { game, view } = await start();
  // Kept before the screen closes, since `tapAll` needs them to open it again.
  const displays = view._queueDisplay;
  view.closeSelf();
  TowerCtrl.ins().openView();
  await game.pass(1500);
  game.tap('btnChallenge');
  await game.pass(1000);
  expect(game.front).toBe('ArrayQueueView');
  Vclose('ArrayQueueView');
  Vclose('TowerView');
  expect(await tapAll(game, 'ArrayQueueView', displays)).toEqual(expect.arrayContaining(['change', 'btnOneDown']));
});

test('each team has its own spirits', async () => {
  const bag = { items: [{ Id: 1, ItemNo: 110001, Amount: 1, IsWarElf: 2, Pos: 1 }, { Id: 2, ItemNo: 110002, Amount: 1 }], lastId: 2 };
  const { game, view } = await start(undefined, undefined, false, { bag });
  game.row('tabTeam', 1).tap();
  game.tap('leftSpirt');
  await game.settle();
  expect(game.front).toBe('SpiritAdPresetView');
  game.row('list', 0).tap();
  await game.settle();
  game.row('list', 1).tap();
  await game.settle();
  game.tap('btnUp');
  await game.settle();
  // The other spirit was chosen while team 2 was shown, so team 1 must keep 110001.
  expect(view._queueDisplay.map(({ oelflist = [] }) => oelflist.map(({ itemNo }) => itemNo))).toEqual([[110001], [110002]]);
});

test('in the app a battle waits neither for figures that have left nor for those that cannot be had', async () => {
  const { game } = await start();
  host.page['nativeShell'] = { call: () => {} };
  // Runs even if the test fails, so the pretended shell does not stay for other tests.
  onTestFinished(() => void delete host.page['nativeShell']);
  // Both tabs are tapped without a pause, so the figures of team 2 are taken off right after they
  // were made.
  game.row('tabTeam', 1).tap();
  game.row('tabTeam', 0).tap();
  await game.settle();
  game.tap('fight');
  await game.settle();
  expect(game.front).toBe('TowerFightView');
});
