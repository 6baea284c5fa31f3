/*
 * Plays the contest against a sandbox server and compares the model, the state of that server and
 * the messages told to the player. `enter` starts a game and fetches the tier, and `fight` opens a
 * battle and sends the teams. Replies come later than the requests, so the game has to settle or
 * pass some time before anything is read.
 */
import { expect, test } from 'vitest';
import { contests, freeIn, holderOf } from '../../../sandbox/pve/ore/contest';
import type { Game } from '../../../tests/kit/play';
import { defence, playOre } from '../../../tests/kit/playOre';
import { BattleState, ReportType } from './OreConst';
import { OreCtrl } from './OreCtrl';
import { OreModel } from './OreModel';

const UID = 12;
const OCCUPY = { battle_state: BattleState.OCCUPY }, PLUNDER = { battle_state: BattleState.PLUNDER };
const teams = { owarlist_one: defence['55_2'].owarlist, owarlist_two: defence['56_2'].owarlist };
const at = ({ tier, area, index }: { tier: number; area: number; index: number }) => ({ tier_cnt: tier, area_no: area, ore_index: index });

async function enter(state?: object) {
  const game = await playOre(state);
  OreCtrl.ins().sendGetTierInfo();
  await game.settle();
  return { game, world: game.world.world, model: OreModel.ins(), ctrl: OreCtrl.ins() };
}

/** Opens a battle and sends both teams; the second time as after a lost line. */
async function fight(game: Game, asked: { battle_state: number; tier_cnt: number; area_no: number; ore_index: number }, times = 1) {
  // Opened once, however often the teams are sent, so that a repeated 1249 belongs to the same
  // battle.
  OreCtrl.ins().send(1272, asked);
  await game.settle();
  for (let i = 0; i < times; i++) {
    OreCtrl.ins().send(1249, { ...asked, ...teams });
    await game.pass(2000);
  }
}

test('who enters gets a pillar in the lowest tier; a battle that is sent twice wins one place, and pays what was gathered', async () => {
  const { game, world, model } = await enter();
  expect(model.tierInfo).toMatchObject({ tier_cnt: 1, occ_cnt: 8, barry_cnt: 5 });
  world.turnOn(360);
  // Tier 3 is two above the player's own and can still be entered. The teams go out twice but cost
  // one attempt, from 8 to 7.
  await fight(game, { ...OCCUPY, ...at(freeIn(world, 3)) }, 2);
  expect(model.tierInfo).toMatchObject({ tier_cnt: 3, occ_cnt: 7 });
  // One entry for the player means that the old pillar is gone and the repetition has won no
  // second one. The 4 coins are what was gathered before.
  expect([world.state.oreWar.holders.filter(({ uid }) => uid === UID).length, game.world.state.role.numbers['OreCoin']]).toEqual([1, 4]);
  // From tier 3 the highest to enter is 5, so 6 is refused, and the count of attempts stays at 7.
  await fight(game, { ...OCCUPY, ...at(freeIn(world, 6)) });
  expect([game.told.shift(), model.tierInfo!.occ_cnt]).toEqual(['需先占领更高的境界', 7]);
});

test('a plunder brings what the tier says, and its victim is left alone for a while', async () => {
  // `foe` is the entry of the server itself and changes with the battle, so what he had is kept
  // beforehand.
  const { game, world, model } = await enter(), foe = world.state.oreWar.holders.find(({ tier }) => tier === 2)!, before = foe.got;
  await fight(game, { ...PLUNDER, ...at(foe) });
  expect([model.tierInfo!.barry_cnt, game.world.state.role.numbers['OreCoin'], foe.got < before]).toEqual([4, 5, true]);
  await fight(game, { ...PLUNDER, ...at(foe) });
  expect(game.told[0]).toBe('正在掠夺冷却中');
});

test('purchases count once, and only as many as the rank allows', async () => {
  const { game, model, ctrl } = await enter();
  for (let i = 0; i < 4; i++) {
    ctrl.sendBuyOccupyCnt();
    await game.settle();
  }
  // Three purchases raise the attempts from 8 to 11. The fourth is refused, which leaves one
  // message and changes neither number.
  expect([model.tierInfo!.buy_cnt, model.tierInfo!.occ_cnt, game.told]).toEqual([3, 11, ['购买占领次数错误']]);
});

test('players of a tier come by pages; the first one begins the list anew', async () => {
  const { game, model, ctrl, world } = await enter(), held = world.state.oreWar.holders.filter(({ tier }) => tier === 1).length;
  ctrl.sendLookTierRoleInfo(1, 1, 1, true);
  await game.settle();
  // The first page brings 10 players and the spot where the next one begins. The second is added
  // to them, until the list is as long as `held`; an `i_area` of 0 then comes with the last page.
  const { i_area, i_index, look_info: { length } } = model.tierRoleInfo!;
  ctrl.sendLookTierRoleInfo(1, i_area, i_index);
  await game.settle();
  expect([length, model.tierRoleInfo!.look_info.length, model.tierRoleInfo!.i_area]).toEqual([10, held, 0]);
});

test('somebody plunders the player: he sees it at once, and takes revenge', async () => {
  const { game, model, ctrl } = await enter({ ore: { begins: 3 } });
  expect([model.tierInfo!.tier_cnt, game.world.state.ore.reports.length]).toEqual([3, 2]);
  ctrl.sendRecord(ReportType.REPORT);
  await game.settle();
  // The number of the report and the loss are kept before the battle, and coins are compared by
  // their difference, since the player may own some already.
  const { log_index, sub_barry } = model.oreRecordList[0]!, coins = () => game.world.state.role.numbers['OreCoin'] ?? 0;
  const before = coins();
  // A revenge names no spot: tier, area and index are 0, and `aid_index` points to the report
  // instead.
  const revenge = { battle_state: BattleState.AID, tier_cnt: 0, area_no: 0, ore_index: 0, aid_index: log_index, b_uid: UID };
  await fight(game, revenge);
  // The player gets back just what the report says he lost, and the same report then stands in
  // state 3.
  expect([coins() - before, model.oreRecordList.find((one) => one.log_index === log_index)!.log_state]).toEqual([sub_barry, 3]);
});

test('the contest ends: what was gathered is paid, the rank is rewarded by mail, and nobody can enter', async () => {
  const { game, world, ctrl } = await enter();
  contests.endIn(world, 5);
  world.turnOn(0);
  await game.pass(6000);
  const { mail: { letters } } = game.world.state;
  // After the end there is one letter with two rewards, and the player holds no place any more.
  expect([letters.map(({ title }) => title), holderOf(world, UID), letters[0]!.rewards.length]).toEqual([['圣境争夺排名奖励'], undefined, 2]);
  ctrl.sendGetTierInfo();
  await game.settle();
  expect(game.told).toEqual(['圣境争夺尚未开始']);
});
