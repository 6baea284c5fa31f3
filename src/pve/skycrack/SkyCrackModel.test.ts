/*
 * Tests SkyCrackModel by itself: records are posted straight into it, and its getters, its
 * messages and its call to the controller are compared. The controller is a mock registered by
 * name, since the model reaches it through that name. Every test starts with a new model, as the
 * singletons are dropped after each one.
 */
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { ready } from '../../../sandbox/battle/ready';
import { Lang } from '../../framework/config/Lang';
import { pretend } from '../../framework/event/features';
import { dropAll } from '../../framework/event/Singleton';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { SkyCrackModel } from './SkyCrackModel';

const skip = vi.fn();
let told: MockInstance;
const model = () => SkyCrackModel.ins();

beforeEach(() => {
  ready();
  told = vi.spyOn(Toast, 'popTip').mockImplementation(() => {});
  pretend('SkyCrackCtrl', { sendSetSkip: skip });
});
afterEach(() => {
  pretend('SkyCrackCtrl', null);
  // Without this the map record of one test would count as the earlier record in the next.
  dropAll();
  vi.clearAllMocks();
});

test('who clears the layer that allows it has his battles skipped from then on; who comes in later is left alone', () => {
  // The first record has nothing before it to compare with, so layer 2 switches nothing on. Only
  // the step from 1 to 2 does.
  model().postMapInfo({ pass_tier: 2 });
  expect([skip.mock.calls, model().newLayeSwitch]).toEqual([[], 0]);
  model().postMapInfo({ pass_tier: 1 });
  model().postMapInfo({ pass_tier: 2 });
  expect([skip.mock.calls, model().newLayeSwitch]).toEqual([[[true]], 2]);
  model().postMapInfo({ pass_tier: 0 });
  expect(model().newLayeSwitch).toBe(0);
});

test('the guide and the treasures know how far the player is', () => {
  expect([model().getPassLayer, model().canOpenTreasure()]).toEqual([0, false]);
  expect(told.mock.calls).toEqual([[Lang.CRACK_TREASURE_OPEN.replace('{0}', '4')]]);
  model().postMapInfo({ pass_pass: 4 });
  expect([model().getPassLayer, model().canOpenTreasure()]).toEqual([1, true]);
  // With the map emptied, the layer from the main record alone has to answer.
  model().mapInfo = {};
  model().postMainUi({ tier_cnt: 2, hard_cnt: 1 });
  expect([model().getPassLayer, model().curLayer]).toEqual([1, 2]);
});

test('a way is passed when all of its passes are; the next one is the first that is not', () => {
  const at = (pass_way: number, pass_no: number, pass_state: number) => ({ pass_way, pass_no, pass_state });
  // The passes come unsorted on purpose. Way 1 has pass 1 done and pass 2 open, so it is pass 2
  // that comes next.
  model().postMapInfo({ pass_info: [at(1, 2, 0), at(1, 1, 2), at(2, 1, 1)] });
  expect([model().isWayPassed(1), model().isWayPassed(2), model().getPassInfo4fight(1)?.pass_no]).toEqual([false, true, 2]);
});

test('of each kind one challenge entry counts, as many as the layer allows', () => {
  const entry = (adv_type: number, adv_no: number) => ({ adv_type, adv_no, star_cnt: adv_no });
  const types = () => model().buffPopAdvInfos.map((one) => one.adv_type * 10 + one.adv_no);
  model().curLayer = 2;
  // Layer 2 allows two entries: the third kind is refused with a message, while the second entry
  // of kind 1 replaces the first, so 11 becomes 13.
  for (const [type, no] of [[1, 1], [2, 1], [3, 1], [1, 3]] as const) model().changePopAdvInfo_Clinet(entry(type, no));
  expect([types(), told.mock.calls.length]).toEqual([[13, 21], 1]);
  // The number comes before the kind. Kind 1 now holds number 3, so asking for number 1 removes
  // nothing.
  model().removePopAdvInfo_Clinet(1, 1);
  model().removePopAdvInfo_Clinet(3, 1);
  expect(types()).toEqual([21]);
});

test('the power of a hero there counts his exclusive item and the treasures, rounded up as the server does', () => {
  // The method is taken off the prototype and called without a model, which works as long as it
  // does not use this.
  const hero = Object.assign(new HeroItemInfo(1001), { Score: 100, SkyExclusiveGrade: -1 }), { getHeroScore } = SkyCrackModel.prototype;
  expect(getHeroScore(hero, undefined)).toBe(100);
  expect(getHeroScore(hero, { box_score_rate: 1000 })).toBe(111);
  expect(getHeroScore(hero, { tree_score: 7 }, 2)).toBe(307);
  expect(getHeroScore(undefined, {})).toBe(0);
});
