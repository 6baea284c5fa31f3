/*
 * Plays the dungeon through its views against a simulated game world: potions, a trader, automatic
 * play and sweeping. `onBoard` starts a game from a saved dungeon state and loads the board. The
 * tests then tap or call the controller, and compare the model's board with the state of the world
 * and the messages sent.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Vmgr } from '../../framework/view/ViewMgr';
import { DungeonFloorConfHelp } from './DungeonFloorConfHelp';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';
import { DungeonFloorModel } from './DungeonFloorModel';

const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 });
const heroes = { list: [1, 2, 3].map(hero), lastId: 3 }, campaign = { won: 45, last: 0, taken: [1, 2, 3] };
/**
 * A run on floor 1 with five standing; a test overrides just the fields it cares about.
 */
const running = {
  party: [1, 2, 3], until: 0, floor: 1, standing: [1, 2, 3, 4, 5], drops: [], items: [], shop: [], battles: 0, canClimb: false,
  best: 0, kills: 0, taken: [], takenFloors: [],
};

async function onBoard(dungeon: object, wounds: Record<string, { hp: number; rage: number }> = {}) {
  const role = { numbers: { Grade: 80, RealYuanBao: 1000, Cash: 100_000 } };
  // The clone keeps a game from writing into the arrays of `running`, which the tests share.
  const game = await play({ heroes, campaign, role, wounds: { dungeon: wounds }, dungeon: structuredClone({ ...running, ...dungeon }) });
  DungeonFloorCtrl.ins().C2sGetInfo();
  await game.pass(2500);
  return game;
}

const board = () => DungeonFloorModel.ins().baseInfo!;
const amounts = () => Object.fromEntries(board().items.map(({ itemNo, amount }) => [itemNo, amount]));

async function use(game: Game, slot: number, target = 0) {
  game.row('listItem', slot).tap();
  await game.settle();
  // The window chooses a single candidate by itself, as for healing and waking here. Five guards
  // leave the choice open, so one is tapped.
  if (game.part('listWhom').selectedIndex < 0) game.row('listWhom', target).tap();
  game.tap('btnUse');
  await game.pass(3000);
}

test('potions heal, wake and strike whom they are for; one more is bought, by two quick taps too', async () => {
  const items = [2000, 2001, 2002].map((itemNo) => ({ itemNo, amount: 1 }));
  const game = await onBoard({ items }, { 1: { hp: 4000, rage: 100 }, 2: { hp: 0, rage: 0 } });
  const share = (place: number) => board().heros[place]!.hp / board().heros[place]!.maxHp;
  await use(game, 0);
  expect(share(0)).toBeCloseTo(0.9, 2);
  await use(game, 1);
  expect(share(1)).toBeCloseTo(0.5, 2);
  await use(game, 2, 1);
  // Target 1 is the second in the list, so seq 2 is the one that is missing afterwards.
  expect([board().monsters.map(({ seq }) => seq), game.world.state.dungeon.kills]).toEqual([[1, 3, 4, 5], 1]);
  game.row('listItem', 2).tap();
  await game.settle();
  game.tap('btnBuy');
  // Tapped again before the first answer is in. The amount ends at 1 and the currency falls from
  // 1000 to 900, so one purchase went through.
  game.tap('btnBuy');
  await game.settle();
  expect([amounts()[2002], game.world.state.role.numbers['RealYuanBao'], game.told.at(-1)]).toEqual([1, 900, '购买成功']);
});

test('a trader sells each thing once, and can be asked again', async () => {
  const game = await onBoard({ drops: [{ pos: 1, itemNo: 1401, amount: 1 }] }), { numbers } = game.world.state.role;
  const visit = async () => {
    Vmgr.getView('DungeonFloorMapView')!.ui.board.objItemDic.get(1)!.raise('tap');
    await game.settle();
  };
  await visit();
  game.row('list', 0).tap('btnBuy');
  await game.settle();
  game.tap('btnBuy');
  await game.settle();
  // 100000 less 6400 for the one thing. The buying window has closed itself, and the trader's is
  // in front again.
  expect([game.front, numbers['Cash'], game.row('list', 0).shows('btnBuy')]).toEqual(['DungeonFloorUseItemShopView', 93_600, false]);
  Vmgr.close('DungeonFloorUseItemShopView');
  await visit();
  // Two visits, yet message 538 went out once; the first row is still sold and the second still
  // for sale.
  expect([game.sent(538).length, game.row('list', 0).shows('btnBuy'), game.row('list', 1).shows('btnBuy')]).toEqual([1, false, true]);
});

test('with that setting games are played by themselves, and what they bring is told', async () => {
  const game = await onBoard({ floor: 4 }), { dungeon } = game.world.state;
  CommonUtils.saveCheckBState(DungeonFloorConfHelp.key_cbxAuto, true);
  dungeon.drops = [1501, 1601, 1401, 1001].map((itemNo, i) => ({ pos: i + 1, itemNo, amount: 1 }));
  DungeonFloorCtrl.ins().C2sGetInfo();
  await game.settle();
  DungeonFloorCtrl.ins().autoCollectHandle();
  // The second call comes while the first is at work and must not play or collect anything twice.
  DungeonFloorCtrl.ins().autoCollectHandle();
  await game.pass(2000);
  // The trader 1401 stays on the board, and 1001 lands among the items once.
  expect([board().dropItems.map(({ itemNo }) => itemNo), amounts()]).toEqual([[1401], { 1001: 1 }]);
  expect([game.sent(538).length, game.sent(547).length]).toEqual([2, 1]);
});

test('who has been there before sweeps the floor, and takes his rewards once', async () => {
  const game = await onBoard({ best: 3, kills: 8 });
  game.tap('btnSweeping');
  await game.pass(4000);
  // Kills rise from 8 to 12: of the five who stood there, four are counted.
  expect([board().monsters, game.world.state.dungeon.kills, game.told]).toEqual([[], 12, ['扫荡完成']]);
  game.tap('btnView');
  await game.settle();
  game.row('list', 0).tap('btnTake');
  await game.settle();
  DungeonFloorCtrl.ins().C2sTakeKillsRewrad(1, 10);
  await game.settle();
  // 1005 is the starting 1000 and one reward of 5; the repeated request only brings the message.
  expect([game.world.state.role.numbers['RealYuanBao'], game.told.at(-1)]).toEqual([1005, '奖励已经领取']);
});
