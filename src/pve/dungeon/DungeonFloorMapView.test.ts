/*
 * Plays the dungeon board from the player's side: the tests put a state into a simulated world,
 * tap through the real views, let game time pass, and compare the front view, the messages and the
 * model. onBoard brings most of them to an open board, and tapMonster and beat carry a battle from
 * there. The waits are part of the checks, since they have to outlast the view's tap pause, its
 * animations and its ten seconds of patience for an answer.
 */
import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { passFrame, type StartOptions } from '../../../tests/kit/start';
import { tapAll } from '../../../tests/kit/tapAll';
import { Group, stage, touches, type Visual } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { enter } from '../menu/entries';
import { TileState } from './DungeonFloorTileVo';
import { DungeonFloorConfHelp } from './DungeonFloorConfHelp';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';
import { DungeonFloorModel } from './DungeonFloorModel';

const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 });
const heroes = { list: Array.from({ length: 12 }, (_, i) => hero(i + 1)), lastId: 12 }, campaign = { won: 45, last: 0, taken: [1, 2, 3] };
const role = { numbers: { Grade: 80, RealYuanBao: 5000, Cash: 1e6 } };
/**
 * A dungeon state before any party has set out; a test lays its own values over it.
 */
const outside = {
  party: [], until: 0, floor: 0, standing: [], drops: [], items: [], shop: [], battles: 0, canClimb: false,
  best: 0, kills: 0, taken: [], takenFloors: [],
};
/**
 * The numbers of the five monsters and equally the ids of the first five heroes; 5 is the boss, 1
 * to 4 are guards.
 */
const ALL = [1, 2, 3, 4, 5];
/** In the training menu. */
const DUNGEON = 3;

/** Somebody whose period runs, before the board of that floor. */
async function onBoard(more: object = {}, options?: StartOptions) {
  // `more` comes last and so overrides the defaults. The deep copy keeps a battle from changing
  // ALL or `outside`, which the tests share.
  const dungeon = structuredClone({ ...outside, party: ALL, floor: 1, standing: ALL, ...more });
  const game = await play({ heroes, campaign, role, dungeon }, options);
  DungeonFloorCtrl.ins().C2sGetInfo();
  await game.pass(2500);
  return game;
}

/**
 * Asked anew at each use, because the model's board and the view can be replaced while a test
 * runs.
 */
const board = () => DungeonFloorModel.ins().baseInfo!;
const view = () => Vmgr.getView('DungeonFloorMapView')!;
const monster = (seq: number) => view().ui.board.monsters.find(({ monsterSeq }) => monsterSeq === seq)!;
/**
 * Without this a battle first brings its replay to the front, as in the test of the falling guard.
 */
const skip = () => DungeonFloorModel.ins().postIsSkipBattleRecord(true);

/**
 * Raises the tap on the monster itself. The 600 ms afterwards exceed the 500 ms in which the view
 * ignores a further tap, so that the next one counts.
 */
async function tapMonster(game: Game, seq: number) {
  monster(seq).raise('tap');
  await game.pass(600);
}

/**
 * Needs a living guard or an unlocked boss, as otherwise no window with btnFight opens. The wait
 * leaves room for the result and the opening of the tiles.
 */
async function beat(game: Game, seq: number) {
  await tapMonster(game, seq);
  game.tap('btnFight');
  await game.pass(4000);
}

test('the party of a period is chosen first; fewer than five are asked about', async () => {
  const game = await play({ heroes, campaign, role });
  enter(DUNGEON);
  await game.settle();
  expect(game.front).toBe('DungeonFloorHeroView');
  game.tap('btnEnter');
  // `splice(0)` empties the list while reading it, so a later check sees just the newer messages;
  // the empty list at the end proves that nothing more was said.
  expect(game.told.splice(0)).toEqual(['请先选择参战英雄']);
  game.row('listHero', 0).tap();
  game.tap('btnEnter');
  await game.settle();
  expect(game.front).toBe('ConfirmWin');
  Vmgr.getView('ConfirmWin')!.btns[0]!.raise('tap');
  await game.settle();
  game.tap('btnAutoSet');
  game.tap('btnEnter');
  // Nothing below is to be seen or touched until the board is there.
  while (!Vmgr.getView('DungeonFloorMapView')?.stage) {
    expect([Vmgr.getView('DungeonFloorHeroView')?.visible, stage.touchesOn]).toEqual([true, false]);
    // Goes frame by frame, so that a single frame with the old view gone or touches allowed would
    // fail the test.
    await passFrame(16);
  }
  await game.pass(2000);
  expect([game.front, board().monsters.map(({ seq }) => seq), game.told]).toEqual(['DungeonFloorMapView', ALL, []]);
  expect([Vmgr.getView('DungeonFloorHeroView'), stage.touchesOn]).toEqual([undefined, true]);
});

