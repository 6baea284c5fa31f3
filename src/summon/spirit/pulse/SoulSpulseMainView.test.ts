/*
 * Plays the soul maps in a whole game against a sandbox world, from the tap on a point to what the
 * server keeps. Each test that taps starts with begin, which sets the soul power and the points
 * already active, and lets the game settle after its taps. The results are read in three places:
 * the front window and its texts, the messages sent, and the state of the world. The chain cost is
 * checked on the helper directly, though also within a started game.
 */
import { expect, test } from 'vitest';
import { strengthOf } from '../../../../sandbox/hero/heroes';
import { type Game, play } from '../../../../tests/kit/play';
import { openFight } from '../../../../tests/kit/openFight';
import { Seen } from '../../../../tests/kit/Seen';
import { passFrame } from '../../../../tests/kit/start';
import { tapAll } from '../../../../tests/kit/tapAll';
import { dataHooks } from '../../../battle/sim/data/dataHooks';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { SpiritTab } from '../spiritTabs';
import { SoulSpulseHelper } from './SoulSpulseHelper';
import { SoulSpulseModel } from './SoulSpulseModel';

const CORE = 110024;

/**
 * The 300 RealYuanBao pay for a reset, the five CORE items for the points that need one.
 */
async function begin(soul: number, points: number[] = []): Promise<Game> {
  const items = [{ Id: 1, ItemNo: CORE, Amount: 5 }], numbers = { SoulPower: soul, RealYuanBao: 300, Grade: 60, CamMaxScore: 5_000_000 };
  const game = await play({ bag: { items, lastId: 1 }, pulse: { points }, role: { numbers } });
  await game.open('SpiritMainView', SpiritTab.PULSE);
  return game;
}

async function tap(game: Game, part: string) {
  game.tap(part);
  await game.settle();
}
async function tapPoint(game: Game, point: number) {
  new Seen(game.part('mapCom').points.get(point)).tap();
  await game.settle();
}
/**
 * Links are kept by the point they lead to, so this can ask only for points that have one before
 * them, not for a root.
 */
const lit = (game: Game, ...points: number[]) => points.map((point) => game.part('mapCom').links.get(point).visible);
const soul = (game: Game) => game.world.state.role.numbers.SoulPower;

test('the points of the map can be tapped also by who comes back to it', async () => {
  const game = await begin(100);
  // Leaving the tab makes the map forget its points, and coming back has to build new ones that
  // hear taps.
  for (const tab of [SpiritTab.HATCH, SpiritTab.PULSE]) {
    game.row('tabs', tab).tap();
    await game.settle();
  }
  await tapPoint(game, 1004);
  expect(game.front).toBe('SoulSpulseActiveView');
});

test('a far point lights with all on the way to it, one after the other; the reset gives everything back', async () => {
  const game = await begin(100), { player } = game.world;
  const power = () => strengthOf(player, player.state.heroes.list[0]!).score, before = power();
  await tapPoint(game, 1004);
  expect([game.front, game.text('costs'), game.text('btnActive')]).toEqual(['SoulSpulseActiveView', '100/55 5/1', '一键激活']);
  // The activation is refused this time: the window has to stay open and the soul power untouched,
  // as only a reply closes it.
  player.visit!.troubles.set(2116, 'no');
  await tap(game, 'btnActive');
  expect([game.front, soul(game)]).toEqual(['SoulSpulseActiveView', 100]);
  // Two taps with no settling between them. With the refused one that makes three taps, yet just
  // two requests are expected below.
  game.tap('btnActive');
  game.tap('btnActive');
  const seen = new Set<string>();
  // Each frame notes which links are visible. The set keeps every pattern once in the order it
  // first came, so it shows the sequence of the lighting. Three points at ten frames each fit well
  // within sixty.
  for (let i = 0; i < 60; i++) {
    await passFrame(16);
    seen.add(lit(game, 1002, 1003, 1004).map(Number).join(''));
  }
  expect([...seen]).toEqual(['000', '100', '110', '111']);
  // The chain costs 55, so 45 are left of 100; the label adds held and spent soul power and stays
  // at 45 + 55 = 100.
  expect([game.sent(2116).length, soul(game), game.text('labGot'), power() > before]).toEqual([2, 45, '100', true]);
  // Spirits have its skill in battles.
  expect(dataHooks.soulPulseSkills()).toEqual([11000111]);
  // After a restart the links come from what the world kept; 1005 was never activated and stays
  // dark.
  game.world.restart();
  await game.pass(40_000);
  await game.open('SpiritMainView', SpiritTab.PULSE);
  expect([lit(game, 1002, 1003, 1004, 1005), dataHooks.soulPulseSkills()]).toEqual([[true, true, true, false], [11000111]]);
  await tap(game, 'btnReset');
  // The second button confirms, as the view passes its labels in the order cancel, confirm.
  new Seen(Vmgr.getView('ConfirmBuyUseMonWin')!.btns[1]!).tap();
  await game.settle();
  // The 55 spent come back to the 45 held, while the reset itself takes 200 of the 300
  // RealYuanBao.
  expect([soul(game), game.world.state.role.numbers.RealYuanBao, lit(game, 1002)]).toEqual([100, 100, [false]]);
  expect(game.world.state.bag.items).toMatchObject([{ ItemNo: CORE, Amount: 5 }]);
});

