/*
 * Checks the sums of MagicModel and its line-up plans against a game that is started afresh for
 * each test. The first three tests drive the model directly; the last goes through MagicCtrl and
 * waits for the server's replies with settle. Expected sums are found by subtracting what the
 * wares give, so that only the other sources remain to compare.
 */
import { beforeEach, expect, test } from 'vitest';
import { magicSlice } from '../../sandbox/magic/wares';
import { type Game, play } from '../../tests/kit/play';
import { Conf } from '../framework/config/Conf';
import { pretend } from '../framework/event/features';
import { AttrUtil } from '../records/AttrUtil';
import type { Attrs } from '../records/HeroItemInfo';
import { MagicCtrl } from './MagicCtrl';
import { MagicModel } from './MagicModel';

let game: Game;
let model: MagicModel;
beforeEach(async () => {
  game = await play({ campaign: { won: 40, last: 0, taken: [] }, magic: magicSlice.start('gods') as object, role: { numbers: { Grade: 60 } } });
  model = MagicModel.ins();
});

/**
 * Differences of zero are dropped, so toEqual need not list them; a key that only the second set
 * has doesn't show up.
 */
const less = (all: Attrs, part: Attrs) =>
  Object.fromEntries(Object.entries(all).map(([key, value]) => [key, value - (part[key] ?? 0)]).filter(([, value]) => value));
const sumOf = (part: 'attr' | 'heroAttr') => AttrUtil.combineAttrObjs(...model.getActMagicList().map((ware) => ware[part]));

test('the box has what wares, medicine, pairs and the halo add; a list leaves out other wares alone', () => {
  const { MagicBaseAttr } = Conf;
  // Two wares stand in the box at the start, and this row is what remains besides the wares.
  expect(less(model.boxAttr, sumOf('attr'))).toEqual(MagicBaseAttr[11]);
  // Emptying place 2 leaves one ware, so the row above no longer counts.
  model.updateDisplayerInfo(2);
  model.updataMedicineNum(3);
  model.updateResonancesinfo(1);
  const rest = less(model.boxAttr, sumOf('attr')), { MaxHp = 0, Ack = 0 } = MagicBaseAttr[3001]!;
  // Three medicines add 1800 MaxHp and 36 Ack to the row of the pair.
  expect(rest).toEqual({ MaxHp: MaxHp + 3 * 600, Ack: Ack + 3 * 12 });
  expect(less(model.getBoxAttr([1001]), rest)).toEqual(model.getMagicInfoById(1001)!.attr);
});

test('the relic tower raises only what comes from wares, and its jet counts from its first skill on', () => {
  // Taken before the features below change, as the base for comparison.
  const { Ack = 0 } = sumOf('heroAttr'), share = model.boxAttr.Ack! * model.MagicPercentValue, before = model.boxAttr.Ack!;
  expect(model.heroAttr.Ack).toBeCloseTo(Ack + share);
  pretend('RelicHelp', { getStarSuitAttr: () => ({ HeroAckRate: 1000 }), getAttrList: () => ({ Def: 7 }) });
  pretend('RelicModel', { jetPowerLv: 34 });
  // Drops the kept sums; otherwise the getters would return those made before the features
  // changed.
  model.refrehBoxAttr();
  expect(model.boxAttr.Ack! - before).toBe(Conf.MagicElfBaseAttr[3]!.Ack);
  // A rate of 1000 means a tenth more. It is applied to the wares' part and rounded up, while the
  // share of the box is added unraised.
  expect(model.heroAttr.Ack! - model.boxAttr.Ack! * model.MagicPercentValue).toBeCloseTo(Math.ceil(Ack * 1.1));
  expect(model.heroAttr.Def).toBe(7);
  pretend('RelicHelp', null);
  pretend('RelicModel', null);
});

test('plans stand by side and fight type; without a side they are only the latest', () => {
  const formations = [{ posId: 1, magicNo: 1002 }];
  model.postGetBattleInfo({ battleType: 5, formations }, 2);
  // Side 0 replaces the current plan but leaves the map with side 2 alone.
  model.postGetBattleInfo({ battleType: 6, formations: [] }, 0);
  expect([model.battlePlanMap, model.curBattlePlan.battleType, model.curAdType]).toEqual([{ 2: { 5: formations } }, 6, 0]);
  model.postChangeBattle({ battle_type: 1, ad_type: 1, formationInfo: formations }, false);
  const others = model.getNoOnMagicData().map(({ Id }) => Id);
  // 1002 stands in the plan and so is missing from the rest; told stays empty because the tip was
  // switched off.
  expect([model.getMagicBattlePos(1002), others, game.told]).toEqual([1, [1001, 1003, 1004, 1005, 1007], []]);
});

test('a line-up has its own wares, and the server keeps them apart from the box', async () => {
  const ctrl = MagicCtrl.ins(), plan = [{ posId: 1, magicNo: 1002 }];
  ctrl.sendGetBattle(1, 2);
  await game.settle();
  expect(model.battlePlanMap[2]![1]).toEqual([{ posId: 1, magicNo: 1003 }, { posId: 2, magicNo: 1001 }]);
  ctrl.sendChangeBattle(1, 1, plan);
  await game.settle();
  // Three plans that the server refuses: a closed place, one ware in two places, and a ware that
  // isn't active.
  ctrl.sendChangeBattle(1, 1, [{ posId: 3, magicNo: 1002 }]);
  ctrl.sendChangeBattle(1, 1, [...plan, { posId: 2, magicNo: 1002 }]);
  ctrl.sendChangeBattle(1, 1, [{ posId: 1, magicNo: 1009 }]);
  await game.settle();
  expect(game.told).toEqual(['保存成功', '该法宝位尚未开启', '该法宝已上阵', '尚未激活该法宝']);
  ctrl.sendGetBattle(1, 1);
  await game.settle();
  // Fetching again shows that the refused plans left the saved one intact, and that the box kept
  // its own wares, with 0 for its empty third place.
  expect([model.curBattlePlan.formations, model.getCurMagicIds()]).toEqual([plan, [1003, 1001, 0]]);
});