test('who has come far begins some floors deeper, and sees what they have brought', async () => {
  const game = await play({ heroes, campaign, role, dungeon: structuredClone({ ...outside, best: 7 }) });
  DungeonFloorCtrl.ins().C2sStartAdventure(ALL);
  await game.pass(2500);
  // With a best floor of 7 the new period skips two floors and starts on the third.
  expect([game.front, game.text('lblTips'), board().floor]).toEqual(['DungeonFloorSweepRewardView', '本期直接通过2层', 3]);
});

test('a guard falls after a replay; his tiles open, his things are gathered, and the boss waits for the last guard', async () => {
  // Counts open tiles in the board's own data: 5 at the start and 12 once guard 2 has fallen, so
  // his fall opens seven.
  const game = await onBoard(), opened = () => view().ui.board.mapDatas.filter(({ tileState }) => tileState === TileState.OPEN).length;
  expect(opened()).toBe(5);
  await tapMonster(game, 5);
  // The boss cannot be fought yet while guards stand: a message comes, and no window opens.
  expect([game.told.splice(0), game.front]).toEqual([['请先击败附近的守卫'], 'DungeonFloorMapView']);
  await tapMonster(game, 2);
  game.tap('btnFight');
  await game.settle();
  // While the replay is in front the model still holds all five monsters; the guard goes after it.
  expect([game.front, board().monsters.length]).toEqual(['DungeonFloorFightView', 5]);
  await game.fight();
  await game.pass(4000);
  expect([game.front, board().monsters.map(({ seq }) => seq), opened()]).toEqual(['DungeonFloorMapView', [1, 3, 4, 5], 12]);
  expect([game.told, board().dropItems.map(({ itemNo }) => itemNo)]).toEqual([['战斗胜利，探索了周围的区域'], [1501]]);
});

test('on double days the player sees all that a guard brings', async () => {
  const game = await onBoard(), cash = () => game.world.state.role.numbers.Cash!, shows = vi.spyOn(Toast, 'popGoods');
  await game.order('phase double runs');
  // Read after the double phase has begun, so the difference holds nothing but what the battle
  // brings.
  const before = cash();
  skip();
  await beat(game, 1);
  // The recorded calls are lists of arguments that hold lists of goods; `flat(2)` takes off both
  // layers and leaves single goods.
  const shown = shows.mock.calls.flat(2).filter(({ goodsType }) => goodsType === 'cash').map(({ amount }) => amount);
  // He has also left a purse.
  expect([shown, cash() - before]).toEqual([[1000, 1000], 2000 + 2200]);
});

test('wounds and rage stay from battle to battle and after a new login; who has fallen fights no more', async () => {
  const game = await onBoard({ floor: 9 });
  skip();
  await beat(game, 3);
  const [first] = board().heros;
  expect([first!.hp, game.world.state.wounds['dungeon']![1]!.hp]).toEqual([0, 0]);
  // A second game started from a copy of the first one's state stands for the new login.
  const { state } = game.world, again = await play(structuredClone(state));
  DungeonFloorCtrl.ins().C2sGetInfo();
  await again.pass(2500);
  expect([board().heros[0], DungeonFloorModel.ins().getChoosedMyHeroId()]).toEqual([first, 2]);
  // Hero 1 has no health left, so this order must change nothing: battleTimes stays at the one
  // battle fought before.
  DungeonFloorCtrl.ins().C2sStartBattle(1, 3);
  await again.pass(1000);
  expect(board().battleTimes).toBe(1);
});