test('a battle in which spirits have its skill goes the same way for the server', async () => {
  const items = [{ Id: 1, ItemNo: 110001, Amount: 1, IsWarElf: 2, Pos: 1 }], hero = { Id: 1, HeroNo: 1004, Grade: 60, Rare: 4 };
  const game = await play({
    bag: { items, lastId: 1 }, pulse: { points: [1001, 1002, 1003, 1004] },
    heroes: { list: [{ ...hero, LockType: 2, ShowItemRed: 1 }], lastId: 1 },
  });
  await openFight(game, 1);
  const battle = await game.fight(60);
  expect(battle.elfMgr.getElfList(false)[0]!.info._extraPassiveSkill).toContain(11000111);
  await game.pass(3000);
  expect(game.world.state.campaign.won).toBe(1);
});

test('what is missing stops the activation', async () => {
  const game = await begin(20);
  // The way to 1003 costs more than the 20 held, so the tip appears and no request leaves.
  await tapPoint(game, 1003);
  await tap(game, 'btnActive');
  expect([game.told, game.sent(2116)]).toEqual([['灵能值不足'], []]);
});

test('a map opens once more than its threshold has been spent; its neighbours know at once', async () => {
  // 95 of 100 are spent.
  const game = await begin(50, [1001, 1002, 1003, 1004, 1005, 1006, 1009, 1010]), { soulMapInfo } = SoulSpulseModel.ins();
  // The threshold has to be exceeded: 95 spent keep map 2 closed, and so would exactly 100.
  expect([soulMapInfo[2]!.map_state, SoulSpulseHelper.checkMapStu(2)]).toEqual([0, false]);
  await tapPoint(game, 1007);
  await tap(game, 'btnActive');
  await game.pass(500);
  expect([SoulSpulseModel.ins().soulMapInfo[2]!.map_state, SoulSpulseHelper.checkMapStu(2)]).toEqual([1, true]);
  new Seen(game.part('mapCom').parent).row('tabs', 1).tap();
  await game.settle();
  // An open map shows its own count, here 0 for map 2, instead of the progress towards its
  // threshold.
  expect(game.text('labSoul')).toBe('灵能值:0');
});

test('the cost of a chain counts its root, which is not sent', async () => {
  await begin(0);
  // The points run from the chosen one back to the root. Root 1001 is missing from needActPoint,
  // though needSoul includes what it costs.
  expect(SoulSpulseHelper.getThisPiontActInfo([], 1004)).toEqual({
    needSoul: 55, needItems: { [CORE]: 1 }, needActPoint: [1004, 1003, 1002], skillNo: [11000111],
    treeAttr: { self: 212, other: [211] }, heroAttr: { self: 112, other: [111] },
  });
  // Both points of this chain are active already, so nothing is left to pay, to send or to gain.
  const nothing = SoulSpulseHelper.getThisPiontActInfo([1001, 1002], 1002);
  expect(nothing).toMatchObject({ needSoul: 0, needActPoint: [], treeAttr: { other: [] } });
});

test('whatever is tapped, the player comes back', async () => {
  const game = await begin(100, [1001, 1002]);
  expect(await tapAll(game, 'SpiritMainView', SpiritTab.PULSE)).toEqual(expect.arrayContaining(['btnDetail', 'btnReset']));
});
