/*
 * Tests the legion's boss event through its controller, against the game world that `leadLegion`
 * sets up. The tests send requests as the windows would, let the replies settle, and then compare
 * the models, the messages told to the player and sometimes the server's own state. They cover
 * stages and their rewards, the order in which battle news may come, the great boss, star stones
 * with their plans, and the end of the event.
 */
import { expect, test, vi } from 'vitest';
import { orderPhase } from '../../../../sandbox/activity/calendar';
import { leadLegion } from '../../../../tests/kit/leadLegion';
import { InBattleWin2 } from '../../../battle/curtain/InBattleWin2';
import { FightModel } from '../../../battle/flow/FightModel';
import type { Replay } from '../../../battle/flow/Mode';
import { BagModel } from '../../../bag/BagModel';
import { Vclose } from '../../../framework/view/ViewMgr';
import { ItemKind } from '../../../records/itemKinds';
import { RoleModel } from '../../../role/RoleModel';
import { LegionBossCtrl, PlanChange } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';

/**
 * Gives each team five heroes of its own: two types yield heroes 1 to 5 and 6 to 10, so that
 * nobody stands in two teams.
 */
const teams = (types: number[]) => types.map((battle_type, team) => {
  return { battle_type, owarlist: [1, 2, 3, 4, 5].map((pos) => ({ hero_id: 5 * team + pos, pos })) };
});

/** How the player's stones stand, by their places. */
const worn = () => Object.fromEntries(BagModel.ins().getBagArrByKindType([ItemKind.LEGION])
  .flatMap(({ ItemNo, ArmyStarsPos }) => (ArmyStarsPos ? [[ArmyStarsPos, ItemNo]] : [])));

test('a stage is fought and seen, its reward is chosen, and only then one key clears the next', async () => {
  const game = await leadLegion(), ctrl = LegionBossCtrl.ins(), model = LegionBossModel.ins(), { state } = game.world.player;
  // Puts a result on record for stage 2 of map 1, the stage that is swept below.
  state.legionBoss.best['1_2'] = 3;
  ctrl.sendMainUi();
  ctrl.sendMapUi();
  await game.settle();
  expect([ctrl.isClosed(), ctrl.mapIsActive(1), ctrl.mapIsActive(2), ctrl.pointIsPass(1, 1)]).toEqual([false, true, false, false]);

  ctrl.sendStartFight(0, 1, 1, teams([104, 105]));
  // The battle window opens from the callback of the curtain, which stays for at least a second,
  // so time has to pass before the front window is checked.
  await game.pass(1500);
  expect([game.front, FightModel.ins().getQueueRp(104).length, ctrl.pointIsPass(1, 1)]).toEqual(['LegionBossFightView', 2, true]);

  ctrl.sendSweep(1, 2);
  await game.settle();
  // The controller stops this sweep itself: the player is told, and no message 1915 has left.
  // `splice(0)` also empties what was told.
  expect([game.told.splice(0).at(-1), game.sent(1915)]).toEqual(['一键失败，上次通关奖励未领取', []]);
  // Reward numbers and stones run side by side: 11101 becomes 11101 - 11100 + 140000 = 140001.
  const [choice] = model.mapUiData!.reward_pass![0]!.reward_no, stone = choice! - 11_100 + 140_000;
  ctrl.sendGetChallengeReward(choice!);
  // Chosen twice on purpose: the bag must still hold just one stone.
  ctrl.sendGetChallengeReward(choice!);
  await game.settle();
  expect([BagModel.ins().getItemNum(stone), model.mapUiData!.reward_pass]).toEqual([1, []]);
  ctrl.sendSweep(1, 2);
  await game.settle();
  // With the first reward taken the sweep goes through, and it leaves a new reward waiting in its
  // turn.
  expect([ctrl.pointIsPass(1, 2), model.mapUiData!.reward_pass!.length]).toEqual([true, 1]);
});

test('a battle opens when the first team and the outcome are there, in whatever order they come', async () => {
  const game = await leadLegion(), { player } = game.world, fights = FightModel.ins(), ctrl = LegionBossCtrl.ins();
  // The replaced `setCB` only counts. Its callback is never run, so no battle window opens.
  const opened: unknown[] = [], open = vi.spyOn(InBattleWin2, 'setCB').mockImplementation(() => void opened.push(1));
  const record = (fid: string) => ({ fid, fightType: 104 }) as Replay;
  const finish = (...types: number[]) => {
    player.push(1907, { win_state: 1, finish_info: types.map((battle_type) => ({ battle_type, fid: `${battle_type}` })) });
    return game.settle();
  };
  const first = (type = 104) => {
    fights.saveQueueRp(type, record('1'), 0);
    ctrl.openFightView(type);
  };
  first();
  // Read before the outcome is there: the record alone must not open anything.
  const early = opened.length;
  // 105 is named first on purpose; the battle must still be filed under 104, the first of the
  // pair.
  await finish(105, 104);
  expect([early, opened.length]).toEqual([0, 1]);

  fights.cleanQueueRp(104);
  // Only the second team's record is there, at index 1. The queue is not empty, yet its first
  // place is, so the outcome opens nothing until `first` fills it.
  fights.saveQueueRp(104, record('2'), 1);
  await finish(105, 104);
  const without = opened.length;
  first();
  expect([without, opened.length]).toEqual([1, 2]);
  // Only the first teams say which match it was.
  await finish(107);
  // 107 alone is neither 104 nor 106, so the outcome is filed under 103 and nothing appears under
  // 106.
  expect([fights.getMatchResult(103)!.result, fights.getMatchResult(106)]).toEqual([1, undefined]);
  open.mockRestore();
});