// On floor 3 four battles leave just the boss, 5. On floor 10 the first battle is lost, so a
// single order goes out and all five remain.
test.each([
  ['are beaten one after the other', 3, 4, [5]],
  ['are left alone after the first defeat', 10, 1, ALL],
])('with one key the guards %s', async (_, floor, battles, left) => {
  const game = await onBoard({ floor });
  skip();
  // Saved before the setting is announced, because the view reads it on that event to decide
  // whether btnOkeyBattle shows.
  CommonUtils.saveCheckBState(DungeonFloorConfHelp.key_cbxOneKey_Battle, true);
  DungeonFloorModel.ins().postUpdSetting();
  game.tap('btnOkeyBattle');
  monster(5).raise('tap');
  expect(game.told.splice(0)).toEqual(['一键战斗中，无法更换目标']);
  await game.pass(8000);
  expect([board().monsters.map(({ seq }) => seq), DungeonFloorModel.ins().isOkeyBattle]).toEqual([left, false]);
  // Message 540 is the order to fight; counting it proves that no further battle was asked for
  // after a defeat.
  expect(game.sent(540).length).toBe(battles);
});

test('the line is lost while the guards are fought: the board comes back, and can be played on', async () => {
  const game = await onBoard({ floor: 3 });
  skip();
  CommonUtils.saveCheckBState(DungeonFloorConfHelp.key_cbxOneKey_Battle, true);
  DungeonFloorModel.ins().postUpdSetting();
  game.tap('btnOkeyBattle');
  // Cut right after the first order, so the run is caught in the middle. The 15 seconds after the
  // line returns are longer than the view waits for an answer.
  game.world.cut();
  await game.pass(2000);
  game.world.lineIs = 'up';
  await game.pass(15_000);
  expect([game.front, DungeonFloorModel.ins().isOkeyBattle]).toEqual(['DungeonFloorMapView', false]);
  const { standing } = game.world.state.dungeon;
  // Compared with the world's own list, as the test does not presume which guards had fallen
  // before the cut.
  expect(board().monsters.map(({ seq }) => seq)).toEqual(standing);
  await beat(game, standing[0]!);
  expect(board().monsters.length).toBe(standing.length - 1);
});

test('a battle that nobody answers ends the run, and the board is asked for again', async () => {
  const game = await onBoard({ floor: 3 }), { inside } = game.world.world.rules, asked = game.sent(533).length;
  // Swallows one order to fight and answers later ones as usual, so the view has to end the run by
  // its own timer.
  vi.spyOn(inside, 540).mockImplementationOnce(() => {});
  CommonUtils.saveCheckBState(DungeonFloorConfHelp.key_cbxOneKey_Battle, true);
  DungeonFloorModel.ins().postUpdSetting();
  game.tap('btnOkeyBattle');
  await game.pass(11_000);
  // The board was already asked for on the way in, hence the count is taken beforehand and must
  // rise by exactly one.
  expect([DungeonFloorModel.ins().isOkeyBattle, game.sent(533).length]).toEqual([false, asked + 1]);
});

test('without monsters the next tap leads to the next floor, once all is gathered', async () => {
  const game = await onBoard({ standing: [], drops: [{ pos: 1, itemNo: 1601, amount: 1 }] });
  // The boss's object on the board can still be tapped though the model has no monsters left; this
  // tap is the way to the next floor.
  await tapMonster(game, 5);
  expect(game.told.splice(0)).toEqual(['本层还有奖励未收取']);
  await game.pass(3000);
  view().ui.board.objItemDic.get(1)!.raise('tap');
  await game.settle();
  game.tap('btnDraw');
  await game.pass(12_000);
  expect([game.front, board().dropItems]).toEqual(['RewardView', []]);
  Vmgr.close('RewardView');
  await game.settle();
  await tapMonster(game, 5);
  await game.pass(2000);
  expect([board().floor, board().monsters.length, game.front]).toEqual([2, 5, 'ConfirmWin']);
});

