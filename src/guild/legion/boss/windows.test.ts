/*
 * Plays the windows of the legion's boss event against the sandbox server, from choosing a stage
 * to the rewards. A test starts with leadLegion, sets the server's state directly where it needs a
 * certain past, then taps and lets time pass. What it checks is which window is in front, which
 * messages were sent and what the player was told. The helpers battle, skip and fight carry the
 * tests through the running battles.
 */
import { expect, test } from 'vitest';
import { orderPhase } from '../../../../sandbox/activity/calendar';
import { guildOf, uidOf } from '../../../../sandbox/guild/guilds';
import { ownOf } from '../../../../sandbox/guild/legion/boss/event';
import { followed, pointsOfMember } from '../../../../sandbox/guild/legion/boss/lives';
import { leadLegion } from '../../../../tests/kit/leadLegion';
import type { Game } from '../../../../tests/kit/play';
import { leave, tapAll } from '../../../../tests/kit/tapAll';
import type { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';
import { layers } from '../../../framework/view/layers';
import { Vclose, Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { TipsHelper } from '../../../ui/dialog/TipsHelper';
import { BossFight, LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';

/**
 * The topmost view of the fight layer; without a battle there is none, so callers that use "!"
 * must have started one.
 */
const battle = () => layers.LAYER_FIGHT.at(layers.LAYER_FIGHT.count - 1) as QueueRecordView | null;

/** Watches the battle to its end, and what follows by itself. */
async function skip(game: Game) {
  const view = battle()!;
  if (view.isRecordDoneWhenSkip()) view.onFightFinish(0);
  // The next battle, or what follows the last one, comes up by itself in this time.
  await game.pass(1500);
}

/** From the line-up to the end of the last battle. */
async function fight(game: Game) {
  game.tap('fight');
  await game.pass(3000);
  const view = battle()!, shown: number[] = [];
  // A row of battles runs in one and the same view, so another view on top or another window in
  // front ends the loop. The limit of 4 keeps a battle that never ends from hanging the test.
  while (battle() === view && game.front === 'LegionBossFightView' && shown.length < 4) {
    // The type is noted before skipping, because the view then moves on to the next battle.
    shown.push(view.getRecordData().fightType);
    await skip(game);
  }
  await game.pass(2000);
  return shown;
}

// Stage 1 is fought by two teams and stage 4 by three; each team has a battle type of its own, and
// the types must come in this order.
test.each([[1, 1, [104, 105]], [1, 4, [106, 107, 108]]])('stage %i-%i: all teams fight one after the other, and a reward is chosen', async (map, pass, types) => {
  const game = await leadLegion(), { legionBoss } = game.world.player.state;
  // Opens the stage by marking those before it as passed: none for stage 1, and 1, 2 and 3 for
  // stage 4.
  legionBoss.maps[1] = { passes: [1, 2, 3].slice(0, pass - 1), seconds: 0, star: 0 };
  await game.open('LegionBossMapInfoView');
  game.row('list', map - 1).tap();
  await game.settle();
  game.row('list', pass - 1).tap('btnGo');
  await game.settle();
  expect(game.part('listTeam').rows.length).toBe(types.length);
  game.tap('btnFight');
  await game.settle();
  // The elements are evaluated in order, so front and result are read only after the await of
  // fight is over.
  expect([await fight(game), game.front, battle()!.fightResult!.result]).toEqual([types, 'BaseFightResult', 1]);
  await leave(game);
  expect([game.front, layers.LAYER_FIGHT.count]).toEqual(['LegionBossPassRewardView', 0]);
  game.tap('btnTake');
  await game.settle();
  // The chosen reward leaves nothing waiting, and only stage 4 brings the map its star.
  expect([legionBoss.waiting, legionBoss.maps[1]!.star]).toEqual([[], pass === 4 ? 1 : 0]);
});

test('a task that is reached lights the way to it, however the stage was cleared', async () => {
  const game = await leadLegion();
  // Stage 1 is passed and stage 2 has a best result but is not passed yet, so the sweep below can
  // clear it without a battle.
  Object.assign(game.world.player.state.legionBoss, { maps: { 1: { passes: [1], seconds: 0, star: 0 } }, best: { '1_2': 3 } });
  await game.open('LegionBossMapInfoView');
  expect(game.redDot('btnTask')).toBe(false);
  LegionBossCtrl.ins().sendSweep(1, 2);
  await game.settle();
  expect(game.redDot('btnTask')).toBe(true);
});

test('with "skip" the server fights at once; teams with room for more are named, until the player wants to hear no more', async () => {
  const game = await leadLegion(), { state } = game.world.player, model = LegionBossModel.ins();
  // Heroes 1 to 5 stand on places 1 to 5, and hero 6 starts again at 1.
  const lineup = (...ids: number[]) => ({ owarlist: ids.map((hero_id) => ({ hero_id, pos: ((hero_id - 1) % 5) + 1 })), assist_id: 0 });
  // The first team is full with five heroes and the second has only four, so the question must
  // name team 2.
  Object.assign(state.lineups, { '104_1': lineup(1, 2, 3, 4, 5), '105_1': lineup(6, 7, 8, 9) });
  LegionBossCtrl.ins().sendMainUi();
  await game.open('LegionBossChallengeView1', 1, 1);
  game.tap('checkSkip');
  await game.settle();
  game.tap('btnFight');
  await game.settle();
  expect([model.skip[2], game.front, game.text()]).toEqual([true, 'ConfirmCheckWin', expect.stringMatching(/ 2队上阵英雄未满员/)]);
  Vclose('ConfirmCheckWin');
  // Stands for the player's wish not to be asked again; the same tap then goes on to the reward
  // without the question.
  TipsHelper.setDaySetting(16);
  game.tap('btnFight');
  await game.pass(2000);
  // Both messages went out exactly once, so the tap that was stopped by the question sent neither
  // of them.
  expect([game.sent(2601).length, game.sent(2600).length, game.front]).toEqual([1, 1, 'LegionBossPassRewardView']);
});

test('the great boss: what he has lost is told, and both rankings show it; an answer for the other tab comes too late', async () => {
  const game = await leadLegion(), { world, player } = game.world, legion = guildOf(player)!, uid = uidOf(player);
  // An earlier battle has begun a point.
  followed(world, legion).hurts[uid] = player.state.legionBoss.points = 1;
  await game.open('LegionBossBossView');
  game.tap('btnFight');
  await game.settle();
  game.tap('btnFight');
  await game.settle();
  expect([await fight(game), game.front]).toEqual([[BossFight.BOSS], 'LegionBossResultView']);
  // The defaults cover fields missing from the result; 1 for boss_m_hp keeps the division below
  // from being one by zero. A hurt of 250 out of 10000 reads 2.50%.
  const { boss_o_hp = 0, boss_n_hp = 0, boss_m_hp = 1, get_integral } = LegionBossModel.ins().result!, hurt = boss_o_hp - boss_n_hp;
  expect([game.text('labHurt'), game.text('labShare'), game.text('labPoints')]).toEqual([
    `本次挑战共造成伤害：${hurt}`, `对BOSS当前生命造成伤害占比：${((100 * hurt) / boss_m_hp).toFixed(2)}%`, `获得积分：${get_integral}`,
  ]);
  // The points that the player holds must agree with what the server works out from the hurt of
  // this member.
  expect(player.state.legionBoss.points).toBe(pointsOfMember(world, legion, uid));
  game.tap('btnOk');
  await game.settle();
  expect([game.front, layers.LAYER_FIGHT.count]).toEqual(['LegionBossBossView', 0]);

  const view = await game.open('LegionBossRankView'), { tabs } = view.ui, own = () => game.text('grpSelf');
  expect(own()).toContain('星辰');
  // Both tabs are chosen without waiting in between, so the answer for tab 1 arrives when tab 0 is
  // shown again and must not replace its row.
  for (const tab of [1, 0]) {
    tabs.selectedIndex = tab;
    tabs.raise('selected', tab);
  }
  await game.settle();
  expect([game.sent(1913).length, own()]).toEqual([1, expect.stringContaining('剩余生命')]);
  tabs.selectedIndex = 1;
  // Setting selectedIndex is followed by raising the event by hand, as a tap on the tab would do.
  tabs.raise('selected', 1);
  await game.settle();
  expect(own()).toContain(` ${player.state.legionBoss.points}`);
  game.row('list', 0).tap('comHead');
  await game.settle();
  expect([game.front, game.text('labRank')]).toEqual(['LegionBossInformationView', expect.stringMatching(/^首领积分：\d{3}/)]);
});

test('who comes back two events later gets by letter what the lost lives of the boss bring', async () => {
  const game = await leadLegion(), { world, player } = game.world, { state } = player, legion = guildOf(player)!, WEEK = 7 * 86_400;
  // A deep copy, so that nothing the coming weeks change in the player's state reaches it.
  const away = structuredClone(ownOf(player)), fight = followed(world, legion);
  // Twice the hurt of one life, all of it by this player, so two lives are lost.
  fight.hurts[uidOf(player)] = 2 * fight.life;
  for (let events = 0; events < 2; events++) {
    world.turnOn(WEEK);
    // Called after each turn of the clock, so that the legion's boss is brought up to date week by
    // week.
    followed(world, legion);
  }
  // The old state comes back as if the player had not looked in since, and the mailbox is emptied
  // so that only a new letter can be found.
  Object.assign(state, { mail: { last: 0, letters: [] }, legionBoss: away });
  // Reading the state is enough: this call settles what was missed and writes the letter.
  ownOf(player);
  expect(state.mail.letters).toMatchObject([{ title: '军团首领奖励' }]);
});

test('a battle that the server refuses lifts the curtain, and can be begun anew', async () => {
  const game = await leadLegion(), { troubles } = game.world.player.visit!;
  await game.open('LegionBossChallengeView1', 1, 1);
  game.tap('btnFight');
  await game.settle();
  // Makes the server refuse 1906. Nothing takes the entry back here and the second tap still gets
  // through, so it holds for one request.
  troubles.set(1906, 'no');
  game.tap('fight');
  await game.pass(3000);
  expect([game.front, game.told]).toEqual(['LegionBossArrayView', ['服务器繁忙，请稍后重试']]);
  game.tap('fight');
  await game.pass(3000);
  expect(game.front).toBe('LegionBossFightView');
});

test('the event ends behind a running battle: its windows close, and the battle ends in peace', async () => {
  const game = await leadLegion();
  await game.open('LegionBossMapInfoView');
  await game.open('LegionBossChallengeView1', 1, 1);
  game.tap('btnFight');
  await game.settle();
  game.tap('fight');
  await game.pass(3000);
  // The event goes to rest while the battle is on. Its map window must vanish, but the fight view
  // stays in front until the battle is over.
  orderPhase(game.world.world, 'legion', 'rest');
  await game.settle();
  expect([Vmgr.getView('LegionBossMapInfoView'), game.front]).toEqual([undefined, 'LegionBossFightView']);
  // Stage 1 has two teams, hence two battles to skip.
  await skip(game);
  await skip(game);
  await leave(game);
  expect([layers.LAYER_FIGHT.count, /LegionBoss/.test(game.front), game.told]).toEqual([0, false, []]);
  // Opening the window anew is refused with a message, whereas the windows closed before without
  // one.
  Vopen('LegionBossMapInfoView');
  await game.settle();
  expect([Vmgr.getView('LegionBossMapInfoView'), game.told]).toEqual([undefined, ['活动暂未开启']]);
});

test('the event ends while stones are chosen: nothing stays open that it would refuse', async () => {
  const game = await leadLegion();
  await game.open('LegionBossEquipPlanView');
  game.tap('slot3');
  await game.settle();
  expect(game.front).toBe('LegionBossEquipList3View');
  // The list lies above the plan window, and both belong to the event, so neither may be left in
  // front.
  orderPhase(game.world.world, 'legion', 'rest');
  await game.settle();
  expect(game.front).not.toMatch(/LegionBoss/);
});

test('a second plan of star stones takes over the first one, and is worn with one tap', async () => {
  // One suit stone and one core; for place 3 the list offers only the first, so row 0 is sure to
  // be 140001.
  const items = [140001, 140017].map((ItemNo, i) => ({ Id: i + 1, ItemNo, Amount: 1 }));
  const game = await leadLegion({ bag: { items, lastId: 2 } }), ctrl = LegionBossCtrl.ins();
  const plan = (no: number) => LegionBossModel.ins().equipPlanDict[no]?.item_info;
  const view = await game.open('LegionBossEquipPlanView');
  game.tap('slot3');
  await game.settle();
  game.row('list', 0).tap('btnChoose');
  await game.settle();
  // splice(0) returns the messages so far and empties the list, so the last check sees only what
  // came after.
  expect([game.front, plan(1), game.told.splice(0)]).toEqual(['LegionBossEquipPlanView', [{ item_no: 140001, pos: 3 }], ['已装配']]);

  const { tabs } = view.ui;
  tabs.selectedIndex = 1;
  tabs.raise('selected', 1);
  await game.settle();
  expect([plan(2), game.sent(1999).length]).toEqual([[], 1]);
  game.tap('btnCopy');
  await game.settle();
  game.tap('btnCopy');
  await game.settle();
  game.tap('btnApply');
  await game.settle();
  // The second plan equals the first, and the stone counts as worn in place 3 only now that the
  // plan is applied.
  expect([plan(2), ctrl.getEquipByPos(3)?.ItemNo, game.told]).toEqual([plan(1), 140001, ['创建成功', '复制成功', '已启用']]);
});

test('whatever is tapped leads back', async () => {
  // Two suit stones and a core, so that the windows have stones of both kinds to show and to tap.
  const items = [140001, 140003, 140017].map((ItemNo, i) => ({ Id: i + 1, ItemNo, Amount: 1 }));
  const game = await leadLegion({ bag: { items, lastId: 3 } });
  LegionBossCtrl.ins().sendMapUi();
  for (const [name, ...args] of [
    ['LegionBossMapInfoView'], ['LegionBossMapDetailView', 1], ['LegionBossBossView'], ['LegionBossHeroView'], ['LegionBossEquipMainView'], ['LegionBossEquipPlanView'],
  ] as const) {
    await tapAll(game, name, ...(args as []));
  }
});