test('the great boss loses what the team has dealt, twice a day, and the legion rises in the ranks', async () => {
  const game = await leadLegion(), ctrl = LegionBossCtrl.ins(), model = LegionBossModel.ins();
  const fight = async () => {
    // Asked before the battle, so that `bigBossData` holds the life from which the damage is
    // taken.
    ctrl.sendBossChallengeUi();
    await game.settle();
    ctrl.sendStartFight(1, 0, 0, teams([103]));
    await game.pass(1500);
    Vclose('LegionBossFightView');
  };
  await fight();
  const { boss_o_hp = 0, boss_n_hp = 0, get_integral, armyBossBattleCnt } = model.result!, { hp = 0 } = model.bigBossData!;
  // A point is given for every 10,000 dealt, rounded up: 25,001 would bring 3. One of the day's
  // two battles is left.
  expect([boss_o_hp, boss_n_hp < hp, get_integral, armyBossBattleCnt]).toEqual([hp, true, Math.ceil((boss_o_hp - boss_n_hp) / 10_000), 1]);
  await fight();
  await fight();
  // The third battle is refused with a message, and the count stays at 0.
  expect([game.told, model.armyBossBattleCnt]).toEqual([['今日挑战首领的次数已用完'], 0]);
});

test('star stones: worn, kept in a plan, taken off and applied again; two of a name are refused, and risen power is told', async () => {
  // Stones 1 and 2 are the same item, so they share a name and only one of them can be worn.
  const items = [140001, 140001, 140003, 140017].map((ItemNo, i) => ({ Id: i + 1, ItemNo, Amount: 1 }));
  const game = await leadLegion({ bag: { items, lastId: 4 } }), ctrl = LegionBossCtrl.ins(), model = LegionBossModel.ins();
  const rises: number[] = [], isRed = () => [1, 7].map((place) => model.getRedPoint(1, place));
  ctrl.sendMainUi();
  await game.settle();
  const before = isRed();
  model.observe(model.postPowerChange, ({ old_score, new_score }) => rises.push(new_score - old_score));
  // Pairs of stone and place. Stone 2 is refused for its name and stone 4 does not fit place 4, so
  // three of the five are worn, and each of those raises the power.
  for (const [id, place] of [[1, 1], [2, 2], [3, 3], [4, 4], [4, 7]] as const) {
    ctrl.sendEquipWear(id, place);
    await game.settle();
  }
  expect([worn(), game.told.splice(0), rises.length]).toEqual([
    { 1: 140001, 3: 140003, 7: 140017 }, ['同名星石只能镶嵌一枚', '该星石无法镶嵌在这里'], 3,
  ]);
  // Places 1 and 7 call while a fitting stone lies in the bag, and fall silent once they are
  // filled.
  expect([before, isRed()]).toEqual([[true, true], [false, false]]);
  expect([rises.every((rise) => rise > 0), ctrl.getEquitSuitCommonDesc(1)]).toEqual([
    true, { id: 1, name: '烈焰', desc: expect.objectContaining({ 2: expect.any(String) }), need: 6, realHad: 2, had: 2 },
  ]);
  // Copied before stone 3 comes off, so the plan holds all three worn stones.
  ctrl.sendUpdateEquipPlan(1, PlanChange.COPY);
  ctrl.sendEquipOff(3);
  await game.settle();
  // Without `puts` this takes the stone at place 7 out of the plan; what is worn does not change
  // yet.
  ctrl.sendSetEquipPlan(1, 7);
  await game.settle();
  ctrl.sendUpdateEquipPlan(1, PlanChange.APPLY);
  await game.settle();
  // Applying the plan puts 140003 back and takes 140017 off. "已卸下" comes from the change of the
  // plan, as `sendEquipOff` tells nothing, and no further rise is reported.
  expect([worn(), game.told, rises.length]).toEqual([{ 1: 140001, 3: 140003 }, ['已复制', '已卸下', '已启用'], 3]);
});

test('star stones call also where the news of the event comes before the legion', async () => {
  const game = await leadLegion({ bag: { items: [{ Id: 1, ItemNo: 140001, Amount: 1 }], lastId: 1 } });
  const isRed = async (ClubExped: number, news: () => void) => {
    RoleModel.ins().pushRoleInfoInt({ key: 'ClubExped', value: ClubExped });
    news();
    await game.settle();
    return LegionBossModel.ins().getRedPoint(1);
  };
  // The stone is in the bag from the start, but with `ClubExped` at 0 nothing may call. Once it is
  // 1, news of the event alone must bring the dot, without a change in the bag.
  expect(await isRed(0, () => BagModel.ins().postStarEquip())).toBe(false);
  expect(await isRed(1, () => LegionBossCtrl.ins().sendMainUi())).toBe(true);
});

test('when the event ends its windows close, and what was not taken comes by letter', async () => {
  const game = await leadLegion(), { player, world } = game.world, ctrl = LegionBossCtrl.ins();
  ctrl.sendMainUi();
  await game.settle();
  // Put straight into the server's state: a reward the player has not chosen yet when the event
  // ends.
  player.state.legionBoss.waiting.push({ map_no: 1, pass_no: 1, reward_no: [11_101, 11_102, 11_103] });
  const before = player.state.mail.letters.length;
  orderPhase(world, 'legion', 'rest');
  await game.settle();
  ctrl.sendStartFight(0, 1, 1, teams([104, 105]));
  await game.settle();
  // The entries are evaluated from left to right, so `told` already holds the message of
  // `isClosed(true)` next to that of the refused battle. The single new letter brings the reward.
  expect([ctrl.isClosed(true), player.state.mail.letters.length - before, game.told]).toEqual([true, 1, ['活动暂未开启', '活动暂未开启']]);
});