test('rock, paper, scissors pays by stake and outcome; whoever closes it while the hands are drawn can touch the game at once', async () => {
  const game = await onBoard({ drops: [1, 2, 3].map((pos) => ({ pos, itemNo: 1501, amount: 1 })) }), { numbers } = game.world.state.role;
  await game.pass(3500);
  const open = async (pos: number) => {
    view().ui.board.objItemDic.get(pos)!.raise('tap');
    await game.settle();
  };
  await open(1);
  game.tap('btnRock');
  expect(game.told.splice(0)).toEqual(['请先选择赌注']);
  game.row('listCash', 1).tap();
  const before = numbers['Cash']!;
  game.tap('btnRock');
  game.tap('btnPaper');
  await game.settle();
  // The hands are drawn by chance, so the three possible changes of cash are all accepted.
  expect([-5000, 4500, 1500]).toContain(numbers['Cash']! - before);
  await game.pass(5000);
  // Rock and paper were tapped in a row, yet one message went out, with the first choice: the
  // second tap is ignored while the hands are drawn.
  expect([game.front, game.sent(538)]).toEqual(['DungeonFloorMapView', [expect.objectContaining({ pos: 1, guess: 3, cash: 2 })]]);
  await open(3);
  game.row('listCash', 0).tap();
  game.tap('btnPaper');
  await game.pass(100);
  const seen = [game.front, '', ''];
  // The first touch cuts the drawing short and shows the result, the second closes the window.
  for (const i of [1, 2]) {
    touches.down(0, 360, 700);
    seen[i] = game.shows('imgResult') ? 'result' : game.front;
  }
  expect(seen).toEqual(['DungeonFloorGuessPopView', 'result', 'DungeonFloorMapView']);
  await open(2);
  game.row('listCash', 0).tap();
  game.tap('btnPaper');
  await game.pass(300);
  // The button refuses taps during the drawing. Closing the window in that state must not leave
  // the rest locked, which the tap on btnSetting then proves.
  expect(() => game.tap('btnPaper')).toThrow();
  Vmgr.close('DungeonFloorGuessPopView');
  game.tap('btnSetting');
  await game.settle();
  expect(game.front).toBe('DungeonFloorSettingWin');
});

test('the period ends with the board open: it closes, and asks for a new party', async () => {
  const game = await onBoard({ until: 0 });
  // Moves the world's clock to shortly before the end of the period, so that the end falls into
  // the wait below.
  game.world.world.turnOn(board().endTime - game.world.world.now - 3);
  DungeonFloorCtrl.ins().C2sGetInfo();
  await game.pass(6000);
  expect(game.front).toBe('DungeonFloorHeroView');
});

/** All that is on the stage, and all timers. */
function load(within: Visual = stage): number {
  // The stage itself counts as the number of timers and any other part as 1, plus its children: a
  // group with two plain pictures gives 3.
  let sum = within === stage ? TimerMgr.ins().count : 1;
  if (within instanceof Group) for (let i = 0; i < within.count; i++) sum += load(within.at(i)!);
  return sum;
}

test('with the boss the way on opens, and the keeper takes it hard', async () => {
  const game = await onBoard({ standing: [5] }, { skeletons: true });
  skip();
  await beat(game, 5);
  // The one child of grpRole is the keeper, who needs the skeletons switched on at the start of
  // this test.
  expect([board().monsters, view().ui.board.ui.grpRole.count, game.text('labMark'), game.world.state.dungeon.best]).toEqual([[], 1, '前往下一层', 1]);
});

test('ten boards leave no more behind than the first', async () => {
  const game = await onBoard({ standing: [], best: 3 }), loads: number[] = [];
  for (let i = 0; i < 10; i++) {
    // Written straight into the world's state, so each round gets a full board again, on floors 1,
    // 2, 3, 1 and so on.
    Object.assign(game.world.state.dungeon, { floor: 1 + (i % 3), standing: ALL, drops: [{ pos: 1, itemNo: 1401, amount: 1 }] });
    DungeonFloorCtrl.ins().C2sGetInfo();
    await game.pass(1500);
    DungeonFloorCtrl.ins().C2sWipeFloor();
    await game.pass(4000);
    Vmgr.close('DungeonFloorMapView');
    await game.pass(1000);
    loads.push(load());
  }
  // Measured against the second round, so what is built up once in the first two and then kept
  // does not count as left behind.
  expect(Math.max(...loads)).toBeLessThanOrEqual(loads[1]!);
});

test('whatever a player taps here leads back', async () => {
  const game = await onBoard({ items: [{ itemNo: 2000, amount: 1 }] });
  // These four must be among the parts tapped; others may be there too.
  expect(await tapAll(game, 'DungeonFloorMapView')).toEqual(expect.arrayContaining(['btnView', 'btnRank', 'btnShop', 'btnSetting']));
});
