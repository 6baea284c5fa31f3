/*
 * Checks how the league model reads cups, when it reports a change in them, and where it sends the
 * result of a battle. The model is shared through ins(), so the order of calls within a test
 * matters: a report that has been given stays spent until reset.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { FightModel } from '../../battle/flow/FightModel';
import { utilHooks } from '../../framework/util/utilHooks';
import { AbattoirModel, LEAGUE_FIGHT } from './AbattoirModel';
import { barHeight } from './tiers';

const info = (s_get_cnt: number, o_get_cnt = 0) =>
  ({ s_tier_no: 1, s_get_cnt, o_get_cnt, co_tier_no: 0, tier_info: [], buy_cnt: 0, l_battle_cnt: 1, all_buy_cnt: 15 });

test('cups decide on tier and battlefield; what others have done to them is told once', async () => {
  await play();
  const model = AbattoirModel.ins(), tierOf = (cups: number) => model.getTierByCup(cups)?.tierNo;
  expect([0, 99, 100, 899, 900, 5000].map(tierOf)).toEqual([1, 1, 2, 9, 10, 10]);
  // The first has no earlier count, so nothing has changed; the second falls from 120 to 80 and
  // uses up the one notice; the third rises again but finds it spent.
  const seen = [info(120), info(80, 120), info(120, 80)].map((one) => model.onGetTierInfo(one));
  expect(seen.map(({ openChangeView }) => !!openChangeView)).toEqual([false, true, false]);
  expect(seen.map(({ newBreakTier }) => newBreakTier)).toEqual([undefined, undefined, undefined]);
  model.reset();
  // After the reset the notice is free again, and 190 to 210 crosses into battlefield 2. A
  // co_tier_no of 0 is replaced by s_tier_no, here 1.
  expect(model.onGetTierInfo(info(210, 190))).toMatchObject({ openChangeView: true, newBreakTier: 2, co_tier_no: 1 });
});

test('the bar beside the battlefields is full from the first cup of the last one on', async () => {
  await play();
  expect([0, 199, 299, 799, 800].map(barHeight)).toEqual([0, 112, 138, 448, 506]);
});

test('a result waits for the view of its battle; one that has been given up opens its window, or is dropped when it is too late', async () => {
  await play();
  const model = AbattoirModel.ins(), shown: string[] = [], side = (uid: number) => ({ uid, before_cnt: 10, after_cnt: 20 });
  const result = (fid: string) => ({ fid, win_uid: 1, role_left: side(1), role_right: side(2) });
  // Replaced by a collector, so that no window opens and the shown battles can be compared.
  model.showResult = ({ fids = [] }) => void shown.push(...fids);
  // The deadline of the second is already reached, as the model asks for a time strictly before
  // it.
  model.waitLongResult = [{ fid: 'soon', waitTime: utilHooks.serverTime() + 2 }, { fid: 'late', waitTime: utilHooks.serverTime() }];
  for (const fid of ['soon', 'late', 'watched']) model.onFightResult(result(fid));
  expect([shown, model.waitLongResult, FightModel.ins().getFightResult(LEAGUE_FIGHT)?.fid]).toEqual([['soon'], [], 'watched']);
});
