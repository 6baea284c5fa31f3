import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Attr } from '../../battle/sim/attributes';
import type { BaseEntity } from '../../battle/sim/entity/BaseEntity';
import { Conf } from '../../framework/config/Conf';
import { Vmgr } from '../../framework/view/ViewMgr';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import { type Assistant, type Bonus, ExpeditionModel, type StepReward } from './ExpeditionModel';

const TAB = 1561;
/** Two of each of the first three camps, and others. */
const NOS = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009, 1010, 1011, 1012];
const company = (Grade: number, Rare: number) =>
  ({ lastId: NOS.length, list: NOS.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade, Rare, LockType: 2, ShowItemRed: 1 })) });
const own = (game: Game) => game.world.state.events[1]!.own[TAB] as Record<string, any>;
const model = () => ExpeditionModel.ins();

/** In the event that has it, with these heroes. */
async function begin(grade = 60, rare = 3): Promise<Game> {
  const game = await play({ heroes: company(grade, rare), role: { numbers: { Grade: 50 } } });
  await game.order('event next');
  ExpeditionCtrl.ins().sendUI();
  await game.settle();
  return game;
}

async function array(game: Game) {
  FightCtrl.ins().sendExpeditionArray(model().themeId, model().tabId);
  await game.settle();
}

async function goOut(game: Game) {
  await array(game);
  game.tap('btnOnUp');
  await game.pass(1500);
  game.tap('fight');
  await game.pass(1000);
}

const step = (at: number, is_get: number): StepReward => ({ step: at, is_get, reward_no: at });
const bonus = (status: number, desc: string): Bonus => ({ id: 1, status, desc, icon: '' });

test('the model tells the next reward, what assists bring, and how many can still be helped', async () => {
  const game = await begin(), info = model().uiData!;
  const show = (more: object) => model().postUIInfo({ ...info, ...more });
  const sinfo = [step(10, 1), step(20, 0), step(30, 0)], binfo = [bonus(0, 'A'), bonus(1, 'B')];
  show({ sinfo, binfo, self_info: { ...info.self_info, step: 25 }, assists_times: 2, assists_max_times: 3 });
  const next = model().getShowStepRewardData!;
  expect([next.step, model().checkCanGetReward(next), model().getNextStepRewardNeedStep]).toEqual([20, true, 9]);
  expect([model().buffActStatus, model().buffDesc, model().surpHelpCount]).toEqual([0, 'A   B   ', 1]);
  model().updateFightData({ curStep: 30, sumStep: 15 });
  expect([model().checkCanGetReward(next), model().getNextStepRewardNeedStep]).toEqual([false, -1]);
  show({ sinfo: sinfo.map((row) => ({ ...row, is_get: 1 })) });
  expect([model().getShowStepRewardData!.step, game.told]).toEqual([30, []]);
});

test('a line-up against the rule cannot start, neither here nor at the server', async () => {
  const game = await begin(), { rules = [], camp_desc } = model().uiData!;
  await array(game);
  game.tap('btnOneDown');
  const wrong = NOS.findIndex((no) => Conf.HeroData[no]!.Camp !== rules[0]!.Which) + 1;
  Vmgr.getView('ExpeditionArrayView')!.addById(wrong);
  game.tap('fight');
  await game.pass(1000);
  expect([game.told, game.sent(1770)]).toEqual([['符合上阵条件英雄不足'], []]);
  expect(game.text('labRule')).toContain(`${camp_desc} 0/2`);
  ExpeditionCtrl.ins().sendConfirmFight([{ hero_id: wrong, pos: 1 }]);
  await game.settle();
  expect([game.told.at(-1), own(game).used]).toEqual(['上阵英雄不符合条件', 0]);
});

test('wounds go from wave to wave until nobody stands; waves, place and goods follow, and two runs are all of a day', async () => {
  const game = await begin();
  await goOut(game);
  const view = Vmgr.getView('ExpeditionFightView')!, wounded: number[] = [];
  const isHurt = ({ info }: BaseEntity) => info._com._curHp < info.getAttribute(Attr.MaxHp);
  let waves = 0;
  for (; Vmgr.getView('ExpeditionFightView'); waves++) {
    expect([view.round, model().curStep]).toEqual([waves + 1, waves + 1]);
    wounded.push(view.battle.entityMgr.getOneSide(false).filter(isHurt).length);
    await game.fight(60);
    await game.pass(200);
  }
  const { total, run } = own(game), stones = game.world.state.bag.items.find(({ ItemNo }) => ItemNo === 100005)?.Amount;
  expect(waves).toBeGreaterThan(4);
  expect([wounded[0], Math.max(...wounded) > 0]).toEqual([0, true]);
  expect([total, run, stones, game.front]).toEqual([waves - 1, undefined, 2 * (waves - 1), 'EndlessRewardView']);
  expect(game.text('lblTips')).toContain(`本次到达第${waves - 1}波，累计${waves - 1}波`);
  Vmgr.close('EndlessRewardView');
  own(game).used = 2;
  await array(game);
  expect([game.told, model().sumStep]).toEqual([['今日的挑战次数已用完'], total]);
}, 120_000);

test('who is asked agrees after a minute; once he has his place, the next run is stronger', async () => {
  const game = await begin(), ctrl = ExpeditionCtrl.ins();
  let friend!: Assistant;
  model().observe(model().updateReqHelpData, ({ rinfo }) => ([friend] = rinfo));
  ctrl.sendHelpUI();
  await game.settle();
  ctrl.sendHelp(friend.uid);
  ctrl.sendActive(friend.uid);
  await game.settle();
  expect([game.told.splice(0), model().buffActStatus]).toEqual([['现在不能邀请'], 0]);
  game.world.world.turnOn(61);
  ctrl.sendActive(friend.uid);
  await game.settle();
  expect([model().buffActStatus, model().buffDesc]).toEqual([1, '伤害提升25%   ']);
  await goOut(game);
  expect(Vmgr.getView('ExpeditionFightView')!.battle.extraSkills).toEqual([303]);
});
