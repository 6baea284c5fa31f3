/*
 * Checks which floor the model takes as next, how high the tower is, and which table a floor is
 * read from.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ready } from '../../../sandbox/battle/ready';
import { Conf } from '../../framework/config/Conf';
import { dropAll } from '../../framework/event/Singleton';
import { StellarTowerModel } from './StellarTowerModel';

beforeEach(ready);
// The model is a singleton: kept, it would carry its `info` and the chosen boss into the next
// test.
afterEach(dropAll);

// With 20 floors won, pack 1 leads on to floor 21, while without a pack the next floor stays 20.
// `maxHits` is 0 throughout, so even floor 21 does not count as passed.
test.each([
  [0, 0, 1, 20], [19, 1, 20, 21], [20, 1, 21, 21], [20, 0, 20, 20],
])('after %i floors, with pack %i, floor %i of %i is next', (floor, pack, next, all) => {
  const model = StellarTowerModel.ins();
  model.mainUICB({ floor, pack, monsters: [{ monsNo: 5008, monsScore: 1, maxHits: 0 }] });
  expect([model.curLayer, model.allLayer, model.checkIsPassLast()]).toEqual([next, all, false]);
});

test('the final floor has the bosses of its pack, and counts once one of them is hurt', () => {
  const model = StellarTowerModel.ins();
  model.mainUICB({ floor: 20, pack: 2, monsters: [{ monsNo: 5008, monsScore: 1, maxHits: 9 }] });
  model.curBossIdx = 3;
  expect([model.getLayerCfg(21), model.getLayerCfg(12)]).toEqual([Conf.SkyCrackTowerFinal[2]![3], Conf.SkyCrackTowerList[12]]);
  expect(model.checkIsPassLast()).toBe(true);
});
